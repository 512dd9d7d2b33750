using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>What a touch in the hall means: on the car it leads into the garage and back, on the player's figure to his wardrobe.</summary>
public sealed class MyGarageTouchControl : Component
{
    const string Character = "Character";

    /// <summary>The ways that the menu offers.</summary>
    public Signal myGarageButton = new(), garageBackButton = new(), characterButton = new();

    public bool isActive { get; set; } = true;

    /// <summary>Only what belongs to the player hears him.</summary>
    public void Touch(Vector3 eye, Vector3 way)
    {
        if (!isActive || Rays.castray(eye, way) is not { } hit || !Rooms.Owns(hit)) return;
        if (hit.Tag == Character) CharacterOnClick();
        else if (GarageManager.Instance?.currentCar is { } car && hit.IsWithin(car)) MyGarageOnClick();
    }

    public void MyGarageOnClick()
    {
        if (GarageManager.Instance?.carUIManager?.carType is CarPlatformType.Menu) myGarageButton.Raise();
        else if (GarageManager.Instance?.carUIManager?.carType is CarPlatformType.Garage) garageBackButton.Raise();
    }

    public void CharacterOnClick()
    {
        GarageManager.Instance?.characterAnimator?.SetBool("Checking", true);
        if (CharacterSystem.Instance is { isCharacterUIActive: false }) characterButton.Raise();
    }
}
