using Quarv.Engine;
using Raylib_cs;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>The looks that the main menu can put on.</summary>
static class Seasons
{
    public static readonly Artwork Web = new(DrawWeb);

    public static MenuTypeInfos Looks() => new()
    {
        menuInfos = new()
        {
            [MenuTypeEnum.normal] = new(),
            [MenuTypeEnum.hunderedyears] = Look(0x8E1230, 0x3A0A1E, Colours.Gold, DrawStars),
            [MenuTypeEnum.hallowen] = Look(0xA8480E, 0x38124E, Colours.Hex(0xFFA13D), DrawBats),
        },
    };

    static MenuTypeInfo Look(int light, int dark, Color words, Action<SKCanvas, float, float> pattern)
    {
        var (ground, pill) = (Ground(light, dark, 0.155f, pattern), Ground(light, dark, 0.5f, pattern));
        return new()
        {
            onlineBg = ground, regionPanelBg = ground, profileBackground = pill, bottomSidesFirst = ground,
            bottomSidesSecond = ground, careerImage = ground,
            storeButtonSp = pill, storeColor = words, passMenuButton = pill, passMenuColor = words,
        };
    }

    /// <summary>The corner is a part of the height.</summary>
    static Artwork Ground(int light, int dark, float corner, Action<SKCanvas, float, float> pattern) => new((canvas, w, h) =>
    {
        canvas.ClipRoundRect(new SKRoundRect(new SKRect(0, 0, w, h), h * corner), antialias: true);
        using var brush = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, 0), new(w, h),
            [new SKColor((uint)light).WithAlpha(150), new SKColor((uint)dark).WithAlpha(170)], SKShaderTileMode.Clamp) };
        canvas.DrawRect(0, 0, w, h, brush);
        pattern(canvas, w, h);
    });

    static void DrawStars(SKCanvas canvas, float w, float h) =>
        Scatter(canvas, w, h, "M0 -5L1.4 -1.8 4.8 -1.5 2.2 .7 3 4 0 2.2 -3 4 -2.2 .7 -4.8 -1.5 -1.4 -1.8z", new(0xFF, 0xC5, 0x45, 60));

    static void DrawBats(SKCanvas canvas, float w, float h) =>
        Scatter(canvas, w, h, "M-8 -2C-5 -4 -3 -3 -2 -1L-1.4 -3 0 -1.6 1.4 -3 2 -1C3 -3 5 -4 8 -2 6 -1 6 1 5 2 4 1 3 1 2 2L0 4 -2 2C-3 1 -4 1 -5 2 -6 1 -6 -1 -8 -2z", new(10, 6, 20, 110));

    static void Scatter(SKCanvas canvas, float w, float h, string shape, SKColor colour)
    {
        var dice = new Random(7);
        using var path = SKPath.ParseSvgPathData(shape);
        using var brush = new SKPaint { Color = colour, IsAntialias = true };
        for (int i = 0; i < 9; i++)
        {
            canvas.Save();
            canvas.Translate(w * dice.NextSingle(), h * dice.NextSingle());
            canvas.RotateDegrees(dice.Next(-25, 25));
            canvas.Scale(h / 100 * (0.8f + dice.NextSingle() * 1.6f));
            canvas.DrawPath(path, brush);
            canvas.Restore();
        }
    }

    static void DrawWeb(SKCanvas canvas, int w, int h)
    {
        using var thread = new SKPaint { Color = SKColors.White.WithAlpha(90), Style = SKPaintStyle.Stroke,
            StrokeWidth = MathF.Max(1, h / 220f), IsAntialias = true };
        const int Rays = 7, Rings = 6;
        SKPoint At(int ray, float part)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI / 2 * ray / (Rays - 1));
            return new(w - cos * w * part, sin * h * part);
        }
        for (int ray = 0; ray < Rays; ray++) canvas.DrawLine(new(w, 0), At(ray, 0.97f), thread);
        for (int ring = 1; ring <= Rings; ring++)
            for (int ray = 0; ray + 1 < Rays; ray++)
            {
                float part = ring / (Rings + 0.5f);
                var (from, to) = (At(ray, part), At(ray + 1, part));
                // Threads sag towards the corner.
                var (x, y) = ((from.X + to.X) / 2, (from.Y + to.Y) / 2);
                using var path = SKPath.ParseSvgPathData($"M{from.X} {from.Y}Q{x + (w - x) * 0.14f} {y * 0.86f} {to.X} {to.Y}");
                canvas.DrawPath(path, thread);
            }
    }
}
