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
        effect.Distance += (lerpTo - effect.Distance) * Math.Clamp(Clock.Delta * damping, 0, 1);
        if (MathF.Abs(effect.Distance - lerpTo) >= Optimizer) return;
        if (PingPong) (startFL, lerpTo) = (lerpTo, startFL);
        else Enabled = false;
    }
}

/// <summary>Lets a camera circle what the hand points at.</summary>
public sealed class Rays
{
    public string Tag = "Player";

    /// <summary>What a line meets first.</summary>
    public static SceneObject? castray(Vector3 position, Vector3 direction) => Physics.Line(position, position + direction * 1000, out var hit) ? hit.Collider.Object : null;

    public void Update(kq_CameraOrbit camera, Vector3 direction)
    {
        if (castray(camera.Object.Position, direction) is { } hit && hit.Tag == Tag) camera.Target = hit;
    }
}
