using System.Numerics;

namespace Quarv;

/// <summary>A point of a lane that a driver may come to.</summary>
/// <param name="Cost">Metres that it takes to get there, or that a detour would be worth.</param>
public readonly record struct LaneStop(int Lane, int Point, float Cost = 0);

/// <summary>Finds ways over the lanes of a world for drivers who change lanes, and turn round where nothing else helps.</summary>
public sealed class WayFinder
{
    const float ChangingLanes = 8, TurningRound = 90, Farthest = 6000;
    const int PointsToChange = 3;

    // Beside parked cars one keeps towards the middle of the road.
    const float OffParked = 0.3f;

    static WayFinder? last;

    readonly List<TrafficLane> lanes;
    readonly int[][] beside;
    readonly float[] costs;
    readonly (int From, int Entry)[] came;
    readonly PriorityQueue<int, float> open = new();

    WayFinder(LaneNet net)
    {
        lanes = net.Lanes;
        Dictionary<(Strip, int, int), int> numbers = [];
        for (int i = 0; i < lanes.Count; i++) numbers[(lanes[i].Strip, lanes[i].Way, lanes[i].Number)] = i;
        beside = [.. lanes.Select(lane => new[] { -1, 1 }.Where(step => numbers.ContainsKey((lane.Strip, lane.Way, lane.Number + step)))
            .Select(step => numbers[(lane.Strip, lane.Way, lane.Number + step)]).ToArray())];
        // Two of each: before the first goal, and on the way to the second.
        (costs, came) = (new float[2 * lanes.Count], new (int, int)[2 * lanes.Count]);
    }

    /// <summary>Of the playing scene; none on a ground without roads.</summary>
    public static WayFinder? Current
    {
        get
        {
            if (WorldMap.Instance is not { Lanes: { Lanes.Count: > 0 } net }) return null;
            return last?.lanes == net.Lanes ? last : last = new(net);
        }
    }

    public IReadOnlyList<TrafficLane> Lanes => lanes;

    public Vector3 Line(int lane, int point)
    {
        var own = lanes[lane];
        if (!own.Strip.Parking) return own.Points[point].Position;
        int next = Math.Clamp(point, 0, own.Points.Length - 2);
        var way = own.Points[next + 1].Position - own.Points[next].Position;
        return own.Points[point].Position + OffParked * Vector3.Normalize(new(-way.Z, 0, way.X));
    }

    /// <summary>The lanes next to a place, each with its nearest point, up to so many metres farther than the nearest one.</summary>
    public List<LaneStop> Near(Vector3 place, float more)
    {
        List<LaneStop> found = [];
        float nearest = float.MaxValue;
        for (int i = 0; i < lanes.Count; i++)
        {
            var points = lanes[i].Points;
            (float best, int at) = (float.MaxValue, 0);
            for (int k = 0; k < points.Length; k++)
            {
                var away = points[k].Position - place;
                // Bridges pass over roads.
                float far = away.X * away.X + away.Z * away.Z + 9 * away.Y * away.Y;
                if (far < best) (best, at) = (far, k);
            }
            best = MathF.Sqrt(best);
            nearest = MathF.Min(nearest, best);
            if (best < nearest + more) found.Add(new(i, at, best));
        }
        found.RemoveAll(stop => stop.Cost > nearest + more);
        return found;
    }

    /// <summary>The cheapest way from one of the starts past the first goal to the second, as points of lanes; none where no road leads.</summary>
    public List<LaneStop>? Find(IEnumerable<LaneStop> starts, List<LaneStop> first, List<LaneStop>? second)
    {
        Array.Fill(costs, float.MaxValue);
        open.Clear();
        foreach (var start in starts) Reach(start.Lane, -1, start.Point, start.Cost);
        while (open.TryDequeue(out int at, out float cost))
        {
            if (cost > costs[at]) continue;
            if (cost > Farthest) return null;
            (int layer, int number) = (at / lanes.Count, at % lanes.Count);
            int entry = came[at].Entry;
            var goals = layer == 0 ? first : second!;
            int goal = goals.FindIndex(stop => stop.Lane == number && stop.Point >= entry);
            if (goal >= 0 && (layer == 1 || second is null)) return Trace(at, goals[goal].Point);
            if (goal >= 0) Reach(number + lanes.Count, at, goals[goal].Point, cost + Length(number, entry, goals[goal].Point));
            Leave(at, layer * lanes.Count, number, entry, cost);
        }
        return null;
    }

    void Leave(int at, int offset, int number, int entry, float cost)
    {
        var lane = lanes[number];
        float rest = Length(number, entry, lane.Points.Length - 1);
        foreach (var way in lane.Connectors)
            Reach(way.To + offset, at, 0, cost + rest + Vector3.Distance(lane.Points[^1].Position, lanes[way.To].Points[0].Position));
        foreach (int other in beside[number])
            if (entry + 1 < lane.Points.Length)
                Reach(other + offset, at, Math.Min(entry + PointsToChange, lane.Points.Length - 1),
                cost + ChangingLanes + Length(number, entry, Math.Min(entry + PointsToChange, lane.Points.Length - 1)));
    }

    void Reach(int at, int from, int entry, float cost)
    {
        if (cost >= costs[at]) return;
        (costs[at], came[at]) = (cost, (from, entry));
        open.Enqueue(at, cost);
    }

    float Length(int lane, int from, int to) => lanes[lane].Strip.Length * (to - from) / MathF.Max(lanes[lane].Points.Length - 1, 1);

    /// <summary>Where each lane is entered, and the goal.</summary>
    List<LaneStop> Trace(int at, int goal)
    {
        List<LaneStop> way = [new(at % lanes.Count, goal, costs[at])];
        for (; at >= 0; at = came[at].From) way.Add(new(at % lanes.Count, came[at].Entry, costs[at]));
        way.Reverse();
        return way;
    }

    /// <summary>The same place on the other side of a road, where nothing parts the two; from there it goes back.</summary>
    public IEnumerable<LaneStop> Back(LaneStop from)
    {
        var lane = lanes[from.Lane];
        if (RoadSizes.Median(lane.Strip.Edge) > 0) yield break;
        for (int i = 0; i < lanes.Count; i++)
            if (lanes[i].Strip == lane.Strip && lanes[i].Way == -lane.Way && lanes[i].Number == 0)
                yield return new(i, Math.Clamp(lanes[i].Points.Length - 1 - from.Point, 0, lanes[i].Points.Length - 1), from.Cost + TurningRound);
    }
}
