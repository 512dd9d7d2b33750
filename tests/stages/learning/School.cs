/*
 * Runs the driving school on the night map, either from one chosen lesson or from beginning to
 * end. The short stages call Learn first, which passes the earlier lessons and sets the car at the
 * start of the wanted one, and then act with keys or mouse. SchoolDrive passes nothing by hand: it
 * steers a KeyDriver along the tutorial's course and signals, changes lanes and stops as each
 * lesson asks. All of them read their progress from the one TutorialManager instance.
 */
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>The driving school, begun at one of its lessons.</summary>
abstract class SchoolStage : DrivingStage
{
    protected override string Map => Constants.MultiplayerSceneNight;

    protected static TutorialManager School => TutorialManager.Instance!;

    protected override void Choose() => TutorialManager.Choose();

    protected static bool Speaks => TutorialAudioManager.Instance!.isStart;

    /// <summary>Passes what comes before it, and listens until Nina has explained it.</summary>
    protected void Learn(int lesson) => Step("Listen", robot =>
    {
        // Leaves only when the lesson is reached and the voice is silent. For lesson 2 from level
        // 0 it waits out the speech, passes, and does the same at level 1.
        while (School.tutorialLevel < lesson || Speaks)
        {
            robot.Wait(0.2f);
            // Asked again because speech may have begun during the wait. A lesson is passed only
            // in silence, and the wanted one is not passed at all.
            if (Speaks || School.tutorialLevel == lesson) continue;
            School.Pass();
            robot.Wait(1.2f);
        }
        // Lesson 0 is learned where the car already stands, so it is not moved.
        if (lesson > 0) Put(School.Steps[lesson].Start);
    });
}

sealed class SchoolBelt : SchoolStage
{
    public SchoolBelt()
    {
        Step("Nina speaks", robot =>
        {
            robot.Wait(4);
            robot.Picture("nina");
        });
        Learn(0);
        Step("Fasten it", robot =>
        {
            robot.Picture("belt");
            robot.Click(Robot.Find<Button>("Belt"));
            robot.Wait(0.5f);
            // Level 1 means that lesson 0 was counted as learned within the half second after the
            // click.
            if (School.tutorialLevel != 1) throw new InvalidOperationException("The belt is fastened, and nothing was learned.");
        });
    }
}

sealed class SchoolLane : SchoolStage
{
    public SchoolLane()
    {
        Learn(2);
        Step("Move over", robot =>
        {
            robot.Press(KeyboardKey.Q);
            Hold(robot, 2.5f, KeyboardKey.W);
            robot.Picture("hint");
        });
    }
}

sealed class SchoolTurn : SchoolStage
{
    public SchoolTurn()
    {
        Learn(3);
        Hold("Set off", 2, KeyboardKey.W);
    }
}

sealed class SchoolLights : SchoolStage
{
    public SchoolLights()
    {
        Learn(4);
        Hold("Set off", 2.5f, KeyboardKey.W);
        Step("To the end", robot =>
        {
            robot.Picture("light");
            School.Pass();
            while (!School.IsFinished) robot.Wait(0.3f);
            robot.Wait(1);
            robot.Picture("done");
        });
    }
}

/// <summary>The whole school, by mouse and keys alone.</summary>
sealed class SchoolDrive : SchoolStage
{
    public SchoolDrive() => Step("Learn all", robot =>
    {
        var layout = WorldMap.Instance!.Layout;
        KeyDriver driver = new(layout.Courses.Through(layout.Plan.Tutorial!)!) { Most = 42 };
        while (Speaks) robot.Wait(0.2f);
        robot.Wait(1);
        robot.Click(Robot.Find<Button>("Belt"));
        // Time spent listening counts towards the 240 s as well, but the short key presses inside
        // Drive do not.
        for (float time = 0; !School.IsFinished && time < 240; time += 0.2f)
        {
            if (Speaks) robot.Wait(0.2f);
            else Drive(robot, driver);
        }
        if (!School.IsFinished) throw new InvalidOperationException($"Lesson {School.tutorialLevel} can't be learned.");
        robot.Wait(1);
    });

    static void Drive(Robot robot, KeyDriver driver)
    {
        var car = School.carControl!;
        // Both are read before any key is pressed, so one turn presses at most one indicator key.
        bool left = car.indicatorLeftOn, right = car.indicatorRightOn;
        switch (School.tutorialLevel)
        {
            // Aside is the driver's sideways offset. Setting it to -3.4 makes this case false on
            // the next turn, so Q is not pressed again and the signal stays on.
            case 2 when !School.IsLeft && !left && driver.Aside == 0: Hold(robot, 0.1f, KeyboardKey.Q); driver.Aside = -3.4f; break;
            case 2 when School.IsLeft && !right && driver.Aside < 0: Hold(robot, 0.1f, KeyboardKey.E); driver.Aside = 0; break;
            case 3:
                driver.Most = 25;
                float corner = driver.AlongOf(School.Steps[3].Zones[0].Pose.Position) - 50 - driver.Along;
                // The 50 m are already taken off, so the signal is given with 55 to 75 m left to
                // the zone. Once it is on, nothing more is pressed.
                if (corner is < 5 or > 25 || right) break;
                Hold(robot, 0.1f, KeyboardKey.E);
                robot.Picture("turn");
                break;
            case 4:
                driver.Most = 42;
                // Without a light in the scene this is false too, and the car then stops as at
                // red.
                bool green = Scenes.Find<TutorialLightControl>() is { IsGreen: true };
                if (!green && School.carControl!.speed < 1 && driver.StopsAt is not null) robot.Picture("red");
                // The stop lies 8 m before the zone and is set anew on each turn, so green clears
                // it and the car moves on.
                driver.StopsAt = green ? null : driver.AlongOf(School.Steps[4].Zones[1].Pose.Position) - 8;
                break;
        }
        // Reached after each case, also one that broke off early, so the car is steered on every
        // turn.
        driver.Drive(robot, 0.2f);
    }
}
