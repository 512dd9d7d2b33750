using Quarv.Engine;
using SkiaSharp;
using static Quarv.LanguageHandler;

namespace Quarv.Content;

/// <summary>A flag for each language; two of them have a second one.</summary>
static class LanguageFlags
{
    const int Wide = 3, High = 2;

    public static readonly Artwork America = Flag(canvas =>
    {
        for (int i = 0; i < 13; i += 2) Rect(canvas, 0, High * i / 13f, Wide, High / 13f, 0xB3213B);
        Rect(canvas, 0, 0, Wide * 0.4f, High * 7 / 13f, 0x3A3B6E);
        for (int row = 0; row < 5; row++)
            for (int star = 0; star < 6 - row % 2; star++) Star(canvas, 0.1f + 0.2f * star + 0.1f * (row % 2), 0.12f + 0.21f * row, 0.062f, 0xFFFFFF);
    });

    public static readonly Artwork Brazil = Flag(canvas =>
    {
        Rect(canvas, 0, 0, Wide, High, 0x119B46);
        Shape(canvas, 0xFFDD1F, new(0.22f, 1), new(1.5f, 0.18f), new(2.78f, 1), new(1.5f, 1.82f));
        Disc(canvas, 1.5f, 1, 0.47f, 0x23306F);
        using SKPaint ink = new() { Color = SKColors.White, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 0.09f };
        canvas.Save();
        using SKPathBuilder disc = new();
        disc.AddCircle(1.5f, 1, 0.47f);
        using var inside = disc.Detach();
        canvas.ClipPath(inside, antialias: true);
        canvas.DrawCircle(1.2f, 2.1f, 1.18f, ink);
        canvas.Restore();
    });

    static readonly Dictionary<Language, Artwork> sps = new()
    {
        [Language.English] = Flag(Union),
        [Language.Turkish] = Flag(canvas =>
        {
            Rect(canvas, 0, 0, Wide, High, 0xE30A17);
            Disc(canvas, 1.05f, 1, 0.5f, 0xFFFFFF);
            Disc(canvas, 1.18f, 1, 0.4f, 0xE30A17);
            Star(canvas, 1.68f, 1, 0.25f, 0xFFFFFF, -90);
        }),
        [Language.French] = Bands(true, 0x1F3B8C, 0xFFFFFF, 0xE1243A),
        [Language.German] = Bands(false, 0x111111, 0xD9141E, 0xFFCC12),
        [Language.Spanish] = Bands(false, 0xC21A22, 0xFFC60A, 0xFFC60A, 0xC21A22),
        [Language.Russian] = Bands(false, 0xFFFFFF, 0x1B49A5, 0xD42A1E),
        [Language.China] = Flag(canvas =>
        {
            Rect(canvas, 0, 0, Wide, High, 0xDE2910);
            Star(canvas, 0.5f, 0.5f, 0.3f, 0xFFDE00);
            foreach (var (x, y, turn) in (ReadOnlySpan<(float, float, float)>)[(1, 0.2f, 20), (1.2f, 0.4f, 45), (1.2f, 0.7f, 70), (1, 0.9f, 20)])
                Star(canvas, x, y, 0.1f, 0xFFDE00, turn);
        }),
        [Language.Portuguese] = Flag(canvas =>
        {
            Rect(canvas, 0, 0, Wide, High, 0xE4202A);
            Rect(canvas, 0, 0, 1.2f, High, 0x0B6A32);
            Disc(canvas, 1.2f, 1, 0.42f, 0xFFE11A);
            Shape(canvas, 0xE4202A, new(0.96f, 0.72f), new(1.44f, 0.72f), new(1.44f, 1.1f), new(1.2f, 1.32f), new(0.96f, 1.1f));
            Shape(canvas, 0xFFFFFF, new(1.05f, 0.8f), new(1.35f, 0.8f), new(1.35f, 1.06f), new(1.2f, 1.2f), new(1.05f, 1.06f));
        }),
        [Language.Japanese] = Flag(canvas =>
        {
            Rect(canvas, 0, 0, Wide, High, 0xFFFFFF);
            Disc(canvas, 1.5f, 1, 0.6f, 0xBC0A2D);
        }),
        [Language.Endonez] = Bands(false, 0xE11B22, 0xFFFFFF),
        [Language.Korean] = Flag(Korea),
        [Language.Italian] = Bands(true, 0x0B8F47, 0xFFFFFF, 0xCE2B37),
    };

    public static Artwork Of(Language language) => sps[language];

    static Artwork Flag(Action<SKCanvas> draw) => new((canvas, wide, high) =>
    {
        using SKPathBuilder edge = new();
        edge.AddRoundRect(new SKRoundRect(new(0, 0, wide, high), high * 0.1f));
        using var shape = edge.Detach();
        canvas.ClipPath(shape, antialias: true);
        canvas.Scale((float)wide / Wide, (float)high / High);
        draw(canvas);
    });

    static Artwork Bands(bool upright, params int[] colours) => Flag(canvas =>
    {
        for (int i = 0; i < colours.Length; i++)
        {
            float from = (float)i / colours.Length, share = 1f / colours.Length;
            if (upright) Rect(canvas, from * Wide, 0, share * Wide + 0.01f, High, colours[i]);
            else Rect(canvas, 0, from * High, Wide, share * High + 0.01f, colours[i]);
        }
    });

    static void Union(SKCanvas canvas)
    {
        Rect(canvas, 0, 0, Wide, High, 0x0B2A6B);
        void Lines(float thick, int colour, bool straight)
        {
            using SKPaint ink = new() { Color = Ink.Rgb(colour), IsAntialias = true, StrokeWidth = thick, Style = SKPaintStyle.Stroke };
            if (straight)
            {
                canvas.DrawLine(1.5f, 0, 1.5f, High, ink);
                canvas.DrawLine(0, 1, Wide, 1, ink);
            }
            else
            {
                canvas.DrawLine(0, 0, Wide, High, ink);
                canvas.DrawLine(0, High, Wide, 0, ink);
            }
        }
        Lines(0.4f, 0xFFFFFF, false);
        Lines(0.14f, 0xC8102E, false);
        Lines(0.66f, 0xFFFFFF, true);
        Lines(0.4f, 0xC8102E, true);
    }

    static void Korea(SKCanvas canvas)
    {
        Rect(canvas, 0, 0, Wide, High, 0xFFFFFF);
        const float R = 0.5f, Turn = 33.7f;
        canvas.Save();
        canvas.RotateDegrees(Turn, 1.5f, 1);
        Disc(canvas, 1.5f, 1, R, 0x0F4C9E);
        canvas.Save();
        canvas.ClipRect(new(0, 0, Wide, 1));
        Disc(canvas, 1.5f, 1, R, 0xCD2E3A);
        canvas.Restore();
        Disc(canvas, 1.5f - R / 2, 1, R / 2, 0xCD2E3A);
        Disc(canvas, 1.5f + R / 2, 1, R / 2, 0x0F4C9E);
        canvas.Restore();
        // Which of the three bars are broken, in each corner.
        foreach (var (x, y, turn, broken) in (ReadOnlySpan<(float, float, float, int)>)[(0.62f, 0.42f, -56, 0), (2.38f, 0.42f, 56, 5), (0.62f, 1.58f, 56, 2), (2.38f, 1.58f, -56, 7)])
        {
            canvas.Save();
            canvas.RotateDegrees(turn, x, y);
            for (int bar = 0; bar < 3; bar++)
            {
                float top = y - 0.16f + bar * 0.12f;
                if ((broken >> bar & 1) == 0) Rect(canvas, x - 0.24f, top, 0.48f, 0.08f, 0x111111);
                else
                {
                    Rect(canvas, x - 0.24f, top, 0.22f, 0.08f, 0x111111);
                    Rect(canvas, x + 0.02f, top, 0.22f, 0.08f, 0x111111);
                }
            }
            canvas.Restore();
        }
    }

    static void Rect(SKCanvas canvas, float x, float y, float wide, float high, int colour)
    {
        using var ink = Ink.Brush(Ink.Rgb(colour));
        canvas.DrawRect(x, y, wide, high, ink);
    }

    static void Disc(SKCanvas canvas, float x, float y, float r, int colour)
    {
        using var ink = Ink.Brush(Ink.Rgb(colour));
        canvas.DrawCircle(x, y, r, ink);
    }

    static void Star(SKCanvas canvas, float x, float y, float r, int colour, float turn = 0) =>
        Shape(canvas, colour, [.. Enumerable.Range(0, 10).Select(i =>
        {
            float angle = (turn - 90 + 36 * i) * MathF.PI / 180, away = i % 2 == 0 ? r : r * 0.382f;
            return new SKPoint(x + away * MathF.Cos(angle), y + away * MathF.Sin(angle));
        })]);

    static void Shape(SKCanvas canvas, int colour, params SKPoint[] corners)
    {
        using SKPathBuilder path = new();
        path.AddPoly(corners, true);
        using var shape = path.Detach();
        using var ink = Ink.Brush(Ink.Rgb(colour));
        canvas.DrawPath(shape, ink);
    }
}
