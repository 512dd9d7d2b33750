using Raylib_cs;
using SkiaSharp;

namespace Quarv.Engine;

public sealed partial class Painter
{
    const int PartsOfPixel = 4;

    /// <summary>Draws one line with its capitals centred on the given height. Returns where it ends.</summary>
    public float Text(string text, float x, float middle, TextStyle style, Color colour)
    {
        float size = style.Size * Scale;
        float pen = x * Scale;
        float baseline = MathF.Round(middle * Scale + size * Fonts.CapitalHeight(style.Face) / 2);
        int last = 0;
        foreach (var rune in Fonts.Shown(text, style).EnumerateRunes())
        {
            if (last != 0) pen += Fonts.Advance(style, last, rune.Value) * Scale;
            last = rune.Value;
            if (last != ' ') Letter(style.Face, size, last, pen, baseline, colour);
        }
        return (last == 0 ? pen : pen + Fonts.Advance(style, last) * Scale) / Scale;
    }

    void Letter(Face face, float size, int rune, float pen, float baseline, Color colour)
    {
        // Letters sit on quarter pixels: even spacing without blur at small sizes.
        float whole = MathF.Floor(pen);
        var glyph = Glyph(face, size, rune, (int)((pen - whole) * PartsOfPixel));
        Draw(glyph, whole + glyph.Left, baseline + glyph.Top, colour);
    }

    public void TextIn(Box box, string text, TextStyle style, Color colour, float align = 0)
    {
        string shown = Fonts.Shorten(text, style, box.W + 1);
        Text(shown, box.X + (box.W - Fonts.Width(shown, style)) * align, box.Centre.Y, style, colour);
    }

    public void Icon(Icon icon, Box box, Color colour)
    {
        int side = (int)MathF.Round(MathF.Min(box.W, box.H) * Scale);
        var stamp = sheet.Find(new(icon, side)) ?? AddIcon(icon, side);
        Draw(stamp, MathF.Round(box.Centre.X * Scale - side / 2f), MathF.Round(box.Centre.Y * Scale - side / 2f), colour);
    }

    Stamp AddIcon(Icon icon, int side) => sheet.Add(new(icon, side), side, side, canvas => icon.Paint(canvas, side));

    Stamp Glyph(Face face, float size, int rune, int part)
    {
        var key = new StampKey("glyph", size, rune, part + PartsOfPixel * (int)face);
        return sheet.Find(key) ?? AddGlyph(key, face, size, rune, part);
    }

    Stamp AddGlyph(StampKey key, Face face, float size, int rune, int part)
    {
        using var font = Fonts.For(face, rune, size);
        (font.Edging, font.Subpixel) = (SKFontEdging.Antialias, true);
        string text = char.ConvertFromUtf32(rune);
        font.MeasureText(text, out var ink);
        var (left, top) = (MathF.Floor(ink.Left) - 1, MathF.Floor(ink.Top) - 1);
        var (width, height) = ((int)(MathF.Ceiling(ink.Right) - left) + 2, (int)(MathF.Ceiling(ink.Bottom) - top) + 2);
        return sheet.Add(key, width, height, canvas =>
        {
            using var white = White();
            canvas.DrawText(text, -left + part / (float)PartsOfPixel, -top, SKTextAlign.Left, font, white);
        }, left, top);
    }
}
