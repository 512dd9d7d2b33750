using System.Numerics;

namespace Quarv;

public static class RoadSearch
{
    /// <summary>The place on a road that lies nearest, heading along its lane; none on a map without roads.</summary>
    /// <param name="looks">About where one wants to go from there.</param>
    public static Engine.Pose? NearestRoad(this WorldMap map, Vector3 from, Vector3 looks = default)
    {
        Vector2 at = new(from.X, from.Z);
        (float Away, Edge Edge, float Along)? best = null;
        foreach (var edge in map.Roads.Edges)
        {
            if (edge.Over != Over.Ground) continue;
            var (away, along) = Lines.Nearest(edge.Path, at);
            if (best is not { } found || away < found.Away) best = (away, edge, along);
        }
        if (best is not { } nearest) return null;
        var (middle, forward) = Lines.At(nearest.Edge.Path, nearest.Along);
        if (nearest.Edge.LanesBack > 0 && Vector2.Dot(forward, new(looks.X, looks.Z)) < 0 || nearest.Edge.LanesForth == 0) forward = -forward;
        var lane = middle + new Vector2(forward.Y, -forward.X) * RoadSizes.HalfWidth(nearest.Edge) / 3;
        return new(map.OnGround(lane), Quaternion.CreateFromYawPitchRoll(MathF.Atan2(forward.X, forward.Y), 0, 0), Vector3.One);
    }
}
