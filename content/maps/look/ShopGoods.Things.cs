using SkiaSharp;

namespace Quarv.Content;

/// <summary>One window for each trade, on a sheet of 140 by 156 points.</summary>
sealed partial class ShopGoods
{
    void Books()
    {
        SKColor[] spines = [Red, Teal, Yellow, Blue, Green, Orange, White, Ink];
        float[] tall = [46, 52, 42, 50, 55, 44, 48];
        for (int i = 0; i < 10; i++)
        {
            float x = 8 + i * 12.6f, high = tall[i % 7];
            Rect(x, Board - high, 11.6f, high, spines[i * 3 % 8]);
            foreach (float band in (ReadOnlySpan<float>)[7, 12, high - 9]) Rect(x, Board - high + band, 11.6f, 2.4f, new(255, 240, 200, 170));
        }
        Shelf(Board, Wood);
        // Below, three show their covers.
        Row(10, 43, [Blue, Red, Green], (x, c) =>
        {
            Rect(x, Sill - 50, 35, 50, c, 2); Rect(x, Sill - 50, 4, 50, new(0, 0, 0, 60));
            Rect(x + 9, Sill - 43, 21, 5, White); Disc(x + 19.5f, Sill - 20, 9, Yellow);
        });
        Shelf(Sill, Wood);
    }

    void Clothes()
    {
        foreach (float x in (ReadOnlySpan<float>)[26, 70, 114])
        {
            Rect(x - 1.5f, 96, 3, Sill - 96, Ink); Rect(x - 11, Sill - 3, 22, 4, Ink, 2); Rect(x - 4, 20, 8, 12, new(0xFFD8B48C), 3);
            Disc(x, 19, 5, new(0xFFD8B48C));
        }
        Shape("M12 34 L20 30 L32 30 L40 34 L36 62 L46 116 L6 116 L16 62 Z", Red); Rect(15, 60, 22, 5, White);
        Shape("M52 40 Q54 31 62 30 L78 30 Q86 31 88 40 L93 82 L84 84 L82 58 L83 96 L57 96 L58 58 L56 84 L47 82 Z", Blue);
        Shape("M62 30 L70 48 L78 30 Z", White); Rect(69, 48, 2, 46, White);
        Shape("M96 38 L107 30 L121 30 L132 38 L139 60 L130 66 L127 58 L127 92 L101 92 L101 58 L98 66 L89 60 Z", Yellow); Rect(101, 54, 26, 7, Orange);
        Rect(101, 68, 26, 7, Orange);
        Shelf(Sill, White);
    }

    void Meals()
    {
        // A plate on the wall, with fork and knife.
        Disc(70, 46, 30, White); Disc(70, 46, 21, new(0xFFE8DEC8)); Disc(70, 46, 19, White);
        Line("M24 20 V34 M30 20 V34 M18 20 V34 Q18 42 24 42 Q30 42 30 34 M24 42 V74", White, 4);
        Line("M114 74 V20", White, 4); Shape("M114 18 Q126 28 122 50 L114 50 Z", White);
        Level(118, High - 118, DarkWood); Level(116, 7, new(0xFFF0D8A8));
        foreach (float x in (ReadOnlySpan<float>)[28, 112])
        {
            Oval(x, 98, 21, 7, new(0xFFF2C860)); Disc(x - 6, 95, 5, Red); Disc(x + 7, 95, 5, Leaf);
            Shape("M-22 98 H22 Q20 116 8 117 H-8 Q-20 116 -22 98 Z", Blue, x);
        }
        Oval(70, 113, 18, 5, White); Shape("M54 110 Q56 96 70 96 Q84 96 86 110 Z", Orange);
    }

    void Pictures()
    {
        Rect(8, 24, 56, 74, DarkWood); Rect(12, 28, 48, 66, new(0xFFF6C66A)); Disc(38, 52, 11, Red);
        Shape("M12 78 Q26 58 40 74 Q50 62 60 72 V94 H12 Z", Teal);
        Rect(76, 24, 56, 74, Ink); Rect(80, 28, 48, 66, new(0xFF9AD2E8)); Shape("M102 36 V72 H84 Z M106 42 V72 H122 Z", White);
        Shape("M84 75 H124 L116 84 H92 Z", Red); Rect(80, 84, 48, 10, Blue);
        foreach (float x in (ReadOnlySpan<float>)[36, 104]) { Rect(x - 12, 15, 24, 4, new(0xFFC89A3E), 2); Rect(x - 1, 8, 2, 8, new(0xFFC89A3E)); }
        Rect(48, 118, 44, 26, new(0xFFE2DCCC)); Shape("M61 118 Q50 104 64 98 V91 H76 V98 Q90 104 79 118 Z", Teal);
        Shelf(Sill, new(0xFFD8D0BE));
    }

    void Cakes()
    {
        Line("M-13 17 L12 -4 Q27 -18 13 -23 Q2 -25 0 -13 Q-2 -25 -13 -23 Q-27 -18 -12 -4 L13 17", new(0xFFB46A26), 7, 70, 30);
        Row(26, 44, [new(0xFFC98238), new(0xFFD8953E), new(0xFFB8702E)], (x, c) =>
        {
            Oval(x, Board - 11, 20, 12, c); Oval(x - 2, Board - 15, 15, 6, new(255, 226, 160, 120));
            Line("M-9 0 L-5 -9 M-1 0 L3 -9 M7 0 L11 -9", new(0xFFF8E2B4), 2.6f, x, Board - 9);
        });
        Shelf(Board, Wood);
        // A cake of two storeys, and one with a slice missing, on stands.
        Rect(36, 136, 4, 8, White); Rect(26, Sill - 2, 24, 3, White); Rect(8, 133, 60, 4, White, 2); Rect(14, 113, 48, 20, new(0xFFF6EEDC), 3);
        Rect(22, 96, 32, 18, new(0xFFF6EEDC), 3);
        Shape("M14 116 Q14 112 18 112 H58 Q62 112 62 116 V120 Q58 126 54 120 Q50 128 46 120 Q42 126 38 120 Q34 128 30 120 Q26 126 22 120 Q18 126 14 120 Z", Red);
        Rect(22, 95, 32, 6, Red, 3); Disc(38, 91, 5, Red);
        Rect(102, 130, 4, 13, White); Rect(92, Sill - 2, 24, 3, White); Rect(74, 126, 60, 4, White, 2); Rect(80, 104, 48, 22, new(0xFF6A3C22), 3);
        Rect(80, 112, 48, 4, new(0xFFF6E6C8));
        foreach (float x in (ReadOnlySpan<float>)[88, 104, 120]) Disc(x, 101, 5, new(0xFFF6E6C8));
        Shelf(Sill, White);
    }

    void Bicycle()
    {
        foreach (float x in (ReadOnlySpan<float>)[35, 105])
        {
            Line($"M{x - 27} 112 A27 27 0 1 1 {x + 27} 112 A27 27 0 1 1 {x - 27} 112 Z", Ink, 6);
            Line($"M{x - 24} 112 H{x + 24} M{x} 88 V136 M{x - 17} 95 L{x + 17} 129 M{x - 17} 129 L{x + 17} 95", new(255, 255, 255, 150), 1.4f);
            Disc(x, 112, 4, Ink);
        }
        Line("M35 112 L52 72 L94 70 L68 112 Z M68 112 L49 62 M105 112 L92 60", Red, 6.5f);
        Line("M38 60 H58", Ink, 7); Line("M92 58 H104 Q112 60 108 67", Ink, 5); Disc(68, 112, 7, Steel);
        // Above it, a helmet and a lamp.
        Shape("M14 40 Q16 16 40 16 Q64 18 64 40 Z", Blue); Line("M26 36 Q28 24 34 20 M40 36 V20 M54 36 Q52 24 46 20", White, 3);
        Rect(84, 20, 40, 22, Teal, 8); Rect(92, 26, 24, 5, White, 2);
        Shelf(42, DarkWood); Shelf(Sill, DarkWood);
    }

    void Flowers()
    {
        // Tulips, sunflowers and daisies in pails.
        Row(25, 45, [Red, Yellow, White], (x, c) =>
        {
            Shape("M0 104 Q-24 92 -22 66 Q-8 60 0 74 Q8 60 22 66 Q24 92 0 104 Z", Leaf, x);
            foreach (var (dx, y) in (ReadOnlySpan<(float, float)>)[(-14, 64), (13, 62), (0, 48), (-2, 76), (-13, 86), (14, 82)])
            {
                if (c == Red) { Shape("M-8 -9 L-3 -4 L0 -10 L3 -4 L8 -9 Q9 8 0 9 Q-9 8 -8 -9 Z", c, x + dx, y); continue; }
                for (int i = 0; i < 6; i++) Disc(x + dx + 5.5f * MathF.Cos(i * 1.047f), y + 5.5f * MathF.Sin(i * 1.047f), 4.4f, c);
                Disc(x + dx, y, 4, c == White ? Yellow : Brown);
            }
            Shape("M-18 102 H18 L13 143 H-13 Z", c == Red ? Teal : c == Yellow ? Blue : Orange, x); Rect(x - 20, 99, 40, 6, new(0xFFEFEFE8), 2);
        });
        foreach (float x in (ReadOnlySpan<float>)[22, 70, 118])
        {
            Shape("M-18 0 H18 Q22 14 12 24 Q8 14 2 26 Q-4 14 -10 24 Q-22 14 -18 0 Z", Leaf, x); Disc(x - 8, 8, 4, Orange); Disc(x + 7, 11, 4, Orange);
        }
        Shelf(Sill, Wood);
    }

    void Bottle(float x, float foot, float high, SKColor c, SKColor label)
    {
        Shape($"M-3 {-high} H3 V{-high * 0.68f} Q8.5 {-high * 0.6f} 8.5 {-high * 0.5f} V0 H-8.5 V{-high * 0.5f} Q-8.5 {-high * 0.6f} -3 {-high * 0.68f} Z", c, x, foot);
        Rect(x - 8.5f, foot - high * 0.42f, 17, high * 0.24f, label); Rect(x - 3.5f, foot - high, 7, 4, label);
        Rect(x - 6, foot - high * 0.5f, 2, high * 0.45f, new(255, 255, 255, 90));
    }

    void Bottles()
    {
        Level(12, Board - 12, new(0xFF4E8A86));
        Row(16, 21.6f, [Green, Orange, new(0xFF8E2430), Yellow, Teal, new(0xFFB85A22)], (x, c) => Bottle(x, Board, x % 5 > 2 ? 54 : 48, c, White));
        Shelf(Board, new(0xFFF0C070));
        // Glasses hang over the counter.
        foreach (float x in (ReadOnlySpan<float>)[24, 55, 86, 117])
        {
            Rect(x - 6, 80, 12, 2, White); Rect(x - 1, 82, 2, 8, White); Shape("M-3 90 H3 Q9 96 7 104 H-7 Q-9 96 -3 90 Z", new(0xFFCFE6E6), x);
        }
        Level(112, High - 112, DarkWood); Level(110, 7, new(0xFFE0A860));
        foreach (float x in (ReadOnlySpan<float>)[34, 106]) { Rect(x - 2, 130, 4, 26, Steel); Rect(x - 16, 124, 32, 8, Red, 4); }
    }

    void Tea()
    {
        Row(9, 31.5f, [Red, new(0xFF24574A), Yellow, Blue], (x, c) =>
        {
            Rect(x, Board - 42, 27, 42, c, 2); Rect(x - 1, Board - 47, 29, 9, c, 2); Rect(x - 1, Board - 39, 29, 2, new(0, 0, 0, 60));
            Oval(x + 13.5f, Board - 19, 9.5f, 11, White); Shape("M0 7 Q-8 0 0 -8 Q8 0 0 7 Z", Leaf, x + 13.5f, Board - 19);
        });
        Shelf(Board, Wood);
        // A pot between two cups.
        Line("M91 106 Q108 104 102 120 Q98 130 88 130", Blue, 5); Shape("M50 116 Q40 112 34 98 L42 98 Q46 108 56 108 Z", Blue);
        Oval(71, 121, 24, 21, Blue); Rect(58, Sill - 4, 26, 4, Blue); Oval(71, 101, 14, 4, White); Disc(71, 96, 4, White);
        Rect(49, 119, 44, 5, White);
        foreach (float x in (ReadOnlySpan<float>)[20, 120])
        {
            Line("M10 126 Q18 126 16 131 Q14 136 8 136", White, 3, x); Shape("M-12 122 H12 Q11 139 4 140 H-4 Q-11 139 -12 122 Z", White, x);
            Oval(x, 122, 12, 3, Brown); Rect(x - 14, Sill - 3, 28, 3, White, 1);
        }
        Shelf(Sill, Wood);
    }

    void Toys()
    {
        // A bear, a ball, a rocket.
        SKColor fur = new(0xFFB87838), pale = new(0xFFF0CE98);
        Disc(22, 76, 9, fur); Disc(50, 76, 9, fur); Disc(22, 76, 4, pale); Disc(50, 76, 4, pale); Oval(36, 122, 21, 23, fur);
        Oval(36, 124, 12, 15, pale);
        Oval(14, 114, 8, 12, fur); Oval(58, 114, 8, 12, fur); Oval(21, 140, 11, 8, fur); Oval(51, 140, 11, 8, fur);
        Disc(36, 88, 20, fur); Oval(36, 95, 9, 7, pale); Oval(36, 91, 3.6f, 2.6f, Ink); Disc(28, 85, 2.6f, Ink); Disc(44, 85, 2.6f, Ink);
        Shape("M36 108 L24 102 V114 Z M36 108 L48 102 V114 Z", Red);
        Shape("M88 70 Q88 26 104 12 Q120 26 120 70 Z", White); Shape("M94 30 Q98 18 104 12 Q110 18 114 30 Z", Red); Disc(104, 44, 7, Blue);
        Shape("M88 50 L76 74 H92 Z M120 50 L132 74 H116 Z", Red); Rect(96, 70, 16, 5, Orange);
        Rect(74, 75, 66, 6, White); Rect(74, 80, 66, 4, new(0, 0, 0, 44));
        Disc(104, 120, 23, Yellow); Shape("M104 97 Q88 120 104 143 Q120 120 104 97 Z", Red); Line("M82 114 Q104 124 126 114", White, 5);
        foreach (var (x, y, c) in (ReadOnlySpan<(float, float, SKColor)>)[(8, 34, Red), (28, 34, Yellow), (18, 14, Green)])
        {
            Rect(x, y, 19, 19, c, 2); Rect(x + 6, y + 6, 7, 7, White, 1);
        }
        Rect(0, 53, 56, 5, White);
        Shelf(Sill, White);
    }

    void Fruit()
    {
        foreach (float low in (ReadOnlySpan<float>)[Board, Sill])
            Row(3, 45.5f, low < 100 ? [Orange, Red, Yellow] : [new(0xFF7CB83C), new(0xFFE8482E), Orange], (x, c) =>
            {
                for (int row = 2; row >= 0; row--)
                    for (int i = 0; i < 4 - row; i++)
                    {
                        float at = x + 8 + i * 9.4f + row * 4.7f, y = low - 22 - row * 8;
                        Disc(at, y, 7, new((byte)(c.Red * 0.7f), (byte)(c.Green * 0.66f), (byte)(c.Blue * 0.7f))); Disc(at - 0.5f, y - 1, 6, c);
                        Disc(at - 2, y - 3, 1.8f, new(255, 255, 255, 150));
                    }
                Rect(x, low - 20, 43, 21, Wood); Rect(x, low - 11, 43, 2, DarkWood); Rect(x + 13, low - 18, 17, 12, White, 1);
            });
        Shelf(Board, DarkWood); Shelf(Sill, DarkWood);
    }

    void Shoes()
    {
        const string trainer = "M0 0 V-22 Q8 -18 14 -24 L24 -12 Q42 -10 44 0 Z", boot = "M2 0 V-40 H20 V-18 Q38 -16 40 0 Z", heel = "M0 -22 Q8 -26 12 -18 Q24 -2 42 -4 L44 0 H22 Q10 -6 6 -10 L4 0 H0 Z";
        foreach (var (outline, x, y, c) in (ReadOnlySpan<(string, float, float, SKColor)>)[(trainer, 12, Board, Red), (trainer, 80, Board, Teal), (boot, 14, Sill, Brown), (boot, 82, Sill, Ink)])
        {
            Shape(outline, c, x, y - 3); Rect(x, y - 4, outline == boot ? 41 : 45, 5, outline == boot ? DarkWood : White, 2);
            if (outline == trainer) Line("M15 -15 L20 -19 M20 -11 L25 -15", White, 2.6f, x, y - 3);
            else Rect(x + 2, y - 43, 18, 6, new(0xFFE8C890));
        }
        Shape(heel, Orange, 47, 30); Rect(40, 30, 58, 4, White);
        Shelf(Board, White); Shelf(Sill, White);
    }

    void Guitar(float x, SKColor c, bool isOld)
    {
        Rect(x - 3, 20, 6, 66, DarkWood); Rect(x - 6, 8, 12, 16, Ink, 2);
        if (isOld) { Disc(x, 84, 17, c); Disc(x, 112, 23, c); Rect(x - 13, 88, 26, 14, c); Disc(x, 92, 8, Ink); Rect(x - 10, 116, 20, 5, DarkWood); }
        else
        {
            Shape("M-22 66 Q-10 76 -4 78 H4 Q12 74 20 62 Q24 80 16 94 Q28 120 12 132 Q0 138 -12 132 Q-28 118 -16 96 Q-22 84 -22 66 Z", c, x);
            Shape("M-6 84 H10 Q16 112 4 124 H-6 Z", White, x); Rect(x - 7, 94, 14, 4, Ink); Rect(x - 7, 108, 14, 4, Ink);
        }
        Rect(x - 0.8f, 20, 1.6f, 98, new(255, 250, 230, 190));
    }

    void Guitars()
    {
        Guitar(28, new(0xFFB85E24), true); Guitar(84, Red, false);
        foreach (float y in (ReadOnlySpan<float>)[30, 72])
        {
            Disc(122, y, 17, Ink); Disc(122, y, 6.5f, y < 50 ? Teal : White); Disc(122, y, 1.6f, Ink);
        }
        Rect(108, 106, 30, 36, Blue, 2); Rect(107, 104, 32, 5, White, 1); Rect(107, 137, 32, 5, White, 1);
        Line("M110 110 L116 136 L123 110 L130 136 L136 110", White, 1.6f);
        Shelf(Sill, DarkWood);
    }

    void Shine(float x, float y)
    {
        for (int i = 0; i < 6; i++) Disc(x, y, 18 + i * 4, new(255, 236, 170, 17));
    }

    void Lamps()
    {
        SKColor glow = new(0xFFFFE9A0);
        foreach (var (x, low, c) in (ReadOnlySpan<(float, float, SKColor)>)[(24, 46, Red), (70, 30, Yellow), (116, 50, Teal)])
        {
            Shine(x, low + 2); Rect(x - 1, 0, 2, low - 14, Ink); Shape("M-6 -18 H6 Q20 -12 20 4 H-20 Q-20 -12 -6 -18 Z", c, x, low);
            Oval(x, low + 4, 17, 5, glow);
        }
        foreach (var (x, c) in (ReadOnlySpan<(float, SKColor)>)[(32, White), (108, Orange)])
        {
            Shine(x, 98); Rect(x - 2, 108, 4, 30, new(0xFFD8A848)); Rect(x - 13, 137, 26, 6, new(0xFFD8A848), 3);
            Shape("M-14 80 H14 L24 112 H-24 Z", c == White ? glow : new(0xFFFFC46A), x);
        }
        Rect(62, 92, 16, 46, glow, 7); Rect(58, 88, 24, 6, Ink, 2); Rect(58, 137, 24, 6, Ink, 2); Rect(69, 92, 2, 46, Ink);
        Shelf(Sill, Wood);
    }

    void Fish()
    {
        const string body = "M-32 0 Q-14 -19 14 -6 L28 -15 Q24 0 28 15 L14 6 Q-14 19 -32 0 Z";
        // One hangs on the wall as a sign, the others lie on ice.
        Shape(body, Blue, 72, 34); Disc(52, 31, 3, White); Line("M60 24 Q66 34 60 44", White, 2.6f);
        Level(84, 64, new(0xFFEAF6FA)); for (int i = -1; i < 13; i++) Disc(6 + i * 12, 84, 8, i % 2 == 0 ? new(0xFFFFFFFF) : new(0xFFDCEEF6));
        foreach (var (x, y, c) in (ReadOnlySpan<(float, float, SKColor)>)[(40, 100, new(0xFF7E98AC)), (106, 102, Orange), (38, 129, Red)])
        {
            Shape(body, c, x, y); Shape("M-30 2 Q-10 15 14 5 Q-8 8 -30 2 Z", new(255, 255, 255, 150), x, y); Disc(x - 21, y - 3, 2.8f, White);
            Disc(x - 21, y - 3, 1.4f, Ink);
        }
        Disc(96, 130, 9, Yellow); Disc(96, 130, 6.5f, new(0xFFFBE58A)); Disc(118, 131, 9, Yellow); Disc(118, 131, 6.5f, new(0xFFFBE58A));
        Shelf(Sill + 2, Steel);
    }

    void Tools()
    {
        // A hammer, a saw and a spanner on the wall, and paint below.
        Rect(21, 22, 7, 62, Wood, 2); Shape("M6 14 H40 Q44 18 40 28 H14 L4 22 Z", Ink);
        Shape("M50 20 H66 L76 84 H70 Z", Steel); Shape("M48 8 H70 Q74 24 64 28 H48 Q44 18 48 8 Z", Red); Rect(54, 14, 10, 7, new(0xFFF0A848), 3);
        Rect(104, 30, 11, 46, Blue, 2); Disc(109.5f, 22, 14, Blue); Rect(104, 4, 11, 17, new(0xFFF0A848)); Disc(109.5f, 80, 10, Blue);
        Disc(109.5f, 80, 4.5f, new(0xFFF0A848));
        Row(6, 45, [Red, Teal, Yellow], (x, c) =>
        {
            Rect(x, 104, 38, 39, Steel, 2); Rect(x, 111, 38, 24, c); Oval(x + 19, 104, 19, 4, c); Disc(x + 19, 123, 7, White);
        });
        Shelf(Sill, DarkWood);
    }

    void Flasks()
    {
        // Jars above; below a flask to press, towels and a mirror.
        Row(8, 32, [Teal, new(0xFFC87A2C), Green, Blue], (x, c) =>
        {
            Rect(x, Board - 36, 27, 36, c, 5); Rect(x + 3, Board - 44, 21, 9, White, 2); Rect(x, Board - 25, 27, 15, White);
            Rect(x + 11, Board - 23, 5, 11, c); Rect(x + 8, Board - 20, 11, 5, c);
        });
        Shelf(Board, White);
        Rect(10, 108, 26, 35, Orange, 5); Rect(10, 118, 26, 14, White); Rect(20, 96, 6, 13, White); Rect(10, 94, 17, 5, White, 2);
        Disc(70, 108, 21, new(0xFFC89A3E)); Disc(70, 108, 17, new(0xFFEFF9FC)); Line("M62 112 L74 98", White, 4);
        Rect(68, 128, 4, 14, new(0xFFC89A3E)); Rect(57, Sill - 4, 26, 4, new(0xFFC89A3E), 2);
        Row(0, 13, [Red, White, Teal], (y, c) => { Rect(98, 130 - y, 36, 12.6f, c, 5); Rect(98, 136 - y, 36, 1.4f, new(0, 0, 0, 50)); });
        Shelf(Sill, White);
    }

    void Glasses()
    {
        // Huge ones as a sign, and a clock and a camera on the sill.
        foreach (float x in (ReadOnlySpan<float>)[40, 100])
        {
            Disc(x, 44, 25, Yellow); Disc(x, 44, 18, new(0xFFD8F0F4)); Line("M-8 4 L6 -10", White, 4, x, 44);
        }
        Line("M62 40 Q70 32 78 40 M16 40 L4 34 M124 40 L136 34", Yellow, 6);
        Disc(34, 118, 24, Red); Disc(34, 118, 18, White); Line("M34 105 V118 L43 123", Ink, 3.4f); Rect(16, 138, 8, 5, Ink); Rect(44, 138, 8, 5, Ink);
        Rect(74, 104, 58, 39, Ink, 5); Rect(84, 97, 20, 9, Ink, 2); Rect(74, 112, 58, 6, Steel); Disc(103, 125, 16, Steel);
        Disc(103, 125, 12, new(0xFF24405A)); Disc(99, 121, 3.6f, White); Rect(117, 107, 10, 5, Orange, 1);
        Shelf(Sill, White);
    }
}
