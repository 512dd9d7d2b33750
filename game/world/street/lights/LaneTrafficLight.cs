using Quarv.Engine;

namespace Quarv;

/// <summary>Plays the phases of the lights over one arm of a junction, and holds the traffic behind them.</summary>
public sealed class LaneTrafficLight : Component
{
    /// <summary>The arm over which it hangs.</summary>
    public Approach? Arm;

    public List<LaneLight?> lights = [];
    public LaneNet? manager;
    public List<LanePointReference> pointsNormalLight = [];
    public bool yellowLightsStopTraffic = true;

    /// <summary>The phase on show, and the first one to play.</summary>
    public int lightToPlay;
    public float remainingTime = -1;

    /// <summary>The next phase is as long as the room's master said.</summary>
    public bool isFirst;
    public float getTimerToMasterClient = 10;
    public int getIndexToMaster = -1;

    public int trafficLightID { get; private set; }
    public bool weHaveManager { get; private set; }

    RunningRoutine? playing;

    public LaneLight.LightType? Shown => lightToPlay < lights.Count ? lights[lightToPlay]?.lightType : null;

    /// <summary>How long the cars will still have red; 0 when they have not.</summary>
    public float SecondsOfRed
    {
        get
        {
            if (remainingTime < 0 || lightToPlay >= lights.Count || lights[lightToPlay]?.lightType != LaneLight.LightType.Red) return 0;
            float sum = remainingTime;
            for (int i = 1; i < lights.Count && lights[(lightToPlay + i) % lights.Count] is { lightType: LaneLight.LightType.Red } next; i++)
                sum += next.lightTime;
            return sum;
        }
    }

    protected override void OnStarted()
    {
        trafficLightID = Id;
        if (manager is null && (manager = TrafficRuleSystemGameManager.Instance?.laneManager) is null)
            Log.Error("TrafficRuleSystemGameManager.Instance.laneManager null!");
        weHaveManager = manager is not null;
        var shown = playing is null ? null : lights[lightToPlay];
        foreach (var light in lights)
            if (light != shown) light?.Hide();
        // What the master said came before the lanes were known.
        if (shown is not null) Begin(shown);
        else if (lights.Count > 0 && weHaveManager && RunsAlone()) Play();
    }

    /// <summary>In a free ride the master runs the lights, and the others follow him.</summary>
    static bool RunsAlone()
    {
        if (!Rooms.Inside) return true;
        string mode = ModeManager.Played;
        return mode == ModeManager.Traffic || mode == ModeManager.FreeRide && Rooms.IsMaster;
    }

    void Play()
    {
        playing?.Stop();
        playing = Run(PlayLights);
    }

    public async Routine PlayLights()
    {
        while (Next() is { } light)
        {
            Begin(light);
            for (remainingTime = isFirst ? getTimerToMasterClient : light.lightTime; remainingTime > 0; remainingTime -= Clock.Delta)
                await Wait.Frame;
            isFirst = false;
            light.Hide();
            lightToPlay++;
        }
    }

    /// <summary>The phase to play, past those that are empty; none when all are.</summary>
    LaneLight? Next()
    {
        for (int i = 0; i < lights.Count; i++, lightToPlay++)
        {
            if (lightToPlay >= lights.Count) lightToPlay = 0;
            if (lights[lightToPlay] is { } light) return light;
        }
        return null;
    }

    void Begin(LaneLight light)
    {
        light.Show();
        if (manager is null || light.lightType == LaneLight.LightType.NoLights || light.lightType == LaneLight.LightType.Yellow
            && !yellowLightsStopTraffic) return;
        bool free = light.lightType == LaneLight.LightType.Green;
        foreach (var point in pointsNormalLight) ChangeReservation(point, free ? 0 : trafficLightID, free ? -1 : trafficLightID);
    }

    public void ChangeReservation(LanePointReference point, int ID, int lID)
    {
        var lane = manager!.Lanes[point.lane];
        if (point.connector == -1)
        {
            lane.Points[point.point].ReservedBy = ID;
            return;
        }
        var connector = lane.Connectors[point.connector];
        connector.Points[point.point].ReservedBy = ID;
        (connector.Closed, connector.GreenFor) = (ID != 0 || lID != -1, -1);
    }

    /// <summary>Takes over a phase of the master's light; both clocks are those of the room.</summary>
    public void GetLightInfoToMasterClient(int index, float timer, float masterRoomnet, float currentRoomnet)
    {
        if (lights.Count == 0) return;
        float delay = currentRoomnet - masterRoomnet;
        getIndexToMaster = lightToPlay = index;
        isFirst = true;
        getTimerToMasterClient = timer - delay;
        for (int skipped = 0; skipped < 2 && getTimerToMasterClient <= 0; skipped++)
        {
            lightToPlay = (lightToPlay + 1) % lights.Count;
            getTimerToMasterClient = (lights[lightToPlay]?.lightTime ?? 0) - delay;
        }
        Play();
    }
}
