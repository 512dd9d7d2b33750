using Quarv.Engine;

namespace Quarv;

/// <summary>The click of a lever.</summary>
public sealed class GearShiftSound : Component
{
    public required SoundSource source { get; init; }
    public Clip? sound { get; init; }

    public void SoundGear() => source.PlayOnce(sound);
}
