using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

public sealed partial class CarCustomizationMarketManager
{
    public void PurchaseConfirmPanel() => CarPurchasePanelInfo.PriceInfo(priceGold, priceCash, Purchase, thing: "what is in your cart");

    /// <summary>Pays for all that is in the cart; the car keeps what it wears.</summary>
    public void Purchase()
    {
        var worn = buyedCarProperty;
        if (rows.Count == 0 || worn.carName is not { } car || car != Car?.currentCarName) return;
        if (!CarPurchasePanelInfo.CanPay(priceGold, priceCash))
        {
            Log.Info("Yeterli Para Yok.");
            return;
        }
        worn.carCurrentSticker = worn.carCurrentSticker?.Where(decal => !string.IsNullOrEmpty(decal?.decalName)).ToArray();
        if (worn.carCurrentSticker is { Length: > 0 } decals) DQManager.DailyQuestSubEventInvoke(DQSub.WearDecals, decals.Length);
        var save = Database.Instance;
        save.Gold -= priceGold;
        save.Cash -= priceCash;
        var records = save.CarCustomizationInfos;
        var saved = records.GetValueOrDefault(car) ?? new();
        if (worn.currentCarJant != saved.currentCarJant) DQManager.DailyQuestSubEventInvoke(DQSub.ChangeRims, 1);
        // Trailers have a shop of their own: one that is only tried is not paid for here.
        (worn.currentTruckTrailer, worn.trucktrailer) = (saved.currentTruckTrailer, saved.trucktrailer);
        records[car] = RecordCheck.Sound(worn);
        save.CarCustomizationInfos = records;
        UpdateGameMission(rows);
        save.Save(true);
        PlayerManager.SaveUserData();
        rows.Clear();
        carCustomizationBuyedEvent.Raise();
        GarageManager.Instance?.CarChanged("Material", worn.matIndex);
        Returned();
    }

    /// <summary>Whoever leaves without paying keeps what costs nothing. Tells whether something went back.</summary>
    public bool LeaveUnpaid()
    {
        CartInfo[] unpaid = [.. rows.Where(row => row.cartPrice > 0)];
        foreach (var row in unpaid)
        {
            if (row.isDecal) RemoveCartForDecal(row.key, row);
            else RemoveCart(row.key, row);
        }
        Purchase();
        return unpaid.Length > 0;
    }

    static void UpdateGameMission(IEnumerable<CartInfo> bought)
    {
        foreach (var row in bought)
        {
            if (row.key == "CarBodyColor") Painted();
            if (row.key == "CarPoliceLights") PlatformSocialExtension.AchievementProgress(PlatformIds.PoliceLights, 100, false);
            if (quests.TryGetValue(row.key, out string? quest)) DQManager.DailyQuestSubEventInvoke(quest, 1);
        }
    }

    static readonly Dictionary<string, string> quests = new()
    {
        ["CarBodyColor"] = DQSub.Paint, ["CarSpoiler"] = DQSub.FitSpoiler, ["CarPoliceLights"] = DQSub.FitPoliceLights, ["CarNeon"] = DQSub.FitNeon,
    };

    static void Painted()
    {
        var (save, missions) = (Database.Instance, GameMissionManager.Instance);
        missions.ChangeMissionCurrentValue(GameMissionKeyList.Paint1Car, 1, false);
        if (!save.PurchasedCarColors.Contains(save.CurrentCar))
        {
            missions.ChangeMissionCurrentValue(GameMissionKeyList.PaintDifferent5Car, 1, false);
            save.PurchasedCarColors = [.. save.PurchasedCarColors, save.CurrentCar];
        }
    }
}
