using System.Numerics;

namespace Quarv;

public sealed partial class WorldLayout
{
    Dictionary<string, string>? junctions;

    /// Crossings that lie so near that there is no road between them act as one; this names it.
    public string JunctionOf(Node node)
    {
        if (junctions is null)
        {
            junctions = Graph.Nodes.ToDictionary(n => n.Name, n => n.Name);
            foreach (var edge in Graph.Edges)
                if (StripOf(edge) is null)
                {
                    string from = junctions[edge.From], to = junctions[edge.To];
                    foreach (var other in Graph.Nodes) if (junctions[other.Name] == to) junctions[other.Name] = from;
                }
        }
        return junctions[node.Name];
    }

    public IEnumerable<LightGroup> LightGroups =>
        from node in Graph.Nodes
        where node.Control == Control.Lights
        let arms = Approaches.Where(arm => arm.Node == node).ToList()
        where arms.Count > 0
        select new LightGroup(node, [.. Pairs(arms)]);

    /// Where the light of an arm stands: at the kerb, right of whoever arrives.
    public Vector3 SignalOf(Approach arm) => On(arm.Strip, arm.Before(0.3f), arm.Way * (arm.Strip.HalfWidth + 0.5f)) + new Vector3(0, RoadSizes.KerbHeight, 0);

    /// Each arm with the one that lies opposite.
    static IEnumerable<IReadOnlyList<Approach>> Pairs(List<Approach> arms)
    {
        const float opposite = -0.85f;
        while (arms.Count > 0)
        {
            var pair = arms.Where(arm => arm == arms[0] || Vector2.Dot(arm.Forward, arms[0].Forward) < opposite).ToList();
            arms.RemoveAll(pair.Contains);
            yield return pair;
        }
    }
}

/// The lights of a junction: the arms of one phase drive together, one phase after the other.
public sealed record LightGroup(Node Node, IReadOnlyList<IReadOnlyList<Approach>> Phases);
