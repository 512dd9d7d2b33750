using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>How two things lie to each other. Angles in degrees.</summary>
public static class Vector3Extensions
{
    const float Degrees = 180 / MathF.PI;

    /// <summary>Of the way from b to a, in a's own axes.</summary>
    public static float GetAngle(SceneObject a, SceneObject b)
    {
        var way = Vector3.Transform(a.Position - b.Position, Quaternion.Conjugate(a.Rotation));
        return MathF.Atan2(way.Y, way.X) * Degrees;
    }

    /// <summary>Between the way from b to a and where b looks.</summary>
    public static float GetVector3Angle(SceneObject a, SceneObject b)
    {
        var way = a.Position - b.Position;
        return way.Length() < 1e-15f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(way / way.Length(), b.Forward), -1, 1)) * Degrees;
    }

    public static float GetVector3Distance(SceneObject a, SceneObject b) => Vector3.Distance(a.Position, b.Position);

    /// <summary>Where b is, seen from a.</summary>
    public static Vector3 GetInverseTransforPoint(SceneObject a, SceneObject b) => Vector3.Transform(b.Position - a.Position, Quaternion.Conjugate(a.Rotation));

    /// <summary>Squared.</summary>
    public static float GetDistanceMagnitude(SceneObject a, SceneObject b) => Vector3.DistanceSquared(a.Position, b.Position);

    public static Vector3 GetDistanceNormalized(SceneObject a, SceneObject b) => a.Position - b.Position is var way && way.Length() > 1e-5f ? Vector3.Normalize(way) : default;
}
