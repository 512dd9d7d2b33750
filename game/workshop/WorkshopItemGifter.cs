using Quarv.Engine;

namespace Quarv;

/// <summary>Workshop items that were given to the player. They cost nothing and stay his.</summary>
public static class WorkshopItemGifter
{
    static readonly Dictionary<string, WorkshopItemType> StringWorkshopItemType = new()
    {
        ["CarHorn"] = WorkshopItemType.Horn, ["CarJant"] = WorkshopItemType.Jant, ["CarSpoiler"] = WorkshopItemType.Spoiler,
        ["CarRoof"] = WorkshopItemType.Roof, ["CarRing"] = WorkshopItemType.Ring, ["CarPoliceLights"] = WorkshopItemType.Siren,
        ["CarRearSuspension"] = WorkshopItemType.CarSuspension, ["CarFrontSuspension"] = WorkshopItemType.CarSuspension,
        ["CarCamber"] = WorkshopItemType.Camber, ["CarJantColor"] = WorkshopItemType.JantColor, ["CarWindowColor"] = WorkshopItemType.WindowColor,
        ["CarNeon"] = WorkshopItemType.Neon, ["CarJantSize"] = WorkshopItemType.JantSize, ["CarCaliberColor"] = WorkshopItemType.CaliperColor,
        ["CarBodyColor"] = WorkshopItemType.CarColor, ["CarLightColor"] = WorkshopItemType.LightColor, ["CarDecal"] = WorkshopItemType.Decal,
        ["CarWrap"] = WorkshopItemType.Wrap, ["CarBodyKit"] = WorkshopItemType.CarBodyKit,
    };

    static readonly Dictionary<ToolTypes, WorkshopItemType> ToolWorkshopItemType = new()
    {
        [ToolTypes.Horn] = WorkshopItemType.Horn, [ToolTypes.Jant] = WorkshopItemType.Jant, [ToolTypes.Roof] = WorkshopItemType.Roof,
        [ToolTypes.Ring] = WorkshopItemType.Ring, [ToolTypes.Spoiler] = WorkshopItemType.Spoiler, [ToolTypes.Exhaust] = WorkshopItemType.Exhaust,
        [ToolTypes.BodyKit] = WorkshopItemType.CarBodyKit, [ToolTypes.Wrap] = WorkshopItemType.Wrap,
    };

    /// <param name="specificName">The number of a part, the car of a body kit, or the key of a decal.</param>
    public static void GiftItem(WorkshopItemType workshopItemType, string specificName)
    {
        var gifts = Database.Instance.WorkshopGiftedItems;
        if (!gifts.TryGetValue(workshopItemType, out var given)) gifts[workshopItemType] = given = [];
        if (given.Contains(specificName)) return;
        if (given.Count > 0) Log.Info($"Adding giftWorkshopItem: {specificName} with type of {workshopItemType}");
        given.Add(specificName);
        Database.Instance.WorkshopGiftedItems = gifts;
    }

    public static bool CheckIfExists(WorkshopItemType workshopItemType, string specificName) =>
        Database.Instance.WasGiven(workshopItemType, specificName);

    public static bool CheckIfExistsCart(string cartType, string specificName) =>
        StringWorkshopItemType.TryGetValue(cartType, out var kind) && CheckIfExists(kind, specificName);

    public static bool CheckIfExistsJantButton(ToolTypes toolType, string specificName) =>
        ToolWorkshopItemType.TryGetValue(toolType, out var kind) && CheckIfExists(kind, specificName);
}
