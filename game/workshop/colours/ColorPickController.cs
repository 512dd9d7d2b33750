using System.Numerics;

namespace Quarv;

/// <summary>The parts of a car that take a colour.</summary>
public enum CustomColorTypes { none, CTbody, CTcaliber, CTjant, CTlight, CTNeon, CTTire, CTSpoiler, CTWindow, CTRing, CTExhaust }

/// <summary>What the pickers of the workshop do: the shown car wears each colour at once, and the cart holds its price.</summary>
public static class ColorPickController
{
    static readonly Dictionary<CustomColorTypes, (string Key, Action<CarCustomizationMaterial, Vector4> Paint)> parts = new()
    {
        [CustomColorTypes.CTbody] = ("CarBodyColor", (car, colour) => car.ChangedColor(colour)),
        [CustomColorTypes.CTcaliber] = ("CarCaliberColor", (car, colour) => car.ChangedCaliberColor(colour)),
        [CustomColorTypes.CTjant] = ("CarJantColor", (car, colour) => car.ChangedJantColor(colour)),
        [CustomColorTypes.CTlight] = ("CarLightColor", (car, colour) => car.ChangedLightColor(colour)),
        [CustomColorTypes.CTNeon] = ("CarNeon", (car, colour) => car.ChangedNeonColor(colour)),
        [CustomColorTypes.CTTire] = ("CarTireColor", (car, colour) => car.ChangedTireColor(colour)),
        [CustomColorTypes.CTSpoiler] = ("CarSpoilerColor", (car, colour) => car.ChangedSpoilerColor(colour)),
        [CustomColorTypes.CTWindow] = ("CarWindowColor", (car, colour) => car.WindowsColorChanged(colour)),
        [CustomColorTypes.CTRing] = ("CarRingColor", (car, colour) => car.ChangedRingColor(colour)),
        [CustomColorTypes.CTExhaust] = ("CarExhaustColor", (car, colour) => car.ChangedExhaustColor(colour)),
    };

    static readonly Dictionary<CustomColorTypes, Action<CarCustomizationMaterial, Vector4>> candies = new()
    {
        [CustomColorTypes.CTbody] = (car, colour) => car.ChangedCandyColor(colour),
        [CustomColorTypes.CTjant] = (car, colour) => car.ChangedJantCandyColor(colour),
        [CustomColorTypes.CTSpoiler] = (car, colour) => car.ChangedSpoilerCandyColor(colour),
    };

    static CarCustomizationMaterial? Car => CarCustomizationMarketManager.Car?.Object.Get<CarCustomizationMaterial>();

    /// <summary>Its name in the cart.</summary>
    public static string KeyOf(CustomColorTypes part) => parts[part].Key;

    public static void Pick(CustomColorTypes part, Vector4 colour) => Paint(parts[part].Key, car => parts[part].Paint(car, colour));

    /// <summary>The second colour of a candy paint, which shows at the edges.</summary>
    public static void PickCandy(CustomColorTypes part, Vector4 colour) => Paint(parts[part].Key, car => candies[part](car, colour));

    /// <param name="cover">0 for clear glass, 1 for black.</param>
    public static void PickTint(float cover) => Paint("CarWindowColor", car => car.TransperancyChanged(new(0, 0, 0, cover)));

    static void Paint(string key, Action<CarCustomizationMaterial> paint)
    {
        if (Car is not { } car) return;
        paint(car);
        CarCustomizationMarketManager.Instance?.AddCart(key);
    }
}
