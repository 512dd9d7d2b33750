using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Leans the body on its springs a little more than physics does, so that bends and brakes are seen.</summary>
public sealed class VHC_Chassis : Component
{
    // With more of it a body would rise off its wheels on one side.
    const float MostLean = 1.7f, Softness = 6, PerTurn = 0.25f, PerPush = 0.035f;

    /// <summary>Degrees by which no road is even, at 100 km/h.</summary>
    const float Uneven = 0.3f;

    public required VHC_CarControllerV3 car;
    Quaternion rest;
    float roll, pitch, speedBefore, driven;

    protected override void OnCreated() => rest = Object.LocalRotation;

    protected override void OnFrame()
    {
        if (Clock.Delta <= 0) return;
        var pose = car.Object.WorldPose;
        var velocity = pose.Inward(pose with { Position = pose.Position + car.Rigid.Velocity }).Position;
        float push = (velocity.Z - speedBefore) / Clock.Delta;
        speedBefore = velocity.Z;
        float turning = Vector3.Dot(car.Rigid.AngularVelocity, Vector3.Transform(Vector3.UnitY, pose.Rotation)) * velocity.Z;
        float part = 1 - MathF.Exp(-Softness * Clock.Delta);
        roll += (Math.Clamp(turning * PerTurn * car.chassisHorizontalLean / 4, -MostLean, MostLean) - roll) * part;
        pitch += (Math.Clamp(-push * PerPush * car.chassisVerticalLean * 4, -MostLean, MostLean) - pitch) * part * 0.5f;
        driven += velocity.Z * Clock.Delta;
        float bumps = car.RearLeftWheelCollider.wheelCollider.Grounded ? Uneven * MathF.Min(MathF.Abs(velocity.Z) / 28, 1.5f) : 0;
        Object.LocalRotation = rest * Euler.ToRotation(new(pitch + bumps * (MathF.Sin(driven * 0.41f) + 0.6f * MathF.Sin(driven * 1.13f)), 0,
            roll + bumps * (MathF.Sin(driven * 0.29f + 1) + 0.6f * MathF.Sin(driven * 0.87f))));
    }
}
