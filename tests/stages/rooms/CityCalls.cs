using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The whole city follows a car: both gather, and then stay close to it.</summary>
sealed class ChaseQuest : TwoCars
{
    protected override string Friend => "chase-quest-friend";

    protected override void Meet(Robot robot, SceneObject mine, SceneObject other)
    {
        var chase = MultiplayerQuestGuilty.Instance!;
        chase.SendStepData(2);
        Until(robot, () => chase.Step == ChaseStep.Waiting, "the call");
        PlayFor(robot, 0.7);
        robot.Picture("call");
        Until(robot, () => chase.IsAsked, "the question");
        PlayFor(robot, 1);
        robot.Picture("question");
        robot.Click(Robot.Find<Button>("Accept"));
        Until(robot, () => chase.enteredPlayerID.Count == 2, "both");
        PlayFor(robot, 1);
        robot.Picture("gathered");
        // Nobody looks at a clock for 100 s.
        RoomSession.Instance.Client.SceneView(Quarv.Wire.ViewIds.Chase).Call(Quarv.Wire.SceneCalls.QuestArea, chase.areaID, (float)RoomSession.Instance.Client.Clock + 2);
        Until(robot, () => chase.Car is not null, "the car");
        for (int i = 0; i < 3; i++)
        {
            // As somebody would who drives well.
            for (double until = Clock.Time + 9; Clock.Time < until && chase.Car is { } car; PlayFor(robot, 0.03))
            {
                var place = car.Object.WorldPose;
                if (Vector3.Distance(place.Position, ThisPlayer.Car!.Object.Position) > 25) ThisPlayer.Car.StandAt(place.Position - 14 * place.Forward, place.Rotation);
                ThisPlayer.Car.Rigid.Velocity = car.Object.Get<RigidBody>()!.Velocity;
            }
            robot.Picture($"chase-{i}");
        }
        Until(robot, () => chase.Result is not null, "the end");
        PlayFor(robot, 0.7);
        robot.Picture("end");
    }
}

sealed class ChaseQuestFriend : TwoCars
{
    public override void Open() => Step("join the chase", robot =>
    {
        Join(robot, "Ride", "Join");
        var chase = MultiplayerQuestGuilty.Instance!;
        Until(robot, () => chase.IsAsked, "the question");
        PlayFor(robot, 1);
        chase.Join();
        Until(robot, () => chase.Car is not null, "the car");
        PlayFor(robot, 3);
        robot.Picture("follows");
        PlayFor(robot, 90);
    });
}

/// <summary>A square lights up, and this player is there in time.</summary>
sealed class QuestArea : TwoCars
{
    protected override void Meet(Robot robot, SceneObject mine, SceneObject other)
    {
        var squares = OnlineQuestTimer.Instance!;
        squares.FindQuestTime();
        Until(robot, () => squares.questTimerActive, "the call");
        PlayFor(robot, 0.7);
        robot.Picture("call");
        Until(robot, () => squares.Open is not null, "the square");
        var (open, car) = (squares.Open!, ThisPlayer.Car!);
        var place = open.Zone.Pose;
        var road = WorldMap.Instance!.NearestRoad(place.Position + 45 * Vector3.Transform(Vector3.UnitX, place.Rotation), Vector3.UnitZ) ?? place;
        car.StandAt(road.Position + VHC_CarControllerV3.RootHeight * Vector3.UnitY, Euler.Along((place.Position - road.Position) with { Y = 0 }));
        PlayFor(robot, 1);
        robot.Picture("square");
        car.StandAt(place.Position + VHC_CarControllerV3.RootHeight * Vector3.UnitY, place.Rotation);
        Until(robot, () => open.enterAreaPlayerID.Count == 1, "his car in it");
        PlayFor(robot, 1);
        robot.Picture("inside");
        Until(robot, () => open.Result is not null, "the end");
        PlayFor(robot, 0.7);
        robot.Picture("end");
    }
}
