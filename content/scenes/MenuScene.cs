using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// The main menu over its backdrop.
static class MenuScene
{
    public static void Build(Scene scene)
    {
        var scripts = scene.Add("Blur");
        scripts.Add(new AddScriptManager { addScript = { [BlurBackground.blur] = scripts.Add(new BlurShader()) } });
        scene.Add("Backdrop").Put(new Canvas(-10, new ImageBox(ResourceHandler.Get<Artwork>(RT.CommonSpr, "loadingscreen"), 0, 0)));
        scene.Add("Menu").Put(new Canvas(0, new MainMenu()));
        scene.Add("News").Add(new LostSceneNews());
    }
}

/// Tells the player why he is back here.
sealed class LostSceneNews : Component
{
    protected override void OnStarted()
    {
        if (LostScene.Take() is { } scene)
            Dialogs.Ask($"{scene} did not open", "Something is wrong with this place, so you are back in your garage. Nothing of yours is lost.", ActionButton("All right"));
    }
}
