namespace Quarv;

/// <summary>What is heard, and how loudly. Each choice is stored and heard at once.</summary>
public sealed class MenuOptionsSound
{
    static Database Save => Database.Instance;

    public bool currentMusicEffect { get; private set; } = true;
    public bool currentParkSensorEffect { get; private set; } = true;
    public int currentVibration { get; private set; }
    public VibrateOnOff Vibration { get; } = new();

    /// <summary>From 0 to 1: buttons and news, and music.</summary>
    public float currentVoiceEffectLevel { get; private set; } = 1;
    public float currentMusicLevel { get; private set; } = 1;

    public void StartControl()
    {
        (currentMusicEffect, currentParkSensorEffect, currentVibration) = (!Save.Mute, Save.Sensor, Save.VibrationPermission);
        (currentVoiceEffectLevel, currentMusicLevel) = (Volumes.Notices, Volumes.MusicLevel);
    }

    public void ChangeVoiceVolumeSlider(float value)
    {
        currentVoiceEffectLevel = Math.Clamp(value, 0, 1);
        MenuMuzik.SetSoundVolume(currentVoiceEffectLevel);
        Prefstore.SetFloat(Volumes.NoticesKey, currentVoiceEffectLevel);
    }

    public void ChangeMusicLevelSlider(float value)
    {
        currentMusicLevel = Math.Clamp(value, 0, 1);
        MenuOptionsManager.menuMusic?.SetMusicVolume(currentMusicLevel);
        Prefstore.SetFloat(Volumes.MusicKey, currentMusicLevel);
    }

    /// <summary>All sound.</summary>
    public void ChangeMusicEffectButton()
    {
        currentMusicEffect = !currentMusicEffect;
        Save.Mute = !currentMusicEffect;
        if (currentMusicEffect) LevelLoader.Instance?.Unmute();
        else LevelLoader.Instance?.Mute();
    }

    public void ChangeParkSensorEffectButton() => Save.Sensor = currentParkSensorEffect = !currentParkSensorEffect;

    public void ChangeVibrationButton()
    {
        if (currentVibration == 0) Vibration.Vibrate();
        else Vibration.NoVibrate();
        currentVibration = Save.VibrationPermission;
    }
}
