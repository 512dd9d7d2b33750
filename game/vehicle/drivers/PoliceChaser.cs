using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>
/// On a police car that hunts: whoever is out of its reach for long enough has got away, whoever stays within it for as long is caught.
/// </summary>
public abstract class PoliceChaser : ChaseRhythm
{
    public const float Needed = 20;

    const float distanceFailed = 100, distanceCompleted = 25;

    /// <summary>km/h below which it is stuck, and seconds after which it is put back onto the road.</summary>
    const float Slow = 25, Patience = 3, Near = 10;

    float failedTimer, completedTimer, aiSpeedReset;

    protected PoliceChaser() => (speedLimitDistance, speedDistance) = (60, 20);

    protected abstract void Show(float part, bool losing);
    protected abstract void End(bool escaped);

    /// <summary>Heard and seen before it is there.</summary>
    protected override void OnStarted()
    {
        if (Object.Find(SirenSyncer.siren + Random.Shared.Next(1, 4))?.Get<SoundSource>() is { } siren)
        {
            siren.Volume = Volumes.Street;
            siren.Play();
        }
        Object.Get<CarCustomization>()?.ShowLightBar(true, bought: false);
    }

    protected void KeepMoving(float away)
    {
        if (Object.Get<VHC_CarControllerV3>() is not { } car) return;
        bool lies = Object.Up.Y < 0.5f;
        bool waits = Object.Get<VHC_AICarController>() is { Navigator.Waits: true };
        aiSpeedReset = (car.speed > Slow || waits) && !lies ? 0 : aiSpeedReset + Clock.Delta;
        if (aiSpeedReset <= Patience) return;
        aiSpeedReset = 0;
        Pose? place = away > Near && WorldMap.Instance?.NearestRoad(Object.Position, Object.Forward) is { } road
            && Vector3.Distance(road.Position, Object.Position) > Near / 3 ? road
            : lies ? Object.WorldPose with { Rotation = Euler.Along(Object.Forward with { Y = 0 }) } : null;
        if (place is { } found) car.StandAt(found.Position + Vector3.UnitY * VHC_CarControllerV3.RootHeight, found.Rotation);
    }

    protected void DistanceControl(float away)
    {
        if (away > distanceFailed)
        {
            failedTimer += Clock.Delta;
            Show(failedTimer / Needed, false);
            if (failedTimer > Needed) End(true);
            return;
        }
        failedTimer = 0;
        completedTimer = away < distanceCompleted ? completedTimer + Clock.Delta : 0;
        Show(completedTimer / Needed, completedTimer > 0);
        if (completedTimer > Needed) End(false);
    }

    protected void BeginAgain() => failedTimer = completedTimer = 0;
}
