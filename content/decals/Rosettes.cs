/*
 * Draws one-colour ornaments by repeating a motif round the middle, mostly through Around, which
 * turns the Sticker and runs the same action again. White shapes are painted and then opened up
 * with Hole and Scratch, so a cut must follow the paint it opens, and whatever shows inside a cut
 * must follow the cut.
 */
namespace Quarv.Content;

/// <summary>Patterns that turn about a middle, for hoods, roofs and fuel lids.</summary>
static class Rosettes
{
    const uint White = 0xFFFFFF;

    public static readonly Design[] All =
    [
        art =>
        {
            Around(art, 12, () => art.Fill("M0 -30 C-26 -56 -18 -84 0 -98 C18 -84 26 -56 0 -30 Z", White));
            // The holes get a round of their own after the petals, so no petal can be painted over
            // a hole.
            Around(art, 12, () => art.Hole("M0 -44 C-11 -58 -8 -74 0 -84 C8 -74 11 -58 0 -44 Z"));
            art.Ring(0, 0, 24, 7, White);
            art.Disc(0, 0, 9, White);
        },
        art =>
        {
            // The half shapes start at x -1, just past the middle, so each overlaps its mirror
            // image and no seam shows.
            art.Both("M-1 70 C40 70 70 40 84 0 C54 8 34 24 -1 70 Z", White);
            art.Both("M-1 60 C30 30 52 -10 50 -54 C24 -36 6 -6 -1 40 Z", White);
            art.Both("M-1 44 C14 10 16 -40 -1 -86 Z", White);
            art.BothScratches("M4 52 C26 24 40 -8 44 -40 M6 62 C34 34 54 16 76 8", 3);
            art.Blade("M-90 76 C-30 96 30 96 90 76", 8, White, 0.5f);
        },
        art =>
        {
            // Ring 0 has 8 dots of radius 5 at distance 25; ring 3 has 20 dots of radius 9.5 at
            // 89.5. The extra 11 degrees per ring keep the dots from lining up at the top.
            for (int ring = 0; ring < 4; ring++) Around(art, 8 + ring * 4, () => art.Disc(0, -25 - ring * 21.5f, 5 + ring * 1.5f, White), ring * 11);
            art.Disc(0, 0, 13, White);
            art.Ring(0, 0, 36, 3, White);
            art.Ring(0, 0, 58, 3, White);
        },
        art =>
        {
            Around(art, 6, () =>
            {
                art.Line("M0 -14 V-94 M0 -40 L-18 -58 M0 -40 L18 -58 M0 -62 L-16 -80 M0 -62 L16 -80", White, 8);
            });
            art.Star(0, 0, 6, 20, 11, White);
        },
        art =>
        {
            Around(art, 16, () => art.Blade("M0 -30 C26 -46 24 -76 2 -97", 13, White, 0.35f));
            art.Ring(0, 0, 27, 5, White);
            art.Star(0, 0, 8, 20, 9, White);
        },
        art =>
        {
            using (var eye = Sticker.Cog(24, 97, 89)) art.Fill(eye, White);
            // Clears the cog down to a toothed band, so the points and the disc must come after
            // it.
            art.Hole(0f, 0f, 78f);
            Around(art, 8, () => art.Poly(White, 0, -74, 15, -40, 0, -22, -15, -40));
            // Half of the 45 degree step sets these points between the larger ones.
            Around(art, 8, () => art.Poly(White, 0, -76, 7, -60, -7, -60), 22.5f);
            art.Disc(0, 0, 13, White);
        },
        art =>
        {
            Around(art, 5, () => art.Fill("M0 -10 C-40 -30 -42 -84 0 -74 C42 -84 40 -30 0 -10 Z", White));
            Around(art, 5, () => art.Scratch("M0 -22 V-58 M-4 -30 L-14 -52 M4 -30 L14 -52", 3.4f));
            art.Hole(0f, 0f, 17f);
            art.Disc(0, 0, 11, White);
        },
        art =>
        {
            for (int i = 0; i < 7; i++)
            {
                // Sizes fall from 97 to 16 while the turn grows from 0 to 66 degrees. The path is
                // disposed at the end of each pass, so Put has to run its action before it
                // returns.
                using var square = Sticker.Regular(4, 97 - i * 13.5f);
                art.Put(0, 0, 1, i * 11, () => art.Line(square, White, 4.4f));
            }
        },
    ];

    /// <summary>
    /// Spreads the copies evenly from the starting angle. The float 360 keeps fractions: a count of
    /// 16 steps by 22.5 degrees. A count of zero draws nothing.
    /// </summary>
    static void Around(Sticker art, int count, Action one, float from = 0)
    {
        for (int i = 0; i < count; i++) art.Put(0, 0, 1, from + i * 360f / count, one);
    }
}
