/*
 * Compares the game's way to a target with a shortest-path search over plain arrays, and then a
 * frame with the minimap to one without. Run builds the ocean city's plan, roads and layout
 * without opening a scene, sets the target and races both searches on the same points.
 * CompareMinimap then loads the real scene in a window and prints its own figures.
 */
using System.Diagnostics;
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>The way to a target against a bare search over the same roads, and what the minimap costs a frame.</summary>
static class RouteRaces
{
    const int Rounds = 40;

    public static void Run()
    {
        var plan = OceanPlan.Create();
        RoadGraph roads = new(plan);
        WorldLayout world = new(plan, roads, new Terrain(plan, roads).Height);
        var graph = new SceneObject("Navigation").Add(new DGraph(world));
        var (start, end) = (world.Courses.Through("West Gate", "Hill Gate")!.At(100), world.RouteNodes[roads.Nodes.FindIndex(node => node.Name == "Runway South")].Position);
        graph.SetNewEndNode(end);
        Bare bare = new(graph.nodes);
        // Found before the race, so the bare search is not charged for it; the game's way gets the
        // pose itself.
        var from = graph.GetClosestNodeToPosition(start.Position);
        Race.Run($"A way through the ocean city, {graph.nodes.Count} points", 1,
            ("bare search", () => bare.Find(from.Number, graph.endNode!.Number)), ("the line on the map", () => graph.Lead(start, graph.endNode!)));
        CompareMinimap();
    }

    /// <summary>From point to point over plain arrays.</summary>
    sealed class Bare(IReadOnlyList<DNode> nodes)
    {
        /// <summary>
        /// Links hold the Number of a point and are read by place in the list, so each Number must
        /// equal its index in nodes.
        /// </summary>
        readonly (int To, float Length)[][] links =
            [.. nodes.Select(node => node.connections.Select(to => (to.Number, Vector3.Distance(node.Position, to.Position))).ToArray())];
        readonly float[] far = new float[nodes.Count];
        readonly int[] came = new int[nodes.Count];
        readonly PriorityQueue<int, float> open = new();

        /// <summary>
        /// Gives the length of the shortest way, or -1 if no road leads there. Lengths are never
        /// negative, so the target's first turn in the queue is already final.
        /// </summary>
        public float Find(int start, int end)
        {
            Array.Fill(far, float.MaxValue);
            open.Clear();
            open.Enqueue(start, far[start] = 0);
            while (open.TryDequeue(out int at, out float length))
            {
                if (at == end) return length;
                // The queue cannot lower an entry, so a better way is added beside the old one. A
                // point queued at 30 and later at 20 is handled at 20; when 30 comes up it is more
                // than far and is dropped.
                if (length > far[at]) continue;
                foreach (var (to, metres) in links[at])
                    if (length + metres < far[to])
                    {
                        came[to] = at;
                        open.Enqueue(to, far[to] = length + metres);
                    }
            }
            return -1;
        }
    }

    static void CompareMinimap()
    {
        using GameWindow window = new(1280, 720, "Bench");
        BenchScene.Open(Constants.MultiplayerSceneDay);
        for (int i = 0; i < 60; i++) window.Frame(new(new(-1, -1)), 1 / 30f);
        var map = Scenes.FindObject("MapButton")!;
        // Place 0 is without the map, place 1 with it.
        double[] best = [double.MaxValue, double.MaxValue];
        for (int round = 0; round < Rounds; round++)
            for (int shown = 0; shown < 2; shown++)
            {
                map.Active = shown > 0;
                for (int i = 0; i < 5; i++)
                {
                    long begun = Stopwatch.GetTimestamp();
                    window.Frame(new(new(-1, -1)), 1 / 30f);
                    // The first two frames after each switch are left out, as they may carry its
                    // cost. Three remain in each of forty rounds.
                    if (i > 1) best[shown] = Math.Min(best[shown], Stopwatch.GetElapsedTime(begun).TotalMilliseconds);
                }
            }
        Console.WriteLine($"\nA frame with the minimap: {best[1] / best[0]:0.000} x the same without, {best[0]:0.0} ms");
    }
}
