using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Closed rows of narrow houses round a block: one row after the other fills what is still free, so that each corner belongs to one house.</summary>
static class Terraces
{
    /// <summary>Shorter sides only cut a corner off, which belongs to the rows beside it.</summary>
    const float ShortestRow = 9, OverCorners = 6;

    public static IEnumerable<PathD> Lots(PathsD block, float deep, float wide, Random dice)
    {
        var free = block;
        foreach (var outline in block.Where(path => Clipper.Area(path) > 0))
            for (int i = 0; i < outline.Count; i++)
            {
                Vector2 a = outline[i].ToVector(), b = outline[(i + 1) % outline.Count].ToVector(), along = Vector2.Normalize(b - a), inwards = new(-along.Y, along.X);
                float length = Vector2.Distance(a, b);
                if (length < ShortestRow) continue;
                PathsD Slice(float from, float to, PathsD of) => of.Within(Polygons.Area([a + along * from - inwards * OverCorners, a + along * to - inwards * OverCorners,
                    a + along * to + inwards * deep, a + along * from + inwards * deep]));
                var row = Slice(-OverCorners, length + OverCorners, free);
                free = free.Minus(row);
                foreach (var piece in row)
                {
                    float[] ends = [.. piece.Select(p => Vector2.Dot(p.ToVector() - a, along))];
                    float from = ends.Min(), size = ends.Max() - from;
                    int houses = Math.Max(1, (int)MathF.Round(size / wide));
                    float last = from - 1;
                    for (int k = 1; k <= houses; k++)
                    {
                        float next = k == houses ? from + size + 1 : from + size * (k + 0.3f * (dice.NextSingle() - 0.5f)) / houses;
                        foreach (var lot in Slice(last, next, [piece])) yield return lot;
                        last = next;
                    }
                }
            }
    }
}
