/*
 * Sets short slogans as stickers, listed as delegates that draw on the Sticker they receive. Plain
 * sets one rimmed line, Two stacks two lines in a shared rim, and Plate frames a line on a bar; a
 * few entries with mixed lettering or ornaments compose their own. Sizes are tuned per entry,
 * while the helpers work out baselines and widths from them.
 */
namespace Quarv.Content;

/// <summary>Words for windscreens, doors and bumpers.</summary>
static class Slogans
{
    const uint Black = 0x15161C, White = 0xFFFFFF, Red = 0xE0202E, Gold = 0xF7BC22;

    public static readonly Design[] All =
    [
        art => Plain(art, "NO LIFT", 66, White, Black, Lettering.Headline),
        art => Two(art, "LOW", "& SLOW", new(0xFF9CC8, 0xE83E8C), Lettering.Pacifico, 78, 62),
        art => Plain(art, "SIDEWAYS", 58, new(0xFFE14A, 0xF0501E), Black, Lettering.Bangers, 0.18f),
        art => Two(art, "NIGHT", "SHIFT", 0x6AF0E0, Lettering.Monoton, 54, 54, 0x14142C),
        art => Plain(art, "FULL SEND", 56, Red, White, Lettering.PermanentMarker),
        art => Two(art, "BUILT", "NOT BOUGHT", White, Lettering.Bungee, 64, 32, Black),
        art => Plain(art, "BOOSTED", 60, new(0xB8E8FF, 0x1F62E0), Black, Lettering.Headline, 0.1f),
        art => Plain(art, "Sunday driver", 48, White, 0x1F7A8C, Lettering.Pacifico),
        art => Plate(art, "EAT MY DUST", Gold, Black, Lettering.Bangers),
        art => Two(art, "RUSH", "HOUR", new(0xFFB01F, 0xE0202E), Lettering.Bangers, 92, 74, Black),
        art => Plain(art, "INSERT COIN", 27, 0x8AF25C, Black, Lettering.PressStart2P),
        art => Two(art, "GHOST", "TOWN", new(0xE8FFD0, 0x5CB83A), Lettering.Creepster, 84, 74, Black),
        art => Plate(art, "DO NOT TOW", Red, White, Lettering.Narrow),
        art => Two(art, "OUT", "LAW", new(0xF6E0B0, 0xB87A2E), Lettering.Rye, 82, 82, 0x3A1C0C),
        art => Plain(art, "Why walk?", 60, 0xFFE14A, 0x7A2FC4, Lettering.Pacifico),
        art => Two(art, "TURBO", "INSIDE", White, Lettering.Headline, 62, 46, Red),
        art =>
        {
            // The words are set on an arc about (0, 72), the same centre as the half disc below,
            // so they run parallel to its edge.
            art.Rim(5, Black, () => art.Arch("ONE MORE LAP", 0, 72, 78, 31, new(0xFFE14A, 0xFFB01F), Lettering.Bangers, 1));
            art.Rim(5, Black, () => art.Fill("M-62 72 A62 62 0 0 1 62 72 Z", White));
            // The path repeats the half disc above, which keeps the checks within its edge; the
            // two must change together.
            art.Inside("M-62 72 A62 62 0 0 1 62 72 Z", () => TeamFlags.Checks(art, 20, White, Black));
        },
        art => Two(art, "LATE", "AGAIN", 0xFF4FB4, Lettering.PermanentMarker, 76, 66, White),
        art => Plate(art, "BABY ON BOOST", 0xFFD21F, Black, Lettering.Narrow),
        art => Two(art, "PLAYER", "ONE", 0xFF5C7A, Lettering.PressStart2P, 31, 44, Black),
        art => Plain(art, "MIDNIGHT", 60, new(0xC8B4FF, 0x5A2FC4), Black, Lettering.Headline, 0.12f),
        art => Two(art, "GARAGE", "SLEEPER", 0xF4F0E4, Lettering.Narrow, 66, 56, 0x2A3A30),
        art =>
        {
            // The tilt is applied inside the rim, so both words and the stroke lean by the same 8
            // degrees and share one outline.
            art.Rim(6, Black, () => art.Put(0, 0, 1, -8, () =>
            {
                art.Word("WILD", 0, 10, 84, new(0xFFB01F, 0xE0501E), Lettering.PermanentMarker, 170);
                art.Blade("M-80 30 C-20 40 30 30 90 20", 13, Red, 0.3f, 0.3f);
                art.Word("CHILD", 26, 72, 46, White, Lettering.PermanentMarker, 100);
            }));
        },
        art => Two(art, "SALTY", "ROADS", new(0xFFFFFF, 0x8CD4F2), Lettering.Bungee, 52, 52, 0x0F3C6B),
        art => Plain(art, "HIGH NOON", 48, new(0xFFD88A, 0xC4601E), 0x3A1408, Lettering.Rye),
        art => Plate(art, "OFFLINE", 0x1F62E0, White, Lettering.Headline),
        art => Two(art, "Coast", "Road Club", new(0x6AF0D0, 0x1F8C9C), Lettering.Pacifico, 82, 40, White),
        art => Two(art, "HARD", "TO CATCH", Gold, Lettering.Headline, 86, 46, Black),
        art => Plain(art, "NEON", 66, 0xFF4FB4, 0x1B0F3A, Lettering.Monoton),
        art => Two(art, "ZERO", "CHILL", new(0xE4FAFF, 0x3CA8E0), Lettering.Creepster, 88, 78, 0x0C2A4C),
        art => Plate(art, "HONK IF PARTS FALL OFF", White, Black, Lettering.Narrow),
        art =>
        {
            // Counts down so that the top word is painted last: i = 3 sits at y 42 in the darkest
            // tone, i = 0 at y -30 in yellow, overlapping the one below.
            for (int i = 3; i >= 0; i--)
                art.Put(0, i * 24 - 30, 1, 0, () => art.Rim(3, Black, () => art.Word("FASTER", 0, 12, 60, i switch { 0 => 0xFFE14A, 1 => 0xFF9A1E, 2 => 0xE83E4A, _ => (Tone)0x7A1F6B }, Lettering.Headline, 180)));
        },
        art => Two(art, "TRUST", "NO BRAKE", White, Lettering.Bangers, 82, 58, Red),
        art =>
        {
            // The inner rim gives a black outline and the outer one a white outline round that,
            // for lettering, swoosh and stars together.
            art.Rim(5, White, () => art.Rim(5, Black, () =>
            {
                art.Word("LEGEND", 0, 22, 62, new(0xFFF2B0, 0xD9901A), Lettering.Bungee, 176);
                art.BothBlades("M10 46 C40 50 70 46 92 34", 10, Gold, 0.3f);
                art.Star(0, -46, 5, 24, 10, Gold);
                // The side stars mirror each other in place and turn, and sit 6 lower than the
                // large one.
                art.Star(-34, -40, 5, 15, 6, Gold, -10);
                art.Star(34, -40, 5, 15, 6, Gold, 10);
            }));
        },
    ];

    /// <summary>
    /// The baseline lies 0.32 of the size below the middle, so a size of 66 gives y 21.12 and the
    /// line stays centred by height when its size changes.
    /// </summary>
    static void Plain(Sticker art, string text, float size, Tone tone, uint rim, Lettering face, float lean = 0) =>
        art.Rim(6, rim, () => art.Word(text, 0, size * 0.32f, size, tone, face, 176, lean));

    /// <summary>
    /// Both lines are drawn in one rim action, so their outlines merge where they come close. The
    /// upper baseline is fixed at -6, and only the lower one follows its size.
    /// </summary>
    static void Two(Sticker art, string above, string below, Tone tone, Lettering face, float first, float second, uint rim = Black) => art.Rim(6, rim, () =>
    {
        // The width grows with the letter count up to 176, so short words are not set as wide as
        // long ones: "LOW" at 78 gets 3 * 78 * 0.62 = 145.08, while "GHOST" at 84 would get 260.4
        // and is held to 176.
        art.Word(above, 0, -6, first, tone, face, MathF.Min(176, above.Length * first * 0.62f));
        // The baseline drops with the size to make room under the first line: 62 gives y 53.32.
        art.Word(below, 0, second * 0.86f, second, tone, face, 176);
    });

    /// <summary>
    /// Size and width of the lettering are the same for short and long texts, so the bar never
    /// changes its measures.
    /// </summary>
    static void Plate(Sticker art, string text, uint ground, uint ink, Lettering face)
    {
        art.Rim(3, ink, () => art.Box(0, 0, 188, 62, ground, 8));
        art.Box(0, 0, 180, 54, ink, 5);
        art.Box(0, 0, 174, 48, ground, 4);
        art.Word(text, 0, 12, 34, ink, face, 156);
    }
}
