/*
 * Shows the profile page for two invented players. `Open` lets the stage fill the save and only
 * then loads the menu, and the recorded step clicks through to the profile, so a stage has nothing
 * to supply but `Fill`.
 */
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>What the player has reached, as the menu shows it.</summary>
abstract class ProfileStage : Stage
{
    protected ProfileStage() => Step("Open the profile", robot =>
    {
        robot.Click(Robot.Find<Button>("Profile"));
        robot.Wait(1.2f);
    });

    public override void Open()
    {
        // The save is filled before the menu loads, so the menu starts with these values. The
        // whole filling runs inside `WithoutEarning`.
        Database.WithoutEarning(() => Fill(Database.Instance));
        _ = Scenes.Load(Constants.Menu);
    }

    protected abstract void Fill(Database save);
}

/// <summary>A new player: first level, no league, no badge.</summary>
sealed class LevelPanel : ProfileStage
{
    protected override void Fill(Database save) => (save.Username, save.Xp, save.PlayerRankedMatches) = ("Aylin", 320, 2);
}

/// <summary>Somebody who has come far.</summary>
sealed class Badges : ProfileStage
{
    protected override void Fill(Database save)
    {
        (save.Username, save.IdNumber, save.CurrentIcon, save.Xp, save.ReputationPoint) = ("Tomasz", "4711023", "8", 186_400, 6_120);
        (save.PlayerRankedMatches, save.RankPoint, save.MostUsedCar) = (14, 2140, new() { ["m5e60"] = 31, ["308"] = 4 });
        save.CharacterHouseInfo = ["CharacterHouse_1"];
        save.EarningMoneyInfo = new() { ["EarningMoneyShop2"] = 0, ["EarningMoneyShop6"] = 120, ["EarningMoneyShop5"] = 0 };
    }
}
