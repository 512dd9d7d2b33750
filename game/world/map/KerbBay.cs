using Quarv.Engine;

namespace Quarv;

/// <summary>Room for one car at the kerb of a street.</summary>
/// <param name="Taken">Somebody of the town has parked there.</param>
public readonly record struct KerbBay(Strip Strip, float Along, int Side, Pose Pose, bool Taken)
{
    /// <summary>1 if one drives off along the strip, -1 against it.</summary>
    public int Way => Strip.IsOneWay ? 1 : Side;
}
