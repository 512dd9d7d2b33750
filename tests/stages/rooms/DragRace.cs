using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>This player asks a friend for a drag race, and both drive off.</summary>
class DragRace : TwoCars
{
    protected override string Friend => "drag-race-friend";

    protected override void Meet(Robot robot, SceneObject mine, SceneObject other)
    {
        var race = DragRaceTest.instance!;
        robot.Click(Robot.Find<Button>("DragRace"));
        PlayFor(robot, 1);
        robot.Picture("players");
        robot.Click(Scenes.FindAll<Button>().Last(button => button.Object.Name == "Challenge"));
        PlayFor(robot, 0.5);
        robot.Click(Robot.Find<Button>("ClosePlayers"));
        Until(robot, () => race is { isPlaying: true, Left: < 4 }, "his yes");
        robot.Picture("marks");
        Until(robot, () => race.Left < 2.2f, "the count");
        PlayFor(robot, 0.1);
        robot.Picture("count");
        robot.Holding = key => key == KeyboardKey.W;
        Until(robot, () => race.Left < 0, "the start");
        PlayFor(robot, 0.2);
        robot.Picture("go");
        PlayFor(robot, 4);
        robot.Picture("racing");
        Finish(robot, race);
    }

    protected virtual void Finish(Robot robot, DragRaceTest race) { }
}

/// <summary>The same race to its end.</summary>
sealed class DragResult : DragRace
{
    protected override void Finish(Robot robot, DragRaceTest race)
    {
        Until(robot, () => Vector3.Distance(ThisPlayer.Car!.Object.Position, race.finishObject.Position) < 90, "the line");
        robot.Picture("line");
        Until(robot, () => race.Result is not null, "the result");
        robot.Holding = null;
        PlayFor(robot, 0.7);
        robot.Picture("result");
    }
}

/// <summary>He asks on foot, and reads why nothing comes of it.</summary>
sealed class DragOnFoot : TwoCars
{
    protected override void Meet(Robot robot, SceneObject mine, SceneObject other)
    {
        TwoWalkers.GetOut(robot);
        PlayFor(robot, 3);
        TwoWalkers.Press(robot, KeyboardKey.Tab, 0.2);
        robot.Click(Robot.Find<Button>("Players"));
        PlayFor(robot, 1);
        // The list keeps the pointer free.
        TwoWalkers.Press(robot, KeyboardKey.Tab, 0.2);
        var flag = Scenes.FindAll<Button>().Last(button => button.Object.Name == "Challenge");
        robot.Move(flag.InWindow().Centre);
        PlayFor(robot, 1);
        robot.Picture("hint");
        robot.Click(flag);
        PlayFor(robot, 1);
        robot.Picture("told");
    }
}

/// <summary>The player gives the race up on the way, and both hear it.</summary>
sealed class DragGivenUp : DragRace
{
    protected override void Finish(Robot robot, DragRaceTest race)
    {
        robot.Holding = null;
        robot.Press(KeyboardKey.Escape);
        PlayFor(robot, 0.5);
        robot.Click(Robot.Find<Button>("Recover"));
        PlayFor(robot, 0.5);
        robot.Picture("question");
        robot.Click(Robot.Find<Button>("GiveUp"));
        Until(robot, () => !race.isPlaying, "the end");
        PlayFor(robot, 0.7);
        robot.Picture("over");
    }
}

/// <summary>Says yes, and drives off a little later.</summary>
sealed class DragRaceFriend : TwoCars
{
    public override void Open() => Step("join and race", robot =>
    {
        Join(robot, "Ride", "Join");
        Until(robot, () => DragRaceTest.instance is { loadUI: true }, "the question");
        PlayFor(robot, 0.7);
        robot.Picture("question");
        robot.Click(Robot.Find<Button>("Accept"));
        Until(robot, () => DragRaceTest.instance!.Left < 0, "the start");
        PlayFor(robot, 1);
        robot.Holding = key => key == KeyboardKey.W;
        Until(robot, () => DragRaceTest.instance!.Result is not null, "the result");
        PlayFor(robot, 0.7);
        robot.Picture("result");
        PlayFor(robot, 30);
    });
}

/// <summary>A friend asks this player.</summary>
sealed class DragChallenge : TwoCars
{
    protected override string Friend => "drag-challenge-friend";

    protected override void Meet(Robot robot, SceneObject mine, SceneObject other)
    {
        Until(robot, () => DragRaceTest.instance is { loadUI: true }, "his question");
        PlayFor(robot, 1);
        robot.Picture("question");
    }
}

sealed class DragChallengeFriend : TwoCars
{
    public override void Open() => Step("join and ask", robot =>
    {
        Equip = () =>
        {
            Database.Instance.ReputationPoint = 900;
            Database.Instance.PlayerBadgeData = new() { ["CharacterHousePlayerBadge"] = 1, ["CharacterOnlineCafePlayerBadge"] = 1 };
        };
        Join(robot, "Ride", "Join");
        PlayFor(robot, 7);
        NetworkManager.Instance!.localCar!.Get<DragRaceCar>()!.SendRaceRequest(RoomSession.Instance.Client.Master!.Name);
        PlayFor(robot, 60);
    });
}
