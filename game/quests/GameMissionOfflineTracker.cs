using Quarv.Engine;

namespace Quarv;

/// <summary>Watches a level for what counts as progress of a mission.</summary>
public sealed class GameMissionOfflineTracker : Component
{
    public static GameMissionOfflineTracker? Instance { get => field.Live(); private set; }

    /// <summary>One for each level that is opened.</summary>
    public static void Begin()
    {
        Instance?.Object.Destroy();
        Instance = new SceneObject(nameof(GameMissionOfflineTracker)).Add(new GameMissionOfflineTracker());
        Instance.TrackerControl();
    }

    public void TrackerControl() { }
    public void LevelFinished() { }

    /// <summary>A video was watched for a level.</summary>
    public void Watch20AdsMission() { }
}
