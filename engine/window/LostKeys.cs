using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>Finds keys that were let go while the desktop had the keyboard, as when one looks at its windows and stays: the window library never hears of it.</summary>
static unsafe partial class LostKeys
{
    static readonly KeyboardKey[] all = Enum.GetValues<KeyboardKey>();
    static readonly HashSet<KeyboardKey> lost = [];
    static readonly nint display = OperatingSystem.IsLinux() ? Open() : 0;

    /// <summary>A screen far away may keep to itself what is pressed.</summary>
    static bool isTold;

    /// <summary>Once a frame, with the keys that went down since the last.</summary>
    public static void Follow(IEnumerable<KeyboardKey> struck)
    {
        // One that was never heard to go up is only told to repeat when it goes down again.
        if (display != 0) Follow([.. struck, .. lost.Where(key => Raylib.IsKeyPressedRepeat(key))], [.. all.Where(key => Raylib.IsKeyDown(key))], IsAnyDown);
    }

    public static bool Has(KeyboardKey key) => lost.Contains(key);

    internal static void Follow(KeyboardKey[] struck, KeyboardKey[] told, Func<bool> isAnyDown)
    {
        lost.IntersectWith(told);
        lost.ExceptWith(struck);
        if (told.Length == lost.Count) return;
        if (isAnyDown()) isTold = true;
        else if (isTold) lost.UnionWith(told);
    }

    static bool IsAnyDown()
    {
        const int Bytes = 32;
        byte* keys = stackalloc byte[Bytes];
        _ = XQueryKeymap(display, keys);
        return new ReadOnlySpan<byte>(keys, Bytes).ContainsAnyExcept((byte)0);
    }

    static nint Open()
    {
        try { return XOpenDisplay(null); }
        catch (DllNotFoundException) { return 0; }
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)] private static partial nint XOpenDisplay(string? name);
    [LibraryImport("libX11.so.6")] private static partial int XQueryKeymap(nint display, byte* keys);
}
