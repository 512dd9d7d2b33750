using System.Diagnostics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Two look for a rival and find each other.</summary>
class RankedFound : TwoCars
{
    protected override string Friend => "ranked-friend";

    /// <summary>A picture takes its time.</summary>
    protected virtual bool IsShown => true;

    protected static OnlineRankedRaceSystem Race => OnlineRankedRaceSystem.Instance!;
    protected static OnlineRankedRaceUIController Flow => OnlineRankedRaceUIController.Instance!;

    public override void Open() => Step("find a rival", robot =>
    {
        OpenMenu(robot);
        var way = RoomSession.Instance.Connect();
        Until(robot, () => way.IsCompleted, "the service");
        Call(Friend);
        Press(robot, "Modes", "Ranked race");
        Until(robot, () => RoomSession.Instance.Client.Rooms.Values.Any(room => room.Lobby == Wire.RoomProtocol.RatedLobby), "the friend");
        robot.Click(Robot.Find<Button>("FindRival"));
        Until(robot, () => RankedMatching.Instance is { Found: not null }, "a rival");
        var clock = Stopwatch.StartNew();
        if (IsShown)
        {
            PlayFor(robot, 0.4);
            clock.Stop();
            robot.Picture("found");
            clock.Start();
        }
        Until(robot, () => Scenes.Active.Name != Constants.Menu, "the loading picture");
        Log.Warning($"The loading picture came {clock.ElapsedMilliseconds} ms after the rival.");
        Found(robot);
    });

    protected static void Look(Robot robot)
    {
        OpenMenu(robot);
        Press(robot, "Modes", "Ranked race", "FindRival");
    }

    protected virtual void Found(Robot robot) { }
}

/// <summary>Names, film, start, and the finish of the first.</summary>
sealed class RankedRivals : RankedFound
{
    protected override bool IsShown => false;

    protected override void Found(Robot robot)
    {
        Until(robot, () => OnlineRankedRaceUIController.Instance is { Phase: RankedPhase.Names }, "the names");
        PlayFor(robot, 1);
        robot.Picture("names");
        Until(robot, () => Race.UntilStart < 2, "the count");
        robot.Picture("count");
        Until(robot, () => Race.IsDriving, "GO");
        robot.Holding = key => key == Raylib_cs.KeyboardKey.W;
        PlayFor(robot, 2.5);
        robot.Picture("start");
        robot.Holding = null;
        // Nobody is believed to be there sooner.
        PlayFor(robot, 25);
        foreach (var gate in Race.Race.Checkpoints.Append(Race.Race.Finish))
        {
            Race.Car!.StandAt(PlayerSpawner.OnWheels(gate.Pose).Position, gate.Pose.Rotation);
            PlayFor(robot, 0.7);
        }
        Until(robot, () => Flow.Phase == RankedPhase.Over, "the end");
        PlayFor(robot, 5);
        robot.Picture("result");
    }
}

/// <summary>The other copy.</summary>
sealed class RankedFriend : RankedFound
{
    public override void Open() => Step("race", robot =>
    {
        Look(robot);
        Until(robot, () => OnlineRankedRaceUIController.Instance is { Phase: RankedPhase.Over }, "the end");
        PlayFor(robot, 4);
    });
}
