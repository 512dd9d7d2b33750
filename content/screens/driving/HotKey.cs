using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Presses a button of the driving panel when its key goes down. Return answers the question that was asked last, and no other.</summary>
public sealed class HotKey(KeyboardKey key, Action press) : Component
{
    static readonly List<HotKey> questions = [];

    bool held;

    public KeyboardKey Key => key;

    /// <summary>A key that is still down from before means something else.</summary>
    protected override void OnEnabled()
    {
        held = Hand.HoldsOnPage(key);
        if (key == KeyboardKey.Enter) questions.Add(this);
    }

    protected override void OnDisabled() => questions.Remove(this);

    protected override void OnFrame()
    {
        if (Hand.Holds(key) && !held && (key != KeyboardKey.Enter || questions[^1] == this)) press();
        held = Hand.HoldsOnPage(key);
    }
}

public static partial class Kit
{
    /// <summary>Says what a button of the driving panel does, and by which key.</summary>
    public static T Keyed<T>(this T button, string name, string key) where T : Widget => button.With(new Hint($"{Words.Say(name)}   [{key}]"));
}
