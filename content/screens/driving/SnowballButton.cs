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

    /// <summary>A ragged lump, thin at its edge, and the crumbs that flew from it.</summary>
    static void Splat(SKCanvas canvas, Random dice, SKPoint middle, float size)
    {
        const int Points = 90;
        using SKPathBuilder lump = new();
        using SKPaint shade = new() { IsAntialias = true, Color = new(120, 140, 170, 110) }, snow = new() { IsAntialias = true };
        SKPoint At(float turn, float away) => new(middle.X + size * away * MathF.Cos(turn), middle.Y + size * away * MathF.Sin(turn));
        float first = dice.NextSingle() * 6, second = dice.NextSingle() * 6, third = dice.NextSingle() * 6;
        for (int i = 0; i < Points; i++)
        {
            float turn = i * MathF.Tau / Points;
            float reach = 0.78f + 0.13f * MathF.Sin(3 * turn + first) + 0.09f * MathF.Sin(7 * turn + second) + 0.06f * MathF.Sin(13 * turn + third)
                + 0.05f * dice.NextSingle();
            if (i == 0) lump.MoveTo(At(turn, reach));
            else lump.LineTo(At(turn, reach));
        }
        lump.Close();
        snow.Shader = SKShader.CreateRadialGradient(middle, size * 1.3f, [new(250, 252, 255, 250), new(236, 243, 251, 235), new(222, 233, 246, 150)],
            [0, 0.5f, 1], SKShaderTileMode.Clamp);
        using (var round = SKPathEffect.CreateCorner(size * 0.05f))
        using (var path = lump.Detach())
        {
            shade.PathEffect = snow.PathEffect = round;
            canvas.Save();
            canvas.Translate(size * 0.02f, size * 0.04f);
            canvas.DrawPath(path, shade);
            canvas.Restore();
            canvas.DrawPath(path, snow);
        }
        shade.PathEffect = snow.PathEffect = null;
        // Clods, each with light on top.
        for (int i = 0; i < 26; i++)
        {
            float round = size * (0.07f + 0.13f * dice.NextSingle());
            var at = At(dice.NextSingle() * MathF.Tau, 0.56f * MathF.Sqrt(dice.NextSingle()));
            shade.Shader = SKShader.CreateRadialGradient(new(at.X - round * 0.2f, at.Y - round * 0.4f), round * 1.3f,
                [new(255, 255, 255, 230), new(232, 240, 250, 150), new(165, 185, 212, 0)], [0, 0.5f, 1], SKShaderTileMode.Clamp);
            canvas.DrawCircle(at.X + round * 0.1f, at.Y + round * 0.15f, round, shade);
        }
        for (int i = 0; i < 34; i++)
        {
            float away = 1 + 1.1f * dice.NextSingle();
            canvas.DrawCircle(At(dice.NextSingle() * MathF.Tau, away), size * (0.012f + 0.05f * dice.NextSingle()) * (2.4f - away), snow);
        }
    }

    sealed class Shown(Action call) : Component
    {
        protected override void OnEnabled() => call();
    }
}
