/*
 * Shows the menu with an event, news and credits. WhatsOn fills in the server's data before the
 * menu opens, and the others inherit that; EventWaiting only turns the event off.
 */
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The first screen with what is on: an event that runs, missions, pictures that slide by.</summary>
class WhatsOn : Stage
{
    protected virtual bool Runs => true;

    /// <summary>
    /// This constructor runs before those of derived stages, so News and Credits look for two
    /// seconds first and then do their own step.
    /// </summary>
    public WhatsOn() => Step("Look", robot => robot.Wait(2));

    public override void Open()
    {
        QVSocketManager.alreadyConnected = true;
        ExternalDatabase.Instance.leaderboardCarName = "mustang";
        // The end lies 51.4 hours ahead of the running clock, so the time left is the same in each
        // run.
        ExternalDatabase.Instance.infosFromServer = new() { ["event_status"] = Runs ? "1" : "0", ["event_time"] = SafeDateTime.Running.AddHours(51.4).ToString("O") };
        new MainMenu().Open();
    }
}

sealed class EventWaiting : WhatsOn
{
    protected override bool Runs => false;
}

/// <summary>What an update has brought, page after page.</summary>
sealed class News : WhatsOn
{
    public News() => Step("Turn the pages", robot =>
    {
        Scenes.Find<Content.MainMenu>()!.ShowNews();
        robot.Wait();
        robot.Picture("first");
        robot.Click(Robot.Find<Button>("NextNews"));
        robot.Wait();
    });
}

sealed class Credits : WhatsOn
{
    public Credits() => Step("Let them roll", robot =>
    {
        robot.Click(Robot.Find<Button>("Options"));
        robot.Wait();
        robot.Click(Robot.Find<Button>("About"));
        robot.Wait();
        robot.Picture("about");
        robot.Click(Robot.Find<Button>("Made with"));
        robot.Wait(9);
    });
}
