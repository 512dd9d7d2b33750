namespace Quarv.Content;

/// <summary>What something left behind, and things drawn in one line.</summary>
static class Traces
{
    const uint White = 0xFFFFFF;

    public static readonly Design[] All =
    [
        art =>
        {
            for (int i = 0; i < 4; i++) art.Blade($"M{-74 + i * 44} {-92 + (i % 3) * 10} C{-50 + i * 42} -30 {-66 + i * 44} 30 {-92 + i * 44} {92 - i % 2 * 24}", 25 - i % 2 * 5, White, 0.45f);
        },
        art =>
        {
            Random dice = new(8);
            art.Disc(-6, 0, 40, White);
            for (int i = 0; i < 30; i++)
            {
                float turn = dice.NextSingle() * 360, far = 44 + dice.NextSingle() * 50;
                art.Put(-6, 0, 1, turn, () =>
                {
                    art.Blade($"M0 -20 L0 {-far}", 22 - far * 0.12f, White, 0.1f, 0.8f);
                    art.Disc(0, -far + 3, 2 + dice.NextSingle() * 4.5f, White);
                });
            }
        },
        art =>
        {
            foreach (var (x, y, size) in ((int, int, float)[])[(-44, -40, 1), (40, 8, 0.86f), (-34, 58, 0.7f)])
                art.Put(x, y, size, x, () =>
                {
                    art.Star(0, 0, 11, 44, 23, White);
                    art.Hole(0f, 0f, 14f);
                    art.Ring(0, 0, 19, 3, White);
                });
        },
        art =>
        {
            foreach (int side in (int[])[-1, 1])
                for (int i = 0; i < 12; i++)
                {
                    float y = -92 + i * 16.5f;
                    art.Poly(White, side * 24, y, side * 58, y - 7, side * 58, y + 3, side * 24, y + 10);
                    art.Poly(White, side * 62, y - 2, side * 82, y + 4, side * 82, y + 13, side * 62, y + 7);
                }
        },
        art =>
        {
            for (int i = 0; i < 4; i++) art.Put(i * 44 - 66, i % 2 * 34 - 17, 0.36f, i * 4 - 6, () =>
            {
                art.Fill("M0 -10 C34 -10 58 18 52 48 C46 74 18 66 0 66 C-18 66 -46 74 -52 48 C-58 18 -34 -10 0 -10 Z", White);
                foreach (var (x, y, turn) in ((int, int, int)[])[(-54, -28, -24), (-20, -58, -8), (20, -58, 8), (54, -28, 24)]) art.Oval(x, y, 15, 23, White, turn);
            });
        },
    ];

    public static readonly Design[] Lines =
    [
        art =>
        {
            art.Line("M-98 10 H-56 L-44 -8 L-34 10 H-20 L-6 -74 L12 64 L24 -20 L34 10 H98", White, 9);
        },
        art =>
        {
            int[] widths = [5, 2, 3, 7, 2, 4, 2, 6, 3, 2, 5, 2, 7, 3, 2, 4, 6, 2, 3, 5];
            float x = -90;
            foreach (int width in widths)
            {
                art.Box(x + width * 0.6f, -8, width * 1.2f, 120, White);
                x += width * 1.2f + 4.7f;
            }
            art.Word("FASTER 2 DAY", 0, 82, 27, White, Lettering.Narrow, 176);
        },
        art =>
        {
            art.Ring(0, 0, 66, 9, White);
            art.Line("M0 -96 V-30 M0 96 V30 M-96 0 H-30 M96 0 H30", White, 9);
            art.Disc(0, 0, 8, White);
        },
        art => art.Line("M-96 44 L-62 2 L-48 18 L-10 -50 L16 -6 L34 -30 L66 22 L74 12 L96 44 M-66 60 H66 M-34 76 H34", White, 8),
        art =>
        {
            string[] rows = ["M-98 60 V10 H-82 V-14 H-64 V30 H-52 V-40 H-46 V-60 H-40 V-40 H-32 V12 H-18 V-22 H-4 V-76 L4 -96 L12 -76 V-22 H22 V20 H34 V-48 H56 V6 H66 V-20 H84 V24 H98 V60 Z"];
            art.Fill(rows[0], White);
            for (int i = 0; i < 12; i++) art.Hole($"M{-92 + i * 16} {30 + i % 3 * 8} h5 v6 h-5 Z");
            art.Box(0, 74, 150, 6, White);
            art.Box(0, 88, 90, 5, White);
        },
        art =>
        {
            for (int row = 0; row < 4; row++)
                for (int i = -3; i <= 3; i++)
                    for (int ring = 0; ring < 3; ring++)
                    {
                        float x = i * 38 + (row % 2) * 19, y = -40 + row * 30, r = 18 - ring * 6.2f;
                        if (MathF.Abs(x) < 82) art.Line($"M{x - r} {y + 20} A{r} {r} 0 0 1 {x + r} {y + 20}", White, 3.6f);
                    }
        },
        art =>
        {
            art.Blade("M-98 40 C-40 60 0 20 10 -20 C16 -50 -10 -66 -30 -50 C-44 -36 -30 -18 -14 -24", 26, White, 0.45f);
            art.Blade("M-50 48 C20 60 60 30 70 -6 C76 -30 56 -44 42 -32 C34 -22 42 -10 52 -14", 18, White, 0.4f);
            art.Blade("M0 54 C50 60 90 40 98 10", 12, White, 0.4f);
        },
    ];
}
