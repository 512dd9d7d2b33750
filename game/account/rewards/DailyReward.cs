using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>Decides by the server's clock which day of the row may be opened today. A missed day begins the row anew.</summary>
public sealed class DailyReward : Component
{
    const int WorthTelling = 3;

    /// <summary>The server's time when the account was loaded.</summary>
    public static DateTime now { get; set; }

    /// <summary>Asks for the check, once the panel is there.</summary>
    public static Signal onUserConnect = new();

    /// <summary>The day of the row that is opened today, from 1.</summary>
    public static int artArdaGirilenGunAdedi { get; private set; } = 1;

    public int lastOpenedDayTicks { get; private set; }
    public Signal AvailableGift = new();

    /// <summary>Whole days since the first day of the first year.</summary>
    public static int TodayNumber => (int)(now - DateTime.MinValue).TotalDays;

    protected override void OnStarted()
    {
        PlayerManager.UserDataReceived += CreatePanels;
        // Back from a ride: the account was loaded before.
        if (now != default) CreatePanels();
        AskForToday();
    }

    /// <summary>If the account was loaded yesterday, today's gift comes when it is loaded once more.</summary>
    internal static void AskForToday()
    {
        if (now != default && SafeDateTime.Running.Date > now.Date) Scenes.Find<PlayerManager>()?.LoadUserData();
    }

    protected override void OnDestroyed() => PlayerManager.UserDataReceived -= CreatePanels;
    protected override void OnEnabled() => onUserConnect += OnCurrentUserDataReceived;
    protected override void OnDisabled() => onUserConnect -= OnCurrentUserDataReceived;

    static void CreatePanels() => DailyRewardsPanel.Instance?.CreateDailyRewarPanels();

    public void OnCurrentUserDataReceived()
    {
        // Days ahead were opened while the clock was wrong, or it is wrong today: each counts when it comes.
        List<int> days = [.. Database.Instance.DailyRewardCounter.Where(day => day <= TodayNumber).Order()];
        lastOpenedDayTicks = days.LastOrDefault();
        if (TodayNumber - lastOpenedDayTicks > 1) days = BeginAnew(days);

        artArdaGirilenGunAdedi = 1;
        while (artArdaGirilenGunAdedi <= days.Count && days[^artArdaGirilenGunAdedi] == lastOpenedDayTicks - artArdaGirilenGunAdedi + 1)
            artArdaGirilenGunAdedi++;
        bool mayOpen = lastOpenedDayTicks < TodayNumber;
        if (DailyRewardsPanel.Instance is not { } panel) return;
        panel.Show(artArdaGirilenGunAdedi, mayOpen);
        if (mayOpen && artArdaGirilenGunAdedi <= panel.dailyButtons.Count) AvailableGift.Raise();
    }

    /// <summary>The server hears of a long row that broke, in case that support has to mend it.</summary>
    List<int> BeginAnew(List<int> days)
    {
        if (days.Count > WorthTelling) _ = API.EmitDailyRewardsReset(new([.. days], TodayNumber)).OrNone();
        lastOpenedDayTicks = 0;
        Database.Instance.DailyRewardCounter = [.. Database.Instance.DailyRewardCounter.Except(days)];
        return [];
    }

    /// <summary>For a developer's button: as if the player had come a day earlier, and not today.</summary>
    public void AddMeAnotherDayOnTheBack()
    {
        var days = Database.Instance.DailyRewardCounter;
        days.Remove(TodayNumber);
        days.Insert(0, days.Count > 0 ? days.Min() - 1 : TodayNumber - 1);
        Database.Instance.DailyRewardCounter = days;
    }
}
