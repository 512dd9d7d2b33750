using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>Sells the cars of the garage.</summary>
public sealed class GarageStoreManager : Component
{
    public CarPurchaseAnimationController? carPurchasedAnim { get => field.Live(); set; }

    /// <summary>What the player was asked about: neither a late price nor another car in the hall changes it.</summary>
    (string Car, int Price, bool IsGold)? order;

    static Database Save => Database.Instance;
    static GarageManager Garage => GarageManager.Instance!;

    public void BuyCarButton()
    {
        if (Garage is not { IsChanging: false, carInfoUIManager: { IsForSale: true } shown }) return;
        order = (Garage.SelectedCar, (int)shown.price, shown.isGold);
        CarPurchasePanelInfo.PriceInfo((int)shown.price, shown.isGold, BuyCar, thing: CarNames.Of(Garage.SelectedCar));
    }

    /// <summary>The answer was yes.</summary>
    public void BuyCar()
    {
        if (order is not var (car, price, isGold) || Save.CarControl(car)) return;
        order = null;
        if (!CarPurchasePanelInfo.CanPay(price, isGold))
        {
            Save.GarageStoreManager = $"{(isGold ? Save.Gold : Save.Cash)}-{price}-{car}-{Garage.SelectedCar}";
            Save.Save(true);
            return;
        }
        // The bar counts down with the celebration.
        CashGoldSlider.Instance?.ChangeIsAnim(false);
        if (isGold) Save.Gold -= price;
        else Save.Cash -= price;
        Save.CurrentCar = car;
        InAppPurchaseProcess.GrantCars([car]);
        PlayerManager.SaveUserData();
        if (car == GameConfigs.LimitedCarName) CountLimitedCar();
        Count(car);
        if (carPurchasedAnim is { } celebration) celebration.CarPurchased();
        else CarBuyed();
    }

    static void Count(string car)
    {
        DQManager.DailyQuestSubEventInvoke(DQSub.BuyCar, 1);
        string? quest = CarInfoUIManager.GetCarBasicInfo(car, "Category") switch
        {
            "CLASSIC" => DQSub.BuyClassic, "SUV" => DQSub.BuySuv, "SUPERSPORT" => DQSub.BuySuperSport, _ => null,
        };
        if (quest is not null) DQManager.DailyQuestSubEventInvoke(quest, 1);
        AnalyticsManager.Instance.Log("Arac_" + car);
        AnalyticsManager.Instance.Log("ArabaAlindi", "ArabaId", car);
    }

    /// <summary>The car is the player's whether or not the server hears of it.</summary>
    static async void CountLimitedCar()
    {
        if (await API.EmitIncrementCarSaleData().OrNone() is not { Success: true }) Log.Warning("The sale of the limited car was not counted");
    }

    /// <summary>Once the celebration is over, the new car stands in the player's garage.</summary>
    public void CarBuyed()
    {
        CashGoldSlider.Instance?.ChangeIsAnim(true);
        PlatformSocialExtension.AchievementProgress(PlatformIds.FirstCar, 100, false);
        PlatformSocialExtension.IncrementProgress(PlatformIds.CarsBought, 1);
        Garage.carUIManager?.ShowCarUI(0);
        Garage.CarChanged("Car", GameConfigs.GetCarID(Save.CurrentCar));
    }

    /// <summary>For whoever gave the player cars or took some away.</summary>
    public void CarControl(bool carControl, string[] carName) => Garage.carUIManager?.Car();

    /// <summary>Counts the owned cars for the missions that ask for them.</summary>
    public static void GameMissionControlForCar()
    {
        var missions = GameMissionManager.Instance;
        string[] cars = [.. Save.Cars.Where(GameConfigs.Cars.Contains)];
        foreach (string key in (string[])[GameMissionKeyList.Buy1Car, GameMissionKeyList.Buy10Car, GameMissionKeyList.Buy20Car])
            missions.ChangeMissionCurrentValue(key, cars.Length, true);
        foreach (var kind in cars.CountBy(car => CarInfoUIManager.GetCarBasicInfo(car, "Category")))
            if (GameMissionKeyList.CarCategory.TryGetValue(kind.Key, out string? key)) missions.ChangeMissionCurrentValue(key, kind.Value, true);
        missions.SaveMission(false);
    }
}
