namespace Quarv;

/// <summary>The cars of the strip: ids only, in the order in which they are shown.</summary>
public sealed partial class CarUI
{
    public const string AllCars = "ALLCARS", WeeksCar = "TWC";
    const int MostFavourites = 5;

    /// <summary>Cars that the player owns and those that he does not, in the order of display.</summary>
    public IReadOnlyList<string> garageCar { get; private set; } = [];
    public IReadOnlyList<string> allCar { get; private set; } = [];

    /// <summary>Those that the strip shows now.</summary>
    public IReadOnlyList<string> shownCars { get; private set; } = [];

    /// <summary>The kind of car that the strip of all cars is narrowed to; none after a search.</summary>
    public string CategoryName { get; private set; } = AllCars;

    /// <summary>The car that this week's best player wins; empty while the server names none that there is.</summary>
    public static string leaderboardCarName =>
        ExternalDatabase.Instance.leaderboardCarName is var car && GameConfigs.Cars.Contains(car) ? car : "";

    protected override void OnCreated()
    {
        Database.OwnedCarsChanged += Car;
        Car();
    }

    protected override void OnDestroyed() => Database.OwnedCarsChanged -= Car;

    /// <summary>After the player got a car or gave one away.</summary>
    public void Car()
    {
        HashSet<string> owned = [.. Database.Instance.Cars];
        string[] favourites = [.. GameConfigs.carOrders.Where(Database.Instance.FavoriteCarsInGarage.Contains).Where(owned.Contains).Reverse()];
        garageCar = [.. favourites, .. GameConfigs.carOrders.Where(owned.Contains).Except(favourites)];
        allCar = [.. GameConfigs.carOrders.Where(car => !owned.Contains(car))];
        shownCars = carType switch
        {
            CarPlatformType.AllCar => [.. shownCars.Where(car => !owned.Contains(car))],
            CarPlatformType.TWC => shownCars,
            _ => garageCar,
        };
    }

    void ShowAll()
    {
        CategoryName = AllCars;
        shownCars = view == CarPlatformType.AllCar ? allCar : garageCar;
    }

    /// <summary>Narrows the strip of all cars to a kind and shows the first one of it.</summary>
    /// <returns>Whether there is any; if not, all stays as it is.</returns>
    public bool CarCategory(string catName)
    {
        string[] found = catName == WeeksCar ? leaderboardCarName is { Length: > 0 } prize ? [prize] : []
            : [.. allCar.Where(car => catName == AllCars || CarInfoUIManager.GetCarBasicInfo(car, "Category") == catName)];
        if (found.Length == 0) return false;
        CategoryName = catName;
        return Show(found);
    }

    /// <summary>The same for what a search has found.</summary>
    public bool CarCategoryWithFilter(IReadOnlyList<string> cars)
    {
        if (cars.Count == 0) return false;
        CategoryName = "";
        return Show(cars);
    }

    bool Show(IReadOnlyList<string> cars)
    {
        shownCars = cars;
        ShowFirst();
        return true;
    }

    /// <summary>The own views begin with the car that the player drives.</summary>
    void ShowFirst()
    {
        bool others = view == CarPlatformType.AllCar && shownCars.Count > 0;
        Garage.FirstCarSpawn(!others, others ? shownCars[0] : "");
    }

    /// <summary>How many cars of each kind there are, and how many of them are the player's.</summary>
    public IReadOnlyDictionary<string, (int Owned, int All)> CarCategoryCount() =>
        GameConfigs.carOrders.GroupBy(car => CarInfoUIManager.GetCarBasicInfo(car, "Category"))
            .ToDictionary(kind => kind.Key, kind => (kind.Count(garageCar.Contains), kind.Count()));

    /// <summary>Marks a car as a favourite, or no longer. A sixth one takes the place of the first.</summary>
    public void FavoriteCar(string car)
    {
        var favourites = Database.Instance.FavoriteCarsInGarage;
        bool added = !favourites.Remove(car);
        if (added) favourites.Add(car);
        string? dropped = favourites.Count > MostFavourites ? favourites[0] : null;
        if (dropped is not null) favourites.RemoveAt(0);
        Database.Instance.FavoriteCarsInGarage = favourites;
        Database.Instance.Save(true);
        Car();
        GarageManager.favoriteCarAction.Raise(added, car);
        if (dropped is not null) GarageManager.favoriteCarAction.Raise(false, dropped);
    }
}
