/*
 * Draws mock road signs, from a list of delegates that take the Sticker to draw on. Nearly all of
 * them pick a frame, Triangle, Diamond, Round or Plate, and hand it an action with the symbol; the
 * frame paints its rim and ground first and then runs that action on top. The last entry, an
 * octagon, builds its own frame and therefore checks IsRim itself.
 */
namespace Quarv.Content;

/// <summary>Warnings and orders that no road has.</summary>
static class RoadSigns
{
    const uint Black = 0x17181C, White = 0xFAFAF7, Red = 0xD3202A, Yellow = 0xFFC81F, Blue = 0x1560B8;

    public static readonly Design[] All =
    [
        art => Triangle(art, () =>
        {
            art.Fill("M-9 -30 H9 L5 22 H-5 Z", Black);
            art.Disc(0, 38, 8, Black);
        }),
        art => Diamond(art, () =>
        {
            art.Fill("M-30 -34 Q0 -44 30 -34 L36 -12 H-36 Z M-42 -10 H42 V14 H-42 Z", Black);
            art.Box(-30, 18, 14, 16, Black, 3);
            art.Box(30, 18, 14, 16, Black, 3);
            // The right-hand track is the left one moved by 60, apart from its end point, so both
            // swing the same way; a mirrored path would make them swing apart.
            art.Line("M-30 32 Q-46 46 -28 54 Q-10 62 -24 74 M30 32 Q14 46 32 54 Q50 62 34 70", Black, 7);
        }),
        art => Triangle(art, () => art.Poly(Black, 6, -36, -20, 10, -4, 10, -12, 44, 20, -4, 4, -4, 16, -36)),
        art => Round(art, Red, () => art.Word("∞", 0, 26, 96, Black, Lettering.Narrow, 100)),
        art => Round(art, Red, () =>
        {
            art.Fill("M-54 30 Q-52 18 -34 18 H30 Q40 16 38 -2 L34 -20 L40 -34 L46 -18 L56 -32 L54 -14 Q62 30 36 34 H-46 Q-54 34 -54 30 Z", Black);
            art.Disc(-6, -2, 29, Black);
            art.Line("M-6 -2 Q4 -12 8 0 Q8 16 -8 14 Q-24 10 -22 -8 Q-14 -24 4 -20", White, 5);
            // Drawn last to cross out the snail. Its ends lie about 73.5 from the middle, past the
            // white disc of 70, so the stroke joins the red edge.
            art.Line("M-52 -52 L52 52", Red, 13);
        }),
        art => Diamond(art, () =>
        {
            // Blades start 14 from the middle and the hub has a radius of 9, which leaves a gap of
            // 5 between them.
            for (int i = 0; i < 3; i++) art.Put(0, 0, 1, i * 120, () => art.Fill("M0 -14 L-24 -58 A62 62 0 0 1 24 -58 Z", Black));
            art.Disc(0, 0, 9, Black);
        }),
        art => Diamond(art, () =>
        {
            art.Line("M-26 54 V12 Q-26 -10 0 -10 Q26 -10 26 -32 V-40", Black, 15);
            // The base of the arrowhead is at y -36 and the shaft runs on to -40, so the two
            // overlap without a seam.
            art.Poly(Black, 0, -36, 52, -36, 26, -70);
        }),
        art => Plate(art, Blue, () =>
        {
            art.Word("P", 0, 22, 108, White, Lettering.Narrow);
            art.Word("FOR HEROES ONLY", 0, 62, 24, White, Lettering.Narrow, 130);
        }),
        art => Diamond(art, () =>
        {
            art.Fill("M-46 -24 Q0 -2 46 -24 Q40 -38 22 -40 Q20 -60 0 -60 Q-20 -60 -22 -40 Q-40 -38 -46 -24 Z", Black);
            // The beam widens from 36 to 68 and must come before the car, which stands in it.
            art.Poly(0xB88A00, -18, -8, 18, -8, 34, 62, -34, 62);
            art.Fill("M-24 42 Q-22 34 -14 34 L-8 22 H10 L18 34 Q26 34 26 44 H-24 Z", Black);
            art.Disc(-12, 45, 6, Black);
            art.Disc(14, 45, 6, Black);
        }),
        art => Plate(art, Yellow, () =>
        {
            art.Fill("M0 -64 C10 -40 34 -26 34 4 C34 30 18 44 0 44 C-18 44 -34 30 -34 4 C-34 -8 -26 -14 -22 -26 C-16 -18 -12 -16 -8 -16 C-12 -34 -8 -50 0 -64 Z", Black);
            // The inner flame is painted in the colour of the plate, not cut out, so it has to
            // match the colour passed to Plate.
            art.Fill("M0 -6 C6 8 16 14 16 26 C16 36 8 42 0 42 C-8 42 -16 36 -16 26 C-16 14 -6 8 0 -6 Z", Yellow);
            art.Word("RUNS HOT", 0, 72, 25, Black, Lettering.Narrow, 104);
        }),
        art => art.Rim(5, White, () =>
        {
            // A regular octagon has corners on the axes; a turn of 22.5 degrees, half of its 45
            // degree step, lays flat sides at the top and bottom.
            art.Put(0, 0, 1, 22.5f, () => art.Fill(Sticker.Regular(8, 88), Red));
            // This action also runs to make the rim, where the inner line and the words would add
            // nothing to the outline.
            if (art.IsRim) return;
            using (var line = Sticker.Regular(8, 78)) art.Put(0, 0, 1, 22.5f, () => art.Line(line, White, 4));
            art.Word("NEVER", 0, -8, 38, White, Lettering.Narrow, 112);
            art.Word("STOP", 0, 44, 58, White, Lettering.Narrow, 126);
        }),
    ];

    /// <summary>
    /// The symbol runs at full scale and has to fit the white panel, which is only 132 wide at its
    /// foot and closes to a point at y -56.
    /// </summary>
    static void Triangle(Sticker art, Action sign)
    {
        art.Rim(5, White, () => art.Fill("M-9 -80 Q0 -94 9 -80 L90 62 Q96 76 80 78 H-80 Q-96 76 -90 62 Z", Red));
        art.Fill("M0 -56 L66 60 H-66 Z", White);
        sign();
    }

    /// <summary>
    /// The 130 square on its corner reaches about 92, and the black line sits inside at 84. With
    /// the symbol scaled to 0.86, a point stays within that line while |x| + |y| is below about 97.
    /// </summary>
    static void Diamond(Sticker art, Action sign)
    {
        art.Rim(4, White, () => art.Box(0, 0, 130, 130, Yellow, 12, 45));
        using (var line = Sticker.Regular(4, 84)) art.Line(line, Black, 5);
        art.Put(0, 0, 0.86f, 0, sign);
    }

    /// <summary>
    /// The white disc of 70 over the one of 90 leaves an edge 20 wide.
    /// </summary>
    static void Round(Sticker art, uint edge, Action sign)
    {
        art.Rim(4, White, () => art.Disc(0, 0, 90, edge));
        art.Disc(0, 0, 70, White);
        sign();
    }

    static void Plate(Sticker art, uint colour, Action sign)
    {
        art.Rim(5, White, () => art.Box(0, 0, 168, 168, colour, 18));
        sign();
    }
}
