using System.Numerics;

namespace Quarv;

/// <summary>The part of a road between two junctions.</summary>
public sealed record Strip(Edge Edge, Vector2[] Path, Control Start, Control End)
{
    public float HalfWidth { get; } = RoadSizes.HalfWidth(Edge);
    public float Length { get; } = Lines.Length(Path);
    /// <summary>Where a bridge stands over water, measured along the strip; empty for roads on the ground.</summary>
    public (float From, float To) Span { get; init; }
    public bool CrossingAtStart => Start is Control.Lights or Control.Roundabout;
    public bool CrossingAtEnd => End is Control.Lights or Control.Roundabout;
    public bool Parking => Edge.Kind == RoadKind.Street;

    /// <summary>A point beside the middle line, and the direction of travel there. Positive is right.</summary>
    public (Vector2 Position, Vector2 Forward) At(float along, float right)
    {
        var (p, forward) = Lines.At(Path, along);
        return (p + right * new Vector2(forward.Y, -forward.X), forward);
    }
}

public static class RoadSizes
{
    public const float KerbHeight = 0.14f, KerbStone = 0.28f, Pavement = 3.6f, KerbRadius = 6, ParkingLane = 2.2f;
    public const float RoundaboutOuter = 19, RoundaboutIsland = 10.5f;

    /// <summary>Half the width of the planted strip in the middle.</summary>
    public static float Median(Edge edge) => edge.Kind <= RoadKind.Avenue && edge.Over == Over.Ground ? 1.3f : 0;

    public static float PavementOf(RoadKind kind) => kind switch { RoadKind.Motorway => 2.2f, RoadKind.Alley => 1.6f, RoadKind.Lane => 2.2f, RoadKind.Runway => 0.8f, _ => Pavement };

    public static float HalfWidth(Edge edge)
    {
        int lanes = edge.LanesForth + edge.LanesBack;
        return edge.Kind switch
        {
            RoadKind.Motorway or RoadKind.Avenue => lanes * 3.4f / 2 + 0.5f + Median(edge),
            RoadKind.Runway => lanes * 3.6f / 2 + 0.6f,
            RoadKind.Street => lanes * 3.2f / 2 + ParkingLane,
            _ => lanes * 2.7f / 2 + 0.3f,
        };
    }
}
