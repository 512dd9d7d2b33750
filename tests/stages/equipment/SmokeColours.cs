/*
 * Registers, for each colour in the table, a step that recolours the tyre smoke, one that spins
 * the wheels and a picture, after the engine has had a second and B was pressed.
 */
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Burns its tyres in three colours.</summary>
sealed class SmokeColours : EquipmentStage
{
    static readonly (string Name, float[] Colour)[] smokes = [("pink", [1, 0.2f, 0.6f, 0.5f]), ("green", [0.2f, 1, 0.35f, 0.5f]), ("blue", [0.2f, 0.45f, 1, 0.5f])];

    protected override string CarId => "m4";

    public SmokeColours()
    {
        Hold("Wait for the engine", 1);
        Hold("Hold the car", 0.1f, KeyboardKey.B);
        foreach (var (name, colour) in smokes)
        {
            // The colour is set when the step runs, just before its own spin, not while the
            // constructor lists the steps.
            Step(name, _ => ThisPlayer.Car!.Object.Get<CarCustomizationMaterial>()!.ChangedTireColor(ColorPickUtil.ArrayToColor(colour)));
            Hold("Spin", 2.5f, KeyboardKey.W);
            Shot(name);
        }
    }
}
