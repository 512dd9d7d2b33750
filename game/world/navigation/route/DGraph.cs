using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Leads the player's car over the roads to a target that any feature may set. Maps draw the line.</summary>
public sealed class DGraph : SingletonBehaviour<DGraph>
{
    const int Pause = 5;

    /// <summary>Metres from the road between which a target has a last piece of line to itself.</summary>
    const float Beside = 8, Afield = 80;

    /// <summary>Metres at which one sees the target before oneself.</summary>
    const float Close = 70;

    /// <summary>Metres along a way after which one sees where it goes.</summary>
    const float Onward = 15;

    readonly WorldLayout world;
    readonly List<DNode> m_Nodes;
    readonly Vector3[] places;
    readonly RouteSearch search;
    readonly DPath route = new();
    readonly List<Vector3> line = [];
    readonly DNode vehicleNode = new(-1, default, DNodeMode.Single, false);

    public DGraph(WorldLayout world)
    {
        this.world = world;
        m_Nodes = [.. world.RouteNodes.Select((point, i) => new DNode(i, point.Position, (DNodeMode)Math.Clamp(point.Lanes, 1, 4), point.IsDivided))];
        foreach (var (node, point) in m_Nodes.Zip(world.RouteNodes)) node.connections.AddRange(point.Links.Select(i => m_Nodes[i]));
        places = [.. m_Nodes.Select(node => node.Position)];
        search = new(m_Nodes, world.Graph.Nodes.Count);
    }

    public IReadOnlyList<DNode> nodes => m_Nodes;

    /// <summary>From the car to the target; empty without one.</summary>
    public IReadOnlyList<Vector3> Line => Course ?? line;

    /// <summary>Its part that lies on roads, without the pieces from the car onto them and from there to a target beside them.</summary>
    public Range OnRoad => Course is null ? 1..^(leavesRoad ? 1 : 0) : ..;

    bool leavesRoad;

    /// <summary>A way that has to be taken as it is, however short others are.</summary>
    public IReadOnlyList<Vector3>? Course { get; set; }

    public DNode? endNode { get; private set; }
    Vector3 target;

    /// <summary>A lane of a wide avenue lies far from its middle, to which lines lead.</summary>
    bool isInLane;

    /// <summary>Metres that are left to drive.</summary>
    public float Left => endNode is null ? 0 : route.length;

    /// <summary>The place that one is led to; zero takes the line away.</summary>
    public void SetNewEndNode(Vector3 endPosition)
    {
        target = endPosition;
        endNode = endPosition.LengthSquared() < 1e-10f ? null : GetClosestNodeToPosition(endPosition);
        if (endNode is not null)
        {
            isInLane = world.StripAt(target) is var (strip, along)
                && Vector3.Distance(world.PoseOn(strip, along, 0).Position with { Y = target.Y }, target) < strip.HalfWidth;
            return;
        }
        Log.Info("Set New End Node Zero");
        line.Clear();
    }

    public DNode GetClosestNodeToPosition(Vector3 endPosition) => Nearest(endPosition).First;

    (DNode First, DNode Second) Nearest(Vector3 place)
    {
        int first = 0, second = 0;
        float best = float.MaxValue, next = float.MaxValue;
        for (int i = 0; i < places.Length; i++)
        {
            float away = Vector3.DistanceSquared(places[i], place);
            if (away >= next) continue;
            if (away < best) (first, second, best, next) = (i, first, away, best);
            else (second, next) = (i, away);
        }
        return (m_Nodes[first], m_Nodes[second]);
    }

    /// <summary>An end that cannot be reached stands alone in the path.</summary>
    public DPath GetShortestPath(DNode start, DNode end)
    {
        DPath path = new();
        Find(start, end, path);
        return path;
    }

    void Find(DNode start, DNode end, DPath path)
    {
        if (start == end || !search.Find(start, end, path.nodes))
        {
            path.nodes.Clear();
            path.nodes.Add(end);
        }
        path.Bake();
    }

    /// <summary>Runs for as long as the component that began it is on.</summary>
    public async Routine Navigate(SceneObject car)
    {
        while (true)
        {
            await Wait.Step;
            if (endNode is { } end && Clock.Frame % Pause == 0) Lead((ThisPlayer.IsOut ? ThisPlayer.Place ?? car : car).WorldPose, end);
        }
    }

    /// <summary>Draws the line anew from where a car is.</summary>
    public void Lead(Pose car, DNode end)
    {
        vehicleNode.Position = car.Position;
        Join(car);
        Find(vehicleNode, end, route);
        line.Clear();
        foreach (var node in route.nodes) line.Add(node.Position);
        bool isPast = Vector3.Distance(line[^1], target) is > Beside and < Afield;
        leavesRoad = isPast && !isInLane;
        if (isPast) EndBeside();
        if (leavesRoad || line.Count < 2 && isPast) line.Add(target);
        // Right ahead in the same street: to the middle of the road and back would be a knot.
        float direct = Vector3.Distance(car.Position, target);
        if (!isInLane || direct > Close || route.length > direct + Beside + Afield / 2 || Vector3.Dot(target - car.Position, car.Forward) < 0.9f * direct) return;
        line.Clear();
        line.AddRange([car.Position, target]);
    }

    /// <summary>Whether a car that stands so only has to drive off to come to the target.</summary>
    public bool LeadsOn(Pose car) => WayFrom(car) is not { } way || Vector3.Dot(way, car.Forward) > 0;

    /// <summary>Where one drives off to the target from there; none without one, and for whoever is there.</summary>
    public Vector3? WayFrom(Pose car)
    {
        if (endNode is not { } end) return null;
        Lead(car, end);
        var next = line.Find(point => Vector3.Distance(point, car.Position) > Onward);
        return next == default ? null : next - car.Position;
    }

    /// <summary>Ends where the target is nearest.</summary>
    void EndBeside()
    {
        if (line.Count < 2) return;
        Vector3 before = line[^2], last = line[^1] - before;
        line[^1] = before + last * Math.Clamp(Vector3.Dot(target - before, last) / MathF.Max(last.LengthSquared(), 1), 0, 1);
    }

    /// <summary>The two nearest points; where a planted middle parts the road only the one ahead.</summary>
    void Join(Pose car)
    {
        var (near, next) = Nearest(car.Position);
        vehicleNode.connections.Clear();
        if (!near.IsDivided && !next.IsDivided)
        {
            vehicleNode.connections.Add(near);
            vehicleNode.connections.Add(next);
            return;
        }
        float Ahead(DNode node) => Vector3.Dot(car.Forward, Vector3.Normalize(node.Position - car.Position));
        vehicleNode.connections.Add(Ahead(near) > Ahead(next) ? near : next);
    }
}
