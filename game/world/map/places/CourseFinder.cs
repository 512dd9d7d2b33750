using System.Numerics;

namespace Quarv;

/// Finds drives that traffic could take too: in lane, through the junctions that are named, never turning on the spot.
public sealed class CourseFinder
{
    /// A way from one side of a road to another.
    readonly record struct Turning(int Lane, LaneConnector Way);

    const float Apart = 6, TooNear = 0.5f;

    readonly WorldLayout layout;
    readonly IReadOnlyList<TrafficLane> lanes;

    // Each side of a road goes by the number of its first lane.
    readonly ILookup<int, Turning> turnings;
    readonly Dictionary<string, string> junctions;

    public CourseFinder(WorldLayout layout)
    {
        this.layout = layout;
        lanes = new LaneNet(layout).Lanes;
        turnings = Enumerable.Range(0, lanes.Count).SelectMany(i => lanes[i].Connectors.Select(way => (Side: SideOf(i), Turning: new Turning(i, way)))).ToLookup(pair => pair.Side, pair => pair.Turning);
        junctions = layout.Graph.Nodes.ToDictionary(node => node.Name, layout.JunctionOf);
    }

    /// The shortest such drive; one that ends with its first junction is a round trip. None if a junction is unknown or out of reach.
    public Course? Through(params string[] via)
    {
        if (via.Any(name => !junctions.ContainsKey(name))) return null;
        bool isRound = via.Length > 2 && via[0] == via[^1];
        List<int> sides = [];
        for (int i = 1; i < via.Length; i++)
        {
            var from = i == 1 ? Sides.Where(side => junctions[StartOf(side)] == junctions[via[0]]) : After(sides[^1]);
            bool goesHome = isRound && i == via.Length - 1;
            if (Find(from, side => goesHome ? side == sides[0] : junctions[EndOf(side)] == junctions[via[i]]) is not { } part) return null;
            sides.AddRange(part);
        }
        if (isRound) sides.RemoveAt(sides.Count - 1);
        return new(Line(sides, isRound), isRound);
    }

    IEnumerable<int> Sides => Enumerable.Range(0, lanes.Count).Where(i => lanes[i].Number == 0);

    int SideOf(int lane) => lane - lanes[lane].Number;

    string StartOf(int side) => lanes[side].Way > 0 ? lanes[side].Strip.Edge.From : lanes[side].Strip.Edge.To;

    string EndOf(int side) => lanes[side].Way > 0 ? lanes[side].Strip.Edge.To : lanes[side].Strip.Edge.From;

    IEnumerable<int> After(int side) => turnings[side].Where(turning => turning.Way.Turn != Turn.Back).Select(turning => SideOf(turning.Way.To)).Distinct();

    List<int>? Find(IEnumerable<int> starts, Func<int, bool> isGoal)
    {
        Dictionary<int, int> came = [];
        HashSet<int> done = [];
        PriorityQueue<(int Side, int From), float> open = new(starts.Select(side => ((side, -1), lanes[side].Strip.Length)));
        while (open.TryDequeue(out var next, out float length))
        {
            if (!done.Add(next.Side)) continue;
            came[next.Side] = next.From;
            if (isGoal(next.Side))
            {
                List<int> sides = [];
                for (int side = next.Side; side >= 0; side = came[side]) sides.Insert(0, side);
                return sides;
            }
            foreach (int to in After(next.Side)) open.Enqueue((to, next.Side), length + lanes[to].Strip.Length + Vector3.Distance(lanes[next.Side].Points[^1].Position, lanes[to].Points[0].Position));
        }
        return null;
    }

    List<Vector3> Line(List<int> sides, bool isRound)
    {
        List<Vector3> line = [];
        int? first = isRound ? Ways(sides[^1], sides[0]).First().Way.To : null, entered = first;
        for (int i = 0; i < sides.Count; i++)
        {
            bool isLast = i == sides.Count - 1;
            // One stays in lane where one can, and else changes on the way to the junction.
            Turning? leaving = isLast && !isRound ? null : Ways(sides[i], sides[(i + 1) % sides.Count]).Where(way => !isLast || way.Way.To == first).MinBy(way => Math.Abs(way.Lane - (entered ?? way.Lane)));
            int to = leaving?.Lane ?? entered ?? sides[i];
            Along(line, lanes[entered ?? to], lanes[to]);
            foreach (var point in leaving?.Way.Points ?? []) Add(line, point.Position);
            entered = leaving?.Way.To;
        }
        if (isRound) line.Add(line[0]);
        return line;
    }

    IEnumerable<Turning> Ways(int from, int to) => turnings[from].Where(way => SideOf(way.Way.To) == to);

    void Along(List<Vector3> line, TrafficLane from, TrafficLane to)
    {
        var strip = from.Strip;
        float a = strip.Lane(from.Number, from.Way), b = strip.Lane(to.Number, to.Way);
        int steps = Math.Max(1, (int)(strip.Length / Apart));
        for (int i = 0; i <= steps; i++)
        {
            float t = i / (float)steps;
            Add(line, layout.On(strip, strip.Length * (from.Way > 0 ? t : 1 - t), float.Lerp(a, b, t * t * (3 - 2 * t))));
        }
    }

    static void Add(List<Vector3> line, Vector3 place)
    {
        if (line.Count == 0 || Vector3.DistanceSquared(line[^1], place) > TooNear * TooNear) line.Add(place);
    }
}
