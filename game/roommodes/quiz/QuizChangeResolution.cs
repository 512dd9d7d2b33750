using Quarv.Engine;

namespace Quarv;

/// <summary>Draws the quiz as sharply as the window can: its words matter more than its speed.</summary>
public sealed class QuizChangeResolution : Component
{
    LevelLoader? LLoaderScript { get => field.Live(); set; }

    public void ChangeResolution()
    {
        if (QVLobbyHandler.Instance is not { CurrentLobby: QVLobbyType.Quiz or QVLobbyType.QuizDuel }) return;
        LLoaderScript = Scenes.Find<LevelLoader>();
        if (LLoaderScript is not null) LevelLoader.SetResolutionScale(1);
    }

    public void ResetResolution()
    {
        if (LLoaderScript is { } loader) LevelLoader.SetResolutionScale(loader.OldResolution);
    }
}
