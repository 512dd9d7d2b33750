using Quarv.Engine;

namespace Quarv;

/// <summary>Lets the player choose one of his cars for the next ranked race. Until he takes it, it is only shown.</summary>
public sealed class RankedMatchCarSelect : Component
{
    static GarageManager? Garage => GarageManager.Instance;

    /// <summary>His favourites first. A car that was bought a moment ago is there, too.</summary>
    public static IReadOnlyList<string> Cars => [.. Database.Instance.Cars.Where(GameConfigs.Cars.Contains).OrderByDescending(Database.Instance.FavoriteCarsInGarage.Contains)];

    public static void CarSelectButton(string carName)
    {
        if (Garage is { IsChanging: false } garage && garage.SelectedCar != carName) garage.ShowCar(carName);
    }

    public static void SelectCar()
    {
        if (Garage is not { IsChanging: false } garage || !Database.Instance.CarControl(garage.SelectedCar)) return;
        Database.Instance.CurrentCar = garage.SelectedCar;
        Database.Instance.Save(true);
        GarageManager.carChanged.Raise();
    }

    /// <summary>What was only looked at goes back.</summary>
    protected override void OnDisabled()
    {
        if (Garage is { } garage && garage.SelectedCar != Database.Instance.CurrentCar) garage.FirstCarSpawn(true, "");
    }
}
