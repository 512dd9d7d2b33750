using Quarv.Engine;

namespace Quarv;

/// <summary>Gives what was won. Whoever calls it saves, so that prize and price are one save.</summary>
public static class RewardController
{
    /// <summary>Tokens for so many draws.</summary>
    public static IReadOnlyDictionary<int, int> MilestoneRewards { get; } = new[] { 30, 60, 90, 120, 200, 300 }.ToDictionary(draws => draws);

    static Database Save => Database.Instance;

    public static void ProcessReward(RewardDataAsset rewardSO)
    {
        var inventory = Save.LotteryEarnedData;
        if (rewardSO.isUnique && inventory.HasReward(rewardSO.rewardName)) return;
        RewardFactory.GetReward(rewardSO).GiveReward(rewardSO);
        if (rewardSO.maxEarningCount < 1) return;
        inventory.AddReward(rewardSO.rewardName, rewardSO.maxEarningCount);
        Save.LotteryEarnedData = inventory;
        if (inventory.GetOwnedCount(rewardSO.rewardName) < rewardSO.maxEarningCount) return;
        // Nobody pays for what he has won.
        var sold = Save.LotteryStorePurchased;
        sold[rewardSO.rewardName] = rewardSO.maxEarningCount;
        Save.LotteryStorePurchased = sold;
    }

    /// <summary>Won, bought with tokens, or his from somewhere else.</summary>
    public static bool IsHis(RewardDataAsset prize) => prize.maxEarningCount > 0 && (LotteryController.CountOf(prize) >= prize.maxEarningCount || prize.rewardType switch
    {
        LotteryRewardType.Car => Save.CarControl(prize.rewardName),
        LotteryRewardType.GarageWallpaper => GarageCustomizer.Owns(prize.rewardName),
        LotteryRewardType.PilotXCustomization => Wearers(prize.rewardName).Any(who => HasPiece(who, prize.rewardName)),
        _ => false,
    });

    /// <summary>Clothes are for nobody as long as he lacks the character.</summary>
    public static bool CanUse(RewardDataAsset prize) => prize.rewardType != LotteryRewardType.PilotXCustomization || Wearers(prize.rewardName).Any();

    static IEnumerable<string> Wearers(string piece) => Save.CharacterInfo.buyedCharacters.Where(who => ClothingItem.Of(who).Any(item => item.Id == piece));

    static bool HasPiece(string who, string piece) =>
        Save.CharacterCustomizationInfos.GetValueOrDefault(who)?.characterBuyedItems.Values.Any(owned => owned.Contains(piece)) == true;

    public static int GiveMilestoneJeton(DrawMilestoneReward mileStone)
    {
        int tokens = MilestoneRewards.GetValueOrDefault(mileStone.drawsRequired);
        mileStone.isClaimed = true;
        Save.Jeton += tokens;
        return tokens;
    }
}

/// <summary>Pays the marks that were reached, a second after the page has shown them.</summary>
public sealed class LotteryMilestoneRewardController : Component
{
    const float Pause = 1;

    /// <summary>So many draws, so many tokens.</summary>
    public Action<int, int>? Paid { get; set; }

    protected override void OnEnabled()
    {
        LotteryController.CompletedLotteryAction += UpdateUI;
        UpdateUI();
    }

    protected override void OnDisabled() => LotteryController.CompletedLotteryAction -= UpdateUI;

    public void UpdateUI() => AfterReal(Pause, CheckAndGiveMilestoneRewards);

    public void CheckAndGiveMilestoneRewards()
    {
        var save = Database.Instance;
        var model = save.LotteryData;
        var reached = model.milestoneRewards.FindAll(mark => !mark.isClaimed && mark.drawsRequired <= model.lotterySumCount);
        if (reached.Count == 0) return;
        int last = 0;
        foreach (var mark in reached) last = RewardController.GiveMilestoneJeton(mark);
        save.LotteryData = model;
        save.Save(true);
        LotteryController.SaveInventoryAction.Raise();
        Paid?.Invoke(reached[^1].drawsRequired, last);
    }
}
