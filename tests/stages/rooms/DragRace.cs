using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>This player asks a friend for a drag race, and drives it.</summary>
sealed class DragRace : TwoCars
{
    protected override string Friend => "drag-race-friend";

    protected override void Meet(Robot robot, SceneObject mine, SceneObject other)
    {
        var race = DragRaceTest.instance!;
        robot.Click(Robot.Find<Button>("Players"));
        PlayFor(robot, 1);
        robot.Picture("players");
        robot.Click(Scenes.FindAll<Button>().Last(button => button.Object.Name == "Challenge"));
        PlayFor(robot, 0.5);
        robot.Click(Robot.Find<Button>("ClosePlayers"));
        Until(robot, () => race.isPlaying, "his yes");
        PlayFor(robot, 1);
        robot.Picture("marks");
        Until(robot, () => race.Countdown is not null, "the countdown");
        robot.Picture("countdown");
        robot.Holding = key => key == KeyboardKey.W;
        PlayFor(robot, 6);
        robot.Picture("racing");
        Until(robot, () => System.Numerics.Vector3.Distance(mine.Position, race.finishObject.Position) < 90, "the line");
        robot.Picture("line");
        Until(robot, () => race.Result is not null, "the result");
        robot.Holding = null;
        robot.Picture("result");
        PlayFor(robot, 3);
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
        Until(robot, () => DragRaceTest.instance!.Countdown == 0, "the countdown");
        PlayFor(robot, 2);
        robot.Holding = key => key == KeyboardKey.W;
        Until(robot, () => DragRaceTest.instance!.Result is not null, "the result");
        robot.Picture("result");
        PlayFor(robot, 30);
    });
}
