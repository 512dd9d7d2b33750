using Quarv.Engine;

namespace Quarv.Tests;

public sealed class QuestTests : WorldTest
{
    static readonly DateTime today = new(2026, 5, 4, 20, 0, 0, DateTimeKind.Utc);

    static Database Save => Database.Instance;
    static DQManager Quests => DQManager.Instance;

    public QuestTests()
    {
        Prefstore.Store = new();
        // No gift waits in a season that has just begun.
        PassBaseInfos.VxPassInfos = PassSeasons.Describe(0);
        DailyReward.now = today;
    }

    public override void Dispose()
    {
        DailyReward.now = default;
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>The game starts again, and the server says what day it is.</summary>
    static void Start(int days = 0)
    {
        World.Begin();
        DailyReward.now = today.AddDays(days);
        Quests.DailyQuestControl();
    }

    static void Ask(params string[] ids) => (Save.DailyQuestDay, Save.DailyQuestDBInfos) =
        (DailyReward.TodayNumber, ids.ToDictionary(id => id, id => new DailyQuestDBInfo { dailyQuestSubID = id.Replace("DQ", "DQSub") }));

    static string Drawn => string.Join(' ', Save.DailyQuestDBInfos.Keys);

    [Fact]
    public void Each_day_brings_three_quests_that_stay_until_a_start_on_a_later_day()
    {
        Assert.Empty(Quests.DailyQuestInfos);
        Start();
        Assert.Equal(3, Quests.DailyQuestInfos.Count);
        Assert.Equal(0, Save.LocalKayitVersiyon);
        Save.DailyQuestDBInfos = Save.DailyQuestDBInfos.ToDictionary(quest => quest.Key, _ => new DailyQuestDBInfo { dailyQuestCompleted = true });
        // A connection is renewed after midnight.
        DailyReward.now = today.AddDays(1);
        Quests.DailyQuestControl();
        Assert.All(Quests.DailyQuestInfos, quest => Assert.True(quest.dailyQuestCompleted));
        Start(days: 1);
        Assert.All(Quests.DailyQuestInfos, quest => Assert.False(quest.dailyQuestCompleted));
    }

    [Theory]
    [InlineData("")]
    [InlineData("DQ_ID44 DQ_ID9999")]
    public void A_set_that_nobody_can_play_is_drawn_anew(string stored)
    {
        Ask(stored.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        Start();
        Assert.Equal(3, Quests.DailyQuestInfos.Count);
        Assert.DoesNotContain("9999", Drawn);
    }

    static HashSet<string> SeenInMonths()
    {
        HashSet<string> seen = [];
        for (int day = 0; day < 150; day++)
        {
            Start(day);
            seen.UnionWith(Save.DailyQuestDBInfos.Keys);
        }
        return seen;
    }

    /// <summary>It costs more than the quest pays.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void Another_wheel_is_asked_for_only_when_one_is_there(bool isThere)
    {
        Save.ControlButtonsSteeringPedal = isThere ? [GameConfigs.SteeringWheels[5]] : [];
        Assert.Equal(isThere, SeenInMonths().Contains("DQ_ID33"));
    }

    [Fact]
    public void Whoever_has_all_classics_is_asked_for_other_cars()
    {
        Save.Cars = [.. GameConfigs.Cars.Where(car => CarInfoUIManager.GetCarBasicInfo(car, "Category") == "CLASSIC")];
        var seen = SeenInMonths();
        Assert.Equal((true, false, true), (seen.Contains("DQ_ID1"), seen.Contains("DQ_ID13"), seen.Contains("DQ_ID14")));
    }

    /// <summary>Who plays alone would look for a rival all day, and a gift has to be there before one can claim it.</summary>
    [Theory]
    [InlineData(false, "1", false)]
    [InlineData(true, "0", false)]
    [InlineData(true, "1", true)]
    public void Races_with_others_are_asked_for_only_where_somebody_can_be_met(bool hasMetOthers, string open, bool drawn)
    {
        Save.HasMetOthers = hasMetOthers;
        ExternalDatabase.Instance.infosFromServer = new() { [MatchmakingSystem.Parking] = open, [MatchmakingSystem.Arena] = open };
        var seen = SeenInMonths();
        Assert.Equal(drawn, seen.Overlaps(["DQ_ID53", "DQ_ID55", "DQ_ID59", "DQ_ID61"]));
        Assert.DoesNotContain("DQ_ID49", seen);
    }

    [Fact]
    public void A_quest_counts_what_it_asks_for_and_pays_once()
    {
        Ask("DQ_ID44", "DQ_ID35", "DQ_ID16");
        Start();
        var (taxi, indoors, cash) = (Quests.DailyQuestInfos[0], Quests.DailyQuestInfos[1], Quests.DailyQuestInfos[2]);
        DQManager.DailyQuestSubEventInvoke("DQSub_ID44", 1);
        taxi.ClaimButton();
        Assert.Equal((1, 50), (taxi.dailyQuestCurrentStep, Save.Gold));
        DQManager.DailyQuestSubEventInvoke("DQSub_ID44", int.MaxValue);
        for (int press = 0; press < 2; press++) taxi.ClaimButton();
        Assert.Equal((2, true, 80), (taxi.dailyQuestCurrentStep, taxi.dailyQuestCompleted, Save.Gold));

        DQManager.DailyQuestSubEventInvoke("DQSub_ID35", 1);
        indoors.ClaimButton();
        Assert.Equal((10_000, 20, 8000), (Save.Cash, Save.ReputationPoint, cash.dailyQuestCurrentStep));
    }

    /// <summary>Only what the player paid for may be on the disk, and only what changed.</summary>
    [Fact]
    public void A_purchase_and_what_it_counts_for_are_one_save()
    {
        Ask("DQ_ID16", "DQ_ID18", "DQ_ID1");
        Start();
        int Saves(Action play)
        {
            int before = Save.LocalKayitVersiyon;
            play();
            World.Frame();
            return Save.LocalKayitVersiyon - before;
        }

        Assert.Equal(1, Saves(() =>
        {
            int before = Save.LocalKayitVersiyon;
            Save.Cash -= 500;
            Assert.Equal((500, before), (Save.DailyQuestDBInfos["DQ_ID16"].dailyQuestCurrentStep, Save.LocalKayitVersiyon));
            Save.Save(true);
        }));
        Assert.Equal(1, Saves(() => Save.Cash += 20_000));
        Assert.Equal(0, Saves(() => Save.Cash += 20_000));
        Assert.Equal(0, Saves(() => Save.Cash += 0));
    }

    [Fact]
    public void Every_quest_and_badge_can_be_paid_out()
    {
        var quests = Assets.Load<DQDataAsset>(DQDataAsset.Asset)!.DailyQuestInfo;
        Assert.All(quests.Keys, id => Assert.Contains(id, DQMainInfo.DailyQuestPriceInfos));
        // A number that nobody reports would stand still for ever.
        var counted = typeof(DQSub).GetFields().Select(field => (string)field.GetValue(null)!).ToHashSet();
        Assert.All(quests.Values, quest => Assert.Contains(quest.dailyQuestSubID, counted));
        DailyQuestPriceInfo[] known = [.. Enumerable.Range(1, 62).Select(number => DQMainInfo.DailyQuestPriceInfos[$"DQ_ID{number}"])];
        Assert.Equal((24, 14), (known.Count(price => price.dailyQuestIsGold), known.Count(price => price.dailyQuestReputationPoint > 0)));
        Assert.All(GameMissionManager.Instance.Badges, badge =>
        {
            Assert.Equal(5, badge.Missions.Select(mission => mission.missionText).Distinct().Count());
            Assert.Equal(5, badge.Missions.Count());
            Assert.NotNull(badge.Picture);
        });
        Assert.Distinct(GameMissionManager.Instance.Missions.Select(mission => mission.key));
    }
}
