using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Asks the player for a drag race, counts down to its start, and says who was first.</summary>
sealed class DragRacePanel : Widget
{
    DragRaceResult? told;

    static DragRaceTest? Race => DragRaceTest.instance;

    public DragRacePanel() => Contains(
        Live(() => Race is { loadUI: true }, asked => asked ? Question(Race!.currentInfo!) : Gap()),
        new StartCount(() => Race?.Left).Anchored(Anchor.At(0.5f, 0.14f)),
        Screen(Top(Live(() => Race?.Result, result => result is null ? Gap() : Outcome(result)))));

    static Widget Question(DragRaceRPCInfo race)
    {
        double ends = Clock.RealTime + DragRaceTest.RequestPatience;
        return RoadQuestion("A drag race?", Column(Space.M,
                Row(Space.M, Picture(Icons.Flag, 44, Colours.Accent), Column(2, Strong(race.sendRequestPlayerID).AsWritten(),
                    Row(Space.S, TitleOf(race.sendRequestPlayerTitle), Small($"Level {race.sendRequestPlayerLevel}")))),
                PlayerBadgeUIItem.Row(race.sendRequestPlayerBadge),
                Story($"{Words.Number((long)DragStrip.Metres)} metres, two cars, nobody in the way. The first at the end wins.", Colours.Text),
                Row(Space.S, Picture(Icons.Crown, 26, Colours.Gold), Small($"The winner gets {DragRaceTest.Reputation} reputation")),
                Bar(() => (float)Math.Max(0, ends - Clock.RealTime) / DragRaceTest.RequestPatience, Colours.White, 6)),
            "No", () => Race?.DragRaceRequest(false), "Race", () => Race?.DragRaceRequest(true), hasClock: true);
    }

    static Widget TitleOf(VXReputationType title) =>
        VXReputationSystem.Instance?.ReputationReference.GetValueOrDefault(title) is { } known ? Chip(known.ReputationText) : Gap();

    /// <summary>It goes by itself, or with a click.</summary>
    static Widget Outcome(DragRaceResult result) => new Button(Panes.Panel, Space.L, Space.M, Column(Space.S,
            Row(Space.M, Picture(result.HasWon ? Icons.Trophy : Icons.Flag, 54, result.HasWon ? Colours.Gold : Colours.TextSoft),
                Column(0, Title(result.IsDraw ? "Side by side" : result.HasWon ? "You win" : "Your rival was faster"),
                    Small(result.HasWon ? "The strip is yours" : "One more, and it is yours"))),
            Row(Space.L, result.Seconds is { } seconds ? Figure("Your time", $"{Words.Number(seconds, 2)} s") : Figure("To the line", $"{result.Metres:N0} m"),
                result.Seconds is null ? Gap() : Figure("At the line", $"{Words.Number((long)result.Speed)} km/h"),
                result.HasWon ? Figure("Reputation", $"+{DragRaceTest.Reputation}") : Gap())))
        .Named("DragResult").Does(() => Race?.HideResult()).With(new Opening { From = new(0, -70) });

    static Widget Figure(Phrase name, Phrase value) => Column(2, Tag(name), Say(value, TextStyles.Number));

    protected override void OnCreated()
    {
        DragRaceTest.Stopped += TellStopped;
        DragRaceTest.Refused += TellRefused;
        DragRaceTest.Missed += TellMissed;
    }

    protected override void OnDestroyed()
    {
        DragRaceTest.Stopped -= TellStopped;
        DragRaceTest.Refused -= TellRefused;
        DragRaceTest.Missed -= TellMissed;
    }

    static void TellStopped() => Scenes.Find<Toasts>()?.Show(Icons.Flag, "The race is over", "It ended before the line, so nobody wins");

    static void TellRefused(string name) => Scenes.Find<Toasts>()?.Show(Icons.Flag, $"{name} doesn't race now", "Perhaps another time");

    static void TellMissed(string name) => Scenes.Find<Toasts>()?.Show(Icons.Flag, $"{name} was ready to race", "You had begun something else: ask again");

    protected override void OnFrame()
    {
        if (Race?.Result is var result && result == told) return;
        told = result;
        if (result is not null) Sound.Play(Assets.Load<Clip>(result.HasWon ? "Sounds/mission/escaped" : "Sounds/mission/caught"));
    }
}
