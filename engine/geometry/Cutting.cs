using System.Buffers;
using System.Numerics;

namespace Quarv.Engine;

public delegate float Region(SurfacePoint point);

/// <summary>Cuts shapes out of a patch. A region is negative inside; its values should be about metres.</summary>
public static class Cutting
{
    /// <summary>A car is cut a hundred times, so arrays are used again; when nobody cuts any more they may go.</summary>
    static readonly WeakReference<ArrayPool<SurfacePoint>> spare = new(ArrayPool<SurfacePoint>.Create());

    /// <summary>Takes the inside out of the patch and returns it. Rim receives the edges of the hole.</summary>
    public static Patch Cut(this Patch patch, Region region, List<(SurfacePoint A, SurfacePoint B)>? rim = null)
    {
        var inside = new Patch();
        var pool = Pool;
        var source = Take(patch, pool, out int count);
        for (int i = 0; i < count; i += 3)
        {
            float a = region(source[i]), b = region(source[i + 1]), c = region(source[i + 2]);
            if (a >= 0 && b >= 0 && c >= 0) { patch.Add(source[i], source[i + 1], source[i + 2]); continue; }
            if (a < 0 && b < 0 && c < 0) { inside.Add(source[i], source[i + 1], source[i + 2]); continue; }
            // Turn the triangle until its first corner stands alone on one side.
            int first = (a < 0) == (b < 0) ? 2 : (a < 0) == (c < 0) ? 1 : 0;
            var lone = source[i + first];
            var next = source[i + (first + 1) % 3];
            var last = source[i + (first + 2) % 3];
            var p = Crossing(region, lone, next);
            var q = Crossing(region, lone, last);
            bool loneInside = region(lone) < 0;
            var (small, large) = loneInside ? (inside, patch) : (patch, inside);
            small.Add(lone, p, q);
            large.Quad(p, next, last, q);
            rim?.Add(loneInside ? (p, q) : (q, p));
        }
        pool.Return(source);
        return inside;
    }

    /// <summary>Takes out what lies inside all regions. One after the other they cut bands thinner than a triangle; at once those would fray.</summary>
    public static Patch Cut(this Patch patch, params ReadOnlySpan<Region> regions)
    {
        var inside = patch.Cut(regions[0]);
        foreach (var region in regions[1..])
        {
            var outside = inside;
            inside = outside.Cut(region);
            patch.Add(outside);
        }
        return inside;
    }

    static ArrayPool<SurfacePoint> Pool
    {
        get
        {
            if (!spare.TryGetTarget(out var pool)) spare.SetTarget(pool = ArrayPool<SurfacePoint>.Create());
            return pool;
        }
    }

    /// <summary>Empties the patch.</summary>
    private static SurfacePoint[] Take(Patch patch, ArrayPool<SurfacePoint> pool, out int count)
    {
        count = patch.Points.Count;
        var points = pool.Rent(count);
        patch.Points.CopyTo(points);
        patch.Points.Clear();
        return points;
    }

    /// <summary>Cuts a thin band along the line where the region is zero: a panel gap.</summary>
    public static Patch CutLine(this Patch patch, Region line, float width, Region? only = null)
    {
        var near = patch.Cut(p => line(p) - width / 2);
        var band = near.Cut(p => -line(p) - width / 2);
        patch.Add(near);
        if (only is null) return band;
        var kept = band.Cut(only);
        patch.Add(band);
        return kept;
    }

    /// <summary>Halves edges longer than the size where wanted, so that a curve cut there stays round.</summary>
    public static void Refine(this Patch patch, Func<SurfacePoint, bool> where, float size)
    {
        var pool = Pool;
        for (int round = 0; round < 3; round++)
        {
            var source = Take(patch, pool, out int count);
            for (int i = 0; i < count; i += 3)
                Split(patch, source[i], source[i + 1], source[i + 2], where, size);
            pool.Return(source);
        }
    }

    /// <summary>Walls along the edges of a hole, from the surface to where the edge is moved.</summary>
    public static Patch Walls(this List<(SurfacePoint A, SurfacePoint B)> rim, Func<SurfacePoint, Vector3> move)
    {
        var walls = new Patch();
        foreach (var (b, a) in rim)
        {
            Vector3 a2 = move(a), b2 = move(b);
            var normal = Vector3.Cross(a.Position - b.Position, a2 - b.Position);
            if (normal.LengthSquared() < 1e-14f) continue;
            normal = Vector3.Normalize(normal);
            SurfacePoint At(Vector3 p, SurfacePoint from) => new(p, normal, from.Chart);
            walls.Quad(At(b.Position, b), At(a.Position, a), At(a2, a), At(b2, b));
        }
        return walls;
    }

    private static void Split(Patch into, SurfacePoint a, SurfacePoint b, SurfacePoint c, Func<SurfacePoint, bool> where, float size)
    {
        bool Long(SurfacePoint p, SurfacePoint q) =>
            Vector3.DistanceSquared(p.Position, q.Position) > size * size && where(SurfacePoint.Between(p, q, 0.5f));
        bool ab = Long(a, b), bc = Long(b, c), ca = Long(c, a);
        int count = (ab ? 1 : 0) + (bc ? 1 : 0) + (ca ? 1 : 0);
        if (count == 0) { into.Add(a, b, c); return; }
        // Turn so that the pattern starts at a-b.
        if (count == 1 && !ab || count == 2 && !(ab && bc))
        {
            Split(into, b, c, a, where, size);
            return;
        }
        var m = SurfacePoint.Between(a, b, 0.5f);
        if (count == 1) { into.Add(a, m, c); into.Add(m, b, c); return; }
        var n = SurfacePoint.Between(b, c, 0.5f);
        if (count == 2) { into.Add(m, b, n); into.Quad(a, m, n, c); return; }
        var o = SurfacePoint.Between(c, a, 0.5f);
        into.Add(a, m, o);
        into.Add(m, b, n);
        into.Add(o, n, c);
        into.Add(m, n, o);
    }

    private static SurfacePoint Crossing(Region region, SurfacePoint a, SurfacePoint b)
    {
        // Always search from the inner end, so that neighbours find the very same point.
        if (region(a) >= 0) (a, b) = (b, a);
        float low = 0, high = 1;
        for (int i = 0; i < 12; i++)
        {
            float middle = (low + high) / 2;
            if (region(SurfacePoint.Between(a, b, middle)) < 0) low = middle; else high = middle;
        }
        return SurfacePoint.Between(a, b, (low + high) / 2);
    }
}
