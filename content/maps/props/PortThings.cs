/*
 * Builds props for harbour and beach, several of them in more than one form: detail near by, then
 * plain boxes and lathes for the distance. Prop.Parts runs the drawing code while the static
 * fields are being set, so the colours must stand above the props and All below them. The private
 * Boat makes a kind with a near and a far form, and its near form calls the public Boat, which
 * draws with a given pen and paint. Sunshade calls Lounger once for each side, with a moved pen.
 */
using System.Numerics;

namespace Quarv.Content;

/// <summary>Containers, boats, and what lies on beaches.</summary>
static class PortThings
{
    static readonly Facing Paint = Facing.Plain(0xFFFFFF, 0.1f).Tinted, Dark = Facing.Plain(0xC8C8C8).Tinted, White = Facing.Plain(0xF7F6F2), Cream = Facing.Plain(0xEEE6D6),
        Wood = Facing.Plain(0xC9A877), Glass = Facing.Plain(0x1B262E, 0.7f), Metal = Facing.Plain(0xDADCDC, 0.3f);

    /// <summary>Its long side lies along x.</summary>
    public static readonly PropKind Container = new("container", Prop.Parts(new Form(70, pen =>
    {
        pen.Box(0, 0, 0, 12.2f, 2.59f, 2.44f, Paint);
        // The ribs are 2.52 deep round a body of 2.44, so one box stands out 4 cm on both long
        // sides.
        for (float rib = -5.8f; rib < 6; rib += 0.6f) pen.Box(rib, 0.15f, 0, 0.3f, 2.3f, 2.52f, Dark);
        foreach (float z in (ReadOnlySpan<float>)[-0.6f, 0.6f]) pen.Box(6.11f, 0.2f, z, 0.04f, 2.2f, 0.08f, Metal);
    }), new Form(280, pen =>
    {
        pen.Box(0, 0, 0, 12.2f, 2.59f, 2.44f, Paint);
        // Its waves in broad stripes, and the bars of its doors: from here single ones would flicker.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            var face = pen.Turned(side > 0 ? 0 : MathF.PI);
            // Lies 3 cm outside the wall at -1.22; the half turn of the pen lays the same stripes
            // on the other side. The last begins at 5.48 and ends at 6.08, short of the corner at
            // 6.1.
            for (float x = -5.5f; x < 5.6f; x += 1.22f) face.Quad(new(x, 0.16f, -1.25f), new(x + 0.6f, 0.16f, -1.25f), new(x + 0.6f, 2.44f, -1.25f), new(x, 2.44f, -1.25f), Dark);
        }
        foreach (float z in (ReadOnlySpan<float>)[-0.6f, 0.6f]) pen.Box(6.12f, 0.2f, z, 0.05f, 2.2f, 0.12f, Metal);
    }), new Form(900, pen => pen.Box(0, 0, 0, 12.2f, 2.59f, 2.44f, Paint)))) { Size = new(12.2f, 2.59f, 2.44f) };

    public static readonly PropKind Launch = Boat("launch", 3.4f, false), Yacht = Boat("yacht", 4.4f, true), Trawler = Boat("fishing boat", 5.4f, false, true);

    /// <summary>
    /// The halo is added once beside the parts of both forms, and its default reach of 1500 ends
    /// with the far form. It sits at 3.6, the middle of the lamp box from 3.4 to 3.8, so move the
    /// two together.
    /// </summary>
    public static readonly PropKind Buoy = new("buoy", [.. Prop.Parts(new Form(300, pen =>
    {
        pen.Lathe(0, 0, 14, Paint, (1.1f, -0.4f), (1.3f, 0.1f), (1.3f, 0.7f), (1, 0.9f), (0, 0.92f));
        for (int i = 0; i < 4; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 4);
            pen.Bar(new(0.8f * c, 0.9f, 0.8f * s), new(0.25f * c, 3.4f, 0.25f * s), 0.1f, Paint);
        }
        pen.Lathe(0, 0, 10, Paint, (0.5f, 2.2f), (0.38f, 3.2f), (0, 3.25f));
        pen.Box(0, 3.4f, 0, 0.3f, 0.4f, 0.3f, Facing.Plain(0xFFE8C0, 0, 5), bottom: true);
    }), new Form(1500, pen =>
    {
        pen.Lathe(0, 0, 6, Paint, (1.3f, -0.2f), (1.2f, 0.9f), (0.5f, 1));
        pen.Box(0, 1, 0, 0.9f, 2.4f, 0.9f, Paint, 0.4f, 0.4f);
    })), Prop.Halo(new(0, 3.6f, 0))]);

    public static readonly PropKind Sunshade = new("sunshade", Prop.PutAway(new Form(90, pen =>
    {
        pen.Lathe(0, 0, 6, Wood, (0.04f, -0.3f), (0.04f, 2.62f), (0, 2.66f));
        pen.Lathe(0, 0, 10, Dark, (0.3f, -0.3f), (0.3f, 0.06f), (0.05f, 0.1f));
        // Eight gores in two shades over ribs, with a hem that hangs down.
        const int gores = 8;
        for (int i = 0; i < gores; i++)
        {
            // Cloth, lining and ribs take InDry, pole and foot do not; a new piece of the open
            // shade must follow the cloth.
            var cloth = (i % 2 == 0 ? Paint : Cream).InDry;
            (float Radius, float Height)[] arch = [(1.72f, 1.78f), (1.7f, 1.95f), (1.2f, 2.22f), (0.6f, 2.42f), (0.04f, 2.52f)];
            for (int k = 1; k < arch.Length; k++)
            {
                // Four corners between two edges of the gore and two points of the arch; k = 1
                // gives the hem, from 1.78 up to 1.95. The lining hangs 2.5 cm lower with its
                // corners the other way round, so that it shows from below.
                Vector3 a = Gore(i, arch[k - 1]), b = Gore(i + 1, arch[k - 1]), c = Gore(i + 1, arch[k]), d = Gore(i, arch[k]), under = new(0, 0.025f, 0);
                pen.Quad(b, a, d, c, cloth);
                pen.Quad(a - under, b - under, c - under, d - under, Dark.InDry);
            }
            pen.Bar(new(0, 1.9f, 0), Gore(i, (1.25f, 2.14f)), 0.022f, Wood.InDry);
        }
        pen.Furled(0, 2.6f);
        foreach (float x in (ReadOnlySpan<float>)[-1, 1]) Lounger(pen.Moved(new(x, 0, 0)));

        // Angles start at +z. Edge 8 falls on edge 0 and closes the round.
        static Vector3 Gore(int edge, (float Radius, float Height) at) =>
            new(at.Radius * MathF.Sin(edge * MathF.Tau / gores), at.Height, at.Radius * MathF.Cos(edge * MathF.Tau / gores));
    }), new Form(420, pen =>
    {
        pen.Lathe(0, 0, 6, Paint.InDry, (1.7f, 1.8f), (1.7f, 1.95f), (0, 2.5f));
        pen.Furled(0, 2.6f, 4);
        pen.Bar(Vector3.Zero, new(0, 2, 0), 0.1f, Wood);
        foreach (float x in (ReadOnlySpan<float>)[-1, 1]) pen.Box(x, 0, 0, 0.7f, 0.36f, 1.9f, Cream);
    }))) { Size = new(2.7f, 2.2f, 2.4f), Mass = 14, Yields = 5, Feet = [(0, 0, 0.55f, 0.55f), (-1, 0, 0.52f, 1.2f), (1, 0, 0.52f, 1.2f)] };

    /// <summary>A frame on legs that stand in the sand, a thick cushion in two parts, and a towel over its back.</summary>
    static void Lounger(PropPen pen)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Bar(new(side * 0.32f, 0.25f, 0.92f), new(side * 0.32f, 0.25f, -0.95f), 0.06f, Wood);
            foreach (float z in (ReadOnlySpan<float>)[-0.7f, 0.7f]) pen.Bar(new(side * 0.32f, -0.35f, z), new(side * 0.32f, 0.25f, z), 0.06f, Wood);
            pen.Bar(new(side * 0.32f, 0.25f, -0.85f), new(side * 0.32f, 0.62f, -0.78f), 0.04f, Wood);
        }
        pen.Box(0, 0.27f, 0.28f, 0.66f, 0.11f, 1.3f, Cream, 0.95f, 0.97f, bottom: true);
        Plank(-0.33f, 0.33f, 0.12f, Cream);
        // The towel starts from the same underside as the cushion but is 0.145 thick against 0.12,
        // so it comes out 2.5 cm above it.
        Plank(-0.24f, 0.24f, 0.145f, Paint);

        // The back rises towards -z.
        void Plank(float left, float right, float thick, Facing s)
        {
            // up is square to the slope: the back runs by (0.49, -0.64) in y and z, and its
            // product with (0.64, 0.49) is 0. Normalizing first makes thick a true thickness.
            Vector3 low = new(0, 0.27f, -0.36f), high = new(0, 0.76f, -1), up = Vector3.Normalize(new(0, 0.64f, 0.49f)) * thick, l = new(left, 0, 0), r = new(right, 0, 0);
            pen.Quad(low + up + r, low + up + l, high + up + l, high + up + r, s);
            pen.Quad(low + l, low + r, high + r, high + l, s);
            pen.Quad(high + l, high + r, high + up + r, high + up + l, s);
            pen.Quad(low + r, low + l, low + up + l, low + up + r, s);
            pen.Quad(low + l, high + l, high + up + l, low + up + l, s);
            pen.Quad(high + r, low + r, low + up + r, high + up + r, s);
        }
    }

    public static readonly PropKind Pallets = new("pallets", Prop.Parts(new Form(120, pen =>
    {
        // Each layer takes 0.15, so five make the 0.75 in Size; change count and Size together.
        for (int i = 0; i < 5; i++) { pen.Box(0, i * 0.15f, 0, 1.2f, 0.03f, 1, Wood, bottom: true);
            foreach (float x in (ReadOnlySpan<float>)[-0.5f, 0, 0.5f]) pen.Box(x, i * 0.15f + 0.03f, 0, 0.1f, 0.1f, 1, Wood); }
    }))) { Size = new(1.2f, 0.75f, 1), Mass = 90 };

    public static readonly PropKind[] All = [Container, Launch, Yacht, Trawler, Buoy, Sunshade, Pallets];

    /// <summary>Floats with its bow along +z.</summary>
    static PropKind Boat(string name, float half, bool mast, bool works = false) => new(name, Prop.Parts(
        new Form(160, pen => Boat(pen, half, Paint, mast, works)), new Form(1200, pen =>
        {
            pen.Box(0, -0.2f, 0, half * 0.6f, 1, half * 1.9f, Paint, 1.1f, 1.05f);
            pen.Box(0, 0.8f, -half * 0.1f, half * 0.4f, works ? 1.8f : 0.6f, half * 0.7f, White);
            // Has the same height and place as the near form's mast, so the outline does not jump
            // when the forms change; it is only a little thicker.
            if (mast) pen.Bar(new(0, 0.7f, half * 0.2f), new(0, half * 2.6f, half * 0.2f), 0.13f, Metal);
        })));

    public static void Boat(PropPen pen, float half, Facing paint, bool mast, bool works, bool sails = false)
    {
        // Half the beam: a launch of half 3.4, so about 6.8 long, gets 1.16 and is 2.3 across.
        float wide = half * 0.34f;
        (float Z, float Wide)[] ribs = [(-1, 0.7f), (-0.6f, 0.95f), (0, 1), (0.5f, 0.78f), (0.85f, 0.32f), (1.05f, 0.02f)];
        // Each rib gives the same five points for the +x side, from the keel over the edge to the
        // middle of the deck, so that neighbours can be joined point to point. The term with r.Z
        // squared lifts the edge from 0.75 amidships to 1 at the stern.
        pen.Skin([.. ribs.Select(r => new Vector3[]
        {
            new(0, -0.3f, r.Z * half * 0.95f), new(r.Wide * wide * 0.8f, 0.1f, r.Z * half),
            new(r.Wide * wide, 0.75f + 0.25f * r.Z * r.Z, r.Z * half),
            new(r.Wide * wide * 0.85f, 0.7f + 0.25f * r.Z * r.Z, r.Z * half), new(0, 0.72f + 0.25f * r.Z * r.Z, r.Z * half),
        })], (_, k) => k < 2 ? paint : Wood);
        // Closes the stern at the first rib, which is 1.12 * wide across low down and 1.4 * wide
        // at the edge; the box grows from 1.1 to 1.1 * 1.26 = 1.39 and fits just inside.
        pen.Box(0, 0.05f, -half * 0.99f, wide * 1.1f, 0.93f, 0.05f, paint, 1.26f);
        if (works)
        {
            pen.Box(0, 0.6f, half * 0.28f, wide * 1.05f, 1.75f, half * 0.4f, White, 0.94f, 0.86f, shiftZ: -0.1f);
            // A little wider than the house, so the glass shows at its sides; the white posts then
            // stand out over it.
            pen.Box(0, 1.5f, half * 0.28f - 0.03f, wide * 1.06f, 0.55f, half * 0.385f, Glass, 0.98f, 0.95f);
            foreach (int x in (ReadOnlySpan<int>)[-1, 1])
                foreach (int z in (ReadOnlySpan<int>)[-1, 0, 1]) pen.Box(x * wide * 0.51f, 1.4f, half * (0.28f + 0.17f * z), 0.12f, 0.75f, 0.16f, White);
            pen.Box(0, 2.3f, half * 0.26f, wide * 1.2f, 0.12f, half * 0.46f, paint, bottom: true);
            pen.Box(0, 0.65f, -half * 0.12f, wide * 0.8f, 0.5f, half * 0.2f, Wood);
            pen.Box(0, 0.6f, -half * 0.72f, wide * 1.1f, 0.42f, half * 0.16f, Facing.Plain(0x3E7A6A));
            pen.Bar(new(0, 0.7f, -half * 0.4f), new(0, 4.4f, -half * 0.35f), 0.12f, Metal);
            pen.Bar(new(0, 4.2f, -half * 0.36f), new(0, 2.4f, -half * 1.1f), 0.08f, Metal);
        }
        else
        {
            pen.Box(0, 0.7f, -half * 0.05f, wide * 1.1f, 0.6f, half * 0.8f, White, 0.85f, 0.75f);
            pen.Box(0, 0.85f, -half * 0.05f, wide * 1.12f, 0.22f, half * 0.72f, Glass, 0.96f, 0.96f);
        }
        if (!mast) return;
        float top = half * 2.6f;
        pen.Bar(new(0, 0.7f, half * 0.2f), new(0, top, half * 0.2f), 0.11f, Metal);
        // Furled on its boom.
        if (!sails) pen.Bar(new(0, 1.6f, half * 0.2f), new(0, 1.6f, -half * 0.8f), 0.2f, Facing.Plain(0x2F4B6E));
    }
}
