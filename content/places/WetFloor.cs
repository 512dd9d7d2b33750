using Quarv.Engine;
using Raylib_cs;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>Water runs over the floor of a car wash while it washes; afterwards it dries.</summary>
sealed class WetFloor(CarWashController wash) : Component
{
    const float Spreads = 0.45f, Dries = 0.05f, Width = 5.9f, Length = 9.4f;

    static readonly Lazy<Pixels> puddles = new(() => Pixels.Paint(128, 204, Paint).CutOut());

    readonly Imprint film = new() { Size = new(Width, 0.6f, Length), Coat = 1, Enabled = false };
    readonly MirrorFloor mirror = new() { IsFilm = true, Blur = 0.3f, Enabled = false };
    float wet;

    protected override void OnCreated()
    {
        Object.Add(film);
        Object.Add(mirror);
    }

    protected override void OnFrame()
    {
        bool runs = wash.waterEffect.isActiveSelf;
        if (!runs && wet == 0) return;
        wet = Math.Clamp(wet + Clock.Delta * (runs ? Spreads : -Dries), 0, 1);
        film.Picture ??= puddles.Value;
        film.Colour = new(255, 255, 255, (int)(255 * wet));
        film.Enabled = wet > 0;
        // Drawing it all once more is worth it only for whoever stands in it.
        mirror.Enabled = wet > 0 && wash.canvas.Object.Active;
        mirror.Strength = 0.8f * wet;
    }

    /// <summary>Deep in the middle, where the drain is, with tongues that run out to the walls.</summary>
    static void Paint(SKCanvas canvas)
    {
        var dice = new Random(3);
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5);
        using SKPaint water = new() { Color = new(0x1C, 0x20, 0x24, 0xC8), IsAntialias = true, MaskFilter = soft };
        canvas.DrawRoundRect(22, 26, 84, 152, 30, 40, water);
        for (int i = 0; i < 26; i++)
        {
            float turn = 2.4f * i, wide = 7 + 11 * dice.NextSingle();
            canvas.DrawOval(64 + 40 * MathF.Cos(turn), 102 + 74 * MathF.Sin(turn), wide, wide * (0.8f + 0.7f * dice.NextSingle()), water);
        }
    }
}
