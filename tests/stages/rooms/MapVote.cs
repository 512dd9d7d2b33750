using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Two in one city agree to go to another one, and meet there again.</summary>
sealed class MapVote : TwoCars
{
    protected override string Friend => "map-vote-friend";

    protected override void Meet(Robot robot, SceneObject mine, SceneObject other)
    {
        // On foot the mouse turns the view, and still has to choose a city.
        robot.Holding = key => key == Raylib_cs.KeyboardKey.U;
        PlayFor(robot, 0.1);
        robot.Holding = null;
        Until(robot, () => ThisPlayer.IsOut, "the street");
        PlayFor(robot, 2);
        robot.Press(Raylib_cs.KeyboardKey.Escape);
        PlayFor(robot, 0.7);
        robot.Picture("menu");
        robot.Click(Robot.Find<Button>("OtherCity"));
        PlayFor(robot, 0.7);
        robot.Picture("asked");
        var vote = MapChanger.Instance!;
        Until(robot, () => vote.State == Quarv.MapVote.Poll, "his yes");
        PlayFor(robot, 1);
        if (Hand.IsLooking) throw new InvalidOperationException("No click reaches the cities.");
        robot.Click(Robot.Find<Button>($"{Quarv.Weather.SFDay}"));
        PlayFor(robot, 1);
        robot.Picture("poll");
        Until(robot, () => vote.State == Quarv.MapVote.Leaving, "his vote");
        PlayFor(robot, 0.5);
        robot.Picture("leaving");
        Until(robot, () => Scenes.Active.Name == Constants.SFDay && Players.All.Count == 2, "the other city");
        PlayFor(robot, 3);
    }
}

sealed class MapVoteFriend : TwoCars
{
    public override void Open() => Step("join and vote", robot =>
    {
        Join(robot, "Ride", "Join");
        Until(robot, () => MapChanger.Instance!.State == Quarv.MapVote.Offer, "the offer");
        PlayFor(robot, 2);
        robot.Picture("offer");
        robot.Holding = key => key == Raylib_cs.KeyboardKey.Enter;
        PlayFor(robot, 0.2);
        robot.Holding = null;
        Until(robot, () => MapChanger.Instance!.State == Quarv.MapVote.Poll, "the poll");
        PlayFor(robot, 4);
        robot.Picture("poll");
        robot.Click(Robot.Find<Button>($"{Quarv.Weather.SFDay}"));
        Until(robot, () => Scenes.Active.Name == Constants.SFDay && Players.All.Count == 2, "the other city");
        PlayFor(robot, 3);
        robot.Picture("there");
        PlayFor(robot, 60);
    });
}
