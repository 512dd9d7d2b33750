using System.Numerics;

namespace Quarv;

/// <summary>Open lines of points on the ground.</summary>
public static class Lines
{
    public static float Length(Vector2[] path)
    {
        float sum = 0;
        for (int i = 1; i < path.Length; i++) sum += Vector2.Distance(path[i - 1], path[i]);
        return sum;
    }

    public static (Vector2 Position, Vector2 Forward) At(Vector2[] path, float along)
    {
        for (int i = 1; ; i++)
        {
            float step = Vector2.Distance(path[i - 1], path[i]);
            if (along <= step || i == path.Length - 1)
            {
                var forward = (path[i] - path[i - 1]) / step;
                return (path[i - 1] + forward * along, forward);
            }
            along -= step;
        }
    }

    /// <summary>Its radius.</summary>
    public static float SharpestBend(Vector2[] path)
    {
        const float look = 8;
        float length = Length(path), turn = 0;
        for (float at = look; at < length - look; at += look / 2)
            turn = MathF.Max(turn, MathF.Acos(Math.Clamp(Vector2.Dot(At(path, at - look / 2).Forward, At(path, at + look / 2).Forward), -1, 1)));
        return look / MathF.Max(turn, 1e-4f);
    }

    public static Vector2[] Cut(Vector2[] path, float from, float to)
    {
        var result = new List<Vector2> { At(path, from).Position };
        float along = 0;
        for (int i = 1; i < path.Length - 1; i++)
        {
            along += Vector2.Distance(path[i - 1], path[i]);
            if (along > from + 0.5f && along < to - 0.5f) result.Add(path[i]);
        }
        result.Add(At(path, to).Position);
        return [.. result];
    }

    /// <summary>A parallel line; positive is right. Corners are mitred so that neighbours share them.</summary>
    public static Vector2[] Beside(Vector2[] path, float right)
    {
        var result = new Vector2[path.Length];
        for (int i = 0; i < path.Length; i++)
        {
            var before = Vector2.Normalize(path[Math.Max(i, 1)] - path[Math.Max(i, 1) - 1]);
            var after = Vector2.Normalize(path[Math.Min(i + 1, path.Length - 1)] - path[Math.Min(i + 1, path.Length - 1) - 1]);
            var across = new Vector2(before.Y + after.Y, -before.X - after.X);
            result[i] = path[i] + across * (right * 2 / across.LengthSquared());
        }
        return result;
    }

    /// <summary>The same line with curves for corners, a point every few metres, and more where it bends tightly.</summary>
    public static Vector2[] Rounded(Vector2[] points, float bend)
    {
        const float smooth = 0.055f;
        var corners = new List<Vector2> { points[0] };
        for (int i = 1; i < points.Length - 1; i++)
        {
            Vector2 before = points[i - 1] - points[i], after = points[i + 1] - points[i];
            float reach = MathF.Min(bend, 0.49f * MathF.Min(before.Length(), after.Length()));
            Vector2 a = points[i] + Vector2.Normalize(before) * reach, b = points[i] + Vector2.Normalize(after) * reach;
            float turn = MathF.Acos(Math.Clamp(-Vector2.Dot(Vector2.Normalize(before), Vector2.Normalize(after)), -1, 1));
            int steps = Math.Max(2, (int)MathF.Max(reach / 3, MathF.Min(turn / smooth, reach)));
            for (int k = 0; k <= steps; k++)
            {
                float t = k / (float)steps;
                corners.Add(Vector2.Lerp(Vector2.Lerp(a, points[i], t), Vector2.Lerp(points[i], b, t), t));
            }
        }
        corners.Add(points[^1]);

        var result = new List<Vector2> { corners[0] };
        for (int i = 1; i < corners.Count; i++)
        {
            int parts = Math.Max(1, (int)(Vector2.Distance(result[^1], corners[i]) / 5));
            var from = result[^1];
            if (Vector2.Distance(from, corners[i]) < 0.4f) continue;
            for (int k = 1; k <= parts; k++) result.Add(Vector2.Lerp(from, corners[i], k / (float)parts));
        }
        return [.. result];
    }

    /// <summary>Whether a closed outline holds this point; much quicker than areas are.</summary>
    public static bool Encloses(Vector2[] outline, Vector2 p)
    {
        bool inside = false;
        for (int i = 0, k = outline.Length - 1; i < outline.Length; k = i++)
            if (outline[i].Y > p.Y != outline[k].Y > p.Y
                && p.X < (outline[k].X - outline[i].X) * (p.Y - outline[i].Y) / (outline[k].Y - outline[i].Y) + outline[i].X)
                inside = !inside;
        return inside;
    }

    /// <summary>The same for an area with holes.</summary>
    public static bool Encloses(Vector2[][] outlines, Vector2 p)
    {
        bool inside = false;
        foreach (var outline in outlines) inside ^= Encloses(outline, p);
        return inside;
    }

    /// <summary>How far along both pieces they cross, from 0 to 1.</summary>
    public static (float A, float B)? Meet(Vector2 a0, Vector2 a1, Vector2 b0, Vector2 b1)
    {
        Vector2 a = a1 - a0, b = b1 - b0, between = b0 - a0;
        float cross = a.X * b.Y - a.Y * b.X;
        if (MathF.Abs(cross) < 1e-6f) return null;
        float s = (between.X * b.Y - between.Y * b.X) / cross, t = (between.X * a.Y - between.Y * a.X) / cross;
        return s is >= 0 and <= 1 && t is >= 0 and <= 1 ? (s, t) : null;
    }

    public static (float Away, float Along) Nearest(ReadOnlySpan<Vector2> path, Vector2 p)
    {
        float best = float.MaxValue, there = 0, along = 0;
        for (int i = 1; i < path.Length; i++)
        {
            var step = path[i] - path[i - 1];
            float length = step.Length(), t = Math.Clamp(Vector2.Dot(p - path[i - 1], step) / (length * length), 0, 1);
            float away = Vector2.Distance(p, path[i - 1] + step * t);
            if (away < best) (best, there) = (away, along + t * length);
            along += length;
        }
        return (best, there);
    }
}
