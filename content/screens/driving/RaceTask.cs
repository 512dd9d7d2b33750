using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What a street race wants of the player: to wait in his place, or the next ring.</summary>
sealed class RaceTask : Widget
{
    const float Wide = 345;

    static RacingSystem? Race => RacingSystem.Instance;

    public RaceTask() => Contains(Live(() => Race is { racer: true } race ? race.Route is not null ? 2 : 1 : 0, step => step switch
    {
        1 => Waits(Race!), 2 => Drives(Race!), _ => Gap(),
    }));

    static Widget Waits(RacingSystem race) => Card(Panes.Panel, Space.M, Space.M, Column(Space.S,
            Row(Space.S, Tag("Street race"), Rest(), Tag("", Colours.Text).Always(count => count.Text = $"Drivers: {race.Racers.Count}")),
            Strong("").Always(what => what.Text = race.Start is null ? "Waiting for a second driver"
                : race.last15Started ? (Phrase)$"The race begins in {Math.Max(1, (int)MathF.Ceiling(race.Left - RacingSystem.Counted))} s" : "Ready"),
            Answer(QuietButton("Leave the race"), "LeaveRace", "Esc", race.CancelRace).Always(leave => leave.Opacity = race.raceInProgress ? 0.4f : 1)).Wide(Wide))
        .With(new Back(race.CancelRace)).With(new Opening { From = new(-70, 0) });

    static Widget Drives(RacingSystem race) => Card(Panes.Panel, Space.M, Space.S, Row(Space.M,
            Column(2,
                Row(Space.S, Tag("Street race"), Tag("", Colours.Text).AsWritten().Always(clock => clock.Text = Words.Time(-race.Left))),
                Strong("").Always(what => what.Text = race.Route is { } route ? (Phrase)$"Ring {route.currentIndex + 1} of {route.raceCheckpoints.Count}" : "").Wide(Wide - 60),
                Bar(() => race.Route is { } route ? route.currentIndex / (float)route.raceCheckpoints.Count : 1, Colours.Gold, 8).Wide(Wide - 60)),
            IconButton(Icons.Close, 44).Named("LeaveRace").Hinted("Leave the race").Does(race.CancelRace)))
        .With(new Opening { From = new(-70, 0) });
}

/// <summary>What the city calls for: a car to follow, or a square to be in.</summary>
sealed class CallTask : Widget
{
    const float Wide = 345;

    static MultiplayerQuestGuilty? Chase => MultiplayerQuestGuilty.Instance;
    static OnlineQuestTimer? Squares => OnlineQuestTimer.Instance;

    public CallTask() => Contains(Column(Space.S,
        Live(() => (Chase?.Step, Chase?.enteredPlayerID.Count, Chase?.IsIn, Chase?.isFollowAICar), _ => Chase is { } chase ? Of(chase) : Gap()),
        Live(() => (Squares?.questTimerActive, Squares?.Open, Squares?.questArea.FirstOrDefault(area => area.Result is not null)),
            state => Squares is not { } squares ? Gap() : state.Item2 is { } open ? Lit(open) : state.Item3 is { Result: { } there } ? Ended("The square is dark again", there)
                : squares.questTimerActive ? Called(Icons.Star, "A square lights up in a moment", () => squares.questTimer - RoomSession.Instance.Client.Clock) : Gap())));

    static Widget Of(MultiplayerQuestGuilty chase) => chase.Step switch
    {
        ChaseStep.Waiting => Called(Icons.Siren, "A chase for the whole city begins soon", () => chase.Left),
        ChaseStep.Gathering when chase.IsIn => Called(Icons.Siren, chase.enteredPlayerID.Count < MultiplayerQuestGuilty.Least ? "It takes two: wait for somebody" : "Stay here until it comes", () => chase.Left, () => $"{chase.enteredPlayerID.Count}/{MultiplayerQuestGuilty.Most}"),
        ChaseStep.Gathering when chase.HasAnswered => Called(Icons.Siren, "The city gathers for a chase", () => chase.Left, () => $"{chase.enteredPlayerID.Count}/{MultiplayerQuestGuilty.Most}"),
        ChaseStep.Chasing when chase.isFollowAICar => Follow(chase),
        ChaseStep.Over when chase.FellThrough => Slide(Card(Panes.Panel, Space.M, Space.S, Strong("No chase: too few have come"))),
        ChaseStep.Over when chase.Result is { } result => Ended("The chase is over", result),
        _ => Gap(),
    };

    static Widget Lit(OnlineQuestRoomnetArea square) =>
        Called(Icons.Star, "Be in the lit square", () => square.Left, () => $"{square.enterAreaPlayerID.Count}/{RoomSession.Instance.Client.Players.Count}");

    /// <summary>An offer at the edge of the picture: one can drive on.</summary>
    static Widget Called(Icon icon, Phrase what, Func<double> left, Func<string>? more = null) => Slide(Card(Panes.Panel, Space.M, Space.S, Row(Space.M,
        Picture(icon, 34, Colours.Accent),
        Column(2, new Paragraph(what, TextStyles.Strong, Colours.Text).Wide(Wide - 60), Row(Space.M, Small("", Colours.Text).AsWritten().Always(clock => clock.Text = Words.Time((float)Math.Max(0, left()))),
            more is null ? Gap() : Small("").AsWritten().Always(count => count.Text = more()))))));

    static Widget Follow(MultiplayerQuestGuilty chase) => Slide(Card(Panes.Panel, Space.M, Space.S, Column(Space.S,
        Strong("").Always(what => (what.Text, what.Colour) = chase.Away > MultiplayerQuestGuilty.maxDistance
            ? ((Phrase)$"Too far! {chase.time:0.0} s", Colours.Danger) : ((Phrase)$"Stay close: {chase.Away:0} m", Colours.Text)),
        Bar(() => Math.Clamp(1 - chase.Away / MultiplayerQuestGuilty.maxDistance, 0, 1), Colours.Cash, 8).Wide(Wide),
        Small("").Always(count => count.Text = $"Still there: {chase.enteredPlayerID.Count}"))));

    static Widget Ended(Phrase title, IReadOnlyList<string> who) => Slide(Card(Panes.Panel, Space.M, Space.S, Column(2, Strong(title),
        who.Count == 0 ? Small("Nobody was there at the end") : Column(0, [.. who.Select(name => Small(name, Colours.Text).AsWritten())]))));

    static T Slide<T>(T panel) where T : Widget => panel.With(new Opening { From = new(-70, 0) });
}
