namespace Quarv;

/// <summary>Counts how often each car is taken out.</summary>
public static class mostUsedCar
{
    public static void mostUsedCarCounterIncrement()
    {
        string car = Database.Instance.CurrentCar;
        if (GameConfigs.GetCarID(car) < 0) return;
        var counts = Database.Instance.MostUsedCar;
        DBManager.ChangeDictionaryValue(counts, car, 1);
        Database.Instance.MostUsedCar = counts;
    }
}
