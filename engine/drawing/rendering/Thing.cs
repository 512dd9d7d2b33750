using System.Numerics;

namespace Quarv.Engine;

/// <summary>What the picture holds of one visible: where it is now and how far from the eye.</summary>
readonly record struct Thing(Visible Of, Shape Shape, Matrix4x4 Pose, float Away, Vector3 Middle, float Radius);
