using System.Globalization;
using Quarv.Engine;

namespace Quarv;

/// <summary>Finds cars that the player does not have by kind, price, speed and year.</summary>
public sealed class AllCarsFilterSystem : Component
{
    const string Pass = "Vantorpass";

    /// <summary>The kinds to choose from. The one after the last are the cars of the season pass.</summary>
    public static readonly IReadOnlyList<string> carCategoryWithIndex =
        [CarUI.AllCars, "HATCHBACK", "SEDAN", "SPORT", "SUV", "LUXURY", "CLASSIC", "SUPERSPORT", "SERVICE", "CARRIER"];

    public AllCarsFilterState currentState { get; private set; } = new();

    /// <summary>Only the cars of the pass, whatever else is set.</summary>
    public bool isPass => currentState.categoryName == Pass;

    static CarUI? Views => GarageManager.Instance?.carUIManager;

    public void CarCategory(int index) =>
        currentState.categoryName = index == carCategoryWithIndex.Count ? Pass : carCategoryWithIndex.ElementAtOrDefault(index) ?? CarUI.AllCars;

    /// <returns>Whether there is any; if not, the list stays as it is.</returns>
    public bool SearchWithFilter() => Views is { } views
        && views.CarCategoryWithFilter([.. views.allCar.Where(car => isPass ? GameConfigs.CheckVxPass(car) : CarFilterControl(car))]);

    public bool CarFilterControl(string carName)
    {
        var state = currentState;
        var (price, isGold) = CarInfoUIManager.PriceOf(carName);
        return (state.categoryName == CarUI.AllCars || state.categoryName == CarInfoUIManager.GetCarBasicInfo(carName, "Category"))
            && (!state.isPurchasable || IsSold(carName) && price <= (isGold ? Database.Instance.Gold : Database.Instance.Cash))
            && (state.isGold == state.isCash || state.isGold == isGold)
            && Number(carName, "Top Speed") >= (int)state.minSpeed && Number(carName, "Year") >= state.year
            && (!state.isNewCar || CarInfoUIManager.newCarName.Contains(carName));
    }

    /// <summary>Prizes have a price that nobody can pay.</summary>
    static bool IsSold(string car) => GarageManager.Instance?.carInfoUIManager?.IsSold(car) != false;

    public void RemoveFilter(bool isCarCategoryUpdate)
    {
        currentState = new();
        if (isCarCategoryUpdate) Views?.CarCategory(CarUI.AllCars);
    }

    static float Number(string car, string fact) =>
        float.TryParse(CarInfoUIManager.GetCarBasicInfo(car, fact).Split(' ')[0], CultureInfo.InvariantCulture, out float number) ? number : 0;
}
