using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// Makes shapes and pictures of all cars beside the menu, until the cache holds them. The one that the player drives comes first, then those that
/// come while he drives, and his others.
/// </summary>
public static class CarWorks
{
    /// <summary>Milliseconds.</summary>
    const int Patience = 1000;

    /// <summary>The arena is in no list of cities.</summary>
    static bool IsOnRoad => Scenes.Active.Name == Constants.OBR || Array.Exists(MapCatalogue.Scenes, map => map.Name == Scenes.Active.Name);

    public static void Begin()
    {
        // A car that nobody has made yet would halt whoever drives for a second or two when it comes.
        RoomSession.Expects = car => _ = MenuHalls.Make(car);
        string[] order = [.. new[] { Database.Instance.CurrentCar }.Concat(DrivenCars.Models).Concat(Database.Instance.Cars).Concat(GameConfigs.carOrders).Distinct()
            .Where(GameConfigs.Cars.Contains)];
        kq_SceneLoader.Needed = Task.Run(() => { CarForms.Get(order[0]); });
        Beside.Begin("Cars", () =>
        {
            Kept.Tidy(Catalogue.Cache);
            foreach (string car in order)
            {
                // Each leaves hundreds of megabytes of garbage, and whoever drives feels how that is swept up.
                while (IsOnRoad) Thread.Sleep(Patience);
                // Its picture is kept as long as somebody plays, its shape only while such a car comes once a week.
                if (DrivenCars.Models.Contains(car)) CarForms.Get(car);
                CarPortrait.Prepare(CarList.Find(car));
            }
        });
    }
}
