using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// A drive as a car takes it: on its own side of the road and in a bend round every corner.
/// <param name="IsRound">It ends where it begins, and goes on from there.</param>
public sealed record Course(IReadOnlyList<Vector3> Line, bool IsRound)
{
    readonly float[] along = Measure(Line);

    public float Length => along[^1];

    /// Where one is after so many metres, and where one looks.
    public Pose At(float metres)
    {
        int i = Array.BinarySearch(along, Math.Clamp(metres, 0, Length));
        i = Math.Clamp(i < 0 ? ~i : i, 1, along.Length - 1);
        var way = Line[i] - Line[i - 1];
        return WorldLayout.Facing(Vector3.Lerp(Line[i - 1], Line[i], (metres - along[i - 1]) / (along[i] - along[i - 1])), Vector2.Normalize(new(way.X, way.Z)));
    }

    /// Places evenly apart, about as far as told; the last one is the end, unless that is the start again.
    public IEnumerable<Pose> Every(float metres)
    {
        int steps = Math.Max(1, (int)MathF.Round(Length / metres));
        for (int i = 0; i <= steps - (IsRound ? 1 : 0); i++) yield return At(Length * i / steps);
    }

    static float[] Measure(IReadOnlyList<Vector3> line)
    {
        var along = new float[line.Count];
        for (int i = 1; i < along.Length; i++) along[i] = along[i - 1] + Vector3.Distance(line[i - 1], line[i]);
        return along;
    }
}
