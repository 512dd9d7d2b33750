using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>The on-screen steering wheel: the player turns it by hand, or its keys do.</summary>
public sealed class VHC_UISteeringWheelController : Component
{
    const float FramesASecond = 60;

    // From the middle to full lock in a second at rest; half as fast at the calm speed in km/h.
    const float KeySpeed = 3.6f, CalmSpeed = 160;

    /// <summary>-1 to 1.</summary>
    public float input;

    /// <summary>Degrees.</summary>
    public float steeringWheelAngle, steeringWheelMaximumsteerAngle = 270;

    /// <summary>Degrees a frame on its way back.</summary>
    public float steeringWheelResetPosSpeed = 20;
    public float steeringWheelCenterDeadZoneRadius = 5;
    public float steeringWheelTempAngle, steeringWheelNewAngle;
    public bool steeringWheelPressed;
    public Vector2 steeringWheelCenter, steeringWheelTouchPos;

    Pointer pointer = null!;
    int followedAt = -1;

    VHC_Settings Settings => VHC_Settings.Instance;

    protected override void OnCreated() => SteeringWheelEventsInit();

    public void SteeringWheelEventsInit()
    {
        pointer = Object.Get<Pointer>() ?? Object.Add(new Pointer { TakesDrags = true });
        pointer.Down += touch =>
        {
            (steeringWheelPressed, steeringWheelTouchPos) = (true, touch.At);
            steeringWheelTempAngle = AngleOf(touch.At);
        };
        pointer.Dragged += touch => steeringWheelTouchPos = touch.At;
        pointer.DragEnded += _ => steeringWheelPressed = false;
        pointer.Up += _ => (steeringWheelPressed, input) = (false, 0);
    }

    protected override void OnFrame() => Follow();

    /// <summary>Once a frame, whoever asks first.</summary>
    internal void Follow()
    {
        if (followedAt == Clock.Frame || !Enabled || !Object.Shown) return;
        followedAt = Clock.Frame;
        if (Settings.mobileController != VHC_Settings.MobileController.SteeringWheel || Clock.FrameDelta == 0) return;
        if (Object.Get<Widget>() is { } wheel) steeringWheelCenter = wheel.Box.Centre;
        SteeringWheelControlling();
        input = GetSteeringWheelInput();
    }

    public void SteeringWheelControlling()
    {
        float keys = DrivingKeys.Axis(Settings.horizontalInput);
        if (steeringWheelPressed) FollowHand();
        else if (keys != 0) Turn(keys * steeringWheelMaximumsteerAngle);
        else Turn(0);
    }

    void FollowHand()
    {
        steeringWheelNewAngle = AngleOf(steeringWheelTouchPos);
        // The short way round: a hand may cross the top between two frames.
        if (Vector2.Distance(steeringWheelTouchPos, steeringWheelCenter) > steeringWheelCenterDeadZoneRadius)
            steeringWheelAngle += MathF.IEEERemainder(steeringWheelNewAngle - steeringWheelTempAngle, 360);
        steeringWheelAngle = Math.Clamp(steeringWheelAngle, -steeringWheelMaximumsteerAngle, steeringWheelMaximumsteerAngle);
        steeringWheelTempAngle = steeringWheelNewAngle;
    }

    void Turn(float wanted)
    {
        float kmh = ThisPlayer.Car?.speed ?? 0;
        steeringWheelAngle = steeringWheelMaximumsteerAngle * Turned(steeringWheelAngle / steeringWheelMaximumsteerAngle,
            wanted / steeringWheelMaximumsteerAngle, kmh, Clock.FrameDelta, steeringWheelResetPosSpeed * FramesASecond / steeringWheelMaximumsteerAngle);
    }

    /// <summary>A key knows only "all": the faster the car, the more slowly the wheel follows. All in shares of full lock.</summary>
    public static float Turned(float now, float wanted, float kmh, float seconds, float backSpeed = 4.4f)
    {
        bool back = MathF.Abs(wanted) < MathF.Abs(now) || wanted * now < 0;
        float most = back ? backSpeed : KeySpeed / (1 + kmh / CalmSpeed);
        return now + Math.Clamp(wanted - now, -most * seconds, most * seconds);
    }

    public float GetSteeringWheelInput() => MathF.Round(steeringWheelAngle / steeringWheelMaximumsteerAngle, 2);
    public bool isSteeringWheelPressed() => steeringWheelPressed;

    /// <summary>Degrees from straight up to the hand, clockwise.</summary>
    float AngleOf(Vector2 at) => MathF.Atan2(at.X - steeringWheelCenter.X, steeringWheelCenter.Y - at.Y) * 180 / MathF.PI;

    protected override void OnDisabled() => (steeringWheelPressed, input) = (false, 0);
}
