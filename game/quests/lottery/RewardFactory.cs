/*
 * Turns a prize's kind into an object that pays it out. RewardController.ProcessReward, for draws,
 * and StoreController.PurchaseItem, for tokens, both call GetReward and then GiveReward on the
 * result. The rewards hold no state: they change the current Database or grant a car, but neither
 * save nor count the prize as owned. Both are left to the callers.
 */
namespace Quarv;

/// <summary>One kind of prize.</summary>
public interface IReward
{
    void GiveReward(RewardDataAsset rewardData);
}

public static class RewardFactory
{
    /// <summary>
    /// Decal, JantRing, Wrap, PilotXCustomization, Horn and GarageWallpaper fall through to
    /// ShopReward. The range check relies on AllParticle being the last kind: one added after it
    /// throws here until the bound moves, while one inserted before it silently becomes a
    /// ShopReward.
    /// </summary>
    public static IReward GetReward(RewardDataAsset rewardData) => rewardData.rewardType switch
    {
        LotteryRewardType.Cash => new CashReward(),
        LotteryRewardType.Gold => new GoldReward(),
        LotteryRewardType.Jeton => new JetonReward(),
        LotteryRewardType.Car => new CarReward(),
        LotteryRewardType.AllParticle => new ParticleReward(),
        > LotteryRewardType.AllParticle or < 0 => throw new ArgumentException("There is no such kind of prize"),
        _ => new ShopReward(),
    };
}

sealed class CashReward : IReward
{
    public void GiveReward(RewardDataAsset rewardData) => Database.Instance.Cash += rewardData.quantity;
}

sealed class GoldReward : IReward
{
    public void GiveReward(RewardDataAsset rewardData) => Database.Instance.Gold += rewardData.quantity;
}

sealed class JetonReward : IReward
{
    public void GiveReward(RewardDataAsset rewardData) => Database.Instance.Jeton += rewardData.quantity;
}

/// <summary>That it was won is all: its shop asks for it, and takes nothing.</summary>
sealed class ShopReward : IReward
{
    public void GiveReward(RewardDataAsset rewardData) { }
}

sealed class CarReward : IReward
{
    public void GiveReward(RewardDataAsset rewardData)
    {
        InAppPurchaseProcess.GrantCars([rewardData.rewardName]);
        // Without a garage or its store this call is skipped, and the grant above still stands.
        GarageManager.Instance?.garageStoreManager?.CarControl(true, [rewardData.rewardName]);
    }
}

/// <summary>As many of each upgrade part.</summary>
sealed class ParticleReward : IReward
{
    public void GiveReward(RewardDataAsset rewardData)
    {
        // The match is case-sensitive. Another name gives nothing, and the caller isn't told.
        if (!rewardData.rewardName.StartsWith("AllParticle", StringComparison.Ordinal)) return;
        var save = Database.Instance;
        // The quantity isn't divided: 5 adds 5 to each of the four counts, 20 parts together.
        save.CarBrakeParticle += rewardData.quantity;
        save.CarPowerParticle += rewardData.quantity;
        save.CarGripParticle += rewardData.quantity;
        save.CarNitroParticle += rewardData.quantity;
    }
}
