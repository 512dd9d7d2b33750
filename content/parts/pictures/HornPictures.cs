using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What each horn of the workshop sounds like, drawn in the order of their numbers.</summary>
static class HornPictures
{
    const uint Dark = 0x15161C, White = 0xFFFFFF, Red = 0xE0303A, Gold = 0xF5BE2E, Blue = 0x2F7FE0;

    static readonly Tone brass = new(0xFFE9A0, 0xC98A1E), steel = new(0xF4F7FB, 0x8A94A6);

    static readonly Artwork[] all = [.. ((Design[])
    [
        art => Disc(art, Red, 1), art => Disc(art, 0x2B2E38, 1.16f), art => Trumpet(art, brass, 1), art => Disc(art, 0x6FB6E8, 0.9f),
        art =>
        {
            art.Put(-26, 4, 0.72f, 0, () => Disc(art, Gold, 1));
            art.Put(36, 10, 0.6f, 0, () => Disc(art, Gold, 1));
        },
        art => Disc(art, 0x3A5A3C, 1.05f),
        art =>
        {
            for (int i = -1; i <= 1; i++) art.Put(0, i * 40, 0.6f + i * 0.08f, 0, () => Trumpet(art, steel, 1));
        },
        art =>
        {
            art.Fill("M0 -80 C40 -80 44 -30 50 10 C54 34 70 40 74 56 H-74 C-70 40 -54 34 -50 10 C-44 -30 -40 -80 0 -80 Z", brass);
            art.Disc(0, 66, 15, brass);
            art.Ring(0, -86, 10, 7, 0xC98A1E);
        },
        art =>
        {
            Trumpet(art, brass, 0.86f);
            art.Oval(-74, 18, 27, 22, new(0x4A4E5A, 0x15161C));
        },
        art =>
        {
            art.Disc(0, 0, 78, new(White, 0xC8D0DC));
            art.Star(0, 0, 5, 32, 25, Dark, 36);
            for (int i = 0; i < 5; i++) art.Put(0, 0, 1, i * 72, () => art.Fill("M-14 -74 L14 -74 L20 -56 L0 -46 L-20 -56 Z", Dark));
        },
        art =>
        {
            art.Fill("M-90 20 H90 L66 70 H-70 Z", new(Red, 0x8A1420));
            art.Box(-4, 0, 96, 40, White, 4);
            art.Box(10, -38, 26, 44, Dark, 3);
            art.Box(10, -46, 26, 12, Red);
            art.Line("M30 -66 Q50 -84 72 -70", 0xC8D0DC, 13);
        },
        art =>
        {
            art.Fill("M-30 80 V10 L-52 -20 Q-56 -34 -42 -34 L-24 -12 V-70 Q-20 -82 -8 -70 V-24 V-84 Q2 -94 12 -82 V-24 L18 -76 Q30 -84 36 -70 L34 -14 L42 -46 Q54 -50 56 -36 L44 44 Q36 78 10 82 Z", new(0xFFD9B0, 0xE8A070));
            art.BothLines("M74 -60 Q90 -40 86 -16", Blue, 7);
        },
        art =>
        {
            art.Fill("M-84 -40 H-30 V-10 H60 Q80 -6 80 20 V44 H-84 Z", new(Blue, 0x14387A));
            art.Box(-57, -16, 34, 30, 0xBFE4F6, 4);
            art.Fill("M36 -12 L30 -54 H62 L56 -12 Z", Dark);
            foreach (int x in (int[])[-56, -8, 40]) art.Disc(x, 52, 20, Dark);
            foreach (int x in (int[])[-56, -8, 40]) art.Disc(x, 52, 9, Red);
            art.Poly(Gold, 80, 44, 96, 66, 64, 66);
        },
        art =>
        {
            art.Box(0, 14, 120, 76, new(Red, 0xA01420), 10);
            art.Oval(0, -24, 60, 18, White);
            art.Line("M-54 0 L-36 48 L-18 0 L0 48 L18 0 L36 48 L54 0", Gold, 5);
            art.BothLines("M20 -34 L66 -80", 0xC08A50, 9);
        },
        art =>
        {
            art.Line("M0 -60 V64 M-30 -34 H30", steel.Below, 15);
            art.Ring(0, -70, 14, 9, steel.Below);
            art.Line("M-62 18 Q-54 70 0 74 Q54 70 62 18", steel.Below, 15);
        },
        art =>
        {
            art.Fill("M-62 -20 H62 V50 Q60 70 40 70 H-40 Q-60 70 -62 50 Z", steel);
            art.Box(0, -26, 140, 15, new(0xC8D0DC, 0x6A7486), 6);
            art.Disc(0, -42, 10, Dark);
            art.BothLines("M64 4 H84", Dark, 13);
            art.Line("M-24 -60 Q-34 -72 -24 -84 M20 -60 Q10 -72 20 -84", White, 6);
        },
        art =>
        {
            for (int i = 0; i < 5; i++) art.Poly(new(0xF2C48A, 0xB87A3A), -80 + i * 32, 70, -80 + i * 32, 40 - i * 27, -48 + i * 32, 40 - i * 27, -48 + i * 32, 70);
            Note(art, -40, -20, 0.7f, White);
        },
        art =>
        {
            art.Fill("M-84 -6 H84 L62 70 H-62 Z", new(0xD99A50, 0x8A5220));
            art.Line("M-60 -6 Q0 -100 60 -6", 0x8A5220, 9);
            foreach (var (x, colour) in ((int, uint)[])[(-52, Red), (-18, Gold), (18, 0x4CB04A), (52, Red)]) art.Disc(x, -16, 21, colour);
            art.Box(0, 0, 176, 15, 0xB8763A, 5);
        },
        art =>
        {
            art.Line("M-84 70 V-56 H84 V70", White, 11);
            for (int i = 1; i < 6; i++) art.Line($"M{-84 + i * 28} -50 V66 M-80 {-50 + i * 22} H80", 0xA8B4C4, 2.5f);
            art.Disc(18, 30, 27, new(White, 0xC8D0DC));
            art.Star(18, 30, 5, 13, 9, Dark);
        },
        art =>
        {
            art.Poly(Red, 0, -90, 90, -36, -90, -36);
            for (int i = 0; i < 4; i++) art.Poly(White, 0, -90, -66 + i * 44, -36, -44 + i * 44, -36);
            foreach (int x in (int[])[-52, 0, 52]) art.Line($"M{x} -34 V60", Gold, 6);
            foreach (var (x, y, colour) in ((int, int, uint)[])[(-52, 20, Blue), (0, 4, 0xE83E9C), (52, 26, 0x4CB04A)]) art.Fill($"M{x - 24} {y} Q{x} {y - 20} {x + 14} {y - 18} L{x + 24} {y - 6} L{x + 14} {y + 2} V{y + 20} H{x - 18} Z", colour);
            art.Box(0, 66, 160, 14, Red, 5);
        },
        art =>
        {
            art.Disc(44, -48, 26, Gold);
            art.Fill("M-14 70 Q-4 0 -20 -44 H-6 Q12 0 6 70 Z", 0x9C6A3A);
            foreach (int turn in (int[])[-100, -55, -10, 35, 80]) art.Put(-13, -44, 1, turn, () => art.Fill("M0 0 C-14 -24 -8 -48 10 -62 C10 -40 14 -20 0 0 Z", new(0x5CC45C, 0x1E7A3A)));
            art.Oval(0, 76, 76, 15, 0xF2D9A0);
        },
        art =>
        {
            art.Disc(-40, -44, 30, 0xFFF0B8);
            art.Disc(-28, -50, 25, 0x1C2A5C);
            art.Fill("M-84 24 H88 L66 64 H-66 Z", new(White, 0xB8C4D8));
            art.Box(4, 4, 100, 34, White, 4);
            for (int i = 0; i < 5; i++) art.Box(-32 + i * 18, 4, 10, 12, Gold, 2);
            art.Line("M-90 76 q15 -11 30 0 t30 0 t30 0 t30 0 t30 0 t30 0", Blue, 7);
        },
        art =>
        {
            art.Fill("M-94 34 C-60 54 60 54 94 34 C92 62 50 70 0 70 C-50 70 -92 62 -94 34 Z", new(0xB87A3A, 0x6B3F1A));
            art.Fill("M-50 46 C-54 -10 -44 -62 -24 -62 C-12 -62 -8 -52 0 -52 C8 -52 12 -62 24 -62 C44 -62 54 -10 50 46 Q0 60 -50 46 Z", new(0xD99A50, 0x8A5220));
            art.Line("M-50 34 Q0 48 50 34", Red, 11);
        },
        art =>
        {
            art.Box(0, 0, 96, 140, steel, 16);
            art.Disc(0, 20, 31, 0x6A7486);
            art.Disc(0, 18, 25, new(0xFF7A6A, Red));
            art.Line("M-28 -44 H28 M-28 -30 H28", 0x8A94A6, 6);
        },
        art => art.Rim(5, Dark, () => art.Word("?", 0, 66, 190, Gold, Lettering.Bangers)),
        art =>
        {
            for (int i = 0; i < 9; i++) art.Put(0, 40, 1, i * 22.5f - 90, () => art.Box(0, -84, 9, 30, Gold, 4));
            art.Fill("M-56 40 A56 56 0 0 1 56 40 Z", new(0xFFE27A, 0xFF8A2E));
            art.Line("M-92 46 H92 M-64 64 H64", 0xFF8A2E, 8);
        },
        art =>
        {
            art.Fill("M-46 -76 H46 Q46 10 0 22 Q-46 10 -46 -76 Z", brass);
            art.BothLines("M46 -60 Q84 -60 76 -28 Q68 -6 38 -4", 0xC98A1E, 10);
            art.Box(0, 36, 15, 36, brass);
            art.Box(0, 62, 80, 24, Dark, 5);
            art.Star(0, -30, 5, 22, 9, White);
        },
    ]).Select(design => new Artwork((canvas, wide, high) =>
    {
        canvas.Translate(wide / 2f, high / 2f);
        canvas.Scale(high / 218f);
        Sticker art = new(canvas);
        art.Rim(4, Dark, () => design(art));
    }) { IsLarge = true })];

    public static Artwork? Of(int horn) => horn < 0 ? null : all[horn];

    /// <summary>A steel disc horn, as most cars have one.</summary>
    static void Disc(Sticker art, uint colour, float size) => art.Put(0, 0, size, 0, () =>
    {
        art.Disc(-10, 0, 68, new(colour, Dark));
        art.Disc(-10, 0, 52, colour);
        for (int i = 0; i < 3; i++) art.Ring(-10, 0, 16 + i * 14, 4, Dark);
        art.Disc(-10, 0, 9, steel);
        art.Fill("M36 -34 C70 -30 84 -50 92 -62 V24 C80 10 66 4 42 10 Z", new(colour, Dark));
    });

    static void Trumpet(Sticker art, Tone metal, float size) => art.Put(0, 0, size, 0, () =>
    {
        art.Fill("M-88 8 C-20 8 40 -8 84 -56 Q96 -20 84 62 C50 30 -20 26 -88 26 Z", metal);
        art.Oval(86, 4, 11, 59, new(metal.Below, Dark));
        art.Box(-60, 17, 16, 30, steel, 4);
    });

    static void Note(Sticker art, float x, float y, float size, uint colour) => art.Put(x, y, size, 0, () =>
    {
        art.Oval(-16, 30, 17, 12, colour, -20);
        art.Line("M-2 28 V-40 Q20 -34 22 -10", colour, 8);
    });
}
