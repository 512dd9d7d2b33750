namespace Quarv.Content;

/// <summary>Frames the player on foot.</summary>
sealed class SelfPhotoPanel : PhotoFrame
{
    public SelfPhotoPanel(PhotoModeController mode) : base(mode) => Holds(
        [
            View(Icons.OnFoot, "Follow", () => Person.currentMode == CharacterPhotoMode.LockMode, Follow),
            View(Icons.Drone, "Fly", () => Person.currentMode == CharacterPhotoMode.FreeMode, Fly),
            View(Icons.Smile, "Selfie", () => Person.currentMode == CharacterPhotoMode.SelfieMode, Selfie),
        ],
        Dialled("Zoom", zoom),
        () => Person.currentMode == CharacterPhotoMode.FreeMode, () => Stick(() => true, () => Person.droneSpeedActive, Person.DroneSpeedButton), PhotoKey.Take);

    static CharacterPhotoModeSystem Person => CharacterPhotoModeSystem.Instance!;

    static void Follow()
    {
        if (Person.currentMode == CharacterPhotoMode.FreeMode) Person.FreeModeOnOff();
        else if (Person.currentMode == CharacterPhotoMode.SelfieMode) Person.SelfieModeOnOff();
    }

    static void Fly()
    {
        if (Person.currentMode != CharacterPhotoMode.FreeMode) Person.FreeModeOnOff();
    }

    static void Selfie()
    {
        if (Person.currentMode != CharacterPhotoMode.SelfieMode) Person.SelfieModeOnOff();
    }
}
