using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A lane, or a way through a junction, as a line that cars drive along.</summary>
public abstract class LaneWay
{
    // Metres a second squared that a calm driver takes to the side.
    const float SideForce = 2.6f, Slowest = 3.2f, HalfTrack = 0.8f;

    readonly Vector3[] places, headings;
    readonly float[] along, leans, paces;

    /// <param name="from">Where it goes on from.</param>
    /// <param name="to">Where it leads to.</param>
    protected LaneWay(Vector3[] places, WorldLayout layout, float limit, LaneWay? from = null, LaneWay? to = null)
    {
        this.places = places;
        headings = [.. places.Select((_, i) => Heading(i))];
        if (from is not null) headings[0] = from.headings[^1];
        if (to is not null) headings[^1] = to.headings[0];
        (along, leans, paces) = (new float[places.Length], new float[places.Length], new float[places.Length]);
        for (int i = 0; i < places.Length; i++)
        {
            if (i > 0) along[i] = along[i - 1] + Vector3.Distance(places[i - 1], places[i]);
            Vector3 before = places[Math.Max(i - 1, 0)], after = places[Math.Min(i + 1, places.Length - 1)];
            Vector2 at = new(places[i].X, places[i].Z), way = new(after.X - before.X, after.Z - before.Z);
            var right = way == default ? default : Vector2.Normalize(new(way.Y, -way.X)) * HalfTrack;
            leans[i] = (layout.Ground(at + right) - layout.Ground(at - right)) / (2 * HalfTrack);
            paces[i] = MathF.Min(limit, PaceOf(before, places[i], after));
        }
    }

    public float Length => along[^1];
    public int Points => places.Length;
    public Vector3 First => places[0];
    public Vector3 Last => places[^1];

    /// <summary>The direction in which one comes to its end.</summary>
    public Vector2 Into => Way(places[Math.Max(places.Length - 2, 0)], places[^1]);

    static Vector2 Way(Vector3 a, Vector3 b) => a == b ? default : Vector2.Normalize(new(b.X - a.X, b.Z - a.Z));

    /// <summary>Whether somebody has reserved the point, so that cars halt before it.</summary>
    public abstract bool IsReserved(int point);

    public float AlongOf(int point) => along[point];

    /// <summary>Metres a second that the bend at a point allows.</summary>
    public float PaceAt(int point) => paces[point];

    /// <summary>The first point that lies farther along.</summary>
    public int After(float metres)
    {
        int found = Array.BinarySearch(along, metres);
        return found < 0 ? ~found : found + 1;
    }

    /// <summary>The place, and how much the road rises to the right there for each metre. It is bent between two points, too: a car that drove straight on there would turn in jerks.</summary>
    public (Vector3 Position, float Lean) At(float metres)
    {
        int next = Math.Clamp(After(metres), 1, places.Length - 1);
        float length = MathF.Max(along[next] - along[next - 1], 0.001f), t = Math.Clamp((metres - along[next - 1]) / length, 0, 1), rest = 1 - t;
        var bend = rest * rest * t * length * headings[next - 1] - t * t * rest * length * headings[next];
        return (Vector3.Lerp(places[next - 1], places[next], t * t * (3 - 2 * t)) + bend, float.Lerp(leans[next - 1], leans[next], t));
    }

    /// <summary>That of the circle through a point and those beside it.</summary>
    Vector3 Heading(int point)
    {
        Vector3 into = places[point] - places[Math.Max(point - 1, 0)], on = places[Math.Min(point + 1, places.Length - 1)] - places[point];
        float before = into.Length(), after = on.Length();
        var way = before < 0.001f ? on : after < 0.001f ? into : into * (after / before) + on * (before / after);
        return way == default ? default : Vector3.Normalize(way);
    }

    protected bool ComesNear(LaneWay other, float metres)
    {
        foreach (var a in places)
            foreach (var b in other.places)
                if (Vector3.DistanceSquared(a, b) < metres * metres) return true;
        return false;
    }

    static float PaceOf(Vector3 before, Vector3 at, Vector3 after)
    {
        Vector2 a = new(at.X - before.X, at.Z - before.Z), b = new(after.X - at.X, after.Z - at.Z);
        if (a == default || b == default) return float.MaxValue;
        float turn = MathF.Abs(MathF.IEEERemainder(MathF.Atan2(b.X, b.Y) - MathF.Atan2(a.X, a.Y), MathF.Tau));
        return turn < 0.001f ? float.MaxValue : MathF.Max(MathF.Sqrt(SideForce * (a.Length() + b.Length()) / 2 / turn), Slowest);
    }
}

/// <summary>One lane of a street between two junctions.</summary>
public sealed class LaneRun(TrafficLane lane, WorldLayout layout)
    : LaneWay([.. lane.Points.Select(point => point.Position)], layout, lane.Limit * 0.92f / 3.6f)
{
    public TrafficLane Lane => lane;
    public Strip Strip => lane.Strip;

    /// <summary>How far before the end one stops: before the people who cross, or just before the junction.</summary>
    public float StopsBefore => (lane.Way > 0 ? Strip.CrossingAtEnd : Strip.CrossingAtStart) ? Approach.StopLine + 0.7f : 1.2f;

    /// <summary>The ways on, in the order of the lane's connectors.</summary>
    public List<JunctionWay> Ways { get; } = [];

    public override bool IsReserved(int point) => lane.Points[point].ReservedBy != 0;
}

/// <summary>The way through a junction from one lane into another.</summary>
public sealed class JunctionWay(LaneRun from, LaneConnector connector, LaneRun to, Priority priority,
    IReadOnlyList<JunctionWay> junction, WorldLayout layout)
    : LaneWay([from.Last, .. connector.Points.Select(point => point.Position), to.First], layout, 14, from, to)
{
    // Two cars side by side, and some air.
    const float Apart = 2.7f;

    JunctionWay[]? crossing;

    public LaneRun From => from;
    public LaneRun To => to;
    public Turn Turn => connector.Turn;
    public Priority Priority => priority;

    /// <summary>A sign tells one to stand before it.</summary>
    public required bool MustStop { get; init; }

    public bool IsClosed => connector.Closed || Array.Exists(connector.Points, point => point.ReservedBy != 0);

    public override bool IsReserved(int point) => false;

    /// <summary>The cars that may pass now.</summary>
    public List<TrafficCar> Holders { get; } = [];

    /// <summary>Tracks, runways, and to merge from slip roads, are left to the players.</summary>
    public bool IsDriven { get; } = !to.Strip.Edge.Kind.IsTrack() && to.Strip.Edge.Kind is not (RoadKind.Slip or RoadKind.Runway)
        && from.Strip.Edge.Kind != RoadKind.Slip;

    /// <summary>Has waited at its line for so long that others let it go.</summary>
    public TrafficCar? Impatient { get => field.Live(); set; }

    /// <summary>Those of other lanes that come too near.</summary>
    public JunctionWay[] Crossing => crossing ??= [.. junction.Where(other => other.From != from && ComesNear(other, Apart))];
}
