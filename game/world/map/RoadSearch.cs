using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public static class RoadSearch
{
    /// <summary>The place on a road that lies nearest, heading along its lane; none on a map without roads.</summary>
    /// <param name="looks">About where one wants to go from there.</param>
    public static Pose? NearestRoad(this WorldMap map, Vector3 from, Vector3 looks = default)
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

    /// <summary>Where a car stands at the right edge of a road, heading along it, the nearest first. A free bay goes before a place beside parked cars if it is hardly farther.</summary>
    /// <param name="looks">About where one wants to go from there.</param>
    /// <param name="half">Metres from the middle of the car to its doors.</param>
    /// <param name="fitsBay">Otherwise it would stand in whoever parks behind it.</param>
    public static IEnumerable<Pose> Roadsides(this WorldMap map, Vector3 from, Vector3 looks, float half, bool fitsBay = true)
    {
        const int roads = 12;
        const float turns = 15, besideParked = 12, rough = 120, shortest = 40;
        Vector2 at = new(from.X, from.Z);
        // The world does not end with its region, and whoever has left that drives on where he is.
        bool isBeyond = !map.Region.Contains(at);
        var near = map.Layout.Strips
            .Where(strip => strip.Length > shortest && strip.Edge.Kind is not (RoadKind.Slip or RoadKind.Runway) && (isBeyond || strip.Path.Any(map.Region.Contains)))
            .Select(strip => (Strip: strip, Found: Lines.Nearest(strip.Path, at), Detour: strip.Edge.Kind.IsTrack() ? rough : strip.Parking ? besideParked : 0))
            .OrderBy(road => road.Found.Away + road.Detour).Take(roads);
        return near.SelectMany(road => Along(map.Layout, road.Strip, road.Found.Along, half).Select(place => (Place: place, road.Detour)))
            .Concat((fitsBay ? map.KerbPoints : []).Select(bay => (Place: bay.Pose, Detour: 0f)))
            .OrderBy(side => Away(side.Place) + side.Detour).Select(side => side.Place);

        // What passes over or under him is farther than it seems.
        float Away(Pose place) => ((place.Position - from) * new Vector3(1, 4, 1)).Length() + (Vector3.Dot(place.Forward, looks) < 0 ? turns : 0);
    }

    static IEnumerable<Pose> Along(WorldLayout layout, Strip strip, float near, float half)
    {
        const float step = 8, reach = 6 * step, ends = 16, air = 0.15f;
        float edge = strip.HalfWidth - half - air - (strip.Parking ? RoadSizes.ParkingLane : 0);
        near = Math.Clamp(near, ends, strip.Length - ends);
        for (float along = MathF.Max(near - reach, ends); along <= MathF.Min(near + reach, strip.Length - ends); along += step)
            foreach (int way in (int[])[1, -1])
                if (strip.Lanes(way) > 0 && !WorldLayout.IsTight(strip, along)) yield return layout.PoseOn(strip, along, way * edge, way);
    }

    /// <summary>The lane beside a car that has wheels on the pavement; none for one on the road, or farther off, as in a car park.</summary>
    /// <param name="half">Metres from the middle of the car to its doors.</param>
    public static Pose? LaneBeside(this WorldLayout layout, Pose car, float half)
    {
        var (strip, along, to) = layout.RoadAt(car.Position);
        float beyond = MathF.Abs(to.X) - strip.HalfWidth;
        if (beyond < -half || beyond > RoadSizes.PavementOf(strip.Edge.Kind) + half) return null;
        int way = WorldLayout.WayOf(strip, along, car);
        if (strip.Lanes(way) == 0) way = -way;
        return layout.PoseOn(strip, along, strip.Lane(strip.Lanes(way) - 1, way), way);
    }

    /// <summary>The nearest piece of road, how far along, and the way to the place from its middle there.</summary>
    static (Strip Strip, float Along, Vector3 To) RoadAt(this WorldLayout layout, Vector3 place)
    {
        var (strip, along) = layout.StripAt(place);
        return (strip, along, layout.PoseOn(strip, along, 0).Inward(Pose.Identity with { Position = place }).Position);
    }

    /// <summary>Beside the road on which something stands, where people walk; none for what stands beside it.</summary>
    public static Pose? Walkside(this WorldLayout layout, Vector3 stands)
    {
        const float beside = 0.9f, over = 2.5f;
        var (strip, along, to) = layout.RoadAt(stands);
        return MathF.Abs(to.X) > strip.HalfWidth || MathF.Abs(to.Z) > strip.HalfWidth || MathF.Abs(to.Y) > over ? null
            : layout.PoseOn(strip, along, (to.X < 0 ? -1 : 1) * (strip.HalfWidth + beside), to.X < 0 ? -1 : 1);
    }
}
