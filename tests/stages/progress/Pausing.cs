/*
 * Holds the ride and changes the options, both from the road and from the menu. The constructors
 * only record steps; their bodies run later in the order of recording, each on the screen that the
 * step before it left behind. So driving comes before the pause, and the options are opened before
 * their pages are clicked.
 */
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>The ride held by Escape, and put back onto a road.</summary>
sealed class Pause : DrivingStage
{
    public Pause()
    {
        Hold("Drive", 3, KeyboardKey.W);
        Step("Escape", robot =>
        {
            robot.Press(KeyboardKey.Escape);
            robot.Wait();
        });
        Step("Back on the road", robot =>
        {
            // The picture shows what Escape did in the step before, so it has to come ahead of the
            // click that recovers the car.
            robot.Picture("paused");
            robot.Click(Robot.Find<Button>("Recover"));
            robot.Wait(1.5f);
        });
    }
}

/// <summary>All pages of the options, beside the street that they change.</summary>
sealed class Options : DrivingStage
{
    public Options()
    {
        Hold("Drive", 2, KeyboardKey.W);
        Step("Open", robot =>
        {
            robot.Click(Robot.Find<Button>("PauseButton"));
            robot.Wait();
            robot.Click(Robot.Find<Button>("Options"));
            robot.Wait();
        });
        // Each turn of the loop has its own `page`, so a step that runs later still clicks its own
        // button.
        foreach (string? page in new[] { "Sound", "Controls", "Street", "Picture" })
            Step(page, robot =>
            {
                robot.Click(Robot.Find<Button>(page));
                robot.Wait();
                robot.Picture(page.ToLowerInvariant());
            });
        Step("More than the machine can draw", robot =>
        {
            robot.Click(Robot.Find<Button>("Ultra"));
            // The warning is opened by hand, so the step gets its picture without relying on Ultra
            // to bring it up on this machine.
            Scenes.Find<QualityWarningPane>()!.Open();
            robot.Wait(2.5f);
            robot.Picture("warning");
            robot.Click(Robot.Find<Button>("Take High"));
        });
        Step("Low quality", robot =>
        {
            robot.Click(Robot.Find<Button>("Low"));
            robot.Wait();
        });
    }
}

/// <summary>The same options, opened from the menu.</summary>
sealed class MenuOptions : Stage
{
    public MenuOptions() => Step("Open", robot =>
    {
        robot.Click(Robot.Find<Button>("Options"));
        robot.Wait(1);
        robot.Picture("first");
        robot.Click(Robot.Find<Button>("Controls"));
        robot.Wait(0.5f);
        robot.Click(Robot.Find<Button>("Wheel and pedals"));
        robot.Wait(1);
        robot.Press(KeyboardKey.Escape);
        robot.Wait(1);
    });

    public override void Open() => _ = Scenes.Load(Constants.Menu);
}
