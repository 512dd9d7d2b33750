using System.Numerics;

namespace Quarv.Engine;

/// <summary>Chart tells where on the form the point lies (share along the half length, share of the height).
/// Windows and lamps are drawn in it, so they follow every body without own numbers.</summary>
public readonly record struct SurfacePoint(Vector3 Position, Vector3 Normal, Vector2 Chart = default)
{
    public static SurfacePoint Between(in SurfacePoint a, in SurfacePoint b, float t) => new(
        Vector3.Lerp(a.Position, b.Position, t),
        Vector3.Normalize(Vector3.Lerp(a.Normal, b.Normal, t)),
        Vector2.Lerp(a.Chart, b.Chart, t));

    public SurfacePoint Moved(Vector3 by) => this with { Position = Position + by };
}
