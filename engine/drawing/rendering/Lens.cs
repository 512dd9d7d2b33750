using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// How a camera looks into the world, ready for culling and for the graphics card.
readonly struct Lens
{
    readonly SightCone cone;
    readonly float wide, tall;

    public Sight Sight { get; }
    public Vector3 Right { get; }
    public Vector3 Up { get; }
    public float Near { get; }
    public float Far { get; }

    /// Without perspective: half the height of what is seen.
    public float? FlatHalf { get; }
    public Matrix4x4 Matrix { get; }

    public Lens(in Sight sight, float aspect, float near, float far, float? flatHalf = null)
    {
        (Sight, Near, Far, FlatHalf) = (sight, near, far, flatHalf);
        Right = Vector3.Normalize(Vector3.Cross(sight.Up, sight.Forward));
        Up = Vector3.Cross(sight.Forward, Right);
        tall = flatHalf ?? MathF.Tan(sight.Fov * MathF.PI / 360);
        wide = tall * aspect;
        cone = new(sight, aspect);
        float reach = far - near;
        Matrix = sight.View;
        Matrix = (flatHalf is null
            ? new Matrix4x4(1 / wide, 0, 0, 0, 0, 1 / tall, 0, 0, 0, 0, -(far + near) / reach, -2 * far * near / reach, 0, 0, -1, 0)
            : new(1 / wide, 0, 0, 0, 0, 1 / tall, 0, 0, 0, 0, -2 / reach, -(far + near) / reach, 0, 0, 0, 1)) * Matrix;
    }

    /// For shaders that find places from depth: the planes, and half the picture at a metre. Negative planes mean no perspective.
    public Vector4 Reading => new(FlatHalf is null ? Near : -Near, Far, wide, tall);

    public bool Sees(Vector3 centre, float radius)
    {
        if (FlatHalf is null) return cone.Sees(centre, radius);
        var to = centre - Sight.Eye;
        return MathF.Abs(Vector3.Dot(to, Right)) < wide + radius && MathF.Abs(Vector3.Dot(to, Up)) < tall + radius;
    }
}
