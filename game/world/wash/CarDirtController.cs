using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// Darkens a body by how dirty it is, from 0 to 1.
public sealed class CarDirtController : Component
{
    const float Darkest = 0.6f;

    public required Visible carRenderer { get; init; }
    public float dirtAmount;

    public static float Share(float dirt) => 1 - Darkest * Math.Clamp(dirt, 0, 1);
}
