using Quarv.Engine;
using Raylib_cs;
using SkiaSharp;
using static Quarv.Content.Ink;

namespace Quarv.Content;

/// <summary>Where a quiz is played: a wall of light, and a lamp over each of the two desks that follows who is right.</summary>
sealed class QuizStudio : Widget
{
    /// <summary>From a side of the hall to the middle of its desk, and so to the lamp above it.</summary>
    const float Desk = 210;

    static readonly Artwork hall = new(PaintHall) { IsLarge = true }, beam = new(PaintBeam);

    /// <param name="left">The light of the player's own desk.</param>
    public QuizStudio(Func<Color> left, Func<Color> right) => Contains(
        new Drawing(0, 0, (painter, box) => painter.Fill(box, 0, Colours.Hex(0x1D1646), Colours.Hex(0x070714))),
        new ImageBox(hall, 0, 0), Beam(0, left), Beam(1, right));

    static Widget Beam(float side, Func<Color> colour)
    {
        Glide red = new(), green = new(), blue = new();
        return new ImageBox(beam, 0, 0).Always(light =>
        {
            var now = colour();
            float frame = Clock.RealDelta;
            red.Follow(now.R, Pace.Arrive, frame);
            green.Follow(now.G, Pace.Arrive, frame);
            blue.Follow(now.B, Pace.Arrive, frame);
            light.Tint = new((byte)red.Value, (byte)green.Value, (byte)blue.Value, now.A);
        }).Sized(720, 1080).Anchored(Anchor.At(side, 0) with { Offset = new(side == 0 ? Desk - 360 : 360 - Desk, 0) });
    }

    static void PaintHall(SKCanvas canvas, int w, int h)
    {
        canvas.Scale(h / 1080f);
        float wide = w * 1080f / h, middle = wide / 2;
        const float floor = 800;
        using var brush = Brush(SKColors.White);
        brush.Shader = SKShader.CreateRadialGradient(new(middle, 420), wide * 0.62f, [Rgb(0x4A2FA8), Rgb(0x241960), Rgb(0x0B0A22)], [0, 0.45f, 1],
            SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, wide, floor, brush);
        // Tubes of light, lower towards the middle, as if they stood round the desks.
        for (float x = -30; x < wide + 30; x += 60)
        {
            float away = MathF.Abs(x - middle) / middle, top = 130 + 150 * (1 - away * away);
            int tone = away > 0.5f ? 0xFF2F6E : 0x6E7BFF;
            using var tube = Pen(Rgb(tone).WithAlpha((byte)(40 + 90 * away)), 9);
            canvas.DrawLine(x, top, x, floor - 20, tube);
            using var core = Pen(SKColors.White.WithAlpha((byte)(20 + 80 * away)), 2.4f);
            canvas.DrawLine(x, top, x, floor - 20, core);
        }
        brush.Shader = SKShader.CreateLinearGradient(new(0, floor), new(0, 1080), [Rgb(0x2B1F6B), Rgb(0x07060F)], SKShaderTileMode.Clamp);
        canvas.DrawRect(0, floor, wide, 1080 - floor, brush);
        // The floor mirrors the wall, and leads towards it.
        using (var lines = Pen(SKColors.White.WithAlpha(16), 2))
            for (int i = -14; i <= 14; i++) canvas.DrawLine(middle + i * 62, floor, middle + i * 210, 1080, lines);
        for (float y = floor + 14, step = 16; y < 1080; y += step, step *= 1.5f)
        {
            using var line = Pen(SKColors.White.WithAlpha(13), 2);
            canvas.DrawLine(0, y, wide, y, line);
        }
        brush.Shader = SKShader.CreateLinearGradient(new(0, floor - 24), new(0, floor + 34),
            [Rgb(0xFF2F6E).WithAlpha(0), Rgb(0xFF7AA2).WithAlpha(150), Rgb(0xFF2F6E).WithAlpha(0)],
            [0, 0.42f, 1], SKShaderTileMode.Clamp);
        canvas.DrawRect(0, floor - 24, wide, 58, brush);
        // The bar with its lamps.
        brush.Shader = null;
        brush.Color = Rgb(0x0A0918);
        canvas.DrawRect(0, 0, wide, 26, brush);
        // None hangs in the middle: the heading of the result stands there.
        float apart = (wide - 2 * Desk) / (2 * MathF.Round((wide - 2 * Desk) / 340 - 0.5f) + 1);
        for (float x = Desk % apart; x < wide; x += apart)
        {
            brush.Color = Rgb(0x15132C);
            canvas.DrawRoundRect(x - 19, 16, 38, 40, 7, 7, brush);
            brush.Color = SKColors.White.WithAlpha(170);
            canvas.DrawOval(x, 55, 14, 4.5f, brush);
        }
    }

    /// <summary>White, to be tinted.</summary>
    static void PaintBeam(SKCanvas canvas, int w, int h)
    {
        canvas.Scale(w / 720f, h / 1080f);
        using var light = Brush(SKColors.White);
        light.Shader = SKShader.CreateLinearGradient(new(0, 40), new(0, 960), [SKColors.White.WithAlpha(120), SKColors.White.WithAlpha(22)],
            SKShaderTileMode.Clamp);
        light.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 16);
        using var cone = SKPath.ParseSvgPathData("M330 44H390L600 930H120z");
        canvas.DrawPath(cone, light);
        light.Shader = SKShader.CreateRadialGradient(new(360, 0), 240, [SKColors.White.WithAlpha(130), SKColors.White.WithAlpha(0)],
            SKShaderTileMode.Clamp);
        light.MaskFilter = null;
        canvas.Translate(0, 935);
        canvas.Scale(1, 0.24f);
        canvas.DrawCircle(360, 0, 240, light);
    }
}
