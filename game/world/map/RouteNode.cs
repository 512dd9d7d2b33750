using System.Numerics;

namespace Quarv;

/// <summary>A point of the road map that routes are sought on: at each junction, and every thirty metres between.</summary>
public sealed class RouteNode(Vector3 position, int lanes, bool isDivided = false)
{
    public Vector3 Position => position;

    /// <summary>Of the road that it lies on, in both directions.</summary>
    public int Lanes => lanes;

    /// <summary>Whether a planted middle keeps one from turning back there.</summary>
    public bool IsDivided => isDivided;

    /// <summary>Numbers of the points that one may drive to from here.</summary>
    public List<int> Links { get; } = [];
}
