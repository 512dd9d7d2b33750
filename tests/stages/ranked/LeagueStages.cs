using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The page of the leagues, with somebody's neighbours.</summary>
class Ranking : Stage
{
    static readonly (string Name, string Icon, string Clan, int Points, int Won)[] near =
    [
        ("Juniper", "12", "Night Shift", 2230, 41), ("Marek", "3", "", 2190, 18), ("Sol", "17", "Coast Road", 2165, 27), ("Aylin", "8", "Coast Road", 2140, 14),
        ("Toffee", "21", "", 2125, 9), ("Petra73", "5", "Night Shift", 2090, 33), ("Ivo", "14", "", 2045, 12), ("Lanternfish", "19", "Old Town", 2010, 22),
    ];

    public override void Open()
    {
        Database.WithoutEarning(() => Fill(Database.Instance));
        _ = Scenes.Load(Constants.Menu);
        Step("Open the page", robot =>
        {
            robot.Wait(1);
            Scenes.Find<Content.MainMenu>()!.Open("Ranked");
            robot.Wait(0.5f);
            Scenes.Find<RankSystemUI>()!.Take([.. near.Select(player => new RankLeaugeOtherPlayer
            {
                playerId = player.Name == "Aylin" ? Database.Instance.IdNumber : player.Name, username = player.Name, profileIcon = player.Icon, clanName = player.Clan, clanIcon = player.Clan.Length, rankedScore = player.Points, winCount = player.Won, loseCount = player.Won / 2 + 3,
            }).Where(player => player.playerId != Database.Instance.IdNumber || RankSystemUI.Rating is not null)], Last);
            robot.Wait(1.5f);
            Shown(robot);
        });
    }

    protected virtual IReadOnlyList<bool> Last => [true, true, false, true, true, false, true];

    protected virtual void Fill(Database save)
    {
        (save.Username, save.IdNumber, save.CurrentIcon, save.RankPoint, save.PlayerPlacementDone, save.PlayerRankedMatches) = ("Aylin", "4711023", "8", 2140, 1, 22);
        (ExternalDatabase.Instance.winCount, ExternalDatabase.Instance.loseCount) = (14, 8);
    }

    protected virtual void Shown(Robot robot) { }
}

/// <summary>Before the third race, and the moment after it.</summary>
sealed class RankingPlacement : Ranking
{
    protected override IReadOnlyList<bool> Last => [true, false];

    protected override void Fill(Database save)
    {
        base.Fill(save);
        (save.PlayerPlacementDone, save.PlayerRankedMatches) = (0, 2);
        (ExternalDatabase.Instance.winCount, ExternalDatabase.Instance.loseCount) = (1, 1);
    }

    protected override void Shown(Robot robot)
    {
        robot.Picture("two");
        Content.MenuPage.Top!.Close();
        (Database.Instance.PlayerPlacementDone, Database.Instance.RankPoint, RankSystemUI.Before) = (1, 2000, -1);
        robot.Wait(0.5f);
        Scenes.Find<Content.MainMenu>()!.Open("Ranked");
        robot.Wait(2.5f);
        robot.Picture("placed");
    }
}

sealed class RankedCar : Ranking
{
    protected override void Shown(Robot robot)
    {
        robot.Click(Robot.Find<Button>("RaceCar"));
        robot.Wait(2);
    }
}

sealed class RankedSearch : Ranking
{
    protected override void Shown(Robot robot)
    {
        robot.Click(Robot.Find<Button>("FindRival"));
        robot.Wait(4);
        robot.Picture("searching");
        Scenes.Find<Content.MainMenu>()!.Open("Clan");
        robot.Wait(2);
    }
}
