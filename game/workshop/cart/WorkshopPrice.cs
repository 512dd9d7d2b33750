namespace Quarv;

/// <summary>What the workshop asks for a thing today, on its tile and in the cart alike. What was won or given costs nothing.</summary>
public static class WorkshopPrice
{
    /// <param name="Free">Costs nobody anything.</param>
    /// <param name="Prize">What the lottery calls them, before their number.</param>
    sealed record Range(IReadOnlyList<PartPrice> Prices, int Free = -1, string? Prize = null);

    static readonly Dictionary<string, Range> ranges = new()
    {
        ["CarJant"] = new(CarCustomizationInfos.CarCustomizationsJantPrice, 4),
        ["CarRing"] = new(CarCustomizationInfos.CarCustomizationsRingPrice, 3, "JantRing_"),
        ["CarHorn"] = new(CarCustomizationInfos.CarCustomizationsHornPrice, 11, "Horn_"),
        ["CarSpoiler"] = new(CarCustomizationInfos.CarCustomizationsSpoilerPrice, 1),
        ["CarRoof"] = new(CarCustomizationInfos.CarCustomizationsRoofPrice),
        ["CarExhaust"] = new(CarCustomizationInfos.CarCustomizationsExhaustPrice),
        ["CarWrap"] = new(CarCustomizationInfos.CarCustomizationsWrapPrice, 21, "Wrap_"),
    };

    /// <param name="cartKey">What the cart calls parts of this kind.</param>
    /// <returns>None where there is no such part.</returns>
    public static PartPrice? Of(string cartKey, int part)
    {
        if (!ranges.TryGetValue(cartKey, out var range) || part < 0 || part >= range.Prices.Count) return null;
        bool costsNothing = part == range.Free || WorkshopItemGifter.CheckIfExistsCart(cartKey, $"{part}")
            || PrizeOf(cartKey, part) is { } prize && LotteryController.IsItemEarnedFromLottery(prize);
        return range.Prices[part] with { Price = costsNothing ? 0 : range.Prices[part].Price };
    }

    /// <summary>It needs no cart: once on the car, it stays.</summary>
    public static bool IsFree(string cartKey, int part) => Of(cartKey, part) is { Price: 0 };

    /// <summary>What the lottery calls such a part; none where it gives no parts of this kind.</summary>
    public static string? PrizeOf(string cartKey, int part) => ranges.GetValueOrDefault(cartKey)?.Prize is { } prize ? prize + part : null;

    public static PartPrice Of(DecalPriceInfo design) => new(LotteryController.IsItemEarnedFromLottery(design.decalName)
        || WorkshopItemGifter.CheckIfExists(WorkshopItemType.Decal, design.decalName) ? 0 : design.decalPrice, design.isGold);
}
