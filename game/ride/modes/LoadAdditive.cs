using Quarv.Engine;

namespace Quarv;

/// <summary>Adds the scene of the chosen mode, with its rules and its panel, to the map it stands in.</summary>
public sealed class LoadAdditive : Component
{
    const float OnlineCoverSeconds = 7;
    const string RankedScene = "OnlineRankedRace";

    static readonly string[] rankedMaps = ["race_track_lake", "Drift Track", "Sprint Track", Constants.CountryCity, Constants.FestivalNight];

    bool isLoadOnlineRanked;

    public string currentMode { get; private set; } = ModeManager.Alone;
    public SceneObject? gameMissionTracker { get => field.Live(); private set; }

    /// <summary>Hides the map until its mode is there.</summary>
    public SceneObject? loadingCanvas { get => field.Live(); init; }
    public SceneLoad? async { get; private set; }

    public void CloseCanvas() => loadingCanvas?.Active = false;

    public async Routine StartAsyncLevel(string level)
    {
        async = Scenes.Load(level, LoadMode.Add);
        await async;
        CloseCanvas();
    }

    protected override void OnCreated()
    {
        currentMode = ModeManager.Played;
        Log.Info("Loading " + currentMode);
        switch (currentMode)
        {
            case ModeManager.Alone:
                Run(StartAsyncLevel("Gameplay"));
                return;
            case ModeManager.FreeRide:
                Run(StartOnline);
                After(OnlineCoverSeconds, CloseCanvas);
                break;
            case ModeManager.Traffic:
                Run(StartAsyncLevel("OnlineTrafficDriving"));
                break;
            case OBRManager.Mode when Scenes.Active.Name == Constants.OBR:
                Run(StartAsyncLevel(OBRManager.Scene));
                break;
            case ModeManager.Parking:
                Run(StartAsyncLevel(Constants.ParkingRaceSceneName));
                break;
        }
        CountMissions();
    }

    /// <summary>After a change of map the others' messages have waited; they may only come once there is a mode to hear them.</summary>
    async Routine StartOnline()
    {
        await Scenes.Load("onlineGameplay", LoadMode.Add);
        if (API.CameFromMapChangerBoolean) (Rooms.Paused, API.CameFromMapChangerBoolean) = (false, false);
        await Wait.Until(() => NetworkManager.Instance?.localCar is not null);
        CloseCanvas();
    }

    void CountMissions()
    {
        gameMissionTracker = new SceneObject("GameMissionOnlineTracker");
        var tracker = gameMissionTracker.Add<GameMissionOnlineTracker>();
        tracker.GameMissionTrackerControl();
        GameMissionManager.Instance.gameMissionOnlineTracker = tracker;
    }

    protected override void OnEnabled()
    {
        Scenes.Opened -= OnSceneLoaded;
        Scenes.Opened += OnSceneLoaded;
    }

    void OnSceneLoaded(Scene scene, LoadMode mode)
    {
        Log.Info($"OnSceneLoaded: {scene.Name}");
        Log.Info($"{mode}");
        if (currentMode == ModeManager.Ranked && rankedMaps.Contains(scene.Name))
        {
            if (!isLoadOnlineRanked) Scenes.Load(RankedScene, LoadMode.Add);
            isLoadOnlineRanked = true;
            Log.Warning("OnSceneLoaded OnlineRankedRace");
        }
        if (scene.Name != RankedScene) return;
        CloseCanvas();
        Rooms.Paused = false;
    }
}
