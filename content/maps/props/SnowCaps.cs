using System.Numerics;

namespace Quarv.Content;

/// <summary>What snow puts on things; copies show it only while it lies.</summary>
static class SnowCaps
{
    /// <summary>Drawn like the snow on the ground.</summary>
    public static readonly Facing Snow = (Facing.Plain(0xCDD7E4) with { P3 = -0.25f }).InSnow;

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

    /// <summary>A low, soft mound over what lies buried.</summary>
    public static void Heap(this PropPen pen, float wide, float high) =>
        pen.Mound(0, 0, wide, high, 10, (1.15f, -0.6f, 0, 1), (1, 0.04f, 0.1f, 1), (0.72f, 0.42f, 0.4f, 1), (0.38f, 0.86f, 0.35f, 1), (0, 1, 0, 1));

    /// <summary>What the wind has left round a foot: higher on one side, with blue shade where it meets what stands there.</summary>
    /// <param name="x">Half the width of that.</param>
    /// <param name="z">And half its depth.</param>
    public static void Drift(this PropPen pen, float x, float z, float high = 0.16f, float wide = 0.36f) =>
        pen.Mound(x, z, wide, high, 9, (1, -0.5f, 0.2f, 1), (0.72f, 0.14f, 0.4f, 1), (0.34f, 0.62f, 0.6f, 1), (0.1f, 1, 0.5f, 0.8f), (-0.12f, 1.1f, 0.5f, 0.35f));

    static void Mound(this PropPen pen, float x, float z, float wide, float high, int sides, params (float Wide, float High, float Out, float Light)[] rings)
    {
        for (int ring = 1; ring < rings.Length; ring++)
            for (int i = 0; i < sides; i++) pen.Quad([At(ring - 1, i), At(ring - 1, i + 1), At(ring, i + 1), At(ring, i)], Snow);

        (Vector3, Vector3, float) At(int ring, int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
            var (part, up, out_, light) = rings[ring];
            // None is quite round.
            float wave = 0.16f * MathF.Sin(2 * i * MathF.Tau / sides + 0.7f), away = wide * part * (1 + wave), lean = x > 0 && up > 0 ? 1 + 0.45f * MathF.Sin(i * MathF.Tau / sides + 0.4f) : 1;
            return (new((x + away) * cos, high * up * lean, (z + away) * sin), Vector3.Normalize(new(out_ * cos, 1, out_ * sin)), light);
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

    /// <summary>How far it sags and how high it lies on a hedge, from end to end: right, left and middle. All ends are alike, so pieces fit each other turned round, too.</summary>
    static readonly float[] right = [0.35f, 0.42f, 0.8f, 1, 0.55f, 0.12f, 0.3f, 0.78f, 0.62f, 0.42f, 0.35f], left = [0.35f, 0.42f, 0.2f, 0.5f, 0.95f, 0.8f, 0.3f, 0.1f, 0.6f, 0.42f, 0.35f],
        middle = [0.3f, 0.42f, 0.75f, 0.62f, 0.35f, 0.6f, 1, 0.85f, 0.5f, 0.42f, 0.3f];

    /// <summary>Lies thick on the top of a hedge along z, a metre of it, and sags over both its edges.</summary>
    /// <param name="pieces">Along it, 10 or a part of that.</param>
    /// <param name="ends">They are round, where no other piece goes on; else they are flat.</param>
    public static void Hood(this PropPen pen, float half, float edge, float high, int pieces, bool ends)
    {
        // Parts of its half width and of its height, and the light there. It overhangs, with shade beneath its lip.
        (float Wide, float Up, float Light)[] rib = [(0.84f, 0.06f, 0.42f), (1, 0, 0.74f), (1.1f, 0.26f, 0.93f), (1.02f, 0.6f, 1), (0.66f, 0.9f, 1), (0, 1, 1)];
        int top = rib.Length - 1, points = 2 * rib.Length - 1;
        (Vector3, float) At(int row, int k)
        {
            int i = row * (right.Length - 1) / pieces;
            var (wide, up, light) = rib[k > top ? points - 1 - k : k];
            float sag = (k > top ? left : right)[i], low = edge - 0.2f * sag, crest = high + 0.13f * (middle[i] - 0.3f);
            return (new(half * wide * (0.95f + 0.12f * sag) * (k > top ? -1 : 1), low + up * (crest - low), (float)row / pieces - 0.5f), light);
        }
        pen.Blanket(pieces, points, At);
        foreach (int end in (ReadOnlySpan<int>)[-1, 1])
        {
            if (ends) pen.Nose(end, half, Snow, [.. Enumerable.Range(0, rib.Length).Select(k => (At(0, k).Item1.X / half, At(0, k).Item1.Y))]);
            else
                for (int k = 1; k <= top; k++)
                {
                    Vector3 Rim(int i) => At(end > 0 ? pieces : 0, i).Item1;
                    Vector3 a = Rim(k - 1), b = Rim(k), c = Rim(points - 1 - k), d = Rim(points - k);
                    if (end > 0) (a, b, c, d) = (d, c, b, a);
                    pen.Quad(b, c, d, a, _ => new(0, 0.6f, end), Snow, default);
                }
        }
    }

    /// <summary>Lies against both sides of a row along z and round its ends, now more and now less.</summary>
    public static void Banked(this PropPen pen, float half, float high, int pieces, bool ends)
    {
        (float Out, float Up, float Light)[] rib = [(0.62f, -0.3f, 1), (0.4f, 0.1f, 1), (0.17f, 0.5f, 0.97f), (-0.04f, 1, 0.8f)];
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            (Vector3, float) At(int row, int k)
            {
                int i = row * (right.Length - 1) / pieces;
                var (out_, up, light) = rib[side > 0 ? k : rib.Length - 1 - k];
                float more = (side > 0 ? left : right)[i];
                return (new(side * (half + out_ * (0.75f + 0.5f * more)), high * up * (0.65f + 0.7f * more), (float)row / pieces - 0.5f), light);
            }
            pen.Blanket(pieces, rib.Length, At);
            if (ends) pen.Nose(side, half, Snow, [.. rib.Select(r => (1 + r.Out * 0.92f / half, high * r.Up * 0.89f))]);
        }
    }

    /// <summary>A mound round each foot in a row along z, with a hollow of shade where it stands.</summary>
    public static void Mounds(this PropPen pen, int feet, float stretched)
    {
        (float Out, float Up)[] rib = [(1, -0.6f), (0.62f, 0.3f), (0.22f, 1), (0, 0.85f), (-0.22f, 1), (-0.62f, 0.3f), (-1, -0.6f)];
        (Vector3, float) At(int row, int k)
        {
            bool foot = row % 2 == 1;
            return (new(rib[k].Out * (foot ? 0.85f : 0.6f), rib[k].Up * (foot ? 0.24f : 0.12f), 0.5f * row / feet - 0.5f), k == 3 && foot ? 0.35f : 1);
        }
        pen.Blanket(2 * feet, rib.Length, At, stretched);
        // It runs out softly, and beneath the next piece if there is one.
        foreach (int end in (ReadOnlySpan<int>)[-1, 1])
            pen.Quad(new(0.6f * end, -0.12f, 0.5f * end), new(0, -0.12f, 0.5f * end + 0.6f * end / stretched), new(-0.6f * end, -0.12f, 0.5f * end), new(0, 0.12f, 0.5f * end), p => new(p.X, 1, 0), Snow, default);
    }

    /// <summary>Along the eaves of a roof: it lies thick, and rolls over them.</summary>
    public static readonly PropKind Eaves = new("snow on eaves", Prop.Parts(new Form(130, pen =>
    {
        (float Out, float Up, float Light)[] rib = [(-0.02f, -0.05f, 0.75f), (0.12f, -0.07f, 0.86f), (0.21f, 0.05f, 1), (0.17f, 0.17f, 1), (0.02f, 0.25f, 1), (-0.3f, 0.31f, 1), (-0.8f, 0.16f, 1)];
        pen.Blanket(10, rib.Length, (row, k) =>
        {
            var (out_, up, light) = rib[k];
            float sag = k < 4 ? left[row] - 0.35f : 0;
            return (new(out_ + 0.06f * sag, up - 0.13f * sag, row / 10f - 0.5f), light);
        }, 5);
    })));

    /// <summary>A soft surface that goes on in the next piece of a row along z.</summary>
    /// <param name="at">A point and its light, by how far it is along and then across, from right to left.</param>
    /// <param name="stretched">How long the piece becomes.</param>
    static void Blanket(this PropPen pen, int pieces, int points, Func<int, int, (Vector3 Place, float Light)> at, float stretched = 2)
    {
        (Vector3, Vector3, float) Corner(int row, int k)
        {
            var (place, light) = at(row, k);
            Vector3 before = row > 0 ? at(row - 1, k).Place : at(pieces - 1, k).Place - Vector3.UnitZ, after = row < pieces ? at(row + 1, k).Place : at(1, k).Place + Vector3.UnitZ,
                across = at(row, Math.Max(k - 1, 0)).Place - at(row, Math.Min(k + 1, points - 1)).Place;
            return (place, Vector3.Normalize(Vector3.Cross((after - before) * new Vector3(1, 1, stretched), across)), light);
        }
        for (int row = 0; row < pieces; row++)
            for (int k = 1; k < points; k++) pen.Quad([Corner(row + 1, k), Corner(row, k), Corner(row, k - 1), Corner(row + 1, k - 1)], Snow);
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
