using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>How the shown car stands: it follows each move of a slider.</summary>
static class TuningPanel
{
    public static Card Make()
    {
        CarPerformanceUI tuning = new();
        CarCustomizationManager.Instance.carPerformanceUI = tuning;
        tuning.GetSuspensionValue();
        return Panel(Heading("Stance"),
            Moved("Height in front", tuning.carFrontSuspensionSlider), Moved("Height behind", tuning.carRearSuspensionSlider),
            Moved("Wheel lean", tuning.carCamberSlider), Moved("Rim size", tuning.carJantSizeSlider),
            Moved("Track in front", tuning.carSpacerFrontSlider), Moved("Track behind", tuning.carSpacerRearSlider)).Named("Tuning");
    }

    /// <summary>Some axles can't be widened.</summary>
    static Widget Moved(string name, Slider slider) => Setting(name, slider.Wide(230)).Always(line => line.Opacity = slider.From == slider.To ? 0.3f : 1);
}
