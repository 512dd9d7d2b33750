using System.Numerics;

namespace Quarv;

/// A place on a lane. Cars and lights reserve it by an id of their own; 0 is free.
public struct LanePoint(Vector3 position)
{
    public Vector3 Position { get; } = position;
    public int ReservedBy { get; set; }
}

/// What traffic drives along between two junctions: points some metres apart, and the ways on from the last one.
public sealed class TrafficLane(Strip strip, int way, int number, LanePoint[] points)
{
    public Strip Strip => strip;

    /// 1 along the strip, -1 against it.
    public int Way => way;

    /// Counted from the middle of the road.
    public int Number => number;
    public LanePoint[] Points => points;
    public List<LaneConnector> Connectors { get; } = [];
    public int Limit => strip.Edge.Limit;
}

/// A way through a junction, from the end of one lane to the start of another.
public sealed class LaneConnector(int to, Turn turn, LanePoint[] points)
{
    /// Number of the lane that it leads to.
    public int To => to;
    public Turn Turn => turn;
    public LanePoint[] Points => points;

    /// Closed by a traffic light.
    public bool Closed { get; set; }

    /// Seconds for which it stays open; -1 when nobody knows.
    public float GreenFor { get; set; } = -1;
}
