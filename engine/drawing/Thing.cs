using System.Numerics;

namespace Quarv.Engine;

/// What the picture holds of one visible: where it is now and how far from the eye.
readonly record struct Thing(Shape Shape, Matrix4x4 Pose, Finishes? Finishes, float Ground, Shape? Shadow, Figure? Figure, float Away, Vector4 Wear);

/// Three rows for each joint, and where the face lies at rest.
public sealed record Figure(Vector4[] Joints, Vector4 Head, Vector4 Look, Vector4 Traits, Vector3 Iris);
