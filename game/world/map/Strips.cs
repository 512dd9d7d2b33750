using System.Numerics;

namespace Quarv;

/// <summary>Cuts the roads of a graph where their junctions begin.</summary>
public static class Strips
{
    public static List<Strip> Cut(WorldPlan plan, RoadGraph graph)
    {
        var nodes = graph.Nodes.ToDictionary(n => n.Name);
        List<Strip> strips = [];
        foreach (var edge in graph.Edges)
        {
            float length = Lines.Length(edge.Path), start = Trim(graph, nodes[edge.From], edge), end = length - Trim(graph, nodes[edge.To], edge);
            // Between near junctions there is only junction.
            if (end - start < 5) continue;
            var strip = new Strip(edge, Lines.Cut(edge.Path, start, end), start, nodes[edge.From].Control, nodes[edge.To].Control)
                { CrossingAtStart = IsCrossed(graph, nodes[edge.From], edge), CrossingAtEnd = IsCrossed(graph, nodes[edge.To], edge),
                    RunsOnAtStart = RunsOn(graph, edge.From, edge), RunsOnAtEnd = RunsOn(graph, edge.To, edge),
                    Flares = (FlareOf(graph, edge.From, edge), FlareOf(graph, edge.To, edge)) };
            strips.Add(strip with { Span = edge.Over switch { Over.Deck or Over.Tunnel => (0, strip.Length), Over.Bridge => Bridge(plan, strip.Path), _ => default }, Mounds = Mounds(plan, strip) });
        }
        return strips;
    }

    /// <summary>Where something holds the cars back, and where four streets of a town meet.</summary>
    static bool IsCrossed(RoadGraph graph, Node node, Edge edge) => edge.Kind != RoadKind.Slip && !edge.Kind.IsRural()
        && (node.Control is Control.Lights or Control.Roundabout
            || edge.Kind == RoadKind.Street && node.Control == Control.Stop && graph.Meeting(node.Name).Count(other => !other.Kind.IsRural()) > 3);

    /// <summary>A highway that ends goes on as a narrower road.</summary>
    static float FlareOf(RoadGraph graph, string at, Edge edge) =>
        edge.Kind == RoadKind.Country && graph.Meeting(at).Where(other => other != edge).ToList() is [{ Kind: RoadKind.Highway } wider] ? RoadSizes.HalfWidth(wider) - RoadSizes.HalfWidth(edge) : 0;

    /// <summary>Slip roads touch a motorway from the side; it runs on as if they were not there.</summary>
    static bool RunsOn(RoadGraph graph, string at, Edge edge) =>
        edge.Kind == RoadKind.Motorway && graph.Meeting(at).All(other => other.Kind is RoadKind.Motorway or RoadKind.Slip);

    /// <summary>How far from the node the rounded corners with all neighbours are over.</summary>
    static float Trim(RoadGraph graph, Node node, Edge edge)
    {
        if (node.Control == Control.Roundabout) return RoadSizes.RoundaboutOuter + 5.5f;
        if (RunsOn(graph, node.Name, edge)) return 0;
        var own = Direction(edge, node.Name);
        float half = RoadSizes.HalfWidth(edge), most = 0.5f;
        foreach (var other in graph.Meeting(node.Name))
        {
            if (other == edge) continue;
            float cos = Vector2.Dot(own, Direction(other, node.Name)), angle = MathF.Acos(Math.Clamp(cos, -1, 1));
            if (angle > 2.6f) continue;
            most = MathF.Max(most, (RoadSizes.HalfWidth(other) + half * cos) / MathF.Sin(angle) + RoadSizes.KerbRadius / MathF.Tan(angle / 2));
        }
        return most + 0.3f;
    }

    /// <summary>The way in which a road leaves a junction.</summary>
    public static Vector2 Direction(Edge edge, string from)
    {
        float length = Lines.Length(edge.Path), look = MathF.Min(12, length / 2);
        return edge.From == from ? Vector2.Normalize(Lines.At(edge.Path, look).Position - edge.Path[0])
            : Vector2.Normalize(Lines.At(edge.Path, length - look).Position - edge.Path[^1]);
    }

    static float[] Mounds(WorldPlan plan, Strip strip) =>
        strip.Edge.Kind.IsTrack() ? [.. plan.Jumps.Select(jump => Lines.Nearest(strip.Path, jump)).Where(place => place.Away < 6)
            .Select(place => place.Along).Order()] : [];

    /// <summary>From bank to bank: where water lies, or the land falls away from the straight line between both ends.</summary>
    public static (float From, float To) Bridge(WorldPlan plan, Vector2[] path)
    {
        const float step = 2, deep = 1.2f;
        float length = Lines.Length(path), first = plan.Height(path[0].X, path[0].Y), last = plan.Height(path[^1].X, path[^1].Y);
        var open = Enumerable.Range(0, (int)(length / step) + 1).Select(i => i * step).Where(s => Lines.At(path, s).Position is var p
            && (!plan.IsLand(p) || plan.Height(p.X, p.Y) < float.Lerp(first, last, s / length) - deep)).ToList();
        return open.Count == 0 ? default : (open[0], open[^1]);
    }
}
