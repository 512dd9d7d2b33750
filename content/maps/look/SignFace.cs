using SkiaSharp;
using static Quarv.Content.Ink;

namespace Quarv.Content;

/// <summary>Traffic signs, 256 wide and high, as they stand in the street and in the questions of the driving test.</summary>
static class SignFace
{
    static readonly SKColor Red = new(200, 30, 34), Blue = new(28, 90, 170);

    static readonly (float, float)[] square = [(256, 256), (256, 0), (0, 0), (0, 256)], diamond = [(128, 254), (254, 128), (128, 2), (2, 128)],
        warning = [(254, 236), (128, 18), (2, 236)], giveWay = [(128, 238), (254, 20), (2, 20)],
        octagon = [(254, 180), (254, 76), (180, 2), (76, 2), (2, 76), (2, 180), (76, 254), (180, 254)];

    /// <summary>Of the board, against the clock; none when it is round.</summary>
    public static (float X, float Y)[]? Corners(TrafficSign sign) => sign switch
    {
        TrafficSign.Stop => octagon,
        TrafficSign.GiveWay => giveWay,
        TrafficSign.Priority => diamond,
        TrafficSign.Children or TrafficSign.Bend => warning,
        TrafficSign.Crossing or TrafficSign.Parking or TrafficSign.OneWay or TrafficSign.Works => square,
        _ => null,
    };

    /// <summary>Fills the square around boards with corners, too: whoever draws cuts it off.</summary>
    public static void Draw(SKCanvas canvas, TrafficSign sign)
    {
        switch (sign)
        {
            case TrafficSign.Limit30: Limit("30"); break;
            case TrafficSign.Limit50: Limit("50"); break;
            case TrafficSign.Limit70: Limit("70"); break;
            case TrafficSign.Limit80: Limit("80"); break;
            case TrafficSign.Limit120: Limit("120"); break;
            case TrafficSign.Stop: Board(SKColors.White); Inner(0.92f, Red); Word("STOP", 72, SKColors.White); break;
            case TrafficSign.GiveWay: Board(Red); Inner(0.6f, SKColors.White); break;
            case TrafficSign.Priority: Board(SKColors.White); Inner(0.8f, new(242, 190, 40)); break;
            case TrafficSign.NoEntry: Disc(126, Red); Box(44, 106, 168, 44, SKColors.White); break;
            case TrafficSign.Roundabout: Disc(126, Blue); for (int k = 0; k < 3; k++) Arrow(k * 120); break;
            case TrafficSign.Crossing:
                Box(0, 0, 256, 256, Blue);
                Figure(SKColors.White, (128, 24), (236, 222), (20, 222));
                Limb(22, (132, 90), (132, 90.1f)); Limb(16, (128, 116), (122, 152)); Limb(9, (128, 112), (106, 126), (102, 146));
                Limb(9, (130, 112), (146, 130), (160, 134)); Limb(10, (120, 152), (118, 178), (98, 204)); Limb(10, (124, 152), (142, 174), (148, 206));
                break;
            case TrafficSign.Parking: Box(0, 0, 256, 256, Blue); Word("P", 200, SKColors.White); break;
            case TrafficSign.Children:
                Board(Red);
                Inner(0.66f, SKColors.White);
                // Hand in hand, the smaller one behind.
                canvas.Save();
                canvas.Scale(0.85f, 0.85f, 145, 203);
                Limb(19, (110, 114), (110, 114.1f)); Limb(13, (110, 138), (107, 160)); Limb(6, (108, 136), (92, 150), (86, 142)); Limb(6, (112, 136), (130, 154), (146, 148));
                Limb(8, (106, 164), (98, 182), (80, 190)); Limb(8, (108, 164), (118, 182), (114, 202));
                Limb(16, (148, 130), (148, 130.1f)); Limb(11, (148, 150), (146, 168)); Limb(5, (149, 150), (164, 162), (170, 156));
                Limb(7, (145, 171), (138, 187), (126, 194)); Limb(7, (147, 171), (156, 186), (154, 203));
                canvas.Restore();
                break;
            case TrafficSign.Bend: Board(Red); Inner(0.66f, SKColors.White); Figure(SKColors.Black, (106, 204), (106, 158), (130, 134), (116, 120),
                (160, 112), (156, 156), (142, 144), (124, 164), (124, 204)); break;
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

        void Limb(float thick, params (float X, float Y)[] joints)
        {
            using var brush = Brush(SKColors.Black);
            (brush.Style, brush.StrokeWidth, brush.StrokeCap, brush.StrokeJoin) = (SKPaintStyle.Stroke, thick, SKStrokeCap.Round, SKStrokeJoin.Round);
            for (int i = 1; i < joints.Length; i++) canvas.DrawLine(joints[i - 1].X, joints[i - 1].Y, joints[i].X, joints[i].Y, brush);
        }

        void Board(SKColor colour) => Box(0, 0, 256, 256, colour);

        void Inner(float part, SKColor colour)
        {
            var corners = Corners(sign)!;
            float x = corners.Average(p => p.X), y = corners.Average(p => p.Y);
            Figure(colour, [.. corners.Select(p => (x + (p.X - x) * part, y + (p.Y - y) * part))]);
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
