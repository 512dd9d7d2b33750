using System.Numerics;

namespace Quarv;

public sealed partial class WorldLayout
{
    const float RouteStep = 30;

    IReadOnlyList<RouteNode>? routeNodes;

    public IReadOnlyList<RouteNode> RouteNodes => routeNodes ??= MakeRouteNodes();

    List<RouteNode> MakeRouteNodes()
    {
        var junctions = Graph.Nodes.Select((node, i) => (node.Name, i)).ToDictionary();
        List<RouteNode> all = [.. Graph.Nodes.Select(node => new RouteNode(new(node.Position.X, Ground(node.Position), node.Position.Y),
            Graph.Meeting(node.Name).Max(e => e.LanesForth + e.LanesBack), Graph.Meeting(node.Name).Any(edge => RunsOn(edge, node.Name))))];
        foreach (var edge in Graph.Edges)
        {
            float length = Lines.Length(edge.Path);
            int parts = Math.Max(1, (int)MathF.Ceiling(length / RouteStep)), last = junctions[edge.From];
            for (int i = 1; i <= parts; i++)
            {
                int next = i == parts ? junctions[edge.To] : all.Count;
                if (i < parts) all.Add(new(On(edge, length * i / parts), edge.LanesForth + edge.LanesBack, RoadSizes.Median(edge) > 0));
                if (edge.LanesForth > 0) all[last].Links.Add(next);
                if (edge.LanesBack > 0) all[next].Links.Add(last);
                last = next;
            }
        }
        return all;
    }

    /// <summary>Whether its planted middle does not end at a junction.</summary>
    bool RunsOn(Edge edge, string junction) => RoadSizes.Median(edge) > 0 && StripOf(edge) is { } strip
        && (edge.From == junction ? strip.RunsOnAtStart : strip.RunsOnAtEnd);

    /// <summary>Number of the route node that lies nearest.</summary>
    public int NearestNode(Vector3 place)
    {
        var nodes = RouteNodes;
        int nearest = 0;
        float best = float.MaxValue;
        for (int i = 0; i < nodes.Count; i++)
            if (Vector3.DistanceSquared(nodes[i].Position, place) is var away && away < best) (nearest, best) = (i, away);
        return nearest;
    }

    /// <summary>How far it is from a place to every route node, by road.</summary>
    public float[] RoadDistances(Vector3 from)
    {
        var nodes = RouteNodes;
        float[] far = new float[nodes.Count];
        Array.Fill(far, float.PositiveInfinity);
        int start = NearestNode(from);
        PriorityQueue<int, float> open = new([(start, far[start] = 0)]);
        while (open.TryDequeue(out int at, out float length))
            if (length <= far[at])
                foreach (int to in nodes[at].Links)
                {
                    float next = length + Vector3.Distance(nodes[at].Position, nodes[to].Position);
                    if (next < far[to]) open.Enqueue(to, far[to] = next);
                }
        return far;
    }
}
