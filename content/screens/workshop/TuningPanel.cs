using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>How the shown car stands: it follows each move of a slider.</summary>
static class TuningPanel
{
    public static Card Make()
    {
        // Skis would sink into the road.
        if (!ShownCar.Has(CarPiece.Wheel)) return Panel(Heading("Stance"), Story("Not for this car")).Named("Tuning");
        CarPerformanceUI tuning = new();
        CarCustomizationManager.Instance.carPerformanceUI = tuning;
        tuning.GetSuspensionValue();
        return Panel(Heading("Stance"),
            Moved("CarFrontSuspension", tuning.carFrontSuspensionSlider), Moved("CarRearSuspension", tuning.carRearSuspensionSlider),
            Moved("CarCamber", tuning.carCamberSlider), Moved("CarJantSize", tuning.carJantSizeSlider),
            Moved("CarSpacerFront", tuning.carSpacerFrontSlider), Moved("CarSpacerRear", tuning.carSpacerRearSlider)).Named("Tuning");
    }

    /// <summary>Some axles can't be widened.</summary>
    public static Widget Moved(string key, Slider slider) =>
        Row(Space.M, CartWords.Priced(key).Grow(), slider.Wide(230)).High(62).Always(line => line.Opacity = slider.From == slider.To ? 0.3f : 1);
}
