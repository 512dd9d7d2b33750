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
        using var snow = new SKPaint { IsAntialias = true };
        for (int i = 0; i < 150; i++)
        {
            float away = MathF.Pow(dice.NextSingle(), 1.6f), turn = dice.NextSingle() * MathF.Tau;
            SKPoint at = new(w * 0.46f + away * w * 0.42f * MathF.Cos(turn), h * 0.42f + away * h * 0.5f * MathF.Sin(turn));
            float size = h * (0.012f + 0.11f * MathF.Pow(1 - away, 2)) * (0.6f + dice.NextSingle() * 0.8f);
            snow.Shader = SKShader.CreateRadialGradient(at, size, [new(246, 250, 255, 225), new(232, 240, 250, 190), new(226, 236, 248, 0)],
                [0, 0.82f, 1], SKShaderTileMode.Clamp);
            canvas.DrawCircle(at, size, snow);
        }
    }

    sealed class Shown(Action call) : Component
    {
        protected override void OnEnabled() => call();
    }
}
