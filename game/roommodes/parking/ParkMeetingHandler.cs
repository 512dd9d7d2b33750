using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>The hall before a parking race. The second one closes it, and if either leaves, there is nothing to start any more.</summary>
public sealed class ParkMeetingHandler : MeetingHandler
{
    public const int Players = 2;

    /// <summary>Which half of the car park the master has: 0 for A.</summary>
    public const string LevelNo = "levelNo";

    public override int Size => Players;
    protected override PlayMode Played => PlayMode.ParkingRaceMode;
    protected override QVLobbyType Type => QVLobbyType.ParkingRace;
    protected override RoomEvent EmoteEvent => ParkingEvents.Emote;
    protected override RoomEvent StartEvent => ParkingEvents.Started;
    protected override string Scene => Constants.MultiplayerSceneNight;
    protected override string CurrentMode => ModeManager.Parking;
    protected override ModeType Ride => ModeType.ParkingRace;

    protected override void OnEntered()
    {
        if (Rooms.IsMaster) Client.SetMe(new() { [LevelNo] = Random.Shared.Next(2) });
    }

    protected override void OnMet(RoomPlayer other) => Begin();
    protected override void OnLeft(RoomPlayer gone) => Leave(gone);
}
