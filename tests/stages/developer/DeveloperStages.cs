using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>The log over the menu, as developers see it.</summary>
class DeveloperConsole : Stage
{
    public DeveloperConsole() => Step("Open it and ask for help", robot =>
    {
        robot.Wait(1);
        Log.Warning("[DailyReward] the clock of this machine is ahead of the server's");
        CConsole.Log("Err: Sounds/horn/27 is missing", CConsole.ErrorColor);
        CConsole.Log("[ANALYTIC] Log LevelWon: [\"name\",\"seconds\"] :[\"rl12\",84]", CConsole.Cyan);
        Command(robot, "?");
        Command(robot, "analytix");
        robot.Wait(0.5f);
    });

    protected static void Command(Robot robot, string command)
    {
        if (!CConsole.IsVisible) robot.Strike(KeyboardKey.Grave);
        robot.Wait(0.2f);
        robot.Type(command);
        robot.Press(KeyboardKey.Enter);
        robot.Wait(0.2f);
    }

    public override void Open()
    {
        // They speak English.
        LanguageHandler.ListsMissing = false;
        DeveloperTools.Open();
        new MainMenu().Open();
    }
}

sealed class CheatPanel : DeveloperConsole
{
    public CheatPanel() => Step("The panel, and what gives", robot =>
    {
        Command(robot, Developer.Prefix + "_cheat");
        robot.Wait();
        robot.Picture("account");
        robot.Click(Scenes.FindAll<TextField>().First(field => field.Object.GetAbove<ToolPanel>() is not null));
        robot.Type(Developer.Code);
        robot.Press(KeyboardKey.Enter);
        robot.Wait();
    });
}

sealed class RequestPanel : DeveloperConsole
{
    public RequestPanel() => Step("Ask for the time", robot =>
    {
        Command(robot, Developer.Prefix + "_socket_server");
        robot.Wait();
        robot.Picture("requests");
        robot.Click(Robot.Find<Button>("GET_SERVER_TIME"));
        robot.Wait(0.5f);
        robot.Press(KeyboardKey.Escape);
        robot.Strike(KeyboardKey.Grave);
        robot.Wait();
    });
}

sealed class DebugPanel : DeveloperConsole
{
    public DebugPanel() => Step("Count what there is", robot =>
    {
        Command(robot, Developer.Prefix + "_debug");
        robot.Wait();
        robot.Picture("scenes");
        robot.Click(Robot.Find<Button>("Whatthereismostof"));
        robot.Press(KeyboardKey.Escape);
        robot.Strike(KeyboardKey.Grave);
        robot.Wait();
    });
}

/// <summary>One car of the catalogue on a grey floor.</summary>
sealed class Workbench : Stage
{
    public Workbench() => Step("The next but one", robot =>
    {
        robot.Wait(1);
        robot.Picture("first");
        var cars = Scenes.Find<Spawns>()!;
        for (int i = 0; i < 4; i++) cars.Step();
        robot.Wait(1);
    });

    public override void Open()
    {
        // It speaks English, too.
        LanguageHandler.ListsMissing = false;
        DeveloperTools.Open();
        _ = Scenes.Load(DeveloperTools.Workbench);
    }
}
