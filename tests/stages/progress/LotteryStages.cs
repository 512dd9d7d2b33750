/*
 * Walks a scripted robot through the lottery and the pages that lead to it, taking pictures on the
 * way. The sealed `Show` fixes the order: it writes jetons, earned prizes and the draw history
 * into the `Database` singleton, then calls `Open` to reach a page and `Look` to act there. A
 * stage varies this through `Tries`, `Open` and `Look`. Stages that need a known prize hand a
 * `Sure` to the lottery controller before they click Draw.
 */
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The page of a player who has drawn for some days.</summary>
abstract class LotteryStage : TownStage
{
    protected virtual int Tries => 1;

    protected sealed override void Show(Robot robot)
    {
        Database.Instance.Jeton = 245;
        Database.Instance.LotteryEarnedData = new() { ownedRewards = [new() { rewardName = "Horn_8", earnedCount = 1 }] };
        // The sum of 74 decides which milestones are claimed: one at 50 would be, one at 74 or 100
        // would still be open. The last reset carries the town's present time, not the machine's.
        Database.Instance.LotteryData = new() { dailyLotteryCount = Tries, lotterySumCount = 74, lastDailyReset = Town.GetUtcNow().UtcDateTime,
            milestoneRewards = [.. RewardController.MilestoneRewards.Keys.Select(draws => new DrawMilestoneReward { drawsRequired = draws, isClaimed = draws < 74 })] };
        Open(robot);
        Look(robot);
    }

    protected virtual void Open(Robot robot) => Press(robot, "Drawer", "Lottery");
    protected abstract void Look(Robot robot);

    /// <summary>Luck for once.</summary>
    protected sealed class Sure(params string[] prizes) : IRewardSelectionStrategy
    {
        int next;

        /// <summary>
        /// The offered list is ignored. Names are taken in turn and start over at the end, so two
        /// names give first, second, first. At least one name is needed, because a remainder by
        /// zero throws.
        /// </summary>
        public RewardDataAsset? SelectReward(IReadOnlyList<RewardDataAsset> rewards) => StoreController.FindRewardData(prizes[next++ % prizes.Length]);
    }
}

/// <summary>Sixteen prizes, and a film that brings a try.</summary>
sealed class Lottery : LotteryStage
{
    protected override int Tries => 0;

    protected override void Look(Robot robot)
    {
        PlayFor(robot, 2);
        robot.Picture("prizes");
        Press(robot, "Draw");
        PlayFor(robot, 0.5);
        robot.Picture("no try");
        Press(robot, "TryForFilm");
    }
}

/// <summary>The light starts, slows down and stands on the car.</summary>
sealed class LotteryRun : LotteryStage
{
    public override bool Sounds => true;

    protected override void Look(Robot robot)
    {
        LotteryController.Instance!.rewardSelectionStrategy = new Sure("newrmcar21");
        PlayFor(robot, 1.5);
        robot.Click(Robot.Find<Button>("Draw"));
        PlayFor(robot, 3);
        robot.Picture("start");
        PlayFor(robot, 9);
        robot.Picture("slow");
        // Waits for the state of the draw instead of a guessed length, so the prize is pictured
        // only once `Drawn` is empty.
        Until(robot, () => LotteryController.Instance.Drawn is null, "the end");
        PlayFor(robot, 1);
        robot.Picture("won");
        Press(robot, "TakePrize");
    }
}

/// <summary>All tries at once.</summary>
sealed class LotteryRow : LotteryStage
{
    protected override int Tries => 15;

    protected override void Look(Robot robot)
    {
        // Seven names serve fifteen tries: with one choice for each try, the row goes through them
        // twice and ends on Cash_2000 again.
        LotteryController.Instance!.rewardSelectionStrategy = new Sure("Cash_2000", "Wrap_32", "Gold_10", "Jeton_15", "Character_Body_ID11", "Cash_15000", "AllParticle_1");
        robot.Picture("before");
        robot.Click(Robot.Find<Button>("Draw"));
        PlayFor(robot, 1.2);
        robot.Picture("begins");
        PlayFor(robot, 4);
    }
}

/// <summary>Tiles of other shops say what can be won, and lead to it.</summary>
sealed class LotteryMark : LotteryStage
{
    protected override void Open(Robot robot)
    {
        // The character has to be in the save before the pages open, as `Look` spawns it later.
        Database.Instance.CharacterInfo = CharacterManager.AddNewCharacterInfo(Database.Instance.CharacterInfo, "Character_11")!;
        Press(robot, "Workshop", "Wraps");
    }

    protected override void Look(Robot robot)
    {
        foreach (var (shelf, place) in (ReadOnlySpan<(string, float)>)[("Wraps", 3000), ("Horn", 800), ("Decals", 2200)])
        {
            // `Open` has already pressed Wraps, so only the other shelves need a press.
            if (shelf != "Wraps") Press(robot, shelf);
            foreach (var list in Scenes.FindAll<ScrollView>()) list.Jump(place);
            PlayFor(robot, 1.5);
            robot.Picture(shelf + " below");
        }
        Press(robot, "Back", "Garage", "Walls");
        foreach (var list in Scenes.FindAll<ScrollView>()) list.Jump(8200);
        PlayFor(robot, 1);
        robot.Picture("Walls beyond");
        Press(robot, "Back", "Back", "Characters");
        CharacterSystem.Instance!.SpawnCharacter("Character_11");
        Press(robot, "Back", "Characters");
        foreach (var list in Scenes.FindAll<ScrollView>()) list.Jump(1500);
        PlayFor(robot, 1);
        robot.Picture("Clothes beyond");
        Press(robot, "LotteryMark");
    }
}

/// <summary>What tokens buy.</summary>
sealed class TokenShop : LotteryStage
{
    protected override void Look(Robot robot)
    {
        Press(robot, "Token shop");
        PlayFor(robot, 1);
        robot.Picture("all");
        Press(robot, "Wrap_32", "Buy");
    }
}

/// <summary>A code that somebody gave away, and what it brings.</summary>
sealed class PromotionCode : LotteryStage
{
    protected override void Look(Robot robot)
    {
        Town.Support("INSERT INTO promotion_code (code, cash, gold, cars) VALUES ('HELLO-2026', 5000, 100, '[\"golf\"]')");
        Press(robot, "A code");
        Scenes.Find<TextField>()!.Set("nothing");
        Press(robot, "Redeem");
        PlayFor(robot, 0.7);
        robot.Picture("wrong");
        // Differs from the stored code by its blanks and small letters, so it is found only if
        // both are disregarded on the way.
        Scenes.Find<TextField>()!.Set(" hello-2026 ");
        Press(robot, "Redeem");
        PlayFor(robot, 1);
    }
}
