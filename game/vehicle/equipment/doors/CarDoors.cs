using Quarv.Engine;

namespace Quarv;

/// <summary>Doors, hood and boot of a car that stands still. While all are shut they are one with its body and cost nothing.</summary>
public abstract class CarDoors : Component
{
    public const string Driver = "Door FL", Beside = "Door FR";

    /// <summary>Makes the cut shapes beside the game.</summary>
    public abstract Routine Prepare();

    /// <summary>Opens the door at the wheel for whoever gets in or out, and shuts it behind him.</summary>
    public void LetDriverThrough() => LetThrough(Driver);

    public abstract void LetThrough(string door);
}
