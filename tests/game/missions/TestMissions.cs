using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>Errands on a plain, at places that a test chooses.</summary>
static class TestMissions
{
    public static Pose At(float x, float z) => Pose.Identity with { Position = new(x, 0, z) };

    public static DriverMissionSystem Make(MissionKind kind, params MissionPlace[] places)
    {
        SceneObject home = new("Missions") { Active = false };
        var missions = home.Add(new DriverMissionSystem { pools = [kind.Make(home, places)] });
        home.Add(new TrailerConnect());
        home.Active = true;
        return missions;
    }

    /// <summary>One that only runs.</summary>
    public static void Run(DriverMissionType type)
    {
        SceneObject home = new("Missions"), root = home.AddChild("Errand"), start = root.AddChild("Start");
        start.AddChild("Ring");
        var mission = root.Add(new DriverMission { missionInfo = new(5, type) { startObject = start, completedObject = root.AddChild("End") } });
        var missions = home.Add(new DriverMissionSystem { pools = [new([mission], [])] });
        missions.DriverMissionSelected(mission);
        missions.driverMissionUI.MissionAccept();
    }
}
