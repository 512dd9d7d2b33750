using Quarv.Engine;
using Quarv.Objects;

namespace Quarv.Tests;

/// <summary>Whatever brings a car writes twice. A game that is killed in between has the whole deal or nothing of it.</summary>
public sealed class KilledDealTests : WorldTest
{
    const string Car = "golf";

    static Database Save => Database.Instance;

    public KilledDealTests()
    {
        Prefstore.Store = new();
        Save.Defaults();
    }

    static void Check(Func<bool> isCounted, Action deal)
    {
        using SaveWatch<(bool Counted, bool Has)> watch = new(() => (isCounted(), Save.CarControl(Car)));
        deal();
        World.Frame();
        Assert.Contains((true, true), watch.Written);
        Assert.All(watch.Written, state => Assert.Equal(state.Counted, state.Has));
    }

    [Fact]
    public void A_gift_of_the_day_is_there_with_its_day()
    {
        DailyReward.now = DateTime.MinValue.AddDays(740_000);
        new SceneObject("Giver").Add(new HediyeVerici { OlasiHediyeler = [new() { type = GiftTypee.car, CarId = Car }] });
        DailyRewardButton day = new() { index = 0, hediye = new() };
        new SceneObject("Day").Add(day);
        day.Openable();
        Check(() => Save.DailyRewardCounter.Count == 1, () => day.Claim());
    }

    [Fact]
    public void A_prize_of_the_week_is_there_with_its_mark()
    {
        var popup = new SceneObject("Prize").Add(new Prize { gift = new("Car", Car, 1) { week = 5 } });
        Check(() => popup.IsTaken(popup.gift!), () => _ = popup.Claim());
    }

    sealed class Prize : LeaderboardRewardPopup
    {
        protected override Task<Response> Ask(int week) => Task.FromResult(new Response { Status = Response.Done });
    }

    [Fact]
    public void What_support_gives_back_is_there_with_its_number()
    {
        new SceneObject("Level").Add(new PlayerLevel { expList = [1000] });
        DataRestore.dataToRestore = new([Car], 5, 0, 0) { id = 7 };
        Check(() => Save.RestoredGifts.Contains(7) && Save.Gold == 55, () => new SceneObject("Restore").Add(new DataRestore()));
    }
}
