using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// The plan's heights with the roads cut in: across its width a road is level, along it hills and hollows are evened
/// out, and every hand-set place gets level ground.
/// </summary>
public sealed class Terrain
{
    const float Cell = 4, Verge = 16, Even = 24, Step = 2;

    /// <summary>Metres for each metre of road.</summary>
    const float Steepest = 0.12f, SteepestTrack = 0.3f;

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
        var profiles = graph.Edges.Spread(edge => (edge, Profile(edge, nodes))).ToDictionary();
        foreach (var edge in graph.Edges)
        {
            float half = RoadSizes.HalfWidth(edge) + RoadSizes.PavementOf(edge.Kind) + 2, length = Lines.Length(edge.Path);
            var (from, to) = Open(edge, length);
            for (int i = 0; i * Step <= length; i++)
                if (i * Step <= from || i * Step >= to) Level(Lines.At(edge.Path, i * Step).Position, profiles[edge][i], half, sum, weight);
        }
        foreach (var anchor in plan.Anchors)
            if (!PlaceKinds.StandsOnRoad(anchor) && anchor.Kind != "Jetty") Level(anchor.Position, HeightNear(profiles, anchor.Position), 9, sum, weight, 60);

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

    /// <summary>The part of a road that does not lie on the ground, in metres along it.</summary>
    (float From, float To) Open(Edge edge, float length) =>
        edge.Over switch { Over.Deck or Over.Tunnel => (20, length - 20), Over.Bridge => Strips.Bridge(plan, edge.Path), _ => default };

    /// <summary>
    /// Heights along a road: the ground's own rise, averaged over some metres; near junctions it runs level into them. Out of town roads are cut into
    /// hills and raised over hollows until one can climb them.
    /// </summary>
    float[] Profile(Edge edge, Dictionary<string, float> nodes)
    {
        float length = Lines.Length(edge.Path), first = nodes[edge.From], last = nodes[edge.To];
        var open = edge.Over == Over.Bridge ? Open(edge, length) : default;
        float[] heights = new float[(int)(length / Step) + 1];
        for (int i = 0; i < heights.Length; i++)
        {
            float s = i * Step, mean = 0;
            var (low, high) = open.To <= open.From ? (0, length) : s <= open.From ? (0, open.From) : (open.To, length);
            for (int k = -2; k <= 2; k++) mean += Plain(Lines.At(edge.Path, Math.Clamp(s + k * Even / 2, low, high)).Position) / 5;
            float start = Draft.Smooth(1 - (s - 6) / 24), end = Draft.Smooth(1 - (length - s - 6) / 24);
            heights[i] = mean + ((first - mean) * start + (last - mean) * end) / MathF.Max(start + end, 1);
        }
        if (edge.Kind.IsRural()) Ease(heights, first, last, (edge.Kind.IsTrack() ? SteepestTrack : Steepest) * Step);
        return heights;
    }

    /// <summary>Midway between the lowest and the highest line that climb no more than this from one place to the next.</summary>
    static void Ease(float[] heights, float first, float last, float most)
    {
        float[] low = [.. heights], high = [.. heights];
        for (int i = 1; i < heights.Length; i++)
            (low[i], high[i]) = (MathF.Max(low[i], low[i - 1] - most), MathF.Min(high[i], high[i - 1] + most));
        for (int i = heights.Length - 2; i >= 0; i--)
            (low[i], high[i]) = (MathF.Max(low[i], low[i + 1] - most), MathF.Min(high[i], high[i + 1] + most));
        for (int i = 0; i < heights.Length; i++)
        {
            float fromStart = i * most, toEnd = (heights.Length - 1 - i) * most, eased = (low[i] + high[i]) / 2;
            heights[i] = Math.Clamp(Math.Clamp(eased, last - toEnd, last + toEnd), first - fromStart, first + fromStart);
        }
    }

    float HeightNear(Dictionary<Edge, float[]> profiles, Vector2 p)
    {
        if (profiles.Keys.MinBy(e => Lines.Nearest(e.Path, p).Away) is not { } nearest) return Plain(p);
        var (away, along) = Lines.Nearest(nearest.Path, p);
        return away < 30 ? profiles[nearest][(int)(along / Step)] : Plain(p);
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
