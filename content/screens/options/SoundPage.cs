using Quarv.Engine;

namespace Quarv.Content;

/// <summary>How loud everything is.</summary>
sealed class SoundPage : OptionsTab
{
    readonly MenuOptionsSound sound = new();

    public override string Name => "Sound";

    public override void Open() => sound.StartControl();

    public override Widget Build() => Page(
        Toggle("Sound", "Everything that the game plays", () => sound.currentMusicEffect, _ => sound.ChangeMusicEffectButton()),
        Volume("Music", "The radio has its own knob", Volumes.MusicKey, sound.ChangeMusicLevelSlider,
            SwitchOf(() => !Save.MuteMusic, SwitchMusic).Named("Music on")),
        Volume("Menu", "Buttons and news", Volumes.NoticesKey, sound.ChangeVoiceVolumeSlider),
        Volume("Engines", "", Volumes.EnginesKey, value => Level?.ChangeEngineVolume(value)),
        Volume("Street", "Traffic, sirens, tyres and crashes", Volumes.StreetKey, EnviromentSoundSettings.RefreshSliderValue),
        Toggle("Parking sensor", "Beeps before something near", () => sound.currentParkSensorEffect, _ => sound.ChangeParkSensorEffectButton()),
        Toggle("Rumble", "A low hum when you touch something", () => sound.currentVibration == 1, _ => sound.ChangeVibrationButton()).With(sound.Vibration));

    static void SwitchMusic(bool on)
    {
        if (MenuMuzik.Instance is not { } music) Save.MuteMusic = !on;
        else if (on) music.UnMute();
        else music.Mute();
    }
}
