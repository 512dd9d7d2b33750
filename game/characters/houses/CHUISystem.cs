using Quarv.Engine;

namespace Quarv;

/// <summary>What the player is asked at the door of a house.</summary>
public sealed class CHUISystem : SingletonBehaviour<CHUISystem>
{
    public bool enterHouseButton { get; set; }
    public bool exitHouseButton { get; set; }

    /// <summary>The house that is offered.</summary>
    public CHTriggerController? currentHouse { get => field.Live(); private set; }
    public bool buyHousePanel => currentHouse is not null;

    public CharacterHouseInfoClass? Offered => currentHouse is { } house
        ? CharacterHouseSystem.CharacterHouseInfoDict.GetValueOrDefault(house.houseId) : null;

    /// <summary>He has bought one.</summary>
    public Signal Bought = new();

    static CharacterHouseSystem? Houses => CharacterHouseSystem.Instance;

    public void Offer(CHTriggerController house) => currentHouse = house;

    public void EnterHouse()
    {
        enterHouseButton = false;
        Houses?.EnterHouse();
    }

    public void ExitHouse()
    {
        exitHouseButton = false;
        Houses?.ExitHouse();
    }

    /// <summary>Asks whether he really wants to pay so much.</summary>
    public void ConfirmBuyHousePanel()
    {
        if (Offered is { } house && CarPurchasePanelInfo.CanPay(house.housePrice, house.housePriceIsGold))
            CarPurchasePanelInfo.PriceInfo(house.housePrice, house.housePriceIsGold, () => BuyHouseButton(house.houseID), thing: "this house");
    }

    void BuyHouseButton(string house)
    {
        if (!CharacterHouseSystem.BuyHouse(house)) return;
        currentHouse?.Rearm();
        CloseBuyHouse();
        CHSceneReference.Instance?.Control();
        Bought.Raise();
    }

    public void CloseBuyHouse() => currentHouse = null;

    /// <summary>He has gone away from the door.</summary>
    public void Leave()
    {
        CloseBuyHouse();
        enterHouseButton = false;
        Houses?.currentHouseName = "";
    }
}
