using Newtonsoft.Json;

namespace Quarv;

/// <summary>The traffic rules that a level watches over.</summary>
public enum RuleType
{
    LightRule, PedestrianCrossingRule, WrongWayRule, SpeedLimitRule, TurnRule, SeatBeltRule, OvertakingRule, StopRule, DoubleLaneRule,
    NightLightRule, CrashRule, ParkedSuccessRule, CheckpointPassedRule,
}

public class QuizResultRequest(int xp, int gold, string? username = null) : Request
{
    public int xp { get; set; } = xp;
    public int gold { get; set; } = gold;
    [JsonProperty("username")] public string? username { get; set; } = username;

    /// <summary>A reward that is sent again counts once.</summary>
    [JsonProperty("reward_key")] public string? rewardKey { get; set; }
}

/// <param name="passed">For each rule, how often it was kept, as an encoded number.</param>
public class TrafficResultRequest(Dictionary<RuleType, string> passed, Dictionary<RuleType, string> failed, int xp, string levelName) : Request
{
    public int xp { get; set; } = xp;
    [JsonProperty("p")] public Dictionary<RuleType, string> passed { get; set; } = passed;
    [JsonProperty("f")] public Dictionary<RuleType, string> failed { get; set; } = failed;
    [JsonProperty("level_name")] public string levelName { get; set; } = levelName;
    [JsonProperty("reward_key")] public string? rewardKey { get; set; }
}

/// <param name="ranking">The place at the finish.</param>
public class OTDResultRequest(Dictionary<RuleType, string> passed, Dictionary<RuleType, string> failed, int xp, int ranking)
    : TrafficResultRequest(passed, failed, xp, "OTD")
{
    public int ranking { get; set; } = ranking;
}

public class TimeAttackResultRequest(int levelName) : Request
{
    [JsonProperty("level_name")] public int levelName { get; set; } = levelName;
    [JsonProperty("reward_key")] public string? rewardKey { get; set; }
}

public class MatchResultRequest(string gameId, string oppIdnumber, string winnerId) : Request
{
    [JsonProperty("game_id")] public string gameId { get; set; } = gameId;
    [JsonProperty("opp_idnumber")] public string oppIdnumber { get; set; } = oppIdnumber;
    [JsonProperty("winner_id")] public string winnerId { get; set; } = winnerId;
}

public class QuizResultResponse : Response
{
    public int xp { get; set; }
    public int gold { get; set; }

    /// <summary>How much of it this quiz has brought. An earlier server doesn't say.</summary>
    [JsonProperty("gold_won")] public int? goldWon { get; set; }
}

public class TrafficResultResponse : Response
{
    public int xp { get; set; }
    public int gold { get; set; }
}

public class MatchResultResponse : Response
{
    [JsonProperty("ranked_points")] public int rankedPoints { get; set; }
}

public class GetLeaugePlayersResponse : Response
{
    [JsonProperty("players_close_to_me")] public List<RankLeaugeOtherPlayer> players { get; set; } = [];
}

public class RankLeaugeOtherPlayer
{
    [JsonProperty("idnumber")] public string playerId { get; set; } = "";
    public string username { get; set; } = "";
    [JsonProperty("icon")] public string profileIcon { get; set; } = "";
    [JsonProperty("clan_name")] public string clanName { get; set; } = "";
    [JsonProperty("clan_icon")] public int clanIcon { get; set; }
    [JsonProperty("clan_color")] public List<float> clanColor { get; set; } = [];
    [JsonProperty("ranked_points")] public int rankedScore { get; set; }
    [JsonProperty("win_count")] public int winCount { get; set; }
    [JsonProperty("lose_count")] public int loseCount { get; set; }
}

public class GetLastMatchesResponse : Response
{
    [JsonProperty("last_10_matches")] public List<LastMatches> oldMatches { get; set; } = [];
}

public class LastMatches
{
    [JsonProperty("game_id")] public string gameId { get; set; } = "";
    [JsonProperty("winner_id")] public string WinnerId { get; set; } = "";
    public Dictionary<string, InMatchPlayerData> players { get; set; } = [];
}

public sealed record InMatchPlayerData(string username, string icon);
