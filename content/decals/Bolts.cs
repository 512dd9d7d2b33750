namespace Quarv.Content;

static class Bolts
{
    const uint Black = 0x15121A, White = 0xFFFFFF;
    const string Bolt = "M20 -98 L-52 12 L-8 12 L-26 98 L56 -20 L8 -20 L40 -98 Z";

    public static readonly Design[] All =
    [
        art => art.Rim(4, White, () => art.Rim(6, Black, () => art.Fill(Bolt, new(0xFFF27A, 0xFF9A12)))),
        art =>
        {
            art.Rim(4, White, () => art.Disc(0, 0, 88, 0x2A0F5C));
            art.Ring(0, 0, 78, 5, 0x6AF0E0);
            art.Put(0, 0, 0.86f, 0, () => art.Rim(5, 0x2A0F5C, () => art.Fill(Bolt, new(0xFFFFFF, 0x6AF0E0))));
        },
        art =>
        {
            for (int i = 2; i >= 0; i--)
                art.Put(i * 30 - 26, 0, 0.82f, 0, () => art.Rim(5, White, () => art.Fill(Bolt, i switch { 0 => 0xE8273A, 1 => 0xFFB01F, _ => (Tone)0x2A7FE0 })));
        },
        art =>
        {
            art.Rim(4, White, () => art.Rim(4, Black, () => art.Fill("M-66 6 C-98 2 -94 -44 -58 -42 C-52 -82 2 -88 18 -58 C48 -74 76 -50 68 -26 C98 -20 92 12 64 10 Z", new(0xE6EDF6, 0x7C8CA6))));
            art.Put(-4, 50, 0.46f, 6, () => art.Rim(9, Black, () => art.Fill(Bolt, 0xFFD21F)));
            art.Put(-50, 36, 0.26f, 10, () => art.Rim(14, Black, () => art.Fill(Bolt, 0xFFD21F)));
            art.Put(44, 38, 0.3f, 4, () => art.Rim(12, Black, () => art.Fill(Bolt, 0xFFD21F)));
        },
        art =>
        {
            const string wire = "M-98 30 L-56 -14 L-46 8 L-8 -46 L-2 -10 L40 -60 L34 -18 L98 -62";
            art.Line(wire, 0x0C2A7A, 30);
            art.Line(wire, 0x2A8CFF, 20);
            art.Line(wire, 0xA8E8FF, 11);
            art.Line(wire, White, 5);
            art.Line("M-46 8 L-30 44 L-20 30 L6 74 M34 -18 L48 10 L56 0 L78 40", 0x2A8CFF, 9);
            art.Line("M-46 8 L-30 44 L-20 30 L6 74 M34 -18 L48 10 L56 0 L78 40", White, 4);
        },
    ];
}
