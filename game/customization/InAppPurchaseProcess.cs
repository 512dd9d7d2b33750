using Quarv.Engine;

namespace Quarv;

public static class InAppPurchaseProcess
{
    const int StockSpoiler = 2;

    /// Cars that come with a spoiler.
    public static IReadOnlyCollection<string> DefaultSpoilerCars { get; set; } = [];

    /// Gives each car that has no record yet the one of a new car.
    public static void AddCarCustomizationInfo(IEnumerable<string> cars)
    {
        var save = Database.Instance;
        var records = save.CarCustomizationInfos;
        foreach (var car in cars)
        {
            CarProperty record = new() { carName = car, carCurrentFuel = 1 };
            if (DefaultSpoilerCars.Contains(car)) (record.currentCarSpoiler, record.carSpoiler[^1]) = (StockSpoiler, StockSpoiler);
            records.TryAdd(car, record);
            Log.Info(car + " Bilgileri Eklendi.");
        }
        save.CarCustomizationInfos = records;
        save.Save(true);
    }

    /// Adds cars to those that the player owns, then their records: to the save a car with a record is no new one.
    public static void GrantCars(IEnumerable<string> cars)
    {
        var save = Database.Instance;
        string[] owned = save.Cars, missing = [.. cars.Except(owned)];
        if (missing.Length == 0) return;
        save.Cars = [.. owned, .. missing];
        Database.OwnedCarsChanged.Raise();
        AddCarCustomizationInfo(missing);
    }
}
