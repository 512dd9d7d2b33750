/*
 * Draws animal and monster heads as flat shapes and offers the drawing functions in one array. A
 * head passes its shapes to Cut, which sizes them and, unless a stencil is wanted, sets rims
 * around them. Shapes are painted back to front, so a later one covers an earlier one. Much of a
 * face is given as its right half, with x counted from the centre line, and the art supplies the
 * reflection; the helpers for eyes and fangs measure from the same line.
 */
namespace Quarv.Content;

/// <summary>Heads of animals and monsters that look straight at whoever follows.</summary>
static partial class Mascots
{
    const uint Black = 0x15141A, White = 0xFFFFFF;

    /// <summary>
    /// The heads written out below call Cut themselves and fit the delegate as they stand. Skull
    /// needs two colours besides the art, so a lambda supplies them and the Cut around it.
    /// </summary>
    public static readonly Design[] All =
    [
        Gorilla, Tiger, Wolf, Bear, Lion, Bull, Fox, Owl, Shark, Panther, Cobra, Boar, Bulldog, Raccoon, Dragon, Rhino, Ram, Bat, Cat,
        art => Cut(art, () => Skull(art, 0xF4F1E4, Black)),
    ];

    /// <summary>
    /// A stencil gets the bare shapes at 0.98 of full size. Otherwise the head shrinks to 0.9,
    /// which leaves room for two rims of 5. Their nesting sets the order: black lies against the
    /// head, and white goes around head and black together.
    /// </summary>
    static void Cut(Sticker art, Action draw)
    {
        if (art.IsStencil) art.Put(0, 0, 0.98f, 0, draw);
        else art.Put(0, 0, 0.9f, 0, () => art.Rim(5, White, () => art.Rim(5, Black, draw)));
    }

    /// <summary>Angry eyes under a heavy brow.</summary>
    static void Eyes(Sticker art, float x, float y, float size, uint colour, uint pupil = Black)
    {
        // A local function, so that the same eye can be drawn once as it is and once reflected: x
        // = 27 puts the pair at 27 and -27.
        void Eye()
        {
            art.Put(x, y, size, 0, () =>
            {
                art.Fill("M-15 -1 Q-4 -13 17 -14 Q16 7 0 9 Q-12 8 -15 -1 Z", colour);
                art.Oval(0, -3, 4.5f, 7.5f, pupil);
                // The brow comes last because it cuts across the top of the eye; drawn sooner, the
                // fill would cover part of it.
                art.Line("M-18 1 Q-4 -16 20 -18", Black, 5.5f);
            });
        }
        Eye();
        art.Mirrored(Eye);
    }

    /// <summary>
    /// x and size are worked into the path and Put merely shifts by y, so size changes the tooth
    /// but not its distance from the centre. With x = 21 and size 0.9 the root runs from 16.5 to
    /// 25.5 and the point lies 18 lower at 20.1, leaning slightly inwards.
    /// </summary>
    static void Fangs(Sticker art, float x, float y, float size)
    {
        art.Put(0, y, 1, 0, () =>
        {
            art.Both($"M{x - 5 * size} 0 H{x + 5 * size} L{x - size} {20 * size} Z", White);
        });
    }

    static void Gorilla(Sticker art) => Cut(art, () =>
    {
        // Half outlines like this one start at x = -2, just across the centre line, so the halves
        // overlap and leave no seam down the face.
        art.Both("M-2 -92 C40 -94 66 -74 72 -40 C88 -36 96 -14 82 6 C92 40 70 78 40 88 Q18 96 -2 94 Z", new(0x4A4E5C, 0x23252F));
        art.Both("M76 -28 Q90 -22 80 -2 Q72 -8 76 -28 Z", 0x8A7468);
        art.Both("M-2 -42 C16 -60 50 -54 58 -34 C64 -10 44 2 46 18 C62 30 60 66 36 76 Q16 84 -2 82 Z", new(0x8E8078, 0x5E524E));
        art.Both("M-2 -34 C20 -52 48 -46 62 -30 L58 -18 C40 -30 20 -28 -2 -18 Z", 0x2E2A2E);
        Eyes(art, 27, -14, 0.8f, 0xFFB02E);
        art.Both("M-2 8 Q14 2 24 12 Q22 26 10 24 Q4 24 -2 20 Z", 0x2A2428);
        // The mouth is layered: dark hollow, upper teeth, fangs, then the lower teeth over them.
        art.Fill("M-40 42 Q0 26 40 42 Q40 74 0 78 Q-40 74 -40 42 Z", 0x5A0F18);
        art.Fill("M-34 42 Q0 30 34 42 L31 50 Q0 42 -31 50 Z", White);
        Fangs(art, 25, 44, 1);
        art.Fill("M-28 68 Q0 58 28 68 Q0 78 -28 68 Z", White);
        art.BothLines("M8 -84 Q26 -82 40 -70 M6 -72 Q20 -70 30 -62", 0x6A7082, 4);
    });

    static void Tiger(Sticker art) => Cut(art, () =>
    {
        art.Both("M40 -66 C52 -96 84 -96 86 -66 C88 -46 78 -36 66 -32 Z", new(0xFF9A2A, 0xD9661A));
        art.Both("M54 -62 C62 -80 76 -80 76 -64 C76 -52 70 -46 64 -44 Z", 0x3A1A10);
        art.Both("M-2 -80 C34 -82 64 -62 72 -30 L92 4 L74 12 L84 36 L60 42 C50 74 24 92 -2 94 Z", new(0xFFA22E, 0xE8731A));
        art.Both("M74 12 L92 4 L74 -18 C70 4 52 8 46 22 C52 40 42 62 28 74 L60 42 L84 36 Z", 0xFFF0D8);
        art.Both("M8 -40 Q30 -52 50 -40 Q44 -30 26 -30 Z", 0xFFF0D8);
        art.Both("M-2 26 C24 18 46 30 40 54 Q26 80 -2 84 Z", 0xFFF6E8);
        art.Both("M-2 -80 H8 L4 -52 L-2 -46 Z M20 -78 L34 -74 L18 -50 Z M46 -70 L58 -58 L34 -46 Z M72 -34 L76 -22 L54 -18 Z M84 -6 L80 4 L56 6 Z M80 26 L76 38 L54 28 Z", Black);
        Eyes(art, 29, -16, 1.05f, 0xC6F23A);
        art.Fill("M-17 20 Q0 12 17 20 Q10 34 0 38 Q-10 34 -17 20 Z", 0xE0566A);
        art.Fill("M-32 50 Q-14 54 0 42 Q14 54 32 50 Q28 80 0 84 Q-28 80 -32 50 Z", 0x5A0F18);
        Fangs(art, 20, 51, 1);
        art.Fill("M-16 80 Q0 62 16 80 Q0 88 -16 80 Z", 0xF2607A);
        art.BothLines("M0 38 V44 M18 36 L46 32 M18 42 L44 44", Black, 3);
    });

    static void Wolf(Sticker art) => Cut(art, () =>
    {
        art.Both("M-2 -62 L20 -66 L52 -100 L66 -44 L94 6 L74 6 L82 32 L58 30 L44 56 L16 90 L-2 96 Z", new(0x8EA0B8, 0x46536B));
        art.Both("M34 -66 L50 -84 L56 -48 Z", 0x2A3242);
        art.Both("M94 6 L74 6 L82 32 L58 30 L44 56 L24 78 L30 34 Q52 22 60 -8 Z", 0xE6ECF4);
        art.Both("M6 -18 L46 -34 L54 -18 L24 0 Z", 0xE6ECF4);
        art.Both("M-2 -54 L12 -50 L16 -8 L26 42 L14 62 L-2 66 Z", 0xB9C6D8);
        art.Both("M-2 -54 L8 -48 L6 -14 L-2 -6 Z", 0x55637C);
        Eyes(art, 30, -14, 0.95f, 0xFFD23F);
        art.Fill("M-18 44 Q0 36 18 44 Q14 60 0 64 Q-14 60 -18 44 Z", Black);
        art.Fill("M-26 66 L0 66 L26 66 L14 90 Q0 98 -14 90 Z", 0x5A0F18);
        Fangs(art, 17, 65, 0.9f);
        art.Fill("M-9 88 Q0 74 9 88 Q0 95 -9 88 Z", 0xF2607A);
    });

    static void Bear(Sticker art) => Cut(art, () =>
    {
        art.Both("M36 -62 A27 27 0 1 1 76 -34 Z", new(0x9A6236, 0x6B3F1E));
        // Discs are not path data, so the pair is made by hand from a reflected copy and a plain
        // one. The head follows and covers part of both.
        art.Mirrored(() => art.Disc(62, -60, 13, 0xC89264));
        art.Disc(62, -60, 13, 0xC89264);
        art.Both("M-2 -82 C48 -82 80 -46 84 0 L94 22 L78 26 L82 44 L62 46 C50 76 26 92 -2 92 Z", new(0xA86C3C, 0x6F4220));
        art.Both("M-2 -4 C26 -8 48 8 46 36 C44 66 22 84 -2 84 Z", new(0xE8C49A, 0xC49A6C));
        Eyes(art, 33, -24, 0.9f, White);
        art.Fill("M-23 6 Q0 -6 23 6 Q20 26 0 30 Q-20 26 -23 6 Z", Black);
        art.Oval(-6, 6, 7, 3.5f, 0x8A8C96);
        art.Fill("M-36 42 Q0 30 36 42 Q32 78 0 80 Q-32 78 -36 42 Z", 0x5A0F18);
        art.Fill("M-30 43 Q0 33 30 43 L27 50 Q0 42 -27 50 Z", White);
        Fangs(art, 21, 46, 0.9f);
        art.Fill("M-18 74 Q0 58 18 74 Q0 82 -18 74 Z", 0xF2607A);
    });

    static void Lion(Sticker art) => Cut(art, () =>
    {
        // Sixteen tufts 22.5 degrees apart fill the circle, so count and angle must change
        // together. Their roots lie within 65 of the centre, and the disc of radius 72 drawn next
        // hides them.
        for (int i = 0; i < 16; i++) art.Put(0, 0, 1, i * 22.5f, () => art.Fill("M-26 -56 Q-16 -86 6 -100 Q10 -80 28 -58 Z", new(0x8A3A12, 0xB8561A)));
        art.Disc(0, 0, 72, new(0xB8561A, 0x8A3A12));
        art.Both("M34 -50 A17 17 0 1 1 60 -30 Z", 0xF2B04A);
        art.Both("M-2 -58 C34 -60 54 -38 56 -8 C58 24 42 62 -2 72 Z", new(0xFFC85C, 0xE89A2E));
        art.Both("M-2 -56 L10 -54 L14 -10 L22 20 L-2 22 Z", 0xFFDC8A);
        art.Both("M-2 18 C26 12 40 26 34 46 Q20 68 -2 70 Z", 0xFFF0D0);
        Eyes(art, 27, -12, 0.85f, 0xFFF6D8);
        art.Fill("M-18 14 Q0 6 18 14 Q12 28 0 32 Q-12 28 -18 14 Z", 0x4A1F14);
        art.Fill("M-24 42 Q-10 44 0 36 Q10 44 24 42 Q20 66 0 68 Q-20 66 -24 42 Z", 0x5A0F18);
        Fangs(art, 15, 42, 0.75f);
    });

    static void Bull(Sticker art) => Cut(art, () =>
    {
        art.Both("M32 -40 C60 -44 76 -62 74 -96 C100 -66 98 -22 44 -14 Z", new(0xFFF3D0, 0xC9A874));
        art.Both("M40 -18 L90 -14 Q84 12 52 8 Z", new(0x9C2A1E, 0x5E140F));
        art.Both("M-2 -58 C26 -60 46 -48 48 -22 C50 8 36 24 38 50 C38 78 20 92 -2 92 Z", new(0xC43A26, 0x74180F));
        art.Both("M-2 -58 Q14 -56 20 -44 Q12 -26 -2 -14 Z", 0x4A0D0A);
        art.Both("M-2 36 C22 30 38 38 38 54 C38 78 20 88 -2 88 Z", new(0xE8B49A, 0xB87862));
        Eyes(art, 27, -6, 0.8f, 0xFFE14A);
        art.Mirrored(() => art.Oval(15, 56, 8, 6, Black, -30));
        art.Oval(15, 56, 8, 6, Black, 30);
        art.Line("M-11 62 C-16 92 16 92 11 62", 0xFFC21F, 6);
        // A disc looks the same reflected, so flipping the sign of x is enough; four places give
        // eight puffs.
        foreach (int side in (int[])[-1, 1])
            foreach (var (x, y, r) in ((int, int, int)[])[(52, 72, 9), (65, 66, 12), (80, 70, 10), (70, 80, 9)]) art.Disc(side * x, y, r, 0xE6ECF4);
    });

    static void Fox(Sticker art) => Cut(art, () =>
    {
        art.Both("M-2 -42 L20 -50 L70 -98 L80 -30 L94 22 L40 58 L-2 92 Z", new(0xFF8A2A, 0xDD4F12));
        art.Both("M40 -56 L64 -78 L66 -40 Z", 0x40180C);
        art.Both("M94 22 L40 58 L-2 92 L-2 60 Q16 40 22 14 Q56 -6 94 22 Z", 0xFFF4E4);
        art.Both("M-2 -42 L10 -44 L12 20 L-2 50 Z", 0xFFA44E);
        Eyes(art, 33, -4, 0.95f, 0xFFE14A);
        art.Fill("M-14 66 Q0 58 14 66 Q10 84 0 90 Q-10 84 -14 66 Z", Black);
    });
}
