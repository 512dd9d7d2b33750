using System.Numerics;

namespace Quarv.Engine;

/// <summary>Shapes as distances: negative inside, metres outside. They melt into each other, which makes soft bodies.</summary>
public static class Distances
{
    public static float Cone(Vector3 p, Vector3 a, Vector3 b, float atA, float atB)
    {
        var along = b - a;
        float t = Math.Clamp(Vector3.Dot(p - a, along) / along.LengthSquared(), 0, 1);
        return Vector3.Distance(p, a + along * t) - float.Lerp(atA, atB, t);
    }

    public static float Ball(Vector3 p, Vector3 middle, Vector3 radii)
    {
        var q = (p - middle) / radii;
        float outer = q.Length(), slope = (q / radii).Length();
        return slope < 1e-6f ? -MathF.Min(radii.X, MathF.Min(radii.Y, radii.Z)) : outer * (outer - 1) / slope;
    }

    /// <summary>An upright tube with an oval outline.</summary>
    public static float Oval(float x, float z, float width, float depth)
    {
        float outer = MathF.Sqrt(x * x / (width * width) + z * z / (depth * depth));
        float slope = MathF.Sqrt(x * x / (width * width * width * width) + z * z / (depth * depth * depth * depth));
        return slope < 1e-6f ? -MathF.Min(width, depth) : outer * (outer - 1) / slope;
    }

    public static float Box(Vector3 p, Vector3 middle, Vector3 half, float round)
    {
        var q = Vector3.Abs(p - middle) - half + new Vector3(round);
        return Vector3.Max(q, Vector3.Zero).Length() + MathF.Min(MathF.Max(q.X, MathF.Max(q.Y, q.Z)), 0) - round;
    }

    public static float Join(float a, float b, float soft)
    {
        float h = MathF.Max(soft - MathF.Abs(a - b), 0) / soft;
        return MathF.Min(a, b) - h * h * soft * 0.25f;
    }

    /// <summary>What lies in both; the edge between them is rounded.</summary>
    public static float Both(float a, float b, float soft) => -Join(-a, -b, soft);

    public static float Step(float from, float to, float x)
    {
        float t = Math.Clamp((x - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }
}
