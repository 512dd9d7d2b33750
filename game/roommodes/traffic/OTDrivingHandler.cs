using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>The hall before a race through the traffic. From the second one on a clock runs that all see; the fourth one ends it.</summary>
public sealed class OTDrivingHandler : MeetingHandler
{
    public const int Players = 4;

    /// <summary>The room's property: the moment, by its clock, at which nobody is waited for any more.</summary>
    public const string Queue = "queueTimer";

    const float Waits = 15;

    /// <summary>What was told for a second one who has gone.</summary>
    object? old;

    public override int Size => Players;
    protected override PlayMode Played => PlayMode.OnlineTrafficDriving;
    protected override QVLobbyType Type => QVLobbyType.OnlineTrafficDriving;
    protected override RoomEvent EmoteEvent => TrafficEvents.Emote;
    protected override RoomEvent StartEvent => TrafficEvents.Started;
    protected override string Scene => Constants.MultiplayerSceneDay;
    protected override string CurrentMode => ModeManager.Traffic;
    protected override ModeType Ride => ModeType.OnlineTrafficDriving;

    /// <summary>Seconds until the start is decided.</summary>
    public override float? WaitsFor => State == MeetingState.Waiting && Members.Count > 1 && Client.Properties.GetValueOrDefault(Queue) is double ends && !ends.Equals(old)
        ? MathF.Max(0, (float)(ends - Client.Clock)) : null;

    protected override void OnEntered() => old = null;

    protected override void OnMet(RoomPlayer other)
    {
        if (Members.Count == 2)
        {
            old = Client.Properties.GetValueOrDefault(Queue);
            if (Rooms.IsMaster) Client.SetRoom(new() { [Queue] = Client.Clock + Waits });
        }
        if (Members.Count == Players) Begin();
    }

    protected override void OnLeft(RoomPlayer gone)
    {
        if (Members.Count > 1) return;
        Client.SetRoom(new() { [Queue] = null });
        WaitAgain();
    }

    /// <summary>The master need not wait for more.</summary>
    public void StartGameButton()
    {
        if (Rooms.IsMaster && State == MeetingState.Waiting && Members.Count > 1) Client.SetRoom(new() { [Queue] = Client.Clock });
    }

    protected override void OnFrame()
    {
        if (WaitsFor is 0) Begin();
        base.OnFrame();
    }
}
