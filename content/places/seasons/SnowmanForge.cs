using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Ten snowmen, each dressed for the place where it hides. They look along +z.</summary>
static class SnowmanForge
{
    const float Head = 1.94f;

    static readonly Facing snow = Facing.Plain(0xF2F6FB, 0.1f), coal = Facing.Plain(0x1C1E22), wood = Facing.Plain(0x6E4E34),
        carrot = Facing.Plain(0xF08A24, 0.2f), red = Facing.Plain(0xC0392B, 0.15f), blue = Facing.Plain(0x2F6EB0, 0.15f),
        yellow = Facing.Plain(0xF2BE2E, 0.4f), white = Facing.Plain(0xF4F4F0, 0.2f), green = Facing.Plain(0x3E8A54, 0.15f),
        violet = Facing.Plain(0x7C4AA8, 0.15f), straw = Facing.Plain(0xD9B468), steel = Facing.Plain(0xA8B0B8, 0.6f),
        glass = Facing.Plain(0x12141A, 0.95f), light = Facing.Plain(0xFFC860, 0, 2.5f), pink = Facing.Plain(0xFF5AA8, 0.1f, 1.2f);

    /// <summary>By number, from 1: the scarf, what it wears, and what it brought along.</summary>
    static readonly (Facing Scarf, Action<PropPen> Hat, Action<PropPen>? Brings)[] all =
    [
        (red, pen => TopHat(pen, red), null),
        (violet, Headphones, null),
        (yellow, HardHat, LifeRing),
        (blue, pen => TopHat(pen, blue), Briefcase),
        (green, pen => Cap(pen, red), Sunglasses),
        (green, StrawHat, Broom),
        (red, ChefHat, null),
        (white, pen => WoolHat(pen, violet, white), Lantern),
        (blue, pen => Cap(pen, blue), Sunglasses),
        (yellow, pen => WoolHat(pen, red, white), Skis),
    ];

    static readonly Lazy<Shape>[] shapes = [.. all.Select(row =>
        new Lazy<Shape>(() => Prop.ShapeOf(pen => Draw(pen, row.Scarf, row.Hat, row.Brings))))];

    public static int Count => all.Length;
    public static Shape Shape(int number) => shapes[number - 1].Value;

    static void Draw(PropPen pen, Facing scarf, Action<PropPen> hat, Action<PropPen>? brings)
    {
        // The last of the snow he was rolled from: he outlives it.
        foreach (var (x, z, wide) in (ReadOnlySpan<(float, float, float)>)[(0, 0, 1.25f), (0.7f, 0.5f, 0.8f), (-0.8f, 0.35f, 0.65f), (-0.25f, -0.8f, 0.75f)])
            SeasonThings.Ball(pen, new(x, 0.03f, z), wide, snow, 28, 10, 0.18f);
        SeasonThings.Drifts(pen, 0.5f, 2.6f, snow);
        SeasonThings.Ball(pen, new(0, 0.52f, 0), 0.64f, snow, 32, 18, 0.94f);
        SeasonThings.Ball(pen, new(0, 1.3f, 0), 0.47f, snow, 30, 16, 0.96f);
        SeasonThings.Ball(pen, new(0, Head, 0), 0.33f, snow, 28, 16);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            SeasonThings.Ball(pen, new(side * 0.12f, Head + 0.09f, 0.29f), 0.045f, coal, 10, 7);
            Vector3 shoulder = new(side * 0.4f, 1.42f, 0), hand = new(side * 1.02f, 1.74f, 0.12f);
            pen.Bar(shoulder, hand, 0.055f, wood);
            foreach (float finger in (ReadOnlySpan<float>)[-0.1f, 0.02f, 0.14f])
                pen.Bar(hand, hand + new Vector3(side * 0.13f, finger + 0.04f, 0.03f), 0.03f, wood);
        }
        for (int i = -2; i <= 2; i++) SeasonThings.Ball(pen, new(i * 0.065f, Head - 0.13f + 0.018f * i * i, 0.295f), 0.024f, coal, 8, 5);
        for (int i = 0; i < 3; i++) SeasonThings.Ball(pen, new(0, 1.12f + i * 0.17f, 0.45f - 0.05f * MathF.Abs(i - 1)), 0.045f, coal, 10, 7);
        Vector3 Ring(int i) => new(0.055f * MathF.Cos(i * MathF.PI / 5), Head + 0.055f * MathF.Sin(i * MathF.PI / 5), 0.29f);
        for (int i = 0; i < 10; i++) pen.Triangle(new(0, Head - 0.02f, 0.68f), Ring(i + 1), Ring(i), carrot);
        pen.Lathe(0, 0, 24, scarf, (0.30f, 1.6f), (0.37f, 1.64f), (0.385f, 1.7f), (0.36f, 1.76f), (0.27f, 1.79f));
        pen.Box(0.2f, 1.2f, 0.38f, 0.15f, 0.46f, 0.07f, scarf, shiftZ: -0.05f, bottom: true);
        hat(pen);
        brings?.Invoke(pen);
    }

    static void TopHat(PropPen pen, Facing band)
    {
        pen.Lathe(0, 0, 28, coal, (0, 2.18f), (0.42f, 2.18f), (0.42f, 2.21f), (0.25f, 2.22f), (0.245f, 2.58f), (0, 2.6f));
        pen.Lathe(0, 0, 28, band, (0.257f, 2.23f), (0.255f, 2.31f));
    }

    static void WoolHat(PropPen pen, Facing wool, Facing rim)
    {
        pen.Lathe(0, 0, 28, wool, (0.31f, 2.1f), (0.3f, 2.22f), (0.22f, 2.34f), (0.1f, 2.42f), (0, 2.44f));
        pen.Lathe(0, 0, 28, rim, (0.30f, 2.04f), (0.345f, 2.06f), (0.345f, 2.14f), (0.30f, 2.16f));
        SeasonThings.Ball(pen, new(0, 2.48f, 0), 0.09f, rim, 14, 9);
    }

    static void HardHat(PropPen pen)
    {
        pen.Lathe(0, 0, 28, yellow, (0.4f, 2.1f), (0.4f, 2.12f), (0.32f, 2.14f), (0.29f, 2.27f), (0.19f, 2.37f), (0, 2.41f));
        pen.Box(0, 2.13f, 0, 0.07f, 0.28f, 0.5f, yellow, taperZ: 0.4f);
    }

    static void StrawHat(PropPen pen)
    {
        pen.Lathe(0, 0, 28, straw, (0, 2.14f), (0.56f, 2.11f), (0.56f, 2.13f), (0.27f, 2.18f), (0.24f, 2.36f), (0, 2.39f));
        pen.Lathe(0, 0, 28, green, (0.275f, 2.19f), (0.262f, 2.26f));
    }

    static void ChefHat(PropPen pen) =>
        pen.Lathe(0, 0, 28, white, (0.26f, 2.12f), (0.25f, 2.38f), (0.36f, 2.46f), (0.38f, 2.56f), (0.3f, 2.66f), (0, 2.7f));

    static void Cap(PropPen pen, Facing cloth)
    {
        pen.Lathe(0, 0, 28, cloth, (0.31f, 2.08f), (0.31f, 2.2f), (0.22f, 2.3f), (0, 2.34f));
        pen.Box(0, 2.1f, 0.36f, 0.36f, 0.03f, 0.28f, cloth, bottom: true);
    }

    static void Headphones(PropPen pen)
    {
        Vector3 On(int i) => new(0.36f * MathF.Cos(i * MathF.PI / 10), Head + 0.40f * MathF.Sin(i * MathF.PI / 10), 0);
        for (int i = 0; i < 10; i++) pen.Bar(On(i), On(i + 1), 0.05f, coal);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) SeasonThings.Ball(pen, new(side * 0.35f, Head, 0), 0.12f, pink, 16, 10);
    }

    static void Sunglasses(PropPen pen)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(side * 0.115f, Head + 0.03f, 0.32f, 0.18f, 0.11f, 0.03f, glass, bottom: true);
            pen.Bar(new(side * 0.2f, Head + 0.1f, 0.32f), new(side * 0.32f, Head + 0.1f, 0), 0.02f, coal);
        }
        pen.Box(0, Head + 0.09f, 0.325f, 0.08f, 0.025f, 0.02f, coal, bottom: true);
    }

    static void LifeRing(PropPen pen)
    {
        Vector3 On(int i) => new(0.85f + 0.26f * MathF.Cos(i * MathF.Tau / 16), 0.42f + 0.26f * MathF.Sin(i * MathF.Tau / 16), 0.5f);
        for (int i = 0; i < 16; i++) pen.Bar(On(i), On(i + 1), 0.12f, i / 2 % 2 == 0 ? red : white);
    }

    static void Briefcase(PropPen pen)
    {
        pen.Box(0.95f, 0, 0.3f, 0.5f, 0.36f, 0.14f, wood);
        pen.Box(0.95f, 0.36f, 0.3f, 0.16f, 0.06f, 0.04f, steel);
        pen.Box(0.04f, 1.38f, 0.45f, 0.09f, 0.2f, 0.04f, red, taperX: 0.5f, bottom: true);
    }

    static void Broom(PropPen pen)
    {
        pen.Bar(new(1.05f, 0.35f, 0.2f), new(1.0f, 2.2f, 0.1f), 0.045f, wood);
        pen.Lathe(1.05f, 0.2f, 14, straw, (0.2f, 0), (0.16f, 0.25f), (0.05f, 0.5f));
    }

    static void Lantern(PropPen pen)
    {
        pen.Bar(new(1.05f, 1.72f, 0.12f), new(1.05f, 1.5f, 0.12f), 0.02f, steel);
        pen.Lathe(1.05f, 0.12f, 12, light, (0.09f, 1.24f), (0.1f, 1.3f), (0.1f, 1.42f), (0.06f, 1.46f));
        pen.Lathe(1.05f, 0.12f, 12, steel, (0, 1.2f), (0.13f, 1.21f), (0.13f, 1.24f), (0, 1.25f));
        pen.Lathe(1.05f, 0.12f, 12, steel, (0.13f, 1.45f), (0, 1.52f));
    }

    static void Skis(PropPen pen)
    {
        foreach (int side in (ReadOnlySpan<int>)[0, 1])
        {
            pen.Bar(new(-0.95f - side * 0.14f, 0, -0.1f), new(-0.8f - side * 0.2f, 2.1f, -0.2f), 0.09f, blue);
            pen.Bar(new(-0.8f - side * 0.2f, 2.1f, -0.2f), new(-0.79f - side * 0.2f, 2.26f, -0.08f), 0.07f, blue);
        }
        Sunglasses(pen);
    }
}
