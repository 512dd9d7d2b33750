using Quarv.Engine;

namespace Quarv;

/// <summary>Tells the platform's achievements what happens in offline levels.</summary>
public sealed class AchievementManager : PersistentSingleton<AchievementManager>
{
    public Signal LevelFailed = new();

    public void OnLevelFailed() => LevelFailed.Raise();
}
