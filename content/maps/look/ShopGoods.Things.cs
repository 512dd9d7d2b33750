/*
 * Picks and paints the window for one trade, and holds the colour helpers that the windows share.
 * Draw maps a Wares value to one window method, which sets out its things through Row, Put or its
 * own loops, and these call painters such as Cover, Framed or Shoe. Windows with goods at Step
 * hand InFront a colour, the others call it without one. Any draws a colour from dice, while Turn
 * depends on the number alone; it indexes by remainder, so the number must not be negative and the
 * list not empty.
 */
using SkiaSharp;

namespace Quarv.Content;

/// <summary>One window for each trade. Every thing is drawn upwards from the middle of its foot.</summary>
sealed partial class ShopGoods
{
    void Draw(Wares wares)
    {
        // There is no default, so a value without a case paints no goods and raises no error. A
        // new trade needs its line here besides its method.
        switch (wares)
        {
            case Wares.Books: Books(); break;
            case Wares.Clothes: Clothes(); break;
            case Wares.Meals: Meals(); break;
            case Wares.Pictures: Pictures(); break;
            case Wares.Bread: Bread(); break;
            case Wares.Wheels: Wheels(); break;
            case Wares.Flowers: Flowers(); break;
            case Wares.Drinks: Drinks(); break;
            case Wares.Tea: Tea(); break;
            case Wares.Toys: Toys(); break;
            case Wares.Fruit: Fruit(); break;
            case Wares.Shoes: Shoes(); break;
            case Wares.Music: Music(); break;
            case Wares.Lamps: Lamps(); break;
            case Wares.Fish: Fish(); break;
            case Wares.Tools: Tools(); break;
            case Wares.Care: Care(); break;
            case Wares.Glasses: Glasses(); break;
        }
    }

    /// <summary>
    /// Takes one draw from dice on each call, so two calls in a row may differ; keep the result
    /// where several parts must match, as Spines does. At least one colour is needed.
    /// </summary>
    SKColor Any(params ReadOnlySpan<SKColor> colours) => colours[dice.Next(colours.Length)];

    /// <summary>The colours in turn.</summary>
    static SKColor Turn(int i, params ReadOnlySpan<SKColor> colours) => colours[i % colours.Length];

    void Spines(float foot)
    {
        // The loop has no step of its own, as the body moves x on. It cannot stall: the inner
        // limit lies 2 further right than this one, so each round places at least one volume.
        for (float x = 10; x < Wide - 16;)
        {
            // Several volumes of one work, then the next.
            var c = Any(Red, Teal, Yellow, Blue, Green, Orange, White, Wine, Brown);
            // Height and width are drawn once for each work, so its two to five volumes match.
            // Heights run from 24 to 37, widths from 3.6 to just under 6.
            float high = 24 + dice.Next(14), wide = 3.6f + dice.NextSingle() * 2.4f;
            for (int i = dice.Next(2, 6); i > 0 && x < Wide - 14; i--, x += wide)
            {
                Rect(x, foot - high, wide - 0.4f, high, c);
                Flat(x, foot - high + 4, wide - 0.4f, 1.6f, new(255, 236, 190, 190)); Flat(x, foot - 7, wide - 0.4f, 1.6f, new(255, 236, 190, 140));
            }
            // One time in three a wider gap of 5 parts the works; otherwise they stand almost as
            // close as the volumes within one.
            x += dice.Next(3) == 0 ? 5 : 0.4f;
        }
    }

    void Cover(SKColor c, SKColor sign)
    {
        Rect(-10, -28, 20, 28, c, 0.6f); Flat(-10, -28, 2, 28, new(0, 0, 0, 60));
        Flat(-5, -24, 12, 2.4f, White); Flat(-3, -20, 8, 1.4f, White); Disc(1, -9, 5, sign);
    }

    void Books()
    {
        Spines(Upper); Spines(Lower); Shelves(Wood);
        InFront(Wood);
        Row(22, 220, Step, 7, 20, i => Cover(Turn(i, Blue, Red, White, Green, Orange, Wine, Teal), Turn(i, Yellow, White, Red)));
        Row(12, 230, Sill, 5, 26, i =>
        {
            // Steps of 3 through seven colours never repeat within five books: the first pile
            // takes 0, 3, 6, 2, 5. The draw shifts each book by up to 2, for an untidy edge.
            for (int k = 0; k < 5; k++)
                Rect(-14 + dice.Next(3), -5 - k * 4.6f, 27, 4.2f, Turn(i * 2 + k * 3, Red, White, Blue, Yellow, Teal, Brown, Green));
        });
    }

    void Framed(float wide, float high, int i)
    {
        Rect(-wide / 2 + 2, -high + 2, wide, high, new(0, 0, 0, 60));
        Rect(-wide / 2, -high, wide, high, DarkWood);
        var ground = Turn(i, new(0xFFD8573A), new(0xFF1F4E79), new(0xFFE3A63A), new(0xFF2E7A70), new(0xFF6A3A6E));
        canvas.Save();
        canvas.Translate(0, -high);
        // From here on the picture is one unit wide and high, with x from -0.5 to 0.5 and y from 0
        // at the top to 1, so the same outlines fit any size. Uneven margins even out: at 38 by
        // 62, 0.05 and 0.03 leave about 1.9 of frame on each side. Restore then gives the caller
        // its own scale back.
        canvas.Scale(wide, high);
        Flat(-0.45f, 0.03f, 0.9f, 0.94f, ground);
        // A sun over hills, a skyline or mountains, and below it the name of the film.
        Shape("M-0.26 0.3 A0.26 0.17 0 1 1 0.26 0.3 A0.26 0.17 0 1 1 -0.26 0.3 Z", Turn(i, Yellow, Yellow, Red, new(0xFFF4D9A0), Orange));
        Shape(((string[])["M-0.45 0.5 Q-0.2 0.34 0 0.46 T0.45 0.42 V0.72 H-0.45 Z", "M-0.45 0.52 H-0.3 V0.36 H-0.14 V0.48 H0 V0.28 H0.15 V0.44 H0.3 V0.38 H0.45 V0.72 H-0.45 Z",
            "M-0.45 0.72 V0.58 L-0.18 0.3 L-0.02 0.5 L0.14 0.38 L0.45 0.62 V0.72 Z"])[i % 3], Ink);
        foreach (var (down, half) in (ReadOnlySpan<(float, float)>)[(0.77f, 0.34f), (0.86f, 0.2f)]) Flat(-half, down, 2 * half, 0.055f, White);
        canvas.Restore();
    }

    /// <summary>Posters, as galleries, cinemas and travel agents all have them.</summary>
    void Pictures()
    {
        for (int i = 0; i < 5; i++)
        {
            canvas.Save(); canvas.Translate(29 + i * 46, 112); Framed(38, 62, i); canvas.Restore();
        }
        InFront();
        foreach (var (x, i) in (ReadOnlySpan<(float, int)>)[(56, 6), (176, 1)])
            Put(x, Sill, 50, () =>
            {
                Line("M0 -104 L-24 0 M0 -104 L24 0 M0 -104 V-12", DarkWood, 3); Rect(-30, -36, 60, 3, Wood);
                // Lifts the poster so that its foot rests on the ledge at -36. The shift is not
                // undone in here, so it relies on Put to reset the canvas.
                canvas.Translate(0, -36); Framed(42, 66, i);
            });
        Put(116, Sill, 22, () => { Rect(-13, -38, 26, 38, White); Shape("M-7 -38 Q-16 -54 -5 -60 V-68 H5 V-60 Q16 -54 7 -38 Z", Teal); });
    }

    void Clothes()
    {
        Flat(0, 30, Wide, 1.6f, Steel);
        for (int i = 0; i < 17; i++)
        {
            // The first garment stands alone and the rest hang in pairs: i = 0 to 4 gives 0, 1, 1,
            // 2, 2. At 12.2 apart and about 15 wide, each one overlaps its neighbour to the left.
            var c = Turn(i / 2 + i % 2, Red, White, Blue, Yellow, Teal, Ink, Orange, Green);
            float x = 18 + i * 12.2f, high = 52 + dice.Next(22);
            Line($"M{x + 6} 30 V34", Steel, 1);
            Shape($"M{x} 40 L{x + 6} 34 L{x + 13} 40 L{x + 14} {34 + high} H{x - 1} Z", c); Flat(x + 10.6f, 42, 2.4f, high - 9, new(0, 0, 0, 60));
        }
        InFront();
        (string Outline, SKColor C, string Lines, SKColor Trim)[] worn =
        [
            ("M-19 -112 Q-14 -117 -7 -119 Q0 -110 7 -119 Q14 -117 19 -112 L13 -76 L24 -26 H-24 L-13 -76 Z", Red, "M-13 -77 H13", White),
            ("M-22 -108 Q-20 -116 -8 -119 H8 Q20 -116 22 -108 L27 -66 L20 -64 L18 -92 V-44 H-18 V-92 L-20 -64 L-27 -66 Z", Blue,
                "M0 -102 V-46 M-7 -118 L0 -102 L7 -118", White),
            ("M-20 -110 Q-16 -117 -7 -119 H7 Q16 -117 20 -110 L29 -88 L22 -82 L17 -94 V-52 H-17 V-94 L-22 -82 L-29 -88 Z", Yellow,
                "M-16 -82 H16 M-16 -74 H16", Orange),
        ];
        // The count of 3 has to match the entries in worn, which the callback indexes by i.
        Row(16, 226, Sill, 3, 34, i =>
        {
            Rect(-1.4f, -50, 2.8f, 50, Brass); Rect(-12, -2.4f, 24, 2.4f, Brass, 1); Rect(-4, -126, 8, 14, new(0xFFC9A684), 2);
            // Only the shirt in the middle goes with trousers. They begin at -50, above its hem at
            // -44, and are painted before it, so no gap shows.
            if (i == 1) { Rect(-17, -50, 15.6f, 46, Ink); Rect(1.4f, -50, 15.6f, 46, Ink); }
            Shape(worn[i].Outline, worn[i].C); Line(worn[i].Lines, worn[i].Trim, 1.8f);
        }, 0.94f);
    }

    /// <summary>
    /// Kind 0 is a laced low shoe, 1 a boot, and any other number ends up as the high heel, with
    /// the toe pointing right in all of them.
    /// </summary>
    void Shoe(int kind, SKColor c)
    {
        if (kind == 0)
        {
            Shape("M-15 -3 V-17 Q-10 -14 -5 -18 L3 -10 Q15 -9 16 -3 Z", c); Rect(-15.6f, -3.4f, 32, 3.4f, White, 1.4f);
            Line("M-4 -13 L-1 -16 M0 -10 L3 -13", White, 1.4f);
        }
        else if (kind == 1)
        {
            Shape("M-13 -2 V-32 H1 V-15 Q13 -13 14 -2 Z", c); Rect(-14, -2.6f, 29, 2.6f, Ink, 1); Flat(-13, -31, 14, 3, new(255, 232, 180, 150));
        }
        else { Shape("M-14 -16 Q-8 -19 -5 -13 Q3 -3 15 -3.4 L16 0 H2 Q-6 -7 -9 -9 L-11 0 H-13 Z", c); }
    }

    void Shoes()
    {
        Row(10, 232, Upper, 6, 30, i => Shoe(2, Turn(i, Red, Ink, Orange, Wine, Teal)));
        Row(10, 232, Lower, 6, 30, i => Shoe(1, Turn(i, Brown, Ink, Wine, DarkWood)));
        Shelves(White);
        InFront(White);
        Row(24, 218, Step, 5, 32, i => Shoe(0, Turn(i, Red, Teal, Yellow, Ink, Blue)), 1.1f);
        Row(10, 232, Sill, 5, 32, i => Shoe(i % 2, Turn(i, Brown, Blue, Wine, Orange, Ink)), 1.1f);
    }

    void Spectacles(SKColor c)
    {
        // The pale glass laid over the coloured oval leaves a rim; the sign of side mirrors the
        // left eye to the right.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) { Oval(side * 6, -7, 5.6f, 5, c); Oval(side * 6, -7, 4, 3.5f, new(0xFFDCEBEC)); }
        Line("M-1.5 -8 Q0 -9.5 1.5 -8", c, 1.3f);
    }

    void Glasses()
    {
        Row(12, 230, Upper, 9, 16, i => Spectacles(Turn(i, Ink, Red, Brown, Blue)), 1.2f);
        Row(12, 230, Lower, 7, 22, i =>
        {
            Disc(0, -13, 13, Turn(i, Red, White, Brass, Ink, Teal)); Disc(0, -13, 10.4f, White); Line("M0 -20 V-13 L5 -10", Ink, 1.5f);
        }, 1.15f);
        Shelves(White);
        InFront(White);
        Row(24, 218, Step, 5, 26, i =>
        {
            Rect(-13, -17, 26, 17, Turn(i, Ink, Brown, Steel), 2); Rect(-8, -20, 9, 4, Ink, 1); Flat(-13, -13, 26, 2, Steel);
            Disc(0, -8, 7, Steel); Disc(0, -8, 5.4f, Ink); Disc(-1.5f, -9.5f, 1.5f, White);
        }, 1.2f);
        Row(12, 230, Sill, 6, 20, i =>
        {
            // The case is painted first, then the origin moves up so that the spectacles sit just
            // above its top at -12.
            Rect(-10, -12, 20, 12, Turn(i, Wine, Teal, White), 1); canvas.Translate(0, -11); Spectacles(Turn(i, Yellow, Ink, Red));
        }, 1.3f);
    }
}
