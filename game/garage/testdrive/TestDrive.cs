namespace Quarv;

/// <summary>Lets the player drive a car for a minute that is not his, for a fee that rises with each time.</summary>
public sealed class TestDrive : SingletonBehaviour<TestDrive>
{
    static Database Save => Database.Instance;

    public static (int Price, bool IsGold) GetPrice(string car) => Save.TestDriveInfos.GetValueOrDefault(car) switch
    {
        <= 0 => (7500, false), 1 => (50, true), 2 => (100, true), _ => (150, true),
    };

    public void GoForTestDrive()
    {
        if (GarageManager.Instance is not { IsChanging: false, carBuyed: false, SelectedCar: var car }
            || AllCarsTestDrive.Instance is not { } ground) return;
        var (price, isGold) = GetPrice(car);
        if (CarPurchasePanelInfo.CanPay(price, isGold)) ground.InitiateTestDrive(car, () => Pay(car, price, isGold));
    }

    static bool Pay(string car, int price, bool isGold)
    {
        if (!CarPurchasePanelInfo.CanPay(price, isGold)) return false;
        if (isGold) Save.Gold -= price;
        else Save.Cash -= price;
        Save.TestDriveInfos = DBManager.ChangeDictionaryValue(Save.TestDriveInfos, car, 1);
        Save.Save(true);
        return true;
    }
}
