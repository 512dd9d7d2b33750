using Quarv.Engine;

namespace Quarv;

/// On every car of a shared city: asks another driver for a drag race.
public sealed class DragRaceCar : Component
{
    /// Its driver has asked somebody, or races.
    public bool isRequestPlayer;
}
