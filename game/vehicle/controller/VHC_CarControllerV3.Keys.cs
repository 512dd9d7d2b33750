using Quarv.Engine;
using Raylib_cs;

namespace Quarv;

public sealed partial class VHC_CarControllerV3
{
    readonly HashSet<KeyboardKey> heldBefore = [];

    /// <summary>Keys drive the car themselves only without the on-screen controls, which otherwise take them.</summary>
    void ReadKeys()
    {
        var keys = VhcSettings;
        if (keys.controllerType == VHC_Settings.ControllerType.Keyboard)
        {
            float pedals = DrivingKeys.Axis(keys.verticalInput);
            (gasInput, brakeInput) = (pedals, Math.Clamp(-pedals, 0, 1));
            handbrakeInput = Hand.Holds(keys.handbrakeKB) ? 1 : 0;
            steerInput = DrivingKeys.Axis(keys.horizontalInput);
            boostInput = Hand.Holds(keys.boostKB) ? 2.5f : 1;
            if (Pressed(keys.lowBeamHeadlightsKB)) lowBeamHeadLightsOn = !lowBeamHeadLightsOn;
            highBeamHeadLightsOn = Hand.Holds(keys.highBeamHeadlightsKB);
            if (Pressed(keys.startEngineKB)) KillOrStartEngine();
            if (Pressed(keys.rightIndicatorKB)) Toggle(IndicatorsOn.Right);
            if (Pressed(keys.leftIndicatorKB)) Toggle(IndicatorsOn.Left);
            if (Pressed(keys.hazardIndicatorKB)) Toggle(IndicatorsOn.All);
            NGear = Hand.Holds(keys.NGear);
            if (!AutomaticGear) ShiftByKeys(keys);
        }
        if (permanentGas) gasInput = 1;
    }

    void ShiftByKeys(VHC_Settings keys)
    {
        if (Pressed(keys.shiftGearUp) && (direction < 0 || currentGear < totalGears - 1) && !changingGear)
            ChangingGearControl(direction < 0 ? 0 : currentGear + 1);
        if (Pressed(keys.shiftGearDown) && currentGear >= 0) ChangingGearControl(currentGear - 1);
    }

    void Toggle(IndicatorsOn side) => indicatorsOn = indicatorsOn == side ? IndicatorsOn.Off : side;

    bool Pressed(KeyboardKey key) => Hand.Holds(key) ? heldBefore.Add(key) : heldBefore.Remove(key) && false;
}

/// <summary>The keys that stand for an axis, -1 to 1.</summary>
public static class DrivingKeys
{
    public static float Axis(string name) => name switch
    {
        "Vertical" => Between(KeyboardKey.S, KeyboardKey.Down, KeyboardKey.W, KeyboardKey.Up),
        "Horizontal" => Between(KeyboardKey.A, KeyboardKey.Left, KeyboardKey.D, KeyboardKey.Right),
        _ => 0,
    };

    static float Between(KeyboardKey less, KeyboardKey lessToo, KeyboardKey more, KeyboardKey moreToo) =>
        (Hand.Holds(more) || Hand.Holds(moreToo) ? 1 : 0) - (Hand.Holds(less) || Hand.Holds(lessToo) ? 1 : 0);
}
