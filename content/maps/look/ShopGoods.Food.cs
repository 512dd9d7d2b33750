/*
 * Paints the windows that sell food and drink onto the shared canvas. Draw, in the same class,
 * picks one window method, which works from back to front because later paint covers earlier:
 * goods at Upper and Lower, then Shelves, InFront, and the goods nearest the viewer. A thing such
 * as Bottle or Crate is painted around its own foot at 0 with upwards being negative, and Row is
 * given a callback that paints thing number i. Colours mostly follow that number through Turn,
 * while dice adds small differences; every draw moves dice on, so a new or dropped draw changes
 * the ones after it.
 */
using SkiaSharp;

namespace Quarv.Content;

/// <summary>To eat and to drink.</summary>
sealed partial class ShopGoods
{
    void Bowl(SKColor c)
    {
        // The filling goes first. The bowl's body starts at the same height, -12, and so hides the
        // lower half of it and leaves a heap above the rim.
        Oval(0, -12, 13, 4, new(0xFFE0B45C)); Disc(-4, -14, 3, Red); Disc(4, -14, 3, Leaf);
        Shape("M-14 -12 H14 Q12 -1 5 0 H-5 Q-12 -1 -14 -12 Z", c); Line("M-11 -9 H11", White, 1);
    }

    /// <summary>
    /// Shared between goods: Cheese also colours the burger's slice and the chips, and Bun serves
    /// both HotDog and Burger, so a new shade here shows in several places.
    /// </summary>
    static readonly SKColor Crust = new(0xFFC98A3E), Cheese = new(0xFFF2C858), Bun = new(0xFFD2924A);

    /// <summary>Leans against the wall.</summary>
    void Pizza(int number)
    {
        Disc(0, -15, 15, Crust); Disc(0, -15, 12.6f, Cheese);
        // Six slices, 60 degrees apart, all turned by number radians. The pattern always matches
        // and serves only to name the pair. The leaf swaps sine and cosine, which keeps it off the
        // red: at angle 0 the red disc lies at (8, -15) and the leaf at (0, -10.4).
        for (int k = 0; k < 6; k++)
            if (MathF.SinCos(k * MathF.Tau / 6 + number) is var (sin, cos)) { Disc(8 * cos, -15 + 8 * sin, 2.7f, Red); Disc(4.6f * sin, -15 + 4.6f * cos, 1.3f, Leaf); }
        Line("M-11 -15 H11 M0 -26 V-4", Times(Crust, 0.8f), 0.9f);
    }

    void Boxes()
    {
        for (int k = 0; k < 5; k++) { Rect(-14, -5 - k * 5.2f, 28, 4.8f, White, 0.6f); Flat(-5, -3.8f - k * 5.2f, 10, 2.2f, Red); }
    }

    void HotDog()
    {
        Rect(-12, -11, 24, 8, Bun, 4); Rect(-14, -14, 28, 6, new(0xFFA8432C), 3); Line("M-11 -12 L-7 -10.5 L-3 -12.5 L1 -10.5 L5 -12.5 L9 -10.5", Yellow, 1.5f);
        Shape("M-13 -8 H13 L11 0 H-11 Z", White); Line("M-8 -6 L-7 -1 M-2 -6 V-1 M4 -6 V-1 M9 -6 L8 -1", Red, 1.6f);
    }

    void Burger()
    {
        Rect(-10, -5, 20, 5, Bun, 2); Rect(-11, -8, 22, 3.6f, Brown, 1.5f); Rect(-11.5f, -10, 23, 2.4f, Cheese); Rect(-12, -12, 24, 2.6f, Leaf, 1);
        Shape("M-11 -12 Q-10 -22 0 -22 Q10 -22 11 -12 Z", Bun);
    }

    void Chips()
    {
        // The product is taken before the remainder, so k = 0 to 6 lowers the tops by 0, 5, 3, 1,
        // 6, 4, 2: each height once, in no visible order. The lower ends reach -8 to -2, where the
        // packet painted next hides them.
        for (int k = 0; k < 7; k++) Rect(-7.5f + k * 2.2f, -22 + k * 5 % 7, 1.8f, 14, Cheese);
        Shape("M-9 -13 H9 L7 0 H-7 Z", Red); Disc(0, -6.5f, 3, White);
    }

    void Meals()
    {
        // From the oven above, from the pan below: whoever sells one of it sells it warm.
        Row(10, 232, Upper, 7, 28, i => { if (i % 3 == 2) Boxes(); else Pizza(i); }, 1.1f);
        Row(8, 234, Lower, 9, 20, i => { if (i % 3 == 0) HotDog(); else if (i % 3 == 1) Burger(); else Chips(); }, 1.1f);
        Shelves(DarkWood);
        InFront(DarkWood);
        Row(24, 218, Step, 5, 28, i => Bowl(Turn(i, Blue, White, Teal)), 1.3f);
        Row(12, 230, Sill, 5, 34, i =>
        {
            // The middle one of the five places holds the menu board, and the return keeps the
            // plate from being painted over it.
            if (i == 2) { Rect(-17, -34, 34, 34, Ink, 1); Line("M-11 -27 H11 M-11 -20 H6 M-11 -14 H9 M-11 -8 H3", White, 1.6f); return; }
            Oval(0, -2, 20, 4, White); Oval(0, -5, 13, 5, Turn(i, Orange, Yellow)); Disc(-5, -8, 3.4f, Red); Disc(4, -8, 4, Leaf);
        });
    }

    void Bottle(SKColor c, SKColor label)
    {
        Shape("M-1.7 -34 H1.7 V-23 Q4.6 -20 4.6 -17 V0 H-4.6 V-17 Q-4.6 -20 -1.7 -23 Z", c);
        Rect(-4.6f, -14, 9.2f, 8, label); Rect(-2, -34.5f, 4, 3.4f, label); Flat(-3.2f, -18, 1, 17, new(255, 255, 255, 110));
    }

    void Drinks()
    {
        Row(10, 232, Upper, 18, 9, i => Bottle(Turn(i / 3, Green, Orange, Wine, Yellow, Teal, Brown), White), 1.05f);
        // Whole-number division makes groups of three equal bottles. Group 3, bottles 9 to 11, is
        // the white one, so it takes a red label that stands out; moving White in the list means
        // changing this 3 as well.
        Row(10, 232, Lower, 18, 9, i => Bottle(Turn(i / 3, Wine, Yellow, Green, White, Orange, Blue), i / 3 == 3 ? Red : White), 1.05f);
        Shelves(Brass);
        InFront(DarkWood);
        Row(26, 216, Step, 11, 10, i => Bottle(Turn(i / 2, Green, Wine, Yellow), White), 1.25f);
        Row(12, 230, Sill, 4, 50, i =>
        {
            if (i % 2 == 0)
            {
                Rect(-23, -31, 46, 31, Wood, 8); foreach (float y in (ReadOnlySpan<float>)[-26, -8]) Flat(-23, y, 46, 2.6f, Ink);
                Disc(0, -15, 2.5f, DarkWood); return;
            }
            // The bottles stand at -16, -5, 6 and 17, lifted by 4. Save and Restore keep each
            // shift from adding to the one before. The crate follows afterwards, so that only the
            // necks and shoulders above -17 stay in sight.
            for (int k = 0; k < 4; k++) { canvas.Save(); canvas.Translate(-16 + k * 11, -4); Bottle(Turn(k, Green, Wine), White); canvas.Restore(); }
            Rect(-23, -17, 46, 17, Wood); Flat(-23, -9, 46, 1.4f, DarkWood);
        });
    }

    void Tin(SKColor c)
    {
        Rect(-8, -20, 16, 20, c, 1); Rect(-8.6f, -23, 17.2f, 4.4f, c, 1); Flat(-8, -19, 16, 1.2f, new(0, 0, 0, 70)); Oval(0, -9, 5, 5.6f, White);
        Oval(0, -9, 2, 4, Leaf);
    }

    void Pot(SKColor c)
    {
        // Handle and spout come before the belly, which covers the root of the spout and the lower
        // end of the handle.
        Line("M12 -20 Q22 -21 19 -12 Q16 -6 10 -6", c, 2.6f); Shape("M-11 -12 Q-18 -15 -21 -23 L-17 -23 Q-15 -18 -8 -17 Z", c);
        Oval(0, -11, 14, 11.5f, c); Oval(0, -21, 7, 2, White); Disc(0, -24, 2, White); Rect(-7, -2, 14, 2, c);
    }

    void Cup(SKColor c)
    {
        Line("M6 -9 Q11 -9 10 -6 Q9 -3 5 -3", c, 1.6f); Shape("M-7 -11 H7 Q6 -1 2 0 H-2 Q-6 -1 -7 -11 Z", c); Oval(0, -11, 7, 1.6f, Brown);
    }

    void Tea()
    {
        Row(10, 232, Upper, 11, 17, i => Tin(Turn(i, Red, Green, Yellow, Blue, Wine)), 1.2f);
        Row(10, 232, Lower, 11, 17, i => Tin(Turn(i, Teal, Orange, Ink, Red, Green)), 1.2f);
        Shelves(Wood);
        InFront(Wood);
        Row(22, 220, Step, 4, 30, i => Pot(Turn(i, Blue, White, Red, Green)), 1.4f);
        Row(12, 230, Sill, 8, 16, i => { if (i % 3 == 1) Tin(Turn(i, Yellow, Red, Blue)); else Cup(Turn(i, White, Teal, Orange)); }, 1.4f);
    }

    void Loaf(SKColor c)
    {
        Oval(0, -7, 16, 8, c); Oval(-2, -10, 11, 4, new(255, 226, 160, 110));
        Line("M-8 -6 L-5 -12 M-1 -6 L2 -12 M6 -6 L9 -12", new(0xFFF0D8A8), 1.5f);
    }

    void Cake(SKColor c, SKColor top)
    {
        Rect(-1.5f, -9, 3, 9, White); Rect(-9, -1.4f, 18, 1.4f, White); Rect(-19, -10.4f, 38, 2, White, 1); Rect(-16, -24, 32, 14, c, 1.5f);
        Rect(-16, -26, 32, 5, top, 2);
        for (int k = 0; k < 5; k++) { Oval(-13 + k * 6.5f, -21, 2.6f, 3.4f, top); Disc(-12 + k * 6, -27.5f, 2.2f, k % 2 == 0 ? Red : White); }
    }

    void Bread()
    {
        SKColor[] baked = [new(0xFFB87634), new(0xFFC98C42), new(0xFF9C5E2A)];
        Row(10, 232, Upper, 6, 34, i => Loaf(Turn(i, baked)), 1.15f);
        for (int i = 0; i < 14; i++)
        {
            // Each stick leans 5 to the right and ends between 78 and 82. The board painted from
            // 102 to 114 after this loop hides the feet, which is why it must not move ahead of
            // it.
            float x = 22 + i * 14.6f; Line($"M{x} 112 L{x + 5} {78 + dice.Next(5)}", Turn(i, baked), 6.4f);
            Line($"M{x - 0.5f} 104 l3 -2 M{x + 0.8f} 95 l3 -2 M{x + 2} 87 l3 -2", new(0xFFF0D8A8), 1.2f);
        }
        Flat(0, 102, Wide, 12, Times(Wood, 0.8f)); Shelves(Wood);
        InFront(White);
        Row(20, 222, Step, 4, 36, i => Cake(Turn(i, White, Brown, new(0xFFE6C890)), Turn(i, Red, White, Wine, Yellow)), 1.15f);
        Row(12, 230, Sill, 5, 38, i =>
        {
            // Three rolls below and two above in the gaps: k / 3 is the layer and k % 3 the place
            // in it. For k = 4 that gives x = -13 + 13 + 6.5 = 6.5 and y = -18. The basket then
            // covers the undersides.
            for (int k = 0; k < 5; k++) Oval(-13 + k % 3 * 13 + k / 3 * 6.5f, -11 - k / 3 * 7, 7.5f, 5.4f, Turn(k + i, baked));
            Rect(-20, -10, 40, 10, new(0xFFC8A070), 2); Line("M-18 -5 H18", DarkWood, 1);
        });
    }

    void Crate(SKColor c)
    {
        for (int row = 0; row < 3; row++)
            for (int k = 0; k < 5 - row; k++)
            {
                // Rows of 5, 4 and 3 make a pile of twelve. Each row moves right by 4.2, about
                // half the spacing of 8.5, so its fruit rests between those below. The wood comes
                // last and hides the lower part of the front row.
                float x = -17 + k * 8.5f + row * 4.2f, y = -15 - row * 5.6f;
                Disc(x, y, 4.8f, Times(c, 0.9f + 0.2f * dice.NextSingle())); Disc(x - 1.4f, y - 1.8f, 1.1f, new(255, 255, 255, 150));
            }
        Rect(-22, -14, 44, 14, Wood); Flat(-22, -7.4f, 44, 1.2f, DarkWood); Rect(-6, -12, 12, 7, White);
    }

    void Fruit()
    {
        Row(10, 232, Upper, 13, 12, i =>
        {
            Rect(-6, -17, 12, 17, Turn(i, Red, Yellow, Orange, Green), 2); Rect(-6, -21, 12, 4, White, 1); Rect(-6, -12, 12, 7, White);
        }, 1.2f);
        Row(10, 232, Lower, 15, 10, i => Bottle(Turn(i / 3, Green, Yellow, Wine, Orange), White));
        Shelves(DarkWood);
        InFront(DarkWood);
        Row(20, 222, Step, 4, 44, i => Crate(Turn(i, Orange, Red, Yellow, new(0xFF7FA444))), 1.08f);
        Row(8, 234, Sill, 5, 44, i => Crate(Turn(i, new(0xFF7FA444), Yellow, Wine, Orange, Red)));
    }

    void Fish()
    {
        // Unlike the standing goods, this outline lies around its own middle, from the nose at -22
        // to the tail at 18, so the rows below give the height of the fish's middle and not of a
        // foot.
        const string body = "M-22 0 Q-10 -10 9 -4 L18 -9 Q15 0 18 9 L9 4 Q-10 10 -22 0 Z";
        for (int i = 0; i < 18; i++) Flat(0, 20 + i * 6, Wide, 0.6f, new(255, 255, 255, 60));
        Row(10, 232, Upper, 12, 14, i => { Rect(-7, -12, 14, 12, Turn(i / 2, Blue, Red, Yellow), 1.5f); Oval(0, -6, 5, 2.6f, White); }, 1.1f);
        Row(10, 232, Lower, 12, 10, i => Bottle(Turn(i / 2, Yellow, Green, White), Blue));
        Shelves(White);
        InFront();
        // On ice, which rises to the back.
        Shape("M10 247 V232 L26 178 H216 L232 232 V247 Z", new(0xFFDCE8EC));
        for (int i = 0; i < 150; i++) Disc(22 + dice.Next(198), 182 + dice.Next(58), 2.6f, Any(new(0xFFF4FAFC), new(0xFFC4D8E0)));
        // Each row lies 19 lower and reaches 5 further out on both sides, following the ice as it
        // widens to the front. Going from back to front lets a nearer fish cover a farther one.
        for (int row = 0; row < 3; row++)
            Row(26 - row * 5, 216 + row * 5, 192 + row * 19, 4, 0, i =>
            {
                // Fish of a kind lie in pairs, and adding row moves the choice on by one: the back
                // row shows colours 0, 0, 1, 1 and the next 1, 1, 2, 2.
                Oval(0, 4, 20, 6, new(40, 70, 90, 70)); Shape(body, Turn(i / 2 + row, new(0xFF7E98AC), Orange, new(0xFF9AA8A8), Red));
                Oval(-4, 2, 13, 2.4f, new(255, 255, 255, 110)); Disc(-15, -1.6f, 1.6f, Ink);
                if (i % 2 == 0) { Disc(24, 2, 5, Yellow); Disc(24, 2, 3.6f, new(0xFFF0DE94)); }
            });
        // The steel edge ends at 247 like the ice and comes last, to cover its lower border and
        // any grains that reach over it.
        Flat(8, 240, Wide - 16, 7, Steel);
    }
}
