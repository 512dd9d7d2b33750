/*
 * Builds race-number stickers as a list of delegates that draw only when a caller hands them a
 * Sticker. Entries with a plain board go through Board, which rims the shape, runs the extra
 * artwork and has Digits set the number last; the others layer their own shapes and letter them
 * directly. Later calls paint over earlier ones, so the order of calls inside a delegate is its
 * stacking order.
 */
namespace Quarv.Content;

/// <summary>Ten numerals that make any number side by side, and whole numbers on boards of their own.</summary>
static class RaceNumbers
{
    const uint Black = 0x14151A, White = 0xFAFAF6, Red = 0xD81E2C, Gold = 0xF5B91E;

    /// <summary>
    /// The numerals come first, so indices 0 to 9 hold the digit of the same value; an entry put in
    /// front of them would break that match.
    /// </summary>
    public static readonly Design[] All =
    [
        .. Enumerable.Range(0, 10).Select(Numeral),
        art => Board(art, () => art.Disc(0, 0, 92, White), () => art.Ring(0, 0, 82, 5, Black), "1", 152, Black),
        art => Board(art, () => art.Box(0, 0, 176, 150, Red, 16), () => art.Box(0, 0, 156, 130, White, 8), "7", 150, Red),
        art => Board(art, () => art.Fill("M-70 -70 H98 L70 70 H-98 Z", Black), () => art.Fill("M-92 70 L-64 -70 H-48 L-76 70 Z M76 70 L104 -70 H120 L92 70 Z", Gold), "11", 112, White),
        art => Board(art, () => art.Star(0, 8, 5, 104, 50, 0x1A4FB8), () => art.Star(0, 8, 5, 88, 42, White), "3", 78, 0x1A4FB8),
        art =>
        {
            art.Rim(5, White, () => art.Disc(0, 0, 90, Black));
            // The arc's sweep flag picks the half: 1 runs over the top, 0 in the next call runs
            // under the bottom. The gold box has to follow both, as it covers the checks from -46
            // to 46 behind the number.
            art.Inside("M-90 0 A90 90 0 0 1 90 0 Z", () => TeamFlags.Checks(art, 11, White, Black));
            art.Inside("M-90 0 A90 90 0 0 0 90 0 Z", () => TeamFlags.Checks(art, 11, White, Black));
            art.Box(0, 0, 190, 92, Gold);
            Digits(art, "13", 96, Black);
        },
        art => Board(art, () => art.Fill("M-60 -92 H60 L92 -60 V60 L60 92 H-60 L-92 60 V-60 Z", 0x0F8C5A), () => art.Fill("M-54 -80 H54 L80 -54 V54 L54 80 H-54 L-80 54 V-54 Z", White), "27", 112, 0x0F8C5A),
        art =>
        {
            // Feathers and disc share one Rim, so the outline follows the joined shape instead of
            // cutting between them.
            art.Rim(4, Black, () =>
            {
                // Feathers step down by 16 and shorten by 8 at the tip: i = 0 reaches x 96, i = 3
                // reaches x 72.
                for (int i = 0; i < 4; i++) art.Both($"M20 {i * 16 - 34} L{96 - i * 8} {i * 16 - 46} L{90 - i * 10} {i * 16 - 32} L20 {i * 16 - 20} Z", Gold);
                art.Disc(0, 0, 52, White);
            });
            Digits(art, "9", 84, Black);
        },
        art => Board(art, () => art.Fill(Crest, 0x7A1430), () => art.Put(0, 0, 0.88f, 0, () => art.Fill(Crest, new(0xF6E7C0, 0xE0C890))), "21", 96, 0x7A1430, Lettering.Rye),
        art =>
        {
            // With 0 degrees at the top, leaves run from 166 (i = 0) near the foot to 40 (i = 7),
            // which leaves the wreath open above. The sign in side mirrors both the position and
            // the tilt.
            foreach (int side in (int[])[-1, 1])
                for (int i = 0; i < 8; i++)
                    art.Put(0, 0, 1, side * (166 - i * 18), () => art.Rim(2, Black, () =>
                    {
                        art.Oval(0, -80, 6, 15, new(0xF5CF5A, 0xB8860F), side * 62);
                        art.Oval(0, -64, 5, 12, new(0xF5CF5A, 0xB8860F), side * 118);
                    }));
            art.Rim(5, Black, () => Digits(art, "1", 128, Gold));
        },
        art => Board(art, () => art.Box(0, 0, 150, 150, 0xFFD21F, 20, 45), () =>
        {
            // The board is a 150 square on its corner, about 106 from middle to tip before
            // rounding, so a line at 92 stays inside it. The path is released when this action
            // ends.
            using var line = Sticker.Regular(4, 92);
            art.Line(line, Black, 6);
        }, "50", 88, Black),
        art => Board(art, () => art.Box(0, 0, 132, 184, White, 14), () =>
        {
            // The half turn carries the corner mark from (-48, -58) to (48, 58) and upside down,
            // as on a playing card.
            foreach (int turn in (int[])[0, 180])
                art.Put(0, 0, 1, turn, () =>
                {
                    art.Word("7", -48, -58, 34, Red, Lettering.Narrow);
                    art.Put(-48, -42, 0.12f, 0, () => art.Fill(Smileys.Heart, Red));
                });
        }, "77", 88, Red),
        art =>
        {
            art.Fill("M-96 20 Q-40 -60 20 -56 L92 -70 L60 -40 L98 -36 L58 -12 L90 6 L50 16 L70 44 L20 40 Q-30 60 -96 20 Z", new(0xFF9A1E, 0xE0301E));
            art.Rim(6, White, () => Digits(art, "8", 108, Black));
        },
        art => Board(art, () => art.Oval(0, 0, 96, 62, 0x16325C), () => art.Oval(0, 0, 86, 52, White), "64", 80, 0x16325C, Lettering.Bungee),
        art =>
        {
            art.Poly(0xF6CF5A, -98, 56, -62, -56, -46, -56, -82, 56);
            art.Poly(0xF0822A, -74, 56, -38, -56, -22, -56, -58, 56);
            art.Poly(0x8A2A14, -50, 56, -14, -56, 2, -56, -34, 56);
            art.Rim(6, Black, () => Digits(art, "5", 118, White, 30));
        },
        art =>
        {
            art.Rim(5, Black, () => art.Word("99", 0, 50, 150, new(0xE7F4FF, 0x5C8FD6), Lettering.Bangers, 168));
            art.Line("M-78 66 H84", 0x5C8FD6, 8);
            art.Line("M-58 80 H64", 0xB8D8F6, 6);
        },
        art => Board(art, () => art.Disc(0, 0, 92, Black), () =>
        {
            // 24 ticks of 15 degrees close the circle. They span 73 to 87 from the middle, between
            // the red disc at 66 and the black edge at 92.
            for (int i = 0; i < 24; i++) art.Put(0, 0, 1, i * 15, () => art.Box(0, -80, 7, 14, White));
            art.Disc(0, 0, 66, Red);
        }, "24", 84, White),
        art =>
        {
            art.Rim(6, 0x1B0F3A, () => art.Word("00", 0, 40, 108, 0xFF4FB4, Lettering.Monoton, 176));
            // Text, place, size and width repeat the rimmed word above, so this two-tone copy
            // lands exactly on it; change both together.
            art.Word("00", 0, 40, 108, new(0x7AF4FF, 0xFF4FB4), Lettering.Monoton, 176);
        },
    ];

    const string Crest = "M-74 -86 Q0 -70 74 -86 Q84 30 0 96 Q-84 30 -74 -86 Z";

    static Design Numeral(int digit) => art =>
    {
        // One Rim holds both copies, so the outline also takes in the red shadow. The shadow, 8
        // right and 8 down, goes first so that the white digit covers it.
        art.Rim(7, Black, () =>
        {
            art.Word($"{digit}", 8, 74, 200, Red, Lettering.Headline);
            art.Word($"{digit}", 0, 66, 200, White, Lettering.Headline);
        });
    };

    /// <summary>
    /// The board action should draw only the outer shape, because the rims are built from it.
    /// Details belong in within, which runs after the rims and before the number.
    /// </summary>
    static void Board(Sticker art, Action board, Action within, string number, float size, uint colour, Lettering face = Lettering.Headline)
    {
        art.Put(0, 0, 0.96f, 0, () =>
        {
            art.Rim(4, White, () => art.Rim(2, Black, board));
            // While an enclosing rim is being made only the silhouette matters, so the artwork and
            // number are skipped.
            if (art.IsRim) return;
            within();
            Digits(art, number, size, colour, 0, face);
        });
    }

    /// <summary>
    /// The baseline sits 0.36 of the size below the middle, which centres the figures by height:
    /// size 152 gives y 54.72.
    /// </summary>
    static void Digits(Sticker art, string number, float size, uint colour, float x = 0, Lettering face = Lettering.Headline) =>
        art.Word(number, x, size * 0.36f, size, colour, face);
}
