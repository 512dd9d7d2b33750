using _Scripts.API;
using Quarv.Engine;

namespace Quarv;

/// <summary>How this machine sounds, looks and steers. It stays whoever plays here, and goes to no other machine.</summary>
static class MachineSettings
{
    /// <summary>Those that stand in the save.</summary>
    public static readonly string[] Members =
    [
        nameof(Database.QualityLevel), nameof(Database.ResollutionLevel), nameof(Database.FrameRate), nameof(Database.UseSmokeEffect),
        nameof(Database.Mute), nameof(Database.MuteMusic), nameof(Database.Sensor), nameof(Database.VibrationPermission),
        nameof(Database.ControllerType), nameof(Database.GasType), nameof(Database.BrakeType),
    ];

    static readonly string[] others =
    [
        Volumes.MusicKey, Volumes.NoticesKey, Volumes.StreetKey, Volumes.EnginesKey, RadioSystem.VolumeKey, FullScreen.Key, BloomController.Key,
        MenuOptionsController.Steering,
    ];

    /// <summary>Through a change that takes the whole save away.</summary>
    public static void Keep(Action change)
    {
        PreferenceStore before = new();
        before.TakeAll(Prefstore.Store);
        // A scene may be on its way; without its name the loading screen would stay for ever.
        string nextScene = kq_SceneLoader.nextSceneName;
        change();
        kq_SceneLoader.nextSceneName = nextScene;
        foreach (string key in others) Prefstore.Store.Take(before, key);
        foreach (string name in Members)
            // The window and the picture follow what is set.
            if (Prefstore.Store.Take(before, QuarvPrefs.In(name)) && typeof(Database).GetProperty(name) is { } member)
                member.SetValue(Database.Instance, member.GetValue(Database.Instance));
        // The language belongs to the player, and numbers are written its way.
        LanguageHandler.Begin();
    }
}
