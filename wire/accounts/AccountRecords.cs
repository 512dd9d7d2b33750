using Newtonsoft.Json;

namespace Quarv;

/// <summary>The account as the server knows it.</summary>
public class GetDataResponse : Response
{
    /// <summary>Those who asked to become friends.</summary>
    [JsonProperty("friend_infos")] public List<QVFriendPlayerData> friendInfos { get; set; } = [];
    public string username { get; set; } = "";

    /// <summary>All that he has earned, as others read it.</summary>
    public int xp { get; set; }
    [JsonProperty("success_count")] public int inviteCompleteFriendCount { get; set; }
    public DateTime time { get; set; }
    [JsonProperty("clan_id")] public string clanId { get; set; } = "";
    [JsonProperty("ban_type")] public int banType { get; set; } = -1;
    [JsonProperty("invite_redeemed")] public bool inviteRedeemed { get; set; }
    [JsonProperty("ban_end_date")] public DateTime? banEndDate { get; set; } = DateTime.MinValue;
    [JsonProperty("can_receive_sonata")] public bool canReceiveSonata { get; set; }
    [JsonProperty("can_receive_xtrail")] public bool canReceiveXtrail { get; set; }
    [JsonProperty("completed_mission_keys")] public List<string>? completedMissionKeys { get; set; }
    [JsonProperty("win_count")] public int rankWinCount { get; set; }
    [JsonProperty("lose_count")] public int rankLoseCount { get; set; }

    /// <summary>-1 until the placement matches are done.</summary>
    [JsonProperty("ranked_points")] public int rankedPoints { get; set; }
    [JsonProperty("vx_pass_infos")] public VXPassInfos? vxPassInfos { get; set; }
    public List<string> social_rewards { get; set; } = [];
    [JsonProperty("is_daily_mission_refreshed")] public bool isDailyMissionRefreshed { get; set; }

    /// <summary>Seconds until the daily quests are renewed.</summary>
    [JsonProperty("daily_mission_finish")] public float dailyQuestCounter { get; set; }
}

/// <param name="GameData">The whole save as JSON text.</param>
public class SetDataRequest(string GameData) : Request
{
    [JsonProperty("game_data")] public string GameData { get; set; } = GameData;
}

public class DatabaseReset(string GameData, string StackTrace) : Request
{
    public string StackTrace { get; set; } = StackTrace;
    [JsonProperty("game_data")] public string GameData { get; set; } = GameData;
}

public class DataBackupRequest(string gameData) : Request
{
    [JsonProperty("game_data")] public string gameData { get; set; } = gameData;
}

/// <param name="claimedDays">Day numbers of the broken row.</param>
public class DailyRewardResetBackupRequest(List<int> claimedDays, int todayNumber) : Request
{
    [JsonProperty("completed_daily_reward_days")] public List<int> claimedDays { get; set; } = claimedDays;
    [JsonProperty("today_number")] public int todayNumber { get; set; } = todayNumber;
}

public class RedeemedUpdateRewardsRequest(List<string> _redeemedVersions) : Request
{
    [JsonProperty("redeemed_versions")] public List<string> _redeemedVersions { get; set; } = _redeemedVersions;
}

public class UpdateMissionCompleteStatusRequest(List<string> _completedMissionKeys) : Request
{
    [JsonProperty("completed_mission_keys")] public List<string> _completedMissionKeys { get; set; } = _completedMissionKeys;
}

public class DataRestoreRequest(long? grant) : Request
{
    /// <summary>None from games that know of no numbers: the oldest one is meant.</summary>
    public long? grant { get; set; } = grant;
}

public class RedeemCodeRequest(string code) : Request
{
    public string code { get; set; } = code;
}

public class ChangeUsernameRequest(string new_username) : Request
{
    public string new_username { get; set; } = new_username;
}

public class ChangeUsernameResponse : Response
{
    public string new_username { get; set; } = "";
}

public class GetServerTimeResponse : Response
{
    public DateTime time { get; set; }
}

/// <param name="encrypted">The claims of the server's token, signed again.</param>
public class VerificationRequest(string encrypted) : Request
{
    public string encrypted { get; set; } = encrypted;
}

public class TestEmitResponse : Response
{
    public string jwt { get; set; } = "";
}

/// <summary>Asks for the account's record.</summary>
/// <param name="probe">Only whether it can be reached: the answer has no save, and nothing counts as seen.</param>
public class UserRequest(bool probe = false) : Request
{
    public bool probe { get; set; } = probe;
}
