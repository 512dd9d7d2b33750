using System.Numerics;

namespace Quarv;

/// <summary>Moves a decal with the hand over that side of the car on which it lies. It never leaves the paint.</summary>
sealed class CarDecalSwipe(CarDecalHandler car, CarDecalBlueprint decal)
{
    /// <summary>Metres by which the body may bulge or fall back from one place to the next.</summary>
    const float Bulge = 0.15f, Hollow = 0.5f;

    Vector3 wanted = decal.currentDecalInfo.decalPos;
    Vector3? last;

    /// <param name="eye">Both are told in the world.</param>
    public void Follow(Vector3 eye, Vector3 way)
    {
        var space = car.Object.WorldPose;
        Quaternion back = Quaternion.Conjugate(space.Rotation);
        (eye, way) = (Vector3.Transform(eye - space.Position, back), Vector3.Transform(way, back));
        Vector3 forward = Vector3.Transform(Vector3.UnitZ, Engine.Euler.ToRotation(decal.currentDecalInfo.decalRot)), side = SideOf(forward);
        float slope = Vector3.Dot(way, side);
        if (MathF.Abs(slope) < 0.05f) return;
        var now = eye + way * (Vector3.Dot(decal.currentDecalInfo.decalPos - eye, side) / slope);
        if (last is { } before) wanted += now - before;
        last = now;
        if (car.MeetAtRest(wanted - forward * Bulge, forward) is { } found && Vector3.Distance(found.Place, wanted) < Hollow)
            decal.Change(record => record.decalPos = wanted = found.Place);
    }

    /// <summary>The axis of the car along which one looks at a side: doors, nose and tail, or all that lies on top.</summary>
    static Vector3 SideOf(Vector3 forward)
    {
        var size = Vector3.Abs(forward);
        return size.X > MathF.Max(size.Y, size.Z) ? Vector3.UnitX : size.Z > size.Y ? Vector3.UnitZ : Vector3.UnitY;
    }
}
