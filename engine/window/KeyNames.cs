using System.Runtime.InteropServices;

namespace Quarv.Engine;

/// <summary>What stands on a key. The window library names each as on an English keyboard.</summary>
public static unsafe partial class KeyNames
{
    /// <summary>The letters of a row, and the number that its first key has on every machine.</summary>
    static readonly (int First, string Letters)[] rows = [(16, "QWERTYUIOP"), (30, "ASDFGHJKL"), (44, "ZXCVBNM")];

    /// <summary>The number of T. Other scripts have a letter there, where Q and W may be no more than marks.</summary>
    const int OnT = 20;

    static readonly Func<int, uint> ownKeys = OperatingSystem.IsWindows() ? OnWindows : OperatingSystem.IsLinux() ? OnX() : _ => 0;

    /// <summary>What the player reads on it. Names such as "F1" are the same everywhere.</summary>
    /// <param name="signs">The sign on each key of a keyboard, by its number; without it that of the player.</param>
    public static string Of(string key, Func<int, uint>? signs = null)
    {
        signs ??= ownKeys;
        foreach (var (first, letters) in rows)
            if (key.Length == 1 && letters.Contains(key[0]))
                // Keyboards of other scripts have the English letters, too.
                return signs(OnT) < 256 && signs(first + letters.IndexOf(key[0])) is > ' ' and < 256 and var sign
                    ? $"{char.ToUpperInvariant((char)sign)}" : key;
        return key;
    }

    static uint OnWindows(int number)
    {
        const uint ToKey = 3, ToSign = 2;
        return MapVirtualKeyW(MapVirtualKeyW((uint)number, ToKey), ToSign);
    }

    static Func<int, uint> OnX()
    {
        const int Core = 0x100, Offset = 8;
        try
        {
            nint display = XOpenDisplay(null);
            if (display == 0) return _ => 0;
            return number =>
            {
                // The player may change to another layout at any time.
                byte* state = stackalloc byte[64];
                int group = XkbGetState(display, Core, state) == 0 ? state[0] : 0;
                return (uint)XkbKeycodeToKeysym(display, (uint)(number + Offset), group, 0);
            };
        }
        catch (DllNotFoundException) { return _ => 0; }
    }

    [LibraryImport("user32")] private static partial uint MapVirtualKeyW(uint code, uint kind);
    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)] private static partial nint XOpenDisplay(string? name);
    [LibraryImport("libX11.so.6")] private static partial int XkbGetState(nint display, uint device, byte* state);
    [LibraryImport("libX11.so.6")] private static partial nuint XkbKeycodeToKeysym(nint display, uint key, int group, int level);
}
