namespace Quarv;

public enum ModeType { OfflineFree, Online, Offline, ParkingRace, Tutorial, OnlineTrafficDriving }

/// <summary>What is played in the city. A map holds only the world; each mode brings its own things in a scene.</summary>
public static class ModeManager
{
    public static ModeType type { get; set; }

    public static void SetFreeRideOnlineMode()
    {
        QVLobbyHandler.Instance?.SetCurrentLobby(QVLobbyType.Realtime);
        type = ModeType.Online;
    }
}
