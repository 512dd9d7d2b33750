using Quarv.Engine;

namespace Quarv;

/// <summary>The row of gifts for players who come back every day.</summary>
public sealed class DailyRewardsPanel : SingletonBehaviour<DailyRewardsPanel>
{
    const string Row = "Blueprints/dailyRewardBut", LeftOn = "DailyRewardLeftOn";

    /// <summary>Parent of the days.</summary>
    public Widget? grid { get => field.Live(); init; }
    public List<DailyRewardButton> dailyButtons { get; } = [];
    public int dailyRewardCount { get; init; } = 30;

    /// <summary>Today's gift.</summary>
    public DailyRewardButton? lastOpenable { get => field.Live(); set; }

    /// <summary>Seconds on screen before today's gift is given by itself.</summary>
    public float CloseTimer { get; private set; } = 45;

    public void CreateDailyRewarPanels() => DailyReward.onUserConnect.Raise();

    public void CreateUI()
    {
        // The server has not told the gifts yet; the panel is made when it does.
        if (HediyeVerici.Instance is not { OlasiHediyeler.Count: > 0 } giver) return;
        if (dailyButtons.Count > 0 || Assets.Load<Template>(Row) is not { } template) return;
        for (int day = 0; day < dailyRewardCount; day++)
        {
            if (giver.OlasiHediyeler.ElementAtOrDefault(day) is not { } gift)
            {
                Log.Error($"Day {day + 1} has no gift.");
                return;
            }
            var button = new DailyRewardButton { index = day, hediye = gift };
            template.Create(grid?.Object, place => place.Add(button));
            dailyButtons.Add(button);
        }
    }

    /// <summary>All days before today's are opened; today's can be, if it may.</summary>
    public void Show(int today, bool mayOpen)
    {
        CreateUI();
        foreach (var button in dailyButtons)
            if (button.index + 1 < today) button.Opened();
            else if (button.index + 1 == today && mayOpen) button.Openable();
            else button.Closed();
    }

    public void Claim() => Claim(false);

    public void ClaimWithAds() => Claim(true);

    void Claim(bool withAds)
    {
        Log.Info("Closing DailyRewards");
        lastOpenable?.Claim(withAds);
        OnClick();
    }

    /// <summary>Twice as much for a film. The day waits for it.</summary>
    public void AdsButton(Action<bool> told) => AdnexoManager.instance?.ShowAdWithDelegate(() =>
    {
        told(true);
        ClaimWithAds();
    });

    /// <summary>Comes by itself, unless the player has left today's gift for later.</summary>
    public void Offer()
    {
        if (Prefstore.GetInt(LeftOn) != DailyReward.TodayNumber) Object.Active = true;
    }

    /// <summary>Leaves today's gift for later.</summary>
    public void OnClick()
    {
        Prefstore.SetInt(LeftOn, DailyReward.TodayNumber);
        Object.Active = false;
    }

    protected override void OnEnabled() => DailyReward.AskForToday();

    protected override void OnFrame()
    {
        if (lastOpenable is not { dailyRewardButStatus: DailyRewardButStatus.Openable } || AdnexoManager.instance is { isAdReady: false }) return;
        CloseTimer -= Clock.Delta;
        if (CloseTimer < 0) Claim();
    }
}
