using System.Security.Cryptography;
using System.Text;
using Quarv.Engine;

namespace Quarv;

/// <summary>The player's account on this machine. Whoever knows its id can play it, so it goes to the game server and to nobody else.</summary>
public static class PlatformAccount
{
    const int IdBytes = 16;

    /// <summary>The file that a player copies his id from, for another installation.</summary>
    const string Account = "account";

    static string? id;

    /// <summary>Where the id is kept; without a folder it lives as long as the program.</summary>
    public static string? Folder { get; set { field = value; (id, Device) = (null, null!); } }

    /// <summary>A save keeps its player, whatever became of the file.</summary>
    public static string Id => id ??= Keep(Account, Database.Instance.GooglePlayId is var saved && IsId(saved) ? saved : Read(Account) ?? Make());

    /// <summary>This installation: a player may have several on one machine. A copy of its folder elsewhere is another one.</summary>
    public static string Device
    {
        get => field ??= Digest(Keep("device", Read("device") ?? Make()) + Environment.MachineName + Elsewhere)[..IdBytes];
        private set;
    }

    /// <summary>Nothing where the folder was first, otherwise where it is.</summary>
    static string Elsewhere
    {
        get
        {
            if (Folder is not { } folder) return "";
            string here = Digest(Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)))[..(IdBytes * 2)];
            return Keep("place", Read("place") ?? here) == here ? "" : here;
        }
    }

    public static bool IsId(string text) => text.Length == IdBytes * 2 && text.All(char.IsAsciiHexDigit);

    /// <summary>It is or was played here.</summary>
    public static bool Keeps(string account) => Read(Account) == account.ToLowerInvariant() || SavesAside.Has(account.ToLowerInvariant());

    /// <summary>Signs in to the account of another installation, from now on.</summary>
    public static void Take(string other) => id = Keep(Account, other.ToLowerInvariant());

    /// <summary>Something that belongs to one account. Its name does not tell the id, which would open it.</summary>
    public static string? FileOf(string what, string account) =>
        Folder is { } folder ? Path.Combine(folder, $"{what}-{Digest(account)[..16]}") : null;

    static string Make() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(IdBytes));

    static string Digest(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    static string? Read(string name)
    {
        try { return Folder is { } folder && File.ReadAllText(Path.Combine(folder, name)).Trim() is var id && IsId(id) ? id : null; }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return null; }
    }

    static string Keep(string name, string id)
    {
        if (Folder is not { } folder || Read(name) == id) return id;
        string file = Path.Combine(folder, name);
        try
        {
            Directory.CreateDirectory(folder);
            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            using (var next = new FileStream(file + ".next", options))
            {
                next.Write(Encoding.ASCII.GetBytes(id));
                next.Flush(flushToDisk: true);
            }
            File.Move(file + ".next", file, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The save has the account, too.
            Log.Warning($"The file '{name}' could not be written: {error.Message}");
        }
        return id;
    }
}
