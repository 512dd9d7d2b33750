using SkiaSharp;

namespace Quarv.Content;

public sealed partial class PictureSheet
{
    /// <summary>A skin of glass: thin frames, a dark edge where the next floor lies.</summary>
    void Curtain(int i)
    {
        Box(0, 0, 256, 256, new(62, 84, 98), Kind.Glass);
        float blind = i switch { 1 => 70, 3 => 120, 6 => 40, _ => 0 };
        if (blind > 0) Box(0, 20, 256, blind, new(150, 156, 158), Kind.Behind);
        if (i % 3 == 1) { Box(24, 150, 60, 60, new(72, 70, 66), Kind.Glass); Box(150, 160, 70, 50, new(80, 78, 72), Kind.Glass); }
        Box(0, 216, 256, 40, new(214, 220, 224), Kind.Wall);
        Box(0, 212, 256, 5, new(60, 66, 70));
        foreach (int x in (int[])[0, 126]) Box(x, 0, 5, 256, new(150, 158, 164));
        Box(0, 0, 256, 7, new(0, 0, 0, 80));
    }

    /// <summary>Wide panes behind a loggia, white bands between the floors.</summary>
    void Modern(int i)
    {
        Box(0, 0, 256, 40, new(255, 255, 252), Kind.Wall);
        Box(0, 40, 256, 9, new(0, 0, 0, 95));
        float left = i % 2 == 0 ? 28 : 60, width = i % 4 == 3 ? 120 : 168;
        Window(left, 52, width, 176, i % 4 == 3 ? 2 : 3, 1, i, new(70, 76, 80));
        if (i is 2 or 6) Box(left + width + 8, 52, 34, 176, new(176, 140, 100));
        if (i == 5) { Box(left, 52, width, 52, Accent); for (int x = 0; x < width; x += 16) Box(left + x, 52, 8, 52, new(250, 250, 246)); }
        Box(0, 236, 256, 20, new(238, 236, 230), Kind.Wall);
        Box(0, 232, 256, 4, Shade);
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
