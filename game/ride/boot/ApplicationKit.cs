using Quarv.Engine;

namespace Quarv;

/// <summary>What buttons of any screen may ask of the program.</summary>
public static class ApplicationKit
{
    public static void ExitApplication() => World.Quit();

    /// <summary>In the player's browser or mail program; other kinds of addresses could start anything.</summary>
    public static void OpenURL(string str) => WebPage.Open(str);

    /// <summary>Through the loading screen, in silence; only the music of the menu takes its time to fade.</summary>
    public static void LoadScene(string scene)
    {
        MenuMuzik.Instance?.FadeOutLevelChange();
        Hush.All();
        if (kq_SceneLoaderUtils.GetLoader is { } loader) loader.LoadLevel(Constants.LoadingSc, false, scene, false, true);
        else Scenes.Load(scene);
    }

    public static void GameMissionVoteGame()
    {
        GameMissionManager.Instance.ChangeMissionCurrentValue(GameMissionKeyList.VoteGame, 1, false);
        GameMissionManager.Instance.SaveMission(false);
    }
}
