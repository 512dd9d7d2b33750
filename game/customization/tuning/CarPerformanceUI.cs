using Quarv.Engine;

namespace Quarv;

/// <summary>The six tuning sliders: a page shows them, and the car on the platform follows each move.</summary>
public sealed class CarPerformanceUI
{
    public readonly Slider carFrontSuspensionSlider = new(), carRearSuspensionSlider = new(), carCamberSlider = new(), carJantSizeSlider = new(),
        carSpacerFrontSlider = new(), carSpacerRearSlider = new();

    /// <summary>Upgrades of the shown car.</summary>
    public int powerLevel, gripLevel, brakeLevel;

    public CarPerformanceUI()
    {
        Join(carFrontSuspensionSlider, "CarFrontSuspension", (car, value) => car.ChangedFrontSuspension(value));
        Join(carRearSuspensionSlider, "CarRearSuspension", (car, value) => car.ChangedRearSuspension(value));
        Join(carCamberSlider, "CarCamber", (car, value) => car.ChangedCamber(value));
        Join(carJantSizeSlider, "CarJantSize", (car, value) => car.ChangedJantSize(value));
        Join(carSpacerFrontSlider, "CarSpacerFront", (car, value) => car.ChangedSpacerFront(value));
        Join(carSpacerRearSlider, "CarSpacerRear", (car, value) => car.ChangedSpacerRear(value));
    }

    static CarCustomization? Car => GarageManager.Instance?.currentCar?.Get<CarCustomization>();

    static void Join(Slider slider, string key, Action<CarCustomizationPerformance, float> change) => slider.Changed += value =>
    {
        if (Car?.carPerformance is not { } car) return;
        change(car, value);
        CarCustomizationMarketManager.Instance?.AddCart(key);
    };

    /// <summary>Sets the sliders to what the car wears; nobody hears of it.</summary>
    public void GetSuspensionValue()
    {
        if (Car is not { carPerformance: { } tuned } car) return;
        var (look, limits) = (car.Worn, CarCustomizationPerformance.SuspensionDownLimitCreate(tuned.StockFront));
        Set(carFrontSuspensionSlider, (limits[1], limits[0]), look.carFrontSuspension, tuned.StockFront);
        Set(carRearSuspensionSlider, (limits[1], limits[0]), look.carRearSuspension, tuned.StockRear);
        Set(carCamberSlider, (0, TuningRange.MostCamber), look.carCamber, 0);
        Set(carJantSizeSlider, (TuningRange.SmallestRim, TuningRange.LargestRim(car.currentCarName)), look.carJantSize, 1);
        Set(carSpacerFrontSlider, TuningRange.SpacerFront(car.currentCarName), look.carSpacerFront, 0);
        Set(carSpacerRearSlider, TuningRange.SpacerRear(car.currentCarName), look.carSpacerRear, 0);
    }

    /// <summary>The range comes first, or it would cut the value.</summary>
    static void Set(Slider slider, (float Least, float Most) range, float value, float stock)
    {
        (slider.From, slider.To) = range;
        slider.SetSilently(value == -1 ? stock : value);
    }

    public void GetUpgradeLevels()
    {
        if (Car?.currentCarProperty is { } record)
            (powerLevel, gripLevel, brakeLevel) = (record.carCurrentPowerLvl, record.carCurrentGripLvl, record.carCurrentBrakeLvl);
    }
}
