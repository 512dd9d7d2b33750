using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// Lets the lamp of a car's body shine as the light beside it does.
public sealed class VHC_LightEmission : Component
{
    /// The body that has the lamp, and which of its materials shines.
    public Visible? lightRenderer { get => field.Live(); set; }
    public int materialIndex;

    /// What it shines with at full power.
    public Vector3 emission = Vector3.One;

    VHC_Light? light { get => field.Live(); set; }
    Vector3? rest;
    float shown = -1;

    protected override void OnStarted() => light = Object.Get<VHC_Light>();

    protected override void OnLateFrame()
    {
        if (lightRenderer?.Finishes is not { } finishes || light is not { } lamp || lamp.Intensity == shown) return;
        rest ??= finishes.GlowOf(materialIndex);
        shown = lamp.Intensity;
        finishes.Glow(materialIndex, rest.Value + emission * shown);
    }
}
