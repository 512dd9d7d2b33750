namespace Quarv;

public enum ModeType { OfflineFree, Online, Offline, ParkingRace, Tutorial, OnlineTrafficDriving }

/// <summary>What is played in the city. A map holds only the world; each mode brings its own things in a scene.</summary>
public static class ModeManager
{
    /// <summary>Names by which a mode goes into the next scene. That of the arena is <see cref="OBRManager.Mode"/>.</summary>
    public const string Alone = "offlineGameplay", FreeRide = "onlineGameplay", Traffic = "OTD", Parking = "ParkingRace", Ranked = "RankedRacing";

    public static string Played { get => Prefstore.GetString("currentMode", Alone); set => Prefstore.SetString("currentMode", value); }

    /// <summary>It also tells a free drive, a level and the school apart, which are all played alone.</summary>
    public static ModeType type { get; set; }

    public static void SetFreeRideOnlineMode()
    {
        QVLobbyHandler.Instance?.SetCurrentLobby(QVLobbyType.Realtime);
        type = ModeType.Online;
    }
}
