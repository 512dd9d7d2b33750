using Quarv.Engine;

namespace Quarv;

/// Seats the player's character behind the wheel.
public sealed class AvatarHandler : Component
{
    public required SceneObject avatarRoot { get; init; }
    public SceneObject? lowQuality { get => field.Live(); set; }
    public SceneObject? highQuality { get => field.Live(); set; }
    public SceneObject? wheelScale { get => field.Live(); set; }
    public SceneObject? footGas { get => field.Live(); set; }
    public SceneObject? RightFootIdle { get => field.Live(); set; }
    public SceneObject? LeftFoodIdle { get => field.Live(); set; }
    public SceneObject? leftHandResting { get => field.Live(); set; }
    public SceneObject? rightHandResting { get => field.Live(); set; }
}
