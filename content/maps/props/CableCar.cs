using System.Numerics;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Open benches round the grip in front, a cabin behind, a clerestory on its roof. It rides towards +z.</summary>
static class CableCar
{
    /// <summary>How high one stands in it, and on the boards along its sides.</summary>
    public const float Floor = 0.72f, Board = 0.36f;

    /// <summary>Where the grip man has his place, and how far from the middle others stand on the boards.</summary>
    public const float Grip = 2, Outside = Side + 0.2f;

    const float Half = 4.1f, Side = 1.12f, Sill = 1.52f, Eaves = 2.56f, Bulkhead = 0.35f, Back = -3.1f, Bow = 0.26f;

    static readonly Facing Maroon = Facing.Plain(0x8E2A2C, 0.2f), Cream = Facing.Plain(0xF2E8CC, 0.25f), Wood = Facing.Plain(0xA8713E, 0.15f),
        Teal = Facing.Plain(0x2D5F66, 0.3f), Lens = Facing.Plain(0xFFF3D6, 0.3f, 5), Signal = Facing.Plain(0xD8542A, 0.3f, 3),
        Brass = Facing.Plain(0xD2A548, 0.6f), Iron = Facing.Plain(0x2B2F33, 0.2f), Steel = Facing.Plain(0x7C8388, 0.5f),
        Canvas = Facing.Plain(0xCFC8B6), Pane = Facing.Plain(0x4A5E66, 0.8f),
        Words = Facing.Picture(CellRow.Sign, 0, Color.White, 1);

    /// <summary>Of its roofs, from one end to the other and from the edge to the ridge.</summary>
    static readonly (float At, float High)[] ends = [(-1, 0), (-0.97f, 0.7f), (-0.9f, 1), (0.9f, 1), (0.97f, 0.7f), (1, 0)];
    static readonly (float Half, float High)[] bend = [(1, 0), (0.94f, 0.3f), (0.66f, 0.75f), (0.33f, 0.95f), (0, 1)];

    /// <summary>The variant picks its name.</summary>
    public static readonly PropKind Kind = new("cable car", Prop.Parts(new Form(55, pen => Draw(pen, true)), new Form(240, pen => Draw(pen, false)),
        new Form(1500, pen =>
    {
        pen.Box(0, 0.4f, 0, 2 * Side, 1.1f, 2 * Half, Maroon);
        pen.Box(0, Sill, (Back + Bulkhead) / 2, 2 * Side - 0.1f, Eaves - Sill, Bulkhead - Back, Pane);
        pen.Box(0, Eaves - 0.1f, 0, 2.6f, 0.3f, 2 * Half + 0.6f, Canvas, 0.6f, bottom: true);
    }))) { Size = new(2.4f, 3, 8.5f), Lamp = new(new(0, 2.3f, 0), new(0.9f, 0.7f, 0.42f), 6, Halo: false) };

    static void Draw(PropPen pen, bool near)
    {
        pen.Box(0, Floor - 0.12f, 0, 2 * Side - 0.1f, 0.12f, 2 * (Half - Bow), Wood.Sheltered, bottom: true);
        foreach (float z in (ReadOnlySpan<float>)[-2.3f, 2.3f]) Truck(pen.Moved(new(0, 0.06f, z)), near);
        Cabin(pen, near);
        Benches(pen, near);
        Roof(pen, near);
        End(pen, near);
        End(pen.Turned(MathF.PI), near);
    }

    /// <summary>Panels below, sashes above; one looks through it from side to side.</summary>
    static void Cabin(PropPen pen, bool near)
    {
        const int windows = 4;
        const float length = Bulkhead - Back, middle = (Bulkhead + Back) / 2, apart = length / windows;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(side * (Side - 0.03f), 0.5f, middle, 0.06f, Sill - 0.5f, length, Maroon);
            pen.Box(side * (Side - 0.02f), Sill, middle, 0.12f, 0.06f, length, Wood, bottom: true);
            pen.Box(side * (Side - 0.03f), 2.3f, middle, 0.07f, 0.26f, length, Cream, bottom: true);
            for (int i = 0; i <= windows; i++) pen.Box(side * (Side - 0.03f), Sill, Back + i * apart, 0.08f, Eaves - Sill, 0.1f, Cream);
            foreach (float z in (ReadOnlySpan<float>)[Back, Bulkhead])
            {
                // Between them one walks through.
                pen.Box(side * 0.72f, Floor, z, 0.74f, Sill - Floor, 0.06f, Wood.Sheltered);
                pen.Box(side * 0.36f, Floor, z, 0.07f, Eaves - Floor, 0.08f, Cream.Sheltered);
            }
            pen.Box(side * 0.84f, Floor, middle, 0.46f, 0.44f, length - 0.1f, Wood.Sheltered);
            if (!near) continue;
            var flank = pen.Turned(-side * MathF.PI / 2);
            for (int i = 0; i < windows; i++)
            {
                float x = side * (Back + (i + 0.5f) * apart);
                flank.Board(x, 0.74f, -Side - 0.008f, apart - 0.12f, 0.66f, Brass);
                flank.Board(x, 0.765f, -Side - 0.016f, apart - 0.17f, 0.61f, Teal);
                flank.Box(x, 1.94f, -Side + 0.03f, apart, 0.035f, 0.04f, Cream, bottom: true);
            }
            flank.Board(side * middle, 0.56f, -Side - 0.008f, length, 0.03f, Brass);
        }
        foreach (float z in (ReadOnlySpan<float>)[Back, Bulkhead]) pen.Box(0, 2.26f, z, 2 * Side - 0.1f, 0.3f, 0.06f, Cream.Sheltered, bottom: true);
        foreach (float z in (ReadOnlySpan<float>)[-2.3f, -0.5f, 1.2f, 2.9f]) pen.Lathe(0, z, 6, Lens, (0, 2.3f), (0.09f, 2.36f), (0.05f, 2.5f));
    }

    /// <summary>One sits looking outwards, with the feet on the running board; between the benches stands the grip.</summary>
    static void Benches(PropPen pen, bool near)
    {
        const float from = Bulkhead + 0.1f, to = 3.4f, middle = (from + to) / 2, length = to - from;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(side * 0.66f, Floor, middle, 0.36f, 0.4f, length, Maroon.Sheltered);
            if (near)
                for (int i = 0; i < 3; i++)
                {
                    pen.Box(side * (0.56f + i * 0.16f), Floor + 0.4f, middle, 0.13f, 0.04f, length + 0.06f, Wood, bottom: true);
                    pen.Box(side * (0.47f - i * 0.015f), Floor + 0.5f + i * 0.14f, middle, 0.035f, 0.11f, length, Wood, bottom: true);
                }
            else pen.Box(side * 0.46f, Floor + 0.4f, middle, 0.06f, 0.5f, length, Wood);
            pen.Box(side * (Side - 0.03f), 0.5f, (Bulkhead + Half - Bow) / 2, 0.06f, Floor - 0.5f, Half - Bow - Bulkhead, Maroon, bottom: true);
            foreach (float z in (ReadOnlySpan<float>)[from + 0.9f, from + 1.95f, to])
            {
                pen.Bar(new(side * (Side - 0.06f), Floor, z), new(side * (Side - 0.06f), Eaves, z), 0.07f, Cream);
                if (near) pen.Bar(new(side * (Side + 0.06f), Floor + 0.2f, z), new(side * (Side + 0.06f), Eaves - 0.3f, z), 0.035f, Brass);
            }
            pen.Box(side * (Side + 0.16f), Board - 0.05f, middle + 0.1f, 0.32f, 0.05f, length + 0.2f, Wood, bottom: true);
            pen.Box(side * (Side + 0.16f), Board - 0.05f, (Back - Half) / 2, 0.32f, 0.05f, 0.8f, Wood, bottom: true);
            if (!near) continue;
            foreach (float z in (ReadOnlySpan<float>)[from + 0.2f, middle, to - 0.1f])
                pen.Bar(new(side * (Side + 0.26f), Board - 0.03f, z), new(side * (Side - 0.04f), 0.62f, z), 0.04f, Iron);
        }
        // One lever grips the cable, the others press wood onto the rails.
        foreach (var (x, lean, tall) in (ReadOnlySpan<(float, float, float)>)[(0, 0.16f, 1.25f), (-0.2f, -0.12f, 1), (0.2f, 0.05f, 0.9f)])
        {
            pen.Bar(new(x, 0.1f, Grip + 0.6f), new(x, Floor + tall, Grip + 0.6f - lean), 0.05f, Steel);
            if (near) pen.Bar(new(x, Floor + tall, Grip + 0.6f - lean), new(x, Floor + tall + 0.16f, Grip + 0.6f - lean * 1.15f), 0.065f, Brass);
        }
    }

    static void Roof(PropPen pen, bool near)
    {
        const float high = 0.62f;
        pen.Box(0, Eaves, 0, 2.62f, 0.08f, 2 * Half + 0.5f, Cream, bottom: true);
        Arch(Half + 0.25f, 1.31f, Eaves + 0.08f, 0.2f);
        pen.Box(0, Eaves + 0.2f, 0, 2 * high, 0.3f, 6.6f, Maroon);
        pen.Box(0, Eaves + 0.46f, 0, 2 * high + 0.2f, 0.05f, 6.84f, Cream, bottom: true);
        Arch(3.42f, high + 0.1f, Eaves + 0.51f, 0.13f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            var flank = pen.Turned(-side * MathF.PI / 2);
            for (int i = 0; near && i < 8; i++) flank.Board((i - 3.5f) * 0.8f, Eaves + 0.3f, -high - 0.01f, 0.62f, 0.17f, Pane);
            // Names stand on the edge.
            flank.Box(0, Eaves + 0.08f, -1.2f, 3, 0.34f, 0.05f, Iron);
            flank.Board(0, Eaves + 0.1f, -1.235f, 2.9f, 0.3f, Words);
        }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            pen.Bar(new(side * 0.16f, Eaves + 0.6f, 3), new(side * 0.16f, Eaves + 0.93f, 3), 0.03f, Iron);
        pen.Box(0, Eaves + 0.91f, 3, 0.35f, 0.03f, 0.03f, Iron, bottom: true);
        pen.Lathe(0, 3, near ? 14 : 6, Brass, (0.12f, Eaves + 0.71f), (0.095f, Eaves + 0.74f), (0.075f, Eaves + 0.84f), (0.05f, Eaves + 0.89f),
            (0, Eaves + 0.91f));

        // Bent down at both ends.
        void Arch(float end, float half, float foot, float rise) => pen.Skin([.. ends.Select(rib => bend.Select(p =>
            new Vector3(p.Half * half, foot + p.High * rib.High * rise, rib.At * end)).ToArray())], (_, _) => Canvas);
    }

    /// <summary>A bowed front with a big lamp between two small ones, and a window over it.</summary>
    static void End(PropPen pen, bool near)
    {
        Band(0.48f, Sill, 0, Maroon);
        Band(0.4f, 0.52f, 0.07f, Iron);
        if (near)
        {
            Band(0.6f, 0.63f, 0.008f, Brass);
            Band(1.36f, 1.4f, 0.008f, Brass);
        }
        for (int i = 0; i < 3; i++) pen.Box(0, 0.14f + 0.09f * i, Half + 0.06f - 0.04f * i, 1.5f, 0.05f, 0.05f, Iron, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Bar(new(side * (Side - 0.05f), Floor, Half - Bow - 0.05f), new(side * (Side - 0.05f), Eaves, Half - Bow - 0.05f), 0.1f, Cream);
            pen.Bar(new(side * 0.42f, Sill, Half - 0.08f), new(side * 0.42f, Eaves, Half - 0.08f), 0.06f, Cream);
            pen.Bar(new(side * 0.6f, 0.12f, Half + 0.05f), new(side * 0.6f, 0.45f, Half - 0.05f), 0.05f, Iron);
            Lamp(new(side * 0.78f, 1.16f, Half - 0.13f), 0.075f, Signal);
        }
        Lamp(new(0, 1, Half), 0.19f, Lens);
        pen.Box(0, 2.32f, Half - 0.1f, 2 * Side - 0.2f, 0.24f, 0.06f, Cream, bottom: true);
        pen.Box(0, Eaves + 0.08f, Half + 0.14f, 1.8f, 0.38f, 0.06f, Iron);
        pen.Turned(MathF.PI).Board(0, Eaves + 0.11f, -Half - 0.18f, 1.7f, 0.32f, Words);

        void Band(float low, float high, float out_, Facing s)
        {
            const int parts = 6;
            const float wide = Side + 0.01f;
            for (int i = 0; i < parts; i++)
            {
                Vector3 a = At(i + 1, low), b = At(i, low), c = At(i, high), d = At(i + 1, high), thick = new(0, 0, 0.05f + out_);
                pen.Quad(a, b, c, d, p => new(2 * Bow * p.X / wide / wide, 0, 1), s, default);
                pen.Quad(d, c, c - thick, d - thick, s == Maroon ? Wood : s);
                if (out_ == 0) pen.Quad(b - thick, a - thick, d - thick, c - thick, Wood.Sheltered);
            }

            Vector3 At(int i, float y)
            {
                float x = (2f * i / parts - 1) * wide;
                return new(x, y, Half + out_ - Bow * x * x / wide / wide);
            }
        }

        void Lamp(Vector3 at, float radius, Facing lens)
        {
            int sides = near ? 14 : 8;
            pen.Lathe(at, Vector3.UnitZ, sides, Brass, (radius * 0.8f, -0.05f), (radius * 1.2f, 0.02f), (radius * 1.2f, radius * 0.4f),
                (radius, radius * 0.45f));
            pen.Lathe(at, Vector3.UnitZ, sides, lens, (radius, radius * 0.45f), (radius * 0.65f, radius * 0.68f), (0, radius * 0.78f));
        }
    }

    static void Truck(PropPen pen, bool near)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(side * 0.74f, 0.26f, 0, 0.08f, 0.14f, 1.9f, Iron, bottom: true);
            foreach (float z in (ReadOnlySpan<float>)[-0.62f, 0.62f])
            {
                pen.Wheel(new(side * 0.56f, 0.3f, z), 0.3f, 0.1f, Steel, Iron);
                if (near) pen.Box(side * 0.8f, 0.2f, z, 0.1f, 0.2f, 0.2f, Steel, bottom: true);
            }
        }
    }
}
