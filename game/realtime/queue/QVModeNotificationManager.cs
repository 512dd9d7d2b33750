using Quarv.Engine;

namespace Quarv;

/// <summary>Challenges to all who drive in shared cities: one click, and both look for the same match.</summary>
public sealed class QVModeNotificationManager : Component
{
    const double waitfiveseconds = 5;

    /// <summary>What a challenge is called on its way, and the queue that it leads to.</summary>
    static readonly (string Mode, string Queue)[] modes =
        [("ParkingRace", MatchmakingSystem.Parking), ("OTD", MatchmakingSystem.Traffic), ("OBR1v1", MatchmakingSystem.Arena), ("OBR2v2", MatchmakingSystem.TeamArena)];

    double until;

    public required MatchmakingSystem Queue { get; init; }

    public string challangerUsername { get; private set; } = "";

    /// <summary>Somebody has challenged all who drive.</summary>
    public Signal<string, string> Called = new();

    /// <summary>The queue to which the open challenge leads.</summary>
    public string? Challenge { get => Clock.RealTime < until ? field : null; private set; }

    /// <summary>It was sent, or there was one a moment ago.</summary>
    public Signal<bool> Sent = new();

    public void SendParkingRace() => SendModeNotification("ParkingRace");
    public void SendOTD() => SendModeNotification("OTD");
    public void SendOBR() => SendModeNotification("OBR1v1");
    public void SendOBR2v2() => SendModeNotification("OBR2v2");

    /// <summary>Whoever calls others waits for them himself.</summary>
    async void SendModeNotification(string modeType)
    {
        if (ThisPlayer.IsMeasured) return;
        string queue = modes.First(mode => mode.Mode == modeType).Queue;
        if (!Queue.startedRoomSearch || Queue.roomType != queue) Look(queue);
        var reply = await API.EmitSendModeNotification(new(modeType, RoomnetRegionSelector.Region)).OrNone();
        Sent.Raise(reply is { Success: true });
    }

    void OnMoodNotification(OnModeNotification data)
    {
        if (data.username == Database.Instance.Username || ThisPlayer.IsMeasured || Queue.roomTransition) return;
        if (modes.FirstOrDefault(mode => mode.Mode == data.modeType).Queue is not { } queue || !MatchmakingSystem.Check(queue)) return;
        (challangerUsername, Challenge, until) = (PlainText.Of(data.username), queue, Clock.RealTime + waitfiveseconds);
        Called.Raise(challangerUsername, queue);
    }

    public void Accept()
    {
        if (Challenge is { } queue) Look(queue);
        ClearCLose();
    }

    public void ClearCLose() => until = 0;

    /// <summary>One against one is what a challenge to the arena means.</summary>
    void Look(string queue)
    {
        Queue.LeaveMatchmakingQueue();
        Queue.enterBattleRoyaleSingleToggle = queue == MatchmakingSystem.Arena;
        Queue.SetModeType(queue);
        Queue.SearchRoom();
    }

    protected override void OnCreated() => API.OnMoodNotification += OnMoodNotification;
    protected override void OnDestroyed() => API.OnMoodNotification -= OnMoodNotification;
}
