using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>The season pass between a game and its server.</summary>
public sealed class SeasonPassTests : GameTest
{
    static int Season => int.Parse(PassBaseInfos.Season);

    void Reach(int points)
    {
        for (int had = PassBaseInfos.passPoint; had < points; had += 10)
        {
            ServerRewards.GivePassPoints(10);
            int now = had + 10;
            Until(() => PassBaseInfos.passPoint == now);
        }
    }

    static PassGift Gift(int no, bool isGold = false) => new(PassBaseInfos.RefreshGifts(no, isGold)!, isGold);

    [Fact]
    public void Points_count_at_once_and_a_claim_survives_a_lost_report_and_another_account_load()
    {
        Install('a');
        Reach(40);
        Assert.Equal((2, 40, 60), (PassBaseInfos.level, PassBaseInfos.prevLevelPoint, PassBaseInfos.nextLevelPoint));
        Assert.Null(Gift(3).ClaimGift());
        GameServer.Address = () => null;
        API.Socket!.Manager!.Dispose();
        var gift = Gift(1);
        Assert.Equal((PassClaim.Given, null), (gift.ClaimGift(), gift.ClaimGift()));
        Until(() => ExternalDatabase.Instance.emitQueue.Values.Any(waits => waits.Type == EmitType.PassGift));
        Start();
        Assert.False(Gift(1).Waits);
        EmitQueueManager.Instance!.StartSendingEmits();
        Until(() => Room.Ask("SELECT count(*) || coalesce(max(key), '') FROM claim WHERE kind = 'pass'") == "1" + gift.giftInfos.giftId);
        Assert.Equal([gift.giftInfos.giftId], Record('a').vxPassInfos!.playerPassInfos.redeemedNormalGifts);
    }

    [Fact]
    public void The_gold_row_is_paid_once_also_when_the_answer_was_lost()
    {
        Install('a', () => Database.WithoutEarning(() => Save.Gold = 12_000));
        Assert.True(Wait(API.EmitSetUserData(new(Save.ToJson()))).Success);
        Assert.True(Wait(API.EmitActivateGoldPass()).Success);
        // The game closed before it heard of it.
        Start();
        Assert.Equal((2000, true), (Save.Gold, PassBaseInfos.playerInfos.isExclusive));
        Start();
        Assert.Equal(2000, Save.Gold);
        Assert.True(Wait(API.EmitActivateGoldPass()).Success);
    }

    [Fact]
    public void Who_says_yes_to_the_gold_row_when_its_season_has_ended_pays_for_none()
    {
        Install('a', () => Database.WithoutEarning(() => Save.Gold = 25_000));
        Action? yes = null;
        CarPurchasePanelInfo.Asks = (_, _, confirm, _, _, _) => yes = confirm;
        PassSystemController page = new();
        page.AreYouSure();
        Room.Clock.Ahead = PassSeasons.EndOf(Season) - DateTime.UtcNow + TimeSpan.FromSeconds(10);
        SafeDateTime.Trust(DateTime.UtcNow + Room.Clock.Ahead);
        yes!();
        Until(() => !page.IsBusy);
        // Now it knows the next season.
        Start();
        yes();
        Until(() => !page.IsBusy);
        SafeDateTime.Trust(DateTime.UtcNow);
        Assert.Equal((25_000, false), (Save.Gold, PassBaseInfos.playerInfos.isExclusive));
    }

    [Fact]
    public void A_level_costs_its_price_once_however_often_it_is_asked_for()
    {
        Install('a', () => Database.WithoutEarning(() => Save.Gold = 250));
        Reach(10);
        PassSkipLevelSystem skip = new();
        Assert.Equal(100, skip.Price);
        skip.GivePassPoint();
        skip.GivePassPoint();
        Until(() => Save.Gold < 250 && PassBaseInfos.level == 1);
        Assert.Equal((150, 21, 110), (Save.Gold, PassBaseInfos.passPoint, skip.Price));

        PassCompleteMissionRequest far = new(40 - 21 + 1) { rewardKey = "again" };
        Assert.Equal(["not enough gold", "your points have changed"], ((PassCompleteMissionRequest[])[far, new(500) { rewardKey = "more" }]).Select(request =>
        {
            if (request == far) Database.WithoutEarning(() => Save.Gold = 20);
            Wait(API.EmitSetUserData(new(Save.ToJson()) { LocalKayitVersiyon = Save.LocalKayitVersiyon + 9 }));
            return Wait(API.EmitPassCompleteMission(request)).Desc;
        }));
        Database.WithoutEarning(() => Save.Gold = 300);
        Wait(API.EmitSetUserData(new(Save.ToJson()) { LocalKayitVersiyon = Save.LocalKayitVersiyon + 20 }));
        Assert.Equal([41, 41], ((PassCompleteMissionRequest[])[far, far]).Select(request => Wait(API.EmitPassCompleteMission(request)).points));
    }

    [Fact]
    public void A_level_that_was_reached_while_he_was_asked_about_it_costs_nothing()
    {
        Install('a', () => Database.WithoutEarning(() => Save.Gold = 250));
        Action? yes = null;
        CarPurchasePanelInfo.Asks = (_, _, confirm, _, _, _) => yes = confirm;
        PassSkipLevelSystem skip = new();
        skip.AskSkipLevel();
        Reach(20);
        yes!();
        Assert.Equal((false, 250), (skip.IsBusy, Save.Gold));
    }

    [Fact]
    public void A_new_season_begins_with_nothing_and_late_reports_of_the_last_one_count()
    {
        Install('a');
        Reach(20);
        string id = Gift(1).giftInfos.giftId;
        var next = PassSeasons.EndOf(Season) - DateTime.UtcNow + TimeSpan.FromHours(1);
        Room.Clock.Ahead = next;
        Start();
        Assert.Equal((0, 0, 0f), (PassBaseInfos.passPoint, PassBaseInfos.level, PassBaseInfos.Part));
        Assert.NotEqual(id, Gift(1).giftInfos.giftId);
        Assert.Equal([true, true, false, false], ((string[])[id, id, PassSeasons.IdOf(Season - 1, false, 2), Gift(1).giftInfos.giftId])
            .Select(key => Wait(API.EmitRedeemPassGift(new(key, false))).Success));
    }

    [Fact]
    public void A_season_adds_little_to_the_accounts_record()
    {
        foreach (int number in (int[])[0, 1, 2]) Assert.InRange(WireJson.Write(PassSeasons.Describe(number)).Length, 4000, 12_000);
    }
}
