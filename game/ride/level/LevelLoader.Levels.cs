using Quarv.Engine;

namespace Quarv;

public sealed partial class LevelLoader
{
    /// <summary>The key of the offline level that is played. Another one, "loadingLevel", belongs to the level buttons.</summary>
    public const string loadingLevel = "LoadingLevel";

    /// <summary>Plays a level by night.</summary>
    public void OpenLevelNew(string level) => Open(level, Constants.MultiplayerSceneNight);

    public void OpenLevelCityDay(string level) => Open(level, Constants.MultiplayerSceneDay);

    static void Open(string level, string scene)
    {
        LevelLaunch.Level(level, LevelLaunch.IsClassic);
        ApplicationKit.LoadScene(scene);
    }

    public void GoToMainMenu()
    {
        Clock.Scale = 1;
        if (Rooms.Inside) Rooms.Leave();
        ModeManager.Played = ModeManager.Alone;
        ApplicationKit.LoadScene(GameConfigs.MainMenuScene);
        AchievementManager.Instance.OnLevelFailed();
    }
}
