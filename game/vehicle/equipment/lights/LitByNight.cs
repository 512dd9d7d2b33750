using Quarv.Engine;

namespace Quarv;

/// <summary>Whoever drives by night, or into it, finds his lights on. In levels that is part of the task.</summary>
public sealed class LitByNight : Component
{
    bool isNight;

    static bool IsFree => ModeManager.type is ModeType.OfflineFree or ModeType.Online or ModeType.Tutorial or ModeType.ParkingRace or ModeType.OnlineTrafficDriving;

    protected override void OnCreated() => VHC_SceneManager.carSpawned += Light;
    protected override void OnDestroyed() => VHC_SceneManager.carSpawned -= Light;

    protected override void OnFrame()
    {
        if (VHC_Light.IsNightScene() == isNight) return;
        isNight = !isNight;
        if (!IsFree || VHC_SceneManager.Instance?.activePlayerVehicle is not { } car) return;
        car.lowBeamHeadLightsOn = isNight;
        foreach (var lamp in car.Object.All<VHC_Light>(hiddenToo: true)) lamp.FollowHour();
    }

    void Light(VHC_CarControllerV3 car)
    {
        if (IsFree && VHC_Light.IsNightScene()) car.lowBeamHeadLightsOn = true;
    }
}
