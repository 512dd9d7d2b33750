using Quarv.Engine;
using SkiaSharp;
using static Quarv.Engine.Build;

namespace Quarv.Stages;

/// <summary>Shows widgets over soft lights, as they stand over a blurred world.</summary>
abstract class ThemeStage : Stage
{
    protected abstract Screen Show();

    public override void Open() => new SceneObject("Canvas").Put(new Canvas(0,
        Painting("soft lights", 10, 10, Lights),
        new Blurred { Snapshot = new() },
        Show()));

    static void Lights(SKCanvas canvas, int w, int h)
    {
        using var brush = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, h), [new(0x15, 0x22, 0x4A), new(0x0B, 0x10, 0x22)],
            SKShaderTileMode.Clamp) };
        canvas.DrawRect(0, 0, w, h, brush);
        foreach (var (x, y, size, colour) in new[] {
            (0.2f, 0.3f, 0.5f, 0x2E6BFF), (0.62f, 0.65f, 0.45f, 0xFF2F6E), (0.9f, 0.2f, 0.35f, 0x21B8C7), (0.42f, 0.95f, 0.3f, 0xFFB347) })
        {
            var light = new SKColor((uint)colour);
            brush.Shader = SKShader.CreateRadialGradient(new(w * x, h * y), w * size, [light.WithAlpha(150), light.WithAlpha(0)],
                SKShaderTileMode.Clamp);
            canvas.DrawRect(0, 0, w, h, brush);
        }
    }
}
