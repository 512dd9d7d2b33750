using Quarv.Engine;
using Quarv.Managers;
using Quarv.Objects;

namespace Quarv;

/// <summary>One gift, for whatever calls it.</summary>
public sealed class RewardedForGift : Component
{
    public required Hediye Gift { get; init; }

    public void GiveReward() => Gift.Give(false);
}

/// <summary>A thank-you for a vote, once for each player.</summary>
public static class WarningGift
{
    public const int GiftPrice = 2500;

    const string Vote = "vote";

    public static bool IsGiven => Database.Instance.SocialRewards.Contains(Vote);

    public static void Gift()
    {
        if (IsGiven) return;
        Database.Instance.AddToSocialRewards(Vote);
        new Earnings(GiftPrice).Give();
        PlayerManager.SaveUserData();
    }
}

public enum GiftPanelSelection { freegift, ourgames, rateus }

/// <summary>Which part of the gifts is shown.</summary>
public sealed class MenuGiftPanelHandler : Component
{
    public GiftPanelSelection currentType { get; private set; }

    public void ChagePanel(int typeNum) => currentType = (GiftPanelSelection)typeNum;
}

/// <summary>What something costs, for labels that are told by others.</summary>
public sealed class GenerateCostOfItem : Component
{
    public int Cost { get; private set; }

    public void ShowCostForBooster(int price) => Cost = price;
}
