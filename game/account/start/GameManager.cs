using Quarv.Engine;

namespace Quarv.Managers;

/// <summary>The main menu's manager. From its start on the save goes to the disk, and the log keeps to what matters.</summary>
public sealed class GameManager : SingletonBehaviour<GameManager>
{
    public static bool AppStarted { get; private set; }

    protected override void OnStarted()
    {
        AppStarted = true;
        Log.Least = LogLevel.Warning;
        World.Quitting += () => AppStarted = false;
    }
}
