using Quarv.Engine;

namespace Quarv;

/// <summary>Challenges to all who drive in shared cities: one click, and both look for the same match.</summary>
public sealed class QVModeNotificationManager : Component
{
    /// <summary>Seconds for which it lies before the player, as long as the line that tells of it.</summary>
    const float Shown = 8;

    /// <summary>Seconds for which it counts. Nobody may call twice in them.</summary>
    const double Holds = 60;

    /// <summary>What a challenge is called on its way, and the queue that it leads to.</summary>
    static readonly (string Mode, string Queue)[] modes =
        [("ParkingRace", MatchmakingSystem.Parking), ("OTD", MatchmakingSystem.Traffic), ("OBR1v1", MatchmakingSystem.Arena), ("OBR2v2", MatchmakingSystem.TeamArena)];

    /// <summary>The last one, also for whoever was on his way into the city when it came.</summary>
    static (string Name, string Queue, double Until) call = ("", "", 0);

    static float seen;

    public required MatchmakingSystem Queue { get; init; }

    public string challangerUsername => call.Name;

    /// <summary>The player sees that somebody has challenged all who drive.</summary>
    public Signal<string, string> Called = new();

    /// <summary>The queue to which the open challenge leads. It waits for the end of a race.</summary>
    public string? Challenge => Clock.RealTime < call.Until && !Queue.roomTransition && !ThisPlayer.IsMeasured ? call.Queue : null;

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

    public static void OnMoodNotification(OnModeNotification data)
    {
        if (data.username == Database.Instance.Username) return;
        if (modes.FirstOrDefault(mode => mode.Mode == data.modeType).Queue is not { } queue || !MatchmakingSystem.Check(queue)) return;
        (call, seen) = ((PlainText.Of(data.username), queue, Clock.RealTime + Holds), 0);
    }

    /// <summary>In each frame in which the player has it before him: only then does its time run.</summary>
    public void ShowNotification()
    {
        if (seen == 0) Called.Raise(call.Name, call.Queue);
        if ((seen += Clock.RealDelta) > Shown) ClearCLose();
    }

    public void Accept()
    {
        if (Challenge is { } queue) Look(queue);
        ClearCLose();
    }

    public void ClearCLose() => call.Until = 0;

    /// <summary>One against one is what a challenge to the arena means.</summary>
    void Look(string queue)
    {
        Queue.LeaveMatchmakingQueue();
        Queue.enterBattleRoyaleSingleToggle = queue == MatchmakingSystem.Arena;
        Queue.SetModeType(queue);
        Queue.SearchRoom();
    }
}
