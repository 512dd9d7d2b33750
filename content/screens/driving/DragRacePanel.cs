using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Asks the player for a drag race, counts down to its start, and says who was first.</summary>
sealed class DragRacePanel : Widget
{
    static DragRaceTest? Race => DragRaceTest.instance;

    public DragRacePanel() => Contains(Live(() => Race is { loadUI: true }, asked => asked ? Question(Race!.currentInfo!) : Gap()), Screen(
        Top(Live(() => Race?.Countdown, left => left is { } seconds ? Heading($"{seconds}") : Gap())),
        Top(Live(() => Race?.Result, result => result is null ? Gap() : Outcome(result)))));

    static Widget Question(DragRaceRPCInfo race) => RoadQuestion("A drag race?",
        Column(Space.S, Strong(race.sendRequestPlayerID).AsWritten(), Small($"Level {race.sendRequestPlayerLevel}"),
            Story("Two cars, one straight road. The first at its end wins.", Colours.Text)),
        "No", () => Race?.DragRaceRequest(false), "Race", () => Race?.DragRaceRequest(true), hasClock: true);

    static Widget Outcome(DragRaceResult result) => Card(Panes.Panel, Space.M, Space.M, Row(Space.M,
        Picture(Icons.Flag, 34, result.HasWon ? Colours.Cash : Colours.Danger),
        Column(2, Strong(result.IsDraw ? "Both at once" : result.HasWon ? "You were faster" : "He was faster"),
            Small($"{Words.Number(result.Seconds, 2)} s, {Words.Number((long)result.Speed)} km/h"))));
}
