namespace Quarv;

/// <summary>Counts how often each car is taken out.</summary>
public static class mostUsedCar
{
    public static void mostUsedCarCounterIncrement()
    {
        var counts = Database.Instance.MostUsedCar;
        string car = Database.Instance.CurrentCar;
        counts[car] = counts.GetValueOrDefault(car) + 1;
        Database.Instance.MostUsedCar = counts;
    }
}
