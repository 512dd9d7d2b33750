using System.Numerics;
using Clipper2Lib;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Draws asphalt, kerbs and pavements. Markings are painted by the shader from the lane numbers of each strip.</summary>
public sealed class Roads(Site site)
{
    /// <summary>Wheels also find a bed a little below the road, wider than what is seen: areas meet to the millimetre only.</summary>
    const float BedDepth = 0.05f, BedMargin = 0.5f;

    public static readonly Facing QuayWall = Facing.Picture(CellRow.Ground, 2, Facing.Rgb(0xB9AE9A));

    readonly CityMesh mesh = site.Mesh;
    readonly RoadNetwork network = site.Network;

    /// <summary>The parts that can be made side by side.</summary>
    public static IEnumerable<Action<Site>> Parts(RoadNetwork network) =>
    [
        site => new Roads(site).Quays(),
        .. RuralRoads.Parts(network),
        .. network.Strips.Where(strip => !strip.Edge.Kind.IsRural()).Select(strip => (Action<Site>)(site => new Roads(site).Lay(strip))),
        .. network.Junctions.Pieces().Select(piece => (Action<Site>)(site => new Roads(site).Junction(piece))),
        .. network.KerbStones.Pieces().Select(piece => (Action<Site>)(site => site.Mesh.KerbTop(piece, KerbOf(site.Plan)))),
        .. network.Pavements.Pieces().Select(piece => (Action<Site>)(site => site.Mesh.Floor(piece, site.Plan.IsBarren ? Paving.Flats : Paving.Slabs))),
        .. network.Roads.Select(outline => (Action<Site>)(site => new Roads(site).Kerbs(outline))),
    ];

    /// <summary>In the desert people walk on bare earth.</summary>
    static Paving KerbOf(WorldPlan plan) => plan.IsBarren ? Paving.Trodden : Paving.KerbStone;

    void Lay(Strip strip)
    {
        Asphalt(strip);
        if (RoadSizes.Median(strip.Edge) > 0 && strip.Length > 30 && strip.Edge.Over == Over.Ground) Median(strip);
    }

    /// <summary>The banks go on below a bridge, down into the water.</summary>
    public static void Below(Site site)
    {
        foreach (var bank in site.Network.Banks.Pieces())
            site.Network.Open.Lay(site.Mesh, bank, site.Network.LandAt(bank[0][0].ToVector()) is var land && Paving.Soft.Contains(land) ? land : Paving.Grass);
    }

    void Junction(PathsD piece)
    {
        if (network.Widened(piece) is { } lane && Winds(lane)) return;
        var paving = Paving.Cobbles;
        if (!network.IsCobbled(piece))
        {
            paving = WornCrossing.Of(network, piece);
            paving = paving with { Look = paving.Look with { Colour = Facing.Rgb(site.Plan.Asphalt) } };
        }
        mesh.Floor(piece, paving, 0);
        foreach (var (a, b, c) in piece.Grow(BedMargin).Triangles())
            mesh.Drive(mesh.On(a, -BedDepth), mesh.On(b, -BedDepth), mesh.On(c, -BedDepth), paving.Ground);
    }

    void Asphalt(Strip strip)
    {
        int flags = (strip.Parking ? 1 : 0) + (strip.CrossingAtStart ? 2 : 0) + (strip.CrossingAtEnd ? 4 : 0)
            + (RoadSizes.Median(strip.Edge) > 0 ? 8 : 0)
            + (network.HasRails(strip.At(strip.Length / 2, 0)) ? 16 : 0);
        bool cobbled = strip.Edge.Kind == RoadKind.Lane;
        var paving = cobbled ? Paving.Cobbles : Paving.Asphalt;
        var surface = cobbled ? paving.Look
            : new Facing(Matter.Road, Facing.Rgb(site.Plan.Asphalt), strip.HalfWidth, strip.Length,
            strip.Edge.LanesForth + 8 * strip.Edge.LanesBack + 64 * flags);
        Vector2[] left = Lines.Beside(strip.Path, -strip.HalfWidth), right = Lines.Beside(strip.Path, strip.HalfWidth);
        Vector2[] bedLeft = Lines.Beside(Longer(strip.Path), -strip.HalfWidth - BedMargin),
            bedRight = Lines.Beside(Longer(strip.Path), strip.HalfWidth + BedMargin);
        // A winding lane is one floor with what widens its bends.
        bool winds = Winds(strip.Edge);
        if (winds) mesh.Floor(new PathsD { RoadNetwork.Outline(strip.Path, strip.HalfWidth) }
            .Plus([.. network.Junctions.Pieces().Where(piece => network.Widened(piece) == strip.Edge).SelectMany(piece => piece)]), paving, 0);
        float along = 0;
        for (int i = 1; i < left.Length; i++)
        {
            float next = along + Vector2.Distance(strip.Path[i - 1], strip.Path[i]);
            Vector3 a = mesh.On(strip, along, left[i - 1], 0), b = mesh.On(strip, along, right[i - 1], 0), c = mesh.On(strip, next, right[i], 0),
                d = mesh.On(strip, next, left[i], 0);
            Vector2 Texture(float x, float y) => new Vector2(x, y) / paving.Tile;
            if (!winds)
            {
                bool isBuried = strip.IsBuried((along + next) / 2), runsOn = strip.RunsOnAtStart && i == 1 || strip.RunsOnAtEnd && i == left.Length - 1;
                mesh.Quad(a, b, c, d, isBuried ? surface.Sheltered : runsOn ? surface with { P3 = surface.P3 + 0.5f } : surface,
                    Texture(-strip.HalfWidth, along), Texture(strip.HalfWidth, along), Texture(strip.HalfWidth, next), Texture(-strip.HalfWidth, next));
                mesh.Drive(a, b, c, d, paving.Ground);
            }
            mesh.Drive(mesh.On(strip, along, bedLeft[i - 1], -BedDepth), mesh.On(strip, along, bedRight[i - 1], -BedDepth),
                mesh.On(strip, next, bedRight[i], -BedDepth), mesh.On(strip, next, bedLeft[i], -BedDepth), paving.Ground);
            along = next;
        }
    }

    static bool Winds(Edge edge) => edge.Kind == RoadKind.Lane && Enumerable.Range(1, edge.Path.Length - 1)
        .Any(i => Vector2.Dot(Vector2.Normalize(edge.Path[i] - edge.Path[i - 1]), Vector2.Normalize(edge.Path[1] - edge.Path[0])) < 0.5f);

    static Vector2[] Longer(Vector2[] path) =>
        [path[0] + BedMargin * Vector2.Normalize(path[0] - path[1]), .. path[1..^1], path[^1] + BedMargin * Vector2.Normalize(path[^1] - path[^2])];

    void Median(Strip strip)
    {
        var path = Lines.Cut(strip.Path, strip.RunsOnAtStart ? 0 : 10, strip.Length - (strip.RunsOnAtEnd ? 0 : 10));
        float half = RoadSizes.Median(strip.Edge) - 0.2f;
        var bed = Polygons.Area(Lines.Beside(path, half).Concat(Lines.Beside(path, -half).Reverse())).Grow(-0.8f).Grow(0.8f);
        var grass = bed.Grow(-0.2f);
        mesh.KerbTop(bed.Minus(grass), Paving.KerbStone);
        mesh.Floor(grass, Paving.Lawn);
        foreach (var outline in bed)
            foreach (var (a, b) in Sides(outline)) mesh.Kerb(a, b, -0.1f, RoadSizes.KerbHeight, Paving.KerbStone.Look);
    }

    void Kerbs(PathD outline)
    {
        const float sharp = 0.7f;
        // Corners of a bend look the way of both sides that meet there.
        Dictionary<Vector2, Vector2> bends = [];
        var last = Sides(outline).Last();
        foreach (var side in Sides(outline))
        {
            Vector2 before = Outwards(last), after = Outwards(side);
            if (Vector2.Dot(before, after) > sharp) bends[side.A] = Vector2.Normalize(before + after);
            last = side;
        }
        foreach (var side in Sides(outline).SelectMany(Ashore))
            mesh.Kerb(side.B, side.A, -0.1f, RoadSizes.KerbHeight, KerbOf(site.Plan).Look, (bends.GetValueOrDefault(side.B, Outwards(side)), bends.GetValueOrDefault(side.A, Outwards(side))));

        static Vector2 Outwards((Vector2 A, Vector2 B) side) => Vector2.Normalize(new(side.A.Y - side.B.Y, side.B.X - side.A.X));
    }

    /// <summary>The parts of a side that have land beside them: a long one may run out onto a bridge.</summary>
    IEnumerable<(Vector2 A, Vector2 B)> Ashore((Vector2 A, Vector2 B) side)
    {
        const float step = 3;
        int count = Math.Max(1, (int)(Vector2.Distance(side.A, side.B) / step)), from = 0;
        for (int i = 0; i <= count; i++)
        {
            if (i < count && IsLandBeside(At(i), At(i + 1))) continue;
            if (i > from) yield return (At(from), At(i));
            from = i + 1;
        }

        Vector2 At(int i) => Vector2.Lerp(side.A, side.B, i / (float)count);
    }

    void Quays()
    {
        foreach (var (a, b, _) in network.Quays())
        {
            float length = Vector2.Distance(a, b), from = 0;
            foreach (var (left, right) in Bridgeheads(a, b).OrderBy(gap => gap.Item1))
            {
                Quay(a, b, from / length, left / length, RoadSizes.KerbHeight);
                Quay(a, b, left / length, right / length, -0.12f);
                from = right;
            }
            Quay(a, b, from / length, 1, RoadSizes.KerbHeight);
        }
    }

    void Quay(Vector2 a, Vector2 b, float from, float to, float up)
    {
        if (to - from < 1e-4f) return;
        Wall(Vector2.Lerp(a, b, from), Vector2.Lerp(a, b, to));

        // Its top keeps to the ground behind it, which may rise or sink into the water.
        void Wall(Vector2 p, Vector2 q)
        {
            const float foot = -4, shortest = 3;
            float length = Vector2.Distance(p, q);
            if (length > shortest && !mesh.IsStraight(p, q, 0.02f))
            {
                var middle = (p + q) / 2;
                Wall(p, middle);
                Wall(middle, q);
                return;
            }
            float left = MathF.Max(mesh.Ground(p) + up, foot), right = MathF.Max(mesh.Ground(q) + up, foot);
            if (left + right == 2 * foot) return;
            Vector2 Stone(Vector2 at, float high) => new(Vector2.Distance(a, at) / 2.4f, (high - foot) / 3.7f);
            mesh.Quad(CityMesh.Up(p, foot), CityMesh.Up(q, foot), CityMesh.Up(q, right), CityMesh.Up(p, left), QuayWall, Stone(p, foot), Stone(q, foot), Stone(q, right), Stone(p, left));
        }
    }

    /// <summary>Metres along a quay between which a road leaves it: there its wall must not stand out.</summary>
    IEnumerable<(float, float)> Bridgeheads(Vector2 a, Vector2 b)
    {
        float length = Vector2.Distance(a, b);
        foreach (var strip in network.Strips.Where(strip => strip.Edge.Over == Over.Bridge))
            for (int i = 1; i < strip.Path.Length; i++)
                if (Lines.Meet(a, b, strip.Path[i - 1], strip.Path[i]) is { } t)
                {
                    var along = Vector2.Normalize(strip.Path[i] - strip.Path[i - 1]);
                    var quay = (b - a) / length;
                    float half = strip.HalfWidth / MathF.Max(0.3f, MathF.Abs(quay.X * along.Y - quay.Y * along.X));
                    yield return (MathF.Max(0, t.A * length - half), MathF.Min(length, t.A * length + half));
                }
    }

    /// <summary>Where a road runs out onto a bridge or a ramp its outline has no kerb.</summary>
    bool IsLandBeside(Vector2 a, Vector2 b)
    {
        var outwards = Vector2.Normalize(new Vector2(b.Y - a.Y, a.X - b.X));
        return network.Land.Contains((a + b) / 2 + outwards * 0.1f) && !network.IsOpen((a + b) / 2 + outwards * 0.5f);
    }

    static IEnumerable<(Vector2 A, Vector2 B)> Sides(PathD outline)
    {
        for (int i = 0; i < outline.Count; i++)
            yield return (outline[i].ToVector(), outline[(i + 1) % outline.Count].ToVector());
    }
}
