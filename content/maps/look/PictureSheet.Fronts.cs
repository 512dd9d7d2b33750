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
