/*
 * Holds plain one-colour stickers in five lists, as delegates that draw on the Sticker they are
 * given. Details are not painted in a second colour but cut out with Hole, Scratch or, in
 * Numerals, a clearing pen, so paint and cuts alternate and their order decides what is left. Bolt
 * is shared by two of the signs.
 */
namespace Quarv.Content;

/// <summary>Letters, numerals, arrows and signs in one colour.</summary>
static class Signets
{
    const uint White = 0xFFFFFF;

    /// <summary>
    /// Range counts in integers, so the cast back to char is what prints "A" and not "65".
    /// </summary>
    public static readonly Design[] Letters = [.. Enumerable.Range('A', 26).Select(letter => (Design)(art => art.Word($"{(char)letter}", 0, 70, 194, White, Lettering.Bungee)))];

    /// <summary>In two strokes, as on old racing cars.</summary>
    public static readonly Design[] Numerals = [.. Enumerable.Range(0, 10).Select(digit => (Design)(art =>
    {
        // The white rim of 8 and the white digit merge into one fat figure here; the steps below
        // cut the line that parts them.
        art.Rim(8, White, () => art.Word($"{digit}", 0, 68, 194, White, Lettering.Narrow, digit == 1 ? 70 : 100));
        // Face, size, baseline and width repeat those of the Word call above. If one changes
        // without the other, the gap no longer follows the digit.
        using var font = Letterings.Font(Lettering.Narrow, 194);
        using var shape = font.GetTextPath($"{digit}");
        var bounds = shape.TightBounds;
        art.Canvas.Save();
        // Canvas steps apply to the path in reverse: it is first centred on its own middle, then
        // stretched to 100 wide (70 for the narrow 1), then lowered to the baseline at 68.
        art.Canvas.Translate(0, 68);
        art.Canvas.Scale((digit == 1 ? 70 : 100) / bounds.Width, 1);
        art.Canvas.Translate(-bounds.MidX, 0);
        using var gap = Ink.Pen(SkiaSharp.SKColors.Black, 4);
        // Clear erases whatever the pen touches, so its black never shows. The stroke straddles
        // the contour, taking half of its width from the digit and half from the rim.
        gap.BlendMode = SkiaSharp.SKBlendMode.Clear;
        art.Canvas.DrawPath(shape, gap);
        // Undoes the move and the stretch, which would otherwise carry over to later drawing on
        // the same canvas.
        art.Canvas.Restore();
    }))];

    public static readonly Design[] Arrows =
    [
        art => art.Poly(White, -96, -26, 20, -26, 20, -66, 98, 0, 20, 66, 20, 26, -96, 26),
        art =>
        {
            // The chevrons are 30 thick and 46 apart, which leaves a gap of 16.
            for (int i = 0; i < 4; i++) art.Poly(White, -96 + i * 46, -60, -66 + i * 46, -60, -20 + i * 46, 0, -66 + i * 46, 60, -96 + i * 46, 60, -50 + i * 46, 0);
        },
        art =>
        {
            // The squared terms make the chevrons grow and spread towards the right: thickness
            // runs 8, 11, 16, 23, 32, while half the height falls from 44 to 36.
            for (int i = 0; i < 5; i++) art.Poly(White, -98 + i * i * 4 + i * 16, -44 + i * 2, -90 + i * i * 5 + i * 18, -44 + i * 2, -50 + i * i * 5 + i * 18, 0, -90 + i * i * 5 + i * 18, 44 - i * 2, -98 + i * i * 4 + i * 16, 44 - i * 2, -58 + i * i * 4 + i * 16, 0);
        },
        art =>
        {
            art.Line("M-62 78 V10 Q-62 -34 -18 -34 H30", White, 26);
            // The head begins at x 26 and the shaft ends at 30, so they overlap by 4.
            art.Poly(White, 26, -78, 96, -34, 26, 10);
        },
        art =>
        {
            art.Blade("M-98 60 C-30 70 40 40 70 -20", 34, White, 0.7f);
            art.Poly(White, 34, -18, 96, -84, 98, 4);
        },
        art =>
        {
            art.Disc(0, 0, 94, White);
            art.Hole("M-16 62 V-4 H-44 L0 -64 L44 -4 H16 V62 Z");
        },
        art =>
        {
            art.Fill("M0 -96 L74 -6 H30 V38 L0 12 L-30 38 V-6 H-74 Z", White);
            art.Fill("M0 30 L30 56 V96 L0 70 L-30 96 V56 Z", White);
        },
    ];

    public static readonly Design[] Stars =
    [
        art => art.Star(0, 8, 5, 98, 38, White),
        art =>
        {
            art.Star(0, 8, 5, 98, 42, White);
            // Put moves to (0, 8), the centre of the star, and turns by a fifth of a circle. The
            // hole takes one side of a point, which gives the star its folded look.
            for (int i = 0; i < 5; i++) art.Put(0, 8, 1, i * 72, () => art.Hole("M3 -6 L3 -78 L22 -34 Z"));
        },
        art =>
        {
            art.Disc(0, 0, 96, White);
            art.Hole(0f, 0f, 84f);
            art.Star(0, 4, 5, 80, 31, White);
        },
        art =>
        {
            (int X, int Y, int Size)[] places = [(-60, 34, 34), (-16, -36, 44), (46, 20, 38), (70, -56, 24), (-74, -60, 18), (4, 72, 20)];
            // The x position doubles as the turn, so the stars tilt differently without another
            // column of data.
            foreach (var (x, y, size) in places) art.Star(x, y, 5, size, size * 0.42f, White, x);
        },
        art =>
        {
            art.Star(0, 0, 4, 98, 13, White);
            art.Star(0, 0, 4, 52, 12, White, 45);
        },
    ];

    public static readonly Design[] Signs =
    [
        art =>
        {
            art.Both("M-1 24 C20 -6 60 -10 74 -52 L98 46 L78 76 H-1 Z", White);
            art.Both("M-1 -84 L26 -20 L-1 30 Z", White);
            art.Scratch("M-84 58 H84", 6);
        },
        art =>
        {
            art.Fill("M-90 30 C-92 4 -70 0 -46 -4 C-28 -34 -10 -40 16 -40 C46 -40 60 -22 72 -4 C92 0 96 12 92 30 L86 36 H-84 Z", White);
            art.Hole("M-32 -6 C-20 -24 -8 -30 8 -30 V-6 Z M16 -30 C36 -30 46 -20 56 -6 H16 Z");
            foreach (int x in (int[])[-50, 54])
            {
                // Three circles make a wheel: the hole of 24 frees it from the body, the disc of
                // 18 leaves a gap of 6, and the last hole opens the hub. Another order would fill
                // the gap again.
                art.Hole(x, 34, 24);
                art.Disc(x, 34, 18, White);
                art.Hole(x, 34, 8);
            }
        },
        art =>
        {
            using (var cog = Sticker.Cog(12, 96, 76)) art.Fill(cog, White);
            art.Hole(0f, 0f, 50f);
            // At 0.46 the bolt reaches about 45 from the middle by height and stays inside the
            // hole of 50.
            art.Put(0, 0, 0.46f, 0, () => Bolt(art));
        },
        art =>
        {
            art.Fill("M0 -96 C26 -60 70 -30 66 24 C62 66 32 92 0 92 C-32 92 -62 66 -66 24 C-66 2 -50 -14 -42 -36 C-32 -18 -26 -16 -16 -16 C-24 -46 -16 -74 0 -96 Z", White);
            art.Hole("M0 0 C14 26 34 36 30 60 C26 78 14 84 0 84 C-14 84 -26 78 -30 60 C-32 38 -10 26 0 0 Z");
        },
        art =>
        {
            art.Both("M-1 -94 L86 -62 C88 10 56 66 -1 96 Z", White);
            // The same outline at 1, 0.82 and 0.7, painted, cut and painted, gives an edge, a gap
            // and a field.
            art.Put(0, 0, 0.82f, 0, () => art.BothHoles("M-1 -94 L86 -62 C88 10 56 66 -1 96 Z"));
            art.Put(0, 0, 0.7f, 0, () => art.Both("M-1 -94 L86 -62 C88 10 56 66 -1 96 Z", White));
            // This is the path from Bolt, written out because it is cut here and Bolt paints; keep
            // the two alike.
            art.Put(0, 2, 0.46f, 0, () => art.Hole("M20 -98 L-52 12 L-8 12 L-26 98 L56 -20 L8 -20 L40 -98 Z"));
        },
        art => Bolt(art),
        art =>
        {
            art.Disc(0, -8, 74, White);
            art.Hole(0f, -8f, 62f);
            art.Disc(0, -8, 52, White);
            // The needle points up from the pivot and is turned by 40 degrees about (0, -8), the
            // centre of the three circles.
            art.Put(0, -8, 1, 40, () => art.Hole("M-5 10 L0 -46 L5 10 Z"));
            art.Word("MAX", 0, 96, 30, White, Lettering.Headline);
        },
        art =>
        {
            art.Line("M0 -88 V54", White, 15);
            art.Ring(0, -80, 15, 10, White);
            art.Line("M-34 -40 H34", White, 13);
            art.Line("M-74 14 Q-66 78 0 82 Q66 78 74 14", White, 17);
            art.BothLines("M54 30 L76 8 L90 38", White, 10);
        },
        art => art.Fill(Smileys.Heart, White),
        art =>
        {
            art.Disc(0, 0, 94, White);
            // Cuts the left half, then swells to the right below the middle and gives way to the
            // left above it, which makes the S-shaped border.
            art.Hole("M-2 -80 A80 80 0 0 0 -2 80 A40 40 0 0 0 -2 0 A40 40 0 0 1 -2 -80 Z");
            art.Disc(0, -40, 13, 0xFFFFFF);
            // An arc that ends on its own start is dropped, so these circles stop 0.1 short and Z
            // closes them.
            art.Hole("M0 -53 A13 13 0 1 0 0.1 -53 Z M0 27 A13 13 0 1 0 0.1 27 Z");
            // This dot lies in the part that was cut away, so it has to be painted after the
            // holes.
            art.Disc(-4, 40, 13, White);
        },
    ];

    static void Bolt(Sticker art) => art.Fill("M20 -98 L-52 12 L-8 12 L-26 98 L56 -20 L8 -20 L40 -98 Z", White);
}
