using SkiaSharp;

namespace Quarv.Content;

public sealed partial class PictureSheet
{
    /// <summary>A skin of glass. Its bars and plates are worked out where it is drawn.</summary>
    void Curtain(int i)
    {
        Box(0, 0, 256, 256, new(40, 54, 64), Kind.Glass);
        // Few blinds, and only a little lighter than the glass.
        if (i == 1) Box(0, 8, 256, 60, new(84, 92, 98), Kind.Behind);
    }

    /// <summary>Wide panes behind a loggia, white bands between the floors.</summary>
    void Modern(int i)
    {
        Box(0, 0, 256, 40, new(255, 255, 252), Kind.Wall);
        Box(0, 40, 256, 9, new(0, 0, 0, 95));
        float left = i % 2 == 0 ? 28 : 60, width = i % 4 == 3 ? 120 : 168;
        Window(left, 52, width, 176, i % 4 == 3 ? 2 : 3, 1, i, new(70, 76, 80));
        if (i is 2 or 6) SlidingShutter(left + width + 8);
        if (i == 5) Sunblind(left, 50, width);
        Box(0, 236, 256, 20, new(238, 236, 230), Kind.Wall);
        Box(0, 232, 256, 4, Shade);
    }

    /// <summary>Wooden slats in a frame, pushed aside from the window.</summary>
    void SlidingShutter(float x)
    {
        Box(x + 3, 56, 34, 176, Shade);
        Box(x, 52, 34, 176, new(150, 114, 78));
        for (float y = 60; y < 220; y += 10) { Box(x + 5, y, 24, 6, new(184, 148, 108)); Box(x + 5, y + 6, 24, 4, new(104, 76, 50)); }
    }

    /// <summary>
    /// Cloth that slants out over a window, with a hem of scallops in its own shade. The pale stripes end before its edges: on a pale wall those of the
    /// second colour alone would be left, as loose bars.
    /// </summary>
    void Sunblind(float x, float top, float width)
    {
        const int stripes = 9;
        const float high = 56, hem = 12, wider = 9;
        SKColor dark = new(204, 0, 204), darkHem = new(140, 0, 140), pale = new(216, 146, 216), paleHem = new(160, 102, 160);
        float fold = top + high, from = x - wider, wide = (width + 2 * wider) / stripes, narrow = width / stripes;
        Box(x, fold, width, hem + 20, new(0, 0, 0, 100));
        for (int k = 0; k < stripes; k++)
        {
            float low = from + k * wide, up = x + k * narrow;
            Shape(k % 2 == 0 ? dark : pale, new(up, top), new(up + narrow, top), new(low + wide, fold), new(low, fold));
            Shape(k % 2 == 0 ? darkHem : paleHem, [new(low, fold), .. Enumerable.Range(0, 9).Select(part => MathF.PI * part / 8).Select(turn =>
                new SKPoint(low + wide / 2 * (1 + MathF.Cos(turn)), fold + hem * (0.5f + 0.6f * MathF.Sin(turn))))]);
            Box(low, fold, wide, hem / 2, k % 2 == 0 ? darkHem : paleHem);
        }
        Box(x - 3, top - 2, width + 6, 7, DarkAccent);
        Box(from, fold - 1, width + 2 * wider, 3, DarkAccent);
    }

    /// <summary>Slate with a dormer.</summary>
    void Mansard(int i)
    {
        for (int y = 0; y < 256; y += 16)
            for (int x = y / 16 % 2 * -12; x < 256; x += 24)
            {
                byte tone = (byte)(224 + (x * 7 + y * 5 + i * 31) % 32);
                Box(x, y, 24, 16, new(tone, tone, tone), Kind.Wall);
                Box(x, y, 24, 2, new(0, 0, 0, 70)); Box(x, y, 1.5f, 16, new(0, 0, 0, 60));
            }
        Box(66, 40, 124, 206, new(238, 234, 224));
        Box(56, 30, 144, 16, new(246, 243, 234)); Box(56, 46, 144, 8, new(0, 0, 0, 90));
        Window(82, 62, 92, 172, 2, 3, i, new(236, 232, 222));
    }
}
