using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>What posters show.</summary>
enum Motif { Road, Boat, Palm, Cup, Burger }

/// <summary>Boards, tiles, painted walls, and what hangs on them.</summary>
static class RoomPictures
{
    /// <summary>Boards of a floor, each its own shade.</summary>
    public static Pixels Boards(int colour, float wide, float deep) => Plaster.Paint(wide, deep, 160, canvas =>
    {
        Random dice = new(5);
        const float board = 0.12f;
        for (float x = 0; x < wide; x += board)
            for (float y = -dice.NextSingle() * 2; y < deep; y += 2.2f)
            {
                canvas.Fill(Plaster.Shaded(colour, 0.88f + dice.NextSingle() * 0.20f), x, y, board - 0.004f, 2.195f);
                for (int grain = 0; grain < 4; grain++)
                    canvas.Line(x + dice.NextSingle() * board, y, x + dice.NextSingle() * board, y + 2.2f, 0x000000, 0.003f, 0.10f);
            }
        canvas.Mottle(0.5f, 0.05f);
        canvas.Corners(wide, deep, 0.9f, 0.30f);
    });

    public static Pixels Tiles(int colour, int other, float side, float wide, float deep) => Plaster.Paint(wide, deep, 110, canvas =>
    {
        canvas.Fill(0x6A655E);
        for (int row = 0; row * side < deep; row++)
            for (int column = 0; column * side < wide; column++)
                canvas.Fill((row + column) % 2 == 0 ? colour : other, column * side + 0.004f, row * side + 0.004f, side - 0.008f, side - 0.008f);
        canvas.Mottle(0.4f, 0.05f);
        canvas.Corners(wide, deep, 0.9f, 0.30f);
    });

    /// <summary>Paint over a skirting board, with panels up to the hip.</summary>
    /// <param name="panel">Their colour; the wall's own leaves them out.</param>
    public static Pixels Wall(float wide, float high, int colour, int panel) => Plaster.Paint(wide, high, 80, canvas =>
    {
        canvas.Fill(colour);
        canvas.Mottle(0.9f, 0.05f);
        if (panel != colour)
        {
            const float tall = 1.05f;
            canvas.Fill(panel, 0, high - tall, wide, tall);
            canvas.Fill(Plaster.Shaded(panel, 1.35f), 0, high - tall - 0.05f, wide, 0.05f);
            canvas.Fill(Plaster.Shaded(panel, 0.5f), 0, high - tall, wide, 0.014f);
            int count = (int)(wide / 0.75f);
            for (int i = 0; i < count; i++)
            {
                float x = (i + 0.12f) * wide / count, across = 0.76f * wide / count, y = high - tall + 0.14f, down = tall - 0.40f;
                canvas.Fill(Plaster.Shaded(panel, 0.62f), x, y, across, down);
                canvas.Fill(Plaster.Shaded(panel, 1.25f), x + 0.015f, y + 0.015f, across - 0.015f, down - 0.015f);
                canvas.Fill(Plaster.Shaded(panel, 0.94f), x + 0.015f, y + 0.015f, across - 0.03f, down - 0.03f);
            }
        }
        canvas.Fill(Plaster.Shaded(panel, panel == colour ? 0.75f : 0.7f), 0, high - 0.12f, wide, 0.12f);
        canvas.Corners(wide, high, 0.8f, 0.18f);
    });

    public static Pixels Ceiling(float wide, float deep) => Plaster.Paint(wide, deep, 24, canvas =>
    {
        canvas.Fill(0xFFFFFF);
        canvas.Corners(wide, deep, 1.4f, 0.24f);
    });

    /// <summary>Less light comes to where surfaces meet.</summary>
    static void Corners(this SKCanvas canvas, float wide, float high, float reach, float strength)
    {
        foreach (var (x, y) in ((float, float)[])[(0, 1), (0, -1), (1, 0), (-1, 0)])
        {
            SKPoint edge = new(x < 0 ? wide : 0, y < 0 ? high : 0);
            using var fades = SKShader.CreateLinearGradient(edge, edge + new SKPoint(x * reach, y * reach),
                [SKColors.Black.WithAlpha((byte)(strength * 255)), SKColors.Black.WithAlpha((byte)(strength * 80)), SKColors.Transparent], [0,
                    0.35f, 1],
                SKShaderTileMode.Clamp);
            using SKPaint ink = new() { Shader = fades };
            canvas.DrawRect(0, 0, wide, high, ink);
        }
    }

    /// <summary>Something before a large sun, in few colours.</summary>
    /// <param name="dark">Of what stands before it.</param>
    public static Pixels Poster(float wide, float high, Motif motif, int sky, int sun, int dark) => Plaster.Paint(wide, high, 260, canvas =>
    {
        canvas.Fill(sky);
        // Drawn on a square of a hundred points.
        float side = MathF.Min(wide, high) / 100;
        canvas.Translate(wide / 2, high * 0.55f);
        canvas.Scale(side);
        // White sails before a pale sun would be one white shape.
        if (motif == Motif.Boat) canvas.Dot(27, -36, 11, 0xF4B63C);
        else if (motif != Motif.Burger) canvas.Dot(0, -8, motif == Motif.Cup ? 38 : 27, sun);
        switch (motif)
        {
            case Motif.Road:
                Draw("M-99 8 Q-25 -14 0 8 Q30 -16 99 6 V99 H-99 Z", Plaster.Shaded(dark, 1.6f)); Draw("M-2 4 H2 L46 99 H-46 Z", dark);
                for (int i = 0; i < 5; i++) canvas.Fill(0xFFF3D8, -0.5f * (i + 1), 8 + i * i * 3, i + 1, 1.5f * (i + 1));
                break;
            case Motif.Boat:
                Draw("M-99 22 H99 V99 H-99 Z", dark); canvas.Fill(0x6A4630, -3, -46, 2.4f, 66);
                Draw("M-5 -42 Q-12 -8 -36 14 H-5 Z", 0xFFFAF0); Draw("M2 -36 Q20 -12 26 14 H2 Z", 0xE0603A); Draw("M-38 19 H34 L22 33 H-26 Z", 0xC8402E); canvas.Fill(0xFFFAF0, -35, 22, 66, 2.4f);
                foreach (var (x, y, wide) in ((int, int, int)[])[(-46, 40, 26), (8, 46, 34), (-26, 56, 30), (24, 64, 22)]) canvas.Fill(Plaster.Shaded(dark, 2.4f), x, y, wide, 2);
                break;
            case Motif.Palm:
                Draw("M-99 34 Q0 16 99 34 V99 H-99 Z", dark); Draw("M-4 30 Q6 0 2 -26 L7 -26 Q13 2 6 31 Z", dark);
                foreach (int turn in (int[])[-1, 1])
                    foreach (var (far, low) in ((int, int)[])[(38, 4), (34, -22), (20, -46)])
                        Draw($"M4 -26 Q{4 + turn * far * 0.6f:0} {low - 26} {4 + turn * far} {low} Q{4 + turn * far * 0.5f:0} {low - 14} 4 -22 Z", dark);
                break;
            case Motif.Cup:
                Draw("M-24 -10 H20 Q20 26 4 28 H-8 Q-24 26 -24 -10 Z M20 -6 Q38 -6 34 8 Q30 18 16 18 L17 12 Q28 12 28 6 Q28 0 20 0 Z", dark); Draw("M-32 31 H28 L22 36 H-26 Z", dark);
                Draw("M-12 -16 Q-18 -24 -12 -30 Q-7 -24 -12 -16 Z M4 -16 Q-2 -26 4 -34 Q9 -26 4 -16 Z", dark);
                break;
            case Motif.Burger:
                Draw("M-34 -8 Q-32 -36 0 -36 Q32 -36 34 -8 Z", 0xE09A3E); Draw("M-37 -5 H37 Q32 4 25 -1 Q16 6 8 0 Q0 6 -8 0 Q-16 6 -25 -1 Q-32 4 -37 -5 Z", 0x5FA046);
                canvas.Fill(0x6A3420, -34, 3, 68, 9); canvas.Fill(0xF2C230, -35, 1, 70, 4); Draw("M-34 14 H34 Q33 27 24 27 H-24 Q-33 27 -34 14 Z", 0xE09A3E);
                foreach (var (x, y) in ((int, int)[])[(-16, -22), (0, -28), (15, -21), (-4, -16)]) canvas.Dot(x, y, 2, sun);
                break;
        }

        void Draw(string outline, int colour)
        {
            using var path = SKPath.ParseSvgPathData(outline);
            using var brush = Ink.Brush(Ink.Rgb(colour));
            canvas.DrawPath(path, brush);
        }
    });

    /// <summary>What there is, and what it costs.</summary>
    public static Pixels Menu(float wide, float high, string title, int ground, int ink, params (string Dish,
        string Price)[] rows) => Plaster.Paint(wide, high, 240, canvas =>
    {
        canvas.Fill(ground);
        Write(canvas, title, wide / 2, high * 0.18f, high * 0.14f, ink, SKTextAlign.Center);
        // One reads it from the door.
        float size = high * 0.50f / rows.Length;
        for (int i = 0; i < rows.Length; i++)
        {
            float y = high * (0.38f + i * 0.58f / rows.Length);
            Write(canvas, rows[i].Dish, wide * 0.08f, y, size, 0xF4EFE4, SKTextAlign.Left);
            Write(canvas, rows[i].Price, wide * 0.92f, y, size, ink, SKTextAlign.Right);
        }
    });

    static void Write(SKCanvas canvas, string text, float x, float y, float size, int colour, SKTextAlign align)
    {
        // Letters of less than a point would stand on whole points.
        const float fine = 200;
        using SKFont font = new(Fonts.For(Face.Bold, 'A'), size * fine);
        using var brush = Ink.Brush(Ink.Rgb(colour));
        canvas.Save();
        canvas.Scale(1 / fine);
        canvas.DrawText(text, x * fine, y * fine, align, font, brush);
        canvas.Restore();
    }
}
