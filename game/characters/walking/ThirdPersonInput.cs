using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv;

/// <summary>Turns what the player presses into what his person does, and chooses how he is looked at.</summary>
public sealed class ThirdPersonInput : Component
{
    const float BackToView = 1.5f;

    public required ThirdPersonController Controller { get; init; }

    /// <summary>The round control on the screen.</summary>
    public static Vector2 Joystick { get; set; }

    /// <summary>Which buttons on the screen are held.</summary>
    public static bool HoldsSprint { get; set; }
    public static bool HoldsJump { get; set; }
    public static bool HoldsDive { get; set; }

    /// <summary>The view stays as it is for a while.</summary>
    public bool ignoreCamera { get; set; }

    bool jumped, crouched, rolled;

    static DriverMovementSystem? System => DriverMovementSystem.instance;
    static DriverMovementUISystem? Panel => DriverMovementUISystem.Instance;

    protected override void OnFrame()
    {
        if (!Controller.IsOwn || System is not { isCharacter: true } feet || feet.character != Object) return;
        var view = feet.View;
        bool still = CharacterPhotoModeSystem.Instance is { isCharacterPhotoMode: true, currentMode: not CharacterPhotoMode.LockMode };
        var stick = still ? default : Joystick + new Vector2(DrivingKeys.Axis("Horizontal"), DrivingKeys.Axis("Vertical"));
        if (stick.Length() > 1) stick = Vector2.Normalize(stick);
        if (stick != default && Controller.input == default) CharacterEmoteListeners.ForceEndedAnimationAction.Raise();
        Controller.input = new(stick, 0);
        Controller.moveDirection = stick.Length() < 0.05f ? default
            : Vector3.Normalize(Vector3.Transform(new(stick.X, 0, stick.Y), Euler.ToRotation(new(0, view.Yaw, 0))));
        Controller.isSprinting = HoldsSprint || Hand.Holds(KeyboardKey.LeftShift) || Hand.Holds(KeyboardKey.RightShift);
        if (!still) Press();
        if (!ignoreCamera) ChooseView(view);
        bool ownEyes = view.currentState.IsOwnEyes;
        Controller.isStrafing = ownEyes;
        if (ownEyes && !Controller.isRolling) Controller.Facing = view.Yaw;
    }

    void Press()
    {
        bool up = HoldsJump || Hand.Holds(KeyboardKey.Space), low = HoldsDive || Hand.Holds(KeyboardKey.C);
        if (Controller.IsSwimming) (Controller.isSwimUp, Controller.isSwimDown) = (up, low);
        else
        {
            if (up && !jumped) Controller.Jump();
            if (low && !crouched) Controller.isCrouching = !Controller.isCrouching;
        }
        bool roll = Hand.Holds(KeyboardKey.LeftControl);
        if (roll && !rolled) Roll();
        (jumped, crouched, rolled) = (up, low, roll);
    }

    public void Roll()
    {
        if (!Controller.Roll()) return;
        Object.Get<Character_RoomnetNetwork>()?.RollRPC();
        if (System?.View.currentState.Name == ThirdPersonCamera.Default) return;
        // Through his own eyes the world would turn over.
        System?.View.ChangeState(ThirdPersonCamera.Default, smooth: true);
        ignoreCamera = true;
        Cancel(LookAgain);
        AfterReal(BackToView, LookAgain);
    }

    void LookAgain() => ignoreCamera = false;

    /// <summary>Hidden in a car he would wait for it in vain.</summary>
    protected override void OnDisabled() => LookAgain();

    public void Punch()
    {
        if (Controller.Punch()) Object.Get<Character_RoomnetNetwork>()?.WeakAttackRPC();
    }

    void ChooseView(ThirdPersonCamera view)
    {
        bool eyes = Panel?.cameraState == ThirdPersonCamera.FPS;
        string name = CharacterPhotoModeSystem.Instance switch
        {
            { isCharacterPhotoMode: true, currentMode: CharacterPhotoMode.SelfieMode } => ThirdPersonCamera.Selfie,
            { isCharacterPhotoMode: true } => ThirdPersonCamera.Default,
            _ when Controller.IsSwimming || Controller.isLadder => ThirdPersonCamera.Default,
            _ when Controller.isCrouching => eyes ? ThirdPersonCamera.FPSCrouch : ThirdPersonCamera.Crouch,
            _ => eyes ? ThirdPersonCamera.FPS : ThirdPersonCamera.Default,
        };
        view.ChangeState(name, smooth: name != ThirdPersonCamera.Selfie);
    }
}
