using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Washes the car that has come to rest in the bay: water, then steam, and the gantry passes over it each time.</summary>
public sealed class CarWashController : Component
{
    const float LongestReturn = 2;

    /// <summary>The player's car stands in the bay, or has left it.</summary>
    public static Signal OnTriggerEnterCarWashArea = new(), OnTriggerExitCarWashArea = new();

    public required CarWashStopAreaScript carWashStopAreaScript { get; init; }
    public required SceneObject platform { get; init; }
    public required CarWashEffects waterEffect { get; init; }
    public required CarWashEffects steamEffect { get; init; }
    public required Slider platformSlider { get; init; }
    public required Canvas canvas { get; init; }

    public Vector3 upperPosition = new(0, 0, -3), bottomPosition = new(0, 0, 3), stoppedPosition;

    /// <summary>Seconds for one run of the gantry.</summary>
    public float animationDuration = 8;

    public float waitWater = 2, waitSmoke = 4;

    protected override void OnCreated()
    {
        OnTriggerEnterCarWashArea += OnEnterCarWashArea;
        OnTriggerExitCarWashArea += OnExitCarWashArea;
        platformSlider.Changed += _ => SlidePlatform();
        carWashStopAreaScript.Activate();
        canvas.Object.Active = false;
    }

    protected override void OnDestroyed()
    {
        OnTriggerEnterCarWashArea -= OnEnterCarWashArea;
        OnTriggerExitCarWashArea -= OnExitCarWashArea;
    }

    public void OnEnterCarWashArea()
    {
        canvas.Object.Active = true;
        Run(CarWashAnimationPlaying);
    }

    public void OnExitCarWashArea()
    {
        canvas.Object.Active = false;
        StopRoutines(nameof(CarWashAnimationPlaying));
        waterEffect.CloseParticle();
        steamEffect.CloseParticle();
        Run(PlatformStopAnimationMovement);
    }

    public RunningRoutine CarWashPlatformAnimation() => Run(PlatformStartAnimationMovement);

    public void StopCarWashPlatformAnimation()
    {
        StopRoutines(nameof(PlatformStartAnimationMovement));
        Run(PlatformStopAnimationMovement);
    }

    public void SlidePlatform() => platform.LocalPosition = platform.LocalPosition with { Z = platformSlider.Value };

    async Routine CarWashAnimationPlaying()
    {
        waterEffect.OpenParticle();
        // A run of its own: it ends at its rest place even when the car leaves.
        await CarWashPlatformAnimation().End;
        waterEffect.CloseParticle();
        await Wait.Seconds(waitWater);
        steamEffect.OpenParticle();
        await CarWashPlatformAnimation().End;
        steamEffect.CloseParticle();
        // Who washes cars here beats their dents out, too.
        ThisPlayer.Car?.Damage.Mend();
        await Wait.Seconds(waitSmoke);
        carWashStopAreaScript.Activate();
    }

    async Routine PlatformStartAnimationMovement()
    {
        await MovePlatform(platform.LocalPosition, upperPosition, animationDuration * 0.25f);
        await MovePlatform(upperPosition, bottomPosition, animationDuration * 0.5f);
        await MovePlatform(bottomPosition, stoppedPosition, animationDuration * 0.25f);
    }

    async Routine PlatformStopAnimationMovement()
    {
        float away = MathF.Abs(platform.LocalPosition.Z - stoppedPosition.Z);
        await MovePlatform(platform.LocalPosition, stoppedPosition, MathF.Min(away * animationDuration, LongestReturn));
    }

    async Routine MovePlatform(Vector3 from, Vector3 to, float duration)
    {
        for (float elapsed = 0; elapsed < duration; elapsed += Clock.Delta)
        {
            platform.LocalPosition = Vector3.Lerp(from, to, elapsed / duration);
            await Wait.Frame;
        }
        platform.LocalPosition = to;
    }
}
