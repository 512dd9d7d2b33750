using static Quarv.RuleType;

namespace Quarv;

/// <summary>What a rule of the road is worth. Games score by it, and the server bounds by it what they send.</summary>
/// <param name="PassedScoreEarn">Points for keeping it; 0 where nobody is praised.</param>
/// <param name="FailedScoreLost">Points that breaking it costs.</param>
public sealed record TrafficRuleData(RuleType RuleType, int PassedScoreEarn, int FailedScoreLost)
{
    /// <summary>Points at the start of a drive.</summary>
    public const int FirstScore = 50;

    /// <summary>Experience for each stop of a judged drive, and the most stops that one has.</summary>
    public const int PerStop = 30, MostStops = 7;

    /// <summary>Whoever ends near his best score gets so much of it on top.</summary>
    public const float Bonus = 0.25f;

    /// <summary>Rules without a row are off.</summary>
    public static readonly IReadOnlyList<TrafficRuleData> All =
    [
        new(LightRule, 5, 15),
        new(PedestrianCrossingRule, 0, 5),
        new(StopRule, 5, 10),
        new(TurnRule, 5, 5),
        new(DoubleLaneRule, 0, 5),
        new(SpeedLimitRule, 0, 5),
        new(OvertakingRule, 0, 10),
        new(WrongWayRule, 0, 10),
        new(SeatBeltRule, 5, 5),
        new(NightLightRule, 5, 5),
        new(CrashRule, 0, 15),
    ];

    public static TrafficRuleData? Of(RuleType rule) => All.FirstOrDefault(row => row.RuleType == rule);

    /// <summary>What is left of a drive's points.</summary>
    public static int Score(IReadOnlyDictionary<RuleType, int> passed, IReadOnlyDictionary<RuleType, int> failed) =>
        (int)Math.Clamp(FirstScore + Sum(passed, row => row.PassedScoreEarn) - Sum(failed, row => row.FailedScoreLost), 0, int.MaxValue);

    /// <summary>The most experience that a drive with so many kept and broken rules can bring.</summary>
    public static int MostExperience(IReadOnlyDictionary<RuleType, int> passed, IReadOnlyDictionary<RuleType, int> failed)
    {
        long score = Score(passed, failed);
        return score < 1 ? 0 : (int)Math.Min(score + (long)(score * Bonus) + PerStop * MostStops, int.MaxValue);
    }

    static long Sum(IReadOnlyDictionary<RuleType, int> counts, Func<TrafficRuleData, int> worth) =>
        counts.Sum(count => Of(count.Key) is { } row ? (long)count.Value * worth(row) : 0);
}
