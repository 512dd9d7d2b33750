using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Two want something of the player at once: he answers the one he reads, and then hears the other.</summary>
sealed class OneQuestion : MissionStage
{
    protected override string Map => Constants.SFDay;

    public OneQuestion()
    {
        Step("Both ask", robot =>
        {
            Missions.StartMission();
            robot.Wait(7);
            var bet = DriverDriftMissionSystem.Instance!.driverDriftMissionList[0].missionStartObject.WorldPose;
            Missions.missionList.First(mission => mission.missionInfo.driverMissionType == DriverMissionType.FindKey).missionInfo.startObject.WorldPose = bet;
            PutCar(robot, bet, wait: 1.5f);
            robot.Picture("first");
        });
        Step("No to the first", robot =>
        {
            robot.Press(KeyboardKey.Escape);
            robot.Wait(0.7f);
            robot.Picture("second");
            Press(robot, KeyboardKey.Enter);
            if (DriverDriftMissionSystem.Instance!.isMissionActive == Missions.missionActive) throw new InvalidOperationException("One press has answered something else.");
        });
    }
}
