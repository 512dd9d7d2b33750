using Quarv.Engine;

namespace Quarv;

/// <summary>Where the hands of a driver lie when they let go of the wheel.</summary>
public sealed class RestingPositionManager : Component
{
    public SceneObject? leftHand { get => field.Live(); set; }
    public SceneObject? rightHand { get => field.Live(); set; }
}
