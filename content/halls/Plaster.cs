using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>What walls and floors of the halls are covered with. All is told in metres, from the upper left corner.</summary>
static class Plaster
{
    public const float Wide = 25, High = 5.2f;

    public static Pixels Wall(Action<SKCanvas> paint) => Paint(Wide, High, 82, paint);

    public static Pixels Paint(float wide, float high, float pointsPerMetre, Action<SKCanvas> paint) =>
        Pixels.Paint((int)(wide * pointsPerMetre), (int)(high * pointsPerMetre), canvas =>
        {
            canvas.Scale(pointsPerMetre);
            paint(canvas);
        });

    public static void Fill(this SKCanvas canvas, int colour, float x = 0, float y = 0, float wide = 100, float high = 100)
    {
        using var ink = Ink.Brush(Ink.Rgb(colour));
        canvas.DrawRect(x, y, wide, high, ink);
    }

    /// <summary>Light and dark clouds over all that is there.</summary>
    /// <param name="size">Of a cloud, in metres.</param>
    public static void Mottle(this SKCanvas canvas, float size, float strength, int seed = 1, float stretched = 1)
    {
        foreach (var (shade, mode) in ((SKColor, SKBlendMode)[])[(SKColors.Black, SKBlendMode.SrcOver), (SKColors.White, SKBlendMode.SoftLight)])
        {
            // The first colour of the noise becomes the cover.
            float[] cover = [0, 0, 0, 0, shade.Red / 255f, 0, 0, 0, 0, shade.Green / 255f, 0, 0, 0, 0, shade.Blue / 255f, strength * 3, 0, 0, 0,
                -strength * 1.2f];
            using var noise = SKShader.CreatePerlinNoiseFractalNoise(1 / size / stretched, 1 / size, 4, seed + shade.Red);
            using SKPaint ink = new() { Shader = noise, ColorFilter = SKColorFilter.CreateColorMatrix(cover), BlendMode = mode };
            canvas.DrawPaint(ink);
        }
    }

    public static void Line(this SKCanvas canvas, float x, float y, float toX, float toY, int colour, float width, float cover = 1)
    {
        using var pen = Ink.Pen(Ink.Rgb(colour).WithAlpha((byte)(cover * 255)), width);
        canvas.DrawLine(x, y, toX, toY, pen);
    }

    public static void Dot(this SKCanvas canvas, float x, float y, float radius, int colour, float cover = 1)
    {
        using var ink = Ink.Brush(Ink.Rgb(colour).WithAlpha((byte)(cover * 255)));
        canvas.DrawCircle(x, y, radius, ink);
    }

    /// <summary>Poured between boards: joints, and the holes of what held them.</summary>
    public static void Concrete(this SKCanvas canvas, int colour)
    {
        canvas.Fill(colour);
        canvas.Mottle(2.6f, 0.12f);
        canvas.Mottle(0.2f, 0.07f, 5);
        const float board = 2.5f, row = 1.3f;
        for (float x = board; x < Wide; x += board)
        {
            canvas.Line(x, 0, x, High, 0x000000, 0.018f, 0.5f);
            canvas.Line(x + 0.016f, 0, x + 0.016f, High, 0xFFFFFF, 0.008f, 0.14f);
        }
        for (float y = row; y < High; y += row)
        {
            canvas.Line(0, y, Wide, y, 0x000000, 0.018f, 0.5f);
            canvas.Line(0, y + 0.016f, Wide, y + 0.016f, 0xFFFFFF, 0.008f, 0.14f);
        }
        for (float x = 0; x < Wide; x += board)
            for (float y = 0; y < High; y += row)
                foreach (float off in (float[])[0.45f, board - 0.45f])
                    canvas.Dot(x + off, y + row / 2, 0.02f, 0x000000, 0.35f);
    }

    public static void Bricks(this SKCanvas canvas, int colour, int joint, float wide = 0.25f, float high = 0.083f)
    {
        canvas.Fill(joint);
        Random dice = new(3);
        for (int row = 0; row * high < High; row++)
            for (float x = row % 2 * -wide / 2; x < Wide; x += wide)
                canvas.Fill(Shaded(colour, 0.78f + dice.NextSingle() * 0.4f), x + 0.006f, row * high + 0.006f, wide - 0.012f, high - 0.012f);
        canvas.Mottle(0.12f, 0.08f, 6);
    }

    public static int Shaded(int colour, float share)
    {
        int One(int shift) => Math.Clamp((int)((colour >> shift & 255) * share), 0, 255) << shift;
        return One(16) | One(8) | One(0);
    }
}
