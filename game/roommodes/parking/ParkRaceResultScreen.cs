using Quarv.Engine;

namespace Quarv;

/// <summary>What a parking race has brought. Whoever drove into too much gets nothing, and gold comes up to a limit for each day.</summary>
public sealed class ParkRaceResultScreen
{
    public const int MostGold = 40;

    const int StillPaid = 2;
    const string Wins = "parkingRace";

    /// <summary>How the last race ended: 2 won, 1 even, 0 lost.</summary>
    public static int isWin { get; set; } = 2;

    /// <summary>Gold that has come, and experience.</summary>
    public int wingold { get; private set; }
    public int winxp { get; private set; }

    /// <summary>The gold of the day is used up.</summary>
    public bool IsWithheld { get; private set; }

    static Database Save => Database.Instance;

    public static (int Gold, int Experience) RewardOf(int outcome, int faults) => (outcome, faults) switch
    {
        (2, 0) => (10, 300), (2, 1) => (8, 200), (2, StillPaid) => (5, 100),
        (1, 0) => (7, 150), (1, 1) => (5, 100), (1, StillPaid) => (3, 80),
        _ => (0, 0),
    };

    /// <summary>Pays, once for each race.</summary>
    /// <param name="hasBegun">A win over somebody who never came pays nothing.</param>
    public ParkRaceResultScreen(int faults, bool hasBegun)
    {
        ResetWinLimitCheck();
        if (isWin == 2) Save.MultiplayerStats = DBManager.ChangeDictionaryValue(Save.MultiplayerStats, Wins, 1);
        var (gold, experience) = hasBegun ? RewardOf(isWin, faults) : (0, 0);
        IsWithheld = gold > 0 && CheckWinLimit();
        Save.ParkingRaceWinLimit += gold;
        (wingold, winxp) = (IsWithheld ? 0 : gold, experience);
        if (experience > 0) new Earnings(Gold: wingold, Experience: winxp).Give();
        else if (isWin == 2) Save.Save(true);
        if (isWin == 2) DQManager.DailyQuestSubEventInvoke(DQSub.WinParking, 1);
        GameMissionManager.Instance.gameMissionParkingRaceTracker?.ParkingRaceTracker(isWin);
    }

    /// <summary>A day begins with the first result after the last one.</summary>
    public static void ResetWinLimitCheck()
    {
        var now = SafeDateTime.UtcNow;
        if (Save.ParkingRaceWinLimitTime == DateTime.MinValue) Save.ParkingRaceWinLimitTime = now;
        else if ((now - Save.ParkingRaceWinLimitTime).Days >= 1) (Save.ParkingRaceWinLimit, Save.ParkingRaceWinLimitTime) = (0, now);
    }

    static bool CheckWinLimit()
    {
        bool isOver = Save.ParkingRaceWinLimit > MostGold;
        Log.Info(isOver ? "Player exceeded the win limit..." : "Player did not exceeded the win limit...");
        return isOver;
    }
}
