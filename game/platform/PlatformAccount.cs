using System.Security.Cryptography;
using Quarv.Engine;

namespace Quarv;

/// <summary>The player's account on this machine. Whoever knows its id can play it, so it goes to the game server and to nobody else.</summary>
public static class PlatformAccount
{
    const int IdBytes = 16;

    static string? id;

    /// <summary>Where the id is kept; without a folder it lives as long as the program.</summary>
    public static string? Folder
    {
        get;
        set => (field, id) = (value, null);
    }

    /// <summary>The folder can't be written: all that is played now ends with the program.</summary>
    public static bool IsLost { get; private set; }

    /// <summary>The file that a player copies his id from, for another installation.</summary>
    static string? File => Folder is { } folder ? Path.Combine(folder, "account") : null;

    public static string Id => id ??= Read() ?? Keep(Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(IdBytes)));

    public static bool IsId(string text) => text.Length == IdBytes * 2 && text.All(char.IsAsciiHexDigit);

    /// <summary>Signs in to the account of another installation, from now on.</summary>
    public static void Take(string account) => id = Keep(account.ToLowerInvariant());

    /// <summary>Goes on with the account of the save when the file is missing or damaged: a new one would wipe the save.</summary>
    public static void Restore(string saved)
    {
        if ((id ??= Read()) is null && IsId(saved)) Take(saved);
    }

    static string? Read() => File is { } file && System.IO.File.Exists(file) && System.IO.File.ReadAllText(file).Trim() is var id
        && IsId(id) ? id : null;

    static string Keep(string id)
    {
        if (File is not { } file) return id;
        try
        {
            Directory.CreateDirectory(Folder!);
            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            using var writer = new StreamWriter(file, options);
            writer.Write(id);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            IsLost = true;
            Log.Error("Keeping the account", error);
        }
        return id;
    }
}
