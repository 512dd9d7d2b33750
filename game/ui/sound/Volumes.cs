namespace Quarv;

/// <summary>How loud the player wants things, each from 0 to 1.</summary>
public static class Volumes
{
    public const string MusicKey = "MusicVolumeLevel", NoticesKey = "SoundVolumeLevel", StreetKey = "EnviromentSoundLevel", EnginesKey = "CarEngineSound";

    /// <summary>Where its slider stands.</summary>
    public static float MusicLevel => Prefstore.GetFloat(MusicKey, 1);

    /// <summary>Of a new car, a race or a chase. The radio has a knob of its own.</summary>
    public static float Music => Database.Instance.MuteMusic ? 0 : MusicLevel;

    /// <summary>Of buttons and news.</summary>
    public static float Notices => Prefstore.GetFloat(NoticesKey, 1);

    /// <summary>Of all that is heard around the own car, and of its horn, tyres and crashes.</summary>
    public static float Street => Prefstore.GetFloat(StreetKey, 1);

    /// <summary>Of the own car and all others.</summary>
    public static float Engines => Prefstore.GetFloat(EnginesKey, 1);
}
