using Quarv.Engine;

namespace Quarv;

public sealed partial class VHC_WheelCollider
{
    /// <summary>Below it a wheel has no slip worth helping with.</summary>
    const float SlowRpm = 100;

    /// <summary>km/h.</summary>
    const float HoldBelow = 5, StartsBelow = 40;

    /// <summary>Of what a tyre can pass on. The first gear doubles it: the tyre spins, and the engine stays below its limit.</summary>
    const float Loosens = 0.75f;

    protected override void OnFrame()
    {
        if (!_carController.Enabled) return;
        _carController.TakeInputs();
        WheelAlign();
        if (IsFront) ApplySteering();
    }

    /// <summary>At every step: whatever keeps a wheel from locking or spinning would let go for the whole of a slow picture.</summary>
    void DriveAndBrake()
    {
        Drive();
        Brake();
        if (_carController.ESP && _carController.handbrakeInput < 0.5f && _carController.driftHelp.Amount == 0) Stabilise();
    }

    void Drive()
    {
        var car = _carController;
        if (!IsFront && !IsRear)
        {
            if (car.applyEngineTorqueToExtraRearWheelColliders) ApplyMotorTorque(car.engineTorque);
            return;
        }
        float share = car._wheelTypeChoise switch
        {
            VHC_CarControllerV3.WheelType.FWD => IsFront ? 1 : 0,
            VHC_CarControllerV3.WheelType.RWD => IsFront ? 0 : 1,
            VHC_CarControllerV3.WheelType.AWD => 0.5f,
            _ => (IsFront ? 100 - car.biasedWheelTorque : car.biasedWheelTorque) / 200,
        };
        ApplyMotorTorque(car.engineTorque * car.driftHelp.ShareOf(share, IsFront));
    }

    void Brake()
    {
        var car = _carController;
        if (car.handbrakeInput > 0.1f)
        {
            if (!IsFront) ApplyBrakeTorque(car.brakeTorque * 1.5f * car.handbrakeInput);
            return;
        }
        float pressed = Math.Clamp(car._brakeInput, 0, 1);
        // A car left alone on a slope stays where it is.
        if (car.speed < HoldBelow && car._gasInput == 0 && !car.NGear) pressed = MathF.Max(pressed, 0.5f);
        ApplyBrakeTorque(car.brakeTorque * pressed * (IsFront ? 1 : 0.5f));
    }

    /// <summary>Brakes one wheel so that the car turns back to where it should go.</summary>
    void Stabilise()
    {
        var car = _carController;
        float strength = car.brakeTorque * car.ESPStrength;
        if (car.underSteering && IsRear) AddBrake(strength * Math.Max(this == car.RearLeftWheelCollider ? -car.frontSlip : car.frontSlip, 0));
        if (car.overSteering && IsFront) AddBrake(strength * Math.Max(this == car.FrontLeftWheelCollider ? -car.rearSlip : car.rearSlip, 0));
    }

    void AddBrake(float torque)
    {
        if (torque > wheelCollider.BrakeTorque) ApplyBrakeTorque(torque);
    }

    public void ApplyMotorTorque(float torque)
    {
        var car = _carController;
        float slip = wheelCollider.Hit.ForwardSlip;
        bool quick = MathF.Abs(wheelCollider.Rpm) >= SlowRpm;
        // Whoever holds his car on the spot wants to see its wheels spin, also where one gear has to do for all speeds.
        bool burns = !car.IsOnMark && car.Rigid.Frozen.HasFlag(Axes.MoveX);
        if (burns && torque > 0)
        {
            // A strong engine does it with half the pedal, too, and in higher gears only with all that it has.
            float spins = Loosens * HeldTorque(0), pressed = (1 - car.clutchInput) * car._boostInput * car._gasInput;
            torque = car.currentGear == 0 && torque * pressed > spins ? spins / pressed : MathF.Max(torque, spins);
        }
        if (car.TCS && quick && !burns)
        {
            car.TCSAct = slip > 0.25f;
            float cut = slip * torque * car.TCSStrength;
            torque -= car.TCSAct ? Math.Clamp(cut, 0, car.engineTorque) : -Math.Clamp(cut, -car.engineTorque, 0);
        }
        else if (!quick) car.TCSAct = false;

        float pulled = 0;
        if (!OverTorque())
            pulled = torque * (1 - car.clutchInput) * car._boostInput * car._gasInput
                * car.engineTorqueCurve[car.currentGear].At(wheelRPMToSpeed * car.direction) * car.direction;
        // A key knows no half pedal. A slide wants wheels that spin, a start in the snow does not.
        bool eased = !burns && (car is { TCS: true, ESP: true } || car.speed < StartsBelow && WinterSeasonController.Instance is { IsSlippery: true });
        if (eased && wheelCollider.Grounded)
        {
            float held = HeldTorque(slip);
            pulled = float.Lerp(Math.Clamp(pulled, -held, held), pulled, car.driftHelp.Amount);
        }
        wheelCollider.MotorTorque = pulled == 0 && _isSumoMode ? SumoTorque : pulled;
    }

    /// <summary>Newton metres that the tyre can pass on; while it spins less, so that it takes hold again.</summary>
    float HeldTorque(float slip)
    {
        const float lets = 0.7f;
        var wheel = wheelCollider;
        var curve = wheel.Forward;
        float grip = MathF.Abs(slip) <= curve.ExtremumSlip ? curve.Most : lets * curve.At(MathF.Abs(slip));
        return wheel.Hit.Force * wheel.Grip * grip * wheel.Radius * wheel.Size;
    }

    public void ApplyBrakeTorque(float brake)
    {
        var car = _carController;
        bool helped = car.ABS && car.handbrakeInput <= 0.1f;
        if (helped) car.ABSAct = MathF.Abs(wheelCollider.Hit.ForwardSlip) * Math.Clamp(brake, 0, 1) >= car.ABSThreshold;
        wheelCollider.BrakeTorque = helped && car.ABSAct ? 0 : brake;
    }

    public void ApplySteering()
    {
        var car = _carController;
        float counter = car.applyCounterSteering ? car.DriftAngle * car.counterSteeringFactor : 0;
        wheelCollider.SteerAngle = Math.Clamp(car.steerAngle * (car._steerInput + counter), -car.steerAngle, car.steerAngle);
    }

    /// <summary>The car is as fast as it may be, or its engine is off.</summary>
    public bool OverTorque() => _carController.speed > _carController.maxspeed || !_carController.engineRunning;
}
