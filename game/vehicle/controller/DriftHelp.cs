using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>
/// Makes a slide something that one can steer with keys: the handbrake loosens the tail, it stays loose while the driver
/// keeps the slide alive, and the angle changes slowly enough to be caught. In the air it levels the car.
/// </summary>
public sealed class DriftHelp(VHC_CarControllerV3 car)
{
    const float StartsAt = 22, AliveAbove = 9, Widest = 40;
    const float Loosens = 0.12f, Holds = 0.7f;
    const float Calm = 3.4f, MostCalm = 2.8f, SpinStop = 5;
    const float Steady = 3.5f, Tolerated = 0.05f, Unnoticed = 6, Straightens = 0.2f;
    const float DriftToRear = 0.8f;
    const float AirCalm = 2, AirLevel = 9;

    float lastSlip;

    /// <summary>0 with full grip, 1 in a drift.</summary>
    public float Amount { get; private set; }

    /// <summary>What the tail keeps of its side grip in a drift.</summary>
    public float LooseGrip { get; set; } = 0.78f;

    public float RearGrip => 1 + (LooseGrip - 1) * Amount;

    /// <summary>A slide wants driven rear wheels: while it lasts, every car has them.</summary>
    public float ShareOf(float share, bool front)
    {
        float toRear = (front ? share : 1 - share) * DriftToRear * Amount;
        return front ? share - toRear : share + toRear;
    }

    /// <summary>Degrees from the nose to where the car goes; none below walking pace.</summary>
    public float SlipAngle { get; private set; }

    public void Step(int grounded, float forward, float sideways)
    {
        float step = Clock.Step, speed = MathF.Sqrt(forward * forward + sideways * sideways);
        if (grounded == 0)
        {
            Level(step);
            return;
        }
        SlipAngle = forward > 0 ? MathF.Atan2(sideways, forward) * 180 / MathF.PI * Math.Clamp((speed - 1.5f) / 2, 0, 1) : 0;
        bool starts = car.handbrakeInput > 0.1f && car.speed > StartsAt && car.direction > 0;
        bool alive = Amount > 0 && car._gasInput > 0.2f && car.speed > StartsAt * 0.8f && MathF.Abs(SlipAngle) > AliveAbove;
        Amount = Math.Clamp(Amount + (starts ? step / Loosens : alive ? step * 2 : -step / Holds), 0, 1);

        float change = (SlipAngle - lastSlip) * MathF.PI / 180 / step;
        lastSlip = SlipAngle;
        if (speed < 4 || forward < 0) return;
        var up = car.Object.Up;
        float yaw = Vector3.Dot(car.Rigid.AngularVelocity, up), help = Math.Clamp(change * Calm, -MostCalm, MostCalm) * Amount;
        // Past the widest angle a spin begins: it holds the tail while that still swings out.
        float over = MathF.Abs(SlipAngle) - Widest;
        if (over > 0 && yaw * SlipAngle < 0) help -= yaw * SpinStop * MathF.Min(1, over / 15);
        if (car.ESP) help += Steadied(yaw, speed, forward) * (1 - Amount);
        if (help != 0) car.Rigid.Spin(up * (help * step * grounded / 4), wake: false);
    }

    /// <summary>Takes away turning that the driver did not ask for, as brakes on single wheels would, but without costing speed.</summary>
    float Steadied(float yaw, float speed, float forward)
    {
        var front = car.FrontLeftWheelCollider.wheelCollider;
        float length = front.Object.LocalPosition.Z - car.RearLeftWheelCollider.Object.LocalPosition.Z, most = 9.81f / speed;
        float asked = Math.Clamp(forward * MathF.Tan(front.SteerAngle * MathF.PI / 180) / length, -most, most);
        float tooMuch = yaw > 0 ? MathF.Max(0, yaw - MathF.Max(0, asked) - Tolerated) : MathF.Min(0, yaw - MathF.Min(0, asked) + Tolerated);
        // Under hard brakes the tail holds little: bring it back behind the nose.
        float beyond = SlipAngle - Math.Clamp(SlipAngle, -Unnoticed, Unnoticed);
        return Math.Clamp(-tooMuch * Steady + beyond * Straightens, -MostCalm, MostCalm);
    }

    void Level(float step)
    {
        var up = car.Object.Up;
        // On its side or roof a car lies until it is put back.
        if (up.Y < 0.4f) return;
        car.Rigid.Spin(car.Rigid.AngularVelocity * (MathF.Exp(-AirCalm * step) - 1)
            + Vector3.Cross(up, Vector3.UnitY) * (AirLevel * step), wake: false);
    }
}
