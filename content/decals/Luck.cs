/*
 * Draws lucky charms and games from simple shapes and the heart outline of Smileys, which also
 * serves as clover leaf and, upside down, as spade. The two lists are separate because Decals puts
 * them at different places in the "Goriller/" set, so an addition to either shifts the families
 * after it. Die is the shared helper for the pair of dice.
 */
namespace Quarv.Content;

/// <summary>What brings luck, and what one plays with.</summary>
static class Luck
{
    const uint Black = 0x15161C, White = 0xFAFAF6, Red = 0xD81E2C;

    public static readonly Design[] Charms =
    [
        art =>
        {
            art.Put(0, 0, 0.9f, 0, () => art.Rim(5, White, () => art.Fill(Smileys.Heart, new(0xFF4A6A, 0xB80F2E))));
            art.Oval(-44, -38, 15, 9, 0xFFC0CC, -38);
        },
        art => art.Rim(5, White, () =>
        {
            // The stem comes first so that the leaves cover its upper end.
            art.Line("M4 10 Q10 60 40 92", 0x2A7D36, 10);
            // The inner Put moves the heart 84 up along the axis that the outer one has turned and
            // halved, so the leaves sit 42 from the centre at 45, 135, 225 and 315 degrees.
            for (int i = 0; i < 4; i++) art.Put(0, -10, 0.5f, i * 90 + 45, () => art.Put(0, -84, 1, 0, () => art.Fill(Smileys.Heart, new(0x6FD14A, 0x1E7A36))));
            for (int i = 0; i < 4; i++) art.Put(0, -10, 1, i * 90 + 45, () => art.Line("M0 -8 V-56", 0xC8F2A0, 3));
        }),
    ];

    public static readonly Design[] Games =
    [
        art =>
        {
            art.Put(-30, 22, 1, -14, () => Die(art, Red, White, 5));
            art.Put(42, -30, 0.82f, 18, () => Die(art, White, Black, 6));
        },
        art =>
        {
            art.Rim(5, White, () => art.Disc(0, 0, 88, new(0x3A3C48, 0x08090D)));
            art.Disc(8, -14, 42, White);
            art.Word("8", 8, 14, 78, Black, Lettering.Narrow);
            art.Oval(-44, -52, 20, 10, 0x8A8EA0, -38);
        },
        art =>
        {
            string[] faces = ["A", "K", "A"];
            // Cards stand at x -34, 0 and 34, turned by -18, 0 and 18 degrees, and each covers
            // part of the one before.
            for (int i = 0; i < 3; i++)
                art.Put(i * 34 - 34, 10, 1, i * 18 - 18, () =>
                {
                    art.Rim(3, Black, () => art.Box(0, -8, 86, 130, White, 9));
                    art.Word(faces[i], -27, -38, 34, i == 1 ? Black : Red, Lettering.Narrow);
                    art.Put(6, 8, 0.27f, 0, () =>
                    {
                        // The suit follows the position: heart, spade, diamond. The spade is a
                        // heart on its head with a stalk, the diamond a square turned by 45
                        // degrees.
                        if (i == 0) art.Fill(Smileys.Heart, Red);
                        else if (i == 2) art.Box(0, 0, 110, 110, Red, 0, 45);
                        else
                        {
                            art.Put(0, 0, 1, 180, () => art.Fill(Smileys.Heart, Black));
                            art.Fill("M0 20 L26 100 H-26 Z", Black);
                        }
                    });
                });
        },
        art =>
        {
            art.Rim(5, White, () => art.Rim(4, Black, () => art.Box(0, 0, 180, 112, new(0xFFD24A, 0xD98A14), 18)));
            // Windows are 48 wide and 54 apart, which leaves 6 between them.
            for (int i = -1; i <= 1; i++)
            {
                art.Box(i * 54, 0, 48, 76, new(0xD8DCE4, 0xFFFFFF), 6);
                art.Word("7", i * 54, 26, 72, Red, Lettering.Headline);
            }
            // Painted last, so that the win line runs across the sevens.
            art.Line("M-84 0 H84", 0x15161C, 2);
        },
    ];

    /// <summary>
    /// Only 5 is told apart; any other number shows six dots.
    /// </summary>
    static void Die(Sticker art, uint colour, uint dot, int number)
    {
        art.Rim(4, White, () => art.Rim(4, Black, () => art.Box(0, 0, 96, 96, colour, 20)));
        (int, int)[] dots = number == 5 ? [(-26, -26), (26, -26), (0, 0), (-26, 26), (26, 26)] : [(-26, -28), (26, -28), (-26, 0), (26, 0), (-26, 28), (26, 28)];
        // The outermost dots reach 38 from the middle, inside the half width of 48.
        foreach (var (x, y) in dots) art.Disc(x, y, 10, dot);
    }
}
