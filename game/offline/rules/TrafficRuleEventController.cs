using Quarv.Engine;

namespace Quarv;

/// <summary>One rule that was kept or broken.</summary>
public sealed record TrafficRuleEventInfo(TrafficRule TrafficRule, bool Passed);

/// <summary>Tells one report of the rules after the other, a second apart, however many come at once.</summary>
public sealed class TrafficRuleEventController : SingletonBehaviour<TrafficRuleEventController>
{
    const int MostPopups = 1;

    public static readonly IReadOnlyDictionary<RuleType, string> rulePassedStringKeys = new Dictionary<RuleType, string>
    {
        [RuleType.LightRule] = "Light Rule Succeeded",
        [RuleType.PedestrianCrossingRule] = "Pedestrain Rule Passed",
        [RuleType.WrongWayRule] = "Wrong Way Rule Succeeded",
        [RuleType.SpeedLimitRule] = "Speed Limit Rule Succeeded",
        [RuleType.TurnRule] = "Turn Rule Succeeded",
        [RuleType.SeatBeltRule] = "Seat Belt Rule Succeeded",
        [RuleType.OvertakingRule] = "Overtaking Rule Passed",
        [RuleType.StopRule] = "Stop Rule Succeeded",
        [RuleType.DoubleLaneRule] = "Double Lane Rule Succeeded",
        [RuleType.NightLightRule] = "Night Light Rule Succeeded",
        [RuleType.CrashRule] = "Crash Rule Succeeded",
        [RuleType.ParkedSuccessRule] = "Parked Rule Succeeded",
        [RuleType.CheckpointPassedRule] = "Checkpoint Rule Succeeded",
    };

    public static readonly IReadOnlyDictionary<RuleType, string> ruleFailedStringKeys = new Dictionary<RuleType, string>
    {
        [RuleType.LightRule] = "Light Rule Failed",
        [RuleType.PedestrianCrossingRule] = "Pedestrain Rule Failed",
        [RuleType.WrongWayRule] = "Wrong Way Rule Failed",
        [RuleType.SpeedLimitRule] = "Speed Limit Rule Failed",
        [RuleType.TurnRule] = "Turn Rule Failed",
        [RuleType.SeatBeltRule] = "Seat Belt Rule Failed",
        [RuleType.OvertakingRule] = "Overtaking Rule Failed",
        [RuleType.StopRule] = "Stop Rule Failed",
        [RuleType.DoubleLaneRule] = "Double Lane Rule Failed",
        [RuleType.NightLightRule] = "Night Light Rule Failed",
        [RuleType.CrashRule] = "Crash Rule Failed",
        [RuleType.ParkedSuccessRule] = "Parked Rule Failed",
        [RuleType.CheckpointPassedRule] = "Checkpoint Rule Failed",
    };

    public float CallNextRuleMethodInterval = 1;

    /// <summary>A report counts now.</summary>
    public Signal<TrafficRuleEventInfo> NextRuleCalled = new();

    /// <summary>Those that still wait, in the order in which they came.</summary>
    public List<TrafficRuleEventInfo> TrafficRulesHistory { get; } = [];

    static TrafficRuleSystemGameManager? Referee => TrafficRuleSystemGameManager.Instance;

    protected override void OnEnabled()
    {
        Referee?.RulePassed += PassedTrafficRulesListAdder;
        Referee?.RuleFailed += FailedTrafficRulesListAdder;
    }

    protected override void OnDisabled()
    {
        Referee?.RulePassed -= PassedTrafficRulesListAdder;
        Referee?.RuleFailed -= FailedTrafficRulesListAdder;
    }

    protected override void OnStarted() => After(0, CallNextRuleMethod, CallNextRuleMethodInterval);

    /// <summary>What earns nothing isn't told.</summary>
    public void PassedTrafficRulesListAdder(TrafficRule rule)
    {
        if (TrafficRuleData.Of(rule.Type) is { PassedScoreEarn: > 0 }) TrafficRulesHistory.Add(new(rule, true));
    }

    public void FailedTrafficRulesListAdder(TrafficRule rule)
    {
        if (TrafficRuleData.Of(rule.Type) is not null) TrafficRulesHistory.Add(new(rule, false));
    }

    public void CallNextRuleMethod()
    {
        if (TrafficRulesHistory.Count == 0 || TrafficRulesView.Instance is { popupCount: > MostPopups }) return;
        var next = TrafficRulesHistory[0];
        TrafficRulesHistory.RemoveAt(0);
        var type = next.TrafficRule.Type;
        var row = TrafficRuleData.Of(type)!;
        if (next.Passed) TrafficRulesView.Instance?.RulePassed(type, rulePassedStringKeys[type], row.PassedScoreEarn, "+");
        else TrafficRulesView.Instance?.RuleFailed(type, ruleFailedStringKeys[type], row.FailedScoreLost, "-");
        NextRuleCalled.Raise(next);
    }

    /// <summary>Counts all that still wait, without a word: the level is won.</summary>
    public void CountAll()
    {
        while (TrafficRulesHistory.Count > 0)
        {
            var next = TrafficRulesHistory[0];
            TrafficRulesHistory.RemoveAt(0);
            NextRuleCalled.Raise(next);
        }
    }
}
