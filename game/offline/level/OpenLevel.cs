using Quarv.Engine;

namespace Quarv;

/// <summary>Opens the chosen level in the city, and what the player wants after it.</summary>
public sealed class OpenLevel : SingletonBehaviour<OpenLevel>
{
    /// <summary>Levels by their ids.</summary>
    public const string Blueprints = "Blueprints/LevelBlueprints/";

    /// <summary>Gold for going on with a lost level.</summary>
    public const int resumeCost = 1;

    /// <summary>Raised when another level stands in the same city.</summary>
    public Signal Opened = new();

    /// <summary>The id of the level that is played.</summary>
    public string level { get; private set; } = "";

    /// <summary>On the way to another scene, while this one can still be clicked.</summary>
    bool isLeaving;

    SceneObject? Shown { get => field.Live(); set; }

    static Database Save => Database.Instance;

    protected override void OnStarted() => StartNormalLevel();

    /// <summary>Makes the level and the car anew; the city stays as it is.</summary>
    public void StartNormalLevel()
    {
        StartPointScript.Instance?.bus?.Object.DestroyNow();
        Shown?.DestroyNow();
        level = LevelLaunch.Id;
        if (Assets.Load<Template>(Blueprints + level) is not { } blueprint)
        {
            LevelLoader.Instance?.GoToMainMenu();
            return;
        }
        Shown = blueprint.Create(Object, place => place.Name = level);
        if (CareerSeries.Of(level)?.Series.Header == "ta") DQManager.DailyQuestSubEventInvoke(DQSub.DriveTimeAttack, 1);
        Opened.Raise();
    }

    public void Again() => Go(level);

    (LevelSeries Series, int Number)? Playing => LevelSeries.Playing(level);

    /// <summary>Gold for leaving out the chosen level; none where nothing can come after it.</summary>
    public static int? SkipCost => LevelSeries.Playing(LevelLaunch.Id)?.Series.SkipCost;

    /// <summary>The one after it; the menu after the last.</summary>
    public string? Next => Playing is var (series, number) ? series.After(number) : null;

    public void Go(string? id)
    {
        Clock.Scale = 1;
        isLeaving = id is null || SceneOf(id) != Scenes.Active.Name;
        if (id is null) LevelLoader.Instance?.GoToMainMenu();
        else if (isLeaving) Load(id, LevelLaunch.IsClassic);
        else
        {
            LevelLaunch.Level(id, LevelLaunch.IsClassic);
            StartNormalLevel();
        }
    }

    /// <summary>Goes to the city in which a level is played.</summary>
    public static void Load(string id, bool isClassic = false)
    {
        LevelLaunch.Level(id, isClassic);
        if (SceneOf(id) == Constants.MultiplayerSceneNight) LevelLoader.Instance?.OpenLevelNew(id);
        else LevelLoader.Instance?.OpenLevelCityDay(id);
    }

    static string SceneOf(string id) => LevelSeries.Playing(id)?.Series.Scene ?? Constants.MultiplayerSceneDay;

    /// <summary>Leaves the level out, for gold, as if it had been won.</summary>
    public bool SkipLevel()
    {
        if (isLeaving || Playing is not var (series, number) || !Pay(series.SkipCost)) return false;
        series.Pass(number);
        Save.Save(true);
        GameMissionOfflineTracker.Instance?.LevelFinished();
        Go(Next);
        return true;
    }

    public static bool MayResume => StartPointScript.Instance is { MayGoOn: true };

    public static bool Resume()
    {
        if (!MayResume || !Pay(resumeCost)) return false;
        Save.Save(true);
        StartPointScript.Instance!.ResetGame();
        return true;
    }

    /// <summary>The same for a watched video.</summary>
    public static void WatchAd() => AdnexoManager.instance?.ShowAdWithDelegate(() =>
    {
        if (MayResume) StartPointScript.Instance!.ResetGame();
    });

    static bool Pay(int gold)
    {
        if (Save.Gold < gold) return false;
        Save.Gold -= gold;
        return true;
    }
}
