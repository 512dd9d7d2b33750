/*
 * Paints the windows for flowers, toys, bicycles, music, lamps, tools and care goods. Each window
 * method sets the counts and places, and paints its simple things right inside the Row callback,
 * while Bouquet, Bear, Guitar and TableLamp hold shapes that take more strokes. Remainders of i
 * mix kinds, sizes and colours within a row, so several of them are tied to the order of a colour
 * list. Painting runs from the wall forwards, and within a thing from the covered parts to the
 * details. Wheels and Tools also ask WallOf for a wall colour, to make parts look open.
 */
using SkiaSharp;

namespace Quarv.Content;

/// <summary>To play and to live with.</summary>
sealed partial class ShopGoods
{
    void Bouquet(SKColor c, SKColor eye, SKColor pail)
    {
        // The leaves spread over x from -16 to 16 and y from -30 to -51. They come before the
        // blooms, so they show only between and around them.
        for (int i = 0; i < 16; i++) Oval(-16 + dice.Next(33), -30 - dice.Next(22), 5, 7, Times(Leaf, 0.6f + 0.5f * dice.NextSingle()));
        for (int i = 0; i < 15; i++)
        {
            // Turning by 2.4 radians, close to the golden angle, and going out with the square
            // root spreads the blooms evenly without visible spokes. Bloom 0 sits at (0, -46);
            // bloom 14 has far = 0.97 and so stays within about 17 of the middle. Without the root
            // they would crowd together in the centre.
            float turn = i * 2.4f, far = MathF.Sqrt(i / 15f), x = 18 * far * MathF.Cos(turn), y = -46 + 14 * far * MathF.Sin(turn);
            Disc(x + 0.6f, y + 1, 4.9f, Times(c, 0.6f)); Disc(x, y, 4.6f, Times(c, 0.85f + 0.3f * dice.NextSingle())); Disc(x, y, 1.7f, eye);
        }
        Shape("M-12 -27 H12 L9 0 H-9 Z", pail); Rect(-13, -28.5f, 26, 2.8f, pail);
    }

    void Flowers()
    {
        Row(10, 232, Upper, 9, 16, i =>
        {
            // The sine makes a rounded bush: it adds nothing at k = 0 and nearly the full 7 at k =
            // 4, so the middle leaf sits at -23, or up to 4 higher by dice.
            for (int k = 0; k < 9; k++) Oval(-8 + k * 2, -16 - 7 * MathF.Sin(k * 0.4f) - dice.Next(5), 3.4f, 5.6f, Times(Leaf,
                0.65f + 0.6f * dice.NextSingle()));
            Shape("M-7 -12 H7 L5 0 H-5 Z", Turn(i, Orange, White, Teal));
        }, 1.1f);
        Row(10, 232, Lower, 8, 18, i =>
        {
            for (int k = 0; k < 9; k++) Oval(-9 + k * 2.2f, -16 - dice.Next(9), 3.4f, 5, Times(Leaf, 0.7f + 0.5f * dice.NextSingle()));
            for (int k = 0; k < 6; k++) Disc(-9 + k * 3.6f, -18 - dice.Next(9), 2.8f, Turn(i, Red, Yellow, new(0xFFB070B0), White));
            Shape("M-7 -12 H7 L5 0 H-5 Z", Turn(i, White, Orange));
        }, 1.1f);
        Shelves(Wood);
        InFront(Wood);
        Row(20, 222, Step, 5, 24, i => Bouquet(Turn(i, Yellow, new(0xFFD98AA0), White, Red, Orange), Turn(i, Brown, Yellow), Steel), 1.05f);
        Row(8, 234, Sill, 5, 24, i => Bouquet(Turn(i, Red, White, new(0xFF8E6AB0), Yellow, new(0xFFD98AA0)), Turn(i, Wine, Yellow, White, Brown),
            Turn(i, Steel, Teal)), 1.12f);
    }

    void Bear(SKColor fur)
    {
        SKColor pale = new(0xFFE2C49A);
        // The order carries the figure: the head is painted after ears and body, leaving only the
        // outer parts of the ears in sight, and the bow comes last because it crosses the edge of
        // the chin.
        Disc(-9, -41, 5, fur); Disc(9, -41, 5, fur); Oval(0, -14, 12, 13, fur); Oval(0, -13, 7, 9, pale); Oval(-13, -18, 5, 7, fur);
        Oval(13, -18, 5, 7, fur);
        Oval(-9, -4, 7, 5, fur); Oval(9, -4, 7, 5, fur); Disc(0, -33, 12, fur); Oval(0, -29, 5, 4, pale); Oval(0, -31, 2, 1.5f, Ink);
        Disc(-4.4f, -35, 1.5f, Ink); Disc(4.4f, -35, 1.5f, Ink);
        Shape("M0 -21 L-7 -25 V-17 Z M0 -21 L7 -25 V-17 Z", Red);
    }

    void Toys()
    {
        Row(10, 232, Upper, 8, 22, i =>
        {
            if (i % 2 == 0)
            {
                Rect(-12, -12, 24, 7, Turn(i / 2, Red, Yellow, Teal), 2); Rect(-6, -18, 12, 7, Turn(i / 2, Red, Yellow, Teal), 3);
                Disc(-7, -4, 4, Ink); Disc(7, -4, 4, Ink);
            }
            else { Disc(0, -11, 11, Turn(i / 2, Blue, Orange, Green)); Line("M-10 -13 Q0 -8 10 -13", White, 2.4f); }
        }, 1.15f);
        Row(10, 232, Lower, 7, 26, i =>
        {
            // The top edge and the height change by the same amount, so boxes of 34, 28 and 22 all
            // keep their foot at 0. The white disc reaches up to -21 and thus still fits on the
            // lowest box.
            Rect(-13, -34 + i % 3 * 6, 26, 34 - i % 3 * 6, Turn(i, Yellow, Red, Blue, Orange, Green)); Disc(0, -14, 7, White);
            Flat(-9, -27 + i % 3 * 6, 18, 3, White);
        });
        Shelves(White);
        InFront(White);
        Row(22, 220, Step, 4, 30, i =>
        {
            if (i % 2 == 0) { Bear(i == 0 ? new(0xFFA87440) : new(0xFFD8C0A0)); return; }
            Shape("M-9 -16 L-17 0 H-7 Z M9 -16 L17 0 H7 Z", Red); Shape("M-9 -4 Q-10 -38 0 -50 Q10 -38 9 -4 Z", White);
            Shape("M-6.4 -36 Q-4 -45 0 -50 Q4 -45 6.4 -36 Z", Red); Disc(0, -26, 4, Blue);
        }, 1.2f);
        Row(10, 232, Sill, 6, 26, i =>
        {
            if (i % 3 == 1) { Disc(0, -13, 13, Yellow); Shape("M0 -26 Q-9 -13 0 0 Q9 -13 0 -26 Z", Red); return; }
            for (int k = 0; k < 3; k++)
            {
                // Blocks 0 and 1 stand at x = -7 and 7, and block 2 sits on both at x = 0, with
                // its top at -26. The height of 12.6 in a step of 13 leaves a thin line between
                // the layers.
                float x = k == 2 ? 0 : -7 + k * 14, y = k == 2 ? -26 : -13; Rect(x - 6, y, 12, 12.6f, Turn(k + i, Red, Blue, Yellow, Green), 1);
                Rect(x - 2.4f, y + 4, 5, 5, White);
            }
        }, 1.1f);
    }

    void Wheels()
    {
        Row(10, 232, Upper, 7, 26, i =>
        {
            Shape("M-14 0 Q-13 -17 0 -18 Q14 -17 14 0 Z", Turn(i, Blue, White, Red, Ink, Yellow));
            Line("M-7 -4 Q-6 -12 -3 -15 M2 -4 V-15 M9 -4 Q8 -11 5 -14", Ink, 1.5f);
        });
        Row(10, 232, Lower, 9, 16, i =>
        {
            // The inner disc takes the wall's colour, somewhat darker, so the tyre looks like a
            // ring with the wall behind it. It has to name the same trade as the window it hangs
            // in.
            Disc(0, -15, 15, Ink); Disc(0, -15, 11, Times(WallOf(Wares.Wheels), 0.8f)); Line("M-11 -15 H11 M0 -26 V-4", Steel, 0.8f);
        });
        Shelves(DarkWood);
        InFront();
        // One thing placed at 0, so x inside the callback counts across the whole window and not
        // from the middle of the thing. The bicycle is too wide to share the row.
        Row(0, 0, Sill, 1, 0, _ =>
        {
            // Three see-through ovals, each smaller than the last, add up to a shadow that is
            // darkest in the middle and fades outwards.
            for (int i = 0; i < 3; i++) Oval(121, 0, 92 - 10 * i, 3.4f - i, new(0, 0, 0, 70));
            foreach (float x in (ReadOnlySpan<float>)[68, 174])
            {
                // Two half circles, because an arc that ends where it starts paints nothing. The
                // radius of 33 around -35, with half the stroke of 4.4, brings the tyre down to
                // the ground at about 0.
                Line($"M{x - 33} -35 A33 33 0 1 1 {x + 33} -35 A33 33 0 1 1 {x - 33} -35 Z", Ink, 4.4f);
                Line($"M{x - 30} -35 H{x + 30} M{x} -65 V-5 M{x - 21} -56 L{x + 21} -14 M{x - 21} -14 L{x + 21} -56", new(225, 230, 235, 150), 0.9f);
                Disc(x, -35, 3.4f, Steel);
            }
            Line("M68 -35 L92 -84 L152 -88 L112 -35 Z M112 -35 L88 -95 M174 -35 L154 -100", Red, 4.6f);
            Line("M78 -97 H98", Ink, 5); Line("M152 -101 H166 Q176 -98 170 -90", Ink, 3.6f); Disc(112, -35, 8, Steel);
            Line("M112 -35 L120 -20 M115 -19 H126", Ink, 3);
        });
    }

    void Guitar(SKColor c, bool isOld)
    {
        // Neck and head come first so that the body covers the neck's lower end; the strings wait
        // until after both bodies, since they run across them.
        Rect(-2.4f, -100, 4.8f, 60, DarkWood); Rect(-4.4f, -112, 8.8f, 14, Ink, 1.4f);
        if (isOld)
        {
            Disc(0, -46, 13, c); Disc(0, -22, 18, c); Rect(-10, -44, 20, 14, c); Disc(0, -39, 5.6f, Ink); Rect(-8, -19, 16, 3.4f, DarkWood);
        }
        else
        {
            Shape("M-17 -58 Q-8 -50 -3 -48 H3 Q9 -52 16 -62 Q19 -48 12 -37 Q22 -17 9 -7 Q0 -3 -9 -7 Q-22 -17 -12 -35 Q-17 -44 -17 -58 Z", c);
            Shape("M-5 -44 H8 Q12 -22 3 -13 H-5 Z", White); Rect(-5, -36, 10, 3, Ink); Rect(-5, -26, 10, 3, Ink);
        }
        Line("M0 -100 V-20", new(255, 250, 230, 190), 0.8f);
    }

    void Music()
    {
        Row(10, 232, Upper, 7, 30, i =>
        {
            Rect(-15, -30, 30, 30, Turn(i, Teal, Red, White, Blue, Yellow)); Disc(0, -15, 11, Ink);
            Disc(0, -15, 4, Turn(i, Yellow, White, Orange));
        });
        Row(10, 232, Lower, 7, 30, i =>
        {
            Rect(-15, -30, 30, 30, Turn(i, Orange, Ink, Green, Wine, White)); Disc(3, -18, 8, Turn(i, White, Red, Yellow));
            Flat(-11, -7, 18, 2.6f, White);
        });
        Shelves(DarkWood);
        InFront();
        // The four colours work with i % 2: even places are the old guitars and get the two wood
        // tones, odd ones get Red and Teal. A list of odd length would mix them. The row ends at
        // 186 to leave room for the drum at 206.
        Row(14, 186, Sill, 4, 34, i => Guitar(Turn(i, new(0xFFB0682E), Red, new(0xFFD09A50), Teal), i % 2 == 0));
        Put(206, Sill, 40, () =>
        {
            Rect(-21, -34, 42, 34, Blue, 1); Rect(-22, -37, 44, 4, White, 1); Rect(-22, -4, 44, 4, White, 1);
            Line("M-18 -32 L-12 -5 L-6 -32 L0 -5 L6 -32 L12 -5 L18 -32", White, 1.2f);
        });
    }

    void TableLamp(SKColor foot, SKColor shade)
    {
        // The glow lies behind everything else, so foot and shade stay sharp in front of it.
        Shine(0, -32, 34); Oval(0, -9, 7, 9, foot); Rect(-1, -22, 2, 8, Brass); Rect(-7, -2, 14, 2, Brass, 1);
        Shape("M-8 -42 H8 L15 -22 H-15 Z", shade); Shape("M-6 -38 H6 L10 -24 H-10 Z", new(255, 240, 190, 130));
    }

    void Lamps()
    {
        SKColor glow = new(0xFFFFE2A0);
        Row(10, 232, Upper, 7, 18, i =>
        {
            Shine(0, -14, 20); Rect(-6, -24, 12, 24, glow, 2); Rect(-7.4f, -27, 14.8f, 4, Ink, 1); Rect(-7.4f, -2.6f, 14.8f, 2.6f, Ink);
            Rect(-0.7f, -24, 1.4f, 24, Ink);
        });
        Row(10, 232, Lower, 6, 18, i => TableLamp(Turn(i, Teal, Red, White), glow), 0.95f);
        Shelves(Wood);
        InFront(Wood);
        Row(22, 220, Step, 5, 20, i => TableLamp(Turn(i, White, Blue, Orange), Turn(i, new(0xFFFFD88A), new(0xFFF4A868), new(0xFFFFEAC0))), 1.4f);
        Row(12, 230, Sill, 8, 12, i =>
        {
            // Candle and flame rise together in steps of 4, giving heights of 16, 20 and 24. The
            // colour list also has three entries, so each height keeps its own colour.
            Shine(0, -22, 16); Rect(-4, -16 - i % 3 * 4, 8, 16 + i % 3 * 4, Turn(i, White, Red, Yellow), 1);
            Oval(0, -21 - i % 3 * 4, 1.8f, 4, glow);
        }, 1.2f);
    }

    void Tools()
    {
        for (int i = 0; i < 8; i++)
        {
            // The tools hang on the wall, so they are placed by hand, 26.6 apart, from x = 28 to
            // about 214. Restore at the end of the loop undoes the shift before the next one.
            canvas.Save(); canvas.Translate(28 + i * 26.6f, 62);
            Flat(-1, -34, 8, 34, new(0, 0, 0, 40));
            if (i % 4 == 0) { Rect(-2, -32, 4, 34, Wood, 1); Shape("M-10 -38 H9 V-30 H-6 L-11 -33 Z", Ink); }
            else if (i % 4 == 1) { Shape("M-6 -26 H4 L8 4 H5 Z", Steel); Shape("M-8 -38 H6 V-26 H-8 Z", Red); }
            else if (i % 4 == 2)
            {
                // The smaller discs in the wall's colour bite the jaw and the hole out of the
                // blue, and so must come after it.
                Line("M0 -26 V-4", Blue, 4); Disc(0, -31, 7, Blue); Disc(0, -35, 3, WallOf(Wares.Tools)); Disc(0, 0, 5.4f, Blue);
                Disc(0, 0, 2.4f, WallOf(Wares.Tools));
            }
            else { Rect(-3, -38, 6, 15, Yellow, 2); Rect(-1, -24, 2, 26, Steel); }
            canvas.Restore();
        }
        Row(10, 232, Lower, 12, 16, i => { Rect(-8, -17, 16, 17, Steel, 1); Rect(-8, -14, 16, 10, Turn(i / 2, Red, White, Teal, Yellow, Blue)); });
        // Nothing stands at Upper here, so this window paints its single board itself instead of
        // calling Shelves. The shadow goes first, and the board covers its top edge.
        Flat(0, Lower + 3, Wide, 5, new(0, 0, 0, 60)); Flat(0, Lower, Wide, 3.4f, DarkWood);
        InFront(DarkWood);
        Row(20, 222, Step, 6, 26, i =>
        {
            Rect(-13, -28, 26, 28, Steel, 1); Rect(-13, -24, 26, 17, Turn(i, Red, Teal, Yellow, White, Blue));
            // Label 3 in the list of five is the white one, where a white disc would not show. The
            // test must follow if the list changes.
            Disc(0, -15, 5, i % 5 == 3 ? Red : White); Line("M-12 -27 Q0 -42 12 -27", Steel, 1);
        });
        Row(10, 232, Sill, 4, 46, i =>
        {
            if (i % 2 == 0)
            {
                Rect(-23, -19, 46, 19, Red, 2); Rect(-23, -19, 46, 4, Ink, 1); Line("M-9 -19 V-26 H9 V-19", Ink, 2.6f);
                Rect(-3, -14, 6, 5, Steel);
            }
            else
            {
                Shape("M-22 -6 Q-22 -26 -4 -26 H14 V-18 H2 L-2 0 H-14 L-10 -14 Z", Yellow); Rect(14, -24, 12, 4, Steel);
                Rect(-18, -3, 20, 4, Ink);
            }
        });
    }

    void Care()
    {
        Row(10, 232, Upper, 13, 12, i =>
        {
            Rect(-6, -20, 12, 20, Turn(i / 2, Teal, White, Orange, Green, Blue), 2); Rect(-4, -25, 8, 5, White, 1); Rect(-6, -14, 12, 8, White);
            Flat(-1, -13, 2, 6, Green); Flat(-3, -11, 6, 2, Green);
        });
        Row(10, 232, Lower, 10, 18, i =>
        {
            Rect(-9, -14 - i % 3 * 5, 18, 14 + i % 3 * 5, Turn(i / 2, White, Red, Teal, Yellow), 1);
            // The boxes come in pairs of one colour, and every fourth pair is white: those, 0, 1,
            // 8 and 9, get a green stripe so that it can be seen.
            Flat(-6, -9, 12, 3, i / 2 % 4 == 0 ? Green : White);
        }, 1.1f);
        Shelves(White);
        InFront(White);
        Row(22, 220, Step, 7, 16, i =>
        {
            Rect(-8, -22, 16, 22, Turn(i, Orange, Teal, White, Blue, Red), 3); Rect(-8, -16, 16, 9, White); Rect(-1.6f, -29, 3.2f, 7, White);
            Rect(-7, -31, 10, 3, White, 1);
        }, 1.2f);
        Row(10, 232, Sill, 5, 30, i =>
        {
            if (i == 2)
            {
                Disc(0, -24, 14, Brass); Disc(0, -24, 11.6f, new(0xFFDDEBEE)); Line("M-5 -21 L3 -30", White, 2);
                Rect(-1.4f, -10, 2.8f, 10, Brass); Rect(-8, -2, 16, 2, Brass); return;
            }
            for (int k = 0; k < 4; k++) { Rect(-16, -7 - k * 7, 32, 6.8f, Turn(k + i, Red, White, Teal, Yellow), 3); }
        });
    }
}
