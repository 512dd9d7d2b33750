using System.Globalization;
using System.Numerics;

namespace Quarv.Content;

/// <summary>
/// A closed line on an unrolled surface, in metres. It is written as points "x,y" in percent; what touches x 0 runs on over the middle.
/// </summary>
sealed class Contour
{
    readonly Vector2[] points;

    public Contour(string path, Vector2 size, float round)
    {
        Vector2[] corners = [.. path.Split(' ').Select(point => point.Split(','))
            .Select(at => new Vector2(at[0] == "0" ? -30 : float.Parse(at[0], CultureInfo.InvariantCulture),
            float.Parse(at[1], CultureInfo.InvariantCulture)) / 100 * size)];
        points = round > 0 ? [.. corners.SelectMany((_, i) => Rounded(corners, i, round))] : corners;
        (Left, Right) = (MathF.Max(corners.Min(p => p.X), 0), corners.Max(p => p.X));
        (Low, High) = (corners.Min(p => p.Y), corners.Max(p => p.Y));
    }

    public float Left { get; }
    public float Right { get; }
    public float Low { get; }
    public float High { get; }

    static IEnumerable<Vector2> Rounded(Vector2[] corners, int i, float round)
    {
        Vector2 at = corners[i], before = corners[(i + corners.Length - 1) % corners.Length] - at, after = corners[(i + 1) % corners.Length] - at;
        Vector2 from = at + before * MathF.Min(round / before.Length(), 0.48f), to = at + after * MathF.Min(round / after.Length(), 0.48f);
        for (int k = 0; k <= 4; k++)
        {
            float t = k / 4f;
            yield return Vector2.Lerp(Vector2.Lerp(from, at, t), Vector2.Lerp(at, to, t), t);
        }
    }

    /// <summary>Negative inside.</summary>
    public float Distance(Vector2 p)
    {
        float nearest = float.MaxValue;
        bool inside = false;
        for (int i = 0, last = points.Length - 1; i < points.Length; last = i++)
        {
            Vector2 a = points[i], b = points[last], edge = b - a, to = p - a;
            var away = to - edge * Math.Clamp(Vector2.Dot(to, edge) / edge.LengthSquared(), 0, 1);
            nearest = MathF.Min(nearest, away.LengthSquared());
            if (a.Y > p.Y != b.Y > p.Y && p.X < edge.X * (p.Y - a.Y) / edge.Y + a.X) inside = !inside;
        }
        return inside ? -MathF.Sqrt(nearest) : MathF.Sqrt(nearest);
    }

    /// <summary>The lowest and highest point inside over a place.</summary>
    public (float Low, float High) SpanAt(float x)
    {
        float low = float.MaxValue, high = float.MinValue;
        for (int i = 0, last = points.Length - 1; i < points.Length; last = i++)
        {
            Vector2 a = points[i], b = points[last];
            if (a.X > x == b.X > x) continue;
            float y = a.Y + (b.Y - a.Y) * (x - a.X) / (b.X - a.X);
            (low, high) = (MathF.Min(low, y), MathF.Max(high, y));
        }
        return high < low ? (0, 0) : (low, high);
    }
}
