using Quarv.Engine;

namespace Quarv;

/// <summary>A race of two from one end of a course to the other.</summary>
/// <param name="Checkpoints">Both open the finish. They lie late, or one could cut straight across the rest.</param>
/// <param name="Waypoints">Each looks the way in which a car is set back onto the road there.</param>
/// <param name="SafeGround">Under the road and beside it, so far that a car on the road has it on both sides.</param>
public sealed record RankedRace(Course Course, Pose First, Pose Second, Zone Finish, IReadOnlyList<Zone> Checkpoints, IReadOnlyList<Pose> Waypoints,
    IReadOnlyList<RoadBand> SafeGround)
{
    /// <summary>Metres to both sides at which a car looks for safe ground.</summary>
    public const float LooksAside = 5;

    const float Start = 20, Line = 4;

    /// <summary>Metres from one waypoint to the next.</summary>
    public const float Between = 25;

    /// <summary>Whoever comes by on the grass has been there, too.</summary>
    const float Verge = 8;

    /// <summary>Seconds in which a good driver is there. A careful one has time to spare then.</summary>
    const float Longest = 203;

    static readonly float[] gates = [0.6f, 0.85f];

    /// <summary>The one that a scene offers.</summary>
    public static RankedRace? In(WorldLayout world, string scene) =>
        world.Plan.Routes.FirstOrDefault(route => route.Kind == "RankedRace" && route.Id == scene) is { } route ? On(world, world.Courses.Through(route.Via)!) : null;

    public static RankedRace On(WorldLayout world, Course course)
    {
        CoursePace pace = new(course);
        float end = course.Length;
        while (pace.TimeAt(end) > Longest) end -= Between;
        if (end < course.Length) course = course.Until(end);
        var marks = world.Abreast(course.At(Start));
        var strips = course.Every(Between).Select(place => world.StripAt(place.Position).Strip).Distinct();
        return new(course, marks.Left, marks.Right, Across(world, course.At(course.Length - Start)), [.. gates.Select(part => Across(world, course.At(course.Length * part)))],
            [.. course.Every(Between)],
            [.. strips.Select(strip => RoadBand.On(world, strip, 0, strip.Length, 1, 0, 2 * (strip.HalfWidth + LooksAside + 1)))]);
    }

    static Zone Across(WorldLayout world, Pose place) => Zone.Across(world, place, Line) is var road ? road with { Width = road.Width + 2 * Verge } : default;

    /// <summary>Where a car is set back that has come so far: one waypoint behind it.</summary>
    public Pose Back(float along) => Waypoints[Math.Clamp((int)(along / Course.Length * (Waypoints.Count - 1)) - 1, 0, Waypoints.Count - 1)];
}
