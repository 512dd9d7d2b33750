using Quarv.Engine;

namespace Quarv;

/// <summary>On every car of a shared city: asks another driver for a drag race.</summary>
public sealed class DragRaceCar : Component
{
    /// <summary>Its driver has asked somebody, or races.</summary>
    public bool isRequestPlayer;
}
