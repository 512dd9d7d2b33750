using System.Collections.Concurrent;
using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Outlines of the water that lies in a world's hollows, for its maps.</summary>
static class Lakes
{
    const float Step = 12;

    /// <summary>Metres that water reaches over the border where the sea goes on: a shore there would be a line through it.</summary>
    const float Over = 2 * Step;

    static readonly ConcurrentDictionary<string, Vector2[][]> known = [];

    public static Vector2[][] Of(WorldPlan plan) => known.GetOrAdd(plan.Id, _ => Find(plan));

    static Vector2[][] Find(WorldPlan plan)
    {
        PathsD rows = [];
        var half = plan.Size / 2;
        for (float z = -half.Y - Over; z < half.Y + Over; z += Step)
            for (float x = -half.X - Over, start = float.NaN; x < half.X + Over + Step; x += Step)
            {
                bool wet = x < half.X + Over && IsWet(plan, new(x + Step / 2, z + Step / 2));
                if (wet && float.IsNaN(start)) start = x;
                if (wet || float.IsNaN(start)) continue;
                rows.Add(Polygons.Path(Draft.Box(start, z, x, z + Step)));
                start = float.NaN;
            }
        // Steps of the grid become shores.
        return [.. Clipper.SimplifyPaths(rows.Plus([]).Grow(12).Grow(-24).Grow(12), 4, false).Where(path => Clipper.Area(path) > 0).Select(path => path.ToVectors())];
    }

    static bool IsWet(WorldPlan plan, Vector2 p)
    {
        var within = Vector2.Clamp(p, -plan.Size / 2, plan.Size / 2);
        return plan.Height(within.X, within.Y) < WorldPlan.WaterLevel && (p == within || plan.Beyond.ToSea(p) > 0);
    }
}
