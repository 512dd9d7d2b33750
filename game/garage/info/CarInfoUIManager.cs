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

    /// <summary>How many are left of the car that is sold in limited number; none while that is not known.</summary>
    int? left;

    /// <summary>The same while that car is shown and not his; none for all other cars.</summary>
    public int? Stock => !Garage.carBuyed && Garage.SelectedCar == GameConfigs.LimitedCarName ? left : null;

    static GarageManager Garage => GarageManager.Instance!;

    /// <summary>Whether the shown car can be bought now.</summary>
    public bool IsForSale => !Garage.carBuyed && IsSold(Garage.SelectedCar);

    /// <summary>Whether whoever hasn't a car can buy it now.</summary>
    public bool IsSold(string car) => CarIsSpecial.Of(car) is not { isBuyActive: false } || car == GameConfigs.LimitedCarName && left > 0;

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
        // Its card has a price, too, as soon as the server is there.
        if (!Database.Instance.CarControl(GameConfigs.LimitedCarName) && (left is null || Garage.SelectedCar == GameConfigs.LimitedCarName)) AskForStock();
    }

    async void AskForStock() => left = await API.EmitGetCarSaleData().OrNone() is { Success: true } reply
        ? Math.Max(0, reply.car_limit_count - reply.currentSaledCount) : null;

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
