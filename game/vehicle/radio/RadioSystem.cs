using Quarv.Engine;

namespace Quarv;

/// <summary>The radio of the player's car: plays one track of its list after the other from where the car is.</summary>
public sealed partial class RadioSystem : Component
{
    internal const string VolumeKey = "RadioSound";

    /// <summary>Music leaves room for the engine.</summary>
    const float Level = 0.8f;

    // Heard from outside, the car's walls take the sharpness.
    const float OutsideCutoff = 3800, OutsideLevel = 0.7f;

    public static RadioSystem? Instance { get => field.Live(); private set; }

    public List<RadioMusicInfo> radioMusicList = [];

    /// <summary>What the next press of the car's own radio button does: true switches on.</summary>
    public bool isRadioActive = true;
    public int currentId;
    public RadioMusicInfo? currentInfo;
    public bool isInteriorRadio, isMusicPaused;

    public SceneObject? car { get => field.Live(); set; }
    SoundSource _audio = null!;
    Task<Clip>? loading;
    bool playsWhenLoaded;

    /// <summary>Whether it sounds, or will as soon as its track is there.</summary>
    public bool IsOn => _audio.Playing || playsWhenLoaded;
    public bool IsLoading => loading is not null;

    /// <summary>Seconds of the track, and how many of them are over; 0 without one.</summary>
    public float Length => _audio.Clip?.Seconds ?? 0;
    public float Elapsed => _audio.Clip is null ? 0 : _audio.Time;

    public float radioVolume { get; private set; }
    public string currentRadioVolumeText => $"{(int)(radioVolume * 100)}";

    /// <summary>Whether the car's walls lie between the radio and the ear.</summary>
    public bool IsMuffled { get; private set; }

    protected override void OnCreated()
    {
        if (Instance is not null)
        {
            Object.Destroy();
            return;
        }
        Instance = this;
        _audio = Object.Get<SoundSource>()!;
        Database.CurrentCameraChanged += ChangedCamera;
    }

    protected override void OnStarted()
    {
        if (Instance != this) return;
        radioVolume = Prefstore.GetFloat(VolumeKey, 1);
        currentInfo = radioMusicList[0];
        ChangedCamera();
    }

    protected override void OnDestroyed() => Database.CurrentCameraChanged -= ChangedCamera;

    public void ChangeRadioVolume(float volume)
    {
        radioVolume = Math.Clamp(volume, 0, 1);
        Prefstore.SetFloat(VolumeKey, radioVolume);
        SetLevel();
    }

    public void ChangedCamera()
    {
        // Who looks out of somebody else's bus doesn't sit beside his own radio.
        IsMuffled = ThisPlayer.IsOut || !VHC_Camera.IsSeatAlone && Database.Instance.CurrentCamera is not (2 or 3);
        (_audio.Cutoff, _audio.InSpace) = (IsMuffled ? OutsideCutoff : Voice.Open, IsMuffled);
        SetLevel();
    }

    void SetLevel() => _audio.Volume = radioVolume * Level * (IsMuffled ? OutsideLevel : 1);

    public void RadioFollow(SceneObject myCar)
    {
        (car, isInteriorRadio) = (myCar, true);
        Log.Info($"isInterior {isInteriorRadio}");
        Log.Info($"Radio Follow Car {myCar.Name}");
    }

    protected override void OnLateFrame()
    {
        if (isInteriorRadio && car is { } followed) Object.Position = followed.Position;
    }
}
