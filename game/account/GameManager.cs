namespace Quarv;

/// The main menu's manager. From its start on the save goes to the disk.
public sealed class GameManager : SingletonBehaviour<GameManager>
{
    public static bool AppStarted { get; private set; }

    protected override void OnStarted() => AppStarted = true;
}
