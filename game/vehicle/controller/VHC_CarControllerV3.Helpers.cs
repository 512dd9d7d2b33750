using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public sealed partial class VHC_CarControllerV3
{
    const float Degrees = 180 / MathF.PI;

    /// <summary>Degrees that the steering helper compares: where the car turns, smoothed, and where the driver steers.</summary>
    float velocityDirection, steeringDirection;

    void AntiRollBars()
    {
        Wheel frontLeft = FrontLeftWheelCollider.wheelCollider, frontRight = FrontRightWheelCollider.wheelCollider;
        Wheel rearLeft = RearLeftWheelCollider.wheelCollider, rearRight = RearRightWheelCollider.wheelCollider;
        Even(frontLeft, frontRight, antiRollFrontHorizontal);
        Even(rearLeft, rearRight, antiRollRearHorizontal);
        if (antiRollVertical == 0) return;
        Even(frontLeft, rearLeft, antiRollVertical);
        Even(frontRight, rearRight, antiRollVertical);
    }

    /// <summary>The wheel that is pressed in more pushes the other one in, too.</summary>
    void Even(Wheel one, Wheel other, float stiffness)
    {
        if (!one.Grounded && !other.Grounded) return;
        var push = Object.Up * ((other.Compressed - one.Compressed) * -stiffness * Clock.Step);
        if (one.Grounded) Rigid.PushAt(push, one.Object.Position, wake: false);
        if (other.Grounded) Rigid.PushAt(-push, other.Object.Position, wake: false);
    }

    void DriftVariables()
    {
        float slip = RearRightWheelCollider.wheelCollider.Hit.SidewaysSlip;
        _driftingNow = MathF.Abs(slip) > 0.25f;
        DriftAngle = speed > 10 ? slip * 0.75f : 0;
    }

    /// <summary>Turns the car, and a little of its speed, towards where the wheels point.</summary>
    void SteerHelper()
    {
        foreach (var wheel in allWheelColliders)
            if (!wheel.wheelCollider.Grounded)
                return;
        var up = Object.Up;
        velocityAngle = Vector3.Dot(Rigid.AngularVelocity, up) * Math.Clamp(Forward, -1, 1) * Degrees;
        velocityDirection = Lerp(velocityDirection, Math.Clamp(velocityAngle / 3, -45, 45), Clock.Step * 20);
        steeringDirection = FrontLeftWheelCollider.wheelCollider.SteerAngle;
        float turn = (steeringDirection - velocityDirection) * Math.Clamp(Forward, -10, 10) / 500 * steerHelperAngularVelStrength;
        Rigid.Spin(up * turn, wake: false);

        float heading = Euler.From(Object.Rotation).Y, change = MathF.IEEERemainder(heading - _oldRotation, 360);
        _oldRotation = heading;
        if (MathF.Abs(change) >= 10 || Rigid.Asleep) return;
        float bend = change * steerHelperLinearVelStrength * 0.5f / Degrees;
        var velocity = Rigid.Velocity;
        Rigid.Push((Vector3.Transform(velocity, Quaternion.CreateFromAxisAngle(Vector3.UnitY, bend)) - velocity) * Rigid.Mass, wake: false);
    }

    /// <summary>Takes side grip from a front wheel that steers into a spin.</summary>
    void TractionHelper()
    {
        Vector3 up = Object.Up, velocity = Rigid.Velocity - Vector3.Dot(Rigid.Velocity, up) * up;
        float length = velocity.Length();
        var way = length < 1e-5f ? Vector3.Zero : velocity / length;
        _angle = -MathF.Asin(Math.Clamp(Vector3.Dot(Vector3.Cross(Object.Forward, way), up), -1, 1));
        _angularVelo = Vector3.Dot(Rigid.AngularVelocity, up);
        float helped = 1 - Math.Clamp(tractionHelperStrength * MathF.Abs(_angularVelo), 0, 1);
        FrontLeftWheelCollider.TractionHelpedSidewaysStiffness = _angle * FrontLeftWheelCollider.wheelCollider.SteerAngle < 0 ? helped : 1;
        FrontRightWheelCollider.TractionHelpedSidewaysStiffness = _angle * FrontRightWheelCollider.wheelCollider.SteerAngle < 0 ? helped : 1;
    }

    void ESPCheck()
    {
        frontSlip = FrontLeftWheelCollider.wheelCollider.Hit.SidewaysSlip + FrontRightWheelCollider.wheelCollider.Hit.SidewaysSlip;
        rearSlip = RearLeftWheelCollider.wheelCollider.Hit.SidewaysSlip + RearRightWheelCollider.wheelCollider.Hit.SidewaysSlip;
        overSteering = MathF.Abs(frontSlip) >= ESPThreshold;
        underSteering = MathF.Abs(rearSlip) >= ESPThreshold;
        ESPAct = overSteering || underSteering;
    }

    /// <summary>What no helper of its own covers: slides by the handbrake, and jumps.</summary>
    public DriftHelp driftHelp => field ??= new(this);

    void Balance()
    {
        int grounded = 0;
        foreach (var wheel in allWheelColliders)
            if (wheel.wheelCollider.Grounded)
                grounded++;
        driftHelp.Step(grounded, Forward, Sideways);
    }
}
