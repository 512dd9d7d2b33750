using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Pulls the focus to a distance, and there and back while it is told to.</summary>
public sealed class lerpDOF : Component
{
    public float startFL, lerpTo = 8, damping = 0.25f, Optimizer = 0.25f;
    public bool PingPong = true;

    DepthOfField? effect { get => field.Live(); set; }

    protected override void OnCreated()
    {
        effect = Object.Get<DepthOfField>();
        if (startFL == 0) startFL = effect?.Distance ?? 0;
    }

    protected override void OnFrame()
    {
        if (effect is null) return;
        effect.Distance += (lerpTo - effect.Distance) * Math.Clamp(Clock.RealDelta * damping, 0, 1);
        if (MathF.Abs(effect.Distance - lerpTo) >= Optimizer) return;
        if (PingPong) (startFL, lerpTo) = (lerpTo, startFL);
        else Enabled = false;
    }
}

/// <summary>What a line from an eye meets first.</summary>
public static class Rays
{
    public static SceneObject? castray(Vector3 position, Vector3 direction) => Physics.Ray(position, direction, out var hit) ? hit.Object : null;
}
