using System.Numerics;

namespace Quarv.Content;

/// <summary>What snow puts on things; copies show it only while it lies.</summary>
static class SnowCaps
{
    /// <summary>Drawn like the snow on the ground.</summary>
    public static readonly Facing Snow = (Facing.Plain(0xCDD7E4) with { P3 = -0.25f }).InSnow;

    /// <summary>Lies on something with corners: thickest in its middle, round at its rim, and hanging a little over it.</summary>
    public static void Cap(this PropPen pen, float x, float y, float z, float width, float depth, float high = 0.1f)
    {
        (float In, float Up, float Light)[] rib = [(0.01f, -0.04f, 0.5f), (-0.012f, 0.22f, 0.72f), (0.02f, 0.62f, 0.92f), (0.42f, 0.94f, 1)];
        // Three points round each corner.
        const int sides = 12;
        float round = MathF.Min(0.45f * depth, 0.11f);
        pen = pen.Moved(new(x, y, z));
        pen.Soft(rib.Length, sides, At);
        pen.Quad([Flat(1), Flat(4), Flat(7), Flat(10)], Snow);

        (Vector3, float) At(int ring, int i)
        {
            var (in_, up, light) = rib[ring];
            int corner = i / 3 % 4;
            var (sin, cos) = MathF.SinCos((corner + i % 3 / 2f) * MathF.PI / 2);
            float left = round * (1 - in_) + MathF.Min(in_, 0) * -0.2f, sag = 0.12f * MathF.Sin(2.1f * (i % sides) + 7 * width);
            return (new((corner is 0 or 3 ? 1 : -1) * (width / 2 - round) + left * cos, high * (up + sag * (ring == 0 ? 1 : up)), (corner < 2 ? 1 : -1) * (depth / 2 - round) + left * sin), light);
        }
        (Vector3, Vector3, float) Flat(int i) => (At(rib.Length - 1, i).Item1, Vector3.UnitY, 1);
    }

    /// <summary>Rings one above the other, from the lowest, over which the light changes softly.</summary>
    /// <param name="at">A point and its light, by its ring and how far round it is.</param>
    static void Soft(this PropPen pen, int rings, int sides, Func<int, int, (Vector3 Place, float Light)> at)
    {
        for (int ring = 1; ring < rings; ring++)
            for (int i = 0; i < sides; i++) pen.Quad([Corner(ring - 1, i), Corner(ring - 1, i + 1), Corner(ring, i + 1), Corner(ring, i)], Snow);

        (Vector3, Vector3, float) Corner(int ring, int i)
        {
            var (place, light) = at(ring, i);
            Vector3 round = at(ring, (i + 1) % sides).Place - at(ring, (i + sides - 1) % sides).Place, up = at(Math.Min(ring + 1, rings - 1), i).Place - at(Math.Max(ring - 1, 0), i).Place,
                normal = Vector3.Cross(up, round);
            // The last ring may be a single point.
            return (place, normal.LengthSquared() < 1e-9f ? Vector3.UnitY : Vector3.Normalize(Vector3.Normalize(normal) + 0.25f * Vector3.UnitY), light);
        }
    }

    /// <summary>On a slope that falls from its edge cd at a wall to ab; there no side of it is seen.</summary>
    public static void Quilt(this PropPen pen, Vector3 a, Vector3 b, Vector3 c, Vector3 d, float high)
    {
        var up = high * Vector3.UnitY;
        pen.Quad(a + up, b + up, c + up, d + up, Snow);
        foreach (var (from, to) in (ReadOnlySpan<(Vector3, Vector3)>)[(a, b), (b, c), (d, a)]) pen.Quad(from, to, to + up, from + up, Snow);
    }

    /// <summary>A low, soft mound out of which something grows. It rises from the land so slowly that nobody sees where it begins.</summary>
    /// <param name="shade">The light in its middle.</param>
    public static void Heap(this PropPen pen, float wide, float high, float shade) =>
        pen.Mound(0, 0, wide, high, -10, (1.15f, -1.5f, 0, 1), (1, -0.12f, 0, 1), (0.8f, 0.1f, 0, 1), (0.58f, 0.36f, 0.15f, 1), (0.32f, 0.82f, 0.2f, 0.5f + 0.5f * shade), (0, 1, 0, shade));

    /// <summary>What lies over a low bush: hardly more than an uneven place in the snow, steeper towards x, and drawn out far behind by the wind.</summary>
    /// <param name="near">Lumpy, and finer.</param>
    public static void Drape(this PropPen pen, float wide, float high, float seed, bool near)
    {
        // Parts of its width and of its height. Its foot lies flat in the land, so that nobody sees where it begins.
        (float Away, float Up)[] rib = near
            ? [(2.4f, -0.5f), (2.1f, -0.08f), (1.8f, 0.07f), (1.5f, 0.2f), (1.15f, 0.42f), (0.8f, 0.68f), (0.45f, 0.9f), (0, 1)]
            : [(2.3f, -0.4f), (1.7f, 0.12f), (0.8f, 0.7f), (0, 1)];
        int sides = near ? 18 : 7;
        for (int ring = 1; ring < rib.Length; ring++)
            for (int i = 0; i < sides; i++) pen.Quad([Corner(ring - 1, i), Corner(ring - 1, i + 1), Corner(ring, i + 1), Corner(ring, i)], Snow);

        Vector3 At(int ring, int i)
        {
            float turn = i * MathF.Tau / sides;
            var (sin, cos) = MathF.SinCos(turn);
            var (part, up) = rib[ring];
            float lee = MathF.Pow(0.5f - 0.5f * cos, 2.2f), away = wide * part * float.Lerp(0.8f, 1.6f, lee) * (1 + 0.1f * MathF.Sin(2 * turn + seed)),
                lumps = near ? part * MathF.Max(0, 1.8f - part) * (0.26f * MathF.Sin(2 * turn + seed) + 0.18f * MathF.Sin(3 * turn + 2.3f * seed) + 0.1f * MathF.Sin(5 * turn + seed)) : 0;
            return new(away * cos, high * (up + (up > 0 ? lumps : 0)), away * sin);
        }
        (Vector3, Vector3, float) Corner(int ring, int i)
        {
            if (ring == rib.Length - 1 || ring == 0) return (At(ring, i), Vector3.UnitY, 1);
            var normal = Vector3.Cross(At(ring, i + 1) - At(ring, i - 1), At(ring + 1, i) - At(ring - 1, i));
            // It takes on the light of the land long before it ends there.
            return (At(ring, i), Vector3.Normalize(Vector3.Lerp(Vector3.Normalize(normal.Y < 0 ? -normal : normal), Vector3.UnitY, Math.Clamp((rib[ring].Away - 0.7f) / 1.1f, 0, 1))), 1);
        }
    }

    /// <summary>A low ring round a foot, with blue shade where it meets what stands there. It is level: a slanting one would seem to cut the foot off.</summary>
    /// <param name="x">Half the width of that.</param>
    /// <param name="z">And half its depth.</param>
    /// <param name="high">Little round what is tall and thin: seen from the road, more would hide where its shadow begins.</param>
    public static void Drift(this PropPen pen, float x, float z, float high = 0.16f, float wide = 0.36f) =>
        pen.Mound(x, z, wide, high, 16, (1, -0.07f / high, 0, 1), (0.97f, -0.03f, 0, 1), (0.76f, 0.1f, 0.2f, 1), (0.52f, 0.38f, 0.45f, 1), (0.28f, 0.76f, 0.5f, 0.95f), (0.08f, 0.98f, 0.4f, 0.74f), (-0.12f, 1.06f, 0.4f, 0.35f));

    /// <summary>What stands on several feet or lies on the ground has sunk into this: it closes over them, and is in blue shade below the thing.</summary>
    /// <param name="x">Half the width of the thing.</param>
    /// <param name="z">And half its depth.</param>
    /// <param name="shade">How dark it is there.</param>
    public static void Settle(this PropPen pen, float x, float z, float high = 0.06f, float wide = 0.4f, float shade = 1)
    {
        (float Away, float Up, float Out, float Light)[] rings = [(1, -0.8f, 0, 1), (0.97f, -0.04f, 0, 1), (0.74f, 0.12f, 0.15f, 0.98f), (0.42f, 0.55f, 0.25f, 0.84f), (0.12f, 0.92f, 0.15f, 0.62f), (-0.15f, 1, 0, 0.5f)];
        // Three points round each corner.
        const int sides = 12;
        for (int ring = 1; ring < rings.Length; ring++)
            for (int i = 0; i < sides; i++) pen.Quad([At(ring - 1, i), At(ring - 1, i + 1), At(ring, i + 1), At(ring, i)], Snow);
        pen.Quad([At(rings.Length - 1, 1), At(rings.Length - 1, 4), At(rings.Length - 1, 7), At(rings.Length - 1, 10)], Snow);

        (Vector3, Vector3, Vector2, float) At(int ring, int i)
        {
            var (part, up, out_, light) = rings[ring];
            int corner = i / 3 % 4;
            var (sin, cos) = MathF.SinCos((corner + i % 3 / 2f) * MathF.PI / 2);
            // None is quite even.
            float away = MathF.Max(wide * part * (1 + 0.2f * MathF.Sin(2.3f * (i % sides))), -MathF.Min(x, z));
            return (new((corner is 0 or 3 ? x : -x) + away * cos, high * up, (corner < 2 ? z : -z) + away * sin), Leaning(out_, cos, sin, 1 - part), Thick(1 - part), MathF.Pow(light, shade));
        }
    }

    /// <param name="sides">Less than nothing where grass lies round it.</param>
    static void Mound(this PropPen pen, float x, float z, float wide, float high, int sides, params (float Wide, float High, float Out, float Light)[] rings)
    {
        bool onLand = sides < 0;
        sides = Math.Abs(sides);
        for (int ring = 1; ring < rings.Length; ring++)
            for (int i = 0; i < sides; i++) pen.Quad([At(ring - 1, i), At(ring - 1, i + 1), At(ring, i + 1), At(ring, i)], Snow);

        (Vector3, Vector3, Vector2, float) At(int ring, int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
            var (part, up, out_, light) = rings[ring];
            // None is quite round.
            float wave = 0.16f * MathF.Sin(2 * i * MathF.Tau / sides + 0.7f), away = wide * part * (1 + wave);
            return (new((x + away) * cos, high * up, (z + away) * sin), Leaning(out_, cos, sin, rings[0].Wide - part), Thick(rings[0].Wide - part, onLand), light);
        }
    }

    /// <summary>At its rim it has the light of the ground.</summary>
    static Vector3 Leaning(float out_, float cos, float sin, float inwards) =>
        Vector3.Normalize(new Vector3(cos, 0, sin) * (out_ * Math.Clamp(1.4f * inwards - 0.25f, 0, 1)) + Vector3.UnitY);

    /// <summary>Tells the shader how far in from its rim a place on a pavement lies: there it ends in crumbs, and has the colour of the snow that people have trodden round it, or one would see a white plate.</summary>
    static Vector2 Thick(float inwards, bool onLand = false) => onLand ? default : new(1, Math.Clamp(inwards / 0.6f, 0.01f, 1));

    /// <summary>On something round: it bulges over the rim, in its own shade below, and has slid a little to one side.</summary>
    public static void Dome(this PropPen pen, float radius, float y, float high, int sides = 10)
    {
        (float Out, float Up, float Light)[] rib = sides > 9
            ? [(0.93f, -0.05f, 0.5f), (1.03f, 0.08f, 0.7f), (1.05f, 0.3f, 0.86f), (0.95f, 0.58f, 0.96f), (0.72f, 0.82f, 1), (0.38f, 0.96f, 1), (0, 1, 1)]
            : [(0.98f, 0, 0.6f), (1.02f, 0.36f, 0.88f), (0.66f, 0.86f, 1), (0, 1, 1)];
        pen.Soft(rib.Length, sides, (ring, i) =>
        {
            var (out_, up, light) = rib[ring];
            float turn = i % sides * MathF.Tau / sides, away = radius * out_ * (1 + 0.03f * MathF.Sin(2 * turn + 1) + 0.02f * MathF.Sin(3 * turn + 60 * radius)), slid = 0.09f * radius * up;
            var (sin, cos) = MathF.SinCos(turn);
            return (new(away * cos + slid, y + high * (up + (ring < 2 ? 0.05f * MathF.Sin(3 * turn) : 0)), away * sin - 0.6f * slid), light);
        });
    }

    /// <summary>Lies along the clipped top of a hedge, a metre of it along z: one soft cushion, whose rim hangs over the leaves.</summary>
    /// <param name="pieces">Along it.</param>
    public static void Cushion(this PropPen pen, int pieces)
    {
        const float half = 0.5f, low = 0.76f, high = 0.95f;
        // How far in from its widest part, how far up, and the light there: towards both sides it lies in its own blue shade, which parts it from snow behind.
        (float In, float Up, float Light)[] rib = pieces > 2
            ? [(0.2f, 0.02f, 0.35f), (0.05f, -0.04f, 0.48f), (0, 0.18f, 0.62f), (0.02f, 0.5f, 0.7f), (0.08f, 0.78f, 0.72f), (0.2f, 0.94f, 0.8f), (0.36f, 0.99f, 0.94f), (half, 1, 1)]
            : [(0.12f, 0, 0.45f), (0, 0.2f, 0.62f), (0.06f, 0.75f, 0.72f), (0.22f, 0.96f, 0.84f), (half, 1, 1)];
        int top = rib.Length - 1, points = 2 * rib.Length - 1;
        pen.Blanket(pieces, points, At);
        // It rolls over both ends; where a next piece goes on, that hides this.
        int parts = pieces > 2 ? 3 : 1;
        foreach (int end in (ReadOnlySpan<int>)[-1, 1])
            for (int i = 0; i < parts; i++)
                for (int k = 1; k < points; k++)
                {
                    var (a, b) = end > 0 ? (i + 1, i) : (i, i + 1);
                    pen.Quad([Round(end, a, k), Round(end, b, k), Round(end, b, k - 1), Round(end, a, k - 1)], Snow);
                }

        (Vector3 Place, float Light) At(int row, int k)
        {
            int side = k > top ? -1 : 1;
            var (in_, up, light) = rib[side < 0 ? points - 1 - k : k];
            // Nowhere quite level or straight, but alike at both ends, so that pieces fit each other either way round.
            float turn = MathF.Tau * row / pieces, wave = 0.035f * (MathF.Cos(turn) - MathF.Cos(2 * turn)), sway = 0.055f * side * MathF.Sin(turn) * MathF.Sin(2 * turn);
            return (new(side * (half - in_ + (k == top ? 0 : sway)), low + (high - low + wave) * up + sway * (1 - up), (float)row / pieces - 0.5f), light);
        }
        (Vector3, Vector3, float) Round(int end, int i, int k)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 2 / parts);
            var (place, light) = At(0, k);
            return (new(place.X * (0.8f + 0.2f * cos), low + (place.Y - low) * cos, end * (0.5f + 0.06f * sin)),
                Vector3.Normalize(new(place.X * MathF.Max(0, MathF.Abs(place.X) / half - 0.7f), 0.1f + cos, end * sin)), float.Lerp(0.45f, light, cos));
        }
    }

    /// <summary>Lies on one bough of a flat crown: low and uneven, thin at its rim, where twigs stick out of it.</summary>
    /// <param name="outwards">There it hangs down over the bough; on the other side one would see it from below.</param>
    public static void Pillow(this PropPen pen, float wide, float high, Vector2 outwards, float seed, int sides)
    {
        // Hollow, and dark within: whoever looks up between the leaves sees more of them, and neither snow nor sky.
        var within = Facing.Plain(0x48542C).InSnow;
        (float Away, float Up, float Out, float Light)[] rib = sides > 9
            ? [(0, 0.7f, 0, 0.5f), (1, -0.12f, 0.9f, 0.5f), (0.86f, 0.2f, 0.8f, 0.68f), (0.62f, 0.6f, 0.5f, 0.84f), (0.32f, 0.9f, 0.25f, 0.96f), (0, 1, 0, 1)]
            : sides > 4 ? [(0, 0.7f, 0, 0.5f), (1, -0.12f, 0.9f, 0.54f), (0.66f, 0.55f, 0.5f, 0.82f), (0, 1, 0, 1)]
            : [(1.05f, -0.3f, 0.8f, 0.62f), (0, 1, 0, 1)];
        for (int ring = 1; ring < rib.Length; ring++)
            for (int i = 0; i < sides; i++) pen.Quad([At(ring - 1, i), At(ring - 1, i + 1), At(ring, i + 1), At(ring, i)], ring == 1 && sides > 4 ? within : Snow);

        (Vector3, Vector3, float) At(int ring, int i)
        {
            var (part, up, out_, light) = rib[ring];
            float turn = i * MathF.Tau / sides,
                wave = MathF.Sin(2 * turn + seed) + 0.8f * MathF.Sin(3 * turn + 2.3f * seed) + 0.6f * MathF.Sin(5 * turn + 1.7f * seed);
            var (sin, cos) = MathF.SinCos(turn);
            // Its rim runs out between the twigs, on a small one no farther than that is wide.
            float frayed = sides > 4 && part == 1 ? 0.5f + 0.5f * MathF.Sin(2.3f * (i % sides) + seed) : 0,
                away = wide * part * (1 + 0.08f * part * wave - 0.2f * frayed),
                hangs = MathF.Min(wide * wide / 0.56f, 1) * (part * part * (0.16f + 0.25f * (cos * outwards.X + sin * outwards.Y)) - 0.22f * frayed);
            return (new(away * cos, high * (up + 0.16f * part * wave) - hangs, away * sin), Vector3.Normalize(new(out_ * cos, 1 - 0.5f * part, out_ * sin)), light);
        }
    }

    /// <summary>How far it hangs over, from end to end; both ends are alike.</summary>
    static readonly float[] hangs = [0.35f, 0.42f, 0.2f, 0.5f, 0.95f, 0.8f, 0.3f, 0.1f, 0.6f, 0.42f, 0.35f];

    /// <summary>A low rise round the foot of a hedge along z, a metre of it. It begins flat in the land, and nowhere ends in an edge.</summary>
    public static void Bank(this PropPen pen)
    {
        (float Away, float Up, float Lean, float Light)[] rings = [(0.72f, -0.06f, 0, 1), (0.56f, 0, 0.03f, 1), (0.4f, 0.035f, 0.12f, 1), (0.24f, 0.085f, 0.18f, 0.97f), (0.08f, 0.12f, 0.12f, 0.9f), (-0.1f, 0.13f, 0, 0.82f)];
        // Three points round each corner. Where a next piece goes on, its own bank hides the end.
        const int sides = 12;
        for (int ring = 1; ring < rings.Length; ring++)
            for (int i = 0; i < sides; i++) pen.Quad([At(ring - 1, i), At(ring - 1, i + 1), At(ring, i + 1), At(ring, i)], Snow);

        (Vector3, Vector3, float) At(int ring, int i)
        {
            var (away, up, lean, light) = rings[ring];
            int corner = i / 3 % 4;
            var (sin, cos) = MathF.SinCos((corner + i % 3 / 2f) * MathF.PI / 2);
            // Copies are stretched.
            return (new((corner is 0 or 3 ? 0.36f : -0.36f) + away * cos, up, (corner < 2 ? 0.5f : -0.5f) + 0.5f * away * sin), Vector3.Normalize(new(lean * cos, 1, lean * sin)), light);
        }
    }

    /// <summary>Along the eaves of a roof one sees how thick it lies: a blunt edge that hangs over here and there, and runs up into the snow of the roof.</summary>
    public static readonly PropKind Eaves = new("snow on eaves", Prop.Parts(new Form(130, pen =>
    {
        (float Out, float Up, float Light)[] rib = [(-0.02f, -0.03f, 0.92f), (0.06f, -0.04f, 0.95f), (0.08f, 0.03f, 0.98f), (0.06f, 0.09f, 1), (-0.01f, 0.125f, 1), (-0.18f, 0.175f, 1), (-0.6f, 0.2f, 1)];
        pen.Blanket(10, rib.Length, (row, k) =>
        {
            var (out_, up, light) = rib[k];
            float sag = k < 4 ? hangs[row] - 0.35f : 0;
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

    /// <summary>Rolls over the top of a row along z, a metre of it.</summary>
    public static void Roll(this PropPen pen, float half, float low, float high)
    {
        const int parts = 6;
        const float reach = 0.52f;
        Vector3 At(int i, float z)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / parts);
            return new(half * cos, low + (high - low) * MathF.Sqrt(MathF.Max(0, sin)), z);
        }
        for (int i = 0; i < parts; i++)
            pen.Quad(At(i + 1, reach), At(i + 1, -reach), At(i, -reach), At(i, reach), p => new(p.X / half, 0.25f + (p.Y - low) / (high - low), 0), Snow, default);
        // On a slope the next piece stands a little higher: no shade shall show there.
        for (int i = 1; i <= parts / 2; i++)
            foreach (float end in (ReadOnlySpan<float>)[-reach, reach])
            {
                Vector3 a = At(i - 1, end), b = At(i, end), c = At(parts - i, end), d = At(parts - i + 1, end);
                if (end > 0) (a, b, c, d) = (d, c, b, a);
                pen.Quad(b, c, d, a, _ => Vector3.UnitY, Snow, default);
            }
    }
}
