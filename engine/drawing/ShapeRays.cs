using System.Numerics;
using System.Runtime.InteropServices;

namespace Quarv.Engine;

/// <summary>Where a line of sight meets a shape.</summary>
/// <param name="Normal">Of the smooth surface, away from its outer side.</param>
/// <param name="Part">The one of its finishes, if the shape has some.</param>
public readonly record struct ShapeHit(float Away, Vector3 Normal, int Part);

public static class ShapeRays
{
    /// <summary>How far a line of sight runs until it meets the shape, in the shape's own space; the greatest number if it misses.</summary>
    public static float Away(this Shape shape, Vector3 eye, Vector3 way) => shape.Meet(eye, way)?.Away ?? float.MaxValue;

    public static ShapeHit? Meet(this Shape shape, Vector3 eye, Vector3 way)
    {
        var corners = CollectionsMarshal.AsSpan((List<Vertex>)shape.Corners);
        var order = CollectionsMarshal.AsSpan((List<ushort>)shape.Order);
        var (nearest, first, right, up) = (float.MaxValue, -1, 0f, 0f);
        for (int i = 0; i + 2 < order.Length; i += 3)
        {
            Vector3 a = corners[order[i]].Position, ab = corners[order[i + 1]].Position - a, ac = corners[order[i + 2]].Position - a;
            Vector3 across = Vector3.Cross(way, ac);
            float area = Vector3.Dot(ab, across);
            if (MathF.Abs(area) < 1e-12f) continue;
            Vector3 to = eye - a;
            float u = Vector3.Dot(to, across) / area;
            if (u is < 0 or > 1) continue;
            Vector3 along = Vector3.Cross(to, ab);
            float v = Vector3.Dot(way, along) / area, away = Vector3.Dot(ac, along) / area;
            if (v >= 0 && u + v <= 1 && away > 0 && away < nearest) (nearest, first, right, up) = (away, i, u, v);
        }
        if (first < 0) return null;
        ref readonly var corner = ref corners[order[first]];
        var normal = corner.Normal * (1 - right - up) + corners[order[first + 1]].Normal * right + corners[order[first + 2]].Normal * up;
        return new(nearest, Vector3.Normalize(normal), (int)(corner.Texture.X + 0.5f));
    }
}
