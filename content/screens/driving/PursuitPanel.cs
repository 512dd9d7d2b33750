using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>How it stands between this player and the police that follow him.</summary>
sealed class PursuitPanel : Widget
{
    const float Wide = 330;

    bool? told;

    /// <summary>The police don't wait for whoever reads a page.</summary>
    public static Widget OverPages() => Screen(Bottom(new PursuitPanel { IsSilent = true })).Always(chase => chase.Opacity = Cover.IsAnyOpen ? 1 : 0);

    /// <summary>Another one is heard already.</summary>
    bool IsSilent { get; init; }

    static OnlineDriverPolicePursuit? Pursuit => OnlineDriverPolicePursuit.Instance;

    public PursuitPanel() => Contains(Live(() => (Pursuit?.Chase is { } chase ? (Hold?)HoldOf(chase) : null, Pursuit?.HasEscaped, Pursuit is { FollowsOther: true }), state => state switch
    {
        (Hold.Caught, _, _) => Chased("They have you! Drive on", Colours.Danger),
        (Hold.Escaping, _, _) => Chased("Keep away from them", Colours.Cash),
        (Hold.Open, _, true) => Chased("They follow somebody else now. Get away!", Colours.Cash),
        (Hold.Open, _, _) => Chased("The police are after you. Get away!", Colours.Cash),
        (_, true, _) => Result(Icons.Check, Colours.Cash, "You have shaken them off", "Their traps rest for a while"),
        (_, false, _) => Result(Icons.Siren, Colours.Danger, "Caught", $"The fine was {Words.Number(Pursuit?.Fine ?? 0)}"),
        _ => Gap(),
    }));

    enum Hold { Open, Escaping, Caught }

    static Hold HoldOf(ChaseState chase) => chase.IsLosing ? Hold.Caught : chase.Part > 0 ? Hold.Escaping : Hold.Open;

    static Widget Chased(Phrase words, Raylib_cs.Color colour) => Card(Panes.Panel, Space.M, Space.S, Row(Space.M,
        Picture(Icons.Siren, 34, Colours.Text).Always(siren => siren.Colour = (int)(Clock.RealTime * 4) % 2 == 0 ? Colours.Danger : Colours.Hex(0x4F8BFF)),
        Column(Space.S, Strong(words), Bar(() => Math.Min(1, Pursuit?.Chase?.Part ?? 0), colour, 8).Wide(Wide))));

    static Widget Result(Icon icon, Raylib_cs.Color colour, Phrase title, Phrase text) => Card(Panes.Panel, Space.M, Space.M, Row(Space.M,
        Picture(icon, 34, colour), Column(2, Strong(title), Small(text))));

    protected override void OnFrame()
    {
        if (Pursuit?.HasEscaped is var ended && ended == told) return;
        told = ended;
        if (ended is { } escaped && !IsSilent) Sound.Play(Assets.Load<Clip>(escaped ? "Sounds/mission/escaped" : "Sounds/mission/caught"));
    }
}
