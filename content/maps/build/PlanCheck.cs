using System.Numerics;

namespace Quarv.Content;

/// <summary>Proves that a plan can be driven: every fault is one line of text.</summary>
public static class PlanCheck
{
    const float StopRing = 4.5f, Steepest = 0.14f;

    public static List<string> Faults(WorldPlan plan, RoadGraph graph, Terrain terrain) =>
        [.. Stops(plan, graph, terrain), .. Reach(graph), .. Crossings(graph), .. Ground(graph, terrain), .. Names(plan), .. Loops(plan, graph), .. Own(plan, graph, terrain)];

    static IEnumerable<string> Stops(WorldPlan plan, RoadGraph graph, Terrain terrain)
    {
        var land = Polygons.Area(plan.Land);
        foreach (var a in plan.Anchors.Where(a => !PlaceKinds.IsSight(a)))
        {
            var edge = graph.Edges.MinBy(e => Lines.Nearest(e.Path, a.Position).Away - RoadSizes.HalfWidth(e))!;
            float kerb = Lines.Nearest(edge.Path, a.Position).Away - RoadSizes.HalfWidth(edge);
            string who = $"{a.Kind} {a.Id}";
            if (!land.Contains(a.Position)) yield return $"{who} stands in the water";
            if (PlaceKinds.StandsOnRoad(a) && kerb > 0) yield return $"{who} is not on a road";
            if (PlaceKinds.IsStop(a) && kerb < StopRing) yield return $"{who} reaches into {edge.Street}: {kerb:0.0} m from the kerb";
            if (PlaceKinds.IsStop(a) && kerb > 30 && a.Kind is not ("TrafficDriving" or "ParkingRace" or "Start")) yield return $"{who} cannot be reached: {kerb:0} m from {edge.Street}";
            var around = Enumerable.Range(0, 12).Select(i => a.Position + StopRing * new Vector2(MathF.Cos(i * MathF.PI / 6), MathF.Sin(i * MathF.PI / 6))).Select(p => terrain.Height(p.X, p.Y)).ToList();
            if (PlaceKinds.IsStop(a) && around.Max() - around.Min() > 0.2f) yield return $"{who} is not level: {around.Max() - around.Min():0.00} m";
        }
    }

    static IEnumerable<string> Reach(RoadGraph graph)
    {
        foreach (bool back in (bool[])[false, true])
        {
            var next = graph.Edges.SelectMany(e => new[] { (From: e.From, To: e.To, Lanes: e.LanesForth), (From: e.To, To: e.From, Lanes: e.LanesBack) })
                .Where(l => l.Lanes > 0).ToLookup(l => back ? l.To : l.From, l => back ? l.From : l.To);
            var seen = new HashSet<string> { graph.Nodes[0].Name };
            var open = new Queue<string>(seen);
            while (open.TryDequeue(out var at)) foreach (var to in next[at]) if (seen.Add(to)) open.Enqueue(to);
            foreach (var node in graph.Nodes.Where(n => !seen.Contains(n.Name))) yield return $"{node.Name} cannot be {(back ? "left" : "reached")}";
        }
        var ends = graph.Edges.SelectMany(e => new[] { e.From, e.To }).CountBy(n => n).ToDictionary();
        foreach (var node in graph.Nodes.Where(n => ends.GetValueOrDefault(n.Name) < 2)) yield return $"{node.Name} is a dead end at {node.Position}";
    }

    static IEnumerable<string> Crossings(RoadGraph graph)
    {
        for (int i = 0; i < graph.Edges.Count; i++)
            for (int k = i + 1; k < graph.Edges.Count; k++)
            {
                Edge a = graph.Edges[i], b = graph.Edges[k];
                if ((a.Over == Over.Deck) != (b.Over == Over.Deck)) continue;
                if (!Bounds.Of(a.Path).Touches(Bounds.Of(b.Path))) continue;
                foreach (var p in Meetings(a.Path, b.Path))
                    if (graph.Nodes.All(n => Vector2.Distance(n.Position, p) > 15)) yield return $"{a.Street} crosses {b.Street} without a junction at {p}";
            }
    }

    static IEnumerable<Vector2> Meetings(Vector2[] a, Vector2[] b)
    {
        for (int m = 1; m < a.Length; m++)
            for (int n = 1; n < b.Length; n++)
                if (Lines.Meet(a[m - 1], a[m], b[n - 1], b[n]) is { } t) yield return Vector2.Lerp(a[m - 1], a[m], t.A);
    }

    static IEnumerable<string> Ground(RoadGraph graph, Terrain terrain)
    {
        foreach (var edge in graph.Edges)
        {
            float length = Lines.Length(edge.Path), worst = 0, low = float.MaxValue, high = float.MinValue;
            float At(float s) { var p = Lines.At(edge.Path, s).Position; return terrain.Height(p.X, p.Y); }
            for (float s = 0; s + 6 <= length; s += 3)
            {
                float a = At(s), b = At(s + 6);
                worst = MathF.Max(worst, MathF.Abs(a - b) / 6);
                low = MathF.Min(low, MathF.Min(a, b)); high = MathF.Max(high, MathF.Max(a, b));
            }
            if (worst > Steepest) yield return $"{edge.Street} from {edge.From} to {edge.To} climbs {worst:P0}";
            if (length >= 6 && (low < 0 || high > 120)) yield return $"{edge.Street} from {edge.From} lies between {low:0.0} and {high:0.0} m";
        }
    }

    static IEnumerable<string> Names(WorldPlan plan) =>
        plan.Anchors.Where(a => a.Id != "").CountBy(a => a.Kind + " " + a.Id).Where(p => p.Value > 1).Select(p => $"{p.Key} is there {p.Value} times");

    static IEnumerable<string> Loops(WorldPlan plan, RoadGraph graph) =>
        plan.Loops.Where(l => graph.Route(l.Via) is null).Select(l => $"{l.Name} cannot be driven");

    /// <summary>What only one world must hold.</summary>
    static IEnumerable<string> Own(WorldPlan plan, RoadGraph graph, Terrain terrain)
    {
        if (plan.Id != "ocean") yield break;
        if (MathF.Abs(terrain.Height(0, 0)) > 0.01f || graph.Edges.Any(e => Lines.Nearest(e.Path, Vector2.Zero).Away < 40)) yield return "the origin is no empty level square";
        var drag = plan.Anchors.First(a => a.Kind == "DragStrip").Position;
        for (float s = 0; s <= 650; s += 10)
        {
            var p = drag + new Vector2(0, s);
            if (!graph.Edges.Any(e => Lines.Nearest(e.Path, p).Away < 0.05f)) yield return $"the drag strip bends after {s} m";
            if (MathF.Abs(terrain.Height(p.X, p.Y)) > 0.01f) yield return $"the drag strip is not flat after {s} m";
        }
    }
}
