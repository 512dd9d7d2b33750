namespace Quarv.Content;

/// <summary>Wings in one colour, alone and around something.</summary>
static class Wings
{
    const uint White = 0xFFFFFF;

    public static readonly Design[] Pair =
    [
        art => Feathered(art, 8, 1),
        art =>
        {
            art.BothBlades("M6 40 C30 -10 60 -40 98 -62", 26, White, 0.3f);
            art.BothBlades("M10 48 C36 10 66 -10 94 -24", 20, White, 0.3f);
            art.BothBlades("M12 56 C36 30 60 18 84 10", 16, White, 0.3f);
            art.BothBlades("M14 62 C32 48 50 42 68 38", 12, White, 0.3f);
            art.BothBlades("M4 34 C10 0 30 -30 50 -74", 14, White, 0.4f);
        },
    ];

    public static readonly Design[] Emblems =
    [
        art =>
        {
            Feathered(art, 7, 0.96f);
            art.Hole(0f, 10f, 34f);
            art.Put(0, 10, 0.3f, 0, () =>
            {
                art.Disc(0, 0, 92, White);
                art.Hole(0f, 0f, 62f);
                for (int i = 0; i < 5; i++) art.Put(0, 0, 1, i * 72, () => art.Fill("M-12 -8 L-18 -66 H18 L12 -8 Z", White));
                art.Disc(0, 0, 20, White);
            });
        },
        art =>
        {
            Feathered(art, 6, 0.94f);
            art.Hole("M0 -60 L34 -34 V34 L0 74 L-34 34 V-34 Z");
            art.Put(0, 6, 0.44f, 0, () => Mascots.Skull(art, White, 0));
            art.Put(0, 6, 0.44f, 0, () =>
            {
                art.BothHoles("M12 -14 C24 -32 60 -32 62 -6 C62 18 44 24 30 22 C16 20 8 4 12 -14 Z");
                art.Hole("M0 22 L13 46 H-13 Z");
                art.BothScratches("M8 62 V88 M24 62 V86", 5);
                art.Scratch("M-46 58 Q0 66 46 58", 5);
            });
        },
    ];

    /// <summary>Three rows, the longest feathers outside.</summary>
    static void Feathered(Sticker art, int count, float size) => art.Put(0, 0, size, 0, () =>
    {
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < count - row; i++)
            {
                float share = i / (float)count, far = (98 - share * 52) * (1 - row * 0.24f), high = -58 + share * 104;
                art.BothBlades($"M{14 + row * 2} {-6 + i * 5} C{34 + row * 2} {-26 + share * 40} {far * 0.7f} {high * 0.8f - 8} {far} {high * (1 - row * 0.2f)}", 15 - row * 2, White, 0.62f, 0.3f);
                if (row < 2) art.BothScratches($"M{16 + row * 2} {-2 + i * 5} C{36 + row * 2} {-20 + share * 40} {far * 0.7f} {high * 0.8f + 1} {far - 6} {high * (1 - row * 0.2f) + 7}", 1.8f);
            }
    });
}
