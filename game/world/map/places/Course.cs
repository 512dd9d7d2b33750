using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A drive as a car takes it: on its own side of the road and in a bend round every corner.</summary>
/// <param name="IsRound">It ends where it begins, and goes on from there.</param>
public sealed record Course(IReadOnlyList<Vector3> Line, bool IsRound)
{
    /// <summary>Bends that follow each other more closely are one.</summary>
    const float Apart = 45;

    const float Look = 8, Step = 5;

    readonly float[] along = Measure(Line);

    public float Length => along[^1];

    /// <summary>Where one is after so many metres, and where one looks.</summary>
    public Pose At(float metres)
    {
        metres = IsRound ? (metres % Length + Length) % Length : Math.Clamp(metres, 0, Length);
        int i = Array.BinarySearch(along, metres);
        i = Math.Clamp(i < 0 ? ~i : i, 1, along.Length - 1);
        var way = Line[i] - Line[i - 1];
        return WorldLayout.Facing(Vector3.Lerp(Line[i - 1], Line[i], (metres - along[i - 1]) / (along[i] - along[i - 1])),
            Vector2.Normalize(new(way.X, way.Z)));
    }

    /// <summary>Places evenly apart, about as far as told; the last one is the end, unless that is the start again.</summary>
    public IEnumerable<Pose> Every(float metres)
    {
        int steps = Math.Max(1, (int)MathF.Round(Length / metres));
        for (int i = 0; i <= steps - (IsRound ? 1 : 0); i++) yield return At(Length * i / steps);
    }

    /// <summary>Metres along to where it passes a place.</summary>
    public float Past(Vector3 place) =>
        Step * Enumerable.Range(0, (int)(Length / Step)).MinBy(i => Vector3.DistanceSquared(At(i * Step).Position, place));

    /// <summary>The same round trip, begun at the point that lies nearest to a place.</summary>
    public Course From(Vector3 place)
    {
        int first = Enumerable.Range(0, Line.Count - 1).MinBy(i => Vector3.DistanceSquared(Line[i], place));
        return new([.. Line.Skip(first), .. Line.Skip(1).Take(first)], true);
    }

    /// <summary>Its first part.</summary>
    public Course Until(float metres) => new([.. Line.Where((_, i) => along[i] < metres), At(metres).Position], false);

    /// <summary>Where it bends more sharply than this radius, in metres along.</summary>
    public IEnumerable<(float From, float To, float Radius)> Bends(float radius)
    {
        (float From, float To, float Radius)? open = null;
        for (float at = Look; at < Length - Look; at += Look / 2)
        {
            float turn = Vector3.Dot(Ahead(at - Look / 2), Ahead(at + Look / 2)),
                here = Look / MathF.Max(MathF.Acos(Math.Clamp(turn, -1, 1)), 1e-4f);
            if (here > radius) continue;
            if (open is { } bend && at - bend.To < Apart) open = (bend.From, at, MathF.Min(bend.Radius, here));
            else
            {
                if (open is { } done) yield return done;
                open = (at, at, here);
            }
        }
        if (open is { } last) yield return last;
    }

    /// <summary>A straight piece of ground that holds a part of it, with room to both sides.</summary>
    public Zone Cover(float from, float to, float room)
    {
        Vector3 a = At(from).Position, b = At(to).Position, ahead = b - a;
        var middle = WorldLayout.Facing((a + b) / 2, Vector2.Normalize(new(ahead.X, ahead.Z)));
        var back = Quaternion.Conjugate(middle.Rotation);
        var parts = Enumerable.Range(0, 9)
            .Select(i => Vector3.Transform(At(float.Lerp(from, to, i / 8f)).Position - middle.Position, back)).ToList();
        return new(middle, 2 * parts.Max(part => MathF.Abs(part.X)) + room, 2 * parts.Max(part => MathF.Abs(part.Z)));
    }

    Vector3 Ahead(float metres) => Vector3.Transform(Vector3.UnitZ, At(metres).Rotation);

    static float[] Measure(IReadOnlyList<Vector3> line)
    {
        float[] along = new float[line.Count];
        for (int i = 1; i < along.Length; i++) along[i] = along[i - 1] + Vector3.Distance(line[i - 1], line[i]);
        return along;
    }
}
