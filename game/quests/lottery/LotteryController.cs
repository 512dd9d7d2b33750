using Quarv.Engine;

namespace Quarv;

/// <summary>
/// Draws the prizes. It lives with the menu, since a page lives only while it is open: grid, row and pop-up show what was decided here.
/// </summary>
public sealed class LotteryController : SingletonBehaviour<LotteryController>
{
    public static readonly IReadOnlyList<string> LotteryCarsName = ["newrmcar21"];

    /// <summary>All that can be won, in the order of their fields.</summary>
    public static IReadOnlyList<RewardDataAsset> rewards { get; set; } = [];

    /// <summary>A single draw has ended, and the prize is his.</summary>
    public static Signal<RewardDataAsset> OnRewardObtained = new();

    /// <summary>The same for all tries at once.</summary>
    public static Signal<IReadOnlyList<RewardDataAsset>> OnRowObtained = new();
    public static Signal SaveInventoryAction = new(), CompletedLotteryAction = new();

    /// <summary>Where the light is heading. His as soon as it stands, or as soon as he doesn't wait for it.</summary>
    public RewardDataAsset? Drawn { get; private set; }

    public IRewardSelectionStrategy rewardSelectionStrategy { get; set; } = new RewardSelection();

    static Database Save => Database.Instance;

    /// <summary>All draws of this player.</summary>
    public static int Draws => Save.LotteryNow.lotterySumCount;

    /// <summary>How often he has won a thing.</summary>
    public static int CountOf(RewardDataAsset prize) => Save.CountWon(prize.rewardName);

    /// <summary>Tries that he still has.</summary>
    public int Tries => Math.Max(0, Save.LotteryNow.dailyLotteryCount - (Drawn is null ? 0 : 1));

    /// <summary>Such a thing is free wherever it is sold.</summary>
    public static bool IsItemEarnedFromLottery(string key) => Save.HasWon(key);

    public void InitializeLotteryData() => SaveInventoryAction.Raise();

    /// <summary>A new day takes the tries and the films of the last one.</summary>
    public async void ResetControl()
    {
        if (await LotteryModel.CheckDailyResetNeeded() is not { } now) return;
        Change(model => model.ResetDailyData(now));
    }

    /// <summary>Into the save as it is now: another machine's copy may have come in between.</summary>
    static void Change(Action<LotteryModel> change)
    {
        var model = Save.LotteryData;
        change(model);
        Save.LotteryData = model;
        Save.Save(true);
        SaveInventoryAction.Raise();
    }

    public void WatchAdButton()
    {
        if (Drawn is not null) return;
        var model = Save.LotteryNow;
        if (model.dailyAdWatched >= model.dailyAdLimit) InfoController.ShowPopup(1);
        else AdnexoManager.instance?.ShowAdWithDelegate(WatchAdForLottery);
    }

    /// <summary>A film was seen to its end.</summary>
    public static void WatchAdForLottery()
    {
        var model = Save.LotteryNow;
        bool counts = model.dailyAdWatched < model.dailyAdLimit, isTry = counts && model.dailyLotteryCount < model.dailyLotteryLimit;
        if (counts) Change(now => (now.dailyAdWatched, now.dailyLotteryCount) = (now.dailyAdWatched + 1, now.dailyLotteryCount + (isTry ? 1 : 0)));
        if (isTry) InfoController.ShowPopup(0);
        if (Save.LotteryNow is var after && after.dailyAdWatched >= after.dailyAdLimit) InfoController.ShowPopup(1);
    }

    /// <summary>One try lets the light run, several bring a whole row.</summary>
    public void PerformLotter()
    {
        if (Drawn is not null) return;
        if (Tries > 1) MultiLottery();
        else SingleLottery();
    }

    public void SingleLottery()
    {
        if (Drawn is not null) return;
        if (Tries < 1) InfoController.ShowPopup(2);
        else Drawn = Draw();
    }

    public void MultiLottery()
    {
        var model = Save.LotteryData;
        List<RewardDataAsset> won = [];
        while (model.dailyLotteryCount > 0 && Draw() is { } prize)
        {
            // A car is written as soon as it is there: by then its try has gone.
            Count(model);
            Save.LotteryData = model;
            RewardController.ProcessReward(prize);
            won.Add(prize);
        }
        Save.Save(true);
        SaveInventoryAction.Raise();
        OnRowObtained.Raise(won);
    }

    /// <summary>The light stands, or nobody looks at it any more: try and prize are one save.</summary>
    public void Take()
    {
        if (Drawn is not { } prize) return;
        Drawn = null;
        var model = Save.LotteryData;
        Count(model);
        Save.LotteryData = model;
        RewardController.ProcessReward(prize);
        Save.Save(true);
        SaveInventoryAction.Raise();
        OnRewardObtained.Raise(prize);
    }

    static void Count(LotteryModel model) => (model.dailyLotteryCount, model.lotterySumCount, model.monthlyLotteryCount) =
        (Math.Max(0, model.dailyLotteryCount - 1), model.lotterySumCount + 1, model.monthlyLotteryCount + 1);

    RewardDataAsset? Draw() =>
        rewardSelectionStrategy.SelectReward([.. rewards.Where(prize => !RewardController.IsHis(prize) && RewardController.CanUse(prize))]);

    /// <summary>Grid, row or pop-up was closed.</summary>
    public void CompletedLottery() => CompletedLotteryAction.Raise();

    protected override void OnDisabled()
    {
        Take();
        base.OnDisabled();
    }
}
