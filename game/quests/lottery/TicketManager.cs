/*
 * Counts the films and tickets of one day in Prefstore, and picks a reward by weight.
 * TicketManager loads its counts on start; WatchAd and UseTicket check their condition and then go
 * through Change, which stores the new counts and raises OnTicketUpdated. RewardManager works
 * apart from this and spends no ticket itself.
 */
using System.Globalization;
using Quarv.Engine;

namespace Quarv;

/// <summary>Tickets for films, counted for each day. Nothing asks for them yet.</summary>
public sealed class TicketManager : Component
{
    public const int dailyAdLimit = 15, dailyTicketLimit = 15;

    /// <summary>How many he has, and the most.</summary>
    public static Signal<int, int> OnTicketUpdated = new();

    public int adsWatchedToday { get; private set; }
    public int ticketsToday { get; private set; }

    /// <summary>
    /// The device's local date. The invariant culture keeps the text equal when the device's
    /// language changes, so the counts aren't lost by that.
    /// </summary>
    static string Today => DateTime.Today.ToString(CultureInfo.InvariantCulture);

    protected override void OnStarted()
    {
        LoadTickets();
        OnTicketUpdated.Raise(ticketsToday, dailyTicketLimit);
    }

    /// <summary>
    /// Counts hold only if they were stored today; another date or none gives 0 and 0. The old
    /// values stay in Prefstore until the next change overwrites them.
    /// </summary>
    public void LoadTickets() => (adsWatchedToday, ticketsToday) = Prefstore.GetString("LastSaveData") == Today
        ? (Prefstore.GetInt("AdsWatchedToday"), Prefstore.GetInt("TicketsToday")) : (0, 0);

    public void SaveTickets()
    {
        Prefstore.SetInt("AdsWatchedToday", adsWatchedToday);
        Prefstore.SetInt("TicketsToday", ticketsToday);
        Prefstore.SetString("LastSaveData", Today);
    }

    /// <summary>
    /// Change always returns true, so the result is just whether the check passed: with 14 films
    /// watched it gives a ticket and true, with 15 it changes nothing.
    /// </summary>
    public bool WatchAd() => adsWatchedToday < dailyAdLimit && Change(1, 1);
    public bool UseTicket() => ticketsToday > 0 && Change(0, -1);

    /// <summary>
    /// Checks no limits itself; its callers must do so first.
    /// </summary>
    bool Change(int films, int tickets)
    {
        (adsWatchedToday, ticketsToday) = (adsWatchedToday + films, ticketsToday + tickets);
        SaveTickets();
        OnTicketUpdated.Raise(ticketsToday, dailyTicketLimit);
        return true;
    }
}

public enum RewardType { Cash, Gold, Ticket }

public sealed record Reward(string rewardName, RewardType rewardType, float dropRate, bool isUnique = false, int currentAmount = 0, int maxAmount = 0);

/// <summary>Picks what a ticket brings.</summary>
public sealed class RewardManager
{
    public IReadOnlyList<Reward> allRewards { get; init; } = [];

    /// <summary>What is used up leaves its share to the next one.</summary>
    public Reward? GetRandomReward()
    {
        float at = Random.Shared.NextSingle() * allRewards.Sum(reward => reward.dropRate), sum = 0;
        // The sum grows even for a used-up reward. With rates 1, 1 and 2, a roll of 0.2 gives 0.8:
        // the first, or the second if the first is used up. Null when nothing from there on is
        // left.
        return allRewards.FirstOrDefault(reward => at <= (sum += reward.dropRate) && (!reward.isUnique || reward.currentAmount < reward.maxAmount));
    }
}
