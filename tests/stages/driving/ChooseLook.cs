using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>A colour look for this map, chosen from the pause with the street beside it, and in the mirrors, too.</summary>
sealed class ChooseLook : DrivingStage
{
    public ChooseLook()
    {
        Hold("Mirrors", 0.1f, KeyboardKey.M);
        Step("Options", robot =>
        {
            robot.Press(KeyboardKey.Escape);
            robot.Wait();
            robot.Click(Robot.Find<Button>("Options"));
            robot.Wait();
            robot.Click(Robot.Find<Button>("Look"));
            robot.Wait();
            robot.Picture("list");
            robot.Click(Robot.Find<Button>("Cold Pop"));
            robot.Wait();
        });
    }
}

/// <summary>The menu wears a look of its own.</summary>
sealed class MenuLook : Stage
{
    public override void Open() => new MainMenu().Open();

    public MenuLook() => Step("Options", robot =>
    {
        robot.Click(Robot.Find<Button>("Options"));
        robot.Wait(1);
        robot.Click(Robot.Find<Button>("Look"));
        robot.Wait();
        robot.Click(Robot.Find<Button>("Sunset"));
        robot.Wait();
        robot.Picture("page");
        robot.Press(KeyboardKey.Escape);
        robot.Wait(1);
    });
}
