using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>What the garage tells of the shown car, and the choice of the car that the player drives.</summary>
public sealed class CarInfoUIManager : Component
{
    /// <summary>A car without a price.</summary>
    const int Unsold = 1_000_000_000;

    /// <summary>Marked as new: the last ten that came.</summary>
    public static readonly IReadOnlyList<string> newCarName = [.. GameConfigs.Cars.TakeLast(10)];

    public float price { get; private set; }
    public bool isGold { get; private set; }

    /// <summary>How many are left of a car that is sold in limited number; none while that is not known, and for all other cars.</summary>
    public int? Stock { get; private set; }

    static GarageManager Garage => GarageManager.Instance!;

    /// <summary>Whether the shown car can be bought now.</summary>
    public bool IsForSale => !Garage.carBuyed && (CarIsSpecial.Of(Garage.SelectedCar) is not { isBuyActive: false } || Stock > 0);

    /// <summary>Keys are Category, Brake, Power, Top Speed and Year.</summary>
    public static string GetCarBasicInfo(string carName, string keyName) =>
        CarConfigs.Instance?.carList.GetValueOrDefault(carName) is not { } car ? "" : keyName switch
        {
            "Category" => car.category,
            "Brake" => car.brake,
            "Power" => car.power,
            "Top Speed" => car.topSpeed,
            "Year" => car.year,
            _ => "",
        };

    /// <summary>The price of any car and its currency.</summary>
    public static (int Amount, bool IsGold) PriceOf(string car)
    {
        int index = GameConfigs.GetCarID(car);
        var (cash, gold) = (GameConfigs.CarPrices[index], GameConfigs.CarPearlPrices[index]);
        return gold != 0 ? (gold, true) : (cash == 0 ? Unsold : cash, false);
    }

    protected override void OnEnabled() => GarageManager.carSpawned += Info;
    protected override void OnDisabled() => GarageManager.carSpawned -= Info;

    void Info()
    {
        (price, isGold) = PriceOf(Garage.SelectedCar);
        Stock = null;
        if (!Garage.carBuyed && Garage.SelectedCar == GameConfigs.LimitedCarName) AskForStock();
    }

    /// <summary>An answer that comes late counts only if that car still stands there.</summary>
    async void AskForStock()
    {
        var car = Garage.currentCar;
        if (await API.EmitGetCarSaleData().OrNone() is { Success: true } reply && car.Live() is { } shown
            && shown == GarageManager.Instance?.currentCar)
            Stock = Math.Max(0, reply.car_limit_count - reply.currentSaledCount);
    }

    /// <summary>From now on the player drives the shown car, if it is his.</summary>
    public void SelectCar()
    {
        if (!Garage.carBuyed || Database.Instance.CurrentCar == Garage.SelectedCar) return;
        Database.Instance.CurrentCar = Garage.SelectedCar;
        Database.Instance.Save(true);
        PlayerManager.SaveUserData();
        Garage.CarChanged("Car", Garage.selectCarIndex);
    }
}
