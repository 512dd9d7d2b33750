using Quarv.Engine;

namespace Quarv;

/// <summary>Lays the decals of a car's record onto its body.</summary>
public sealed class CarDecalHandler : Component
{
    /// <param name="custom">Whose decals to draw; without one those of the player's own car.</param>
    public void AwakeDelayed(CarCustomization? custom) { }
}
