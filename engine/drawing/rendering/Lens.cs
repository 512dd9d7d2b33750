using System.Numerics;

namespace Quarv.Engine;

/// <summary>How a camera looks into the world, ready for culling and for the graphics card.</summary>
readonly struct Lens
{
    readonly SightCone cone;
    readonly float wide, tall;
    readonly Matrix4x4 view, projection;

    public Sight Sight { get; }
    public Vector3 Right { get; }
    public Vector3 Up { get; }
    public float Near { get; }
    public float Far { get; }

    /// <summary>Without perspective: half the height of what is seen.</summary>
    public float? FlatHalf { get; }
    public Matrix4x4 Matrix => projection * view;

    public Lens(in Sight sight, float aspect, float near, float far, float? flatHalf = null)
    {
        (Sight, Near, Far, FlatHalf) = (sight, near, far, flatHalf);
        Right = Vector3.Normalize(Vector3.Cross(sight.Up, sight.Forward));
        Up = Vector3.Cross(sight.Forward, Right);
        tall = flatHalf ?? MathF.Tan(sight.Fov * MathF.PI / 360);
        wide = tall * aspect;
        cone = new(sight, aspect);
        float reach = far - near;
        view = sight.View;
        projection = flatHalf is null
            ? new Matrix4x4(1 / wide, 0, 0, 0, 0, 1 / tall, 0, 0, 0, 0, -(far + near) / reach, -2 * far * near / reach, 0, 0, -1, 0)
            : new(1 / wide, 0, 0, 0, 0, 1 / tall, 0, 0, 0, 0, -2 / reach, -(far + near) / reach, 0, 0, 0, 1);
    }

    /// <summary>For shaders that find places from depth: the planes, and half the picture at a metre. Negative planes mean no perspective.</summary>
    public Vector4 Reading => new(FlatHalf is null ? Near : -Near, Far, wide, tall);

    /// <summary>The same picture of a world that is turned upside down at a floor; what lies deeper than a little below the floor is left out.</summary>
    public Matrix4x4 Mirrored(float floor, float below = 0)
    {
        var turned = view * new Matrix4x4(1, 0, 0, 0, 0, -1, 0, 2 * floor, 0, 0, 1, 0, 0, 0, 0, 1);
        Matrix4x4.Invert(turned, out var back);
        // The near plane is laid there.
        float lowest = floor - below;
        Vector4 cut = new(back.M21 - lowest * back.M41, back.M22 - lowest * back.M42, back.M23 - lowest * back.M43, back.M24 - lowest * back.M44);
        Vector4 corner = new(MathF.Sign(cut.X) * wide, MathF.Sign(cut.Y) * tall, -1, 1 / Far);
        cut *= 2 / Vector4.Dot(cut, corner);
        return projection with { M31 = cut.X, M32 = cut.Y, M33 = cut.Z + 1, M34 = cut.W } * turned;
    }

    public bool Sees(Vector3 centre, float radius)
    {
        if (FlatHalf is null) return cone.Sees(centre, radius);
        var to = centre - Sight.Eye;
        return MathF.Abs(Vector3.Dot(to, Right)) < wide + radius && MathF.Abs(Vector3.Dot(to, Up)) < tall + radius;
    }

    public bool Sees(Vector3 low, Vector3 high) =>
        Sees((low + high) / 2, Vector3.Distance(low, high) / 2) && (FlatHalf is not null || cone.Sees(low, high));
}
