using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>How one steers.</summary>
sealed class ControlsPage : OptionsTab
{
    public override string Name => "Controls";

    public override Widget Build() => Page(
        Steps("Steering", "Keys steer with all of them", () => Steering, SetSteering, "Wheel", "Arrows", "Keys only"),
        Steps("Accelerator", "A slider stays where you leave it", () => Save.GasType, step => Level?.GazTipi(step), "Slider", "Pedal"),
        Steps("Brake", "", () => Save.BrakeType, step => Level?.FrenTipi(step), "Slider", "Pedal"));

    static int Steering => Prefstore.GetInt("SavedControl", 2) switch { 0 => 1, 1 => 2, _ => 0 };

    static void SetSteering(int step)
    {
        int scheme = step switch { 0 => 2, 1 => 0, _ => 1 };
        if (VHC_MobileButtons.Current is { } panel) panel.ChangeController(scheme);
        else Prefstore.SetInt("SavedControl", scheme);
    }
}
