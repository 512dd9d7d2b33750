using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>While an upgrade is built in, sparks fly where it sits, and a lamp flickers over them.</summary>
sealed class UpgradeShow : Component
{
    /// <summary>Part of the car's length from its middle, and metres over the ground.</summary>
    static (float Along, float Aside, float Height) PlaceOf(Upgrade upgrade) =>
        upgrade == Upgrade.Power ? (0.72f, 0, 0.95f) : upgrade == Upgrade.Nitro ? (-0.95f, 0, 0.5f) : (0.6f, -1, 0.35f);

    readonly List<SceneObject> places = [];

    protected override void OnEnabled() => CarCustomizationMarketManager.upgradeLevel += Begin;

    protected override void OnDisabled()
    {
        CarCustomizationMarketManager.upgradeLevel -= Begin;
        // The routine that would put them out ends with the hall.
        foreach (var place in places) place.Destroy();
        places.Clear();
    }

    void Begin(Upgrade upgrade) => Run(Show(upgrade));

    async Routine Show(Upgrade upgrade)
    {
        if (GarageManager.Instance?.currentCar is not { } car) return;
        int sound = Random.Shared.Next(WorkshopSounds.Upgrades.Length);
        Sound.Play(Assets.Load<Clip>($"Sounds/workshop/upgrade {sound}"));
        var (along, aside, height) = PlaceOf(upgrade);
        float half = (car.Get<VHC_CameraConfig>()?.distance ?? 7) * 0.3f;
        var place = Object.AddChild("Sparks");
        places.Add(place);
        place.Position = (GarageManager.Instance.target?.Position ?? default) + Vector3.Transform(new(aside, height, along * half), car.Rotation);
        place.LocalRotation = Euler.ToRotation(new(-90, 0, 0));
        Particles sparks = new() { Look = ParticleLook.Spark, Colour = Colours.Hex(0xFFC46B), Rate = 130, Life = 0.6f, Speed = 4, Spread = 70,
            SizeFrom = 0.05f, SizeTo = 0.02f, Gravity = 1 };
        Light lamp = new() { Colour = new(255, 205, 140, 255), Reach = 5 };
        place.Add(sparks);
        place.Add(lamp);
        for (float time = 0; time < CarCustomizationMarketManager.UpgradeSeconds; time += Clock.RealDelta)
        {
            bool works = time < 1.1f;
            sparks.Emitting = works;
            lamp.Power = works ? 3 + 5 * MathF.Abs(MathF.Sin(time * 47)) : 6 * MathF.Exp(-6 * (time - 1.1f));
            await Wait.Frame;
        }
        places.Remove(place);
        place.Destroy();
    }
}
