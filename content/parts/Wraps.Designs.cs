using SkiaSharp;

namespace Quarv.Content;

static partial class Wraps
{
    /// <summary>By number. Where a design leaves the body open, its paint is seen.</summary>
    static readonly Action<Foil>[] designs =
    [
        Arrow, GreatWave, foil => Rally(foil, 0x1B3F94, 0xE23A2E, "8"), Chevrons, foil => Squares(foil, [0x24272C, 0x3C4148, 0x5B626B, 0x8B939C], 0.055f, 3),
        Seventies, foil => { Ground(foil, 0x14241F); Contours(foil, 0x7FD6A8, 0.9f, 2); }, Comic, foil => Halves(foil, 0x141619, 0xF2542D),
        Brush, foil => { Ground(foil, 0x0F1216); Honeycomb(foil, [0x1A4FA0, 0x27A6E5, 0xB8F0FF], 0.085f); },
        foil => Facets(foil, [0x0B2A6B, 0x1478C9, 0x6AD6E8], 0.21f, 4), foil => Stripes(foil, 0xF4F1EA, 0x14161A, 0.135f, 0.036f, 0),
        foil => Camouflage(foil, 0x5B6B3A, [0x2F3B22, 0x8A7B4F, 0x1C2118], 0.15f, 7), PolkaDots, Galaxy, Blossoms, Squared,
        Lightning, foil => Camouflage(foil, 0xD9B98A, [0xB98B57, 0xEFDDB8, 0x8A6238], 0.17f, 3), foil => Endurance(foil, "24"), GridSun,
        foil => Stripes(foil, 0xF08A1D, 0x17120E, 0.20f, 0.045f, 0.55f), foil => Squares(foil, [0xF4F7FA, 0xD3DDE6, 0xA5B6C6, 0x7C8FA3], 0.075f, 8),
        foil => Swoosh(foil, "7"), Circuit, Drips, Koi, Palms, Shapes80, Aurora, foil => Spots(foil, 0xE9B864, 0xC98A34, 0x1B130C, 0.15f),
        foil => Scales(foil, [0x0E5A44, 0x2FC08A, 0xE9D36B], 0x06231B, 0.12f),
        foil => Tartan(foil, 0xA3182B, [(0x0E2A20, 0, 0.22f), (0x0E2A20, 0.5f, 0.22f), (0xF2D16B, 0.33f, 0.03f), (0xFFFFFF, 0.84f, 0.025f)], 0.34f),
        Mountains, foil => { Ground(foil, 0xFFD23F); Dots(foil, 0xF0442E, 0.075f, at => 1.15f - at * 1.1f); }, BlueFire, Wings,
        foil => Halves(foil, 0xF4F1EA, 0x1C5D99), Cracks, foil => Panes(foil, [0xE23A2E, 0xF5B90A, 0x1C7ED6, 0x2B9E5B, 0x8E44AD, 0xF2F2EE], 0x101216, 0.19f, 6),
        foil => Scales(foil, [0x12324A, 0x1F5F8B, 0x3A8FB7], 0xF4F1EA, 0.20f, 4), Skyline, Dazzle, Mud, Marble, InkSplash, Patchwork, Rainbow, Gold,
    ];

    static void Arrow(Foil foil)
    {
        Sides(foil, 0xF2F2EE, "M30 30L250 30L330 62L460 78L460 100L300 88L190 58L20 52z");
        Sides(foil, 0xD8262B, "M60 30L270 30L345 56L460 66L460 74L330 64L240 40L60 38z");
        Sides(foil, 0x14161A, "M120 88L200 88L232 74L152 74zM206 88L222 88L254 74L238 74zM228 88L236 88L268 74L260 74z");
        Top(foil, 0xF2F2EE, "M0 0L0 22L170 34L460 20L460 0z");
        Top(foil, 0xD8262B, "M0 0L0 9L170 16L460 8L460 0z");
        Ends(foil, 0xF2F2EE, "M0 40L24 40L24 140L0 140z");
        Ends(foil, 0xD8262B, "M0 40L10 40L10 140L0 140z");
    }

    /// <summary>As on old woodcuts from beyond the sea.</summary>
    static void GreatWave(Foil foil)
    {
        foil.Fade(0xEBDDBE, 0xD8C49A);
        void Sea(SKCanvas canvas, float y, uint colour, float wide, float high, float from)
        {
            for (float x = from; x < 5; x += wide)
            {
                canvas.Save();
                canvas.Translate(x, y);
                canvas.Scale(wide / 1.2f, high);
                Path(canvas, colour, "M0 -60L0 12C18 40 50 66 86 56C70 54 62 42 66 30C74 10 100 4 122 12L122 -60z");
                Path(canvas, 0xF6F2E6, "M14 30C34 54 62 66 90 57C96 60 100 56 96 51C90 52 88 48 91 44C84 47 80 43 82 38C76 42 72 38 73 33C70 40 60 44 50 42C36 40 24 34 14 30z");
                Path(canvas, 0xF6F2E6, "M8 4C30 24 50 30 64 24M6 -8C36 12 62 16 84 4", 0.8f, 2.4f);
                canvas.Restore();
            }
        }
        foil.Sides(canvas =>
        {
            canvas.DrawCircle(3.55f, 0.92f, 0.17f, Foil.Ink(0xD2452E));
            Sea(canvas, 0.58f, 0x6C9BB0, 0.84f, 0.52f, -0.3f);
            Sea(canvas, 0.42f, 0x2C6287, 1.24f, 0.72f, -0.7f);
            Sea(canvas, 0.16f, 0x143A5C, 0.96f, 0.54f, -0.2f);
        });
        foil.Top(canvas =>
        {
            canvas.DrawCircle(2.1f, 0, 0.34f, Foil.Ink(0xD2452E));
            canvas.Translate(0, -0.94f);
            Sea(canvas, 0, 0x2C6287, 1.24f, 0.5f, -0.4f);
            canvas.Translate(0, 1.88f);
            canvas.Scale(1, -1);
            Sea(canvas, 0, 0x2C6287, 1.24f, 0.5f, -0.1f);
        });
        foil.Ends(canvas => { canvas.Translate(-1.4f, 0); Sea(canvas, 0.5f, 0x143A5C, 0.9f, 0.4f, 0); });
    }

    static void Rally(Foil foil, uint first, uint second, string number)
    {
        Ground(foil, 0xF4F4F0);
        Sides(foil, first, "M0 20L460 20L460 46L260 46L0 34z");
        Sides(foil, second, "M0 38L256 50L460 50L460 57L250 57L0 44z");
        Sides(foil, first, "M300 57L460 57L460 140L392 140z", 0.95f);
        Top(foil, first, "M0 30L460 52L460 100L0 100z");
        Top(foil, second, "M0 24L460 45L460 51L0 29z");
        Ends(foil, first, "M0 20L94 20L94 58L0 46z");
        Number(foil, number, 0xF5C518, 0x14161A);
    }

    static void Chevrons(Foil foil)
    {
        for (int i = 0; i < 9; i++)
        {
            uint colour = Of([0xF5B90A, 0xF0642D, 0xC2185B], i / 8f);
            float x = 250 + i * 24, w = 13 + i * 0.9f;
            Sides(foil, colour, FormattableString.Invariant($"M{x} 20L{x - 34} 62L{x} 104L{x + w} 104L{x + w - 34} 62L{x + w} 20z"));
            Top(foil, colour, FormattableString.Invariant($"M{x - 40} 0L{x} 94L{x + w} 94L{x + w - 40} 0z"));
        }
        Ends(foil, 0xC2185B, "M0 30L60 62L60 76L0 44zM0 56L60 88L60 102L0 70z");
    }

    static void Seventies(Foil foil)
    {
        uint[] bands = [0x5B2A1E, 0xC8452B, 0xEE8A2B, 0xF6C560];
        for (int i = 0; i < bands.Length; i++)
        {
            float y = 40 + i * 8;
            Sides(foil, bands[i], FormattableString.Invariant($"M0 {y}L200 {y}C280 {y} 290 {y + 30} 360 {y + 30}L460 {y + 30}L460 {y + 37}L360 {y + 37}C284 {y + 37} 276 {y + 7} 200 {y + 7}L0 {y + 7}z"));
            Top(foil, bands[i], FormattableString.Invariant($"M0 {14 + i * 8}L460 {14 + i * 8}L460 {21 + i * 8}L0 {21 + i * 8}z"));
        }
        Ends(foil, bands[1], "M14 20L21 20L21 140L14 140z");
        Ends(foil, bands[2], "M22 20L29 20L29 140L22 140z");
    }

    static void Comic(Foil foil)
    {
        Ground(foil, 0x1C7ED6);
        Dots(foil, 0x0F5CA8, 0.06f, at => 0.35f + at * 0.7f);
        const string burst = "M0 -36L13 -14L34 -28L27 -5L54 0L28 9L38 33L13 16L0 40L-12 17L-36 32L-27 8L-54 2L-28 -6L-36 -28L-13 -14z";
        void Bang(SKCanvas canvas, float x, float y, float size)
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.Scale(size * 1.14f);
            Path(canvas, 0x14161A, burst);
            canvas.Scale(0.87f);
            Path(canvas, 0xFFD23F, burst);
            canvas.Scale(0.66f);
            Path(canvas, 0xF0442E, burst);
            canvas.Restore();
        }
        foil.Sides(canvas => { Bang(canvas, 2.2f, 0.62f, 1.15f); Bang(canvas, 4.1f, 0.84f, 0.5f); });
        foil.Word("ZOOM", 2.2f, 0.53f, 0.3f, 0xFFFFFF);
        foil.Top(canvas => { Bang(canvas, 0.65f, 0, 1.05f); Bang(canvas, 2.3f, 0.2f, 0.9f); });
    }

    /// <summary>Two colours that meet in a slant.</summary>
    static void Halves(Foil foil, uint front, uint back)
    {
        Ground(foil, front);
        Sides(foil, back, "M182 0L262 140L470 140L470 0z");
        Top(foil, back, "M215 0L262 96L470 96L470 0z");
        Sides(foil, 0xFFFFFF, "M172 0L252 140L257 140L177 0z", 0.9f);
        Top(foil, 0xFFFFFF, "M205 0L252 96L257 96L210 0z", 0.9f);
        foil.Ends(canvas => canvas.DrawPaint(Foil.Ink(back)));
        foil.Ends(canvas => canvas.DrawPaint(Foil.Ink(front)), frontOnly: true);
    }

    static void Brush(Foil foil)
    {
        void Strokes(SKCanvas canvas, float wide, float high, float lean)
        {
            Random dice = new(9);
            for (int hair = 0; hair < 90; hair++)
            {
                float y = high * (0.18f + 0.6f * hair / 90), from = wide * (0.06f + 0.14f * dice.NextSingle()), to = wide * (0.66f + 0.3f * dice.NextSingle());
                using var ink = Foil.Ink(hair % 11 == 3 ? 0xF2F2EEu : Of([0xE2335C, 0xF0642D], hair / 90f), 0.92f);
                (ink.Style, ink.StrokeWidth, ink.StrokeCap) = (SKPaintStyle.Stroke, high * 0.012f, SKStrokeCap.Round);
                using SKPathBuilder path = new();
                path.MoveTo(from, y);
                path.CubicTo(wide * 0.3f, y - high * 0.1f, wide * 0.55f, y + high * 0.16f, to, y + high * lean);
                using var shape = path.Detach();
                canvas.DrawPath(shape, ink);
            }
        }
        foil.Sides(canvas => Strokes(canvas, foil.Length, foil.Height * 0.85f, 0.12f));
        foil.Top(canvas => { canvas.Translate(0, -foil.Width * 0.4f); Strokes(canvas, foil.Length, foil.Width * 0.75f, 0); });
    }

    static void PolkaDots(Foil foil)
    {
        Ground(foil, 0xF7F3E8);
        Dots(foil, 0xD8262B, 0.26f, _ => 0.5f);
    }

    static void Galaxy(Foil foil)
    {
        foil.Fade(0x0B0A22, 0x1B0F36);
        Clouds(foil, [0x7B2FF2, 0xE0349A, 0x2C8DF0], 0.5f, 3);
        Clouds(foil, [0xFFB3DA, 0x9BE2FF], 0.28f, 8);
        Stars(foil, 60, 5);
    }

    static void Blossoms(Foil foil)
    {
        foil.Fade(0x141C3A, 0x232C55);
        void Branch(SKCanvas canvas, string path, (float X, float Y, float R)[] flowers)
        {
            Path(canvas, 0x5A3A34, path, 1, 3.4f);
            foreach (var (x, y, r) in flowers)
                for (int petal = 0; petal < 5; petal++)
                {
                    var (sin, cos) = MathF.SinCos(petal * MathF.Tau / 5 + x);
                    canvas.DrawCircle((x + cos * r * 0.72f) / 100, (y + sin * r * 0.72f) / 100, r * 0.56f / 100, Foil.Ink(petal % 2 == 0 ? 0xF7B6CBu : 0xFAD3DFu));
                    if (petal == 4) canvas.DrawCircle(x / 100, y / 100, r * 0.28f / 100, Foil.Ink(0xE2557F));
                }
        }
        (float, float, float)[] Flowers(int seed, float x, float y, float wide, float high, int many)
        {
            Random dice = new(seed);
            return [.. Enumerable.Range(0, many).Select(_ => (x + dice.NextSingle() * wide, y + dice.NextSingle() * high, 2.6f + 4.2f * dice.NextSingle()))];
        }
        foil.Sides(canvas => Branch(canvas, "M460 96C380 92 330 70 250 66C200 64 150 46 96 50M330 76C300 92 270 92 240 100M250 66C220 50 210 36 180 30M390 90C380 60 350 50 330 36",
            [.. Flowers(3, 150, 40, 190, 46, 30), .. Flowers(6, 300, 34, 130, 58, 22), .. Flowers(9, 20, 24, 420, 70, 14)]));
        foil.Top(canvas => Branch(canvas, "M460 -70C380 -50 330 -20 250 -10C180 0 120 20 60 16M300 -14C290 20 260 40 230 60M190 0C170 -30 150 -50 110 -56",
            [.. Flowers(4, 60, -60, 340, 120, 46), .. Flowers(8, 10, -80, 440, 160, 16)]));
    }

    static void Squared(Foil foil)
    {
        void Checks(SKCanvas canvas, float x, float y, int columns, int rows, float size)
        {
            for (int i = 0; i < columns; i++)
                for (int k = 0; k < rows; k++) canvas.DrawRect(x + i * size, y + k * size, size, size, Foil.Ink((i + k) % 2 == 0 ? 0x14161Au : 0xF4F4F0));
        }
        foil.Sides(canvas => Checks(canvas, 0, 0.24f, 62, 3, 0.075f));
        foil.Top(canvas => Checks(canvas, 1.5f, -0.9f, 17, 18, 0.1f));
        foil.Ends(canvas => Checks(canvas, -0.94f, 0.24f, 26, 3, 0.075f));
    }

    static void Lightning(Foil foil)
    {
        foil.Fade(0x101828, 0x1F3357);
        void Bolt(SKCanvas canvas, SKPoint from, SKPoint to, float wide, int deep, Random dice)
        {
            List<SKPoint> way = [from];
            for (int i = 1; i < 9; i++)
                way.Add(new(float.Lerp(from.X, to.X, i / 9f) + (dice.NextSingle() - 0.5f) * 0.16f, float.Lerp(from.Y, to.Y, i / 9f) + (dice.NextSingle() - 0.5f) * 0.16f));
            way.Add(to);
            foreach (var (colour, cover, share) in ((uint, float, float)[])[(0x2C8DF0, 0.28f, 5f), (0x7CC8FF, 0.6f, 2.2f), (0xFFFFFF, 1, 1)])
            {
                using var ink = Foil.Ink(colour, cover);
                (ink.Style, ink.StrokeWidth, ink.StrokeCap, ink.StrokeJoin) = (SKPaintStyle.Stroke, wide * share, SKStrokeCap.Round, SKStrokeJoin.Miter);
                for (int i = 0; i + 1 < way.Count; i++) canvas.DrawLine(way[i], way[i + 1], ink);
            }
            if (deep == 0) return;
            for (int i = 2; i < 9; i += 3)
                Bolt(canvas, way[i], new(way[i].X + (to.X - from.X) * 0.3f, way[i].Y + (dice.NextSingle() - 0.5f) * 0.9f), wide * 0.55f, deep - 1, dice);
        }
        foil.Sides(canvas => { Random dice = new(5); Bolt(canvas, new(0.1f, 0.5f), new(4.5f, 0.82f), 0.013f, 2, dice); Bolt(canvas, new(0.6f, 0.36f), new(3.9f, 0.4f), 0.008f, 1, dice); });
        foil.Top(canvas => { Random dice = new(8); Bolt(canvas, new(0, 0.2f), new(4.6f, -0.2f), 0.016f, 2, dice); Bolt(canvas, new(0.2f, -0.5f), new(4.2f, 0.5f), 0.009f, 1, dice); });
    }

    static void Endurance(Foil foil, string number)
    {
        Ground(foil, 0x123C73);
        Sides(foil, 0xF28A1E, "M0 26L460 26L460 52L330 52L250 40L0 40z");
        Sides(foil, 0xF4F4F0, "M0 41L248 41L328 53L460 53L460 57L326 57L246 45L0 45z");
        Top(foil, 0xF28A1E, "M0 0L0 30L460 30L460 0z");
        Top(foil, 0xF4F4F0, "M0 30L460 30L460 34L0 34z");
        Ends(foil, 0xF28A1E, "M0 20L30 20L30 140L0 140z");
        Number(foil, number, 0xF4F4F0, 0x123C73);
    }

    static void GridSun(Foil foil)
    {
        foil.Fade(0x2A0F4E, 0x0C0720);
        void Sun(SKCanvas canvas, float x, float y, float r)
        {
            using var ink = Foil.Ink(0xFFD23F);
            ink.Shader = SKShader.CreateLinearGradient(new(0, y + r), new(0, y - r), [Foil.Ink(0xFFE15A).Color, Foil.Ink(0xFF2E88).Color], SKShaderTileMode.Clamp);
            canvas.DrawCircle(x, y, r, ink);
            for (int i = 0; i < 5; i++) canvas.DrawRect(x - r, y - r * (0.15f + i * 0.19f), r * 2, r * (0.035f + i * 0.018f), Foil.Ink(0x1B0C38));
        }
        void Grid(SKCanvas canvas, float low, float high, float wide)
        {
            using var line = Foil.Ink(0x27E0F2);
            (line.Style, line.StrokeWidth) = (SKPaintStyle.Stroke, 0.009f);
            for (int i = 0; i <= 8; i++) canvas.DrawLine(0, high - (high - low) * i * i / 64, wide, high - (high - low) * i * i / 64, line);
            for (int i = -16; i <= 16; i++) canvas.DrawLine(wide / 2 + i * 0.1f, high, wide / 2 + i * 0.42f, low, line);
        }
        foil.Sides(canvas => { Sun(canvas, 2.3f, 0.72f, 0.26f); canvas.DrawRect(0, 0, 5, 0.5f, Foil.Ink(0x120930)); Grid(canvas, 0.14f, 0.5f, foil.Length); });
        foil.Top(canvas =>
        {
            canvas.Translate(0.72f, 0);
            canvas.RotateDegrees(-90);
            Sun(canvas, 0, 0, 0.46f);
        });
        Stars(foil, 8, 3);
    }

    static void Swoosh(Foil foil, string number)
    {
        Sides(foil, 0x14161A, "M0 22C120 20 190 26 262 52C330 76 400 92 460 94L460 20L0 20z");
        Sides(foil, 0xC6F135, "M0 26C120 24 188 31 258 57C326 81 398 98 460 100L460 94C400 92 330 76 262 52C190 26 120 20 0 22z");
        Top(foil, 0x14161A, "M0 0L0 26C100 34 180 12 260 12C340 12 400 40 460 50L460 0z");
        Top(foil, 0xC6F135, "M0 26L0 32C100 40 180 18 260 18C340 18 400 46 460 56L460 50C400 40 340 12 260 12C180 12 100 34 0 26z");
        Ends(foil, 0x14161A, "M0 20L94 20L94 50L0 62z");
        Number(foil, number, 0xC6F135, 0x14161A, 2.2f, 0.7f);
    }

    static void Circuit(Foil foil)
    {
        Ground(foil, 0x08251C);
        foil.Everywhere((canvas, wide, high) =>
        {
            Random dice = new(12);
            using var line = Foil.Ink(0x2FE08F);
            (line.Style, line.StrokeWidth, line.StrokeCap, line.StrokeJoin) = (SKPaintStyle.Stroke, 0.011f, SKStrokeCap.Round, SKStrokeJoin.Round);
            for (int i = 0; i < wide * high * 13; i++)
            {
                float x = dice.NextSingle() * wide, y = MathF.Round(dice.NextSingle() * high / 0.06f) * 0.06f, a = 0.2f + 0.5f * dice.NextSingle(), up = (dice.Next(5) - 2) * 0.06f;
                using SKPathBuilder way = new();
                way.MoveTo(x, y);
                way.LineTo(x + a, y);
                way.LineTo(x + a + MathF.Abs(up), y + up);
                way.LineTo(x + a * 1.8f, y + up);
                using var shape = way.Detach();
                canvas.DrawPath(shape, line);
                canvas.DrawCircle(x, y, 0.02f, Foil.Ink(0xF2D16B));
                canvas.DrawCircle(x + a * 1.8f, y + up, 0.02f, Foil.Ink(0xF2D16B));
            }
            for (int i = 0; i < wide * high * 1.2f; i++)
            {
                float x = dice.NextSingle() * wide, y = dice.NextSingle() * high;
                canvas.DrawRoundRect(x, y, 0.22f, 0.15f, 0.015f, 0.015f, Foil.Ink(0x101613));
                for (int pin = 0; pin < 6; pin++)
                    foreach (float side in (ReadOnlySpan<float>)[-0.022f, 0.15f]) canvas.DrawRect(x + 0.018f + pin * 0.034f, y + side, 0.014f, 0.022f, Foil.Ink(0xC9CDD2));
            }
        });
    }

    /// <summary>Paint that runs down from the shoulder.</summary>
    static void Drips(Foil foil)
    {
        foreach (var (colour, low) in ((uint, float)[])[(0x27C4D9, 0.30f), (0xFF3D7F, 0.46f), (0xFFD23F, 0.62f)])
        {
            foil.Sides(canvas =>
            {
                canvas.DrawRect(0, low + 0.22f, 5, 1.5f, Foil.Ink(colour));
                for (int i = 0; i < 34; i++)
                {
                    float x = i * 0.14f + low, down = 0.06f + 0.2f * MathF.Abs(MathF.Sin(i * 2.7f + low * 9)), r = 0.03f + 0.025f * MathF.Abs(MathF.Sin(i * 1.9f));
                    canvas.DrawRoundRect(x - r, low + 0.24f - down, r * 2, down + 0.1f, r, r, Foil.Ink(colour));
                }
            });
            foil.Top(canvas => canvas.DrawPaint(Foil.Ink(colour)));
            foil.Ends(canvas => canvas.DrawRect(-1, low + 0.16f, 2, 1.5f, Foil.Ink(colour)));
        }
    }
}
