using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What fishermen leave at the foot of a jetty.</summary>
static class HarbourThings
{
    static readonly Facing Wood = Facing.Plain(0xA88458), Dark = Facing.Plain(0x6B5540), Net = new(Matter.Lattice, Facing.Rgb(0x3F6E66)), Inside = Facing.Plain(0x8CA09C), Grey = Facing.Plain(0x9A8C78), Rope = Facing.Plain(0xC9B68C), Wire = Facing.Plain(0x55606A, 0.2f),
        Paint = Facing.Plain(0xFFFFFF, 0.1f).Tinted, White = Facing.Plain(0xF2EFE6), Cork = Facing.Plain(0xE8762E), Tar = Facing.Plain(0x3A3632),
        Shaded = Facing.Plain(0xD2D2D2, 0.1f).Tinted, Teal = Facing.Plain(0x2F5A66), Pane = Facing.Plain(0x33424A, 0.7f);

    /// <summary>Hung over a low rail to dry, its floats along the hem and a rope beside it.</summary>
    public static readonly PropKind Nets = new("nets", Prop.Parts(new Form(130, pen =>
    {
        const float half = 1.5f, tall = 1.1f;
        Rail(pen, half, tall, 0.45f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 Hem(float x) => new(x, 0.06f, side * (0.62f + 0.16f * MathF.Sin(4 * x + side)));
            Hang(pen, half, new(0, tall + 0.05f, 0.02f * side), Hem, 6);
            for (int i = 0; i < 8; i++)
                if (Hem((i - 3.5f) * 0.4f) is var at) pen.Lathe(at.X, at.Z, 6, i % 4 == 0 ? White : Cork, (0, 0), (0.08f, 0.05f), (0.08f, 0.12f), (0, 0.17f));
        }
        for (int i = 0; i < 3; i++) pen.Lathe(2.1f, 0.3f, 11, Rope, (0.34f - 0.05f * i, 0.07f * i), (0.37f - 0.05f * i, 0.035f + 0.07f * i), (0.34f - 0.05f * i, 0.07f + 0.07f * i), (0.16f, 0.07f + 0.07f * i));
    }))) { Size = new(3.2f, 1.1f, 1.2f), Mass = 60 };

    /// <summary>Fish boxes stacked on a pallet, the upper ones full of ice, and pots for lobsters beside them.</summary>
    public static readonly PropKind Boxes = new("fish boxes", Prop.Parts(
        new Form(70, pen =>
        {
            Pallet(pen);
            for (int stack = 0; stack < 3; stack++)
                for (int i = 0, high = 4 - stack; i < high; i++) FishBox(pen.Moved(new(stack * 0.74f - 0.74f, 0.14f + i * 0.25f, 0)).Turned(0.02f * ((stack + i) % 3 - 1)), (stack + i) % 3 == 0 ? White : Paint, i == high - 1);
            foreach (var (x, up) in ((float, float)[])[(-0.62f, 0), (0.2f, 0), (-0.2f, 0.42f)]) Pot(pen.Moved(new(x, up, -0.98f)));
        }),
        new Form(240, pen =>
        {
            for (int stack = 0; stack < 3; stack++) pen.Box(stack * 0.74f - 0.74f, 0, 0, 0.7f, 1.14f - 0.25f * stack, 0.48f, stack == 1 ? White : Paint);
            pen.Box(-0.2f, 0, -0.98f, 1.5f, 0.45f, 0.5f, Dark);
        }))) { Size = new(2.3f, 1, 1.8f), Mass = 70 };

    static void Pallet(PropPen pen)
    {
        foreach (float x in (ReadOnlySpan<float>)[-1.05f, 0, 1.05f]) pen.Box(x, -0.25f, 0, 0.12f, 0.34f, 0.74f, Dark);
        for (int i = 0; i < 5; i++) pen.Box(0, 0.09f, (i - 2) * 0.16f, 2.3f, 0.035f, 0.12f, i % 2 == 0 ? Wood : Grey, bottom: true);
    }

    /// <summary>Its rim stands out, and one grips it at both ends.</summary>
    static void FishBox(PropPen pen, Facing colour, bool isOpen)
    {
        pen.Box(0, 0, 0, 0.6f, 0.2f, 0.4f, colour, 1.08f, 1.08f);
        pen.Box(0, 0.19f, 0, 0.7f, 0.05f, 0.48f, colour, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Box(side * 0.318f, 0.1f, 0, 0.02f, 0.05f, 0.16f, Tar);
        if (!isOpen) return;
        pen.Box(0, 0.235f, 0, 0.6f, 0.012f, 0.38f, Facing.Plain(0xDCE8EC, 0.4f));
        for (int i = 0; i < 4; i++) pen.Box(-0.2f + 0.13f * i, 0.24f, 0.02f * (i % 2), 0.07f, 0.035f, 0.3f, Facing.Plain(0x8FA2AE, 0.6f), 0.5f, 0.8f);
    }

    /// <summary>Two posts and a beam, from which a net hangs to dry.</summary>
    public static readonly PropKind Rack = new("net rack", Prop.Parts(new Form(160, pen =>
    {
        const float half = 2.6f, tall = 2.2f;
        Rail(pen, half, tall, 0.6f);
        Hang(pen, half, new(0, tall - 0.04f, 0.05f), x => new(x, 0.35f + 0.3f * MathF.Abs(MathF.Sin(1.9f * x)), 0.14f + 0.08f * MathF.Sin(5 * x)), 8);
        for (int i = 0; i < 9; i++) pen.Lathe((i - 4) * 0.6f, 0.08f, 6, i % 3 == 0 ? White : Cork, (0, tall - 0.2f), (0.08f, tall - 0.14f), (0.08f, tall - 0.07f), (0, tall - 0.01f));
    }))) { Size = new(5.4f, 2.2f, 1.2f), Mass = 60 };

    /// <summary>From stern to bow: where, half how wide, and how far it rises.</summary>
    static readonly (float Z, float Wide, float Rise)[] ribs =
        [(-1.9f, 0.54f, 0.08f), (-1.4f, 0.68f, 0.03f), (-0.8f, 0.77f, 0), (-0.1f, 0.8f, 0), (0.6f, 0.74f, 0.01f), (1.15f, 0.6f, 0.05f), (1.6f, 0.42f, 0.12f), (1.95f, 0.22f, 0.22f), (2.2f, 0.03f, 0.34f)];

    /// <summary>Drawn up on the sand, its oars inside.</summary>
    public static readonly PropKind Dinghy = new("dinghy", Prop.Parts(new Form(220, pen =>
    {
        pen.Skin([.. ribs.Select(r => new Vector3[] { new(0, r.Rise, r.Z * 0.96f), new(r.Wide * 0.7f, 0.08f + r.Rise, r.Z), Rim(r, 1), Rim(r, 0.93f), new(r.Wide * 0.62f, 0.2f + r.Rise, r.Z * 0.95f),
            new(0, 0.18f + r.Rise, r.Z * 0.9f) })], (_, k) => k < 2 ? Paint : k == 2 ? White : Inside);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 Beside(Vector3 at) => at with { X = side * at.X };
            for (int i = 1; i < ribs.Length; i++)
            {
                pen.Bar(Beside(Rim(ribs[i - 1], 1)), Beside(Rim(ribs[i], 1)), 0.09f, White);
                if (i < 6) pen.Bar(Beside(Rim(ribs[i], 0.9f)), new(side * ribs[i].Wide * 0.5f, 0.2f + ribs[i].Rise, ribs[i].Z * 0.95f), 0.05f, Wood);
            }
            pen.Bar(new(side * 0.3f, 0.56f, -1.5f), new(side * 0.2f, 0.6f, 1.1f), 0.05f, Wood);
            pen.Box(side * 0.31f, 0.54f, -1.6f, 0.17f, 0.04f, 0.6f, White, bottom: true);
        }
        pen.Box(0, 0.1f, -1.9f, 1.02f, 0.58f, 0.06f, Paint, bottom: true);
        foreach (float z in (ReadOnlySpan<float>)[-1.3f, -0.3f, 0.8f]) pen.Box(0, 0.42f, z, z > 0 ? 1.1f : 1.26f, 0.06f, 0.28f, Wood, bottom: true);

        static Vector3 Rim((float Z, float Wide, float Rise) r, float part) => new(r.Wide * part, 0.62f + r.Rise * 0.7f, r.Z);
    }))) { Size = new(1.5f, 0.6f, 4), Mass = 130 };

    /// <summary>Sand that a keel has pushed up, dark where the hull meets it. It takes the colour of the ground.</summary>
    public static readonly PropKind Trough = new("keel trough", Prop.Parts(new Form(120, pen =>
    {
        Facing sand = Ground(0xFFFFFF), damp = Ground(0xCCC6BC), shade = Ground(0x6E6A66);
        Vector2[] hull = [.. ribs.Select(r => new Vector2(0.7f * r.Wide + 0.02f, r.Z)), .. ribs.Reverse().Select(r => new Vector2(-0.7f * r.Wide - 0.02f, r.Z))];
        (float Out, float High, Facing Facing)[] rings = [(-0.22f, 0.05f, shade), (0.1f, 0.08f, shade), (0.19f, 0.12f, damp), (0.3f, 0.17f, sand), (0.42f, 0.15f, sand), (0.85f, -0.03f, sand)];
        for (int i = 0; i < hull.Length; i++)
            for (int k = 1; k < rings.Length; k++) pen.Quad(At(i, k), At(i + 1, k), At(i + 1, k - 1), At(i, k - 1), rings[k].Facing);

        Vector3 At(int i, int k)
        {
            int count = hull.Length;
            Vector2 at = hull[i % count], way = Vector2.Normalize(hull[(i + 1) % count] - hull[(i + count - 1) % count]);
            // No heap is like the next.
            float more = 1 + 0.35f * MathF.Sin(i % count * 2.3f);
            return new(at.X + way.Y * rings[k].Out * more, rings[k].High * (k is 3 or 4 ? more : 1), at.Y - way.X * rings[k].Out * more);
        }
    })));

    static Facing Ground(int shade) => new Facing(Matter.Grass, Facing.Rgb(shade)).Tinted;

    /// <summary>Painted boards under a tarred roof, with all that hangs on its walls; its door looks along +z.</summary>
    public static readonly PropKind Hut = new("fishing hut", Prop.Parts(
        new Form(110, pen =>
        {
            Walls(pen);
            for (int i = 0; i < 9; i++)
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                {
                    pen.Box(side * HutWide / 2, -0.9f, (i - 4) * 0.48f, 0.05f, 3.2f, 0.06f, Shaded);
                    if (i < 7) pen.Box((i - 3) * 0.48f, -0.9f, side * HutLong / 2, 0.06f, 3.2f, 0.05f, Shaded);
                }
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                foreach (int end in (ReadOnlySpan<int>)[-1, 1]) pen.Box(side * HutWide / 2, -0.9f, end * HutLong / 2, 0.14f, 3.22f, 0.14f, White);
            var door = pen.Moved(new(-0.75f, 0, HutLong / 2));
            door.Box(0, -0.1f, 0, 1.06f, 2.06f, 0.10f, White);
            for (int i = 0; i < 4; i++) door.Box(i * 0.22f - 0.33f, -0.05f, 0.03f, 0.2f, 1.94f, 0.10f, Teal);
            foreach (float up in (ReadOnlySpan<float>)[0.3f, 1.5f]) door.Box(-0.14f, up, 0.07f, 0.56f, 0.06f, 0.05f, Tar);
            door.Box(0.32f, 0.9f, 0.09f, 0.05f, 0.14f, 0.05f, Rope);
            for (int i = 0; i < 3; i++) door.Box(0, -0.9f, 0.28f + 0.3f * i, 1.2f, 0.84f - 0.2f * i, 0.32f, i % 2 == 0 ? Grey : Wood);
            Window(pen.Moved(new(0.85f, 1, HutLong / 2)));
            Window(pen.Moved(new(0.2f, 1, -HutLong / 2)).Turned(MathF.PI));
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Window(pen.Moved(new(side * HutWide / 2, 1, side * 0.9f)).Turned(side * MathF.PI / 2));
            // A net, a ring and oars on one side, floats on the other.
            var wall = pen.Moved(new(HutWide / 2 + 0.06f, 0, -0.95f)).Turned(MathF.PI / 2);
            Hang(wall, 0.75f, new(0, 1.9f, 0), x => new(x, 0.6f + 0.5f * MathF.Abs(x), 0.06f), 3);
            for (int i = 0; i < 5; i++) Float(pen.Moved(new(-HutWide / 2 - 0.12f, 1.5f - 0.16f * (i % 2), 0.5f + i * 0.3f)), i % 2 == 0 ? Cork : White);
            pen.Bar(new(-HutWide / 2 - 0.06f, 1.86f, 0.3f), new(-HutWide / 2 - 0.06f, 1.86f, 1.9f), 0.05f, Wood);
            foreach (float lean in (ReadOnlySpan<float>)[0, 0.25f])
            {
                pen.Bar(new(1.5f - lean, -0.1f, HutLong / 2 + 0.4f), new(1.6f - lean, 2, HutLong / 2 + 0.1f), 0.05f, Wood);
                pen.Bar(new(1.5f - lean, -0.1f, HutLong / 2 + 0.4f), new(1.53f - lean, 0.5f, HutLong / 2 + 0.32f), 0.13f, Wood);
            }
            pen.Lathe(0.9f, -1, 7, Tar, (0.09f, 2.6f), (0.09f, 3.9f), (0.16f, 3.9f), (0, 4.05f));
        }),
        new Form(500, pen =>
        {
            Walls(pen);
            pen.Box(-0.75f, -0.1f, HutLong / 2, 1, 2, 0.08f, Teal);
            pen.Box(0.85f, 1, HutLong / 2, 0.8f, 0.8f, 0.06f, Pane);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Box(side * HutWide / 2, 1, side * 0.9f, 0.06f, 0.8f, 0.8f, Pane);
        }))) { Size = new(HutWide, 2.6f, HutLong), Free = new(HutWide, 2.6f, HutLong) };

    const float HutWide = 3.4f, HutLong = 4.4f;

    static void Walls(PropPen pen)
    {
        pen.Box(0, -0.9f, 0, HutWide, 3.2f, HutLong, Paint);
        pen.Box(0, 2.3f, 0, HutWide, 1.1f, HutLong, Paint, 0.03f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Of two sheets, so that the gables stay open to see.
            const float eaves = HutWide / 2 + 0.35f, end = HutLong / 2 + 0.3f;
            Vector3 low = new(side * eaves, 2.16f, 0), ridge = new(0, 3.5f, 0), thick = new(0, 0.09f, 0), long_ = new(0, 0, side * end);
            pen.Quad(ridge + long_ + thick, ridge - long_ + thick, low - long_ + thick, low + long_ + thick, Tar);
            pen.Quad(ridge - long_, ridge + long_, low + long_, low - long_, Wood);
            pen.Quad(low + long_, low + long_ + thick, low - long_ + thick, low - long_, Tar);
            pen.Quad(ridge + long_, ridge + long_ + thick, low + long_ + thick, low + long_, White);
            pen.Quad(low - long_, low - long_ + thick, ridge - long_ + thick, ridge - long_, White);
        }
    }

    /// <summary>A pole on two pairs of legs.</summary>
    static void Rail(PropPen pen, float half, float tall, float apart)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            foreach (int foot in (ReadOnlySpan<int>)[-1, 1]) pen.Bar(new(side * half, 0, foot * apart), new(side * half, tall, 0), 0.09f, Dark);
        pen.Bar(new(-half - 0.3f, tall, 0), new(half + 0.3f, tall, 0), 0.09f, Dark);
    }

    /// <summary>A net from a level line down to its hem.</summary>
    static void Hang(PropPen pen, float half, Vector3 top, Func<float, Vector3> hem, int parts)
    {
        for (int i = 0; i < parts; i++)
        {
            float from = half * (2f * i / parts - 1), to = half * (2f * (i + 1) / parts - 1);
            pen.Cut(top with { X = from }, top with { X = to }, hem(to), hem(from), Cutout.Mesh, Net, _ => new(0, 0.5f, 1));
        }
    }

    static void Window(PropPen pen)
    {
        pen.Box(0, -0.08f, 0, 0.92f, 0.96f, 0.09f, White);
        pen.Box(0, 0, 0.02f, 0.76f, 0.8f, 0.09f, Pane);
        pen.Box(0, 0, 0.04f, 0.05f, 0.8f, 0.09f, White);
        pen.Box(0, 0.4f, 0.04f, 0.76f, 0.05f, 0.09f, White);
    }

    static void Float(PropPen pen, Facing colour)
    {
        pen.Lathe(0, 0, 6, colour, (0, -0.16f), (0.11f, -0.06f), (0.11f, 0.06f), (0, 0.16f));
        pen.Bar(new(0, 0.14f, 0), new(0.05f, 0.36f, 0), 0.015f, Rope);
    }

    public static readonly PropKind[] All = [Nets, Boxes, Rack, Dinghy, Trough, Hut];

    static void Pot(PropPen pen)
    {
        pen.Box(0, 0, 0, 0.7f, 0.05f, 0.45f, Dark);
        for (int i = 0; i < 4; i++)
            for (int k = 0; k < 4; k++)
            {
                var (s, c) = MathF.SinCos(k * MathF.PI / 4);
                var (s1, c1) = MathF.SinCos((k + 1) * MathF.PI / 4);
                pen.Bar(new(-0.32f + i * 0.213f, 0.38f * s, 0.21f * c), new(-0.32f + i * 0.213f, 0.38f * s1, 0.21f * c1), 0.025f, Wire);
            }
        foreach (float z in (ReadOnlySpan<float>)[-0.15f, 0, 0.15f]) pen.Bar(new(-0.33f, 0.37f - MathF.Abs(z) * 0.5f, z), new(0.33f, 0.37f - MathF.Abs(z) * 0.5f, z), 0.025f, Wire);
    }
}
