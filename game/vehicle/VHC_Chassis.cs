using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>
/// Leans the body on its springs, so that bends and brakes are seen. What physics leans it by would lift it off its wheels in a slide:
/// it follows them instead, and leans a little over them.
/// </summary>
public sealed class VHC_Chassis : Component
{
    /// <summary>Degrees to the side, and by which it squats and dives: more would press the tyres into their arches.</summary>
    const float MostRoll = 2.8f, MostPitch = 2.3f;
    const float Softness = 6, PerTurn = 0.34f, PerPush = 0.035f;

    /// <summary>How far the body follows its wheels, and how fast.</summary>
    const float Follows = 0.85f, FollowsAt = 16;

    /// <summary>Degrees by which no road is even, at 100 km/h.</summary>
    const float Uneven = 0.3f;

    /// <summary>Metres a second from which on the springs sway no faster, or the road would tremble before whoever sits in the car.</summary>
    const float Sways = 20;

    public required VHC_CarControllerV3 car;
    Quaternion rest;
    Vector3 place, hubs;
    float roll, pitch, speedBefore, driven;

    protected override void OnCreated() => (rest, place) = (Object.LocalRotation, Object.LocalPosition);

    /// <summary>Speed changes from step to step: between two pictures there may be none, or several.</summary>
    protected override void OnStep()
    {
        float speed = Vector3.Dot(car.Rigid.Velocity, car.Object.Forward);
        (car.Push, speedBefore) = ((speed - speedBefore) / Clock.Step, speed);
    }

    protected override void OnFrame()
    {
        if (Clock.Delta <= 0) return;
        var pose = car.Object.WorldPose;
        var velocity = pose.Inward(pose with { Position = pose.Position + car.Rigid.Velocity }).Position;
        float turning = Vector3.Dot(car.Rigid.AngularVelocity, Vector3.Transform(Vector3.UnitY, pose.Rotation)) * velocity.Z;
        float part = 1 - MathF.Exp(-Softness * Clock.Delta);
        roll += (Math.Clamp(turning * PerTurn * car.chassisHorizontalLean / 4, -MostRoll, MostRoll) - roll) * part;
        pitch += (Math.Clamp(-car.Push * PerPush * car.chassisVerticalLean * 4, -MostPitch, MostPitch) - pitch) * part * 0.6f;
        driven += Math.Clamp(velocity.Z, -Sways, Sways) * Clock.Delta;
        float bumps = car.RearLeftWheelCollider.wheelCollider.Grounded ? Uneven * MathF.Min(MathF.Abs(velocity.Z) / 28, 1.5f) : 0;
        car.Stance = Quaternion.Slerp(car.Stance, OfWheels(), 1 - MathF.Exp(-FollowsAt * Clock.Delta));
        var follows = Quaternion.Slerp(Quaternion.Identity, car.Stance, Follows);
        // It turns about the wheels' middle, so that they stay in their arches.
        Object.LocalPosition = hubs + Vector3.Transform(place - hubs, follows);
        Object.LocalRotation = follows * rest * Euler.ToRotation(new(pitch + bumps * (MathF.Sin(driven * 0.41f) + 0.6f * MathF.Sin(driven * 1.13f)), 0,
            roll + bumps * (MathF.Sin(driven * 0.29f + 1) + 0.6f * MathF.Sin(driven * 0.87f))));
    }

    /// <summary>How the plane through the wheels lies in the body, against a car that stands.</summary>
    Quaternion OfWheels()
    {
        Vector3 frontLeft = Hub(car.FrontLeftWheelCollider), frontRight = Hub(car.FrontRightWheelCollider),
            rearLeft = Hub(car.RearLeftWheelCollider), rearRight = Hub(car.RearRightWheelCollider);
        hubs = ((frontLeft + frontRight + rearLeft + rearRight) / 4) with { Y = car.FrontLeftWheelCollider.wheelCollider.PoseOnBody.Position.Y };
        Vector3 ahead = Vector3.Normalize(frontLeft + frontRight - rearLeft - rearRight);
        var up = Vector3.Normalize(Vector3.Cross(ahead, frontRight + rearRight - frontLeft - rearLeft));
        var right = Vector3.Cross(up, ahead);
        return Quaternion.CreateFromRotationMatrix(new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, ahead.X, ahead.Y, ahead.Z, 0, 0, 0, 0, 1));
    }

    static Vector3 Hub(VHC_WheelCollider wheel)
    {
        var sprung = wheel.wheelCollider;
        return sprung.PoseOnBody.Position with { Y = (sprung.Rest - 1 + sprung.Compressed) * sprung.Travel };
    }
}
