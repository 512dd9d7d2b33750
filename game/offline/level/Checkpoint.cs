using Quarv.Engine;

namespace Quarv;

public enum CheckpointState { Closed, Next, Open }

/// <summary>A ring over the road. Only the open one counts; the next shows faintly where it goes on.</summary>
public sealed class Checkpoint : Component
{
    /// <summary>Metres along the road in which it feels a car.</summary>
    public const float Depth = 2.5f;

    /// <summary>Seconds that it adds.</summary>
    public float TimeGain;

    /// <summary>Someone drives through it while it is open.</summary>
    public Signal<Collider> Entered = new();

    public CheckpointState State
    {
        get;
        set
        {
            field = value;
            Object.Active = value != CheckpointState.Closed;
        }
    }

    protected override void OnTriggerEntered(Collider other) => Entered.Raise(other);
}
