using SkiaSharp;
using static Quarv.Content.Ink;

namespace Quarv.Content;

/// <summary>A low coupe from behind.</summary>
sealed partial class RoadView
{
    /// <summary>Drawn 100 wide, its middle on the road at 0.</summary>
    public void Car(float x, float z, int paint)
    {
        var at = At(x, 0, z);
        canvas.Save();
        canvas.Translate(at.X, at.Y);
        canvas.Scale(Focus * 1.95f / z / 100);
        Shade(0, 1, 60, 9, 150);
        Shade(0, -2, 46, 5, 220);
        Block(-47, -19, 17, 20, 5, 0x090B11);
        Block(30, -19, 17, 20, 5, 0x090B11);

        var light = Mix(paint, 0xFFFFFF, 0.42f);
        Shape("M-47 -8C-51 -14 -52 -24 -48 -31C-45 -35 -39 -36.5 -34 -37.5C-28 -43 -22 -46.6 -15 -47.6C-5 -48.7 5 -48.7 15 -47.6C22 -46.6 28 -43 34 -37.5C39 -36.5 45 -35 48 -31C52 -24 51 -14 47 -8C40 -5 -40 -5 -47 -8z",
            -49, -5, Mix(hour.Sky, paint, 0.55f), light, Rgb(paint), Mix(paint, 0x000000, 0.55f));
        // The sky lies in the window and along the shoulders.
        Shape("M-28.5 -38.4C-23 -42.6 -18 -45.2 -13 -46C-4 -46.9 4 -46.9 13 -46C18 -45.2 23 -42.6 28.5 -38.4C14 -40 -14 -40 -28.5 -38.4z", -47, -38,
            Mix(hour.Sky, 0x0A0E18, 0.35f), Rgb(0x070A12));
        Stroke("M-46 -32C-41 -35.6 -14 -37 0 -37S41 -35.6 46 -32", 0.9f, Mix(hour.Horizon, 0xFFFFFF, 0.6f).WithAlpha(190));
        Stroke("M-41 -35.6C-24 -39.4 24 -39.4 41 -35.6", 1.8f, Mix(paint, 0x000000, 0.5f));

        Shape("M-44 -30C-20 -32 20 -32 44 -30L42 -22.5C20 -24 -20 -24 -42 -22.5z", -32, -22, Rgb(0x12141C), Rgb(0x090A10));
        using (var glow = Pen(Rgb(0xFF2233).WithAlpha(190), 7))
        {
            glow.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 6);
            Draw(glow, "M-42 -26.8C-20 -28.6 20 -28.6 42 -26.8");
        }
        Stroke("M-42 -26.8C-20 -28.6 20 -28.6 42 -26.8", 2.4f, Rgb(0xFF3548));
        Stroke("M-42 -26.8C-38 -27.1 -34 -27.4 -30 -27.6M30 -27.6C34 -27.4 38 -27.1 42 -26.8", 3.8f, Rgb(0xFF5E6C));
        Stroke("M-41 -27C-20 -28.8 20 -28.8 41 -27", 0.8f, Rgb(0xFFD9DC));

        Shape("M-38 -15C-20 -16.5 20 -16.5 38 -15L33 -4.5C20 -3 -20 -3 -33 -4.5z", -16, -3, Rgb(0x171A24), Rgb(0x07080D));
        for (int fin = -18; fin <= 18; fin += 9) Stroke($"M{fin} -13V-4", 0.8f, Rgb(0x2C3140));
        foreach (int pipe in new[] { -26, 26 })
        {
            Block(pipe - 5, -11.5f, 10, 5.4f, 2.7f, 0x8D95A8);
            Block(pipe - 4, -10.7f, 8, 3.8f, 1.9f, 0x05060A);
        }
        Block(-9, -22.2f, 18, 4.6f, 0.8f, 0xE9EDF6);
        canvas.Restore();
    }

    void Shape(string path, float from, float to, params SKColor[] colours)
    {
        using var brush = Shaded(from, to, colours);
        Draw(brush, path);
    }

    void Stroke(string path, float width, SKColor colour)
    {
        using var pen = Pen(colour, width);
        Draw(pen, path);
    }

    void Block(float x, float y, float wide, float high, float corner, int colour)
    {
        using var brush = Brush(Rgb(colour));
        canvas.DrawRoundRect(x, y, wide, high, corner, corner, brush);
    }

    void Shade(float x, float y, float wide, float high, int strength)
    {
        using var soft = Brush(SKColors.Black.WithAlpha((byte)strength));
        soft.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4);
        canvas.DrawOval(x, y, wide, high, soft);
    }
}
