using Quarv.Engine;

namespace Quarv;

/// <summary>Where a passenger gets out. He is seen at the kerb for a moment before the ride is paid.</summary>
public sealed class DriverTaxiMissionCompletedController : MissionZone
{
    const float GettingOut = 0.5f;

    public required DriverMission mission { get; init; }

    /// <summary>One of the places where the ride may end.</summary>
    public required int end { get; init; }

    /// <summary>Stands beside the errands, so that he stays when this one is over.</summary>
    public required SceneObject npcObject { get; init; }

    RunningRoutine? leaving;

    protected override void OnCreated() => DriverMissionSystem.Instance?.driverMissionSystemReset += SystemReset;

    void SystemReset() => npcObject.Active = false;

    protected override void OnStopped()
    {
        if (leaving is not { Running: true }) leaving = Run(CompletedDelayed);
    }

    async Routine CompletedDelayed()
    {
        if (mission.place is TaxiPlace taxi) npcObject.WorldPose = taxi.Ends[end].Exit;
        npcObject.Active = true;
        await Wait.RealSeconds(GettingOut);
        DriverMissionSystem.Instance?.CompletedMission();
    }
}
