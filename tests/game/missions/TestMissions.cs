using Quarv.Engine;

namespace Quarv.Tests;

static class TestMissions
{
    /// <summary>An errand that only runs.</summary>
    public static void Run(DriverMissionType type)
    {
        DriverMissionSystem.Instance?.driverMissionUI.MissionDecline();
        SceneObject home = new("Missions"), root = home.AddChild("Errand"), start = root.AddChild("Start");
        start.AddChild("Ring");
        var mission = root.Add(new DriverMission { missionInfo = new(5, type) { startObject = start, completedObject = root.AddChild("End") } });
        var missions = home.Add(new DriverMissionSystem { pools = [new([mission], [])] });
        missions.DriverMissionSelected(mission);
        missions.driverMissionUI.MissionAccept();
    }
}
