using Quarv.Engine;

namespace Quarv;

/// <summary>
/// The manager of the menu and of every playing scene: applies the player's settings, opens levels, pauses, and puts a stuck car back on the road.
/// </summary>
public sealed partial class LevelLoader : SingletonBehaviour<LevelLoader>
{
    static Database Save => Database.Instance;

    /// <summary>One character sits so low that no driver is shown.</summary>
    public static bool MayShowDriver => Save.CharacterInfo.currentCharacter != "Character_15";

    public TripGear? tG { get => field.Live(); set; }
    public VHC_UIDashboardButton? rUDB { get => field.Live(); set; }

    /// <summary>The player's car; features may name another one.</summary>
    public SceneObject? activeCar { get => field.Live() ?? VHC_SceneManager.Instance?.activePlayerVehicle?.Object; set; }

    protected override void OnStarted()
    {
        if (Instance is { } other && other != this) return;
        Log.Info(Scenes.Active.Name);
        if (!MayShowDriver) Save.UseDriver = false;
        Clock.Scale = 1;
        Sound.Volume = firstVolume;
        ApplyPicture();
    }

    public void Mute() => SetMute(true);
    public void Unmute() => SetMute(false);

    void SetMute(bool mute)
    {
        Save.Mute = mute;
        Sound.Volume = firstVolume;
        Log.Info($"First Volume {firstVolume}");
    }

    /// <summary>What a paused game goes back to.</summary>
    static float firstVolume => Save.Mute ? 0 : 1;

    /// <summary>Of the player's car and of all others, rivals and the police among them.</summary>
    public void ChangeEngineVolume(float volume)
    {
        Prefstore.SetFloat(Volumes.EnginesKey, volume);
        foreach (var car in VHC_SceneManager.Instance?.Driving ?? []) car.SetEngineVolume(volume);
    }
}
