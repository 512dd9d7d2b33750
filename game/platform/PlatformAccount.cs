using System.Security.Cryptography;

namespace Quarv;

/// <summary>The player's account on this machine. Whoever knows its id can play it, so it goes to the game server and to nobody else.</summary>
public static class PlatformAccount
{
    const int IdBytes = 16;

    /// <summary>Where the id is kept; without a folder it lives as long as the program.</summary>
    public static string? Folder { get; set; }

    /// <summary>The file that a player copies his id from, for another installation.</summary>
    static string? File => Folder is { } folder ? Path.Combine(folder, "account") : null;

    public static string Id
    {
        get => field ??= Read() ?? Keep(Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(IdBytes)));
        private set;
    }

    public static bool IsId(string text) => text.Length == IdBytes * 2 && text.All(char.IsAsciiHexDigit);

    /// <summary>Signs in to the account of another installation, from now on.</summary>
    public static void Take(string id) => Id = Keep(id.ToLowerInvariant());

    static string? Read() => File is { } file && System.IO.File.Exists(file) && System.IO.File.ReadAllText(file).Trim() is var id
        && IsId(id) ? id : null;

    static string Keep(string id)
    {
        if (File is not { } file) return id;
        Directory.CreateDirectory(Folder!);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var writer = new StreamWriter(file, options);
        writer.Write(id);
        return id;
    }
}
