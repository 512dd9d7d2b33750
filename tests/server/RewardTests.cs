using Quarv.Content;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>Experience and season points on their way to the server.</summary>
public sealed class RewardTests : GameTest
{
    [Fact]
    public void What_is_earned_goes_to_whoever_is_signed_in_and_counts_for_the_week()
    {
        Install('a', () => Database.WithoutEarning(() => Save.Xp = 40));
        Assert.True(Wait(API.EmitSetUserData(new(Save.ToJson()))).Success);
        ServerRewards.GiveExperience(700);
        ServerRewards.GivePassPoints(10);
        Until(() => Save.Xp == 740);
        Assert.Equal(700, Wait(API.EmitGetMyPosition()).points);
        Until(() => Room.Ask("SELECT points FROM pass") == "10");
    }

    [Fact]
    public void Whoever_types_in_the_code_that_is_for_his_friends_is_told_so()
    {
        Install('a');
        new SceneObject("Page").Put(new Canvas(0, new BringFriends()));
        World.Frame();
        var code = Robot.Find<TextField>("FriendsCode");
        code.Set(Wait(QVShare.SendInvite())!.ToLowerInvariant());
        code.Submitted.Raise(code.Text);
        Until(() => Scenes.FindAll<Label>().Exists(label => label.Text.Key == "This is your own code."));
    }

    [Fact]
    public void After_midnight_the_gift_of_the_new_day_is_in_the_menu_and_in_its_calendar()
    {
        Install('a');
        int today = DailyReward.TodayNumber;
        try
        {
            foreach (var opens in (Func<Component>[])[() => new DailyReward(), () => new DailyRewardsPanel()])
            {
                Room.Clock.Ahead += TimeSpan.FromDays(1);
                SafeDateTime.UpdateTime();
                Until(() => SafeDateTime.Running.Date > DailyReward.now.Date);
                new SceneObject("Menu").Add(opens());
                today++;
                Until(() => DailyReward.TodayNumber == today);
            }
        }
        finally { SafeDateTime.Trust(DateTime.UtcNow); }
    }

    [Fact]
    public void What_could_not_be_sent_waits_and_counts_once()
    {
        Install('a');
        Wait(API.EmitQuizResult(new(500, 0) { rewardKey = "first" }));
        Assert.Equal(500, Wait(API.EmitQuizResult(new(500, 0) { rewardKey = "first" })).xp);

        GameServer.Address = () => null;
        API.Socket!.Manager!.Dispose();
        ServerRewards.GiveExperience(600);
        Until(() => ExternalDatabase.Instance.emitQueue.Count == 1);
        Start();
        EmitQueueManager.Instance!.StartSendingEmits();
        Until(() => Save.Xp == 1100);
    }

    [Fact]
    public void Levels_that_were_won_without_a_server_count_later_and_once()
    {
        Install('a');
        GameServer.Address = () => null;
        API.Socket!.Manager!.Dispose();
        new SceneObject("Car").Add(new RuleSystem()).EXPCalculator("rl2");
        ServerRewards.GiveTimeAttack(50);
        ServerRewards.GiveDrive(new(RuleSystem.HashTheDictionary(new() { [RuleType.LightRule] = 4 }), [], 45, "cn3"));
        Until(() => ExternalDatabase.Instance.emitQueue.Count == 3);
        var sent = ExternalDatabase.Instance.emitQueue.Values.First();
        Start();
        Until(() => Save.Xp == 400 + 1000 + 45);
        Wait(ServerRewards.SendRace(Utils.ToJson(sent.DataToEmit)));
        Assert.Equal(1445, Save.Xp);
    }

    [Fact]
    public void More_than_a_day_can_bring_waits_for_the_next_one()
    {
        Install('a');
        Wait(API.EmitQuizResult(new(3000, 0)));
        Room.Support("UPDATE earned SET xp = 99000");
        Assert.Equal((false, ResultEvents.TooSoon), Wait(API.EmitQuizResult(new(3000, 0))) is var late ? (late.Success, late.code) : default);
        Room.Clock.Ahead = TimeSpan.FromDays(1);
        Assert.Equal(6000, Wait(API.EmitQuizResult(new(3000, 0))).xp);
    }

    [Fact]
    public void Nobody_is_the_best_of_the_week_by_messages_alone()
    {
        Install('a');
        for (int i = 0; i < 20; i++)
        {
            Wait(API.EmitQuizResult(new(3000, 0) { rewardKey = $"quiz{i}" }));
            Wait(API.EmitTimeAttackResult(new(50) { rewardKey = $"level{i}" }));
        }
        Assert.InRange(Wait(API.EmitGetMyPosition()).points, 9000, 11_000);
        // It is not lost: the game keeps what comes too soon.
        Assert.Equal(ResultEvents.TooSoon, Wait(API.EmitQuizResult(new(3000, 0) { rewardKey = "late" })).code);
    }

    [Fact]
    public void What_is_paid_is_one_save_and_waits_there_for_the_server()
    {
        Install('a');
        (Save.Cash, Save.Gold, Save.ReputationPoint) = (0, 0, 0);
        int before = Save.LocalKayitVersiyon;
        new Earnings(500, 3, 80, 10, 2).Give();
        // Before any answer, as a killed game would find it.
        Assert.Equal((500, 3, 2, before + 1), (Save.Cash, Save.Gold, Save.ReputationPoint, Save.LocalKayitVersiyon));
        Assert.Equal([EmitType.Experience, EmitType.PassPoints], ExternalDatabase.Instance.emitQueue.Values.Select(waits => waits.Type));
        Until(() => ExternalDatabase.Instance.emitQueue.Count == 0 && Save.Xp >= 80);
        new Earnings().Give();
        Assert.Equal(before + 2, Save.LocalKayitVersiyon);
    }

    /// <summary>Gold lies in the save, so the server only adds to what it was sent.</summary>
    [Fact]
    public void A_quiz_brings_gold_up_to_sixty_a_day_and_never_gives_back_what_was_spent()
    {
        Install('a', () => Save.Gold = 500);
        Wait(API.EmitSetUserData(new(Save.ToJson())));
        Save.Gold = 20;
        Save.Save(true);
        Assert.NotNull(Wait(ServerRewards.GiveExperience(350, 7)));
        Assert.Equal((27, 7), (Save.Gold, Save.QuizWinLimit));

        // Told again it is the same.
        var request = new QuizResultRequest(350, 100) { rewardKey = "once" };
        Assert.Equal(Wait(API.EmitQuizResult(request)).gold, Wait(API.EmitQuizResult(request)).gold);
        for (int i = 0; i < 9; i++) Wait(ServerRewards.GiveExperience(350, 7));
        Assert.Equal(20 + 60 - 7, Save.Gold);
    }

    [Fact]
    public void Gold_that_a_quiz_paid_while_the_clock_was_years_ahead_is_not_missing_today()
    {
        Install('a');
        Room.Clock.Ahead = TimeSpan.FromDays(900);
        Assert.Equal(60, Wait(API.EmitQuizResult(new(3000, 60) { rewardKey = "ahead" })).goldWon);
        Room.Clock.Ahead = default;
        Assert.Equal(60, Wait(API.EmitQuizResult(new(3000, 60) { rewardKey = "today" })).goldWon);
    }

    /// <summary>Otherwise the server would be asked for it once more after a kill. What waits is on the disk before it answers.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void The_gold_of_a_quiz_and_the_end_of_its_waiting_are_one_write(bool hasServer)
    {
        Install('a', () => Save.Gold = 50);
        if (!hasServer)
        {
            GameServer.Address = () => null;
            API.Socket!.Manager!.Dispose();
        }
        using SaveWatch<(int Gold, bool Waits)> watch = new(() => (Save.Gold, ExternalDatabase.Instance.emitQueue.Keys.Except(ExternalDatabase.Instance.elemsToDelete).Any()));
        ServerRewards.GiveExperience(350, 7);
        World.Frame();
        Assert.Equal([(50, true)], watch.Written);
        if (!hasServer) Start();
        Until(() => watch.Written[^1].Gold == 57);
        Assert.Equal([(50, true), (57, false)], watch.Written.Distinct());
    }

    /// <summary>What was earned meanwhile has not been sent yet when the outbox asks.</summary>
    [Fact]
    public void The_gold_of_a_quiz_comes_later_whatever_else_was_earned_until_then()
    {
        Install('a', () => Save.Gold = 50);
        GameServer.Address = () => null;
        API.Socket!.Manager!.Dispose();
        ServerRewards.GiveExperience(350, 7);
        Save.Gold += 30;
        Save.Save(true);
        Start();
        Until(() => !ExternalDatabase.Instance.emitQueue.Keys.Except(ExternalDatabase.Instance.elemsToDelete).Any());
        Assert.Equal(87, Save.Gold);
    }

    [Fact]
    public void What_waits_for_its_answer_is_not_sent_by_the_outbox_as_well()
    {
        Install('a', () => Save.Gold = 500);
        Wait(API.EmitSetUserData(new(Save.ToJson())));
        ServerRewards.SkipPassLevel(5, 100);
        EmitQueueManager.Insert(new(EmitType.DatabaseBackupRequest, new DataBackupRequest(Save.ToJson()), DateTime.UtcNow));
        Until(() => !ExternalDatabase.Instance.emitQueue.Keys.Except(ExternalDatabase.Instance.elemsToDelete).Any());
        Assert.Equal(400, Save.Gold);
    }

    /// <summary>What it is done with is taken out beside the game.</summary>
    [Fact]
    public void What_gets_its_answer_while_the_outbox_is_cleared_is_not_sent_again()
    {
        Install('a');
        EmitQueueManager.Instance!.DeleteThisElem(1);
        long waiting = EmitQueueManager.Hold(new(EmitType.PassSkip, new PassSkipRequest(5, 100), DateTime.UtcNow));
        World.SetPaused(true);
        World.Frame();
        EmitQueueManager.Forget(waiting);
        Until(() => ExternalDatabase.Instance.elemsToDelete.Count == 0);
        Assert.Empty(ExternalDatabase.Instance.emitQueue);
    }

    /// <summary>The game may know of more than the last save that the server has.</summary>
    [Fact]
    public void An_answer_never_takes_experience_away()
    {
        Install('a');
        Database.WithoutEarning(() => Save.Xp = 9000);
        ServerRewards.GiveExperience(300);
        Until(() => Room.Ask("SELECT xp FROM profile") == "300");
        World.Run(0.1f);
        Assert.Equal(9000, Save.Xp);
    }

    [Theory]
    [InlineData(3001)]
    [InlineData(-5)]
    public void More_than_an_errand_can_bring_is_refused(int xp)
    {
        Install('a');
        Assert.False(Wait(API.EmitQuizResult(new(xp, 0))).Success);
        Assert.False(Wait(API.EmitPassCompleteMission(new(13))).Success);
    }

    [Fact]
    public void Nobody_earns_faster_than_one_can_drive()
    {
        Install('a');
        var replies = Wait(Task.WhenAll(Enumerable.Range(0, 130).Select(_ => API.EmitPassCompleteMission(new(1)))));
        Assert.InRange(replies.Count(reply => reply.Success), 100, 105);
        Assert.Equal(ResultEvents.TooSoon, replies[^1].code);
    }

    [Theory]
    [InlineData(12, 180)]
    [InlineData(50, 1000)]
    [InlineData(0, 0)]
    [InlineData(51, 0)]
    public void A_drive_against_the_clock_brings_the_experience_of_its_level(int level, int xp)
    {
        Install('a');
        Assert.Equal((xp > 0, xp), Wait(API.EmitTimeAttackResult(new(level))) is var reply ? (reply.Success, reply.xp) : default);
    }

    [Fact]
    public void A_race_through_traffic_brings_points_and_those_of_the_place()
    {
        Install('a');
        OTDResultRequest Race(int xp, int place) => new(RuleSystem.HashTheDictionary(new() { [RuleType.LightRule] = 4 }),
            RuleSystem.HashTheDictionary(new() { [RuleType.CrashRule] = 1 }), xp, place);
        Assert.False(Wait(API.EmitOTDResult(Race(55, 5))).Success);
        // 50 at the start, 20 for lights, 15 for a crash: no more counts, whatever the game says.
        Assert.Equal(55 + 250, Wait(API.EmitOTDResult(Race(900, 1))).xp);
        Assert.Equal(ResultEvents.TooSoon, Wait(API.EmitOTDResult(Race(55, 1))).code);
    }

    [Fact]
    public void A_judged_drive_brings_no_more_than_its_rules_can()
    {
        Install('a');
        var kept = RuleSystem.HashTheDictionary(new() { [RuleType.LightRule] = 4, [RuleType.DoubleLaneRule] = 9 });
        var broken = RuleSystem.HashTheDictionary(new() { [RuleType.CrashRule] = 2 });
        Assert.Equal(45, Wait(API.EmitTrafficResult(new(kept, broken, 45, "cn3"))).xp);
        // 50 + 4 * 5 - 2 * 15, a quarter of it, and seven stops.
        Assert.Equal(45 + 50 + 210, Wait(API.EmitTrafficResult(new(kept, broken, 1_000_000, "cn3"))).xp);
        Assert.False(Wait(API.EmitTrafficResult(new(new() { [RuleType.LightRule] = "zz" }, [], 45, "cn3"))).Success);
        Assert.False(Wait(API.EmitTrafficResult(new([], [], 45, "cn3"))).Success);
    }

    [Fact]
    public void A_won_level_sends_the_save_first_and_tells_what_it_has_added()
    {
        Install('a', () => Database.WithoutEarning(() => Save.Xp = 40));
        Wait(API.EmitSetUserData(new(Save.ToJson())));
        Database.WithoutEarning(() => Save.Xp = 500);
        Save.Save(true);
        var scorer = new SceneObject("Car").Add(new RuleSystem());
        scorer.EXPCalculator("rl2");
        Until(() => scorer.WinScreenEXP is not null);
        Assert.Equal((400, 900), (scorer.WinScreenEXP, Save.Xp));
    }
}
