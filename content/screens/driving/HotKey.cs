using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Presses a button of the driving panel when its key goes down. Return means one thing at a time: what was asked last, else a door, else the chat.</summary>
public sealed class HotKey(KeyboardKey key, Action press) : Component
{
    public const int Chat = 0, Door = 1, Question = 2;

    /// <summary>Seconds for whoever answers a question a moment late.</summary>
    const double Rests = 2;

    static readonly List<HotKey> returns = [];
    static double answered = -Rests;

    bool held;

    /// <summary>The highest one has Return.</summary>
    public int Rank { get; init; } = Question;

    public bool IsHeard => key != KeyboardKey.Enter || returns.Count > 0 && returns[^1] == this
        && (Rank == Question || Clock.RealTime - answered is < 0 or >= Rests);

    /// <summary>A key that is still down from before means something else.</summary>
    protected override void OnEnabled()
    {
        held = Hand.HoldsOnPage(key);
        if (key == KeyboardKey.Enter) returns.Insert(returns.Count(other => other.Rank <= Rank), this);
    }

    protected override void OnDisabled()
    {
        if (returns.Remove(this) && Rank == Question) answered = Clock.RealTime;
    }

    protected override void OnFrame()
    {
        // Where pictures are slow, two quick presses may lie in two that follow each other.
        if (Hand.Holds(key) && (!held || Hand.WentDown(key)) && IsHeard) press();
        held = Hand.HoldsOnPage(key);
    }
}

public static partial class Kit
{
    /// <summary>Says what a button of the driving panel does, and by which key.</summary>
    public static T Keyed<T>(this T button, string name, string key) where T : Widget => button.With(new Hint($"{(Phrase)name}   [{(Phrase)KeyNames.Of(key)}]"));
}
