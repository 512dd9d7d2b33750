using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The hall before a race through the traffic: three wait for a fourth.</summary>
class TrafficMeeting : Meeting
{
    protected override string Card => "Traffic";
    protected override int Friends => 2;
    protected override string Part => "traffic-friend";
}

/// <summary>On the way to the finish: the countdown, points that come and go, and the end.</summary>
class TrafficStart : TrafficMeeting
{
    protected override int Friends => 1;

    protected static OTDGameManager Game => OTDGameManager.Instance!;

    protected override void Met(Robot robot)
    {
        PlayFor(robot, 1);
        robot.Click(Robot.Find<Button>("StartNow"));
        Until(robot, () => OTDGameManager.Instance is not null, "the city");
        PlayFor(robot, 2);
        robot.Picture("waiting");
        Until(robot, () => Game.Phase == OTDPhase.Countdown, "the countdown");
        Until(robot, () => Game.UntilStart < 2.2, "2");
        robot.Picture("countdown");
        Until(robot, () => Game.Phase == OTDPhase.Race, "GO");
        Begun(robot);
    }

    protected virtual void Begun(Robot robot) => PlayFor(robot, 0.5);
}

class TrafficRaceStage : TrafficStart
{
    public override string Name => "traffic-race";

    protected override void Begun(Robot robot)
    {
        ThisPlayer.Car!.isSeatBeltUsed = true;
        robot.Holding = key => key == Raylib_cs.KeyboardKey.W;
        PlayFor(robot, 7);
        robot.Picture("driving");
        PlayFor(robot, 4);
        robot.Holding = null;
        Raced(robot);
    }

    protected virtual void Raced(Robot robot) { }
}

/// <summary>Too many rules are broken at full speed.</summary>
sealed class TrafficOut : TrafficRaceStage
{
    public override string Name => "traffic-out";

    protected override void Raced(Robot robot)
    {
        ThisPlayer.Car!.Rigid.Velocity = 20 * ThisPlayer.Car.Object.Forward;
        Game.ExpEvent(-5);
        Until(robot, () => Game.Phase == OTDPhase.Over, "the end");
        PlayFor(robot, 3.5);
    }
}

/// <summary>The own car is set before the finish; the rival still drives.</summary>
class TrafficWatch : TrafficRaceStage
{
    public override string Name => "traffic-watch";

    protected override void Raced(Robot robot)
    {
        ToFinish(robot, () => robot.Picture("finish"));
        PlayFor(robot, 3);
        Watched(robot);
    }

    protected virtual void Watched(Robot robot) { }

    public static void ToFinish(Robot robot, Action? sees = null)
    {
        var finish = Scenes.Find<OnlineTrafficDrivingSpawnPoint>()!.Level!.Finish.Pose;
        // Some roads have a bed of green in their middle.
        var place = finish.Position - finish.Forward * 45 + Vector3.Transform(Vector3.UnitX, finish.Rotation) * 3.6f;
        ThisPlayer.Car!.Rigid.Teleport(place + Vector3.UnitY * VHC_CarControllerV3.RootHeight, finish.Rotation);
        PlayFor(robot, 1);
        sees?.Invoke();
        ThisPlayer.Car!.Rigid.Velocity = finish.Forward * 16;
        robot.Holding = key => key == Raylib_cs.KeyboardKey.W;
        Until(robot, () => Game.IsWatching || Game.Phase == OTDPhase.Over, "the finish");
        robot.Holding = null;
    }
}

sealed class TrafficResultStage : TrafficWatch
{
    public override string Name => "traffic-result";

    protected override void Watched(Robot robot)
    {
        robot.Picture("watch");
        Until(robot, () => Game.Phase == OTDPhase.Over, "the end");
        PlayFor(robot, 3);
    }
}

/// <summary>Comes along, drives a little and stays behind.</summary>
sealed class TrafficFriend : RoomFriend
{
    public override void Open() => Step("come", robot =>
    {
        Dress();
        OpenMenu(robot);
        Press(robot, "Modes", "Traffic", "Play");
        Until(robot, () => Rooms.Inside, "the hall");
        Until(robot, () => OTDGameManager.Instance is { Phase: OTDPhase.Race }, "GO");
        ThisPlayer.Car!.isSeatBeltUsed = true;
        robot.Holding = key => key == Raylib_cs.KeyboardKey.W;
        PlayFor(robot, 6);
        robot.Picture("driving");
        robot.Holding = null;
        Until(robot, () => OTDGameManager.Instance?.Table?.All.Any(player => player.isFinishedGame) == true, "the winner");
        PlayFor(robot, 6);
        TrafficWatch.ToFinish(robot);
        Until(robot, () => OTDGameManager.Instance is { Phase: OTDPhase.Over }, "the end");
        PlayFor(robot, 3);
        robot.Picture("result");
        Stay(robot);
    });
}
