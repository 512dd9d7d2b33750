/*
 * Sells lottery prizes for tokens. PurchaseItem finds the prize by the item's name, checks
 * everything, then takes the tokens, counts the sale, hands the prize over through RewardFactory
 * and marks it as fully won. One save follows, and only then do the signals tell listeners.
 */
using Quarv.Engine;

namespace Quarv;

/// <summary>A prize that tokens buy.</summary>
/// <param name="itemID">The prize's name.</param>
/// <param name="maxPurchase">0 is without end.</param>
public sealed record LotteryStoreItem(string itemID, int price, int maxPurchase = 0);

/// <summary>What luck keeps from somebody, he can buy with tokens.</summary>
public static class StoreController
{
    public static IReadOnlyList<LotteryStoreItem> availableItems { get; set; } = [];

    public static Signal OnTokensUpdated = new();
    public static Signal<LotteryStoreItem> OnItemPurchased = new();

    static Database Save => Database.Instance;

    /// <summary>
    /// Names are compared exactly and the first match wins; null when the lottery has no such
    /// prize, which makes PurchaseItem refuse.
    /// </summary>
    public static RewardDataAsset? FindRewardData(string key) => LotteryController.rewards.FirstOrDefault(prize => prize.rewardName == key);

    /// <summary>
    /// An item with a maxPurchase of 0 is never his here, even if the prize itself is. Otherwise
    /// either enough purchases or owning the prize by another way is enough.
    /// </summary>
    public static bool IsHis(LotteryStoreItem item) => item.maxPurchase > 0 && (Save.CountBought(item.itemID) >= item.maxPurchase
        || FindRewardData(item.itemID) is { } prize && RewardController.IsHis(prize));

    /// <returns>Whether it is his now. Thing and tokens are one save.</returns>
    public static bool PurchaseItem(LotteryStoreItem item)
    {
        // All refusals come before the first change, so false means that tokens and counts are
        // untouched.
        if (FindRewardData(item.itemID) is not { } prize || Save.Jeton < item.price || IsHis(item) || !RewardController.CanUse(prize)) return false;
        Save.Jeton -= item.price;
        var sold = Save.LotteryStorePurchased;
        sold[item.itemID] = sold.GetValueOrDefault(item.itemID) + 1;
        Save.LotteryStorePurchased = sold;
        RewardFactory.GetReward(prize).GiveReward(prize);
        if (prize.maxEarningCount > 0)
        {
            var inventory = Save.LotteryEarnedData;
            // The count jumps to its maximum: with 1 of 3 won, one purchase makes it 3, and the
            // lottery stops drawing the prize.
            inventory.AddRewardMax(prize.rewardName, prize.maxEarningCount);
            Save.LotteryEarnedData = inventory;
        }
        Save.Save(true);
        OnTokensUpdated.Raise();
        OnItemPurchased.Raise(item);
        LotteryController.SaveInventoryAction.Raise();
        return true;
    }
}
