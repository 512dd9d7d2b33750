using Quarv.Managers;

namespace Quarv;

/// <summary>The snowmobile belongs to whoever has found all snowmen.</summary>
public static class FindCarMenuController
{
    public const string Car = "snowmobile";

    /// <summary>Snowmen found.</summary>
    public static int Sci => Database.Instance.FindCarReward2.Distinct().Count();

    public static bool MayTake => Sci >= FindCarController.Count && !Database.Instance.CarControl(Car);

    public static void TakeFindCar()
    {
        if (!MayTake) return;
        Database.Instance.CurrentCar = Car;
        InAppPurchaseProcess.GrantCars([Car]);
        AnalyticsManager.Instance.Log("Arac_" + Car);
        AnalyticsManager.Instance.Log("ArabaAlindi", "ArabaId", Car);
        PlayerManager.SaveUserData();
        var store = GarageManager.Instance?.garageStoreManager;
        if (store?.carPurchasedAnim is { } celebration) celebration.CarPurchased();
        else store?.CarBuyed();
    }
}
