namespace Quarv;

/// <summary>
/// What the workshop calls. An owned part is fitted and saved at once, any other waits in the cart; each way back returns to what is paid for.
/// </summary>
public sealed partial class CarCustomizationTools
{
    public void ChangedCarJant(int n) => Choose(PartFamily.Rims, n);
    public void ChangedCarRing(int n) => Choose(PartFamily.Rings, n);
    public void ChangedCarHorn(int n) => Choose(PartFamily.Horns, n);
    public void ChangedCarRoof(int n) => Choose(PartFamily.Roofs, n);

    public void ChangedCarExhaust(int n)
    {
        Choose(PartFamily.Exhausts, n);
        Pop();
    }

    /// <summary>A new spoiler comes in the colour of the shop, an owned one in the paint that is paid. What was only picked for the one before goes.</summary>
    public void ChangedCarSpoiler(int n)
    {
        bool isHis = PartFamily.Spoilers.IsOwned(Saved, n) || PartFamily.Spoilers.IsGift(n);
        LeaveSpoilerPaint();
        Choose(PartFamily.Spoilers, n, record => (record.carSpoilerColor, record.SpomatIndex) = isHis ? (Saved.carSpoilerColor, Saved.SpomatIndex) : (null, 0));
    }

    void LeaveSpoilerPaint()
    {
        foreach (string paint in (string[])["CarSpoilerColor", "SpoilerFinishColor"])
            if (Workshop?.FindCartByName(paint) is { } picked) Workshop.RemoveCart(paint, picked);
    }

    public void DefaultCarJant() => Return(PartFamily.Rims);
    public void DefaultCarRing() => Return(PartFamily.Rings);
    public void DefaultCarHorn() => Return(PartFamily.Horns);
    public void DefaultCarRoof() => Return(PartFamily.Roofs);
    public void DefaultCarExhaust() => Return(PartFamily.Exhausts);

    /// <summary>Paint that has a row of its own in the cart stays, if there is still something to paint.</summary>
    public void DefaultCarSpoiler()
    {
        if (Saved.currentCarSpoiler < 0 && Saved.currentTruckTrailer < 0) LeaveSpoilerPaint();
        Return(PartFamily.Spoilers, record =>
        {
            if (Workshop?.FindCart("CarSpoilerColor") != true) record.carSpoilerColor = Saved.carSpoilerColor;
            if (Workshop?.FindCart("SpoilerFinishColor") != true) record.SpomatIndex = Saved.SpomatIndex;
        });
        // Picked for the one that was tried on, it changes nothing on this one.
        if (carCustomization.Worn.SpomatIndex == (int)Spesifications.Carbon && currentSpoilerObject?.Get<SpoilerSpec>() is { IsOfCarbon: true }
            && Workshop?.FindCartByName("SpoilerFinishColor") is { } picked) Workshop.RemoveCart("SpoilerFinishColor", picked);
    }

    void Choose(PartFamily family, int n, Action<CarProperty>? also = null)
    {
        if (family.IsOwned(Saved, n) || family.IsGift(n))
        {
            bool changes = family.Fitted(Saved) != n;
            int[] owned = family.IsGift(n) ? family.With(Saved, n) : family.Owned(Saved);
            Workshop?.RemoveCartforTools(family.CartKey);
            carCustomization.Keep(record =>
            {
                also?.Invoke(record);
                (family.Fitted(record), family.Owned(record)) = (n, [.. owned]);
            });
            if (changes && family.Quest is { } quest && !(family == PartFamily.Spoilers && n < 0)) DQManager.DailyQuestSubEventInvoke(quest, 1);
            LeaveColour(family);
            return;
        }
        carCustomization.Change(worn =>
        {
            also?.Invoke(worn);
            (family.Fitted(worn), family.Owned(worn)) = (n, family.With(Saved, n));
        });
        Workshop?.AddCart(family.CartKey);
    }

    void Return(PartFamily family, Action<CarProperty>? also = null)
    {
        carCustomization.Change(worn =>
        {
            (family.Fitted(worn), family.Owned(worn)) = (family.Fitted(Saved), [.. family.Owned(Saved)]);
            also?.Invoke(worn);
        });
        LeaveColour(family);
    }

    /// <summary>Nobody pays for the colour of what the car wears no more.</summary>
    void LeaveColour(PartFamily family)
    {
        if (family.Colour is not { } colour || family.Fitted(carCustomization.Worn) >= 0) return;
        if (Workshop?.FindCartByName(colour) is { } picked) Workshop.RemoveCart(colour, picked);
    }

    /// <summary>1 for on, 0 for off. A kit that is not his yet goes into the cart, and out of it again.</summary>
    public void ChangedCarBodyKit(int n)
    {
        if (OwnsBodyKit)
        {
            carCustomization.Keep(record => record.carBodyKit = n);
            if (n == 1) DQManager.DailyQuestSubEventInvoke(DQSub.FitPoliceLights, 1);
            return;
        }
        carCustomization.Change(worn => worn.carBodyKit = n == 1 ? 1 : -1);
        if (n == 1) Workshop?.AddCart("CarBodyKit");
        else Workshop?.RemoveCartforTools("CarBodyKit");
    }

    public bool OwnsBodyKit => Saved.carBodyKit >= 0 || WorkshopItemGifter.CheckIfExists(WorkshopItemType.CarBodyKit, carCustomization.currentCarName);

    public void CarBodyKitBuyed() => ChangedCarBodyKit(1);
    public void DefaultCarBodyKit() => carCustomization.Change(worn => worn.carBodyKit = Saved.carBodyKit);

    /// <summary>Tries a trailer on; it is not in the cart, since its own shop sells it.</summary>
    public void ChangedCarTruckTrailer(int n) => carCustomization.Change(worn => worn.currentTruckTrailer = n);

    /// <summary>A trailer that is paid for, or none. What was only picked for the one before goes, as with a spoiler.</summary>
    public void BuyengedCarTruckTrailer(int n)
    {
        if (n != Saved.currentTruckTrailer) LeaveSpoilerPaint();
        carCustomization.Keep(record =>
            (record.currentTruckTrailer, record.trucktrailer) = (n, record.trucktrailer.Contains(n) ? record.trucktrailer : [.. record.trucktrailer, n]));
    }

    public void DefaultCarTruckTrailer() => carCustomization.Change(worn => worn.currentTruckTrailer = Saved.currentTruckTrailer);

    /// <summary>-1 shows the extension of the van, 0 hides it.</summary>
    public void ChangedExtOff(int n) => carCustomization.Keep(record => record.currentExtOff = n);
    public void ChangedPlateOff(int valuePoff) => carCustomization.Keep(record => record.currentCarPlateOff = valuePoff);

    /// <summary>Of wraps that cost money a car owns only the one that it wears.</summary>
    public void ChangedCarWrap(int n)
    {
        if (n == -1 || n == Saved.currentWrap || WorkshopPrice.IsFree("CarWrap", n))
        {
            Workshop?.RemoveCartforTools("CarWrap");
            carCustomization.Keep(record => record.currentWrap = n);
            return;
        }
        carCustomization.Change(worn => worn.currentWrap = n);
        Workshop?.AddCart("CarWrap");
    }

    public void DefaultCarWrap() => carCustomization.Change(worn => worn.currentWrap = Saved.currentWrap);

    /// <summary>1 for on, 0 for off. A light bar that is not bought yet is only shown.</summary>
    public void ChangedPoliceLight(int valuePL)
    {
        if (Saved.carPoliceLight < 0)
        {
            currentPoliceLight = valuePL;
            ShowLightBar();
            return;
        }
        carCustomization.Keep(record => record.carPoliceLight = valuePL);
        if (valuePL == 1) DQManager.DailyQuestSubEventInvoke(DQSub.FitPoliceLights, 1);
    }

    public void PoliceLightsBuyed()
    {
        carCustomization.Change(worn => worn.carPoliceLight = currentPoliceLight == 0 ? 0 : 1);
        Workshop?.AddCart("CarPoliceLights");
    }

    public void DefaultCakar()
    {
        lightBar = int.MinValue;
        carCustomization.Change(worn => worn.carPoliceLight = Saved.carPoliceLight);
    }

    public void PlateNameTextChanged(string name) => ChangePlate(worn => worn.carCurrentPlateName = PlateLook.Sound(name));
    public void PlateTypeChanged(int type) => ChangePlate(worn => worn.carCurrentPlateType = type);
    public void PlateMaterialChanged(string name) => ChangePlate(worn => worn.carCurrentPlate = name);

    void ChangePlate(Action<CarProperty> change)
    {
        carCustomization.Change(change);
        if (PlateLook.Of(carCustomization.Worn) == PlateLook.Of(Saved)) Workshop?.RemoveCartforTools("CarPlate");
        else Workshop?.AddCart("CarPlate");
    }

    public void DefaultPlate() => carCustomization.Change(worn => (worn.carCurrentPlate, worn.carCurrentPlateName, worn.carCurrentPlateType) =
        (Saved.carCurrentPlate, Saved.carCurrentPlateName, Saved.carCurrentPlateType));
}
