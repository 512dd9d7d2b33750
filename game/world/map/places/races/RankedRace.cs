using Quarv.Engine;

namespace Quarv;

/// <summary>A race of two from one end of a course to the other.</summary>
/// <param name="Checkpoints">Two different ones open the finish.</param>
/// <param name="Waypoints">Each looks the way in which a car is set back onto the road there.</param>
/// <param name="SafeGround">Under the road and beside it, so far that a car on the road has it on both sides.</param>
public sealed record RankedRace(Pose First, Pose Second, Zone Finish, IReadOnlyList<Zone> Checkpoints, IReadOnlyList<Pose> Waypoints,
    IReadOnlyList<RoadBand> SafeGround)
{
    /// <summary>Metres to both sides at which a car looks for safe ground.</summary>
    public const float LooksAside = 5;

    const float Between = 25, Start = 20, Line = 4;
    const int Gates = 4;

    /// <summary>The one that a scene offers.</summary>
    public static RankedRace? In(WorldLayout world, string scene) =>
        world.Plan.Routes.FirstOrDefault(route => route.Kind == "RankedRace" && route.Id == scene) is { } route ? On(world, world.Courses.Through(route.Via)!) : null;

    public static RankedRace On(WorldLayout world, Course course)
    {
        var marks = world.Abreast(course.At(Start));
        var strips = course.Every(Between).Select(place => world.StripAt(place.Position).Strip).Distinct();
        return new(marks.Left, marks.Right, Zone.Across(world, course.At(course.Length - Start), Line),
            [.. Enumerable.Range(1, Gates).Select(i => Zone.Across(world, course.At(course.Length * i / (Gates + 1)), Line))],
            [.. course.Every(Between)],
            [.. strips.Select(strip => RoadBand.On(world, strip, 0, strip.Length, 1, 0, 2 * (strip.HalfWidth + LooksAside + 1)))]);
    }
}
