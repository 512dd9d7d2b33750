using Quarv.Engine;

namespace Quarv;

/// <summary>The line at the end of a drag strip.</summary>
public sealed class DragRaceFinishTrigger : Component
{
    protected override void OnTriggerEntered(Collider other)
    {
        if (ThisPlayer.Owns(other) && ThisPlayer.Car is { } car) DragRaceTest.instance?.DragRaceFinishRequest(car.speed);
    }
}
