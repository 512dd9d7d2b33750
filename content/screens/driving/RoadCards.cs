using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

public static partial class Kit
{
    const float RoadCard = 470;

    /// <summary>With the key that says the same.</summary>
    public static Line Answer(Button button, string name, string key, Action does) =>
        Column(4, button.Named(name).Does(does), Say(key, TextStyles.Small, Colours.TextFaint, 0.5f));

    /// <summary>A question at the right edge, beside which one drives on. It waits its turn behind those that came before.</summary>
    /// <param name="hasClock">It runs out by itself, so it goes before those that wait for him.</param>
    public static Widget RoadQuestion(Phrase title, Widget content, Phrase refusal, Action refuse, Phrase consent, Action accept, bool hasClock = false) =>
        RoadQuestion(Column(Space.M, Column(Space.XS, At(0, 0, Dash()), Heading(title)), content), refusal, refuse, consent, accept, hasClock);

    /// <summary>One that needs no heading.</summary>
    public static Widget RoadQuestion(Widget content, Phrase refusal, Action refuse, Phrase consent, Action accept, bool hasClock = false) =>
        new RoadSide(Panel(content,
            Row(Answer(QuietButton(refusal), "Refuse", "Esc", refuse).Grow(), Answer(ActionButton(consent), "Accept", "Enter", accept).Grow(1.6f))).Wide(RoadCard)
            .With(new Back(refuse)).With(new HotKey(KeyboardKey.Enter, accept)).With(new Opening { From = new(70, 0) })) { HasClock = hasClock };

    /// <summary>What an activity has brought, at the place of its question. Enter takes it.</summary>
    /// <param name="watch">For whoever can double it.</param>
    public static Widget RoadReward(Phrase title, Widget content, Action? watch, Action claim) => new RoadSide(Panel(
        Column(Space.XS, At(0, 0, Dash()), Heading(title)), content,
        watch is null ? Gap() : Button("Double it", Icons.Video).Named("WatchAds").Does(watch),
        Answer(ActionButton("Take it"), "Claim", "Enter", claim)).Wide(RoadCard)
        .With(new HotKey(KeyboardKey.Enter, claim)).With(new Opening { From = new(70, 0) }));

    /// <summary>All that was earned, a line each, counted up from nothing so that one sees it come in.</summary>
    /// <param name="bonus">How much of the money has a reason of its own.</param>
    public static Line Earned(Earnings earned, int bonus = 0, Phrase why = default)
    {
        var (icon, colour, cash, gold) = earned.Cash > 0 ? (Icons.Cash, Colours.Cash, earned.Cash - bonus, earned.Gold) : (Icons.Gold, Colours.Gold, 0, earned.Gold - bonus);
        (Icon, Color, Phrase, int)[] lines = [(Icons.Cash, Colours.Cash, "Cash", cash), (Icons.Gold, Colours.Gold, "Gold", gold), (icon, colour, why, bonus),
            (Icons.Experience, Colours.AccentText, "Experience", earned.Experience), (Icons.Pass, Colours.TextSoft, "Season points", earned.SeasonPoints),
            (VXReputationSystem.Instance?.Own.ReputationMiniIcon ?? Icons.Crown, Colours.Gold, "Reputation", earned.Reputation)];
        return Column(Space.S, [.. lines.Where(line => line.Item4 > 0).Select(line => Counted(line.Item1, line.Item2, line.Item3, line.Item4))]);
    }

    /// <summary>Below it stands how much of the day's gold the mode has paid by now.</summary>
    /// <param name="most">What it pays in a day.</param>
    public static Line Earned(Earnings earned, PlayMode mode, int most) => Column(Space.M, Earned(earned), DayOfGold(mode, most));

    public static Line Counted(Icon icon, Color colour, Phrase what, long amount)
    {
        double opened = Clock.RealTime;
        return Row(Space.S, Picture(icon, 30, colour), Text(what).Grow(),
            new Counter(() => Clock.RealTime - opened > 0.35 ? amount : 0, TextStyles.Number, Colours.Text));
    }
}
