using Quarv.Engine;
using Quarv.Objects;

namespace Quarv.Tests;

public class DailyRewardTests : WorldTest
{
    const int Today = 740_000;

    readonly DailyRewardsPanel panel = new() { dailyRewardCount = 5 };
    readonly DailyReward reward = new();
    int offered;

    public DailyRewardTests()
    {
        Prefstore.Store = new();
        Database.Conflict = false;
        DailyReward.now = DateTime.MinValue.AddDays(Today).AddHours(13);
        Assets.Add("Blueprints/dailyRewardBut", _ => { });
        new SceneObject("Giver").Add(new HediyeVerici {
            OlasiHediyeler = [.. Enumerable.Range(1, 5).Select(day => new Hediye { Money = day * 100, Gold = 5 })] });
        new SceneObject("Panel").Add(panel);
        reward.AvailableGift += () => offered++;
        Database.Instance.Xp = 0;
        TakeErrors();
    }

    /// <summary>Days ago on which a gift was taken; states of the row: o opened, ! to be opened now, - not yet.</summary>
    [Theory]
    [InlineData(new int[0], "!----", 1)]
    [InlineData(new[] { 3, 2, 1 }, "ooo!-", 1)]
    [InlineData(new[] { 1, 3, 2 }, "ooo!-", 1)]
    [InlineData(new[] { 4, 2, 1 }, "oo!--", 1)]
    [InlineData(new[] { 6, 5, 4, 3 }, "!----", 1)]
    [InlineData(new[] { 1, 0 }, "oo---", 0)]
    [InlineData(new[] { 5, 4, 3, 2, 1 }, "ooooo", 0)]
    [InlineData(new[] { 2, 1, -400 }, "oo!--", 1)]
    public void The_row_shows_which_day_may_be_opened(int[] daysAgo, string row, int offers)
    {
        Database.Instance.DailyRewardCounter = [.. daysAgo.Select(ago => Today - ago)];
        new SceneObject("Reward").Add(reward);
        reward.OnCurrentUserDataReceived();
        Assert.Equal(row, string.Concat(panel.dailyButtons.Select(button => "!o-"[(int)button.dailyRewardButStatus])));
        Assert.Equal(offers, offered);
    }

    [Fact]
    public void Who_plays_on_two_machines_in_turn_gets_each_gift_once()
    {
        new SceneObject("Reward").Add(reward);
        for (int day = 1; day <= 3; day++)
        {
            // The other machine's save was newer.
            Database.Conflict = true;
            reward.OnCurrentUserDataReceived();
            panel.Claim();
            reward.OnCurrentUserDataReceived();
            Assert.Equal((day, day), (offered, Database.Instance.DailyRewardCounter.Count));
            DailyReward.now = DailyReward.now.AddDays(1);
        }
    }

    [Fact]
    public void A_row_goes_on_after_a_day_on_which_the_clock_was_years_behind()
    {
        Database.Instance.DailyRewardCounter = [Today - 2, Today - 1];
        new SceneObject("Reward").Add(reward);
        DailyReward.now = DailyReward.now.AddDays(-4000);
        reward.OnCurrentUserDataReceived();
        panel.Claim();
        DailyReward.now = DailyReward.now.AddDays(4000);
        reward.OnCurrentUserDataReceived();
        Assert.Equal(3, DailyReward.artArdaGirilenGunAdedi);
    }

    [Fact]
    public void A_gift_that_is_left_for_later_does_not_come_by_itself_until_tomorrow()
    {
        panel.OnClick();
        panel.Offer();
        Assert.False(panel.Object.Active);
        DailyReward.now = DailyReward.now.AddDays(1);
        panel.Offer();
        Assert.True(panel.Object.Active);
    }

    [Fact]
    public void A_gift_is_paid_once_and_all_its_amounts_count()
    {
        new SceneObject("Reward").Add(reward);
        reward.OnCurrentUserDataReceived();
        panel.Claim();
        panel.Claim();
        Assert.Equal((2100, 55), (Database.Instance.Cash, Database.Instance.Gold));
        Assert.Equal([Today], Database.Instance.DailyRewardCounter);
        Assert.False(panel.Object.Active);
    }

    [Fact]
    public void A_film_doubles_the_gift_of_the_day_once_and_no_car()
    {
        new SceneObject("Reward").Add(reward);
        reward.OnCurrentUserDataReceived();
        panel.ClaimWithAds();
        panel.ClaimWithAds();
        Assert.Equal((2200, 60), (Database.Instance.Cash, Database.Instance.Gold));
        Assert.False(new DailyRewardButton { index = 0, hediye = new() { type = GiftTypee.car } }.CanBeDoubled);
    }

    [Fact]
    public void A_car_is_given_once_and_gold_in_its_place_from_then_on()
    {
        var gift = new Hediye { type = GiftTypee.car, CarId = "golf", Power = 2 };
        gift.Give();
        Assert.Equal(50, Database.Instance.Gold);
        gift.Give();
        Assert.Equal(50 + Hediye.GoldForCar, Database.Instance.Gold);
        Assert.Equal(["308", "golf"], Database.Instance.Cars);
        Assert.Equal(4, Database.Instance.CarPowerParticle);
        Assert.Equal("golf", Database.Instance.CarCustomizationInfos["golf"].carName);
    }
}
