using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Races through the open city: places where whoever wants to race stops, and the routes, one of which is drawn.</summary>
/// <param name="Spots">They look at the road that leads away from them.</param>
/// <param name="Routes">The checkpoints of each, in order; the last one is the finish.</param>
public sealed record StreetRace(IReadOnlyList<Pose> Spots, IReadOnlyList<IReadOnlyList<Pose>> Routes)
{
    const float Between = 300, Across = 3.4f, Behind = 6;

    public static StreetRace? In(WorldLayout world)
    {
        Course[] routes = [.. world.CoursesOf("StreetRace")];
        if (routes.Length == 0) return null;
        // Beside the road, so that nobody races who only drives by.
        var start = routes[0].At(60).Position;
        var room = world.Clearings.Where(place => place.IsPaved).MinBy(place => Vector3.DistanceSquared(place.Pose.Position, start))!;
        return new([.. world.Rows(world.ToRoad(room), 4, 2, Across, Behind)],
            [.. routes.Select(route => (IReadOnlyList<Pose>)[.. route.Every(Between).Skip(1)])]);
    }
}
