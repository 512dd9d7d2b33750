namespace Quarv.Content;

/// <summary>Coloured stripes for doors, hoods and flanks.</summary>
static class Bands
{
    const uint Black = 0x15161C, White = 0xF8F8F4;

    static readonly uint[] seventies = [0x8A2A14, 0xD9521A, 0xF0982A, 0xF6CF5A], sea = [0x0E2C5C, 0x1F6CC4, 0x5CC4E8, 0xE4F8FF], berry = [0x3A0F4A, 0x9C1F6B, 0xE83E6C, 0xFF9A7A],
        rally = [0xD81E2C, 0xF8F8F4, 0x1B3F94], lime = [0x123F24, 0x2E8C3A, 0x9CDB3A, 0xF2FFA0];

    public static readonly Design[] All =
    [
        art => Follow(art, seventies, i => $"M-98 {-12 + i * 13} H-10 C20 {-12 + i * 13} 24 {30 + i * 13} 56 {30 + i * 13} H98", 13),
        art => Follow(art, sea, i => $"M-98 {40 - i * 14} C-40 {40 - i * 14} -20 {-40 - i * 3} 98 {-62 + i * 4}", 11),
        art => Follow(art, berry, i => $"M{-60 + i * 15} 98 V{20 - i * 2} Q{-60 + i * 15} {-56 + i * 15} {18 - i * 2} {-56 + i * 15} H98", 15),
        art => Slants(art, rally, 17, 0),
        art => Slants(art, [Black, 0xF2B81F, Black, 0xF2B81F, Black, 0xF2B81F], 15, 0),
        art =>
        {
            art.Box(-26, 0, 34, 200, 0x1B3F94);
            art.Box(26, 0, 34, 200, 0x1B3F94);
            art.Box(-26, 0, 26, 200, White);
            art.Box(26, 0, 26, 200, White);
        },
        art =>
        {
            for (int i = 0; i < 10; i++)
                for (int k = 0; k < 6; k++)
                    if ((i + k) % 2 == 0) art.Box(-90 + i * 20, -50 + k * 20, 20 - i * 1.6f, 20 - i * 1.6f, k % 3 == 0 ? 0xD81E2C : Black);
        },
        art => Follow(art, lime, i => $"M-98 {-40 + i * 17} L-30 {-40 + i * 17} L30 {4 + i * 17} L98 {4 + i * 17}", 13),
        art =>
        {
            art.Poly(0xD81E2C, -98, 18, 60, -34, 98, -58, 40, 2, -60, 34);
            art.Poly(Black, -98, 40, 34, 12, 90, -30, 22, 34, -70, 54);
            art.Poly(0xA8B0BC, -84, 58, 14, 42, 66, 8, 6, 58, -50, 70);
        },
        art =>
        {
            for (int i = 0; i < 5; i++) art.Rim(2, Black, () => art.Fill($"M{-94 + i * 37} 50 L{-64 + i * 37} 0 L{-94 + i * 37} -50 H{-70 + i * 37} L{-40 + i * 37} 0 L{-70 + i * 37} 50 Z",
                i switch { 0 => 0x7A0F1C, 1 => 0xC41F2A, 2 => 0xF0501E, 3 => 0xFF9A1E, _ => (Tone)0xFFDA4A }));
        },
        art => Follow(art, [0xE83E9C, 0x6AF0E0, 0xFFE14A], i => $"M-98 {-20 + i * 20} L-70 {-44 + i * 20} L-42 {-4 + i * 20} L-14 {-44 + i * 20} L14 {-4 + i * 20} L42 {-44 + i * 20} L70 {-4 + i * 20} L98 {-30 + i * 20}", 12),
        art =>
        {
            art.Fill("M-98 60 C-50 -50 40 -70 98 -60 C50 -50 10 -20 -20 60 Z", new(0x1F6CC4, 0x0E2C5C));
            art.Fill("M-60 60 C-20 -30 50 -58 98 -56 C60 -40 30 -14 8 60 Z", new(0xF0982A, 0xD9521A));
            art.Fill("M-26 60 C4 -14 60 -48 98 -52 C72 -34 48 -6 34 60 Z", White);
        },
        art =>
        {
            art.Box(0, -22, 196, 26, 0x0E8C9C);
            art.Box(0, 6, 196, 14, 0xF07A3A);
            art.Box(0, 24, 196, 8, 0xF6CF5A);
            art.Rim(5, White, () => art.Word("TURBO", 34, 30, 74, Black, Lettering.Headline, 118));
        },
        art =>
        {
            for (int i = 0; i < 9; i++) art.Poly(new(0xFF5A3A, 0xD81E6C), -98 + i * 4, -60 + i * 14, 96 - i * i * 2.2f, -60 + i * 14, 92 - i * i * 2.2f, -52 + i * 14, -98 + i * 4, -52 + i * 14);
        },
        art =>
        {
            for (int i = 0; i < 6; i++) art.Poly(i % 2 == 0 ? Black : 0xFFC81F, -98 + i * 34, 30, -64 + i * 34, 30, -34 + i * 34, -30, -68 + i * 34, -30);
            art.Box(0, -36, 196, 6, Black);
            art.Box(0, 36, 196, 6, Black);
        },
        art => Follow(art, [0x15161C, 0xB8BEC8, 0xD81E2C], i => $"M-98 {-30 + i * 12} C-60 {-30 + i * 12} -50 {20 + i * 12} 0 {20 + i * 12} S60 {-30 + i * 12} 98 {-30 + i * 12}", 10),
        art =>
        {
            foreach (int side in (int[])[-1, 1])
                for (int i = 0; i < 4; i++) art.Poly(sea[i], side * (86 - i * 18), 96, side * (70 - i * 18), 96, side * (44 - i * 10), -96, side * (52 - i * 10), -96);
        },
        art =>
        {
            const string ribbon = "M-98 -2 C-56 -58 -20 -38 12 -8 C42 20 70 18 98 -24 V26 C70 68 36 66 6 36 C-24 8 -56 0 -98 50 Z";
            art.Rim(4, Black, () => art.Fill(ribbon, White));
            art.Inside(ribbon, () => TeamFlags.Checks(art, 16, White, Black));
        },
        art =>
        {
            for (int i = 0; i < 16; i++) art.Put(0, 90, 1, i * 11.25f - 84.4f, () => art.Poly(seventies[i % 4], 0, 0, -19, -186, 19, -186));
            art.Disc(0, 90, 46, 0x8A2A14);
            art.Disc(0, 90, 34, 0xF6CF5A);
        },
    ];

    static void Follow(Sticker art, uint[] colours, Func<int, string> way, float width)
    {
        for (int i = 0; i < colours.Length; i++)
        {
            using var line = Sticker.Parse(way(i));
            using var pen = Ink.Pen(Ink.Rgb((int)colours[i]), width);
            (pen.StrokeCap, pen.StrokeJoin) = (SkiaSharp.SKStrokeCap.Butt, SkiaSharp.SKStrokeJoin.Miter);
            art.Canvas.DrawPath(line, pen);
        }
    }

    static void Slants(Sticker art, uint[] colours, float width, float gap)
    {
        float x = -colours.Length * (width + gap) / 2;
        foreach (uint colour in colours)
        {
            art.Poly(colour, x - 34, 92, x + width - 34, 92, x + width + 34, -92, x + 34, -92);
            x += width + gap;
        }
    }
}
