using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>Where benches of worlds play: in the ocean city, or in the scene that is named beside them.</summary>
static class BenchScene
{
    public static string Name { get; set; } = Constants.MultiplayerSceneDay;

    public static bool IsChosen => Name != Constants.MultiplayerSceneDay;

    /// <summary>Waits until one can drive there.</summary>
    public static VHC_CarControllerV3 Open(string scene)
    {
        _ = Scenes.Load(scene);
        while (ThisPlayer.Car is null)
        {
            World.Frame();
            Thread.Sleep(2);
        }
        return ThisPlayer.Car;
    }

    public static bool Knows(string name) => MapCatalogue.Scenes.Any(scene => scene.Name == name);
}
