using Microsoft.Win32.SafeHandles;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Files of the cache. Several versions of the game may share it, so only what none of them used for a week goes.</summary>
static class Kept
{
    static readonly TimeSpan day = TimeSpan.FromDays(1);

    /// <summary>Bytes behind the content of each file: its sum and its length. A machine that loses power leaves half a file under the right name.</summary>
    public const int Seal = sizeof(uint) + sizeof(long);

    const string Half = ".half";

    /// <summary>Whether the file is there and not cut short; whoever asks is about to use it.</summary>
    public static bool Has(string path)
    {
        bool whole = false;
        if (File.Exists(path)) Try(() =>
        {
            using var file = File.OpenHandle(path);
            whole = SumIn(file) is not null;
        });
        // The date of the last reading is not kept on every disk.
        if (whole && DateTime.UtcNow - File.GetLastWriteTimeUtc(path) > day) Try(() => File.SetLastWriteTimeUtc(path, DateTime.UtcNow));
        return whole;
    }

    /// <summary>None if it is not there or not as it was written.</summary>
    public static byte[]? Read(string path)
    {
        byte[]? content = null;
        if (Has(path)) Try(() =>
        {
            using var file = File.OpenHandle(path);
            byte[] all = new byte[RandomAccess.GetLength(file) - Seal];
            if (RandomAccess.Read(file, all, 0) == all.Length && Checksum.Of(all) == SumIn(file)) content = all;
        });
        return content;
    }

    static uint? SumIn(SafeFileHandle file)
    {
        long length = RandomAccess.GetLength(file) - Seal;
        byte[] seal = new byte[Seal];
        return length >= 0 && RandomAccess.Read(file, seal, length) == Seal && BitConverter.ToInt64(seal, sizeof(uint)) == length
            ? BitConverter.ToUInt32(seal) : null;
    }

    /// <summary>
    /// Written beside and moved, so that a game killed here leaves no half file under its name. Nobody misses a file that does not get there.
    /// </summary>
    public static bool Write(string path, Action<Stream> write)
    {
        string half = $"{path}.{Environment.ProcessId}-{Environment.CurrentManagedThreadId}{Half}";
        bool done = Try(() =>
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            using (var file = File.Create(half)) write(file);
            using (var file = File.Open(half, FileMode.Open)) Finish(file);
            File.Move(half, path, true);
        });
        // On a full disk it would take the room of the next one.
        if (!done) Try(() => File.Delete(half));
        return done;
    }

    static void Finish(FileStream file)
    {
        uint sum = 0;
        byte[] some = new byte[1 << 16];
        for (int read; (read = file.ReadAtLeast(some, some.Length, false)) > 0;) sum = Checksum.Of(some.AsSpan(0, read), sum);
        long length = file.Length;
        file.Write(BitConverter.GetBytes(sum));
        file.Write(BitConverter.GetBytes(length));
    }

    /// <summary>Call it beside the game.</summary>
    public static void Tidy(string cache)
    {
        if (!Directory.Exists(cache)) return;
        foreach (var file in new DirectoryInfo(cache).EnumerateFiles("*", SearchOption.AllDirectories))
            if (DateTime.UtcNow - file.LastWriteTimeUtc > (file.Extension == Half ? day / 24 : 7 * day)) Try(file.Delete);
    }

    static bool Try(Action act)
    {
        try
        {
            act();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return false; }
    }
}
