using Quarv.Engine;

namespace Quarv;

/// <summary>Leads the focus softly to what the camera looks at. Only a fine picture has one.</summary>
public sealed class AutoDOF : Component
{
    const int Fine = 4;

    readonly DepthOfField effect = new() { Enabled = false };

    /// <summary>Parts of the way a second.</summary>
    public float delay { get; init; } = 1;

    /// <summary>Metres to what is looked at, and how many of them on both sides stay sharp; none while nothing is.</summary>
    public required Func<(float Away, float Deep)?> seen { get; init; }

    protected override void OnCreated() => Object.Add(effect);

    protected override void OnFrame()
    {
        effect.Enabled = WorldPicture.Quality >= Fine && !WorldPicture.IsPlain;
        if (seen() is not { } now) return;
        float part = Math.Clamp(Clock.RealDelta * delay, 0, 1);
        effect.Distance += (now.Away - effect.Distance) * part;
        effect.Depth += (now.Deep - effect.Depth) * part;
    }
}
