using Quarv.Engine;
using Raylib_cs;

namespace Quarv;

public enum Leauge { Bronze, Silver, Gold, Platinium, Diamond }

/// <summary>How a league is shown. Its scores are for show only; which league a rating has is fixed.</summary>
public sealed record LeaugeInfo(string label, Color color, Icon icon, int minScore, int maxScore);

public sealed class LeaugeTypeData : KelvoSerializedDictionary<Leauge, LeaugeInfo>;

/// <summary>Which league a ranked rating belongs to.</summary>
public sealed class RankLeaugeInfos : SingletonBehaviour<RankLeaugeInfos>
{
    public required LeaugeTypeData leauges { get; init; }

    public static Leauge GetLeauge(int point) => point switch
    {
        < 1500 => Leauge.Bronze,
        < 2000 => Leauge.Silver,
        < 2500 => Leauge.Gold,
        < 3000 => Leauge.Platinium,
        _ => Leauge.Diamond,
    };

    /// <summary>The one above it; the last one stays.</summary>
    public static Leauge GetNextLeauge(int point) => (Leauge)Math.Min((int)GetLeauge(point) + 1, (int)Leauge.Diamond);

    public LeaugeInfo GetLeaugeInfo(int point) => leauges[GetLeauge(point)];
    public LeaugeInfo GetNextLeaugeInfo(int point) => leauges[GetNextLeauge(point)];
}
