using System.Numerics;

namespace Quarv.Engine;

/// <summary>Something that stands somewhere else in each picture.</summary>
/// <param name="Finishes">None for shapes that carry their materials in their corners, as houses do.</param>
/// <param name="Ground">Height of the ground below; lamplight and shade depend on it.</param>
/// <param name="Shadow">What throws its shadow: a simpler form, the shape itself, or nothing.</param>
/// <param name="Figure">Joints and face; none for solid things.</param>
public readonly record struct Thing(Shape Shape, Matrix4x4 Pose, Finishes? Finishes, float Ground = 0, Shape? Shadow = null, Figure? Figure = null, bool Glass = false);

/// <summary>Three rows for each joint, and where the face lies at rest.</summary>
public sealed record Figure(Vector4[] Joints, Vector4 Head, Vector4 Look, Vector4 Traits, Vector3 Iris);
