using System.Numerics;
using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

public enum Cutout { Twigs, Frond, Railing, Needles, Cypress, Crown, Mesh, Reeds, Blossoms, Clipped }

/// <summary>Pictures with holes, four in a row: leaves, railings, wire.</summary>
static class CutoutSheet
{
    const int Side = 256, Across = 4, Down = 3, Height = Down * Side + RoadPictures.Height;

    /// <summary>Where a picture lies on the sheet; from (0, 0) at its upper left to (1, 1).</summary>
    public static Vector2 At(Cutout picture, float x, float y) =>
        new(((int)picture % Across + Math.Clamp(x, 0.01f, 0.99f)) / Across, ((int)picture / Across + Math.Clamp(y, 0.01f, 0.99f)) * Side / Height);

    public static Vector2 At(RoadPicture picture, float x, float y) => (RoadPictures.At(picture, x, y) + new Vector2(0, Down * Side)) / new Vector2(Across * Side, Height);

    public static Pixels Paint()
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Across * Side, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var picture in Enum.GetValues<Cutout>())
        {
            int left = (int)picture % Across * Side, top = (int)picture / Across * Side;
            canvas.Save();
            canvas.ClipRect(new(left, top, left + Side, top + Side));
            canvas.Translate(left, top);
            var pen = new Pen(canvas, paint, new Random(5 + (int)picture));
            switch (picture)
            {
                case Cutout.Twigs: pen.Twigs(17, 6.8f, 3.3f); break;
                case Cutout.Frond: pen.Frond(); break;
                case Cutout.Railing: pen.Railing(); break;
                case Cutout.Needles: pen.Needles(); break;
                case Cutout.Cypress: pen.Cypress(); break;
                case Cutout.Crown: pen.Crown(); break;
                case Cutout.Mesh: pen.Mesh(); break;
                case Cutout.Reeds: pen.Reeds(); break;
                case Cutout.Blossoms: pen.Blossoms(); break;
                case Cutout.Clipped: pen.Clipped(); break;
            }
            canvas.Restore();
        }
        RoadPictures.Paint(canvas, Down * Side);
        canvas.Flush();
        return new(Spread(bitmap.Bytes, bitmap.Width, bitmap.Height), bitmap.Width, bitmap.Height);
    }

    /// <summary>Clear points take the colour of their neighbours, so that edges do not darken from afar.</summary>
    static byte[] Spread(byte[] rgba, int width, int height)
    {
        for (int pass = 0; pass < 4; pass++)
        {
            byte[] before = (byte[])rgba.Clone();
            for (int y = 1; y < height - 1; y++)
                for (int x = 1; x < width - 1; x++)
                {
                    int at = (y * width + x) * 4;
                    if (before[at + 3] > 0 || before[at] + before[at + 1] + before[at + 2] > 0) continue;
                    foreach (int step in (ReadOnlySpan<int>)[4, -4, width * 4, -width * 4])
                        if (before[at + step] + before[at + step + 1] + before[at + step + 2] > 0)
                        {
                            before.AsSpan(at + step, 3).CopyTo(rgba.AsSpan(at));
                            break;
                        }
                }
        }
        for (int i = 0; i < rgba.Length; i += 4)
            if (rgba[i + 3] == 0 && rgba[i] + rgba[i + 1] + rgba[i + 2] == 0) (rgba[i], rgba[i + 1], rgba[i + 2]) = (150, 155, 130);
        return rgba;
    }

    sealed class Pen(SKCanvas canvas, SKPaint paint, Random dice)
    {
        /// <summary>Twigs that grow from the middle outwards, with leaves on both sides and air between them.</summary>
        public void Twigs(int twigs, float length, float width)
        {
            for (int i = 0; i < twigs * 2; i++)
            {
                float turn = (i + 0.6f * dice.NextSingle()) * MathF.Tau / twigs, reach = (i < twigs ? 74 : 40) + 38 * dice.NextSingle();
                Vector2 way = new(MathF.Cos(turn), MathF.Sin(turn)), side = new(-way.Y, way.X);
                for (float s = 5; s < reach; s += 5.6f)
                    foreach (int hand in (ReadOnlySpan<int>)[-1, 1])
                    {
                        var at = new Vector2(128) + way * s + side * hand * (4 + 3 * dice.NextSingle());
                        Leaf(at, turn + hand * (0.5f + 0.5f * dice.NextSingle()), length * (0.85f + 0.4f * dice.NextSingle()), width,
                            0.55f + 0.45f * s / reach);
                    }
                Leaf(new Vector2(128) + way * (reach + 4), turn, length, width, 1);
            }
        }

        void Leaf(Vector2 at, float turn, float length, float width, float light)
        {
            float tone = light * (0.72f + 0.28f * dice.NextSingle());
            paint.Color = new((byte)(235 * tone), (byte)(240 * tone), (byte)(200 * tone));
            canvas.Save();
            canvas.Translate(at.X, at.Y);
            canvas.RotateRadians(turn);
            canvas.DrawOval(0, 0, length, width, paint);
            canvas.Restore();
        }

        /// <summary>A palm leaf with its foot at the top, in the left half: wider, its leaflets would melt into one blade a few steps away.</summary>
        public void Frond()
        {
            const float middle = 64;
            for (float y = 0; y < 232; y += 11)
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                {
                    float reach = 62 * MathF.Sin(MathF.PI * (0.14f + 0.8f * y / 256)) * (0.84f + 0.16f * dice.NextSingle()), at = y + 5 * dice.NextSingle(), tip = at + 22 + 6 * dice.NextSingle();
                    byte tone = (byte)(165 + dice.Next(75));
                    paint.Color = new(tone, tone, (byte)(tone * 0.78f));
                    using var build = new SKPathBuilder();
                    build.MoveTo(middle, at - 4);
                    build.QuadTo(middle + side * reach * 0.6f, at + 3, middle + side * reach, tip);
                    build.QuadTo(middle + side * reach * 0.5f, at + 14, middle, at + 5);
                    using var leaflet = build.Detach();
                    canvas.DrawPath(leaflet, paint);
                }
            paint.Color = new(214, 206, 150);
            canvas.DrawRect(middle - 3, 0, 5, 246, paint);
        }

        public void Railing()
        {
            paint.Color = SKColors.White;
            for (int x = 0; x < 256; x += 16) canvas.DrawRect(x + 4, 0, 7, 256, paint);
            canvas.DrawRect(0, 0, 256, 22, paint);
            canvas.DrawRect(0, 226, 256, 14, paint);
        }

        /// <summary>Tufts of long needles that stand up from flat twigs, as umbrella pines have them.</summary>
        public void Needles()
        {
            paint.StrokeWidth = 2.4f;
            for (int tuft = 0; tuft < 46; tuft++)
            {
                float away = MathF.Sqrt(dice.NextSingle()) * 96, turn = dice.NextSingle() * MathF.Tau;
                Vector2 heart = new(128 + away * MathF.Cos(turn), 128 + away * MathF.Sin(turn));
                float light = 0.62f + 0.38f * dice.NextSingle();
                for (int i = 0; i < 26; i++)
                {
                    float way = dice.NextSingle() * MathF.Tau, reach = 15 + 13 * dice.NextSingle();
                    byte tone = (byte)(light * (170 + dice.Next(80)));
                    paint.Color = new(tone, tone, (byte)(tone * 0.8f));
                    canvas.DrawLine(heart.X, heart.Y, heart.X + reach * MathF.Cos(way), heart.Y + reach * MathF.Sin(way), paint);
                }
            }
        }

        /// <summary>A flame of small upright sprays.</summary>
        public void Cypress()
        {
            for (int i = 0; i < 900; i++)
            {
                float y = MathF.Sqrt(dice.NextSingle()), half = 108 * MathF.Pow(y, 0.7f) * MathF.Sqrt(1 - MathF.Pow(y, 5)),
                    x = (dice.NextSingle() * 2 - 1) * half;
                Leaf(new(128 + x, 6 + y * 240), -MathF.PI / 2 + x / 260, 11, 3.6f, 0.55f + 0.45f * dice.NextSingle());
            }
        }

        /// <summary>A whole crown as seen from afar: balls of leaves, light above and dark below.</summary>
        public void Crown()
        {
            for (int ball = 0; ball < 15; ball++)
            {
                float turn = ball * 2.4f, away = ball == 0 ? 0 : 22 + 44 * MathF.Sqrt(ball / 15f);
                Vector2 heart = new(128 + 1.05f * away * MathF.Cos(turn), 128 + 0.92f * away * MathF.Sin(turn));
                for (int i = 0; i < 90; i++)
                {
                    float out_ = MathF.Sqrt(dice.NextSingle()) * 41, way = dice.NextSingle() * MathF.Tau;
                    var at = heart + out_ * new Vector2(MathF.Cos(way), MathF.Sin(way));
                    Leaf(at, dice.NextSingle() * 6, 6.5f, 3.8f, Math.Clamp(0.92f - (at.Y - 110) / 330 - (at.Y - heart.Y) / 150, 0.35f, 1));
                }
            }
        }

        public void Mesh()
        {
            paint.StrokeWidth = 3;
            paint.Color = new(225, 228, 228);
            for (int x = -256; x < 256; x += 16)
            {
                canvas.DrawLine(x, 0, x + 256, 256, paint);
                canvas.DrawLine(x + 256, 0, x, 256, paint);
            }
            canvas.DrawRect(0, 0, 256, 8, paint);
            canvas.DrawRect(0, 248, 256, 8, paint);
        }

        /// <summary>White flowers of five petals, so close that they are one colour from afar; copies give it.</summary>
        public void Blossoms()
        {
            for (int i = 0; i < 27; i++)
            {
                float away = 98 * MathF.Sqrt((i + 0.5f) / 27), way = i * 2.4f, turn = 6 * dice.NextSingle(), size = 0.85f + 0.3f * dice.NextSingle(),
                    light = 0.66f + 0.26f * dice.NextSingle();
                Vector2 heart = new(128 + away * MathF.Cos(way), 128 + away * MathF.Sin(way));
                for (int petal = 0; petal < 5; petal++, turn += MathF.Tau / 5)
                {
                    byte tone = (byte)(255 * light * (0.86f + 0.14f * (petal % 2)));
                    paint.Color = new(tone, tone, tone);
                    canvas.Save();
                    canvas.Translate(heart.X, heart.Y);
                    canvas.RotateRadians(turn);
                    canvas.DrawOval(10 * size, 0, 9.5f * size, 7 * size, paint);
                    canvas.Restore();
                }
                paint.Color = new(150, 130, 60);
                canvas.DrawCircle(heart.X, heart.Y, 3.4f * size, paint);
            }
        }

        /// <summary>A hedge: closed below, and ragged at its upper edge. Its left side fits its right one.</summary>
        public void Clipped()
        {
            const int layers = 4, leaves = 620;
            for (int layer = 0; layer < layers; layer++)
                for (int i = 0; i < leaves; i++)
                {
                    float x = 256 * dice.NextSingle(), crest = 30 + 12 * MathF.Sin(x * MathF.Tau / 128) + 9 * MathF.Sin(x * MathF.Tau * 3 / 256 + 1), y = crest + 14 * dice.NextSingle() + (262 - crest) * dice.NextSingle();
                    float turn = 6 * dice.NextSingle(), light = 0.3f + 0.62f * (layer + dice.NextSingle()) / layers;
                    foreach (int side in (ReadOnlySpan<int>)[-256, 0, 256]) Leaf(new(x + side, y), turn, 8.5f, 4.6f, light);
                }
        }

        /// <summary>Blades of grass that grow from the lower edge.</summary>
        public void Reeds()
        {
            for (int i = 0; i < 95; i++)
            {
                float foot = 14 + 228 * dice.NextSingle(), lean = (dice.NextSingle() - 0.5f) * 110,
                    tall = 80 + 175 * dice.NextSingle() * dice.NextSingle();
                using var build = new SKPathBuilder();
                build.MoveTo(foot - 2, 256);
                build.QuadTo(foot - 1, 256 - tall * 0.6f, foot + lean, 256 - tall);
                build.QuadTo(foot + 3, 256 - tall * 0.5f, foot + 2.5f, 256);
                using var blade = build.Detach();
                byte tone = (byte)(140 + dice.Next(110));
                paint.Color = new(tone, tone, (byte)(tone * 0.7f));
                canvas.DrawPath(blade, paint);
            }
        }
    }
}
