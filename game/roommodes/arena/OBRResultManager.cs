namespace Quarv;

/// <summary>What a match in the arena has brought, paid once. Gold comes up to a limit for each day, which both kinds of match share.</summary>
public sealed record OBRResultManager(bool HasWon, Earnings Paid)
{
    /// <summary>Two friends could drive off the deck in turn: a shorter match is shown, and not paid.</summary>
    public const float Shortest = 15;

    const int Cash = 10_000, Experience = 1500, Gold = 50, MostGold = 50, TeamGold = 35, MostTeamGold = 150;

    static Database Save => Database.Instance;

    public static OBRResultManager Of(bool hasWon, float seconds, bool teams)
    {
        if (!hasWon || seconds < Shortest) return new(hasWon, new());
        Earnings paid = new(Cash, WinLimitChecker(teams ? TeamGold : Gold, teams ? MostTeamGold : MostGold), Experience);
        paid.Give();
        DQManager.DailyQuestSubEventInvoke("DQSub_ID61", 1);
        return new(true, paid);
    }

    /// <summary>A day begins with the first win after the last one.</summary>
    static int WinLimitChecker(int amount, int most)
    {
        var now = SafeDateTime.UtcNow;
        if (Save.ObrWinLimitTime == DateTime.MinValue || (now - Save.ObrWinLimitTime).Days >= 1) (Save.ObrWinLimit, Save.ObrWinLimitTime) = (0, now);
        int paid = Math.Clamp(most - Save.ObrWinLimit, 0, amount);
        Save.ObrWinLimit += paid;
        return paid;
    }
}
