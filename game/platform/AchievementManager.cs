using Quarv.Engine;

namespace Quarv;

/// Tells the platform's achievements what happens in offline levels.
public sealed class AchievementManager : PersistentSingleton<AchievementManager>
{
    public Signal LevelFailed = new();

    public void OnLevelFailed() => LevelFailed.Raise();
}
