using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Where one hears of a friend in need, and where he may be hiding from the police.</summary>
public sealed record RescueFriendPlace(Pose Start, IReadOnlyList<RescueEnd> Ends) : MissionPlace(Start)
{
    const float Away = 700, PoliceAway = 80;
    const int Count = 4;

    public override IReadOnlyList<Pose> Targets { get; } = [.. Ends.Select(end => end.Friend)];

    public static IReadOnlyList<RescueFriendPlace> In(WorldLayout world) =>
    [
        .. from start in world.MissionStarts.RescueFriend
           let near = new RoadReach(world, start.Pose.Position).Order(world.KerbStops, Away).Take(3 * Count)
           select new RescueFriendPlace(start.Pose,
               [.. WorldLayout.Spread([.. near], stop => stop.Pose.Position, Count).Select(stop => new RescueEnd(stop.Pose, Police(world, stop)))]),
    ];

    /// <summary>On the same street, looking towards him.</summary>
    static Pose Police(WorldLayout world, KerbBay stop)
    {
        var (strip, along) = world.RouteNodes.OrderBy(node => MathF.Abs(Vector3.Distance(node.Position, stop.Pose.Position) - PoliceAway))
            .Select(node => world.StripAt(node.Position)).First(found => found.Strip.Edge.Street == stop.Strip.Edge.Street);
        var towards = stop.Pose.Position - world.On(strip, along, 0);
        int way = Vector2.Dot(strip.At(along, 0).Forward, new(towards.X, towards.Z)) > 0 ? 1 : -1;
        return world.PoseOn(strip, along, strip.Lane(0, way), way);
    }
}

public sealed record RescueEnd(Pose Friend, Pose Police);
