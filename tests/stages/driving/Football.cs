using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>A ball, two goals and a car, on the pitch of the new town.</summary>
sealed class Football : DrivingStage
{
    protected override string Map => Constants.NewCity2;
    public override bool Sounds => true;

    SceneObject Ball => Scenes.FindAll<RigidBody>().Find(body => body.Object.Name == BallBorderCollider.BallName)!.Object;

    public Football()
    {
        Step("To the pitch, by the map", robot =>
        {
            Hold(robot, 0.2f, KeyboardKey.T);
            robot.Wait(1);
            robot.Picture("map");
            robot.Click(Robot.Find<Button>("RedSide"));
            robot.Wait(2);
            robot.Picture("kick-off");
            if (Vector3.Distance(Car.Object.Position, Ball.Position) > 25) throw new InvalidOperationException("The car was not brought to the ball.");
        });
        Step("Push the ball into the goal", robot =>
        {
            var ball = Ball;
            bool scored = false;
            foreach (var goal in Scenes.FindAll<GoalDetector>()) goal.Scored += () => scored = true;
            robot.Holding = key => key == KeyboardKey.W;
            for (int i = 0; i < 12 && !scored; i++)
            {
                robot.Wait(1);
                if (i is 2 or 4 or 6) robot.Picture($"push-{i}");
            }
            robot.Holding = null;
            if (!scored) throw new InvalidOperationException($"No goal: the ball lies at {ball.Position}.");
            robot.Wait(0.4f);
            robot.Picture("goal");
            robot.Wait(1.2f);
            if (!ball.Active || Vector3.Distance(ball.Position, FootballField.In(WorldMap.Instance!.Layout)[0].Middle.Position) > 4) throw new InvalidOperationException("The ball is not back on its spot.");
        });
    }
}
