using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A way round bends on which one drifts against the clock. Who offers it stands beside the road.</summary>
public sealed record DriftCourse(int Mission, Pose Start, Pose Giver, Course Course, Zone Finish)
{
    public static IReadOnlyList<DriftCourse> In(WorldLayout world) =>
    [
        .. from route in world.Plan.Routes
           where route.Kind == "Drift"
           let course = world.Courses.Through(route.Via)!
           let start = world.Clearings.MinBy(place => Vector3.DistanceSquared(place.Pose.Position, course.Line[0]))!.Pose
           select new DriftCourse(int.Parse(route.Id), start, world.Beside(start, 4, 3), course,
               Zone.Across(world, course.At(course.Length - 6), 3)),
    ];
}
