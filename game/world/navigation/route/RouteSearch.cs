using System.Numerics;

namespace Quarv;

/// <summary>
/// Finds shortest ways over road points. It goes from road to road, not from point to point: there are few of them, and whether one may turn back
/// depends on where one came from. A search leaves nothing behind for the garbage.
/// </summary>
sealed class RouteSearch
{
    /// <summary>Of two ways as long, the one with fewer corners: each counts for so many metres.</summary>
    const float Corner = 3, AtCorner = 0.7f, Back = -0.7f;

    /// <summary>From one junction to the next, in the direction in which one drives.</summary>
    sealed class Road(List<DNode> points)
    {
        public readonly DNode[] Points = [.. points];
        public readonly float[] Along = Measure(points);
        public float Length => Along[^1];
        public int End => Points[^1].Number;
        public Vector2 First => Way(0);
        public Vector2 Last => Way(Points.Length - 2);

        public Vector2 Way(int from) => RouteSearch.Way(Points[from], Points[from + 1]);

        static float[] Measure(List<DNode> points)
        {
            float[] along = new float[points.Count];
            for (int i = 1; i < along.Length; i++) along[i] = along[i - 1] + Vector3.Distance(points[i - 1].Position, points[i].Position);
            return along;
        }
    }

    readonly List<Road> roads = [];

    /// <summary>The roads on which each point lies; of a junction, those that leave it.</summary>
    readonly (int Road, int Point)[][] on;

    /// <summary>Where one may go on from the end of each road, and what a corner adds.</summary>
    readonly (int Road, float Corner)[][] onward;

    // Where a search has come so far: metres to the end of each road, from which other road, and from which of its points on.
    readonly float[] far;
    readonly int[] came, begun;
    readonly PriorityQueue<int, float> open = new();

    /// <summary>The point of each road that is sought, or -1.</summary>
    readonly int[] sought;
    (float Metres, int Road, int Point, int Came, int Begun) best;

    /// <param name="junctions">So many of the points, the first ones, are junctions.</param>
    public RouteSearch(IReadOnlyList<DNode> nodes, int junctions)
    {
        for (int i = 0; i < junctions; i++)
            foreach (var next in nodes[i].connections) roads.Add(Follow(nodes[i], next, junctions));
        var places = roads.SelectMany((road, i) => road.Points.Select((point, k) => (point.Number, Place: (i, k)))).ToLookup(pair => pair.Number, pair => pair.Place);
        on = [.. nodes.Select((_, i) => places[i].Where(place => i >= junctions || place.k == 0).ToArray())];
        onward = [.. roads.Select(road => on[road.Points[^1].Number].Select(next => (next.Road, Turn(road.Points[^1], road.Last, roads[next.Road].First)))
            .Where(next => next.Item2 < float.MaxValue).ToArray())];
        (far, came, begun, sought) = (new float[roads.Count], new int[roads.Count], new int[roads.Count], new int[roads.Count]);
        Array.Fill(sought, -1);
    }

    static Road Follow(DNode from, DNode next, int junctions)
    {
        List<DNode> points = [from, next];
        while (next.Number >= junctions)
        {
            next = next.connections.Find(node => node != points[^2]) ?? points[^2];
            points.Add(next);
        }
        return new(points);
    }

    /// <summary>Writes the way down from its start to its end; false if there is none.</summary>
    public bool Find(DNode start, DNode end, List<DNode> route)
    {
        route.Clear();
        open.Clear();
        Array.Fill(far, float.MaxValue);
        best = (float.MaxValue, -1, 0, -1, 0);
        foreach (var (road, point) in on[end.Number]) sought[road] = point;
        foreach (var next in start.connections)
            foreach (var (road, point) in on[next.Number])
                if (Turn(next, Way(start, next), roads[road].Way(point)) is < float.MaxValue and var corner)
                    Take(road, point, Vector3.Distance(start.Position, next.Position) + corner, -1);
        while (open.TryDequeue(out int road, out float metres) && metres < best.Metres)
            if (metres <= far[road])
                foreach (var (next, corner) in onward[road]) Take(next, 0, metres + corner, road);
        foreach (var (road, _) in on[end.Number]) sought[road] = -1;
        if (best.Road < 0) return false;
        var (_, at, last, before, first) = best;
        while (at >= 0)
        {
            for (int i = last; i >= first; i--) route.Add(roads[at].Points[i]);
            if ((at = before) < 0) break;
            // Its last point is the first one of the next road.
            (last, before, first) = (roads[at].Points.Length - 2, came[at], begun[at]);
        }
        route.Add(start);
        route.Reverse();
        return true;
    }

    void Take(int road, int point, float metres, int from)
    {
        var next = roads[road];
        float begin = metres - next.Along[point];
        if (sought[road] is var there && there >= point && begin + next.Along[there] < best.Metres) best = (begin + next.Along[there], road, there, from, point);
        if (begin + next.Length >= far[road]) return;
        (far[road], came[road], begun[road]) = (begin + next.Length, from, point);
        open.Enqueue(road, far[road]);
    }

    /// <summary>What a corner adds; all there is where one can't turn back.</summary>
    static float Turn(DNode at, Vector2 before, Vector2 after)
    {
        float straight = Vector2.Dot(before, after) / MathF.Max(MathF.Sqrt(before.LengthSquared() * after.LengthSquared()), 0.01f);
        return straight > AtCorner ? 0 : at.IsDivided && straight < Back ? float.MaxValue : Corner;
    }

    static Vector2 Way(DNode from, DNode to) => new(to.Position.X - from.Position.X, to.Position.Z - from.Position.Z);
}
