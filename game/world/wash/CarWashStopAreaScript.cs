namespace Quarv;

/// <summary>The middle of a car wash.</summary>
public sealed class CarWashStopAreaScript : StopArea
{
    protected override void StopDetected() => CarWashController.OnTriggerEnterCarWashArea.Raise();
    protected override void StopLeft() => CarWashController.OnTriggerExitCarWashArea.Raise();
}
