using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>A ranked race against a rival whom the game sends.</summary>
abstract class RankedStage : DrivingStage
{
    protected override string Map => Constants.CountryCity;

    protected static OnlineRankedRaceSystem Race => OnlineRankedRaceSystem.Instance!;
    protected static OnlineRankedRaceUIController Flow => OnlineRankedRaceUIController.Instance!;

    protected override void Choose()
    {
        Prefstore.SetString("currentMode", "RankedRacing");
        Prefstore.SetInt(OnlineRankedRaceBotModeController.Mode, 1);
        (Database.Instance.Username, Database.Instance.RankPoint) = ("Aylin", 1840);
    }

    protected static void Until(Robot robot, Func<bool> done)
    {
        for (int i = 0; i < 3000 && !done(); i++) robot.Wait(0.1f);
    }

    /// <summary>The wheels turn at the line.</summary>
    protected static void ToStart(Robot robot)
    {
        Until(robot, () => Flow.Phase == RankedPhase.Film);
        Flow.EndAnimation();
        Until(robot, () => Race.IsDriving);
    }

    protected static void RollAt(float part, float kmh) => Roll(Race.Race.Course.At(Race.Race.Course.Length * part), kmh);
}

sealed class RankedVersus : RankedStage
{
    public RankedVersus() => Step("Names", robot =>
    {
        Until(robot, () => Flow.Phase == RankedPhase.Names);
        robot.Wait(1.2f);
        robot.Picture("names");
    });
}

sealed class RankedFilm : RankedStage
{
    protected override string Map => Constants.FestivalNight;

    public RankedFilm() => Step("Film", robot =>
    {
        Until(robot, () => Flow.Phase == RankedPhase.Film);
        foreach (var (i, wait) in ((float[])[0.3f, 1.4f, 1.6f, 1.2f, 1.5f, 1.5f, 1.6f]).Index())
        {
            robot.Wait(wait);
            robot.Picture($"{i}");
        }
    });
}

sealed class RankedRaceStage : RankedStage
{
    public override string Name => "ranked-race";

    public RankedRaceStage() => Step("Race", robot =>
    {
        Until(robot, () => Flow.Phase == RankedPhase.Film);
        Flow.EndAnimation();
        robot.Wait(2.6f);
        robot.Picture("count");
        Until(robot, () => Race.IsDriving);
        var driver = new KeyDriver(Race.Race.Course) { Leans = 7, Most = 150, Aside = -2 };
        driver.Drive(robot, 4);
        robot.Picture("start");
        driver.Drive(robot, 22);
        robot.Picture("beside");
    });
}

sealed class RankedWrongWay : RankedStage
{
    public RankedWrongWay() => Step("Wrong way", robot =>
    {
        ToStart(robot);
        var place = Race.Race.Course.At(900);
        Roll(place with { Rotation = place.Rotation * Euler.ToRotation(new(0, 180, 0)) }, 50);
        Hold(robot, 2, KeyboardKey.W);
        robot.Picture("back");
    });
}

sealed class RankedResult : RankedStage
{
    public RankedResult() => Step("Result", robot =>
    {
        ToStart(robot);
        // Both gates, then the line.
        foreach (var gate in Race.Race.Checkpoints)
        {
            Roll(gate.Pose, 40);
            robot.Wait(0.1f);
        }
        var course = Race.Race.Course;
        Roll(course.At(course.Length - 70), 60);
        robot.Wait(1.2f);
        robot.Picture("crowd");
        Until(robot, () => Flow.Phase == RankedPhase.Over);
        robot.Wait(0.8f);
        robot.Picture("line");
        robot.Wait(3.5f);
        robot.Picture("result");
        robot.Click(Robot.Find<Button>("On"));
        Until(robot, () => Scenes.Active.Name == Constants.Menu && Scenes.Find<RankSystemUI>() is not null);
        robot.Wait(3);
        robot.Picture("back");
    });
}

/// <summary>Whoever goes home in the middle reads what it has cost.</summary>
sealed class RankedLeft : RankedStage
{
    public RankedLeft()
    {
        Step("Leave", robot =>
        {
            ToStart(robot);
            robot.Wait(2);
            robot.Press(KeyboardKey.Escape);
            robot.Wait(0.5f);
            robot.Click(Robot.Find<Button>("Garage"));
            Until(robot, () => Scenes.Active.Name == Constants.Menu && Scenes.Find<RankSystemUI>() is not null);
            robot.Wait(4);
            robot.Picture("told");
            robot.Press(KeyboardKey.Escape);
            robot.Wait(1);
            robot.Picture("league");
            robot.Press(KeyboardKey.Escape);
            robot.Wait(1.5f);
        });
    }
}
