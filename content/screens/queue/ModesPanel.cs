using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Beside the road of a shared city: modes to look for others in, and challenges to all who drive.</summary>
sealed class ModesPanel : Widget
{
    const float Wide = 500;

    readonly MatchmakingSystem queue;
    readonly QVModeNotificationManager calls;

    public ModesPanel(MatchmakingSystem queue, QVModeNotificationManager calls)
    {
        (this.queue, this.calls) = (queue, calls);
        calls.Sent += sent => Scenes.Find<Toasts>()?.Show(Icons.Flag, sent ? "All drivers are challenged" : "One challenge a minute", sent ? "With one click they are in your match" : "Your search goes on meanwhile",
            sent ? Colours.Cash : Colours.Gold);
        calls.Called += (name, mode) => QVRealtimeChatManager.Instance?.LastMessageUpdate(name, $"{Words.Say("challenges you in")} {Words.Say(Mode.Of(mode).Name)}");
        Contains(
            Live(() => queue is { modsPanel: true, roomTransition: false }, open => open ? new RoadSide(Modes(), queue.ModsPanel) : Gap()),
            Live(() => (Mode: calls.Challenge, calls.challangerUsername), call => call.Mode is null ? Gap() : Challenge(Mode.Of(call.Mode))));
    }

    Widget Modes() => Card(Panes.Panel, Space.M, Space.M, Column(Space.S,
        Row(Heading("Play beside the ride").Grow(), IconButton(Icons.Close, 44).Named("CloseModes").Does(queue.ModsPanel)),
        Small("You drive on until there is a match."),
        ModeRow(MatchmakingSystem.Arena, calls.SendOBR), ModeRow(MatchmakingSystem.TeamArena, calls.SendOBR2v2),
        ModeRow(MatchmakingSystem.Traffic, calls.SendOTD), ModeRow(MatchmakingSystem.Parking, calls.SendParkingRace))).Wide(Wide).With(new Back(queue.ModsPanel)).With(new Opening { From = new(70, 0) });

    Widget ModeRow(string type, Action challenge)
    {
        var mode = Mode.Of(type);
        return Row(Space.S,
            new Button(Panes.Raised, Space.S, Space.S, Row(Space.M, new ImageBox(mode.Picture, 84, 62), Column(0, Strong(mode.Name), Small("").Always(what =>
                what.Text = queue.startedRoomSearch && queue.roomType == type ? "You are looking for others" : mode.What)).Grow())).Grow().Named("Queue" + type)
                .Always(look => look.Interactable = mode.IsOpen).Does(() => Look(type)),
            IconButton(Icons.Flag, 56).Named("Challenge" + type).Hinted("Challenge all drivers").Always(call => call.Interactable = mode.IsOpen).Does(() =>
            {
                queue.ModsPanel();
                challenge();
            }));
    }

    void Look(string type)
    {
        queue.ModsPanel();
        if (queue.startedRoomSearch && queue.roomType == type) return;
        queue.LeaveMatchmakingQueue();
        queue.enterBattleRoyaleSingleToggle = false;
        queue.SetModeType(type);
        queue.SearchRoom();
    }

    Widget Challenge(Mode mode) => RoadQuestion((Phrase)$"{calls.challangerUsername} challenges you",
        Row(Space.M, new ImageBox(mode.Picture, 150, 112), Column(2, Heading(mode.Name), Small(mode.What, Colours.Text))).Always(_ =>
        {
            if (RoadSide.IsLookedAt) calls.ShowNotification();
        }),
        "No", calls.ClearCLose, "Take the challenge", calls.Accept, hasClock: true);
}

/// <summary>Below the task of a ride: for which match he waits, and how long already.</summary>
sealed class QueueTask : Widget
{
    const float Wide = 285;

    static MatchmakingSystem? Queue => MatchmakingSystem.Instance;

    public QueueTask() => Contains(Live(() => Queue is { startedRoomSearch: true, roomTransition: false } queue ? queue.roomType : null, type =>
        type is null ? Gap() : Card(Panes.Panel, Space.M, Space.S, Row(Space.M,
            Picture(Mode.Of(type).Icon, 34, Colours.Accent),
            Column(2, Row(Space.S, Tag(Mode.Of(type).Name), Tag("", Colours.Text).AsWritten().Always(clock => clock.Text = Queue?.timeText ?? "")),
                Strong("").Always(count => count.Text = Queue is { } queue ? QueueSigns.Count(queue) : "")).Wide(Wide - 60),
            IconButton(Icons.Close, 44).Named("LeaveQueue").Hinted("Don't wait any longer").Does(() => Queue?.LeaveMatchmakingQueue())))
            .With(new Opening { From = new(-70, 0) })));
}
