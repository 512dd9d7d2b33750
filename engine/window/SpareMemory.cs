using System.Runtime.InteropServices;

namespace Quarv.Engine;

/// <summary>Gives memory back to the system after something large was loaded or made. Left alone, the runtime keeps it for minutes.</summary>
static class SpareMemory
{
    const long Most = 256 << 20, Pause = 10_000, Moment = 3_000;

    static readonly nint trim = OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint library)
        && NativeLibrary.TryGetExport(library, "malloc_trim", out nint found) ? found : 0;
    static long kept, next;
    static int due;

    /// <summary>Once a frame. It takes as long as two or three of them, so the usual garbage of a drive is left to the runtime.</summary>
    public static void Follow()
    {
        if (Environment.TickCount64 < next) return;
        next = Environment.TickCount64 + Pause;
        if (due > 0 || Held > kept + Most) Return();
        due = Math.Max(due - 1, 0);
    }

    /// <summary>When a world opens, when its first pictures have been drawn, and when its streets have filled.</summary>
    public static void ReturnThrice()
    {
        Return();
        ReturnSoon();
    }

    /// <summary>When a world has closed: once the next scene stands, and again when the graphics card has let go what nobody holds any more.</summary>
    public static void ReturnSoon() => (due, next) = (2, Environment.TickCount64 + Moment);

    static unsafe void Return()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, true, true);
        if (trim != 0) ((delegate* unmanaged<nint, int>)trim)(0);
        kept = Held;
    }

    static long Held => GC.GetGCMemoryInfo(GCKind.Any).TotalCommittedBytes;
}
