using Quarv.Engine;

namespace Quarv;

/// <summary>Sells winter tyres, and puts them on and off. They belong to one car and last for one winter.</summary>
public static class WinterTireGarageManager
{
    public const int Price = 10_000;

    public static int activeWinterYear => Season.WinterYear;

    public static bool AreBought(CarProperty? car) => car?.winterTireYear == activeWinterYear;
    public static bool AreFitted(CarProperty? car) => AreBought(car) && car!.winterTireEquipped;

    /// <summary>Whether a car drives on snow almost as on a dry road; one of them was made for it.</summary>
    public static bool HoldsOnSnow(CarProperty? car) => AreFitted(car) || car?.carName == FindCarMenuController.Car;

    public static bool HasWinterTiresEquippedThisYear(string carId) => AreFitted(Database.Instance.CarCustomizationInfos.GetValueOrDefault(carId));

    /// <summary>Asks first. Whatever is shown when the answer comes, the tyres are for this car.</summary>
    public static void BuyTire(string carId) => CarPurchasePanelInfo.PriceInfo(Price, false, () => OnBuyClicked(carId),
        thing: $"{(Phrase)"winter tyres"} {activeWinterYear}/{(activeWinterYear + 1) % 100:00}",
        lasts: LevelLoader.SnowOn ? "They last for one winter." : "They last for one winter, and snow is off in your options.");

    static void OnBuyClicked(string carId)
    {
        var save = Database.Instance;
        var records = save.CarCustomizationInfos;
        if (!records.TryGetValue(carId, out var car) || AreBought(car) || !CarPurchasePanelInfo.CanPay(Price, false)) return;
        save.Cash -= Price;
        car.winterTireYear = activeWinterYear;
        Fit(carId, true, records);
    }

    /// <summary>Tyres of this winter go on or off; older ones are worn out.</summary>
    public static void OnEquipToggleChanged(string carId, bool isOn)
    {
        var records = Database.Instance.CarCustomizationInfos;
        if (!records.TryGetValue(carId, out var car) || !AreBought(car) || car.winterTireEquipped == isOn) return;
        Fit(carId, isOn, records);
    }

    static void Fit(string carId, bool isOn, Dictionary<string, CarProperty> records)
    {
        records[carId].winterTireEquipped = isOn;
        Database.Instance.CarCustomizationInfos = records;
        Database.Instance.Save(true);
        if (GarageManager.Instance?.currentCar?.Get<CarCustomization>() is not { } shown || shown.currentCarName != carId) return;
        shown.CarSpawned();
        // What the workshop tries on stays on.
        shown.Change(worn => (worn.winterTireYear, worn.winterTireEquipped) = (activeWinterYear, isOn));
    }
}
