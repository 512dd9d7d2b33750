using Quarv.Engine;

namespace Quarv;

/// <summary>A drive through traffic and over several lights, against others and against the clock.</summary>
/// <param name="Spawns">Four cars, two abreast.</param>
public sealed record TrafficDrive(IReadOnlyList<Pose> Spawns, Zone Finish, Course Course)
{
    const float Front = 30, Behind = 9;

    /// <summary>One of them is drawn.</summary>
    public static IReadOnlyList<TrafficDrive> In(WorldLayout world) =>
    [
        .. from course in world.CoursesOf("TrafficDriving")
           let front = world.Abreast(course.At(Front))
           let back = world.Abreast(course.At(Front - Behind))
           select new TrafficDrive([front.Left, front.Right, back.Left, back.Right],
               Zone.Across(world, course.At(course.Length - Behind), 3), course),
    ];
}
