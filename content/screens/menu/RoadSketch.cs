using Quarv.Engine;
using SkiaSharp;
using static Quarv.Content.Ink;

namespace Quarv.Content;

/// <summary>Draws roads and what stands on them from above, in a low evening sun, on a ground of two tones.</summary>
sealed partial class RoadSketch
{
    public const float Width = 134;

    const float Beyond = 80;

    static readonly SKColor asphalt = Rgb(0x232A3F), white = SKColors.White, accent = Rgb(0xFF2F6E), red = Rgb(0xE5243B), night = Rgb(0x101628);

    readonly SKCanvas canvas;
    readonly SKColor light, dark;

    public RoadSketch(SKCanvas canvas, int light, int dark)
    {
        (this.canvas, this.light, this.dark) = (canvas, Rgb(light), Rgb(dark));
        using var ground = Brush(white);
        ground.Shader = SKShader.CreateLinearGradient(new(0, 0), new(Width * 0.6f, 100), [this.light, this.dark], SKShaderTileMode.Clamp);
        canvas.DrawRect(-Beyond, 0, Width + 2 * Beyond, 100, ground);
    }

    RoadSketch(SKCanvas canvas) => this.canvas = canvas;

    /// <summary>Parts of its width that one car alone and its light are long and wide.</summary>
    public const float AloneLength = 0.4f, AloneHeight = 0.35f;

    /// <summary>One car over nothing, its nose to the right, for pictures in which it moves.</summary>
    public static Artwork CarAlone(int paint) => Artwork.Shared(("car from above", paint), (canvas, w, h) =>
    {
        canvas.Translate(w / 2f, h / 2f);
        new RoadSketch(canvas).CarBody(w * AloneLength, paint);
    });

    public void Road(string path, float width, bool dashes = true)
    {
        Line(path, width + 2.4f, white.WithAlpha(46));
        Line(path, width, asphalt);
        if (dashes) Line(path, 0.9f, white.WithAlpha(190), 5, 5);
    }

    public void Kerb(string path, float width)
    {
        Line(path, width, white);
        Line(path, width, red, 7, 7);
    }

    public void Route(string path) => Line(path, 3, accent);

    public void Arrow(string path)
    {
        Line(path, 2.4f, white.WithAlpha(210), 4, 3.4f);
        Fill("M103 52L109 41L115 52z", white.WithAlpha(230));
    }

    public void Trees(int count, int seed)
    {
        var dice = new Random(seed);
        for (int i = 0; i < count; i++)
        {
            var (x, y, r) = (dice.NextSingle() * Width, dice.NextSingle() * 100, 2.5f + dice.NextSingle() * 4);
            Dot(x + r * 0.5f, y + r * 0.6f, r, SKColors.Black.WithAlpha(60));
            Dot(x, y, r, Mix(light, Rgb(0x2F8F6B), 0.45f));
            Dot(x - r * 0.25f, y - r * 0.25f, r * 0.55f, Mix(light, Rgb(0x7FD09A), 0.45f));
        }
    }

    public void Blocks()
    {
        var dice = new Random(4);
        for (int x = -64; x < Width + Beyond; x += 25)
            for (int y = -14; y < 100; y += 25)
            {
                Box(x + 5.5f, y + 6, 15, 15, 1.5f, SKColors.Black.WithAlpha(70));
                Box(x + 3, y + 3, 15, 15, 1.5f, Mix(light, dice.Next(2) == 0 ? white : dark, 0.12f + dice.NextSingle() * 0.25f));
            }
    }

    /// <summary>Four houses around a yard with a tree.</summary>
    public void Quarter(float x, float y, float side, int seed)
    {
        var dice = new Random(seed);
        float half = side / 2;
        Dot(x + half + 0.8f, y + half + 1, 3, SKColors.Black.WithAlpha(60));
        Dot(x + half, y + half, 3, Mix(light, Rgb(0x2F8F6B), 0.5f));
        for (int i = 0; i < 4; i++)
        {
            var (left, top, wide, deep) = (x + i % 2 * half + 1, y + i / 2 * half + 1, half - 2 - dice.NextSingle() * 4, half - 2 - dice.NextSingle() * 4);
            Box(left + 1.6f, top + 2, wide, deep, 1, SKColors.Black.WithAlpha(70));
            Box(left, top, wide, deep, 1, Mix(light, dice.Next(2) == 0 ? white : dark, 0.12f + dice.NextSingle() * 0.3f));
            Box(left + 1.6f, top + 1.6f, wide - 3.2f, deep - 3.2f, 0.6f, white.WithAlpha(26));
        }
    }

    public void Zone(float x, float y, float radius)
    {
        Dot(x, y, radius, asphalt.WithAlpha(210));
        using var line = Pen(accent, 2.2f);
        canvas.DrawCircle(x, y, radius, line);
        using var next = Pen(white.WithAlpha(150), 0.9f);
        next.PathEffect = SKPathEffect.CreateDash([3, 3], 0);
        canvas.DrawCircle(x + 4, y - 3, radius * 0.5f, next);
    }

    public void Roundabout(float x, float y)
    {
        Dot(x, y, 31.2f, white.WithAlpha(46));
        Dot(x, y, 30, asphalt);
        Dot(x, y, 14, white.WithAlpha(170));
        Dot(x, y, 13, Mix(light, Rgb(0x2F8F6B), 0.45f));
    }

    public void Field(float middle)
    {
        Box(middle - 62, 10, 124, 80, 12, asphalt.WithAlpha(215));
        using var line = Pen(white.WithAlpha(170), 1.2f);
        canvas.DrawRoundRect(middle - 58, 14, 116, 72, 9, 9, line);
        canvas.DrawLine(middle, 14, middle, 86, line);
        canvas.DrawCircle(middle, 50, 13, line);
    }

    public void Chequers(float x, float y, float height)
    {
        for (int row = 0; row < height / 4.5f; row++)
            for (int column = row % 2; column < 3; column += 2)
                Box(x + column * 4.5f, y + row * 4.5f, 4.5f, 4.5f, 0, white.WithAlpha(235));
    }

    public void StopLine(float x, float y, float length) => Box(x, y, 2, length, 0, white.WithAlpha(220));

    public void Bay(float x, float y, bool free)
    {
        Box(x, y, 22, 36, 0, free ? accent.WithAlpha(120) : asphalt.WithAlpha(190));
        Box(x - 0.5f, y, 1.1f, 36, 0, white.WithAlpha(200));
        Box(x + 21.5f, y, 1.1f, 36, 0, white.WithAlpha(200));
    }
}
