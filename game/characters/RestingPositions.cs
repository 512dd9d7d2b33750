using Quarv.Engine;

namespace Quarv;

/// <summary>Stays with a hand, wherever its animation has moved it.</summary>
public sealed class RestingPositions : Component
{
    public SceneObject? targetHand { get => field.Live(); set; }

    protected override void OnLateFrame()
    {
        if (targetHand is { } hand) (Object.Position, Object.Rotation) = (hand.Position, hand.Rotation);
    }
}
