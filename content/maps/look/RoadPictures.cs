using System.Numerics;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>What wheels, frost and painters leave on asphalt. The first row stands upright for whoever arrives, the others may lie either way.</summary>
public enum RoadPicture
{
    Thirty, Fifty, Seventy, Eighty, Bus, Bicycle, Slow, Field,
    Mended, Sealed, Skids, Leaves, Crazed, Drift, Setts, Dust,
    Cover, Lid, Grate, Drips, Stain, Chalk,
}

/// <summary>The lower part of the sheet with holes: two rows of upright pictures, half as wide as high, then one of squares.</summary>
static class RoadPictures
{
    public const int Height = 640;
    const int Wide = 128, Tall = 256, Upright = 16;

    /// <summary>In points of the sheet, below where these pictures begin.</summary>
    public static Vector2 At(RoadPicture picture, float x, float y)
    {
        int number = (int)picture;
        x = Math.Clamp(x, 0.02f, 0.98f);
        y = Math.Clamp(y, 0.01f, 0.99f);
        return number < Upright ? new((number % 8 + x) * Wide, (number / 8 + y) * Tall) : new((number - Upright + x) * Wide, 2 * Tall + y * Wide);
    }

    public static void Paint(SKCanvas canvas, int top)
    {
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var picture in Enum.GetValues<RoadPicture>())
        {
            var corner = At(picture, 0.5f, 0.5f) - new Vector2(Wide, picture < RoadPicture.Cover ? Tall : Wide) / 2;
            canvas.Save();
            canvas.Translate(corner.X, top + corner.Y);
            canvas.ClipRect(new(2, 2, Wide - 2, (picture < RoadPicture.Cover ? Tall : Wide) - 2));
            new Pen(canvas, paint, new Random(91 + (int)picture)).Draw(picture);
            canvas.Restore();
        }
    }

    sealed class Pen(SKCanvas canvas, SKPaint paint, Random dice)
    {
        static readonly SKColor White = new(196, 194, 186), Tar = new(26, 26, 28), Fresh = new(76, 76, 79);

        float Any(float from, float to) => from + (to - from) * dice.NextSingle();

        public void Draw(RoadPicture picture)
        {
            switch (picture)
            {
                case RoadPicture.Thirty: Word("30"); break;
                case RoadPicture.Fifty: Word("50"); break;
                case RoadPicture.Seventy: Word("70"); break;
                case RoadPicture.Eighty: Word("80"); break;
                case RoadPicture.Bus: Word("BUS"); break;
                case RoadPicture.Slow: Word("SLOW"); break;
                case RoadPicture.Bicycle: Bicycle(); break;
                case RoadPicture.Field: Fill(new(255, 255, 255, 225)); Chips(150, 1.9f); break;
                case RoadPicture.Mended: Mended(); break;
                case RoadPicture.Sealed: for (int i = 0; i < 3; i++) Snake(Any(14, 114), i == 2); break;
                case RoadPicture.Skids: Skids(); break;
                case RoadPicture.Leaves: Leaves(); break;
                case RoadPicture.Crazed: Crazed(); break;
                case RoadPicture.Drift: Cloud(new(232, 232, 232), 900, 0.09f); break;
                case RoadPicture.Dust: Cloud(new(116, 105, 86), 700, 0.05f); break;
                case RoadPicture.Setts: Setts(); break;
                case RoadPicture.Cover: Cover(); break;
                case RoadPicture.Lid: Lid(); break;
                case RoadPicture.Grate: Grate(); break;
                case RoadPicture.Drips: Drips(26, 3.5f, 8); break;
                case RoadPicture.Stain: Drips(9, 9, 15); break;
                case RoadPicture.Chalk: Cloud(new(190, 188, 182), 300, 0.06f); break;
            }
        }

        void Fill(SKColor colour) { paint.Color = colour; canvas.DrawRect(0, 0, Wide, Tall, paint); }

        /// <summary>Long letters, as one paints them for whoever sees them at a flat angle; wheels have worn them.</summary>
        void Word(string word)
        {
            using var face = SKTypeface.FromFamilyName("DejaVu Sans", SKFontStyle.Bold) ?? SKTypeface.Default;
            using var font = new SKFont(face, 100);
            float wide = font.MeasureText(word, out var box, paint);
            paint.Color = White;
            canvas.Save();
            canvas.Translate(10, 236);
            canvas.Scale(108 / box.Width, 216 / box.Height);
            canvas.DrawText(word, -box.Left, -box.Bottom, SKTextAlign.Left, font, paint);
            canvas.Restore();
            Chips(170, 2.4f);
        }

        void Bicycle()
        {
            paint.Color = White;
            (paint.Style, paint.StrokeWidth, paint.StrokeCap) = (SKPaintStyle.Stroke, 7, SKStrokeCap.Round);
            foreach (int x in (ReadOnlySpan<int>)[34, 94]) canvas.DrawOval(x, 190, 24, 36, paint);
            SKPoint rear = new(34, 190), front = new(94, 190), foot = new(60, 190), saddle = new(50, 136), head = new(84, 132);
            foreach (var (a, b) in (ReadOnlySpan<(SKPoint, SKPoint)>)[(rear, saddle), (rear, foot), (foot, saddle), (foot, head), (saddle, head), (head, front), (head, new(82, 114)), (new(82, 114), new(98, 114)), (new(42, 130), new(60, 130))])
                canvas.DrawLine(a, b, paint);
            foreach (int y in (ReadOnlySpan<int>)[52, 84]) { canvas.DrawLine(28, y, 64, y - 36, paint); canvas.DrawLine(64, y - 36, 100, y, paint); }
            paint.Style = SKPaintStyle.Fill;
            Chips(120, 2.2f);
        }

        /// <summary>Takes paint off in crumbs.</summary>
        void Chips(int count, float size)
        {
            paint.BlendMode = SKBlendMode.DstOut;
            for (int i = 0; i < count; i++)
            {
                paint.Color = new(0, 0, 0, (byte)dice.Next(90, 230));
                canvas.DrawOval(Any(0, Wide), Any(0, Tall), Any(0.5f, 1) * size, Any(0.8f, 2.4f) * size, paint);
            }
            paint.BlendMode = SKBlendMode.SrcOver;
        }

        void Mended()
        {
            Fill(Fresh.WithAlpha(205));
            for (int i = 0; i < 700; i++)
            {
                byte tone = (byte)dice.Next(62, 96);
                paint.Color = new(tone, tone, (byte)(tone + 2), 150);
                canvas.DrawCircle(Any(0, Wide), Any(0, Tall), Any(0.8f, 2), paint);
            }
            (paint.Style, paint.StrokeWidth, paint.Color) = (SKPaintStyle.Stroke, 3, Tar.WithAlpha(115));
            canvas.DrawRect(4, 4, Wide - 8, Tall - 8, paint);
            paint.Style = SKPaintStyle.Fill;
        }

        /// <summary>A crack that was filled with tar.</summary>
        void Snake(float x, bool across)
        {
            (paint.Style, paint.StrokeCap, paint.Color) = (SKPaintStyle.Stroke, SKStrokeCap.Round, Tar.WithAlpha(165));
            float from = Any(4, 60), to = across ? from : Any(190, 252), lean = 0, y = from;
            var last = new SKPoint(across ? 6 : x, from);
            for (int i = 0; i < 40; i++)
            {
                lean = 0.72f * lean + Any(-2.6f, 2.6f);
                var next = across ? new SKPoint(last.X + 3.2f, Math.Clamp(last.Y + lean, 6, 250)) : new SKPoint(Math.Clamp(last.X + lean, 6, 122), y += (to - from) / 40);
                paint.StrokeWidth = Any(1.1f, 2.2f);
                canvas.DrawLine(last, next, paint);
                last = next;
            }
            paint.Style = SKPaintStyle.Fill;
        }

        /// <summary>Two tracks of rubber that begin softly and end where the car stood.</summary>
        void Skids()
        {
            foreach (float x in (ReadOnlySpan<float>)[22, 106])
                for (int y = 4; y < 250; y++)
                {
                    float part = y / 250f, strong = MathF.Min(1, part * 2.2f) * (part > 0.94f ? (1 - part) / 0.06f : 1);
                    for (int k = -7; k <= 7; k += 2)
                    {
                        paint.Color = new(14, 14, 15, (byte)(strong * (118 - 1.7f * k * k + dice.Next(30)) * (0.72f + 0.28f * MathF.Sin(part * 23))));
                        canvas.DrawRect(x + k + 3 * MathF.Sin(part * 2.4f), y, 2, 1, paint);
                    }
                }
        }

        void Leaves()
        {
            SKColor[] tones = [new(176, 112, 44), new(146, 84, 36), new(190, 150, 62), new(118, 88, 46), new(120, 122, 60)];
            for (int i = 0; i < 150; i++)
            {
                // They lie thickest at the kerb, which is on the right.
                float x = Wide - 4 - MathF.Pow(dice.NextSingle(), 1.9f) * 116;
                paint.Color = tones[dice.Next(tones.Length)];
                canvas.Save();
                canvas.Translate(x, Any(4, 252));
                canvas.RotateDegrees(Any(0, 360));
                canvas.DrawOval(0, 0, Any(4, 6.5f), Any(2, 3.4f), paint);
                canvas.Restore();
            }
        }

        /// <summary>Asphalt that has broken into small plates.</summary>
        void Crazed()
        {
            (paint.Style, paint.StrokeWidth) = (SKPaintStyle.Stroke, 1.9f);
            Vector2[] at = new Vector2[9 * 17];
            for (int i = 0; i < at.Length; i++) at[i] = new((i % 9 + Any(-0.42f, 0.42f)) * 16, (i / 9 + Any(-0.42f, 0.42f)) * 16);
            for (int i = 0; i < at.Length; i++)
                foreach (int next in (ReadOnlySpan<int>)[1, 9])
                {
                    if (i + next >= at.Length || next == 1 && i % 9 == 8 || dice.Next(7) == 0) continue;
                    Vector2 a = at[i], b = at[i + next], off = ((a + b) / 2 - new Vector2(64, 128)) / new Vector2(60, 122);
                    float rest = 1.1f - off.LengthSquared();
                    if (rest <= 0) continue;
                    paint.Color = new(20, 20, 21, (byte)Math.Min(230, 420 * rest));
                    canvas.DrawLine(a.X, a.Y, b.X, b.Y, paint);
                }
            paint.Style = SKPaintStyle.Fill;
        }

        void Cloud(SKColor colour, int count, float strong)
        {
            for (int i = 0; i < count; i++)
            {
                // Thickest along the right side, as at the edge of a road.
                float x = Wide - MathF.Pow(dice.NextSingle(), 1.5f) * 104, y = 128 + 92 * MathF.Sin(Any(-1.57f, 1.57f)) * (0.4f + 0.6f * x / Wide);
                paint.Color = colour.WithAlpha((byte)(255 * strong * Any(0.5f, 1.5f)));
                canvas.DrawOval(x, y, Any(5, 15), Any(9, 30), paint);
            }
        }

        void Setts()
        {
            Fill(new(100, 95, 88));
            for (int row = 0; row < 29; row++)
                for (int i = -1; i < 15; i++)
                {
                    float tone = Any(0.82f, 1.1f);
                    paint.Color = new((byte)(158 * tone), (byte)(151 * tone), (byte)(140 * tone));
                    canvas.DrawRoundRect(i * 8.9f + row % 2 * 4.45f + 0.6f, row * 8.9f + 0.6f, 7.7f, 7.7f, 2, 2, paint);
                }
        }

        void Cover()
        {
            Disc(60, new(46, 46, 48)); Disc(52, new(22, 22, 23)); Disc(49, new(74, 72, 69));
            paint.Color = new(40, 39, 38);
            for (int y = 20; y < 110; y += 11)
                for (int x = 20; x < 110; x += 11)
                    if (MathF.Sqrt((x - 64) * (x - 64) + (y - 64) * (y - 64)) < 43) canvas.DrawRect(x - 3.4f, y - 3.4f, 6.8f, 6.8f, paint);
        }

        void Lid()
        {
            paint.Color = new(46, 46, 48); canvas.DrawRect(4, 4, 120, 120, paint);
            paint.Color = new(20, 20, 21); canvas.DrawRect(14, 14, 100, 100, paint);
            paint.Color = new(82, 79, 75); canvas.DrawRect(18, 18, 92, 92, paint);
            paint.Color = new(44, 42, 40);
            for (int y = 26; y < 106; y += 10) canvas.DrawRect(24, y, 80, 4, paint);
        }

        void Grate()
        {
            paint.Color = new(70, 68, 65); canvas.DrawRect(6, 6, 116, 116, paint);
            paint.Color = new(9, 9, 10);
            for (int y = 16; y < 112; y += 14) { canvas.DrawRoundRect(14, y, 46, 8, 4, 4, paint); canvas.DrawRoundRect(68, y, 46, 8, 4, 4, paint); }
        }

        void Disc(float radius, SKColor colour) { paint.Color = colour; canvas.DrawCircle(64, 64, radius, paint); }

        void Drips(int count, float least, float most)
        {
            for (int i = 0; i < count; i++)
            {
                float away = 44 * MathF.Sqrt(dice.NextSingle()), turn = Any(0, 6.3f), size = Any(least, most);
                for (int k = 0; k < 3; k++)
                {
                    paint.Color = new(16, 15, 16, 26);
                    canvas.DrawOval(64 + away * MathF.Cos(turn), 64 + away * MathF.Sin(turn), size * (1 + 0.3f * k), size * (0.8f + 0.3f * k), paint);
                }
            }
        }
    }
}
