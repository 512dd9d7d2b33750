using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>How one steers.</summary>
sealed class ControlsPage : OptionsTab
{
    /// <summary>What is stored for each step of the row.</summary>
    static readonly int[] steering = [2, 0, 1];

    readonly MenuOptionsController controls = new();

    public override string Name => "Controls";

    public override void Open() => controls.StartControl();

    public override Widget Build() => Page(
        Steps("Steering", "Keys steer with all of them", () => Array.IndexOf(steering, controls.controllerType),
            step => controls.UpdateUIController(steering[step]), "Wheel", "Arrows", "Keys only")
            // In a race the controls stay as they are.
            .Always(row => (row.Sealed, row.Opacity) = ThisPlayer.IsHeldInCar ? (true, 0.5f) : (false, 1)),
        Steps("Accelerator", "A slider stays where you leave it", () => controls.gasType, controls.UpdateUIGasController, "Slider", "Pedal"),
        Steps("Brake", "", () => controls.brakeType, controls.UpdateUIBrakeController, "Slider", "Pedal"),
        Scenes.Find<MainMenu>() is not { } menu ? Gap()
            : Option("Wheel and pedals", "How they look on the road", SmallButton("Choose").Does(() => LeadsOn = true).Does(() => menu.Open("Steering"))));
}
