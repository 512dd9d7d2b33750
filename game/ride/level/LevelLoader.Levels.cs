using Quarv.Engine;

namespace Quarv;

public sealed partial class LevelLoader
{
    /// <summary>The key of the offline level that is played. Another one, "loadingLevel", belongs to the level buttons.</summary>
    public const string loadingLevel = "LoadingLevel";

    const string CityNightLevel = "CityNightLevel", FirstCityLevel = "cnst1", FreeMap = "MEGA UPDATE";

    /// <summary>The scene is about to be left for a level: what the player would lose with it is to be given to him now.</summary>
    public static Signal LevelOpening = new();

    /// <summary>Set for the tutorial in the city.</summary>
    public static bool IsCityMode { get; private set; }

    public Clip? loaderSes { get; set; }
    public Clip? winSes { get; set; }

    /// <summary>The button that leaves out a level.</summary>
    public SceneObject? SkipLevel { get => field.Live(); set; }

    public bool Parked { get; private set; }
    public bool CityDay { get; private set; }

    public void SetCityMode(bool durum) => IsCityMode = durum;
    public bool HasEnoughFuel() => true;
    public string GetScene(string level) => level.Contains("FunMap") ? FreeMap : Constants.AslBolum;

    /// <summary>Takes the whole id, letters and number.</summary>
    public void OpenLevel(string level) => Open(level, GetScene(level));
    public void OpenLevelNew(string level) => Open(level, Constants.MultiplayerSceneNight);

    public void OpenLevelCityDay(string level)
    {
        ModeManager.type = ModeType.Offline;
        Open(level, Constants.MultiplayerSceneDay);
    }

    public void OpenLevelTutorial() => Open(null, Constants.MultiplayerSceneNight);
    public void NewTutOpenLevel() => OpenCityTutorial();
    public void NextLevelTutorial() => OpenCityTutorial();

    public void OpenLevelTut(string level)
    {
        if (IsCityMode) OpenLevelNew(FirstCityLevel);
        else OpenLevel("st" + level);
    }

    void OpenCityTutorial()
    {
        ModeManager.type = ModeType.Offline;
        Prefstore.SetString(CityNightLevel, FirstCityLevel);
        OpenLevelNew(FirstCityLevel);
    }

    void Open(string? level, string scene)
    {
        if (level is not null) Prefstore.SetString(loadingLevel, level);
        LevelOpening.Raise();
        ApplicationKit.LoadScene(scene);
        Sound.Play(loaderSes);
    }

    /// <summary>After a level was won.</summary>
    public void NextLevel()
    {
        if (OfflineLevels.After(Prefstore.GetString(loadingLevel, "st1")) is not { } next)
        {
            GoToMainMenu();
            return;
        }
        Prefstore.SetString(CityNightLevel, next);
        Log.Info($"Açılacak Level={next}");
        var place = OfflineLevels.PlaceOf(next);
        CityDay = place == LevelPlace.CityDay;
        // The levels by day are open to everybody.
        if (CityDay) OpenLevelCityDay(next);
        else if (!Save.CheckLevel(next)) return;
        else if (place == LevelPlace.CityNight) OpenLevelNew(next);
        else OpenLevel(next);
    }

    /// <summary>The same place once more.</summary>
    public void Restart()
    {
        Clock.Scale = 1;
        ApplicationKit.LoadScene(Scenes.Active.Name);
    }

    public void GoToMainMenu()
    {
        Clock.Scale = 1;
        if (Rooms.Inside) Rooms.Leave();
        Prefstore.SetString("currentMode", "offlineGameplay");
        ApplicationKit.LoadScene(GameConfigs.MainMenuScene);
        AchievementManager.Instance.OnLevelFailed();
    }

    public void ParkEdildi()
    {
        foreach (var source in Scenes.FindAll<SoundSource>()) source.Stop();
        Sound.Play(winSes);
        Parked = true;
    }

    public void parking() => Scenes.Load(Constants.ParkingRaceSceneName);
}
