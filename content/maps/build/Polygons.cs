using System.Numerics;
using System.Runtime.InteropServices;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Areas on the ground as sets of outlines: outer ones anticlockwise seen from above, holes clockwise.</summary>
public static class Polygons
{
    const int Digits = 3;

    public static PathD Path(IEnumerable<Vector2> points) => new(points.Select(p => new PointD(p.X, p.Y)));
    public static PathsD Area(params IEnumerable<Vector2>[] outlines) =>
        Clipper.Union(new PathsD(outlines.Select(Path)), new PathsD(), FillRule.NonZero, Digits);
    public static PathsD Circle(Vector2 centre, float radius) =>
        Area(Enumerable.Range(0, 48).Select(i => centre + radius * new Vector2(MathF.Cos(i * MathF.Tau / 48), MathF.Sin(i * MathF.Tau / 48))));

    public static PathsD Plus(this PathsD a, PathsD b) => Clipper.Union(a, b, FillRule.NonZero, Digits);
    public static PathsD Minus(this PathsD a, PathsD b) => Clipper.Difference(a, b, FillRule.NonZero, Digits);
    public static PathsD Within(this PathsD a, PathsD b) => Clipper.Intersect(a, b, FillRule.NonZero, Digits);
    public static PathsD Grow(this PathsD a, double metres, JoinType join = JoinType.Round) =>
        Clipper.InflatePaths(a, metres, join, EndType.Polygon, 2, Digits, 0.02);

    /// <summary>Rounds inner corners, as kerbs do where two roads meet.</summary>
    public static PathsD RoundInnerCorners(this PathsD a, double radius) => a.Grow(radius).Grow(-radius);

    public static Vector2 ToVector(this PointD p) => new((float)p.x, (float)p.y);
    public static Vector2[] ToVectors(this PathD path) => [.. path.Select(ToVector)];

    /// <summary>How wide a rectangle of the same area and outline is.</summary>
    public static double Breadth(this PathD outline)
    {
        double round = 0;
        for (int i = 0; i < outline.Count; i++) round += Vector2.Distance(outline[i].ToVector(), outline[(i + 1) % outline.Count].ToVector());
        double area = Math.Abs(Clipper.Area(outline));
        return 4 * area / (round + Math.Sqrt(Math.Max(0, round * round - 16 * area)));
    }

    public static bool Contains(this PathsD area, Vector2 p)
    {
        bool inside = false;
        foreach (var path in area)
        {
            var corners = CollectionsMarshal.AsSpan(path);
            if (corners.IsEmpty) continue;
            var last = corners[^1];
            foreach (var corner in corners)
            {
                inside ^= IsLeftOf(p, last, corner);
                last = corner;
            }
        }
        return inside;
    }

    /// <summary>Whether a line from here to the right meets this side.</summary>
    public static bool IsLeftOf(Vector2 p, PointD a, PointD b) =>
        a.y > p.Y != b.y > p.Y && p.X < (a.x - b.x) * (p.Y - b.y) / (a.y - b.y) + b.x;

    public static IEnumerable<(Vector2 A, Vector2 B, Vector2 C)> Triangles(this PathsD area)
    {
        if (area.Count == 0) yield break;
        PathsD triangles = [];
        // An outline that touches itself cannot be cut up; a hair's breadth larger it can.
        for (double more = 0; more < 0.02 && Clipper.Triangulate(more > 0 ? area.Grow(more) : area, Digits, out triangles,
            true) != TriangulateResult.success; more += 0.004) { }
        foreach (var t in triangles)
            yield return Clipper.Area(t) > 0 ? (t[0].ToVector(), t[1].ToVector(), t[2].ToVector())
                : (t[0].ToVector(), t[2].ToVector(), t[1].ToVector());
    }

    static float Thickness(Vector2[] triangle)
    {
        Vector2 a = triangle[1] - triangle[0], b = triangle[2] - triangle[0];
        return MathF.Abs(a.X * b.Y - a.Y * b.X) / MathF.Max(a.Length(), MathF.Max(b.Length(), (a - b).Length()));
    }

    /// <summary>The outline itself if it has no dents, else its triangles.</summary>
    public static IEnumerable<Vector2[]> Convex(Vector2[] outline)
    {
        int n = outline.Length;
        bool dented = Enumerable.Range(0, n).Any(i =>
        {
            Vector2 a = outline[(i + 1) % n] - outline[i], b = outline[(i + 2) % n] - outline[(i + 1) % n];
            return a.X * b.Y - a.Y * b.X < -0.01f * a.Length() * b.Length();
        });
        return dented ? Area(outline).Triangles().Select(t => (Vector2[])[t.A, t.B, t.C]).Where(t => Thickness(t) > 0.3f) : [outline];
    }

    /// <summary>Splits a set into connected pieces, each with its own holes.</summary>
    public static IEnumerable<PathsD> Pieces(this PathsD area)
    {
        var holes = area.Where(p => Clipper.Area(p) < 0).ToList();
        foreach (var outer in area.Where(p => Clipper.Area(p) > 0))
        {
            var own = holes.Where(h => Clipper.PointInPolygon(h[0], outer, Digits) != PointInPolygonResult.IsOutside);
            yield return [outer, .. own];
        }
    }

    /// <summary>Moves every side inwards and keeps the corners paired; none if a side would vanish.</summary>
    public static Vector2[]? Inset(Vector2[] outline, float metres)
    {
        int n = outline.Length;
        var result = new Vector2[n];
        for (int i = 0; i < n; i++)
        {
            var before = Vector2.Normalize(outline[i] - outline[(i + n - 1) % n]);
            var after = Vector2.Normalize(outline[(i + 1) % n] - outline[i]);
            var inwards = new Vector2(-before.Y - after.Y, before.X + after.X);
            float scale = inwards.LengthSquared() / 2;
            if (scale < 0.1f) return null;
            result[i] = outline[i] + inwards * (metres / scale);
        }
        for (int i = 0; i < n; i++)
            if (Vector2.Dot(result[(i + 1) % n] - result[i], outline[(i + 1) % n] - outline[i]) < 0) return null;
        return result;
    }
}
