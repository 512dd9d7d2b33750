namespace Quarv;

/// <summary>Which anchors are buildings to see, which are places to stop at, and which lie on the road itself.</summary>
public static class PlaceKinds
{
    static readonly string[] Sights = ["Lighthouse", "Crane", "Fountain", "Wheel", "Cathedral", "Castle", "ClockTower", "Ship", "Gasometer", "Chimney", "Church", "Barn", "Stage", "FestivalGate", "ChristmasTree", "Snowman", "Jetty", "Stadium",
        "TwinTower", "ScreenTower",
        "Billboard", "FuelStop", "GhostHouse", "GhostChurch", "WaterTower", "Headframe", "Windpump", "Wreck", "SpeedRun"];
    static readonly string[] Bare = ["TrafficDriving", "ParkingRace", "Pitch", "Start", "ArenaZone", "ArenaSlot", "ArenaSpawn"];
    static readonly string[] OnRoad = ["Border", "DragStrip"];

    public static bool IsSight(Place a) => Sights.Contains(a.Kind);
    public static bool StandsOnRoad(Place a) => OnRoad.Contains(a.Kind);
    /// <summary>Paved ground beside a street, that one drives onto.</summary>
    public static bool HasForecourt(Place a) => IsStop(a) && !Bare.Contains(a.Kind);

    public static bool IsStop(Place a) => !IsSight(a) && !StandsOnRoad(a);
}
