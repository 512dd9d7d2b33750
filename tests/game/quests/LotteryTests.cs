using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class LotteryTests : WorldTest
{
    static Database Save => Database.Instance;

    readonly LotteryController lottery;
    string next = "Cash_2000";

    public LotteryTests()
    {
        Prefstore.Store = new();
        Save.Defaults();
        lottery = new SceneObject("Lottery").Add(new LotteryController());
        LotteryPrizes.Fill();
        World.Frame();
        lottery.rewardSelectionStrategy = new Fate(this);
    }

    sealed class Fate(LotteryTests test) : IRewardSelectionStrategy
    {
        public RewardDataAsset? SelectReward(IReadOnlyList<RewardDataAsset> rewards) =>
            rewards.FirstOrDefault(prize => prize.rewardName == test.next) ?? rewards.First(prize => prize.maxEarningCount == 0);
    }

    static void Have(int tries, int draws = 0) => Save.LotteryData = new() { dailyLotteryCount = tries, lotterySumCount = draws };

    /// <summary>With a wrong name he wins nothing, and nobody says so.</summary>
    [Fact]
    public void Every_prize_costs_something_in_its_shop_until_it_is_won()
    {
        Assert.Equal(Enumerable.Range(0, 16), LotteryController.rewards.Select(prize => prize.index));
        Assert.Equal(16, LotteryController.rewards.DistinctBy(prize => prize.rewardName).Count());
        Assert.All(StoreController.availableItems, item => Assert.NotNull(StoreController.FindRewardData(item.itemID)));
        // Nobody wins a shirt for somebody whom he doesn't have.
        Assert.Single(LotteryController.rewards, prize => !RewardController.CanUse(prize));
        Save.CharacterInfo = CharacterManager.AddNewCharacterInfo(Save.CharacterInfo, "Character_11")!;
        foreach (var prize in LotteryController.rewards.Where(prize => prize.maxEarningCount > 0))
        {
            Assert.True(Price(prize) > 0 && !RewardController.IsHis(prize), prize.rewardName);
            (next, int tries) = (prize.rewardName, 1);
            Have(tries);
            lottery.PerformLotter();
            Assert.Equal(prize, lottery.Drawn);
            lottery.Take();
            Assert.Equal((0, 1), (Price(prize), LotteryController.CountOf(prize)));
            if (StoreController.availableItems.FirstOrDefault(item => item.itemID == prize.rewardName) is { } item) Assert.True(StoreController.IsHis(item));
        }
    }

    static int Price(RewardDataAsset prize)
    {
        string name = prize.rewardName;
        int number = int.TryParse(name.Split('_')[^1], out int part) ? part : -1;
        switch (prize.rewardType)
        {
            case LotteryRewardType.Wrap:
                Assert.Null(PassSeasons.Of(PassGiftType.carwrap, $"{number}"));
                return WorkshopPrice.Of("CarWrap", number)!.Value.Price;
            case LotteryRewardType.Horn:
                Assert.Null(PassSeasons.Of(PassGiftType.horn, $"{number}"));
                return WorkshopPrice.Of("CarHorn", number)!.Value.Price;
            case LotteryRewardType.JantRing:
                Assert.Null(PassSeasons.Of(PassGiftType.ring, $"{number}"));
                return WorkshopPrice.Of("CarRing", number)!.Value.Price;
            case LotteryRewardType.Decal:
                Assert.Null(PassSeasons.Of(PassGiftType.sticker, name));
                return WorkshopPrice.Of(WorkShopDecalPriceInfo.DecalPrice[name]).Price;
            case LotteryRewardType.GarageWallpaper:
                Assert.Null(PassSeasons.Of(PassGiftType.garagewallpaper, name));
                return GarageCustomizer.Owns(name) ? 0 : GarageWallpaperPriceInfo.WallPapersPrices[name].wallPrice;
            case LotteryRewardType.PilotXCustomization:
                Assert.Null(PassSeasons.Of(PassGiftType.charactertshirt, $"Character_11/{name}"));
                var price = ClothesStore.PriceOf(ClothingItem.Of("Character_11").Single(item => item.Id == name));
                return price.Cash + price.Gold;
            default:
                Assert.Equal(CarNames.Of(name), prize.description);
                return Save.CarControl(name) ? 0 : 1;
        }
    }

    [Fact]
    public void Try_and_prize_are_one_save_at_the_latest_when_he_leaves()
    {
        Have(1);
        int cash = Save.Cash, saved = Save.LocalKayitVersiyon;
        lottery.PerformLotter();
        // Neither button does anything while the light runs.
        lottery.PerformLotter();
        Assert.Equal((cash, 0, saved), (Save.Cash, lottery.Tries, Save.LocalKayitVersiyon));
        // The copy of another machine comes, with what was won there.
        Save.LotteryEarnedData = new() { ownedRewards = [new() { rewardName = "Horn_8", earnedCount = 1 }] };
        Save.LotteryData = new() { dailyLotteryCount = 3, lotterySumCount = 40 };
        lottery.Object.Active = false;
        Assert.Equal((cash + 2000, 2, 41), (Save.Cash, Save.LotteryData.dailyLotteryCount, LotteryController.Draws));
        Assert.True(LotteryController.IsItemEarnedFromLottery("Horn_8"));
        lottery.Take();
        Assert.Equal(cash + 2000, Save.Cash);
    }

    /// <summary>A game may be killed after any write.</summary>
    [Theory]
    [InlineData(1), InlineData(3)]
    public void No_write_holds_a_car_that_was_won_beside_the_try_that_won_it(int tries)
    {
        Have(tries);
        next = LotteryController.LotteryCarsName[0];
        using SaveWatch<(bool HasCar, bool HasTry)> watch = new(() => (Save.CarControl(next), Save.LotteryData.dailyLotteryCount == tries));
        lottery.PerformLotter();
        lottery.Take();
        Assert.NotEmpty(watch.Written);
        Assert.All(watch.Written, state => Assert.NotEqual(state.HasCar, state.HasTry));
    }

    [Fact]
    public void All_tries_at_once_bring_a_row_in_which_no_thing_comes_twice()
    {
        Have(15, 20);
        next = "Wrap_32";
        IReadOnlyList<RewardDataAsset> row = [];
        Action<IReadOnlyList<RewardDataAsset>> seen = prizes => row = prizes;
        LotteryController.OnRowObtained += seen;
        lottery.PerformLotter();
        LotteryController.OnRowObtained -= seen;
        Assert.Equal((15, 1, 0, 35), (row.Count, row.Count(prize => prize.rewardName == next), lottery.Tries, LotteryController.Draws));
    }

    [Fact]
    public void Fifteen_films_a_day_bring_fifteen_tries()
    {
        List<int> told = [];
        Action<int> hears = told.Add;
        InfoController.Shown += hears;
        for (int i = 0; i < 16; i++) LotteryController.WatchAdForLottery();
        InfoController.Shown -= hears;
        Assert.Equal([.. Enumerable.Repeat(0, 15), 1, 1], told);
        Assert.Equal((15, 15), (lottery.Tries, Save.LotteryData.dailyAdWatched));
    }

    /// <summary>A stored list replaces the usual one, or marks would be paid anew with each reading.</summary>
    [Fact]
    public void Each_mark_pays_once()
    {
        Have(0, 65);
        var marks = new SceneObject("Marks").Add(new LotteryMilestoneRewardController());
        (int, int) paid = default;
        marks.Paid = (draws, tokens) => paid = (draws, tokens);
        marks.CheckAndGiveMilestoneRewards();
        marks.CheckAndGiveMilestoneRewards();
        Assert.Equal((90, (60, 60), 6), (Save.Jeton, paid, Save.LotteryData.milestoneRewards.Count));
    }

    [Theory]
    [InlineData("Wrap_32", 150, true, 0)]
    [InlineData("Wrap_32", 149, false, 149)]
    [InlineData("newrmcar21", 1600, true, 100)]
    [InlineData("something else", 500, false, 500)]
    public void Tokens_buy_a_prize_that_is_then_not_drawn_any_more(string key, int tokens, bool isBought, int left)
    {
        Save.Jeton = tokens;
        LotteryStoreItem item = StoreController.availableItems.FirstOrDefault(item => item.itemID == key) ?? new(key, 100, 1);
        Assert.Equal((isBought, left), (StoreController.PurchaseItem(item), Save.Jeton));
        if (!isBought) return;
        Save.Jeton = tokens;
        Assert.False(StoreController.PurchaseItem(item));
        (next, int tries) = (key, 1);
        Have(tries);
        lottery.PerformLotter();
        Assert.NotEqual(key, lottery.Drawn!.rewardName);
    }

    [Theory]
    [InlineData(0, "first")]
    [InlineData(0.25f, "first")]
    [InlineData(0.26f, "third")]
    [InlineData(1, "third")]
    public void Weights_decide_and_nothing_without_weight_is_drawn(float roll, string drawn) => Assert.Equal(drawn, new RewardSelection(() => roll).SelectReward(
        [new("first", LotteryRewardType.Cash, "", 1), new("second", LotteryRewardType.Cash, "", 0), new("third", LotteryRewardType.Cash, "", 3)])!.rewardName);

    /// <summary>Wherever the winner lies, the light gets slower and stands on it alone.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(15)]
    public void The_light_gets_slower_and_stands_on_the_prize(int place)
    {
        int[] order = [.. Enumerable.Range(0, 16).Select(i => (i * 5 + 3) % 16)];
        LightRun run = new(order, order[place]);
        Assert.InRange(run.Ends, 12, 17.2f);
        float early = run.TicksBy(4) - run.TicksBy(3), late = run.TicksBy(run.Stands) - run.TicksBy(run.Stands - 1);
        Assert.True(early >= 2 * late, $"{early} ticks in a second, later {late}");
        Assert.Equal([order[place]], Enumerable.Range(0, 16).Where(cell => run.Look(cell, run.Stands + 0.5f).Glow > 0));
        Assert.Equal(run.Ticks, run.TicksBy(run.Stands));
    }
}
