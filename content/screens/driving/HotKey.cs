using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Presses a button of the driving panel when its key goes down. Return means one thing at a time: what was asked last, else a door, else the chat.</summary>
public sealed class HotKey(KeyboardKey key, Action press) : Component
{
    public const int Chat = 0, Door = 1, Question = 2;

    static readonly List<HotKey> returns = [];

    bool held;

    /// <summary>The highest one has Return.</summary>
    public int Rank { get; init; } = Question;

    public bool IsHeard => key != KeyboardKey.Enter || returns.Count > 0 && returns[^1] == this;

    /// <summary>A key that is still down from before means something else.</summary>
    protected override void OnEnabled()
    {
        held = Hand.HoldsOnPage(key);
        if (key == KeyboardKey.Enter) returns.Insert(returns.Count(other => other.Rank <= Rank), this);
    }

    protected override void OnDisabled() => returns.Remove(this);

    protected override void OnFrame()
    {
        if (Hand.Holds(key) && !held && IsHeard) press();
        held = Hand.HoldsOnPage(key);
    }
}

public static partial class Kit
{
    /// <summary>Says what a button of the driving panel does, and by which key.</summary>
    public static T Keyed<T>(this T button, string name, string key) where T : Widget => button.With(new Hint($"{Words.Say(name)}   [{key}]"));
}
