using System.Numerics;

namespace Quarv;

public sealed record Node(string Name, Vector2 Position, Control Control = Control.None);

/// <summary>A piece of a street between two junctions.</summary>
public sealed record Edge(string From, string To, string Street, RoadKind Kind, int LanesForth, int LanesBack, int Limit, Over Over,
    bool Leads, Vector2[] Path)
{
    // Each is itself, whatever its numbers.
    public bool Equals(Edge? other) => ReferenceEquals(this, other);
    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}

/// <summary>Finds where the streets of a plan meet and cuts them there.</summary>
public sealed class RoadGraph
{
    /// <summary>Crossings closer than this are one junction; ends this near to a street join it.</summary>
    const float Near = 14;

    /// <summary>One rather drives so much farther than over a track.</summary>
    const float Detour = 3;

    readonly record struct Cut(int Street, float Along, int Node);

    readonly List<Vector2> places = [];
    readonly List<Cut> cuts = [];
    readonly ILookup<string, Edge> meeting;
    readonly float[] lengths;

    public List<Node> Nodes { get; } = [];
    public List<Edge> Edges { get; } = [];

    public RoadGraph(WorldPlan plan)
    {
        var paths = plan.Ways.Select(s => Lines.Rounded(s.Points, s.Bend)).ToArray();
        lengths = [.. paths.Select(Lines.Length)];
        for (int i = 0; i < paths.Length; i++)
        {
            for (int k = i + 1; k < paths.Length; k++)
                if (plan.Ways[i].Over.Level() == plan.Ways[k].Over.Level()) Cross(i, paths[i], k, paths[k]);
            for (int k = 0; k < paths.Length; k++)
                if (k != i && plan.Ways[k].Over.Level() == 0 && !(plan.Ways[i].Kind == RoadKind.Slip && plan.Ways[k].Kind == RoadKind.Slip)) {
                    Join(i, paths[i], 0, k, paths[k]); Join(i, paths[i], Lines.Length(paths[i]), k, paths[k]); }
        }
        for (int i = 0; i < paths.Length; i++) { End(i, paths[i], 0); End(i, paths[i], Lines.Length(paths[i])); }

        var names = new HashSet<string>();
        for (int n = 0; n < places.Count; n++) Nodes.Add(NodeAt(plan, n, names));
        for (int i = 0; i < paths.Length; i++) Pieces(plan.Ways[i], paths[i], [.. cuts.Where(c => c.Street == i).OrderBy(c => c.Along)]);
        meeting = Edges.SelectMany(e => new[] { (e.From, e), (e.To, e) }).ToLookup(p => p.Item1, p => p.e);
    }

    /// <summary>The roads that meet in a junction.</summary>
    public IEnumerable<Edge> Meeting(string node) => meeting[node];

    /// <summary>The shortest way through all these junctions; none if one is unknown or out of reach.</summary>
    public List<Edge>? Route(params string[] via)
    {
        var all = new List<Edge>();
        for (int i = 1; i < via.Length; i++)
        {
            if (Shortest(via[i - 1], via[i]) is not { } part) return null;
            all.AddRange(part);
        }
        return all;
    }

    List<Edge>? Shortest(string from, string to)
    {
        var came = new Dictionary<string, (string From, Edge Edge)>();
        var done = new HashSet<string>();
        var open = new PriorityQueue<(string At, string From, Edge? Edge), float>([((from, from, null), 0)]);
        while (open.TryDequeue(out var next, out float length))
        {
            if (!done.Add(next.At)) continue;
            if (next.Edge is not null) came[next.At] = (next.From, next.Edge);
            if (next.At == to) break;
            foreach (var edge in meeting[next.At])
                if ((edge.From == next.At ? edge.LanesForth : edge.LanesBack) > 0)
                    open.Enqueue((edge.From == next.At ? edge.To : edge.From, next.At, edge),
                        length + Lines.Length(edge.Path) * (edge.Kind.IsTrack() ? Detour : 1));
        }
        if (!done.Contains(to)) return null;
        var way = new List<Edge>();
        for (string at = to; at != from; at = came[at].From) way.Insert(0, came[at].Edge);
        return way;
    }

    int PlaceAt(Vector2 p)
    {
        int found = places.FindIndex(q => Vector2.Distance(p, q) < Near);
        if (found < 0) { places.Add(p); found = places.Count - 1; }
        return found;
    }

    void Cross(int i, Vector2[] a, int k, Vector2[] b)
    {
        float alongA = 0;
        var around = Bounds.Of(b);
        for (int m = 1; m < a.Length; alongA += Vector2.Distance(a[m - 1], a[m]), m++)
        {
            if (!around.Touches(new(Vector2.Min(a[m - 1], a[m]), Vector2.Max(a[m - 1], a[m])))) continue;
            float alongB = 0;
            for (int n = 1; n < b.Length; alongB += Vector2.Distance(b[n - 1], b[n]), n++)
                if (Lines.Meet(a[m - 1], a[m], b[n - 1], b[n]) is { } t)
                {
                    int node = PlaceAt(Vector2.Lerp(a[m - 1], a[m], t.A));
                    cuts.Add(new(i, alongA + t.A * Vector2.Distance(a[m - 1], a[m]), node));
                    cuts.Add(new(k, alongB + t.B * Vector2.Distance(b[n - 1], b[n]), node));
                }
        }
    }

    void Join(int i, Vector2[] a, float along, int k, Vector2[] b)
    {
        var end = Lines.At(a, along).Position;
        var (away, there) = Lines.Nearest(b, end);
        if (away > Near) return;
        int node = PlaceAt(Lines.At(b, there).Position);
        cuts.Add(new(i, along, node));
        cuts.Add(new(k, there, node));
    }

    void End(int i, Vector2[] path, float along)
    {
        if (!cuts.Any(c => c.Street == i && MathF.Abs(c.Along - along) < Near)) cuts.Add(new(i, along, PlaceAt(Lines.At(path, along).Position)));
    }

    Node NodeAt(WorldPlan plan, int place, HashSet<string> names)
    {
        var here = cuts.Where(c => c.Node == place).DistinctBy(c => c.Street).ToList();
        var streets = here.Select(c => plan.Ways[c.Street]).DistinctBy(s => s.Name).OrderBy(s => s.Kind).ToList();
        int arms = here.Sum(c => c.Along < Near || c.Along > lengths[c.Street] - Near ? 1 : 2);
        var own = plan.Junctions.FirstOrDefault(j => Vector2.Distance(j.Position, places[place]) < Near * 1.5f);
        string name = own?.Name ?? string.Join(" & ", streets.Take(2).Select(s => s.Name));
        for (int i = 2; !names.Add(name); i++) name = $"{name.Split(" #")[0]} #{i}";
        var control = arms < 3 || streets.Count(s => s.Kind < RoadKind.Slip) < 2 ? Control.None
            // Nothing halts the motorway; who joins it gives way.
            : (streets[0].Kind == RoadKind.Avenue || streets.Exists(street => street.Lanes > 1)) && !streets[1].Kind.IsRural() ? Control.Lights : Control.Stop;
        return new Node(name, places[place], own?.Control ?? control);
    }

    void Pieces(Way street, Vector2[] path, Cut[] order)
    {
        for (int i = 1; i < order.Length; i++)
        {
            if (order[i].Node == order[i - 1].Node && order[i].Along - order[i - 1].Along < 3 * Near) continue;
            var piece = Lines.Cut(path, order[i - 1].Along, order[i].Along);
            piece[0] = places[order[i - 1].Node]; piece[^1] = places[order[i].Node];
            var (lanes, limit) = street.Kind switch { RoadKind.Motorway => (3, 120), RoadKind.Highway => (2, 120), RoadKind.Avenue => (2, 70), RoadKind.Street => (1, 50),
                RoadKind.Runway => (2, 200), RoadKind.Slip => (1, 70), RoadKind.Country => (1, FittingLimit(piece)), RoadKind.Gravel => (1, 50), _ => (1, 30) };
            if (street.Lanes > 0) lanes = street.Lanes;
            if (street.Limit > 0) limit = street.Limit;
            Edges.Add(new Edge(Nodes[order[i - 1].Node].Name, Nodes[order[i].Node].Name, street.Name, street.Kind, lanes, street.OneWay ? 0 : lanes,
                limit, street.Over, street.Leads, piece));
        }
    }

    /// <summary>What a careful driver could keep to in the sharpest bend, as signs say it.</summary>
    static int FittingLimit(Vector2[] piece)
    {
        const float leans = 5.5f;
        float quick = 3.6f * MathF.Sqrt(leans * Lines.SharpestBend(piece));
        return quick < 30 ? 30 : quick < 50 ? 50 : quick < 70 ? 70 : 80;
    }
}
