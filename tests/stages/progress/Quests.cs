/*
 * Shows quests, missions and badges at chosen degrees of progress. `GoalStage` loads the menu, and
 * its first step fills the save and the mission manager before it clicks the page, so the page
 * opens on the prepared state. Derived constructors add their steps after that one.
 * `MissionReached` goes another way: it drives on the road and completes a mission there.
 */
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>A page of the menu, for a player who has done something.</summary>
abstract class GoalStage : Stage
{
    protected GoalStage(string page) => Step("Open " + page, robot =>
    {
        robot.Wait();
        Fill(Database.Instance);
        robot.Click(Robot.Find<Button>(page));
        robot.Wait(1.2f);
    });

    public override void Open() => _ = Scenes.Load(Constants.Menu);

    protected abstract void Fill(Database save);

    protected static void Reach(params string[] missions)
    {
        // The largest integer lies at or above any goal an integer can hold, so callers need not
        // know the goals.
        foreach (string key in missions) GameMissionManager.Instance.ChangeMissionCurrentValue(key, int.MaxValue, true);
    }
}

/// <summary>Three quests: one begun, one done, one that has paid.</summary>
class DailyQuests() : GoalStage("Quests")
{
    protected override void Fill(Database save)
    {
        // The clock is fixed at 20:15, and 3.75 hours, or 13,500 seconds, are just what is left
        // until midnight. Change one and the other has to follow.
        Quarv.DailyReward.now = new(2026, 5, 4, 20, 15, 0, DateTimeKind.Utc);
        DQTimeCounter.Begin(3.75f * 3600);
        // Read after the clock is fixed, so the saved day is that of the fixed date and not the
        // real one.
        save.DailyQuestDay = Quarv.DailyReward.TodayNumber;
        save.DailyQuestDBInfos = new()
        {
            ["DQ_ID44"] = new() { dailyQuestSubID = "DQSub_ID44", dailyQuestCurrentStep = 1 },
            ["DQ_ID35"] = new() { dailyQuestSubID = "DQSub_ID35", dailyQuestCurrentStep = 1 },
            ["DQ_ID16"] = new() { dailyQuestSubID = "DQSub_ID16", dailyQuestCurrentStep = 12_000, dailyQuestCompleted = true },
        };
        // Comes after the three quests are in the save, so the manager checks these.
        DQManager.Instance.DailyQuestControl();
    }
}

/// <summary>The same, after a press on "Claim", and once the day is over.</summary>
sealed class QuestClaimed : DailyQuests
{
    public QuestClaimed()
    {
        Step("Claim", robot =>
        {
            robot.Click(Robot.Find<Button>("Claim"));
            robot.Wait(1.2f);
            robot.Picture("paid");
        });
        Step("Midnight", robot =>
        {
            // Starts the countdown with nothing left, which ends the day without waiting for it.
            DQTimeCounter.Begin(0);
            robot.Wait();
        });
    }
}

/// <summary>Long goals: some wait for a press, others are on their way.</summary>
sealed class GameMissions() : GoalStage("Missions")
{
    protected override void Fill(Database save)
    {
        save.OpenLevels = ["18", "7", "4", "12", "3"];
        save.GameMissionInfos = new() { ["0"] = new() { missionKey = "0", missionCurrentValue = 1, missionIsCompleted = true } };
        // The manager goes over the replaced mission list before any progress is added to it.
        GameMissionManager.Instance.GameMissionControl();
        Reach(GameMissionKeyList.OfflineLevel1Finished, GameMissionKeyList.Paint1Car);
        GameMissionManager.Instance.ChangeMissionCurrentValue(GameMissionKeyList.OfflineParkLevelFinished, 18, true);
        GameMissionManager.Instance.ChangeMissionCurrentValue(GameMissionKeyList.Reach10MDriftMode, 6240, true);
    }
}

/// <summary>The badges: one to take, two on their way. It is worn at once.</summary>
sealed class MissionBadges : GoalStage
{
    public MissionBadges() : base("Missions")
    {
        Step("Badges", robot =>
        {
            robot.Click(Robot.Find<Button>("Badges"));
            robot.Wait();
            robot.Picture("earned");
        });
        Step("Wear one", robot =>
        {
            robot.Click(Robot.Find<Button>("Wear"));
            robot.Wait();
        });
    }

    protected override void Fill(Database save)
    {
        var missions = GameMissionManager.Instance;
        // Every mission of the first badge is reached, so that one can be worn; the two further
        // keys bring progress elsewhere.
        Reach([.. missions.Badges[0].Missions.Select(mission => mission.key), GameMissionKeyList.BuyAHouse, GameMissionKeyList.Win30DriftMode]);
    }
}

/// <summary>News of a mission that was reached just now, on the road.</summary>
sealed class MissionReached : DrivingStage
{
    public MissionReached()
    {
        Hold("Drive", 3, Raylib_cs.KeyboardKey.W);
        Step("Win 30 drift bets", robot =>
        {
            // The news must be in the scene before the mission is reached, or nothing would be
            // there to show it.
            new SceneObject("News").Add(new AchievementNews());
            GameMissionManager.Instance.ChangeMissionCurrentValue(GameMissionKeyList.Win30DriftMode, 29, true);
            // The goal is crossed by this call: 29 is put in place first, and one more win makes
            // 30.
            GameMissionManager.Instance.ChangeMissionCurrentValue(GameMissionKeyList.Win30DriftMode, 1, false);
            robot.Wait(2.7f);
        });
    }
}
