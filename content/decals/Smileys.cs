/*
 * Holds a list of drawings, each of which paints one round face on the Sticker it is given. Every
 * entry goes through Face, which lays down border, skin and highlight and then calls the entry's
 * own lambda for eyes, mouth and the like. Later forms cover earlier ones, so the order of calls
 * in a lambda decides what is seen. Eyes and Grin are features that several entries share.
 */
namespace Quarv.Content;

/// <summary>Round faces of every mood.</summary>
static class Smileys
{
    const uint Dark = 0x2B1B10, White = 0xFFFFFF;

    static readonly Tone yellow = new(0xFFE45C, 0xFFB01F);

    public static readonly Design[] All =
    [
        art => Face(art, yellow, () =>
        {
            Eyes(art, 13);
            Grin(art);
        }),
        art => Face(art, yellow, () =>
        {
            art.Oval(-30, -20, 11, 16, Dark);
            art.Line("M18 -18 Q32 -32 48 -16", Dark, 8);
            art.Line("M-36 22 Q6 62 46 14", Dark, 9);
            art.Line("M40 8 L54 16", Dark, 7);
        }),
        art => Face(art, yellow, () =>
        {
            art.Both("M4 -40 L70 -44 Q74 -6 40 -2 Q10 0 2 -28 Z", 0x15151C);
            // Starting at x 0, the line and its mirror image join into one bar. Its ends at (86,
            // -46) lie about 97.5 from the middle, just past the face's border at 96.
            art.BothLines("M0 -38 L86 -46", 0x15151C, 8);
            art.Both("M18 -32 L34 -34 L24 -10 L14 -18 Z", 0x4C6A9C);
            art.Line("M-30 30 Q10 56 42 20", Dark, 9);
        }),
        art => Face(art, new(0xFF7A4A, 0xD81E1E), () =>
        {
            art.BothLines("M14 -22 L52 -42", Dark, 10);
            art.Mirrored(() => art.Oval(32, -10, 10, 12, Dark));
            art.Oval(32, -10, 10, 12, Dark);
            art.Fill("M-44 46 Q0 8 44 46 Q46 56 36 56 L-36 56 Q-46 56 -44 46 Z", White);
            art.Line("M-44 46 Q0 8 44 46 Q46 56 36 56 L-36 56 Q-46 56 -44 46 Z M-20 34 V56 M0 28 V56 M20 34 V56", Dark, 5);
        }),
        art => Face(art, yellow, () =>
        {
            foreach (int side in (int[])[-1, 1]) art.Put(side * 34, -22, 0.34f, 0, () => art.Fill(Heart, 0xE5173F));
            Grin(art);
        }),
        art => Face(art, yellow, () =>
        {
            Eyes(art, 14);
            art.Fill("M-46 14 H46 Q44 34 30 44 H-30 Q-44 34 -46 14 Z", Dark);
            art.Fill("M-20 30 Q0 20 20 30 V62 Q0 84 -20 62 Z", new(0xFF6A7E, 0xE0304E));
            art.Line("M0 32 V60", 0xB41E3A, 4);
        }),
        art => Face(art, yellow, () =>
        {
            art.BothLines("M14 -12 Q32 -36 52 -14", Dark, 9);
            Grin(art);
            art.Both("M60 -14 Q84 6 82 30 Q74 46 62 34 Q56 14 60 -14 Z", new(0xBFE9FF, 0x2C9BE8));
        }),
        art =>
        {
            // Stays outside Face and so is not shrunk by 0.86. It must come first, because the
            // face then overlaps the lower edge of both horns.
            art.Rim(6, 0x3A0508, () => art.Both("M34 -62 Q46 -76 44 -92 Q80 -78 70 -40 Z", new(0x7A0F14, 0xC0161C)));
            Face(art, new(0xF0453A, 0xA80F1C), () =>
            {
                art.Both("M10 -12 L54 -34 Q56 -4 34 -2 Q16 -2 10 -12 Z", 0xFFE45C);
                art.Mirrored(() => art.Disc(34, -14, 6, Dark));
                art.Disc(34, -14, 6, Dark);
                art.Fill("M-52 18 Q0 44 52 18 Q40 64 0 66 Q-40 64 -52 18 Z", Dark);
                art.Both("M14 36 L28 30 L24 46 Z", White);
            }, 0.86f);
        },
        art => Face(art, new(0xC6E86A, 0x6AA52A), () =>
        {
            art.BothLines("M18 -32 L46 -18 L18 -6", Dark, 8);
            // Each T mirrors the control point before it: from (-28, 18) follow (0, 50) and (28,
            // 18), so the mouth goes up, down and up again.
            art.Line("M-42 34 Q-28 18 -14 34 T14 34 T42 34", Dark, 9);
        }),
        art => Face(art, yellow, () =>
        {
            foreach (int side in (int[])[-1, 1])
            {
                art.Disc(side * 32, -20, 20, White);
                art.Ring(side * 32, -20, 20, 5, Dark);
                art.Disc(side * 32, -20, 7, Dark);
            }
            art.Oval(0, 38, 16, 22, Dark);
            art.BothLines("M20 -52 Q34 -62 50 -54", Dark, 7);
        }),
        art => Face(art, new(0xA9C8FF, 0x4C7BE0), () =>
        {
            art.BothLines("M18 -16 Q32 -4 48 -16", Dark, 8);
            art.Oval(6, 30, 14, 10, Dark);
            art.Word("Z", 56, -36, 46, White, Lettering.Bangers);
            art.Word("Z", 76, -66, 32, White, Lettering.Bangers);
        }),
        art => Face(art, yellow, () =>
        {
            foreach (int side in (int[])[-1, 1])
            {
                art.Disc(side * 34, -18, 24, 0x1E8A3C);
                // Placed by side and not through Mirrored, which would turn the sign back to
                // front.
                art.Word("$", side * 34, -2, 44, White, Lettering.Narrow);
            }
            art.Fill("M-46 18 Q0 34 46 18 Q40 62 0 64 Q-40 62 -46 18 Z", Dark);
            art.Fill("M-38 24 Q0 36 38 24 L35 36 Q0 46 -35 36 Z", White);
            // The teeth here run from about y 28.7 to 39.7, so a square from 27.5 to 40.5 covers
            // their full height.
            art.Box(18, 34, 13, 13, 0xFFC21F, 2);
        }),
    ];

    public const string Heart = "M0 88 C-130 -4 -78 -96 0 -40 C78 -96 130 -4 0 88 Z";

    /// <summary>
    /// The features run once and outside Rim, so they get no border unless they ask for one. A face
    /// below full size also moves down by 10: at 0.86 its border reaches 96 * 0.86 = 82.6, from
    /// about -72.6 to 92.6, which leaves room above for horns.
    /// </summary>
    static void Face(Sticker art, Tone skin, Action features, float size = 1) => art.Put(0, size < 1 ? 10 : 0, size, 0, () =>
    {
        art.Rim(6, Dark, () => art.Disc(0, 0, 90, skin));
        art.Oval(-34, -62, 30, 12, new(0xFFFFFF, skin.Above), -28);
        features();
    });

    static void Eyes(Sticker art, float wide)
    {
        foreach (int side in (int[])[-1, 1])
        {
            art.Oval(side * 30, -20, wide, wide * 1.4f, Dark);
            // Both glints sit 4 to the right, at -26 and 34, as if lit from one side; a mirrored
            // pair would not.
            art.Disc(side * 30 + 4, -28, wide * 0.32f, White);
        }
    }

    static void Grin(Sticker art)
    {
        art.Fill("M-52 12 Q0 26 52 12 Q46 64 0 66 Q-46 64 -52 12 Z", Dark);
        art.Fill("M-44 18 Q0 30 44 18 L40 30 Q0 40 -40 30 Z", White);
        art.Fill("M-24 58 Q0 36 24 58 Q0 68 -24 58 Z", 0xE5405A);
    }
}
