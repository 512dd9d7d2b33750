using Quarv.Engine;

namespace Quarv;

/// <summary>A piece of road on which drivers without a player slow down. It lies on a trigger.</summary>
public sealed class VHC_AIBrakeZone : Component
{
    /// <summary>km/h.</summary>
    public float targetSpeed;

    protected override void OnTriggerEntered(Collider other)
    {
        if (DriverOf(other) is not { } driver) return;
        (driver.inBrakeZone, driver.maximumSpeedInBrakeZone) = (true, targetSpeed);
        driver.brakeZone = targetSpeed switch { 50 => 1, 80 => 2, _ => driver.brakeZone };
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (DriverOf(other) is { } driver) (driver.inBrakeZone, driver.maximumSpeedInBrakeZone, driver.brakeZone) = (false, 0, 0);
    }

    /// <summary>Of the car itself; what its driver notices from afar is not yet in the zone.</summary>
    static VHC_AICarController? DriverOf(Collider part) => part.Trigger ? null : part.Object.GetAbove<VHC_AICarController>();
}
