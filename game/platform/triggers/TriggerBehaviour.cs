using Quarv.Engine;

namespace Quarv;

public enum TriggerMethod { Manually, OnEnable, OnStart, OnDisable, OnDestroy }

/// <summary>Raises its signal at a moment of its life, if a condition holds.</summary>
public abstract class TriggerBehaviour : Component
{
    public TriggerMethod Method { get; init; }
    public Signal OnTriggered = new();

    public abstract void Trigger();

    void At(TriggerMethod moment)
    {
        if (Method == moment) Trigger();
    }

    protected override void OnEnabled() => At(TriggerMethod.OnEnable);
    protected override void OnStarted() => At(TriggerMethod.OnStart);
    protected override void OnDisabled() => At(TriggerMethod.OnDisable);
    protected override void OnDestroyed() => At(TriggerMethod.OnDestroy);
}
