using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>Reports of the rules, and what they do to an errand.</summary>
public sealed class JudgedLevelTests : LevelTest
{
    sealed class Deed(RuleType type) : TrafficRule
    {
        public override RuleType Type => type;
        public void Keep() => Passed();
        public void Break() => Failed();
    }

    readonly TrafficRuleSystemGameManager referee;
    readonly TrafficRulesView view;
    Deed light = null!, lanes = null!, crash = null!;
    int told;

    public JudgedLevelTests()
    {
        referee = new SceneObject("Referee").Add(new TrafficRuleSystemGameManager());
        view = new SceneObject("View").Add(new TrafficRulesView());
        new SceneObject("Reports").Add(new TrafficRuleEventController());
        referee.RuleTriggerBlueprint = new("Rules", place =>
        {
            light = place.Add(new Deed(RuleType.LightRule));
            lanes = place.Add(new Deed(RuleType.DoubleLaneRule));
            crash = place.Add(new Deed(RuleType.CrashRule));
            place.Add(new SeatBeltRule());
        });
        view.Told += (_, _, _) =>
        {
            told++;
            view.PopupCountControl();
        };
        new SceneObject("Map").Add(new WorldMap(Worlds.Ocean));
        Begin("cn1", root => (level.IsJudged, level.busStops, level.life) = (true, [Stop(root, 30), Stop(root, 60)], 3));
    }

    [Fact]
    public void Reports_are_told_one_a_second_and_count_when_they_are_told()
    {
        light.Keep();
        light.Break();
        lanes.Keep();
        light.Keep();
        Run(0.95f);
        Assert.Equal((1, 55), (told, referee.PlayerScore));
        Run(2);
        Assert.Equal((3, 45, 2, 1), (told, referee.PlayerScore, referee.passedRules[RuleType.LightRule], referee.failedRules[RuleType.LightRule]));
        Assert.False(referee.passedRules.ContainsKey(RuleType.DoubleLaneRule));
    }

    [Fact]
    public void Two_messages_on_the_screen_hold_the_next()
    {
        view.popupCount = 2;
        light.Keep();
        Run(2);
        Assert.Equal(0, told);
        view.PopupCountControl();
        Run(1);
        Assert.Equal(1, told);
    }

    [Fact]
    public void Without_points_an_errand_is_lost_and_begins_again_with_fifty()
    {
        for (int i = 0; i < 6; i++) crash.Break();
        Run(4.5f);
        Assert.Equal((true, Reason.trafficrule, 0, false), (level.PlayerLost, level.reason, referee.PlayerScore, referee.IsJudging));
        level.ResetGame();
        Run(2);
        Assert.Equal((false, 50, 0, true), (level.PlayerLost, referee.PlayerScore, referee.failedRules.Count, referee.IsJudging));
    }

    [Fact]
    public void After_a_crash_points_and_mistakes_are_what_they_were()
    {
        light.Break();
        Run(1.5f);
        level.Lose(Reason.collide);
        level.ResetGame();
        light.Keep();
        Run(1.5f);
        Assert.Equal((40, 1, 1), (referee.PlayerScore, referee.failedRules[RuleType.LightRule], referee.passedRules[RuleType.LightRule]));
    }

    [Fact]
    public void The_belt_is_praised_once_however_often_one_goes_on()
    {
        Car.isSeatBeltUsed = true;
        Run(5);
        level.Lose(Reason.collide);
        level.ResetGame();
        Run(5);
        Assert.Equal((55, 1), (referee.PlayerScore, referee.passedRules[RuleType.SeatBeltRule]));
    }

    [Fact]
    public void What_still_waits_counts_before_the_sum()
    {
        for (int i = 0; i < 10; i++) light.Keep();
        Run(0.5f);
        level.Win();
        // 50 and ten times 5, a quarter for the best score, 30 for each of two stops.
        Assert.Equal(new RuleSum(100, 25, 60), view.Sum);
        Assert.False(referee.IsJudging);
    }

    /// <summary>The best drives have the longest line.</summary>
    [Fact]
    public void What_a_drive_was_worth_can_be_read_in_every_language()
    {
        new SceneObject("Display").Put(new Canvas(0, new LevelEnd()));
        for (int i = 0; i < 10; i++) light.Keep();
        level.Win();
        Run(3);
        Assert.Empty(Readers.Cut());
    }
}
