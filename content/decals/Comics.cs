namespace Quarv.Content;

/// <summary>Noises and moods, as in drawn stories.</summary>
static class Comics
{
    const uint Black = 0x15121A, White = 0xFFFFFF;

    public static readonly Design[] All =
    [
        art => Burst(art, "POW!", 0xE8273A, 0xFFE14A, 0xFFFFFF, 11),
        art => Burst(art, "VROOM", 0x1F62E0, 0xFFB01F, 0xFFFFFF, 14),
        art => Burst(art, "BOOM!", 0xFF7A1E, 0xFFE14A, 0xD81E2C, 13),
        art => Cloud(art, "SKRRT", new(0xFFFFFF, 0xC4D4E8), 0xE83E6C),
        art => Cloud(art, "PSSHH", new(0xE0F6FF, 0x8CCBEA), 0x1F62E0),
        art => Bubble(art, "MOVE!", 0xFFE14A, Black),
        art => Bubble(art, "LOL", White, 0xE83E9C),
        art => Burst(art, "OOPS", 0x7A2FC4, 0x6AF0E0, 0xFFFFFF, 12),
        art =>
        {
            for (int i = 5; i >= 0; i--) art.Put(i * 5 - 4, i * 5 + 12, 1, -10, () => art.Rim(i == 5 ? 5 : 2, Black, () => art.Word("ZOOM", 0, 10, 92, i == 0 ? new(0xFFF27A, 0xFF8A1E) : (Tone)0xB8320F, Lettering.Bangers, 164)));
        },
        art => Burst(art, "BRAAP", 0x2E8C3A, 0xF2FFA0, 0xFFFFFF, 16),
        art => Bubble(art, "BYE!", 0x2A8CFF, White),
        art =>
        {
            art.Rim(4, White, () => art.Rim(5, Black, () => art.Fill("M-40 98 L-62 40 L-94 16 L-64 -12 L-70 -62 L-26 -48 L0 -98 L26 -48 L72 -64 L64 -10 L96 18 L60 40 L44 94 L4 66 Z", new(0xFFE14A, 0xFF7A1E))));
            art.Rim(5, Black, () => art.Word("K.O.", 0, 24, 76, 0xE8273A, Lettering.Bangers, 110));
        },
        art =>
        {
            art.Rim(5, White, () => art.Rim(5, Black, () => art.Fill("M-90 -52 H90 V40 H10 L-22 84 L-20 40 H-90 Z", 0xE8273A)));
            art.Word("#@*!", 0, 14, 62, White, Lettering.Bangers, 146);
        },
        art => Cloud(art, "POOF", new(0xFFF0FA, 0xE8A4D0), 0x7A2FC4),
    ];

    static void Burst(Sticker art, string word, uint outer, uint inner, uint letters, int rays)
    {
        art.Rim(4, White, () => art.Rim(4, Black, () => Ray(outer, 94)));
        Ray(inner, 74);
        art.Put(0, 0, 1, -9, () => art.Rim(5.5f, Black, () => art.Word(word, 0, 24, 70, letters, Lettering.Bangers, 132)));

        void Ray(uint colour, float far)
        {
            using SkiaSharp.SKPathBuilder path = new();
            for (int i = 0; i < rays * 2; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / rays + 0.2f);
                float r = i % 2 == 1 ? far * 0.68f : far * (0.86f + 0.16f * MathF.Sin(i * 2.7f));
                if (i == 0) path.MoveTo(sin * r, -cos * r * 0.84f);
                else path.LineTo(sin * r, -cos * r * 0.84f);
            }
            path.Close();
            using var shape = path.Detach();
            art.Fill(shape, colour);
        }
    }

    static void Cloud(Sticker art, string word, Tone cloud, uint letters)
    {
        art.Rim(4, White, () => art.Rim(4, Black, () =>
        {
            for (int i = 0; i < 11; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 11);
                art.Disc(sin * 64, cos * 36, 25 + i * 7 % 5, cloud.Below);
            }
        }));
        art.Oval(0, -2, 72, 44, cloud);
        art.Put(0, 0, 1, -7, () => art.Rim(5, Black, () => art.Word(word, 0, 22, 64, letters, Lettering.Bangers, 140)));
    }

    static void Bubble(Sticker art, string word, uint ground, uint letters)
    {
        art.Rim(5, White, () => art.Rim(5, Black, () => art.Fill("M0 -74 C60 -74 94 -44 94 -8 C94 28 60 54 14 54 Q-14 84 -58 90 Q-34 70 -36 48 C-72 38 -94 18 -94 -8 C-94 -44 -60 -74 0 -74 Z", ground)));
        art.Word(word, 0, 16, 72, letters, Lettering.Bangers, 128);
    }
}
