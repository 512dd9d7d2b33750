using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>Number plates, dials and screens. A sheet holds eight pictures below each other.</summary>
static class CarPictures
{
    const int Width = 512, High = 192, Rows = 8;

    /// <summary>
    /// Of a dial: metres from the middle between the two, where 0 stands (clockwise from the right), degrees to its end, and what stands there.
    /// </summary>
    public const float DialApart = 0.0702f, DialStart = 140, DialSweep = 260, MostRevs = 8000;
    public static float MostSpeed(CarRow car) => car.TopSpeed > 255 ? 420 : 260;

    /// <summary>Rows of the cabin's sheet.</summary>
    public static int DialsOf(CarRow car) => (car.Year < 1998 ? 2 : car.Year >= 2018 ? 5 : 1) + (car.TopSpeed > 255 && car.Year >= 1998 ? 2 : 0);
    public static int ScreenOf(CarRow car) => Shapes.Hash(car.Id, 33) % 3 is var kind && kind == 0 ? 4 : kind == 1 ? 6 : 8;

    static readonly string[] plates = ["QD 2047", "LV 3318", "KR 7052", "TA 1960", "MO 4416", "ZN 8823", "BE 5109", "SU 6274"];

    static Pixels? plateSheet, cabinSheet;

    public static Pixels Plates => plateSheet ??= Paint((canvas, row) => Plate(canvas, plates[row]));

    public static Pixels Cabin => cabinSheet ??= Paint((canvas, row) =>
    {
        switch (row)
        {
            case 0: Dials(canvas, 0xE8ECF2, 0x0C0E12, 260, 20); break;
            case 1: Dials(canvas, 0xF3E3BE, 0x15110C, 260, 20); break;
            case 2: Dials(canvas, 0xE8ECF2, 0x0C0E12, 420, 30); break;
            case 3: Map(canvas, 0x1B2433, 0x56C7FF); break;
            case 4: Dials(canvas, 0x9FD0FF, 0x060A14, 260, 20); break;
            case 5: Music(canvas); break;
            case 6: Dials(canvas, 0x9FD0FF, 0x060A14, 420, 30); break;
            default: Map(canvas, 0x20281F, 0xFFC24A); break;
        }
    });

    static Pixels Paint(Action<SKCanvas, int> paint)
    {
        using SKBitmap bitmap = new(new SKImageInfo(Width, High * Rows, SKColorType.Rgba8888, SKAlphaType.Premul));
        using SKCanvas canvas = new(bitmap);
        canvas.Clear(SKColors.Black);
        for (int row = 0; row < Rows; row++)
        {
            canvas.Save();
            canvas.Translate(0, row * High);
            canvas.ClipRect(SKRect.Create(Width, High));
            paint(canvas, row);
            canvas.Restore();
        }
        canvas.Flush();
        return new Pixels(bitmap.Bytes, Width, High * Rows).Small();
    }

    /// <summary>One of the eight plates, of any size.</summary>
    public static void Plate(SKCanvas canvas, int number, float width, float height)
    {
        canvas.Scale(width / Width, height / High);
        Plate(canvas, plates[number]);
    }

    static void Text(SKCanvas canvas, string text, float x, float y, float size, SKColor colour, Face face = Face.Bold,
        SKTextAlign align = SKTextAlign.Center, float wide = 1)
    {
        using SKFont font = new(Fonts.For(face, 'A'), size) { ScaleX = wide };
        using var ink = Ink.Brush(colour);
        canvas.DrawText(text, x, y, align, font, ink);
    }

    static void Plate(SKCanvas canvas, string text)
    {
        using SKPaint white = Ink.Brush(Ink.Rgb(0xF2F3F0)), blue = Ink.Brush(Ink.Rgb(0x1D3FA8)), edge = Ink.Pen(Ink.Rgb(0x16181C), 9);
        canvas.DrawRect(0, 0, Width, High, white);
        canvas.DrawRect(0, 0, 54, High, blue);
        canvas.DrawRect(4.5f, 4.5f, Width - 9, High - 9, edge);
        Text(canvas, "Q", 30, High - 26, 44, SKColors.White);
        Text(canvas, text, 282, High - 38, 158, Ink.Rgb(0x111318), Face.Text, wide: 0.80f);
    }

    static void Dials(SKCanvas canvas, int ink, int ground, int speed, int step)
    {
        canvas.Clear(Ink.Rgb(ground));
        Dial(canvas, 140, 8, 1, ink);
        Dial(canvas, 372, speed, step, ink);
        Text(canvas, "x1000", 140, 146, 17, Ink.Rgb(ink));
        Text(canvas, "km/h", 372, 146, 17, Ink.Rgb(ink));
        using var lamp = Ink.Brush(Ink.Rgb(0x2ED06E));
        canvas.DrawCircle(256, 60, 5, lamp);
    }

    static void Dial(SKCanvas canvas, float x, int to, int step, int ink)
    {
        const float radius = 88, y = 96;
        using SKPaint pen = Ink.Pen(Ink.Rgb(ink), 2.4f), thick = Ink.Pen(Ink.Rgb(ink), 4), ring = Ink.Pen(Ink.Mix(ink, 0x000000, 0.65f), 3);
        canvas.DrawCircle(x, y, radius + 3, ring);
        int marks = to / step;
        for (int i = 0; i <= marks * 2; i++)
        {
            float angle = (DialStart + DialSweep * i / (marks * 2)) * MathF.PI / 180;
            var (sin, cos) = MathF.SinCos(angle);
            canvas.DrawLine(x + cos * (radius - (i % 2 == 0 ? 13 : 7)), y + sin * (radius - (i % 2 == 0 ? 13 : 7)), x + cos * radius,
                y + sin * radius, i % 2 == 0 ? thick : pen);
            if (i % 2 == 0 && (marks < 10 || i % 4 == 0))
                Text(canvas, $"{i / 2 * step}", x + cos * (radius - 27), y + sin * (radius - 27) + 7, 19, Ink.Rgb(ink));
        }
    }

    static void Map(SKCanvas canvas, int ground, int route)
    {
        canvas.Clear(Ink.Rgb(ground));
        using SKPaint street = Ink.Pen(Ink.Mix(ground, 0xFFFFFF, 0.20f), 9), large = Ink.Pen(Ink.Mix(ground, 0xFFFFFF, 0.34f), 16),
            way = Ink.Pen(Ink.Rgb(route), 11), water = Ink.Brush(Ink.Mix(ground, 0x2A6FC0, 0.5f));
        canvas.DrawOval(470, 30, 130, 90, water);
        for (int i = 0; i < 7; i++)
        {
            canvas.DrawLine(i * 84 - 30, 0, i * 84 + 20, High, street);
            canvas.DrawLine(0, i * 44 + 8, Width, i * 44 - 12, street);
        }
        canvas.DrawLine(0, 150, Width, 96, large);
        using SKPath path = SKPath.ParseSvgPathData("M250 192L238 128L330 118L318 62L420 50L412 0");
        canvas.DrawPath(path, way);
        using var me = Ink.Brush(SKColors.White);
        using SKPath arrow = SKPath.ParseSvgPathData("M240 112L258 152L240 142L222 152z");
        canvas.DrawPath(arrow, me);
        using var card = Ink.Brush(Ink.Rgb(0x0B0E14));
        canvas.DrawRoundRect(14, 14, 130, 54, 10, 10, card);
        Text(canvas, "400 m", 79, 52, 32, SKColors.White);
    }

    static void Music(SKCanvas canvas)
    {
        canvas.Clear(Ink.Rgb(0x12101C));
        using SKPaint cover = Ink.Brush(Ink.Rgb(0xE2335C)), sun = Ink.Brush(Ink.Rgb(0xFFB04A)), bar = Ink.Brush(Ink.Rgb(0x3A3550)),
            done = Ink.Brush(Ink.Rgb(0xFFB04A));
        canvas.DrawRoundRect(24, 24, 144, 144, 12, 12, cover);
        canvas.DrawCircle(96, 104, 42, sun);
        Text(canvas, "Night Road", 196, 78, 38, SKColors.White, align: SKTextAlign.Left);
        Text(canvas, "Quarv Radio", 196, 112, 24, Ink.Rgb(0x9B93B8), Face.Text, SKTextAlign.Left);
        canvas.DrawRoundRect(196, 140, 280, 8, 4, 4, bar);
        canvas.DrawRoundRect(196, 140, 110, 8, 4, 4, done);
    }
}
