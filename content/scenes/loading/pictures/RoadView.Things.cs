using System.Numerics;
using SkiaSharp;
using static Quarv.Content.Ink;

namespace Quarv.Content;

/// <summary>What stands along the road and drives on it.</summary>
sealed partial class RoadView
{
    /// <summary>From far to near, so that nearer ones cover the others.</summary>
    void Along(float step, float from, Action<float> put)
    {
        for (float z = from + step * MathF.Floor((230 - from) / step); z >= from; z -= step) put(z);
    }

    public void Lamps(float x, int colour = 0xFFE2A8) => Along(22, 10, z =>
    {
        float size = Focus / z, inwards = -MathF.Sign(x) * 1.9f;
        Vector2 foot = At(x, 0, z), head = At(x, 7.5f, z), light = At(x + inwards, 7.3f, z);
        using var pole = Pen(Mix(hour.Horizon, 0x10131C, Near01(z)), size * 0.11f);
        canvas.DrawLine(foot.X, foot.Y, head.X, head.Y, pole);
        canvas.DrawLine(head.X, head.Y, light.X, light.Y, pole);
        if (hour.Lit < 0.3f) return;
        Shine(light, size * 2.6f, colour, 190);
        Dot(light.X, light.Y, size * 0.17f, SKColors.White);
        var pool = At(x + inwards, 0, z);
        using var spot = Brush(SKColors.White);
        canvas.Save();
        canvas.Translate(pool.X, pool.Y);
        canvas.Scale(1, 0.22f);
        spot.Shader = SKShader.CreateRadialGradient(new(0, 0), size * 5, [Rgb(colour).WithAlpha(70), Rgb(colour).WithAlpha(0)],
            SKShaderTileMode.Clamp);
        canvas.DrawCircle(0, 0, size * 5, spot);
        canvas.Restore();
    });

    public void Rail(float x)
    {
        Along(4, 4, z =>
        {
            Vector2 foot = At(x, 0, z), top = At(x, 0.75f, z);
            using var post = Pen(Mix(hour.Horizon, 0x2A3040, Near01(z)), Focus / z * 0.09f);
            canvas.DrawLine(foot.X, foot.Y, top.X, top.Y, post);
        });
        using var band = Outline([.. Enumerable.Range(0, 41).Select(i => At(x, 0.8f, 3 * MathF.Pow(70, i / 40f))),
            .. Enumerable.Range(0, 41).Select(i => At(x, 0.5f, 3 * MathF.Pow(70, 1 - i / 40f)))]);
        using var steel = Shaded(Skyline, 90, Mix(hour.Horizon, 0x8C96AA, 0.4f), Mix(hour.Sky, 0xC9D2E2, 0.55f));
        canvas.DrawPath(band, steel);
    }

    public void Palms(float x, float step = 17) => Along(step, 9, z =>
    {
        float size = Focus / z;
        var foot = At(x, 0, z);
        var colour = Mix(hour.Horizon, 0x0C1420, 0.25f + 0.75f * Near01(z));
        var crown = new Vector2(foot.X + size * 0.5f, foot.Y - size * 7.2f);
        using var trunk = Pen(colour, size * 0.26f);
        Draw(trunk, $"M{foot.X} {foot.Y}Q{foot.X - size * 0.3f} {foot.Y - size * 4} {crown.X} {crown.Y}");
        using var leaf = Brush(colour);
        for (int i = 0; i < 11; i++)
        {
            var (up, out_) = MathF.SinCos(-0.45f + i * (MathF.PI + 0.9f) / 10);
            Vector2 tip = crown + new Vector2(out_ * 2.9f, -up * 1.5f + 1.0f) * size,
                high = crown + new Vector2(out_ * 1.5f, -up * 1.7f - 0.5f) * size;
            Draw(leaf, $"M{crown.X} {crown.Y}Q{high.X} {high.Y} {tip.X} {tip.Y}Q{high.X - out_ * size * 0.2f} {high.Y + size * 0.75f} {crown.X} {crown.Y}");
        }
    });

    public void Firs(float x, float snow = 0) => Along(6, 8, z =>
    {
        var dice = new Random((int)(z * 7 + x * 13));
        float size = Focus / z * (0.7f + dice.NextSingle() * 0.6f);
        var foot = At(x + MathF.Sign(x) * dice.NextSingle() * 9, 0, z);
        using var green = Brush(Mix(hour.Horizon, 0x0E1E24, 0.2f + 0.8f * Near01(z)));
        using var white = Brush(Mix(hour.Horizon, 0xEAF2FF, 0.6f).WithAlpha((byte)(snow * 235)));
        for (int tier = 0; tier < 4; tier++)
        {
            float low = foot.Y - size * (0.5f + tier * 1.35f), wide = size * (1.7f - tier * 0.36f), high = low - size * 2.3f;
            Triangle(foot.X, low, wide, high, green);
            if (snow > 0) Triangle(foot.X, low - size * 0.9f, wide * 0.6f, high, white);
        }
    });

    public void Cliff(float x, int colour) => Along(7, 5, z =>
    {
        var dice = new Random((int)z);
        Vector2 a = At(x, 0, z), b = At(x, 9 + dice.NextSingle() * 9, z), c = At(x + MathF.Sign(x) * 40, 24, z + 6);
        using var rock = Shaded(b.Y, a.Y, Mix(hour.Horizon, colour, 0.35f + 0.5f * Near01(z)), Mix(colour, 0x000000, 0.45f * Near01(z)));
        using var shape = Outline(a, b, new(c.X, MathF.Min(b.Y, c.Y)), new(c.X, a.Y));
        canvas.DrawPath(shape, rock);
    });

    /// <summary>Walls, roof and two rows of lamps that run to the far end.</summary>
    public void Tunnel(int colour)
    {
        using (var dark = Brush(Mix(colour, 0x000000, 0.65f))) canvas.DrawRect(-side, 0, 2 * side, Skyline + 1, dark);
        Along(5, 3.2f, z =>
        {
            var shade = Mix(colour, 0x000000, 0.25f + 0.5f * Near01(z) * ((int)(z / 5) % 2 == 0 ? 1 : 0.8f));
            using var ring = Pen(shade, Focus / z * 5.4f);
            var middle = At(0, 1.2f, z);
            canvas.DrawOval(middle.X, middle.Y, Focus / z * 9.8f, Focus / z * 7.6f, ring);
        });
        foreach (float x in new[] { -3.6f, 3.6f })
            Along(10, 6, z =>
            {
                Vector2 from = At(x, 6, z), to = At(x, 6, z + 3.4f);
                Shine((from + to) / 2, Focus / z * 2.4f, 0xFFB84D, 150);
                using var tube = Pen(Rgb(0xFFE9C2), Focus / z * 0.3f);
                canvas.DrawLine(from.X, from.Y, to.X, to.Y, tube);
            });
    }

    public void Fall(int count, float long_, float slant, int alpha)
    {
        var dice = new Random(8);
        using var drop = Pen(SKColors.White.WithAlpha((byte)alpha), 0.12f);
        for (int i = 0; i < count; i++)
        {
            float x = (dice.NextSingle() * 2 - 1) * side, y = dice.NextSingle() * 100, near = 0.4f + dice.NextSingle();
            drop.StrokeWidth = (long_ < 0.5f ? 0.5f : 0.1f) * near;
            canvas.DrawLine(x, y, x + slant * near, y + long_ * near, drop);
        }
    }

    void Triangle(float x, float low, float wide, float high, SKPaint brush) =>
        Draw(brush, $"M{x - wide} {low}Q{x} {low + wide * 0.18f} {x + wide} {low}L{x} {high}");

    void Draw(SKPaint brush, string outline)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        canvas.DrawPath(path, brush);
    }

    void Shine(Vector2 at, float radius, int colour, int strength)
    {
        using var glow = Brush(SKColors.White);
        glow.Shader = SKShader.CreateRadialGradient(new(at.X, at.Y), radius,
            [Rgb(colour).WithAlpha((byte)strength), Rgb(colour).WithAlpha((byte)(strength / 5)), Rgb(colour).WithAlpha(0)], [0, 0.35f, 1],
            SKShaderTileMode.Clamp);
        canvas.DrawCircle(at.X, at.Y, radius, glow);
    }

    /// <summary>1 beside us, 0 in the haze.</summary>
    static float Near01(float z) => 1 - MathF.Pow(Math.Clamp(z / 230, 0, 1), 0.6f);
}
