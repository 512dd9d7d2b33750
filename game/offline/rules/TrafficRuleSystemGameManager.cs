using Quarv.Engine;

namespace Quarv;

/// <summary>The referee of the road, who also knows the lanes of the scene.</summary>
public sealed class TrafficRuleSystemGameManager : SingletonBehaviour<TrafficRuleSystemGameManager>
{
    Dictionary<Approach, LaneTrafficLight>? lights;

    public LaneNet? laneManager;

    /// <summary>All rules, to be laid below a car.</summary>
    public Template? RuleTriggerBlueprint;

    /// <summary>A rule was kept or broken. It counts when it is told.</summary>
    public Signal<TrafficRule> RulePassed = new(), RuleFailed = new();

    /// <summary>Points for keeping to the rules.</summary>
    public int PlayerScore { get; set; } = TrafficRuleData.FirstScore;

    /// <summary>How often each rule was kept and broken; those that never came up are absent.</summary>
    public Dictionary<RuleType, int> passedRules = [], failedRules = [];

    /// <summary>Whether the stops of a level bring experience, too.</summary>
    public bool IsBonusEnabled = true;

    SceneObject? trigger { get => field.Live(); set; }

    /// <summary>Whether somebody is judged now.</summary>
    public bool IsJudging => trigger is not null;

    /// <summary>The car that is judged.</summary>
    public static class CarInfo
    {
        static VHC_CarControllerV3? Car => Vehicle.Current?.Controller;

        public static bool IsSeatBeltOn => Car is { isSeatBeltUsed: true };
        public static float CarSpeed => Car?.speed ?? 0;
        public static bool IsLeftTurnLightOn => Car is { indicatorLeftOn: true };
        public static bool IsRightTurnLightOn => Car is { indicatorRightOn: true };
    }

    /// <summary>What the light of an arm shows; none where there is no light.</summary>
    public LaneLight.LightType? LightOf(Approach arm)
    {
        lights ??= Scenes.FindAll<LaneTrafficLight>().Where(light => light.Arm is not null).ToDictionary(light => light.Arm!);
        return lights.GetValueOrDefault(arm)?.Shown;
    }

    /// <summary>Judges a car by all rules from now on, beginning with a fresh score; one at a time.</summary>
    public void OnlineTrafficRuleInitVehicle(VHC_CarControllerV3 localCar)
    {
        (PlayerScore, passedRules, failedRules) = (TrafficRuleData.FirstScore, [], []);
        TrafficRulesView.Instance?.Begin(PlayerScore);
        Judge(localCar);
    }

    /// <summary>After a loss points and mistakes stay as they are; only who had no points left begins afresh.</summary>
    public void GoOn(VHC_CarControllerV3 localCar)
    {
        if (PlayerScore < 1) OnlineTrafficRuleInitVehicle(localCar);
        else Judge(localCar);
    }

    void Judge(VHC_CarControllerV3 localCar)
    {
        StopJudging();
        if (localCar.Object.Get<Vehicle>() is null) localCar.Object.Add(new Vehicle());
        if (localCar.Object.Get<CrashDetector>() is null) localCar.Object.Add(new CrashDetector());
        TrafficRuleEventController.Instance?.NextRuleCalled += NextRuleCalled;
        trigger = RuleTriggerBlueprint?.Create(localCar.Object, place => place.Add(new RoadSense(localCar)));
    }

    /// <summary>After the end of a drive nothing is judged any more.</summary>
    public void StopJudging()
    {
        trigger?.DestroyNow();
        TrafficRuleEventController.Instance?.NextRuleCalled -= NextRuleCalled;
        TrafficRuleEventController.Instance?.TrafficRulesHistory.Clear();
    }

    /// <summary>Others begin, too.</summary>
    public void ActiveSeatBeltRule() => trigger?.Get<SeatBeltRule>()?.SeatBeltActive();

    void NextRuleCalled(TrafficRuleEventInfo info)
    {
        var type = info.TrafficRule.Type;
        var row = TrafficRuleData.Of(type)!;
        var counts = info.Passed ? passedRules : failedRules;
        counts[type] = counts.GetValueOrDefault(type) + 1;
        IncreasePlayerScore(info.Passed ? row.PassedScoreEarn : -row.FailedScoreLost, type.ToString());
    }

    /// <summary>In a room the others hear of the score, and it never ends the drive.</summary>
    public void IncreasePlayerScore(int score, string type)
    {
        PlayerScore += score;
        if (Rooms.Inside)
        {
            OTDGameManager.Instance?.ExpEvent(PlayerScore);
            return;
        }
        TrafficRulesView.Instance?.BonusExpControl(PlayerScore);
        if (PlayerScore >= 1) return;
        PlayerScore = 0;
        TrafficRulesView.Instance?.LoseGame(Reason.trafficrule);
    }
}
