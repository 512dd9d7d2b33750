using System.Numerics;
using System.Runtime.InteropServices;

namespace Quarv.Engine;

/// <summary>Cuts out the triangles that lie in a box and face up in it.</summary>
sealed class ImprintCutter
{
    /// <summary>How far a surface must face the picture; a sticker does not reach round the shoulder of a car.</summary>
    const float LeastFacing = 0.12f, LeastOnSkin = 0.27f;

    readonly record struct Corner(Vector3 Within, Vector3 Place, Vector3 Normal)
    {
        public static Corner Between(in Corner a, in Corner b, float share) =>
            new(Vector3.Lerp(a.Within, b.Within, share), Vector3.Lerp(a.Place, b.Place, share), Vector3.Lerp(a.Normal, b.Normal, share));
    }

    readonly List<Vertex> corners = [];
    readonly List<ushort> order = [];

    /// <summary>Where the corners of each polygon begin.</summary>
    readonly List<int> starts = [];
    readonly ImprintSkin surface = new();
    List<Corner> polygon = [], next = [];

    /// <param name="toBox">From the shape's space to a box from -0.5 to 0.5.</param>
    /// <param name="parts">Of the shape, one bit each.</param>
    /// <param name="skin">It lies on a car, and not on the ground.</param>
    public void Add(IReadOnlyList<Vertex> from, IReadOnlyList<ushort> triangles, in Matrix4x4 toBox, uint parts = uint.MaxValue, bool skin = false) =>
        Add(SpanOf(from), SpanOf(triangles), toBox, parts, skin);

    public void Add<T>(ReadOnlySpan<T> vertices, ReadOnlySpan<ushort> indexes, in Matrix4x4 toBox, uint parts = uint.MaxValue, bool skin = false)
        where T : struct, ICorner
    {
        float least = skin ? LeastOnSkin : LeastFacing;
        // A box seldom covers more than a few of a large shape's triangles, so each is looked at without delay.
        Vector3 up = Vector3.Normalize(new(toBox.M12, toBox.M22, toBox.M32));
        for (int i = 0; i + 2 < indexes.Length; i += 3)
        {
            ref readonly var a = ref vertices[indexes[i]];
            if (parts != uint.MaxValue && (parts & 1u << (int)(a.Part + 0.5f)) == 0) continue;
            ref readonly var b = ref vertices[indexes[i + 1]];
            ref readonly var c = ref vertices[indexes[i + 2]];
            // Triangles are stored turned over.
            var face = Vector3.Cross(c.Place - a.Place, b.Place - a.Place);
            if (Vector3.Dot(face, up) < least * face.Length()) continue;
            Vector3 p = Vector3.Transform(a.Place, toBox), q = Vector3.Transform(b.Place, toBox), r = Vector3.Transform(c.Place, toBox);
            if (Outside(Vector3.Min(p, Vector3.Min(q, r)), Vector3.Max(p, Vector3.Max(q, r)))) continue;
            polygon.Clear();
            polygon.AddRange([new(p, a.Place, a.Normal), new(q, b.Place, b.Normal), new(r, c.Place, c.Normal)]);
            for (int axis = 0; axis < 3; axis++)
            {
                Cut(axis, 1);
                Cut(axis, -1);
            }
            Keep();
        }
    }

    /// <summary>Drops what lies before and behind the surface in the middle of the box.</summary>
    /// <param name="size">Of the box, in metres.</param>
    public void KeepSkin(Vector3 size) => surface.Choose(CollectionsMarshal.AsSpan(corners), starts, Vector3.Abs(size));

    public Shape? Take()
    {
        for (int i = 0; i < starts.Count; i++)
        {
            int first = starts[i], end = i + 1 < starts.Count ? starts[i + 1] : corners.Count;
            if (!surface.Has(i)) continue;
            for (int k = first + 2; k < end; k++) order.AddRange([(ushort)first, (ushort)(k - 1), (ushort)k]);
        }
        var shape = order.Count > 0 ? new Shape([.. corners], [.. order]) : null;
        corners.Clear();
        order.Clear();
        starts.Clear();
        surface.Forget();
        return shape;
    }

    static ReadOnlySpan<T> SpanOf<T>(IReadOnlyList<T> list) => list is List<T> known ? CollectionsMarshal.AsSpan(known) : list.ToArray();

    static bool Outside(Vector3 low, Vector3 high) =>
        low.X > 0.5f || low.Y > 0.5f || low.Z > 0.5f || high.X < -0.5f || high.Y < -0.5f || high.Z < -0.5f;

    void Cut(int axis, int side)
    {
        next.Clear();
        for (int i = 0; i < polygon.Count; i++)
        {
            Corner a = polygon[i], b = polygon[(i + 1) % polygon.Count];
            float inA = 0.5f - side * a.Within[axis], inB = 0.5f - side * b.Within[axis];
            if (inA >= 0) next.Add(a);
            if (inA >= 0 != inB >= 0) next.Add(Corner.Between(a, b, inA / (inA - inB)));
        }
        (polygon, next) = (next, polygon);
    }

    void Keep()
    {
        if (polygon.Count < 3 || corners.Count + polygon.Count > Chunk.Most) return;
        starts.Add(corners.Count);
        foreach (var corner in polygon)
            corners.Add(new() { Position = corner.Place, Normal = corner.Normal,
                Parameters = new(corner.Within.X + 0.5f, 0.5f - corner.Within.Z, corner.Within.Y, 0) });
    }
}
