using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What stands beside roads out of town.</summary>
static class CountryThings
{
    static readonly Facing White = Facing.Plain(0xECEAE2), Bark = Facing.Plain(0x6E543C), Cut = Facing.Plain(0xDCBC8A), Ring = Facing.Plain(0xA88456);

    /// <summary>Leads through bends by night: amber on the right, white on the left.</summary>
    public static readonly PropKind Reflector = new("reflector post", Prop.Parts(new Form(150, pen =>
    {
        pen.Box(0, -0.2f, 0, 0.12f, 1.15f, 0.1f, White, 0.8f);
        pen.Box(0, 0.68f, 0, 0.13f, 0.2f, 0.11f, Facing.Plain(0x26282A));
        pen.Box(0, 0.72f, 0, 0.07f, 0.13f, 0.125f, Facing.Plain(0xFFFFFF, 0.3f, 0.9f).Tinted);
    }))) { Size = new(0.12f, 0.95f, 0.1f), Mass = 3 };

    /// <summary>Shows where a track lies under deep snow.</summary>
    public static readonly PropKind SnowPole = new("snow pole", Prop.Parts(new Form(320, pen =>
    {
        for (int i = 0; i < 5; i++) pen.Box(0, 0.5f * i - 0.1f, 0, 0.09f, 0.52f, 0.09f, Facing.Plain(i % 2 == 0 ? 0xD8352B : 0xF4F2EA, 0, 0.2f));
    }))) { Size = new(0.1f, 2.4f, 0.1f), Mass = 4 };

    /// <summary>Straw, rolled up.</summary>
    public static readonly PropKind Bale = new("bale", Prop.Parts(new Form(120, pen => Roll(pen, 14)), new Form(500, pen => Roll(pen, 6))))
        { Size = new(1.3f, 1.3f, 1.5f), Mass = 240 };

    static void Roll(PropPen pen, int sides)
    {
        Facing straw = Facing.Plain(0xD2B266), end = Facing.Plain(0xB8965A);
        for (int i = 0; i < sides; i++)
        {
            Vector3 a = Round(i), b = Round(i + 1), deep = new(0, 0, 1.2f);
            pen.Quad(a, a + deep, b + deep, b, straw);
            pen.Triangle(new(0, 0.65f, -0.6f), a, b, end);
            pen.Triangle(new(0, 0.65f, 0.6f), b + deep, a + deep, end);
        }
        Vector3 Round(int i) => new(0.65f * MathF.Cos(i * MathF.Tau / sides), 0.65f + 0.65f * MathF.Sin(i * MathF.Tau / sides), -0.6f);
    }

    /// <summary>Uncut grass; its light is that of the ground. Its blades lean apart, so that it is full from above, too.</summary>
    public static readonly PropKind Tuft = new("tuft", Prop.Parts(new Form(42, pen =>
    {
        for (int i = 0; i < 3; i++)
        {
            Vector3 away = new(MathF.Cos(i * MathF.Tau / 3), 0, MathF.Sin(i * MathF.Tau / 3)), side = new Vector3(away.Z, 0, -away.X) * 0.42f,
                top = away * 0.26f + new Vector3(0, 0.43f, 0), foot = away * 0.05f - new Vector3(0, 0.05f, 0);
            pen.Cut(top - side, top + side, foot + side * 0.8f, foot - side * 0.8f, Cutout.Reeds, new Facing(Matter.Leaves, Facing.Rgb(0xFFFFFF), -1).Tinted, _ => Vector3.UnitY);
        }
    })));

    public static readonly PropKind Logs = new("pile of logs", Prop.Parts(new Form(220, pen =>
    {
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < 4 - row; i++)
            {
                float x = (i - (3 - row) / 2f) * 0.52f, y = 0.25f + row * 0.44f;
                for (int side = 0; side < 8; side++)
                {
                    Vector3 a = Rim(x, y, side), b = Rim(x, y, side + 1);
                    pen.Quad(a with { Z = -2 }, a with { Z = 2 }, b with { Z = 2 }, b with { Z = -2 }, Bark);
                    // Bark, pale wood, and the ring round its heart.
                    Vector3 heart = new(x, y, 0);
                    foreach (var (size, out_, wood) in (ReadOnlySpan<(float, float, Facing)>)[(1, 2, Bark), (0.86f, 2.006f, Cut), (0.5f, 2.012f, Ring), (0.42f, 2.018f, Cut)])
                    {
                        Vector3 p = Vector3.Lerp(heart, a with { Z = 0 }, size), q = Vector3.Lerp(heart, b with { Z = 0 }, size);
                        pen.Triangle(heart with { Z = -out_ }, p with { Z = -out_ }, q with { Z = -out_ }, wood);
                        pen.Triangle(heart with { Z = out_ }, q with { Z = out_ }, p with { Z = out_ }, wood);
                    }
                }
            }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            foreach (float z in (ReadOnlySpan<float>)[-1.3f, 1.3f]) pen.Bar(new(side * 1.08f, -0.2f, z), new(side * 1.16f, 1.25f, z), 0.09f, Bark);
    }))) { Size = new(2.4f, 1.3f, 4.2f), Yields = 4 };

    static Vector3 Rim(float x, float y, int side) =>
        new(x + 0.25f * MathF.Cos(side * MathF.Tau / 8), y + 0.25f * MathF.Sin(side * MathF.Tau / 8), 0);

    /// <summary>Two rails between rough posts; a metre of it.</summary>
    public static readonly PropKind Paddock = new("paddock fence", Prop.Parts(new Form(170, pen =>
    {
        pen.Box(0, -0.2f, -0.5f, 0.14f, 1.35f, 0.05f, Bark);
        foreach (float y in (ReadOnlySpan<float>)[0.45f, 0.9f]) pen.Box(0, y, 0, 0.06f, 0.12f, 1, Cut, bottom: true);
    }))) { Size = new(0.12f, 1.1f, 1), Mass = 25, Yields = 1, RowEnd = Fences.Post("paddock post", pen => pen.Box(0, -0.2f, 0, 0.14f, 1.35f, 0.14f, Bark), 170) };
}
