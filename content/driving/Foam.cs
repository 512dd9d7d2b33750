using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>Spreads on the water and is gone with the splash that has made it.</summary>
sealed class Foam : Component
{
    const float Lasts = 3, From = 4, To = 13;

    /// <summary>Lace with holes, thickest near its rim.</summary>
    public static Pixels Picture => field ??= Pixels.Paint(256, 256, canvas =>
    {
        SKRect all = new(-64, -64, 320, 320);
        using var lace = SKColorFilter.CreateColorMatrix([0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, -3.6f, 0, 0, 0, 1.25f]);
        for (int i = 0; i < 2; i++)
        {
            using var noise = SKShader.CreatePerlinNoiseTurbulence(0.03f + 0.02f * i, 0.03f + 0.02f * i, 3, 6 + i);
            using SKPaint threads = new() { Shader = noise, ColorFilter = lace };
            canvas.Save();
            canvas.RotateDegrees(27 + 40 * i, 128, 128);
            canvas.DrawRect(all, threads);
            canvas.Restore();
        }
        using var round = SKShader.CreateRadialGradient(new(128, 128), 126, [SKColors.White.WithAlpha(90), SKColors.White.WithAlpha(150), SKColors.White, SKColors.Empty],
            [0, 0.5f, 0.78f, 1], SKShaderTileMode.Clamp);
        using SKPaint rim = new() { Shader = round, BlendMode = SKBlendMode.DstIn };
        canvas.DrawRect(all, rim);
    });

    float age;

    protected override void OnFrame()
    {
        age += Clock.Delta;
        float part = MathF.Min(age / Lasts, 1);
        var foam = Object.Get<Sprite>()!;
        (foam.Size, foam.Colour) = (new(float.Lerp(From, To, Ease.Out(part))), Colours.Hex(0xE6E4E2, 0.9f * (1 - part * part)));
    }
}
