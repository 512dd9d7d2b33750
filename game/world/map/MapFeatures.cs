namespace Quarv;

/// <summary>What one finds in a scene besides its streets; the world that it shows holds the places for it.</summary>
[Flags]
public enum MapFeatures
{
    None,
    DriverMissions = 1 << 0,
    Businesses = 1 << 1,
    Houses = 1 << 2,

    /// <summary>On the drag strip and through the streets, and the quests that players drive together.</summary>
    Races = 1 << 3,
    Drift = 1 << 4,
    Border = 1 << 5,
    /// <summary>Levels, and the police that waits for whoever drives too fast.</summary>
    Career = 1 << 6,
    TrafficDriving = 1 << 7,
    ParkingRace = 1 << 8,
    Pumpkins = 1 << 9,
    /// <summary>People on its pavements, things to find on its roads, a car wash, a Christmas tree.</summary>
    City = 1 << 10,
    /// <summary>A course for two racers.</summary>
    RankedRace = 1 << 11,
    /// <summary>Snow in the winter months.</summary>
    Winter = 1 << 12,
    /// <summary>Snow in every month.</summary>
    Snow = 1 << 13,
    /// <summary>A pitch with a ball that cars push.</summary>
    Football = 1 << 14,
}
