using Quarv.Engine;
using IndicatorsOn = Quarv.VHC_CarControllerV3.IndicatorsOn;

namespace Quarv;

/// <summary>A change of lanes wants the indicator. One that is taken back was none.</summary>
public sealed class DoubleLaneRule : RoadRule
{
    /// <summary>A car belongs to a lane whose middle is nearer than this part of its width.</summary>
    const float Settled = 0.3f, Remembered = 5;

    /// <summary>Metres behind a junction in which one may still choose.</summary>
    const float Chooses = 25;

    /// <summary>Numbers rise to the left; 0 is none.</summary>
    public int StartLane, EndLane;

    public override RuleType Type => RuleType.DoubleLaneRule;

    protected override void OnStep()
    {
        if (Road.Arm is not { LanesIn: > 1 } arm || Road.IsOncoming || Road.Behind < Chooses)
        {
            (StartLane, EndLane) = (0, 0);
            return;
        }
        float wide = RoadSizes.Lane(arm.Strip.Edge.Kind);
        for (int lane = 0; lane < arm.LanesIn; lane++)
            if (MathF.Abs(Road.Right - arm.Way * arm.Strip.Lane(lane, arm.Way)) < Settled * wide) EndLane = arm.LanesIn - lane;
        if (StartLane != 0) CheckRule();
        StartLane = EndLane;
    }

    public void CheckRule()
    {
        if (EndLane == StartLane) return;
        bool left = EndLane > StartLane, shown = Road.HasShown(left ? IndicatorsOn.Left : IndicatorsOn.Right, Remembered);
        if (ModeManager.type == ModeType.Tutorial) TutorialManager.Instance?.LaneChanged(left, shown);
        else if (shown) Passed();
        else Failed();
    }
}

/// <summary>The other side of a narrow road is there for overtaking, and not for long.</summary>
public sealed class OvertakingRule : RoadRule
{
    public float OvertakingTimeLimit = 6;
    float currentOvertakingTime;

    public override RuleType Type => RuleType.OvertakingRule;

    /// <summary>One lane for each way.</summary>
    public static bool IsNarrow(Approach arm) => arm is { LanesIn: 1, LanesOut: 1 };

    protected override void OnStep()
    {
        if (!Road.IsOncoming || !IsNarrow(Road.Arm!))
        {
            currentOvertakingTime = 0;
            return;
        }
        float before = currentOvertakingTime;
        if ((currentOvertakingTime += Clock.Step) > OvertakingTimeLimit && before <= OvertakingTimeLimit) Failed();
    }
}

/// <summary>Against the traffic of a wide road or a one-way street one is told soon, and again and again.</summary>
public sealed class WrongWayRule : RoadRule
{
    public float InitialInterval = 3, ErrorInterval = 5;
    float currentTime;

    /// <summary>The car has not been on its own side since.</summary>
    bool ruleFailed;

    public override RuleType Type => RuleType.WrongWayRule;

    protected override void OnStep()
    {
        // On a junction the clock only waits.
        if (Road.Arm is not { } arm) return;
        if (!Road.IsOncoming || OvertakingRule.IsNarrow(arm))
        {
            ruleFailed = false;
            return;
        }
        if (!ruleFailed) (ruleFailed, currentTime) = (true, ErrorInterval - InitialInterval);
        if ((currentTime += Clock.Step) <= ErrorInterval) return;
        currentTime = 0;
        Failed();
    }
}

/// <summary>Each street blames once for its limit, and not before one had time to brake.</summary>
public sealed class SpeedLimitRule : RoadRule
{
    const float Interval = 1, Forgiven = 5, Brakes = 4;

    (string Street, int Limit) zone;
    double since;
    bool hasPassedSpeedLimit;

    public override RuleType Type => RuleType.SpeedLimitRule;

    protected override void OnStarted() => After(Interval, CheckSpeedLimit, Interval);

    public void CheckSpeedLimit()
    {
        if (Road.Arm is not { } arm) return;
        var here = (arm.Strip.Edge.Street, arm.Strip.Edge.Limit);
        if (here != zone) (zone, since, hasPassedSpeedLimit) = (here, Clock.Time, false);
        if (hasPassedSpeedLimit || Speed <= zone.Limit + Forgiven || Clock.Time - since < Brakes) return;
        hasPassedSpeedLimit = true;
        Failed();
    }
}
