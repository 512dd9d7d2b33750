using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>Spreads on the water and is gone with the splash that has made it.</summary>
sealed class Foam : Component
{
    const float Lasts = 3, From = 4, To = 13;

    public static Pixels Picture => field ??= Pixels.Paint(256, 256, canvas =>
    {
        var dice = new Random(6);
        for (int i = 0; i < 900; i++)
        {
            float turn = dice.NextSingle() * MathF.Tau, far = 112 * MathF.Pow(dice.NextSingle(), i % 3 == 0 ? 0.7f : 0.16f), size = 2 + 7 * dice.NextSingle() * (1 - far / 150);
            canvas.DrawCircle(128 + far * MathF.Sin(turn), 128 + far * MathF.Cos(turn), size, Ink.Brush(SKColors.White.WithAlpha((byte)(30 + dice.Next(90)))));
        }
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
