using System.Numerics;

namespace Quarv;

/// <summary>The middle of a car wash.</summary>
public sealed class CarWashStopAreaScript : StopArea
{
    /// <summary>The halls stand turned, each to its street.</summary>
    protected override Vector3 Measure(Vector3 offset) => Vector3.Transform(offset, Quaternion.Conjugate(Object.Rotation));

    protected override void StopDetected() => CarWashController.OnTriggerEnterCarWashArea.Raise();
    protected override void StopLeft() => CarWashController.OnTriggerExitCarWashArea.Raise();
}
