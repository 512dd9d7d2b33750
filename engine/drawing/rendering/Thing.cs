using System.Numerics;

namespace Quarv.Engine;

/// <summary>What the picture holds of one visible: where it is now and how far from the eye.</summary>
/// <param name="Cover">Below 1 where the camera is about to let it go.</param>
/// <param name="Dots">Below 1 where it dissolves right before the eye.</param>
readonly record struct Thing(Visible Of, Shape Shape, Matrix4x4 Pose, float Away, Vector3 Middle, float Radius, float Cover = 1, float Dots = 1);
