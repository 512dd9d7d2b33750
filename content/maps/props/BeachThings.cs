using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Small things on sand. They lie along z.</summary>
static class BeachThings
{
    static readonly Facing Wood = Facing.Plain(0xB08E62), White = Facing.Plain(0xF4F1E8), Red = Facing.Plain(0xC8402E, 0.1f), Rope = Facing.Plain(0x2E5E9A);

    /// <summary>Two posts with a net, the lines of a court, and a ball that somebody has left.</summary>
    public static readonly PropKind Net = new("beach net", Prop.Parts(new Form(160, pen =>
    {
        const float half = 4.2f, wide = 4, long_ = 7.5f;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Lathe(side * half, 0, 7, Wood, (0.06f, -0.3f), (0.05f, 2.5f), (0, 2.52f));
            pen.Thread(0.02f, White, [new(side * half, 2.3f, 0), new(side * (half + 1.3f), 0, 0)]);
            // In short pieces that lie on the sand, however it bends.
            pen.Thread(0.08f, Rope, [.. Enumerable.Range(0, 7).Select(i => new Vector3(side * wide, 0.07f, long_ * (i / 3f - 1)))]);
            pen.Thread(0.08f, Rope, [.. Enumerable.Range(0, 5).Select(i => new Vector3(wide * (i / 2f - 1), 0.07f, side * long_))]);
        }
        foreach (float y in (ReadOnlySpan<float>)[1.5f, 2.38f]) pen.Box(0, y, 0, 2 * half, 0.07f, 0.02f, White, bottom: true);
        for (int i = 1; i < 5; i++) pen.Thread(0.012f, Facing.Plain(0x3A3E44), [new(-half, 1.5f + 0.176f * i, 0), new(half, 1.5f + 0.176f * i, 0)]);
        for (int i = 1; i < 40; i++) pen.Thread(0.012f, Facing.Plain(0x3A3E44), [new(half * (i / 20f - 1), 1.52f, 0), new(half * (i / 20f - 1), 2.4f, 0)]);
        pen.Lathe(1.7f, 2.6f, 8, White, (0.03f, 0), (0.1f, 0.05f), (0.11f, 0.11f), (0.08f, 0.18f), (0, 0.21f));
    })));

    /// <summary>A seat on high legs under a small roof, from which one sees all who swim.</summary>
    public static readonly PropKind Lookout = new("lifeguard tower", Prop.Parts(new Form(320, pen =>
    {
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
        {
            foreach (int z in (ReadOnlySpan<int>)[-1, 1]) pen.Bar(new(x * 1.15f, -0.3f, z * 1.15f), new(x * 0.85f, 2.1f, z * 0.85f), 0.13f, White);
            pen.Bar(new(x * 1.1f, 0.3f, -1.1f), new(x * 0.9f, 1.9f, 0.9f), 0.07f, White);
            pen.Bar(new(x * 0.4f, 0, 2.1f), new(x * 0.4f, 2.2f, 0.95f), 0.08f, Wood);
            foreach (int z in (ReadOnlySpan<int>)[-1, 1]) pen.Box(x * 0.9f, 2.2f, z * 0.9f, 0.09f, 1.9f, 0.09f, White);
        }
        for (int i = 1; i < 7; i++) pen.Box(0, 0.31f * i, 2.1f - 0.164f * i, 0.84f, 0.04f, 0.1f, Wood, bottom: true);
        pen.Box(0, 2.1f, 0, 2.2f, 0.12f, 2.2f, Wood, bottom: true);
        pen.Box(0, 2.2f, -0.95f, 1.9f, 0.85f, 0.06f, Red);
        foreach (int x in (ReadOnlySpan<int>)[-1, 1]) pen.Box(x * 0.95f, 2.2f, 0, 0.06f, 0.85f, 1.9f, Red);
        pen.Box(0, 4.1f, 0, 2.5f, 0.6f, 2.5f, Red, 0.1f, 0.1f, bottom: true);
        pen.Bar(new(1.1f, 2.2f, -1.1f), new(1.1f, 5.4f, -1.1f), 0.04f, White);
        pen.Quad(new(1.12f, 4.8f, -1.1f), new(1.95f, 4.75f, -1), new(1.95f, 5.25f, -1), new(1.12f, 5.35f, -1.1f), Facing.Plain(0xF0B840));
        pen.Quad(new(1.95f, 4.75f, -1), new(1.12f, 4.8f, -1.1f), new(1.12f, 5.35f, -1.1f), new(1.95f, 5.25f, -1), Facing.Plain(0xF0B840));
    }))) { Size = new(2.4f, 4.4f, 2.4f) };

    /// <summary>Boards that stand in the sand in a row, to be let.</summary>
    public static readonly PropKind Boards = new("surfboards", Prop.Parts(new Form(160, pen =>
    {
        int[] paints = [0xF2C14E, 0x2F8FA8, 0xE8634A, 0xF4F1E8, 0x5AA66A];
        pen.Box(0, 0.9f, 0.16f, 3.9f, 0.07f, 0.07f, Wood, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Box(side * 1.9f, -0.3f, 0.16f, 0.09f, 1.3f, 0.09f, Wood);
        for (int i = 0; i < paints.Length; i++)
        {
            float x = (i - 2) * 0.74f, tall = 2.1f + 0.12f * (i * 3 % 4);
            foreach (var (wide, thick, s) in (ReadOnlySpan<(float, float, Facing)>)[(0.27f, 0.035f, Facing.Plain(paints[i], 0.4f)), (0.05f, 0.042f, Facing.Plain(paints[(i + 2) % 5], 0.4f))])
            {
                (float Part, float Wide)[] cuts = [(0, 0.45f), (0.25f, 0.9f), (0.5f, 1), (0.75f, 0.82f), (0.92f, 0.45f), (1, 0.06f)];
                for (int k = 1; k < cuts.Length; k++)
                    foreach (int face in (ReadOnlySpan<int>)[-1, 1])
                    {
                        float a = face * wide * cuts[k - 1].Wide, b = face * wide * cuts[k].Wide, low = tall * cuts[k - 1].Part - 0.1f, high = tall * cuts[k].Part - 0.1f;
                        pen.Quad(new(x + a, low, face * thick), new(x - a, low, face * thick), new(x - b, high, face * thick), new(x + b, high, face * thick), s);
                    }
            }
        }
    }))) { Size = new(3.9f, 2, 0.5f), Mass = 40 };

    /// <summary>Strands in a loose row, as a tide leaves them.</summary>
    public static readonly PropKind Weed = new("seaweed", Prop.Parts(new Form(60, pen =>
    {
        for (int i = 0; i < 3; i++)
        {
            float z = (i - 1) * 0.62f, way = 0.22f * (i % 2 * 2 - 1);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                pen.Cut(new(side * 0.26f + way * 0.3f, 0.035f, z - 0.42f), new(side * 0.3f + way * 0.3f, 0.035f, z + 0.42f), new(way * 0.3f, 0.055f, z + 0.4f), new(way * 0.3f, 0.055f, z - 0.4f),
                    Cutout.Reeds, new Facing(Matter.Leaves, Facing.Rgb(0xFFFFFF), -1).Tinted.InSummer, _ => Vector3.UnitY);
        }
    })));

    /// <summary>Where somebody has walked. They take the colour of the sand.</summary>
    public static readonly PropKind Steps = new("footprints", Prop.Parts(new Form(60, pen =>
    {
        var dent = new Facing(Matter.Grass, Facing.Rgb(0xC8C2BA)).Tinted;
        for (int i = 0; i < 2; i++)
            foreach (var (back, wide, long_) in ((float, float, float)[])[(0, 0.048f, 0.09f), (-0.13f, 0.036f, 0.05f)])
                for (int k = 0; k < 4; k++)
                {
                    Vector3 Round(int corner) => new(0.1f * (i * 2 - 1) + wide * MathF.Cos(corner * MathF.PI / 4), 0.018f, (i - 0.5f) * 0.75f + back + long_ * MathF.Sin(corner * MathF.PI / 4));
                    pen.Quad(new(0.1f * (i * 2 - 1), 0.018f, (i - 0.5f) * 0.75f + back), Round(2 * k), Round(2 * k + 1), Round(2 * k + 2), dent);
                }
    })));

    public static readonly PropKind Pebbles = new("pebbles", Prop.Parts(new Form(60, pen =>
    {
        int[] stones = [0x8E8A82, 0xC8C0B0, 0x6E6A66, 0xE8E0D0, 0xA88E78];
        for (int i = 0; i < 9; i++)
        {
            var (s, c) = MathF.SinCos(i * 2.4f);
            float away = 0.13f * MathF.Sqrt(i) * (1 + i % 3 * 0.5f), size = 0.025f + 0.012f * (i * 5 % 4);
            pen.Lathe(away * c, away * s, 5, Facing.Plain(stones[i % 5], 0.1f), (size, 0), (size * 0.9f, 0.02f + size * 0.6f), (0, 0.02f + size));
        }
    })));

    /// <summary>A bleached branch.</summary>
    public static readonly PropKind Driftwood = new("driftwood", Prop.Parts(new Form(60, pen =>
    {
        Facing grey = Facing.Plain(0xBDB09A), dark = Facing.Plain(0x9A8E7C);
        pen.Bar(new(0, 0.05f, -0.9f), new(0.06f, 0.09f, -0.1f), 0.13f, grey);
        pen.Bar(new(0.06f, 0.09f, -0.12f), new(-0.05f, 0.1f, 0.75f), 0.1f, grey);
        pen.Bar(new(0.05f, 0.09f, -0.1f), new(0.4f, 0.2f, 0.4f), 0.06f, dark);
        pen.Bar(new(-0.04f, 0.1f, 0.5f), new(-0.3f, 0.24f, 0.9f), 0.045f, dark);
    })));
}
