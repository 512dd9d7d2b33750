using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public sealed partial class VHC_Camera
{
    const float LightestHit = 5;

    /// <summary>However fast and often hits come: metres a second of one, metres that the eye lurches, and how much of the view stays.</summary>
    const float HardestHit = 15, Farthest = 2, Narrowest = 0.7f;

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
        var c = _collisionVector = Vector3.Transform(Within(speed, HardestHit), Quaternion.Conjugate(Object.Rotation)) / 30;
        _collisionPos = Within(_collisionPos - c * 5, Farthest);
        _collisionRot = Euler.ToRotation(new(-50 * c.Z, -50 * c.Y, -50 * c.X));
        TargetFieldOfView = MathF.Max(cam.Fov - MathF.Min(contact.Speed, 15), TPSMinimumFOV * Narrowest);
        _index = MathF.Min(impact * 50, 10);
    }

    static Vector3 Within(Vector3 way, float most) => way.Length() is var length && length > most ? way * (most / length) : way;

    void EaseShake()
    {
        float part = Part(5);
        _collisionPos = Vector3.Lerp(_collisionPos, Vector3.Zero, part);
        _collisionRot = Quaternion.Slerp(_collisionRot, Quaternion.Identity, part);
        var now = pivot.LocalPose;
        // With little room behind the car there is none to lurch.
        var place = Vector3.Lerp(now.Position, _collisionPos * free * free, part);
        var lurches = Vector3.Transform(place, Object.Rotation);
        if (Physics.Sphere(Object.Position, Ball / 2, lurches, out var hit, lurches.Length(), Layers.Visible & ~NotHiding, _playerRigid)) place = Within(place, hit.Distance);
        // Who looks down steeply would nod over backwards.
        var nods = Quaternion.Slerp(Quaternion.Identity, _collisionRot, MathF.Max(Object.Up.Y, 0));
        pivot.LocalPose = now with { Position = place, Rotation = Quaternion.Slerp(now.Rotation, nods, part) };
    }
}
