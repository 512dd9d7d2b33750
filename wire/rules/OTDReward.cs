namespace Quarv;

/// <summary>What a place in a race through the traffic brings. The experience comes on top of one's points.</summary>
public sealed record OTDReward(int order, int exp, int gold, int cash)
{
    public static readonly IReadOnlyList<OTDReward> All = [new(1, 250, 10, 3000), new(2, 150, 6, 2000), new(3, 80, 3, 1200), new(4, 40, 0, 600)];

    public static OTDReward? Of(int place) => All.FirstOrDefault(reward => reward.order == place);
}
