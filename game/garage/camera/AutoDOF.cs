using Quarv.Engine;

namespace Quarv;

/// <summary>Leads the focus softly to what the camera looks at.</summary>
public sealed class AutoDOF : QualityEffect
{
    readonly DepthOfField effect = new() { Enabled = false };
    lerpDOF focus = null!;

    /// <summary>Parts of the way a second.</summary>
    public float delay { get; init; } = 1;

    /// <summary>Metres to what is looked at, and how many of them on both sides stay sharp; none while nothing is.</summary>
    public required Func<(float Away, float Deep)?> seen { get; init; }

    protected override void OnCreated()
    {
        Object.Add(effect);
        focus = Object.Add(new lerpDOF { damping = delay, Optimizer = 0, PingPong = false });
    }

    protected override void EnableEffect() => effect.Enabled = true;
    protected override void DisableEffect() => effect.Enabled = false;

    protected override void OnFrame()
    {
        base.OnFrame();
        if (seen() is not { } now) return;
        focus.lerpTo = now.Away;
        effect.Depth += (now.Deep - effect.Depth) * Math.Clamp(Clock.RealDelta * delay, 0, 1);
    }
}
