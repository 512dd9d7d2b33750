using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Leaves and dust that whirl up behind the player's car when it is fast.</summary>
sealed class Wake : Component
{
    const float Begins = 45, Full = 160;

    readonly Particles leaves = new() { Look = ParticleLook.Leaf, Colour = Colours.Hex(0xA8803C), Emitting = false, Life = 1.5f, Speed = 2.6f,
        Spread = 55, SizeFrom = 0.10f, SizeTo = 0.08f, Gravity = 1.5f, Inherit = 0.45f, Box = new(0.8f, 0.05f, 0.2f) };

    readonly Particles dust = new() { Look = ParticleLook.Dust, Colour = Colours.Hex(0xB8A890, 0.10f), Emitting = false, Life = 0.9f, Speed = 1.2f,
        Spread = 40, SizeFrom = 0.4f, SizeTo = 2.2f, Gravity = -0.3f, Inherit = 0.4f, Box = new(0.7f, 0.05f, 0.2f) };

    protected override void OnCreated()
    {
        Object.AddChild("Leaves").Add(leaves);
        Object.AddChild("Dust").Add(dust);
    }

    protected override void OnFrame()
    {
        var car = ThisPlayer.Car;
        float part = car is null || WorldPicture.Snow > 0 ? 0 : Math.Clamp((MathF.Abs(car.speed) - Begins) / (Full - Begins), 0, 1);
        (leaves.Emitting, dust.Emitting) = (part > 0, part > 0);
        if (part <= 0) return;
        (leaves.Rate, dust.Rate) = (4 + 20 * part, 6 + 22 * part);
        var pose = car!.Object;
        Object.Position = pose.Position - pose.Forward * 2 - Vector3.UnitY * (VHC_CarControllerV3.RootHeight - 0.1f);
        Object.Rotation = pose.Rotation * Euler.ToRotation(new(-35, 180, 0));
    }
}
