/*
 * Holds a list of flags, each a pattern handed to Wave. Wave draws pole and cloth with a double
 * border, then clips to the cloth and lets Paint run the pattern and lay the shading of the folds
 * over it. Patterns may therefore overshoot the cloth and need no border or waves of their own.
 * Checks is a pattern that several flags share.
 */
using SkiaSharp;

namespace Quarv.Content;

/// <summary>Flags of racing teams that nobody has beaten yet, waving from left to right.</summary>
static class TeamFlags
{
    const uint Black = 0x14151A, White = 0xF7F7F4;
    /// <summary>
    /// Serves both as the bordered shape and as the clip for the pattern, which keeps the two in
    /// line.
    /// </summary>
    const string Cloth = "M-92 -50 C-60 -84 -30 -70 0 -54 C34 -36 62 -36 92 -60 V44 C62 72 34 70 0 52 C-30 36 -60 28 -92 58 Z";

    public static readonly Design[] All =
    [
        art => Wave(art, () => Checks(art, 12, White, Black)),
        art => Wave(art, () =>
        {
            art.Box(0, 0, 240, 240, 0xD81E2C);
            art.Poly(White, -110, 110, -40, 110, 60, -110, -10, -110);
            // Shares its slanting edge, from (-110, 110) to (-10, -110), with the white band, so
            // no red shows between them.
            art.Poly(0x1B3F94, -110, 110, -110, -110, -10, -110, -110, 110);
            art.Star(46, 6, 5, 34, 14, 0xFFC21F, 10);
        }),
        art => Wave(art, () =>
        {
            art.Box(0, 0, 240, 240, 0x16324F);
            art.Poly(0xF2B21C, -110, 30, 0, -44, 110, 30, 110, 66, 0, -8, -110, 66);
            art.Poly(0xE3402A, -110, 72, 0, -2, 110, 72, 110, 110, 0, 34, -110, 110);
            art.Disc(-46, -28, 11, White);
        }),
        art => Wave(art, () =>
        {
            art.Box(0, -40, 240, 100, 0x0FA3A3);
            art.Box(0, 46, 240, 80, 0xF48C1F);
            // Six half waves of 36 reach from x -110 to 106, past both ends of the cloth. Each t
            // mirrors the bend before it, so they go up and down in turn.
            for (int i = 0; i < 3; i++) art.Line($"M-110 {-2 + i * 15} q18 -18 36 0 t36 0 t36 0 t36 0 t36 0 t36 0", White, 6);
        }),
        art => Wave(art, () =>
        {
            art.Box(0, 0, 240, 240, Black);
            art.Put(4, -6, 0.46f, 0, () => Mascots.Skull(art, White, Black));
            art.Line("M-40 34 L48 54 M48 34 L-40 54", White, 9);
        }),
        art => Wave(art, () =>
        {
            for (int i = 0; i < 7; i++) art.Box(0, -78 + i * 26, 240, 13, 0x2F7D4A);
            // Fills the gaps of 13 that the green stripes leave; together they cover y -84.5 to
            // 97.5 without a break.
            for (int i = 0; i < 7; i++) art.Box(0, -65 + i * 26, 240, 13, 0xF2D64A);
            art.Disc(-40, 0, 36, Black);
            art.Word("7", -40, 18, 52, 0xF2D64A, Lettering.Headline);
        }),
        art => Wave(art, () =>
        {
            art.Box(0, 0, 240, 240, 0x4A1E8C);
            art.Poly(0xE83E9C, -110, -110, 10, 0, -110, 110);
            art.Poly(0xFFD23F, -110, -80, -20, 0, -110, 80);
            for (int i = 0; i < 3; i++) art.Star(44 + i * 4, -34 + i * 32, 4, 15, 5, White);
        }),
        art => Wave(art, () =>
        {
            art.Box(0, 0, 240, 240, White);
            art.Box(0, 0, 240, 30, 0x1463C4);
            art.Box(-34, 0, 30, 240, 0x1463C4);
            // Both yellow bars follow both blue ones; otherwise a blue bar would cut through the
            // yellow where they cross.
            art.Box(0, 0, 240, 12, 0xFFD23F);
            art.Box(-34, 0, 12, 240, 0xFFD23F);
        }),
        art => Wave(art, () =>
        {
            art.Box(0, 0, 240, 240, 0xF26A1B);
            for (int i = -5; i < 7; i++) art.Poly(Black, i * 40, 110, i * 40 + 20, 110, i * 40 + 60, -110, i * 40 + 40, -110);
            art.Box(0, 0, 240, 38, 0xF26A1B);
            art.Word("LAST LAP", 0, 14, 38, Black, Lettering.Headline, 150);
        }),
        art => Wave(art, () =>
        {
            art.Box(0, 0, 240, 240, new(0x7FD4F2, 0x2A7FC4));
            art.Poly(White, -110, 70, -52, -20, -24, 14, 12, -46, 70, 34, 110, 70);
            art.Poly(0x1D4F80, -110, 110, -110, 64, -40, 20, 0, 50, 40, 14, 110, 62, 110, 110);
        }),
        art =>
        {
            art.Put(-26, 2, 0.68f, -16, () => Wave(art, () => Checks(art, 9, White, Black)));
            // The whole second flag is mirrored, pole and folds included, and being last it lies
            // over the first.
            art.Mirrored(() => art.Put(-26, 2, 0.68f, -16, () => Wave(art, () => Checks(art, 9, White, 0xD81E2C))));
        },
    ];

    /// <summary>Squares that the eye counts from the middle.</summary>
    public static void Checks(Sticker art, int across, uint light, uint dark)
    {
        float size = 200f / across;
        art.Box(0, 0, 240, 240, light);
        // Counts from the middle, where four squares meet. A square is dark when i and k are both
        // even or both odd, and the lowest bit tells that for negative numbers too: -1 and 0 give
        // light, -1 and -1 dark. With 12 across, a square measures about 16.7.
        for (int i = -across; i < across; i++)
            for (int k = -across; k < across; k++)
                if (((i ^ k) & 1) == 0) art.Box((i + 0.5f) * size, (k + 0.5f) * size, size, size, dark);
    }

    static void Wave(Sticker art, Action pattern)
    {
        // Runs three times through the nested rims: white widened by 9, black widened by 4, then
        // in its own colours.
        void Hang()
        {
            art.Line("M-92 -62 V96", 0xC9CDD4, 7);
            art.Fill(Cloth, White);
        }
        art.Put(0, 0, 0.92f, 0, () =>
        {
            art.Rim(5, White, () => art.Rim(4, Black, Hang));
            art.Inside(Cloth, () => Paint(art, pattern));
        });
    }

    static void Paint(Sticker art, Action pattern)
    {
        pattern();
        using SKPaint folds = new()
        {
            Shader = SKShader.CreateLinearGradient(new(-92, 0), new(92, 0),
                [new(0, 0, 0, 70), new(255, 255, 255, 70), new(0, 0, 0, 50), new(0, 0, 0, 80), new(255, 255, 255, 60), new(0, 0, 0, 40)],
                [0, 0.22f, 0.45f, 0.6f, 0.82f, 1], SKShaderTileMode.Clamp),
        };
        // Fills everything within the current clip, so it relies on being called from Inside. It
        // has to follow the pattern, which would otherwise cover the folds. The stops run across
        // the cloth: 0.22 is a light fold at x -51.5 and 0.6 a dark one at 18.4.
        art.Canvas.DrawPaint(folds);
    }
}
