/*
 * Paints stripes, checks and one lettered band in white alone, so the shapes and the gaps between
 * them make the whole design. Coordinates run from -100 to 100, and a box of length 200 therefore
 * crosses the full sheet. Each design stands by itself, and its place in the list sets its number
 * within the "Siyah/" set.
 */
namespace Quarv.Content;

/// <summary>Stripes in one colour, for hoods, doors and sills.</summary>
static class HoodStripes
{
    const uint White = 0xFFFFFF;

    public static readonly Design[] All =
    [
        art =>
        {
            // The pair spans -42 to -6 and 6 to 42, which leaves a gap of 12.
            art.Box(-24, 0, 36, 200, White);
            art.Box(24, 0, 36, 200, White);
        },
        art =>
        {
            art.Box(-8, 0, 58, 200, White);
            art.Box(32, 0, 9, 200, White);
            art.Box(50, 0, 5, 200, White);
        },
        art =>
        {
            art.Box(0, -10, 200, 26, White);
            art.Box(0, 12, 200, 8, White);
            art.Box(0, 26, 200, 4, White);
        },
        art => art.Poly(White, -98, -10, 40, -16, 98, -46, 74, -4, 20, 14, -98, 14),
        art =>
        {
            // Bars are 22 wide and 38 apart, so 16 stays open between them.
            for (int i = 0; i < 5; i++) art.Poly(White, -90 + i * 38, 96, -68 + i * 38, 96, -16 + i * 38, -96, -38 + i * 38, -96);
        },
        art =>
        {
            for (int i = 0; i < 10; i++)
                for (int k = 0; k < 4; k++)
                    if ((i + k) % 2 == 0) art.Box(-90 + i * 20, -30 + k * 20, 20, 20, White);
        },
        art =>
        {
            art.Blade("M-98 30 C-30 30 20 20 98 -40", 34, White, 0.2f, 0.7f);
            art.Blade("M-90 52 C-20 52 40 40 92 0", 14, White, 0.2f, 0.7f);
        },
        art =>
        {
            // Centres keep a step of 16 while the bars thin from 11 to 3.3, so the gaps widen from
            // about 5 to 12.
            for (int i = 0; i < 12; i++) art.Box(0, -88 + i * 16, 196 - i * 15, 11 - i * 0.7f, White);
        },
        art =>
        {
            art.Both("M-1 98 V-98 H12 L64 98 H46 L10 -40 V98 Z", White);
            art.BothLines("M78 96 L26 -96", White, 6);
        },
        art =>
        {
            art.Box(0, 0, 200, 60, White);
            art.Word("RACING", 0, 18, 52, White, Lettering.Headline);
            using var font = Letterings.Font(Lettering.Headline, 52);
            using var word = font.GetTextPath("RACING");
            // The outline starts at x 0, so it is moved by half its inked width to centre it on
            // the band before it is cut out.
            art.Put(-word.TightBounds.MidX, 18, 1, 0, () => art.Hole(word));
        },
    ];
}
