namespace Quarv;

public sealed partial class Database
{
    public string[] Levels { get => Texts("Levels"); set => Set("Levels", value); }

    /// <summary>How many levels of each career series are open.</summary>
    public string[] OpenLevels { get => Texts("openLevels"); set => Set("openLevels", value); }

    public int RankPoint { get => Int("RankPoint", 1650); set => Set("RankPoint", value); }
    public int PlayerRankedMatches { get => Int("playerRankedMatches"); set => Set("playerRankedMatches", value); }
    public int PlayerPlacementDone { get => Int("PlayerPlacementDone"); set => Set("PlayerPlacementDone", value); }
    public int QuizCorrectCount { get => Int("QuizCorrectCount"); set => Set("QuizCorrectCount", value); }
    public int DragRaceWinCount { get => Int("DragRaceWinCount"); set => Set("DragRaceWinCount", value); }

    /// <summary>Somebody else was in a room with the player, ever.</summary>
    public bool HasMetOthers { get => Flag("HasMetOthers", false); set => Set("HasMetOthers", value); }

    static readonly StoredValue<Dictionary<string, int>> multiplayerStats = new("MultiplayerStats", () => []);
    public Dictionary<string, int> MultiplayerStats { get => multiplayerStats.Get(); set => multiplayerStats.Set(value); }

    static readonly StoredValue<List<string>> matchGuidsToSend = new("MatchGuidsToSend", () => []);
    public List<string> MatchGuidsToSend { get => matchGuidsToSend.Get(); set => matchGuidsToSend.Set(value); }

    /// <summary>Those of them that were won.</summary>
    public List<string> MatchGuidsWon { get => matchGuidsWon.Get(); set => matchGuidsWon.Set(value); }
    static readonly StoredValue<List<string>> matchGuidsWon = new("MatchGuidsWon", () => []);

    static readonly StoredValue<List<string>> mutedPlayers = new("MutedPlayers", () => []);
    public List<string> MutedPlayers { get => mutedPlayers.Get(); set => mutedPlayers.Set(value); }

    // Rewarded wins of the current day, and when that day began.
    public int QuizWinLimit { get => Math.Max(Int("QuizWinLimit"), 0); set => Set("QuizWinLimit", value); }
    public DateTime QuizWinLimitTime { get => Date("QuizWinLimitTime"); set => Set("QuizWinLimitTime", value); }
    public int ParkingRaceWinLimit { get => Math.Max(Int("ParkingRaceWinLimit"), 0); set => Set("ParkingRaceWinLimit", value); }
    public DateTime ParkingRaceWinLimitTime { get => Date("ParkingRaceWinLimitTime"); set => Set("ParkingRaceWinLimitTime", value); }
    public int OtdWinLimit { get => Math.Max(Int("OTDWinLimit"), 0); set => Set("OTDWinLimit", value); }
    public DateTime OtdWinLimitTime { get => Date("OTDWinLimitTime"); set => Set("OTDWinLimitTime", value); }
    public int ObrWinLimit { get => Math.Max(Int("OBRWinLimit"), 0); set => Set("OBRWinLimit", value); }
    public DateTime ObrWinLimitTime { get => Date("OBRWinLimitTime"); set => Set("OBRWinLimitTime", value); }
}
