using Quarv.Engine;

namespace Quarv;

/// What buttons of any screen may ask of the program.
public static class ApplicationKit
{
    public static void ExitApplication() => World.Quit();

    /// In the player's browser or mail program; other kinds of addresses could start anything.
    public static void OpenURL(string str) => WebPage.Open(str);

    /// Through the loading screen, in silence.
    public static void LoadScene(string scene)
    {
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
