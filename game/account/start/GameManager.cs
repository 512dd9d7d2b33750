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
        // Each visit of the menu comes by here.
        World.Quitting -= Forget;
        World.Quitting += Forget;
    }

    static void Forget() => AppStarted = false;
}
