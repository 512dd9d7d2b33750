namespace Quarv;

public enum ModeType { OfflineFree, Online, Offline, ParkingRace, Tutorial, OnlineTrafficDriving }

/// What is played in the city.
public static class ModeManager
{
    public static ModeType type { get; set; }
}
