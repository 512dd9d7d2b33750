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
            foreach (var net in Scenes.FindAll<GoalDetector>()) net.Scored += () => scored = true;
            // The one that he looks at; he keeps behind the ball, as seen from there.
            var goal = Scenes.FindAll<GoalDetector>().MaxBy(goal => Vector3.Dot(goal.Object.Position - Car.Object.Position, Car.Object.Forward))!.Object.Position;
            for (int i = 0; i < 200 && !scored; i++)
            {
                var back = Vector3.Normalize((ball.Position - goal) with { Y = 0 });
                // He has run past it, as one does.
                if (i is 100 or 150) Car.StandAt(ball.Position + back * 9, Euler.Along(-back));
                var behind = ball.Position + back * 1.2f;
                var way = Vector3.Transform(behind - Car.Object.Position, Quaternion.Conjugate(Car.Object.Rotation));
                float aside = way.Z > 1 ? way.X / way.Z : 0;
                Hold(robot, 0.1f, [KeyboardKey.W, .. aside > 0.04f ? [KeyboardKey.D] : aside < -0.04f ? (KeyboardKey[])[KeyboardKey.A] : []]);
                if (i is 20 or 40 or 60) robot.Picture($"push-{i / 10}");
            }
            if (!scored) throw new InvalidOperationException($"No goal: the ball lies at {ball.Position}.");
            robot.Wait(0.4f);
            robot.Picture("goal");
            robot.Wait(1.2f);
            if (!ball.Active || Vector3.Distance(ball.Position, FootballField.In(WorldMap.Instance!.Layout)[0].Middle.Position) > 4) throw new InvalidOperationException("The ball is not back on its spot.");
        });
    }
}
