using Quarv.Engine;

namespace Quarv.Stages;

/// The first screen, with the mouse resting on a button.
sealed class MainMenu : Stage
{
    public MainMenu() => Step("Point", robot =>
    {
        robot.Move(Robot.Find<Button>("Clan").InWindow().Centre);
        robot.Wait(1);
    });

    public override void Open() => _ = Scenes.Load(Constants.Menu);
}

/// All ways to play.
sealed class Modes : Stage
{
    public Modes() => Step("Open", robot =>
    {
        robot.Click(Robot.Find<Button>("Modes"));
        robot.Wait();
    });

    public override void Open() => new MainMenu().Open();
}

/// The menu as the game server dresses it for a season.
sealed class MainMenuSeasons : Stage
{
    public MainMenuSeasons() => Step("Halloween, then a hundred years", robot =>
    {
        var look = Scenes.Find<MultiMenuUISystem>()!;
        look.ActivateHalloweenMenu();
        robot.Wait(0.2f);
        robot.Picture("halloween");
        look.Activate100yearsMenu();
        robot.Wait(0.2f);
    });

    public override void Open() => new MainMenu().Open();
}
