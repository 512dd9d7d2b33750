/*
 * Finds closed routes through the road graph. Each edge is tried in a shuffled order with either
 * side to turn to, and Round walks on from it until it comes back to its start or has to give up.
 * The set of walked edges is shared by all walks of one enumeration, so no block is returned twice
 * for the same side.
 */
using System.Collections;
using System.Numerics;

namespace Quarv.Bench;

/// <summary>Round trips by road: about each block, to the right and to the left.</summary>
sealed class Rounds(RoadGraph roads) : IEnumerable<IReadOnlyList<Vector2>>
{
    const float Every = 35, Shortest = 350, Longest = 6000;

    public IEnumerator<IReadOnlyList<Vector2>> GetEnumerator()
    {
        HashSet<(Edge, bool, bool)> known = [];
        // The fixed seed gives the same order in each run, so results can be compared.
        Random dice = new(3);
        foreach (var (edge, right) in roads.Edges.SelectMany(edge => new[] { (edge, true), (edge, false) }).OrderBy(_ => dice.Next()).ToList())
            if (Round(edge, right, known) is { } round) yield return round;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Turns to the same side at every junction until it is back.</summary>
    List<Vector2>? Round(Edge first, bool right, HashSet<(Edge, bool, bool)> known)
    {
        List<Vector2> points = [];
        (var edge, bool forth) = (first, true);
        float length = 0, rest = 0;
        do
        {
            // Gives up on an edge already walked this way, whether by this walk or an earlier one,
            // and on one without a lane in the direction of travel.
            if (!known.Add((edge, forth, right)) || edge.Kind == RoadKind.Runway || (forth ? edge.LanesForth : edge.LanesBack) == 0) return null;
            float own = Lines.Length(edge.Path);
            // The remainder is carried over the junction to keep the points 35 m apart: an edge of
            // 100 m gets points at 0, 35 and 70, and the next edge begins at 5.
            for (; rest < own; rest += Every) points.Add(Lines.At(edge.Path, forth ? rest : own - rest).Position);
            rest -= own;
            length += own;
            string node = forth ? edge.To : edge.From;
            var into = -Strips.Direction(edge, node);
            var ways = roads.Meeting(node).Where(next => next != edge && (next.From == node ? next.LanesForth : next.LanesBack) > 0).ToList();
            if (ways.Count == 0) return null;
            // The sharpest turn to the wanted side wins. Right turns are positive, so for them the
            // sign is flipped to make the largest the minimum.
            edge = ways.MinBy(next => Turn(into, Strips.Direction(next, node)) * (right ? -1 : 1))!;
            forth = edge.From == node;
        }
        while (edge != first || !forth);
        // Drops tiny loops and very long ones, such as a walk around the outside of the town.
        return length is > Shortest and < Longest ? points : null;
    }

    /// <summary>Radians; to the right is positive.</summary>
    static float Turn(Vector2 a, Vector2 b) => MathF.IEEERemainder(MathF.Atan2(b.X, b.Y) - MathF.Atan2(a.X, a.Y), MathF.Tau);
}
