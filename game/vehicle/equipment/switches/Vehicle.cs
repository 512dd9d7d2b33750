using Quarv.Engine;

namespace Quarv;

/// <summary>Knows the car that the rules of the road watch.</summary>
public sealed class Vehicle : Component
{
    public static Signal OnSpawned = new(), OnCurrentChanged = new();

    public static Vehicle? instance { get => field.Live(); private set; }
    public static Vehicle? Current
    {
        get => field.Live();
        set
        {
            if (field.Live() == value) return;
            field = value;
            OnCurrentChanged.Raise();
        }
    }

    public RigidBody Rigid = null!;
    public VHC_CarControllerV3 Controller = null!;

    protected override void OnCreated()
    {
        (Rigid, Controller) = (Object.Get<RigidBody>()!, Object.Get<VHC_CarControllerV3>()!);
        if (Rooms.Inside)
        {
            if (Rooms.Owns(Object)) instance = this;
            else if (instance is not null) Destroy();
            if (Rooms.Owns(Object) && ModeManager.Played == ModeManager.Traffic) Current = this;
            return;
        }
        if (instance is not null)
        {
            Object.Destroy();
            return;
        }
        instance = Current = this;
    }

    protected override void OnStarted() => OnSpawned.Raise();
}
