using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>Boards, tiles, painted walls, and what hangs on them.</summary>
static class RoomPictures
{
    /// <summary>Boards of a floor, each its own shade.</summary>
    public static Pixels Boards(int colour, float wide, float deep) => Plaster.Paint(wide, deep, 90, canvas =>
    {
        Random dice = new(5);
        const float board = 0.16f;
        for (float x = 0; x < wide; x += board)
            for (float y = -dice.NextSingle() * 2; y < deep; y += 2.2f)
            {
                canvas.Fill(Plaster.Shaded(colour, 0.82f + dice.NextSingle() * 0.32f), x, y, board - 0.004f, 2.195f);
                for (int grain = 0; grain < 4; grain++)
                    canvas.Line(x + dice.NextSingle() * board, y, x + dice.NextSingle() * board, y + 2.2f, 0x000000, 0.003f, 0.10f);
            }
        canvas.Mottle(0.5f, 0.05f);
        canvas.Corners(wide, deep, 0.9f, 0.30f);
    });

    public static Pixels Tiles(int colour, int other, float side, float wide, float deep) => Plaster.Paint(wide, deep, 70, canvas =>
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

    /// <summary>A street into the sun, in few colours.</summary>
    public static Pixels Poster(float wide, float high, int sky, int sun, int road) => Plaster.Paint(wide, high, 260, canvas =>
    {
        canvas.Fill(sky);
        canvas.Dot(wide / 2, high * 0.48f, wide * 0.26f, sun);
        using SKPathBuilder hills = new();
        hills.MoveTo(0, high * 0.60f);
        hills.QuadTo(wide * 0.25f, high * 0.42f, wide * 0.5f, high * 0.60f);
        hills.QuadTo(wide * 0.8f, high * 0.40f, wide, high * 0.58f);
        hills.LineTo(wide, high);
        hills.LineTo(0, high);
        using var dark = Ink.Brush(Ink.Rgb(Plaster.Shaded(road, 1.6f)));
        using var land = hills.Detach();
        canvas.DrawPath(land, dark);
        using SKPathBuilder way = new();
        way.MoveTo(wide * 0.48f, high * 0.56f);
        way.LineTo(wide * 0.52f, high * 0.56f);
        way.LineTo(wide * 0.9f, high);
        way.LineTo(wide * 0.1f, high);
        using var tar = Ink.Brush(Ink.Rgb(road));
        using var street = way.Detach();
        canvas.DrawPath(street, tar);
        for (int i = 0; i < 5; i++) canvas.Fill(0xFFF3D8, wide / 2 - 0.004f * (i + 1), high * (0.60f + i * i * 0.022f), 0.008f * (i + 1),
            0.012f * (i + 1));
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
