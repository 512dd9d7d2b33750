using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>On the car that flees: whoever stays close to it for long enough has caught it, and whoever falls back has lost it.</summary>
public sealed class DriverPursuitMissionAICarController : Component
{
    public const float Needed = 10;

    const float failedDistance = 300;
    const int makEngineTorque = 200;

    /// <summary>Part of the player's top speed.</summary>
    const float Slower = 0.85f;

    /// <summary>Whoever follows in a bus gathers speed so slowly that he would lose him at each bend, however strong it is: times the other's weight, and km/h.</summary>
    const float Heavy = 2.5f, Spare = 12;

    /// <summary>By the torque of the player's car: metres that count as close, and the other's top speed.</summary>
    static readonly (int Below, int Close, int Speed)[] aiCarCompletedDistance =
        [(1600, 50, 120), (2100, 45, 150), (2600, 40, 150), (4000, 35, 150), (9000, 30, 150)];

    public required DriverMission mission { get; init; }

    public bool isCompleted { get; private set; }
    public float currentDistance { get; private set; } = 100;
    public float completedDistance { get; private set; } = 25;
    public float failedTimer { get; private set; }
    public float completedTimer { get; private set; }

    VHC_AICarController driver => Object.Get<VHC_AICarController>()!;

    static DriverMissionUISystem? Panels => DriverMissionSystem.Instance?.driverMissionUI;

    protected override void OnEnabled() => CompleteDistanceCalculator();

    void CompleteDistanceCalculator()
    {
        if (ThisPlayer.Car is not { } player) return;
        float weight = player.Rigid.Mass / Object.Get<RigidBody>()!.Mass;
        bool isHeavy = weight > Heavy;
        if (isHeavy && driver is FleeingDriver thief) thief.Faster = Spare / weight;
        foreach (var (below, close, speed) in aiCarCompletedDistance)
            if (player.engineTorque < below || isHeavy)
            {
                (completedDistance, driver.maximumSpeed) = (close, MathF.Min(speed, Slower * player.maxspeed));
                Object.Get<VHC_CarControllerV3>()!.engineTorque = makEngineTorque + below;
                return;
            }
    }

    protected override void OnLateFrame()
    {
        if (!isCompleted && ThisPlayer.Position is { } player) DistanceControl(player);
    }

    void DistanceControl(Vector3 player)
    {
        currentDistance = Vector3.Distance(Object.Position, player);
        if (currentDistance > failedDistance)
        {
            Panels?.ChangeMissionInfo(1);
            failedTimer += Clock.Delta;
            Panels?.Chase = new(failedTimer / Needed, IsLosing: true);
            if (failedTimer > Needed) FailedMission();
            return;
        }
        failedTimer = 0;
        Panels?.ChangeMissionInfo(0);
        completedTimer = currentDistance < completedDistance ? completedTimer + Clock.Delta * Weight : 0;
        Panels?.Chase = new(completedTimer / Needed, IsLosing: false);
        if (completedTimer > Needed) Catch();
    }

    /// <summary>Where he has to slow down, staying close is easy and counts less.</summary>
    float Weight => driver.brakeZone switch { 0 => 1, 1 => 0.25f, 2 => 0.5f, _ => 0 };

    void Catch()
    {
        isCompleted = true;
        driver.Enabled = false;
        Object.Get<VHC_CarControllerV3>()!.Held = true;
        mission.missionInfo.endObject?.Active = false;
        mission.missionInfo.completedObject.Active = true;
        DriverMissionSystem.Instance?.destination = mission.missionInfo.completedObject;
        Panels?.Chase = null;
        Panels?.ChangeMissionInfo(2);
    }

    void FailedMission()
    {
        isCompleted = true;
        Panels?.WhyFailed = "He has got away";
        DriverMissionSystem.Instance?.FailedMission();
    }
}

/// <summary>Wakes when the player has accepted, and brings the car.</summary>
public sealed class DriverPursuitMissionActiveController : Component
{
    public required DriverMission mission { get; init; }

    protected override void OnEnabled() => DriverMissionAIController.Instance?.LoadAI(mission);
}

/// <summary>Where the player tells that it is done.</summary>
public sealed class DriverPursuitMissionCompletedController : DriverMissionCompletedController;
