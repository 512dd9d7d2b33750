using Quarv.Engine;

namespace Quarv;

/// <summary>Seats the player's character behind the wheel. The cars of others and of the game drive without one.</summary>
public sealed class AvatarHandler : Component
{
    const string characterPath = "Driver/", usual = "Character_0";

    public required SceneObject avatarRoot { get; init; }

    /// <summary>There is nothing for the driver to hold.</summary>
    public bool restingHandCar { get; init; }
    public SceneObject? lowQuality { get => field.Live(); set; }
    public SceneObject? highQuality { get => field.Live(); set; }
    public SceneObject? wheelScale { get => field.Live(); set; }
    public SceneObject? footGas { get => field.Live(); set; }
    public SceneObject? RightFootIdle { get => field.Live(); set; }
    public SceneObject? LeftFoodIdle { get => field.Live(); set; }
    public SceneObject? leftHandResting { get => field.Live(); set; }
    public SceneObject? rightHandResting { get => field.Live(); set; }

    public SceneObject? driverObject { get => field.Live(); private set; }

    /// <summary>A wheel of the driver's own, which then stands in for the car's.</summary>
    public SceneObject? avatarWheelObject { get => field.Live(); set; }

    protected override void OnStarted() => RunAwake();

    public void RunAwake()
    {
        // In the menu a car has a driver only on the test ground.
        if (Scenes.Active.Name == Constants.Menu && AllCarsTestDrive.Instance is not { avatarFlag: true }) return;
        if (!Rooms.Owns(Object) || Object.Get<VHC_CarControllerV3>() is not { externalController: false }) return;
        string character = Database.Instance.CharacterInfo?.currentCharacter is { Length: > 0 } chosen
            && Assets.Has<Template>(characterPath + chosen) ? chosen : usual;
        if (!Assets.Has<Template>(characterPath + character)) return;
        driverObject?.Destroy();
        driverObject = Assets.Load<Template>(characterPath + character)!.Create(avatarRoot);
        driverObject.Get<Dresser>()?.WearOwn();
        if (driverObject.Get<RestingPositionManager>() is not { } rest) return;
        Lay(rest.leftHand, leftHandResting);
        Lay(rest.rightHand, rightHandResting);
    }

    static void Lay(SceneObject? hand, SceneObject? place)
    {
        if (hand is not null && place is not null) (hand.Position, hand.Rotation) = (place.Position, place.Rotation);
    }

    /// <summary>The driver takes the wheel that is seen from his seat.</summary>
    public void HighQualityWheel() => wheelScale = highQuality;
    public void LowQualityWheel() => wheelScale = lowQuality;
}
