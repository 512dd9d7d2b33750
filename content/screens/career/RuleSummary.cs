using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>All that the driver did well and badly, and what it comes to.</summary>
sealed class RuleSummary : Widget
{
    public RuleSummary(RuleSum sum)
    {
        Contains(Column(Space.S,
            Deeds(2),
            Row(Space.L, Part("Points", sum.Score), sum.Bonus > 0 ? Part("Good to the end", sum.Bonus) : Gap(), Part("Stops", sum.Stops)),
            Row(Strong("In all", Colours.TextSoft).Grow(), Say($"{sum.Sum}", TextStyles.Title).AsWritten().Firm())));
    }

    /// <summary>Each kind with how often it came up and what it was worth together.</summary>
    public static Widget Deeds(int columns)
    {
        if (TrafficRuleSystemGameManager.Instance is not { } referee) return Gap();
        return Grid(columns,
        [
            .. referee.passedRules.Select(rule =>
                Deed(rule.Key, TrafficRuleEventController.rulePassedStringKeys, rule.Value, TrafficRuleData.Of(rule.Key)!.PassedScoreEarn)),
            .. referee.failedRules.Select(rule =>
                Deed(rule.Key, TrafficRuleEventController.ruleFailedStringKeys, rule.Value, -TrafficRuleData.Of(rule.Key)!.FailedScoreLost)),
        ]);
    }

    static Widget Deed(RuleType rule, IReadOnlyDictionary<RuleType, string> keys, int times, int worth)
    {
        var colour = worth > 0 ? Colours.Cash : Colours.Danger;
        return Row(Space.S, Picture(RuleWords.IconOf(rule), 26, colour), Text(RuleWords.Say(keys[rule])),
            Small(times > 1 ? $"x{times}" : "").AsWritten().Firm(), Say($"{worth * times:+ 0;- 0}", TextStyles.Strong, colour).AsWritten().Firm());
    }

    static Widget Part(Phrase name, int points) => Row(Space.XS, Small(name), Strong($"{points}").AsWritten().Firm());
}
