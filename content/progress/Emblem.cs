using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>A six-sided medal with a drawing on it.</summary>
static class Emblem
{
    public static Artwork Of(Icon drawing, uint above, uint below) => new((canvas, w, h) =>
    {
        float side = Math.Min(w, h);
        canvas.Translate((w - side) / 2, (h - side) / 2);
        canvas.Scale(side / 100);
        using SKPaint paint = new() { IsAntialias = true };
        Fill(canvas, paint, 49, new(below), new(above));
        Fill(canvas, paint, 44.5f, new(above), new(below));
        paint.Shader = null;
        // Light falls on the upper left half.
        paint.Color = SKColors.White.WithAlpha(34);
        canvas.Save();
        using (SKPathBuilder half = new())
        {
            half.AddPoly([new(0, 0), new(88, 0), new(12, 100), new(0, 100)], close: true);
            using var lit = half.Detach();
            canvas.ClipPath(lit, antialias: true);
        }
        using (var face = Hexagon(44.5f)) canvas.DrawPath(face, paint);
        canvas.Restore();
        canvas.Translate(25, 25);
        drawing.Paint(canvas, 50);
    });

    static void Fill(SKCanvas canvas, SKPaint paint, float radius, SKColor above, SKColor below)
    {
        using var light = SKShader.CreateLinearGradient(new(20, 0), new(80, 100), [above, below], SKShaderTileMode.Clamp);
        using var shape = Hexagon(radius);
        paint.Shader = light;
        canvas.DrawPath(shape, paint);
    }

    static SKPath Hexagon(float radius)
    {
        using SKPathBuilder builder = new();
        builder.AddPoly([.. Enumerable.Range(0, 6)
            .Select(corner => new SKPoint(50 + radius * MathF.Sin(corner * MathF.PI / 3), 50 - radius * MathF.Cos(corner * MathF.PI / 3)))],
            close: true);
        return builder.Detach();
    }
}
