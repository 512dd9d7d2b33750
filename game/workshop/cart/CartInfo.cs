namespace Quarv;

/// <summary>One row of the cart: a change that is on the car, and not paid yet.</summary>
/// <param name="specificName">Which one of many: the number of a part, the key of a decal, or the car of a body kit.</param>
/// <param name="decalCount">The place of a decal in the car's list.</param>
public sealed record CartInfo(string key, string cartName, int cartPrice, bool isGold, string specificName = "", int decalCount = -1)
{
    public const string Decal = "CarDecal";

    public bool isDecal => key == Decal;

    /// <summary>It was given to the player, so it costs nothing.</summary>
    public bool freeThroughWorkshopItemGifter { get; private init; }

    public static CartInfo Of(string key, CustomizationInfos info, int decalCount = -1)
    {
        bool given = WorkshopItemGifter.CheckIfExistsCart(key, info.specificName);
        return new(key, info.PartName, given ? 0 : info.Price, info.IsGold, info.specificName, decalCount) { freeThroughWorkshopItemGifter = given };
    }
}
