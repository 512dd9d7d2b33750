using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>What is written on the boards before shops, side by side in one picture: what there is to eat, and what is cheap today.</summary>
static class ChalkBoards
{
    const float Wide = 128, High = 256;

    static readonly (string Text, string Price)[][] boards =
    [
        [("TODAY", ""), ("SOUP", "4"), ("PASTA", "8"), ("CAKE", "3"), ("COFFEE", "2")],
        [("SALE", ""), ("-30%", ""), ("NEW IN", ""), ("FROM 5", ""), ("OPEN!", "")],
    ];

    /// <summary>Where a board's writing begins and ends, from 0 to 1 across the picture.</summary>
    public static (float From, float To) Part(int board) => ((float)board / boards.Length, (board + 1f) / boards.Length);

    public static void Write(SKCanvas canvas)
    {
        const float edge = 9, first = 50, step = 47;
        for (int board = 0; board < boards.Length; board++)
            for (int line = 0; line < boards[board].Length; line++)
            {
                var (text, price) = boards[board][line];
                float left = board * Wide + edge, low = first + line * step, room = Wide - 2 * edge;
                if (line == 0) canvas.DrawLine(left + 4, low + 8, left + room - 4, low + 6, Ink.Pen(SKColors.White, 3));
                using SKFont font = new(Fonts.For(Face.Bold, 'A'), line == 0 ? 44 : 36);
                float wide = font.MeasureText(text + (price == "" ? "" : "  " + price));
                // The board is wider than its half of the picture.
                font.ScaleX = MathF.Min(0.8f, room / wide);
                using var chalk = Ink.Brush(SKColors.White);
                canvas.DrawText(text, price == "" ? left + room / 2 : left, low, price == "" ? SKTextAlign.Center : SKTextAlign.Left, font, chalk);
                canvas.DrawText(price, left + room, low, SKTextAlign.Right, font, chalk);
            }
    }
}
