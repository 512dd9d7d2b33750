using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public sealed partial class VHC_CarControllerV3
{
    /// <summary>Metres a second, each second, beside what air and tyres take.</summary>
    const float HeldBack = 0.65f;

    protected override void OnStep()
    {
        TakeInputs();
        TorqueCurves();
        Engine();
        EngineSounds();
        if (canControl)
        {
            GearBox();
            Clutch();
        }
        if (!externalController) EngineBrake();
        AntiRollBars();
        DriftVariables();
        RevLimiter();
        if (useTurbo) Turbo();
        if (canControl && tK) NOS();
        if (steeringHelper) SteerHelper();
        if (tractionHelper) TractionHelper();
        if (ESP) ESPCheck();
        Balance();
        Rigid.CenterOfMass = COM.LocalPosition;
    }

    static float Lerp(float from, float to, float part) => from + (to - from) * Math.Clamp(part, 0, 1);

    /// <summary>Fits the gears to their number and to the top speed.</summary>
    public void TorqueCurves()
    {
        if (totalGears <= 0)
        {
            Log.Error("You are trying to set your vehicle gear to 0 or below! Why you trying to do this???");
            totalGears = 1;
        }
        if (maxSpeedForGear.Length != totalGears) maxSpeedForGear = new float[totalGears];
        if (targetSpeedForGear.Length != totalGears - 1) targetSpeedForGear = new float[totalGears - 1];
        for (int i = 0; i < totalGears; i++) maxSpeedForGear[i] = maxspeed * 1.1f * (i + 1) / totalGears;
        if (autoGenerateTargetSpeedsForChangingGear)
            for (int i = 0; i < totalGears - 1; i++)
                targetSpeedForGear[i] = maxspeed * Math.Clamp(gearShiftingThreshold, 0, 1) * (i + 1) / totalGears;

        bool changed = maxspeed != orgMaxSpeed || gearShiftingThreshold != _orgGearShiftingThreshold;
        if (!changed && engineTorqueCurve.Length == totalGears || !autoGenerateGearCurves) return;
        // Nitro moves the top speed: the car stays in its gear.
        currentGear = Math.Clamp(currentGear, 0, totalGears - 1);
        engineTorqueCurve = new Curve[totalGears];
        for (int i = 0; i < totalGears; i++) engineTorqueCurve[i] = TorqueOfGear(i, totalGears, maxspeed);
        (orgMaxSpeed, _orgGearShiftingThreshold) = (maxspeed, gearShiftingThreshold);
    }

    /// <summary>How much of the torque reaches the wheels, over their speed in km/h.</summary>
    public static Curve TorqueOfGear(int gear, int gears, float maxspeed)
    {
        float top = (gear + 1f) / gears, below = (float)gear / gears;
        return gear == 0
            ? new((0, 2), (maxspeed * 0.22f * top, 2.5f), (maxspeed * 1.1f * top, 0))
            : new((0, 1 - 0.95f * top), (0.5f * maxspeed * below, 1 - 0.5f * below), (maxspeed * top, 0.15f), (2 * maxspeed * top, -3));
    }

    /// <summary>Where the first gear ends; with a single gear, its top speed.</summary>
    float EndOfFirstGear => targetSpeedForGear.Length > 0 ? targetSpeedForGear[0] : maxSpeedForGear[0];

    void Engine()
    {
        float step = Clock.Step;
        speed = Rigid.Velocity.Length() * 3.6f;
        steerAngle = Lerp(_orgSteerAngle, highspeedsteerAngle, speed / highspeedsteerAngleAtspeed);
        SleepingRigid = speed < 0.036f && MathF.Abs(steerInput) < 0.01f && _gasInput < 0.01f && Rigid.AngularVelocity.Length() < 0.01f;

        bool front = _wheelTypeChoise == WheelType.FWD;
        VHC_WheelCollider left = front ? FrontLeftWheelCollider : RearLeftWheelCollider,
            right = front ? FrontRightWheelCollider : RearRightWheelCollider;
        float wheels = Math.Clamp((left.wheelRPMToSpeed + right.wheelRPMToSpeed) * direction * 0.5f / maxSpeedForGear[currentGear]
            * (1 - clutchInput), 0, 1);
        float wanted = maxEngineRPM * 1.1f * Math.Clamp(_gasInput * clutchInput + idleInput + wheels, 0, 1);
        _rawEngineRpm = Math.Clamp(_rawEngineRpm + Math.Clamp(wanted - _rawEngineRpm, -engineInertia * 100, engineInertia * 100),
            0, maxEngineRPM * 1.1f);
        engineRPM = Lerp(engineRPM, _rawEngineRpm, Lerp(step * 5, step * 50, _rawEngineRpm / maxEngineRPM));

        brakesOn &= brakeInput > 0.5f;
        if (AutoReverse) CanGoReverseNow = !brakesOn;
        else if (_brakeInput < 0.5f && speed < 5) CanGoReverseNow = true;
        else if (_brakeInput > 0 && Forward > 1) CanGoReverseNow = false;

        engineHeat += engineRPM / 10_000 * engineHeatRate * step;
        if (engineHeat > engineCoolingWaterThreshold) engineHeat -= engineCoolRate * step;
        engineHeat = Math.Clamp(engineHeat, 15, 120);
    }

    /// <summary>Metres a second along the car's nose, and to its right.</summary>
    float Forward => Vector3.Dot(Rigid.Velocity, Object.Forward);
    float Sideways => Vector3.Dot(Rigid.Velocity, Object.Right);

    /// <summary>Without gas the engine holds the car back, in gear.</summary>
    void EngineBrake()
    {
        bool gas = gasInput > 0.05f || direction < 0 && brakeInput > 0.05f;
        if (gas || !engineRunning || NGear || cruiseControlEnabled || driftHelp.Amount > 0 || !RearLeftWheelCollider.wheelCollider.Grounded) return;
        Rigid.Push(Object.Forward * (-Math.Clamp(Forward / 3, -1, 1) * HeldBack * Rigid.Mass * Clock.Step), wake: false);
    }

    void RevLimiter()
    {
        if (useRevLimiter && engineRPM >= maxEngineRPM) cutGas = true;
        else if (cutGas && engineRPM < maxEngineRPM * 0.95f)
        {
            cutGas = false;
            // The clutch of a rolling car grips at once, or the free engine would run into the limit again and again.
            if (speed > 10 && handbrakeInput < 0.1f && !NGear) clutchInput = 0;
        }
    }

    void Clutch()
    {
        float step = Clock.Step;
        idleInput = engineRunning ? 1 - Math.Clamp(engineRPM / minEngineRPM, 0, 1) : 0;
        if (currentGear > 0) clutchInput = Lerp(clutchInput, changingGear ? 1 : 0, step * 5);
        else if (useClutchMarginAtFirstGear && launched < 0.25f)
            clutchInput = Lerp(clutchInput, MathF.Min(1 / MathF.Max(speed, 0.01f), 100), step * 5);
        else
        {
            float rolls = Math.Clamp((RearLeftWheelCollider.wheelRPMToSpeed + RearRightWheelCollider.wheelRPMToSpeed) * 0.5f / EndOfFirstGear, 0, 1);
            clutchInput = Lerp(clutchInput, Lerp(1, Lerp(clutchInertia, 0, rolls), MathF.Abs(_gasInput)), step * 5);
        }
        if (cutGas || handbrakeInput >= 0.1f || NGear) clutchInput = 1;
        clutchInput = Math.Clamp(clutchInput, 0, 1);
    }

    void Turbo()
    {
        float effort = 30 * MathF.Pow(_gasInput, 10) + 30 * MathF.Pow(engineRPM / maxEngineRPM, 10);
        turboBoost = Lerp(turboBoost, Math.Clamp(effort, 0, 30), Clock.Step * 10);
        TurboSound();
    }
}
