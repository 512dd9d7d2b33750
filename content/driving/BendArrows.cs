using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Lays a ribbon of light through the next corner on the way to the target.</summary>
sealed class BendArrows : Component
{
    /// <summary>Metres ahead from which a corner is marked, before and behind it those that are, and the radius in which one turns.</summary>
    const float Seen = 170, Leads = 46, Leaves = 36, Rounding = 11;

    /// <summary>Degrees from which on a bend is one where one could go wrong.</summary>
    const float Sharp = 35;

    /// <summary>To the right of the road's middle.</summary>
    const float Lane = 2.4f;

    (Vector3 At, Vector3 Onward)? marked;
    SceneObject? Shown { get => field.Live(); set; }

    protected override void OnFrame()
    {
        IReadOnlyList<Vector3> line = DGraph.Instance?.Line ?? [];
        var (first, last) = line.Count > 2 ? (DGraph.Instance!.OnRoad.Start.Value, DGraph.Instance.OnRoad.End.GetOffset(line.Count) - 1) : (0, 0);
        int corner = Next(line, first, last);
        (Vector3, Vector3)? at = corner < 0 ? null : (line[corner], line[corner + 1]);
        // Where the line begins, it is the corner that one is coming to.
        if (at == marked || first + 1 < line.Count && marked == (line[first], line[first + 1])) return;
        marked = at;
        Shown?.Destroy();
        Shown = null;
        if (corner > 0) Mark([.. line.Skip(first).Take(last - first + 1).Select(Flat)], corner - first);
    }

    /// <summary>The first corner ahead, or -1.</summary>
    static int Next(IReadOnlyList<Vector3> line, int first, int last)
    {
        float metres = 0;
        for (int i = first + 1; i < last && metres < Seen; i++)
        {
            Vector3 before = line[i] - line[i - 1], after = line[i + 1] - line[i];
            metres += before.Length();
            if (Vector3.Dot(before, after) < MathF.Cos(Sharp * MathF.PI / 180) * before.Length() * after.Length()) return i;
        }
        return -1;
    }

    void Mark(Vector2[] road, int corner)
    {
        // In the lane that one drives in.
        var lane = Lines.Beside(Lines.Rounded(road, Rounding), Lane);
        float turn = Lines.Nearest(lane, road[corner]).Along;
        var path = Lines.Cut(lane, MathF.Max(turn - Leads, 0), MathF.Min(turn + Leaves, Lines.Length(lane)));
        Shown = GuideRibbon.Lay(Object, path, at => WorldMap.Instance?.Height(at.X, at.Y) ?? 0);
    }

    static Vector2 Flat(Vector3 way) => new(way.X, way.Z);
}
