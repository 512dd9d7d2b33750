using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Calls everybody in the city to a race, counts down to its start, and hangs out the board of those who arrive.</summary>
sealed class StreetRacePanel : Widget
{
    const float Wide = 420;

    static RacingSystem? Race => RacingSystem.Instance;
    static MultiplayerQuestGuilty? Chase => MultiplayerQuestGuilty.Instance;

    public StreetRacePanel() => Contains(
        Live(() => Race is { IsAsked: true }, asked => asked ? LastCall(Race!) : Gap()),
        Live(() => Chase is { IsAsked: true }, asked => asked ? Gathering(Chase!) : Gap()),
        new StartCount(() => Race is { racer: true, Start: not null } race ? race.Left : null).Anchored(Anchor.At(0.5f, 0.14f)),
        Live(() => Race is { HasRaced: true } race ? race.Standings.Count : 0, arrived => arrived == 0 ? Gap() : new RoadSide(Board(Race!)) { HasClock = true }));

    protected override void OnCreated()
    {
        RacingSystem.SomebodyWaits += Tell;
        RacingSystem.Ended += TellEnd;
    }

    protected override void OnDestroyed()
    {
        RacingSystem.SomebodyWaits -= Tell;
        RacingSystem.Ended -= TellEnd;
    }

    static void Tell(RoomPlayer driver) =>
        Scenes.Find<Toasts>()?.Show(Icons.Flag, $"{driver.Name} waits for a street race", "The flag on your map shows where");

    /// <summary>A question may lie where the board hangs, or nobody stands on it.</summary>
    static void TellEnd(RaceArrival? arrival)
    {
        if (arrival is null) Scenes.Find<Toasts>()?.Show(Icons.Flag, "Time is up", "The race is over");
        else Scenes.Find<Toasts>()?.Show(Icons.Flag, $"Place {Race!.Standings.Count}", Words.Time(arrival.Seconds), Colours.Gold);
    }

    static Widget LastCall(RacingSystem race) => RoadQuestion("Last call for a race", Column(Space.M,
            Story("Drivers wait beside the road, and three kilometres of traffic lie before them. There is a place left.", Colours.Text),
            Bar(() => Math.Max(0, race.Left - RacingSystem.Counted) / RacingSystem.LastCall, Colours.White, 6)),
        "No", race.RefuseCall, "Take me there", race.TeleportToSpot, hasClock: true);

    static Widget Gathering(MultiplayerQuestGuilty chase) => RoadQuestion("Come to the chase", Column(Space.M,
            Story("A car wants to shake off the whole city. Gather where the sign shines, then stay close to it.", Colours.Text),
            Row(Space.S, Strong("").AsWritten().Always(clock => clock.Text = Words.Time(chase.Left)), Rest(),
                Strong("").AsWritten().Always(count => count.Text = $"{chase.enteredPlayerID.Count}/{MultiplayerQuestGuilty.Most}"))),
        "No", chase.Refuse, "Take me there", chase.Join, hasClock: true);

    static Widget Board(RacingSystem race) => Card(Panes.Panel, Space.M, Space.M, Column(Space.XS, [
        Row(Heading("Finish").Grow(), Picture(Icons.Flag, 30, Colours.Gold)),
        .. race.Standings.Select((arrival, i) => (Widget)Rank(i + 1, arrival.Player.Name, i == 0 ? Words.Time(arrival.Seconds) : $"+{arrival.Seconds - race.Standings[0].Seconds:0.0}",
            arrival.Player == RoomSession.Instance.Client.Me))])).Wide(Wide).With(new Opening { From = new(70, 0) });
}
