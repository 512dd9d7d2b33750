using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>Paints number plates: five kinds, each with the player's own text.</summary>
static class PlatePicture
{
    public const int Width = 384, High = 144;
    const int Rows = 8;

    /// <summary>Ground, ink, and what the band on the left looks like.</summary>
    readonly record struct Style(int Ground, int Ink, int Band, bool Wide = true);

    static readonly Style[] styles =
    [
        new(0xF2F3F0, 0x111318, 0x1D3FA8), new(0xF2F3F0, 0x111318, 0x1D3FA8), new(0xF5C518, 0x141414, 0x14161A),
        new(0x14161A, 0xE9ECEF, 0x8E1420, false), new(0xE8F1E4, 0x0E4A2A, 0x0E4A2A, false),
    ];

    /// <summary>The row of the sheet that the plates of this car show; the others stay empty.</summary>
    public static Pixels Paint(PlateLook look, CarRow car)
    {
        int row = CarFinishes.Stock(CarSlot.Plate, car).Picture - 1;
        string text = look.Text == "" ? CarPictures.NumberOf(car) : look.Text;
        return Pixels.Paint(Width, High * Rows, canvas =>
        {
            canvas.Translate(0, row * High);
            canvas.ClipRect(SKRect.Create(Width, High));
            Draw(canvas, look, text);
        });
    }

    public static void Draw(SKCanvas canvas, PlateLook look, string text)
    {
        var style = styles[look.Style];
        canvas.Clear(Ink.Rgb(style.Ground));
        float left = 8;
        if (look.Style == 0) PlateGrounds.Draw(canvas, look.Image, Width, High);
        else if (look.Image != PlateLook.Plain)
        {
            left = style.Wide ? 76 : 92;
            using var band = Ink.Brush(Ink.Rgb(style.Band));
            canvas.DrawRect(0, 0, left, High, band);
            canvas.Save();
            canvas.Translate(10, style.Wide ? 22 : 34);
            PlateFlags.Draw(canvas, look.Image, left - 20, (left - 20) * 0.66f);
            canvas.Restore();
        }
        int ink = look.Style == 0 ? PlateGrounds.InkOn(look.Image) : style.Ink;
        using var edge = Ink.Pen(Ink.Rgb(ink).WithAlpha(130), 5);
        canvas.DrawRoundRect(4, 4, Width - 8, High - 8, 10, 10, edge);
        using SKFont font = new(Fonts.For(Face.Bold, 'A'), 136);
        using var brush = Ink.Brush(Ink.Rgb(ink));
        // Long texts stand closer, as on real plates.
        float room = Width - left - 28, wide = font.MeasureText(text);
        font.ScaleX = MathF.Min(0.86f, room / MathF.Max(wide, 1));
        canvas.DrawText(text, left + (Width - left) / 2, High - 26, SKTextAlign.Center, font, brush);
    }
}
