using Quarv.Engine;

namespace Quarv;

/// <summary>Decides whether the driver keeps one rule of the road. It lies below the car that is judged.</summary>
public abstract class TrafficRule : Component
{
    public Signal OnPassed = new(), OnFailed = new();

    public abstract RuleType Type { get; }

    /// <summary>It was praised before a loss, after which the same drive goes on.</summary>
    protected bool WasPassed => TrafficRuleSystemGameManager.Instance?.passedRules.ContainsKey(Type) == true;

    protected void Passed()
    {
        OnPassed.Raise();
        TrafficRuleSystemGameManager.Instance?.RulePassed.Raise(this);
    }

    protected void Failed()
    {
        OnFailed.Raise();
        TrafficRuleSystemGameManager.Instance?.RuleFailed.Raise(this);
    }
}

/// <summary>A rule for some places on the roads.</summary>
public abstract class RoadRule : TrafficRule
{
    protected RoadSense Road { get; private set; } = null!;
    protected float Speed => Road.Car.speed;

    protected override void OnCreated() => Road = Object.Get<RoadSense>()!;
}
