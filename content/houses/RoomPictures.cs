using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>Boards, tiles, and what one sees from the windows.</summary>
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
    });

    public static Pixels Tiles(int colour, int other, float side, float wide, float deep) => Plaster.Paint(wide, deep, 70, canvas =>
    {
        canvas.Fill(0x6A655E);
        for (int row = 0; row * side < deep; row++)
            for (int column = 0; column * side < wide; column++)
                canvas.Fill((row + column) % 2 == 0 ? colour : other, column * side + 0.004f, row * side + 0.004f, side - 0.008f, side - 0.008f);
        canvas.Mottle(0.4f, 0.05f);
    });

    /// <summary>The city over the roofs, with the sea behind it.</summary>
    public static Pixels City(float wide, float high, bool night) => Plaster.Paint(wide, high, 190, canvas =>
    {
        Random dice = new((int)(wide * 10));
        using (var sky = SKShader.CreateLinearGradient(new(0, 0), new(0, high * 0.75f), night ? [Ink.Rgb(0x050A1C), Ink.Rgb(0x1B2950)]
            : [Ink.Rgb(0x3E83C8), Ink.Rgb(0xD8ECF5)], SKShaderTileMode.Clamp))
            canvas.DrawRect(0, 0, wide, high, new() { Shader = sky });
        if (night)
            for (int i = 0; i < 50; i++) canvas.Dot(dice.NextSingle() * wide, dice.NextSingle() * high * 0.4f, 0.004f, 0xFFFFFF, 0.8f);
        else
            for (int i = 0; i < 9; i++)
                for (int part = 0; part < 5; part++)
                    canvas.Dot((i * 0.37f + part * 0.09f) % wide, 0.14f * high + i % 3 * 0.12f * high, 0.05f + part % 3 * 0.02f, 0xFFFFFF, 0.55f);
        canvas.Fill(night ? 0x0B1530 : 0x2E7FA8, 0, high * 0.58f, wide, high);
        for (int row = 0; row < 4; row++)
            for (float x = -0.1f; x < wide;)
            {
                float broad = 0.10f + dice.NextSingle() * 0.18f, top = high * (0.44f + row * 0.11f) - dice.NextSingle() * high * 0.16f;
                int wall = night ? Plaster.Shaded(0x28304C, 1 - row * 0.16f)
                    : Plaster.Shaded(new[] { 0xE2C4A0, 0xD9A98A, 0xE8DCC8, 0xC98F76, 0xB8C4CC }[dice.Next(5)], 1.05f - row * 0.07f);
                canvas.Fill(wall, x, top, broad, high);
                canvas.Fill(night ? 0x1A1F33 : 0xA8553C, x - 0.008f, top, broad + 0.016f, 0.022f);
                for (float w = x + 0.018f; w < x + broad - 0.02f; w += 0.034f)
                    for (float y = top + 0.045f; y < high; y += 0.052f)
                        canvas.Fill(night ? dice.Next(3) == 0 ? 0xFFC870 : 0x1C2540 : 0x5D7588, w, y, 0.016f, 0.026f);
                x += broad + 0.008f;
            }
    });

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
        for (int i = 0; i < rows.Length; i++)
        {
            float y = high * (0.36f + i * 0.58f / rows.Length);
            Write(canvas, rows[i].Dish, wide * 0.08f, y, high * 0.085f, 0xF4EFE4, SKTextAlign.Left);
            Write(canvas, rows[i].Price, wide * 0.92f, y, high * 0.085f, ink, SKTextAlign.Right);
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
