using System.Globalization;
using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>Hands over the prize of a finished week. Its object is shown while the prize waits for the player.</summary>
public class LeaderboardRewardPopup : Component
{
    const int GoldForOwnedCar = 500;

    static readonly List<LeaderboardRewardPopup> waiting = [];

    public Gift? gift { get; set; }

    public virtual bool IsClans => false;

    /// <summary>The game server is being asked.</summary>
    public bool IsAsking { get; private set; }

    /// <summary>What the player is to see next.</summary>
    public static LeaderboardRewardPopup? Next => waiting.Find(static popup => popup.Live() is not null);

    /// <summary>Another account has its own, which the server offers it.</summary>
    public static void Forget()
    {
        foreach (var popup in waiting.ToArray()) popup.Object.Active = false;
    }

    /// <summary>A car that he has already would bring nothing.</summary>
    public static Gift ForPlayer(Gift prize) => prize.type == "Car" && (GameConfigs.GetCarID(prize.value) < 0 || Database.Instance.CarControl(prize.value))
        ? new("Gold", $"{GoldForOwnedCar}", prize.ranking) { week = prize.week } : prize;

    /// <summary>The save may have it, though the server hasn't heard of it yet.</summary>
    public bool IsTaken(Gift prize) => Database.Instance.StoredCustomParams.Contains(PrizeMark.Of(prize.week, IsClans));

    protected virtual Task<Response> Ask(int week) => API.EmitClaimReward(week);

    /// <summary>What was handed over; nothing when it is no longer his, or nobody answers. Then it waits on.</summary>
    public async Task<Gift?> Claim()
    {
        if (gift is not { } offered || IsAsking) return null;
        IsAsking = true;
        var reply = await Ask(offered.week).OrNone();
        IsAsking = false;
        if (reply is null || gift != offered) return null;
        Object.Active = false;
        if (!reply.Success || IsTaken(offered)) return null;
        var prize = ForPlayer(offered);
        Pay(prize);
        PlayerManager.SaveUserData();
        // The server offers one week at a time.
        if (offered.week < WeekOf(SafeDateTime.Running) - 1) Background.Instance.AfterReal(2, () => Scenes.Find<PlayerManager>()?.LoadUserData());
        return prize;
    }

    /// <summary>Prize and mark are one save.</summary>
    void Pay(Gift prize)
    {
        var save = Database.Instance;
        save.StoredCustomParams = [.. save.StoredCustomParams, PrizeMark.Of(prize.week, IsClans)];
        if (prize.type == "Car")
        {
            save.CurrentCar = prize.value;
            InAppPurchaseProcess.GrantCars([prize.value]);
        }
        else if (int.TryParse(prize.value, NumberStyles.None, CultureInfo.InvariantCulture, out int amount))
        {
            if (prize.type == "Gold") save.Gold += amount;
            else if (prize.type == "Money") save.Cash += amount;
        }
        save.Save(true);
    }

    /// <summary>Mondays since 1970, as the server counts them.</summary>
    public static int WeekOf(DateTime time) => (int)(((time - DateTime.UnixEpoch).Days + 3) / 7);

    /// <summary>Until the points of this week are counted.</summary>
    public static TimeSpan UntilMonday(DateTime time) => DateTime.UnixEpoch.AddDays((WeekOf(time) + 1) * 7 - 3) - time;

    protected override void OnEnabled() => waiting.Add(this);
    protected override void OnDisabled() => waiting.Remove(this);
}

/// <summary>The same for the player's clan.</summary>
public sealed class ClanLeaderboardRewardPopup : LeaderboardRewardPopup
{
    public override bool IsClans => true;

    protected override Task<Response> Ask(int week) => API.EmitClanClaimReward(week);
}
