using System.Globalization;

namespace Quarv;

/// <summary>What a car can do, with the upgrades that it has.</summary>
/// <param name="TopSpeed">km/h.</param>
/// <param name="Power">hp.</param>
/// <param name="Sprint">Seconds to 100 km/h.</param>
/// <param name="Brake">Percent of gravity.</param>
public readonly record struct CarFigures(int TopSpeed, int Power, float Sprint, int Brake)
{
    /// <summary>What each level of an upgrade makes of the one before it.</summary>
    static readonly decimal[] speed = [1.02m, 1.04m, 1.07m], strength = [1.03m, 1.06m, 1.1m];

    /// <param name="record">Tells the upgrades.</param>
    public static CarFigures Of(string car, CarProperty? record = null)
    {
        int power = Math.Clamp(record?.carCurrentPowerLvl ?? 0, 0, 3), brake = Math.Clamp(record?.carCurrentBrakeLvl ?? 0, 0, 3);
        var facts = CarConfigs.Instance?.carList.GetValueOrDefault(car) ?? new();
        return new(Upgraded(facts.topSpeed, speed, power), Upgraded(facts.power, strength, power),
            Number(facts.acceleration.ElementAtOrDefault(power)), Upgraded(facts.brake, strength, brake));
    }

    static int Upgraded(string text, decimal[] steps, int level) =>
        steps.Take(level).Aggregate((int)Number(text), (now, step) => (int)(now * step));

    /// <summary>The texts begin with it.</summary>
    static float Number(string? text) =>
        float.TryParse(text?.Trim().Split(' ')[0], NumberStyles.Float, CultureInfo.InvariantCulture, out float number) ? number : 0;
}
