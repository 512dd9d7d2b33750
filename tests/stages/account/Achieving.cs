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

/// <summary>A run with the game server, which answers in real time however fast the frames are.</summary>
abstract class AccountStage : Stage
{
    string folder = "";

    protected static Managers.PlayerManager Account => Scenes.Find<Managers.PlayerManager>()!;

    protected static void Until(Robot robot, Func<bool> holds)
    {
        for (int turn = 0; !holds() && turn < 1500; turn++)
        {
            Thread.Sleep(10);
            robot.Wait(0.03f);
        }
        robot.Wait(2);
    }

    protected static bool IsInMenu => Managers.PlayerManager.isCloud && Scenes.Find<Content.MainMenu>() is not null;

    protected static string AnyKey() => Convert.ToHexStringLower(Guid.NewGuid().ToByteArray());

    /// <summary>Past the gift of the day, to where the account's card is.</summary>
    protected static void OpenProfile(Robot robot)
    {
        robot.Click(Robot.Find<Button>("Later"));
        robot.Wait(1);
        robot.Click(Robot.Find<Button>("Profile"));
        robot.Wait(1);
    }

    public override void Open()
    {
        PlatformAccount.Folder = folder = Directory.CreateTempSubdirectory("accounts").FullName;
        PlatformAccount.Take(AnyKey());
        Boot.Start();
    }

    /// <summary>All other stages keep nothing.</summary>
    protected void End()
    {
        PlatformAccount.Folder = null;
        Directory.Delete(folder, true);
    }
}

/// <summary>A key that nobody knows changes nothing. From one account to another the menu begins anew, and the first one can come back.</summary>
sealed class OtherAccount : AccountStage
{
    public OtherAccount() => Step("Change", robot =>
    {
        Until(robot, () => IsInMenu);
        (Database.Instance.Cash, Database.Instance.Username) = (123_456, "Anna");
        Content.AccountCard.Take(AnyKey());
        Until(robot, () => Scenes.FindAll<Button>().Exists(button => button.Object.Name == "All right"));
        robot.Picture("unknown");
        robot.Click(Robot.Find<Button>("All right"));
        ServisKontrol.Instance!.UseAccount(AnyKey());
        Until(robot, () => !Managers.PlayerManager.isCloud);
        Until(robot, () => IsInMenu);
        robot.Picture("changed");
        OpenProfile(robot);
        robot.Click(Robot.Find<Button>("UseKey"));
        robot.Wait(1);
        robot.Picture("back");
        robot.Click(Robot.Find<Button>("BackTo"));
        robot.Wait(1);
        robot.Picture("leaves");
        robot.Click(Robot.Find<Button>("ChangeOver"));
        Until(robot, () => Database.Instance.Username == "Anna" && IsInMenu);
        End();
    });
}

/// <summary>Another machine has gone on with the same account, and this one, too.</summary>
sealed class TwoMachines : AccountStage
{
    public TwoMachines() => Step("Hear of the other", robot =>
    {
        Until(robot, () => IsInMenu);
        for (int evening = 0; evening < 3; evening++)
        {
            Database.Instance.Cash = 1_234_567 + evening;
            robot.Wait(2);
            Database.Instance.Save(true);
            Database.Instance.Trail = new() { ["elsewhere"] = 5 + evening };
            Account.LoadUserData();
            Until(robot, () => OtherSave.Waiting is not null);
            robot.Picture("asked");
            robot.Click(Robot.Find<Button>("TakeOther"));
            robot.Wait(2);
            robot.Picture("taken");
        }
        OpenProfile(robot);
        robot.Click(Robot.Find<Button>("TakeKey"));
        robot.Wait(1);
        robot.Picture("left");
        robot.Click(Robot.Find<Button>("TakeBack"));
        robot.Wait(2);
        End();
    });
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
