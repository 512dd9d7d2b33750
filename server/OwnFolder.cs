namespace Quarv.Server;

public static class OwnFolder
{
    const string Setting = "QUARV_SERVERS";

    // Unverified: where the system's folder is yet to be made, it would be the one that the game was started in.
    public static string OfPlayer => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "quarv-drive");

    /// <summary>Where the games of this user keep their services, whatever folder their saves are in: they are to meet.</summary>
    public static string OfGames => Environment.GetEnvironmentVariable(Setting) is { Length: > 0 } chosen ? chosen : Path.Combine(OfPlayer, "servers");

    /// <summary>For the eyes of this user alone: keys and saves lie in it.</summary>
    internal static void Make(string folder)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }
}
