using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>A new player in the menu, among others who have played before him.</summary>
abstract class TownStage : TwoCars
{
    protected Town Town { get; private set; } = null!;

    public sealed override void Open() => Step("Look", robot =>
    {
        Town = new();
        Before();
        OpenMenu(robot);
        Show(robot);
    });

    protected virtual void Before() { }
    protected abstract void Show(Robot robot);
}

/// <summary>This week's best, the clans, and the card behind a face.</summary>
sealed class Leaderboards : TownStage
{
    protected override void Before() => Town.Fill(24);

    protected override void Show(Robot robot)
    {
        ServerRewards.GiveExperience(700);
        PlayFor(robot, 1);
        Press(robot, "Drawer");
        Press(robot, "Leaderboards");
        robot.Picture("week");
        robot.Click(Scenes.FindAll<Button>().First(face => face.Object.Name == "Face"));
        PlayFor(robot, 1.5);
        robot.Picture("card");
        Press(robot, "Back");
        Press(robot, "Clans");
    }
}

/// <summary>On Monday: who won last week, and the own prize.</summary>
sealed class LastWeek : TownStage
{
    protected override void Before()
    {
        Town.Fill(14);
        Town.Ahead += TimeSpan.FromDays(7);
    }

    protected override void Show(Robot robot)
    {
        Press(robot, "Drawer");
        Press(robot, "Leaderboards");
        Press(robot, "Last week");
    }
}

/// <summary>He was the best of a week, and comes back after it.</summary>
sealed class WeekPrize : TownStage
{
    protected override void Before() => Town.Fill(12, best: 1500);

    protected override void Show(Robot robot)
    {
        ServerRewards.GiveExperience(2500);
        PlayFor(robot, 2);
        Town.Ahead += TimeSpan.FromDays(7);
        Scenes.Find<Managers.PlayerManager>()!.LoadUserData();
        PlayFor(robot, 2);
        // The news come first, and then the gift of the new day.
        if (Scenes.FindAll<Button>().Find(button => button.Object is { Name: "CloseNews", Shown: true }) is { } news) robot.Click(news);
        PlayFor(robot, 1);
        Press(robot, "Later");
        Until(robot, () => Scenes.FindAll<Button>().Exists(button => button.Object.Name == "ClaimPrize"), "the prize");
        PlayFor(robot, 0.5);
        robot.Picture("rolls");
        PlayFor(robot, 2.5);
        robot.Picture("car");
        Press(robot, "ClaimPrize");
        PlayFor(robot, 2);
        if (Database.Instance.StoredCustomParams.Length != 1) throw new InvalidOperationException("The prize has no mark.");
        robot.Picture("garage");
        GarageManager.Instance!.garageStoreManager!.carPurchasedAnim!.CameraAnimationSkip();
        // The share of a clan's member looks like any other sum.
        var clans = Scenes.Find<Managers.PlayerManager>()!.ClanLeaderboardReward!;
        clans.gift = new("Gold", "300", 2) { week = 1 };
        clans.Object.Active = true;
        Until(robot, () => Scenes.FindAll<Button>().Exists(button => button.Object.Name == "ClaimPrize"), "the share");
        PlayFor(robot, 3);
        robot.Picture("share");
        QVSocketManager.Instance!.End();
        Press(robot, "ClaimPrize");
    }
}
