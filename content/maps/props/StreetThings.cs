using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What stands about on pavements and squares.</summary>
static class StreetThings
{
    static readonly Facing Iron = Facing.Plain(0x2F3B42, 0.1f), Wood = Facing.Plain(0x9A6C42), Stone = Facing.Plain(0xD5CAB4),
        Concrete = Facing.Plain(0xB8B4AA), Green = Facing.Plain(0x3F5F4F, 0.2f), Inside = Facing.Plain(0x1C221F).Sheltered, Pale = Facing.Plain(0xCFC8BA);
    static readonly Facing Paint = Facing.Plain(0xFFFFFF).Tinted, Slabs = Facing.Plain(0xB4AA98), Joint = Facing.Plain(0x6E665A), Bricks = Facing.Picture(CellRow.Ground, PictureSheet.BrickCell, Facing.Rgb(0xB98A6C));

    public static readonly PropKind Bench = new("bench", Prop.Parts(new Form(40, pen =>
    {
        foreach (float x in (ReadOnlySpan<float>)[-0.75f, 0.75f])
        {
            // Cast legs that end in an arm to lean on.
            pen.Box(x, 0, 0.16f, 0.05f, 0.42f, 0.06f, Iron, shiftZ: 0.03f);
            pen.Box(x, 0, -0.2f, 0.05f, 0.42f, 0.06f, Iron, shiftZ: 0.03f);
            pen.Bar(new(x, 0.39f, -0.22f), new(x, 0.39f, 0.24f), 0.05f, Iron);
            pen.Bar(new(x, 0.4f, -0.18f), new(x, 0.94f, -0.31f), 0.05f, Iron);
            pen.Bar(new(x, 0.42f, 0.2f), new(x, 0.66f, 0.2f), 0.045f, Iron);
            pen.Box(x, 0.65f, -0.02f, 0.07f, 0.035f, 0.5f, Iron, bottom: true);
        }
        for (int i = 0; i < 4; i++) pen.Box(0, 0.42f, -0.17f + i * 0.125f, 1.8f, 0.04f, 0.1f, Wood, bottom: true);
        for (int i = 0; i < 3; i++) pen.Box(0, 0.55f + i * 0.14f, -0.22f - i * 0.034f, 1.8f, 0.1f, 0.035f, Wood, bottom: true);
        pen.Cap(0, 0.46f, 0.03f, 1.38f, 0.44f, 0.12f);
        pen.Cap(0, 0.93f, -0.29f, 1.8f, 0.08f, 0.06f);
        pen.Settle(0.8f, 0.2f);
    }), new Form(130, pen =>
    {
        pen.Box(0, 0.38f, 0, 1.8f, 0.07f, 0.5f, Wood, bottom: true);
        pen.Box(0, 0.5f, -0.28f, 1.8f, 0.4f, 0.05f, Wood);
        foreach (float x in (ReadOnlySpan<float>)[-0.75f, 0.75f]) pen.Box(x, 0, 0, 0.05f, 0.4f, 0.4f, Iron);
    }))) { Size = new(1.8f, 0.9f, 0.5f), Mass = 60, Yields = 3 };

    /// <summary>A roof on three stays keeps the rain out; between them one throws things in.</summary>
    public static readonly PropKind Bin = new("bin", Prop.Parts(new Form(32, pen =>
    {
        pen.Lathe(0, 0, 18, Green, (0.2f, 0), (0.2f, 0.05f), (0.18f, 0.08f), (0.235f, 0.7f), (0.26f, 0.72f), (0.26f, 0.77f), (0.215f, 0.77f));
        pen.Lathe(0, 0, 18, Inside, (0.215f, 0.77f), (0.2f, 0.6f), (0, 0.6f));
        for (int i = 0; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 3 + 0.4f);
            pen.Bar(new(0.23f * cos, 0.74f, 0.23f * sin), new(0.23f * cos, 0.94f, 0.23f * sin), 0.03f, Green);
        }
        pen.Lathe(0, 0, 18, Inside, (0, 0.93f), (0.27f, 0.92f));
        pen.Lathe(0, 0, 18, Green, (0.27f, 0.92f), (0.27f, 0.95f), (0.2f, 1.02f), (0.1f, 1.06f), (0, 1.07f));
        pen.Lathe(0, 0, 18, Facing.Plain(0xC9A04A, 0.4f), (0.232f, 0.62f), (0.238f, 0.65f));
        pen.Dome(0.28f, 0.95f, 0.24f, 14);
        pen.Drift(0.19f, 0.19f, 0.1f, 0.3f);
    }), new Form(90, pen =>
    {
        pen.Lathe(0, 0, 8, Green, (0.19f, 0), (0.25f, 0.77f), (0, 0.77f));
        pen.Lathe(0, 0, 6, Inside, (0.2f, 0.77f), (0.2f, 0.92f));
        pen.Lathe(0, 0, 8, Green, (0.27f, 0.92f), (0.2f, 1.02f), (0, 1.07f));
        pen.Dome(0.28f, 0.95f, 0.22f, 8);
    }))) { Size = new(0.45f, 1, 0.45f), Mass = 18, Yields = 4 };

    public static readonly PropKind Bollard = new("bollard", Prop.Parts(
        new Form(14, pen =>
        {
            pen.Lathe(0, 0, 10, Iron, (0.115f, 0), (0.115f, 0.03f), (0.09f, 0.06f), (0.076f, 0.70f), (0.092f, 0.72f), (0.092f, 0.76f),
                (0.066f, 0.78f), (0.066f, 0.81f), (0.088f, 0.85f), (0.080f, 0.91f), (0.045f, 0.95f), (0, 0.96f));
            pen.Lathe(0, 0, 10, Facing.Plain(0xDCD8CC, 0.2f), (0.083f, 0.56f), (0.081f, 0.64f));
        }),
        new Form(110, pen => pen.Lathe(0, 0, 7, Iron, (0.1f, 0), (0.08f, 0.75f), (0.1f, 0.8f), (0.07f, 0.92f), (0, 0.95f)))))
        { Size = new(0.2f, 0.95f, 0.2f), Mass = 35 };

    /// <summary>On quays; ships hang on it, so it holds.</summary>
    public static readonly PropKind Mooring = new("mooring",
        Prop.Parts(new Form(130, pen => pen.Lathe(0, 0, 8, Iron, (0.2f, 0), (0.14f, 0.35f), (0.24f, 0.5f), (0, 0.55f))))) {
        Size = new(0.4f, 0.55f, 0.4f) };

    public static readonly PropKind TreePit = new("tree pit", Prop.Parts(new Form(80, pen =>
    {
        const float half = 0.62f;
        Facing earth = Facing.Rough(0x5E4C3A).InSummer, stone = Facing.Plain(0x9A958A).InSummer;
        pen.Quad(new(-half, 0.014f, -half), new(half, 0.014f, -half), new(half, 0.014f, half), new(-half, 0.014f, half), earth);
        for (int i = 0; i < 4; i++) pen.Turned(i * MathF.PI / 2).Box(0, 0, -half, 2 * half + 0.11f, 0.035f, 0.11f, stone);
    })));

    public static readonly PropKind Tub = new("flower tub", Prop.Parts(new Form(28, pen =>
    {
        pen.Lathe(0, 0, 20, Pale, (0.34f, 0), (0.36f, 0.02f), (0.4f, 0.2f), (0.42f, 0.22f), (0.42f, 0.25f), (0.41f, 0.27f), (0.45f, 0.5f),
            (0.5f, 0.52f), (0.51f, 0.56f), (0.5f, 0.62f),
            (0.46f, 0.63f), (0.43f, 0.61f), (0.42f, 0.56f));
        pen.Drift(0.35f, 0.35f, 0.1f, 0.36f);
        pen.Dome(0.45f, 0.54f, 0.2f, 20);
        FlowerThings.Ball(pen, 0.56f, 0.46f, near: true);
    }), new Form(80, pen =>
    {
        pen.Lathe(0, 0, 10, Pale, (0.36f, 0), (0.46f, 0.52f), (0.5f, 0.52f), (0.5f, 0.62f), (0.42f, 0.62f), (0, 0.56f));
        pen.Dome(0.43f, 0.54f, 0.2f);
        FlowerThings.Ball(pen, 0.56f, 0.46f, near: false);
    }))) { Size = new(0.9f, 0.7f, 0.9f), Mass = 120, Yields = 7 };

    /// <summary>Its parasol is closed in the rain, and all of it is put away while snow lies.</summary>
    public static readonly PropKind Cafe = new("café table", Prop.PutAway(new Form(70, pen =>
    {
        pen.Bar(Vector3.Zero, new(0, 2.5f, 0), 0.06f, Facing.Plain(0xD8D2C6));
        pen.Lathe(0, 0, 8, Paint.InDry, (1.25f, 2.1f), (0, 2.65f));
        pen.Lathe(0, 0, 8, Facing.Plain(0xB8B0A2).Tinted.InDry, (0, 2.6f), (1.25f, 2.1f));
        pen.Furled(0, 2.58f);
        pen.Lathe(0, 0, 10, Facing.Plain(0xE9E4DA), (0.36f, 0.71f), (0.36f, 0.74f), (0, 0.74f));
        // A light in a glass: without it whoever sits there by night would be a black shape.
        pen.Lathe(0.14f, 0.08f, 7, Facing.Plain(0xFFBE74, 0.2f, 1.4f), (0.034f, 0.74f), (0.042f, 0.80f), (0.036f, 0.85f), (0, 0.85f));
        for (int i = 0; i < 3; i++) Chair(pen.Turned(-i * 2.1f - 0.4f).Moved(new(0.72f, 0, 0)));
    }), new Form(220, pen =>
    {
        pen.Lathe(0, 0, 6, Paint.InDry, (1.25f, 2.1f), (0, 2.65f));
        pen.Furled(0, 2.58f, 4);
    })))
        { Size = new(1.6f, 2.3f, 1.6f), Mass = 45, Yields = 5, Veil = (new(-1.25f, 2.1f, -1.25f), new(1.25f, 2.65f, 1.25f)),
            Feet = [(0, 0, 0.24f, 0.24f), .. from i in Enumerable.Range(0, 3) let turn = i * 2.1f + 0.4f select (0.72f * MathF.Cos(turn), 0.72f * MathF.Sin(turn), 0.36f, 0.36f)] };

    /// <summary>What its light throws round a table. It is no lamp that anything would have to make room for.</summary>
    public static Lamp CandleOn(Copy table) => new(table.Position + 1.2f * Vector3.UnitY, new(0.62f, 0.42f, 0.22f), 3.4f, Halo: false);

    /// <summary>A parasol in the rain: closed, and tied round its pole.</summary>
    public static void Furled(this PropPen pen, float x, float top, int sides = 8)
    {
        pen.Lathe(x, 0, sides, Paint.InRain, (0.04f, top - 1.3f), (0.13f, top - 1.24f), (0.095f, top - 0.83f), (0.11f, top - 0.58f), (0.05f, top - 0.08f), (0, top));
        if (sides > 4) pen.Lathe(x, 0, sides, Facing.Plain(0x8C8478).InRain, (0.105f, top - 0.86f), (0.105f, top - 0.8f));
    }

    /// <summary>Its back is towards x.</summary>
    static void Chair(PropPen pen)
    {
        pen.Box(0, 0.42f, 0, 0.4f, 0.04f, 0.4f, Wood, bottom: true);
        foreach (float z in (ReadOnlySpan<float>)[-0.16f, 0.16f])
        {
            foreach (float x in (ReadOnlySpan<float>)[-0.16f, 0.16f]) pen.Bar(new(x, 0, z), new(x, 0.42f, z), 0.03f, Iron);
            pen.Bar(new(0.19f, 0.42f, z), new(0.22f, 0.86f, z), 0.035f, Iron);
        }
        pen.Bar(new(0.22f, 0.78f, -0.19f), new(0.22f, 0.78f, 0.19f), 0.12f, Wood);
    }

    /// <summary>Wheels would climb a lower wall, and the car hang on it.</summary>
    public static readonly PropKind Bed = new("tree bed", Prop.Parts(
        new Form(45, pen =>
        {
            Planter(pen);
            // Slabs with joints between them, and on two sides slats to sit on.
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                for (int i = -1; i <= 1; i++)
                {
                    pen.Box(i * 1.1f, 0.655f, side * 2.05f, 0.02f, 0.108f, 0.33f, Joint);
                    pen.Box(side * 2.05f, 0.655f, i * 1.1f, 0.33f, 0.108f, 0.02f, Joint);
                }
                for (int i = 0; i < 3; i++) pen.Box(0, 0.78f, side * (1.93f + 0.12f * i), 2.7f, 0.035f, 0.095f, Wood, bottom: true);
                foreach (float x in (ReadOnlySpan<float>)[-1.2f, 0, 1.2f]) pen.Box(x, 0.755f, side * 2.05f, 0.06f, 0.03f, 0.34f, Iron);
            }
            var leaves = new Facing(Matter.Leaves, Facing.Rgb(0x7C9A50)).InSummer;
            int[] blossoms = [0xE8609A, 0xF2C040, 0xF4F0EA, 0xC060B0];
            for (int i = 0; i < 18; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                float away = 0.85f + 0.75f * (i * 7 % 5) / 5f;
                pen.Tuft(new(away * cos, 1.0f + 0.06f * (i % 3), away * sin), 0.21f + 0.03f * (i % 3), i, Cutout.Blossoms, new Facing(Matter.Leaves, Facing.Rgb(blossoms[i % blossoms.Length])).InSummer, Vector3.UnitY, i % 2 == 0);
            }
            for (int i = 0; i < 16; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 16 + 0.2f * (i % 3));
                pen.Tuft(new(1.45f * cos, 0.95f, 1.45f * sin), 0.34f + 0.05f * (i % 4), i, Cutout.Leaves, leaves, new(0.4f * cos, 1, 0.4f * sin), i % 2 == 0);
            }
        }),
        new Form(250, Planter))) { Size = new(4.4f, 0.76f, 4.4f) };

    static void Planter(PropPen pen)
    {
        pen.Box(0, -0.5f, 0, 4.24f, 0.6f, 4.24f, Joint);
        pen.Box(0, 0.1f, 0, 4.16f, 0.56f, 4.16f, Bricks);
        pen.Box(0, 0.66f, 0, 4.4f, 0.1f, 4.4f, Slabs, bottom: true);
        pen.Box(0, 0.76f, 0, 3.9f, 0.04f, 3.9f, new Facing(Matter.Grass, Facing.Rgb(0x626D45)));
    }

    public static readonly PropKind Kiosk = new("kiosk", Prop.Parts(new Form(320, pen =>
    {
        pen.Lathe(0, 0, 8, Facing.Plain(0xF2EAD8), (1.9f, 0), (1.9f, 1), (0, 1));
        pen.Lathe(0, 0, 8, Facing.Plain(0xD8A868, 0.4f, 0.5f), (1.7f, 1), (1.7f, 2.4f));
        for (int i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            pen.Bar(new(1.78f * cos, 1, 1.78f * sin), new(1.78f * cos, 2.4f, 1.78f * sin), 0.1f, Facing.Plain(0xF2EAD8));
        }
        pen.Lathe(0, 0, 8, Paint, (2.8f, 2.4f), (1.8f, 3), (0.2f, 4), (0, 4.3f));
        pen.Lathe(0, 0, 8, Facing.Plain(0xE8E0CE), (0, 2.42f), (2.8f, 2.4f));
    }))) { Size = new(3.4f, 3, 3.4f), Lamp = new(new(0, 2.2f, 0), new(0.5f, 0.4f, 0.26f), 4, Halo: false) };

    /// <summary>Hoses go on both sides and in front; each end has a cap with a nut, as has the valve on top.</summary>
    public static readonly PropKind Hydrant = new("hydrant", Prop.Parts(new Form(18, pen =>
    {
        Facing red = Facing.Plain(0xC0392B, 0.3f), steel = Facing.Plain(0xC9C4B6, 0.4f);
        pen.Lathe(0, 0, 12, Iron, (0.175f, 0), (0.175f, 0.035f), (0.13f, 0.04f));
        pen.Lathe(0, 0, 12, red, (0.125f, 0.04f), (0.115f, 0.09f), (0.115f, 0.50f), (0.145f, 0.52f), (0.145f, 0.555f),
            (0.125f, 0.57f), (0.12f, 0.64f), (0.08f, 0.71f), (0.035f, 0.735f));
        pen.Lathe(0, 0, 5, steel, (0.032f, 0.73f), (0.032f, 0.80f), (0, 0.80f));
        foreach (var (way, wide, high) in ((Vector3, float, float)[])
            [(Vector3.UnitX, 0.052f, 0.42f), (-Vector3.UnitX, 0.052f, 0.42f), (Vector3.UnitZ, 0.066f, 0.36f)])
        {
            pen.Lathe(new(0, high, 0), way, 8, red, (wide, 0.09f), (wide, 0.155f));
            pen.Lathe(new(0, high, 0), way, 8, steel, (wide + 0.012f, 0.150f), (wide + 0.012f, 0.180f), (wide * 0.8f, 0.192f), (0, 0.194f));
            pen.Lathe(new(0, high, 0), way, 5, steel, (0.018f, 0.19f), (0.018f, 0.215f), (0, 0.215f));
        }
        pen.Dome(0.13f, 0.72f, 0.16f, 10);
        pen.Drift(0.14f, 0.14f, 0.13f, 0.28f);
    }), new Form(70, pen =>
    {
        pen.Lathe(0, 0, 8, Facing.Plain(0xC0392B, 0.2f), (0.16f, 0), (0.13f, 0.1f), (0.12f, 0.5f), (0.145f, 0.54f), (0.1f, 0.69f), (0, 0.8f));
        pen.Dome(0.13f, 0.72f, 0.16f, 7);
    })))
        { Size = new(0.3f, 0.8f, 0.3f), Mass = 80, Yields = 3 };

    /// <summary>Boxes of news, mail and current: what grown streets are full of.</summary>
    public static readonly PropKind Cabinet = new("cabinet", Prop.Parts(
        new Form(28, pen =>
        {
            Facing door = Facing.Plain(0x86938E), gap = Facing.Plain(0x3A4240);
            pen.Box(0, 0, 0, 1.14f, 0.1f, 0.44f, Concrete);
            pen.Box(0, 0.1f, 0, 1.06f, 1.1f, 0.38f, Facing.Plain(0x7E8B86));
            pen.Box(0, 1.2f, 0, 1.14f, 0.06f, 0.46f, Facing.Plain(0x6C7874), 0.96f, 0.8f, bottom: true);
            pen.Cap(0, 1.25f, 0, 1.12f, 0.42f, 0.13f);
            pen.Settle(0.57f, 0.22f, 0.14f);
            foreach (int end in (ReadOnlySpan<int>)[-1, 1])
            {
                var face = pen.Turned(end > 0 ? 0 : MathF.PI);
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                {
                    face.Box(side * 0.26f, 0.16f, 0.19f, 0.49f, 0.98f, 0.02f, door);
                    for (int i = 0; i < 5; i++) face.Box(side * 0.26f, 0.9f + i * 0.04f, 0.2f, 0.3f, 0.014f, 0.012f, gap);
                }
                face.Box(0.06f, 0.6f, 0.2f, 0.03f, 0.12f, 0.03f, gap);
                // Somebody always pastes something on them.
                if (end > 0) face.Box(-0.27f, 0.42f, 0.2f, 0.3f, 0.4f, 0.008f, Facing.Plain(0xE6D9A8));
                face.Box(0.3f, 0.36f, 0.2f, 0.16f, 0.16f, 0.008f, Facing.Plain(0xE8B030));
            }
        }),
        new Form(80, pen => pen.Box(0, 0, 0, 1.1f, 1.25f, 0.4f, Facing.Plain(0x7E8B86))))) { Size = new(1.1f, 1.25f, 0.4f), Mass = 150, Yields = 3 };

    /// <summary>A round red pillar: for each way one comes along the street a slot under a hood, a door, and when it is emptied.</summary>
    public static readonly PropKind Mail = new("letter box", Prop.Parts(new Form(28, pen => LetterBox(pen, true)), new Form(110, pen => LetterBox(pen, false))))
        { Size = new(0.56f, 1.45f, 0.56f), Mass = 60, Yields = 3 };

    static void LetterBox(PropPen pen, bool isNear)
    {
        const float body = 0.25f;
        Facing red = Facing.Plain(0xB92C24, 0.3f), dark = Facing.Plain(0x2A2A2A, 0.1f), gap = Facing.Plain(0x5A1512), cream = Facing.Plain(0xEFE6D0),
            ink = Facing.Plain(0x4A4A50);
        int sides = isNear ? 24 : 12;
        pen.Lathe(0, 0, sides, dark, (0.28f, 0), (0.28f, 0.1f), (0.265f, 0.14f), (body, 0.15f));
        if (isNear)
        {
            pen.Lathe(0, 0, sides, red, (body, 0.14f), (body, 1.14f), (0.262f, 1.15f), (0.262f, 1.175f), (body, 1.185f), (body, 1.205f));
            pen.Lathe(0, 0, sides, red, (body, 1.205f), (0.295f, 1.22f), (0.305f, 1.24f), (0.305f, 1.27f), (0.29f, 1.285f),
                (0.24f, 1.345f), (0.15f, 1.40f), (0.05f, 1.425f), (0.05f, 1.45f), (0, 1.46f));
        }
        else
        {
            pen.Lathe(0, 0, sides, red, (body, 0.14f), (body, 1.2f));
            pen.Lathe(0, 0, sides, red, (body, 1.2f), (0.3f, 1.22f), (0.3f, 1.27f), (0.22f, 1.37f), (0, 1.44f));
        }
        pen.Dome(0.29f, 1.27f, 0.26f, isNear ? 14 : 8);
        foreach (float way in (ReadOnlySpan<float>)[0, MathF.PI])
        {
            // All follows the round body: flat, it would stick out past it.
            void Piece(float from, float to, float low, float high, float over, Facing s) => pen.Curve(body + over, low, high, way + from, way + to, s);
            Piece(-0.36f, 0.36f, 1.0f, 1.045f, 0.006f, dark);
            Piece(-0.36f, 0.36f, 0.70f, 0.88f, 0.006f, cream);
            if (!isNear) continue;
            // The hood keeps rain out of the slot.
            for (int i = -3; i < 3; i++)
            {
                Vector3 On(int step, float over, float high)
                {
                    var (sin, cos) = MathF.SinCos(way + step * 0.14f);
                    return new((body + over) * cos, high, (body + over) * sin);
                }
                pen.Quad(On(i, 0.045f, 1.05f), On(i + 1, 0.045f, 1.05f), On(i + 1, 0, 1.085f), On(i, 0, 1.085f), red);
                pen.Quad(On(i + 1, 0.045f, 1.05f), On(i, 0.045f, 1.05f), On(i, 0, 1.05f), On(i + 1, 0, 1.05f), gap);
            }
            foreach (var (from, to, low, high) in ((float, float, float, float)[])[(-0.62f, 0, 0.93f, 0.94f), (0, 0.62f, 0.93f, 0.94f),
                (-0.62f, 0, 0.262f, 0.272f), (0, 0.62f, 0.262f, 0.272f), (-0.62f, -0.585f, 0.262f, 0.94f), (0.585f, 0.62f, 0.262f, 0.94f)])
                Piece(from, to, low, high, 0.004f, gap);
            Piece(-0.30f, 0.30f, 0.835f, 0.86f, 0.008f, red);
            for (int line = 0; line < 4; line++)
            {
                Piece(-0.30f, -0.08f, 0.805f - 0.025f * line, 0.813f - 0.025f * line, 0.008f, ink);
                Piece(0.06f, 0.24f + 0.02f * (line % 3), 0.805f - 0.025f * line, 0.813f - 0.025f * line, 0.008f, ink);
            }
            Piece(0.44f, 0.52f, 0.56f, 0.62f, 0.012f, Facing.Plain(0xB8A468, 0.5f));
            foreach (float hinge in (ReadOnlySpan<float>)[0.36f, 0.80f]) Piece(-0.67f, -0.60f, hinge, hinge + 0.06f, 0.012f, red);
        }
        if (isNear) pen.Drift(0.26f, 0.26f);
    }

    public static readonly PropKind Advert = new("advertising pillar", Prop.Parts(new Form(65, pen => Pillar(pen, isNear: true)), new Form(200, pen => Pillar(pen, isNear: false)))) { Size = new(1.2f, 3.4f, 1.2f), Yields = 3 };

    /// <summary>Six posters round a column, each with a title, a picture and a few lines.</summary>
    static void Pillar(PropPen pen, bool isNear)
    {
        Facing green = Facing.Plain(0x3E4E49, 0.2f);
        pen.Lathe(0, 0, 14, green, (0.68f, 0), (0.68f, 0.3f), (0.6f, 0.3f));
        if (isNear) pen.Drift(0.68f, 0.68f, 0.2f, 0.42f);
        pen.Lathe(0, 0, 18, green, (0.6f, 0.3f), (0.6f, 2.9f));
        (int Paper, int Field, int Shape, int Ink)[] posters =
        [
            (0xD8483A, 0xF2E6CC, 0x2A3448, 0xF8F2E4), (0xF2E2B8, 0x2F7F8C, 0xF0B840, 0x2A3448), (0x2F6E90, 0xF0C870, 0xD8483A, 0xF4F1E8),
            (0xF4F1E8, 0xD8687A, 0xF8EEDC, 0x3A3440), (0x5E3E78, 0x9A6AB8, 0xF0D080, 0xF4F1E8), (0xE8A040, 0x3A4E6A, 0xF4F1E8, 0x33261C),
        ];
        for (int i = 0; i < posters.Length; i++)
        {
            var (paper, field, shape, ink) = posters[i];
            Piece(0.05f, 0.95f, 0.45f, 2.8f, 0.012f, paper);
            Piece(0.16f, 0.84f, 1.25f, 2.3f, 0.018f, field);
            if (!isNear) continue;
            float rise = 0.12f * (i % 3);
            Piece(0.3f, 0.7f, 1.4f + rise, 1.85f + rise, 0.024f, shape);
            Piece(0.4f, 0.6f, 1.32f + rise, 2f + rise, 0.027f, shape);
            Piece(0.14f, 0.86f, 2.43f, 2.62f, 0.018f, ink);
            for (int line = 0; line < 4; line++) Piece(0.16f, 0.84f - 0.14f * ((line + i) % 3), 1.02f - 0.13f * line, 1.08f - 0.13f * line, 0.018f, ink);

            void Piece(float from, float to, float low, float high, float over, int colour) =>
                pen.Curve(0.6f + over, low, high, (i + from) * MathF.Tau / 6, (i + to) * MathF.Tau / 6, Facing.Plain(colour));
        }
        pen.Lathe(0, 0, 14, green, (0.72f, 2.9f), (0.72f, 3.05f), (0.3f, 3.5f), (0, 3.7f));
    }

    /// <summary>In chalk on both sides: what there is to eat, or what is cheap today.</summary>
    public static readonly PropKind Menu = Slate("menu board", 0), Offers = Slate("board of offers", 1);

    static PropKind Slate(string name, int writing) => new(name, Prop.Parts(new Form(60, pen =>
    {
        Facing slate = Facing.Plain(0x2A302E), chalk = new(Quarv.Engine.Matter.Lattice, Facing.Rgb(0xE6E4D8), -1);
        var (from, to) = ChalkBoards.Part(writing);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Whoever stands before a side has x on the right on one, and on the left on the other.
            Vector3 P(float x, float y, float off) => new(-side * x, y, side * (0.26f - 0.22f * y + off));
            pen.Quad(P(-0.3f, 0.1f, 0), P(0.3f, 0.1f, 0), P(0.3f, 1.02f, 0), P(-0.3f, 1.02f, 0), slate);
            pen.Quad(P(0.3f, 0.1f, -0.01f), P(-0.3f, 0.1f, -0.01f), P(-0.3f, 1.02f, -0.01f), P(0.3f, 1.02f, -0.01f), Wood);
            pen.Cut(P(-0.29f, 0.99f, 0.006f), P(0.29f, 0.99f, 0.006f), P(0.29f, 0.12f, 0.006f), P(-0.29f, 0.12f, 0.006f), Cutout.Chalk, chalk,
                _ => new(0, 0.2f, side), across: to, left: from);
            foreach (float x in (ReadOnlySpan<float>)[-0.32f, 0.32f]) pen.Bar(P(x, 0, 0), P(x, 1.07f, 0), 0.045f, Wood);
            pen.Bar(P(-0.32f, 1.05f, 0), P(0.32f, 1.05f, 0), 0.045f, Wood);
        }
    }))) { Size = new(0.7f, 1.1f, 0.55f), Mass = 9, Yields = 6 };

    /// <summary>On a foot and under a lid: a bare light would lie in the snow as a ball.</summary>
    public static readonly PropKind RunwayLight = new("runway light", Prop.Parts(new Form(400, pen =>
    {
        var iron = Facing.Plain(0x3A3F44);
        pen.Lathe(0, 0, 8, iron, (0.2f, 0), (0.18f, 0.06f), (0.07f, 0.1f), (0.07f, 0.42f), (0.15f, 0.45f));
        pen.Lathe(0, 0, 8, Facing.Plain(0xF08030, 0.2f, 2), (0.11f, 0.45f), (0.11f, 0.57f));
        pen.Lathe(0, 0, 8, iron, (0.17f, 0.57f), (0, 0.66f));
    }))) { Size = new(0.4f, 0.4f, 0.4f), Mass = 4 };

    public static readonly PropKind[] All = [Bench, Bin, Bollard, Menu, Offers, Mooring, TreePit, Tub, Cafe, Bed, Kiosk, Hydrant, Cabinet,
        Mail, Advert, RunwayLight];
}
