using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Where one can drive.</summary>
sealed class Maps : Stage
{
    public Maps() => Step("Play", robot =>
    {
        robot.Wait(1);
        robot.Click(Robot.Find<Button>("Play"));
        robot.Wait(1);
    });

    public override void Open() => new MainMenu().Open();
}
