using System.Numerics;
using Quarv.Engine;
using Raylib_cs;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>What leads the eye to an errand: a ring on the ground with its sign over it, and a pillar of light over a destination.</summary>
static class MissionMarks
{
    const float PillarHigh = 130, OfferHigh = 26;

    static readonly Lazy<Pixels> ring = new(() => Pixels.Paint(256, 256, DrawRing)), pillar = new(() => Pixels.Paint(64, 256, DrawPillar));
    static readonly Dictionary<Icon, Pixels> signs = [];

    /// <summary>A soft light round something small.</summary>
    public static Pixels Shine => field ??= Pixels.Paint(128, 128, canvas =>
    {
        using var light = SKShader.CreateRadialGradient(new(64, 64), 63, [SKColors.White.WithAlpha(190), SKColors.White.WithAlpha(64), SKColors.White.WithAlpha(0)],
            [0, 0.35f, 1], SKShaderTileMode.Clamp);
        canvas.DrawCircle(64, 64, 63, new() { Shader = light });
    });

    /// <summary>A ring with a zone in it, and light over it that one sees from the next corner.</summary>
    public static SceneObject Ring(SceneObject parent, MissionZone zone, Icon icon, Color colour, float radius)
    {
        var place = Zone(parent, zone, icon, colour, radius);
        Light(place, colour with { A = 150 }, 14, 40, OfferHigh);
        return place;
    }

    static SceneObject Zone(SceneObject parent, MissionZone zone, Icon icon, Color colour, float radius)
    {
        var place = parent.AddChild("Ring");
        place.Add(new BoxCollider { Center = new(0, 1, 0), Size = new(radius * 1.7f, 3, radius * 1.7f), Trigger = true });
        place.Add(zone);
        Circle(place, colour, radius);
        AddSign(place, icon, colour);
        return place;
    }

    /// <summary>Floats over a place, and is read from afar.</summary>
    public static void AddSign(SceneObject place, Icon icon, Color colour)
    {
        var sign = place.AddChild("Sign");
        sign.Add(new Sprite { Picture = SignOf(icon), Colour = colour });
        sign.Add(new Sign());
    }

    /// <summary>A ring of light on the ground.</summary>
    public static void Circle(SceneObject place, Color colour, float radius)
    {
        var ground = place.AddChild("Ground");
        ground.Add(new Sprite { Picture = ring.Value, Size = new(2 * radius), Colour = colour, FacesCamera = false });
        ground.Add(new OnSlope { Radius = radius });
        ground.Add(new SpriteEndlessFade());
    }

    /// <summary>A ring with light that one sees over the roofs.</summary>
    public static SceneObject Beacon(SceneObject parent, MissionZone zone, Icon icon, Color colour, float radius)
    {
        var place = Zone(parent, zone, icon, colour, radius);
        Light(place, colour, 22, 70);
        return place;
    }

    /// <summary>A pillar that is gone within the first distance, and whole from the second on.</summary>
    public static void Light(SceneObject parent, Color colour, float arrived, float whole, float high = PillarHigh)
    {
        var light = parent.AddChild("Light");
        light.LocalPosition = new(0, high / 2, 0);
        light.Add(new Sprite { Picture = pillar.Value, Size = new(1, high), Colour = colour });
        light.Add(new Pillar { Arrived = arrived, Whole = whole, Strength = colour.A });
    }

    /// <summary>Lies on the ground as it rises there, or a half of it would be buried.</summary>
    sealed class OnSlope : Component
    {
        /// <summary>Beside the roads the land lies as high as their kerbs.</summary>
        const float Above = RoadSizes.KerbHeight + 0.14f;

        public required float Radius { get; init; }

        protected override void OnEnabled()
        {
            var (middle, turned) = (Object.Parent!.Position, Object.Parent.Rotation);
            Vector3 At(Vector3 aside)
            {
                var place = middle + Vector3.Transform(aside * Radius, turned);
                return WorldMap.Instance?.OnGround(new(place.X, place.Z)) ?? place;
            }
            Vector3 left = At(-Vector3.UnitX), right = At(Vector3.UnitX), back = At(-Vector3.UnitZ), front = At(Vector3.UnitZ);
            Vector3 across = Vector3.Normalize(right - left), up = Vector3.Normalize(Vector3.Cross(front - back, across)), along = Vector3.Cross(across, up);
            // Where a kerb or a hump lies under it, the highest counts.
            float high = new[] { left, right, back, front, At(default) }.Max(point => Vector3.Dot(point - middle, up));
            Matrix4x4 lies = new(across.X, across.Y, across.Z, 0, along.X, along.Y, along.Z, 0, -up.X, -up.Y, -up.Z, 0, 0, 0, 0, 1);
            Object.WorldPose = new(middle + up * (high + Above), Quaternion.CreateFromRotationMatrix(lies), Vector3.One);
        }
    }

    /// <summary>Grows with the way to it, so that one reads it from afar; who has arrived needs little of it. Near by it sinks, or it would lie behind the buttons along the upper edge, and right before the eye it is gone.</summary>
    sealed class Sign : Component
    {
        const float Least = 2.2f, Most = 11, Arrived = 0.7f, Grows = 0.1f, Share = 0.05f, Over = 5.3f, Edge = 0.11f, Lowest = 1.6f, Gone = 5, Whole = 8;

        protected override void OnFrame()
        {
            if (Object.Get<Sprite>() is not { } sign || ThisPlayer.Position is not { } car) return;
            float away = Vector3.Distance(car, Object.Parent!.Position), size = Math.Clamp(away * Share, MathF.Min(Least, Arrived + away * Grows), Most);
            float low = Over;
            if (VHC_SceneManager.Instance?.mainCamera?.Sight is { } sight)
            {
                var (top, depth) = sight.Of(Object.Parent.Position + Vector3.UnitY * (Over + size), 1);
                if (depth > 0 && top.Y < Edge) low = MathF.Max(Over - 2 * depth * MathF.Tan(sight.Fov * MathF.PI / 360) * (Edge - top.Y), Lowest);
                sign.Colour = sign.Colour with { A = (byte)(255 * Math.Clamp((depth - Gone) / (Whole - Gone), 0, 1)) };
            }
            (sign.Size, Object.LocalPosition) = (new(size), new(0, low + size / 2, 0));
        }
    }

    /// <summary>As wide as it has to be to be seen from where the player is, and gone when he has arrived.</summary>
    sealed class Pillar : Component
    {
        const float Share = 0.03f;

        public required float Arrived { get; init; }
        public required float Whole { get; init; }
        public required byte Strength { get; init; }

        protected override void OnFrame()
        {
            if (Object.Get<Sprite>() is not { } light || ThisPlayer.Position is not { } car) return;
            float away = Vector3.Distance(car, Object.Position with { Y = car.Y });
            light.Size = light.Size with { X = Math.Clamp(away * Share, 3, 14) };
            light.Colour = light.Colour with { A = (byte)(Strength * Math.Clamp((away - Arrived) / (Whole - Arrived), 0, 1)) };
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
            [SKColors.White.WithAlpha(36), SKColors.White.WithAlpha(70), SKColors.White.WithAlpha(180), SKColors.White.WithAlpha(0)],
            [0, 0.6f, 0.86f, 1], SKShaderTileMode.Clamp);
        canvas.DrawCircle(128, 128, 126, new() { IsAntialias = true, Shader = shine });
        canvas.DrawCircle(128, 128, 109, Ink.Pen(SKColors.White, 14));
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
            float side = MathF.Abs(x - 31.5f) / 32, core = 0.75f * MathF.Exp(-side * side * 22) + 0.25f * MathF.Exp(-side * side * 5);
            using var fade = SKShader.CreateLinearGradient(new(0, 0), new(0, 256),
                [SKColors.White.WithAlpha(0), SKColors.White.WithAlpha((byte)(190 * core)), SKColors.White.WithAlpha((byte)(250 * core))], [0, 0.6f, 1],
                SKShaderTileMode.Clamp);
            canvas.DrawRect(x, 0, 1, 256, new() { Shader = fade });
        }
    }
}
