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

    /// <summary>A car comes once, and so does what is mixed.</summary>
    public bool CanBeDoubled => hediye.type is not (GiftTypee.car or GiftTypee.moneyAndGold);

    /// <summary>Once: a day that was opened has nothing left.</summary>
    public void Claim(bool withAds = false)
    {
        if (dailyRewardButStatus != DailyRewardButStatus.Openable) return;
        Opened();
        Log.Info($"[DAILY-REWARD] Hediye {DailyReward.artArdaGirilenGunAdedi}. Gün");
        List<int> days = [.. Database.Instance.DailyRewardCounter, DailyReward.TodayNumber];
        days.Sort();
        Database.Instance.DailyRewardCounter = days;
        HediyeVerici.Instance?.Ver(index);
        if (withAds && CanBeDoubled) HediyeVerici.Instance?.Ver(index);
        Database.Instance.Save(true);
    }
}
