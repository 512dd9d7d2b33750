using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>The ocean city with a car that drives itself, and the camera behind it.</summary>
abstract class RivalStage : DrivingStage
{
    protected static VHC_AICarController Send(string id, Pose start, VHC_AICarController driver)
    {
        Assets.Load<Template>(id)!.Create(null, place =>
        {
            place.Get<VHC_CarControllerV3>()!.externalController = true;
            place.LocalPose = start with { Position = start.Position + Vector3.UnitY * VHC_CarControllerV3.RootHeight };
            place.Add(driver);
        });
        return driver;
    }

    protected static void Watch(SceneObject car) => VHC_SceneManager.Instance!.activePlayerCamera!.SetTarget(car);

    /// <summary>Without the panel of the player's own car.</summary>
    protected static void Picture(Robot robot, string name)
    {
        var panels = Canvas.Shown.ToArray();
        foreach (var panel in panels) panel.Object.Active = false;
        robot.Picture(name);
        foreach (var panel in panels) panel.Object.Active = true;
    }
}

/// <summary>Laps the square in the middle of the town, where somebody has left his car on the road.</summary>
sealed class Rival : RivalStage
{
    VHC_AICarController rival = null!;
    SceneObject parked = null!;

    public Rival()
    {
        Until("Towards the parked car", () => Vector3.Distance(rival.Object.Position, parked.Position) < 16);
        Until("Round it", () => Vector3.Dot(parked.Position - rival.Object.Position, rival.Object.Forward) < 2);
        Until("Before the corner", () => rival.ZoneSpeed is not null);
        Until("A lap", () => rival.lap > 0);
    }

    void Until(string name, Func<bool> done) => Step(name, robot =>
    {
        for (int i = 0; i < 400 && !done(); i++) robot.Wait(0.1f);
        Picture(robot, name.Replace(' ', '-').ToLowerInvariant());
    });

    public override void Open()
    {
        base.Open();
        var layout = WorldMap.Instance!.Layout;
        string[] corners = ["South Arcade & West Arcade", "North Arcade & West Arcade", "North Arcade & East Arcade", "South Arcade & East Arcade"];
        var round = layout.Courses.Through([.. corners, corners[0]])!.Every(30).Select(place => place.Position).ToList();
        var lane = layout.Strips.First(strip => strip.Edge.Street == "West Arcade"
            && strip.At(strip.Length / 2, 0).Position is { Y: > -60 and < 60 });
        int way = lane.At(0, 0).Forward.Y > 0 ? 1 : -1;
        rival = Send("m4", layout.PoseOn(lane, way > 0 ? 10 : lane.Length - 10, lane.Lane(0, way), way), new()
        {
            waypointsContainer = VHC_AIWaypointsContainer.Lay(round), limitSpeed = true, maximumSpeed = 90,
        });
        parked = Assets.Load<Template>("golf")!.Create(null, place =>
        {
            (place.Get<VHC_CarControllerV3>()!.externalController, place.Get<VHC_CarControllerV3>()!.handbrakeInput) = (true, 1);
            var spot = layout.PoseOn(lane, lane.Length / 2 + way * 25, lane.Lane(0, way), way);
            place.LocalPose = spot with { Position = spot.Position + Vector3.UnitY * VHC_CarControllerV3.RootHeight };
        });
        Watch(rival.Object);
    }
}

/// <summary>The player flees, and the police keep up with him.</summary>
sealed class Chase : RivalStage
{
    VHC_AICarController police = null!;

    public Chase()
    {
        Hold("Flee", 7, KeyboardKey.W);
        Step("Behind him", robot => Picture(robot, "behind-him"));
        Hold("Brake", 2, KeyboardKey.S);
        Step("Beside him", robot => Picture(robot, "beside-him"));
    }

    public override void Open()
    {
        base.Open();
        var start = Car.Object.WorldPose;
        police = Assets.Load<Template>(RoomProtocol.Interceptor)!.Create(null,
            place => place.LocalPose = start with { Position = start.Position - Car.Object.Forward * 30 }).Get<VHC_AICarController>()!;
        police.Enabled = true;
        police.DetectorControl();
        police.targetsInZone.Add(Car);
        Watch(police.Object);
    }
}
