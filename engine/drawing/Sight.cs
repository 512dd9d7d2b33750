using System.Numerics;

namespace Quarv.Engine;

/// <summary>A camera in the left-handed world. Matrices are turned into the drawing library's layout here and nowhere else.</summary>
public readonly record struct Sight(Vector3 Eye, Vector3 At, float Fov, Vector3 Up)
{
    public Sight(Vector3 eye, Vector3 at, float fov = 58) : this(eye, at, fov, Vector3.UnitY) { }

    public static Matrix4x4 ForRaylib(Matrix4x4 m) => Matrix4x4.Transpose(m);

    public Matrix4x4 View => ForRaylib(Matrix4x4.CreateLookAtLeftHanded(Eye, At, Up) * Matrix4x4.CreateScale(1, 1, -1));
    public Vector3 Forward => Vector3.Normalize(At - Eye);

    /// <summary>Whether a ball may be on screen.</summary>
    public bool Sees(Vector3 centre, float radius, float aspect) => new SightCone(this, aspect).Sees(centre, radius);

    /// <summary>The direction in which a place of the picture is seen, from (0, 0) at the upper left to (1, 1).</summary>
    public Vector3 Through(Vector2 place, float aspect)
    {
        var right = Vector3.Normalize(Vector3.Cross(Up, Forward));
        float tall = MathF.Tan(Fov * MathF.PI / 360);
        return Vector3.Normalize(Forward + right * ((place.X * 2 - 1) * tall * aspect) + Vector3.Cross(Forward, right) * ((1 - place.Y * 2) * tall));
    }

    /// <summary>Where a point is seen in the picture, counted the same way, and its distance along the view; 0 or less lies behind.</summary>
    public (Vector2 Place, float Depth) Of(Vector3 point, float aspect)
    {
        var right = Vector3.Normalize(Vector3.Cross(Up, Forward));
        var to = point - Eye;
        float depth = Vector3.Dot(to, Forward), tall = depth * MathF.Tan(Fov * MathF.PI / 360);
        return (new(0.5f + Vector3.Dot(to, right) / (2 * tall * aspect), 0.5f - Vector3.Dot(to, Vector3.Cross(Forward, right)) / (2 * tall)), depth);
    }
}

/// <summary>What a sight takes in, ready to be asked about many things.</summary>
readonly struct SightCone
{
    readonly Vector3 eye, forward, right, up;
    readonly float wide, tall, wideSlack, tallSlack;

    public SightCone(in Sight sight, float aspect)
    {
        (eye, forward) = (sight.Eye, sight.Forward);
        right = Vector3.Normalize(Vector3.Cross(sight.Up, forward));
        up = Vector3.Cross(forward, right);
        tall = MathF.Tan(sight.Fov * MathF.PI / 360);
        wide = tall * aspect;
        (wideSlack, tallSlack) = (MathF.Sqrt(1 + wide * wide), MathF.Sqrt(1 + tall * tall));
    }

    public bool Sees(Vector3 centre, float radius)
    {
        var to = centre - eye;
        float depth = Vector3.Dot(to, forward);
        return depth >= -radius && MathF.Abs(Vector3.Dot(to, right)) < depth * wide + radius * wideSlack
            && MathF.Abs(Vector3.Dot(to, up)) < depth * tall + radius * tallSlack;
    }

    /// <summary>Whether a box may be on screen: of what is long and flat, its ball reaches far beyond it.</summary>
    public bool Sees(Vector3 low, Vector3 high)
    {
        Vector3 middle = (low + high) / 2 - eye, half = (high - low) / 2;
        bool Within(Vector3 side) => Vector3.Dot(middle, side) + Vector3.Dot(half, Vector3.Abs(side)) > 0;
        return Within(forward) && Within(forward * wide + right) && Within(forward * wide - right) && Within(forward * tall + up)
            && Within(forward * tall - up);
    }
}
