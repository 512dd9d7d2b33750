using Quarv.Engine;

namespace Quarv;

/// <summary>Tells the missions how a level was driven once it is won.</summary>
public sealed class GameMissionOfflineTracker : Component
{
    GameMissionCarTracker carTracker = null!;

    public static GameMissionOfflineTracker? Instance { get => field.Live(); private set; }

    public bool levelIsFinished { get; private set; }

    /// <summary>One for each level that is opened.</summary>
    public static void Begin()
    {
        Instance?.Object.Destroy();
        Instance = new SceneObject(nameof(GameMissionOfflineTracker)).Add(new GameMissionOfflineTracker());
        Instance.TrackerControl();
    }

    public void TrackerControl() => carTracker = Object.Add(new GameMissionCarTracker());

    /// <summary>It was won, or left out for gold. After a loss that goes on it may still come.</summary>
    public void LevelFinished()
    {
        if (levelIsFinished) return;
        levelIsFinished = true;
        var missions = GameMissionManager.Instance;
        missions.ChangeMissionCurrentValue(GameMissionKeyList.OfflineLevel1Finished, 1, false);
        int byDay = 0;
        foreach (var (header, key) in GameMissionKeyList.OfflineLevelKey)
        {
            var series = CareerSeries.Find(header)!;
            int open = Math.Min(series.Open, series.Levels);
            missions.ChangeMissionCurrentValue(key, open, true);
            if (key == GameMissionKeyList.OfflineNightLevelFinished)
                missions.ChangeMissionCurrentValue(GameMissionKeyList.OfflineNightAllLevelFinished, open, true);
            else byDay += open;
        }
        missions.ChangeMissionCurrentValue(GameMissionKeyList.OfflineDayAllLevelFinished, byDay, true);
        if (!carTracker.carSpeedRule) missions.ChangeMissionCurrentValue(GameMissionKeyList.OfflineSpeedUnderLevelFinished, 1, false);
        if (carTracker.carCrashCount == 0) missions.ChangeMissionCurrentValue(GameMissionKeyList.OfflineCrashLevelFinished, 1, false);
        missions.SaveMission(false);
    }

    /// <summary>A video was watched for a level.</summary>
    public void Watch20AdsMission()
    {
        GameMissionManager.Instance.ChangeMissionCurrentValue(GameMissionKeyList.Watch20Ads, 1, false);
        GameMissionManager.Instance.SaveMission(false);
    }
}

/// <summary>Watches the player's car for as long as a level is open.</summary>
public sealed class GameMissionCarTracker : Component
{
    const int carSpeedValue = 80;

    public int carCrashCount { get; private set; }

    /// <summary>It was once faster than the careful drive.</summary>
    public bool carSpeedRule { get; private set; }

    protected override void OnCreated() => StartPointScript.crashAction += CarCrashCount;
    protected override void OnDestroyed() => StartPointScript.crashAction -= CarCrashCount;

    void CarCrashCount() => carCrashCount++;

    protected override void OnFrame()
    {
        if (StartPointScript.Instance?.bus is { speed: > carSpeedValue }) carSpeedRule = true;
    }
}
