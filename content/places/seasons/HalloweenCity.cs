using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>In the weeks of Halloween pumpkins stand about the shared night city, for whoever drives into them.</summary>
sealed class HalloweenCity : CityPlace
{
    const int Squares = 5;

    public override ModeType[] Modes => [ModeType.Online];

    public override void Build(SceneObject root, WorldMap map)
    {
        if (!map.Features.HasFlag(MapFeatures.Pumpkins) || !HalloweenObjects.IsOn) return;
        var home = root.AddChild("Halloween");
        foreach (var place in map.Places("Fountain").Concat(map.Places("Cathedral")).Concat(map.Places("Lighthouse")).Take(Squares))
            Assets.Load<Template>("Blueprints/HalloweenProps")!.Create(home, square => square.Position = map.OnGround(place.Position));
        // Sparks of a fire that nobody sees.
        home.AddChild("Embers").Add(new Falling { Colour = Colours.Hex(0xFF9A3A), Count = 160, Size = 0.035f, Speed = new(0.5f, 0.35f, -0.3f),
            Sway = 0.6f });
        home.Add(new PumpkinSystemController { nodes = [.. map.Layout.Pumpkins], blueprint = Assets.Load<Template>("Blueprints/Pumpkin")! });
        home.Add(new Crumbs());
    }

    /// <summary>What flies when a pumpkin is hit.</summary>
    sealed class Crumbs : Component
    {
        readonly Particles bits = new() { Look = ParticleLook.Leaf, Colour = Colours.Hex(0xF08A24), Emitting = false, Life = 1.3f, Speed = 5,
            Spread = 80, SizeFrom = 0.2f,
            SizeTo = 0.12f, Gravity = 8, Box = new(0.3f, 0.3f, 0.3f) };

        protected override void OnCreated()
        {
            var burst = Object.AddChild("Crumbs");
            burst.LocalRotation = Euler.ToRotation(new(-90, 0, 0));
            burst.Add(bits);
            PumpkinCollide.Collected += Burst;
        }

        protected override void OnDestroyed() => PumpkinCollide.Collected -= Burst;

        void Burst(Vector3 place)
        {
            bits.Object.Position = place + Vector3.UnitY * 0.5f;
            bits.Burst(40);
            Sound.Play(Assets.Load<Clip>("Sounds/place/pumpkin"), bus: Sound.Mixer.Effects);
        }
    }
}
