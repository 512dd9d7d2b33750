namespace Quarv;

/// <summary>
/// Where this copy of the game keeps its player. A locked file tells other copies that he is there already; the system frees it
/// however the game ends.
/// </summary>
public sealed class PlayerFolder : IDisposable
{
    readonly FileStream? seat;

    PlayerFolder(string? path, int player, FileStream? seat) => (Path, Player, this.seat) = (path, player, seat);

    /// <summary>That of the running program.</summary>
    public static PlayerFolder? Current { get; set; }

    /// <summary>None where nothing can be kept: the game is played from memory then.</summary>
    public string? Path { get; }

    /// <summary>1 is whoever usually plays here, 2 plays beside him.</summary>
    public int Player { get; }

    /// <summary>The player knows what is special about it.</summary>
    public bool Told { get; set; }

    /// <summary>The usual folder, or that of the next player who does not play yet.</summary>
    public static PlayerFolder Next(string usual)
    {
        for (int player = 1; ; player++)
            if (Take(player == 1 ? usual : System.IO.Path.Combine(usual, $"player-{player}"), player) is { } free)
                return free;
    }

    /// <summary>None when another copy plays there.</summary>
    public static PlayerFolder? Take(string folder, int player = 1)
    {
        if (!CanWrite(folder)) return new(null, player, null);
        try { return new(folder, player, new(System.IO.Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None)); }
        catch (IOException) { return null; }
    }

    /// <param name="room">So many bytes, too. On a full disk there are still names for empty files.</param>
    public static bool CanWrite(string folder, int room = 0)
    {
        try
        {
            // The save can open the account: it is for the eyes of this user alone.
            if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
            else Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
            // It goes with its handle: deleting it afterwards fails on Windows while a virus scanner reads it.
            using FileStream probe = new(System.IO.Path.Combine(folder, $"{Guid.NewGuid():N}"),
                FileMode.CreateNew, FileAccess.Write, FileShare.None, 0, FileOptions.DeleteOnClose);
            probe.Write(new byte[room]);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return false; }
    }

    public void Dispose() => seat?.Dispose();
}
