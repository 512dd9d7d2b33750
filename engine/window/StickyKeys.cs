using System.Runtime.InteropServices;

namespace Quarv.Engine;

/// <summary>
/// Windows asks after five strokes of Shift whether keys are to stick, and takes the keyboard for it: whoever shifts up to the sixth gear drives on without a
/// hand. While the game runs it does not ask. What it keeps is gone with the next login, however the game ends.
/// </summary>
static unsafe partial class StickyKeys
{
    const uint Get = 0x3A, Set = 0x3B, Size = 2 * sizeof(uint), On = 1, Asks = 4 | 8;

    static uint asked;

    /// <summary>Who needs them has them on already, and keeps them.</summary>
    public static void Hold()
    {
        if (!OperatingSystem.IsWindows()) return;
        uint* keys = stackalloc uint[] { Size, 0 };
        if (!Ask(Get, Size, keys, 0) || (keys[1] & On) != 0 || (keys[1] & Asks) == 0) return;
        asked = keys[1] & Asks;
        keys[1] &= ~Asks;
        Ask(Set, Size, keys, 0);
    }

    /// <summary>Somebody may have switched them on meanwhile.</summary>
    public static void LetGo()
    {
        uint* keys = stackalloc uint[] { Size, 0 };
        if (asked == 0 || !Ask(Get, Size, keys, 0)) return;
        keys[1] |= asked;
        Ask(Set, Size, keys, 0);
        asked = 0;
    }

    [LibraryImport("user32", EntryPoint = "SystemParametersInfoW")] [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool Ask(uint what, uint size, uint* keys, uint flags);
}
