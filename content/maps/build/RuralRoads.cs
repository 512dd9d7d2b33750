using System.Numerics;
using Clipper2Lib;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// Roads out of town: worn asphalt between ditches, gravel, and bare earth with ruts and bumps. No kerb ends them; the shader lets them run out into
/// the grass.
/// </summary>
public sealed class RuralRoads(Site site)
{
    /// <summary>Lift of the land behind over the road, as beside kerbs.</summary>
    const float Land = RoadSizes.KerbHeight;

    /// <summary>Blocks follow the ground less closely; grass goes on below their borders, so that no gap opens.</summary>
    const float Skirt = 0.6f, Deep = 0.09f;
    const float Paved = 5, Calm = 7, BedDepth = 0.16f, Reach = 26, Fine = 1.7f;

    readonly CityMesh mesh = site.Mesh;
    readonly RoadNetwork network = site.Network;
    readonly Vector2[] pumps = [.. site.Plan.Anchors.Where(place => place.Kind == "FuelStop").Select(place => place.Position)];

    public static IEnumerable<Action<Site>> Parts(RoadNetwork network) =>
    [
        .. network.Strips.Where(strip => strip.Edge.Kind.IsRural()).Select(strip => (Action<Site>)(site => new RuralRoads(site).Lay(strip))),
        .. network.Forks.Pieces().Select(piece => (Action<Site>)(site => new RuralRoads(site).Fork(piece))),
    ];

    void Lay(Strip strip)
    {
        var kind = strip.Edge.Kind;
        float half = strip.HalfWidth, wide = half + RoadSizes.PavementOf(kind);
        bool townStart = !network.IsFork(strip.Edge.From), townEnd = !network.IsFork(strip.Edge.To);
        float[] right = kind.IsOpenRoad()
            ? [half, half + 0.06f, half + 0.9f, half + 1.7f, half + 2.4f, wide]
            : [0.35f, 0.82f, 1.3f, half, half + 0.06f, half + 0.8f, wide];
        float[] columns = [-wide - Skirt, .. right.Reverse().Select(x => -x), .. right, wide + Skirt];
        var path = Finer(strip.Path, kind switch { RoadKind.Highway or RoadKind.Country => Paved, RoadKind.Gravel => 2.6f, _ => 1.9f });
        float[] along = Along(path);
        Vector2[][] lines = [.. columns.Select(x => Beside(strip, path, along, x, half))];

        var points = new Vector3[path.Length, columns.Length];
        for (int i = 0; i < path.Length; i++)
            for (int k = 0; k < columns.Length; k++)
            {
                float rest = MathF.Min(along[i], along[^1] - along[i]),
                    town = (along[i] < along[^1] / 2 ? townStart : townEnd) ? Draft.Smooth(1 - rest / 4) : 0;
                float beyond = MathF.Abs(columns[k]) - half;
                float high = k == 0 || k == columns.Length - 1 ? Land - Deep
                    : beyond > 0.03f ? float.Lerp(Verge(kind, beyond, IsDrive(lines[k][i]) ? 0 : rest), Land, town)
                    : kind.IsTrack() ? Land * (1 - town) + Rough(kind, lines[k][i], columns[k]) * Draft.Smooth(rest / Calm) : 0;
                points[i, k] = mesh.On(lines[k][i], high + strip.Rise(along[i]) * (1 - Draft.Smooth(beyond / (wide - half))));
            }

        int look = Look(kind) + 4 * Meets(strip.Edge.From) + 16 * Meets(strip.Edge.To);
        for (int i = 1; i < path.Length; i++)
        {
            Facing[] sides = [Surface(lines[0][i], half, strip.Length, look), Surface(lines[^1][i], half, strip.Length, look)];
            for (int k = 1; k < columns.Length; k++)
            {
                Vector3 a = points[i - 1, k - 1], b = points[i - 1, k], c = points[i, k], d = points[i, k - 1];
                mesh.Quad(a, b, c, d, Normal(points, i - 1, k - 1), Normal(points, i - 1, k), Normal(points, i, k), Normal(points, i, k - 1),
                    sides[k * 2 / columns.Length],
                    new(columns[k - 1], along[i - 1]), new(columns[k], along[i - 1]), new(columns[k], along[i]), new(columns[k - 1], along[i]));
                mesh.Drive(a, b, c, d, MathF.Abs(columns[k - 1] + columns[k]) / 2 < half ? GroundOf(kind) : Beside(lines[columns[k] < 0 ? 0 : ^1][i]));
            }
        }
        Bed(strip, half, GroundOf(kind));
    }

    /// <summary>One drives off the road here: no ditch lies in the way. Both ways to the pumps are as far from them as the road.</summary>
    bool IsDrive(Vector2 p)
    {
        const float reach = 32;
        return network.Layout.IsDrive(p) || Array.Exists(pumps, place => Vector2.Distance(place, p) < reach);
    }

    static float[] Along(Vector2[] path)
    {
        float[] along = new float[path.Length];
        for (int i = 1; i < path.Length; i++) along[i] = along[i - 1] + Vector2.Distance(path[i - 1], path[i]);
        return along;
    }

    /// <summary>Where the road widens, its lanes do, too; the verge keeps its width.</summary>
    static Vector2[] Beside(Strip strip, Vector2[] path, float[] along, float right, float half)
    {
        var line = Lines.Beside(path, right);
        if (strip.Flares == default) return line;
        for (int i = 0; i < line.Length; i++) line[i] += (line[i] - path[i]) / MathF.Abs(right) * strip.FlareAt(along[i]) * MathF.Min(MathF.Abs(right) / half, 1);
        return line;
    }

    /// <summary>The ground that a road takes with its verges.</summary>
    public static PathD Outline(Strip strip, float wide)
    {
        if (strip.Flares == default) return RoadNetwork.Outline(strip.Path, wide);
        var path = Finer(strip.Path, Paved);
        float[] along = Along(path);
        return Polygons.Path(Beside(strip, path, along, wide, strip.HalfWidth).Concat(Beside(strip, path, along, -wide, strip.HalfWidth).Reverse()));
    }

    static int Look(RoadKind kind) => kind switch { RoadKind.Country => 0, RoadKind.Gravel => 1, RoadKind.Highway => 3, _ => 2 };

    /// <summary>What an end runs into: earth, the asphalt of the town, or gravel.</summary>
    int Meets(string node) => !network.IsFork(node) ? 1 : network.Layout.Graph.Meeting(node).Any(edge => edge.Kind == RoadKind.Gravel) ? 2 : 0;

    /// <summary>Wheels also find ground a little below the road where it meets a junction.</summary>
    void Bed(Strip strip, float half, GroundKind ground)
    {
        foreach (var (end, way) in (ReadOnlySpan<(Vector2, Vector2)>)[(strip.Path[0], strip.At(0, 0).Forward),
            (strip.Path[^1], -strip.At(strip.Length, 0).Forward)])
        {
            Vector2 side = new Vector2(way.Y, -way.X) * (half + 1), back = end - way * 0.6f, ahead = end + way * 0.6f;
            mesh.Drive(mesh.On(back - side, -BedDepth), mesh.On(back + side, -BedDepth), mesh.On(ahead + side, -BedDepth),
                mesh.On(ahead - side, -BedDepth), ground);
        }
    }

    static GroundKind GroundOf(RoadKind kind) =>
        kind switch { RoadKind.Highway or RoadKind.Country => GroundKind.Asphalt, RoadKind.Gravel => GroundKind.Gravel, _ => GroundKind.Dirt };

    /// <summary>Beside asphalt runs a ditch, so flat that one sees the shadows of posts in it from the road; tracks lie as high as the land.</summary>
    static float Verge(RoadKind kind, float beyond, float rest) => kind.IsTrack() ? Land
        : Land * Draft.Smooth(beyond / RoadSizes.PavementOf(kind))
            - 0.2f * Draft.Smooth(1 - MathF.Abs(beyond - 1.95f) / 1.25f) * Draft.Smooth((rest - 2) / 9);

    /// <summary>Two ruts, and bumps that one feels.</summary>
    static float Rough(RoadKind kind, Vector2 at, float across)
    {
        float rut = Draft.Smooth(1 - MathF.Abs(MathF.Abs(across) - 0.82f) / 0.5f), deep = kind == RoadKind.Dirt ? 0.09f : 0.035f;
        return (kind == RoadKind.Dirt ? 0.055f : 0.016f) * Bump(at) - deep * rut;
    }

    /// <summary>Between -1 and 1, and the same on every machine.</summary>
    static float Bump(Vector2 at)
    {
        const float size = 2.7f;
        Vector2 cell = new(MathF.Floor(at.X / size), MathF.Floor(at.Y / size)), t = at / size - cell;
        int x = (int)cell.X, z = (int)cell.Y;
        return float.Lerp(float.Lerp(Chance(x, z), Chance(x + 1, z), t.X), float.Lerp(Chance(x, z + 1), Chance(x + 1, z + 1), t.X), t.Y);
        static float Chance(int x, int z) => ((x * 73856093 ^ z * 19349663) >> 7 & 255) / 127.5f - 1;
    }

    /// <summary>At its borders it takes the light as the land behind does.</summary>
    Vector3 Normal(Vector3[,] points, int i, int k)
    {
        if (k < 2 || k > points.GetLength(1) - 3) return mesh.Slope(new(points[i, k].X, points[i, k].Z));
        var along = points[Math.Min(i + 1, points.GetLength(0) - 1), k] - points[Math.Max(i - 1, 0), k];
        return Vector3.Normalize(Vector3.Cross(along, points[i, k + 1] - points[i, k - 1]));
    }

    static Vector2[] Finer(Vector2[] path, float step)
    {
        List<Vector2> result = [path[0]];
        for (int i = 1; i < path.Length; i++)
        {
            int parts = Math.Max(1, (int)MathF.Ceiling(Vector2.Distance(path[i - 1], path[i]) / step));
            for (int k = 1; k <= parts; k++) result.Add(Vector2.Lerp(path[i - 1], path[i], k / (float)parts));
        }
        return [.. result];
    }

    /// <summary>What wheels find beside the road.</summary>
    GroundKind Beside(Vector2 place) => site.Plan.IsBarren ? network.LandAt(place).Ground : GroundKind.Grass;

    /// <summary>Takes the colour and the soil of the land beside it.</summary>
    Facing Surface(Vector2 beside, float half, float length, int look)
    {
        var land = network.LandAt(beside);
        return land.Look with { Matter = Matter.Track, P1 = half, P2 = length, P3 = look + 64 * (int)land.Soil };
    }

    /// <summary>Where some of these roads meet: the same surface, told by how far each point lies from their edges.</summary>
    void Fork(PathsD piece)
    {
        var bounds = Clipper.GetBounds(piece);
        Vector2 middle = new((float)(bounds.left + bounds.right) / 2, (float)(bounds.top + bounds.bottom) / 2);
        var arms = network.Edges.Where(edge => edge.Kind.IsRural() && Lines.Nearest(edge.Path, middle).Away < Reach).ToList();
        Vector2[][] paved = Around(arms.Where(edge => edge.Kind.IsOpenRoad())), all = Around(arms);
        bool earthen = arms.TrueForAll(edge => edge.Kind != RoadKind.Gravel);
        // The line at the edge runs on round the corners.
        float line = arms.Exists(edge => edge.Kind == RoadKind.Highway) ? 0.75f : 0.32f;
        var look = Surface(middle, line, 0, arms.TrueForAll(edge => edge.Kind.IsOpenRoad()) ? 0 : earthen ? 2 : 1);
        var loose = earthen ? GroundKind.Dirt : GroundKind.Gravel;
        foreach (var (a, b, c) in piece.Grow(0.15).Triangles()) Split(a, b, c);

        void Split(Vector2 a, Vector2 b, Vector2 c)
        {
            float ab = Coarse(a, b), bc = Coarse(b, c), ca = Coarse(c, a), most = MathF.Max(ab, MathF.Max(bc, ca));
            if (most == 0) { Face(a, b, c); return; }
            if (most == bc) (a, b, c) = (b, c, a);
            else if (most == ca) (a, b, c) = (c, a, b);
            var m = (a + b) / 2;
            Split(a, m, c);
            Split(m, b, c);
        }

        // The length of an edge that is too long, as it also is where the line bends on its way.
        float Coarse(Vector2 p, Vector2 q)
        {
            float length = Vector2.Distance(p, q);
            if (length > Fine) return length;
            if (length < Fine / 4 || paved.Length == 0) return 0;
            float there = Distance(paved, (p + q) / 2);
            return MathF.Abs(there + line) < length && MathF.Abs(there - (Distance(paved, p) + Distance(paved, q)) / 2) > 0.02f ? length : 0;
        }

        void Face(Vector2 a, Vector2 b, Vector2 c)
        {
            Vector2 ta = Away(a), tb = Away(b), tc = Away(c), mean = (ta + tb + tc) / 3;
            Vector3 p = On(a, ta), q = On(b, tb), r = On(c, tc);
            mesh.Triangle(p, q, r, mesh.Slope(a), mesh.Slope(b), mesh.Slope(c), look, ta, tb, tc);
            mesh.Drive(p, q, r, mean.Y < 0 ? GroundKind.Asphalt : mean.X < 0 ? loose : Beside(middle));
        }

        Vector2 Away(Vector2 p) => new(Distance(all, p), Distance(paved, p));
        Vector3 On(Vector2 p, Vector2 away) => mesh.On(p, Land * Draft.Smooth(away.Y / RoadSizes.PavementOf(RoadKind.Country)) - 0.004f);

        Vector2[][] Around(IEnumerable<Edge> edges) =>
            [.. new PathsD(edges.Select(edge => RoadNetwork.Outline(Near(edge.Path), RoadSizes.HalfWidth(edge))).Concat(edges.SelectMany(Widened))).Plus([]).RoundInnerCorners(5)
            .Select(outline => outline.ToVectors())];
        // Where a wider road goes on as this one.
        IEnumerable<PathD> Widened(Edge edge)
        {
            const float first = 6;
            var (start, end) = network.Layout.StripOf(edge)?.Flares ?? default;
            if (start > 0) yield return RoadNetwork.Outline(Lines.Cut(edge.Path, 0, first), RoadSizes.HalfWidth(edge) + start);
            if (end > 0) yield return RoadNetwork.Outline(Lines.Cut(edge.Path, Lines.Length(edge.Path) - first, Lines.Length(edge.Path)), RoadSizes.HalfWidth(edge) + end);
        }

        Vector2[] Near(Vector2[] path)
        {
            float at = Lines.Nearest(path, middle).Along;
            return Lines.Cut(path, MathF.Max(0, at - 2 * Reach), MathF.Min(Lines.Length(path), at + 2 * Reach));
        }
    }

    /// <summary>Metres to the edge of an area, below 0 inside.</summary>
    static float Distance(Vector2[][] area, Vector2 p)
    {
        if (area.Length == 0) return 9;
        float away = area.Min(outline => Lines.Nearest([.. outline, outline[0]], p).Away);
        return Lines.Encloses(area, p) ? -away : away;
    }
}
