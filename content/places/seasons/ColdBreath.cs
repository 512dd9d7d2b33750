using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Steam behind the pipe of the player's car, while it is slow and snow lies.</summary>
sealed class ColdBreath : Component
{
    const float Fastest = 45;

    readonly Particles steam = new() { Look = ParticleLook.Smoke, Colour = Colours.Hex(0xF0F4FA, 0.22f), Emitting = false, Life = 1.5f,
        Speed = 0.9f, Spread = 14,
        SizeFrom = 0.10f, SizeTo = 0.95f, Gravity = -0.35f, Inherit = 0.3f };

    protected override void OnCreated() => Object.Add(steam);

    protected override void OnFrame()
    {
        steam.Emitting = WinterSeasonController.Instance is { Lies: true } && ThisPlayer.Car is { engineRunning: true } && Pipe is not null
            && MathF.Abs(ThisPlayer.Car.speed) < Fastest;
        if (!steam.Emitting) return;
        steam.Rate = 9 + 12 * ThisPlayer.Car!._gasInput;
        Object.WorldPose = Pipe!.WorldPose with { Scale = Vector3.One };
    }

    static SceneObject? Pipe => ThisPlayer.Car?.Object.Get<CarBodyController>()?.egzosSceneobj?.GetBelow<Particles>(hiddenToo: true)?.Object;
}
