using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Keeps the dark patch under a car flat on the road while the body leans, and fades it when the car flies.</summary>
public sealed class CarShade : Component
{
    const float Softness = 12, Reach = 0.3f;

    public required VHC_CarControllerV3 car;
    Blot blot = null!;
    float full, onRoad = 1;

    protected override void OnStarted()
    {
        blot = Object.Get<Blot>()!;
        full = blot.Dark;
    }

    protected override void OnLateFrame()
    {
        Vector3 frontLeft = Foot(car.FrontLeftWheelTransform, car.FrontLeftWheelCollider),
            frontRight = Foot(car.FrontRightWheelTransform, car.FrontRightWheelCollider);
        Vector3 rearLeft = Foot(car.RearLeftWheelTransform, car.RearLeftWheelCollider),
            rearRight = Foot(car.RearRightWheelTransform, car.RearRightWheelCollider);
        Vector3 ahead = Vector3.Normalize(frontLeft + frontRight - rearLeft - rearRight), right = frontRight + rearRight - frontLeft - rearLeft;
        Vector3 up = Vector3.Normalize(Vector3.Cross(ahead, right));
        right = Vector3.Cross(up, ahead);
        Matrix4x4 lie = new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, ahead.X, ahead.Y, ahead.Z, 0, 0, 0, 0, 1);
        Object.LocalPose = new((frontLeft + frontRight + rearLeft + rearRight) / 4, Quaternion.CreateFromRotationMatrix(lie), Vector3.One);
        onRoad += ((Flies() ? 0 : 1) - onRoad) * (1 - MathF.Exp(-Softness * Clock.Delta));
        blot.Dark = full * onRoad;
        if (onRoad <= 0.5f)
        {
            blot.Bend = 0;
            return;
        }
        // On a crest the road rises between the axles; between two ruts it does so all the way.
        float half = Vector3.Distance(frontLeft, rearLeft) / 2, middle = Rise(0), all = Math.Clamp(MathF.Min(middle, MathF.Min(Rise(half), Rise(-half))), 0, Reach);
        blot.Bend = middle - all;
        Object.LocalPosition += all * up;
    }

    /// <summary>How far the road rises over the plane of the wheels, so far ahead of the middle of the car.</summary>
    float Rise(float ahead)
    {
        var pose = Object.WorldPose;
        var place = pose.Position + ahead * pose.Forward;
        return Physics.Ray(place + Vector3.UnitY * Reach, -Vector3.UnitY, out var hit, 2 * Reach, except: car.Object.Get<RigidBody>())
            ? Math.Clamp(hit.Point.Y - place.Y, -Reach, Reach) : 0;
    }

    bool Flies()
    {
        foreach (var wheel in car.allWheelColliders)
            if (wheel.wheelCollider.Grounded || !wheel.wheelCollider.Enabled) return false;
        return true;
    }

    /// <summary>Where a wheel meets the road, in the space of the car.</summary>
    Vector3 Foot(SceneObject model, VHC_WheelCollider wheel) =>
        car.Object.WorldPose.Inward(model.WorldPose).Position - new Vector3(0, wheel.wheelCollider.Radius, 0);
}
