/*
 * Holds a list of drawings of food and plants, each wrapped in Cut. Cut nests two rims, so a
 * drawing runs three times: in white widened by 9, in dark widened by 4, and at last in its own
 * colours. That leaves a dark line with a white margin around the joint outline of all its forms.
 * Within a drawing, later forms cover earlier ones, while Inside and Hole do nothing during the
 * two border runs.
 */
namespace Quarv.Content;

/// <summary>Fruit, food and other small things that make people smile.</summary>
static class Snacks
{
    const uint Dark = 0x24180F, White = 0xFFFFFF;

    /// <summary>
    /// An entry has to draw the same forms on each of its three runs, or border and picture drift
    /// apart. With the margin of 9 and the scale of 0.9, a form that reaches 100 ends at 98.1.
    /// </summary>
    public static readonly Design[] All =
    [
        art => Cut(art, () =>
        {
            // One line goes up from the left fruit and down to the right one; the discs drawn
            // later hide both of its ends.
            art.Line("M-30 30 Q-20 -40 30 -72 Q40 -20 34 26", 0x3F7A22, 8);
            art.Fill("M30 -72 Q70 -98 92 -66 Q62 -44 30 -72 Z", new(0x7CC23A, 0x3F8A22));
            art.Disc(-38, 50, 38, new(0xF2334A, 0xA60F26));
            art.Disc(42, 46, 38, new(0xF2334A, 0xA60F26));
            art.Oval(-52, 34, 12, 7, 0xFFC0C8, -35);
            art.Oval(28, 30, 12, 7, 0xFFC0C8, -35);
        }),
        art => Cut(art, () =>
        {
            art.Both("M-4 -30 Q6 -92 34 -96 Q30 -64 12 -36 Z", new(0x8FD14A, 0x2F7D32));
            art.Both("M0 -34 Q40 -76 68 -70 Q50 -42 14 -28 Z", new(0x6FBE3A, 0x236B2C));
            art.Fill("M0 -100 Q12 -66 6 -30 H-6 Q-12 -66 0 -100 Z", new(0xB4E35C, 0x3F8A2A));
            art.Oval(0, 34, 46, 60, new(0xFFD23F, 0xE8890C));
            // Clips the lattice, whose lines run on to y 110, to the fruit. The curve is about 48
            // wide to each side where the oval has 46, so the lines may enter the dark border,
            // which is 4 wide, but do not cross it.
            art.Inside("M0 -26 C66 -26 62 94 0 94 C-62 94 -66 -26 0 -26 Z", () =>
            {
                for (int i = -5; i < 7; i++)
                {
                    // Twelve lines each way, 24 apart and leaning 120 over a height of 150. For i
                    // = 0 they run from (-80, -40) to (40, 110) and from (80, -40) to (-40, 110).
                    art.Line($"M{i * 24 - 80} -40 L{i * 24 + 40} 110", 0xB86408, 4);
                    art.Line($"M{i * 24 + 80} -40 L{i * 24 - 40} 110", 0xB86408, 4);
                }
            });
        }),
        art => Cut(art, () =>
        {
            art.Fill("M-92 -30 Q0 130 92 -30 Z", 0x1F7A36);
            // All three layers share the flat top at -30, and only their depth differs: the curves
            // bottom out at 50, 39 and 32, which leaves 11 of rind and 7 of pale flesh.
            art.Fill("M-80 -30 Q0 108 80 -30 Z", 0xE8F5C8);
            art.Fill("M-72 -30 Q0 94 72 -30 Z", new(0xFF5A66, 0xE0243C));
            // Seeds tilt by a third of their x in degrees, so they fan out: -13.3 at x = -40 and
            // 14.7 at x = 44. The float divisor keeps the fraction.
            foreach (var (x, y) in ((int, int)[])[(-40, -14), (-12, -12), (16, -14), (44, -14), (-26, 8), (2, 12), (28, 8), (0, 34)]) art.Oval(x, y, 4, 7, Dark, x / 3f);
        }),
        art => Cut(art, () =>
        {
            art.Fill("M-80 -62 L82 -48 L-10 96 Z", new(0xFFD96B, 0xF2A52C));
            // The crust comes after the cheese to cover its straight upper edge.
            art.Fill("M-92 -66 Q0 -110 94 -50 Q96 -34 82 -36 Q0 -74 -84 -48 Q-98 -52 -92 -66 Z", new(0xD98A3A, 0x9C5216));
            foreach (var (x, y, r) in ((int, int, int)[])[(-36, -28, 17), (26, -24, 16), (-8, 20, 17), (-2, 62, 9)])
            {
                art.Disc(x, y, r, 0xC0281E);
                art.Disc(x - 4, y - 4, r * 0.25f, 0xE8705A);
            }
            art.Line("M-6 -44 Q4 -36 0 -28 M30 10 Q40 6 44 0 M-44 4 L-34 12", 0x2F7D32, 6);
        }),
        art => Cut(art, () =>
        {
            art.Disc(0, 0, 84, 0xD99A50);
            art.Fill("M0 -80 C50 -82 84 -40 78 2 C74 20 82 36 62 52 C48 60 40 78 14 76 C-6 74 -18 84 -40 68 C-60 56 -78 40 -78 6 C-84 -40 -46 -80 0 -80 Z", new(0xFF9CCB, 0xF0579F));
            art.Disc(0, 2, 26, 0xC07F3A);
            // The border runs fill the dough as a solid disc, so this has to clear their colour as
            // well as the dough. It must follow the disc of 26, of which a ring 6 wide remains,
            // and the hole gets no border of its own.
            art.Hole(0f, 2f, 20f);
            uint[] sugar = [White, 0xFFE14A, 0x5AD1F2, 0x8BE05A, 0x7A4FE0];
            for (int i = 0; i < 26; i++)
            {
                // A turn of 2.4 radians, about 137.5 degrees, keeps neighbours in the count far
                // apart. The distance is 38 plus the remainder of i * 17 by 30, so it stays within
                // 38 to 67: i = 2 gives 34 % 30 = 4 and thus 42. Even the nearest piece stays
                // clear of the ring around the hole.
                float turn = i * 2.4f, far = 38 + i * 17 % 30;
                art.Box(far * MathF.Cos(turn), far * MathF.Sin(turn), 15, 5.5f, sugar[i % 5], 2.7f, i * 77);
            }
        }),
        art => Cut(art, () =>
        {
            art.Fill("M-36 12 L36 12 L0 98 Z", new(0xE8B060, 0xC07F30));
            art.Line("M-28 18 L14 64 M-8 16 L22 48 M28 18 L-14 64 M8 16 L-22 48", 0x99601C, 4);
            art.Disc(-20, -12, 30, new(0xFFF6DE, 0xF3D9A4));
            art.Disc(22, -12, 30, new(0xFF9CC2, 0xEC5C92));
            art.Disc(0, -46, 30, new(0xA66A3C, 0x6F3F1E));
            art.Disc(4, -84, 11, new(0xF2334A, 0xA60F26));
            art.Line("M4 -94 Q8 -100 18 -100", 0x3F7A22, 4);
        }),
        art => Cut(art, () =>
        {
            art.Fill("M-70 -52 Q-40 -70 -20 -46 Q20 -6 84 10 Q96 18 84 26 Q10 60 -44 14 Q-80 -14 -70 -52 Z", new(0xF03A2A, 0xA80E14));
            art.Line("M-54 -30 Q-20 20 44 22", 0xFF9A86, 6);
            art.Fill("M-82 -50 Q-62 -78 -32 -60 Q-28 -42 -44 -40 Q-58 -50 -70 -36 Q-82 -38 -82 -50 Z", new(0x7CC23A, 0x2F7D32));
            art.Line("M-60 -62 Q-66 -84 -50 -92", 0x2F7D32, 9);
        }),
        art => Cut(art, () =>
        {
            art.Fill("M0 -92 C34 -92 40 -44 56 -6 C78 44 48 92 0 92 C-48 92 -78 44 -56 -6 C-40 -44 -34 -92 0 -92 Z", 0x2F6B2A);
            art.Fill("M0 -78 C26 -78 30 -36 44 -2 C62 42 38 78 0 78 C-38 78 -62 42 -44 -2 C-30 -36 -26 -78 0 -78 Z", new(0xE8F2A0, 0xB4D45C));
            art.Disc(0, 34, 30, new(0xA8693A, 0x6B3A18));
            art.Oval(-10, 24, 8, 5, 0xD9A070, -30);
        }),
        art => Cut(art, () =>
        {
            art.Disc(0, 0, 88, 0xFFC81F);
            art.Disc(0, 0, 76, 0xFFF7D0);
            // The gradient turns with the canvas, so each piece is palest at its outer end,
            // whichever way it points.
            for (int i = 0; i < 8; i++) art.Put(0, 0, 1, i * 45, () => art.Fill("M0 -10 C-30 -44 -26 -66 0 -68 C26 -66 30 -44 0 -10 Z", new(0xFFE14A, 0xFFC21F)));
        }),
        art => Cut(art, () =>
        {
            art.Box(0, 4, 46, 130, new(0x5FBE4A, 0x2A7D36), 23);
            art.Line("M-18 26 H-56 V-18", 0x46A044, 26);
            art.Line("M18 6 H56 V-40", 0x3C9440, 26);
            art.Line("M-10 -46 V40 M10 -46 V40 M-56 -14 V14 M56 -36 V-8", 0xBFE8A0, 3);
            art.Star(0, -66, 6, 22, 12, 0xFF5C9C);
            art.Disc(0, -66, 7, 0xFFE14A);
            // Pot and brim come last to hide the foot of the trunk, which reaches down to y 69.
            art.Fill("M-44 54 H44 L34 96 H-34 Z", new(0xE07A3A, 0xA84A1A));
            art.Box(0, 58, 100, 16, 0xF09450, 4);
        }),
        art => Cut(art, () =>
        {
            art.Fill("M-26 10 Q-32 80 -22 90 H22 Q32 80 26 10 Z", new(0xFFF3DC, 0xDDC49A));
            art.Fill("M-92 14 C-92 -60 -50 -92 0 -92 C50 -92 92 -60 92 14 Q0 40 -92 14 Z", new(0xF2303A, 0xB4101E));
            // Not clipped to the cap, so the spots must lie well within it; one too near the edge
            // would push the border outwards.
            foreach (var (x, y, r) in ((int, int, int)[])[(-46, -32, 17), (14, -58, 19), (52, -14, 15), (-8, -4, 12), (-72, 4, 9)]) art.Disc(x, y, r, White);
            art.Mirrored(() => art.Oval(9, 44, 4, 7, Dark));
            art.Oval(9, 44, 4, 7, Dark);
            art.Line("M-8 60 Q0 68 8 60", Dark, 4);
        }),
        art => Cut(art, () =>
        {
            art.Fill("M-50 -84 Q-40 -92 -30 -80 C-26 10 30 50 82 40 Q94 46 84 58 C10 98 -78 30 -50 -84 Z", new(0xFFE65A, 0xF2B21C));
            art.Line("M-40 -66 C-36 26 20 66 70 54", 0xC98A10, 5);
            // Repeats the end corners of the outline above, such as (-50, -84) and (84, 58), so
            // both paths have to change together.
            art.Fill("M-50 -84 Q-40 -92 -30 -80 L-32 -64 L-50 -66 Z M82 40 Q94 46 84 58 L72 56 L74 42 Z", 0x5C4018);
        }),
        art => Cut(art, () =>
        {
            art.Fill("M-10 -84 C40 -96 60 -60 78 -34 C104 8 70 44 48 58 C10 86 -22 96 -56 64 C-88 40 -98 0 -78 -26 C-62 -50 -52 -76 -10 -84 Z", new(0xFFFFFF, 0xE6EAF0));
            art.Disc(2, -6, 38, new(0xFFD23F, 0xF79A12));
            art.Oval(-10, -20, 12, 7, 0xFFF3B8, -30);
        }),
        art => Cut(art, () =>
        {
            art.Line("M50 -6 H72 Q88 -4 84 22 Q78 46 44 44", 0xE23B3B, 13);
            art.Fill("M-70 -22 H56 V30 Q54 74 14 76 H-28 Q-68 74 -70 30 Z", new(0xF5524C, 0xB81E24));
            // The mug runs from x -70 to 56, so its middle is -7 and its half width 63. The
            // opening, the drink and the heart all use that middle.
            art.Oval(-7, -22, 63, 15, 0x7A1216);
            art.Oval(-7, -20, 54, 10, 0x3B1E10);
            art.Line("M-36 -46 Q-48 -62 -34 -74 Q-24 -84 -32 -96 M-6 -46 Q-18 -62 -4 -74 Q6 -84 -2 -96 M24 -46 Q12 -62 26 -74 Q36 -84 28 -96", 0xDDE3EA, 7);
            art.Put(-7, 28, 0.3f, 0, () => art.Fill(Smileys.Heart, White));
        }),
        art => Cut(art, () =>
        {
            art.Fill("M-84 34 H84 Q86 74 54 74 H-54 Q-86 74 -84 34 Z", new(0xE8A24C, 0xB86E20));
            art.Box(0, 24, 182, 26, new(0x7A4020, 0x4C240E), 12);
            // The layers are painted from the bottom up, each over the upper edge of the one
            // before, and the bun closes the pile.
            art.Fill("M-92 2 H92 L72 18 L48 4 L20 22 L-6 6 L-34 20 L-60 4 L-80 16 Z", 0xFFC928);
            art.Fill("M-94 4 Q-80 -14 -64 2 Q-46 -14 -30 2 Q-12 -14 6 2 Q24 -14 40 2 Q58 -14 74 2 Q88 -10 94 4 Q0 14 -94 4 Z", 0x5FBE3A);
            art.Fill("M-88 -6 C-88 -72 88 -72 88 -6 Z", new(0xF2B45C, 0xD0842C));
            foreach (var (x, y) in ((int, int)[])[(-46, -30), (-16, -44), (18, -34), (48, -26), (-4, -20)]) art.Oval(x, y, 7, 4, 0xFFF3D0, x);
        }),
        art => Cut(art, () =>
        {
            art.Line("M24 -60 L42 -98 H66", 0xF0457A, 8);
            art.Fill("M-62 -56 H62 L42 92 H-42 Z", new(0xE9FBFF, 0xB4E4F2));
            art.Fill("M-55 -22 H55 L39 86 H-39 Z", new(0xFF9C3A, 0xF0453A));
            foreach (var (x, y, turn) in ((int, int, int)[])[(-22, 2, 12), (16, -2, -20), (2, 34, 30)]) art.Box(x, y, 28, 28, 0xFFD2A8, 6, turn);
            art.Disc(-52, -58, 27, 0xFFD23F);
            art.Disc(-52, -58, 20, 0xFFF3B0);
            // Four lines through the middle of the slice at (-52, -58) make eight parts. The
            // diagonals go 12 each way, about 17 long, close to the 18 of the straight ones.
            art.Line("M-52 -76 V-40 M-70 -58 H-34 M-64 -70 L-40 -46 M-64 -46 L-40 -70", 0xFFC21F, 3);
        }),
    ];

    /// <summary>As if it were cut out of a sheet with a white margin.</summary>
    static void Cut(Sticker art, Action draw) => art.Put(0, 0, 0.9f, 0, () => art.Rim(5, White, () => art.Rim(4, Dark, draw)));
}
