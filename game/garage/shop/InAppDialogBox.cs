namespace Quarv;

public enum PackType { Gold, Cash, Particle, CarPack }

/// <summary>One offer of the store.</summary>
/// <param name="price">As written, in gold.</param>
/// <param name="rewardPrice">As written, in cash; "0" for parts.</param>
public sealed record PackDetails(string id, string name, string price, string spriteName, string rewardPrice, PackType type)
{
    public int Gold => int.Parse(price.Replace(".", ""));
}

/// <summary>What the store sells for gold: cash, and the parts that the last step of each upgrade needs.</summary>
public static class InAppDialogBox
{
    public static readonly IReadOnlyList<PackDetails> packs =
    [
        new("cash1", "Cash Package", "1.000", "Inappcash1", "150.000", PackType.Cash),
        new("cash2", "Cash Package", "2.250", "Inappcash3", "375.000", PackType.Cash),
        new("cash3", "Cash Package", "3.500", "Inappcash4", "650.000", PackType.Cash),
        new("cash4", "Cash Package", "5.500", "Inappcash5", "1.000.000", PackType.Cash),
        new("break", "Brake Particle", "250", "fren", "0", PackType.Particle),
        new("grip", "Grip Particle", "280", "teker", "0", PackType.Particle),
        new("power", "Power Particle", "300", "piston", "0", PackType.Particle),
        new("nitro", "Nitro Particle", "280", "teknos", "0", PackType.Particle),
        new("all", "ALL in One Particle", "700", "4lu5", "0", PackType.Particle),
    ];

    /// <returns>Whether the player had the gold; if not, he reads what is missing.</returns>
    public static bool Buy(string id) => packs.FirstOrDefault(pack => pack.id == id) switch
    {
        { type: PackType.Cash } => IAPCashProccess.CashPack(id),
        { } => InAppParticleController.Buy(id),
        _ => false,
    };
}
