using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>On the police car that hunts whoever brings a friend to safety: he has to be out of its reach for long enough, and not within it.</summary>
public sealed class RescueFriendAICarController : ChaseRhythm
{
    public const float Needed = 20;

    const float distanceFailed = 100, distanceCompleted = 25;

    /// <summary>km/h below which it is stuck, and seconds after which it is put back onto the road.</summary>
    const float Slow = 25, Patience = 3, Near = 10;

    public required RescueFriendMissionManager manager { get; init; }

    float failedTimer, completedTimer, aiSpeedReset;

    VHC_CarControllerV3 car => Object.Get<VHC_CarControllerV3>()!;

    public RescueFriendAICarController() => (speedLimitDistance, speedDistance) = (60, 20);

    /// <summary>Heard and seen before it is there.</summary>
    protected override void OnStarted()
    {
        Object.Find(SirenSyncer.siren + Random.Shared.Next(1, 4))?.Get<SoundSource>()?.Play();
        Object.Get<CarCustomization>()?.ShowLightBar(true, bought: false);
    }

    protected override void OnFrame()
    {
        if (ThisPlayer.Position is not { } player) return;
        float away = Vector3.Distance(Object.Position, player);
        aiSpeedReset = car.speed > Slow ? 0 : aiSpeedReset + Clock.Delta;
        if (aiSpeedReset > Patience) ResetPosition(away);
        DistanceControl(away);
    }

    void ResetPosition(float away)
    {
        aiSpeedReset = 0;
        if (away > Near && WorldMap.Instance?.NearestRoad(Object.Position) is { } road && Vector3.Distance(road.Position, Object.Position) > Near / 3)
            car.StandAt(road.Position + Vector3.UnitY * VHC_CarControllerV3.RootHeight, road.Rotation);
    }

    void DistanceControl(float away)
    {
        if (away > distanceFailed)
        {
            failedTimer += Clock.Delta;
            manager.Show(failedTimer / Needed, false);
            if (failedTimer > Needed) manager.MissionState(true);
            return;
        }
        failedTimer = 0;
        completedTimer = away < distanceCompleted ? completedTimer + Clock.Delta : 0;
        manager.Show(completedTimer / Needed, completedTimer > 0);
        if (completedTimer > Needed) manager.MissionState(false);
    }
}
