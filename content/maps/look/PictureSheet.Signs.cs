using SkiaSharp;

namespace Quarv.Content;

/// <summary>Places of the pictures in the rows of traffic signs.</summary>
public enum TrafficSign { Limit30, Limit50, Limit70, Limit80, Limit120, Stop, GiveWay, Priority, NoEntry, Roundabout, Crossing, Parking,
    Children, Bend, OneWay, Works }

public sealed partial class PictureSheet
{
    static readonly uint[] Boards = [0xFF1F3A4A, 0xFFF4EEDF, 0xFF7A2A24, 0xFF2E5B46, 0xFFE9C46A, 0xFF22262B, 0xFFFFFFFF, 0xFF3A6EA5];
    static readonly SKColor Red = new(200, 30, 34), Blue = new(28, 90, 170);

    void Traffic(int i)
    {
        switch ((TrafficSign)i)
        {
            case TrafficSign.Limit30: Limit("30"); break;
            case TrafficSign.Limit50: Limit("50"); break;
            case TrafficSign.Limit70: Limit("70"); break;
            case TrafficSign.Limit80: Limit("80"); break;
            case TrafficSign.Limit120: Limit("120"); break;
            case TrafficSign.Stop: Disc(126, Red); Word("STOP", 78, SKColors.White); break;
            case TrafficSign.GiveWay: Disc(126, Red); Figure(SKColors.White, (128, 214), (40, 62), (216, 62)); break;
            case TrafficSign.Priority: Box(0, 0, 256, 256, SKColors.White); Figure(new(242, 190, 40), (128, 22), (234, 128),
                (128, 234), (22, 128)); break;
            case TrafficSign.NoEntry: Disc(126, Red); Box(44, 106, 168, 44, SKColors.White); break;
            case TrafficSign.Roundabout: Disc(126, Blue); for (int k = 0; k < 3; k++) Arrow(k * 120); break;
            case TrafficSign.Crossing:
                Box(0, 0, 256, 256, Blue);
                Figure(SKColors.White, (128, 24), (236, 222), (20, 222));
                Box(112, 110, 26, 60, SKColors.Black); Box(96, 170, 18, 34, SKColors.Black); Box(138, 170, 18, 34, SKColors.Black); Box(114, 82,
                    22, 22, SKColors.Black);
                break;
            case TrafficSign.Parking: Box(0, 0, 256, 256, Blue); Word("P", 200, SKColors.White); break;
            case TrafficSign.Children: Warning(); Word("!", 130, SKColors.Black); break;
            case TrafficSign.Bend: Warning(); Figure(SKColors.Black, (104, 196), (104, 128), (136, 100), (118, 84), (172, 78), (166, 130),
                (150, 114), (126, 136), (126, 196)); break;
            case TrafficSign.OneWay: Box(0, 0, 256, 256, Blue); Figure(SKColors.White, (128, 30), (190, 110), (150, 110), (150, 226), (106, 226),
                (106, 110), (66, 110)); break;
            default: Box(0, 0, 256, 256, new(240, 150, 30)); for (int x = -256; x < 256; x += 64) Figure(SKColors.White, (x, 256), (x + 32, 256),
                (x + 288, 0), (x + 256, 0)); break;
        }
    }

    void Limit(string number)
    {
        Disc(126, Red);
        Disc(96, SKColors.White);
        Word(number, number.Length > 2 ? 92 : 120, SKColors.Black);
    }

    void Warning()
    {
        Disc(126, SKColors.White);
        Figure(Red, (128, 10), (246, 214), (10, 214));
        Figure(SKColors.White, (128, 54), (208, 192), (48, 192));
    }

    void Arrow(float turn)
    {
        colour.Save();
        colour.RotateDegrees(turn, 128, 128);
        Figure(SKColors.White, (60, 96), (88, 56), (150, 44), (144, 22), (196, 56), (156, 90), (152, 70), (108, 78), (84, 108));
        colour.Restore();
    }

    void Figure(SKColor c, params (float X, float Y)[] corners)
    {
        using var build = new SKPathBuilder();
        build.AddPoly([.. corners.Select(p => new SKPoint(p.X, p.Y))], true);
        using var path = build.Detach();
        paint.Color = c;
        colour.DrawPath(path, paint);
    }

    void Disc(float radius, SKColor c)
    {
        Box(0, 0, 1, 1, c);
        paint.Color = c;
        colour.DrawCircle(128, 128, radius, paint);
        paint.Color = new SKColor((byte)Kind.Own, (byte)Kind.Own, (byte)Kind.Own);
        kind.DrawCircle(128, 128, radius, paint);
    }

    void Word(string text, float size, SKColor c)
    {
        using var face = SKTypeface.FromFamilyName("DejaVu Sans", SKFontStyle.Bold) ?? SKTypeface.Default;
        using var font = new SKFont(face, size);
        using var ink = new SKPaint { IsAntialias = true, Color = c };
        colour.DrawText(text, 128, 128 + size * 0.36f, SKTextAlign.Center, font, ink);
    }

    void Sign(int i)
    {
        var (text, style) = signs.Words[i];
        float x = i % 8 * Cell, y = SignsFrom + i / 8 * SignHeight;
        var board = style switch { SignBook.Style.Shop => new SKColor(Boards[(i * 5 + i / 8) % Boards.Length]),
            SignBook.Style.Street => new(0xFF1C4F8C), SignBook.Style.Neon => new(0xFF16191E), _ => new(0xFF14663F) };
        bool dark = board.Red + board.Green + board.Blue < 420;
        Box(x, y, Cell, SignHeight, board);
        if (style == SignBook.Style.Shop) { Box(x, y, Cell, 3, new(255, 255, 255, 50)); Box(x, y + 60, Cell, 4, new(0, 0, 0, 70)); }
        else if (style != SignBook.Style.Neon) {
            Box(x + 4, y + 4, Cell - 8, 3, SKColors.White); Box(x + 4, y + 57, Cell - 8, 3, SKColors.White); Box(x + 4, y + 4, 3, 56,
            SKColors.White); Box(x + 249, y + 4, 3, 56, SKColors.White); }
        bool upper = style != SignBook.Style.Shop || text.ToUpperInvariant() == text;
        using var face = SKTypeface.FromFamilyName(upper ? "DejaVu Sans" : "DejaVu Serif", upper ? SKFontStyle.Bold : SKFontStyle.BoldItalic)
            ?? SKTypeface.Default;
        using var font = new SKFont(face, 34);
        float width = font.MeasureText(text);
        if (width > 226) font.Size *= 226 / width;
        using var ink = new SKPaint { IsAntialias = true, Color = style == SignBook.Style.Neon ? new SKColor(0xFFFFD27A)
            : style != SignBook.Style.Shop ? SKColors.White : dark ? new SKColor(0xFFF6E7C4) : new SKColor(0xFF2B2F36) };
        colour.DrawText(text, x + Cell / 2, y + 32 + font.Size * 0.35f, SKTextAlign.Center, font, ink);
    }
}
