using Quarv.Engine;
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
        int before = Database.Instance.Xp;
        if (Result(level) is { } sending && await sending is TrafficResultResponse { Success: true } reply) WinScreenEXP = Math.Max(0, reply.xp - before);
    }

    /// <summary>None for levels in which nobody earns experience.</summary>
    Task<Response?>? Result(string level)
    {
        if (CareerSeries.Of(level) is ({ Header: "ta" }, var attack)) return ServerRewards.GiveTimeAttack(attack);
        if (CareerSeries.Of(level) is ({ Header: "rl" }, var race)) return ServerRewards.GiveRace(race);
        if (TrafficRuleSystemGameManager.Instance is not { } referee || referee.passedRules.Count + referee.failedRules.Count == 0) return null;
        return ServerRewards.GiveDrive(new(HashTheDictionary(referee.passedRules), HashTheDictionary(referee.failedRules), TotalBonusEXP, level));
    }

    /// <summary>Counts as only the game server can read them.</summary>
    public static Dictionary<RuleType, string> HashTheDictionary(Dictionary<RuleType, int> counts) =>
        new RuleCounts(JWTEncoder.secretKey).Encode(counts);
}
