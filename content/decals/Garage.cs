/*
 * Draws car parts and tools as layered shapes, each within about 100 units of the middle of the
 * sheet. The designs hand their drawing to Cut, which shrinks it and adds a black and a white
 * outline; the winged tyre alone does without. Boxes are given by centre and size, and later
 * shapes cover earlier ones, so the order of calls decides what lies in front. Piston and Tyre
 * carry no outline of their own, because Fires and the winged tyre reuse them with other rims.
 */
namespace Quarv.Content;

/// <summary>Parts and tools, as mechanics stick them on their boxes.</summary>
static class Garage
{
    const uint Black = 0x15161C, White = 0xFFFFFF, Red = 0xD81E2C, Gold = 0xF5B91E;

    /// <summary>
    /// Two-colour fills shared by many drawings. A change also shows in the flame decals, through
    /// Piston and Tyre.
    /// </summary>
    static readonly Tone steel = new(0xF2F5FA, 0x7C8698), dark = new(0x4A4F5C, 0x1E2028);

    /// <summary>
    /// The position in this list is part of the decal number. The list closes the "Goriller/" set,
    /// so new designs at its end leave all other numbers alone.
    /// </summary>
    public static readonly Design[] All =
    [
        art => Cut(art, () => Piston(art)),
        art => Cut(art, () => Turbo(art)),
        art => Cut(art, () => Tyre(art)),
        art =>
        {
            // Each wrench gets its own Cut, so the second one's outline parts the two where they
            // cross.
            art.Put(0, 0, 0.95f, 45, () => Cut(art, () => Wrench(art)));
            art.Put(0, 0, 0.95f, -45, () => Cut(art, () => Wrench(art)));
        },
        art => Cut(art, () =>
        {
            art.Box(0, -82, 14, 26, steel, 3);
            art.Box(0, -56, 34, 30, steel, 4);
            art.Box(0, -16, 30, 52, new(0xFFFFFF, 0xD4DAE4), 4);
            art.Line("M-13 -30 H13 M-13 -18 H13 M-13 -6 H13", 0xA8B2C2, 3);
            art.Fill("M-30 8 H30 L24 34 H-24 Z", steel);
            art.Box(0, 52, 28, 40, dark, 2);
            // The thread lines stay within the box above, which spans y 32 to 72.
            art.Line("M-14 42 H14 M-14 50 H14 M-14 58 H14 M-14 66 H14", 0x8A92A0, 3);
            // The short line is the middle electrode, the hooked one passes below it at y 92 and
            // leaves the spark gap.
            art.Line("M0 72 V82 M16 72 V92 H-2", 0x9AA4B4, 7);
        }),
        art => Cut(art, () =>
        {
            art.Ring(0, 0, 76, 24, Black);
            // Same radius as the rim but thinner, so it runs as a seam along the middle of the
            // grip.
            art.Ring(0, 0, 76, 5, 0x5C6270);
            art.Line("M-66 4 H66 M0 10 V72", 0xA8B0BE, 20);
            // Hides the place where the spokes meet.
            art.Disc(0, 6, 26, dark);
            art.Star(0, 7, 5, 15, 6.5f, Gold);
            art.Box(0, -76, 16, 25, Red, 2);
        }),
        art => Cut(art, () =>
        {
            art.Disc(0, 0, 88, dark);
            art.Disc(0, 0, 78, 0xF4F4EE);
            // Thirteen ticks, 22.5 degrees apart, sweep from -135 to 135 with 0 at the top. Even
            // ones are longer and thicker; the last three, at 90, 112.5 and 135 degrees, are red.
            for (int i = 0; i < 13; i++) art.Put(0, 0, 1, i * 22.5f - 135, () => art.Box(0, -68, i % 2 == 0 ? 5 : 3, i % 2 == 0 ? 17 : 11, i > 9 ? Red : Black));
            // At 108 degrees the needle points between the first two red ticks. The disc that
            // follows covers its foot.
            art.Put(0, 0, 1, 108, () => art.Poly(Red, -5, 12, 0, -62, 5, 12));
            art.Disc(0, 0, 12, Black);
            art.Word("RPM", 0, 42, 24, Black, Lettering.Narrow);
        }),
        art =>
        {
            art.Both("M22 -12 C44 -50 80 -54 98 -50 Q88 -36 78 -34 Q88 -28 86 -20 Q76 -12 66 -14 Q72 -4 66 2 Q56 8 46 4 Q46 16 22 20 Z", new(0xFFE9A8, 0xC98A14));
            art.BothLines("M30 -8 Q56 -36 88 -42 M32 0 Q56 -18 76 -22 M32 8 Q48 -4 62 -6", 0x7A4A0A, 3);
            // At 0.42 the tyre has a radius of about 39, enough to cover the roots of the wings,
            // which start at x 22.
            art.Put(0, 2, 0.42f, 0, () => art.Rim(8, White, () => Tyre(art)));
        },
        art => Cut(art, () =>
        {
            art.Box(-34, -58, 30, 50, steel, 4);
            art.Box(-34, -82, 42, 14, dark, 4);
            art.Fill("M-78 -34 H10 Q24 -34 30 -20 L44 6 V82 Q44 92 34 92 H-68 Q-78 92 -78 82 Z", new(0xE8303A, 0x8A0F1C));
            art.Line("M44 0 H62 Q74 0 74 12 V38", 0xC4CCD8, 11);
            art.Word("NITRO", -18, 44, 42, White, Lettering.Headline, 100);
            art.Box(-17, 60, 100, 6, Gold);
        }),
        art => Cut(art, () =>
        {
            // The outline is disposed as soon as Put returns, so Put has to draw at once and must
            // not keep the delegate for later.
            using (var gear = Sticker.Cog(12, 60, 46)) art.Put(-28, 22, 1, 0, () => art.Fill(gear, new(Gold, 0xB87A0E)));
            art.Disc(-28, 22, 18, Black);
            // The centres are about 96 apart, less than the outer radii together (60 + 44) but
            // more than one outer and one inner (60 + 32), so the teeth reach into each other's
            // gaps.
            using (var gear = Sticker.Cog(9, 44, 32)) art.Put(44, -42, 1, 12, () => art.Fill(gear, steel));
            art.Disc(44, -42, 12, Black);
        }),
        art => Cut(art, () =>
        {
            art.Fill("M-26 -96 H-8 V-62 H8 V-96 H26 V-50 L14 -36 V84 Q0 98 -14 84 V-36 L-26 -50 Z", steel);
            art.Line("M0 -30 V76", 0x8A94A6, 5);
        }),
        art => Cut(art, () =>
        {
            art.Box(0, -78, 24, 30, dark, 4);
            // These coils go under the rod, the thinner ones after it go over, so the spring seems
            // to wind round it. Both loops need the same step of 17 to stay in pace.
            for (int i = 0; i < 7; i++) art.Line($"M-32 {-52 + i * 17} Q0 {-40 + i * 17} 32 {-58 + i * 17}", Red, 11);
            art.Box(0, 8, 12, 120, steel, 3);
            for (int i = 0; i < 7; i++) art.Line($"M-34 {-46 + i * 17} Q0 {-34 + i * 17} 34 {-52 + i * 17}", i % 2 == 0 ? 0xF2404A : Red, 8);
            art.Ring(0, 84, 12, 9, Black);
        }),
        art => Cut(art, () =>
        {
            art.Disc(0, 0, 88, steel);
            // Eighteen pairs, 20 degrees apart. The inner hole sits 9 units to the side, which
            // makes the rows slant; both lie between the hub of radius 42 and the edge at 88.
            for (int i = 0; i < 18; i++) art.Put(0, 0, 1, i * 20, () =>
            {
                art.Disc(0, -74, 4.5f, 0x3A3F4A);
                art.Disc(9, -60, 4, 0x3A3F4A);
            });
            art.Disc(0, 0, 42, dark);
            for (int i = 0; i < 5; i++) art.Put(0, 0, 1, i * 72, () => art.Disc(0, -27, 6, 0xC4CCD8));
            art.Fill("M18 -92 Q74 -78 90 -20 L60 -12 Q50 -48 12 -60 Z", new(0xFF4A3A, 0xB80F1C));
            // The caliper covers roughly 11 to 77 degrees from the top, so a turn of 43 brings the
            // word to its middle.
            art.Put(0, 0, 1, 43, () => art.Word("GRIP", 0, -68, 21, White, Lettering.Headline, 44));
        }),
        art => Cut(art, () =>
        {
            art.Box(0, 78, 168, 24, new(0xF26A1B, 0xB8400C), 8);
            art.Fill("M-12 -92 Q0 -98 12 -92 L52 70 H-52 Z", new(0xFF8A3A, 0xE0521A));
            // The bands follow the sides of the cone, which widen by 40 over 162 units: 12 at y
            // -92 gives about 20 at -58 and 29 at -22. Reshape the cone and these corners must
            // move too.
            art.Fill("M-20 -58 H20 L29 -22 H-29 Z M-37 10 H37 L46 46 H-46 Z", White);
        }),
        art => Cut(art, () =>
        {
            art.Fill("M-84 30 C-84 -66 -46 -88 4 -88 C60 -88 88 -46 88 0 V30 H40 L30 58 H-64 Z", new(0xF2F4F8, 0xB8C2D0));
            art.Fill("M-64 -72 Q0 -92 40 -80 Q84 -64 88 -16 H60 Q40 -60 -64 -72 Z", Red);
            art.Fill("M-84 -18 Q-30 -42 30 -26 Q48 -18 46 4 Q44 22 30 26 H-84 Z", new(0x2A3A5C, 0x0C1222));
            art.Fill("M-74 -8 Q-40 -24 0 -20 L-14 0 H-76 Z", 0x7A9AC8);
            art.Word("7", 66, 12, 36, Black, Lettering.Headline);
        }),
        art => Cut(art, () =>
        {
            art.Box(0, 20, 176, 108, new(0xE8303A, 0x9C1420), 8);
            art.Line("M-30 -34 V-58 H30 V-34", Black, 13);
            // Drawers are 22 high and 30 apart, which leaves 8 between them. The grips in the next
            // loop use the same three heights.
            foreach (int y in (int[])[-8, 22, 52]) art.Box(0, y, 152, 22, new(0xC41F2A, 0x7A0F1A), 3);
            foreach (int y in (int[])[-8, 22, 52]) art.Box(0, y, 70, 7, steel, 3);
        }),
        art => Cut(art, () =>
        {
            art.Fill("M-80 -60 H10 V80 Q10 92 -2 92 H-68 Q-80 92 -80 80 Z", new(0xF2B81F, 0xC47A0E));
            art.Box(-35, -32, 66, 30, 0x1E2C24, 4);
            art.Word("99.9", -35, -20, 30, 0x8AF25C, Lettering.Narrow, 56);
            art.Line("M10 -30 H30 Q46 -30 46 -10 V50 Q46 68 60 68 Q74 68 74 50 V-20 L52 -48", Black, 10);
            art.Poly(Red, 40, -62, 58, -74, 84, -40, 70, -26);
            art.Put(-35, 40, 0.26f, 0, () => art.Fill("M0 -90 C20 -50 64 -20 64 26 A64 64 0 0 1 -64 26 C-64 -20 -20 -50 0 -90 Z", Black));
        }),
        art => Cut(art, () =>
        {
            art.Ring(-46, -46, 30, 15, 0xC9B27A);
            // The ring's centre lies 65 from the middle along the same diagonal, so this turn
            // lines the shaft up with it.
            art.Put(0, 0, 1, -45, () =>
            {
                art.Box(0, 34, 16, 118, new(0xF5DC9A, 0xB8904A), 3);
                art.Box(14, 74, 22, 10, 0xD9B86A, 2);
                art.Box(12, 56, 16, 9, 0xD9B86A, 2);
            });
        }),
        art => Cut(art, () =>
        {
            art.Box(0, 6, 170, 96, new(0x3A3F4C, 0x15171E), 12);
            art.Box(-48, -52, 36, 22, 0xA8B0BE, 3);
            art.Box(48, -52, 36, 22, 0xA8B0BE, 3);
            // One path for both signs: a single stroke under the left terminal, a cross under the
            // right.
            art.Line("M-60 8 H-36 M48 -4 V20 M36 8 H60", White, 9);
            art.Poly(Gold, 8, -30, -20, 14, -2, 14, -10, 46, 20, 0, 2, 0, 12, -30);
        }),
        art => Cut(art, () =>
        {
            foreach (int side in (int[])[-1, 1])
                for (int i = 0; i < 4; i++) art.Put(side * 20, 44, 1, side * 34, () => art.Box(0, -34 - i * 22, 32, 17, i % 2 == 0 ? steel : new Tone(0xB8C0CE, 0x5C6474), 4));
            art.Box(0, 56, 74, 58, dark, 10);
            art.Disc(0, 60, 18, Red);
            art.Word("V8", 0, 70, 26, White, Lettering.Headline);
        }),
        art => Cut(art, () =>
        {
            art.Fill("M-16 40 H16 L22 96 H-22 Z", steel);
            art.Disc(0, -22, 72, new(0x3A3F4C, 0x0E1016));
            art.Ring(0, -22, 52, 3, 0xC4CCD8);
            // The right slot ends at the cross bar, which leaves the place below it for the R.
            art.Line("M-26 -44 V0 M0 -44 V0 M26 -44 V-22 M-26 -22 H26", White, 7);
            art.Oval(-34, -70, 16, 8, 0x8A90A0, -35);
            art.Word("R", 26, 6, 24, 0xFF5A4A, Lettering.Narrow);
        }),
    ];

    /// <summary>
    /// The inner rim hugs the drawing and the outer one goes round both. The factor 0.9 makes room
    /// for them: a shape that reaches 96 ends at about 86.
    /// </summary>
    static void Cut(Sticker art, Action draw) => art.Put(0, 0, 0.9f, 0, () => art.Rim(5, White, () => art.Rim(4, Black, draw)));

    public static void Piston(Sticker art)
    {
        art.Box(0, -52, 108, 76, steel, 8);
        art.Box(0, -74, 108, 7, 0x4A5260);
        art.Box(0, -60, 108, 7, 0x4A5260);
        art.Box(0, -46, 108, 5, 0x4A5260);
        // The rod starts inside the crown and ends inside the big end, so the pin and the lower
        // disc must come after it to hide both ends.
        art.Fill("M-15 -26 H15 L20 52 H-20 Z", new(0xC4CCD8, 0x6A7486));
        art.Disc(0, -22, 14, dark);
        art.Disc(0, 66, 32, steel);
        art.Disc(0, 66, 17, dark);
    }

    public static void Tyre(Sticker art)
    {
        // The teeth reach from 87 to 94, and the disc of 86 fills the inside, so only the tread
        // shows beyond it.
        using (var tread = Sticker.Cog(28, 94, 87)) art.Fill(tread, 0x1E1F26);
        art.Disc(0, 0, 86, new(0x3A3C46, 0x17181D));
        art.Disc(0, 0, 58, steel);
        art.Disc(0, 0, 50, 0x23252D);
        for (int i = 0; i < 5; i++) art.Put(0, 0, 1, i * 72, () => art.Fill("M-11 -8 L-17 -54 H17 L11 -8 Z", steel));
        art.Disc(0, 0, 15, Red);
    }

    static void Turbo(Sticker art)
    {
        art.Fill("M-86 -86 H-38 V-60 C70 -98 104 10 74 50 C44 96 -40 94 -66 50 C-82 22 -70 -16 -86 -30 Z", steel);
        art.Disc(4, 12, 50, new(0x8A94A6, 0x4A5262));
        art.Disc(4, 12, 40, Black);
        // Nine blades at 40 degrees fill the circle. They reach about 37 from the centre, inside
        // the black opening of 40, and the gold hub hides their roots.
        for (int i = 0; i < 9; i++) art.Put(4, 12, 1, i * 40, () => art.Fill("M0 -6 Q16 -22 6 -37 Q-8 -36 -6 -6 Z", new(0xF2F5FA, 0x9AA4B6)));
        art.Disc(4, 12, 9, Gold);
    }

    static void Wrench(Sticker art)
    {
        art.Fill("M-30 -92 L-12 -80 V-60 L0 -52 L12 -60 V-80 L30 -92 Q42 -60 14 -40 V40 Q42 60 30 92 L12 80 V60 L0 52 L-12 60 V80 L-30 92 Q-42 60 -14 40 V-40 Q-42 -60 -30 -92 Z", steel);
        art.Box(0, 0, 9, 62, 0x9AA4B6, 4);
    }
}
