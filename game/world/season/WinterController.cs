using Quarv.Engine;

namespace Quarv;

/// <summary>Driving aids misread snow: they go off for every car that the player brings onto it, and come back where nobody slides.</summary>
public sealed class WinterController : Component
{
    const float Patience = 3;

    VHC_CarControllerV3? Car { get => field.Live(); set; }
    (bool TCS, bool Traction, bool ESP, bool Steering)? aids;
    float stood;

    protected override void OnFrame()
    {
        if (ThisPlayer.Car is not { } car) return;
        if (car != Car) (Car, stood, aids) = (car, 0, null);
        stood += Clock.Delta;
        bool off = stood >= Patience && WinterSeasonController.Instance is { IsSlippery: true };
        if (off == aids.HasValue) return;
        if (off)
        {
            aids = (car.TCS, car.tractionHelper, car.ESP, car.steeringHelper);
            car.TCS = car.tractionHelper = car.ESP = car.steeringHelper = false;
            return;
        }
        (car.TCS, car.tractionHelper, var esp, var steering) = aids!.Value;
        // A drift wants these two off.
        if (DriverDriftMissionSystem.Instance is not { isMissionActive: true }) (car.ESP, car.steeringHelper) = (esp, steering);
        aids = null;
    }
}
