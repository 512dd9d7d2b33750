using System.Numerics;

namespace Quarv;

/// <summary>Counts the junctions through which the others are seen to drive: only there does keeping the rules bring points.</summary>
public sealed class SeenJunctions(IReadOnlyList<Vector2> places)
{
    /// <summary>Metres; those of a wide junction, and of a car that is shown a little late.</summary>
    const float Near = 40;

    static readonly int atEach = Worth(RuleType.LightRule) + Worth(RuleType.TurnRule), once = Worth(RuleType.SeatBeltRule) + Worth(RuleType.NightLightRule);

    readonly Dictionary<int, (int Place, int Count)> seen = [];

    public static SeenJunctions Here => new([.. WorldMap.Instance?.Layout.Approaches.Select(arm => arm.Node.Position).Distinct() ?? []]);

    static int Worth(RuleType rule) => TrafficRuleData.Of(rule)!.PassedScoreEarn;

    public void Look(int actor, Vector3 car)
    {
        Vector2 here = new(car.X, car.Z);
        int place = -1;
        for (int i = 0; i < places.Count; i++)
            if (Vector2.Distance(places[i], here) < (place < 0 ? Near : Vector2.Distance(places[place], here))) place = i;
        var last = seen.GetValueOrDefault(actor, (-1, 0));
        if (place >= 0 && place != last.Item1) seen[actor] = (place, last.Item2 + 1);
    }

    /// <summary>The most points that a driver can have by now; on a road without junctions nobody can tell.</summary>
    public int MostOf(int actor) => places.Count == 0 ? int.MaxValue : TrafficRuleData.FirstScore + once + atEach * (1 + seen.GetValueOrDefault(actor).Count);
}
