using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>On the docks somebody bets that one can't drift.</summary>
class DriftOffer : MissionStage
{
    protected override string Map => Constants.DocksWinterNight;

    protected static DriverDriftMissionSystem Drifts => DriverDriftMissionSystem.Instance!;

    public DriftOffer() => Step("Stop in the ring", robot =>
    {
        Drifts.StartNPC();
        PutCar(robot, Ring, 16, 1.5f, aside: 3);
        robot.Picture("giver");
        PutCar(robot, Ring, wait: 1.5f);
    });

    static Pose Ring => Drifts.driverDriftMissionList[0].missionStartObject.Children[0].WorldPose;
}

/// <summary>The same by night on the pass, and the first bends of a course there.</summary>
sealed class DriftPass : DriftOffer
{
    protected override string Map => Constants.MountainTrackSummer06;

    public DriftPass() => Step("The course", robot =>
    {
        robot.Picture("offer");
        Press(robot, KeyboardKey.Enter);
        var course = Drifts.currentMission!.Course;
        foreach (var (i, bend) in course.Bends(60).Take(2).Index())
        {
            Put(course.At(bend.From - 24));
            robot.Wait(1);
            robot.Picture($"bend-{i}");
        }
        Put(course.At(course.Length - 40));
        robot.Wait(1);
    });
}

/// <summary>The course driven by keys: with the handbrake into sharp bends until the points are there, and then cleanly to the finish.</summary>
sealed class DriftRun : DriftOffer
{
    /// <summary>km/h into a bend: whoever has lost tries it another way.</summary>
    static readonly float[] tries = [60, 52, 56];

    public DriftRun()
    {
        Step("Accept", robot => Press(robot, KeyboardKey.Enter));
        Step("Slide", robot =>
        {
            var mission = Drifts.currentMission!;
            string lost = "";
            foreach (float into in tries)
            {
                if (!Drifts.isMissionActive) Accept(mission);
                Put(mission.Course.At(0));
                robot.Wait(1.5f);
                float part = Slide(robot, mission, into);
                if (Drifts.panel == DriftPanel.Reward)
                {
                    robot.Wait(1.5f);
                    return;
                }
                lost += $" {Drifts.score.Sum} of {mission.Points} points after {part:0%} of the way.";
                robot.Wait(3);
            }
            throw new InvalidOperationException("Won nothing:" + lost);
        });
    }

    static void Accept(DriverDriftMissionInfo mission)
    {
        Drifts.StartNPC();
        Drifts.DriftMissionConfirmPanel(mission);
        Drifts.DriftMissionConfirmYes();
    }

    static float Slide(Robot robot, DriverDriftMissionInfo mission, float into)
    {
        DriftDriver driver = new(mission.Course, into);
        bool seen = false;
        while (Drifts.isMissionActive)
        {
            robot.Holding = driver.Keys(Car, Drifts.score.Sum + Drifts.score.Chain < mission.Points).Contains;
            robot.Wait(0.05f);
            if (seen || Drifts.score.Chain < 40) continue;
            seen = true;
            robot.Picture("slides");
        }
        robot.Holding = null;
        return driver.Part;
    }
}

/// <summary>What a won bet brings.</summary>
sealed class DriftReward : DriftOffer
{
    public DriftReward() => Step("Win", robot =>
    {
        Press(robot, KeyboardKey.Enter);
        Put(Drifts.currentMission!.Course.At(0));
        robot.Wait(0.5f);
        for (int i = 0; i < 400; i++) Drifts.score.Step(1, 50, true, 0.02f);
        PutCar(robot, Drifts.currentMission!.endObject.WorldPose, 30, 1);
        robot.Picture("finish");
        PutCar(robot, Drifts.currentMission!.endObject.WorldPose, wait: 2);
    });
}
