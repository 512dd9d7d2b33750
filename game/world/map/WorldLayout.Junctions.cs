using System.Numerics;

namespace Quarv;

/// <summary>Who goes first at a junction without lights.</summary>
public enum Priority { First, Equal, Last }

public sealed partial class WorldLayout
{
    // Cosine between two arms of one road that runs on.
    const float Opposite = -0.85f;

    Dictionary<string, string>? junctions;

    /// <summary>Crossings that lie so near that there is no road between them act as one; this names it.</summary>
    public string JunctionOf(Node node) => (junctions ??= JoinNear())[node.Name];

    Dictionary<string, string> JoinNear()
    {
        var names = Graph.Nodes.ToDictionary(n => n.Name, n => n.Name);
        foreach (var edge in Graph.Edges)
            if (StripOf(edge) is null)
            {
                string from = names[edge.From], to = names[edge.To];
                foreach (var other in Graph.Nodes) if (names[other.Name] == to) names[other.Name] = from;
            }
        return names;
    }

    /// <summary>
    /// Lights settle it; else the greater road goes first, and of equal ones the one that runs on. Where two run on, the plan names the more
    /// important street earlier.
    /// </summary>
    public Priority PriorityOf(Approach arm)
    {
        if (arm.Node.Control == Control.Lights) return Priority.First;
        if (arm.Node.Control == Control.Roundabout) return Priority.Equal;
        Approach[] arms = [.. Approaches.Where(other => JunctionOf(other.Node) == JunctionOf(arm.Node))];
        var greatest = arms.Min(other => other.Strip.Edge.Kind);
        if (arm.Strip.Edge.Kind != greatest) return Priority.Last;
        if (arms.FirstOrDefault(other => other.Strip.Edge.Kind == greatest && RunsOn(other, arms)) is not { } first)
            return arms.Length > 2 && arms.Count(other => other.Strip.Edge.Kind == greatest) > 1 ? Priority.Equal : Priority.First;
        return arm.Strip.Edge.Street == first.Strip.Edge.Street || IsOpposite(arm, first) ? Priority.First : Priority.Last;
    }

    /// <summary>Whether a sign tells whoever arrives to stand still before going on.</summary>
    public bool MustStop(Approach arm) => arm.Node.Control == Control.Stop && arm.LanesIn > 0 && arm.Strip.Edge.Kind == RoadKind.Street
        && PriorityOf(arm) == Priority.Last;

    static bool RunsOn(Approach arm, Approach[] arms) => arms.Any(other => other.Strip.Edge.Kind == arm.Strip.Edge.Kind && IsOpposite(arm, other));
    static bool IsOpposite(Approach a, Approach b) => Vector2.Dot(a.Forward, b.Forward) < Opposite;

    public IEnumerable<LightGroup> LightGroups =>
        from node in Graph.Nodes
        where node.Control == Control.Lights
        let arms = Approaches.Where(arm => arm.Node == node).ToList()
        where arms.Count > 0
        select new LightGroup(node, [.. Pairs(arms)]);

    /// <summary>Where the light of an arm stands: at the kerb, right of whoever arrives.</summary>
    public Vector3 SignalOf(Approach arm) =>
        On(arm.Strip, arm.Before(0.3f), arm.Way * (arm.Strip.HalfWidth + 0.5f)) + new Vector3(0, RoadSizes.KerbHeight, 0);

    /// <summary>Each arm with the one that lies opposite.</summary>
    static IEnumerable<IReadOnlyList<Approach>> Pairs(List<Approach> arms)
    {
        while (arms.Count > 0)
        {
            var pair = arms.Where(arm => arm == arms[0] || IsOpposite(arm, arms[0])).ToList();
            arms.RemoveAll(pair.Contains);
            yield return pair;
        }
    }
}

/// <summary>The lights of a junction: the arms of one phase drive together, one phase after the other.</summary>
public sealed record LightGroup(Node Node, IReadOnlyList<IReadOnlyList<Approach>> Phases);
