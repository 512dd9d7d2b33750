using Quarv.Engine;

namespace Quarv;

public enum DriverMissionType { None, FindKey, Taxi, Package, Speed, Pursuit, FeedAnimal, RescueFriend }

public sealed record DriverMissionInfo(DriverMissionType driverMissionType);

public sealed record DriverMission(DriverMissionInfo missionInfo);

/// <summary>The missions that wait on the streets, and the one that the player is on.</summary>
public sealed class DriverMissionSystem : Component
{
    /// <summary>A mission lends the player a trailer (true), or takes it back.</summary>
    public static Signal<bool> TrailerConnectEvent = new();

    public static DriverMissionSystem? instance { get => field.Live(); private set; }

    public bool missionActive;
    public DriverMission? currentMission;

    protected override void OnCreated() => instance = this;
}
