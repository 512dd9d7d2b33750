using Quarv.Engine;

namespace Quarv;

/// <summary>Brings the player back to the menu when a scene cannot be opened.</summary>
public static class LostScene
{
    static string? unsaid;

    public static void Watch() => Scenes.Failed += load => Leave(load.Name);

    public static void Leave(string scene)
    {
        if (scene is Constants.Menu or Constants.LoadingSc)
        {
            Log.Error($"The game cannot go on without its scene '{scene}'.");
            World.Quit();
            return;
        }
        unsaid = kq_SceneLoaderUtils.GetSceneLoaderManager()?.SceneList.Find(one => one.SceneName == scene)?.DisplayName ?? scene;
        if (Rooms.Inside) Rooms.Leave();
        kq_SceneLoader.nextSceneName = Constants.Menu;
        Scenes.Load(Constants.LoadingSc);
    }

    /// <summary>The scene that the player has not yet been told of; the menu asks once.</summary>
    public static string? Take()
    {
        string? scene = unsaid;
        unsaid = null;
        return scene;
    }
}
