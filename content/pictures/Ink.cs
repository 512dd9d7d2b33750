using SkiaSharp;

namespace Quarv.Content;

/// <summary>What all painted pictures are drawn with.</summary>
static class Ink
{
    public static SKPaint Brush(SKColor colour) => new() { IsAntialias = true, Color = colour };

    public static SKPaint Pen(SKColor colour, float width) =>
        new() { IsAntialias = true, Color = colour, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round,
            StrokeCap = SKStrokeCap.Round };

    public static SKColor Rgb(int rgb) => new((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb);

    public static SKColor Mix(SKColor a, SKColor b, float part)
    {
        byte One(byte from, byte to) => (byte)(from + (to - from) * Math.Clamp(part, 0, 1));
        return new(One(a.Red, b.Red), One(a.Green, b.Green), One(a.Blue, b.Blue), a.Alpha);
    }

    public static SKColor Mix(int a, int b, float part) => Mix(Rgb(a), Rgb(b), part);
}
