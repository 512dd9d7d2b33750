using Quarv.Engine;

namespace Quarv;

/// <summary>Lets the lights of a gate blink for ever, also while the game stands still.</summary>
public sealed class FestivalNightGateParticle : Component
{
    public SceneObject? particleObject { get => field.Live(); set; }

    /// <summary>Seconds of real time between two switches.</summary>
    public float time = 0.2f;

    protected override void OnStarted() => Run(Blink);

    async Routine Blink()
    {
        while (true)
        {
            if (particleObject is { } lights) lights.Active = !lights.Shown;
            await Wait.RealSeconds(time);
        }
    }
}
