using SkiaSharp;
using static Quarv.Content.Ink;

namespace Quarv.Content;

/// <summary>Traffic signs, 256 wide and high, as they stand in the street and in the questions of the driving test.</summary>
static class SignFace
{
    static readonly SKColor Red = new(200, 30, 34), Blue = new(28, 90, 170);

    /// <summary>Others fill their square.</summary>
    public static bool IsRound(TrafficSign sign) =>
        sign is not (TrafficSign.Priority or TrafficSign.Crossing or TrafficSign.Parking or TrafficSign.OneWay or TrafficSign.Works);

    public static void Draw(SKCanvas canvas, TrafficSign sign)
    {
        switch (sign)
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
            canvas.Save();
            canvas.RotateDegrees(turn, 128, 128);
            Figure(SKColors.White, (60, 96), (88, 56), (150, 44), (144, 22), (196, 56), (156, 90), (152, 70), (108, 78), (84, 108));
            canvas.Restore();
        }

        void Box(float x, float y, float width, float height, SKColor colour)
        {
            using var brush = Brush(colour);
            canvas.DrawRect(x, y, width, height, brush);
        }

        void Disc(float radius, SKColor colour)
        {
            using var brush = Brush(colour);
            canvas.DrawCircle(128, 128, radius, brush);
        }

        void Figure(SKColor colour, params (float X, float Y)[] corners)
        {
            using var build = new SKPathBuilder();
            build.AddPoly([.. corners.Select(p => new SKPoint(p.X, p.Y))], true);
            using var path = build.Detach();
            using var brush = Brush(colour);
            canvas.DrawPath(path, brush);
        }

        void Word(string text, float size, SKColor colour)
        {
            using var face = SKTypeface.FromFamilyName("DejaVu Sans", SKFontStyle.Bold) ?? SKTypeface.Default;
            using var font = new SKFont(face, size);
            using var ink = Brush(colour);
            canvas.DrawText(text, 128, 128 + size * 0.36f, SKTextAlign.Center, font, ink);
        }
    }
}
