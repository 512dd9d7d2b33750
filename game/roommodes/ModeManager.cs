namespace Quarv;

public enum ModeType { OfflineFree, Online, Offline, ParkingRace, Tutorial, OnlineTrafficDriving }

/// <summary>What is played in the city.</summary>
public static class ModeManager
{
    public static ModeType type { get; set; }
}
