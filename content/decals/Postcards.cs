/*
 * Composes small framed landscapes, and two stickers that stand free, as an array of functions
 * that draw when called. All but the last two hand View a frame, a sky and a scene, and View clips
 * the scene to the frame, so shapes may run past its edge. A scene paints from the distance to the
 * front with plain shapes and shared helpers, and that order gives the depth: grass hides the feet
 * of trees, foam the foot of a waterfall. Coordinates centre on 0 with y growing downwards.
 */
namespace Quarv.Content;

/// <summary>Small views of places that one would like to drive to.</summary>
static partial class Postcards
{
    const uint Black = 0x14151C, White = 0xFFFFFF;
    /// <summary>
    /// Round stops its arc 0.1 short of the start and lets Z close it, because an SVG arc whose two
    /// ends coincide is left out altogether.
    /// </summary>
    const string Round = "M0 -92 A92 92 0 1 1 -0.1 -92 Z", Arch = "M-78 92 V-14 A78 78 0 0 1 78 -14 V92 Z", Wide = "M-84 -70 H84 Q96 -70 96 -58 V58 Q96 70 84 70 H-84 Q-96 70 -96 58 V-58 Q-96 -70 -84 -70 Z",
        Stamp = "M-80 -92 H80 V92 H-80 Z", Six = "M0 -98 L85 -49 V49 L0 98 L-85 49 V-49 Z";

    /// <summary>
    /// The lambdas in All read these when a card is drawn, not while the class is being
    /// initialised.
    /// </summary>
    static readonly Tone dusk = new(0x2A1A5E, 0xFF7A4A), noon = new(0x2A8CE0, 0xC8F0FF), night = new(0x0A1030, 0x2C3C8C), rose = new(0xFF5C8A, 0xFFD27A), mint = new(0x0F8C8C, 0xD4FFC8);

    public static readonly Design[] All =
    [
        art => View(art, Round, rose, () =>
        {
            Sun(art, 0, 4, 44, new(0xFFF27A, 0xFF5C5C), 5);
            // Both palms stand below the hill's edge, which lies near 65 there, so black trunks
            // and black hill join in one silhouette.
            Palm(art, -46, 92, 1.2f, -6);
            Palm(art, 52, 96, 0.9f, 8);
            art.Fill("M-100 74 Q0 50 100 74 V100 H-100 Z", Black);
        }),
        art => View(art, Arch, noon, () =>
        {
            art.Poly(new(0x5C7A9C, 0x8CA8C4), -100, 60, -30, -50, 10, 10, 46, -30, 100, 50);
            // The snow caps start at the peaks of the mountain polygon, (-30, -50) and (46, -30);
            // if a peak moves, its cap must follow.
            art.Poly(White, -30, -50, -48, -22, -36, -26, -28, -14, -18, -24, -11, -20);
            art.Poly(White, 46, -30, 34, -12, 44, -16, 52, -8, 62, -12);
            // Feet cycle through 62, 70 and 78 while sizes alternate between 0.5 and 0.64, so the
            // row looks irregular. The grass drawn next covers the feet.
            for (int i = 0; i < 7; i++) Pine(art, i * 28 - 84, 62 + i % 3 * 8, 0.5f + i % 2 * 0.14f, 0x1E5C3A);
            art.Fill("M-100 62 Q0 48 100 62 V100 H-100 Z", new(0x4CA84A, 0x1E6B36));
            Road(art, 56, 0x3A3F4A);
        }),
        art => View(art, Wide, dusk, () =>
        {
            Sun(art, 20, 14, 28, 0xFFE14A);
            Towers(art, 5, 44, 0x1A1038, 0xFFD27A);
            art.Box(0, 62, 220, 36, 0x0D0A20);
            // The wheels end at 50 + 32 * 0.62, about 69.8, just inside the frame's lower edge at
            // 70.
            art.Put(-20, 50, 0.62f, 0, () => Coupe(art, 0xE8273A));
        }),
        art => View(art, Round, night, () =>
        {
            Sky(art, 26);
            art.Disc(34, -40, 22, 0xFFF3C4);
            // The crescent is what this second disc leaves of the first. It is painted in a flat
            // night blue, not cut out, so another sky would need another colour here.
            art.Disc(42, -46, 19, 0x141C4C);
            Towers(art, 9, 60, 0x070A1C, 0xFFC85C);
            art.Fill("M-100 60 H100 V100 H-100 Z", 0x0C1438);
            for (int i = 0; i < 9; i++) art.Box(i * 23 - 92, 70 + i % 3 * 8, 16, 2.5f, 0xFFC85C);
        }),
        art => View(art, Six, new(0xFFB45C, 0xFFF0C0), () =>
        {
            Sun(art, -30, -30, 20, White);
            // One polygon makes both buttes, with flat tops at -6 and -26 and a dip to 20 between
            // them; the sand then covers its foot.
            art.Poly(new(0xD9622A, 0xA03A1A), -100, 60, -78, -6, -40, -6, -30, 20, 6, 20, 14, -26, 50, -26, 66, 30, 100, 40, 100, 70);
            art.Fill("M-100 50 Q0 36 100 52 V100 H-100 Z", new(0xF09A4A, 0xC4642A));
            Saguaro(art, -50, 66, 0.9f);
            Saguaro(art, 56, 78, 0.6f);
            Road(art, 48, 0x4A3A38);
        }),
        art => View(art, Stamp, new(0x0E4C7A, 0x8CE0E8), () =>
        {
            const string wave = "M-100 60 C-100 -40 -10 -90 50 -40 C64 -24 60 -4 44 -2 C48 -20 30 -30 16 -18 C-10 4 10 50 100 44 V100 H-100 Z";
            art.Disc(46, -62, 16, 0xFFD24A);
            art.Fill(wave, new(0x1F6CC4, 0x0C2A5C));
            art.Line("M-80 40 C-70 -20 -10 -60 40 -36 M-60 56 C-50 10 -20 -20 6 -22 M-36 70 C-30 40 -20 24 -8 12", 0x8CD4F2, 5);
            // The foam is placed by hand along the curl of the wave, so a change to the path would
            // leave it behind.
            foreach (var (x, y, r) in ((int, int, int)[])[(50, -36, 12), (58, -18, 10), (44, -4, 9), (30, -44, 12), (8, -52, 10), (34, -24, 8)]) art.Disc(x, y, r, White);
        }),
        art => View(art, Round, new(0x04101C, 0x0F3C4A), () =>
        {
            Sky(art, 22);
            foreach (var (x, colour) in ((int, uint)[])[(-60, 0x3CF2A0), (-20, 0x6AF0C8), (20, 0x8C7AF2), (58, 0x3CF2A0)])
                art.Fill($"M{x - 8} -70 C{x + 24} -40 {x - 30} -10 {x + 6} 34 L{x + 20} 34 C{x - 10} -10 {x + 44} -40 {x + 10} -76 Z", new(0x0F3C4A, colour));
            // i * 3 % 4 runs 0, 3, 2, 1, so sizes go 0.5, 0.74, 0.66, 0.58 and round again. The
            // snow drawn next starts at 62 and hides the feet at 66 and 72.
            for (int i = 0; i < 9; i++) Pine(art, i * 24 - 96, 66 + i % 2 * 6, 0.5f + i * 3 % 4 * 0.08f, 0x04141C);
            art.Box(0, 84, 220, 44, 0xDCEEF4);
        }),
        art => View(art, Arch, new(0x3A0C1C, 0xE8402A), () =>
        {
            art.Fill("M-100 90 L-26 -14 Q0 -4 26 -14 L100 90 Z", new(0x4A2A2C, 0x1C1014));
            art.Fill("M-24 -14 Q0 -6 24 -14 L34 10 L20 4 L16 40 L4 12 L-8 56 L-14 8 L-30 16 Z", new(0xFFE14A, 0xFF5A14));
            art.Line("M0 -18 V-60 M-8 -20 L-24 -52 M8 -20 L28 -48", 0xFFB01F, 6);
            foreach (var (x, y, r) in ((int, int, int)[])[(-20, -74, 20), (8, -82, 24), (34, -66, 18)]) art.Disc(x, y, r, 0x5C4A50);
        }),
        art => View(art, Round, noon, () =>
        {
            art.Fill("M-100 40 H100 V100 H-100 Z", new(0x1F7FC4, 0x0E3C7A));
            art.Fill("M10 52 Q40 20 100 44 V70 H10 Z", 0x6B5A4A);
            art.Poly(0xF8F8F4, 30, 40, 38, -44, 56, -44, 64, 40);
            // The band follows the tower's taper. The sides come in by 8 over a height of 84, so
            // at y = 14, which is 26 above the foot, the left edge has moved from 30 to about
            // 32.5.
            art.Poly(0xD81E2C, 32.5f, 14, 35.4f, -12, 58.6f, -12, 61.5f, 14);
            art.Box(47, -54, 16, 18, 0xFFE14A);
            art.Poly(0xD81E2C, 34, -62, 60, -62, 47, -78);
            art.Poly(0xFFF6C0, 38, -60, -100, -84, -100, -30, 38, -48);
            // t reflects the last control point, so the second half of a wave dips where the first
            // rose. Lower case keeps the steps relative, and a wave spans 48.
            art.Line("M-90 66 q12 -10 24 0 t24 0 M-60 84 q12 -10 24 0 t24 0", White, 4);
        }),
        art => View(art, Wide, new(0xFF9A5C, 0xFFE8C0), () =>
        {
            art.Box(0, 50, 220, 50, new(0x1F7A9C, 0x0F4A6B));
            art.Line("M-100 -16 Q-76 10 -46 -48 Q0 40 46 -48 Q76 10 100 -16", 0xB8281E, 4);
            foreach (int x in (int[])[-46, 46]) art.Box(x, 0, 9, 100, 0xD93A2A);
            // Hangers stand 15 apart from -90 to 90. Cable changes its formula at 46, where the
            // towers stand, so the two belong together. The lower ends at 24 vanish under the
            // deck, drawn next from 22.5 to 29.5.
            for (int i = 0; i < 13; i++) art.Line($"M{i * 15 - 90} {Cable(i * 15 - 90)} V24", 0xB8281E, 1.6f);
            art.Box(0, 26, 220, 7, 0xD93A2A);
        }),
        art => View(art, Round, new(0x0A0824, 0x3C1A6B), () =>
        {
            Sky(art, 30);
            art.Disc(-6, 4, 42, new(0xFFC87A, 0xD9622A));
            // This clip repeats the planet's circle, centre (-6, 4) and radius 42, as two half
            // arcs, and keeps the bands on the disc. Change one and the other must change too.
            art.Inside("M-48 4 A42 42 0 0 1 36 4 A42 42 0 0 1 -48 4 Z", () => art.Line("M-60 -10 Q0 6 50 -16 M-60 12 Q0 26 50 4", 0xFFE4B0, 6));
            // The ring is an open curve: the stretch missing between its two ends reads as the
            // part behind the planet.
            art.Put(-6, 4, 1, -16, () => art.Line("M-42 -2 C-96 14 -60 32 0 24 C60 16 96 -8 42 -8", 0xF2D6F6, 7));
        }),
        art => View(art, Six, night, () =>
        {
            Sky(art, 24);
            art.Put(6, 4, 1, 32, () => Rocket(art));
        }),
        art => View(art, Stamp, new(0x7AD0F2, 0xF0FCFF), () =>
        {
            // Colours go from the outermost panel to the middle one, and five is the number that
            // Balloon's shrinking widths allow.
            Balloon(art, -18, -22, 1, [0xE8273A, 0xFFB01F, 0xE8273A, 0x2A7FE0, 0xE8273A]);
            Balloon(art, 46, 26, 0.5f, [0x2E8C3A, 0xF2FFA0, 0x2E8C3A, 0xF2FFA0, 0x2E8C3A]);
            art.Fill("M-100 80 Q-40 60 0 78 T100 72 V100 H-100 Z", 0x4CA84A);
        }),
        art => View(art, Round, rose, () =>
        {
            Sun(art, 30, 18, 26, 0xFFF0A0);
            art.Fill("M-100 40 H100 V100 H-100 Z", new(0x1F6B9C, 0x0C2A4C));
            art.Fill("M-56 40 H44 L26 62 H-40 Z", 0x5E2F14);
            art.Fill("M-8 30 V-60 Q40 -30 36 30 Z", White);
            art.Fill("M-14 30 V-46 Q-46 -10 -50 30 Z", 0xE8273A);
            // The mast is 4 wide at x = -11 and stands in the gap between the sails, whose edges
            // are at -14 and -8.
            art.Line("M-11 40 V-66", 0x3A1C0C, 4);
        }),
        art => View(art, Arch, new(0x1C4A5C, 0x9CE0C8), () =>
        {
            // The paler far row alternates its feet between 66 and 54; the darker row at 90 is
            // then painted over it.
            for (int i = 0; i < 5; i++) Pine(art, i * 40 - 80, 66 - i % 2 * 12, 1, 0x2A6B5A);
            for (int i = 0; i < 6; i++) Pine(art, i * 36 - 92, 90, 0.9f, 0x0F3C30);
            art.Put(0, 82, 0.56f, 0, () => Coupe(art, 0xFFB01F));
        }),
        art => View(art, Round, mint, () =>
        {
            art.Fill("M-100 34 H100 V100 H-100 Z", new(0x0F7A8C, 0x0A3C4C));
            art.Fill("M-8 60 C-4 20 -10 4 0 -10 C10 4 4 20 8 60 Z", Black);
            art.Both("M-2 -4 C10 -30 40 -44 66 -40 C60 -16 30 2 -2 10 Z", Black);
            art.Line("M-40 64 Q0 50 40 64 M-56 78 Q0 62 56 78", White, 4);
        }),
        art => View(art, Wide, new(0x1A0F3C, 0xE83E9C), () =>
        {
            Sun(art, 0, 0, 40, new(0xFFE14A, 0xFF3E8C), 6);
            // The floor starts at y = 21 and hides the lower part of the sun, where the last two
            // of its six bars lie.
            art.Box(0, 52, 220, 62, 0x150A30);
            // Fifteen lines fan out from 9 apart at the horizon to 34 apart at y = 80. The cross
            // lines after them stand 6, 10 and 16 apart, and both widenings make the floor recede.
            for (int i = -7; i <= 7; i++) art.Line($"M{i * 9} 22 L{i * 34} 80", 0x4AF0F2, 2.4f);
            foreach (int y in (int[])[22, 28, 38, 54]) art.Line($"M-110 {y} H110", 0x4AF0F2, 2.4f);
        }),
        art => View(art, Stamp, new(0xC4E4F4, 0xFFFFFF), () =>
        {
            art.Poly(new(0x7A9CBC, 0xB8D0E4), -90, 40, -20, -60, 20, -10, 40, -36, 90, 30);
            art.Poly(White, -20, -60, -44, -25, -30, -30, -20, -16, -8, -28, 4, -30);
            art.Fill("M-100 30 Q-20 60 100 20 V100 H-100 Z", White);
            art.Line("M10 100 Q-30 80 10 66 Q50 54 20 44", 0x9CB8D0, 5);
            Pine(art, -54, 74, 0.8f, 0x2A5C5A);
            Pine(art, 60, 66, 0.6f, 0x2A5C5A);
            foreach (var (x, y) in ((int, int)[])[(-60, -60), (50, -70), (0, -80), (66, -20), (-30, 10), (30, 8)]) art.Disc(x, y, 3, White);
        }),
        art => View(art, Round, new(0xFFD0E0, 0xFFF4F0), () =>
        {
            art.Line("M-70 92 Q-50 20 10 0 M-44 38 Q-10 40 20 60 M-28 18 Q-30 -20 -50 -40", 0x5E3A30, 11);
            (int, int)[] places = [(-52, -44), (-30, -22), (-66, -16), (-20, 4), (10, -6), (34, -22), (60, -10), (-46, 34), (-14, 42), (22, 58), (46, 30), (-70, 62), (8, -52), (50, -54), (2, 26)];
            // Size and turn come from x, so a blossom keeps its look wherever it stands in the
            // list. x + 90 is positive for these places, which matters because C# gives a negative
            // remainder for a negative number. -52 gives 38 % 3 = 2 and so size 0.34.
            foreach (var (x, y) in places) art.Put(x, y, 0.24f + (x + 90) % 3 * 0.05f, x * 7, () => Blossom(art));
        }),
        art => View(art, Six, noon, () =>
        {
            art.Fill("M-100 50 Q-30 20 100 46 V100 H-100 Z", new(0x8CCB4A, 0x2E7A36));
            art.Poly(new(0xF4ECDC, 0xC8B8A0), -14, 56, -8, -20, 8, -20, 14, 56);
            art.Poly(0x9C3A2A, -12, -18, 12, -18, 0, -36);
            // One sail is drawn upwards from the hub at (0, -20) and repeated at 28, 118, 208 and
            // 298 degrees.
            for (int i = 0; i < 4; i++) art.Put(0, -20, 1, i * 90 + 28, () =>
            {
                art.Box(0, -34, 4, 60, 0x5E3A20);
                art.Box(9, -40, 15, 44, White);
                art.Line("M9 -60 V-20 M3 -50 H16 M3 -40 H16 M3 -30 H16", 0x9C8468, 1.5f);
            });
            // The cast makes the whole conditional a Tone; two bare literals would make it an int.
            for (int i = 0; i < 9; i++) art.Disc(i * 20 - 80, 72 + i % 3 * 6, 5, i % 2 == 0 ? 0xE8273A : (Tone)0xFFD21F);
        }),
        art => View(art, Round, new(0x20242E, 0x4A5060), () =>
        {
            // Three arches of falling size form the tunnel: lining, dark inside and bright mouth.
            // The road starts at 58, two above the mouth's foot at 60, so no gap shows between
            // them.
            art.Fill("M-100 100 V-10 A100 80 0 0 1 100 -10 V100 Z", 0x2C313C);
            art.Fill("M-60 100 V16 A60 54 0 0 1 60 16 V100 Z", new(0x101218, 0x2A2E38));
            art.Fill("M-26 60 V30 A26 24 0 0 1 26 30 V60 Z", new(0xFFF6D0, 0xFFD27A));
            Road(art, 58, 0x3A3F4C);
            art.BothLines("M84 -6 L76 -2 M62 -44 L56 -36 M24 -66 L22 -58", 0xFFB01F, 7);
        }),
        art => View(art, Arch, dusk, () =>
        {
            Sun(art, 0, 24, 40, new(0xFFE14A, 0xFF7A3A));
            art.Box(0, 74, 220, 50, 0x1C0F2C);
            art.Line("M-40 60 V-10 M40 60 V-10", 0xB8121A, 11);
            // The lintel follows the posts so that it covers their upper ends.
            art.Fill("M-66 -26 Q0 -12 66 -26 L62 -10 Q0 0 -62 -10 Z", 0xB8121A);
            art.Box(0, 8, 100, 8, 0xB8121A);
        }),
        art => View(art, Wide, new(0x0E2A4C, 0x2A7FA8), () =>
        {
            // The cast fixes the tuple's types, so the size 1 becomes a float like the others. The
            // fish is drawn about the origin and Put gives it place and scale.
            foreach (var (x, y, size, colour) in ((int, int, float, uint)[])[(-40, -16, 1, 0xFF8A1E), (38, 18, 0.8f, 0xFFD21F), (26, -40, 0.56f, 0xE83E9C)])
                art.Put(x, y, size, 0, () =>
                {
                    art.Fill("M-34 0 Q-6 -30 28 0 Q-6 30 -34 0 Z M20 0 L46 -18 Q38 0 46 18 Z", colour);
                    art.Line("M-8 -14 Q0 0 -8 14 M6 -14 Q14 0 6 14", White, 5);
                    art.Disc(-20, -4, 4, Black);
                });
            foreach (var (x, y, r) in ((int, int, int)[])[(-80, -20, 4), (-76, -40, 6), (-82, -56, 3), (80, 0, 4), (74, -16, 6)]) art.Ring(x, y, r, 2, White);
            art.Line("M-70 76 Q-60 50 -72 36 M-56 76 Q-64 56 -50 44 M64 76 Q56 56 68 44", 0x3CB88C, 7);
        }),
        art => View(art, Round, new(0xF2C46A, 0xFFF0C8), () =>
        {
            Sun(art, 44, -40, 15, White);
            art.Poly(new(0xD9A04A, 0xB8762A), -96, 56, -30, -34, 36, 56);
            // The shaded face shares the peak and the right foot of the pyramid before it, so both
            // must move together. The sand covers their feet at 56.
            art.Poly(0x8C5A20, -30, -34, 36, 56, -4, 56);
            art.Poly(new(0xE0AC5C, 0xC08434), 10, 56, 48, 0, 92, 56);
            art.Poly(0x96642A, 48, 0, 92, 56, 62, 56);
            art.Fill("M-100 52 Q0 44 100 54 V100 H-100 Z", 0xEBC07A);
            art.Put(-30, 72, 0.4f, 0, () => Coupe(art, 0x1F6CC4));
        }),
        art => View(art, Stamp, night, () =>
        {
            Sky(art, 18);
            // The order counts: the saucer covers the narrow top of the beam, the dome sits on the
            // saucer, and the car comes last, in front of the light.
            art.Fill("M-20 0 L-60 100 H60 L20 0 Z", new(0x6AF0C8, 0x1C2A60));
            art.Oval(0, -8, 62, 17, new(0xC8D2E4, 0x5C6880));
            art.Fill("M-28 -14 C-28 -52 28 -52 28 -14 Z", new(0xB8FFF0, 0x4CC4B0));
            foreach (int x in (int[])[-40, -14, 14, 40]) art.Disc(x, -4, 4, 0xFFE14A);
            art.Put(0, 50, 0.36f, -12, () => Coupe(art, 0xE8273A));
        }),
        art => View(art, Six, new(0x1F8CD0, 0xC8F4FF), () =>
        {
            art.Poly(new(0x6B7A5A, 0x3A4A36), -100, -40, -24, -60, -20, 60, -100, 60);
            art.Poly(new(0x6B7A5A, 0x3A4A36), 100, -50, 26, -64, 22, 60, 100, 60);
            // The fall shares its top corners, (-24, -60) and (26, -64), with the cliffs on either
            // side.
            art.Fill("M-24 -60 Q0 -70 26 -64 L24 56 H-22 Z", new(0xFFFFFF, 0xA8E4F6));
            art.Line("M-12 -58 V50 M0 -60 V50 M12 -58 V50", 0x8CD0EA, 3);
            art.Box(0, 78, 220, 50, 0x1F7FA8);
            // The foam hides the place where the fall ends at 56 and the pool begins at 53.
            foreach (var (x, r) in ((int, int)[])[(-26, 13), (-8, 16), (12, 15), (30, 12)]) art.Disc(x, 54, r, White);
        }),
        art => View(art, Round, new(0x2A4C8C, 0xFFC49A), () =>
        {
            // Each ridge lies 20 lower than the one before and is painted over it. Odd ones have a
            // control point moved down by 12, so they are not plain copies. In the switch, the
            // last arm serves i = 3.
            for (int i = 0; i < 4; i++) art.Fill($"M-100 {14 + i * 20} C-60 {-24 + i * 20 + i % 2 * 12} -30 {30 + i * 20} 10 {6 + i * 20} S60 {-14 + i * 20} 100 {16 + i * 20} V100 H-100 Z",
                i switch { 0 => 0x9C8CB8, 1 => 0x6B6BA0, 2 => 0x3C4A80, _ => (Tone)0x1C2A54 });
            art.Disc(40, -34, 15, 0xFFF0D0);
            art.Line("M-50 -40 Q-42 -50 -34 -40 Q-26 -50 -18 -40 M-16 -60 Q-10 -68 -4 -60 Q2 -68 8 -60", 0x1C2A54, 4);
        }),
        art => View(art, Wide, noon, () =>
        {
            art.Box(0, 50, 220, 60, new(0x4A4F5C, 0x2C3038));
            for (int i = 0; i < 5; i++) art.Box(i * 46 - 92, 56, 26, 5, White);
            // Eleven blocks, 20 wide, stand edge to edge from -110 to 110. They span 16 to 24 and
            // so cover the road's far edge at 20.
            for (int i = 0; i < 11; i++) art.Box(i * 20 - 100, 20, 20, 8, i % 2 == 0 ? 0xE8273A : (Tone)White);
            art.Put(-28, 12, 0.7f, 0, () => Coupe(art, 0xFFC21F));
            art.Line("M-98 -10 H-76 M-100 2 H-84 M-96 14 H-80", White, 4);
            foreach (var (x, r) in ((int, int)[])[(40, 11), (54, 15), (70, 11)]) art.Disc(x, -42, r, White);
        }),
        art => View(art, Arch, new(0xFFB87A, 0xFFF4D8), () =>
        {
            art.Poly(0xD9CFC0, 8, 92, 18, -50, 40, -50, 52, 92);
            // The bands widen from 26 at the top to 38 at the bottom, roughly in step with the
            // tower's sides.
            for (int i = 0; i < 6; i++) art.Box(29 + i * 0.6f, -34 + i * 20, 26 + i * 2.4f, 7, 0xA89884);
            art.Fill("M-90 92 V30 L-66 10 L-42 30 V92 Z M-46 92 V44 L-22 26 L2 44 V92 Z", new(0xE87A5C, 0xB84A34));
            for (int i = 0; i < 3; i++) art.Box(-66 + i * 22, 58, 9, 15, 0xFFF0B8);
            // The foot at 96 lies below the frame's edge at 92, so the clip hides it.
            Palm(art, 66, 96, 0.8f, 6);
        }),
        art =>
        {
            uint[] bow = [0xE8273A, 0xFF8A1E, 0xFFE14A, 0x3CB84A, 0x2A7FE0, 0x7A3FD0];
            // Without View there is no sky, frame or clip, and the rim goes around the rainbow and
            // clouds themselves.
            art.Rim(5, White, () =>
            {
                // Radii fall from 82 to 32 in steps of 10 while the lines are 11 wide, so the
                // bands overlap by 1 and leave no gap. The loop takes one colour from bow per
                // turn, and the clouds drawn next cover the ends at y = 40.
                for (int i = 0; i < 6; i++) art.Line($"M{-82 + i * 10} 40 A{82 - i * 10} {82 - i * 10} 0 0 1 {82 - i * 10} 40", bow[i], 11);
                foreach (int side in (int[])[-1, 1])
                    foreach (var (x, y, r) in ((int, int, int)[])[(40, 46, 19), (62, 38, 23), (80, 50, 17), (60, 54, 18)]) art.Disc(side * x, y, r, new(0xFFFFFF, 0xC8DCF0));
            });
        },
        art => art.Put(0, 4, 0.88f, 0, () => art.Rim(5, White, () => art.Rim(4, Black, () =>
        {
            // These two strokes come first so that the head covers their lower ends.
            art.Line("M-30 -74 L-48 -96 M30 -74 L48 -96", 0x2E8C3A, 6);
            art.Fill("M0 -84 C56 -84 78 -44 66 -4 C56 40 24 92 0 92 C-24 92 -56 40 -66 -4 C-78 -44 -56 -84 0 -84 Z", new(0x9CF25C, 0x2E8C3A));
            art.Both("M8 6 C14 -34 48 -46 56 -26 C56 4 30 20 8 6 Z", Black);
            art.Mirrored(() => art.Oval(38, -18, 7, 5, White, -30));
            art.Oval(38, -18, 7, 5, White, 30);
            art.Line("M-13 54 Q0 62 13 54", Black, 5);
        }))),
    ];
}
