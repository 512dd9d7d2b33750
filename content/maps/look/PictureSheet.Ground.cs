using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

public sealed partial class PictureSheet
{
    void Ground(int i)
    {
        switch (i)
        {
            case 0: Tiles(4, 4, 3, 30, 10); break;
            case 1: Tiles(3, 3, 2, 24, 20); Box(0, 0, 256, 14, new(200, 170, 140, 110)); Box(0, 0, 14, 256, new(200, 170, 140, 110)); break;
            case 2: Tiles(2, 5, 5, 60, 22, true); break;
            case 3:
                for (int y = 0; y < 256; y += 32)
                    for (int x = 0; x < 256; x += 21)
                    {
                        byte tone = (byte)(222 + (x * 7 + y * 13) % 33);
                        Box(x, y, 22, 32, new(tone, tone, tone), Kind.Wall);
                        Box(x, y, 6, 32, new(0, 0, 0, 90)); Box(x + 12, y, 5, 32, new(255, 255, 255, 40)); Box(x, y + 26, 22, 6, new(0, 0, 0, 80));
                    }
                break;
            case 4: Box(0, 0, 256, 3, new(0, 0, 0, 40)); Box(0, 0, 3, 256, new(0, 0, 0, 40)); break;
            case 5: Tiles(5, 8, 5, 50, 44, true); break;
            case BrickCell: Bricks(3); break;
            case PlateCell: for (int k = 0; k < Plates; k++) Plate(k); break;
        }
    }

    /// <summary>Bare walls of brick; three metres each way.</summary>
    public const int BrickCell = 6;

    /// <summary>The cell of this row that holds number plates, one below the other.</summary>
    public const int PlateCell = 7, Plates = 8;

    void Plate(int number)
    {
        const float high = Cell / Plates;
        Box(0, number * high, Cell, high, SKColors.White);
        colour.Save();
        colour.Translate(0, number * high);
        CarPictures.Plate(colour, number, Cell, high);
        colour.Restore();
    }

    void Tiles(int across, int down, int joint, byte dark, int range, bool shifted = false)
    {
        var dice = new Random(across * 7 + down);
        float w = 256f / across, h = 256f / down;
        for (int y = 0; y < down; y++)
            for (int x = -1; x < across; x++)
            {
                byte tone = (byte)(250 - dice.Next(range));
                float left = x * w + (shifted && y % 2 == 1 ? w / 2 : 0);
                Box(left, y * h, w, h, new(tone, tone, tone), Kind.Wall);
                Box(left, y * h, w, joint, new(0, 0, 0, (byte)(dark * 2))); Box(left, y * h, joint, h, new(0, 0, 0, (byte)(dark * 2)));
            }
    }
}
