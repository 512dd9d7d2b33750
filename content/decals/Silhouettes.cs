/*
 * Draws animals in one colour, grouped in three lists of delegates. Stencils wraps entries of
 * Mascots.All, looked up by index only when the sticker is drawn, so reordering that list changes
 * which animals appear. Wild and Tame point to the methods below, which paint white masses and
 * then cut eyes, gills and folds with Hole and Scratch; a cut only shows if nothing white is
 * painted over it afterwards. The Both methods take a path for one side and supply the other as
 * its mirror image.
 */
namespace Quarv.Content;

/// <summary>Animals in one colour.</summary>
static class Silhouettes
{
    const uint White = 0xFFFFFF;

    /// <summary>Mascots of which only the light parts are left.</summary>
    public static readonly Design[] Stencils = [.. ((int[])[1, 2, 4, 5, 8, 9, 14, 0, 16]).Select(which => (Design)(art => art.Stencil(Mascots.All[which])))];

    /// <summary>
    /// Method names convert straight to Design, so a new animal needs a method that takes a Sticker
    /// and an entry in one of these two lists.
    /// </summary>
    public static readonly Design[] Wild = [Scorpion, Spider, Gecko, Snake, Shark, Eagle, Octopus, Deer, Bat, Butterfly];
    public static readonly Design[] Tame = [Paw, Turtle, Dragonfly, Koi, Feather, Crow, Crab, Ant, Whale, Swallow];

    /// <summary>
    /// Body, legs and claws are symmetrical, so they use mirrored calls; the tail curls to one side
    /// and is set out separately.
    /// </summary>
    static void Scorpion(Sticker art)
    {
        art.Fill("M0 -14 C20 -14 26 8 22 26 C18 44 8 52 0 52 C-8 52 -18 44 -22 26 C-26 8 -20 -14 0 -14 Z", White);
        // The three curves sag towards the tail and part the body into plates. Their ends lie near
        // its outline, so the cuts run nearly from side to side.
        art.Scratch("M-22 12 Q0 20 22 12 M-21 26 Q0 34 21 26 M-16 40 Q0 46 16 40", 4);
        art.BothBlades("M18 4 L52 -10 L72 20", 9, White, 0.4f, 0.8f);
        art.BothBlades("M20 16 L58 14 L74 46", 9, White, 0.4f, 0.8f);
        art.BothBlades("M18 30 L50 38 L60 70", 9, White, 0.4f, 0.8f);
        art.BothLines("M10 -12 Q34 -22 44 -44", White, 10);
        art.Both("M38 -40 C30 -64 44 -84 62 -92 C58 -78 60 -70 64 -62 C70 -72 78 -78 88 -78 C88 -54 70 -34 48 -34 Z", White);
        art.Line("M0 50 Q-2 82 30 84 Q62 84 58 56", White, 0.1f);
        for (int i = 0; i < 6; i++)
        {
            // The angle is in radians and grows by 0.62. The first disc lands near (-1, 57), just
            // under the body, and the last near (-59, 68), while the radius shrinks from 10 to
            // 6.5.
            var (sin, cos) = MathF.SinCos(i * 0.62f - 0.2f);
            art.Disc(-30 + cos * 30, 62 + sin * 26, 10 - i * 0.7f, White);
        }
        // The sting starts at (-58, 66), within the last disc of the tail, so the two hold
        // together.
        art.Blade("M-58 66 C-66 44 -52 30 -34 36", 13, White, 0.2f, 0.7f);
    }

    /// <summary>
    /// Four leg paths become eight legs by mirroring. They start inside the two ovals of the body,
    /// so no gap shows at the joints.
    /// </summary>
    static void Spider(Sticker art)
    {
        art.Oval(0, 26, 27, 36, White);
        art.Oval(0, -20, 17, 18, White);
        // The diamond runs from y 8 to 44, centred like the abdomen at 26, and stays clear of its
        // edge.
        art.Hole("M0 8 L11 26 L0 44 L-11 26 Z");
        foreach (string leg in (string[])["M12 -26 L40 -62 L56 -96", "M15 -20 L62 -44 L96 -50", "M15 -12 L60 0 L92 34", "M12 -6 L44 40 L58 92"]) art.BothBlades(leg, 10, White, 0.5f, 0.7f);
        art.BothBlades("M5 -34 L14 -48 L6 -56", 6, White, 0.4f, 0.7f);
    }

    /// <summary>
    /// The legs of a walking gecko differ from side to side, so they are listed one by one and not
    /// mirrored.
    /// </summary>
    static void Gecko(Sticker art)
    {
        art.Blade("M-4 -40 C20 -10 -20 20 6 44 C30 66 62 50 52 24 C46 10 30 18 34 28", 34, White, 0.25f, 0.5f);
        art.Fill("M-14 -96 C10 -100 20 -76 14 -54 L-10 -36 C-30 -46 -36 -84 -14 -96 Z", White);
        // The eyes are arcs that stop 0.1 short of their start, because an arc with equal ends
        // would draw nothing.
        art.Hole("M8 -84 A5 5 0 1 0 8.1 -84 Z M-22 -78 A5 5 0 1 0 -21.9 -78 Z");
        // Each entry holds a leg, the spot for its foot and the direction of the foot. The spot
        // lies 2 to 4 beyond the end of the leg, so a changed leg needs its foot moved as well.
        foreach (var (from, to, turn) in ((string, (int X, int Y), int)[])[("M8 -34 L40 -34 L50 -66", (50, -68), 10), ("M-12 -26 L-44 -14 L-52 14", (-52, 18), 190), ("M0 22 L28 4 L52 -8", (54, -10), 70), ("M-4 34 L-34 46 L-42 76", (-42, 80), 200)])
        {
            art.Line(from, White, 11);
            // A toe is drawn pointing up from the foot and then turned, giving a fan of three: a
            // foot at 10 degrees gets toes at -32, 10 and 52.
            for (int i = -1; i <= 1; i++) art.Put(to.X, to.Y, 1, turn + i * 42, () =>
            {
                art.Line("M0 0 V-15", White, 5);
                art.Disc(0, -16, 4.6f, White);
            });
        }
    }

    /// <summary>
    /// The body is one tapering stroke, and the head is a separate shape laid over its front end.
    /// </summary>
    static void Snake(Sticker art)
    {
        art.Blade("M20 -56 C-60 -70 -70 -20 -10 -14 C60 -8 70 40 0 42 C-50 42 -60 70 -96 64", 30, White, 0.35f, 0.7f);
        art.Fill("M10 -76 C34 -84 62 -78 78 -60 C66 -44 34 -36 10 -42 Z", White);
        art.Hole(46f, -62f, 6f);
        // The tongue starts at (78, -60), the tip of the head, so it must move with it.
        art.Line("M78 -60 L92 -56 M92 -56 L100 -64 M92 -56 L99 -47", White, 3.6f);
        // Lower-case l is relative, so only the start point changes. The diamonds are 14 wide and
        // 15 apart, and run from (-34, -15) to (41, -5) along the middle coil.
        for (int i = 0; i < 6; i++) art.Hole($"M{-34 + i * 15} {-15 + i * 2} l7 -7 l7 7 l-7 7 Z");
    }

    static void Shark(Sticker art)
    {
        art.Fill("M-98 10 C-70 -24 -30 -34 0 -32 C6 -56 22 -72 40 -76 C34 -56 36 -40 42 -26 C58 -20 72 -12 78 -8 L98 -44 C96 -20 92 -6 86 4 C92 14 96 28 98 42 L74 12 C50 24 24 32 4 34 C0 48 -12 62 -32 70 C-30 56 -30 46 -26 36 C-50 34 -72 26 -84 20 L-70 12 Z", White);
        // The three gill slits repeat one curve, moved 12 to the right each time with small shifts
        // in height.
        art.Scratch("M-36 -16 Q-28 2 -34 18 M-24 -18 Q-16 2 -22 20 M-12 -18 Q-4 2 -10 20", 4);
        art.Hole(-64f, -3f, 5f);
    }

    static void Eagle(Sticker art)
    {
        // Eight feathers per wing fan downwards: the tip moves from (98, -66) for i = 0 to (49,
        // 53) for i = 7, while the roots only slide from y -20 to 15. Changing the count therefore
        // also changes how far the wing folds down.
        for (int i = 0; i < 8; i++) art.BothBlades($"M12 {-20 + i * 5} C{40 - i * 2} {-50 + i * 9} {70 - i * 4} {-58 + i * 13} {98 - i * 7} {-66 + i * 17}", 15, White, 0.6f, 0.5f);
        art.Fill("M-12 -44 C-14 -66 10 -74 22 -60 C30 -58 34 -50 32 -40 C26 -46 20 -46 16 -42 C26 -20 24 10 16 34 L30 84 L10 74 L0 96 L-10 74 L-30 84 L-16 34 C-24 10 -20 -20 -12 -44 Z", White);
        art.Hole(8f, -56f, 4f);
        art.Scratch("M-12 6 Q0 14 14 6 M-12 22 Q0 30 14 22", 3.4f);
    }

    static void Octopus(Sticker art)
    {
        art.Fill("M0 -96 C40 -96 56 -62 46 -30 C40 -10 30 4 0 4 C-30 4 -40 -10 -46 -30 C-56 -62 -40 -96 0 -96 Z", White);
        // Four arms on one side make eight with their mirror images. The paths begin inside the
        // head, which hides the joints.
        foreach (string arm in (string[])["M30 -16 C70 -10 96 -40 92 -66 C84 -78 72 -66 78 -56", "M28 -8 C70 10 90 30 84 60 C74 74 60 62 68 52", "M18 -4 C40 30 60 50 44 84 C32 96 22 82 32 76", "M6 0 C6 40 30 60 12 94"])
            art.BothBlades(arm, 21, White, 0.15f, 0.8f);
        art.BothHoles("M20 -36 A9 9 0 1 0 20.1 -36 Z");
        art.Scratch("M-10 -66 Q0 -72 10 -66", 4);
    }

    static void Deer(Sticker art)
    {
        // The main beam of the antler comes first and the three tines branch off near it; moving
        // the beam leaves them hanging.
        art.BothBlades("M8 -16 C20 -40 60 -40 66 -94", 12, White, 0.2f, 0.8f);
        art.BothBlades("M30 -36 C34 -54 30 -70 20 -84", 8, White, 0.2f, 0.8f);
        art.BothBlades("M52 -48 C50 -62 46 -74 40 -90", 7, White, 0.2f, 0.8f);
        art.BothBlades("M58 -56 C74 -62 84 -70 90 -84", 7, White, 0.2f, 0.8f);
        art.Both("M12 -8 C32 -24 54 -18 62 -10 C50 6 32 10 18 8 Z", White);
        // The half face starts at x -1 and so overlaps its mirror image, which avoids a hairline
        // down the nose.
        art.Both("M-1 -20 C18 -20 24 -4 22 14 C20 36 14 50 16 66 C16 84 8 94 -1 94 Z", White);
        art.BothHoles("M9 14 Q16 8 20 12 Q18 22 10 22 Z");
        art.Hole("M-10 72 Q0 66 10 72 Q6 84 0 84 Q-6 84 -10 72 Z");
    }

    static void Bat(Sticker art)
    {
        art.Both("M4 -14 C14 -50 44 -84 74 -90 C66 -74 74 -64 98 -56 C80 -46 78 -28 90 -4 C70 -14 56 -4 56 20 C42 10 28 16 24 36 C16 26 8 28 4 34 Z", White);
        // The wing bones start at x 12 to 14, within the width of the body. The body is painted
        // next and covers those inner ends, so this order must stay.
        art.BothScratches("M12 -10 L70 -80 M14 -4 L90 -52 M14 4 L82 -8 M12 12 L52 14", 3.4f);
        art.Fill("M-16 -62 L-8 -44 H8 L16 -62 C24 -38 18 -22 14 -10 C18 20 12 56 0 84 C-12 56 -18 20 -14 -10 C-18 -22 -24 -38 -16 -62 Z", White);
        art.BothHoles("M3 -28 L11 -34 L10 -25 Z");
    }

    static void Butterfly(Sticker art)
    {
        art.Both("M4 -14 C20 -70 70 -96 94 -76 C104 -50 80 -10 40 0 C70 4 84 30 70 58 C54 84 20 70 4 16 Z", White);
        art.BothHoles("M30 -30 C42 -58 66 -70 80 -64 C82 -44 62 -22 34 -14 Z M24 16 C44 10 62 24 58 46 C48 58 30 46 24 16 Z");
        art.BothScratches("M10 -4 L60 -46 M10 6 L50 40", 3);
        // The body is 4.5 wide on either side and the wings begin at x 4, so it closes the gap
        // between them.
        art.Box(0, 4, 9, 84, White, 4);
        art.BothLines("M2 -36 Q10 -70 26 -86", White, 4);
    }

    static void Paw(Sticker art)
    {
        art.Fill("M0 -6 C40 -6 68 28 62 62 C56 92 20 82 0 82 C-20 82 -56 92 -62 62 C-68 28 -40 -6 0 -6 Z", White);
        // Two outer and two inner toes, with position and turn mirrored by hand through the signs.
        foreach (var (x, y, turn) in ((int, int, int)[])[(-70, -18, -26), (-28, -58, -8), (28, -58, 8), (70, -18, 26)])
            art.Put(x, y, 1, turn, () =>
            {
                art.Oval(0, 4, 18, 26, White);
                // The claw starts at y -16 and the toe ends at -22, so 6 of the claw is buried in
                // the toe.
                art.Blade("M0 -16 L0 -42", 11, White, 0.1f, 0.9f);
            });
    }

    static void Turtle(Sticker art)
    {
        art.BothBlades("M30 -34 C60 -60 84 -50 96 -16", 30, White, 0.3f, 0.7f);
        art.BothBlades("M30 44 C46 52 58 66 60 88", 22, White, 0.3f, 0.7f);
        art.Oval(0, -74, 17, 22, White);
        art.Oval(0, 4, 50, 62, White);
        // The spokes end at y -58 and 66, exactly the top and bottom of the shell oval (4 plus or
        // minus 62), so the plates are cut right through to its edge.
        art.Scratch("M0 -30 L24 -16 V18 L0 34 L-24 18 V-16 Z M0 -30 V-58 M24 -16 L46 -26 M24 18 L46 30 M0 34 V66 M-24 18 L-46 30 M-24 -16 L-46 -26", 4);
    }

    static void Dragonfly(Sticker art)
    {
        art.Both("M6 -40 C40 -70 80 -74 98 -58 C90 -36 50 -26 6 -28 Z", White);
        art.Both("M6 -22 C40 -24 76 -14 90 6 C74 18 36 4 6 -12 Z", White);
        art.BothScratches("M10 -34 L84 -56 M10 -18 L76 2 M44 -60 L52 -38 M44 -18 L46 0", 2.6f);
        art.Disc(0, -54, 13, White);
        // The body is 7 wide on either side and the wings start at x 6, so they overlap by 1 and
        // stay joined.
        art.Box(0, -24, 14, 44, White, 7);
        art.Blade("M0 -8 C6 30 -8 60 6 98", 12, White, 0.1f, 0.8f);
    }

    static void Koi(Sticker art)
    {
        art.Blade("M-40 -84 C30 -70 60 -10 10 40 C0 52 -16 58 -30 60", 62, White, 0.35f, 0.45f);
        art.Fill("M-24 56 C-50 40 -80 44 -96 62 C-76 62 -66 68 -60 76 C-66 84 -66 92 -62 98 C-48 92 -30 80 -18 64 Z", White);
        art.Fill("M30 -46 C56 -64 78 -60 92 -48 C76 -40 60 -30 46 -18 Z M-8 -34 C-36 -34 -54 -22 -60 -6 C-42 -12 -24 -12 -6 -8 Z M36 14 C56 18 68 32 70 46 C54 44 38 38 26 30 Z", White);
        art.Hole(-22f, -71.5f, 4.5f);
        // The scales repeat short relative curves, so one can be added by giving just a new start
        // point.
        art.Scratch("M-4 -80 Q-6 -64 -16 -56 M8 -44 q10 -2 14 8 M6 -26 q10 -2 14 8 M0 -8 q10 -2 14 8 M-6 10 q10 -2 14 8 M24 -26 q8 0 10 10 M20 -8 q8 0 10 10", 3.4f);
    }

    static void Feather(Sticker art)
    {
        art.Fill("M70 -96 C96 -50 70 20 -30 64 L-40 54 C-50 0 0 -70 70 -96 Z", White);
        // The first stroke is the shaft, cut from near the tip down to the quill; the others are
        // splits that leave it at intervals.
        art.Scratch("M66 -88 C30 -30 0 20 -40 62 M24 -24 L66 -30 M4 4 L50 4 M-14 28 L22 34 M36 -44 L28 -76 M12 -8 L-8 -44 M-8 20 L-34 0", 3.6f);
        art.Blade("M-34 56 C-50 74 -66 84 -88 98", 7, White, 0.1f, 0.9f);
    }

    static void Crow(Sticker art)
    {
        art.Fill("M-98 -34 C-80 -46 -66 -54 -48 -54 C-30 -54 -20 -40 -16 -26 C10 -30 46 -10 66 20 L98 56 L58 46 L40 56 C10 60 -30 44 -44 8 C-50 -8 -56 -24 -70 -28 Z", White);
        art.Hole(-50f, -42f, 4f);
        art.Scratch("M-10 -8 C20 0 40 20 50 42 M-20 4 C6 14 22 28 30 46", 4);
        // The legs are lines added below the body, each with a toe to the front and one to the
        // back. They start inside the body's lower edge.
        art.Line("M-6 50 V84 M-6 84 H-24 M-6 84 L8 92 M12 54 V84 M12 84 H-4 M12 84 L26 92", White, 5);
    }

    static void Crab(Sticker art)
    {
        art.Fill("M-50 10 C-46 -22 46 -22 50 10 C46 44 20 52 0 52 C-20 52 -46 44 -50 10 Z", White);
        art.BothLines("M42 -2 Q74 -12 70 -40", White, 11);
        art.Both("M60 -36 C44 -60 56 -88 84 -92 C76 -78 78 -70 78 -64 L92 -76 C98 -54 84 -34 66 -32 Z", White);
        foreach (string leg in (string[])["M46 16 L82 14 L96 36", "M42 28 L72 38 L78 64", "M32 40 L52 60 L48 84"]) art.BothBlades(leg, 9, White, 0.4f, 0.8f);
        // The stalks end at y -30. The eyes of radius 7 around -34 reach down to -27, so they sit
        // firmly on top.
        art.BothLines("M14 -12 V-30", White, 5);
        art.Mirrored(() => art.Disc(14, -34, 7, White));
        art.Disc(14, -34, 7, White);
        art.Scratch("M-18 26 Q0 38 18 26", 4);
    }

    /// <summary>
    /// The ant is drawn upright and turned by 24 degrees as a whole. The mirrored calls have to
    /// stay inside Put, so that they mirror about the ant's own axis.
    /// </summary>
    static void Ant(Sticker art) => art.Put(0, 0, 1, 24, () =>
    {
        art.Oval(0, 56, 23, 34, White);
        // The three ovals form a chain: the head ends at y -16 where this one begins, and the
        // abdomen starts at 22, 2 above its end at 24.
        art.Oval(0, 4, 13, 20, White);
        art.Oval(0, -38, 20, 22, White);
        foreach (string leg in (string[])["M10 -4 L48 -30 L68 -12", "M11 6 L56 8 L76 38", "M10 14 L44 44 L50 86"]) art.BothBlades(leg, 8, White, 0.4f, 0.8f);
        art.BothLines("M8 -56 L22 -78 L44 -84", White, 5);
        art.BothBlades("M10 -54 C18 -66 10 -72 2 -70", 8, White, 0.3f, 0.7f);
    });

    static void Whale(Sticker art)
    {
        art.Fill("M-96 2 C-90 -44 -30 -58 20 -34 C44 -22 56 -6 66 -10 C62 -34 70 -54 90 -66 C90 -52 94 -44 98 -36 C92 -10 84 16 58 34 C20 60 -60 60 -96 2 Z", White);
        art.Scratch("M-92 10 C-60 22 -20 20 6 8 M-78 28 C-50 38 -20 36 0 28 M-56 42 C-40 48 -20 46 -8 42", 3.6f);
        art.Hole(-58f, -9f, 5f);
        // Both jets start at (-30, -54), just above the back, and curl apart to either side.
        art.Blade("M-30 -54 C-30 -76 -44 -84 -58 -78", 7, White, 0.2f, 0.8f);
        art.Blade("M-30 -54 C-30 -80 -14 -88 0 -80", 7, White, 0.2f, 0.8f);
        art.Blade("M-14 24 C-4 50 10 64 30 68", 20, White, 0.3f, 0.6f);
    }

    static void Swallow(Sticker art)
    {
        // One outline holds body, both wings and the forked tail; the cuts below only add feather
        // lines and an eye.
        art.Fill("M-80 -40 C-66 -56 -46 -54 -36 -40 C-10 -70 40 -88 98 -84 C60 -66 34 -40 22 -14 C40 6 60 20 98 28 C66 34 48 32 34 28 C50 48 60 70 62 94 C44 66 20 44 -2 30 C-24 30 -44 10 -52 -14 C-60 -28 -68 -34 -94 -34 Z", White);
        art.Scratch("M-30 -34 C-6 -50 20 -62 52 -70 M-26 -20 C-6 -32 10 -42 30 -48", 4);
        art.Hole(-58f, -40.4f, 3.6f);
    }
}
