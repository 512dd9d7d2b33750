using Quarv.Engine;
using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>
/// Turns the graph into areas that fill the land without gaps or overlaps. All roads are joined into one area whose
/// inner corners are then rounded, so any crossing of any angles gets its kerbs from the same few lines.
/// </summary>
public sealed class RoadNetwork
{
    readonly WorldPlan plan;
    readonly PathsD ramps = [], decks = [];
    readonly List<Edge> edges;
    readonly Dictionary<string, Node> nodes;
    readonly ILookup<string, Edge> meeting;
    readonly (District District, PathsD Area, Bounds Bounds)[] districts;

    public WorldPlan Plan => plan;
    public Func<float, float, float> Height { get; }
    public IReadOnlyList<Edge> Edges => edges;
    public List<Strip> Strips { get; } = [];
    public PathsD Land { get; }
    public PathsD Roads { get; }
    public PathsD Junctions { get; }
    public PathsD KerbStones { get; }
    public PathsD Pavements { get; }
    public List<Block> Blocks { get; } = [];

    public RoadNetwork(WorldPlan plan, RoadGraph graph, Func<float, float, float> height)
    {
        this.plan = plan;
        Height = height;
        edges = graph.Edges;
        nodes = graph.Nodes.ToDictionary(n => n.Name);
        meeting = edges.SelectMany(e => new[] { (e.From, e), (e.To, e) }).ToLookup(p => p.Item1, p => p.e);
        districts = [.. Forecourts().Concat(plan.Districts).Select(d => (d, Polygons.Area(d.Area), Bounds.Of(d.Area)))];
        Land = Polygons.Area([.. plan.Land]);

        PathsD whole = [], between = [], walks = [];
        foreach (var edge in edges)
        {
            float half = RoadSizes.HalfWidth(edge);
            float start = Trim(edge, edge.From), length = Lines.Length(edge.Path), end = length - Trim(edge, edge.To);
            // Of a deck only the two mouths belong to the ground.
            foreach (var part in edge.Over == Over.Deck ? [Lines.Cut(edge.Path, 0, start + 0.3f), Lines.Cut(edge.Path, end - 0.3f, length)] : (Vector2[][])[edge.Path])
            {
                whole.Add(Outline(part, half));
                walks.Add(Outline(part, half + RoadSizes.PavementOf(edge.Kind)));
            }
            // Between near junctions there is only junction.
            if (end - start < 5) continue;
            var strip = new Strip(edge, Lines.Cut(edge.Path, start, end), nodes[edge.From].Control, nodes[edge.To].Control);
            strip = strip with { Span = edge.Over == Over.Deck ? (0, strip.Length) : OverWater(strip) };
            Strips.Add(strip);
            if (edge.Over == Over.Deck) { Carve(strip); continue; }
            between.Add(Outline(strip.Path, strip.HalfWidth));
        }

        var islands = new PathsD();
        foreach (var node in graph.Nodes.Where(n => n.Control == Control.Roundabout))
        {
            whole.AddRange(Polygons.Circle(node.Position, RoadSizes.RoundaboutOuter));
            walks.AddRange(Polygons.Circle(node.Position, RoadSizes.RoundaboutOuter + RoadSizes.Pavement));
            islands.AddRange(Polygons.Circle(node.Position, RoadSizes.RoundaboutIsland));
        }

        var paved = whole.Plus([]).RoundInnerCorners(RoadSizes.KerbRadius);
        Roads = paved.Minus(islands).Within(Land);
        // Rounding there and back leaves hair-thin rests beside the strips.
        Junctions = [.. Roads.Minus(between).Where(p => Math.Abs(Clipper.Area(p)) > 1)];

        var withKerb = Roads.Grow(RoadSizes.KerbStone).Within(Land);
        var withPavement = walks.Plus(paved.Grow(1.2f)).RoundInnerCorners(RoadSizes.KerbRadius - 3.4f).Within(Land);
        KerbStones = withKerb.Minus(Roads).Minus(ramps);
        Pavements = withPavement.Minus(withKerb).Minus(islands).Minus(ramps);
        var free = Land.Minus(withPavement).Minus(ramps);
        foreach (var shade in decks)
            foreach (var piece in free.Within([shade]).Pieces()) Blocks.Add(new(piece, BlockStyle.Forecourt));
        FillBlocks(free.Minus(decks));
        Blocks.Add(new(islands.Minus(withKerb), BlockStyle.Park));
    }

    /// <summary>Low ramps stand on the ground; under the high part roads and people pass.</summary>
    void Carve(Strip strip)
    {
        const float step = 4;
        for (float s = 0; s < strip.Length - step / 2; s += step)
            (Bridges.Height(strip, s + step / 2) < Bridges.Headroom ? ramps : decks).Add(Outline(Lines.Cut(strip.Path, s, MathF.Min(s + step, strip.Length)), strip.HalfWidth + RoadSizes.Pavement));
    }

    public bool IsUnderDeck(Vector2 p) => decks.Any(d => Lines.Encloses(d.ToVectors(), p));
    public bool IsRamp(Vector2 p) => ramps.Any(d => Lines.Encloses(d.ToVectors(), p));

    /// <summary>Where one stops beside the road no house may stand.</summary>
    IEnumerable<District> Forecourts()
    {
        const float half = 7.5f;
        foreach (var anchor in plan.Anchors.Where(a => PlaceKinds.IsStop(a) && a.Kind is not ("TrafficDriving" or "ParkingRace" or "Start")))
        {
            var path = edges.MinBy(e => Lines.Nearest(e.Path, anchor.Position).Away)!.Path;
            var road = Lines.At(path, Lines.Nearest(path, anchor.Position).Along).Position;
            Vector2 inwards = Vector2.Normalize(anchor.Position - road) * half, side = new(inwards.Y, -inwards.X), far = anchor.Position + inwards;
            yield return new District(anchor.Id, BlockStyle.Forecourt, [road - side, road + side, far + side, far - side]);
        }
    }

    void FillBlocks(PathsD free)
    {
        foreach (var (district, area, _) in districts)
        {
            foreach (var piece in free.Within(area).Pieces())
                if (Clipper.Area(piece) > 20) Blocks.Add(new(piece, district.Style, district.Walls));
            free = free.Minus(area);
        }
        foreach (var piece in free.Pieces()) Blocks.Add(new(piece, BlockStyle.Verge));
    }

    (float, float) OverWater(Strip strip)
    {
        if (strip.Edge.Over != Over.Bridge) return default;
        var wet = Enumerable.Range(0, 201).Select(i => i / 200f * strip.Length).Where(s => !Land.Contains(strip.At(s, 0).Position)).ToList();
        return wet.Count == 0 ? default : (wet[0], wet[^1]);
    }

    public float Ground(Vector2 p) => Height(p.X, p.Y);

    /// The roads that meet in a junction.
    public IEnumerable<Edge> Meeting(string node) => meeting[node];

    /// <summary>A junction is cobbled when only lanes meet in it.</summary>
    public bool IsCobbled(PathsD junction)
    {
        var bounds = Clipper.GetBounds(junction);
        var middle = new Vector2(bounds.Left() + bounds.Right(), bounds.Top() + bounds.Bottom()) / 2;
        var node = nodes.Values.MinBy(n => Vector2.DistanceSquared(n.Position, middle))!;
        return meeting[node.Name].All(e => e.Kind == RoadKind.Lane);
    }

    public BlockStyle StyleAt(Vector2 p)
    {
        foreach (var (district, area, bounds) in districts)
            if (bounds.Contains(p) && area.Contains(p)) return district.Style;
        return BlockStyle.Verge;
    }

    /// <summary>The sides of the land that stand in water; the water is on the right of a to b.</summary>
    public IEnumerable<(Vector2 A, Vector2 B, Vector2 Outwards)> Quays()
    {
        foreach (var outline in Land)
            for (int i = 0; i < outline.Count; i++)
            {
                Vector2 a = outline[i].ToVector(), b = outline[(i + 1) % outline.Count].ToVector();
                var outwards = Vector2.Normalize(new Vector2(b.Y - a.Y, a.X - b.X));
                // The land goes on behind the borders of the plan.
                var middle = Vector2.Abs((a + b) / 2);
                if (middle.X < plan.Size.X / 2 - 2 && middle.Y < plan.Size.Y / 2 - 2) yield return (a, b, outwards);
            }
    }

    /// <summary>How far from the node the rounded corners with all neighbours are over.</summary>
    float Trim(Edge edge, string at)
    {
        if (nodes[at].Control == Control.Roundabout) return RoadSizes.RoundaboutOuter + 5.5f;
        var own = Direction(edge, at);
        float own2 = RoadSizes.HalfWidth(edge), most = 0.5f;
        foreach (var other in meeting[at])
        {
            if (other == edge) continue;
            float cos = Vector2.Dot(own, Direction(other, at)), angle = MathF.Acos(Math.Clamp(cos, -1, 1));
            if (angle > 2.6f) continue;
            most = MathF.Max(most, (RoadSizes.HalfWidth(other) + own2 * cos) / MathF.Sin(angle) + RoadSizes.KerbRadius / MathF.Tan(angle / 2));
        }
        return most + 0.3f;
    }

    static Vector2 Direction(Edge edge, string from)
    {
        float length = Lines.Length(edge.Path), look = MathF.Min(12, length / 2);
        return edge.From == from ? Vector2.Normalize(Lines.At(edge.Path, look).Position - edge.Path[0]) : Vector2.Normalize(Lines.At(edge.Path, length - look).Position - edge.Path[^1]);
    }

    static PathD Outline(Vector2[] path, float half) => Polygons.Path(Lines.Beside(path, half).Concat(Lines.Beside(path, -half).Reverse()));
}

/// <summary>A piece of land between the pavements.</summary>
public readonly record struct Block(PathsD Area, BlockStyle Style, int[]? Walls = null);
