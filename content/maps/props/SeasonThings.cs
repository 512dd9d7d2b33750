using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The Christmas tree stands in its city all year.</summary>
static class SeasonThings
{
    static readonly Facing Wood = Facing.Plain(0x6E4E34), Gold = Facing.Plain(0xFFDF8A, 0.4f, 3), Snow = Facing.Plain(0xF2F6FB, 0.1f);
    static readonly int[] baubles = [0xD83A34, 0xF0B840, 0x3A78C0, 0xE8E8F0, 0x9A3AA0],
        wraps = [0xC0392B, 0x2F6E9E, 0x3F8A4F, 0xE0B23A, 0x8A4A9A, 0xF0ECE0];

    public static readonly PropKind ChristmasTree = new("christmas tree",
        [.. Prop.Parts(new Form(110, pen => { Fir(pen, true); Gifts(pen); }), new Form(900, pen => Fir(pen, false))), Prop.Halo(new(0, 11.4f, 0))])
        { Size = new(4.4f, 9, 4.4f), Lamp = new(new(0, 4, 0), new(1, 0.7f, 0.36f), 9, Halo: false) };

    /// <summary>A spruce as they grow in the woods, wound round with lights.</summary>
    static void Fir(PropPen pen, bool fine)
    {
        const float foot = 1.3f, top = 10.6f, wide = 3.3f;
        // From afar it is one white patch.
        if (fine) Drifts(pen, 2.4f, 4.6f, Snow.InSnow);
        else Ball(pen, new(0, 0.02f, 0), 5, Snow.InSnow, 12, 2, 0.045f);
        pen.Lathe(0, 0, 8, Wood, (0.3f, 0), (0.24f, foot + 1));
        pen.Lathe(0, 0, 8, Facing.Plain(0x1C3020), (wide * 0.4f, foot + 1), (0.05f, top - 0.5f));
        // Presents have room below them.
        Trees.Boughs(pen.Moved(Vector3.UnitY), new(7), top - 0.7f, wide, fine);
        int lights = fine ? 143 : 66;
        for (int i = 0; i < lights; i++)
        {
            float t = i / (float)lights, turn = t * MathF.Tau * 8, away = wide * (1 - t) + 0.2f, y = float.Lerp(foot + 0.25f, top, t);
            Vector3 at = new(away * MathF.Cos(turn), y, away * MathF.Sin(turn));
            if (i % 4 == 1) Ball(pen, at - Vector3.UnitY * 0.2f, 0.15f, Facing.Plain(baubles[i / 4 % baubles.Length], 0.7f, 0.25f), 6, 4);
            else pen.Box(at.X, at.Y, at.Z, 0.09f, 0.09f, 0.09f, Gold, bottom: true);
        }
        Star(pen, new(0, top + 0.8f, 0), 0.85f);
    }

    /// <summary>Flat mounds that thin out towards the edge.</summary>
    public static void Drifts(PropPen pen, float from, float to, Facing snow)
    {
        for (int i = 0; i < 17; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            float t = i / 16f, away = float.Lerp(from, to, MathF.Sqrt(t)), wide = (to - from) * (0.52f - 0.34f * t);
            Ball(pen, new(away * sin, 0.02f, away * cos), wide, snow, 16, 6, (0.27f - 0.09f * t) / wide);
        }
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

    public static void Ball(PropPen pen, Vector3 heart, float radius, Facing s, int sides = 18, int rings = 10, float tall = 1)
    {
        var ring = new (float, float)[rings + 1];
        for (int i = 0; i <= rings; i++) ring[i] = (radius * MathF.Sin(i * MathF.PI / rings), -tall * radius * MathF.Cos(i * MathF.PI / rings));
        pen.Moved(heart).Lathe(0, 0, sides, s, ring);
    }
}
