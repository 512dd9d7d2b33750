using Quarv.Engine;

namespace Quarv;

/// <summary>Lets a shine run over its picture again and again.</summary>
public sealed class ShiningItem : Component
{
    const float Pause = 1;

    public float shiningTime { get; set; } = 1;
    public float width { get; set; } = 0.2f;

    protected override void OnEnabled() => Effect();

    public void Effect()
    {
        StopRoutines();
        Run(Shine);
    }

    async Routine Shine()
    {
        if (Object.Get<Shine>() is not { } shine) return;
        shine.Width = width;
        while (true)
        {
            for (float elapsed = 0f; elapsed <= shiningTime; elapsed += Clock.Delta)
            {
                shine.Time = Math.Clamp(elapsed / shiningTime, 0, 1);
                await Wait.Frame;
            }
            shine.Time = 1;
            await Wait.Seconds(Pause);
        }
    }
}
