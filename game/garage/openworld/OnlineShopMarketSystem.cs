using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>What a market for cars in a shared city needs. The starter car is always owned.</summary>
public sealed class OnlineShopMarketSystem : Component
{
    const string Open = "isOnlineShop", Closed = "0";

    static Database Save => Database.Instance;

    public bool isOnlineShop { get; private set; }
    public CarProperty? currentCarProperty { get; private set; }

    /// <summary>Asks the server's settings whether the market is open.</summary>
    public void OnlineShopMarketControl()
    {
        if (ExternalDatabase.Instance.infosFromServer.TryGetValue(Open, out string? value)) isOnlineShop = value != Closed;
    }

    /// <summary>Puts another car where his stands, for all to see. What he owns and has chosen stays.</summary>
    public void ChangeCar(string car)
    {
        if (NetworkManager.Instance?.localCar is not null) Run(OnlineCarSelectSystem.Exchange(car));
    }

    public void CurrentCustomizationInfo() => currentCarProperty = Save.CarCustomizationInfos.GetValueOrDefault(Save.CurrentCar);

    public void DeleteCarForDatabase()
    {
        string car = Save.CurrentCar;
        if (car == Database.StarterCar) return;
        Save.Cars = [.. Save.Cars.Where(other => other != car)];
        var records = Save.CarCustomizationInfos;
        records.Remove(car);
        (Save.CarCustomizationInfos, Save.CurrentCar) = (records, Database.StarterCar);
        Save.Save(true);
        Database.OwnedCarsChanged.Raise();
        PlayerManager.SaveUserData();
    }
}
