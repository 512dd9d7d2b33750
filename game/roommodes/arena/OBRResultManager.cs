namespace Quarv;

/// <summary>What a match in the arena has brought, paid once. Gold comes up to a limit for each day, which both kinds of match share.</summary>
public sealed record OBRResultManager(bool HasWon, Earnings Paid)
{
    /// <summary>Two friends could drive off the deck in turn: a shorter match is shown, and not paid.</summary>
    public const float Shortest = 15;

    const int Cash = 10_000, Experience = 1500, Gold = 50, TeamGold = 35;

    /// <summary>Gold of a day.</summary>
    public static int MostGold => OBRManager.isTeamMatch ? 150 : 50;

    public static OBRResultManager Of(bool hasWon, float seconds, bool teams)
    {
        if (!hasWon || seconds < Shortest) return new(hasWon, new());
        Earnings paid = new(Cash, WinLimitChecker(teams ? TeamGold : Gold), Experience);
        paid.Give();
        DQManager.DailyQuestSubEventInvoke(DQSub.WinArena, 1);
        return new(true, paid);
    }

    static int WinLimitChecker(int amount) => new DailyLimitHandler { mode = PlayMode.OnlineBattleRoyale, goldMaxLimit = MostGold }.Pay(amount);
}
