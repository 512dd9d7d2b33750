namespace Quarv.Content;

public sealed partial class PictureSheet
{
    /// <summary>Bricks, and a tall window that is pushed up to open it.</summary>
    void Loft(int i)
    {
        Bricks(i);
        bool wide = i is 3 or 6;
        float left = wide ? 46 : 72, width = wide ? 164 : 112;
        Box(left - 12, 34, width + 24, 22, new(226, 218, 204)); Box(left - 12, 56, width + 24, 5, Shade);
        Window(left, 58, width, 148, wide ? 3 : 1, 2, i, new(70, 62, 56));
        Box(left, 130, width, 9, new(84, 74, 66));
        Box(left - 10, 206, width + 20, 13, new(226, 218, 204)); Box(left - 10, 219, width + 20, 6, Shade);
        // Whoever lives here has bought himself some cool air, or flowers.
        if (i == 5) { Box(left + 20, 166, 72, 42, new(206, 204, 196)); for (float y = 172; y < 204; y += 6) Box(left + 26, y, 44, 3, new(120, 120, 116)); }
        if (i == 1) WindowBox(left + 2, 208, width - 4, 8);
    }

    /// <summary>No brick has quite the colour of the next.</summary>
    void Bricks(int i)
    {
        var dice = new Random(i + 77);
        for (int y = 0; y < 256; y += 8)
        {
            for (int x = y / 8 % 2 * -10; x < 256; x += 20)
                if (dice.Next(3) is var tone and > 0) Box(x, y, 20, 8, tone == 1 ? new(0, 0, 0, (byte)dice.Next(30)) : new(255, 240, 220, (byte)dice.Next(26)));
            Box(0, y, 256, 1.6f, new(236, 226, 210, 70));
        }
    }

    /// <summary>Piers that run up the whole house, and between them one dark line of windows over the other.</summary>
    void Deco(int i)
    {
        Box(0, 0, 256, 256, new(250, 248, 242), Kind.Wall);
        foreach (int x in (int[])[14, 226]) Box(x, 0, 3, 256, new(0, 0, 0, 40));
        Box(44, 0, 168, 256, new(92, 82, 72));
        Box(44, 0, 11, 256, new(30, 26, 24)); Box(44, 0, 3, 256, new(0, 0, 0, 120));
        Window(58, 12, 140, 168, 2, 2, i, new(74, 68, 62));
        // Beaten metal below each window.
        Box(58, 186, 140, 64, new(98, 92, 84));
        for (int k = 0; k < 3; k++) { Box(66 + k * 44, 194, 36, 48, new(116, 109, 99)); Box(66 + k * 44, 194, 36, 4, new(60, 56, 52)); }
        Box(58, 182, 140, 5, new(40, 36, 32)); Box(58, 248, 140, 8, new(64, 56, 48));
        Box(212, 0, 9, 256, new(214, 208, 198), Kind.Wall);
    }
}
