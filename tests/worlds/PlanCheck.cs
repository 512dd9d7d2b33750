using System.Numerics;

namespace Quarv.Tests;

/// <summary>Proves that a world can be driven in: every fault is one line of text.</summary>
static class PlanCheck
{
    const float StopRing = 4.5f, Steepest = 0.14f, SteepestTrack = 0.35f;

    public static List<string> Faults(WorldLayout world) =>
        [.. Stops(world), .. Reach(world), .. Crossings(world.Graph), .. Ground(world), .. Names(world), .. Loops(world),
            .. Lanes(world), .. Decks(world)];

    static IEnumerable<string> Stops(WorldLayout world)
    {
        foreach (var a in world.Plan.Anchors.Where(a => !PlaceKinds.IsSight(a)))
        {
            var edge = world.Graph.Edges.MinBy(e => Lines.Nearest(e.Path, a.Position).Away - RoadSizes.HalfWidth(e))!;
            float kerb = Lines.Nearest(edge.Path, a.Position).Away - RoadSizes.HalfWidth(edge);
            string who = $"{a.Kind} {a.Id}";
            if (world.IsWater(a.Position)) yield return $"{who} stands in the water";
            if (PlaceKinds.StandsOnRoad(a) && kerb > 0) yield return $"{who} is not on a road";
            if (PlaceKinds.IsStop(a) && kerb < StopRing) yield return $"{who} reaches into {edge.Street}: {kerb:0.0} m from the kerb";
            if (PlaceKinds.HasForecourt(a) && kerb > 30) yield return $"{who} cannot be reached: {kerb:0} m from {edge.Street}";
            var around = Enumerable.Range(0, 12)
                .Select(i => world.Ground(a.Position + StopRing * new Vector2(MathF.Cos(i * MathF.PI / 6), MathF.Sin(i * MathF.PI / 6)))).ToList();
            if (PlaceKinds.IsStop(a) && around.Max() - around.Min() > 0.2f) yield return $"{who} is not level: {around.Max() - around.Min():0.00} m";
        }
    }

    static IEnumerable<string> Reach(WorldLayout world)
    {
        var nodes = world.RouteNodes;
        var back = nodes.SelectMany((node, i) => node.Links.Select(to => (to, i))).ToLookup(link => link.to, link => link.i);
        foreach (bool reverse in (bool[])[false, true])
        {
            HashSet<int> seen = [0];
            Queue<int> open = new(seen);
            while (open.TryDequeue(out int at))
                foreach (int to in reverse ? back[at] : nodes[at].Links)
                    if (seen.Add(to)) open.Enqueue(to);
            for (int i = 0; i < nodes.Count; i++)
                if (!seen.Contains(i)) yield return $"the road at {nodes[i].Position} cannot be {(reverse ? "left" : "reached")}";
        }
        foreach (var node in world.Graph.Nodes.Where(n => world.Graph.Meeting(n.Name).Count() < 2))
            yield return $"{node.Name} is a dead end at {node.Position}";
    }

    static IEnumerable<string> Crossings(RoadGraph graph)
    {
        for (int i = 0; i < graph.Edges.Count; i++)
            for (int k = i + 1; k < graph.Edges.Count; k++)
            {
                Edge a = graph.Edges[i], b = graph.Edges[k];
                if (a.Over.Level() != b.Over.Level() || !Bounds.Of(a.Path).Touches(Bounds.Of(b.Path))) continue;
                foreach (var p in Meetings(a.Path, b.Path))
                    if (graph.Nodes.All(n => Vector2.Distance(n.Position, p) > 15))
                        yield return $"{a.Street} crosses {b.Street} without a junction at {p}";
            }
    }

    static IEnumerable<Vector2> Meetings(Vector2[] a, Vector2[] b)
    {
        for (int m = 1; m < a.Length; m++)
            for (int n = 1; n < b.Length; n++)
                if (Lines.Meet(a[m - 1], a[m], b[n - 1], b[n]) is { } t) yield return Vector2.Lerp(a[m - 1], a[m], t.A);
    }

    static IEnumerable<string> Ground(WorldLayout world)
    {
        foreach (var edge in world.Graph.Edges)
        {
            float length = Lines.Length(edge.Path), worst = 0, low = float.MaxValue, high = float.MinValue;
            for (float s = 0; s + 6 <= length; s += 3)
            {
                float a = world.On(edge, s).Y, b = world.On(edge, s + 6).Y;
                worst = MathF.Max(worst, MathF.Abs(a - b) / 6);
                (low, high) = (MathF.Min(low, MathF.Min(a, b)), MathF.Max(high, MathF.Max(a, b)));
            }
            if (worst > (edge.Kind.IsTrack() ? SteepestTrack : edge.Kind is RoadKind.Street or RoadKind.Lane ? world.Plan.Steepest : Steepest))
                yield return $"{edge.Street} from {edge.From} to {edge.To} climbs {worst:P0}";
            if (length >= 6 && (low < 0 || high > 120)) yield return $"{edge.Street} from {edge.From} lies between {low:0.0} and {high:0.0} m";
        }
    }

    /// <summary>Lorries pass below a deck.</summary>
    static IEnumerable<string> Decks(WorldLayout world)
    {
        const float free = 4.8f;
        foreach (var deck in world.Strips.Where(strip => strip.Edge.Over == Over.Deck))
            foreach (var below in world.Graph.Edges.Where(edge => edge.Over.Level() == 0 && edge.From != deck.Edge.From && edge.To != deck.Edge.To
                && edge.From != deck.Edge.To && edge.To != deck.Edge.From))
                foreach (var p in Meetings(deck.Path, below.Path))
                {
                    float height = deck.Rise(Lines.Nearest(deck.Path, p).Along) - 1;
                    if (height < free) yield return $"{deck.Edge.Street} leaves {height:0.0} m over {below.Street}";
                }
    }

    static IEnumerable<string> Names(WorldLayout world) =>
        world.Plan.Anchors.Where(a => a.Id != "").Select(a => a.Kind + " " + a.Id).Concat(world.Footpaths.Select(path => path.Name))
            .CountBy(name => name).Where(p => p.Value > 1).Select(p => $"{p.Key} is there {p.Value} times");

    static IEnumerable<string> Loops(WorldLayout world) =>
        world.Plan.Loops.Where(l => world.Graph.Route(l.Via) is null).Select(l => $"{l.Name} cannot be driven");

    static IEnumerable<string> Lanes(WorldLayout world)
    {
        var lanes = new LaneNet(world).Lanes;
        HashSet<int> entered = [.. lanes.SelectMany(lane => lane.Connectors).Select(way => way.To)];
        for (int i = 0; i < lanes.Count; i++)
        {
            string who = $"lane {lanes[i].Number} of {lanes[i].Strip.Edge.Street} at {lanes[i].Points[^1].Position}";
            if (lanes[i].Connectors.Count == 0) yield return $"{who} leads nowhere";
            if (!entered.Contains(i)) yield return $"nothing leads to {who}";
            foreach (var way in lanes[i].Connectors)
            {
                Vector3[] line = [lanes[i].Points[^1].Position, .. way.Points.Select(point => point.Position), lanes[way.To].Points[0].Position];
                if (line.Zip(line.Skip(1), Vector3.Distance).Max() > 12) yield return $"{who} jumps";
            }
        }
    }
}
