using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>A ball, two goals and a car, on a field that stands in the sea until the new town has one.</summary>
sealed class Football : DrivingStage
{
    static readonly Pose field = new(new(-250, 3, -900), Quaternion.Identity, Vector3.One);

    protected override string Map => Constants.NewCity2;
    public override bool Sounds => true;

    SceneObject Ball => Scenes.FindAll<RigidBody>().Find(body => body.Object.Name == BallBorderCollider.BallName)!.Object;

    public override void Open()
    {
        MapMaker.Define(MapCatalogue.Scenes.First(map => map.Name == Constants.MultiplayerSceneDay) with { Name = Constants.NewCity2, Title = "New Town" });
        base.Open();
        var home = new SceneObject("Field");
        home.WorldPose = field;
        home.Add(new BoxCollider { Center = new(0, -1, 0), Size = new(90, 2, 130), Surface = GroundKind.Grass });
        home.Add(new Visible { Shape = Prop.ShapeOf(DrawField), To = 900 });
        FootballPitch.AddPitch(home, field);
    }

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
            if (!ball.Active || Vector3.Distance(ball.Position, field.Position) > 4) throw new InvalidOperationException("The ball is not back on its spot.");
        });
    }

    static void DrawField(PropPen pen)
    {
        Facing[] grass = [Facing.Plain(0x4F8A3C, 0.05f), Facing.Plain(0x5A9746, 0.05f)];
        Facing line = Facing.Plain(0xF0F2EA, 0.1f);
        for (int i = 0; i < 13; i++) pen.Box(0, -2, -60 + i * 10, 90, 2, 10, grass[i % 2]);
        foreach (int side in (int[])[-1, 1])
        {
            pen.Box(0, 0, side * FootballPitch.Length / 2, FootballPitch.Width, 0.02f, 0.2f, line);
            pen.Box(side * FootballPitch.Width / 2, 0, 0, 0.2f, 0.02f, FootballPitch.Length, line);
        }
        pen.Box(0, 0, 0, FootballPitch.Width, 0.02f, 0.2f, line);
    }
}
