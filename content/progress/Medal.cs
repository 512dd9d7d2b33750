using Quarv.Engine;
using SkiaSharp;
using static Quarv.Content.Ink;

namespace Quarv.Content;

/// <summary>None for what is not reached yet.</summary>
enum Metal { None, Bronze, Silver, Gold }

/// <summary>A drawing in metal on a dark wheel.</summary>
static class Medal
{
    const int Bolts = 10;

    public static Artwork Of(Icon sign, Metal metal) => new((canvas, w, h) =>
    {
        float side = Math.Min(w, h);
        canvas.Translate((w - side) / 2, (h - side) / 2);
        canvas.Scale(side / 100);
        var (dark, base_, light) = metal switch
        {
            Metal.Gold => (Rgb(0x8A5A12), Rgb(0xF0B93C), Rgb(0xFFF0BE)),
            Metal.Silver => (Rgb(0x5C6880), Rgb(0xB9C5D8), Rgb(0xFFFFFF)),
            Metal.Bronze => (Rgb(0x6A3418), Rgb(0xC9824A), Rgb(0xFFDDBB)),
            _ => (Rgb(0x232A3A), Rgb(0x3C4558), Rgb(0x566077)),
        };
        using SKPaint ink = new() { IsAntialias = true };
        // A turned ring mirrors a light from two sides.
        using (var ring = SKShader.CreateSweepGradient(new(50, 50), [base_, light, base_, dark, base_, light, base_, dark, base_], null))
        {
            ink.Shader = ring;
            canvas.DrawCircle(50, 50, 49, ink);
        }
        using (var face = SKShader.CreateRadialGradient(new(38, 30), 62, [Rgb(metal == Metal.None ? 0x1B2130 : 0x2A3450), Rgb(0x0A0E1A)], SKShaderTileMode.Clamp))
        {
            ink.Shader = face;
            canvas.DrawCircle(50, 50, 42.5f, ink);
        }
        ink.Shader = null;
        for (int i = 0; i < Bolts; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / Bolts);
            ink.Color = dark.WithAlpha(170);
            canvas.DrawCircle(50 + sin * 45.8f, 50 - cos * 45.8f, 1.5f, ink);
        }
        Sign(canvas, sign, 1.4f, SKColors.Black.WithAlpha(190), SKColors.Black.WithAlpha(190));
        Sign(canvas, sign, -0.7f, light, light);
        Sign(canvas, sign, 0, light, metal == Metal.None ? base_ : Mix(base_, dark, 0.35f));
    });

    static void Sign(SKCanvas canvas, Icon sign, float lower, SKColor above, SKColor below)
    {
        canvas.Save();
        canvas.Translate(0, lower);
        canvas.SaveLayer();
        canvas.Save();
        canvas.Translate(25, 25);
        sign.Paint(canvas, 50);
        canvas.Restore();
        using var shine = SKShader.CreateLinearGradient(new(30, 24), new(66, 78), [above, below], SKShaderTileMode.Clamp);
        using SKPaint metal = new() { Shader = shine, BlendMode = SKBlendMode.SrcIn };
        canvas.DrawRect(0, 0, 100, 100, metal);
        canvas.Restore();
        canvas.Restore();
    }
}
