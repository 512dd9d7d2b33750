using Quarv.Engine;

namespace Quarv;

/// The celebration of a new car.
public sealed class AracSatinAnim : Component
{
    public Signal AnimationStarted = new();
}
