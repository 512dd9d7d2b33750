namespace Quarv;

/// <summary>Finds somebody for a parking race.</summary>
public sealed class ParkMeetingLobby() : MeetingLobby(PlayMode.ParkingRaceMode, QVLobbyType.ParkingRace, ParkMeetingHandler.Players);
