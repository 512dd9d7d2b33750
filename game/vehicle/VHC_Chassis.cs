using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Leans the body on its springs a little more than physics does, so that bends and brakes are seen.</summary>
public sealed class VHC_Chassis : Component
{
    const float MostLean = 3, Softness = 6, PerTurn = 0.3f, PerPush = 0.02f;

    public required VHC_CarControllerV3 car;
    Quaternion rest;
    float roll, pitch, speedBefore;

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
        Object.LocalRotation = rest * Euler.ToRotation(new(pitch, 0, roll));
    }
}
