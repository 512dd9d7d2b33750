using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// Decides by the server's clock which day of the row may be opened today. A missed day begins the row anew.
public sealed class DailyReward : Component
{
    const int WorthTelling = 3;

    /// The server's time when the account was loaded.
    public static DateTime now { get; set; }

    /// Asks for the check, once the panel is there.
    public static Signal onUserConnect = new();

    /// The day of the row that is opened today, from 1.
    public static int artArdaGirilenGunAdedi { get; private set; } = 1;

    public int lastOpenedDayTicks { get; private set; }
    public Signal AvailableGift = new();

    /// Whole days since the first day of the first year.
    public static int TodayNumber => (int)(now - DateTime.MinValue).TotalDays;

    protected override void OnStarted() => PlayerManager.UserDataReceived += CreatePanels;
    protected override void OnDestroyed() => PlayerManager.UserDataReceived -= CreatePanels;
    protected override void OnEnabled() => onUserConnect += OnCurrentUserDataReceived;
    protected override void OnDisabled() => onUserConnect -= OnCurrentUserDataReceived;

    static void CreatePanels() => DailyRewardsPanel.Instance?.CreateDailyRewarPanels();

    public void OnCurrentUserDataReceived()
    {
        if (Database.Conflict)
        {
            Log.Info("Yerel-Sunucu kayıt arasında çakışma var, daily rewards gösterilmiyor.");
            return;
        }
        var days = Database.Instance.DailyRewardCounter;
        days.Sort();
        (lastOpenedDayTicks, artArdaGirilenGunAdedi) = (days.LastOrDefault(), 1);
        if (TodayNumber - lastOpenedDayTicks > 1)
        {
            if (days.Count > WorthTelling) _ = API.EmitDailyRewardsReset(new([.. days], TodayNumber)).OrNone();
            Database.Instance.DailyRewardCounter = days = [];
            lastOpenedDayTicks = 0;
        }
        if (lastOpenedDayTicks >= TodayNumber || DailyRewardsPanel.Instance is not { } panel) return;
        panel.CreateUI();
        while (artArdaGirilenGunAdedi <= days.Count && days[^artArdaGirilenGunAdedi] == lastOpenedDayTicks - artArdaGirilenGunAdedi + 1) artArdaGirilenGunAdedi++;
        for (var day = 1; day <= panel.dailyButtons.Count; day++)
        {
            var button = panel.dailyButtons[day - 1];
            if (day == artArdaGirilenGunAdedi) button.Openable();
            else if (day < artArdaGirilenGunAdedi) button.Opened();
            else button.Closed();
        }
        if (artArdaGirilenGunAdedi <= panel.dailyButtons.Count) AvailableGift.Raise();
    }
}
