using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>How loud everything is.</summary>
sealed class SoundPage : OptionsTab
{
    public override string Name => "Sound";

    public override Widget Build() => Page(
        Toggle("Sound", "Everything that the game plays", () => !Save.Mute, on => { if (on) Level?.Unmute(); else Level?.Mute(); }),
        Volume("Engines", "CarEngineSound", value => Level?.ChangeEngineVolume(value)),
        Volume("Tyres, horns and crashes", "EnviromentSoundLevel", value => Prefstore.SetFloat("EnviromentSoundLevel", value)),
        Toggle("Parking sensor", "Beeps before something near", () => Save.Sensor, _ => Level?.SetParkSensor()));
}
