using Quarv.Content;

namespace Quarv.Bench;

/// <summary>Where benches of worlds play: in the ocean city, or in the scene that is named beside them.</summary>
static class BenchScene
{
    public static string Name { get; set; } = Constants.MultiplayerSceneDay;

    public static bool IsChosen => Name != Constants.MultiplayerSceneDay;

    public static bool Knows(string name) => MapCatalogue.Scenes.Any(scene => scene.Name == name);
}
