using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Series and levels in the menu.</summary>
sealed class Career : Stage
{
    public Career()
    {
        Step("Single player", robot =>
        {
            robot.Click(Robot.Find<Button>("Play"));
            robot.Wait(1);
            robot.Picture("parking");
        });
        Step("Another series", robot =>
        {
            robot.Click(Robot.Find<Button>("ta"));
            robot.Wait(1);
        });
    }

    public override void Open()
    {
        Database.Instance.OpenLevels = ["8", "23", "1", "4", "1"];
        _ = Scenes.Load(Constants.Menu);
    }
}

/// <summary>From the start into the first bay, and the win.</summary>
sealed class ParkingLevel : LevelStage
{
    protected override string? Level => "pa13";

    public ParkingLevel()
    {
        Hold("Set off", 3, KeyboardKey.W);
        Step("Before the bay", robot =>
        {
            robot.Picture("start");
            Before(Runner.busStops[0].Object, 16, 10);
            robot.Wait(1);
            robot.Picture("bay");
            Before(Runner.busStops[0].Object, 0);
            robot.Wait(0.5f);
        });
    }
}

sealed class TimeAttack : LevelStage
{
    protected override string? Level => "ta1";

    public TimeAttack()
    {
        Hold("Set off", 4, KeyboardKey.W);
        Step("Through a ring", robot =>
        {
            robot.Picture("start");
            Before(Runner.CController!.Checkpoints[0].Object, 22, 60);
            robot.Wait(0.4f);
            robot.Picture("ring");
            robot.Wait(1.2f);
        });
        Step("To the finish", robot =>
        {
            while (Runner.CController!.CheckpointIndex < Runner.CController.Checkpoints.Length - 1) Runner.CController.OpenNextCheckpoint();
            Before(Runner.CController.Current!.Object, 20, 50);
            robot.Wait(0.3f);
            robot.Picture("finish");
        });
    }
}

sealed class RaceLevel : LevelStage
{
    protected override string? Level => "rl1";

    public RaceLevel()
    {
        Step("Count", robot =>
        {
            robot.Wait(0.6f);
            robot.Picture("count");
            robot.Wait(2.6f);
        });
        Hold("Race", 4, KeyboardKey.W);
    }
}

sealed class CityLevel : LevelStage
{
    protected override string? Level => "cn6";
    protected override string Map => Constants.MultiplayerSceneNight;

    public CityLevel() => Hold("Set off", 5, KeyboardKey.W);
}

sealed class LevelWon : LevelStage
{
    protected override string? Level => "pa7";

    public LevelWon()
    {
        Step("Win", robot =>
        {
            Runner.Win();
            robot.Wait(1.6f);
            robot.Picture("counting");
            robot.Wait(3);
            robot.Picture("counted");
        });
        Step("On by one key", robot =>
        {
            robot.Press(KeyboardKey.Enter);
            robot.Wait(2);
        });
    }
}

sealed class LevelLost : LevelStage
{
    protected override string? Level => "ta4";

    public LevelLost()
    {
        Hold("Set off", 4, KeyboardKey.W);
        Step("Lose", robot =>
        {
            Runner.Lose(Reason.timesup);
            robot.Wait(2.5f);
        });
    }
}

/// <summary>After a crash one goes on a little before it, for a coin.</summary>
sealed class LevelGoesOn : LevelStage
{
    protected override string? Level => "pa1";

    public LevelGoesOn()
    {
        Step("Crash at the start", robot =>
        {
            Runner.Lose(Reason.collide);
            robot.Wait(2.5f);
            robot.Picture("at-start");
            robot.Click(Robot.Find<Button>("Again"));
            robot.Wait(2);
        });
        Hold("Set off", 4, KeyboardKey.W);
        Step("Crash on the way", robot =>
        {
            Runner.Lose(Reason.collide);
            robot.Wait(2.5f);
            robot.Picture("on-the-way");
            robot.Click(Robot.Find<Button>("On from here"));
            robot.Wait(1.5f);
        });
        Step("Crash on the pavement", robot =>
        {
            var world = WorldMap.Instance!.Layout;
            var (strip, along) = world.StripAt(Car.Object.Position);
            int way = WorldLayout.WayOf(strip, along, Car.Object.WorldPose);
            Roll(world.PoseOn(strip, along, way * (strip.HalfWidth + 1.4f), way), 40);
            robot.Wait(1);
            robot.Picture("pavement");
            Runner.Lose(Reason.collide);
            robot.Wait(2.5f);
            robot.Click(Robot.Find<Button>("On from here"));
            robot.Wait(1.5f);
        });
    }
}
