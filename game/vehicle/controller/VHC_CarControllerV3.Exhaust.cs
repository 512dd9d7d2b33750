using Quarv.Engine;

namespace Quarv;

/// <summary>Tells when a gear change begins and ends.</summary>
public sealed class ExhaustParticle
{
    public Signal<bool> OnGearChange = new();

    public bool IsGearChange
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            OnGearChange.Raise(value);
        }
    }
}

public sealed partial class VHC_CarControllerV3
{
    public ExhaustParticle _exhaustParticle = new();

    /// <summary>The other players see the gear change, too.</summary>
    public bool roomnetisGear
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            ExhaustParticle_OnGearChange2(value);
        }
    }

    void SetExhaustGear(bool changes)
    {
        _exhaustParticle.IsGearChange = changes;
        roomnetisGear = changes;
    }

    public void ExhaustParticle_OnGearChange(bool isGearChanged)
    {
        roomnetisGear = isGearChanged;
        ExhaustParticle_OnGearChange2(isGearChanged);
    }

    public void ExhaustParticle_OnGearChange2(bool isGearChanged)
    {
        if (isGearChanged) Object.Get<CarCustomizationTools>()?.Pop();
    }
}
