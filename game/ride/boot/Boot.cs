using Quarv.Engine;

namespace Quarv;

public static class Boot
{
    /// <summary>Opens the intro, which leads to the menu or to another scene.</summary>
    public static void Start(string? scene = null)
    {
        // Left over when the game was killed on the loading screen; it must not start a second load.
        kq_SceneLoader.nextSceneName = "";
        LostScene.Watch();
        FullScreen.Restore();
        Intro.Next = scene ?? Constants.Menu;
        Scenes.Load("Intro");
    }
}
