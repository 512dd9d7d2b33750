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
            case 2: Masonry(5); break;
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
            case 5: Tiles(5, 8, 3, 44, 44, true); break;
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
        CarPictures.ParkedPlate(colour, number, Cell, high);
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

    /// <summary>Hewn stones of all lengths in thin mortar: light falls on their upper edges, and no face is quite even.</summary>
    void Masonry(int rows)
    {
        const int each = 3;
        const float mortar = 1.6f;
        var dice = new Random(rows);
        float high = Cell / (float)rows;
        Box(0, 0, Cell, Cell, new(150, 147, 142), Kind.Wall);
        for (int row = 0; row < rows; row++)
        {
            float from = Cell * (row % 2 * 0.5f + 0.3f * dice.NextSingle()) / each;
            float[] joints = [.. Enumerable.Range(0, each).Select(i => from + Cell * (i + 0.36f * dice.NextSingle()) / each)];
            for (int i = 0; i < each; i++)
            {
                float left = joints[i] + mortar, width = (i + 1 < each ? joints[i + 1] : joints[0] + Cell) - left, top = row * high + mortar,
                    tall = high - mortar;
                byte tone = (byte)(216 + dice.Next(38));
                // What leaves on the right comes in on the left.
                int grain = dice.Next();
                Stone(left, top, width, tall, tone, grain);
                if (left + width > Cell) Stone(left - Cell, top, width, tall, tone, grain);
            }
        }
    }

    void Stone(float x, float y, float width, float height, byte tone, int grain)
    {
        Box(x, y, width, height, new(tone, tone, tone), Kind.Wall);
        var dice = new Random(grain);
        for (int i = 0; i < 60; i++)
        {
            float wide = 3 + 22 * dice.NextSingle(), high = 1.5f + 9 * dice.NextSingle();
            byte strong = (byte)dice.Next(3, 11);
            Box(x + (width - wide) * dice.NextSingle(), y + (height - high) * dice.NextSingle(), wide, high,
                dice.Next(2) == 0 ? new(0, 0, 0, strong) : new(255, 255, 255, strong));
        }
        Box(x, y, width, 2, new(255, 255, 255, 90)); Box(x, y + 2, 1.5f, height - 2, new(255, 255, 255, 45));
        Box(x, y + height - 3.5f, width, 3.5f, new(0, 0, 0, 56)); Box(x + width - 2, y, 2, height, new(0, 0, 0, 40));
    }
}
