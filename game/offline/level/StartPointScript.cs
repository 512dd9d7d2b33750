using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Why a level was lost.</summary>
public enum Reason { collide, timesup, trafficrule, rival }

/// <summary>
/// Runs the level that is played: brings the car to the start, opens one stop after the other, counts lives and time, and ends the level once.
/// </summary>
public sealed partial class StartPointScript : Component
{
    const float FirstStopAfter = 1, Above = 0.05f;

    public static Signal levelStarted = new();

    public static StartPointScript? Instance { get => field.Live(); private set; }

    /// <summary>Cash for the level; in an endless one, what its stops have paid so far.</summary>
    public int gain;

    /// <summary>One stop follows the other, each pays, and nobody wins.</summary>
    public bool isFreeMap;
    public int firstGain;
    public int StopsTaken { get; private set; }

    /// <summary>How the car stood in its last stop.</summary>
    Pose? parked;

    /// <summary>The streets are empty, but for a rival.</summary>
    public bool noTraffic;

    /// <summary>In driving order.</summary>
    public BusStopScript[] busStops = [];
    public int busStopIndex;

    /// <summary>The rings of a race or a drive against the clock.</summary>
    public CheckpointController? CController { get => field.Live(); set; }
    public RacingManager? race { get => field.Live(); set; }

    public bool IsTimeAttackLevel => CController is not null && !IsRacingLevel;
    public bool IsRacingLevel => race is not null;

    /// <summary>Whether keeping to the rules of the road counts.</summary>
    public bool IsJudged;

    /// <summary>The player's car.</summary>
    public VHC_CarControllerV3? bus { get => field.Live(); private set; }

    /// <summary>Its number is read from the name of the object above.</summary>
    public string Level => Object.Parent!.Name;

    /// <summary>Where to go now.</summary>
    public SceneObject? Goal => CController is { } rings ? rings.Current?.Object
        : busStopIndex < busStops.Length && busStops[busStopIndex].Object is { Shown: true } stop ? stop : null;

    protected override void OnStarted()
    {
        Instance = this;
        ThisPlayer.Begin(new(this) { IsMeasured = true, Goal = () => IsOver ? null : Goal, Recover = Recover });
        if (ScriptManager.Instance is { } scripts) scripts.dict[nameof(StartPointScript)] = this;
        GameMissionOfflineTracker.Begin();
        gain = OfflineLevelsRewardInfos.OfflrdsineLevelRewards.GetValueOrDefault(Level);
        if (isFreeMap) (firstGain, gain) = (gain, 0);
        PutCar();
        (lifemax, endingTime, startedAt, lastCollide) = (life, time, Clock.Time, Clock.Time);
        foreach (var (i, stop) in busStops.Index())
        {
            (stop.startPoint, stop.id) = (this, i);
            stop.Close();
        }
        After(FirstStopAfter, ActivateFirstBusStop);
        if (IsJudged) Judge();
        if (Scenes.Find<TrafficSpawner>() is { } traffic)
        {
            traffic.Switch(!noTraffic);
            if (!noTraffic) traffic.Refill();
        }
        AchievementManager.Instance.OnLevelStarted();
        AnalyticsManager.Instance.Log("LevelStarted", "name", Level);
        levelStarted.Raise();
    }

    void PutCar()
    {
        var start = Object.WorldPose;
        bus = PlayerSpawner.Put(start with { Position = start.Position + Vector3.UnitY * (VHC_CarControllerV3.RootHeight + Above) },
            // The lever alone chooses between forwards and back.
            car => car.Get<VHC_CarControllerV3>()!.SemiAutomaticGear = true).Get<VHC_CarControllerV3>()!;
        bus._lifeScript = bus.Object.Add(new LifeScript { sp = this });
        bus._ruleSystem = bus.Object.Add(new RuleSystem());
        Scenes.Find<VHC_DashboardInputs>()?.NeedleKur(bus.Object);
    }

    void Judge()
    {
        if (TrafficRuleSystemGameManager.Instance is not { } referee) return;
        referee.IsBonusEnabled = CController is null;
        referee.OnlineTrafficRuleInitVehicle(bus!);
    }

    void ActivateFirstBusStop()
    {
        if (busStopIndex < busStops.Length) busStops[busStopIndex].Open();
    }

    /// <summary>The car stands in a stop.</summary>
    public void NextStop(BusStopScript stop)
    {
        if (stop.id != busStopIndex || IsOver) return;
        parked = bus!.Object.WorldPose with { Position = bus.Object.Position with { Y = stop.Object.Position.Y } };
        stopReached.Raise();
        if (isFreeMap) PayStop();
        else if (stop.id + 1 == busStops.Length)
        {
            Win();
            return;
        }
        stop.Close();
        busStopIndex = isFreeMap ? AnyOther(stop.id) : stop.id + 1;
        busStops[busStopIndex].Open();
    }

    int AnyOther(int stop) => busStops.Length < 2 ? stop : (stop + Random.Shared.Next(1, busStops.Length)) % busStops.Length;

    void PayStop()
    {
        StopsTaken++;
        gain += firstGain;
        endingTime += timeGain;
        new Earnings(firstGain).Give();
    }

    /// <summary>Puts a stuck car back to where it was last right. On the long way to a single ring that is the nearest road.</summary>
    public void Recover()
    {
        if (bus is not { } car || IsOver) return;
        var back = CController is { Checkpoints.Length: 1 } ? PlayerSpawner.Roadside(car.Object.WorldPose)
            : PlayerSpawner.OnWheels(CController?.Anchor ?? parked ?? Object.WorldPose);
        PutBack(back);
    }

    void PutBack(Pose place)
    {
        TrafficSpawner.Clear(place.Position);
        bus!.Run(bus.PutAt(place.Position, place.Rotation));
    }
}
