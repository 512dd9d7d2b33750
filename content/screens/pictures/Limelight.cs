using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>A dark stage on which three lamps meet: behind what was won.</summary>
static class Limelight
{
    public static readonly Artwork Stage = new((canvas, w, h) =>
    {
        float floor = h * 0.575f;
        using var night = SKShader.CreateRadialGradient(new(w / 2f, h * 0.42f), w * 0.62f, [Ink.Rgb(0x27314F), Ink.Rgb(0x10162A), Ink.Rgb(0x070A14)], [0, 0.55f, 1], SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, w, h, new() { Shader = night, IsDither = true });
        using var ground = SKShader.CreateLinearGradient(new(0, floor - h * 0.1f), new(0, h), [SKColors.Black.WithAlpha(0), SKColors.Black.WithAlpha(90), SKColors.Black.WithAlpha(150)], [0, 0.25f, 1], SKShaderTileMode.Clamp);
        canvas.DrawRect(0, floor - h * 0.1f, w, h, new() { Shader = ground, IsDither = true });
        for (int i = -1; i <= 1; i++) Beam(canvas, new(w * (0.5f + 0.31f * i), -h * 0.04f), new(w * (0.5f + 0.035f * i), floor), h);
        // Where they meet on the floor.
        canvas.Save();
        canvas.Translate(w / 2f, floor);
        canvas.Scale(1, 0.2f);
        using var pool = SKShader.CreateRadialGradient(new(0, 0), w * 0.4f, [Ink.Rgb(0xFFF3DC).WithAlpha(120), Ink.Rgb(0xCFDCFF).WithAlpha(46), SKColors.White.WithAlpha(0)], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        canvas.DrawCircle(0, 0, w * 0.4f, new() { Shader = pool, IsDither = true, BlendMode = SKBlendMode.Plus });
        canvas.Restore();
    }) { IsLarge = true };

    /// <summary>Soft at its sides, and fainter the farther it has come.</summary>
    static void Beam(SKCanvas canvas, SKPoint lamp, SKPoint to, int h)
    {
        foreach (var (wide, strength) in ((float, byte)[])[(1, 26), (0.72f, 26), (0.42f, 30)])
        {
            using SKPathBuilder cone = new();
            cone.AddPoly([new(lamp.X - h * 0.03f * wide, lamp.Y), new(lamp.X + h * 0.03f * wide, lamp.Y), new(to.X + h * 0.44f * wide, to.Y + h * 0.1f), new(to.X - h * 0.44f * wide, to.Y + h * 0.1f)], true);
            using var path = cone.Detach();
            using var fades = SKShader.CreateLinearGradient(lamp, new(to.X, to.Y + h * 0.06f), [Ink.Rgb(0xF3F6FF).WithAlpha((byte)(strength * 2.4f)), Ink.Rgb(0xE8EEFF).WithAlpha(strength), SKColors.White.WithAlpha(0)], [0, 0.45f, 1], SKShaderTileMode.Clamp);
            using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, h * 0.022f);
            canvas.DrawPath(path, new() { IsAntialias = true, IsDither = true, Shader = fades, MaskFilter = soft, BlendMode = SKBlendMode.Plus });
        }
        using var shine = SKShader.CreateRadialGradient(lamp, h * 0.2f, [SKColors.White.WithAlpha(200), SKColors.White.WithAlpha(40), SKColors.White.WithAlpha(0)], [0, 0.35f, 1], SKShaderTileMode.Clamp);
        canvas.DrawCircle(lamp, h * 0.2f, new() { Shader = shine, IsDither = true, BlendMode = SKBlendMode.Plus });
    }
}
