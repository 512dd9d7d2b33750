namespace Quarv;

/// <summary>What the lottery remembers of a player. It is read from the save whenever it is needed, and written at once.</summary>
public sealed class LotteryModel
{
    public int dailyAdWatched, dailyAdLimit = 15, dailyLotteryCount, lotterySumCount, dailyLotteryLimit = 15, monthlyLotteryCount;
    public DateTime lastMonthlyReset, lastDailyReset;
    public List<DrawMilestoneReward> milestoneRewards =
        [.. RewardController.MilestoneRewards.Keys.Select(draws => new DrawMilestoneReward { drawsRequired = draws })];

    /// <summary>The server's time when a new day has begun there; none when it hasn't, or when nobody knows.</summary>
    public static async Task<DateTime?> CheckDailyResetNeeded() => await API.EmitGetServerTime().OrNone() is { Success: true, time: var now }
        && (now.ToUniversalTime() - Database.Instance.LotteryData.lastDailyReset).Duration().Days > 0 ? now.ToUniversalTime() : null;

    public void ResetDailyData(DateTime now) => (dailyAdWatched, dailyLotteryCount, lastDailyReset) = (0, 0, now);

    /// <summary>Nobody asks for it: the count of months only grows.</summary>
    public void ResetMonthlyData(DateTime now) => (monthlyLotteryCount, lastMonthlyReset) = (0, now);
}

/// <summary>So many draws pay tokens, once.</summary>
public sealed class DrawMilestoneReward
{
    public int drawsRequired;
    public bool isClaimed;
}

/// <summary>Things won in the lottery, or bought with its tokens.</summary>
public sealed class Inventory
{
    public int cashCount, goldCount;
    public List<EarnedReward> ownedRewards = [];

    public static Inventory LoadInventory() => Database.Instance.LotteryEarnedData;

    public int GetOwnedCount(string rewardName) => ownedRewards.Find(reward => reward.rewardName == rewardName)?.earnedCount ?? 0;
    public bool HasReward(string rewardName) => GetOwnedCount(rewardName) > 0;

    public void AddReward(string rewardName, int max) => Set(rewardName, Math.Min(GetOwnedCount(rewardName) + 1, max));

    /// <summary>From now on it is not drawn any more.</summary>
    public void AddRewardMax(string rewardName, int max) => Set(rewardName, max);

    void Set(string rewardName, int count)
    {
        if (ownedRewards.Find(reward => reward.rewardName == rewardName) is { } entry) entry.earnedCount = count;
        else ownedRewards.Add(new() { rewardName = rewardName, earnedCount = count });
    }
}

public sealed class EarnedReward
{
    public string rewardName = "";
    public int earnedCount;
}
