using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Small things on sand. They lie along z.</summary>
static class BeachThings
{
    /// <summary>Strands in a loose row, as a tide leaves them.</summary>
    public static readonly PropKind Weed = new("seaweed", Prop.Parts(new Form(60, pen =>
    {
        for (int i = 0; i < 3; i++)
        {
            float z = (i - 1) * 0.62f, way = 0.22f * (i % 2 * 2 - 1);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                pen.Cut(new(side * 0.26f + way * 0.3f, 0.035f, z - 0.42f), new(side * 0.3f + way * 0.3f, 0.035f, z + 0.42f), new(way * 0.3f, 0.055f, z + 0.4f), new(way * 0.3f, 0.055f, z - 0.4f),
                    Cutout.Reeds, new Facing(Matter.Leaves, Facing.Rgb(0xFFFFFF), -1).Tinted, _ => Vector3.UnitY);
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
