using Quarv.Engine;

namespace Quarv;

/// <summary>Notes with which scene the settings were applied anew. One is enough for the whole run.</summary>
public sealed class SettingsController : Component
{
    protected override void OnCreated() => Scenes.Opened += Opened;
    protected override void OnDestroyed() => Scenes.Opened -= Opened;

    static void Opened(Scene scene, LoadMode mode)
    {
        if (scene.Name is not ("Intro" or Constants.LoadingSc)) Log.Info($"Set Quality(SceneName) : {scene.Name}");
    }
}
