namespace Quarv;

/// <summary>What the lottery remembers of a player.</summary>
public sealed class LotteryModel
{
    public int dailyAdWatched, dailyAdLimit = 15, dailyLotteryCount, lotterySumCount, dailyLotteryLimit = 15, monthlyLotteryCount;
    public DateTime lastMonthlyReset, lastDailyReset;
    public List<DrawMilestoneReward> milestoneRewards =
        [.. new[] { 30, 60, 90, 120, 200, 300 }.Select(draws => new DrawMilestoneReward { drawsRequired = draws })];
}

public sealed class DrawMilestoneReward
{
    public int drawsRequired;
    public bool isClaimed;
}

/// <summary>Prizes won in the lottery.</summary>
public sealed class Inventory
{
    public int cashCount, goldCount;
    public List<EarnedReward> ownedRewards = [];
}

public sealed class EarnedReward
{
    public string rewardName = "";
    public int earnedCount;
}
