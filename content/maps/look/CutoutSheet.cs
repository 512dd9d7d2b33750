using System.Numerics;
using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

public enum Cutout { Twigs, Frond, Railing, Needles, Cypress, Crown, Mesh, Reeds, Blossoms, Clipped, Bough, Plume, Bare, BareCrown, Leaves, Chalk }

/// <summary>Pictures with holes, four in a row: leaves, railings, wire.</summary>
static class CutoutSheet
{
    const int Side = 256, Across = 4, Down = 4, Height = Down * Side + RoadPictures.Height;

    /// <summary>Where a picture lies on the sheet; from (0, 0) at its upper left to (1, 1).</summary>
    public static Vector2 At(Cutout picture, float x, float y) =>
        // From afar the picture above would show over a crown of twigs.
        new(((int)picture % Across + Math.Clamp(x, 0.01f, 0.99f)) / Across, ((int)picture / Across + Math.Clamp(y, picture == Cutout.BareCrown ? 0.08f : 0.01f, 0.99f)) * Side / Height);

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
                case Cutout.Twigs: pen.Twigs(); break;
                case Cutout.Frond: pen.Frond(); break;
                case Cutout.Railing: pen.Railing(); break;
                case Cutout.Needles: pen.Needles(); break;
                case Cutout.Cypress: pen.Cypress(); break;
                case Cutout.Crown: pen.Crown(); break;
                case Cutout.Mesh: pen.Mesh(); break;
                case Cutout.Reeds: pen.Reeds(); break;
                case Cutout.Blossoms: pen.Blossoms(); break;
                case Cutout.Clipped: pen.Clipped(); break;
                case Cutout.Bough: pen.Bough(); break;
                case Cutout.Plume: pen.Plume(); break;
                case Cutout.Bare: pen.Bare(); break;
                case Cutout.BareCrown: pen.BareCrown(); break;
                case Cutout.Leaves: pen.Leaves(); break;
                case Cutout.Chalk: ChalkBoards.Write(canvas); break;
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
            if (rgba[i + 3] == 0 && rgba[i] + rgba[i + 1] + rgba[i + 2] == 0)
                // Between bare twigs it is as dark as they are.
                (rgba[i], rgba[i + 1], rgba[i + 2]) = i / 4 / width / Side == Down - 1 && i / 4 % width < 2 * Side ? ((byte)62, (byte)54, (byte)48) : ((byte)150, (byte)155, (byte)130);
        return rgba;
    }

    sealed class Pen(SKCanvas canvas, SKPaint paint, Random dice)
    {
        /// <summary>Ends of twigs, each with a handful of leaves, strewn without order: from one middle they would make a star.</summary>
        public void Twigs()
        {
            const int twigs = 50;
            for (int i = 0; i < twigs; i++)
            {
                float away = 94 * MathF.Sqrt((twigs - i - 0.5f) / twigs), way = i * 2.4f + 0.7f * dice.NextSingle(), turn = way + 2.2f * (dice.NextSingle() - 0.5f),
                    light = 0.86f + 0.3f * i / twigs;
                Vector2 foot = new(128 + away * MathF.Cos(way), 128 + away * MathF.Sin(way)), along = new(MathF.Cos(turn), MathF.Sin(turn));
                // The lower leaves lie in the shade of the upper ones.
                for (int k = 0; k < 14; k++)
                {
                    bool low = k < 7;
                    float side = k % 7 == 6 ? 0 : (k % 2 * 2 - 1) * (0.8f + 0.3f * dice.NextSingle()), reach = 5.5f * (k % 7 / 2) - 6;
                    Vector2 leaf = new(MathF.Cos(turn + side), MathF.Sin(turn + side)), at = foot + along * reach + leaf * (low ? 8 : 7);
                    Leaf(at, turn + side, low ? 9 : 8, low ? 5.2f : 3.2f, low ? light * 0.6f : light);
                }
            }
        }

        /// <summary>A tuft for eyes close by: ends of twigs with single leaves, each lit for itself, over others in their shade.</summary>
        public void Leaves()
        {
            const int twigs = 78;
            for (int i = 0; i < twigs; i++)
            {
                float share = (i + 0.5f) / twigs, away = 100 * MathF.Sqrt(1 - share), way = i * 2.4f + 0.7f * dice.NextSingle(), turn = way + 2.4f * (dice.NextSingle() - 0.5f), light = 0.66f + 0.3f * share;
                Vector2 foot = new(128 + away * MathF.Cos(way), 128 + away * MathF.Sin(way)), along = new(MathF.Cos(turn), MathF.Sin(turn));
                for (int k = 0; k < 11; k++)
                {
                    bool low = k < 5;
                    int on = low ? k : k - 5;
                    float side = on == 5 ? 0 : (on % 2 * 2 - 1) * (0.75f + 0.5f * dice.NextSingle()), size = (low ? 0.74f : 0.62f) * (0.86f + 0.28f * dice.NextSingle());
                    Vector2 leaf = new(MathF.Cos(turn + side), MathF.Sin(turn + side));
                    Blade(foot + along * (6f * (on / 2) - 6) + leaf * 8, turn + side, 25 * size, 6.4f * size, light * (low ? 0.5f : 0.84f + 0.28f * dice.NextSingle()));
                }
            }
        }

        /// <summary>One half of a leaf looks to the light.</summary>
        void Blade(Vector2 middle, float turn, float length, float half, float light)
        {
            canvas.Save();
            canvas.Translate(middle.X, middle.Y);
            canvas.RotateRadians(turn);
            float warm = 0.72f + 0.2f * dice.NextSingle();
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                float tone = MathF.Min(light * (side * MathF.Cos(turn) < 0 ? 1.08f : 0.86f), 1.02f);
                paint.Color = new((byte)(236 * tone), (byte)(246 * tone), (byte)(246 * warm * tone));
                using var build = new SKPathBuilder();
                build.MoveTo(-length / 2, 0);
                build.QuadTo(-0.28f * length, side * 1.6f * half, 0.1f * length, side * 0.86f * half);
                build.QuadTo(0.34f * length, side * 0.5f * half, length / 2, 0);
                using var blade = build.Detach();
                canvas.DrawPath(blade, paint);
            }
            byte rib = (byte)(255 * MathF.Min(light * 1.16f, 1));
            (paint.Color, paint.StrokeWidth) = (new(rib, rib, (byte)(0.8f * rib)), 1.1f);
            canvas.DrawLine(-length / 2 - 3, 0, 0.4f * length, 0, paint);
            canvas.Restore();
        }

        void Leaf(Vector2 at, float turn, float length, float width, float light)
        {
            float tone = MathF.Min(light * (0.72f + 0.28f * dice.NextSingle()), 1.04f);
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

        /// <summary>Twigs without leaves that grow from the middle of the lower edge.</summary>
        public void Bare()
        {
            for (int i = 0; i < 4; i++) Branch(new(128 + 3 * (i - 1.5f), 255), -MathF.PI / 2 + 0.5f * (i - 1.5f) + 0.1f * (dice.NextSingle() - 0.5f), 74 + 14 * dice.NextSingle(), 6.4f, 4);
        }

        /// <summary>A whole crown in winter; its trunk ends at the lower edge.</summary>
        public void BareCrown()
        {
            // Sky shows through it, the more the farther out.
            paint.Color = new(66, 58, 51);
            canvas.DrawRect(122, 214, 12, 42, paint);
            for (int i = 0; i < 5; i++) Branch(new(128, 238 - 12 * (i % 3)), -MathF.PI / 2 + 0.4f * (i - 2), 62 + 16 * dice.NextSingle(), 6.4f, 4);
        }

        /// <summary>Dark wood that bends up towards the light.</summary>
        void Branch(Vector2 foot, float turn, float length, float width, int forks)
        {
            float bend = -0.22f * MathF.Cos(turn);
            var knee = foot + 0.5f * length * new Vector2(MathF.Cos(turn), MathF.Sin(turn));
            turn += bend;
            Vector2 along = new(MathF.Cos(turn), MathF.Sin(turn)), tip = knee + 0.5f * length * along;
            // A crown is round.
            if (((tip - new Vector2(128, 140)) / new Vector2(122, 112)).LengthSquared() > 1) return;
            byte tone = (byte)(52 + dice.Next(30));
            (paint.StrokeCap, paint.StrokeWidth, paint.Color) = (SKStrokeCap.Round, width, new(tone, (byte)(tone * 0.88f), (byte)(tone * 0.78f)));
            canvas.DrawLine(foot.X, foot.Y, knee.X, knee.Y, paint);
            canvas.DrawLine(knee.X, knee.Y, tip.X, tip.Y, paint);
            paint.StrokeCap = SKStrokeCap.Butt;
            if (forks == 0) return;
            for (int i = 0; i < 3; i++)
            {
                float aside = i == 0 ? 0.4f * (dice.NextSingle() - 0.5f) : (i * 2 - 3) * (0.4f + 0.35f * dice.NextSingle()), from = i == 0 ? 1 : 0.5f + 0.45f * dice.NextSingle();
                Branch(Vector2.Lerp(knee, tip, 2 * from - 1), turn + aside, length * (0.62f + 0.16f * dice.NextSingle()), MathF.Max(forks > 1 ? 1.5f : 0.9f, 0.6f * width), forks - 1);
            }
        }

        /// <summary>Small tufts of needles, as umbrella pines have them.</summary>
        public void Needles()
        {
            const int tufts = 92;
            paint.StrokeWidth = 2.6f;
            for (int tuft = 0; tuft < tufts; tuft++)
            {
                float away = MathF.Sqrt((tufts - tuft - 0.5f) / tufts) * 108, turn = tuft * 2.4f + 0.5f * dice.NextSingle(), light = 0.55f + 0.45f * tuft / tufts;
                Vector2 heart = new(128 + away * MathF.Cos(turn), 128 + away * MathF.Sin(turn));
                // They point outwards and up, like a brush.
                for (int i = 0; i < 17; i++) Needle(heart, turn + 4.4f * (dice.NextSingle() - 0.5f), 12 + 9 * dice.NextSingle(), light * (i < 7 ? 0.55f : 1));
            }
        }

        void Needle(Vector2 foot, float way, float length, float light)
        {
            byte tone = (byte)(light * (170 + dice.Next(80)));
            paint.Color = new(tone, tone, (byte)(tone * 0.8f));
            canvas.DrawLine(foot.X, foot.Y, foot.X + length * MathF.Cos(way), foot.Y + length * MathF.Sin(way), paint);
        }

        /// <summary>A bough of a spruce from its foot at the top to its tip: twigs on both sides, light where they end, with gaps between them.</summary>
        public void Bough()
        {
            const float middle = 128, foot = 4, tip = 246;
            paint.StrokeWidth = 2.1f;
            for (int layer = 0; layer < 2; layer++)
                for (float y = foot + 6 * layer; y < tip; y += 12.5f)
                    foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                    {
                        float on = (y - foot) / (tip - foot), reach = 118 * MathF.Pow(MathF.Sin(MathF.PI * (0.13f + 0.82f * on)), 0.8f) * (0.74f + 0.3f * dice.NextSingle()) * (layer == 0 ? 1 : 0.8f), turn = 0.62f + 0.3f * on + 0.16f * dice.NextSingle();
                        Vector2 from = new(middle, y), along = new(side * MathF.Cos(turn), MathF.Sin(turn));
                        // It ends in a point.
                        reach = MathF.Min(reach, (250 - y) / (along.Y + 0.6f * MathF.Cos(turn)));
                        for (float s = 0; s < reach; s += 2.3f)
                        {
                            float t = s / reach, light = (layer == 0 ? 0.62f : 0.86f) * (0.62f + 0.5f * t * t);
                            foreach (int hand in (ReadOnlySpan<int>)[-1, 1])
                                Needle(from + along * s, MathF.Atan2(along.Y, along.X) + hand * (0.5f + 0.35f * dice.NextSingle()), 4 + (6 + 4 * dice.NextSingle()) * MathF.Min(1, 2.5f * (1 - t)), MathF.Min(light, 1));
                        }
                    }
            for (float y = foot; y < tip; y += 2)
                foreach (int hand in (ReadOnlySpan<int>)[-1, 1]) Needle(new(middle, y), MathF.PI / 2 + hand * (0.4f + 0.4f * dice.NextSingle()), 11, 0.7f + 0.28f * y / tip);
        }

        /// <summary>A palm leaf for eyes close by, with its foot at the top: slim leaflets that point towards its tip.</summary>
        public void Plume()
        {
            for (float y = 4; y < 236; y += 10.5f)
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                {
                    float reach = 122 * MathF.Sin(MathF.PI * (0.15f + 0.77f * y / 256)) * (0.9f + 0.1f * dice.NextSingle()), at = y + 3 * dice.NextSingle(), tip = MathF.Min(at + 0.42f * reach, 254);
                    byte tone = (byte)(160 + dice.Next(80));
                    paint.Color = new(tone, tone, (byte)(tone * 0.76f));
                    using var build = new SKPathBuilder();
                    build.MoveTo(128, at - 3.4f);
                    build.QuadTo(128 + side * reach * 0.55f, at + 0.06f * reach, 128 + side * reach, tip);
                    build.QuadTo(128 + side * reach * 0.5f, at + 0.06f * reach + 8.5f, 128, at + 3.4f);
                    using var leaflet = build.Detach();
                    canvas.DrawPath(leaflet, paint);
                }
            paint.Color = new(222, 210, 150);
            canvas.DrawRect(125, 0, 6, 250, paint);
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
