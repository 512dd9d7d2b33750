using System.Numerics;

namespace Quarv;

/// <summary>A place on a lane. Cars and lights reserve it by an id of their own; 0 is free.</summary>
public struct LanePoint(Vector3 position)
{
    public Vector3 Position { get; } = position;
    public int ReservedBy { get; set; }
}

/// <summary>What traffic drives along between two junctions: points some metres apart, and the ways on from the last one.</summary>
public sealed class TrafficLane(Strip strip, int way, int number, LanePoint[] points)
{
    public Strip Strip => strip;

    /// <summary>1 along the strip, -1 against it.</summary>
    public int Way => way;

    /// <summary>Counted from the middle of the road.</summary>
    public int Number => number;
    public LanePoint[] Points => points;
    public List<LaneConnector> Connectors { get; } = [];
    public int Limit => strip.Edge.Limit;
}

/// <summary>A way through a junction, from the end of one lane to the start of another.</summary>
public sealed class LaneConnector(int to, Turn turn, LanePoint[] points)
{
    /// <summary>Number of the lane that it leads to.</summary>
    public int To => to;
    public Turn Turn => turn;
    public LanePoint[] Points => points;

    /// <summary>Closed by a traffic light.</summary>
    public bool Closed { get; set; }

    /// <summary>Seconds for which it stays open; -1 when nobody knows.</summary>
    public float GreenFor { get; set; } = -1;
}
