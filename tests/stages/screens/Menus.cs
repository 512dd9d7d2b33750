using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The first screen, with the mouse resting on a button.</summary>
sealed class MainMenu : Stage
{
    public MainMenu() => Step("Point", robot =>
    {
        robot.Move(Robot.Find<Button>("Clan").InWindow().Centre);
        robot.Wait(1);
    });

    public override void Open() => _ = Scenes.Load(Constants.Menu);
}

/// <summary>The player's car in the menu, touched where it opens.</summary>
sealed class MainMenuDoors : Stage
{
    public MainMenuDoors() => Step("Click the hood and a door", robot =>
    {
        var doors = Scenes.FindAll<DoorSet>()[0];
        while (!doors.IsReady) robot.Wait(0.1f);
        foreach (var place in (ReadOnlySpan<Vector2>)[new(0.47f, 0.42f), new(0.70f, 0.39f)]) robot.Click(place * Canvas.Window);
        robot.Wait(1.5f);
    });

    public override void Open() => new MainMenu().Open();
}

/// <summary>All ways to play.</summary>
sealed class Modes : Stage
{
    public Modes() => Step("Open", robot =>
    {
        robot.Click(Robot.Find<Button>("Modes"));
        robot.Wait();
    });

    public override void Open() => new MainMenu().Open();
}

/// <summary>The menu as the game server dresses it for a season.</summary>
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

/// <summary>What the game says over everything else: that it waits, and that it is too old.</summary>
sealed class Notices : Stage
{
    public Notices() => Step("Wait, then refuse", robot =>
    {
        var waiting = Scenes.FindAll<Content.Waiting>(hiddenToo: true)[0].Object;
        waiting.Active = true;
        robot.Wait(0.7f);
        robot.Picture("waiting");
        waiting.Active = false;
        Scenes.Find<BlueprintEvents>()!.NotUpToDate!.Active = true;
        robot.Wait();
    });

    public override void Open() => new MainMenu().Open();
}

/// <summary>The menu in a language whose words are 40 % longer.</summary>
sealed class MainMenuLonger : Stage
{
    public MainMenuLonger() => Step("Open the modes", robot =>
    {
        robot.Picture("front");
        robot.Click(Robot.Find<Button>("Modes"));
        robot.Wait();
        Words.Say = text => text;
    });

    public override void Open()
    {
        Words.Say = text => text.Length < 3 ? text : text + string.Concat(Enumerable.Range(0, (int)(text.Length * 0.4f)).Select(i => text[i]));
        new MainMenu().Open();
    }
}
