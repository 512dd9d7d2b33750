using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Pieces that are set in rows, a metre long along +z; copies are stretched between two points.</summary>
static class Fences
{
    static readonly Facing Iron = Facing.Plain(0x2F3B42), Rail = Facing.Plain(0xAEB6BA, 0.35f), Steel = Facing.Plain(0x98A2A6, 0.4f), Groove = Facing.Plain(0x6C767A, 0.3f), Stake = Facing.Plain(0x70797C, 0.2f), Concrete = Facing.Plain(0xBDB7AB),
        Slab = Facing.Plain(0xB3AA98), Mortar = Facing.Plain(0x8A8274), Pale = Facing.Plain(0xF4F1E8).Tinted, Leaf = new Facing(Matter.Leaves, Facing.Rgb(0xFFFFFF)).Tinted, Flank = Leaf with { P2 = Trees.Flanked }, Green = new Facing(Matter.Grass, Facing.Rgb(0xE4E4E4)).Tinted,
        Shade = new Facing(Matter.Grass, Facing.Rgb(0x383838)).Tinted;

    public static readonly PropKind Railing = new("railing", Prop.Parts(new Form(35, pen =>
    {
        Flat(pen, Cutout.Railing, 1.05f, Iron);
        // Whoever looks along it, or down on it, sees nothing of what is flat.
        pen.Box(0, 1, 0, 0.07f, 0.06f, 1, Iron, bottom: true);
    }), new Form(140, pen => Flat(pen, Cutout.Railing, 1.05f, Iron)))) {
        Size = new(0.08f, 1.05f, 1), Mass = 40 };

    /// <summary>The same on bridges, where it holds.</summary>
    public static readonly PropKind Parapet = new("bridge railing", [.. Railing.Parts]) { Size = new(0.12f, 1.05f, 1) };

    /// <summary>Keeps cars on motorways and decks: it holds. The road is on its left.</summary>
    public static readonly PropKind GuardRail = new("guard rail", Prop.Parts(new Form(120, pen =>
    {
        pen.Box(0.1f, 0, -0.42f, 0.1f, 0.74f, 0.03f, Stake);
        // Two waves with a groove between them, which lies in its own shade.
        for (int i = 1; i < Wave.Length; i++)
        {
            var ((x0, y0), (x1, y1)) = (Wave[i - 1], Wave[i]);
            var steel = x0 > 0 && x1 > 0 ? Groove : Steel;
            pen.Quad(new(x0, y0, 0.5f), new(x0, y0, -0.5f), new(x1, y1, -0.5f), new(x1, y1, 0.5f), steel);
            pen.Quad(new(x0, y0, -0.5f), new(x0, y0, 0.5f), new(x1, y1, 0.5f), new(x1, y1, -0.5f), steel);
        }
    }), new Form(420, pen => pen.Box(0, 0.44f, 0, 0.1f, 0.32f, 1, Groove)))) { Size = new(0.14f, 0.8f, 1), RowEnd = Post("guard rail post", pen => pen.Box(0.1f, 0, 0, 0.1f, 0.74f, 0.12f, Stake), 420) };

    /// <summary>The cut through a rail, from its lower edge up: how far it stands back from the road, and how high.</summary>
    static (float X, float Y)[] Wave => [(0.04f, 0.43f), (-0.05f, 0.48f), (-0.05f, 0.54f), (0.03f, 0.585f), (0.03f, 0.615f), (-0.05f, 0.66f), (-0.05f, 0.72f), (0.04f, 0.77f)];

    public static readonly PropKind Barrier = new("concrete barrier",
        Prop.Parts(new Form(380, pen => pen.Box(0, 0, 0, 0.6f, 0.85f, 1, Concrete, 0.35f)))) { Size = new(0.5f, 0.85f, 1) };

    /// <summary>Clipped, but it grows: leaves stand out of it, and its top is nowhere quite level.</summary>
    public static readonly PropKind Hedge = new("hedge", Prop.Parts(
        new Form(24, Tufted), new Form(48, Grown),
        new Form(300, pen =>
        {
            Clipped(pen, 0.92f, 0.82f, s: Green.InSummer);
            Clipped(pen, 0.74f, 0.755f, 1, Shade.InSnow);
            Leafed(pen);
            pen.Cushion(1);
        }))) { Size = new(0.8f, 0.65f, 1), Mass = 70, IsSoft = true, Yields = 1 };

    static void Grown(PropPen pen)
    {
        Clipped(pen, 0.74f, 0.755f, 1, Shade);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            float end = side * 0.52f;
            foreach (var (a, b) in (ReadOnlySpan<(float, float)>)[(-end, 0), (0, end)])
                pen.Cut(new(side * 0.4f, 0.9f, a), new(side * 0.4f, 0.9f, b), new(side * 0.47f, -0.04f, b), new(side * 0.47f, -0.04f, a), Cutout.Clipped, Flank.InSummer, p => new(side, p.Y > 0.5f ? 0.6f : 0.1f, 0));
            // Its upper edge is ragged: below the top's rim one would see into the hedge.
            pen.Cut(new(side * 0.385f, 0.86f, -end), new(side * 0.385f, 0.86f, end), new(side * 0.4f, 0.5f, end), new(side * 0.4f, 0.5f, -end), Cutout.Clipped, Flank.InSummer, _ => new(side, 0.3f, 0), 0.4f, 0.8f, 0, 1);
        }
        // Beside a gate one sees its ends.
        foreach (int end in (ReadOnlySpan<int>)[-1, 1])
            pen.Cut(new(end * 0.42f, 0.84f, end * 0.53f), new(-end * 0.42f, 0.84f, end * 0.53f), new(-end * 0.47f, -0.04f, end * 0.53f), new(end * 0.47f, -0.04f, end * 0.53f), Cutout.Clipped, Flank.InSummer, _ => new(0, 0.4f, end), 0.25f);
        pen.Cut(new(-0.4f, 0.76f, -0.52f), new(-0.4f, 0.8f, 0.52f), new(0.4f, 0.84f, 0.52f), new(0.4f, 0.8f, -0.52f), Cutout.Clipped, Flank.InSummer, _ => Vector3.UnitY, 0.3f);
        Leafed(pen);
        pen.Cushion(4);
        pen.Bank();
    }

    /// <summary>Near by, tufts of single leaves stand round a dark core. Since it was cut, some shoots have grown beyond the others.</summary>
    static void Tufted(PropPen pen)
    {
        const int along = 6;
        Random dice = new(11);
        // Tufts turn to the eye: a wider core would cut them in half.
        Clipped(pen, 0.4f, 0.54f, 1, Shade);
        Clipped(pen, 0.42f, 0.8f, 1, Shade.InSnow);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            foreach (var (a, b) in (ReadOnlySpan<(float, float)>)[(-0.5f * side, 0), (0, 0.5f * side)])
                pen.Cut(new(side * 0.22f, 0.86f, a), new(side * 0.22f, 0.86f, b), new(side * 0.23f, 0.1f, b), new(side * 0.23f, 0.1f, a), Cutout.Clipped, (Flank with { Colour = Facing.Rgb(0x9C9C9C) }).InSnow, _ => new(side, 0.3f, 0));
        pen.Cushion(8);
        pen.Bank();
        foreach (int end in (ReadOnlySpan<int>)[-1, 1])
        {
            // Its ends are round, and only show where no other piece goes on.
            for (int i = 0; i < 4; i++)
                Tuft(new(i % 2 * 0.36f - 0.18f, 0.2f + 0.32f * (i / 2), 0.6f * end), 0.29f, 0.62f + 0.2f * (i / 2), new(i % 2 - 0.5f, 0.3f, end));
        }
        for (int i = 0; i < along; i++)
        {
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                for (int row = 0; row < 3; row++)
                    Tuft(new(side * (0.4f - 0.02f * row + Any(0.04f)), 0.14f + 0.27f * row + Any(0.05f), Along(i + 0.5f * (row % 2))), 0.28f + Any(0.04f), 0.58f + 0.17f * row, new(side, 0.15f + 0.25f * row, 0));
                Tuft(new(side * 0.19f, 0.8f + Any(0.06f), Along(i + 0.25f + 0.5f * side)), 0.27f + Any(0.04f), 0.96f, new(0.35f * side, 1, 0));
            }
            if (i % 2 == 0) Tuft(new(Any(0.3f), 0.98f + Any(0.05f), Along(i + 0.5f)), 0.11f + Any(0.02f), 1, Vector3.UnitY);
        }

        float Any(float by) => by * (2 * dice.NextSingle() - 1);
        float Along(float step) => (step + Any(0.2f)) / along - 0.5f;
        void Tuft(Vector3 at, float half, float light, Vector3 way)
        {
            // Corners know their height in eighths of a metre, and snow hides all leaves above one height.
            at.Y = MathF.Round(8 * at.Y) / 8;
            byte tone = (byte)(255 * Math.Clamp(light + Any(0.08f), 0, 1));
            var leaves = Flank with { Colour = new(tone, tone, tone, (byte)255) };
            pen.Tuft(at, half, 6 * dice.NextSingle(), Cutout.Leaves, leaves, way, dice.Next(2) == 0);
        }
    }

    /// <summary>Even leaves all round below the snow that lies on it.</summary>
    static void Leafed(PropPen pen)
    {
        const float high = 0.88f, top = 0.4f, foot = 0.5f, end = 0.53f;
        var leaves = Flank.InSnow;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            float a = side * end;
            // Copies are stretched to two metres: one picture for both would look drawn out.
            foreach (var (from, to) in (ReadOnlySpan<(float, float)>)[(-a, 0), (0, a)])
                pen.Cut(new(side * top, high, from), new(side * top, high, to), new(side * foot, 0, to), new(side * foot, 0, from), Cutout.Clipped, leaves, p => new(side, p.Y > 0.5f ? 0.6f : 0.1f, 0), 0.3f);
            pen.Cut(new(side * top, high, a), new(-side * top, high, a), new(-side * foot, 0, a), new(side * foot, 0, a), Cutout.Clipped, leaves, p => new(0, p.Y > 0.5f ? 0.6f : 0.1f, side), 0.3f);
        }
    }

    static void Clipped(PropPen pen, float wide, float high, float length = 1.02f, Facing? s = null) =>
        pen.Box(0, -0.2f, 0, wide, high + 0.2f, length, s ?? Green, 0.84f);

    /// <summary>White pales on two rails.</summary>
    public static readonly PropKind Pickets = new("picket fence", Prop.Parts(
        new Form(60, pen =>
        {
            foreach (float y in (ReadOnlySpan<float>)[0.28f, 0.72f]) pen.Box(0.03f, y, 0, 0.03f, 0.08f, 1, Pale);
            for (int i = 0; i < 6; i++) pen.Box(-0.01f, 0.02f, (i - 2.5f) / 6, 0.025f, 0.98f, 0.085f, Pale, 1, 0.5f);
        }),
        new Form(190, pen => Flat(pen, Cutout.Railing, 0.95f, Pale)))) { Size = new(0.1f, 0.95f, 1), Mass = 25, Yields = 1 };

    public const float VineRow = 6;
    const float LowWire = 0.76f, HighWire = 1.12f;
    static readonly Facing VineWood = Facing.Rough(0x6A5E54).InSummer, VinePost = Facing.Plain(0x8C7E6C);

    /// <summary>Vines on wires, which copies stretch to the length of a row: a stock each, and shoots of all heights. For the winter they are taken down, and sleep under the snow.</summary>
    public static readonly PropKind Vines = new("vines", Prop.Parts(new Form(90, pen =>
    {
        const int shoots = 14;
        for (int i = 0; i < shoots; i++)
        {
            float along = (i + 0.5f) / shoots - 0.5f, lean = 0.12f * (i % 2 * 2 - 1), half = 0.36f + 0.05f * (i * 3 % 4), high = 0.88f + 0.1f * (i * 5 % 4);
            Vector3 heart = new(lean, high, along), across = new(0.12f * (i % 3 - 1), 0, half / VineRow), up = new(-0.5f * lean, half, 0.06f * (i % 3 - 1) / VineRow);
            pen.Cut(heart - across + up, heart + across + up, heart + across - up, heart - across - up, Cutout.Twigs, Leaf.InSummer, p => new(MathF.Sign(lean), 0.6f * (p.Y - 0.5f), 0), p => p.Y > heart.Y ? 1.08f : 0.62f);
        }
        for (int i = 0; i < Stocks; i++)
        {
            float along = (i + 0.5f) / Stocks - 0.5f;
            // An old trunk that leans a little, and two arms along the wire.
            float bend = (0.03f + 0.03f * (i * 2 % 3)) * (i % 2 * 2 - 1) / VineRow;
            pen.Box(0, -0.4f, along, 0.11f, 0.75f, 0.11f / VineRow, VineWood, 0.75f, 0.75f, bend);
            pen.Box(0, 0.34f, along + bend, 0.085f, 0.44f, 0.085f / VineRow, VineWood, 0.85f, 0.85f, -bend);
            pen.Box(0, LowWire - 0.03f, along, 0.05f, 0.05f, 1.2f / VineRow, VineWood, bottom: true);
        }
        pen.Box(0, -0.4f, -0.495f, 0.1f, 1.95f, 0.1f / VineRow, VinePost.InSummer);
        foreach (float y in (ReadOnlySpan<float>)[LowWire, HighWire, 1.45f]) pen.Thread(0.012f, Facing.Plain(0x8C9092).InSummer, [new(0, y, -0.5f), new(0, y, 0.5f)]);
    }), new Form(700, pen =>
    {
        for (int i = 0; i < 3; i++)
        {
            float from = i / 3f - 0.5f, to = from + 1 / 3f;
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                pen.Cut(new(0.06f * side, 1.38f, from), new(0.06f * side, 1.38f, to), new(0.3f * side, 0.3f, to), new(0.3f * side, 0.3f, from), Cutout.Clipped, Leaf.InSummer, _ => new(side, 0.35f, 0));
        }
    }))) { Size = new(0.3f, 1.3f, 1), Mass = 30, IsSoft = true };

    /// <summary>Stocks in one piece of a row.</summary>
    const int Stocks = 5;

    public static readonly PropKind Wire = new("wire fence", Prop.Parts(new Form(150, pen =>
    {
        Flat(pen, Cutout.Mesh, 2.2f, Facing.Plain(0xC4CACA));
        pen.Bar(new(0, 0, -0.5f), new(0, 2.25f, -0.5f), 0.06f, Rail);
    }))) { Size = new(0.08f, 2.2f, 1), Mass = 45, Yields = 1, RowEnd = Post("wire post", pen => pen.Bar(Vector3.Zero, new(0, 2.25f, 0), 0.06f, Rail), 150) };

    /// <summary>Plaster under slabs, with a pillar where the next piece begins; almost five metres of it.</summary>
    public static readonly PropKind GardenWall = new("garden wall", Prop.Parts(new Form(260, pen =>
    {
        const float pillar = 0.09f;
        var plaster = Facing.Picture(CellRow.Blank, 0, Facing.Rgb(0xF0EADC));
        pen.Box(0, -0.4f, 0, 0.28f, 1.3f, 1, plaster);
        pen.Box(0, 0.9f, 0, 0.38f, 0.08f, 1, Facing.Plain(0xC9BFAE));
        pen.Box(0, -0.4f, pillar / 2 - 0.5f, 0.42f, 1.5f, pillar, plaster);
        pen.Box(0, 1.1f, pillar / 2 - 0.5f, 0.52f, 0.1f, pillar * 1.25f, Facing.Plain(0xB0593A), 0.7f, 0.7f);
    }))) { Size = new(0.3f, 0.95f, 1) };

    /// <summary>For tractors: five bars and a brace, between the posts where a fence ends and goes on. It is stretched to the gap.</summary>
    public static readonly PropKind Gate = new("field gate", Prop.Parts(new Form(170, pen =>
    {
        // Each bar has a grey of its own, and what lies behind another is darker: alike, they would be one sheet of paper.
        Facing brace = Facing.Plain(0x84705A), post = Facing.Plain(0x96836A), iron = Facing.Plain(0x3A3E42);
        int[] bars = [0xA08C70, 0xAA967A, 0x9A866C, 0xB09C80, 0xA69276];
        for (int i = 0; i < 5; i++)
        {
            float high = i == 4 ? 0.12f : 0.09f;
            pen.Box(0, 0.2f + 0.22f * i, 0, 0.05f, high, 0.96f, Facing.Plain(bars[i]), bottom: true);
            pen.Box(0, 0.2f + 0.22f * i + high, 0, 0.055f, i == 4 ? 0.05f : 0.02f, 0.95f, SnowCaps.Snow, 0.6f);
        }
        foreach (float z in (ReadOnlySpan<float>)[-0.47f, 0, 0.47f]) pen.Box(0.04f, 0.16f, z, 0.05f, 1.06f, 0.03f, post, bottom: true);
        pen.Quad(new(-0.035f, 0.2f, -0.46f), new(-0.035f, 0.32f, -0.46f), new(-0.035f, 1.14f, 0), new(-0.035f, 1.02f, 0), brace);
        pen.Quad(new(-0.035f, 1.02f, 0), new(-0.035f, 1.14f, 0), new(-0.035f, 0.32f, -0.46f), new(-0.035f, 0.2f, -0.46f), brace);
        foreach (float y in (ReadOnlySpan<float>)[0.35f, 0.95f]) pen.Box(0, y, -0.49f, 0.08f, 0.05f, 0.03f, iron, bottom: true);
    }))) { Size = new(0.12f, 1.1f, 1), Mass = 35, Yields = 1 };

    /// <summary>What ends a row of fence.</summary>
    public static PropKind Post(string name, Action<PropPen> draw, float to) => new(name, Prop.Parts(new Form(to, draw))) { Size = new(0.14f, 0.9f, 0.14f), Mass = 15, Yields = 1 };

    /// <summary>Hewn stone under slabs, low enough to look over. Pieces are 2 to 3 m long.</summary>
    public static readonly PropKind BendWall = new("bend wall", Prop.Parts(new Form(420, pen =>
    {
        const float half = 0.23f, low = -0.5f, high = 0.68f, foot = 0.4f * low / high;
        var stones = Facing.Picture(CellRow.Ground, 2, Facing.Rgb(0xC2B8A6));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            pen.Quad(new(side * half, low, side * -0.5f), new(side * half, low, side * 0.5f), new(side * half, high, side * 0.5f), new(side * half, high, side * -0.5f), stones, new(0, foot), new(1, 0.4f));
        foreach (int end in (ReadOnlySpan<int>)[-1, 1])
            pen.Quad(new(end * half, low, end * 0.5f), new(end * -half, low, end * 0.5f), new(end * -half, high, end * 0.5f), new(end * half, high, end * 0.5f), stones, new(0, foot), new(0.3f, 0.4f));
        pen.Box(0, high, 0, 0.5f, 0.09f, 1.002f, Mortar);
        pen.Box(0, high, 0, 0.58f, 0.07f, 0.995f, Slab, bottom: true);
        pen.Box(0, high + 0.07f, 0, 0.58f, 0.03f, 0.995f, Slab, 0.92f);
    }))) { Size = new(0.5f, 0.8f, 1) };

    /// <summary>Ends such a wall.</summary>
    public static readonly PropKind BendPillar = new("bend pillar", Prop.Parts(new Form(420, pen =>
    {
        const float half = 0.36f, low = -0.5f, high = 1.05f;
        var stones = Facing.Picture(CellRow.Ground, 2, Facing.Rgb(0xC2B8A6));
        Vector3[] corners = [new(-half, 0, -half), new(half, 0, -half), new(half, 0, half), new(-half, 0, half)];
        for (int i = 0; i < 4; i++)
        {
            Vector3 a = corners[i], b = corners[(i + 1) % 4], foot = new(0, low, 0), top = new(0, high, 0);
            pen.Quad(a + foot, b + foot, b + top, a + top, stones, new(0, 0.4f * low / 0.68f), new(0.36f, 0.4f * high / 0.68f));
        }
        pen.Box(0, high, 0, 0.9f, 0.1f, 0.9f, Slab, bottom: true);
        pen.Box(0, high + 0.1f, 0, 0.9f, 0.12f, 0.9f, Slab, 0.45f, 0.45f);
    }))) { Size = new(0.8f, 1.25f, 0.8f), Free = new(2, 1.25f, 2) };

    /// <summary>Field stones without mortar, none like its neighbour.</summary>
    public static readonly PropKind DryWall = new("dry wall", Prop.Parts(new Form(110, pen =>
    {
        int[] stones = [0x9A9284, 0xB0A896, 0x8A8478, 0xA89C86];
        for (int row = 0; row < 4; row++)
            for (int i = 0; i < 3; i++)
            {
                float wide = 0.34f + 0.05f * ((row * 3 + i * 5) % 3), z = (i - 1) * 0.34f + (row % 2 == 0 ? 0.06f : -0.08f);
                pen.Box(0.03f * ((row + i) % 3 - 1), row * 0.25f - 0.1f, z, 0.56f - 0.05f * row, 0.27f, wide, Facing.Plain(stones[(row + 2 * i) % 4]), 0.92f, 0.95f);
            }
    }), new Form(420, pen => pen.Box(0, -0.1f, 0, 0.52f, 1, 1.02f, Facing.Plain(0x9E9686), 0.82f)))) { Size = new(0.5f, 0.9f, 1) };

    public static readonly PropKind[] All = [DryWall, BendWall, BendPillar, Railing, Parapet, GuardRail, Barrier, Hedge, Pickets, Vines, Wire, GardenWall];

    /// <summary>A row from a to b; the pieces have about the length that their pictures were made for.</summary>
    public static void Row(this PropList props, PropKind kind, Vector3 a, Vector3 b, float piece = 2, int tint = 0xFFFFFF)
    {
        float length = Vector3.Distance(a, b);
        int parts = Math.Max(1, (int)MathF.Round(length / piece));
        float heading = MathF.Atan2(b.X - a.X, b.Z - a.Z), slope = (b.Y - a.Y) / MathF.Max(0.1f, new Vector2(b.X - a.X, b.Z - a.Z).Length());
        // It leans along the slope, its posts stay upright.
        var lean = Matrix4x4.Identity with { M32 = slope };
        float level = new Vector2(b.X - a.X, b.Z - a.Z).Length() / parts;
        for (int i = 0; i < parts; i++)
        {
            var middle = Vector3.Lerp(a, b, (i + 0.5f) / parts);
            // A hedge's pieces are turned this way and that, or one would see them repeat in the snow.
            bool turned = kind == Hedge && ((int)middle.X * 7 + (int)middle.Z * 13 >> 1 & 1) > 0;
            props.Add(kind, Matrix4x4.CreateScale(1, 1, level) * (turned ? Matrix4x4.CreateRotationY(MathF.PI) : Matrix4x4.Identity) * lean * Matrix4x4.CreateRotationY(heading)
                * Matrix4x4.CreateTranslation(middle), tint);
        }
    }

    static void Flat(PropPen pen, Cutout picture, float high, Facing s) =>
        pen.Cut(new(0, high, -0.5f), new(0, high, 0.5f), new(0, 0, 0.5f), new(0, 0, -0.5f), picture, s with { Matter = Matter.Lattice }, _ => new(0.9f, 0.3f, 0));
}
