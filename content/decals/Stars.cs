/*
 * Holds a list of star-shaped badges. Some are plain outlines filled by Sticker, others go through
 * Faceted, which builds a star from pairs of light and dark triangles and can give it a border.
 * Badges that lay a faceted star on a disc turn that border off.
 */
namespace Quarv.Content;

/// <summary>Stars and roses of the winds.</summary>
static class Stars
{
    const uint Black = 0x15161C, White = 0xFFFFFF;

    public static readonly Design[] All =
    [
        art => Faceted(art, 5, 96, 40, 0xFFD84A, 0xE09A12),
        art =>
        {
            art.Rim(4, White, () => art.Disc(0, 0, 88, 0x16325C));
            art.Ring(0, 0, 76, 3, 0xD9B25A);
            // The smaller star, turned by 45 degrees, comes first so that the main one covers its
            // inner parts.
            art.Put(0, 0, 1, 45, () => Faceted(art, 4, 56, 15, 0xD9B25A, 0x8C6A24, false));
            Faceted(art, 4, 84, 17, White, 0xB8C4D4, false);
        },
        art =>
        {
            art.Rim(4, White, () => art.Fill("M0 -94 L22 -60 L82 -62 L66 -4 L82 62 L22 60 L0 94 L-22 60 L-82 62 L-66 -4 L-82 -62 L-22 -60 Z", new(0xF2C65A, 0xB87A1A)));
            // Drawn after the border and over it. A knob at -90 with radius 8 ends at -98, just
            // where the tip at -94 ends with its border of 4.
            foreach (var (x, y) in ((int, int)[])[(0, -90), (78, -60), (78, 60), (0, 90), (-78, 60), (-78, -60)]) art.Disc(x, y, 8, 0xF2C65A);
            art.Disc(0, 0, 46, 0x7A4A0E);
            art.Disc(0, 0, 41, new(0xFFE49A, 0xD9982A));
            art.Word("FAST", 0, 2, 32, 0x5E3408, Lettering.Rye);
            art.Word("SHERIFF", 0, 22, 17, 0x5E3408, Lettering.Rye);
        },
        art => art.Rim(4, Black, () =>
        {
            art.Poly(0xE8404A, -98, 46, 10, -30, 20, -10, -80, 62);
            art.Poly(0xFF9A2A, -90, 64, 16, -14, 26, 4, -70, 78);
            art.Poly(0xFFE14A, -76, 80, 22, 2, 32, 20, -54, 90);
            art.Star(38, -22, 5, 60, 25, White, 16);
        }),
        art =>
        {
            for (int i = 0; i < 3; i++)
            {
                float size = 1 - i * 0.3f;
                uint colour = i switch { 0 => 0x1E2A6B, 1 => 0xE83E6C, _ => 0xFFE14A };
                // Sizes are 1, 0.7 and 0.4, and the border shrinks along: 5, 3.5 and 2.
                art.Put(0, 6, size, 0, () => art.Rim(5, White, () => art.Star(0, 0, 5, 92, 46, colour)));
            }
        },
        art =>
        {
            art.Rim(4, Black, () => art.Star(0, 0, 12, 94, 74, new(0xFFE27A, 0xD9951A)));
            art.Disc(0, 0, 62, new(0xD9951A, 0xFFE27A));
            art.Disc(0, 0, 55, new(0x2E3340, 0x15161C));
            Faceted(art, 5, 46, 19, 0xFFE27A, 0xC98A14, false);
        },
    ];

    /// <summary>Each ray has a bright and a dark side.</summary>
    static void Faceted(Sticker art, int points, float far, float near, uint light, uint dark, bool rim = true)
    {
        void Draw()
        {
            for (int i = 0; i < points; i++)
                art.Put(0, 0, 1, i * 360f / points, () =>
                {
                    // Half the angle between two rays. With 5 points and near 40 it is 36 degrees,
                    // so the inner corners lie at (-23.5, -32.4) and (23.5, -32.4). The next ray,
                    // turned by 72 degrees, meets them exactly.
                    var (sin, cos) = MathF.SinCos(MathF.PI / points);
                    art.Poly(light, 0, 0, -sin * near, -cos * near, 0, -far);
                    art.Poly(dark, 0, 0, sin * near, -cos * near, 0, -far);
                });
        }
        // A five-pointed star reaches less far down than up, so it is moved down by 6.
        if (rim) art.Put(0, 6, 0.94f, 0, () => art.Rim(5, Black, Draw));
        else Draw();
    }
}
