using Quarv.Engine;
using static Quarv.LaneLight.LightType;
using IndicatorsOn = Quarv.VHC_CarControllerV3.IndicatorsOn;

namespace Quarv;

/// <summary>Nobody drives over a red light. Whoever came to the line before it was red may clear the junction.</summary>
public sealed class TrafficLightRule : RoadRule
{
    readonly HashSet<Approach> passed = [], failed = [];
    Approach? at;
    bool wasRed;

    public override RuleType Type => RuleType.LightRule;

    protected override void OnStarted() => Road.JunctionReached += Cross;

    protected override void OnStep()
    {
        if (Road.Arm != at) (at, wasRed) = (Road.Arm, true);
        if (at is not null && (Road.BeforeNose > Approach.StopLine || Speed < 1)) wasRed = IsRed(at);
    }

    public static bool IsRed(Approach arm) => Light(arm) == Red;

    /// <summary>What the light of an arm shows; none where there is no light.</summary>
    public static LaneLight.LightType? Light(Approach arm) => TrafficRuleSystemGameManager.Instance?.LightOf(arm);

    /// <summary>Each light praises once and blames once.</summary>
    void Cross(Approach arm)
    {
        if (Road.Car.direction < 0 || Light(arm) is not { } light) return;
        if (light != Red && passed.Add(arm)) Passed();
        else if (light == Red && wasRed && failed.Add(arm)) Failed();
    }
}

/// <summary>Nobody halts where people cross while they have green.</summary>
public sealed class PedestrianCrossingRule : RoadRule
{
    const float From = 0.5f, To = 4.2f, Patience = 1.5f;

    Approach? told;
    float stands;

    public override RuleType Type => RuleType.PedestrianCrossingRule;

    protected override void OnStep()
    {
        bool blocks = Road.Arm is { } arm && arm != told && Road.Ahead is > From and < To && Speed < 1 && TrafficLightRule.IsRed(arm);
        stands = blocks ? stands + Clock.Step : 0;
        if (stands < Patience) return;
        told = Road.Arm;
        Failed();
    }
}

/// <summary>At a stop sign one stands for a moment, even if nobody comes.</summary>
public sealed class StopRule : RoadRule
{
    /// <summary>Metres: the town's own cars stand a little before the line, too.</summary>
    const float Long = Approach.StopLine + 4;

    const float Stands = 5;

    public float WaitLimit = 1;
    float currentWaitTime;
    Approach? at;
    bool needToStop;

    public override RuleType Type => RuleType.StopRule;

    protected override void OnStarted() => Road.JunctionReached += Leave;

    protected override void OnStep()
    {
        if (Road.Arm != at)
        {
            at = Road.Arm;
            currentWaitTime = 0;
            // Whoever comes out of a drive beside the sign is not asked.
            needToStop = at is not null && Road.BeforeNose > Long && WorldMap.Instance!.Layout.MustStop(at);
        }
        if (needToStop && Road.BeforeNose < Long && Speed < Stands) currentWaitTime += Clock.Step;
    }

    void Leave(Approach arm)
    {
        if (!needToStop || arm != at || Road.Car.direction < 0) return;
        if (currentWaitTime > WaitLimit) Passed();
        else Failed();
    }
}

/// <summary>Whoever turns says so before. Roundabouts ask for nothing.</summary>
public sealed class TurnTriggerSystem : RoadRule
{
    /// <summary>Seconds that a slow turn takes, with the moment before it.</summary>
    const float Remembered = 8;

    public override RuleType Type => RuleType.TurnRule;

    protected override void OnStarted() => Road.Turned += (from, turn) =>
    {
        if (from.Node.Control != Control.Roundabout && Road.Car.direction > 0) TurnTriggerControl(turn);
    };

    public void TurnTriggerControl(Turn turn)
    {
        if (turn is not (Turn.Left or Turn.Right)) return;
        if (Road.HasShown(turn == Turn.Left ? IndicatorsOn.Left : IndicatorsOn.Right, Remembered)) Passed();
        else Failed();
    }
}
