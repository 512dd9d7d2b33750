using System.Numerics;

namespace Quarv.Engine;

/// What the picture holds of one visible: where it is now and how far from the eye.
readonly record struct Thing(Visible Of, Shape Shape, Matrix4x4 Pose, float Away);
