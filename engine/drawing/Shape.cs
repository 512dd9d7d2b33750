using System.Numerics;
using System.Runtime.InteropServices;

namespace Quarv.Engine;

/// <summary>
/// Triangles that streets, cars and people share one layout for. Made anywhere; the graphics card gets them when they are first drawn.
/// </summary>
public sealed class Shape
{
    readonly List<Vertex> corners = [];
    readonly List<ushort> order;

    /// <summary>In place of the corners, which are then made when someone needs them.</summary>
    readonly Func<List<Vertex>>? unpack;
    readonly WeakReference<List<Vertex>>? unpacked;
    CardShape? card;
    BareCorner[]? bare;

    public Vector3 Low { get; } = new(float.MaxValue);
    public Vector3 High { get; } = new(float.MinValue);
    public Vector3 Centre => (Low + High) / 2;
    public float Radius { get; }
    public int Triangles { get; }

    /// <summary>Ask once for a loop: a shape that is kept small unpacks them.</summary>
    public IReadOnlyList<Vertex> Corners => Whole;
    public IReadOnlyList<ushort> Order => order;

    /// <summary>Once the graphics card has it, only what imprints need stays. It can be drawn in one window, until it is unloaded.</summary>
    internal bool IsDrawnOnce { get; init; }

    internal CardShape Card => card is { Lives: true } ? card : Load();

    CardShape Load()
    {
        card = new(CollectionsMarshal.AsSpan(Whole), bare is null ? CollectionsMarshal.AsSpan(order) : []);
        if (!IsDrawnOnce || bare is not null) return card;
        bare = new BareCorner[corners.Count];
        for (int i = 0; i < bare.Length; i++) bare[i] = new(corners[i]);
        corners.Clear();
        corners.TrimExcess();
        return card;
    }

    /// <summary>Cuts out of it what lies in a box.</summary>
    internal void Give(ImprintCutter cutter, in Matrix4x4 toBox)
    {
        if (bare is null) cutter.Add(Corners, Order, toBox);
        else cutter.Add<BareCorner>(bare, CollectionsMarshal.AsSpan(order), toBox);
    }

    List<Vertex> Whole
    {
        get
        {
            if (unpack is null || unpacked is null) return corners;
            if (!unpacked.TryGetTarget(out var all)) unpacked.SetTarget(all = unpack());
            return all;
        }
    }

    public Shape(List<Vertex> corners, List<ushort> order)
    {
        (this.corners, this.order, Triangles) = (corners, order, order.Count / 3);
        // What grew corner by corner has room for up to twice as many, and shapes live long.
        corners.TrimExcess();
        order.TrimExcess();
        foreach (ref readonly var corner in CollectionsMarshal.AsSpan(corners))
            (Low, High) = (Vector3.Min(Low, corner.Position), Vector3.Max(High, corner.Position));
        Radius = Vector3.Distance(Low, High) / 2;
    }

    internal Shape(SmallCorners small, List<ushort> order) : this(small.Unpack, order, small.Low, small.High) { }

    Shape(Func<List<Vertex>> unpack, List<ushort> order, Vector3 low, Vector3 high)
    {
        (this.unpack, this.order, Triangles, Low, High) = (unpack, order, order.Count / 3, low, high);
        Radius = Vector3.Distance(Low, High) / 2;
        unpacked = new(null!);
    }

    /// <summary>The same in less than half the room, for what has many corners in few colours and is seldom seen from nearby.</summary>
    public Shape Packed() => new(new ColouredCorners(Whole).Unpack, order, Low, High);

    /// <summary>Keeps only the graphics card's copy, for as long as the window lives.</summary>
    internal void Settle()
    {
        _ = Card;
        corners.Clear();
        corners.TrimExcess();
        order.Clear();
        order.TrimExcess();
    }

    /// <summary>Frees the graphics card's copy; it is made again when needed.</summary>
    internal void Unload()
    {
        card?.Retire();
        card = null;
    }

    ~Shape() => card?.Retire();

    /// <summary>From loose triangles; equal corners are stored once. The view is mirrored, so each triangle turns over.</summary>
    public static Shape Of<T>(IEnumerable<T> points, Func<T, Vertex> corner) where T : notnull
    {
        var known = new Dictionary<T, ushort>();
        var (corners, order, triangle) = (new List<Vertex>(), new List<ushort>(), new List<ushort>());
        foreach (var point in points)
        {
            if (!known.TryGetValue(point, out ushort at))
            {
                known[point] = at = checked((ushort)corners.Count);
                corners.Add(corner(point));
            }
            triangle.Add(at);
            if (triangle.Count < 3) continue;
            order.AddRange([triangle[2], triangle[1], triangle[0]]);
            triangle.Clear();
        }
        return new(corners, order);
    }
}
