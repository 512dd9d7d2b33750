namespace Quarv;

/// <summary>The saved upgrades of any car, by its id, and the tuning sliders of the workshop.</summary>
public sealed class CarCustomizationManager : Singleton<CarCustomizationManager>
{
    /// <summary>As they were last read.</summary>
    public Dictionary<string, CarProperty> carProperties = [];

    /// <summary>Of the page that is open.</summary>
    public CarPerformanceUI? carPerformanceUI;

    public void Load() => carProperties = Database.Instance.CarCustomizationInfos;

    public int GetPowerLevel(string carName) => Read(carName).carCurrentPowerLvl;
    public int GetBrakeLevel(string carName) => Read(carName).carCurrentBrakeLvl;
    public int GetGripLevel(string carName) => Read(carName).carCurrentGripLvl;
    public int GetNitroLevel(string carName) => Read(carName).carCurrentNitroLvl;

    /// <summary>A car without a record has no upgrades.</summary>
    CarProperty Read(string carName)
    {
        Load();
        return carProperties.GetValueOrDefault(carName) ?? new();
    }
}
