using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public enum TutorialZone { SpeedLimit, EndOfLimit, LanesMissed, AfterTurn, BeforeLight, AfterLight }

/// <summary>
/// One lesson of the driving school: where it begins anew after a mistake, where the route leads, and lines across the road that judge it.
/// </summary>
public sealed record TutorialStep(Pose Start, Pose End, IReadOnlyList<(TutorialZone Zone, Pose Pose)> Zones);

/// <summary>The five lessons follow each other on one drive: belt, speed limit, lanes, a turn to the right, a traffic light.</summary>
public static class Tutorial
{
    const float Straight = 0.7f;

    /// <summary>None if the drive has no corner, or too little road before and behind it.</summary>
    public static IReadOnlyList<TutorialStep>? Lay(Course course)
    {
        const float before = 330, behind = 190;
        float corner = 0;
        while (corner < course.Length && Vector3.Dot(course.At(corner).Forward, course.At(0).Forward) > Straight) corner += 2;
        if (corner < before || course.Length - corner < behind) return null;
        return
        [
            // Behind the first sign of the road, which allows more than the lesson.
            Step(45, 65),
            Step(65, 170, (TutorialZone.SpeedLimit, 95), (TutorialZone.EndOfLimit, 170)),
            Step(180, corner - 50, (TutorialZone.LanesMissed, corner - 50)),
            Step(corner - 45, corner + 50, (TutorialZone.AfterTurn, corner + 50)),
            Step(corner + 60, corner + 180, (TutorialZone.BeforeLight, corner + 90), (TutorialZone.AfterLight, corner + 150)),
        ];

        TutorialStep Step(float from, float to, params (TutorialZone Zone, float Along)[] zones) =>
            new(course.At(from), course.At(to), [.. zones.Select(zone => (zone.Zone, course.At(zone.Along)))]);
    }
}
