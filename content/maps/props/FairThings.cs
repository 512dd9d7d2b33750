using System.Numerics;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Booths of a fair. Their boards carry the word of each copy.</summary>
static class FairThings
{
    static readonly Facing Paint = Facing.Plain(0xFFFFFF, 0.15f).Tinted, Cream = Facing.Plain(0xF6EDD8, 0.1f), Gold = Facing.Plain(0xE0B04A, 0.5f), Bulb = Facing.Plain(0xFFE2A0, 0, 2.5f),
        Dark = Facing.Plain(0x4A3A34), Words = Facing.Picture(CellRow.Sign, 0, Color.White, 1);
    static readonly int[] colours = [0xD8483A, 0xF0B840, 0x3A8FB0, 0x6FA84A, 0xC65BA0];

    /// <summary>Bears to be won, and cans to knock over.</summary>
    public static readonly PropKind Prizes = Booth("prize booth", pen =>
    {
        for (int i = 0; i < 12; i++) Bear(pen.Moved(new(-1.25f + i % 6 * 0.5f, i < 6 ? 1.75f : 1.2f, -0.95f)), Facing.Plain(((int[])[0x9A6A3C, 0xE8A0B8, 0xF2ECDD, 0x6FB6C8])[i % 4]));
        for (int i = 0; i < 6; i++)
        {
            float row = i < 3 ? 0 : i < 5 ? 1 : 2, x = 0.7f + (i < 3 ? i - 1 : i < 5 ? i - 3.5f : 0) * 0.16f;
            pen.Lathe(x, 0.55f, 7, Facing.Plain(0xB8C0C4, 0.6f), (0.07f, 1 + row * 0.2f), (0.07f, 1.19f + row * 0.2f), (0, 1.19f + row * 0.2f));
        }
    });

    /// <summary>Pink clouds on sticks, and a pan full of popcorn.</summary>
    public static readonly PropKind Sweets = Booth("sweets booth", pen =>
    {
        for (int i = 0; i < 7; i++)
        {
            float x = -1.2f + i * 0.22f;
            pen.Bar(new(x, 1, 0.62f), new(x, 1.35f, 0.62f), 0.02f, Cream);
            pen.Lathe(x, 0.62f, 7, Facing.Plain(i % 2 == 0 ? 0xF2A6C4 : 0xA8D4E8), (0.02f, 1.3f), (0.11f, 1.42f), (0.1f, 1.55f), (0, 1.62f));
        }
        pen.Box(0.85f, 1, 0.45f, 0.7f, 0.75f, 0.5f, Facing.Plain(0xB93A2B, 0.3f));
        pen.Box(0.85f, 1.15f, 0.71f, 0.56f, 0.5f, 0.02f, Facing.Plain(0xF4DC8C, 0.4f, 0.6f));
    });

    public static readonly PropKind[] Booths = [Prizes, Sweets];

    /// <summary>Tied to a bottle of gas; somebody sells them.</summary>
    public static readonly PropKind Balloons = new("balloons", Prop.Parts(
        new Form(35, pen => Tied(pen, 14, 7)), new Form(90, pen => Tied(pen, 9, 4)),
        new Form(300, pen => Bunch(pen, 6, 3, null)))) { Size = new(0.3f, 0.9f, 0.3f), Mass = 25 };

    /// <summary>A metre of rubber over the cables that feed a ride.</summary>
    public static readonly PropKind Cable = new("cable ramp", Prop.Parts(new Form(90, pen =>
    {
        pen.Box(0, 0, 0, 0.44f, 0.045f, 1, Facing.Plain(0x35383A), 0.5f);
        pen.Box(0, 0.04f, 0, 0.12f, 0.012f, 0.94f, Facing.Plain(0x6E5E2C));
    })));

    /// <summary>Cups, tickets and what fell out of a bag.</summary>
    public static readonly PropKind Litter = new("litter", Prop.Parts(new Form(32, pen =>
    {
        pen.Turned(0.6f).Box(0.3f, 0.004f, 0.1f, 0.09f, 0.004f, 0.05f, Facing.Plain(0xE8D27A));
        pen.Turned(2).Box(0.1f, 0.004f, 0.5f, 0.14f, 0.005f, 0.2f, Facing.Plain(0xF0ECE0));
        pen.Bar(new(-0.3f, 0.04f, 0), new(-0.2f, 0.04f, 0.05f), 0.075f, Facing.Plain(0xD8483A));
        for (int i = 0; i < 7; i++) pen.Box(0.28f * MathF.Sin(i * 2.4f) - 0.1f, 0.002f, 0.28f * MathF.Cos(i * 2.4f) - 0.3f, 0.03f, 0.022f, 0.028f, Facing.Plain(0xF4E6B4));
    })));

    static void Tied(PropPen pen, int sides, int rings)
    {
        pen.Lathe(0, 0, 10, Facing.Plain(0x3E6E8E, 0.3f), (0.14f, 0), (0.14f, 0.7f), (0.11f, 0.8f), (0.05f, 0.86f), (0, 0.9f));
        Bunch(pen, sides, rings, (pen, at) => pen.Thread(0.006f, Cream, [new(0, 0.9f, 0), at]));
    }

    static void Bunch(PropPen pen, int sides, int rings, Action<PropPen, Vector3>? tie)
    {
        // Round above, and drawn out to the knot.
        (float, float)[] Skin(float y) => [(0.012f, y - 0.02f), .. Enumerable.Range(0, rings + 1).Select(i => -1.25f + (MathF.PI / 2 + 1.25f) * i / rings)
            .Select(rise => (0.17f * MathF.Cos(rise), y + 0.25f + (rise < 0 ? 0.235f : 0.19f) * MathF.Sin(rise)))];

        for (int i = 0; i < 13; i++)
        {
            var (s, c) = MathF.SinCos(i * 2.4f);
            float away = 0.2f * MathF.Sqrt(i), y = 2.5f - 0.22f * away * i / 4 + 0.12f * MathF.Sin(i * 1.7f);
            tie?.Invoke(pen, new(away * c, y, away * s));
            pen.Lathe(away * c, away * s, sides, Facing.Plain(colours[i % colours.Length], 0.5f), Skin(y));
        }
    }

    /// <summary>Open towards +z under a lit board.</summary>
    static PropKind Booth(string name, Action<PropPen> goods) => new(name, Prop.Parts(
        new Form(60, pen =>
        {
            Walls(pen);
            goods(pen);
            for (int i = 0; i < 9; i++) pen.Box(-1.6f + i * 0.4f, 3.36f, 1.12f, 0.09f, 0.09f, 0.09f, Bulb, bottom: true);
        }),
        new Form(450, Walls))) { Size = new(3.4f, 2.6f, 2.3f), Mass = 900, Lamp = new(new(0, 2.4f, 0.8f), new(0.9f, 0.62f, 0.34f), 6, Halo: false) };

    static void Walls(PropPen pen)
    {
        pen.Box(0, 0, -1.12f, 3.4f, 2.55f, 0.08f, Paint);
        pen.Box(0, 1, -0.94f, 3.2f, 0.05f, 0.28f, Cream, bottom: true);
        pen.Box(0, 1.55f, -0.94f, 3.2f, 0.05f, 0.28f, Cream, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Box(side * 1.66f, 0, 0, 0.08f, 2.55f, 2.2f, Paint);
        for (int i = 0; i < 8; i++) pen.Box(-1.4875f + i * 0.425f, 0, 0.85f, 0.425f, 0.95f, 0.3f, i % 2 == 0 ? Paint : Cream);
        pen.Box(0, 0.95f, 0.82f, 3.5f, 0.06f, 0.55f, Gold, bottom: true);
        pen.Box(0, 2.55f, 0, 3.6f, 0.14f, 2.5f, Cream, bottom: true);
        pen.Box(0, 2.6f, 1.2f, 3.6f, 0.75f, 0.12f, Paint, bottom: true);
        pen.Turned(MathF.PI).Board(0, 2.68f, -1.28f, 3.1f, 0.58f, Words);
    }

    static void Bear(PropPen pen, Facing fur)
    {
        pen.Lathe(0, 0, 6, fur, (0.1f, 0), (0.13f, 0.1f), (0.07f, 0.22f));
        pen.Lathe(0, 0, 6, fur, (0.06f, 0.2f), (0.1f, 0.28f), (0.06f, 0.37f), (0, 0.38f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(side * 0.08f, 0.34f, 0, 0.06f, 0.06f, 0.04f, fur);
            pen.Bar(new(side * 0.1f, 0.16f, 0.02f), new(side * 0.17f, 0.06f, 0.08f), 0.06f, fur);
        }
        pen.Box(0, 0.25f, 0.09f, 0.06f, 0.05f, 0.04f, Dark);
    }
}
