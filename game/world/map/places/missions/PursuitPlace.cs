using Quarv.Engine;

namespace Quarv;

/// <summary>Where a chase begins, and the round that the other car drives; it has got away after two thirds of it.</summary>
public sealed record PursuitPlace(Pose Start, Pose Witness, Course Route, IReadOnlyList<BrakeZone> BrakeZones) : MissionPlace(Start)
{
    const float Round = 4000, Ahead = 20;
    const int Corners = 16, Tries = 24;

    public override Pose? Person => Witness;

    public static IReadOnlyList<PursuitPlace> In(WorldLayout world) =>
    [
        .. from stop in world.MissionStarts.Pursuit
           let route = RouteFrom(world, stop)
           select new PursuitPlace(stop.Pose, world.PavementAt(stop), route, BrakeZone.On(route)),
    ];

    /// <summary>Round two corners of the town that make it about as long as it should be.</summary>
    static Course RouteFrom(WorldLayout world, KerbBay stop)
    {
        var nodes = world.Graph.Nodes;
        var edge = stop.Strip.Edge;
        var (from, to) = stop.Way > 0 ? (edge.From, edge.To) : (edge.To, edge.From);
        int home = nodes.FindIndex(node => node.Name == from);
        float[] leaving = Far(nodes.FindIndex(node => node.Name == to));
        var corners = WorldLayout.Spread([.. nodes.Select((_, i) => i)], i => world.RouteNodes[i].Position, Corners)
            .Select(i => (Node: i, Far: Far(i))).ToList();
        var rounds = from first in corners
                     from second in corners
                     let legs = (float[])[leaving[first.Node], first.Far[second.Node], second.Far[home]]
                     where legs.Min() > Round / 6
                     orderby MathF.Abs(legs.Sum() + stop.Strip.Length - Round)
                     select world.Courses.Round(stop.Strip, stop.Way, nodes[first.Node].Name, nodes[second.Node].Name);
        // Nobody turns on the spot, so some take longer than it seems.
        return rounds.Take(Tries).OfType<Course>()
            .MinBy(course => MathF.Abs(course.Length - Round))!.From(world.PoseOn(stop.Strip, stop.Along + stop.Way * Ahead, 0).Position);

        // The first route nodes are the junctions.
        float[] Far(int node) => world.RoadDistances(world.RouteNodes[node].Position);
    }
}

/// <summary>Where a driver slows down for a bend, in km/h.</summary>
public sealed record BrakeZone(Zone Zone, int Speed)
{
    const float Before = 30, Wide = 10;

    /// <summary>Kept apart, since a driver who leaves one speeds up.</summary>
    public static IReadOnlyList<BrakeZone> On(Course course) =>
        [.. course.Bends(110).Select(bend => new BrakeZone(course.Cover(bend.From - Before, bend.To, Wide), bend.Radius < 45 ? 50 : 80))];
}
