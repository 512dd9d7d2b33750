namespace Quarv;

/// <summary>What can be won in the lottery.</summary>
public enum LotteryRewardType { Cash, Gold, Jeton, Decal, JantRing, Wrap, PilotXCustomization, Horn, GarageWallpaper, Car, AllParticle }

/// <summary>One prize of the lottery.</summary>
/// <param name="rewardName">Things are called as their shop calls them, so that they cost nothing there.</param>
/// <param name="description">What the player reads.</param>
/// <param name="propability">Its weight among the others.</param>
/// <param name="maxEarningCount">How often it can be won; 0 is without end.</param>
public sealed record RewardDataAsset(string rewardName, LotteryRewardType rewardType, string description, float propability, int quantity = 1, int maxEarningCount = 0)
{
    /// <summary>Its field in the grid.</summary>
    public int index { get; init; }
    public bool isUnique => maxEarningCount == 1;
}

public interface IRewardSelectionStrategy
{
    RewardDataAsset? SelectReward(IReadOnlyList<RewardDataAsset> rewards);
}

/// <summary>By weight.</summary>
/// <param name="roll">From 0 to 1.</param>
public sealed class RewardSelection(Func<float>? roll = null) : IRewardSelectionStrategy
{
    public RewardDataAsset? SelectReward(IReadOnlyList<RewardDataAsset> rewards)
    {
        if (rewards.Count == 0) return null;
        float at = (roll?.Invoke() ?? Random.Shared.NextSingle()) * rewards.Sum(reward => reward.propability), sum = 0;
        // What weighs nothing is never drawn, not even by a roll of 0.
        return rewards.FirstOrDefault(reward => at <= (sum += reward.propability) && reward.propability > 0) ?? rewards[0];
    }
}
