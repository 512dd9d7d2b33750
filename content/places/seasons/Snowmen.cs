using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Snowmen in far corners, until the player runs into them.</summary>
sealed class Snowmen : CityPlace
{
    const float Reach = 1.3f, Seen = 130;

    static readonly Lazy<Shape> iceCart = new(() => Prop.ShapeOf(pen => MarketThings.DrawIceCart(pen, Facing.Plain(0xD9483A))));

    public override ModeType[] Modes => FreeRides;

    public override void Build(SceneObject root, WorldMap map)
    {
        foreach (int number in FindCarController.HiddenIn(root.Scene.Name))
        {
            if (map.Place("Snowman", $"{number}") is not { } place) continue;
            var snowman = root.AddChild($"Snowman {number}");
            snowman.WorldPose = map.PoseOf(place);
            snowman.Add(new Visible { Shape = SnowmanForge.Shape(number), Shadow = SnowmanForge.Shape(number), To = Seen });
            AddIceCart(root, snowman);
            snowman.Add(new SphereCollider { Center = new(0, 1, 0), Radius = Reach, Trigger = true });
            snowman.Add(new FindCarController { snowID = number, Found = count => Celebrate(snowman.Position, count) });
        }
    }

    /// <summary>In summer he is its owner's idea of an advertisement.</summary>
    static void AddIceCart(SceneObject root, SceneObject snowman)
    {
        var cart = root.AddChild("Ice cart");
        cart.WorldPose = new(snowman.Position - 2.3f * snowman.Right - 0.3f * snowman.Forward, snowman.Rotation * Euler.ToRotation(new(0, 20, 0)), Vector3.One);
        cart.Add(new Visible { Shape = iceCart.Value, Shadow = iceCart.Value, To = Seen });
        cart.Add(new BoxCollider { Center = new(0, 0.6f, 0), Size = new(0.9f, 1.2f, 1.5f) });
    }

    static void Celebrate(Vector3 place, int count)
    {
        SceneObject burst = new("Snow") { Position = place + Vector3.UnitY };
        burst.Rotation = Euler.ToRotation(new(-90, 0, 0));
        foreach (var particles in (Particles[])[
            new() { Look = ParticleLook.Flake, Emitting = false, Life = 1.6f, Speed = 7, Spread = 80, SizeFrom = 0.22f, SizeTo = 0.06f,
                Gravity = 8, Box = new(0.4f, 0.4f, 0.8f) },
            new() { Look = ParticleLook.Dust, Colour = Colours.Hex(0xF4F8FC, 0.6f), Emitting = false, Life = 1.5f, Speed = 2.5f, Spread = 80,
                SizeFrom = 0.5f, SizeTo = 2.6f, Box = new(0.4f, 0.4f, 0.6f) }])
        {
            burst.AddChild("Bits").Add(particles);
            particles.Burst(particles.Look == ParticleLook.Flake ? 120 : 14);
        }
        burst.Add(new SoundSource()).After(3, burst.Destroy);
        Sound.Play(Assets.Load<Clip>("Sounds/place/snowball"), bus: Sound.Mixer.Effects);
        Sound.Play(Assets.Load<Clip>("Sounds/mission/reward"));
        bool all = count == FindCarController.Count;
        Scenes.Find<Toasts>()?.Show(Icons.Snow, all ? "All snowmen found" : "Snowman found",
            all ? (Phrase)"The snowmobile waits in the garage" : $"{count} of {FindCarController.Count}. Whoever finds all gets a snowmobile");
    }
}
