using System.Globalization;

namespace Quarv.Content;

/// <summary>
/// What the garage shows. Upgrades read the number back from these texts: from the first three letters of the top speed,
/// the first four of the power, the whole of the brakes.
/// </summary>
public static class CarTexts
{
    // What is left of the sprint with the engine's first, second and third upgrade.
    static readonly double[] shares = [1, 0.97, 0.92, 0.86];

    public static string CategoryOf(CarRow car) => car.CarCategory.ToString();
    public static string TopSpeed(CarRow car) => $"{car.TopSpeed} km/h";
    public static string Power(CarRow car) => $"{car.Power,3} hp";
    public static string Brakes(CarRow car) => $"{car.Brakes}";
    public static string Year(CarRow car) => $"{car.Year}";
    public static string ToHundred(CarRow car, int upgrade = 0) =>
        (car.ToHundred * shares[upgrade]).ToString("0.0", CultureInfo.InvariantCulture) + " s";
}
