using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>
/// Sells what is changed on the car in the workshop. The car always wears the record that is not paid yet: a purchase saves it,
/// and whatever leaves the cart unpaid goes back to what is saved.
/// </summary>
public sealed partial class CarCustomizationMarketManager : SingletonBehaviour<CarCustomizationMarketManager>
{
    const int NotForSale = 999999;

    /// <summary>Another one of these takes the place of the one in the cart.</summary>
    public static readonly IReadOnlyList<string> CartTypes =
        ["CarHorn", "CarJant", "CarSpoiler", "CarRoof", "CarTrailer", "CarWrap", "CarRing", "CarExhaust"];

    readonly List<CartInfo> rows = [];

    /// <summary>The car's record with all that is not paid yet. It names the car that it belongs to.</summary>
    public CarProperty buyedCarProperty = new();

    /// <summary>Whose finish is being chosen.</summary>
    public SpesificationsType SpesType;

    /// <summary>After the cart was paid.</summary>
    public Signal carCustomizationBuyedEvent = new();

    /// <summary>In the order in which they were added.</summary>
    public IReadOnlyList<CartInfo> cartInfos => rows;

    public int priceCash { get; private set; }
    public int priceGold { get; private set; }

    /// <summary>Counts all that happened to the cart.</summary>
    public int Changes { get; private set; }

    /// <summary>Counts what took the car back to something saved, so that panels can show it anew.</summary>
    public int Returns { get; private set; }

    public CarCustomizationRemove customizationRemove { get; } = new();

    /// <summary>The one in the hall.</summary>
    public static CarCustomization? Car => (GarageManager.Instance?.currentCar ?? ThisPlayer.Car?.Object)?.Get<CarCustomization>();

    protected override void OnCreated()
    {
        base.OnCreated();
        GarageManager.carSpawned += LoadCarProperties;
        PlayerManager.OnUserServerDataReceived += TakeOtherSave;
    }

    protected override void OnDestroyed()
    {
        GarageManager.carSpawned -= LoadCarProperties;
        PlayerManager.OnUserServerDataReceived -= TakeOtherSave;
        base.OnDestroyed();
    }

    void TakeOtherSave(bool isOther)
    {
        if (!isOther) return;
        LoadCarProperties();
        Car?.CarSpawned();
    }

    /// <summary>Begins with another car: nothing of the one before can be bought any more.</summary>
    public void LoadCarProperties()
    {
        rows.Clear();
        string car = Car?.currentCarName ?? "";
        buyedCarProperty = Database.Instance.CarCustomizationInfos.TryGetValue(car, out var saved) ? RecordCheck.Sound(saved) : new();
        buyedCarProperty.carName = saved is null ? null : car;
        Returned();
    }

    /// <summary>What a change costs. Of numbered parts it is the one that the car wears.</summary>
    public CustomizationInfos FindCartInfoByName(string key)
    {
        if (!CarCustomizationInfos.CarCustomizationInfo.TryGetValue(key, out var info)) return new(key, NotForSale, false);
        var worn = buyedCarProperty;
        return key switch
        {
            "CarJant" => Numbered(worn.currentCarJant),
            "CarRing" => Numbered(worn.currentCarRing),
            "CarHorn" => Numbered(worn.currentCarHorn),
            "CarSpoiler" => Numbered(worn.currentCarSpoiler),
            "CarRoof" => Numbered(worn.currentCarRoof),
            "CarExhaust" => Numbered(worn.currentExhaust),
            "CarWrap" => Numbered(worn.currentWrap),
            "CarBodyKit" => info with { specificName = worn.carName ?? "" },
            "CarBodyColor" => new(key, 0, info.IsGold),
            _ => info,
        };

        CustomizationInfos Numbered(int part) => WorkshopPrice.Of(key, part) is { } price
            ? new(key, price.Price, price.IsGold, $"{part}") : new(key, NotForSale, false);
    }

    /// <summary>The car wears the change already.</summary>
    public void AddCart(string key)
    {
        int row = rows.FindIndex(row => row.key == key);
        if (row >= 0 && !CartTypes.Contains(key)) return;
        var info = CartInfo.Of(key, FindCartInfoByName(key));
        if (row < 0) rows.Add(info);
        else rows[row] = info;
        UpdatePrice();
    }

    public void AddCartForDecal(string key, int price, bool isGold, int decalCount, string decalName)
    {
        rows.Add(CartInfo.Of(key, FindCartInfoByName(key) with { Price = price, IsGold = isGold, specificName = decalName }, decalCount));
        UpdatePrice();
    }

    /// <summary>Takes a change off the car again.</summary>
    public void RemoveCart(string key, CartInfo info)
    {
        if (!rows.Remove(info)) return;
        customizationRemove.RemovePart(key, info);
        Returned();
    }

    public void RemoveCartForDecal(string key, CartInfo info)
    {
        if (!rows.Remove(info)) return;
        customizationRemove.RemovePartForDecal(key, info);
        Returned();
    }

    /// <summary>The car keeps what it wears: that is paid for.</summary>
    public void RemoveCartforTools(string key)
    {
        if (FindCartByName(key) is { } row && rows.Remove(row)) UpdatePrice();
    }

    /// <summary>Leaves everything that is not paid.</summary>
    public void RemovePartAll()
    {
        bool changed = rows.Count > 0;
        LoadCarProperties();
        if (Car?.Object.Get<CarCustomizationTools>() is { } parts) parts.DefaultCakar();
        if (changed) Log.Info("What was not paid went back");
    }

    public bool FindCart(string key) => FindCartByName(key) is not null;
    public CartInfo? FindCartByName(string key) => rows.Find(row => row.key == key);

    void Returned()
    {
        UpdatePrice();
        Returns++;
    }

    public void UpdatePrice()
    {
        Changes++;
        priceGold = rows.Where(row => row.isGold).Sum(row => row.cartPrice);
        priceCash = rows.Where(row => !row.isGold).Sum(row => row.cartPrice);
    }
}

public enum SpesificationsType { Body, Jant, Spoiler, Exhaust }
