using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>A line that has to be crossed at speed: too slow, and fast enough.</summary>
sealed class SpeedLine : MissionStage
{
    public SpeedLine()
    {
        foreach (bool fast in (bool[])[false, true])
            Step(fast ? "Fast enough" : "Too slow", robot =>
            {
                Hold(robot, 1, KeyboardKey.Space);
                var line = Take(robot, DriverMissionType.Speed).targets[0];
                robot.Wait(0.5f);
                robot.Picture(fast ? "task" : "task-slow");
                PutCar(robot, line.WorldPose, 90, 1);
                robot.Picture("line");
                Roll(fast ? line.Get<SpeedMissionTriggerController>()!.speed + 8 : 100);
                Hold(robot, fast ? 2.6f : 3.4f, KeyboardKey.W);
                robot.Wait(fast ? 1.5f : 0.2f);
                robot.Picture(fast ? "won" : "lost");
                robot.Wait(2);
            });
    }

    internal static void Roll(float kmh)
    {
        Car.Rigid.Velocity = Car.Object.Forward * kmh / 3.6f;
        foreach (var wheel in Car.allWheelColliders) wheel.wheelCollider.Roll(kmh / 3.6f);
    }
}

/// <summary>A car that doesn't want to be followed.</summary>
sealed class Tail : MissionStage
{
    public Tail() => Step("Follow", robot =>
    {
        Take(robot, DriverMissionType.Pursuit);
        robot.Wait(1);
        robot.Picture("task");
        var thief = DriverMissionAIController.Instance!.Fleeing!;
        List<Pose> trail = [thief.Object.WorldPose];
        for (int i = 0; i < 60 && !thief.isCompleted; i++)
        {
            // As a good driver keeps behind him, on his way.
            var at = trail.FindLast(pose => Vector3.Distance(pose.Position, thief.Object.Position) > 16);
            if (at != default) Car.Rigid.Teleport(at.Position, at.Rotation);
            SpeedLine.Roll(thief.Object.Get<VHC_CarControllerV3>()!.speed);
            for (int k = 0; k < 7; k++)
            {
                Hold(robot, 0.1f, KeyboardKey.W);
                trail.Add(thief.Object.WorldPose);
            }
            if (i == 8) robot.Picture("close");
        }
        robot.Wait(1);
        robot.Picture("caught");
        PutCar(robot, Missions.destination!.WorldPose, wait: 2);
    });
}

/// <summary>A friend is fetched, and the police come after both.</summary>
sealed class Rescue : MissionStage
{
    public Rescue() => Step("Fetch him", robot =>
    {
        Database.Instance.CharacterInfo = new(RescueFriendMissionStartController.Friend, [RescueFriendMissionStartController.Friend]);
        Take(robot, DriverMissionType.RescueFriend);
        var friend = Missions.destination!.WorldPose;
        PutCar(robot, friend, 18, 1, aside: 3);
        robot.Picture("friend");
        PutCar(robot, friend, wait: 1.5f);
        Hold(robot, 6, KeyboardKey.W);
        Hold(robot, 1, KeyboardKey.N);
        robot.Picture("hunted");
    });
}
