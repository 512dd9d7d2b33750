using System.Numerics;

namespace Quarv;

/// <summary>
/// Finds drives that traffic could take too: in lane, through the junctions and streets that are named, never turning on the spot.
/// </summary>
public sealed class CourseFinder
{
    /// <summary>A way from one side of a road to another.</summary>
    readonly record struct Turning(int Lane, LaneConnector Way);

    const float Apart = 6, TooNear = 0.5f;

    /// <summary>Metres of detour that one accepts to save a corner, and how much longer narrow and unpaved roads feel.</summary>
    const float Corner = 40, Narrow = 1.6f, Unpaved = 4;

    readonly WorldLayout layout;
    readonly List<TrafficLane> lanes;

    // Each side of a road goes by the number of its first lane.
    readonly ILookup<int, Turning> turnings;
    readonly Dictionary<string, string> junctions;

    /// <summary>Those of its own; nobody reserves points on them.</summary>
    public IReadOnlyList<TrafficLane> Lanes => lanes;

    public CourseFinder(WorldLayout layout)
    {
        this.layout = layout;
        lanes = new LaneNet(layout).Lanes;
        turnings = Enumerable.Range(0, lanes.Count)
            .SelectMany(i => lanes[i].Connectors.Select(way => (Side: SideOf(i), Turning: new Turning(i, way))))
            .ToLookup(pair => pair.Side, pair => pair.Turning);
        junctions = layout.Graph.Nodes.ToDictionary(node => node.Name, layout.JunctionOf);
    }

    /// <summary>
    /// The shortest such drive without needless corners; one that ends with its first junction is a round trip. None if a name is unknown or out of
    /// reach.
    /// </summary>
    public Course? Through(params string[] via)
    {
        if (!junctions.ContainsKey(via[0])) return null;
        bool isRound = via.Length > 2 && via[0] == via[^1];
        return Find(Sides.Where(side => junctions[StartOf(side)] == junctions[via[0]]), side => Meets(side, via[1])) is { } begin
            ? Extend(begin, isRound ? via[2..^1] : via[2..], isRound) : null;
    }

    /// <summary>A round trip that begins on one side of a road and comes back to it; the way is 1 along the strip and -1 against it.</summary>
    public Course? Round(Strip strip, int way, params string[] via) =>
        Extend([.. Sides.Where(side => lanes[side].Strip == strip && lanes[side].Way == way)], via, isRound: true);

    Course? Extend(List<int> sides, string[] via, bool isRound)
    {
        foreach (string next in via)
        {
            if (Find(After(sides[^1]), side => Meets(side, next)) is not { } part) return null;
            sides.AddRange(part);
        }
        if (!isRound) return new(Line(sides, isRound), isRound);
        if (Find(After(sides[^1]), side => side == sides[0]) is not { } home) return null;
        sides.AddRange(home[..^1]);
        return new(Line(sides, isRound), isRound);
    }

    IEnumerable<int> Sides => Enumerable.Range(0, lanes.Count).Where(i => lanes[i].Number == 0);

    int SideOf(int lane) => lane - lanes[lane].Number;

    string StartOf(int side) => lanes[side].Way > 0 ? lanes[side].Strip.Edge.From : lanes[side].Strip.Edge.To;

    /// <summary>Whether one drives along this street, or up to this junction.</summary>
    bool Meets(int side, string name) => lanes[side].Strip.Edge is var edge
        && (edge.Street == name || junctions.TryGetValue(name, out string? at) && junctions[lanes[side].Way > 0 ? edge.To : edge.From] == at);

    IEnumerable<int> After(int side) =>
        turnings[side].Where(turning => turning.Way.Turn != Turn.Back).Select(turning => SideOf(turning.Way.To)).Distinct();

    float Felt(int side) => lanes[side].Strip.Length
        * lanes[side].Strip.Edge.Kind switch { RoadKind.Alley or RoadKind.Lane => Narrow, RoadKind.Gravel or RoadKind.Dirt => Unpaved, _ => 1 };

    List<int>? Find(IEnumerable<int> starts, Func<int, bool> isGoal)
    {
        Dictionary<int, int> came = [];
        HashSet<int> done = [];
        PriorityQueue<(int Side, int From), float> open = new(starts.Select(side => ((side, -1), Felt(side))));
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
            foreach (var (_, way) in turnings[next.Side])
                if (way.Turn != Turn.Back)
                    open.Enqueue((SideOf(way.To), next.Side),
                    length + Vector3.Distance(lanes[next.Side].Points[^1].Position, lanes[way.To].Points[0].Position)
                    + (way.Turn == Turn.Straight ? 0 : Corner) + Felt(SideOf(way.To)));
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
            Turning? leaving = isLast && !isRound ? null
                : Ways(sides[i], sides[(i + 1) % sides.Count]).Where(way => !isLast || way.Way.To == first)
                .MinBy(way => Math.Abs(way.Lane - (entered ?? way.Lane)));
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
