using System.Security.Cryptography;

namespace Quarv.Server;

/// <summary>The key that signs the greeting of games and server, for an installation that was given none.</summary>
public static class SharedKey
{
    const int Digits = 16;

    /// <summary>Whether it may guard a server that strangers reach: 16 digits, and no row of digits that stands in every manual.</summary>
    public static bool IsSafe(string key) =>
        key.Length == Digits && key.All(char.IsAsciiDigit) && key != "1234567890123456" && key.Distinct().Count() > 3;

    /// <summary>The key of a folder; the first who asks makes it.</summary>
    public static string Of(string folder)
    {
        OwnFolder.Make(folder);
        string file = Path.Combine(folder, "server.key"), mine = $"{file}.{Guid.NewGuid():N}";
        if (File.Exists(file)) return File.ReadAllText(file);
        // Two games may start at once: the file appears whole, and only once.
        File.WriteAllText(mine, RandomNumberGenerator.GetString("0123456789", Digits));
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(mine, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        try { File.Move(mine, file, overwrite: false); }
        catch (IOException) { File.Delete(mine); }
        return File.ReadAllText(file);
    }
}
