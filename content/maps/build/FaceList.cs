using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Collects faces. Corners are given anticlockwise as seen from the front.</summary>
public abstract class FaceList
{
    protected abstract Chunk ChunkAt(Vector3 p, Matter matter);

    /// <summary>Lamplight and shade depend on the height above the ground.</summary>
    protected abstract float Above(Vector3 p);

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
        Vector2 ta = default, Vector2 tb = default, Vector2 tc = default, Vector2 td = default)
    {
        var chunk = ChunkAt(a, s.Matter);
        int first = Add(chunk, a, na, ta, s);
        Add(chunk, b, nb, tb, s); Add(chunk, c, nc, tc, s); Add(chunk, d, nd, td, s);
        foreach (int i in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3]) chunk.Indexes.Add((ushort)(first + i));
    }

    /// <summary>With a light of its own at each corner.</summary>
    public void Quad(ReadOnlySpan<(Vector3 Place, Vector3 Normal, Vector2 Texture, float Light)> corners, Facing s)
    {
        var chunk = ChunkAt(corners[0].Place, s.Matter);
        int first = chunk.Vertices.Count;
        foreach (var (place, normal, texture, light) in corners)
        {
            byte Lit(byte part) => (byte)Math.Clamp(part * light, 0, 255);
            Add(chunk, place, normal, texture, s with { Colour = new(Lit(s.Colour.R), Lit(s.Colour.G), Lit(s.Colour.B), (byte)255) });
        }
        foreach (int i in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3]) chunk.Indexes.Add((ushort)(first + i));
    }

    /// <summary>Leaves that turn to whoever looks at them: all four corners stand in their middle, and two of their numbers tell how far off each one is drawn.</summary>
    public void Turning(Vector3 heart, Vector3 normal, ReadOnlySpan<(Vector2 Off, Vector2 Texture)> corners, Facing s)
    {
        var chunk = ChunkAt(heart, s.Matter);
        int first = chunk.Vertices.Count;
        foreach (var (off, texture) in corners) Add(chunk, heart, normal, texture, s with { P1 = 2 * Turns * MathF.Round(s.P2 / Trees.Dusted) + Turns + off.X, P2 = off.Y });
        foreach (int i in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3]) chunk.Indexes.Add((ushort)(first + i));
    }

    /// <summary>Lies in the first number, and twice as much for each step of the snow that they bear; the shader knows it.</summary>
    const float Turns = 8;

    public void Triangle(Vector3 a, Vector3 b, Vector3 c, Facing s, Vector2 ta = default, Vector2 tb = default,
        Vector2 tc = default, Vector3? normal = null)
    {
        var n = normal ?? Vector3.Normalize(Vector3.Cross(c - a, b - a));
        Triangle(a, b, c, n, n, n, s, ta, tb, tc);
    }

    public void Triangle(Vector3 a, Vector3 b, Vector3 c, Vector3 na, Vector3 nb, Vector3 nc, Facing s, Vector2 ta, Vector2 tb, Vector2 tc)
    {
        var chunk = ChunkAt(a, s.Matter);
        int first = Add(chunk, a, na, ta, s);
        Add(chunk, b, nb, tb, s); Add(chunk, c, nc, tc, s);
        for (int i = 0; i < 3; i++) chunk.Indexes.Add((ushort)(first + i));
    }

    int Add(Chunk chunk, Vector3 p, Vector3 n, Vector2 t, Facing s)
    {
        // The height travels as the fourth part of the colour.
        chunk.Vertices.Add(new Vertex { Position = p, Normal = n, Texture = t, Colour = s.Colour with { A = (byte)Math.Clamp(Above(p) * 8, 0, 255) },
            Parameters = s.Parameters });
        return chunk.Vertices.Count - 1;
    }
}

/// <summary>The faces of one model, round its foot.</summary>
public sealed class ModelFaces : FaceList
{
    readonly SortedDictionary<Matter, Chunk> chunks = [];

    protected override float Above(Vector3 p) => p.Y;

    protected override Chunk ChunkAt(Vector3 p, Matter matter)
    {
        if (!chunks.TryGetValue(matter, out var chunk)) chunks[matter] = chunk = new(matter, default);
        return chunk;
    }

    /// <summary>Takes over a shape that is all of one matter.</summary>
    public void Add(Shape shape, Matrix4x4 pose, Func<Vertex, Facing> facing)
    {
        var chunk = ChunkAt(default, facing(shape.Corners[0]).Matter);
        int first = chunk.Vertices.Count;
        foreach (var corner in shape.Corners)
        {
            var s = facing(corner);
            var p = Vector3.Transform(corner.Position, pose);
            chunk.Vertices.Add(new Vertex
            {
                Position = p, Normal = Vector3.Normalize(Vector3.TransformNormal(corner.Normal, pose)),
                Colour = s.Colour with { A = (byte)Math.Clamp(Above(p) * 8, 0, 255) }, Parameters = s.Parameters,
            });
        }
        foreach (ushort i in shape.Order) chunk.Indexes.Add((ushort)(first + i));
    }

    /// <summary>On the ground, with a colour for each corner. It faces aside, so that the sun leaves it alone.</summary>
    public void Flat(params (Vector3 Place, Facing Facing)[] corners)
    {
        var chunk = ChunkAt(default, corners[0].Facing.Matter);
        int first = chunk.Vertices.Count;
        foreach (var (place, facing) in corners)
            chunk.Vertices.Add(new Vertex { Position = place, Normal = Vector3.UnitX, Colour = facing.Colour with { A = 0 }, Parameters = facing.Parameters });
        foreach (int i in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3]) chunk.Indexes.Add((ushort)(first + i));
    }

    /// <summary>What comes or goes with the snow is drawn by itself.</summary>
    public IEnumerable<ModelPart> Parts(float from, float to) =>
        chunks.Values.SelectMany(_ => Enum.GetValues<Presence>(), (chunk, there) => new ModelPart(chunk.Matter, Only(chunk, there), from, to, there))
            .Where(part => part.Shape.Triangles > 0);

    static Shape Only(Chunk chunk, Presence there)
    {
        Dictionary<int, ushort> kept = [];
        List<Vertex> corners = [];
        List<ushort> order = [];
        for (int i = 0; i < chunk.Indexes.Count; i++)
        {
            int corner = chunk.Indexes[i];
            if (Facing.When(chunk.Matter, chunk.Vertices[chunk.Indexes[i - i % 3]]) != there) continue;
            if (kept.TryAdd(corner, (ushort)corners.Count)) corners.Add(chunk.Vertices[corner]);
            order.Add(kept[corner]);
        }
        return new(corners, order);
    }
}
