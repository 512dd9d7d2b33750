using SkiaSharp;

namespace Quarv.Content;

/// <summary>Places of the pictures in the rows of traffic signs.</summary>
public enum TrafficSign { Limit30, Limit50, Limit70, Limit80, Limit120, Stop, GiveWay, Priority, NoEntry, Roundabout, Crossing, Parking,
    Children, Bend, OneWay, Works }

public sealed partial class PictureSheet
{
    static readonly uint[] Boards = [0xFF1F3A4A, 0xFFF4EEDF, 0xFF7A2A24, 0xFF2E5B46, 0xFFE9C46A, 0xFF22262B, 0xFFFFFFFF, 0xFF3A6EA5];

    void Traffic(int i)
    {
        SignFace.Draw(colour, (TrafficSign)i);
        paint.Color = new SKColor((byte)Kind.Own, (byte)Kind.Own, (byte)Kind.Own);
        if (SignFace.Corners((TrafficSign)i) is null) kind.DrawCircle(128, 128, 126, paint);
        else kind.DrawRect(0, 0, 256, 256, paint);
    }

    /// <summary>White letters with a shine round them; each copy lays its colour over them.</summary>
    void Tube(string text, float x, float y)
    {
        Box(x, y, Cell, SignHeight, new(16, 17, 20), Kind.Wall);
        using var font = new SKFont(SKTypeface.FromFamilyName("DejaVu Sans", SKFontStyle.Bold) ?? SKTypeface.Default, 44);
        font.Size *= MathF.Min(1, 226 / font.MeasureText(text));
        // Whole strokes: outlines would read as each letter twice.
        foreach (var (wide, tone) in ((float, byte)[])[(10, 26), (5, 40), (0, 255)])
        {
            using var ink = new SKPaint { IsAntialias = true, Color = new(255, 255, 255, tone), Style = wide > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill, StrokeWidth = wide, StrokeJoin = SKStrokeJoin.Round };
            colour.DrawText(text, x + Cell / 2, y + 32 + font.Size * 0.36f, SKTextAlign.Center, font, ink);
        }
    }

    void Sign(int i)
    {
        var (text, style) = signs.Words[i];
        float x = i % 8 * Cell, y = SignsFrom + i / 8 * SignHeight;
        var board = style switch { SignBook.Style.Shop => new SKColor(Boards[(i * 5 + i / 8) % Boards.Length]),
            SignBook.Style.Street => new(0xFF1C4F8C), SignBook.Style.Neon => new(0xFF16191E), SignBook.Style.Poster => new(0xFFF0E2C2), _ => new(0xFF14663F) };
        if (style == SignBook.Style.Tube) { Tube(text, x, y); return; }
        bool dark = board.Red + board.Green + board.Blue < 420;
        Box(x, y, Cell, SignHeight, board);
        if (style == SignBook.Style.Shop) { Box(x, y, Cell, 3, new(255, 255, 255, 50)); Box(x, y + 60, Cell, 4, new(0, 0, 0, 70)); }
        else if (style is not (SignBook.Style.Neon or SignBook.Style.Poster)) {
            Box(x + 4, y + 4, Cell - 8, 3, SKColors.White); Box(x + 4, y + 57, Cell - 8, 3, SKColors.White); Box(x + 4, y + 4, 3, 56,
            SKColors.White); Box(x + 249, y + 4, 3, 56, SKColors.White); }
        bool upper = style != SignBook.Style.Shop || text.ToUpperInvariant() == text;
        using var face = SKTypeface.FromFamilyName(upper ? "DejaVu Sans" : "DejaVu Serif", upper ? SKFontStyle.Bold : SKFontStyle.BoldItalic)
            ?? SKTypeface.Default;
        using var font = new SKFont(face, 34);
        float width = font.MeasureText(text);
        if (width > 226) font.Size *= 226 / width;
        using var ink = new SKPaint { IsAntialias = true, Color = style == SignBook.Style.Neon ? new SKColor(0xFFFFD27A)
            : style == SignBook.Style.Poster ? new SKColor(0xFFA8301E)
            : style != SignBook.Style.Shop ? SKColors.White : dark ? new SKColor(0xFFF6E7C4) : new SKColor(0xFF2B2F36) };
        colour.DrawText(text, x + Cell / 2, y + 32 + font.Size * 0.35f, SKTextAlign.Center, font, ink);
    }
}
