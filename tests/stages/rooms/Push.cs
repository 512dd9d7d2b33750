using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Drives up behind the friend and pushes him along. Each copy sees the same.</summary>
sealed class Push : TwoCars
{
    protected override string Friend => "push-friend";

    protected override void Meet(Robot robot, SceneObject mine, SceneObject other)
    {
        var car = mine.Get<VHC_CarControllerV3>()!;
        car.StandAt(other.Position - other.Forward * 9 + Vector3.UnitY * 0.1f, other.Rotation);
        PlayFor(robot, 1);
        var from = other.Position;
        robot.Holding = key => key == KeyboardKey.W;
        for (int i = 0; i < 5; i++)
        {
            PlayFor(robot, 0.7);
            robot.Picture($"{i}");
        }
        robot.Holding = null;
        PlayFor(robot, 3);
        float pushed = Vector3.Distance(from, other.Position), apart = Vector3.Distance(mine.Position, other.Position);
        if (pushed < 3 || apart > 30) throw new InvalidOperationException($"He was pushed {pushed} m, and is {apart} m away.");
    }
}

/// <summary>Waits on a wide avenue, away from parked cars.</summary>
sealed class PushFriend : TwoCars
{
    public override void Open() => Step("join and wait", robot =>
    {
        Join(robot, "Ride", "Join");
        PlayFor(robot, 2);
        var avenue = WorldMap.Instance!.OnGround(new(-250, -417));
        NetworkManager.Instance!.localCar!.Get<VHC_CarControllerV3>()!.StandAt(avenue + Vector3.UnitY * 0.1f, Euler.ToRotation(new(0, 90, 0)));
        PlayFor(robot, 25);
    });
}
