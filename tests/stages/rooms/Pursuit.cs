using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>This player races past a trap, and a friend sees who comes after him.</summary>
sealed class Pursuit : TwoCars
{
    public override bool Sounds => true;

    protected override string Friend => "pursuit-friend";

    protected override void Meet(Robot robot, SceneObject mine, SceneObject other)
    {
        if (!OnlineDriverPolicePursuit.Instance!.policeTriggerObject!.Active)
        {
            RoomSession.Current!.SetRoom(new() { [RoomKeys.Police] = true });
            PlayFor(robot, 0.5);
            OnlineDriverPolicePursuit.Instance.MissionControl(false);
        }
        var (line, _, _) = WorldMap.Instance!.Layout.SpeedTraps[0];
        var car = ThisPlayer.Car!;
        var way = Vector3.Transform(Vector3.UnitZ, line.Pose.Rotation);
        Vector3 At(float back) => WorldMap.Instance!.OnGround(new(line.Pose.Position.X - way.X * back, line.Pose.Position.Z - way.Z * back));
        car.StandAt(At(25) + new Vector3(0, VHC_CarControllerV3.RootHeight + 0.1f, 0), line.Pose.Rotation);
        PlayFor(robot, 1);
        robot.Picture("trap");
        car.Rigid.Velocity = way * 40;
        Until(robot, () => OnlineDriverPolicePursuit.Instance is { IsHunted: true }, "the police");
        PlayFor(robot, 1);
        robot.Picture("hunted");
        robot.Holding = key => key == Raylib_cs.KeyboardKey.S;
        Until(robot, () => car.speed < 3, "the stop");
        robot.Holding = key => key == Raylib_cs.KeyboardKey.Space;
        Until(robot, () => OnlineDriverPolicePursuit.Instance.Chase is { IsLosing: true, Part: > 0.2f }, "the police's car");
        robot.Picture("beside");
        Scenes.Find<PauseMenu>()!.Open();
        PlayFor(robot, 0.5);
        robot.Picture("menu");
        Until(robot, () => OnlineDriverPolicePursuit.Instance.HasEscaped is not null, "the end");
        PlayFor(robot, 0.5);
        robot.Holding = null;
        robot.Picture("end");
    }
}

/// <summary>The one who only watches.</summary>
sealed class PursuitFriend : TwoCars
{
    public override void Open() => Step("watch", robot =>
    {
        Join(robot, "Ride", "Join");
        OnlineDriverAIController? police = null;
        Until(robot, () => (police = OnlineDriverPolicePursuit.Instance?.aiCar) is not null, "the police");
        PlayFor(robot, 12);
        foreach (var canvas in Canvas.Shown.ToArray()) canvas.Object.Active = false;
        var eye = new SceneObject("Eye").Add(new Camera { Order = 100 }).Object;
        for (int i = 0; i < 3 && police.Live() is { } car; i++)
        {
            var from = car.Object.Position + Vector3.Transform(new(-4, 2, 7), car.Object.Rotation);
            (eye.Position, eye.Rotation) = (from, Euler.Along(car.Object.Position - from));
            PlayFor(robot, 0.1);
            robot.Picture($"{i}");
            PlayFor(robot, 4);
        }
        PlayFor(robot, 60);
    });
}
