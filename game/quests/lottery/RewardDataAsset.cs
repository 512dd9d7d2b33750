namespace Quarv;

/// <summary>What can be won in the lottery.</summary>
public enum LotteryRewardType { Cash, Gold, Jeton, Decal, JantRing, Wrap, PilotXCustomization, Horn, GarageWallpaper, Car, AllParticle }

/// <summary>One prize of the lottery. A thing is called as its shop calls it, so that it costs nothing there.</summary>
public sealed record RewardDataAsset(string rewardName, LotteryRewardType rewardType, float propability, int quantity = 1, int maxEarningCount = 0)
{
    /// <summary>Its field in the grid.</summary>
    public int index { get; init; }
    public bool isUnique => maxEarningCount == 1;
}
