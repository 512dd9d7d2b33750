using Quarv.Engine;

namespace Quarv;

public sealed partial class VHC_CarControllerV3
{
    RunningRoutine? gearChange;
    bool letGo, brakes;

    void GearBox()
    {
        if (brakeInput < 0.1f) letGo = true;
        else if (letGo) (letGo, brakes) = (false, Forward > 1);
        bool pedalsChoose = PedalsSwap && !changingGear;
        if (!externalController && pedalsChoose)
        {
            if (brakeInput > 0.9f && Forward < 1 && CanGoReverseNow && direction > 0) ChangingGearControl(-1);
            else if (brakeInput < 0.1f && Forward > -1 && direction < 0) ChangingGearControl(0);
        }
        if (AutomaticGear)
        {
            if (currentGear < totalGears - 1 && !changingGear && speed >= targetSpeedForGear[currentGear] * 0.9f &&
                FrontLeftWheelCollider.wheelCollider.Rpm > 0 && !(SemiAutomaticGear && direction < 0))
                ChangingGearControl(currentGear + 1);
            else if (currentGear > 0 && !changingGear && speed < targetSpeedForGear[currentGear - 1] * 0.7f && direction > 0)
                ChangingGearControl(currentGear - 1);
        }
        ReversingSound();
    }

    /// <summary>Metres a second.</summary>
    const float RollsBack = 2;

    /// <summary>
    /// Whoever brakes to a stop holds the pedal a moment longer, and it already changes into reverse: he doesn't want to go back. Whoever presses
    /// it while the car stands does, and whoever holds it for a second, even when something holds the car.
    /// </summary>
    internal bool OnlyStops => AutomaticGear && !SemiAutomaticGear && brakes && direction < 0 && Forward > -RollsBack && launched < 1;

    /// <summary>Below the first gear of the manual box lies reverse, for a car that stands.</summary>
    public void ShiftIntoReverse()
    {
        if (direction > 0 && currentGear == 0 && Forward < 1) ChangingGearControl(-1);
    }

    /// <summary>Replaces a change that still runs.</summary>
    public void ChangingGearControl(int gear)
    {
        gearChange?.Stop();
        gearChange = Run(ChangingGear(gear));
    }

    void EndGearChange()
    {
        gearChange?.Stop();
        changingGear = false;
        SetExhaustGear(false);
    }

    /// <param name="gear">-1 for reverse. It may come from a save or from others, so it is kept within the box.</param>
    public async Routine ChangingGear(int gear)
    {
        gear = Math.Clamp(gear, -1, totalGears - 1);
        changingGear = true;
        if (gear > 0) SetExhaustGear(true);
        if (VhcSettings.useTelemetry) Log.Info($"Shifted to: {gear}");
        GearShiftSound();
        await Wait.Seconds(gearShiftingDelay);
        currentGear = Math.Max(gear, 0);
        direction = gear < 0 && !NGear ? -1 : 1;
        changingGear = false;
        SetExhaustGear(false);
    }
}
