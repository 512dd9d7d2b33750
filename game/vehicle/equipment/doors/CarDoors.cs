using Quarv.Engine;

namespace Quarv;

/// Doors, hood and boot of a car that stands still. While all are shut they are one with its body and cost nothing.
public abstract class CarDoors : Component
{
    public const string Driver = "Door FL";

    /// Opens the door at the wheel for whoever gets in or out, and shuts it behind him.
    public abstract void LetDriverThrough();
}
