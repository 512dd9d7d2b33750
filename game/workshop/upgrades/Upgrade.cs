namespace Quarv;

/// <summary>What makes a car better, level by level. The third level costs parts that the player has collected.</summary>
/// <param name="Key">Begins the names of its prices.</param>
/// <param name="LastQuest">Told when the third level is built in.</param>
public sealed record Upgrade(string Name, string Key, Upgrade.Number Level, Func<Database, int> Parts, Action<Database, int> TakeParts, string LastQuest)
{
    public delegate ref int Number(CarProperty record);

    public const int Last = 3;

    public static readonly Upgrade
        Power = new("Power", "CarPowerLevel", record => ref record.carCurrentPowerLvl, save => save.CarPowerParticle,
            (save, parts) => save.CarPowerParticle -= parts, DQSub.BestPower),
        Grip = new("Grip", "CarGripLevel", record => ref record.carCurrentGripLvl, save => save.CarGripParticle,
            (save, parts) => save.CarGripParticle -= parts, DQSub.BestGrip),
        Brakes = new("Brakes", "CarBrakeLevel", record => ref record.carCurrentBrakeLvl, save => save.CarBrakeParticle,
            (save, parts) => save.CarBrakeParticle -= parts, DQSub.BestBrakes),
        Nitro = new("Nitro", "CarNitroLevel", record => ref record.carCurrentNitroLvl, save => save.CarNitroParticle,
            (save, parts) => save.CarNitroParticle -= parts, DQSub.BestNitro);

    public static readonly IReadOnlyList<Upgrade> All = [Power, Grip, Brakes, Nitro];

    /// <summary>Parts that the third level costs.</summary>
    public static int PartsNeeded => CarCustomizationInfos.CarCustomizationParticle["golf"];

    /// <summary>In cash.</summary>
    public int PriceOf(int level) => CarCustomizationInfos.CarCustomizationInfo[$"{Key}{level}"].Price;
}
