using System.Security.Cryptography;
using System.Text;
using Quarv.Engine;

namespace Quarv;

/// <summary>The player's account on this machine. Whoever knows its id can play it, so it goes to the game server and to nobody else.</summary>
public static class PlatformAccount
{
    const int IdBytes = 16;

    static string? id;

    /// <summary>Where the id is kept; without a folder it lives as long as the program.</summary>
    public static string? Folder { get; set { field = value; id = null; } }

    /// <summary>The file that a player copies his id from, for another installation.</summary>
    static string? File => Folder is { } folder ? Path.Combine(folder, "account") : null;

    /// <summary>A save keeps its player, whatever became of the file.</summary>
    public static string Id => id ??= Keep(Database.Instance.GooglePlayId is var saved && IsId(saved) ? saved
        : Read() ?? Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(IdBytes)));

    public static bool IsId(string text) => text.Length == IdBytes * 2 && text.All(char.IsAsciiHexDigit);

    /// <summary>Signs in to the account of another installation, from now on.</summary>
    public static void Take(string other) => id = Keep(other.ToLowerInvariant());

    /// <summary>Something that belongs to one account. Its name does not tell the id, which would open it.</summary>
    public static string? FileOf(string what, string account) =>
        Folder is { } folder ? Path.Combine(folder, $"{what}-{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(account)))[..16]}") : null;

    static string? Read()
    {
        try { return File is { } file && System.IO.File.ReadAllText(file).Trim() is var id && IsId(id) ? id : null; }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return null; }
    }

    static string Keep(string id)
    {
        if (File is not { } file || Read() == id) return id;
        try
        {
            Directory.CreateDirectory(Folder!);
            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            using (var next = new FileStream(file + ".next", options))
            {
                next.Write(Encoding.ASCII.GetBytes(id));
                next.Flush(flushToDisk: true);
            }
            System.IO.File.Move(file + ".next", file, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The save has it, too.
            Log.Warning($"The file 'account' could not be written: {error.Message}");
        }
        return id;
    }
}
