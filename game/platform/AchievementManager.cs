using Quarv.Engine;

namespace Quarv;

/// <summary>Tells the platform's achievements what happens in offline levels.</summary>
public sealed class AchievementManager : PersistentSingleton<AchievementManager>
{
    public Signal LevelStarted = new(), LevelCompleted = new(), LevelFailed = new();

    public void OnLevelStarted() => LevelStarted.Raise();
    public void OnLevelCompleted() => LevelCompleted.Raise();
    public void OnLevelFailed() => LevelFailed.Raise();
}
