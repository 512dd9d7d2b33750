using Quarv.Managers;

namespace Quarv;

/// <summary>Sells trailers to the truck. They are paid at once, outside of the cart.</summary>
public sealed class TrailerBuySystem(CarCustomizationTools parts)
{
    /// <summary>The one that the truck shows; -1 for none.</summary>
    public int selected { get; private set; } = parts.currentCarTrailer;

    CarProperty Saved => parts.carCustomization.currentCarProperty;

    public bool IsOwned(int trailer) => trailer < 0 || Saved.trucktrailer.Contains(trailer);

    /// <summary>An owned one is hitched for good, any other only to look at it.</summary>
    public void TrailerDegis(int traNo)
    {
        selected = traNo;
        if (IsOwned(traNo)) parts.BuyengedCarTruckTrailer(traNo);
        else parts.ChangedCarTruckTrailer(traNo);
    }

    /// <summary>Asks for the price of the shown trailer, and says what is missing.</summary>
    public void PriceControl()
    {
        if (IsOwned(selected)) return;
        var (trailer, price) = (selected, CarCustomizationInfos.CarCustomizationsTrailerPrice[selected]);
        if (CarPurchasePanelInfo.CanPay(price.Price, price.IsGold))
            CarPurchasePanelInfo.PriceInfo(price.Price, price.IsGold, () => TrailerAl(trailer, price), thing: "this trailer");
    }

    /// <summary>The answer was yes. Money and trailer change hands in one save.</summary>
    void TrailerAl(int trailer, PartPrice price)
    {
        if (IsOwned(trailer) || !CarPurchasePanelInfo.CanPay(price.Price, price.IsGold)) return;
        var save = Database.Instance;
        if (price.IsGold) save.Gold -= price.Price;
        else save.Cash -= price.Price;
        parts.BuyengedCarTruckTrailer(trailer);
        selected = trailer;
        PlayerManager.SaveUserData();
    }

    /// <summary>Takes a trailer away that was only looked at.</summary>
    public void GoDef()
    {
        parts.DefaultCarTruckTrailer();
        selected = Saved.currentTruckTrailer;
    }
}
