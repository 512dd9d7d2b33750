using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The free gifts of the menu, with the game server's clock.</summary>
abstract class GiftStage : Stage
{
    /// <summary>None for what the menu shows by itself.</summary>
    protected virtual string? Page => "Gifts";

    protected GiftStage() => Step("Open the page", robot =>
    {
        robot.Wait(1);
        // The server answers in real time.
        for (int i = 0; i < 200 && !SafeDateTime.Success; i++)
        {
            Thread.Sleep(20);
            robot.Wait(0.05f);
        }
        if (Page is { } page) Scenes.Find<Content.MainMenu>()!.Open(page);
        robot.Wait(2);
        // The first picture of a page is that of what lies behind it.
        robot.Picture("behind");
    });

    public override void Open()
    {
        SceneObject home = new("Services");
        Content.AccountServices.AddFeats(home);
        Reel.AddTo(home);
        home.KeepAcrossScenes();
        SafeDateTime.Trust(DateTime.UtcNow);
        ChestForms.Prepare().Wait();
        // No account, no present: that would lie over the page.
        Managers.PlayerManager.Forget();
        _ = Scenes.Load(Constants.Menu);
    }
}

/// <summary>Both chests wait, and one after the other opens.</summary>
sealed class ChestOpens : GiftStage
{
    public override bool Sounds => true;

    public ChestOpens()
    {
        Step("Open the free one", robot =>
        {
            robot.Picture("both");
            SafeDateTime.Trust(DateTime.UtcNow);
            robot.Click(Robot.Find<Button>("OpenFree"));
            foreach (float wait in (ReadOnlySpan<float>)[0.7f, 0.65f, 0.6f])
            {
                robot.Wait(wait);
                robot.Picture($"{wait}");
            }
            robot.Wait(1.6f);
            robot.Picture("rewards");
            robot.Click(Robot.Find<Button>("TakeIt"));
            robot.Wait(2);
            robot.Picture("next");
        });
    }
}

/// <summary>The other chest opens after its film, a second time, and then waits.</summary>
sealed class FilmChest : GiftStage
{
    public FilmChest() => Step("Open it twice", robot =>
    {
        for (int i = 0; i < 2; i++)
        {
            SafeDateTime.Trust(DateTime.UtcNow);
            robot.Click(Robot.Find<Button>("OpenFilm"));
            robot.Wait(ShortFilm.Seconds + 1.9f);
            robot.Picture($"opens-{i}");
            robot.Wait(2.5f);
            robot.Picture($"rewards-{i}");
            robot.Click(Robot.Find<Button>("TakeIt"));
            robot.Wait(1.5f);
        }
    });
}

/// <summary>What one reads at a chest without the game server.</summary>
sealed class FreeChest : GiftStage
{
    public FreeChest() => Step("Lose the server", robot =>
    {
        Thread.Sleep(9000);
        robot.Wait(1);
    });
}

/// <summary>The three parts of the free gifts.</summary>
sealed class FreeGifts : GiftStage
{
    public FreeGifts() => Step("Look at all three", robot =>
    {
        robot.Picture("chests");
        foreach (string part in (string[])["Films", "Rate us"])
        {
            robot.Click(Robot.Find<Button>(part));
            robot.Wait(0.6f);
            robot.Picture(part.Replace(' ', '-'));
        }
        robot.Click(Robot.Find<Button>("Star5"));
        robot.Wait(2);
    });
}

/// <summary>One of the shelf is seen to its end, and pays.</summary>
sealed class FilmsThatPay : GiftStage
{
    public FilmsThatPay() => Step("Watch one", robot =>
    {
        robot.Click(Robot.Find<Button>("Films"));
        robot.Wait(0.6f);
        robot.Click(Robot.Find<Button>("together"));
        robot.Wait(2.5f);
        robot.Picture("runs");
        robot.Wait(4.5f);
    });
}

/// <summary>A present after an update, for whoever has played before.</summary>
sealed class VersionGift : GiftStage
{
    protected override string? Page => null;

    public VersionGift() => Step("Come back", robot =>
    {
        UpdateGameManager.Instance!.rewardPopup!.Active = true;
        robot.Wait(0.8f);
        robot.Picture("present");
        robot.Click(Robot.Find<Button>("TakeVersionGift"));
        robot.Wait(2);
    });
}

/// <summary>The gift of the day, twice for a film.</summary>
sealed class CalendarTwice : GiftStage
{
    protected override string? Page => null;

    public CalendarTwice() => Step("Take it twice", robot =>
    {
        new SceneObject("Gifts").Add(new HediyeVerici { OlasiHediyeler = [.. Enumerable.Range(1, 30).Select(day => new Objects.Hediye { Money = day * 500 })] });
        Quarv.DailyReward.now = DateTime.UtcNow;
        DailyRewardsPanel.Instance?.Show(3, true);
        robot.Click(Robot.Find<Button>("Rewards"));
        robot.Wait(1);
        robot.Picture("offered");
        robot.Click(Robot.Find<Button>("Twice"));
        robot.Wait(ShortFilm.Seconds + 0.8f);
    });
}
