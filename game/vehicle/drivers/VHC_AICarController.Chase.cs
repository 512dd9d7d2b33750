using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public partial class VHC_AICarController
{
    const float NearFor = 3, NearestFor = 10, FarFor = 15;

    /// <summary>km/h for each metre that it still has to go to whoever drives slowly or stands: he would wait for it forever.</summary>
    const float ClosesIn = 0.9f;

    /// <summary>km/h by which it falls back.</summary>
    const float FallsBack = 85;

    public SceneObject? targetChase { get => field.Live(); set; }
    public SceneObject? tempTarget { get => field.Live(); set; }
    public VHC_CarControllerV3? targetVHC { get => field.Live(); set; }
    public bool isRescueFriend;

    public OnlineDriverAIController? aiController { get => field.Live() ?? (field = Object.Get<OnlineDriverAIController>()); set; }
    public RescueFriendAICarController? aiRescueController { get => field.Live() ?? (field = Object.Get<RescueFriendAICarController>()); set; }

    /// <summary>The nearest of these cars; of two as near as each other, the first.</summary>
    public SceneObject? GetClosestEnemy(IReadOnlyList<VHC_CarControllerV3> cars)
    {
        VHC_CarControllerV3? closest = null;
        float best = float.MaxValue;
        foreach (var car in cars)
        {
            float away = Vector3.DistanceSquared(car.Object.Position, Object.Position);
            if (away < best) (closest, best) = (car, away);
        }
        if (closest is null || closest.Object == tempTarget) return closest?.Object;
        targetVHC = closest;
        if (!isRescueFriend) OnlineDriverPolicePursuit.Instance?.PoliceIconOnOff(closest.Object);
        return closest.Object;
    }

    public void DistanceSpeedControl() => KeepPace(aiController);
    public void DistanceSpeedControlRescueFriend() => KeepPace(aiRescueController);

    void KeepPace(ChaseRhythm? chase)
    {
        if (chase is null || targetChase is not { } target) return;
        float away = Vector3.Distance(target.Position, Object.Position);
        chase.speedLimitCurrentDistance = away;
        if (chase.nearState) KeepNear(chase, away);
        else FallBack(chase);
    }

    void KeepNear(ChaseRhythm chase, float away)
    {
        float prey = targetVHC?.speed ?? 0, margin = MathF.Max(MathF.Min(away, prey), 1);
        limitSpeed = true;
        if (away >= chase.speedLimitDistance)
        {
            chase.nearTimer = 0;
            maximumSpeed = MathF.Min(targetVHC?.maxspeed ?? carController.maxspeed, Stoppable(prey, away - chase.speedDistance));
            return;
        }
        if (chase.isNear && (chase.nearTimer += Clock.Delta) > NearFor) (chase.nearTimer, chase.isNear, chase.isNearest) = (0, false, true);
        maximumSpeed = targetVHC is null ? carController.maxspeed : MathF.Max(prey + 0.4f * margin, ClosesIn * away);
        if (targetVHC is not null) speed = prey + 0.05f * margin;

        if (away >= chase.speedDistance)
        {
            chase.nearestTimer = 0;
            return;
        }
        if (chase.isNearest && (chase.nearestTimer += Clock.Delta) > NearestFor)
            (chase.nearestTimer, chase.isFar, chase.nearState, chase.isNearest) = (0, true, false, false);
        maximumSpeed = (targetVHC is null ? carController.speed : prey) + 0.2f * margin;
        if (targetVHC is not null) speed = prey + 0.02f * margin;
    }

    /// <summary>km/h from which it comes down to the speed of its prey within so many metres: past somebody who stands it would have to turn round.</summary>
    static float Stoppable(float prey, float metres) => 3.6f * MathF.Sqrt(prey * prey / (3.6f * 3.6f) + 2 * RoadAgent.Brakes * metres);

    void FallBack(ChaseRhythm chase)
    {
        maximumSpeed = (targetVHC?.speed ?? 0) - FallsBack;
        if (chase.isFar && (chase.farTimer += Clock.Delta) > FarFor)
            (chase.farTimer, chase.nearState, chase.isNearest, chase.isNear, chase.isFar) = (0, true, true, true, false);
    }
}
