using SkiaSharp;
using static Quarv.Content.Plaster;

namespace Quarv.Content;

/// <summary>The surfaces that walls are made of. All is told in metres.</summary>
static class Designs
{
    /// <summary>One colour, worked by hand.</summary>
    public static Action<SKCanvas> Smooth(int colour, int foot = -1) => canvas =>
    {
        canvas.Fill(colour);
        canvas.Mottle(3.2f, 0.09f);
        canvas.Mottle(0.5f, 0.05f, 3);
        if (foot < 0) return;
        canvas.Fill(foot, 0, High - 1.1f, Wide, 1.1f);
        canvas.Fill(Shaded(foot, 1.6f), 0, High - 1.14f, Wide, 0.04f);
    };

    public static Action<SKCanvas> Brick(int colour, int joint) => canvas => canvas.Bricks(colour, joint);

    public static Action<SKCanvas> Planks(int colour, float wide, bool upright) => canvas =>
    {
        canvas.Fill(Shaded(colour, 0.3f));
        Random dice = new(5);
        float along = upright ? High : 3.1f, across = upright ? Wide : High;
        for (float at = 0; at < across; at += wide)
            for (float from = upright ? 0 : -dice.NextSingle() * 3; from < (upright ? High : Wide); from += along)
            {
                int tone = Shaded(colour, 0.82f + dice.NextSingle() * 0.34f);
                if (upright) canvas.Fill(tone, at, 0, wide - 0.012f, High);
                else canvas.Fill(tone, from, at, along - 0.012f, wide - 0.012f);
            }
        // Grain runs along the boards.
        canvas.Save();
        if (!upright) canvas.Mottle(0.018f, 0.12f, 4, 40);
        else
        {
            canvas.Translate(0, High);
            canvas.RotateDegrees(-90);
            canvas.Mottle(0.018f, 0.12f, 4, 40);
        }
        canvas.Restore();
    };

    public static Action<SKCanvas> Tiles(int colour, int joint, float wide, float high, float offset = 0, int second = -1) => canvas =>
    {
        canvas.Fill(joint);
        Random dice = new(8);
        int row = 0;
        for (float y = 0; y < High; y += high, row++)
            for (float x = -(row % 2) * offset * wide; x < Wide; x += wide)
            {
                bool other = second >= 0 && ((int)MathF.Round(x / wide) + row) % 2 == 0;
                canvas.Fill(Shaded(other ? second : colour, 0.93f + dice.NextSingle() * 0.12f), x + 0.006f, y + 0.006f, wide - 0.012f,
                    high - 0.012f);
                canvas.Line(x + 0.02f, y + 0.02f, x + wide - 0.02f, y + 0.02f, 0xFFFFFF, 0.01f, 0.25f);
            }
    };

    /// <summary>Sheets of metal with their rivets.</summary>
    public static Action<SKCanvas> Steel(int colour, float wide, bool waves = false) => canvas =>
    {
        canvas.Fill(colour);
        if (waves)
            for (float x = 0; x < Wide; x += 0.16f)
            {
                canvas.Line(x, 0, x, High, 0x000000, 0.06f, 0.35f);
                canvas.Line(x + 0.07f, 0, x + 0.07f, High, 0xFFFFFF, 0.03f, 0.25f);
            }
        else canvas.Mottle(0.012f, 0.10f, 6, 60);
        for (float x = 0; x < Wide; x += wide)
        {
            canvas.Line(x, 0, x, High, 0x000000, 0.02f, 0.7f);
            for (float y = 0.2f; y < High; y += 0.42f)
                foreach (float off in (float[])[0.07f, wide - 0.07f])
                {
                    canvas.Dot(x + off, y, 0.022f, 0x000000, 0.5f);
                    canvas.Dot(x + off - 0.005f, y - 0.005f, 0.013f, 0xFFFFFF, 0.5f);
                }
        }
    };

    /// <summary>Lines that run round the room over a smooth ground.</summary>
    public static Action<SKCanvas> Bands(int ground, params (float Top, float High, int Colour)[] bands) => canvas =>
    {
        canvas.Fill(ground);
        foreach (var (top, high, colour) in bands) canvas.Fill(colour, 0, top, Wide, high);
        canvas.Mottle(2.4f, 0.06f, 2);
    };

    /// <summary>Two colours by turns.</summary>
    public static Action<SKCanvas> Checks(int ground, int colour, float top, int rows, float side) => canvas =>
    {
        canvas.Fill(ground);
        for (int row = 0; row < rows; row++)
            for (int i = 0; i * side < Wide; i++)
                canvas.Fill((i + row) % 2 == 0 ? colour : 0xF2F2EE, i * side, top + row * side, side, side);
        canvas.Mottle(2.4f, 0.06f, 2);
    };

    /// <summary>Hills before each other, from the farthest on.</summary>
    public static Action<SKCanvas> Hills(int above, int below, int sun, params int[] hills) => canvas =>
    {
        Sky(canvas, above, below);
        if (sun >= 0)
        {
            canvas.Dot(8.2f, 2.3f, 1.25f, sun);
            canvas.Dot(20.6f, 2.3f, 1.25f, sun);
        }
        for (int i = 0; i < hills.Length; i++)
        {
            using var ink = Ink.Brush(Ink.Rgb(hills[i]));
            using SKPathBuilder line = new();
            line.MoveTo(0, High);
            float high = 2.2f + i * 2.4f / hills.Length;
            // Whole waves round the wall, so that two walls meet.
            for (float x = 0; x <= Wide + 0.1f; x += 0.1f)
            {
                float turn = x / Wide * MathF.Tau;
                line.LineTo(x, high + 0.42f * MathF.Sin(turn * (3 + i) + i * 2) + 0.16f * MathF.Sin(turn * (7 + 2 * i) + i));
            }
            line.LineTo(Wide, High);
            canvas.DrawPath(line.Detach(), ink);
        }
    };

    public static Action<SKCanvas> Skyline(int above, int below, int houses, int windows) => canvas =>
    {
        Sky(canvas, above, below);
        Random dice = new(21);
        for (int row = 0; row < 3; row++)
            for (float x = 0; x < Wide - 0.3f;)
            {
                float wide = MathF.Min(0.5f + dice.NextSingle() * 0.9f, Wide - x), high = 0.9f + dice.NextSingle() * (2.9f - row * 0.7f);
                canvas.Fill(Shaded(houses, 1.7f - row * 0.4f), x, High - high, wide, high);
                for (float y = High - high + 0.12f; y < High; y += 0.16f)
                    for (float at = x + 0.08f; at < x + wide - 0.1f; at += 0.13f)
                        if (dice.NextSingle() < 0.32f) canvas.Fill(windows, at, y, 0.06f, 0.08f);
                x += wide;
            }
    };

    static void Sky(SKCanvas canvas, int above, int below)
    {
        using var sky = Ink.Brush(SKColors.White);
        sky.Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, High), [Ink.Rgb(above), Ink.Rgb(below)], SKShaderTileMode.Clamp);
        canvas.DrawPaint(sky);
    }

    /// <summary>Lines of light on black that run to the horizon.</summary>
    public static Action<SKCanvas> Grid(int above, int below, int lines) => canvas =>
    {
        Hills(above, below, 0xFFB45A)(canvas);
        const float horizon = 3.1f;
        canvas.Fill(0x0A0618, 0, horizon, Wide, High);
        for (int i = 0; i < 9; i++) canvas.Line(0, horizon + i * i * 0.033f, Wide, horizon + i * i * 0.033f, lines, 0.03f);
        for (float x = -Wide; x < 2 * Wide; x += 0.9f) canvas.Line(Wide / 2 + (x - Wide / 2) * 0.45f, horizon, x, High, lines, 0.03f);
    };

    /// <summary>The same drawing again and again, each a little turned.</summary>
    public static Action<SKCanvas> Scattered(Action<SKCanvas> ground, float apart, Action<SKCanvas, int> draw) => canvas =>
    {
        ground(canvas);
        Random dice = new(31);
        int count = 0;
        for (float y = apart / 2; y < High; y += apart)
            for (float x = apart / 2 + count % 2 * apart / 2; x < Wide; x += apart)
            {
                canvas.Save();
                canvas.Translate(x + (dice.NextSingle() - 0.5f) * apart * 0.5f, y + (dice.NextSingle() - 0.5f) * apart * 0.5f);
                canvas.RotateDegrees(dice.Next(360));
                draw(canvas, count++);
                canvas.Restore();
            }
    };

    public static void Shape(this SKCanvas canvas, int colour, params SKPoint[] corners)
    {
        using var ink = Ink.Brush(Ink.Rgb(colour));
        using SKPathBuilder path = new();
        path.AddPoly(corners);
        canvas.DrawPath(path.Detach(), ink);
    }
}
