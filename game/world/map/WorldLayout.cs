using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>
/// All that follows from a plan before anything is built: pieces of road, kerbs, lanes, paths. The same plan gives the same lists in the same order
/// on every machine.
/// </summary>
public sealed partial class WorldLayout
{
    readonly Func<float, float, float> height;
    readonly Dictionary<Edge, Strip> strips;

    public WorldPlan Plan { get; }
    public RoadGraph Graph { get; }
    public IReadOnlyList<Strip> Strips { get; }

    /// <summary>Those that lead over or under what else is there.</summary>
    public Strip[] Stacked => field ??= [.. Strips.Where(strip => strip.Edge.Over.Level() != 0)];

    /// <summary>The ends of all roads, where they meet a junction.</summary>
    public IReadOnlyList<Approach> Approaches { get; }
    public IReadOnlyList<KerbBay> KerbBays { get; }

    public WorldLayout(WorldPlan plan, RoadGraph graph, Func<float, float, float> height)
    {
        (Plan, Graph, this.height) = (plan, graph, height);
        Strips = [.. Quarv.Strips.Cut(plan, graph).Select(strip => strip.Edge.Over == Over.Bridge
            ? strip with { Banks = (Ground(strip.At(strip.Span.From, 0).Position), Ground(strip.At(strip.Span.To, 0).Position)) } : strip)];
        strips = Strips.ToDictionary(strip => strip.Edge);
        Approaches = [.. graph.Nodes.SelectMany(Arrivals)];
        KerbBays = MarkBays();
    }

    /// <summary>Height of the ground; bridges pass over it.</summary>
    public float Ground(Vector2 at) => height(at.X, at.Y);

    /// <summary>Height of land that one cannot look through; far below everything on water and over tunnels.</summary>
    public Func<Vector2, float> WholeLand()
    {
        const float none = -1000, beside = 16;
        var tunnels = Strips.Where(strip => strip.Edge.Over == Over.Tunnel).ToArray();
        return at => !Plan.IsLand(at) || Array.Exists(tunnels, strip => Lines.Nearest(strip.Path, at).Away < strip.HalfWidth + beside) ? none : Ground(at);
    }

    /// <summary>Beyond quays, and where the ground lies below the level of lakes and rivers.</summary>
    public bool IsWater(Vector2 at)
    {
        var half = Plan.Size / 2;
        return Vector2.Clamp(at, -half, half) != at ? Plan.Beyond.ToSea(at) > 0 : !Plan.IsLand(at) || Ground(at) < WorldPlan.WaterLevel;
    }

    /// <summary>Where a road runs, seen from its middle line: metres along a strip and to the right.</summary>
    public Vector3 On(Strip strip, float along, float right)
    {
        var (at, _) = strip.At(along, right);
        return new(at.X, strip.Height(along, Ground(at)), at.Y);
    }

    public Pose PoseOn(Strip strip, float along, float right, int way = 1) => Facing(On(strip, along, right), strip.At(along, 0).Forward * way);

    /// <summary>The same along a whole edge, through its junctions.</summary>
    public Vector3 On(Edge edge, float along)
    {
        var at = Lines.At(edge.Path, along).Position;
        return new(at.X, strips.TryGetValue(edge, out var strip) ? strip.Height(along - strip.Along, Ground(at)) : Ground(at), at.Y);
    }

    public Strip? StripOf(Edge edge) => strips.GetValueOrDefault(edge);

    public static Pose Facing(Vector3 at, Vector2 forward) =>
        new(at, Quaternion.CreateFromYawPitchRoll(MathF.Atan2(forward.X, forward.Y), 0, 0), Vector3.One);

    IEnumerable<Approach> Arrivals(Node node)
    {
        foreach (var edge in Graph.Meeting(node.Name))
        {
            if (StripOf(edge) is not { } strip) continue;
            if (edge.To == node.Name) yield return new(node, strip, 1);
            if (edge.From == node.Name) yield return new(node, strip, -1);
        }
    }
}
