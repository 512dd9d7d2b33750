using Quarv.Engine;

namespace Quarv;

/// <summary>One bay of a parking race.</summary>
public sealed class ParkRaceBusStopScript : Component
{
    public required ParkRaceBusStopAreaScript area { get; init; }

    /// <summary>Shows it and takes the car in. One that is only shown is the rival's.</summary>
    public void Open()
    {
        Object.Active = true;
        area.Activate();
    }

    public void Close()
    {
        area.Deactivate();
        Object.Active = false;
    }

    public void StopDetected() => ParkRaceStartPointScript.activeScript?.NextStop(this);
}

/// <summary>Where in it the car has to stand.</summary>
public sealed class ParkRaceBusStopAreaScript : StopArea
{
    protected override void StopDetected() => Object.GetAbove<ParkRaceBusStopScript>()?.StopDetected();
}
