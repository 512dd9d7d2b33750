using System.Numerics;
using SkiaSharp;
using static Quarv.Content.Ink;

namespace Quarv.Content;

/// <summary>The colours of one hour.</summary>
sealed record Hour(int Zenith, int Sky, int Horizon, int Sun, int Far, int Ground, int Asphalt, float Lit);

/// <summary>Paints a road from the driver's height, far things first. The picture is 100 high and has its middle at 0; places are metres.</summary>
sealed partial class RoadView
{
    const float Skyline = 47, Focus = 95, Eye = 2.3f, Far = 420, Near = 2.6f, Half = 5.4f;

    readonly SKCanvas canvas;
    readonly Hour hour;
    readonly float side, bend;

    /// <summary>Bend: how much the road leaves its direction, in metres per metre squared.</summary>
    public RoadView(SKCanvas canvas, int width, int height, Hour hour, float bend = 0)
    {
        (this.canvas, this.hour, this.bend, side) = (canvas, hour, bend, 50f * width / height);
        canvas.Scale(height / 100f);
        canvas.Translate(side, 0);
        using var sky = Shaded(0, Skyline, Rgb(hour.Zenith), Rgb(hour.Sky), Rgb(hour.Horizon));
        canvas.DrawRect(-side, 0, 2 * side, Skyline + 1, sky);
        using var ground = Shaded(Skyline, 100, Mix(hour.Horizon, hour.Ground, 0.55f), Rgb(hour.Ground));
        canvas.DrawRect(-side, Skyline, 2 * side, 100 - Skyline, ground);
    }

    public void Stars(int count)
    {
        var dice = new Random(5);
        for (int i = 0; i < count; i++)
        {
            float up = dice.NextSingle();
            Dot((dice.NextSingle() * 2 - 1) * side, up * Skyline * 0.9f, 0.06f + dice.NextSingle() * 0.12f,
                SKColors.White.WithAlpha((byte)(200 * (1 - up))));
        }
    }

    public void Sun(float x, float y, float radius)
    {
        foreach (var (size, strength) in new[] { (9f, 60), (4f, 90), (1.8f, 130) })
        {
            using var glow = Brush(SKColors.White);
            glow.Shader = SKShader.CreateRadialGradient(new(x, y), radius * size,
                [Rgb(hour.Sun).WithAlpha((byte)strength), Rgb(hour.Sun).WithAlpha(0)], SKShaderTileMode.Clamp);
            canvas.DrawRect(-side, 0, 2 * side, 100, glow);
        }
        Dot(x, y, radius, Mix(hour.Sun, 0xFFFFFF, 0.55f));
    }

    public void Clouds(int seed, float strength)
    {
        var dice = new Random(seed);
        for (int i = 0; i < 26; i++)
        {
            float y = 6 + dice.NextSingle() * (Skyline - 16), x = (dice.NextSingle() * 2 - 1) * side, long_ = 10 + dice.NextSingle() * 26;
            using var soft = Brush(Mix(hour.Horizon, 0xFFFFFF, 0.35f).WithAlpha((byte)(strength * (50 + dice.Next(90)))));
            soft.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 1.1f);
            canvas.DrawOval(x, y, long_, 0.35f + dice.NextSingle() * 0.9f, soft);
        }
    }

    /// <summary>Ridges one behind the other, each a little nearer to the colour of the air.</summary>
    public void Hills(int seed, float high, int ridges = 3, bool snow = false)
    {
        for (int ridge = 0; ridge < ridges; ridge++)
        {
            var dice = new Random(seed + ridge);
            float part = (ridge + 1f) / ridges, top = high * (1.25f - 0.6f * part);
            float[] waves = [.. Enumerable.Range(0, 7).Select(_ => dice.NextSingle() * MathF.Tau)];
            float Height(float x) => top * (0.55f + 0.26f * MathF.Sin(x * 0.045f + waves[0]) + 0.14f * MathF.Sin(x * 0.11f + waves[1])
                + 0.07f * MathF.Abs(MathF.Sin(x * 0.31f + waves[2])) + 0.03f * MathF.Sin(x * 0.9f + waves[3]));
            using var shape = Outline([new(-side, Skyline + 0.5f),
                .. Enumerable.Range(0, (int)(side * 2.5f) + 2).Select(i => new Vector2(i * 0.8f - side, Skyline - Height(i * 0.8f - side))),
                new(side + 1, Skyline + 0.5f)]);
            using var fill = Shaded(Skyline - top, Skyline, snow ? Mix(hour.Far, 0xFFFFFF, 0.75f - 0.3f * part)
                : Mix(hour.Horizon, hour.Far, 0.25f + 0.6f * part), Mix(hour.Horizon, hour.Far, 0.3f + 0.35f * part));
            canvas.DrawPath(shape, fill);
        }
    }

    /// <summary>Towers on the horizon with their windows.</summary>
    public void City(int seed, float from, float to, float high)
    {
        var dice = new Random(seed);
        for (int row = 0; row < 2; row++)
            for (float x = from; x < to;)
            {
                float wide = 2.2f + dice.NextSingle() * 3.6f, aside = MathF.Abs((x - from) / (to - from) * 2 - 1),
                    middle = 1 - MathF.Pow(aside, 1.6f);
                // Its edges sink into the horizon, or the town would end like a wall.
                float tall = high * (0.25f * MathF.Min(1, 0.04f + (1 - aside) * 2.6f) + 0.75f * middle * dice.NextSingle()) * (row == 0 ? 1.15f : 0.75f);
                Tower(x, Skyline - tall, wide, tall, dice, Mix(hour.Horizon, hour.Far, row == 0 ? 0.55f : 0.85f));
                x += wide * (0.8f + dice.NextSingle() * 0.5f);
            }
    }

    void Tower(float x, float y, float wide, float tall, Random dice, SKColor colour)
    {
        using var wall = Brush(colour);
        canvas.DrawRect(x, y, wide, tall + 0.4f, wall);
        if (dice.Next(4) == 0) canvas.DrawRect(x + wide * 0.45f, y - tall * 0.16f, 0.22f, tall * 0.16f, wall);
        for (float up = y + 0.7f; up < Skyline - 0.6f; up += 0.95f)
            for (float along = x + 0.35f; along < x + wide - 0.45f; along += 0.62f)
                if (dice.NextSingle() < hour.Lit * 0.6f)
                    canvas.DrawRect(along, up, 0.3f, 0.42f, Lamp(dice.Next(5) == 0 ? 0x9FD8FF : 0xFFD58A, 120 + dice.Next(135)));
    }

    /// <summary>Water up to the horizon on one side of the road, with the light of the sky in it.</summary>
    public void Sea(float sun, int way)
    {
        using var shape = Ground(way * (Half + 3), way * 2000);
        using var water = Shaded(Skyline, 82, Rgb(hour.Horizon), Mix(hour.Sky, hour.Zenith, 0.5f), Mix(hour.Zenith, 0x000000, 0.35f));
        canvas.DrawPath(shape, water);
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        var dice = new Random(3);
        for (int i = 0; i < 260; i++)
        {
            float deep = dice.NextSingle(), y = Skyline + 0.3f + deep * deep * 34, spread = 2 + (y - Skyline) * 0.35f;
            using var spark = Brush(Mix(hour.Sun, 0xFFFFFF, 0.4f).WithAlpha((byte)(30 + dice.Next(150))));
            canvas.DrawOval(sun + (dice.NextSingle() + dice.NextSingle() - 1) * spread * 2.2f, y, 0.3f + (y - Skyline) * 0.05f,
                0.06f + (y - Skyline) * 0.006f, spark);
        }
        canvas.Restore();
    }

    public void Road(float wet = 0)
    {
        using (var verge = Ground(-Half - 1.2f, Half + 1.2f))
        using (var stone = Brush(Mix(hour.Asphalt, hour.Ground, 0.5f)))
            canvas.DrawPath(verge, stone);
        using (var lane = Ground(-Half, Half))
        using (var tar = Shaded(Skyline, 100, Mix(hour.Horizon, hour.Asphalt, 0.5f), Mix(hour.Horizon, hour.Asphalt, 0.85f), Rgb(hour.Asphalt)))
        {
            canvas.DrawPath(lane, tar);
            if (wet > 0)
            {
                canvas.Save();
                canvas.ClipPath(lane, antialias: true);
                using var mirror = Shaded(Skyline, 96, Mix(hour.Horizon, 0xFFFFFF, 0.2f).WithAlpha((byte)(210 * wet)),
                    Rgb(hour.Sky).WithAlpha((byte)(70 * wet)), SKColors.Transparent);
                canvas.DrawRect(-side, Skyline, 2 * side, 60, mirror);
                canvas.Restore();
            }
        }
        foreach (float edge in new[] { -Half + 0.45f, Half - 0.45f }) Stripe(edge, Near, Far, 0.14f);
        for (float z = Near; z < 160; z += 9) Stripe(0, z, z + 3.6f, 0.15f);
    }

    void Stripe(float x, float from, float to, float wide)
    {
        using var shape = Ground(x - wide / 2, x + wide / 2, from, to);
        using var white = Shaded(Skyline, 90, SKColors.White.WithAlpha(90), SKColors.White.WithAlpha(215));
        canvas.DrawPath(shape, white);
    }

    /// <summary>A strip of the ground between two distances from the middle of the road.</summary>
    SKPath Ground(float left, float right, float from = Near, float to = Far)
    {
        const int Steps = 48;
        float Away(int step) => from * MathF.Pow(to / from, (float)step / Steps);
        return Outline([.. Enumerable.Range(0, Steps + 1).Select(i => At(left, 0, Away(i))),
            .. Enumerable.Range(0, Steps + 1).Select(i => At(right, 0, Away(Steps - i)))]);
    }

    static SKPath Outline(params Vector2[] corners)
    {
        using var shape = new SKPathBuilder();
        shape.AddPoly([.. corners.Select(corner => new SKPoint(corner.X, corner.Y))], true);
        return shape.Detach();
    }

    Vector2 At(float x, float y, float z) => new(Focus * (x + bend * z * z) / z, Skyline + Focus * (Eye - y) / z);

    static SKPaint Shaded(float from, float to, params SKColor[] colours) =>
        new() { IsAntialias = true, IsDither = true,
            Shader = SKShader.CreateLinearGradient(new(0, from), new(0, to), colours, SKShaderTileMode.Clamp) };

    static SKPaint Lamp(int colour, int strength) => new() { Color = Rgb(colour).WithAlpha((byte)strength) };

    void Dot(float x, float y, float radius, SKColor colour)
    {
        using var brush = Brush(colour);
        canvas.DrawCircle(x, y, radius, brush);
    }
}
