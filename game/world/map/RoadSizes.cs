namespace Quarv;

/// <summary>Metres that all roads of a kind share.</summary>
public static class RoadSizes
{
    public const float KerbHeight = 0.14f, KerbStone = 0.28f, Pavement = 3.6f, KerbRadius = 6, ParkingLane = 2.2f, Bay = 6;
    public const float RoundaboutOuter = 19, RoundaboutIsland = 10.5f;

    /// <summary>Decks climb so high on ramps of this length; under more than the headroom people and cars pass.</summary>
    public const float DeckHeight = 6.8f, Ramp = 110, Headroom = 3, LongSpan = 200;

    /// <summary>Metres of water from which on a deck hangs on cables.</summary>
    public const float Suspended = 500;

    /// <summary>Where a tunnel lies so deep it has a ceiling, which hangs so far below the ground.</summary>
    public const float TunnelDepth = 5.6f, TunnelLid = 1.2f, TunnelWalk = 0.9f;

    /// <summary>Roads of other levels pass each other.</summary>
    public static int Level(this Over over) => over switch { Over.Deck => 1, Over.Tunnel => -1, _ => 0 };

    /// <summary>Half the width of the planted strip in the middle.</summary>
    public static float Median(Edge edge) => edge.Kind <= RoadKind.Avenue && edge.Over is Over.Ground or Over.Tunnel && edge.LanesBack > 0 ? 1.3f : 0;

    /// <summary>Out of town no kerb divides a road from the land.</summary>
    public static bool IsRural(this RoadKind kind) => kind.IsOpenRoad() || kind.IsTrack();

    /// <summary>Paved and marked, with a verge beside it.</summary>
    public static bool IsOpenRoad(this RoadKind kind) => kind is RoadKind.Highway or RoadKind.Country;

    /// <summary>Neither paved nor marked.</summary>
    public static bool IsTrack(this RoadKind kind) => kind is RoadKind.Gravel or RoadKind.Dirt;

    public static float Lane(RoadKind kind) =>
        kind switch { RoadKind.Motorway or RoadKind.Avenue => 3.4f, RoadKind.Highway => 3.5f, RoadKind.Runway => 3.6f, RoadKind.Slip => 4.4f,
        RoadKind.Street or RoadKind.Country => 3.2f, RoadKind.Gravel => 2.3f, RoadKind.Dirt => 1.9f, _ => 2.7f };

    /// <summary>What lies between the road and the land behind; out of town it is a verge of grass.</summary>
    public static float PavementOf(RoadKind kind) =>
        kind switch { RoadKind.Motorway => 2.2f, RoadKind.Slip => 1.2f, RoadKind.Alley => 1.6f, RoadKind.Lane or RoadKind.Gravel => 2.2f,
        RoadKind.Dirt => 1.8f, RoadKind.Highway or RoadKind.Country => 3.2f, RoadKind.Runway => 0.8f, _ => Pavement };

    /// <summary>Beside the lanes of a bridge or a deck; nobody walks on elevated streets.</summary>
    public static float WalkOf(Edge edge) => edge is { Over: Over.Deck, Kind: RoadKind.Street } ? 0.7f : Pavement;

    public static float HalfWidth(Edge edge) => (edge.LanesForth + edge.LanesBack) * Lane(edge.Kind) / 2 + edge.Kind switch
    {
        RoadKind.Motorway or RoadKind.Avenue => 0.5f + Median(edge),
        RoadKind.Runway => 0.6f,
        RoadKind.Street => edge.Over == Over.Ground ? ParkingLane : 0.5f,
        RoadKind.Highway => 0.9f,
        RoadKind.Country => 0.5f,
        _ => 0.3f,
    };
}
