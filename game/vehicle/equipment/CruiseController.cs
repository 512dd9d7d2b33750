using Quarv.Engine;

namespace Quarv;

/// <summary>The button that holds the speed.</summary>
public sealed class CruiseController : Component
{
    VHC_CarControllerV3? _vhcCarControllerV3 { get => field.Live(); set; }

    /// <summary>Whether its lamp is lit.</summary>
    public bool IsLit => lit && _vhcCarControllerV3 is { } car && car == ThisPlayer.Car;
    bool lit;

    public void TakeCareOfReferences()
    {
        _vhcCarControllerV3 = ThisPlayer.Car;
        _vhcCarControllerV3?.CruiseController = this;
    }

    public void OpenCloseCruiseController()
    {
        // The player may sit in another car by now.
        if (_vhcCarControllerV3 != ThisPlayer.Car) TakeCareOfReferences();
        if (_vhcCarControllerV3 is not { } car) return;
        if (car.cruiseControlEnabled) car.DisableCruiseController();
        else car.EnableCruiseController();
    }

    public void ReflectUI() => lit = _vhcCarControllerV3?.cruiseControlEnabled == true;
}
