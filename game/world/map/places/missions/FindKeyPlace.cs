using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Somebody has lost a key: where he waits, and the places off the road where it may lie.</summary>
public sealed record FindKeyPlace(Pose Start, IReadOnlyList<Pose> Hidden) : MissionPlace(Start)
{
    const int Count = 4;
    const float Away = 600, Nearest = 70, Farthest = 230;

    /// <summary>Metres within which whoever misses it would have found it himself.</summary>
    const float InSight = 120;

    public override Pose? Person => Opposite(Start);
    public override IReadOnlyList<Pose> Targets => Hidden;

    public static IReadOnlyList<FindKeyPlace> In(WorldLayout world) =>
        [.. world.MissionStarts.FindKey.Select(start => new FindKeyPlace(start.Pose, Hide(world, start)))];

    /// <summary>Round one of them, so that one searches a neighbourhood and not the city.</summary>
    static Pose[] Hide(WorldLayout world, Clearing start)
    {
        var far = world.Clearings.Where(place => Vector3.Distance(place.Pose.Position, start.Pose.Position) > InSight).ToList();
        foreach (var middle in new RoadReach(world, start.Pose.Position).Order(far, Away))
        {
            var around = far.Where(place => Vector3.Distance(place.Pose.Position, middle.Pose.Position) is > Nearest and < Farthest).ToList();
            if (around.Count >= Count - 1)
                return [middle.Pose, .. WorldLayout.Spread(around, place => place.Pose.Position, Count - 1).Select(place => place.Pose)];
        }
        return [];
    }
}
