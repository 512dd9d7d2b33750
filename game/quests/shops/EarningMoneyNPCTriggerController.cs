using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>The ring before a shop. Its keeper speaks to whoever stops in it, once for each visit; on foot only to the owner.</summary>
public sealed class EarningMoneyNPCTriggerController : MissionZone
{
    const float Standing = 0.1f;

    /// <summary>The shop whose keeper speaks with the player.</summary>
    public static EarningMoneyNPCTriggerController? Current { get => field.Live(); private set; }

    /// <summary>The player has bought a shop.</summary>
    public static Signal<EarningMoneyNPCTriggerController> Bought = new();

    bool isTrigger = true;

    public required string shopID { get; init; }

    /// <summary>What its sign says in this city.</summary>
    public required string Name { get; init; }
    public required float Radius { get; init; }

    public EarningMoneyInfo Shop => EarningMoneySystem.EarningMoneyInfoDictionary[shopID];
    public bool isShopPurchased => Database.Instance.EarningMoneyInfo.ContainsKey(shopID);

    protected override bool NeedsCar => !isShopPurchased;

    protected override void OnStopped()
    {
        if (!isTrigger || !ThisPlayer.IsFree) return;
        isTrigger = false;
        Current = this;
    }

    static bool IsOnFoot => DriverMovementSystem.instance is { isCharacter: true, isPassenger: false, Walker.horizontalSpeed: <= Standing };

    protected override void OnFrame()
    {
        if (ThisPlayer.Position is not { } he || Vector3.DistanceSquared(he, Object.Position) > Radius * Radius * 2)
        {
            isTrigger = true;
            if (Current == this) Close();
        }
        else if (isTrigger && IsOnFoot && isShopPurchased) OnStopped();
    }

    protected override void OnDisabled()
    {
        if (Current == this) Close();
    }

    public static void Close() => Current = null;

    /// <summary>Asks whether he really wants to pay so much.</summary>
    public void ConfirmBuyShopButton()
    {
        if (CarPurchasePanelInfo.CanPay(Shop.shopPurchasePrice, Shop.shopPriceIsGold))
            CarPurchasePanelInfo.PriceInfo(Shop.shopPurchasePrice, Shop.shopPriceIsGold, BuyShopButton, thing: Name);
    }

    void BuyShopButton()
    {
        if (!EarningMoneySystem.Instance.BuyShop(shopID)) return;
        Close();
        Bought.Raise(this);
    }
}
