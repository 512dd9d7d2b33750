using Quarv.Engine;
using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Collects faces and sorts them into square chunks. Corners are given anticlockwise as seen from the front.</summary>
public sealed class CityMesh(float chunkSize, Func<float, float, float> ground, Vector2 world, float from = 0, float to = float.MaxValue, Func<Vector3, bool>? keep = null)
{
    /// <summary>Ground may bend this far from a straight edge before the edge is halved.</summary>
    const float Slack = 0.035f;

    readonly Dictionary<(int, int, ChunkKind), Chunk> open = [];
    readonly Chunk dropped = new(ChunkKind.Solid, default, 0, 0);
    public List<Chunk> Chunks { get; } = [];

    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Facing s, Vector2 from = default, Vector2 to = default) =>
        Quad(a, b, c, d, s, from, new(to.X, from.Y), to, new(from.X, to.Y));

    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Facing s, Vector2 ta, Vector2 tb, Vector2 tc, Vector2 td)
    {
        var normal = Vector3.Cross(d - a, b - a) + Vector3.Cross(b - c, d - c);
        if (normal.LengthSquared() < 1e-9f) return;
        normal = Vector3.Normalize(normal);
        Quad(a, b, c, d, normal, normal, normal, normal, s, ta, tb, tc, td);
    }

    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector3 na, Vector3 nb, Vector3 nc, Vector3 nd, Facing s,
        Vector2 ta = default, Vector2 tb = default, Vector2 tc = default, Vector2 td = default, ChunkKind layer = ChunkKind.Solid)
    {
        var chunk = ChunkAt(a, layer);
        int first = Add(chunk, a, na, ta, s);
        Add(chunk, b, nb, tb, s); Add(chunk, c, nc, tc, s); Add(chunk, d, nd, td, s);
        foreach (int i in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3]) chunk.Indexes.Add((ushort)(first + i));
    }

    public void Triangle(Vector3 a, Vector3 b, Vector3 c, Facing s, Vector2 ta = default, Vector2 tb = default, Vector2 tc = default, Vector3? normal = null)
    {
        var n = normal ?? Vector3.Normalize(Vector3.Cross(c - a, b - a));
        var chunk = ChunkAt(a, ChunkKind.Solid);
        int first = Add(chunk, a, n, ta, s);
        Add(chunk, b, n, tb, s); Add(chunk, c, n, tc, s);
        for (int i = 0; i < 3; i++) chunk.Indexes.Add((ushort)(first + i));
    }

    public float Ground(Vector2 p) => ground(p.X, p.Y);

    /// <summary>A point above the ground.</summary>
    public Vector3 On(Vector2 p, float above) => new(p.X, Ground(p) + above, p.Y);

    /// <summary>An area that follows the ground; the picture repeats every <paramref name="tile"/> metres.</summary>
    public void Floor(PathsD area, float above, Facing s, float tile = 1)
    {
        foreach (var (a, b, c) in area.Triangles()) Floor(a, b, c, above, s, tile);
    }

    /// <summary>A level area at a fixed height, as roofs are.</summary>
    public void Level(PathsD area, float height, Facing s, float tile = 1)
    {
        foreach (var (a, b, c) in area.Triangles()) Triangle(Up(a, height), Up(b, height), Up(c, height), s, a / tile, b / tile, c / tile);
    }

    // Whether an edge is halved depends on that edge alone, so neighbours agree and no cracks open.
    void Floor(Vector2 a, Vector2 b, Vector2 c, float above, Facing s, float tile, int deep = 0)
    {
        float ab = Bend(a, b), bc = Bend(b, c), ca = Bend(c, a), most = MathF.Max(ab, MathF.Max(bc, ca));
        if (most == 0 || ++deep > 28) Triangle(On(a, above), On(b, above), On(c, above), s, a / tile, b / tile, c / tile);
        else if (most == ab) { var m = (a + b) / 2; Floor(a, m, c, above, s, tile, deep); Floor(m, b, c, above, s, tile, deep); }
        else if (most == bc) { var m = (b + c) / 2; Floor(a, b, m, above, s, tile, deep); Floor(a, m, c, above, s, tile, deep); }
        else { var m = (c + a) / 2; Floor(a, b, m, above, s, tile, deep); Floor(m, b, c, above, s, tile, deep); }
    }

    /// <summary>The length of an edge that the ground bends away from; 0 if it may stay whole.</summary>
    float Bend(Vector2 a, Vector2 b) => IsStraight(a, b) ? 0 : Vector2.Distance(a, b);

    bool IsStraight(Vector2 a, Vector2 b)
    {
        if (Vector2.DistanceSquared(a, b) < 4) return true;
        float from = Ground(a), to = Ground(b);
        int parts = Math.Max(4, (int)(Vector2.Distance(a, b) / 3));
        for (int i = 1; i < parts; i++)
            if (MathF.Abs(Ground(Vector2.Lerp(a, b, i / (float)parts)) - float.Lerp(from, to, i / (float)parts)) > Slack) return false;
        return true;
    }

    /// <summary>A low upright face that follows the ground.</summary>
    public void Kerb(Vector2 a, Vector2 b, float bottom, float top, Facing s)
    {
        if (IsStraight(a, b)) { Quad(On(a, bottom), On(b, bottom), On(b, top), On(a, top), s); return; }
        Kerb(a, (a + b) / 2, bottom, top, s);
        Kerb((a + b) / 2, b, bottom, top, s);
    }

    /// <summary>An upright face; seen from its front, a is on the left.</summary>
    public void Wall(Vector2 a, Vector2 b, float bottom, float top, Facing s, float across = 1, float up = 1) =>
        Quad(Up(a, bottom), Up(b, bottom), Up(b, top), Up(a, top), s, Vector2.Zero, new(across, up));

    /// <summary>Upright bars, seen through from both sides; one picture for every 1.8 m.</summary>
    public void Railing(Vector3 a, Vector3 b, float height, Facing s)
    {
        int parts = Math.Max(1, (int)MathF.Round(Vector3.Distance(a, b) / 1.8f));
        var up = new Vector3(0, height, 0);
        for (int i = 0; i < parts; i++)
        {
            Vector3 c = Vector3.Lerp(a, b, i / (float)parts), d = Vector3.Lerp(a, b, (i + 1f) / parts), n = Vector3.Normalize(Vector3.Cross(up, d - c));
            Quad(c, d, d + up, c + up, n, n, n, n, s with { Matter = Matter.Leaves },
                LeafSheet.Corner(2, 0, 1), LeafSheet.Corner(2, 1, 1), LeafSheet.Corner(2, 1, 0), LeafSheet.Corner(2, 0, 0), ChunkKind.Leaves);
        }
    }

    public static Vector3 Up(Vector2 p, float height) => new(p.X, height, p.Y);

    int Add(Chunk chunk, Vector3 p, Vector3 n, Vector2 t, Facing s)
    {
        // Lamplight and shade depend on the height above the ground; it travels as the fourth part of the colour.
        s = s with { Colour = s.Colour with { A = (byte)Math.Clamp((p.Y - ground(p.X, p.Z)) * 8, 0, 255) } };
        chunk.Vertices.Add(new Vertex { Position = p, Normal = n, Texture = t, Colour = s.Colour, Parameters = s.Parameters });
        return chunk.Vertices.Count - 1;
    }

    Chunk ChunkAt(Vector3 p, ChunkKind layer)
    {
        if (keep is not null && !keep(p)) { dropped.Vertices.Clear(); dropped.Indexes.Clear(); return dropped; }
        // Outside the city little is drawn: far chunks are five times as wide.
        bool far = MathF.Abs(p.X) > world.X / 2 + 20 || MathF.Abs(p.Z) > world.Y / 2 + 20;
        float size = far ? chunkSize * 5 : chunkSize;
        var key = ((int)MathF.Floor(p.X / size) + (far ? 1000 : 0), (int)MathF.Floor(p.Z / size), layer);
        if (!open.TryGetValue(key, out var chunk) || chunk.Vertices.Count > Chunk.Most)
            Chunks.Add(open[key] = chunk = new Chunk(layer, new((key.Item1 % 1000 + 0.5f) * size, 0, (key.Item2 + 0.5f) * size), from, to));
        return chunk;
    }
}
