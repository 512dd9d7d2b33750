using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Presses a button of the driving panel when its key goes down.</summary>
public sealed class HotKey(KeyboardKey key, Action press) : Component
{
    bool held;

    public KeyboardKey Key => key;

    /// <summary>A key that is still down from before means something else.</summary>
    protected override void OnEnabled() => held = Hand.HoldsOnPage(key);

    protected override void OnFrame()
    {
        if (Hand.Holds(key) && !held) press();
        held = Hand.HoldsOnPage(key);
    }
}

public static partial class Kit
{
    /// <summary>Says what a button of the driving panel does, and by which key.</summary>
    public static T Keyed<T>(this T button, string name, string key) where T : Widget => button.With(new Hint($"{Words.Say(name)}   [{key}]"));
}
