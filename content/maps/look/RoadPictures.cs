using System.Numerics;
using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>What wheels, frost and painters leave on asphalt. The first row stands upright for whoever arrives, the others may lie either way. Before the setts one place is free.</summary>
public enum RoadPicture
{
    Thirty, Fifty, Seventy, Eighty, Bus, Bicycle, Slow, Field,
    Mended, Sealed, Skids, Leaves, Split, Setts = 14, Dust,
    Cover, Lid, Grate, Drips,
}

/// <summary>The lower part of the sheet with holes: two rows of upright pictures, half as wide as high, then one of squares.</summary>
static class RoadPictures
{
    public const int Height = 640;
    const int Wide = 128, Tall = 256, Upright = 16, SettsAcross = 8, SettsDown = 22;

    /// <summary>In points of the sheet, below where these pictures begin.</summary>
    public static Vector2 At(RoadPicture picture, float x, float y)
    {
        int number = (int)picture;
        // What is laid piece by piece ends before its border, which smaller versions of the sheet mix with the neighbour's.
        (float rimX, float rimY) = picture switch { RoadPicture.Setts => (0.5f / SettsAcross, 1f / SettsDown), RoadPicture.Field => (0.15f, 0.1f), _ => (0.02f, 0.01f) };
        (x, y) = (float.Lerp(rimX, 1 - rimX, x), float.Lerp(rimY, 1 - rimY, y));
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
        static readonly SKColor White = new(196, 194, 186), Tar = new(26, 26, 28);
        static readonly byte[] noise = Textures.Noise(Wide);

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
                case RoadPicture.Field: Fill(new(255, 255, 255, 225)); break;
                case RoadPicture.Mended: Mended(); break;
                case RoadPicture.Sealed: Seam(); break;
                case RoadPicture.Skids: Skids(); break;
                case RoadPicture.Leaves: Leaves(); break;
                case RoadPicture.Split: Crazed(); break;
                case RoadPicture.Dust: Dust(); break;
                case RoadPicture.Setts: Setts(); break;
                case RoadPicture.Cover: Cover(); break;
                case RoadPicture.Lid: Lid(); break;
                case RoadPicture.Grate: Grate(); break;
                case RoadPicture.Drips: Drips(); break;
            }
        }

        void Fill(SKColor colour) { paint.Color = colour; canvas.DrawRect(0, 0, Wide, Tall, paint); }

        /// <summary>Long letters, as one paints them for whoever sees them at a flat angle.</summary>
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
        }

        /// <summary>Point by point: how much of a colour lies there.</summary>
        void Points(int tall, Func<int, int, (SKColor Colour, float Cover)> at)
        {
            paint.IsAntialias = false;
            for (int y = 0; y < tall; y++)
                for (int x = 0; x < Wide; x++)
                {
                    var (colour, cover) = at(x, y);
                    if (cover <= 0.01f) continue;
                    paint.Color = colour.WithAlpha((byte)(255 * MathF.Min(cover, 1)));
                    canvas.DrawRect(x, y, 1, 1, paint);
                }
            paint.IsAntialias = true;
        }

        /// <summary>Between 0 and 1, the same on both sides: grains, then two soft fields.</summary>
        static float Noise(int x, int y, int field) => noise[((y & Wide - 1) * Wide + (x & Wide - 1)) * 4 + field] / 255f;

        /// <summary>Younger asphalt in an old road: wheels have worn its border away, and a little tar is left of the seam.</summary>
        void Mended() => Points(Tall, (x, y) =>
        {
            const float round = 10;
            Vector2 off = Vector2.Max(new Vector2(MathF.Abs(x - 63.5f), MathF.Abs(y - 127.5f)) - new Vector2(53 - round, 116 - round), default);
            float inside = round - off.Length() + 6 * (Noise(x, y, 1) - 0.5f) + 4 * (Noise(x, y, 0) - 0.5f), seam = MathF.Max(0, 1 - MathF.Abs(inside - 3) / 2.5f) * Draft.Smooth(3 * Noise(x / 2, y / 2, 2) - 1.2f);
            byte tone = (byte)(56 + 34 * Noise(x, y, 0));
            return (seam > 0.05f ? Tar : new(tone, tone, (byte)(tone + 2)), MathF.Max(0.36f * Draft.Smooth((inside + 2) / 8), 0.3f * seam));
        });

        /// <summary>Where two lengths of asphalt meet, tar keeps the water out: nearly straight, and worn at places.</summary>
        void Seam() => Points(Tall, (x, y) =>
        {
            float off = MathF.Abs(x - 63.5f - 5 * (Noise(40, y / 2, 1) - 0.5f)), worn = 0.55f + 0.45f * Draft.Smooth(3 * Noise(90, y / 2, 2) - 0.9f);
            return (Tar, 0.5f * Draft.Smooth((5.2f - off + 2 * (Noise(x, y, 0) - 0.5f)) / 2.4f) * worn * Draft.Smooth(MathF.Min(y, Tall - 1 - y) / 24f));
        });

        /// <summary>Asphalt that wheels have bent too often breaks into small plates, finest in the middle.</summary>
        void Crazed()
        {
            const int cell = 12;
            var seeds = new Vector2[Wide / cell + 2, Tall / cell + 2];
            for (int i = 0; i < seeds.GetLength(0); i++)
                for (int k = 0; k < seeds.GetLength(1); k++) seeds[i, k] = new((i - 1 + Any(0.1f, 0.9f)) * cell, (k - 1 + Any(0.1f, 0.9f)) * cell);
            Points(Tall, (x, y) =>
            {
                float first = float.MaxValue, second = float.MaxValue;
                for (int i = Math.Max(0, x / cell - 1); i <= Math.Min(seeds.GetLength(0) - 1, x / cell + 3); i++)
                    for (int k = Math.Max(0, y / cell - 1); k <= Math.Min(seeds.GetLength(1) - 1, y / cell + 3); k++)
                    {
                        float away = Vector2.Distance(seeds[i, k], new(x, y));
                        if (away < first) (first, second) = (away, first);
                        else if (away < second) second = away;
                    }
                float inside = 1 - new Vector2((x - 63.5f) / 58, (y - 127.5f) / 120).Length() + 0.5f * (Noise(x, y, 1) - 0.5f);
                return (Tar, Draft.Smooth(inside * 2.4f) * (0.1f + 0.36f * Draft.Smooth(1.5f - (second - first))));
            });
        }

        /// <summary>Two tracks of rubber, as narrow and sharp as tyres with their grooves leave them.</summary>
        void Skids() => Points(Tall, (x, y) =>
        {
            // It comes and goes so softly that one can't tell where. The outer wheel presses harder, and both swerve a little.
            float part = y / 255f, bend = 64 + 6 * MathF.Sin(4 * part) * part, off = MathF.Abs(MathF.Abs(x - bend) - 45), ends = MathF.Sin(MathF.PI * part);
            float strong = ends * ends * Draft.Smooth((2.5f + 4 * ends - off) / 2) * (x < bend ? 0.6f : 1);
            return (new(15, 15, 16), 0.36f * strong * (0.45f + 0.55f * Noise(x * 2, y, 0)));
        });

        void Leaves()
        {
            SKColor[] tones = [new(104, 72, 40), new(86, 58, 34), new(126, 86, 44), new(74, 56, 38), new(142, 104, 54), new(98, 88, 50)];
            for (int i = 0; i < 430; i++)
            {
                // Wind and wheels push them against the kerb, which is on the right; the heap runs out at both ends.
                float along = (dice.NextSingle() + dice.NextSingle() + dice.NextSingle()) / 3, thick = MathF.Sin(MathF.PI * along);
                float x = Wide - 2 - MathF.Pow(dice.NextSingle(), 3.2f) * (20 + 100 * thick), half = Any(2.2f, 4.6f);
                paint.Color = tones[dice.Next(tones.Length)];
                canvas.Save();
                canvas.Translate(x, 4 + 248 * along);
                canvas.RotateDegrees(Any(0, 360));
                using SKPathBuilder leaf = new();
                leaf.MoveTo(-half, 0);
                leaf.QuadTo(-half * 0.2f, -half * Any(0.5f, 1), half, 0);
                leaf.QuadTo(-half * 0.2f, half * Any(0.3f, 0.9f), -half, 0);
                using var outline = leaf.Detach();
                canvas.DrawPath(outline, paint);
                canvas.Restore();
            }
        }

        /// <summary>The wind heaps it up along the right side, as at the edge of a road.</summary>
        void Dust() => Points(Tall, (x, y) =>
        {
            float reach = 0.82f * MathF.Sqrt(MathF.Sin(MathF.PI * (y + 0.5f) / Tall)), away = 1 - x / (Wide - 1f);
            return (new(116, 105, 86), 0.5f * Draft.Smooth((reach - away) * 1.9f + 0.8f * (Noise(x, y / 2, 1) - 0.5f) - 0.12f) * (0.78f + 0.22f * Noise(x, y, 0)) * Draft.Smooth(MathF.Min(y, Tall - 1 - y) / 20f));
        });

        /// <summary>Hewn stones in straight rows, each half a stone further than the last. They go on beyond what is laid.</summary>
        void Setts()
        {
            const float wide = Wide / (float)SettsAcross, high = Tall / (float)SettsDown;
            Fill(new(116, 110, 102));
            for (int row = 0; row < SettsDown; row++)
                for (int i = -1; i < SettsAcross; i++)
                {
                    float tone = Any(0.90f, 1.06f);
                    paint.Color = new((byte)(156 * tone), (byte)(150 * tone), (byte)(141 * tone));
                    canvas.DrawRect((i + row % 2 * 0.5f) * wide + 0.5f, row * high + 0.5f, wide - 1, high - 1, paint);
                }
        }

        /// <summary>
        /// Worn cast iron in a ring of mortar, about as light as the road round it: darker it would be a hole, or the shadow of nothing. Its bars are few
        /// and wide, so that one still tells them from a car.
        /// </summary>
        void Cover()
        {
            Disc(61, new(92, 88, 82, 225)); Disc(50, new(40, 40, 41)); Disc(46, new(82, 78, 73)); Disc(37, new(44, 42, 41));
            canvas.Save();
            using SKPathBuilder plate = new();
            plate.AddCircle(64, 64, 37);
            using var inside = plate.Detach();
            canvas.ClipPath(inside);
            paint.Color = new(82, 78, 73);
            for (int i = -1; i < 2; i++) { canvas.DrawRect(58 + 25 * i, 20, 12, 88, paint); canvas.DrawRect(20, 58 + 25 * i, 88, 12, paint); }
            canvas.Restore();
        }

        void Lid()
        {
            paint.Color = new(92, 88, 82, 225); canvas.DrawRoundRect(4, 4, 120, 120, 5, 5, paint);
            paint.Color = new(40, 40, 41); canvas.DrawRect(14, 14, 100, 100, paint);
            paint.Color = new(80, 76, 71); canvas.DrawRect(20, 20, 41, 88, paint); canvas.DrawRect(67, 20, 41, 88, paint);
        }

        void Grate()
        {
            paint.Color = new(70, 68, 65); canvas.DrawRect(6, 6, 116, 116, paint);
            paint.Color = new(9, 9, 10);
            for (int y = 16; y < 112; y += 14) { canvas.DrawRoundRect(14, y, 46, 8, 4, 4, paint); canvas.DrawRoundRect(68, y, 46, 8, 4, 4, paint); }
        }

        void Disc(float radius, SKColor colour) { paint.Color = colour; canvas.DrawCircle(64, 64, radius, paint); }

        /// <summary>Small and many: one dark spot would be the shadow of nothing.</summary>
        void Drips()
        {
            for (int i = 0; i < 22; i++)
            {
                float away = 44 * MathF.Sqrt(dice.NextSingle()), turn = Any(0, 6.3f), size = Any(2, 6);
                for (int k = 0; k < 3; k++)
                {
                    paint.Color = new(16, 15, 16, 26);
                    canvas.DrawOval(64 + away * MathF.Cos(turn), 64 + away * MathF.Sin(turn), size * (1 + 0.3f * k), size * (0.8f + 0.3f * k), paint);
                }
            }
        }
    }
}
