using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>Upgrades are paid one level at a time, beside the cart.</summary>
public sealed partial class CarCustomizationMarketManager
{
    /// <summary>So long it takes to build one in.</summary>
    public const float UpgradeSeconds = 1.9f;

    /// <summary>One was paid, and is built in now.</summary>
    public static Signal<Upgrade> upgradeLevel = new();

    /// <summary>Parts are missing for the third level.</summary>
    public Signal<Upgrade> notEnoughParticlePanel = new();

    /// <summary>While one is built in, no other can be bought.</summary>
    public bool isUpgrade { get; private set; }

    /// <summary>The level that the car has for good.</summary>
    public static int LevelOf(Upgrade upgrade) => Car is { } car ? upgrade.Level(car.currentCarProperty) : 0;

    /// <summary>Asks for the next level, so that the price that one reads is the one that one pays.</summary>
    public void UpgradeLevelConfirmPanel(Upgrade upgrade)
    {
        int next = LevelOf(upgrade) + 1;
        if (next > Upgrade.Last || isUpgrade) return;
        bool costsParts = next == Upgrade.Last;
        var asked = Car;
        if (costsParts && upgrade.Parts(Database.Instance) < Upgrade.PartsNeeded) BuyUpgrade(upgrade);
        else CarPurchasePanelInfo.PriceInfo(upgrade.PriceOf(next), false, () =>
            {
                // Another save may have brought another car, or other levels.
                if (Car == asked && LevelOf(upgrade) + 1 == next) BuyUpgrade(upgrade);
            },
            thing: $"{(Phrase)upgrade.Name}, level {next}",
            lasts: costsParts ? (Phrase)$"It takes {Upgrade.PartsNeeded} of your parts, and is this car's for good." : default);
    }

    public void BuyUpgrade(Upgrade upgrade)
    {
        var save = Database.Instance;
        int next = LevelOf(upgrade) + 1;
        if (isUpgrade || next > Upgrade.Last || Car is not { } car || buyedCarProperty.carName != car.currentCarName) return;
        bool costsParts = next == Upgrade.Last;
        if (costsParts && upgrade.Parts(save) < Upgrade.PartsNeeded)
        {
            Log.Info("Yeterli sayıda parçacık yok.");
            notEnoughParticlePanel.Raise(upgrade);
            return;
        }
        int price = upgrade.PriceOf(next);
        if (!CarPurchasePanelInfo.CanPay(price, false)) return;
        if (costsParts)
        {
            upgrade.TakeParts(save, Upgrade.PartsNeeded);
            DQManager.DailyQuestSubEventInvoke(upgrade.LastQuest, 1);
        }
        CashGoldSlider.Instance?.ChangeIsAnim(true);
        save.Cash -= price;
        DQManager.DailyQuestSubEventInvoke(DQSub.Upgrade, 1);
        if (upgrade == Upgrade.Nitro) DQManager.DailyQuestSubEventInvoke(DQSub.UpgradeNitro, 1);
        car.Keep(record => upgrade.Level(record) = next);
        save.Save(true);
        PlayerManager.SaveUserData();
        isUpgrade = true;
        AfterReal(UpgradeSeconds, EndUpgrade);
        upgradeLevel.Raise(upgrade);
    }

    void EndUpgrade() => isUpgrade = false;
}
