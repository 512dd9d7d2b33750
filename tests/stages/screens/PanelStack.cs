using Quarv.Content;
using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Stages;

/// <summary>Pages over pages: each covers the one before, and closing shows it again.</summary>
sealed class PanelStack : Stage
{
    sealed class Friends() : MenuPage("Friends", Middle(Panel(Heading("A second page"), Text("Escape goes back to the modes.")).Wide(620)));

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

    public override void Open()
    {
        Assets.Add(QvBlueprintHandler.popupRootPath + "Friends", place => new Friends().BuildOn(place));
        new MainMenu().Open();
    }
}
