using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Pages over pages: each covers the one before, and closing shows it again.</summary>
sealed class PanelStack : Stage
{
    public PanelStack() => Step("Open two pages, close one", robot =>
    {
        robot.Click(Robot.Find<Button>("Modes"));
        robot.Wait();
        robot.Click(Robot.Find<Button>("Friends"));
        robot.Wait();
        robot.Picture("second");
        robot.Press(Raylib_cs.KeyboardKey.Escape);
        robot.Wait();
    });

    public override void Open() => new MainMenu().Open();
}
