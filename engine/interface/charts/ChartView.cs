using System.Numerics;

namespace Quarv.Engine;

/// <summary>How a camera over the ground sees a chart in a box of the interface. Hills are flat to it.</summary>
public readonly struct ChartView
{
    /// <summary>Where lines that run behind the camera are cut.</summary>
    const float Behind = 1;

    // From a place on the ground (x, y, 1) to where it is seen, and back.
    readonly Matrix4x4 there, back;

    public Box Box { get; }
    internal Matrix4x4 Lens { get; }

    /// <param name="flatHalf">Metres from the middle to the upper edge, for a view without perspective.</param>
    public ChartView(in Sight sight, Box box, float? flatHalf = null)
    {
        const float Near = 1, Far = 5000;
        Box = box;
        var m = Lens = new Lens(sight, box.W / box.H, Near, Far, flatHalf).Matrix;
        there = new(m.M11, m.M13, m.M14, 0, m.M21, m.M23, m.M24, 0, m.M41, m.M43, m.M44, 0, 0, 0, 0, 1);
        Matrix4x4.Invert(there, out back);
    }

    /// <summary>Where a place is seen; none behind the camera.</summary>
    public Vector2? Of(Vector2 place) => Seen(place) is { Z: > Behind / 2 } seen ? InBox(seen) : null;
    public Vector2? Of(Vector3 place) => Of(new Vector2(place.X, place.Z));

    /// <summary>The same for what may lie behind, where it is seen on the other side.</summary>
    public (Vector2 At, bool IsBehind)? Towards(Vector3 place)
    {
        var seen = Seen(new(place.X, place.Z));
        return MathF.Abs(seen.Z) < 0.01f ? null : (InBox(seen), seen.Z < 0);
    }

    /// <summary>The place that is seen at a point.</summary>
    public Vector2 Under(Vector2 point)
    {
        var seen = (point - Box.Centre) / Box.Size * new Vector2(2, -2);
        var place = Times(back, new(seen, 1));
        return new Vector2(place.X, place.Y) / place.Z;
    }

    /// <summary>The part of a line that lies before the camera, from one place to the next.</summary>
    public (Vector2 From, Vector2 To)? Line(Vector2 from, Vector2 to)
    {
        Vector3 a = Seen(from), b = Seen(to);
        if (a.Z < Behind && b.Z < Behind) return null;
        if (a.Z < Behind) a = Vector3.Lerp(a, b, (Behind - a.Z) / (b.Z - a.Z));
        if (b.Z < Behind) b = Vector3.Lerp(b, a, (Behind - b.Z) / (a.Z - b.Z));
        return (InBox(a), InBox(b));
    }

    Vector3 Seen(Vector2 place) => Times(there, new(place, 1));
    Vector2 InBox(Vector3 seen) => Box.Centre + new Vector2(seen.X, -seen.Y) / seen.Z * Box.Size / 2;

    static Vector3 Times(in Matrix4x4 m, Vector3 v) =>
        new(m.M11 * v.X + m.M12 * v.Y + m.M13 * v.Z, m.M21 * v.X + m.M22 * v.Y + m.M23 * v.Z, m.M31 * v.X + m.M32 * v.Y + m.M33 * v.Z);
}
