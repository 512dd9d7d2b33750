namespace Quarv.Content;

/// <summary>
/// Makes shapes and pictures of all cars beside the game, until the cache holds them. The one that the player drives comes first, then his others.
/// </summary>
public static class CarWorks
{
    public static void Begin()
    {
        string[] order = [.. new[] { Database.Instance.CurrentCar }.Concat(Database.Instance.Cars).Concat(GameConfigs.carOrders).Distinct()
            .Where(GameConfigs.Cars.Contains)];
        Beside.Begin("Cars", () =>
        {
            Kept.Tidy(Catalogue.Cache);
            foreach (string car in order) CarPortrait.Prepare(CarList.Find(car));
        });
    }
}
