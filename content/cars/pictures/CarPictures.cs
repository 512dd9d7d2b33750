using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>Number plates, dials and screens. A sheet holds eight pictures below each other.</summary>
static class CarPictures
{
    const int Width = 512, High = 192, Rows = 8;

    /// <summary>How many plates there are.</summary>
    public const int Numbers = Rows;

    /// <summary>
    /// Of a dial: metres from the middle between the two, where 0 stands (clockwise from the right), degrees to its end, and what stands there.
    /// </summary>
    public const float DialApart = 0.0702f, DialStart = 140, DialSweep = 260, MostRevs = 8000;
    public static float MostSpeed(CarRow car) => car.TopSpeed > 255 ? 420 : 260;

    /// <summary>Rows of the cabin's sheet.</summary>
    public static int DialsOf(CarRow car) => (car.Year < 1998 ? 2 : car.Year >= 2018 ? 5 : 1) + (car.TopSpeed > 255 && car.Year >= 1998 ? 2 : 0);
    public static int ScreenOf(CarRow car) => Shapes.Hash(car.Id, 33) % 3 is var kind && kind == 0 ? 4 : kind == 1 ? 6 : 8;

    const string First = "BDGKLMPRSTVZ", Second = "AEIOUNHJQW";

    /// <summary>Cars of the town share few numbers.</summary>
    static readonly string[] parked = ["HN 3061", "PC 9427", "RU 1583", "GW 6704", "DA 2895", "VE 7312", "JO 5046", "FI 8179"],
        moving = ["CS 4720", "NU 1936", "EL 8051", "WA 3674", "TO 6218", "BI 9503", "MK 2487", "YR 7165",
            "AB 3902", "XE 6581", "PO 1274", "HU 9046", "DI 5738", "LA 2160", "VO 8395", "SY 4617"];

    static Pixels? cabinSheet, parkedSheet;
    static readonly Pixels?[] movingSheets = new Pixels?[moving.Length / Rows];

    /// <summary>A player's cars can be told apart by their numbers, which stay the same for good. Four digits that no other car has.</summary>
    public static string NumberOf(CarRow car)
    {
        int place = Array.IndexOf(CarList.All, car);
        return $"{First[place % First.Length]}{Second[place / First.Length % Second.Length]} {1000 + (place + 1) * 7919 % 9000}";
    }

    /// <summary>A sheet on which only the row that the plates of this car show is painted.</summary>
    public static Pixels PlateOf(CarRow car)
    {
        int own = CarFinishes.Stock(CarSlot.Plate, car).Picture - 1;
        return Paint((canvas, row) =>
        {
            if (row == own) Plate(canvas, NumberOf(car));
        }, 4 / 3f);
    }

    public static Pixels ParkedPlates => parkedSheet ??= Paint((canvas, row) => Plate(canvas, parked[row]));

    /// <summary>The traffic has more of them than fit on one sheet, which may be coarser: nobody stands before them.</summary>
    public static (Pixels Sheet, int Row) MovingPlate(int number)
    {
        int sheet = number / Rows % movingSheets.Length;
        return (movingSheets[sheet] ??= Paint((canvas, row) => Plate(canvas, moving[sheet * Rows + row]), 2), number % Rows);
    }

    public static Pixels Cabin => cabinSheet ??= Paint((canvas, row) =>
    {
        switch (row)
        {
            case 0: Dials(canvas, 0xE8ECF2, 0x0C0E12, 260, 20); break;
            case 1: Dials(canvas, 0xF3E3BE, 0x15110C, 260, 20); break;
            case 2: Dials(canvas, 0xE8ECF2, 0x0C0E12, 420, 30); break;
            case 3: Climate(canvas, 0x10161F, 0x56C7FF); break;
            case 4: Dials(canvas, 0x9FD0FF, 0x060A14, 260, 20); break;
            case 5: Music(canvas); break;
            case 6: Dials(canvas, 0x9FD0FF, 0x060A14, 420, 30); break;
            default: Climate(canvas, 0x14120F, 0xFFA23C); break;
        }
    });

    static Pixels Paint(Action<SKCanvas, int> paint, float coarser = 1)
    {
        using SKBitmap bitmap = new(new SKImageInfo((int)MathF.Round(Width / coarser), (int)MathF.Round(High * Rows / coarser), SKColorType.Rgba8888, SKAlphaType.Premul));
        using SKCanvas canvas = new(bitmap);
        canvas.Clear(SKColors.Black);
        canvas.Scale(1f / coarser);
        for (int row = 0; row < Rows; row++)
        {
            canvas.Save();
            canvas.Translate(0, row * High);
            canvas.ClipRect(SKRect.Create(Width, High));
            paint(canvas, row);
            canvas.Restore();
        }
        canvas.Flush();
        return new Pixels(bitmap.Bytes, bitmap.Width, bitmap.Height).Small();
    }

    /// <summary>One of the eight plates of parked cars, of any size.</summary>
    public static void ParkedPlate(SKCanvas canvas, int number, float width, float height)
    {
        canvas.Scale(width / Width, height / High);
        Plate(canvas, parked[number]);
    }

    static void Text(SKCanvas canvas, string text, float x, float y, float size, SKColor colour, Face face = Face.Bold,
        SKTextAlign align = SKTextAlign.Center, float wide = 1)
    {
        using SKFont font = new(Fonts.For(face, 'A'), size) { ScaleX = wide };
        using var ink = Ink.Brush(colour);
        canvas.DrawText(text, x, y, align, font, ink);
    }

    /// <summary>Tall, stout letters with air around them: one reads them from 15 m, and farther off they are a calm grey.</summary>
    static void Plate(SKCanvas canvas, string text)
    {
        using SKPaint white = Ink.Brush(Ink.Rgb(0xF2F3F0)), blue = Ink.Brush(Ink.Rgb(0x1D3FA8)), edge = Ink.Pen(Ink.Rgb(0x8C9094), 6);
        canvas.DrawRect(0, 0, Width, High, white);
        canvas.DrawRect(0, 0, 54, High, blue);
        canvas.DrawRect(3, 3, Width - 6, High - 6, edge);
        Text(canvas, "Q", 30, High - 26, 44, SKColors.White);
        using SKFont font = new(Fonts.For(Face.Bold, 'A'), 186);
        Text(canvas, text, 282, High - 32, 186, Ink.Rgb(0x0C0E12), wide: 424 / font.MeasureText(text));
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

    /// <summary>Air and seats: what stays true wherever one drives.</summary>
    static void Climate(SKCanvas canvas, int ground, int warm)
    {
        canvas.Clear(Ink.Rgb(ground));
        using SKPaint card = Ink.Brush(Ink.Mix(ground, 0xFFFFFF, 0.09f)), bar = Ink.Brush(Ink.Mix(ground, 0xFFFFFF, 0.22f)), on = Ink.Brush(Ink.Rgb(warm)),
            ring = Ink.Pen(Ink.Mix(ground, 0xFFFFFF, 0.22f), 9), arc = Ink.Pen(Ink.Rgb(warm), 9);
        foreach (float x in (ReadOnlySpan<float>)[96, 416])
        {
            canvas.DrawCircle(x, 86, 62, ring);
            canvas.DrawArc(SKRect.Create(x - 62, 24, 124, 124), 135, x < 200 ? 150 : 190, false, arc);
            Text(canvas, x < 200 ? "21" : "22", x, 104, 50, SKColors.White);
        }
        canvas.DrawRoundRect(186, 22, 140, 128, 14, 14, card);
        // The fan, and how strongly it blows.
        for (int i = 0; i < 4; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 90 + 20, 256, 72);
            canvas.DrawOval(256, 52, 11, 19, on);
            canvas.Restore();
        }
        for (int i = 0; i < 5; i++) canvas.DrawRoundRect(204 + i * 22, 120, 16, 12, 4, 4, i < 3 ? on : bar);
        for (int i = 0; i < 5; i++) canvas.DrawRoundRect(26 + i * 96, 168, 76, 8, 4, 4, i == 1 ? on : bar);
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
