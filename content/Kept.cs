namespace Quarv.Content;

/// <summary>Files of the cache. Several versions of the game may share it, so only what none of them used for a week goes.</summary>
static class Kept
{
    static readonly TimeSpan day = TimeSpan.FromDays(1);

    /// <summary>Whether the file is there; whoever asks is about to use it.</summary>
    public static bool Has(string path)
    {
        if (!File.Exists(path)) return false;
        // The date of the last reading is not kept on every disk.
        if (DateTime.UtcNow - File.GetLastWriteTimeUtc(path) > day) Try(() => File.SetLastWriteTimeUtc(path, DateTime.UtcNow));
        return true;
    }

    /// <summary>
    /// Written beside and moved, so that a game killed here leaves no half file behind. Nobody misses a file that does not get there.
    /// </summary>
    public static void Write(string path, Action<Stream> write) => Try(() =>
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        string half = $"{path}.{Environment.ProcessId}-{Environment.CurrentManagedThreadId}";
        using (var file = File.Create(half)) write(file);
        File.Move(half, path, true);
    });

    /// <summary>Call it beside the game.</summary>
    public static void Tidy(string cache)
    {
        if (!Directory.Exists(cache)) return;
        foreach (var file in new DirectoryInfo(cache).EnumerateFiles("*", SearchOption.AllDirectories))
            if (DateTime.UtcNow - file.LastWriteTimeUtc > 7 * day) Try(file.Delete);
    }

    static void Try(Action act)
    {
        try { act(); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }
}
