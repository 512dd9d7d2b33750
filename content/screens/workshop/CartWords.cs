using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>How the player reads what stands in his cart.</summary>
static class CartWords
{
    static readonly Dictionary<string, string> names = new()
    {
        ["CarFrontSuspension"] = "Height in front", ["CarRearSuspension"] = "Height behind", ["CarCamber"] = "Wheel lean",
        ["CarSpacerFront"] = "Track in front", ["CarSpacerRear"] = "Track behind", ["CarJantSize"] = "Rim size",
        ["CarBodyColor"] = "Body colour", ["FinishColor"] = "Body finish", ["JantFinishColor"] = "Rim finish", ["SpoilerFinishColor"] = "Spoiler finish",
        ["CarLightColor"] = "Headlights", ["CarRearLightColor"] = "Rear lights", ["CarCaliberColor"] = "Calipers", ["CarJantColor"] = "Rim colour",
        ["CarRingColor"] = "Ring colour", ["CarExhaustColor"] = "Exhaust flame", ["CarSpoilerColor"] = "Spoiler colour", ["CarTireColor"] = "Tyre smoke",
        ["CarWindowColor"] = "Window tint", ["CarNeon"] = "Underglow", ["CarPlate"] = "Number plate", ["CarPoliceLights"] = "Light bar",
        ["CarBodyKit"] = "Wide body", ["CarJant"] = "Rims", ["CarRing"] = "Rim rings", ["CarHorn"] = "Horn", ["CarSpoiler"] = "Spoiler",
        ["CarRoof"] = "Roof part", ["CarExhaust"] = "Exhaust", ["CarWrap"] = "Wrap", ["CarDecal"] = "Decal",
    };

    public static string NameOf(CartInfo row) => NameOf(row.key) ?? row.cartName;

    static string? NameOf(string key) => key switch
    {
        "CarSpoilerColor" when ShownCar.PullsTrailer => "Trailer colour",
        "SpoilerFinishColor" when ShownCar.PullsTrailer => "Trailer finish",
        _ => names.GetValueOrDefault(key),
    };

    /// <summary>What a change is, and what it would cost.</summary>
    public static Line Offer(string key) => Row(Small(NameOf(key)!).Grow(), PriceOf(key));

    /// <summary>The same where something else stands beside it.</summary>
    public static Line Priced(string key) => Column(0, Text(NameOf(key)!), PriceOf(key));

    /// <summary>What a change would cost.</summary>
    public static Widget PriceOf(string key) =>
        CarCustomizationMarketManager.Instance is { } shop ? PriceOf(CartInfo.Of(key, shop.FindCartInfoByName(key))) : Gap();

    public static Widget PriceOf(CartInfo row) => row.cartPrice == 0 ? Small("Free") : row.isGold ? Gold(row.cartPrice, 21) : Cash(row.cartPrice, 21);
}
