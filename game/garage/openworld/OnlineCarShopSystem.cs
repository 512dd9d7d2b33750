using System.Globalization;
using Quarv.Managers;

namespace Quarv;

/// <summary>Why the dealer does not take a car.</summary>
public enum SaleObstacle { None, Closed, NotOwned, StarterCar, EventCar, PackageCar, NotForSale }

/// <param name="carBuyPrice">What the car costs new.</param>
public readonly record struct OnlineCarShopCarInfo(string carName, int carBuyPrice, int carSellPrice, bool isGold);

/// <summary>Buys cars back in a shared city.</summary>
public sealed class OnlineCarShopSystem : SingletonBehaviour<OnlineCarShopSystem>
{
    const int SalesKept = 5, LastLevel = 3;

    /// <summary>One sale at a time.</summary>
    public bool isBusy { get; private set; }

    static Database Save => Database.Instance;

    public static SaleObstacle ObstacleOf(string carName) =>
        !ExternalDatabase.Instance.IsCarShopActive ? SaleObstacle.Closed
        : !Save.Cars.Contains(carName) || GameConfigs.GetCarID(carName) < 0 ? SaleObstacle.NotOwned
        : carName == Database.StarterCar ? SaleObstacle.StarterCar
        : GameConfigs.SellHWcars.Contains(carName) || GameConfigs.SellLcars.Contains(carName) ? SaleObstacle.EventCar
        : GameConfigs.InAppPackCars.Contains(carName) ? SaleObstacle.PackageCar
        : GameConfigs.NotSellCars.Contains(carName) || ExternalDatabase.Instance.NotSaleCars.Contains(carName) ? SaleObstacle.NotForSale
        : SaleObstacle.None;

    /// <summary>A quarter of the price, a third if one of the car's upgrades is complete.</summary>
    public static OnlineCarShopCarInfo GetCarInfo(string carName)
    {
        int index = GameConfigs.GetCarID(carName), gold = GameConfigs.CarPearlPrices[index], price = gold != 0 ? gold : GameConfigs.CarPrices[index];
        bool complete = Save.CarCustomizationInfos.GetValueOrDefault(carName) is { } record
            && (record.carCurrentPowerLvl == LastLevel || record.carCurrentBrakeLvl == LastLevel || record.carCurrentGripLvl == LastLevel
                || record.carCurrentNitroLvl == LastLevel);
        return new(carName, price, price / (complete ? 3 : 4), gold != 0);
    }

    /// <returns>Whether the car was sold.</returns>
    public async Task<bool> SellCar(string carName)
    {
        if (isBusy || ObstacleOf(carName) != SaleObstacle.None) return false;
        isBusy = true;
        try
        {
            if (await API.EmitCarSalePoint(new CarSalePointRequest(carName)).OrNone() is not { Success: true }) return false;
            // Much may have happened while the server thought about it.
            if (ObstacleOf(carName) != SaleObstacle.None) return false;
            Sell(carName);
            return true;
        }
        finally { isBusy = false; }
    }

    public void Sell(string carName)
    {
        var offer = GetCarInfo(carName);
        bool driven = Save.CurrentCar == carName;
        if (offer.isGold) Save.Gold += offer.carSellPrice;
        else Save.Cash += offer.carSellPrice;
        Save.Cars = [.. Save.Cars.Where(car => car != carName)];
        var records = Save.CarCustomizationInfos;
        records.Remove(carName);
        Save.CarCustomizationInfos = records;
        Save.FavoriteCarsInGarage = [.. Save.FavoriteCarsInGarage.Where(car => car != carName)];
        if (driven) Save.CurrentCar = Database.StarterCar;
        Remember(offer);
        Save.Save(true);
        Database.OwnedCarsChanged.Raise();
        PlayerManager.SaveUserData();
        if (driven) Run(OnlineCarSelectSystem.Exchange(Database.StarterCar));
    }

    static void Remember(OnlineCarShopCarInfo offer)
    {
        var history = Save.CarSaleHistory;
        if (!history.TryGetValue(offer.carName, out var sales)) history[offer.carName] = sales = [];
        sales.Add(new() { carName = offer.carName, saleDate = SafeDateTime.UtcNow.ToString(CultureInfo.InvariantCulture),
            carBuyPrice = offer.carBuyPrice, carSellPrice = offer.carSellPrice });
        if (sales.Count > SalesKept) sales.RemoveAt(0);
        Save.CarSaleHistory = history;
    }
}
