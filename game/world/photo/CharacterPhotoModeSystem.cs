using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public enum CharacterPhotoMode { Default, LockMode, FreeMode, SelfieMode }

/// <summary>Photographs of the player on foot: from behind, from anywhere, and by his own hand.</summary>
public sealed class CharacterPhotoModeSystem : SingletonBehaviour<CharacterPhotoModeSystem>
{
    const string PicturesTaken = DQSub.PhotographYourself;
    const float Faster = 2, Step = 0.5f, ShowsPicture = 1, Still = 0.1f, Usual = 2;

    public required CameraMovement cameraMovement { get; init; }
    public required CameraRotation cameraRotation { get; init; }
    public required PhotoModeCameraSliderController cameraSlider { get; init; }

    /// <summary>How far he steps back from the lens.</summary>
    public float selfieModeVal = 2;

    public bool isCharacterPhotoMode { get; private set; }
    public CharacterPhotoMode currentMode { get; private set; }
    public bool droneSpeedActive { get; private set; }

    /// <summary>He is about to take the phone up or down.</summary>
    public bool isSelfieFlag { get; private set; }

    /// <summary>He holds still for the picture.</summary>
    public bool IsPosing { get; private set; }

    bool isTaken;

    static DriverMovementSystem? Feet => DriverMovementSystem.instance;
    static SceneObject? Person => Feet is { isCharacter: true, isPassenger: false } feet ? feet.character : null;
    static ThirdPersonCamera? View => Feet?.View;

    public static bool IsThere => Person is { Shown: true };

    /// <summary>How far the lens is from him, before him, and how high: arms and eyes differ.</summary>
    public static (float Distance, float Height) Selfie(string avatar) => int.TryParse(avatar.AsSpan(avatar.IndexOf('_') + 1), out int number) ? number switch
    {
        < 4 => (-0.95f, 1.8f),
        7 => (-0.61f, 1.8f),
        < 10 => (-0.71f, 1.8f),
        _ => (-0.71f, 1.65f),
    } : (-0.95f, 1.8f);

    public void CharacterPhotoModeOnOff()
    {
        if (!isCharacterPhotoMode && (!IsThere || Feet!.Walker is { IsGoing: true })) return;
        if (droneSpeedActive) DroneSpeedButton();
        if (IsPosing) Pose(false);
        isCharacterPhotoMode = !isCharacterPhotoMode;
        View?.isPhotoModeFov = isCharacterPhotoMode;
        cameraSlider.camera = View?.cam;
        ChangeMode(isCharacterPhotoMode ? CharacterPhotoMode.LockMode : CharacterPhotoMode.Default);
    }

    public bool ChangeMode(CharacterPhotoMode mode)
    {
        currentMode = mode;
        if (View is not { } view) return true;
        bool free = mode == CharacterPhotoMode.FreeMode;
        var selfie = Selfie(Feet!.characterInfo.currentCharacter);
        view.forward = mode == CharacterPhotoMode.SelfieMode ? selfieModeVal : Usual;
        if (Array.Find(view.cameraListData, state => state.Name == ThirdPersonCamera.Selfie) is { } state)
            (state.defaultDistance, state.height) = selfie;
        view.Enabled = !free;
        cameraMovement.Enabled = free;
        if (!free) return true;
        (cameraMovement.player, cameraMovement.cam, cameraMovement.isType) = (view.Object, view.Object, false);
        cameraRotation.rotateObject = view.Object;
        cameraRotation.UpdateRotInfo();
        return true;
    }

    public void FreeModeOnOff()
    {
        if (isSelfieFlag) return;
        if (IsPosing) Pose(false);
        ChangeMode(currentMode == CharacterPhotoMode.FreeMode ? CharacterPhotoMode.LockMode : CharacterPhotoMode.FreeMode);
    }

    public void SelfieModeOnOff()
    {
        if (isSelfieFlag || Feet?.Walker is not { } walker) return;
        isSelfieFlag = true;
        bool enters = currentMode != CharacterPhotoMode.SelfieMode;
        if (enters) walker.isCrouching = false;
        else
        {
            Pose(false);
            ChangeMode(CharacterPhotoMode.LockMode);
        }
        Run(Change(enters, walker));
    }

    async Routine Change(bool enters, ThirdPersonController walker)
    {
        await Wait.RealSeconds(Step);
        if (enters && isCharacterPhotoMode) ChangeMode(CharacterPhotoMode.SelfieMode);
        await Wait.RealSeconds(Step);
        await Wait.Until(() => walker.Live() is null || MathF.Abs(walker.input.X) < Still && MathF.Abs(walker.input.Y) < Still);
        isSelfieFlag = false;
        if (enters && currentMode == CharacterPhotoMode.SelfieMode) Pose(true);
    }

    /// <summary>One arm holds the phone, and nothing else moves.</summary>
    void Pose(bool holds)
    {
        IsPosing = holds;
        DriverMovementInfoSystem.instance?.myInfo?.serializer?.Active = !holds;
        // He may just have got into his car.
        if (Feet?.character?.Get<CharacterSerializer>() is not { } joints) return;
        joints.Object.Get<Animator>()?.Enabled = !holds;
        joints.leftArm.LocalRotation = holds ? Euler.ToRotation(joints.leftArmRotation) : Quaternion.Identity;
        if (joints.headRotation != default) joints.characterHead.Parent?.LocalRotation = holds ? Euler.ToRotation(joints.headRotation) : Quaternion.Identity;
    }

    /// <summary>Saves the picture, and then puts the phone away. One pose is one picture.</summary>
    public void Screenshot()
    {
        if (!IsPosing || isTaken) return;
        isTaken = true;
        View?.Object.Get<ScreenshotScript>()?.TakeHiResShot();
        AfterReal(ShowsPicture, () =>
        {
            isTaken = false;
            DQManager.DailyQuestSubEventInvoke(PicturesTaken, 1);
            if (currentMode == CharacterPhotoMode.SelfieMode) SelfieModeOnOff();
        });
    }

    public void DroneSpeedButton()
    {
        droneSpeedActive = !droneSpeedActive;
        cameraMovement.speed *= droneSpeedActive ? Faster : 1 / Faster;
    }

    /// <summary>A drag over the street, in pixels.</summary>
    public void Turn(Vector2 step)
    {
        if (currentMode == CharacterPhotoMode.FreeMode) cameraRotation.OnDrag(step with { Y = -step.Y }, Canvas.Window * Canvas.Scale);
        else View?.Turn(step * 0.18f);
    }

    protected override void OnFrame()
    {
        // Before the lens he turns with it.
        if (currentMode == CharacterPhotoMode.SelfieMode && Feet?.Walker is { } walker) walker.Facing = View!.Yaw;
    }
}
