using System.Numerics;
using System.Runtime.CompilerServices;

namespace Quarv.Engine;

/// <summary>What lies flat between few corners can't fold: dented shapes get more of them, beside the game.</summary>
public static class SheetMetal
{
    /// <summary>Metres between two corners.</summary>
    const float Longest = 0.1f;

    /// <param name="Folds">Whether the metal at a corner does.</param>
    sealed record Metal(Func<Vertex, bool> Folds, Action<List<Vertex>, List<ushort>> Mark);

    static readonly ConditionalWeakTable<Shape, Metal> metals = [];
    static readonly ConditionalWeakTable<Shape, Task<Shape>> sheets = [];

    /// <summary>Once the shape is dented, its corners are told which of them belong to lids and lamps, and it gets what lies below its lids.</summary>
    public static void Mark(Shape shape, Func<Vertex, bool> folds, Action<List<Vertex>, List<ushort>> mark) =>
        metals.AddOrUpdate(shape, new(folds, mark));

    /// <summary>Begins with it before it is seen from another distance.</summary>
    public static void Prepare(Shape shape) => _ = Of(shape);

    /// <summary>None while it is being made.</summary>
    /// <param name="under">What it lies on and folds with.</param>
    internal static Shape? Of(Shape shape, Shape? under = null)
    {
        if (!metals.TryGetValue(under ?? shape, out var metal)) return shape;
        var sheet = sheets.GetValue(shape, whole => Task.Run(() => Cut(whole, under is null ? metal : metal with { Folds = _ => true }, Longest)));
        return sheet.IsCompleted ? sheet.Result : null;
    }

    static Shape Cut(Shape shape, Metal metal, float longest)
    {
        List<Vertex> corners = [.. shape.Corners];
        List<ushort> order = [.. shape.Order], next = [];
        Dictionary<(ushort, ushort), ushort> halves = [];
        for (bool cut = true; cut;)
        {
            cut = false;
            next.Clear();
            for (int i = 0; i < order.Count; i += 3)
            {
                ushort a = order[i], b = order[i + 1], c = order[i + 2];
                // What two triangles share is halved in both or in none, so that no gap opens.
                int ab = Half(a, b), bc = Half(b, c), ca = Half(c, a);
                if (ab < 0 && bc < 0 && ca < 0)
                {
                    next.AddRange([a, b, c]);
                    continue;
                }
                cut = true;
                if (ab >= 0 && bc >= 0 && ca >= 0)
                    next.AddRange([a, (ushort)ab, (ushort)ca, (ushort)ab, b, (ushort)bc, (ushort)ca, (ushort)bc, c, (ushort)ab, (ushort)bc, (ushort)ca]);
                else
                {
                    // Turned until the first side is halved and the last is whole.
                    while (ab < 0 || ca >= 0) (a, b, c, ab, bc, ca) = (b, c, a, bc, ca, ab);
                    if (bc < 0) next.AddRange([a, (ushort)ab, c, (ushort)ab, b, c]);
                    else next.AddRange([(ushort)ab, b, (ushort)bc, a, (ushort)ab, (ushort)bc, a, (ushort)bc, c]);
                }
            }
            (order, next) = (next, order);
            if (cut && corners.Count > Chunk.Most) return Cut(shape, metal, longest * 1.4f);
        }
        metal.Mark(corners, order);
        return new(corners, order);

        int Half(ushort a, ushort b)
        {
            if (a > b) (a, b) = (b, a);
            if (halves.TryGetValue((a, b), out ushort known)) return known;
            Vertex start = corners[a], end = corners[b];
            if (corners.Count > ushort.MaxValue || Vector3.DistanceSquared(start.Position, end.Position) < longest * longest
                || !metal.Folds(start) && !metal.Folds(end)) return -1;
            halves[(a, b)] = known = (ushort)corners.Count;
            corners.Add(start with
            {
                Position = (start.Position + end.Position) / 2, Normal = Vector3.Normalize(start.Normal + end.Normal),
                Parameters = (start.Parameters + end.Parameters) / 2,
            });
            return known;
        }
    }
}
