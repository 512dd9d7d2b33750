/*
 * Holds the workshop's prices in two forms. Parts and upgrades that are named by a string find
 * their cart name, price and currency in a dictionary, while numbered parts find theirs by
 * position in a list. Each list is written as one short text, which Prices splits and parses when
 * the class is first initialised, so a malformed entry fails there and not at the purchase.
 * RecordCheck repeats the last valid number of most of these lists as a plain constant, so a list
 * and its limit must change together.
 */
using System.Globalization;

namespace Quarv;

/// <summary>What a part costs, and under which name it stands in the cart.</summary>
public sealed record CustomizationInfos(string PartName, int Price, bool IsGold, string specificName = "");

/// <summary>What one of several numbered parts costs.</summary>
public readonly record struct PartPrice(int Price, bool IsGold);

/// <summary>The prices of the workshop. The third level of an upgrade costs parts instead of money.</summary>
public static class CarCustomizationInfos
{
    /// <summary>
    /// The key identifies an entry, not PartName: all three power levels are called Power in the
    /// cart. Keys are case-sensitive, and an unknown one throws with the indexer. A key written
    /// twice here would not fail; the later entry would silently replace the earlier. Level 3
    /// entries carry price 0, so 0 does not mean that the entry is missing.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, CustomizationInfos> CarCustomizationInfo = new Dictionary<string, CustomizationInfos>
    {
        ["CarFrontSuspension"] = new("HEIGHT – FRONT", 200, true),
        ["CarRearSuspension"] = new("HEIGHT – REAR", 200, true),
        ["CarCamber"] = new("CAMBER", 200, true),
        ["CarSpacerFront"] = new("SPACER - F", 15000, false),
        ["CarSpacerRear"] = new("SPACER - R", 15000, false),
        ["CarPowerLevel1"] = new("Power", 30000, false),
        ["CarPowerLevel2"] = new("Power", 100000, false),
        ["CarPowerLevel3"] = new("Power", 0, false),
        ["CarBrakeLevel1"] = new("Brake", 20000, false),
        ["CarBrakeLevel2"] = new("Brake", 50000, false),
        ["CarBrakeLevel3"] = new("Brake", 0, false),
        ["CarGripLevel1"] = new("Grip", 25000, false),
        ["CarGripLevel2"] = new("Grip", 70000, false),
        ["CarGripLevel3"] = new("Grip", 0, false),
        ["CarNitroLevel1"] = new("Nitro", 45000, false),
        ["CarNitroLevel2"] = new("Nitro", 130000, false),
        ["CarNitroLevel3"] = new("Nitro", 0, false),
        ["CarBodyColor"] = new("COLOR", 5000, false),
        ["CarLightColor"] = new("LCOLOR", 5000, false),
        ["CarCaliberColor"] = new("CCOLOR", 5000, false),
        ["CarJantColor"] = new("JCOLOR", 5000, false),
        ["CarRingColor"] = new("RCOLOR", 5000, false),
        ["CarExhaustColor"] = new("ECOLOR", 5000, false),
        ["CarWindowColor"] = new("WINDOW TINT", 300, true),
        ["CarBodyMat"] = new("Body Mat", 7000, false),
        ["CarBodyCrome"] = new("Body Crome", 7000, false),
        ["CarPlate"] = new("Plate", 30000, false),
        ["FinishColor"] = new("CANDY", 7000, false),
        ["CarDecal"] = new("DECALS", 1000, false),
        ["CarPoliceLights"] = new("CPLS", 475, true),
        ["CarJant"] = new("Jant", 300, true),
        ["CarRing"] = new("Ring", 300, true),
        ["CarNeon"] = new("Neon", 50000, false),
        ["CarJantSize"] = new("JantSize", 200, true),
        ["JantFinishColor"] = new("JantMat", 7000, false),
        ["CarTireColor"] = new("JantTireCOLOR", 25000, false),
        ["CarHorn"] = new("Horn", 300, true),
        ["CarSpoiler"] = new("Spoiler", 300, true),
        ["CarRoof"] = new("Roof", 300, true),
        ["CarRearLightColor"] = new("RearLight", 5000, false),
        ["CarSpoilerColor"] = new("SpoilerColor", 5000, false),
        ["CarSpoilerMat"] = new("Spoiler Mat", 7000, false),
        ["CarSpoilerCrome"] = new("Spoiler Crome", 7000, false),
        ["SpoilerFinishColor"] = new("Spoiler CANDY", 7000, false),
        ["CarExhaust"] = new("Exhaust", 300, true),
        ["CarWrap"] = new("Wrap", 25000, false),
        ["CarBodyKit"] = new("BodyKit", 1500, true),
    };

    /// <summary>All four upgrades read this one entry.</summary>
    public static readonly IReadOnlyDictionary<string, int> CarCustomizationParticle = new Dictionary<string, int> { ["golf"] = 3 };

    /// <summary>
    /// Position is the part number, counted from 0: number 10 reads 120G and costs 120 gold. Saved
    /// records hold these numbers, so new wheels belong at the end; one put in the middle would
    /// shift the price of all that follow. The 42 entries give numbers 0 to 41.
    /// </summary>
    public static readonly IReadOnlyList<PartPrice> CarCustomizationsJantPrice = Prices(
        "25000C 25000C 35000C 35000C 350G 350G 350G 350G 35000C 350G 120G 400G 400G 350G 450G 400G 55000C 400G 400G 400G 400G " +
        "450G 50000C 350G 350G 50000C 350G 50000C 350G 450G 50000C 400G 55000C 450G 350G 300G 350G 400G 300G 450G 300G 300G");

    /// <summary>
    /// Eight rings, numbers 0 to 7. Number 1 reads 20000C, which Prices turns into 20000 with
    /// IsGold false.
    /// </summary>
    public static readonly IReadOnlyList<PartPrice> CarCustomizationsRingPrice = Prices(
        "250G 20000C 300G 20000C 25000C 25000C 250G 250G");

    /// <summary>
    /// 27 horns, numbers 0 to 26; numbers 13 and 21 are the dearest in gold, at 750.
    /// </summary>
    public static readonly IReadOnlyList<PartPrice> CarCustomizationsHornPrice = Prices(
        "25000C 25000C 25000C 35000C 35000C 35000C 35000C 40000C 200G 250G 250G 400G 450G 750G 450G 450G 450G 450G 450G 450G " +
        "450G 750G 450G 200G 200G 450G 450G");

    /// <summary>
    /// The space that ends a line of text separates its last entry from the next line's first.
    /// Without it the two would run together as 1500G500G, and int.Parse would throw. Of the 50
    /// wraps only 14, 17 and 38 cost cash.
    /// </summary>
    public static readonly IReadOnlyList<PartPrice> CarCustomizationsWrapPrice = Prices(
        "350G 1500G 350G 350G 350G 350G 350G 350G 350G 350G 350G 500G 500G 500G 25000C 1500G 1500G 25000C 500G 500G 500G 1500G " +
        "500G 500G 500G 500G 500G 1500G 500G 500G 1500G 950G 1500G 500G 500G 950G 950G 1500G 30000C 950G 1500G 950G 1500G 1500G " +
        "950G 950G 950G 950G 950G 950G");

    /// <summary>
    /// Number 2, here 50000 cash, is also the spoiler that InAppPurchaseProcess writes into the
    /// record of cars that come with one, so its position must hold.
    /// </summary>
    public static readonly IReadOnlyList<PartPrice> CarCustomizationsSpoilerPrice = Prices(
        "250G 300G 50000C 250G 50000C 45000C 200G 50000C 50000C 350G 50000C 450G");

    /// <summary>
    /// 18 roofs, numbers 0 to 17. The array carRoof in a record has 20 slots, so its length is no
    /// measure of valid numbers.
    /// </summary>
    public static readonly IReadOnlyList<PartPrice> CarCustomizationsRoofPrice = Prices(
        "30000C 35000C 40000C 30000C 35000C 200G 200G 250G 30000C 200G 30000C 250G 350G 300G 350G 250G 400G 400G");

    /// <summary>
    /// Numbers 0 to 3. The stock part is -1 and has no entry, so indexing with it throws.
    /// </summary>
    public static readonly IReadOnlyList<PartPrice> CarCustomizationsTrailerPrice = Prices(
        "30000C 35000C 40000C 30000C");

    /// <summary>
    /// Four entries again, which is why RecordCheck allows 3 as the highest exhaust.
    /// </summary>
    public static readonly IReadOnlyList<PartPrice> CarCustomizationsExhaustPrice = Prices(
        "35000C 40000C 50000C 30000C");

    /// <summary>By part number; G stands for gold, C for cash.</summary>
    static PartPrice[] Prices(string list) =>
    [
        .. from price in list.Split(' ')
            select new PartPrice(int.Parse(price.AsSpan(0, price.Length - 1), CultureInfo.InvariantCulture), price[^1] == 'G'),
    ];
}
