namespace Quarv.Content;

/// <summary>Badges of clubs and teams that live only in this city.</summary>
static class Crests
{
    const uint Black = 0x15161C, White = 0xF8F6EE, Gold = 0xF2B81F;
    const string Shield = "M-72 -86 Q0 -66 72 -86 Q84 34 0 96 Q-84 34 -72 -86 Z", Heater = "M-78 -84 H78 V4 Q74 66 0 98 Q-74 66 -78 4 Z",
        Pennant = "M-70 -90 H70 V72 L0 96 L-70 72 Z";

    public static readonly Design[] All =
    [
        art => Badge(art, Shield, new(0x2A3670, 0x0E1330), Gold, () =>
        {
            art.Disc(0, -6, 34, 0xFFF0B8);
            art.Disc(15, -14, 29, 0x222C5E);
            art.Word("NIGHT SHIFT", 0, 44, 18, White, Lettering.Headline, 80);
            art.Star(34, -46, 4, 12, 3, White);
            art.Star(-36, -44, 4, 8, 2, White);
        }),
        art => Badge(art, Heater, new(0xD82432, 0x7A0C18), White, () =>
        {
            art.Poly(0xFFC21F, -62, 44, -2, -14, 12, 6);
            art.Poly(0xFF8A1E, -52, 62, 0, -8, 18, 14);
            art.Star(18, -12, 5, 38, 17, White, 14);
            art.Word("RED COMETS", 0, -52, 24, White, Lettering.Headline, 122);
        }),
        art => Badge(art, Pennant, new(0x1E7A8C, 0x0C3A4C), White, () =>
        {
            art.Line("M0 -38 V40 M-22 -20 H22", White, 11);
            art.Ring(0, -48, 11, 8, White);
            art.Line("M-44 14 Q-40 44 0 46 Q40 44 44 14", White, 11);
            art.BothLines("M32 22 L44 8 L52 26", White, 7);
            art.Word("HARBOR CREW", 0, 66, 17, Gold, Lettering.Headline, 96);
        }),
        art =>
        {
            art.Rim(4, White, () => art.Disc(0, 0, 92, Black));
            art.Ring(0, 0, 84, 3, Gold);
            art.Ring(0, 0, 54, 3, Gold);
            art.Arch("IRON PISTONS", 0, 0, 62, 21, Gold, Lettering.Narrow, 3);
            art.Arch("MOTOR CLUB", 0, 0, -76, 21, Gold, Lettering.Narrow, 3);
            art.Put(0, 0, 0.42f, 0, () => Garage.Piston(art));
        },
        art => Badge(art, Shield, new(0xF4F4F0, 0xB8C0CC), Black, () =>
        {
            art.Fill("M-36 54 V-4 C-36 -52 36 -52 36 -4 V54 L24 42 L12 56 L0 42 L-12 56 L-24 42 Z", Black);
            art.Mirrored(() => art.Oval(14, -4, 8, 12, White));
            art.Oval(14, -4, 8, 12, White);
            art.Word("GHOST LANE", 0, -60, 17, Black, Lettering.Headline, 96);
        }),
        art => Badge(art, Heater, new(0x3B8C4A, 0x123F24), Gold, () =>
        {
            art.Poly(White, -56, 40, -14, -30, 4, -2, 18, -20, 56, 40);
            art.Poly(0x2A6B3A, -30, 40, -12, 12, 4, 26, 18, 6, 40, 40);
            art.Word("PASS HUNTERS", 0, -48, 22, White, Lettering.Headline, 124);
            art.Line("M0 90 Q-24 72 4 62 Q20 54 0 44", Gold, 8);
        }),
        art =>
        {
            art.Rim(5, White, () => art.Rim(5, Black, () => art.Fill("M-88 34 L-76 -54 L-38 -10 L0 -82 L38 -10 L76 -54 L88 34 Z", new(0xFFE27A, 0xE09A12))));
            art.Rim(5, White, () => art.Box(0, 52, 176, 40, 0xB0182A, 6));
            art.Word("COAST KINGS", 0, 64, 33, White, Lettering.Headline, 154);
            foreach (var (x, y, colour) in ((int, int, uint)[])[(-74, -54, 0xE8404A), (0, -78, 0x2C8DF0), (74, -54, 0x3EBF5A), (0, 8, 0xE8404A)]) art.Disc(x, y, 10, colour);
        },
        art => Badge(art, Pennant, new(0xF07A1C, 0xB8400C), Black, () =>
        {
            art.Put(0, -14, 0.5f, 0, () => art.Both("M-2 -42 L20 -50 L70 -98 L80 -30 L94 22 L40 58 L-2 92 Z", White));
            art.Put(0, -14, 0.5f, 0, () => art.Both("M18 -10 L56 -22 L46 6 Z", Black));
            art.Word("STEEL FOXES", 0, 60, 19, Black, Lettering.Headline, 98);
        }),
        art =>
        {
            art.Rim(5, White, () => art.Fill("M-92 -30 Q0 -70 92 -30 L78 42 Q0 6 -78 42 Z", new(0x2F4F9C, 0x16244C)));
            art.Arch("SUNDAY CREW", 0, 200, 196, 28, White, Lettering.Bangers, 1);
            art.Star(0, 52, 5, 22, 9, Gold);
            art.Star(-34, 58, 5, 14, 6, Gold, -8);
            art.Star(34, 58, 5, 14, 6, Gold, 8);
        },
        art => Badge(art, Shield, new(0x7A2FC4, 0x2E0F5C), 0x6AF0E0, () =>
        {
            art.Poly(0x6AF0E0, 14, -56, -34, 8, -6, 8, -16, 54, 34, -14, 6, -14, 22, -56);
            art.Word("VOLT", -32, -40, 19, White, Lettering.Headline);
            art.Word("CLUB", 24, 34, 16, White, Lettering.Headline);
        }),
        art =>
        {
            using (var gear = Sticker.Cog(14, 92, 78)) art.Rim(4, White, () => art.Fill(gear, new(0x5C6470, 0x2C3038)));
            art.Disc(0, 0, 64, Black);
            art.Ring(0, 0, 60, 4, 0xE8402A);
            art.Word("APEX", 0, 2, 50, White, Lettering.Headline, 100);
            art.Word("GARAGE", 0, 28, 24, 0xE8402A, Lettering.Headline, 84);
            art.Poly(0xE8402A, -14, -38, 14, -38, 0, -56);
        },
        art => Badge(art, Heater, new(0x15161C, 0x2C2E38), 0xE83E9C, () =>
        {
            for (int i = 0; i < 5; i++) art.Line($"M{i * 30 - 60} 70 L{i * 14 - 28} 8", 0xE83E9C, 3);
            for (int i = 0; i < 4; i++) art.Line($"M-70 {14 + i * i * 5} H70", 0xE83E9C, 3);
            art.Disc(0, -14, 30, new(0xFFE14A, 0xFF4A8C));
            art.Box(0, 4, 80, 5, 0x1B1C24);
            art.Box(0, -6, 80, 3, 0x1B1C24);
            art.Word("LATE SUN", 0, -52, 26, 0x6AF0E0, Lettering.Headline, 112);
        }),
    ];

    static void Badge(Sticker art, string form, Tone ground, uint line, Action emblem)
    {
        art.Rim(5, White, () => art.Rim(3, Black, () => art.Fill(form, line)));
        art.Put(0, 0, 0.9f, 0, () => art.Fill(form, ground));
        art.Inside(form, () => art.Put(0, 4, 0.95f, 0, emblem));
    }
}
