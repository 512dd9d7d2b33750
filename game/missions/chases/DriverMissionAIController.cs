using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Brings the car that the player has to catch, and takes it away again.</summary>
public sealed class DriverMissionAIController : SingletonBehaviour<DriverMissionAIController>
{
    public const string carName = "New Traffic Cars/sedanvhc";

    /// <summary>Metres between two waypoints of its way, and that it has on the player when he sets off.</summary>
    const float Apart = 30, Lead = 150;

    SceneObject? aiCar { get => field.Live(); set; }
    SceneObject? road { get => field.Live(); set; }

    /// <summary>None while nobody flees.</summary>
    public DriverPursuitMissionAICarController? Fleeing => aiCar?.Get<DriverPursuitMissionAICarController>();

    public void LoadAI(DriverMission mission)
    {
        MissionClosed();
        if (mission.place is not PursuitPlace place || Assets.Load<Template>(carName) is not { } template) return;
        var way = VHC_AIWaypointsContainer.Lay([.. place.Route.Every(Apart).Select(at => at.Position)]);
        road = way.Object;
        BrakeZoneControl(road, place);
        var start = place.Route.At(Lead);
        aiCar = template.Create(null, car =>
        {
            car.LocalPose = start with { Position = start.Position + Vector3.UnitY * VHC_CarControllerV3.RootHeight };
            var driver = car.Get<VHC_AICarController>()!;
            (driver.limitSpeed, driver.maximumSpeed, driver.waypointsContainer) = (true, 150, way);
            driver.currentWaypoint = (int)(Lead / Apart) + 1;
            driver.MissionFailedWaypoint();
            car.Add(new DriverPursuitMissionAICarController { mission = mission });
        });
        aiCar.Active = true;
        DriverMissionSystem.Instance?.destination = aiCar;
    }

    /// <summary>Only those of this way: no other driver knows them.</summary>
    static void BrakeZoneControl(SceneObject road, PursuitPlace place)
    {
        foreach (var (zone, speed) in place.BrakeZones)
        {
            var slows = road.AddChild("Brake zone");
            slows.WorldPose = zone.Pose;
            slows.Layer = Layers.Number("Ignore Raycast");
            slows.Add(new BoxCollider { Center = new(0, 2, 0), Size = new(zone.Width, 6, zone.Length), Trigger = true });
            slows.Add(new VHC_AIBrakeZone { targetSpeed = speed });
        }
    }

    public void MissionClosed()
    {
        aiCar?.Destroy();
        road?.Destroy();
        (aiCar, road) = (null, null);
    }

    protected override void OnDestroyed()
    {
        MissionClosed();
        base.OnDestroyed();
    }
}
