using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// What belongs to some weeks of the year. The tree stands in its city; snowmen and pumpkins are templates, since each player finds his own.
/// </summary>
static class SeasonThings
{
    static readonly Facing Snow = Facing.Plain(0xF6F9FC, 0.1f), Coal = Facing.Plain(0x1C1E22), Wood = Facing.Plain(0x6E4E34),
        Gold = Facing.Plain(0xFFDF8A, 0.4f, 3), Red = Facing.Plain(0xC0392B, 0.15f), Rind = Facing.Plain(0xE8801E, 0.25f),
        Flame = Facing.Plain(0xFFB03A, 0, 2);
    static readonly int[] baubles = [0xD83A34, 0xF0B840, 0x3A78C0, 0xE8E8F0, 0x9A3AA0],
        wraps = [0xC0392B, 0x2F6E9E, 0x3F8A4F, 0xE0B23A, 0x8A4A9A, 0xF0ECE0];

    public static readonly PropKind ChristmasTree = new("christmas tree",
        [.. Prop.Parts(new Form(110, pen => { Fir(pen, 13); Gifts(pen); }), new Form(900, pen => Fir(pen, 6))), Prop.Halo(new(0, 11.4f, 0))])
        { Size = new(4.4f, 9, 4.4f), Lamp = new(new(0, 4, 0), new(1, 0.7f, 0.36f), 9, Halo: false) };

    static readonly Lazy<Shape> snowman = new(() => Prop.ShapeOf(DrawSnowman)), pumpkin = new(() => Prop.ShapeOf(DrawPumpkin));

    /// <summary>They look along +z.</summary>
    public static void Fill()
    {
        Snowballs.Fill();
        Assets.Add("Blueprints/Snowman", place => Show(place, snowman.Value));
        Assets.Add("Blueprints/Pumpkin", place => Show(place, pumpkin.Value));
    }

    static void Show(SceneObject place, Shape shape) => place.Add(new Visible { Shape = shape, Shadow = shape, To = 250 });

    /// <summary>Skirts of needles one over the other, wound round with lights.</summary>
    static void Fir(PropPen pen, int cards)
    {
        const int skirts = 9;
        const float foot = 1.3f, top = 10.6f, wide = 3.3f;
        var green = new Facing(Matter.Leaves, Facing.Rgb(0x5F8A50));
        pen.Lathe(0, 0, 8, Wood, (0.3f, 0), (0.24f, foot + 1));
        pen.Lathe(0, 0, 10, Facing.Plain(0x23402A), (wide * 0.62f, foot + 0.5f), (0.05f, top - 0.3f));
        for (int skirt = 0; skirt < skirts; skirt++)
        {
            float t = skirt / (float)skirts, low = float.Lerp(foot, top, t), out_ = wide * (1 - t) + 0.25f, rise = 1.9f - 0.6f * t;
            for (int i = 0; i < cards; i++)
            {
                float turn = (i + skirt * 0.5f) * MathF.Tau / cards, half = MathF.PI / cards * out_ * 1.5f;
                Vector3 way = new(MathF.Cos(turn), 0, MathF.Sin(turn)), side = new Vector3(-way.Z, 0, way.X),
                    inner = way * out_ * 0.25f + Vector3.UnitY * (low + rise), outer = way * out_ + Vector3.UnitY * low;
                pen.Cut(inner - side * half * 0.5f, inner + side * half * 0.5f, outer + side * half, outer - side * half, Cutout.Needles, green,
                    _ => way + Vector3.UnitY * 0.8f);
            }
        }
        int lights = cards * 11;
        for (int i = 0; i < lights; i++)
        {
            float t = i / (float)lights, turn = t * MathF.Tau * 8, away = wide * (1 - t) + 0.2f, y = float.Lerp(foot + 0.25f, top, t);
            Vector3 at = new(away * MathF.Cos(turn), y, away * MathF.Sin(turn));
            if (i % 4 == 1) Ball(pen, at - Vector3.UnitY * 0.2f, 0.15f, Facing.Plain(baubles[i / 4 % baubles.Length], 0.7f, 0.25f), 6, 4);
            else pen.Box(at.X, at.Y, at.Z, 0.09f, 0.09f, 0.09f, Gold, bottom: true);
        }
        Star(pen, new(0, top + 0.8f, 0), 0.85f);
    }

    static void Star(PropPen pen, Vector3 heart, float size)
    {
        Vector3 Point(int i) => heart + (i % 2 == 0 ? size : size * 0.42f)
            * new Vector3(MathF.Sin(i * MathF.PI / 5), MathF.Cos(i * MathF.PI / 5), 0);
        Vector3 deep = new(0, 0, size * 0.22f);
        for (int i = 0; i < 10; i++)
        {
            pen.Triangle(heart - deep, Point(i + 1), Point(i), Gold);
            pen.Triangle(heart + deep, Point(i), Point(i + 1), Gold);
        }
    }

    static void Gifts(PropPen pen)
    {
        for (int i = 0; i < 11; i++)
        {
            float turn = i * 0.57f, away = 1.25f + 0.5f * (i % 3), wide = 0.5f + 0.13f * (i * 5 % 4), tall = 0.35f + 0.12f * (i * 3 % 4);
            var gift = pen.Moved(new(away * MathF.Cos(turn), 0, away * MathF.Sin(turn))).Turned(i * 1.3f);
            gift.Box(0, 0, 0, wide, tall, wide * 0.8f, Facing.Plain(wraps[i % wraps.Length], 0.3f));
            var ribbon = Facing.Plain(wraps[(i + 3) % wraps.Length], 0.4f);
            gift.Box(0, 0, 0, 0.09f, tall + 0.012f, wide * 0.8f + 0.02f, ribbon);
            gift.Box(0, 0, 0, wide + 0.02f, tall + 0.012f, 0.09f, ribbon);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) gift.Bar(new(0, tall, 0), new(side * 0.14f, tall + 0.13f, 0), 0.08f, ribbon);
        }
    }

    static void DrawSnowman(PropPen pen)
    {
        Ball(pen, new(0, 0.52f, 0), 0.62f, Snow);
        Ball(pen, new(0, 1.3f, 0), 0.46f, Snow);
        Ball(pen, new(0, 1.92f, 0), 0.32f, Snow);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Ball(pen, new(side * 0.12f, 2.02f, 0.28f), 0.045f, Coal, 8, 5);
            Vector3 shoulder = new(side * 0.4f, 1.42f, 0), hand = new(side * 1.02f, 1.74f, 0.12f);
            pen.Bar(shoulder, hand, 0.055f, Wood);
            foreach (float finger in (ReadOnlySpan<float>)[-0.1f, 0.02f, 0.14f])
                pen.Bar(hand, hand + new Vector3(side * 0.13f, finger + 0.04f, 0.03f), 0.03f, Wood);
        }
        for (int i = -2; i <= 2; i++) Ball(pen, new(i * 0.065f, 1.8f + 0.018f * i * i, 0.285f), 0.024f, Coal, 6, 4);
        for (int i = 0; i < 3; i++) Ball(pen, new(0, 1.12f + i * 0.17f, 0.44f - 0.05f * MathF.Abs(i - 1)), 0.045f, Coal, 8, 5);
        Nose(pen, new(0, 1.93f, 0.28f));
        pen.Lathe(0, 0, 16, Red, (0.3f, 1.6f), (0.37f, 1.66f), (0.36f, 1.74f), (0.27f, 1.78f));
        pen.Box(0.2f, 1.2f, 0.37f, 0.15f, 0.46f, 0.07f, Red, shiftZ: -0.05f, bottom: true);
        pen.Lathe(0, 0, 18, Coal, (0.4f, 2.16f), (0.4f, 2.2f), (0.25f, 2.21f), (0.24f, 2.56f), (0, 2.57f));
        pen.Lathe(0, 0, 18, Coal, (0, 2.16f), (0.4f, 2.16f));
        pen.Lathe(0, 0, 18, Red, (0.256f, 2.22f), (0.254f, 2.3f));
    }

    static void Nose(PropPen pen, Vector3 foot)
    {
        Vector3 Ring(int i) => foot + 0.055f * new Vector3(MathF.Cos(i * MathF.PI / 4), MathF.Sin(i * MathF.PI / 4), 0);
        for (int i = 0; i < 8; i++) pen.Triangle(foot + new Vector3(0, -0.03f, 0.38f), Ring(i + 1), Ring(i), Rind);
    }

    /// <summary>Its ribs are balls side by side; a candle burns behind its face.</summary>
    static void DrawPumpkin(PropPen pen)
    {
        const int ribs = 9;
        for (int i = 0; i < ribs; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / ribs);
            Ball(pen, new(0.23f * sin, 0.36f, 0.23f * cos), 0.3f, Rind, 12, 8, 1.18f);
        }
        pen.Bar(new(0, 0.66f, 0), new(0.05f, 0.88f, -0.02f), 0.09f, Facing.Plain(0x5E7A3A));
        // The face bends back with the rind.
        static Vector3 On(float x, float y) => new(x, y, 0.545f - 0.9f * x * x - 0.75f * (y - 0.38f) * (y - 0.38f));
        void Hole(params ReadOnlySpan<(float X, float Y)> corners)
        {
            for (int i = 2; i < corners.Length; i++)
                pen.Triangle(On(corners[0].X, corners[0].Y), On(corners[i].X, corners[i].Y), On(corners[i - 1].X, corners[i - 1].Y), Flame);
        }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            if (side > 0) Hole((0.07f, 0.45f), (0.23f, 0.45f), (0.17f, 0.57f)); else Hole((-0.23f, 0.45f), (-0.07f, 0.45f), (-0.17f, 0.57f));
        }
        Hole((-0.035f, 0.37f), (0.035f, 0.37f), (0, 0.43f));
        for (int i = -3; i < 3; i++)
        {
            float x = i * 0.08f, next = x + 0.08f, a = 0.24f + 1.1f * x * x, b = 0.24f + 1.1f * next * next, tooth = i % 2 == 0 ? 0.035f : 0.075f;
            Hole((x, a), (next, b), (next, b + tooth), (x, a + 0.11f - tooth));
        }
    }

    public static void Ball(PropPen pen, Vector3 heart, float radius, Facing s, int sides = 18, int rings = 10, float tall = 1)
    {
        var ring = new (float, float)[rings + 1];
        for (int i = 0; i <= rings; i++) ring[i] = (radius * MathF.Sin(i * MathF.PI / rings), -tall * radius * MathF.Cos(i * MathF.PI / rings));
        pen.Moved(heart).Lathe(0, 0, sides, s, ring);
    }
}
