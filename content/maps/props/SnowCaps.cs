using System.Numerics;

namespace Quarv.Content;

/// <summary>What snow puts on things; copies show it only while it lies.</summary>
static class SnowCaps
{
    /// <summary>As light as the snow on the ground where that stands upright.</summary>
    public static readonly Facing Snow = Facing.Plain(0xCDD7E4).InSnow;

    /// <summary>A slab with a rounded top.</summary>
    public static void Cap(this PropPen pen, float x, float y, float z, float width, float depth, float high = 0.1f)
    {
        pen.Box(x, y, z, width, 0.55f * high, depth, Snow, 0.98f, 0.96f);
        pen.Box(x, y + 0.55f * high, z, width * 0.98f, 0.45f * high, depth * 0.96f, Snow, 1 - 0.5f * high / width, 1 - 0.8f * high / depth);
    }

    /// <summary>On a slope that falls from its edge cd at a wall to ab; there no side of it is seen.</summary>
    public static void Quilt(this PropPen pen, Vector3 a, Vector3 b, Vector3 c, Vector3 d, float high)
    {
        var up = high * Vector3.UnitY;
        pen.Quad(a + up, b + up, c + up, d + up, Snow);
        foreach (var (from, to) in (ReadOnlySpan<(Vector3, Vector3)>)[(a, b), (b, c), (d, a)]) pen.Quad(from, to, to + up, from + up, Snow);
    }

    /// <summary>A low, soft mound round a foot, or over what lies buried.</summary>
    public static void Heap(this PropPen pen, float wide, float high)
    {
        const int sides = 10;
        (float Wide, float High, float Out)[] rings = [(1.15f, -0.6f, 0), (1, 0.04f, 0.1f), (0.72f, 0.42f, 0.4f), (0.38f, 0.86f, 0.35f), (0, 1, 0)];
        for (int ring = 1; ring < rings.Length; ring++)
            for (int i = 0; i < sides; i++) pen.Quad([At(ring - 1, i), At(ring - 1, i + 1), At(ring, i + 1), At(ring, i)], Snow);

        (Vector3, Vector3, float) At(int ring, int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
            var (part, up, out_) = rings[ring];
            float away = wide * part * (1 + 0.16f * MathF.Sin(2 * i * MathF.Tau / sides + 0.7f));
            return (new(away * cos, high * up, away * sin), Vector3.Normalize(new(out_ * cos, 1, out_ * sin)), 1);
        }
    }

    /// <summary>A dome on something round.</summary>
    public static void Dome(this PropPen pen, float radius, float y, float high, int sides = 10) =>
        pen.Lathe(0, 0, sides, Snow, (radius, y), (radius, y + 0.35f * high), (0.72f * radius, y + 0.82f * high), (0, y + high));

    /// <summary>The round end of a row along z, seen where no next piece goes on: half a turned body, flattened because pieces are stretched.</summary>
    /// <param name="profile">Parts of its half width, and heights.</param>
    public static void Nose(this PropPen pen, int end, float half, Facing s, params (float Wide, float Height)[] profile)
    {
        const int parts = 4;
        Vector3 At(int k, int i)
        {
            var (sin, cos) = MathF.SinCos((k + (end > 0 ? 0 : parts)) * MathF.PI / parts);
            return new(half * profile[i].Wide * cos, profile[i].Height, 0.5f * end + 0.45f * half * profile[i].Wide * sin);
        }
        for (int i = 1; i < profile.Length; i++)
            for (int k = 0; k < parts; k++)
                pen.Quad(At(k, i - 1), At(k + 1, i - 1), At(k + 1, i), At(k, i), p => new Vector3(p.X / half, 0.25f + 1.2f * (1 - profile[i].Wide), (p.Z - 0.5f * end) / (0.45f * half)), s, default);
    }

    /// <summary>Rolls over the top of a row along z, a metre of it, and hangs over its sides, here more and there less.</summary>
    /// <param name="pieces">Along it; one alone is straight.</param>
    public static void Roll(this PropPen pen, float half, float low, float high, int pieces = 1)
    {
        const int parts = 6;
        float waves = pieces > 1 ? 1 : 0;
        // The next piece goes on where this one ends.
        Vector3 At(int i, float z)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / parts);
            float hangs = waves * (0.035f * MathF.Sin(MathF.Tau * z + 2 * cos) + 0.02f * MathF.Sin(2 * MathF.Tau * z + 5 * cos));
            return new(half * cos * (1 - 0.7f * hangs), low + hangs + (high - low) * MathF.Sqrt(sin), z);
        }
        for (int k = 0; k < pieces; k++)
        {
            float from = k == 0 ? -0.52f : (float)k / pieces - 0.5f, to = k == pieces - 1 ? 0.52f : (k + 1f) / pieces - 0.5f;
            for (int i = 0; i < parts; i++)
                pen.Quad(At(i + 1, to), At(i + 1, from), At(i, from), At(i, to),
                    p => new Vector3(p.X / half, 0.25f + (p.Y - low) / (high - low), 0.35f * waves * MathF.Cos(MathF.Tau * p.Z)), Snow, default);
        }
        // On a slope the next piece stands a little higher: no shade shall show there.
        for (int i = 1; i <= parts / 2; i++)
            foreach (float end in (ReadOnlySpan<float>)[-0.52f, 0.52f])
            {
                Vector3 a = At(i - 1, end), b = At(i, end), c = At(parts - i, end), d = At(parts - i + 1, end);
                if (end > 0) (a, b, c, d) = (d, c, b, a);
                pen.Quad(b, c, d, a, _ => Vector3.UnitY, Snow, default);
            }
    }
}
