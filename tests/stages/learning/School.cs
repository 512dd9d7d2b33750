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
        while (School.tutorialLevel < lesson || Speaks)
        {
            robot.Wait(0.2f);
            if (Speaks || School.tutorialLevel == lesson) continue;
            School.Pass();
            robot.Wait(1.2f);
        }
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
