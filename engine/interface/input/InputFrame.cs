using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

public readonly record struct KeyPress(KeyboardKey Key, bool Shift = false, bool Control = false);

/// <summary>What the player does in one frame. The pointer is in pixels of the window.</summary>
/// <param name="Second">The other button of the mouse is down.</param>
public sealed record InputFrame(Vector2 Pointer, bool Held = false, float Wheel = 0, string Typed = "", IReadOnlyList<KeyPress>? Keys = null,
    Func<KeyboardKey, bool>? IsHeld = null, bool Second = false)
{
    /// <summary>How far the mouse went, in pixels: also when the pointer can't go farther.</summary>
    public Vector2 Turned { get; init; }

    static readonly KeyboardKey[] repeating = [KeyboardKey.Backspace, KeyboardKey.Delete, KeyboardKey.Left, KeyboardKey.Right,
        KeyboardKey.Up, KeyboardKey.Down];

    /// <summary>Reads the real mouse and keyboard.</summary>
    public static InputFrame Read()
    {
        static bool IsDown(KeyboardKey key) => Raylib.IsKeyDown(key) && !LostKeys.Has(key);
        bool shift = IsDown(KeyboardKey.LeftShift) || IsDown(KeyboardKey.RightShift);
        bool control = IsDown(KeyboardKey.LeftControl) || IsDown(KeyboardKey.RightControl);
        List<KeyPress> keys = [];
        for (int code = Raylib.GetKeyPressed(); code != 0; code = Raylib.GetKeyPressed())
        {
            var key = (KeyboardKey)code;
            // Of two that were struck together and are up again, the first still counts for the second.
            shift |= key is KeyboardKey.LeftShift or KeyboardKey.RightShift;
            control |= key is KeyboardKey.LeftControl or KeyboardKey.RightControl;
            keys.Add(new(key, shift, control));
        }
        foreach (var key in repeating)
            if (Raylib.IsKeyPressedRepeat(key)) keys.Add(new(key, shift, control));
        // A quick one is up again before the frame begins.
        HashSet<KeyboardKey> struck = [.. keys.Select(press => press.Key)];
        LostKeys.Follow(struck);
        string typed = "";
        for (int letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed()) typed += char.ConvertFromUtf32(letter);
        return new(Raylib.GetMousePosition(), QuickClicks.Missed() || Raylib.IsMouseButtonDown(MouseButton.Left), Raylib.GetMouseWheelMove(), typed,
            keys, key => IsDown(key) || struck.Contains(key), Raylib.IsMouseButtonDown(MouseButton.Right)) { Turned = Raylib.GetMouseDelta() };
    }
}
