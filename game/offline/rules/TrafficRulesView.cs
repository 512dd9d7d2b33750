using Quarv.Engine;

namespace Quarv;

/// <summary>What a judged drive has earned.</summary>
/// <param name="Bonus">For whoever ends near his best score.</param>
/// <param name="Stops">For each stop.</param>
public sealed record RuleSum(int Score, int Bonus, int Stops)
{
    public int Sum => Score + Bonus + Stops;
}

/// <summary>Tells the player how he keeps to the rules, and ends levels for those who don't.</summary>
public sealed class TrafficRulesView : SingletonBehaviour<TrafficRulesView>
{
    /// <summary>Experience for each stop.</summary>
    public int winLevelExp = TrafficRuleData.PerStop;

    /// <summary>The highest score of this drive.</summary>
    public int maxExp;

    /// <summary>Messages on the screen.</summary>
    public int popupCount;

    /// <summary>A rule, the key of its sentence, and what it is worth, with its sign.</summary>
    public Signal<RuleType, string, int> Told = new();

    /// <summary>None before the end.</summary>
    public RuleSum? Sum { get; private set; }

    /// <summary>A drive begins to be judged.</summary>
    public void Begin(int score) => (maxExp, Sum) = (score, null);

    public void RulePassed(RuleType ruleType, string passedString, int score, string type) => Tell(ruleType, passedString, score);

    public void RuleFailed(RuleType ruleType, string failedString, int score, string type)
    {
        const int vibration = 750;
        VibrationSystem.Vibrate(vibration);
        Tell(ruleType, failedString, -score);
    }

    void Tell(RuleType ruleType, string key, int score)
    {
        popupCount++;
        Told.Raise(ruleType, key, score);
    }

    /// <summary>A message has closed.</summary>
    public void PopupCountControl() => popupCount--;

    public void BonusExpControl(int currentExp) => maxExp = Math.Max(maxExp, currentExp);

    public void LoseGame(Reason reason) => StartPointScript.Instance?.Lose(reason);

    /// <summary>Adds up what a won level brings besides its money.</summary>
    public void WinScreenExpInformation(string cash, int busLength)
    {
        const float near = 0.85f;
        if (TrafficRuleSystemGameManager.Instance is not { } referee) return;
        int score = referee.PlayerScore;
        Sum = new(score, maxExp * near <= score ? (int)(score * TrafficRuleData.Bonus) : 0, referee.IsBonusEnabled ? winLevelExp * busLength : 0);
        referee.PlayerScore = Sum.Sum;
    }
}
