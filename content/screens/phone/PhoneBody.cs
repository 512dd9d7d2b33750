using System.Numerics;
using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>Metal, glass, and a road into the evening behind it.</summary>
sealed class PhoneBody : Widget
{
    public const float Wide = 348, High = 652;

    const float Corner = 54, Rim = 11;

    static readonly Artwork picture = new(Paint) { IsLarge = true };

    protected override Vector2 Measure(Vector2 room) => new(Wide, High);

    protected override void Draw(Painter painter)
    {
        painter.Shadow(Box.Moved(0, 14), Corner, 44, Colours.Black.At(0.55f));
        painter.Fill(Box.Inset(4), Corner, Colours.Hex(0x10131C));
        painter.Moving(picture, Box.Centre, Box.Size);
    }

    static void Paint(SKCanvas canvas, int w, int h)
    {
        canvas.Scale(w / Wide, h / High);
        using SKPaint paint = new() { IsAntialias = true };
        PaintCase(canvas, paint);
        canvas.Save();
        canvas.ClipRoundRect(new(new(Rim, Rim, Wide - Rim, High - Rim), Corner - Rim + 2), antialias: true);
        PaintEvening(canvas, paint);
        canvas.Restore();
        PaintSigns(canvas, paint);
    }

    static void PaintCase(SKCanvas canvas, SKPaint paint)
    {
        paint.Color = new(0xFF4A505E);
        foreach (var (x, y, high) in ((float, float, float)[])[(0, 128, 30), (0, 178, 56), (0, 244, 56), (Wide - 5, 190, 84)])
            canvas.DrawRoundRect(x, y, 5, high, 2, 2, paint);
        Metal(3, [new(0xFFB9C0CE), new(0xFF4B5160), new(0xFF8B92A2), new(0xFF353A46), new(0xFF767D8D)]);
        Metal(6, [new(0xFF2A2E38), new(0xFF171A22), new(0xFF2A2E38)]);
        paint.Shader = null;
        paint.Color = SKColors.Black;
        canvas.DrawRoundRect(8, 8, Wide - 16, High - 16, Corner - 6, Corner - 6, paint);

        void Metal(float inset, SKColor[] colours)
        {
            using var shine = SKShader.CreateLinearGradient(new(0, 0), new(Wide, High), colours, SKShaderTileMode.Clamp);
            paint.Shader = shine;
            canvas.DrawRoundRect(inset, inset, Wide - 2 * inset, High - 2 * inset, Corner - inset, Corner - inset, paint);
        }
    }

    static void PaintEvening(SKCanvas canvas, SKPaint paint)
    {
        const float Horizon = 400;
        Fade(0, Horizon, new(0xFF0B1236), new(0xFF2B1D66), new(0xFF8A2C7C), new(0xFFF2667A), new(0xFFFFB066));
        using (var glow = SKShader.CreateRadialGradient(new(Wide / 2, Horizon - 6), 150, [new(0xFFFFF1C4), new(0xAAFFC07A), new(0x00FF8A6B)], [0, 0.3f, 1],
            SKShaderTileMode.Clamp))
        {
            paint.Shader = glow;
            canvas.DrawRect(0, 0, Wide, Horizon, paint);
        }
        paint.Shader = null;
        // The skyline, nearer houses darker.
        Random dice = new(11);
        foreach (var (colour, least, most) in ((uint, int, int)[])[(0xFF74306F, 26, 96), (0xFF3D1D56, 10, 62)])
        {
            paint.Color = new(colour);
            for (float x = -6; x < Wide;)
            {
                float wide = dice.Next(14, 34), away = MathF.Abs(x + wide / 2 - Wide / 2) / (Wide / 2);
                float high = least + (most - least) * dice.NextSingle() * (0.25f + 0.75f * away);
                canvas.DrawRect(x, Horizon - high, wide + 1, high, paint);
                x += wide;
            }
        }
        Fade(Horizon, High, new(0xFF5A2860), new(0xFF1B1440), new(0xFF080B1E));
        Strip(new(0xFF141230), 6, 250, 0);
        Strip(new(0xFFFFD9A0), 0.6f, 5, -0.93f);
        Strip(new(0xFFFFD9A0), 0.6f, 5, 0.93f);
        for (int dash = 0; dash < 7; dash++)
        {
            float near = MathF.Pow((dash + 0.35f) / 7, 2.2f), far = MathF.Pow((dash + 0.75f) / 7, 2.2f);
            Quad(Wide / 2, Horizon + near * 262, 0.5f + near * 6, Wide / 2, Horizon + far * 262, 0.5f + far * 6, SKColors.White.WithAlpha(200));
        }
        // So that words are read on it.
        Fade(0, Horizon, new(0x66060A14), new(0x22060A14));
        Fade(Horizon, High, new(0x22060A14), new(0xDD080B1E), new(0xF2080B1E));

        void Fade(float from, float to, params SKColor[] colours)
        {
            using var shade = SKShader.CreateLinearGradient(new(0, from), new(0, to), colours, SKShaderTileMode.Clamp);
            paint.Shader = shade;
            canvas.DrawRect(0, from, Wide, to - from, paint);
            paint.Shader = null;
        }

        void Strip(SKColor colour, float far, float near, float side) =>
            Quad(Wide / 2 + side * 6, Horizon, far, Wide / 2 + side * 250, High, near, colour);

        void Quad(float x, float y, float half, float toX, float toY, float toHalf, SKColor colour)
        {
            using SKPathBuilder path = new();
            path.AddPoly([new(x - half, y), new(x + half, y), new(toX + toHalf, toY), new(toX - toHalf, toY)], close: true);
            using var shape = path.Detach();
            paint.Color = colour;
            canvas.DrawPath(shape, paint);
        }
    }

    /// <summary>Camera, reception and battery, and the light on the glass.</summary>
    static void PaintSigns(SKCanvas canvas, SKPaint paint)
    {
        paint.Color = SKColors.Black;
        canvas.DrawRoundRect(Wide / 2 - 46, 25, 92, 27, 13.5f, 13.5f, paint);
        paint.Color = new(0xFF1B2A55);
        canvas.DrawCircle(Wide / 2 + 31, 38.5f, 6.5f, paint);
        paint.Color = new(0xFF5C7BD6);
        canvas.DrawCircle(Wide / 2 + 29, 36.5f, 2, paint);
        paint.Color = SKColors.White;
        for (int bar = 0; bar < 4; bar++) canvas.DrawRoundRect(Wide - 92 + bar * 6, 43 - 4 - bar * 3, 4, 4 + bar * 3, 1, 1, paint);
        canvas.DrawRoundRect(Wide - 58, 33, 17, 9, 2, 2, paint);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 1.4f;
        canvas.DrawRoundRect(Wide - 60.5f, 30.5f, 26, 14, 4, 4, paint);
        paint.Style = SKPaintStyle.Fill;
        canvas.DrawRoundRect(Wide - 32.5f, 35, 2, 5, 1, 1, paint);
        using SKPathBuilder light = new();
        light.AddPoly([new(Rim, Rim), new(Wide * 0.62f, Rim), new(Rim, High * 0.46f)], close: true);
        using var shape = light.Detach();
        using var shine = SKShader.CreateLinearGradient(new(0, 0), new(Wide * 0.35f, High * 0.3f), [SKColors.White.WithAlpha(34), SKColors.White.WithAlpha(6)], SKShaderTileMode.Clamp);
        paint.Shader = shine;
        canvas.Save();
        canvas.ClipRoundRect(new(new(Rim, Rim, Wide - Rim, High - Rim), Corner - Rim + 2), antialias: true);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
        paint.Shader = null;
    }
}
