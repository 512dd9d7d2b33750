using System.Numerics;
using Quarv.Engine;
using Raylib_cs;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>What leads the eye to an errand: a ring on the ground with its sign over it, and a pillar of light over a destination.</summary>
static class MissionMarks
{
    const float Above = 0.14f, SignHeight = 6.4f, SignSize = 2.2f, PillarHigh = 130;

    static readonly Lazy<Pixels> ring = new(() => Pixels.Paint(256, 256, DrawRing)), pillar = new(() => Pixels.Paint(64, 256, DrawPillar));
    static readonly Dictionary<Icon, Pixels> signs = [];

    /// <summary>A soft light round something small.</summary>
    public static Pixels Shine => field ??= Pixels.Paint(128, 128, canvas =>
    {
        using var light = SKShader.CreateRadialGradient(new(64, 64), 63, [SKColors.White.WithAlpha(110), SKColors.White.WithAlpha(34), SKColors.White.WithAlpha(0)],
            [0, 0.35f, 1], SKShaderTileMode.Clamp);
        canvas.DrawCircle(64, 64, 63, new() { Shader = light });
    });

    /// <summary>A ring with a zone in it.</summary>
    public static SceneObject Ring(SceneObject parent, MissionZone zone, Icon icon, Color colour, float radius)
    {
        var place = parent.AddChild("Ring");
        place.Add(new BoxCollider { Center = new(0, 1, 0), Size = new(radius * 1.7f, 3, radius * 1.7f), Trigger = true });
        place.Add(zone);
        var ground = place.AddChild("Ground");
        ground.LocalPose = new(new(0, Above, 0), Euler.ToRotation(new(90, 0, 0)), Vector3.One);
        ground.Add(new Sprite { Picture = ring.Value, Size = new(2 * radius), Colour = colour, FacesCamera = false });
        var sign = place.AddChild("Sign");
        sign.LocalPosition = new(0, SignHeight, 0);
        sign.Add(new Sprite { Picture = SignOf(icon), Size = new(SignSize), Colour = colour });
        return place;
    }

    /// <summary>The same with light that one sees over the roofs.</summary>
    public static SceneObject Beacon(SceneObject parent, MissionZone zone, Icon icon, Color colour, float radius)
    {
        var place = Ring(parent, zone, icon, colour, radius);
        var light = place.AddChild("Light");
        light.LocalPosition = new(0, PillarHigh / 2, 0);
        light.Add(new Sprite { Picture = pillar.Value, Size = new(1, PillarHigh), Colour = colour });
        light.Add(new Pillar());
        return place;
    }

    /// <summary>As wide as it has to be to be seen from where the player is, and gone when he has arrived.</summary>
    sealed class Pillar : Component
    {
        const float Arrived = 22, Whole = 70, Share = 0.03f;

        protected override void OnFrame()
        {
            if (Object.Get<Sprite>() is not { } light || ThisPlayer.Position is not { } car) return;
            float away = Vector3.Distance(car, Object.Position with { Y = car.Y });
            light.Size = light.Size with { X = Math.Clamp(away * Share, 3, 14) };
            light.Colour = light.Colour with { A = (byte)(255 * Math.Clamp((away - Arrived) / (Whole - Arrived), 0, 1)) };
        }
    }

    static Pixels SignOf(Icon icon)
    {
        if (signs.TryGetValue(icon, out var known)) return known;
        return signs[icon] = Pixels.Paint(128, 128, canvas =>
        {
            // The sprite's colour lies over it, so the icon is cut out dark.
            canvas.DrawCircle(64, 64, 60, Ink.Brush(SKColors.White));
            canvas.DrawCircle(64, 64, 53, Ink.Pen(Ink.Rgb(0x1A2238), 3));
            using var ink = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(Ink.Rgb(0x10182C), SKBlendMode.SrcIn) };
            canvas.SaveLayer(ink);
            canvas.Translate(28, 28);
            icon.Paint(canvas, 72);
            canvas.Restore();
        });
    }

    static void DrawRing(SKCanvas canvas)
    {
        using var shine = SKShader.CreateRadialGradient(new(128, 128), 126,
            [SKColors.White.WithAlpha(20), SKColors.White.WithAlpha(46), SKColors.White.WithAlpha(150), SKColors.White.WithAlpha(0)],
            [0, 0.6f, 0.86f, 1], SKShaderTileMode.Clamp);
        canvas.DrawCircle(128, 128, 126, new() { IsAntialias = true, Shader = shine });
        canvas.DrawCircle(128, 128, 109, Ink.Pen(SKColors.White, 9));
        for (int i = 0; i < 4; i++)
        {
            canvas.DrawPath(SKPath.ParseSvgPathData("M108 44l20 20 20-20"), Ink.Pen(SKColors.White.WithAlpha(220), 9));
            canvas.RotateDegrees(90, 128, 128);
        }
    }

    static void DrawPillar(SKCanvas canvas)
    {
        for (int x = 0; x < 64; x++)
        {
            float side = MathF.Abs(x - 31.5f) / 32, core = 0.75f * MathF.Exp(-side * side * 40) + 0.25f * MathF.Exp(-side * side * 5);
            using var fade = SKShader.CreateLinearGradient(new(0, 0), new(0, 256),
                [SKColors.White.WithAlpha(0), SKColors.White.WithAlpha((byte)(190 * core)), SKColors.White.WithAlpha((byte)(250 * core))], [0, 0.6f, 1],
                SKShaderTileMode.Clamp);
            canvas.DrawRect(x, 0, 1, 256, new() { Shader = fade });
        }
    }
}
