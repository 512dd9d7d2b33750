using Quarv.Engine;
using Quarv.Objects;

namespace Quarv;

public enum DailyRewardButStatus { Openable, Opened, Closed }

/// <summary>One day of the row.</summary>
public sealed class DailyRewardButton : Component
{
    public required int index { get; init; }
    public required Hediye hediye { get; init; }
    public DailyRewardButStatus dailyRewardButStatus { get; private set; } = DailyRewardButStatus.Closed;

    public void Openable()
    {
        dailyRewardButStatus = DailyRewardButStatus.Openable;
        DailyRewardsPanel.Instance?.lastOpenable = this;
    }

    public void Opened() => dailyRewardButStatus = DailyRewardButStatus.Opened;
    public void Closed() => dailyRewardButStatus = DailyRewardButStatus.Closed;

    /// <summary>Once: a day that was opened has nothing left.</summary>
    public void Claim()
    {
        if (dailyRewardButStatus != DailyRewardButStatus.Openable) return;
        Opened();
        Log.Info($"[DAILY-REWARD] Hediye {DailyReward.artArdaGirilenGunAdedi}. Gün");
        List<int> days = [.. Database.Instance.DailyRewardCounter, DailyReward.TodayNumber];
        days.Sort();
        Database.Instance.DailyRewardCounter = days;
        HediyeVerici.Instance?.Ver(index);
        Database.Instance.Save(true);
    }
}
