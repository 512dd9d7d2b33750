using Quarv.Engine;

namespace Quarv;

public static class InAppPurchaseProcess
{
    const int StockSpoiler = 2;

    /// <summary>Cars that come with a spoiler.</summary>
    public static IReadOnlyCollection<string> DefaultSpoilerCars { get; set; } = [];

    /// <summary>Gives each car that has no record yet the one of a new car.</summary>
    public static void AddCarCustomizationInfo(IEnumerable<string> cars)
    {
        var save = Database.Instance;
        var records = save.CarCustomizationInfos;
        bool changed = false;
        foreach (string car in cars)
        {
            CarProperty record = new() { carName = car, carCurrentFuel = 1 };
            if (DefaultSpoilerCars.Contains(car)) (record.currentCarSpoiler, record.carSpoiler[^1]) = (StockSpoiler, StockSpoiler);
            changed |= records.TryAdd(car, record);
            Log.Info(car + " Bilgileri Eklendi.");
        }
        if (!changed) return;
        save.CarCustomizationInfos = records;
        save.Save(true);
    }

    /// <summary>Adds cars to those that the player owns, then their records: to the save a car with a record is no new one.</summary>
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
