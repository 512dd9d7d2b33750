using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Where the progress is kept, and what one reads who takes it along.</summary>
sealed class AccountCard : Stage
{
    public AccountCard()
    {
        Step("Open the profile", robot =>
        {
            robot.Click(Robot.Find<Button>("Profile"));
            robot.Wait(1.2f);
            robot.Picture("profile");
        });
        Step("Take the key along", robot =>
        {
            robot.Click(Robot.Find<Button>("TakeKey"));
            robot.Wait();
            robot.Picture("take");
            robot.Click(Robot.Find<Button>("CopyKey"));
            robot.Wait();
            robot.Picture("taken");
        });
        Step("Paste the same key", robot =>
        {
            robot.Click(Robot.Find<Button>("UseKey"));
            robot.Wait();
            robot.Picture("use");
            robot.Click(Robot.Find<Button>("PasteKey"));
            robot.Wait();
        });
    }

    public override void Open()
    {
        NetworkConnectionStatus.IsAuthencticated = true;
        SceneObject home = new("Services");
        Content.AccountServices.AddFeats(home);
        home.KeepAcrossScenes();
        _ = Scenes.Load(Constants.Menu);
    }
}

/// <summary>The page of somebody who has played a while.</summary>
sealed class Achievements : Stage
{
    public Achievements() => Step("Open the page", robot =>
    {
        var feats = AchievementManager.Instance;
        foreach (var (i, feat) in feats.Achievements.Index()) feats.Report(feat.GooglePlayId, i % 3 == 1 ? i * 4 : i < 16 ? 100 : 0, isNews: false);
        robot.Click(Robot.Find<Button>("Profile"));
        robot.Wait(1);
        robot.Click(Robot.Find<Button>("Achievements"));
        robot.Wait(1);
        robot.Picture("upper");
        robot.Move(Canvas.Window / 2);
        robot.Wheel(-12);
        robot.Wait(1);
    });

    public override void Open()
    {
        NetworkConnectionStatus.IsAuthencticated = true;
        SceneObject home = new("Services");
        Content.AccountServices.AddFeats(home);
        home.KeepAcrossScenes();
        _ = Scenes.Load(Constants.Menu);
    }
}

/// <summary>From one account to a new one: the menu begins anew, with another name and other money.</summary>
sealed class OtherAccount : Stage
{
    public OtherAccount() => Step("Change", robot =>
    {
        void Until(Func<bool> holds)
        {
            for (int turn = 0; !holds() && turn < 1500; turn++)
            {
                Thread.Sleep(10);
                robot.Wait(0.03f);
            }
        }

        Until(() => Managers.PlayerManager.isCloud && Scenes.Find<Content.MainMenu>() is not null);
        Database.Instance.Cash = 123_456;
        robot.Wait(2);
        robot.Picture("before");
        Content.AccountCard.Take(Convert.ToHexString(Guid.NewGuid().ToByteArray()));
        Until(() => !Managers.PlayerManager.isCloud);
        Until(() => Managers.PlayerManager.isCloud && Scenes.Active.Name == Constants.Menu);
        robot.Wait(4);
    });

    public override void Open()
    {
        PlatformAccount.Take(Convert.ToHexString(Guid.NewGuid().ToByteArray()));
        Boot.Start();
    }
}

/// <summary>It slides in while one drives.</summary>
sealed class AchievementEarned : DrivingStage
{
    public override bool Sounds => true;

    public AchievementEarned()
    {
        Step("Earn one", robot =>
        {
            robot.Wait(8);
            AchievementManager.Instance.Report(PlatformIds.PoliceLights, 100);
            robot.Wait(1.75f);
            robot.Picture("comes");
            robot.Wait(1);
        });
    }

    public override void Open()
    {
        base.Open();
        Content.AccountServices.AddFeats(new SceneObject("Services"));
    }
}

/// <summary>Any key takes it away.</summary>
sealed class BetweenPlaces : Stage
{
    public BetweenPlaces() => Step("Between two places", robot =>
    {
        AdnexoManager.instance!.Projector(false, _ => { });
        robot.Wait(2.8f);
        robot.Picture("picture");
        robot.Press(Raylib_cs.KeyboardKey.Space);
        robot.Wait();
    });

    public override void Open() => Boot.Start();
}
