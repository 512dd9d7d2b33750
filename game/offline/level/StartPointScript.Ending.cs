using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public sealed partial class StartPointScript
{
    const int VibrationOfWin = 500;

    /// <summary>Metres from the start for which somebody would pay.</summary>
    const float Worth = 10;

    readonly DrivenWay way = new();

    /// <summary>Raised when all that belongs to it is done and saved.</summary>
    public static Signal winAction = new(), loseAction = new();

    /// <summary>A stop was taken.</summary>
    public static Signal stopReached = new();

    double startedAt;

    public bool PlayerWon { get; private set; }
    public bool PlayerLost { get; private set; }
    public bool IsOver => PlayerWon || PlayerLost;

    /// <summary>Why it was lost.</summary>
    public Reason reason { get; private set; }

    /// <summary>How long a won level took.</summary>
    public TimeSpan EndTime { get; private set; }

    /// <summary>Pays and opens the next level, once.</summary>
    public void Win()
    {
        if (IsOver) return;
        (PlayerWon, EndTime) = (true, TimeSpan.FromSeconds(Clock.Time - startedAt));
        Stop();
        VibrationSystem.Vibrate(VibrationOfWin);
        Database.Instance.Cash += gain;
        if (race is { } won) TrafficRuleSystemGameManager.Instance?.PlayerScore = won.xpReward;
        AddUpRules();
        if (LevelSeries.Playing(Level) is var (series, number)) series.Pass(number);
        Database.Instance.Save(true);
        bus?._ruleSystem?.EXPCalculator(Level);
        GameMissionOfflineTracker.Instance?.LevelFinished();
        AchievementManager.Instance.OnLevelCompleted();
        AnalyticsManager.Instance.Log("LevelCompleted", "name", Level);
        AdnexoManager.InterstitialControl();
        winAction.Raise();
    }

    /// <summary>A watched video pays the level once more.</summary>
    public void WatchAd() => AdnexoManager.instance?.ShowAdWithDelegate(() =>
    {
        if (!PlayerWon || HasDoubled) return;
        HasDoubled = true;
        new Earnings(gain).Give();
        GameMissionOfflineTracker.Instance?.Watch20AdsMission();
    });

    public bool HasDoubled { get; private set; }

    /// <summary>What was done counts, told or not.</summary>
    void AddUpRules()
    {
        if (TrafficRuleSystemGameManager.Instance is not { IsJudging: true } referee) return;
        TrafficRuleEventController.Instance?.CountAll();
        TrafficRulesView.Instance?.WinScreenExpInformation($"{gain}", busStops.Length);
        referee.StopJudging();
    }

    public void Lose(Reason why)
    {
        if (IsOver) return;
        (PlayerLost, reason) = (true, why);
        Stop();
        TrafficRuleSystemGameManager.Instance?.StopJudging();
        AchievementManager.Instance.OnLevelFailed();
        AnalyticsManager.Instance.Log("LevelLost", ["name", "car"], [Level, Database.Instance.CurrentCar]);
        AdnexoManager.InterstitialControl();
        loseAction.Raise();
    }

    void Stop()
    {
        race?.turnRacingMusicOff.Raise();
        if (bus is not { } car) return;
        car.Held = true;
        car.Object.GetBelow<SensorScript>(hiddenToo: true)?.mute = true;
    }

    /// <summary>Makes a lost level a won one.</summary>
    public void SkipLevel()
    {
        PlayerLost = false;
        Win();
    }

    /// <summary>Whether it is worth more than a new start.</summary>
    public bool MayGoOn => PlayerLost && !IsRacingLevel && (busStopIndex > 0 || StopsTaken > 0 || CController is { CheckpointIndex: > 0 }
        || GoesOnAt is { } place && Vector3.Distance(place.Position, Object.Position) > Worth);

    /// <summary>What was hit still stands where the car is; otherwise that is the place.</summary>
    Pose? GoesOnAt => reason == Reason.collide ? way.Back : way.Here;

    /// <summary>Goes on after a loss from where he had come to, with the stops or rings that one has, all lives and the whole time.</summary>
    public void ResetGame()
    {
        (life, endingTime) = (lifemax, time);
        CController?.ResetTime();
        GoOn();
        // A car that rolled to a halt may have left its ring behind.
        if (GoesOnAt is { } place && (reason == Reason.collide || CController is not null)) PutBack(InLane(place));
        // Or it stands in its stop now.
        else ActivateFirstBusStop();
        if (IsJudged) TrafficRuleSystemGameManager.Instance?.GoOn(bus!);
    }

    /// <summary>On the pavement he would only meet the next tree.</summary>
    Pose InLane(Pose place) => WorldMap.Instance?.Layout.LaneBeside(place, bus!.Half.X) is { } lane
        ? PlayerSpawner.OnWheels(lane) : place with { Position = place.Position + Above * Vector3.UnitY };

    void GoOn()
    {
        if (PlayerWon || bus is not { } car) return;
        (PlayerLost, lastCollide, car.Held) = (false, Clock.Time, false);
        car.Object.GetBelow<SensorScript>(hiddenToo: true)?.mute = false;
    }
}
