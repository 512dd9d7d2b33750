namespace Quarv;

/// <summary>What a match in the arena has brought, paid once. Gold comes up to a limit for each day, which both kinds of match share.</summary>
/// <param name="HasDriven">Who lets his car stand until the others have gone is shown as the winner, and isn't paid.</param>
public sealed record OBRResultManager(bool HasWon, Earnings Paid, bool HasDriven = true)
{
    /// <summary>Two friends could drive off the deck in turn: a shorter match is shown, and not paid.</summary>
    public const float Shortest = 15;

    /// <summary>Metres that somebody who plays has driven by then.</summary>
    public const float Least = 50;

    const int Cash = 10_000, Experience = 1500, Gold = 50, TeamGold = 35;

    /// <summary>Gold of a day.</summary>
    public static int MostGold => OBRManager.isTeamMatch ? 150 : 50;

    /// <param name="hasFallen">Who was pushed off at once has played: his friend has won for both.</param>
    public static OBRResultManager Of(bool hasWon, float seconds, float metres, bool hasFallen, bool teams)
    {
        if (!hasWon || seconds < Shortest) return new(hasWon, new());
        if (metres < Least && !hasFallen) return new(true, new(), HasDriven: false);
        Earnings paid = new(Cash, WinLimitChecker(teams ? TeamGold : Gold), Experience);
        paid.Give();
        DQManager.DailyQuestSubEventInvoke(DQSub.WinArena, 1);
        return new(true, paid);
    }

    static int WinLimitChecker(int amount) => new DailyLimitHandler { mode = PlayMode.OnlineBattleRoyale, goldMaxLimit = MostGold }.Pay(amount);
}
