namespace Quarv;

/// <summary>One place in a row of the season pass.</summary>
public sealed record PassGift(PassGiftBaseInfo giftInfos, bool isGoldPassGift)
{
    public bool IsReached => PassBaseInfos.IsReached(giftInfos, isGoldPassGift);
    public bool IsClaimed => PassBaseInfos.IsClaimed(giftInfos, isGoldPassGift);
    public bool Waits => IsReached && !IsClaimed;

    /// <returns>What became of it; none when there was nothing to claim.</returns>
    public PassClaim? ClaimGift() => Waits ? PassGiftManager.ClaimGift(giftInfos, isGoldPassGift) : null;
}

public enum PassClaim
{
    Given,

    /// <summary>He had it already, and got gold.</summary>
    Paid,

    /// <summary>This game doesn't know such a thing. It waits for the next version.</summary>
    Unknown,
}
