using System.Diagnostics;
using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Two meet on the platform, and one of them is pushed.</summary>
class Arena : TwoCars
{
    protected virtual bool Teams => false;
    protected virtual int Size => 2;
    protected override string Friend => "arena-friend";

    protected static OnlineBattleRoyaleSystem Match => OnlineBattleRoyaleSystem.Instance!;

    public override void Open() => Step("meet in the arena", robot =>
    {
        Enter(robot, Teams, Size);
        PlayFor(robot, 2);
        robot.Picture("waits");
        for (int i = 1; i < Size; i++) Call(Friend, i);
        // A busy machine may need more than the match gives them.
        Until(robot, () =>
        {
            Match.Stood = Clock.RealTime;
            return Match.Phase == ArenaPhase.Countdown;
        }, "the friends");
        Count(robot);
        Until(robot, () => Match.Phase == ArenaPhase.Rounds, "the start");
        Fight(robot, ThisPlayer.Car!);
    });

    protected static void Enter(Robot robot, bool teams, int size)
    {
        OpenMenu(robot);
        var way = RoomSession.Instance.Connect();
        Until(robot, () => way.IsCompleted, "the service");
        OBRManager.Enter("arena", teams, size);
        Until(robot, () => Rooms.Inside, "the room");
        Rooms.LoadLevel(Constants.OBR);
        Until(robot, () => OnlineBattleRoyaleSystem.Instance is not null && ThisPlayer.Car is not null, "the platform");
    }

    protected virtual void Count(Robot robot)
    {
        PlayFor(robot, 1.2);
        robot.Picture("count");
    }

    protected virtual void Fight(Robot robot, VHC_CarControllerV3 car)
    {
        PlayFor(robot, 1.5);
        robot.Picture("ring");
        var rival = Players.All.First(player => player.playerObj != car.Object).playerObj!;
        var way = Vector3.Normalize((rival.Position - car.Object.Position) with { Y = 0 });
        car.StandAt(rival.Position - 6 * way, Euler.Along(way));
        robot.Holding = key => key == KeyboardKey.W;
        PlayFor(robot, 2.5);
        robot.Picture("push");
        robot.Holding = null;
    }

    protected static void DriveOff(Robot robot, VHC_CarControllerV3 car)
    {
        var out_ = Vector3.Normalize(car.Object.Position with { Y = 0 });
        car.StandAt(out_ * 55 + new Vector3(0, Match.Deck + 0.8f, 0), Euler.Along(out_));
        robot.Holding = key => key == KeyboardKey.W;
    }
}

/// <summary>Over the edge, slowly, and into the sea.</summary>
class ArenaFall : Arena
{
    protected override void Fight(Robot robot, VHC_CarControllerV3 car)
    {
        DriveOff(robot, car);
        Until(robot, () => car.Object.Position.Y < Match.Deck - 1, "the edge");
        robot.Picture("edge");
        Until(robot, () => car.Object.Position.Y < 0, "the water");
        PlayFor(robot, 0.4);
        robot.Picture("splash");
        robot.Holding = null;
        Until(robot, () => Match.Since > 3.5f, "the result");
        robot.Picture("result");
    }
}

/// <summary>The last ring: the nearest to its middle wins.</summary>
sealed class ArenaLastRing : Arena
{
    protected override string Friend => "arena-last-ring-friend";

    /// <summary>Nobody looks on for two minutes: all rings lie in one place, and both are in it when the first four go out at once.</summary>
    protected override void Count(Robot robot)
    {
        var client = RoomSession.Instance.Client;
        client.SetRoom(new() { ["OBRLevelOrder"] = "[0,0,0,0,0]" });
        ToMiddle(3);
        // A busy machine may be late with it; then the rounds take their time.
        Until(robot, () => Match.Phase == ArenaPhase.Rounds || Players.All.All(player => player.playerObj is { } car && Vector3.Distance(car.Position, Match.Centres[0]) < 7), "both in the middle");
        Hurry(robot);
    }

    /// <summary>In both games.</summary>
    public static void Hurry(Robot robot)
    {
        Until(robot, () => Match.Phase == ArenaPhase.Rounds, "the start");
        Match.Start -= OnlineBattleRoyaleSystem.timeIncTemp[3] + 5;
    }

    public static void ToMiddle(float aside) => ThisPlayer.Car!.StandAt(Match.Centres[0] + new Vector3(aside, 0.8f, 0), Quaternion.Identity);

    protected override void Fight(Robot robot, VHC_CarControllerV3 car)
    {
        while (Match.roundCount < OnlineBattleRoyaleSystem.Rounds - 1) PlayFor(robot, 0.5);
        PlayFor(robot, 1);
        robot.Picture("ring");
        Until(robot, () => Match.timer < 4, "the last seconds");
        robot.Picture("hurry");
        Until(robot, () => Match.Since > 3.5f, "the result");
        robot.Picture("result");
    }
}

sealed class ArenaLastRingFriend : ArenaFriend
{
    protected override void Wait(Robot robot)
    {
        Until(robot, () => Match.Phase == ArenaPhase.Countdown, "the count");
        ArenaLastRing.ToMiddle(-4);
        ArenaLastRing.Hurry(robot);
        PlayFor(robot, 200);
    }
}

/// <summary>Whoever is out looks on, from one car to the next.</summary>
sealed class ArenaWatch : Arena
{
    protected override int Size => 3;

    protected override void Fight(Robot robot, VHC_CarControllerV3 car)
    {
        DriveOff(robot, car);
        Until(robot, () => Match.Watched is not null, "somebody to watch");
        robot.Holding = null;
        PlayFor(robot, 1.5);
        robot.Picture("first");
        robot.Holding = key => key == KeyboardKey.Space;
        PlayFor(robot, 0.2);
        robot.Holding = null;
        PlayFor(robot, 1);
        robot.Picture("next");
    }
}

/// <summary>Two red cars against a yellow one.</summary>
sealed class TeamArena : Arena
{
    protected override bool Teams => true;
    protected override int Size => 3;
    protected override string Friend => "team-arena-friend";
}

sealed class TeamArenaFriend : ArenaFriend
{
    protected override bool Teams => true;
}

class ArenaFriend : Arena
{
    public override void Open() => Step("join the match", robot =>
    {
        Enter(robot, Teams, Size);
        Wait(robot);
        Until(robot, () => Match.Phase == ArenaPhase.Rounds, "the start");
        PlayFor(robot, 120);
    });

    protected virtual void Wait(Robot robot) { }
}

/// <summary>By way of the queue, and after the result at once against the same rival: both press the same button.</summary>
class ArenaAgain : Arena
{
    public override void Open() => Step("play twice", robot =>
    {
        OpenMenu(robot);
        Press(robot, "Modes", "Arena");
        Begin(robot);
        Until(robot, () => OnlineBattleRoyaleSystem.Instance is { Phase: ArenaPhase.Rounds }, "the start");
        Play(robot);
        Until(robot, () => Match.Since > 3.5f, "the result");
        robot.Picture("result");
        Press(robot, "Again");
        var clock = Stopwatch.StartNew();
        Until(robot, () => Scenes.Active.Name == Constants.Menu && MatchmakingSystem.Instance is { startedRoomSearch: true }, "the queue");
        PlayFor(robot, 1);
        robot.Picture("queue");
        Until(robot, () => OnlineBattleRoyaleSystem.Instance is { Phase: ArenaPhase.Countdown or ArenaPhase.Rounds }, "the second match");
        Log.Warning($"The second match began {clock.Elapsed.TotalSeconds:0} s after the first.");
    });

    protected virtual void Begin(Robot robot)
    {
        robot.Click(Robot.Find<Engine.Switch>("TwoAreEnough"));
        Call("arena-again-friend");
    }

    protected virtual void Play(Robot robot) => Until(robot, () => Match.Phase == ArenaPhase.Over, "the end");
}

sealed class ArenaAgainFriend : ArenaAgain
{
    protected override void Begin(Robot robot) { }

    /// <summary>A shorter match isn't paid.</summary>
    protected override void Play(Robot robot)
    {
        PlayFor(robot, OBRResultManager.Shortest + 2);
        DriveOff(robot, ThisPlayer.Car!);
        Until(robot, () => Match.Phase == ArenaPhase.Over, "the sea");
        robot.Holding = null;
    }
}
