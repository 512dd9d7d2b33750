using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>The names of the makers as they stand on tails: sixteen rows below each other, red for ink and green for its shade.</summary>
static class MakerNames
{
    const int Width = 512, High = 64, Rows = 16, Size = 60, Between = 9, Foot = 53;

    /// <summary>How many times wider than high a row is.</summary>
    public const float Across = (float)Width / High;

    static readonly Maker[] makers = [Makers.Okapi, Makers.Severa, Makers.Soraki, Makers.Tenkai, Makers.Brannor, Makers.Norvik, Makers.Varden,
        Makers.Kronberg, Makers.Aldwin, Makers.Monteva, Makers.Zaffiro, Makers.Solvane, Makers.Lumen, Makers.Gantor];

    static readonly Lazy<Pixels> sheet = new(() =>
    {
        using SKBitmap bitmap = new(new SKImageInfo(Width, High * Rows, SKColorType.Rgba8888, SKAlphaType.Premul));
        using SKCanvas canvas = new(bitmap);
        canvas.Clear(SKColors.Black);
        for (int row = 0; row < makers.Length; row++) Write(canvas, makers[row], row * High);
        canvas.Flush();
        return new Pixels(bitmap.Bytes, Width, High * Rows).Small();
    });

    public static Pixels Sheet => sheet.Value;

    public static int RowOf(Maker maker) => Math.Max(Array.IndexOf(makers, maker), 0);

    /// <summary>How much of its row a name fills.</summary>
    public static float Share(Maker maker) => Length(maker) / Width;

    static SKFont Font() => new(Fonts.For(Face.Bold, 'A'), Size);

    static float Length(Maker maker)
    {
        using var font = Font();
        string name = maker.Name.ToUpperInvariant();
        return name.Sum(letter => font.MeasureText($"{letter}") + Between) - Between;
    }

    static void Write(SKCanvas canvas, Maker maker, int top)
    {
        using var font = Font();
        using SKPaint ink = new() { Color = new(255, 0, 0), BlendMode = SKBlendMode.Plus, IsAntialias = true },
            shade = new() { Color = new(0, 255, 0), Style = SKPaintStyle.StrokeAndFill, StrokeWidth = 4, BlendMode = SKBlendMode.Plus, IsAntialias = true, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2) };
        float x = (Width - Length(maker)) / 2;
        foreach (char letter in maker.Name.ToUpperInvariant())
        {
            canvas.DrawText($"{letter}", x, top + Foot + 2, SKTextAlign.Left, font, shade);
            canvas.DrawText($"{letter}", x, top + Foot, SKTextAlign.Left, font, ink);
            x += font.MeasureText($"{letter}") + Between;
        }
    }
}
