using System.Numerics;

namespace Quarv.Engine;

/// <summary>Small closed parts: boxes with soft edges and turned shapes.</summary>
public static class Solids
{
    /// <summary>A box of 44 triangles whose edges are cut and shaded round.</summary>
    public static Patch Box(Vector3 centre, Vector3 size, float round, Matrix4x4? turn = null)
    {
        var half = size / 2;
        round = MathF.Min(round, MathF.Min(half.X, MathF.Min(half.Y, half.Z)) * 0.95f);
        var patch = new Patch();
        Vector3 Corner(int i, int axis)
        {
            var p = new Vector3((i & 1) * 2 - 1, (i >> 1 & 1) * 2 - 1, (i >> 2 & 1) * 2 - 1) * (half - new Vector3(round));
            p[axis] += MathF.Sign(p[axis]) * round;
            return p;
        }
        void Face(params ReadOnlySpan<Vector3> p)
        {
            var points = new SurfacePoint[p.Length];
            for (int i = 0; i < p.Length; i++)
            {
                var inner = Vector3.Clamp(p[i], -half + new Vector3(round), half - new Vector3(round));
                points[i] = new(p[i], Vector3.Normalize(p[i] - inner + p[i] * 1e-4f));
            }
            bool outward = Vector3.Dot(Vector3.Cross(p[1] - p[0], p[2] - p[0]), p[0] + p[1] + p[2]) > 0;
            if (!outward) Array.Reverse(points);
            if (p.Length == 3) patch.Add(points[0], points[1], points[2]);
            else patch.Quad(points[0], points[1], points[2], points[3]);
        }
        for (int axis = 0; axis < 3; axis++)
        {
            int u = 1 << (axis + 1) % 3, v = 1 << (axis + 2) % 3, w = 1 << axis;
            foreach (int side in (int[])[0, w])
                Face(Corner(side, axis), Corner(side | u, axis), Corner(side | u | v, axis), Corner(side | v, axis));
            foreach (int edge in (int[])[0, u, v, u | v])
                Face(Corner(edge, (axis + 1) % 3), Corner(edge | w, (axis + 1) % 3), Corner(edge | w, (axis + 2) % 3), Corner(edge, (axis + 2) % 3));
        }
        for (int i = 0; i < 8; i++) Face(Corner(i, 0), Corner(i, 1), Corner(i, 2));
        return patch.Turned((turn ?? Matrix4x4.Identity) * Matrix4x4.CreateTranslation(centre));
    }

    /// <summary>A pebble: a ball pulled towards a box. Square 2 is round, 5 is nearly a box.</summary>
    public static Patch Pebble(Vector3 centre, Vector3 size, float square, int around = 12, int rings = 6, Matrix4x4? turn = null)
    {
        var patch = new Patch();
        var matrix = (turn ?? Matrix4x4.Identity) * Matrix4x4.CreateTranslation(centre);
        static float Bend(float v, float power) => MathF.Sign(v) * MathF.Pow(MathF.Abs(v), power);
        SurfacePoint At(int i, int k)
        {
            var (sinA, cosA) = MathF.SinCos((i + 0.5f) * MathF.Tau / around);
            var (sinB, cosB) = MathF.SinCos((k / (float)rings - 0.5f) * MathF.PI);
            float e = 2 / square, n = 2 - e;
            var place = new Vector3(Bend(cosB, e) * Bend(cosA, e), Bend(sinB, e), Bend(cosB, e) * Bend(sinA, e)) * size / 2;
            var normal = new Vector3(Bend(cosB, n) * Bend(cosA, n), Bend(sinB, n), Bend(cosB, n) * Bend(sinA, n)) / size;
            return new(Vector3.Transform(place, matrix), Vector3.Normalize(Vector3.TransformNormal(normal, matrix)));
        }
        for (int i = 0; i < around; i++)
            for (int k = 0; k < rings; k++) patch.Quad(At(i, k), At(i, k + 1), At(i + 1, k + 1), At(i + 1, k));
        return patch;
    }

    /// <summary>Turns a profile (radius, x) round the x axis. The profile runs so that its left side is outside.</summary>
    public static Patch Lathe(int segments, bool smooth, params (float Radius, float X)[] profile)
    {
        var patch = new Patch();
        Vector2 NormalOf(int i)
        {
            var d = new Vector2(profile[i + 1].Radius - profile[i].Radius, profile[i + 1].X - profile[i].X);
            return Vector2.Normalize(new Vector2(-d.Y, d.X));
        }
        for (int i = 0; i + 1 < profile.Length; i++)
        {
            var flat = NormalOf(i);
            var n0 = smooth && i > 0 ? Vector2.Normalize(flat + NormalOf(i - 1)) : flat;
            var n1 = smooth && i + 2 < profile.Length ? Vector2.Normalize(flat + NormalOf(i + 1)) : flat;
            for (int s = 0; s < segments; s++)
            {
                SurfacePoint At(int step, int k, Vector2 n)
                {
                    var (sin, cos) = MathF.SinCos(step * MathF.Tau / segments);
                    return new(new(profile[k].X, cos * profile[k].Radius, sin * profile[k].Radius), new(n.Y, cos * n.X, sin * n.X));
                }
                patch.Quad(At(s, i, n0), At(s, i + 1, n1), At(s + 1, i + 1, n1), At(s + 1, i, n0));
            }
        }
        return patch;
    }
}
