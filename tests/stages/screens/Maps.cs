using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Where one can drive.</summary>
sealed class Maps : Stage
{
    public Maps()
    {
        Step("Play", Choose);
        Step("More", robot =>
        {
            robot.Wheel(-14);
            robot.Wait(1);
        });
    }

    static void Choose(Robot robot)
    {
        robot.Wait(1);
        Prefstore.SetInt("SchoolOffered", 1);
        robot.Click(Robot.Find<Button>("Play"));
        robot.Wait(1);
        robot.Click(Robot.Find<Button>("Free"));
        robot.Wait(1);
        robot.Move(Robot.Find<Button>(Constants.MultiplayerSceneNight).InWindow().Centre);
        robot.Wait(0.5f);
    }

    public override void Open() => new MainMenu().Open();
}
