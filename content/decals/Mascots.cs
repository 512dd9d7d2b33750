namespace Quarv.Content;

/// <summary>Heads of animals and monsters that look straight at whoever follows.</summary>
static class Mascots
{
    const uint Black = 0x15141A, White = 0xFFFFFF;

    public static readonly Design[] All =
    [
        Gorilla, Tiger, Wolf, Bear, Lion, Bull, Fox, Owl, Shark, Panther, Cobra, Boar, Bulldog, Raccoon, Dragon, Rhino, Ram, Bat, Cat,
        art => Cut(art, () => Skull(art, 0xF4F1E4, Black)),
    ];

    static void Cut(Sticker art, Action draw)
    {
        if (art.IsStencil) art.Put(0, 0, 0.98f, 0, draw);
        else art.Put(0, 0, 0.9f, 0, () => art.Rim(5, White, () => art.Rim(5, Black, draw)));
    }

    /// <summary>Angry eyes under a heavy brow.</summary>
    static void Eyes(Sticker art, float x, float y, float size, uint colour, uint pupil = Black)
    {
        void Eye()
        {
            art.Put(x, y, size, 0, () =>
            {
                art.Fill("M-15 -1 Q-4 -13 17 -14 Q16 7 0 9 Q-12 8 -15 -1 Z", colour);
                art.Oval(0, -3, 4.5f, 7.5f, pupil);
                art.Line("M-18 1 Q-4 -16 20 -18", Black, 5.5f);
            });
        }
        Eye();
        art.Mirrored(Eye);
    }

    static void Fangs(Sticker art, float x, float y, float size)
    {
        art.Put(0, y, 1, 0, () =>
        {
            art.Both($"M{x - 5 * size} 0 H{x + 5 * size} L{x - size} {20 * size} Z", White);
        });
    }

    static void Gorilla(Sticker art) => Cut(art, () =>
    {
        art.Both("M-2 -92 C40 -94 66 -74 72 -40 C88 -36 96 -14 82 6 C92 40 70 78 40 88 Q18 96 -2 94 Z", new(0x4A4E5C, 0x23252F));
        art.Both("M76 -28 Q90 -22 80 -2 Q72 -8 76 -28 Z", 0x8A7468);
        art.Both("M-2 -42 C16 -60 50 -54 58 -34 C64 -10 44 2 46 18 C62 30 60 66 36 76 Q16 84 -2 82 Z", new(0x8E8078, 0x5E524E));
        art.Both("M-2 -34 C20 -52 48 -46 62 -30 L58 -18 C40 -30 20 -28 -2 -18 Z", 0x2E2A2E);
        Eyes(art, 27, -14, 0.8f, 0xFFB02E);
        art.Both("M-2 8 Q14 2 24 12 Q22 26 10 24 Q4 24 -2 20 Z", 0x2A2428);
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

    static void Owl(Sticker art) => Cut(art, () =>
    {
        art.Both("M-2 -60 Q30 -66 72 -92 Q68 -62 78 -40 C94 10 72 76 -2 94 Z", new(0x6A4FB0, 0x33245E));
        art.Both("M-2 -52 Q30 -56 62 -78 Q58 -54 40 -40 L-2 -14 Z", 0x8C74D6);
        foreach (int side in (int[])[-1, 1])
        {
            art.Disc(side * 33, -10, 34, 0xF2EAFF);
            art.Disc(side * 33, -10, 24, 0xFFC21F);
            art.Disc(side * 33, -10, 14, Black);
            art.Disc(side * 33 + 5, -16, 5, White);
        }
        art.BothLines("M4 -30 Q36 -52 70 -52", Black, 9);
        art.Fill("M0 -4 L15 14 Q10 34 0 44 Q-10 34 -15 14 Z", new(0xFFB02E, 0xE0741A));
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
            float x = i * 14.5f, top = -6 + i * i * 2.2f;
            art.Poly(White, x - 8, top - 2, x + 8, top - 2, x, top + 22);
            if (i is > -3 and < 3) art.Poly(White, x * 0.95f - 6, 77 - i * i * 3.2f, x * 0.95f + 6, 77 - i * i * 3.2f, x * 0.9f, 58 - i * i * 3.2f);
        }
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
        for (int i = 0; i < 5; i++) art.Fill($"M-{24 - i} {18 + i * 16} Q0 {28 + i * 16} {24 - i} {18 + i * 16} V{28 + i * 16} Q0 {38 + i * 16} -{24 - i} {28 + i * 16} Z", 0xE8F0B0);
        art.Both("M-2 -84 C24 -84 36 -62 38 -42 C40 -20 24 2 -2 4 Z", new(0x62C45C, 0x2A7D3A));
        Eyes(art, 21, -46, 0.7f, 0xFFE14A);
        art.Fill("M-24 -20 Q0 -32 24 -20 Q22 6 0 10 Q-22 6 -24 -20 Z", 0x6B0F1C);
        Fangs(art, 14, -22, 0.95f);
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
        art.Both("M-2 20 C20 18 58 22 68 44 Q60 62 44 54 Q24 42 -2 42 Z", new(0xFFF8EE, 0xD8C6AE));
        art.Both("M30 72 L44 66 L38 44 Z M8 74 L18 74 L13 60 Z", White);
        art.BothLines("M8 -52 Q14 -44 8 -36", 0x8A7460, 4);
        art.Fill("M-62 78 Q0 96 62 78 L58 92 Q0 108 -58 92 Z", 0xD3202A);
        for (int i = -2; i <= 2; i++) art.Poly(0xE8ECF2, i * 22 - 6, 92 - i * i, i * 22 + 6, 92 - i * i, i * 22, 80 - i * i);
    });

    static void Raccoon(Sticker art) => Cut(art, () =>
    {
        art.Both("M36 -58 Q50 -96 80 -88 Q90 -56 68 -34 Z", new(0x6E7684, 0x464C58));
        art.Both("M50 -58 Q58 -78 72 -76 Q76 -58 62 -44 Z", 0xD8DEE8);
        art.Both("M-2 -70 C40 -72 66 -48 74 -16 L96 18 L76 22 L84 42 L54 46 Q30 78 -2 84 Z", new(0x9AA4B4, 0x5C6472));
        art.Both("M10 -34 Q46 -54 74 -16 L88 20 Q62 34 40 16 Q20 8 12 -14 Z", 0x23262E);
        art.Both("M6 -40 Q40 -62 68 -30 Q36 -46 8 -26 Z", 0xF2F5FA);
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
        Fangs(art, 23, 56, 1);
        Fangs(art, 8, 54, 0.6f);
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
        art.Fill("M-22 46 Q-10 10 0 -12 Q10 10 22 46 Q0 58 -22 46 Z", new(0xFFFBEE, 0xB8A47C));
        art.BothLines("M44 -34 Q52 -26 54 -16 M16 -50 Q28 -48 36 -42", 0x4A525E, 4);
    });

    static void Ram(Sticker art) => Cut(art, () =>
    {
        art.Both("M18 -66 C70 -96 104 -50 92 -4 C84 34 44 38 42 8 C42 -8 58 -12 62 0 C66 8 72 0 70 -12 C66 -36 42 -36 26 -30 Z", new(0xF2D08A, 0xA06A28));
        art.BothLines("M44 -72 L42 -40 M68 -66 L56 -36 M88 -42 L66 -24 M94 -10 L70 -8 M84 22 L66 4", 0x7A4A18, 4);
        art.Both("M-2 -62 C22 -64 34 -46 34 -24 C34 10 24 30 24 58 Q18 88 -2 92 Z", new(0xF7F2EA, 0xB8AC9C));
        art.Both("M-2 -72 Q18 -78 26 -58 Q20 -42 -2 -40 Z", 0xFFFFFF);
        Eyes(art, 20, -16, 0.66f, 0xFF8A1E);
        art.Both("M-2 60 Q10 52 20 60 Q14 74 -2 76 Z", 0x3A2A28);
    });

    static void Bat(Sticker art) => Cut(art, () =>
    {
        art.Both("M10 -20 C30 -54 60 -64 96 -60 Q82 -38 92 -10 Q70 -16 66 14 Q46 2 36 30 Q20 24 8 44 Z", new(0x5A2E8C, 0x24103E));
        art.BothLines("M16 -14 Q50 -44 92 -56 M16 -8 Q50 -20 88 -14 M16 0 Q40 -2 64 8", 0x8A5CC8, 4);
        art.Both("M-2 -34 L14 -38 L28 -72 Q38 -40 30 -18 C34 14 22 46 -2 62 Z", new(0x7A48B8, 0x361A5A));
        Eyes(art, 14, -12, 0.62f, 0xFFE14A);
        art.Fill("M-16 14 Q0 24 16 14 Q12 32 0 34 Q-12 32 -16 14 Z", 0x3A0612);
        Fangs(art, 8, 17, 0.6f);
    });

    static void Cat(Sticker art) => Cut(art, () =>
    {
        art.Both("M-2 -54 L20 -58 L64 -96 Q80 -56 74 -20 L94 16 L74 20 Q62 72 -2 82 Z", new(0x4A4458, 0x201C2A));
        art.Both("M38 -62 L58 -78 Q66 -54 62 -38 Z", 0xC4688C);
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
        art.Poly(White, 16, 51, 26, 47, 24, 62);
        art.BothLines("M52 30 L90 34 M50 40 L84 52", 0xC9C4D6, 3.5f);
    });

    /// <summary>Without a lower jaw, as on a flag.</summary>
    public static void Skull(Sticker art, uint bone, uint dark)
    {
        art.Both("M-2 -90 C50 -92 84 -58 82 -14 C82 14 70 26 58 32 L54 56 H-2 Z", bone);
        art.Both("M-2 50 H46 Q50 84 34 90 H-2 Z", bone);
        art.Both("M12 -14 C24 -32 60 -32 62 -6 C62 18 44 24 30 22 C16 20 8 4 12 -14 Z", dark);
        art.Fill("M0 22 L13 46 H4 L0 38 L-4 46 H-13 Z", dark);
        art.BothLines("M8 62 V88 M24 62 V86 M40 58 V78", dark, 5);
        art.Line("M-46 58 Q0 66 46 58", dark, 5);
    }
}
