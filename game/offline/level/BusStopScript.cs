using Quarv.Engine;

namespace Quarv;

/// <summary>A place in which the car has to be parked.</summary>
public sealed class BusStopScript : Component
{
    public int id;
    public StartPointScript? startPoint { get => field.Live(); set; }
    public BusStopAreaScript area = null!;

    /// <summary>Shows it and takes the car in.</summary>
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

    public void StopDetected()
    {
        if (Object.Shown) startPoint?.NextStop(this);
    }
}

/// <summary>The bay of a stop.</summary>
public sealed class BusStopAreaScript : StopArea
{
    protected override void StopDetected() => Object.GetAbove<BusStopScript>()?.StopDetected();
}
