/*
 * Draws animals face on, and a skull, from layered outlines. Shapes given to Both hold the right
 * half only and mostly begin at x -2, so that the two halves overlap in the middle and leave no
 * seam. The animals pass their drawing to Cut and share Eyes and Fangs; Skull leaves colours and
 * outline to its caller, since Fires uses it too. Later shapes cover earlier ones: ears, horns or
 * wings tend to come before the head, and a mouth before its teeth.
 */
namespace Quarv.Content;

static partial class Mascots
{
    static void Owl(Sticker art) => Cut(art, () =>
    {
        art.Both("M-2 -60 Q30 -66 72 -92 Q68 -62 78 -40 C94 10 72 76 -2 94 Z", new(0x6A4FB0, 0x33245E));
        art.Both("M-2 -52 Q30 -56 62 -78 Q58 -54 40 -40 L-2 -14 Z", 0x8C74D6);
        // A loop instead of Both, because the glint must sit 5 to the right of the pupil in both
        // eyes, as from a single light.
        foreach (int side in (int[])[-1, 1])
        {
            art.Disc(side * 33, -10, 34, 0xF2EAFF);
            art.Disc(side * 33, -10, 24, 0xFFC21F);
            art.Disc(side * 33, -10, 14, Black);
            art.Disc(side * 33 + 5, -16, 5, White);
        }
        art.BothLines("M4 -30 Q36 -52 70 -52", Black, 9);
        art.Fill("M0 -4 L15 14 Q10 34 0 44 Q-10 34 -15 14 Z", new(0xFFB02E, 0xE0741A));
        // Rows hold 4, 3 and 2 feathers. Adding row to the offset shifts each row by half a step:
        // the centres lie at -39, -13, 13, 39, then -26, 0, 26, then -13, 13.
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < 4 - row; i++) art.Fill($"M{(i * 2 - 3 + row) * 13 - 9} {46 + row * 13} q9 14 18 0 Z", 0xB9A4F0);
    });

    static void Shark(Sticker art) => Cut(art, () =>
    {
        art.Both("M-2 -96 C20 -80 44 -56 58 -22 L96 10 Q76 16 66 14 C74 46 44 86 -2 92 Z", new(0x5C8FB8, 0x2C4F74));
        art.Both("M58 -2 C62 -10 60 -18 58 -22 C70 20 72 60 -2 90 L-2 -8 Q30 -20 58 -2 Z", 0xE6F0F6);
        Eyes(art, 34, -30, 0.62f, White);
        art.Fill("M-56 20 C-40 -14 40 -14 56 20 C52 62 26 80 0 80 C-26 80 -52 62 -56 20 Z", 0x6B0F1C);
        art.Fill("M-32 66 Q0 34 32 66 Q0 84 -32 66 Z", 0xC4283E);
        for (int i = -3; i <= 3; i++)
        {
            // The square of i bends the row along the upper lip: the gums lie at -6 in the middle
            // and at about 14 for the outermost teeth.
            float x = i * 14.5f, top = -6 + i * i * 2.2f;
            art.Poly(White, x - 8, top - 2, x + 8, top - 2, x, top + 22);
            // The lower jaw is narrower, so the two outermost teeth are left out. Its curve bends
            // the other way, from 77 in the middle to about 64 at the sides.
            if (i is > -3 and < 3) art.Poly(White, x * 0.95f - 6, 77 - i * i * 3.2f, x * 0.95f + 6, 77 - i * i * 3.2f, x * 0.9f, 58 - i * i * 3.2f);
        }
        // Mirrored paints only the flipped copy, so the nostril on the right needs its own call.
        art.Mirrored(() => art.Oval(10, -54, 4, 2.5f, 0x1C3450));
        art.Oval(10, -54, 4, 2.5f, 0x1C3450);
    });

    static void Panther(Sticker art) => Cut(art, () =>
    {
        art.Both("M-2 -64 L26 -70 Q40 -96 66 -88 Q72 -60 64 -44 L84 -4 L70 6 L74 30 L50 46 Q32 84 -2 90 Z", new(0x3C4258, 0x15171F));
        art.Both("M38 -66 Q46 -80 58 -76 Q60 -62 54 -52 Z", 0x6A7492);
        art.Both("M-2 -56 L14 -58 L18 -16 L28 14 Q44 22 40 40 Q24 60 -2 62 Z", 0x50587A);
        Eyes(art, 31, -16, 1.1f, 0x4AE08A);
        art.Fill("M-17 12 Q0 4 17 12 Q12 26 0 30 Q-12 26 -17 12 Z", 0x0C0D12);
        // The mouth has to be there before the fangs and the tongue, which lie on it.
        art.Fill("M-38 40 Q-16 44 0 32 Q16 44 38 40 Q36 80 0 84 Q-36 80 -38 40 Z", 0x7A1224);
        Fangs(art, 25, 41, 1.25f);
        art.Fill("M-20 78 Q0 56 20 78 Q0 88 -20 78 Z", 0xF2607A);
        art.Both("M12 80 L24 76 L18 62 Z", White);
    });

    static void Cobra(Sticker art) => Cut(art, () =>
    {
        art.Both("M-2 -92 C26 -92 38 -74 52 -52 C92 -20 92 40 34 92 H-2 Z", new(0x3FA04A, 0x14572A));
        art.Both("M40 -40 C70 -12 70 30 30 76 L26 40 Z", 0xF2D64A);
        art.Both("M48 -18 C60 2 58 24 38 52 L36 20 Z", 0x14572A);
        // Five belly plates, 10 high and 16 apart, narrow from 24 to 20 on each side. The minus
        // before the number is plain text in the path, so 24 - i has to stay positive. The head
        // follows and covers the neck above them.
        for (int i = 0; i < 5; i++) art.Fill($"M-{24 - i} {18 + i * 16} Q0 {28 + i * 16} {24 - i} {18 + i * 16} V{28 + i * 16} Q0 {38 + i * 16} -{24 - i} {28 + i * 16} Z", 0xE8F0B0);
        art.Both("M-2 -84 C24 -84 36 -62 38 -42 C40 -20 24 2 -2 4 Z", new(0x62C45C, 0x2A7D3A));
        Eyes(art, 21, -46, 0.7f, 0xFFE14A);
        art.Fill("M-24 -20 Q0 -32 24 -20 Q22 6 0 10 Q-22 6 -24 -20 Z", 0x6B0F1C);
        Fangs(art, 14, -22, 0.95f);
        // The tongue starts inside the mouth at y -4 and forks at y 26.
        art.Line("M0 -4 V26 M0 26 L-9 40 M0 26 L9 40", 0xF2405A, 5);
    });

    static void Boar(Sticker art) => Cut(art, () =>
    {
        art.Both("M26 -60 L60 -92 L72 -40 Z", new(0x7A5A4A, 0x4A332A));
        art.Both("M-2 -92 L10 -72 L22 -86 L28 -64 C60 -52 72 -20 68 10 L86 26 L64 34 C54 64 34 84 -2 86 Z", new(0x8A6450, 0x4A3026));
        art.Both("M-2 -92 L10 -72 L22 -86 L18 -40 L-2 -24 Z", 0x2C1B16);
        art.Fill("M-34 22 Q0 6 34 22 Q42 54 22 66 H-22 Q-42 54 -34 22 Z", new(0xE89C8A, 0xB4604E));
        art.Mirrored(() => art.Oval(13, 42, 7, 10, 0x3A1410));
        art.Oval(13, 42, 7, 10, 0x3A1410);
        Eyes(art, 32, -16, 0.9f, 0xFF5A2A);
        // Comes after the snout so that the tusks stand in front of it.
        art.Both("M32 66 C52 68 60 44 50 14 C76 30 76 78 36 82 Z", new(0xFFFBEA, 0xD9C89A));
    });

    static void Bulldog(Sticker art) => Cut(art, () =>
    {
        art.Both("M34 -66 L78 -84 Q92 -54 74 -36 Z", new(0x9C6A44, 0x6B4328));
        art.Both("M-2 -76 C40 -80 66 -58 72 -28 C90 6 92 56 60 70 C44 84 20 82 -2 82 Z", new(0xF0E6D8, 0xC4AE94));
        art.Both("M14 -64 Q46 -66 58 -38 Q62 -8 38 -2 Q16 -4 12 -28 Z", 0xA8744C);
        Eyes(art, 33, -20, 0.85f, White);
        art.Fill("M-25 2 Q0 -12 25 2 Q22 20 0 24 Q-22 20 -25 2 Z", Black);
        art.Fill("M-50 46 Q-26 30 0 38 Q26 30 50 46 Q40 72 0 72 Q-40 72 -50 46 Z", 0x5A0F18);
        // The jowls hang over the dark mouth and leave only its lower part open, where the teeth
        // are set next.
        art.Both("M-2 20 C20 18 58 22 68 44 Q60 62 44 54 Q24 42 -2 42 Z", new(0xFFF8EE, 0xD8C6AE));
        art.Both("M30 72 L44 66 L38 44 Z M8 74 L18 74 L13 60 Z", White);
        art.BothLines("M8 -52 Q14 -44 8 -36", 0x8A7460, 4);
        art.Fill("M-62 78 Q0 96 62 78 L58 92 Q0 108 -58 92 Z", 0xD3202A);
        // Spikes stand 22 apart, and i * i lifts the outer ones by up to 4 to follow the bend of
        // the collar.
        for (int i = -2; i <= 2; i++) art.Poly(0xE8ECF2, i * 22 - 6, 92 - i * i, i * 22 + 6, 92 - i * i, i * 22, 80 - i * i);
    });

    static void Raccoon(Sticker art) => Cut(art, () =>
    {
        art.Both("M36 -58 Q50 -96 80 -88 Q90 -56 68 -34 Z", new(0x6E7684, 0x464C58));
        art.Both("M50 -58 Q58 -78 72 -76 Q76 -58 62 -44 Z", 0xD8DEE8);
        art.Both("M-2 -70 C40 -72 66 -48 74 -16 L96 18 L76 22 L84 42 L54 46 Q30 78 -2 84 Z", new(0x9AA4B4, 0x5C6472));
        art.Both("M10 -34 Q46 -54 74 -16 L88 20 Q62 34 40 16 Q20 8 12 -14 Z", 0x23262E);
        art.Both("M6 -40 Q40 -62 68 -30 Q36 -46 8 -26 Z", 0xF2F5FA);
        // Painted over the mask, so the pale muzzle cuts into its inner edge.
        art.Both("M-2 6 Q20 4 36 26 Q40 50 24 66 Q12 76 -2 78 Z", 0xF2F5FA);
        Eyes(art, 35, -6, 0.85f, 0xFFE14A);
        art.Fill("M-15 28 Q0 20 15 28 Q12 42 0 46 Q-12 42 -15 28 Z", Black);
        art.Line("M-24 56 Q-10 64 0 54 Q10 64 24 56", Black, 5);
    });

    static void Dragon(Sticker art) => Cut(art, () =>
    {
        art.Both("M24 -52 C34 -74 58 -80 62 -100 C90 -74 76 -40 48 -28 Z", new(0xFFE08A, 0xB8782A));
        art.Both("M52 -22 L96 -34 L78 -6 L94 10 L70 16 L78 38 L50 34 Z", new(0xF28A1E, 0xB83A14));
        art.Both("M-2 -66 L14 -54 C44 -54 60 -30 58 -4 C56 20 38 28 38 48 C38 74 20 88 -2 92 Z", new(0xE03A2A, 0x7A1018));
        art.Both("M-2 -66 L12 -52 L14 -8 L26 36 Q24 54 -2 56 Z", 0xF2683A);
        Eyes(art, 30, -16, 1, 0xFFF04A);
        art.Both("M10 32 Q24 24 28 36 Q20 46 10 42 Z", 0x4A0A10);
        art.Fill("M-34 58 Q0 44 34 58 Q26 84 0 88 Q-26 84 -34 58 Z", 0x3A060C);
        // A large pair outside and a smaller one nearer the middle, both hanging from the upper
        // lip.
        Fangs(art, 23, 56, 1);
        Fangs(art, 8, 54, 0.6f);
        // The flame comes after the fangs and so licks in front of the mouth.
        art.Fill("M-12 78 C-12 64 -4 66 0 56 C4 66 12 64 12 78 Q0 92 -12 78 Z", 0xFFC21F);
    });

    static void Rhino(Sticker art) => Cut(art, () =>
    {
        art.Both("M38 -52 Q52 -94 80 -84 Q86 -52 62 -30 Z", new(0x8C96A4, 0x5A626E));
        art.Both("M52 -50 Q60 -72 72 -70 Q72 -50 60 -38 Z", 0xD89A94);
        art.Both("M-2 -60 C34 -64 58 -40 58 -12 C58 18 44 30 50 54 C48 82 26 92 -2 92 Z", new(0xA4AEBC, 0x5C6470));
        art.Both("M-2 44 Q32 36 48 56 Q46 82 -2 86 Z", 0x7C8694);
        Eyes(art, 34, -10, 0.72f, 0xFFD23F);
        art.Mirrored(() => art.Oval(28, 60, 7, 5, 0x2A2E36, -20));
        art.Oval(28, 60, 7, 5, 0x2A2E36, 20);
        art.Fill("M-12 -16 Q-6 -36 0 -44 Q6 -36 12 -16 Q0 -8 -12 -16 Z", new(0xFFF6E0, 0xC8B48C));
        // The front horn is painted after the small one, whose foot it overlaps with its tip.
        art.Fill("M-22 46 Q-10 10 0 -12 Q10 10 22 46 Q0 58 -22 46 Z", new(0xFFFBEE, 0xB8A47C));
        art.BothLines("M44 -34 Q52 -26 54 -16 M16 -50 Q28 -48 36 -42", 0x4A525E, 4);
    });

    static void Ram(Sticker art) => Cut(art, () =>
    {
        art.Both("M18 -66 C70 -96 104 -50 92 -4 C84 34 44 38 42 8 C42 -8 58 -12 62 0 C66 8 72 0 70 -12 C66 -36 42 -36 26 -30 Z", new(0xF2D08A, 0xA06A28));
        art.BothLines("M44 -72 L42 -40 M68 -66 L56 -36 M88 -42 L66 -24 M94 -10 L70 -8 M84 22 L66 4", 0x7A4A18, 4);
        // The head covers the inner ends of the horns, so it must follow them and their ridges.
        art.Both("M-2 -62 C22 -64 34 -46 34 -24 C34 10 24 30 24 58 Q18 88 -2 92 Z", new(0xF7F2EA, 0xB8AC9C));
        art.Both("M-2 -72 Q18 -78 26 -58 Q20 -42 -2 -40 Z", 0xFFFFFF);
        Eyes(art, 20, -16, 0.66f, 0xFF8A1E);
        art.Both("M-2 60 Q10 52 20 60 Q14 74 -2 76 Z", 0x3A2A28);
    });

    static void Bat(Sticker art) => Cut(art, () =>
    {
        art.Both("M10 -20 C30 -54 60 -64 96 -60 Q82 -38 92 -10 Q70 -16 66 14 Q46 2 36 30 Q20 24 8 44 Z", new(0x5A2E8C, 0x24103E));
        art.BothLines("M16 -14 Q50 -44 92 -56 M16 -8 Q50 -20 88 -14 M16 0 Q40 -2 64 8", 0x8A5CC8, 4);
        // Hides the roots of the wings, which begin at x 10.
        art.Both("M-2 -34 L14 -38 L28 -72 Q38 -40 30 -18 C34 14 22 46 -2 62 Z", new(0x7A48B8, 0x361A5A));
        Eyes(art, 14, -12, 0.62f, 0xFFE14A);
        art.Fill("M-16 14 Q0 24 16 14 Q12 32 0 34 Q-12 32 -16 14 Z", 0x3A0612);
        Fangs(art, 8, 17, 0.6f);
    });

    static void Cat(Sticker art) => Cut(art, () =>
    {
        art.Both("M-2 -54 L20 -58 L64 -96 Q80 -56 74 -20 L94 16 L74 20 Q62 72 -2 82 Z", new(0x4A4458, 0x201C2A));
        art.Both("M38 -62 L58 -78 Q66 -54 62 -38 Z", 0xC4688C);
        // Kept as a local function because the whole eye, with pupil and glint, is painted once as
        // it stands and once mirrored.
        void Eye()
        {
            art.Fill("M10 4 Q18 -26 44 -24 Q62 -18 62 2 Q40 22 10 4 Z", new(0xE6FF7A, 0x6ACB3A));
            art.Oval(37, -4, 6, 17, Black);
            art.Disc(43, -11, 4, White);
        }
        Eye();
        art.Mirrored(Eye);
        art.Fill("M-9 26 H9 Q8 35 0 38 Q-8 35 -9 26 Z", 0xF2708A);
        art.Line("M-26 48 Q-10 58 0 42 Q10 58 34 40", White, 4.5f);
        // A plain shape, not mirrored, so the cat shows a single tooth at the raised side of its
        // grin.
        art.Poly(White, 16, 51, 26, 47, 24, 62);
        art.BothLines("M52 30 L90 34 M50 40 L84 52", 0xC9C4D6, 3.5f);
    });

    /// <summary>Without a lower jaw, as on a flag.</summary>
    public static void Skull(Sticker art, uint bone, uint dark)
    {
        art.Both("M-2 -90 C50 -92 84 -58 82 -14 C82 14 70 26 58 32 L54 56 H-2 Z", bone);
        // Overlaps the upper part between y 50 and 56, so that the two pieces of bone join without
        // a gap.
        art.Both("M-2 50 H46 Q50 84 34 90 H-2 Z", bone);
        // Eyes, nose and teeth are painted in the dark colour on top of the bone, not cut out, so
        // they stay dark on any ground.
        art.Both("M12 -14 C24 -32 60 -32 62 -6 C62 18 44 24 30 22 C16 20 8 4 12 -14 Z", dark);
        art.Fill("M0 22 L13 46 H4 L0 38 L-4 46 H-13 Z", dark);
        art.BothLines("M8 62 V88 M24 62 V86 M40 58 V78", dark, 5);
        art.Line("M-46 58 Q0 66 46 58", dark, 5);
    }
}
