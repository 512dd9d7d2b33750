using Quarv.Engine;

namespace Quarv;

/// <summary>Clicks under the dashboard when the indicators of a car go on and off; all its lamps share it.</summary>
public sealed class IndicatorRelay : Component
{
    const string Name = "Indicator Sound AudioSource";

    SoundSource source = null!;
    bool lit;

    public static IndicatorRelay Of(VHC_CarControllerV3 car)
    {
        if (car.Object.Find($"{CarSounds.Holder}/{Name}") is { } known) return known.Get<IndicatorRelay>()!;
        var made = CarSounds.NewAudioSource(car.Object, Name, 1, 3, 1, VHC_Settings.Instance.indicatorClip);
        return made.Object.Add(new IndicatorRelay { source = made });
    }

    public void Set(bool on)
    {
        if (lit == on) return;
        lit = on;
        source.Clip = on ? VHC_Settings.Instance.indicatorClip : VHC_Settings.Instance.indicatorOffClip;
        source.Volume = Volumes.Street;
        source.Play();
    }
}
