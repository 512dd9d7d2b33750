using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A snowball, and the white patch that it leaves for a while.</summary>
static class Snowballs
{
    const float Sticks = 12;

    static readonly Quaternion flat = Euler.ToRotation(new(90, 0, 0));
    static readonly Facing snow = Facing.Plain(0xF4F8FC, 0.1f);
    static readonly Lazy<Shape> ball = new(() => Prop.ShapeOf(pen => SeasonThings.Ball(pen, default, 0.07f, snow, 8, 6))),
        patch = new(() => Prop.ShapeOf(DrawPatch));

    public static void Fill() => Assets.Add("Blueprints/Snowball", place =>
    {
        place.Add(new Visible { Shape = ball.Value, To = 120 });
        place.Add(new DestroySnow { Bursts = Burst });
    });

    static void Burst(Hit hit)
    {
        Pose on = new(hit.Point, Euler.Along(hit.Normal), Vector3.One);
        SceneObject splash = new("Snow") { WorldPose = on };
        foreach (var particles in (Particles[])[
            new() { Look = ParticleLook.Flake, Emitting = false, Life = 0.8f, Speed = 3.4f, Spread = 70, SizeFrom = 0.07f, SizeTo = 0.03f,
                Gravity = 9 },
            new() { Look = ParticleLook.Dust, Colour = Colours.Hex(0xF4F8FC, 0.5f), Emitting = false, Life = 0.7f, Speed = 1.4f, Spread = 60,
                SizeFrom = 0.12f, SizeTo = 0.7f, Gravity = 1 }])
        {
            splash.AddChild("Bits").Add(particles);
            particles.Burst(particles.Look == ParticleLook.Flake ? 26 : 5);
        }
        Sound.Play(Assets.Load<Clip>("Sounds/place/snowball"), bus: Sound.Mixer.Effects);
        // It rides along on a car.
        var rest = hit.Collider.Object.AddChild("Snow");
        rest.WorldPose = on with { Rotation = on.Rotation * flat };
        rest.Add(new Visible { Shape = patch.Value, To = 60 });
        splash.Add(new Melting { rest = rest });
    }

    static void DrawPatch(PropPen pen)
    {
        for (int i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            SeasonThings.Ball(pen, new(0.045f * MathF.Sqrt(i) * cos, 0, 0.045f * MathF.Sqrt(i) * sin), 0.075f - 0.006f * i, snow, 8, 4, 0.35f);
        }
    }

    sealed class Melting : Component
    {
        public SceneObject? rest { get => field.Live(); set; }

        protected override void OnStarted() => After(Sticks, Object.Destroy);
        protected override void OnDestroyed() => rest?.Destroy();
    }
}
