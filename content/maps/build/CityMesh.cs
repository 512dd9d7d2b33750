using System.Numerics;
using Clipper2Lib;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Sorts the faces of a world into square chunks, and keeps what one drives on apart for collisions.</summary>
public sealed class CityMesh(float side, Func<Vector2, float> ground, Vector2 world, float to = float.MaxValue) : FaceList
{
    /// <summary>A face is kept where its first corner lies; longer ones would be missing where one stands.</summary>
    const float Longest = 80;

    readonly record struct Key(int X, int Z, bool Outside, Matter Matter);

    readonly Dictionary<Key, Chunk> open = [];

    public List<Chunk> Chunks { get; } = [];

    /// <summary>Outside the borders, in larger squares.</summary>
    public List<Chunk> Beyond { get; } = [];

    /// <summary>While set, all faces are kept where this place lies: what lies half clear on something else must share its chunk, or may be drawn before it.</summary>
    public Vector2? Together { get; set; }

    /// <summary>Loose triangles, clockwise seen from above.</summary>
    public SortedDictionary<string, (GroundKind Kind, List<Vector3> Corners)> Grounds { get; } = [];

    public static Vector3 Up(Vector2 p, float height) => new(p.X, height, p.Y);
    public float Ground(Vector2 p) => ground(p);

    /// <summary>A point above the ground.</summary>
    public Vector3 On(Vector2 p, float above) => new(p.X, Ground(p) + above, p.Y);

    /// <summary>A point above a road, or beside it at the same height: on bridges, too.</summary>
    public Vector3 On(Strip strip, float along, float right, float above) => On(strip, along, strip.At(along, right).Position, above);

    public Vector3 On(Strip strip, float along, Vector2 p, float above) => new(p.X, strip.Height(along, Ground(p)) + above, p.Y);

    /// <summary>Which way the ground faces.</summary>
    public Vector3 Slope(Vector2 p) => Slope(ground, p);

    static Vector3 Slope(Func<Vector2, float> ground, Vector2 p)
    {
        const float step = 3;
        return Vector3.Normalize(new(ground(p - new Vector2(step, 0)) - ground(p + new Vector2(step, 0)), 2 * step,
            ground(p - new Vector2(0, step)) - ground(p + new Vector2(0, step))));
    }

    /// <summary>The pose of what lies flat on open land, however steep that is.</summary>
    public static Matrix4x4 Lying(Func<Vector2, float> ground, Vector2 p, float heading)
    {
        Vector3 up = Slope(ground, p), right = Vector3.Normalize(Vector3.Cross(up, new(MathF.Sin(heading), 0, MathF.Cos(heading)))), forward = Vector3.Cross(right, up);
        return new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, forward.X, forward.Y, forward.Z, 0, p.X, ground(p) + RoadSizes.KerbHeight, p.Y, 1);
    }

    /// <summary>An area that follows the ground and can be driven on.</summary>
    public void Floor(PathsD area, Paving paving, float above = RoadSizes.KerbHeight)
    {
        (Vector2 A, Vector2 B, Vector2 C)[] triangles = [.. area.Triangles()];
        var rims = Rims(triangles);
        foreach (var (a, b, c) in triangles) Floor(a, b, c, above, paving, RimsOf(rims, a, b, c));
    }

    /// <summary>The top of a kerb. Its stones lie along the side that each triangle shares with the outline.</summary>
    public void KerbTop(PathsD area, Paving stone)
    {
        (Vector2 A, Vector2 B, Vector2 C)[] triangles = [.. area.Triangles()];
        var rims = Rims(triangles);
        foreach (var (a, b, c) in triangles)
        {
            (Vector2 A, Vector2 B)[] own = [(a, b), (b, c), (c, a)];
            var (from, to) = own.OrderByDescending(rims.Contains).ThenByDescending(side => Vector2.DistanceSquared(side.A, side.B)).First();
            // What lies beside a kerb shares its corners or has a hem.
            Floor(a, b, c, RoadSizes.KerbHeight, stone, rims: 0, along: Vector2.Normalize(to - from));
        }
    }

    /// <summary>The sides that no two triangles share.</summary>
    static HashSet<(Vector2 A, Vector2 B)> Rims((Vector2 A, Vector2 B, Vector2 C)[] triangles)
    {
        HashSet<(Vector2, Vector2)> rims = [];
        foreach (var (a, b, c) in triangles)
            foreach (var (from, to) in (ReadOnlySpan<(Vector2, Vector2)>)[(a, b), (b, c), (c, a)])
                if (!rims.Remove((to, from))) rims.Add((from, to));
        return rims;
    }

    static Rim RimsOf(HashSet<(Vector2, Vector2)> rims, Vector2 a, Vector2 b, Vector2 c) =>
        (rims.Contains((a, b)) ? Rim.AB : 0) | (rims.Contains((b, c)) ? Rim.BC : 0) | (rims.Contains((c, a)) ? Rim.CA : 0);

    /// <summary>The sides of a triangle at which its area ends.</summary>
    [Flags]
    enum Rim { AB = 1, BC = 2, CA = 4 }

    // Whether an edge is halved depends on that edge alone, so neighbours agree and no cracks open.
    void Floor(Vector2 a, Vector2 b, Vector2 c, float above, Paving paving, Rim rims, int deep = 0, Vector2 along = default)
    {
        float ab = Bend(a, b, paving.Slack), bc = Bend(b, c, paving.Slack), ca = Bend(c, a, paving.Slack), most = MathF.Max(ab, MathF.Max(bc, ca));
        if (most == 0 || ++deep > 28)
        {
            Vector3 p = On(a, above), q = On(b, above), r = On(c, above);
            // Light changes softly over hills, whatever covers them.
            if (along != default) Triangle(p, q, r, paving.Look, Stone(a, along), Stone(b, along), Stone(c, along));
            else
            {
                var (ta, tb, tc) = paving.Look.Matter == Matter.Grass ? (paving.Bareness, paving.Bareness, paving.Bareness) : (paving.Texture(a), paving.Texture(b), paving.Texture(c));
                Triangle(p, q, r, Slope(a), Slope(b), Slope(c), paving.Look, ta, tb, tc);
            }
            Drive(p, q, r, paving.Ground);
            if (rims.HasFlag(Rim.AB)) Hem(p, q, paving);
            if (rims.HasFlag(Rim.BC)) Hem(q, r, paving);
            if (rims.HasFlag(Rim.CA)) Hem(r, p, paving);
        }
        else if (most == ab) { var m = (a + b) / 2; Floor(a, m, c, above, paving, rims & ~Rim.BC, deep, along); Floor(m, b, c, above, paving, rims & ~Rim.CA, deep, along); }
        else if (most == bc) { var m = (b + c) / 2; Floor(a, b, m, above, paving, rims & ~Rim.CA, deep, along); Floor(a, m, c, above, paving, rims & ~Rim.AB, deep, along); }
        else { var m = (c + a) / 2; Floor(a, b, m, above, paving, rims & ~Rim.BC, deep, along); Floor(m, b, c, above, paving, rims & ~Rim.AB, deep, along); }
    }

    /// <summary>Hangs down where the ground bends: the area beside it has other corners there, and one would see below it.</summary>
    void Hem(Vector3 a, Vector3 b, Paving paving)
    {
        const float deep = 0.09f, reach = 4, slack = 0.003f;
        Vector2 from = new(a.X, a.Z), to = new(b.X, b.Z), way = Vector2.Normalize(to - from) * reach;
        if (IsStraight(from - way, to + way, slack)) return;
        var (ta, tb) = paving.Look.Matter == Matter.Grass ? (paving.Bareness, paving.Bareness) : (paving.Texture(from), paving.Texture(to));
        Vector3 down = new(0, deep, 0), na = Slope(from), nb = Slope(to);
        Quad(a - down, b - down, b, a, na, nb, nb, na, paving.Look, ta, tb, tb, ta);
    }

    /// <summary>How far along a kerb, in stones of a metre: the same on its top and on its side.</summary>
    static Vector2 Stone(Vector2 p, Vector2 along) => new(Vector2.Dot(p, along), 0);

    /// <summary>A triangle that wheels find, whatever is seen there.</summary>
    public void Drive(Vector3 a, Vector3 b, Vector3 c, GroundKind kind)
    {
        var face = Vector3.Cross(b - a, c - a);
        if (face.LengthSquared() < 1e-8f) return;
        if (!Grounds.TryGetValue(kind.Name, out var own)) Grounds[kind.Name] = own = (kind, []);
        own.Corners.AddRange(face.Y > 0 ? [a, b, c] : [a, c, b]);
    }

    public void Drive(Vector3 a, Vector3 b, Vector3 c, Vector3 d, GroundKind kind)
    {
        Drive(a, b, c, kind);
        Drive(a, c, d, kind);
    }

    /// <summary>A level area at a fixed height, as roofs are.</summary>
    public void Level(PathsD area, float height, Facing s, float tile = 1)
    {
        foreach (var (a, b, c) in area.Triangles()) Triangle(Up(a, height), Up(b, height), Up(c, height), s, a / tile, b / tile, c / tile);
    }

    /// <summary>The length of an edge that the ground bends away from; 0 if it may stay whole.</summary>
    float Bend(Vector2 a, Vector2 b, float slack) => IsStraight(a, b, slack) ? 0 : Vector2.Distance(a, b);

    public bool IsStraight(Vector2 a, Vector2 b, float slack)
    {
        float length = Vector2.Distance(a, b);
        if (length < 2) return true;
        if (length > Longest) return false;
        float from = Ground(a), to = Ground(b);
        int parts = Math.Max(4, (int)(length / 3));
        for (int i = 1; i < parts; i++)
            if (MathF.Abs(Ground(Vector2.Lerp(a, b, i / (float)parts)) - float.Lerp(from, to, i / (float)parts)) > slack) return false;
        return true;
    }

    /// <summary>A low upright face that follows the ground.</summary>
    /// <param name="outwards">Which way it looks at both ends: round a bend it does so softly, and the snow against it has no gaps.</param>
    public void Kerb(Vector2 a, Vector2 b, float bottom, float top, Facing s, (Vector2 A, Vector2 B)? outwards = null)
    {
        var along = Vector2.Normalize(b - a);
        var (from, to) = outwards ?? (new(along.Y, -along.X), new(along.Y, -along.X));
        if (IsStraight(a, b, 0.035f))
        {
            Vector3 na = Up(from, 0), nb = Up(to, 0);
            Quad(On(a, bottom), On(b, bottom), On(b, top), On(a, top), na, nb, nb, na, s, Stone(a, along), Stone(b, along), Stone(b, along), Stone(a, along));
            return;
        }
        var middle = Vector2.Normalize(from + to);
        Kerb(a, (a + b) / 2, bottom, top, s, (from, middle));
        Kerb((a + b) / 2, b, bottom, top, s, (middle, to));
    }

    /// <summary>An upright face; seen from its front, a is on the left.</summary>
    public void Wall(Vector2 a, Vector2 b, float bottom, float top, Facing s, float across = 1, float up = 1) =>
        Quad(Up(a, bottom), Up(b, bottom), Up(b, top), Up(a, top), s.Between(across), Vector2.Zero, new(across, up));

    /// <summary>Takes over all that other meshes of the same grid have collected, in their order.</summary>
    public void Take(IReadOnlyList<CityMesh> parts)
    {
        foreach (var chunk in parts.SelectMany(part => part.open).GroupBy(piece => piece.Key, piece => piece.Value).ToArray().Spread(Join).SelectMany(chunks => chunks))
            (chunk.Key.Outside ? Beyond : Chunks).Add(chunk.Chunk);
        foreach (var part in parts)
        {
            // Chunks that filled up on the way are whole.
            Chunks.AddRange(part.Chunks.Except(part.open.Values));
            Beyond.AddRange(part.Beyond.Except(part.open.Values));
        }
        foreach (var ground in parts.SelectMany(part => part.Grounds.Values).GroupBy(ground => ground.Kind, ground => ground.Corners))
        {
            List<Vector3> corners = new(ground.Sum(own => own.Count));
            foreach (var own in ground) corners.AddRange(own);
            Grounds[ground.Key.Name] = (ground.Key, corners);
        }
    }

    List<(Key Key, Chunk Chunk)> Join(IGrouping<Key, Chunk> pieces)
    {
        List<(Key, Chunk)> joined = [];
        Chunk? chunk = null;
        foreach (var piece in pieces)
        {
            if (chunk is null || chunk.Vertices.Count + piece.Vertices.Count > Chunk.Most) joined.Add((pieces.Key, chunk = Begin(pieces.Key)));
            int first = chunk.Vertices.Count;
            chunk.Vertices.AddRange(piece.Vertices);
            chunk.Indexes.EnsureCapacity(chunk.Indexes.Count + piece.Indexes.Count);
            foreach (ushort i in piece.Indexes) chunk.Indexes.Add((ushort)(first + i));
        }
        return joined;
    }

    protected override float Above(Vector3 p) => p.Y - ground(new(p.X, p.Z));

    protected override Chunk ChunkAt(Vector3 p, Matter matter)
    {
        if (Together is { } place) p = Up(place, p.Y);
        // Outside the city little is drawn: far chunks are five times as wide.
        bool outside = MathF.Abs(p.X) > world.X / 2 + 20 || MathF.Abs(p.Z) > world.Y / 2 + 20;
        float size = outside ? side * 5 : side;
        return ChunkOf(new((int)MathF.Floor(p.X / size), (int)MathF.Floor(p.Z / size), outside, matter), 4);
    }

    Chunk ChunkOf(Key key, int room)
    {
        if (!open.TryGetValue(key, out var chunk) || chunk.Vertices.Count + room > Chunk.Most)
            (key.Outside ? Beyond : Chunks).Add(open[key] = chunk = Begin(key));
        return chunk;
    }

    Chunk Begin(Key key)
    {
        float size = key.Outside ? side * 5 : side;
        return new(key.Matter, new((key.X + 0.5f) * size, 0, (key.Z + 0.5f) * size), 0, to);
    }
}
