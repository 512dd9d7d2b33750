using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// Presses a button of the driving panel when its key goes down.
public sealed class HotKey(KeyboardKey key, Action press) : Component
{
    bool held;

    protected override void OnFrame()
    {
        var now = Hand.Holds(key);
        if (now && !held) press();
        held = now;
    }
}
