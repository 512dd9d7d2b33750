using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public sealed partial class VHC_CarControllerV3
{
    const float LyingFrom = 60, LyingSpeed = 5, LyingTime = 3;

    public bool resetting, cruiseControlEnabled, isSeatBeltUsed;
    public bool indicatorLeftOn => indicatorsOn == IndicatorsOn.Left;
    public bool indicatorRightOn => indicatorsOn == IndicatorsOn.Right;
    public float cruiseControlDesiredSpeed, _resetTime;
    int takenAt = -1;
    public CruiseController? CruiseController { get => field.Live(); set; }

    Quaternion steeringWheelRest = Quaternion.Identity, steeringWheelTurn = Quaternion.Identity;
    SceneObject? restedWheel { get => field.Live(); set; }

    protected override void OnFrame()
    {
        TakeInputs();
        FrameSounds();
        ResetWhenLying();
        TuneStarterCar();
        if (cbk is not { OnUpdateCam: true }) TurnSteeringWheel();
        indicatorTimer += Clock.Delta;
        launched = Math.Clamp(launched + (_gasInput >= 0.1f ? _gasInput * Clock.Delta : -Clock.Delta), 0, 1);
        CancelSignal();
    }

    /// <summary>Once a frame, whoever asks first.</summary>
    internal void TakeInputs()
    {
        if (takenAt == Clock.Frame) return;
        takenAt = Clock.Frame;
        if (!externalController && ThisPlayer.Car == this) VHC_MobileButtons.Current?.FeedInputs();
        if (!externalController && canControl) ReadKeys();
        else if (!externalController) (gasInput, brakeInput, handbrakeInput, boostInput) = (0, 0, 1, 1);
        if (IsOnMark) gasInput = MathF.Max(gasInput, Revs);
        if (Held) KeepStill();
        if (cruiseControlEnabled) CruiseControl();
        bool smooth = steerAngleSensitivityAdjuster && MathF.Abs(steerInput) > MathF.Abs(_steerInput);
        float most = 3 / MathF.Max(speed, 0.01f);
        _steerInput = smooth ? _steerInput + Math.Clamp(steerInput - _steerInput, -most, most) : steerInput;
    }

    /// <summary>The first car pulls like a small one, and stronger from the fourth gear on.</summary>
    void TuneStarterCar()
    {
        if (Object.Get<CarCustomization>()?.currentCarName != "308" || Database.Instance.CurrentCar != "308") return;
        float torque = (currentGear < 3 ? 1200 : 1500) * (Object.Get<CarCustomizationPerformance>()?.MorePower ?? 1);
        if (nosIsActive) _extraTorqueFromNos = torque;
        engineTorque = nosIsActive ? 2 * torque : torque;
    }

    /// <summary>It stands straight now, however it was tilted.</summary>
    public void SettleSteeringWheel() => restedWheel = null;

    void TurnSteeringWheel()
    {
        if (SteeringWheel is not { } wheel) return;
        if (restedWheel != wheel) (restedWheel, steeringWheelRest) = (wheel, wheel.LocalRotation);
        float angle = FrontLeftWheelCollider.wheelCollider.SteerAngle * steeringWheelAngleMultiplier / Degrees;
        var axis = steeringWheelRotateAround switch
        {
            SteeringWheelRotateAround.XAxis => Vector3.UnitX, SteeringWheelRotateAround.YAxis => Vector3.UnitY, _ => Vector3.UnitZ,
        };
        Quaternion wanted = Quaternion.CreateFromAxisAngle(axis, angle);
        bool eased = steeringWheelRotateAround == SteeringWheelRotateAround.ZAxis;
        steeringWheelTurn = eased ? Quaternion.Slerp(steeringWheelTurn, wanted, 1 - MathF.Pow(0.85f, Clock.Delta * 60)) : wanted;
        wheel.LocalRotation = steeringWheelRest * steeringWheelTurn;
    }

    void CancelSignal()
    {
        if (direkSignal == 1 && MathF.Abs(steerInput) >= 0.2f) direkSignal = 2;
        else if (direkSignal == 2 && steerInput == 0)
        {
            direkSignal = 3;
            LevelLoader.Instance?.rUDB?.SteerSignal();
        }
    }

    public void EnableCruiseController()
    {
        if (speed <= 1) return;
        (cruiseControlDesiredSpeed, cruiseControlEnabled) = (speed, true);
        CruiseController?.ReflectUI();
    }

    public void DisableCruiseController()
    {
        cruiseControlEnabled = false;
        CruiseController?.ReflectUI();
    }

    void CruiseControl()
    {
        if (gasInput != 0) return;
        if (brakeInput != 0 || direction < 0 || NGear || handbrakeInput != 0)
        {
            DisableCruiseController();
            return;
        }
        float off = MathF.Abs(speed - cruiseControlDesiredSpeed);
        if (off >= 3 && speed > cruiseControlDesiredSpeed) brakeInput = off / brakeTorque * 100;
        else if (speed < cruiseControlDesiredSpeed) gasInput = off / engineTorque * 1000;
    }

    /// <summary>A car on its side or roof gets back onto its wheels after a while.</summary>
    void ResetWhenLying()
    {
        if (speed >= LyingSpeed || Rigid.Kinematic || !VhcSettings.autoReset) return;
        if (Euler.From(Object.Rotation).Z is <= LyingFrom or >= 360 - LyingFrom)
        {
            _resetTime = 0;
            return;
        }
        _resetTime += Clock.Delta;
        if (_resetTime <= LyingTime || resetting) return;
        Log.Info("Reset Car reset time");
        Run(PutAt(Object.Position + 3 * Vector3.UnitY, Euler.ToRotation(new(0, Euler.From(Object.Rotation).Y, 0))));
    }

    /// <summary>Takes the car out of physics, puts it somewhere at rest and lets it drive on.</summary>
    public async Routine PutAt(Vector3 position, Quaternion rotation)
    {
        if (resetting) return;
        resetting = true;
        if (cruiseControlEnabled) DisableCruiseController();
        Enabled = false;
        Rigid.Kinematic = true;
        await Wait.RealSeconds(0.25f);
        StandAt(position, rotation);
        _resetTime = 0;
        await Wait.RealSeconds(0.25f);
        Rigid.Kinematic = false;
        resetting = false;
        Enabled = true;
    }
}
