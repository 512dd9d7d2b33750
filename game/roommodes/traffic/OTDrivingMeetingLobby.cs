namespace Quarv;

/// <summary>Finds others for a race through the traffic.</summary>
public sealed class OTDrivingMeetingLobby() : MeetingLobby(PlayMode.OnlineTrafficDriving, QVLobbyType.OnlineTrafficDriving, OTDrivingHandler.Players);
