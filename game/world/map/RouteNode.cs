using System.Numerics;

namespace Quarv;

/// A point of the road map that routes are sought on: at each junction, and every thirty metres between.
public sealed class RouteNode(Vector3 position, int lanes)
{
    public Vector3 Position => position;

    /// Of the road that it lies on, in both directions.
    public int Lanes => lanes;

    /// Numbers of the points that one may drive to from here.
    public List<int> Links { get; } = [];
}
