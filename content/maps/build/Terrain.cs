using System.Numerics;

namespace Quarv.Content;

/// <summary>
/// The plan's heights with the roads cut in: across its width a road is level, along it hills and hollows are evened
/// out, and every hand-set place gets level ground.
/// </summary>
public sealed class Terrain
{
    const float Cell = 4, Verge = 16, Even = 24;

    readonly WorldPlan plan;
    readonly int columns, rows;
    readonly float[] heights;

    /// <summary>What a cache needs to keep.</summary>
    public float[] Heights => heights;

    public Terrain(WorldPlan plan, float[] heights)
    {
        (this.plan, this.heights) = (plan, heights);
        (columns, rows) = SizeOf(plan);
    }

    public Terrain(WorldPlan plan, RoadGraph graph)
    {
        this.plan = plan;
        (columns, rows) = SizeOf(plan);
        float[] sum = new float[columns * rows];
        float[] weight = new float[columns * rows];

        var nodes = graph.Nodes.ToDictionary(n => n.Name, n => Plain(n.Position));
        foreach (var edge in graph.Edges)
        {
            float half = RoadSizes.HalfWidth(edge) + RoadSizes.PavementOf(edge.Kind) + 2, length = Lines.Length(edge.Path);
            for (float s = 0; s <= length; s += 2)
                if (edge.Over != Over.Deck || MathF.Min(s, length - s) < 20)
                    Level(Lines.At(edge.Path, s).Position, Profile(edge, nodes, s, length), half, sum, weight);
        }
        foreach (var anchor in plan.Anchors)
            if (!PlaceKinds.StandsOnRoad(anchor)) Level(anchor.Position, HeightNear(graph, nodes, anchor.Position), 9, sum, weight, 60);

        heights = new float[columns * rows];
        for (int i = 0; i < heights.Length; i++)
        {
            float own = Plain(At(i)), roads = MathF.Min(weight[i], 1);
            heights[i] = weight[i] > 0 ? float.Lerp(own, sum[i] / weight[i], roads) : own;
        }
    }

    static (int, int) SizeOf(WorldPlan plan) => ((int)(plan.Size.X / Cell) + 2, (int)(plan.Size.Y / Cell) + 2);

    float Plain(Vector2 p) => plan.Height(p.X, p.Y);
    Vector2 At(int i) => new(i % columns * Cell - plan.Size.X / 2, i / columns * Cell - plan.Size.Y / 2);

    /// <summary>The ground's own rise, averaged over some metres; near junctions it runs level into them.</summary>
    float Profile(Edge edge, Dictionary<string, float> nodes, float s, float length)
    {
        float mean = 0;
        for (int k = -2; k <= 2; k++) mean += Plain(Lines.At(edge.Path, Math.Clamp(s + k * Even / 2, 0, length)).Position) / 5;
        float start = Draft.Smooth(1 - (s - 6) / 24), end = Draft.Smooth(1 - (length - s - 6) / 24);
        float total = MathF.Max(start + end, 1);
        return mean + ((nodes[edge.From] - mean) * start + (nodes[edge.To] - mean) * end) / total;
    }

    float HeightNear(RoadGraph graph, Dictionary<string, float> nodes, Vector2 p)
    {
        if (graph.Edges.MinBy(e => Lines.Nearest(e.Path, p).Away) is not { } nearest) return Plain(p);
        var (away, along) = Lines.Nearest(nearest.Path, p);
        return away < 30 ? Profile(nearest, nodes, along, Lines.Length(nearest.Path)) : Plain(p);
    }

    void Level(Vector2 p, float height, float half, float[] sum, float[] weight, float strength = 1)
    {
        float reach = half + Verge;
        int c0 = Math.Max(0, (int)((p.X - reach + plan.Size.X / 2) / Cell)),
            c1 = Math.Min(columns - 1, (int)((p.X + reach + plan.Size.X / 2) / Cell) + 1);
        int r0 = Math.Max(0, (int)((p.Y - reach + plan.Size.Y / 2) / Cell)),
            r1 = Math.Min(rows - 1, (int)((p.Y + reach + plan.Size.Y / 2) / Cell) + 1);
        for (int r = r0; r <= r1; r++)
            for (int c = c0; c <= c1; c++)
            {
                float away = Vector2.Distance(At(r * columns + c), p);
                if (away >= reach) continue;
                // The nearest point of the nearest road decides nearly alone.
                float w = away < half ? strength * (1 + 400 * MathF.Pow(1 - away / half, 3))
                    : strength * 0.25f * MathF.Pow((reach - away) / Verge, 2);
                sum[r * columns + c] += height * w;
                weight[r * columns + c] += w;
            }
    }

    public float Height(float x, float z)
    {
        float u = Math.Clamp((x + plan.Size.X / 2) / Cell, 0, columns - 1.001f), v = Math.Clamp((z + plan.Size.Y / 2) / Cell, 0, rows - 1.001f);
        int c = (int)u, r = (int)v, i = r * columns + c;
        u -= c; v -= r;
        return float.Lerp(float.Lerp(heights[i], heights[i + 1], u), float.Lerp(heights[i + columns], heights[i + columns + 1], u), v);
    }
}
