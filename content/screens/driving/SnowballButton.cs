using Quarv.Engine;
using SkiaSharp;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Throws a snowball. It is there while snow lies.</summary>
static class SnowballButton
{
    const float Rests = 0.7f;

    public static Widget Create() => Live(() => WinterSeasonController.Instance is { Lies: true }, snow =>
    {
        if (!snow) return Gap();
        double thrown = double.MinValue;
        return HudButton(Icons.Snow).Named("Snowball").Hinted("Throw a snowball")
            .Always(button => button.Interactable = Clock.Time - thrown > Rests).Does(() =>
            {
                thrown = Clock.Time;
                if (ThisPlayer.Car?.Object is not { } car) return;
                if (Rooms.Inside) car.Get<CarVoice>()?.SendSnowball();
                else DestroySnow.Throw(car);
            });
    });
}

/// <summary>Snow that has hit the player's glass, and slides off.</summary>
sealed class SnowOnGlass : Widget
{
    const float Wide = 1280, High = 720, Fades = 1.8f;

    readonly SnowEffectController controller = new();
    readonly Widget snow;
    double hit;

    public SnowOnGlass()
    {
        snow = Painting("snow on glass", Wide, High, Paint).With(new Shown(() => hit = Clock.Time)).Hidden()
            .Always(splat => splat.Opacity = Math.Clamp((Fades - (float)(Clock.Time - hit)) * 1.2f, 0, 1));
        this.With(controller);
        Contains(snow);
    }

    protected override void OnCreated() => controller.SnowEffect = snow.Object;

    static void Paint(SKCanvas canvas, int w, int h)
    {
        Random dice = new(5);
        Splat(canvas, dice, new(w * 0.36f, h * 0.34f), h * 0.18f);
        Splat(canvas, dice, new(w * 0.63f, h * 0.24f), h * 0.085f);
        Splat(canvas, dice, new(w * 0.57f, h * 0.5f), h * 0.05f);
    }

    /// <summary>A flat heap of wet grains, thick in its middle and so thin at its edge that one sees through, and the crumbs that flew from it.</summary>
    static void Splat(SKCanvas canvas, Random dice, SKPoint middle, float size)
    {
        const int Grains = 2600;
        using SKPaint snow = new() { IsAntialias = true };
        SKPoint At(float turn, float away) => new(middle.X + size * away * MathF.Cos(turn), middle.Y + size * away * MathF.Sin(turn));
        float first = dice.NextSingle() * 6, second = dice.NextSingle() * 6, third = dice.NextSingle() * 6;
        // Lumps in it take light above and are blue in their own shade.
        float High(SKPoint p)
        {
            float x = p.X / size, y = p.Y / size;
            // Straight rows of them would show as stripes.
            return MathF.Sin(9 * x + first + 1.6f * MathF.Sin(5 * y + third)) * MathF.Sin(8 * y + second + 1.6f * MathF.Sin(6 * x + first));
        }
        for (int i = 0; i < Grains; i++)
        {
            float inwards = i / (float)Grains, turn = dice.NextSingle() * MathF.Tau,
                reach = 0.80f + 0.13f * MathF.Sin(3 * turn + first) + 0.08f * MathF.Sin(7 * turn + second) + 0.06f * MathF.Sin(12 * turn + third),
                away = reach * MathF.Sqrt(dice.NextSingle()) * (1.12f - 0.3f * inwards), round = size * (0.018f + 0.045f * dice.NextSingle() * dice.NextSingle() + 0.02f * inwards);
            var at = At(turn, away);
            float light = Math.Clamp(0.62f + 0.9f * (High(at) - High(new(at.X, at.Y - 0.06f * size))) + 0.12f * dice.NextSingle(), 0, 1), thick = Math.Clamp(1.5f * (reach * 1.05f - away) / reach, 0.1f, 1);
            snow.Color = new((byte)(182 + 72 * light), (byte)(202 + 52 * light), (byte)(228 + 27 * light), (byte)(40 + 150 * thick));
            canvas.DrawCircle(at, round, snow);
        }
        for (int i = 0; i < 70; i++)
        {
            float away = 0.85f + 1.3f * dice.NextSingle() * dice.NextSingle();
            snow.Color = new(240, 246, 252, (byte)(110 + 110 * dice.NextSingle()));
            canvas.DrawCircle(At(dice.NextSingle() * MathF.Tau, away), size * (0.006f + 0.020f * dice.NextSingle()) * (2.3f - away), snow);
        }
    }

    sealed class Shown(Action call) : Component
    {
        protected override void OnEnabled() => call();
    }
}
