namespace Quarv;

/// <summary>Sells the parts that upgrades of cars need.</summary>
public static class InAppParticleController
{
    public const int brakePrice = 250, gripPrice = 280, powerPrice = 300, nitroPrice = 280, allParticlePrice = 700;

    public static bool BuyBrakeParticle() => Buy(brakePrice, save => save.CarBrakeParticle++);
    public static bool BuyGripParticle() => Buy(gripPrice, save => save.CarGripParticle++);
    public static bool BuyPowerParticle() => Buy(powerPrice, save => save.CarPowerParticle++);
    public static bool BuyNitroParticle() => Buy(nitroPrice, save => save.CarNitroParticle++);

    /// <summary>One of each.</summary>
    public static bool BuyAllParticle() => Buy(allParticlePrice, save =>
    {
        save.CarBrakeParticle++;
        save.CarPowerParticle++;
        save.CarGripParticle++;
        save.CarNitroParticle++;
    });

    public static bool Buy(string id) => id switch
    {
        "break" => BuyBrakeParticle(), "grip" => BuyGripParticle(), "power" => BuyPowerParticle(), "nitro" => BuyNitroParticle(),
        "all" => BuyAllParticle(), _ => false,
    };

    static bool Buy(int price, Action<Database> give)
    {
        if (!CarPurchasePanelInfo.CanPay(price, true)) return false;
        Database.Instance.Gold -= price;
        give(Database.Instance);
        Database.Instance.Save(true);
        return true;
    }
}
