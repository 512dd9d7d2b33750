using Quarv.Engine;
using static Quarv.GameMissionKeyList;

namespace Quarv.Tests;

public sealed class LongMissionTests : WorldTest
{
    readonly List<string> news = [];

    static Database Save => Database.Instance;
    static GameMissionManager Missions => GameMissionManager.Instance;

    public LongMissionTests()
    {
        Prefstore.Store = new();
        Database.Conflict = false;
        GameMissionManager.Reached += mission => news.Add(mission.key);
    }

    static int Value(string key) => Save.GameMissionInfos.TryGetValue(key, out var mission) ? mission.missionCurrentValue : -1;

    [Fact]
    public void A_mission_moves_up_to_its_goal_and_tells_it_once()
    {
        Missions.ChangeMissionCurrentValue(Win30DriftMode, 18, false);
        Missions.ChangeMissionCurrentValue(Win30DriftMode, 5, false);
        Assert.Equal(23, Value(Win30DriftMode));
        Missions.ChangeMissionCurrentValue(Win30DriftMode, 3, true);
        Assert.Equal((3, 0), (Value(Win30DriftMode), news.Count));
        for (int i = 0; i < 2; i++) Missions.ChangeMissionCurrentValue(Win30DriftMode, int.MaxValue, false);
        // Whoever sells the car that he was to own keeps what he has reached.
        Missions.ChangeMissionCurrentValue(Win30DriftMode, 2, true);
        Assert.Equal(30, Value(Win30DriftMode));
        Assert.Equal([Win30DriftMode], news);
    }

    [Fact]
    public void A_claim_pays_once_also_for_more_than_the_goal()
    {
        Save.GameMissionInfos = new() { [Paint1Car] = new() { missionKey = Paint1Car, missionCurrentValue = 7 } };
        var painted = Missions.Missions.Single(mission => mission.key == Paint1Car);
        Assert.Equal(1, Missions.News);
        for (int press = 0; press < 2; press++) Missions.CompleteMission(painted);
        Assert.Equal((50 + painted.rewardCount, 1, 0), (Save.Gold, Missions.Completed, Missions.News));
        Missions.ChangeMissionCurrentValue(Paint1Car, 1, false);
        Assert.Equal(7, Value(Paint1Car));
    }

    /// <summary>What one finds at a start was not done just now, and makes no old save a newer one.</summary>
    [Fact]
    public void What_the_save_shows_already_counts_without_news()
    {
        new SceneObject("Levels").Add(new PlayerLevel { expList = [.. Enumerable.Range(1, 80).Select(level => level * 100)] });
        (Save.Xp, Save.CharacterHouseInfo) = (5500, ["CharacterHouse_1"]);
        World.Frame();
        news.Clear();
        int number = Save.LocalKayitVersiyon;
        Missions.SyncMissionsWithServer([Play1DriftMode]);
        World.Frame();
        Assert.Equal((1, 1, 1, Save.Cars.Length), (Value(PlayerLevel10), Value(PlayerLevel50), Value(BuyAHouse), Value(Buy10Car)));
        // The save alone knows what was paid: another one of his may have got that gold.
        Assert.False(Missions.GetMissionIsCompleted(Play1DriftMode));
        Assert.Equal((0, number), (news.Count, Save.LocalKayitVersiyon));
        Assert.Equal(50, Save.Gold);
    }

    [Fact]
    public void A_badge_is_worn_once_all_its_missions_are_reached()
    {
        var badge = Missions.Badges[1];
        foreach (var mission in badge.Missions)
        {
            Missions.TakeBadge(badge);
            Assert.Equal("0", Save.CurrentBadge);
            Missions.ChangeMissionCurrentValue(mission.key, mission.maxValue, true);
        }
        Missions.TakeBadge(badge);
        Assert.Equal((badge.badgeId, badge.badgeId), (Save.CurrentBadge, Assert.Single(Save.Badges)));
    }

    [Fact]
    public void Only_a_win_right_after_a_lost_duel_is_a_rematch_won()
    {
        var quiz = new SceneObject("Quiz").Add(new GameMissionQuizTracker());
        quiz.StopGameMissionQuiz(QuizEndStateResult.won, 3);
        quiz.StopGameMissionQuiz(QuizEndStateResult.lost, 7);
        Assert.Equal((-1, 10), (Value(WinRematchQuiz), Value(Correct30Quiz)));
        quiz.RestartQuiz();
        quiz.StopGameMissionQuiz(QuizEndStateResult.won, 0);
        Assert.Equal((1, 2), (Value(WinRematchQuiz), Value(Win30Quiz)));
    }
}

/// <summary>What a won level counts for.</summary>
public sealed class LevelMissionTests : LevelTest
{
    static int Value(string key) => Save.GameMissionInfos.TryGetValue(key, out var mission) ? mission.missionCurrentValue : 0;

    static (int Won, int Slow, int Clean) Counted =>
        (Value(OfflineLevel1Finished), Value(OfflineSpeedUnderLevelFinished), Value(OfflineCrashLevelFinished));

    [Fact]
    public void A_won_level_counts_for_its_series_and_for_how_it_was_driven()
    {
        Save.OpenLevels = ["31", "12", "10", "3", "1"];
        Begin("pa3", root => level.busStops = [Stop(root, 30)]);
        level.Win();
        Assert.Equal((1, 1, 1), Counted);
        Assert.Equal((30, 12, 10, 3, 1, 55), (Value(OfflineParkLevelFinished), Value(OfflineTimeAttackLevelFinished),
            Value(OfflineCityDrivingFinishedLevel), Value(OfflineDayLevelFinished), Value(OfflineNightLevelFinished),
            Value(OfflineDayAllLevelFinished)));
    }

    [Fact]
    public void A_crash_counts_also_after_a_fast_drive_and_after_a_loss_that_goes_on()
    {
        Begin("pa3", root => (level.busStops, level.life) = ([Stop(root, 300)], 1));
        Car.Rigid.Velocity = new(0, 0, 30);
        Run(0.5f);
        level.Lose(Reason.timesup);
        level.ResetGame();
        Run(2.2f);
        level.collide("Wall");
        level.SkipLevel();
        Assert.Equal((1, 0, 0), Counted);
    }
}
