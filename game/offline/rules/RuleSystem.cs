using Quarv.Engine;
using Quarv.Managers;
using Quarv.Wire;

namespace Quarv;

/// <summary>Warns after a crash, and tells the server what a won level has earned. It lies on the player's car.</summary>
public sealed class RuleSystem : Component
{
    const float Pause = 3;

    public int CollisionCount;

    /// <summary>Seconds in which no further warning comes.</summary>
    public float NotificationCooldown;

    /// <summary>A warning for the driver.</summary>
    public Signal<string> ExpPopup = new();

    /// <summary>Points of the judged drive.</summary>
    public int TotalBonusEXP { get; private set; }

    /// <summary>Experience that the server has added for the level; none before it has answered.</summary>
    public int? WinScreenEXP { get; private set; }

    public void CollisionCheck() => EXPMinus("Crashing penalty!");

    public void EXPMinus(string ExpText)
    {
        if (NotificationCooldown > 0) return;
        NotificationCooldown = Pause;
        ExpPopup.Raise(ExpText);
    }

    protected override void OnFrame() => NotificationCooldown -= Clock.Delta;

    /// <summary>Once for each won level, when its score is final.</summary>
    public async void EXPCalculator(string level)
    {
        TotalBonusEXP = TrafficRuleSystemGameManager.Instance?.PlayerScore ?? 0;
        if (Result(level) is not { } send) return;
        // The answer is a new total, made from the last save that the server has.
        PlayerManager.SaveUserData();
        int before = Database.Instance.Xp;
        if (await send().OrNone() is { Success: true } reply) SetEXPScoreScreen(reply.xp, before);
    }

    void SetEXPScoreScreen(int total, int before)
    {
        WinScreenEXP = Math.Max(0, total - before);
        if (total <= Database.Instance.Xp) return;
        Database.Instance.Xp = total;
        Database.Instance.Save(true);
    }

    /// <summary>None for levels in which nobody earns experience.</summary>
    Func<Task<TrafficResultResponse>>? Result(string level)
    {
        if (CareerSeries.Of(level) is ({ Header: "ta" }, var attack)) return () => API.EmitTimeAttackResult(new(attack));
        if (CareerSeries.Of(level) is ({ Header: "rl" }, var race)) return () => API.EmitRaceResult(new(race));
        if (TrafficRuleSystemGameManager.Instance is not { } referee || referee.passedRules.Count + referee.failedRules.Count == 0) return null;
        return () => API.EmitTrafficResult(new(HashTheDictionary(referee.passedRules), HashTheDictionary(referee.failedRules), TotalBonusEXP, level));
    }

    /// <summary>Counts as only the game server can read them.</summary>
    public static Dictionary<RuleType, string> HashTheDictionary(Dictionary<RuleType, int> counts) =>
        new RuleCounts(JWTEncoder.secretKey).Encode(counts);
}
