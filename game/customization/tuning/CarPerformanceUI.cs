using Quarv.Engine;

namespace Quarv;

/// <summary>The six tuning sliders: a page shows them, and the car on the platform follows each move.</summary>
public sealed class CarPerformanceUI
{
    public readonly Slider carFrontSuspensionSlider = new(), carRearSuspensionSlider = new(), carCamberSlider = new(), carJantSizeSlider = new(),
        carSpacerFrontSlider = new(), carSpacerRearSlider = new();

    const float Same = 0.015f;

    /// <summary>Upgrades of the shown car.</summary>
    public int powerLevel, gripLevel, brakeLevel;

    public CarPerformanceUI()
    {
        Join(carFrontSuspensionSlider, "CarFrontSuspension", (car, value) => car.ChangedFrontSuspension(value), look => look.carFrontSuspension, car => car.StockFront);
        Join(carRearSuspensionSlider, "CarRearSuspension", (car, value) => car.ChangedRearSuspension(value), look => look.carRearSuspension, car => car.StockRear);
        Join(carCamberSlider, "CarCamber", (car, value) => car.ChangedCamber(value), look => look.carCamber, _ => 0);
        Join(carJantSizeSlider, "CarJantSize", (car, value) => car.ChangedJantSize(value), look => look.carJantSize, _ => 1);
        Join(carSpacerFrontSlider, "CarSpacerFront", (car, value) => car.ChangedSpacerFront(value), look => look.carSpacerFront, _ => 0);
        Join(carSpacerRearSlider, "CarSpacerRear", (car, value) => car.ChangedSpacerRear(value), look => look.carSpacerRear, _ => 0);
    }

    static CarCustomization? Car => GarageManager.Instance?.currentCar?.Get<CarCustomization>();

    /// <summary>Back where it was, as near as a hand can tell, it costs nothing.</summary>
    static void Join(Slider slider, string key, Action<CarCustomizationPerformance, float> change, Func<CarProperty, float> kept,
        Func<CarCustomizationPerformance, float> stock) => slider.Changed += value =>
    {
        if (Car is not { carPerformance: { } car } shown || CarCustomizationMarketManager.Instance is not { } shop) return;
        float before = kept(shown.currentCarProperty) is var saved && saved == -1 ? stock(car) : saved;
        bool isBack = MathF.Abs(value - before) < Same * MathF.Abs(slider.To - slider.From);
        change(car, isBack ? before : value);
        if (isBack) shop.RemoveCartforTools(key);
        else shop.AddCart(key);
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
