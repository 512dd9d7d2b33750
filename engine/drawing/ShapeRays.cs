using System.Numerics;

namespace Quarv.Engine;

public static class ShapeRays
{
    /// <summary>How far a line of sight runs until it meets the shape, in the shape's own space; the greatest number if it misses.</summary>
    public static float Away(this Shape shape, Vector3 eye, Vector3 way)
    {
        float nearest = float.MaxValue;
        for (int i = 0; i < shape.Order.Count; i += 3)
        {
            Vector3 a = shape.Corners[shape.Order[i]].Position, ab = shape.Corners[shape.Order[i + 1]].Position - a,
                ac = shape.Corners[shape.Order[i + 2]].Position - a;
            Vector3 across = Vector3.Cross(way, ac);
            float area = Vector3.Dot(ab, across);
            if (MathF.Abs(area) < 1e-12f) continue;
            Vector3 to = eye - a, along = Vector3.Cross(to, ab);
            float u = Vector3.Dot(to, across) / area, v = Vector3.Dot(way, along) / area, away = Vector3.Dot(ac, along) / area;
            if (u >= 0 && v >= 0 && u + v <= 1 && away > 0) nearest = MathF.Min(nearest, away);
        }
        return nearest;
    }
}
