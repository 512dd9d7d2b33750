/*
 * Holds the pieces from which the views are put together: the framed picture, then suns, stars,
 * plants, roads, houses and vehicles. View draws the rimmed frame, clips to it and runs the scene
 * it was given; the scene calls the other helpers, which paint in call order. Stars and houses are
 * scattered by arithmetic on an index, not by chance, so a view comes out the same each time.
 */
namespace Quarv.Content;

/// <summary>What the views are made of.</summary>
static partial class Postcards
{
    /// <summary>
    /// The rims are drawn before the clip is set, since inside it they would be cut off. The sky
    /// reaches 115 each way, past the edge of the frames, so a scene may overrun and is trimmed.
    /// </summary>
    static void View(Sticker art, string frame, Tone sky, Action scene)
    {
        art.Put(0, 0, 0.94f, 0, () =>
        {
            art.Rim(6, White, () => art.Rim(3, Black, () => art.Fill(frame, White)));
            art.Inside(frame, () =>
            {
                art.Box(0, 0, 230, 230, sky);
                scene();
            });
        });
    }

    /// <summary>
    /// Gives the y of a bridge hanger's upper end: a parabola between the towers, two straight
    /// slopes beyond. x = 0 gives 18, 60 gives 0, and 46 itself already falls to the outer branch.
    /// </summary>
    static float Cable(float x) => MathF.Abs(x) < 46 ? 18 - x * x * 0.03f : -8 + MathF.Abs(MathF.Abs(x) - 76) * 0.5f;

    /// <param name="bars">So many are cut out of its lower half.</param>
    static void Sun(Sticker art, float x, float y, float radius, Tone tone, int bars = 0)
    {
        using SkiaSharp.SKPathBuilder path = new();
        path.AddOval(new(x - radius, y - radius, x + radius, y + radius));
        using var circle = path.Detach();
        // The bars are taken out of the clip, so the sky shows through. They start at the centre
        // and thicken downwards: 5 bars on radius 44 lie 8.8 apart and grow from 1.5 to 5.9.
        // Without the Restore, later shapes would lose the same strips.
        if (bars > 0)
        {
            art.Canvas.Save();
            for (int i = 0; i < bars; i++)
            {
                float top = y + radius * i / bars, high = 1.5f + i * 1.1f;
                art.Canvas.ClipRect(new(x - radius, top, x + radius, top + high), SkiaSharp.SKClipOperation.Difference);
            }
        }
        art.Fill(circle, tone);
        if (bars > 0) art.Canvas.Restore();
    }

    static void Sky(Sticker art, int count)
    {
        // A star depends on i alone, so a larger count adds stars and moves none. i = 4 lands at
        // (-37.8, -75.8) with radius 1.6.
        for (int i = 0; i < count; i++) art.Disc(i * 61.8f % 190 - 95, i * 37.3f % 130 - 95, 0.9f + i % 3 * 0.7f, White);
    }

    static void Palm(Sticker art, float x, float y, float size, float lean) => art.Put(x, y, size, lean, () =>
    {
        art.Fill("M-5 0 Q0 -50 -3 -92 H4 Q8 -50 7 0 Z", Black);
        foreach (var (turn, far) in ((int, float)[])[(-100, 0.9f), (-62, 1), (-24, 0.9f), (24, 0.9f), (62, 1), (100, 0.9f)])
            art.Put(0, -92, far, turn, () => art.Fill("M0 0 C-12 -20 -8 -40 12 -52 C6 -40 10 -30 6 -26 C10 -20 6 -10 0 0 Z", Black));
    });

    static void Pine(Sticker art, float x, float foot, float size, uint colour) => art.Put(x, foot, size, 0, () =>
        art.Fill("M0 -100 L18 -66 H10 L28 -36 H16 L36 0 H5 V10 H-5 V0 H-36 L-16 -36 H-28 L-10 -66 H-18 Z", colour));

    static void Saguaro(Sticker art, float x, float foot, float size) => art.Put(x, foot, size, 0, () => art.Line("M0 0 V-62 M0 -20 H-20 V-42 M0 -30 H18 V-50", 0x2A6B3A, 13));

    /// <summary>From the viewer's feet to the horizon.</summary>
    static void Road(Sticker art, float horizon, uint colour)
    {
        art.Poly(colour, -4, horizon, 4, horizon, 62, 104, -62, 104);
        // Squaring i gives depth: the dashes start 4, 11 and 32 below the horizon and are 5, 7 and
        // 13 long.
        for (int i = 0; i < 3; i++) art.Poly(0xFFE9A0, -0.6f - i * 0.8f, horizon + 4 + i * i * 7, 0.6f + i * 0.8f, horizon + 4 + i * i * 7, 1.4f + i, horizon + 9 + i * i * 9, -1.4f - i, horizon + 9 + i * i * 9);
    }

    static void Towers(Sticker art, int salt, float foot, uint colour, uint light)
    {
        for (int i = 0; i < 13; i++)
        {
            // Heights fall between 30 and 99, and the blocks, 16 wide, stand edge to edge. Salt 5
            // makes the first one 75 high.
            float high = 30 + (i * 37 + salt * 23) % 70, x = i * 16 - 96;
            art.Poly(colour, x - 8, foot, x - 8, foot - high, x + 8, foot - high, x + 8, foot);
            for (int row = 0; row < high / 10 - 1; row++)
                for (int k = -1; k <= 1; k += 2)
                    if ((i * 7 + row * 5 + k + salt) % 3 == 0) art.Box(x + k * 3.4f, foot - high + 7 + row * 10, 3.4f, 4.6f, light);
        }
    }

    /// <summary>
    /// The wheels reach y = 32 about the car's own origin, so a caller stands it on y + 32 * size.
    /// </summary>
    public static void Coupe(Sticker art, uint colour)
    {
        art.Fill("M-72 10 C-72 -6 -54 -10 -34 -12 C-20 -30 -2 -36 16 -36 C36 -36 48 -22 56 -12 C72 -10 76 -2 74 14 L70 18 H-68 Z", colour);
        art.Fill("M-22 -14 C-12 -26 -2 -30 10 -30 V-13 Z M15 -30 C30 -30 38 -24 46 -13 H15 Z", 0x1C2A44);
        foreach (int x in (int[])[-42, 44])
        {
            art.Disc(x, 17, 15, Black);
            art.Disc(x, 17, 8, 0xC8D0DC);
        }
        art.Box(-68, 0, 8, 6, 0xFFF6C0, 2);
        art.Box(72, 0, 6, 7, 0xE8273A, 2);
    }

    static void Rocket(Sticker art)
    {
        art.Fill("M-16 50 Q0 104 16 50 Z", new(0xFFE14A, 0xE8273A));
        art.Both("M14 10 Q40 26 36 60 L14 46 Z", 0xE8273A);
        art.Fill("M0 -80 C28 -54 30 10 18 52 H-18 C-30 10 -28 -54 0 -80 Z", new(0xFFFFFF, 0xB8C4D8));
        art.Fill("M0 -80 C14 -68 21 -50 23 -34 H-23 C-21 -50 -14 -68 0 -80 Z", 0xE8273A);
        art.Disc(0, -10, 15, 0x3A4458);
        art.Disc(0, -10, 10, 0x7AD0F2);
        art.Box(0, 40, 7, 34, 0xE8273A, 3);
    }

    static void Balloon(Sticker art, float x, float y, float size, uint[] colours) => art.Put(x, y, size, 0, () =>
    {
        const string skin = "M0 -56 C44 -56 56 -16 38 12 L14 44 H-14 L-38 12 C-56 -16 -44 -56 0 -56 Z";
        art.Inside(skin, () =>
        {
            // Later panels are narrower and cover the middle of earlier ones, leaving a strip on
            // both sides. Widths run 50, 38.5, 27, 15.5, 4; a sixth colour would get -7.5.
            for (int i = 0; i < colours.Length; i++)
            {
                float wide = 50 - i * 11.5f;
                art.Fill($"M0 -60 C{wide * 1.2f} -56 {wide * 1.2f} 10 {wide * 0.3f} 46 H{-wide * 0.3f} C{-wide * 1.2f} 10 {-wide * 1.2f} -56 0 -60 Z", colours[i]);
            }
        });
        art.Line("M-12 46 L-8 58 M12 46 L8 58", 0x5E3A20, 2.5f);
        art.Box(0, 65, 20, 15, 0x9C6A3A, 3);
    });

    static void Blossom(Sticker art)
    {
        for (int i = 0; i < 5; i++) art.Put(0, 0, 1, i * 72, () => art.Fill("M0 -6 C-34 -24 -26 -56 0 -46 C26 -56 34 -24 0 -6 Z", new(0xFF9CC0, 0xF25C94)));
        art.Disc(0, 0, 9, 0xFFE27A);
    }
}
