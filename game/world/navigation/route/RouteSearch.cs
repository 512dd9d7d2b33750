using System.Numerics;

namespace Quarv;

/// <summary>
/// Finds shortest ways over road points. It goes from road to road, not from point to point, for whether one may turn back depends on where one
/// came from. A search leaves nothing behind for the garbage.
/// </summary>
sealed class RouteSearch
{
    /// <summary>Points that a car may begin with.</summary>
    const int MostStarts = 4;

    /// <summary>Of two ways as long, the one with fewer corners: each counts for so many metres.</summary>
    const float Corner = 3, AtCorner = 0.7f, Back = -0.7f;

    readonly IReadOnlyList<DNode> nodes;

    // All roads, those that leave one point together: where they lead to, how long they are, and in which direction.
    readonly int[] first, to, came;
    readonly float[] length, far;
    readonly Vector2[] way;
    readonly PriorityQueue<int, float> open = new();

    public RouteSearch(IReadOnlyList<DNode> nodes)
    {
        this.nodes = nodes;
        int roads = nodes.Sum(node => node.connections.Count) + MostStarts;
        first = new int[nodes.Count + 1];
        (to, came, length, far, way) = (new int[roads], new int[roads], new float[roads], new float[roads], new Vector2[roads]);
        for (int i = 0, road = 0; i < nodes.Count; i++)
        {
            first[i] = road;
            foreach (var next in nodes[i].connections) Set(road++, nodes[i], next);
            first[i + 1] = road;
        }
    }

    void Set(int road, DNode from, DNode next)
    {
        var along = next.Position - from.Position;
        (to[road], length[road], way[road]) = (next.Number, along.Length(), new(along.X, along.Z));
    }

    /// <summary>Writes the way down from its start to its end; false if there is none.</summary>
    public bool Find(DNode start, DNode end, List<DNode> route)
    {
        route.Clear();
        open.Clear();
        Array.Fill(far, float.MaxValue);
        int starts = first[^1], count = Math.Min(start.connections.Count, MostStarts);
        for (int i = 0; i < count; i++)
        {
            Set(starts + i, start, start.connections[i]);
            came[starts + i] = -1;
            open.Enqueue(starts + i, far[starts + i] = length[starts + i]);
        }
        while (open.TryDequeue(out int road, out float metres))
        {
            if (metres > far[road]) continue;
            int at = to[road];
            if (at == end.Number)
            {
                for (; road >= 0; road = came[road]) route.Add(nodes[to[road]]);
                route.Add(start);
                route.Reverse();
                return true;
            }
            bool divided = nodes[at].IsDivided;
            for (int next = first[at]; next < first[at + 1]; next++)
            {
                float straight = Straight(way[road], way[next]), total = metres + length[next] + (straight < AtCorner ? Corner : 0);
                if (total >= far[next] || divided && straight < Back) continue;
                came[next] = road;
                open.Enqueue(next, far[next] = total);
            }
        }
        return false;
    }

    /// <summary>From 1 for straight on to -1 for back.</summary>
    static float Straight(Vector2 before, Vector2 after) =>
        Vector2.Dot(before, after) / MathF.Max(MathF.Sqrt(before.LengthSquared() * after.LengthSquared()), 0.01f);
}
