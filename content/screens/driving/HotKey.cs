using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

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
    /// <summary>With the key that says the same.</summary>
    public static Line Answer(Button button, string name, string key, Action does) =>
        Column(4, button.Named(name).Does(does), Say(key, TextStyles.Small, Colours.TextFaint, 0.5f));

    /// <summary>A question at the right edge, beside which one drives on.</summary>
    public static Widget RoadQuestion(Phrase title, Widget content, Phrase refusal, Action refuse, Phrase consent, Action accept) => Panel(
        Column(Space.XS, At(0, 0, Dash()), Heading(title)), content,
        Row(Answer(QuietButton(refusal), "Refuse", "Esc", refuse).Grow(), Answer(ActionButton(consent), "Accept", "Return", accept).Grow(1.6f))).Wide(470)
        .With(new Back(refuse)).With(new HotKey(KeyboardKey.Enter, accept)).With(new Opening { From = new(70, 0) });

    /// <summary>Says what a button of the driving panel does, and by which key.</summary>
    public static T Keyed<T>(this T button, string name, string key) where T : Widget => button.With(new Hint($"{Words.Say(name)}   [{key}]"));
}
