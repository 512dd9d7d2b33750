using Quarv.Engine;

namespace Quarv;

/// <summary>Whoever sets off by night finds his lights on. In levels that is part of the task.</summary>
public sealed class LitByNight : Component
{
    protected override void OnCreated() => VHC_SceneManager.carSpawned += Light;
    protected override void OnDestroyed() => VHC_SceneManager.carSpawned -= Light;

    void Light(VHC_CarControllerV3 car)
    {
        if (ModeManager.type is ModeType.OfflineFree or ModeType.Online or ModeType.Tutorial or ModeType.ParkingRace or ModeType.OnlineTrafficDriving && VHC_Light.IsNightScene()) car.lowBeamHeadLightsOn = true;
    }
}
