using System.Numerics;
using Clipper2Lib;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// Turns the graph into areas that fill the land without gaps or overlaps. All roads are joined into one area whose
/// inner corners are then rounded, so any crossing of any angles gets its kerbs from the same few lines.
/// </summary>
public sealed class RoadNetwork
{
    readonly WorldPlan plan;
    readonly RoadGraph graph;
    readonly PathsD ramps = [], cuts = [], decks = [], verges = [], spans = [], ends = [];
    readonly Districts districts;
    readonly AreaRows roadRows;
    readonly (Bounds Around, Vector2[] Outline)[] covers, open;

    public WorldLayout Layout { get; }
    public WorldPlan Plan => plan;
    public IReadOnlyList<Edge> Edges => graph.Edges;
    public IReadOnlyList<Strip> Strips => Layout.Strips;
    public PathsD Land { get; }
    public PathsD Roads { get; }
    public PathsD Junctions { get; }
    public PathsD KerbStones { get; }
    public PathsD Pavements { get; }

    /// <summary>Land below bridges.</summary>
    public PathsD Banks { get; }

    /// <summary>Where roads meet out of town, with the grass round them.</summary>
    public PathsD Forks { get; }
    public List<Block> Blocks { get; } = [];
    public OpenLand Open { get; }

    public RoadNetwork(WorldLayout layout) : this(layout, new(layout.Plan, layout.Graph)) { }

    internal RoadNetwork(WorldLayout layout, Districts districts)
    {
        (Layout, plan, graph, this.districts) = (layout, layout.Plan, layout.Graph, districts);
        Open = new(plan, layout.Ground);
        Land = Polygons.Area([.. plan.Land]);

        PathsD whole = [], between = [], walks = [], forks = [];
        foreach (var edge in graph.Edges)
        {
            float half = RoadSizes.HalfWidth(edge);
            float length = Lines.Length(edge.Path);
            var strip = layout.StripOf(edge);
            if (edge.Kind.IsRural())
            {
                float wide = half + RoadSizes.PavementOf(edge.Kind), start = strip?.Along ?? length / 2,
                    end = strip is null ? start : start + strip.Length;
                foreach (var (node, mouth) in (ReadOnlySpan<(string, Vector2[])>)[(edge.From, Lines.Cut(edge.Path, 0, start + 0.3f)),
                    (edge.To, Lines.Cut(edge.Path, end - 0.3f, length))])
                    if (IsFork(node)) forks.Add(Outline(mouth, wide + (strip is null ? 0 : node == edge.From ? strip.Flares.Start : strip.Flares.End)));
                    else { whole.Add(Outline(mouth, half)); walks.Add(Outline(mouth, half + 1.2f)); }
                if (strip is not null) verges.Add(RuralRoads.Outline(strip, wide));
                continue;
            }
            // Of a deck or a tunnel only the two mouths belong to the ground.
            foreach (var part in edge.Over.Level() != 0
                ? [Lines.Cut(edge.Path, 0, strip!.Along + 0.3f), Lines.Cut(edge.Path, strip.Along + strip.Length - 0.3f, length)]
                : (Vector2[][])[edge.Path])
            {
                whole.Add(Outline(part, half));
                walks.Add(Outline(part, half + RoadSizes.PavementOf(edge.Kind)));
            }
            if (strip is null) continue;
            // People pass between a ramp in a street and the houses.
            if (edge is { Over: Over.Deck, Kind: RoadKind.Street }) walks.Add(Outline(strip.Path, strip.HalfWidth + RoadSizes.PavementOf(edge.Kind)));
            if (edge.Over == Over.Deck) { Carve(strip); continue; }
            if (edge.Over == Over.Tunnel) { Sink(strip); continue; }
            // Where no wall ends the land it slopes on below the bridge.
            if (strip.Span.To > strip.Span.From && (plan.IsLand(strip.At(strip.Span.From, 0).Position) || plan.IsLand(strip.At(strip.Span.To, 0).Position)))
            {
                spans.Add(Outline(Lines.Cut(strip.Path, strip.Span.From, strip.Span.To), strip.HalfWidth + RoadSizes.PavementOf(edge.Kind)));
                Bury(strip);
            }
            between.Add(Outline(strip.Path, strip.HalfWidth));
        }

        var islands = new PathsD();
        foreach (var node in graph.Nodes.Where(n => n.Control == Control.Roundabout))
        {
            whole.AddRange(Polygons.Circle(node.Position, RoadSizes.RoundaboutOuter));
            walks.AddRange(Polygons.Circle(node.Position, RoadSizes.RoundaboutOuter + RoadSizes.Pavement));
            islands.AddRange(Polygons.Circle(node.Position, RoadSizes.RoundaboutIsland));
        }

        between.AddRange(verges);
        var forked = Task.Run(() => new PathsD(forks.Plus([]).RoundInnerCorners(4).Minus(verges).Within(Land)
            .Where(p => Math.Abs(Clipper.Area(p)) > 1)));

        var paved = whole.Plus([]).RoundInnerCorners(RoadSizes.KerbRadius);
        var walked = Task.Run(() => walks.Plus(paved.Grow(1.2f)).RoundInnerCorners(RoadSizes.KerbRadius - 3.4f).Within(Land));
        Roads = paved.Minus(islands).Within(Land);
        roadRows = new(Roads);
        // Rounding there and back leaves hair-thin rests beside the strips.
        var crossed = Task.Run(() => new PathsD(Roads.Minus(between).Where(p => p.Breadth() > 0.02)));
        var withKerb = Roads.Grow(RoadSizes.KerbStone).Within(Land);
        var withPavement = walked.Result;
        (Forks, Junctions) = (forked.Result, crossed.Result);
        ramps.AddRange(cuts);
        PathsD kerbs = [], pavements = [], blocks = [], taken = [.. ramps, .. spans, .. verges, .. Forks];
        Parallel.Invoke(
            () => kerbs = withKerb.Minus(Roads).Minus(taken),
            () => pavements = withPavement.Minus(withKerb).Minus(islands).Minus(taken),
            () => blocks = Land.Minus(withPavement).Minus(taken));
        (KerbStones, Pavements, Banks) = (kerbs, pavements, spans.Within(Land).Minus([.. ramps, .. verges, .. Forks, .. ends]));
        decks.AddRange(plan.Halls.Select(hall => Polygons.Path(hall.Outline)));
        var shade = decks.Plus([]);
        foreach (var piece in blocks.Within(shade).Pieces()) Blocks.Add(new(piece, Quarters.Forecourt));
        Blocks.AddRange(blocks.Minus(shade).Pieces().ToArray().Spread(districts.Divide).SelectMany(parts => parts));
        Blocks.Add(new(islands.Minus(withKerb), Quarters.Park));
        (covers, open) = (Patches(decks), Patches(ramps.Concat(spans).Concat(verges)));
    }

    static (Bounds, Vector2[])[] Patches(IEnumerable<PathD> areas) =>
        [.. areas.Select(area => area.ToVectors()).Select(outline => (Bounds.Of(outline), outline))];

    static bool Holds((Bounds Around, Vector2[] Outline)[] patches, Vector2 p) =>
        Array.Exists(patches, patch => patch.Around.Contains(p) && Lines.Encloses(patch.Outline, p));

    /// <summary>Low ramps stand on the ground; under the high part roads and people pass.</summary>
    void Carve(Strip strip)
    {
        foreach (var (from, to) in Steps(0, strip.Length))
            (strip.Rise((from + to) / 2) < RoadSizes.Headroom ? ramps : decks).Add(Outline(Lines.Cut(strip.Path, from, to), strip.HalfWidth + RoadSizes.WalkOf(strip.Edge)));
    }

    /// <summary>The land is open over both ends of a tunnel.</summary>
    void Sink(Strip strip)
    {
        foreach (var (from, to) in Steps(0, strip.Length))
            if (!strip.IsBuried((from + to) / 2)) cuts.Add(Outline(Lines.Cut(strip.Path, from, to), strip.HalfWidth + RoadSizes.TunnelWalk));
    }

    /// <summary>Where a bridge leaves its banks the land has not fallen below the deck yet: it ends within it.</summary>
    void Bury(Strip strip)
    {
        const float within = 0.4f;
        float edge = strip.HalfWidth + RoadSizes.PavementOf(strip.Edge.Kind);
        foreach (var (from, to) in Steps(strip.Span.From, strip.Span.To))
            foreach (var (left, right) in Steps(-edge, edge))
                if (((float, float)[])[(from, left), (from, right), (to, right), (to, left)] is var corners
                    && Array.Exists(corners, at => Layout.Ground(strip.At(at.Item1, at.Item2).Position) + RoadSizes.KerbHeight > strip.Height((from + to) / 2, 0) - within))
                    ends.Add(Polygons.Path([.. corners.Select(at => strip.At(at.Item1, at.Item2).Position)]));
    }

    static IEnumerable<(float From, float To)> Steps(float from, float to)
    {
        int count = Math.Max((int)MathF.Round((to - from) / 4), 1);
        return Enumerable.Range(0, count).Select(i => (float.Lerp(from, to, i / (float)count), float.Lerp(from, to, (i + 1f) / count)));
    }

    /// <summary>Whether a road lies open below the land here, or beside this place.</summary>
    public bool IsCut(Vector2 p, float reach) => cuts.Exists(cut => Lines.Nearest(cut.ToVectors(), p).Away < reach);

    public bool IsUnderDeck(Vector2 p) => Holds(covers, p) || plan.Railway is { } railway && railway.Covers(p);

    public bool IsRoad(Vector2 p) => roadRows.Contains(p);

    /// <summary>Whether a road runs on here without a kerb beside it.</summary>
    public bool IsOpen(Vector2 p) => Holds(open, p);

    /// <summary>Whether trams run over this place in the middle of a road that leads this way.</summary>
    public bool HasRails((Vector2 Position, Vector2 Forward) road) => Array.Exists(plan.Rails, line => Lines.Nearest(line, road.Position) is { Away: < 0.5f } here
        && MathF.Abs(Vector2.Dot(Lines.At(line, here.Along).Forward, road.Forward)) > 0.99f);

    /// <summary>Whether only roads without kerbs meet here.</summary>
    public bool IsFork(string node) => graph.Meeting(node).All(edge => edge.Kind.IsRural());

    public BuiltQuarter QuarterAt(Vector2 p) => districts.At(p);

    /// <summary>What the ground consists of where nobody has paved it: no quarter brings grass into a desert.</summary>
    public Paving LandAt(Vector2 p) => QuarterAt(p).Land is var land && Plan.IsBarren && land.Soil == Soil.Grown ? Paving.Flats : land;

    public Vector2 Inwards(Place place) => districts.Inwards(place);

    /// <summary>A junction is cobbled when only lanes meet in it, and so is what widens the bends of one.</summary>
    public bool IsCobbled(PathsD piece) =>
        Widened(piece) is { } road ? road.Kind == RoadKind.Lane : graph.Meeting(NodeNear(piece).Name).All(e => e.Kind == RoadKind.Lane);

    /// <summary>The road whose bends this piece widens; none where roads meet.</summary>
    public Edge? Widened(PathsD piece)
    {
        var node = NodeNear(piece);
        return node.Control == Control.Roundabout || piece.Contains(node.Position) ? null : graph.Edges.MinBy(e => Lines.Nearest(e.Path, Middle(piece)).Away);
    }

    public Node NodeNear(PathsD piece) => graph.Nodes.MinBy(n => Vector2.DistanceSquared(n.Position, Middle(piece)))!;

    static Vector2 Middle(PathsD piece)
    {
        var bounds = Clipper.GetBounds(piece);
        return new Vector2(bounds.Left() + bounds.Right(), bounds.Top() + bounds.Bottom()) / 2;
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

    public static PathD Outline(Vector2[] path, float half) => Polygons.Path(Lines.Beside(path, half).Concat(Lines.Beside(path, -half).Reverse()));
}

/// <summary>A piece of land between the pavements.</summary>
public readonly record struct Block(PathsD Area, BuiltQuarter Quarter, int[]? Walls = null);
