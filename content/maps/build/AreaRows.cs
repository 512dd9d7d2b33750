using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>A large area whose sides are sorted into rows, for those who ask of very many places whether they lie in it.</summary>
sealed class AreaRows
{
    const float High = 4;

    readonly (PointD A, PointD B)[][] rows = [];
    readonly float low;

    public AreaRows(PathsD area)
    {
        if (area.Count == 0) return;
        var bounds = Clipper.GetBounds(area);
        low = (float)bounds.top;
        var sorted = new List<(PointD, PointD)>[RowOf((float)bounds.bottom) + 1];
        foreach (var path in area)
            for (int i = 0, last = path.Count - 1; i < path.Count; last = i++)
            {
                var (a, b) = (path[last], path[i]);
                for (int row = RowOf((float)Math.Min(a.y, b.y)); row <= RowOf((float)Math.Max(a.y, b.y)); row++) (sorted[row] ??= []).Add((a, b));
            }
        rows = [.. sorted.Select(sides => sides?.ToArray() ?? [])];
    }

    int RowOf(float y) => (int)MathF.Floor((y - low) / High);

    public bool Contains(Vector2 p)
    {
        int row = RowOf(p.Y);
        if (row < 0 || row >= rows.Length) return false;
        bool inside = false;
        foreach (var (a, b) in rows[row]) inside ^= Polygons.IsLeftOf(p, a, b);
        return inside;
    }
}
