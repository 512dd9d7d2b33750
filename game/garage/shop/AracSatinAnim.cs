using Quarv.Engine;

namespace Quarv;

/// <summary>The celebration of a new car.</summary>
public sealed class AracSatinAnim : Component
{
    public Signal AnimationStarted = new();
}
