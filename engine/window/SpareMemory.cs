using System.Runtime.InteropServices;

namespace Quarv.Engine;

/// <summary>Gives memory back to the system after something large was loaded or made. Left alone, the runtime keeps it for minutes.</summary>
static class SpareMemory
{
    const long Most = 256 << 20, Little = 64 << 20, Pause = 10_000, Moment = 3_000;
    const int Times = 3;

    static readonly nint trim = OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint library)
        && NativeLibrary.TryGetExport(library, "malloc_trim", out nint found) ? found : 0;
    static long kept, made, next;
    static int due;

    /// <summary>Last thing in a frame.</summary>
    public static void Follow()
    {
        if (Environment.TickCount64 < next) return;
        long before = made;
        made = GC.GetTotalAllocatedBytes();
        // Whoever rests after many new cars does not notice a halt, and most of the memory may lie idle.
        bool rests = due == 0 && made - before < Little && Held - GC.GetTotalMemory(false) > Most;
        next = Environment.TickCount64 + (due == Times ? Moment : Pause);
        if (rests || due > 0 || Held > kept + Most) Return(rests || due == Times);
        due = Math.Max(due - 1, 0);
    }

    /// <summary>When a world has opened or closed behind the loading screen, after its first pictures, and when its streets have filled.</summary>
    public static void ReturnThrice() => (due, next) = (Times, 0);

    /// <param name="halts">Gives back the most, but takes as long as ten frames: not while somebody drives or looks at cars.</param>
    static void Return(bool halts)
    {
        GC.Collect(GC.MaxGeneration, halts ? GCCollectionMode.Aggressive : GCCollectionMode.Forced, halts, halts);
        if (halts) Trim();
        else Task.Run(Trim);
        kept = Held;
    }

    static unsafe void Trim()
    {
        if (trim != 0) ((delegate* unmanaged<nint, int>)trim)(0);
    }

    static long Held => GC.GetGCMemoryInfo(GCKind.Any).TotalCommittedBytes;
}
