using _Scripts.Systems.PlayerBadgeSystem.Managers;
using _Scripts.Systems.PlayerBadgeSystem.PlayerBadgeData;
using _Scripts.Systems.PlayerBadgeSystem.Repository;
using Quarv.Engine;
using Quarv.Managers;

namespace Quarv.Tests;

public sealed class ProgressTests : WorldTest
{
    static Database Save => Database.Instance;

    public ProgressTests() => Prefstore.Store = new();

    static PlayerLevel Levels() => new SceneObject("Levels")
        .Add(new PlayerLevel { expList = [100, 250, 450, .. Enumerable.Range(1, 196).Select(step => 450 + step * 10)] });

    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(50, 1, 0.5f)]
    [InlineData(99, 1, 0.99f)]
    [InlineData(100, 2, 0)]
    [InlineData(350, 3, 0.5f)]
    [InlineData(450, 4, 0)]
    [InlineData(2409, 199, 0.9f)]
    [InlineData(2410, 200, 1)]
    [InlineData(int.MaxValue, 200, 1)]
    public void Experience_gives_the_level_and_how_much_of_it_is_done(int experience, int level, float part)
    {
        var levels = Levels();
        Save.Xp = experience;
        Assert.Equal((level, part), (levels.level, levels.Progress));
        Assert.Equal(level, levels.CalculateLevel(experience));
    }

    [Fact]
    public void The_highest_level_seen_rises_once_it_is_known()
    {
        Levels();
        Save.Xp = 300;
        Assert.Equal(0, Save.PrevLevel);
        Save.PrevLevel = 2;
        Save.Xp = 500;
        Assert.Equal(9, Save.PrevLevel);
        Save.Xp = 0;
        Assert.Equal(9, Save.PrevLevel);
    }

    [Theory]
    [InlineData(-5, VXReputationType.Rookie)]
    [InlineData(999, VXReputationType.Rookie)]
    [InlineData(1000, VXReputationType.Driver)]
    [InlineData(2500, VXReputationType.MasterDriver)]
    [InlineData(2549, VXReputationType.MasterDriver)]
    [InlineData(9999, VXReputationType.DriftCreator)]
    [InlineData(150000, VXReputationType.Boss)]
    public void Reputation_gives_a_title(int points, VXReputationType title) =>
        Assert.Equal(title, VXReputationInfo.GetReputationInfo(points).reputationType);

    [Theory]
    [InlineData(-1, Leauge.Bronze, Leauge.Silver)]
    [InlineData(1499, Leauge.Bronze, Leauge.Silver)]
    [InlineData(1500, Leauge.Silver, Leauge.Gold)]
    [InlineData(2499, Leauge.Gold, Leauge.Platinium)]
    [InlineData(2999, Leauge.Platinium, Leauge.Diamond)]
    [InlineData(3000, Leauge.Diamond, Leauge.Diamond)]
    public void A_rating_has_a_league_and_another_above_it(int rating, Leauge league, Leauge next) =>
        Assert.Equal((league, next), (RankLeaugeInfos.GetLeauge(rating), RankLeaugeInfos.GetNextLeauge(rating)));

    [Theory]
    [InlineData(7, 3, 70), InlineData(1, 2, 33), InlineData(0, 0, 0)]
    public void Won_races_are_a_part_of_all(int wins, int losses, int rate) => Assert.Equal(rate, RankSystemUI.WinRate(wins, losses));

    static PlayerBadgeGameManager Badges()
    {
        var home = new SceneObject("Badges");
        var manager = home.Add(new PlayerBadgeManager {
            AllPlayerBadgeData = [.. Assets.All<PlayerBadgeData>(PlayerBadgeData.Folder)], Repository = home.Add(new PlayerBadgeRepository()) });
        return home.Add(new PlayerBadgeGameManager { playerBadgeManager = manager });
    }

    [Fact]
    public void Badges_follow_from_what_the_player_owns()
    {
        Save.EarningMoneyInfo = new() { ["EarningMoneyShop2"] = 5, ["EarningMoneyShop6"] = 0, ["EarningMoneyShop7"] = 0,
            ["EarningMoneyShop99"] = 1 };
        var badges = Badges();
        badges.StartPlayerBadgeSystem();
        Assert.Equal([new("CharacterOnlineCafePlayerBadge", 1)], Save.PlayerBadgeData);
        Assert.Equal("0.0.0.1", Save.PlayerBadgeMigrationVersion);

        PlayerBadgeEventManager.TriggerEvent(PlayerBadgeManager.CharacterHouse);
        PlayerBadgeEventManager.TriggerEvent("CharacterOnlineCafePlayerBadge");
        Assert.All(badges.playerBadgeManager.Repository.PlayerBadges.Values, count => Assert.Equal(1, count));
        Assert.Equal(2, badges.playerBadgeManager.Repository.PlayerBadges.Count);
        Assert.Equal(2, Save.PlayerBadgeData.Count);
    }

    [Fact]
    public void Another_account_gets_none_of_the_badges_of_the_one_before()
    {
        Save.CharacterHouseInfo = ["CharacterHouse_1"];
        Badges().StartPlayerBadgeSystem();
        Save.Defaults();
        PlayerBadgeEventManager.TriggerEvent("CharacterOnlineCafePlayerBadge");
        Assert.Equal([new("CharacterOnlineCafePlayerBadge", 1)], Save.PlayerBadgeData);
    }

    /// <summary>A number that rose without progress would win over the newer save of another device.</summary>
    [Fact]
    public void Starting_again_does_not_count_as_progress()
    {
        Save.CharacterHouseInfo = ["CharacterHouse_1"];
        var badges = Badges();
        badges.StartPlayerBadgeSystem();
        World.Frame();
        int number = Save.LocalKayitVersiyon;
        badges.StartPlayerBadgeSystem();
        PlayerManager.UserDataReceived.Raise();
        World.Frame();
        Assert.Equal(number, Save.LocalKayitVersiyon);
    }
}
