/*
 * Paints flames from closed outlines on a sheet that Decals.Draw scales to 200 units with the
 * origin in its middle, so points run from -100 to 100. The designs call four helpers: Lick shades
 * one outline along a flank, Blaze stacks smaller and smaller flames on one foot, Burning sets an
 * object before such a blaze, and Tail trails flames behind a flying object. They share palettes
 * that run from the dark outer colour to the bright core. What is painted later covers what came
 * before, so the flames mostly precede the object they belong to.
 */
using SkiaSharp;

namespace Quarv.Content;

/// <summary>Flames along the flanks, and things that burn.</summary>
static class Fires
{
    const uint Black = 0x15121A, White = 0xFFFFFF;

    /// <summary>
    /// Ordered from the outermost colour to the core. Lick needs exactly four, because its gradient
    /// has four stops; Blaze and Tail take one layer per colour.
    /// </summary>
    static readonly uint[] classic = [0xB8121A, 0xFF5A14, 0xFFA81E, 0xFFE65C], blue = [0x14247A, 0x1F62E0, 0x48B4FF, 0xD4F4FF],
        green = [0x0C4A2A, 0x1E9C3E, 0x7ADB3A, 0xEDFF9C], purple = [0x3A0F6B, 0x8A2BE0, 0xE85CE8, 0xFFD4F6], ice = [0x0F5A78, 0x3CC4D8, 0xB4F2F4, 0xFFFFFF];

    // From the front of the car to its tail.
    const string Rod = "M-96 6 C-98 -34 -70 -52 -36 -50 C10 -48 50 -56 96 -80 C70 -54 34 -34 2 -32 C-14 -30 -14 -16 0 -16 C34 -16 60 -26 88 -38 C66 -12 34 0 6 2 C-10 4 -10 18 6 18 C40 18 66 12 94 2 C70 28 34 40 0 38 C-14 38 -12 50 0 52 C20 54 38 54 58 50 C24 72 -30 74 -64 56 C-86 44 -96 28 -96 6 Z",
        Wild = "M-96 20 C-98 -20 -74 -44 -44 -44 C-24 -46 -14 -62 -20 -92 C2 -80 10 -60 4 -42 C24 -46 34 -62 34 -80 C52 -62 50 -40 36 -26 C56 -26 74 -40 84 -62 C92 -30 74 0 44 6 C60 12 80 8 96 -6 C88 26 60 44 26 44 C34 54 48 58 62 56 C30 82 -30 80 -62 66 C-84 56 -95 42 -96 20 Z",
        Low = "M-98 0 C-98 -20 -80 -28 -58 -28 C-10 -28 30 -20 98 -44 C60 -14 20 -8 -10 -8 C-20 -8 -20 2 -10 2 C30 4 60 4 98 -10 C66 18 30 24 -4 22 C-14 22 -12 30 -2 32 C20 34 40 32 66 28 C30 48 -30 44 -64 32 C-86 24 -98 16 -98 0 Z",
        Swirl = "M-96 30 C-100 -30 -60 -66 -10 -60 C20 -56 44 -64 60 -90 C70 -56 48 -30 14 -28 C-6 -26 -10 -8 6 -4 C40 4 70 -10 94 -34 C92 8 60 34 20 32 C0 32 -2 46 14 50 C34 56 54 52 74 40 C60 76 0 90 -44 78 C-76 70 -94 54 -96 30 Z",
        Ribbons = "M-98 -20 C-50 -60 20 -40 96 -66 C50 -30 0 -30 -30 -18 C20 -26 60 -12 98 -24 C56 6 0 -6 -40 4 C10 0 50 18 90 12 C50 36 -10 20 -50 24 C-20 32 10 50 44 50 C0 68 -60 56 -98 20 C-84 8 -84 -8 -98 -20 Z";

    /// <summary>
    /// Decals joins this list into the "Goriller/" set and picks by position, so a design added or
    /// moved here also shifts the numbers of the families that follow, from Bolts on.
    /// </summary>
    public static readonly Design[] All =
    [
        art => Lick(art, Rod, classic, 0x1F62E0),
        art => Lick(art, Wild, blue, White),
        art => Lick(art, Ribbons, purple, 0xFFD4F6),
        art => Lick(art, Low, green, Black),
        art => Lick(art, Swirl, [Black, 0x2C1A1E, 0xE0301E, 0xFFB02E], 0xFF8A1E),
        art => art.Put(0, 0, 1, -90, () => Lick(art, Rod, ice, 0x0F5A78)),
        art =>
        {
            // Side -1 lies at y -50 as drawn, side 1 at y 50 upside down, so the two strips mirror
            // each other across the middle.
            foreach (int side in (int[])[-1, 1])
                art.Put(0, side * 50, 0.98f, 0, () =>
                {
                    // Comes after Put has moved the origin, so the strip flips about its own
                    // middle line and stays in place.
                    art.Canvas.Scale(1, -side);
                    // Lick reverses the colours, so only the first 30 percent from the front fades
                    // from light yellow; the rest is flat gold.
                    Lick(art, Low, [0xF2C21E, 0xF2C21E, 0xF2C21E, 0xFFE27A], Black);
                });
        },
        art => Burning(art, classic, () =>
        {
            art.Rim(5, Black, () => art.Put(0, 26, 0.6f, 0, () => Mascots.Skull(art, 0xFFF6DC, Black)));
        }),
        art =>
        {
            Tail(art, classic);
            // Uses the same centre as Tail, so that the tyre sits on the head of the flames.
            art.Put(-42, 30, 0.54f, 0, () => Garage.Tyre(art));
        },
        art => Burning(art, blue, () =>
        {
            art.Rim(4, White, () => art.Disc(0, 32, 50, Black));
            art.Disc(0, 32, 26, White);
            art.Word("8", 0, 50, 50, Black, Lettering.Narrow);
            art.Oval(-26, 6, 12, 6, 0x5C6070, -35);
        }),
        art => Burning(art, classic, () => art.Rim(5, White, () => art.Put(0, 30, 0.56f, 0, () => art.Fill(Smileys.Heart, new(0xF2334A, 0x8A0F20))))),
        art =>
        {
            // The layer loop is the outer one, so all twelve tongues of a colour lie below the
            // next colour. Tips draw in from -98 to -88, -78 and -68 while the feet stay at -50.
            for (int layer = 0; layer < 4; layer++)
                for (int i = 0; i < 12; i++)
                    art.Put(0, 0, 1, i * 30, () => art.Fill($"M-22 -50 C-26 {-78 + layer * 6} 4 {-76 + layer * 6} 14 {-98 + layer * 10} C22 {-74 + layer * 6} 30 -64 22 -50 Z", classic[layer]));
            // Clears the inner ends of the tongues; the ring of radius 49 and width 6 then starts
            // at 46, just where the hole ends.
            art.Hole(0f, 0f, 46f);
            art.Ring(0, 0, 49, 6, Black);
        },
        art => art.Rim(5, White, () => art.Rim(4, Black, () =>
        {
            art.Put(0, 66, 1, 24, () => art.Box(0, 0, 130, 20, new(0xA0663A, 0x5E3718), 10));
            art.Put(0, 66, 1, -24, () => art.Box(0, 0, 130, 20, new(0xB8784A, 0x6B4020), 10));
            Blaze(art, classic, 0, 50, 0.86f);
        })),
        art =>
        {
            Tail(art, [0x3A0F6B, 0xC42BA0, 0xFF7A3A, 0xFFE65C]);
            art.Rim(4, Black, () => art.Disc(-44, 32, 44, new(0x9A8478, 0x4A3A38)));
            // The craters must stay inside the rock of radius 44: the one at (-30, 44) is 18.4
            // from the centre and reaches 31.4.
            foreach (var (x, y, r) in ((int, int, int)[])[(-58, 20, 11), (-30, 44, 13), (-30, 12, 6), (-62, 48, 7)]) art.Disc(x, y, r, 0x3A2C2C);
        },
        art => art.Rim(4, White, () =>
        {
            art.Both("M0 10 C20 -40 60 -60 98 -58 C88 -44 84 -36 88 -24 C74 -26 70 -18 72 -4 C58 -8 52 2 50 14 C36 8 26 20 18 34 L0 40 Z", new(0xFFC21F, 0xD8201E));
            art.Fill("M0 -86 C18 -84 22 -66 14 -52 C24 -20 20 10 0 44 C-20 10 -24 -20 -14 -52 C-22 -66 -18 -84 0 -86 Z", new(0xFFE65C, 0xF0501E));
            art.Both("M-2 36 C16 50 10 74 34 96 C10 92 2 82 -2 70 Z", new(0xFF7A1E, 0xB8121A));
            art.Fill("M-10 -70 L-30 -62 L-10 -58 Z", 0xFFF2C0);
            art.Disc(-4, -70, 4, Black);
        }),
        art => art.Put(0, 0, 1, 32, () =>
        {
            // The stick spans y 6 to 98; its upper end is hidden by the head, which is painted
            // after the flame to show in front of it.
            art.Rim(4, White, () => art.Rim(3, Black, () => art.Box(0, 52, 17, 92, new(0xF2CF94, 0xC4935A), 3)));
            Blaze(art, classic, 0, 14, 0.66f);
            art.Oval(0, 6, 13, 19, new(0xD8201E, 0x5E0F14));
        }),
        art =>
        {
            Blaze(art, green, 0, 60, 0.98f);
            art.Rim(4, Black, () => art.Word("TOXIC", 0, 84, 58, 0xEDFF9C, Lettering.Creepster, 176));
        },
        art => Burning(art, purple, () => art.Put(0, 36, 0.56f, 0, () => art.Rim(6, Black, () => Garage.Piston(art)))),
        art =>
        {
            Lick(art, Swirl, classic, Black);
            art.Rim(6, Black, () => art.Word("HOT", -20, 30, 88, White, Lettering.Headline, 140, 0.1f));
        },
        art => Burning(art, ice, () =>
        {
            art.Rim(5, Black, () => art.Fill("M-40 84 V20 C-40 -22 40 -22 40 20 V84 L26 72 L13 86 L0 72 L-13 86 L-26 72 Z", White));
            art.Mirrored(() => art.Oval(15, 24, 8, 12, Black));
            art.Oval(15, 24, 8, 12, Black);
            art.Oval(0, 48, 8, 6, Black);
        }),
        art =>
        {
            Lick(art, Wild, [0x7A0F1C, 0xE0301E, 0xFF8A1E, 0xFFE65C], Black);
            art.Rim(4, Black, () => art.Star(-42, 18, 5, 34, 14, White, 8));
        },
    ];

    /// <summary>Bright at the front, dark towards the tips, with a thin line all round.</summary>
    static void Lick(Sticker art, string shape, uint[] colours, uint line)
    {
        // The flat fill only serves to give the rim its shape; the gradient is then laid over the
        // same outline without touching the line.
        art.Rim(4, line, () => art.Fill(shape, colours[0]));
        using var flame = Sticker.Parse(shape);
        using var paint = Ink.Brush(SKColors.White);
        // Reversing puts the core colour at the front. With classic, 0xFFE65C lies at x -96,
        // 0xFFA81E near -40, 0xFF5A14 near 19 and 0xB8121A at the tail. Reverse yields a new
        // sequence, so the shared palette keeps its order.
        paint.Shader = SKShader.CreateLinearGradient(new(-96, 0), new(90, -20), [.. colours.Reverse().Select(colour => Ink.Rgb((int)colour))], [0, 0.3f, 0.62f, 1], SKShaderTileMode.Clamp);
        art.Canvas.DrawPath(flame, paint);
    }

    /// <summary>
    /// The foot is the origin of the outline, so each layer shrinks towards it and all of them
    /// stand on the same spot.
    /// </summary>
    static void Blaze(Sticker art, uint[] colours, float x, float foot, float size)
    {
        for (int layer = 0; layer < colours.Length; layer++)
        {
            // Gives 1, 0.78, 0.56 and 0.34 for four colours. A sixth would get -0.1 and turn the
            // flame over, so five is the limit.
            float share = 1 - layer * 0.22f;
            art.Put(x, foot, size * share, 0, () =>
                art.Fill("M0 14 C-58 14 -82 -24 -66 -62 C-60 -76 -58 -86 -62 -100 C-44 -94 -36 -82 -34 -68 C-30 -96 -22 -126 4 -146 C2 -120 18 -108 28 -86 C32 -96 32 -104 30 -114 C60 -88 78 -56 70 -26 C62 4 34 14 0 14 Z",
                colours[layer]));
        }
    }

    static void Burning(Sticker art, uint[] colours, Action thing)
    {
        // Only the outer colour gets the white rim, and at 1.12 it rises to about y -89, close to
        // the edge of the sheet.
        art.Rim(3, White, () => Blaze(art, [colours[0]], 0, 74, 1.12f));
        // The shares start again at 1 for the second colour, so the sizes are 0.98, 0.76 and 0.55.
        // The palette must hold at least one colour.
        Blaze(art, colours[1..], 0, 74, 0.98f);
        thing();
    }

    /// <summary>Of something that flies to the lower left.</summary>
    static void Tail(Sticker art, uint[] colours)
    {
        // Layers shrink by 0.15 towards the head at (-42, 30), so the tips fall back while the
        // head stays: the far tip goes from (96, -98) in the first layer to about (34, -40) in the
        // fourth.
        for (int layer = 0; layer < colours.Length; layer++)
            art.Put(-42, 30, 1 - layer * 0.15f, 0, () =>
            {
                const string tail = "M-50 22 C-62 -24 -30 -54 -6 -52 C30 -70 40 -100 78 -124 C70 -104 72 -94 64 -80 C92 -98 112 -104 138 -128 C130 -98 110 -70 88 -52 C104 -52 116 -58 134 -62 C108 -26 66 0 52 14 C44 52 -30 66 -50 22 Z";
                // A rim on the inner layers would draw white lines through the flame.
                if (layer == 0) art.Rim(3, White, () => art.Fill(tail, colours[0]));
                else art.Fill(tail, colours[layer]);
            });
    }
}
