using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public sealed partial class VHC_Camera
{
    const float LightestHit = 5;

    Vector3 _collisionVector, _collisionPos;
    Quaternion _collisionRot = Quaternion.Identity;
    float _index;

    /// <summary>Shakes the view when the car hits something hard.</summary>
    public void Collision(Contact contact)
    {
        if (!Enabled || !isRendering || cameraMode != CameraMode.TPS) return;
        Vector3 normal = contact.Normal, speed = contact.RelativeVelocity * (1 - MathF.Abs(normal.Y));
        float length = speed.Length(), impact = length > 1e-5f ? length * MathF.Abs(Vector3.Dot(normal, speed / length)) : 0;
        if (impact < LightestHit) return;
        var c = _collisionVector = Vector3.Transform(speed, Quaternion.Conjugate(Object.Rotation)) / 30;
        _collisionPos -= c * 5;
        _collisionRot = Euler.ToRotation(new(-50 * c.Z, -50 * c.Y, -50 * c.X));
        TargetFieldOfView = cam.Fov - MathF.Min(contact.Speed, 15);
        _index = MathF.Min(impact * 50, 10);
    }

    void EaseShake()
    {
        float part = Math.Clamp(Clock.Delta * 5, 0, 1);
        _collisionPos = Vector3.Lerp(_collisionPos, Vector3.Zero, part);
        _collisionRot = Quaternion.Slerp(_collisionRot, Quaternion.Identity, part);
        var now = pivot.LocalPose;
        pivot.LocalPose = now with
        {
            Position = Vector3.Lerp(now.Position, _collisionPos, part), Rotation = Quaternion.Slerp(now.Rotation, _collisionRot, part),
        };
    }
}
