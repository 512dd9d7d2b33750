using Newtonsoft.Json;

namespace Quarv;

public class GetLeaderboardResponse : Response
{
    public List<LeaderBoardItemModel> leaderboard { get; set; } = [];
    public List<LastWeekWinnerModel> last_week { get; set; } = [];

    /// <param name="puan">The points, as text.</param>
    public class LeaderBoardItemModel(string userid, string icon, string puan, bool issub)
    {
        public string userid { get; set; } = userid;
        public string puan { get; set; } = puan;
        public string username { get; set; } = "";
        public string icon { get; set; } = icon;
        public bool issub { get; set; } = issub;
        public string idnumber { get; set; } = "";
    }

    public sealed record LastWeekWinnerModel(string username, string icon, WeeklyGift prize)
    {
        public string idnumber { get; init; } = "";
        public int ranking { get; init; }
    }

    public sealed record WeeklyGift(string type, string value);
}

public class GetMyPositionResponse : Response
{
    public int pos { get; set; }
    public int points { get; set; }
}

/// <param name="_carName">The car that was sold.</param>
public class CarSalePointRequest(string _carName) : Request
{
    [JsonProperty("car_name")] public string _carName { get; set; } = _carName;
}

public class GetLimitedCarSaleInfoResponse : Response
{
    public int car_limit_count { get; set; }
    [JsonProperty("current_saled_count")] public int currentSaledCount { get; set; }
}

public class SendChatReportRequest(string reportedId, string reportedUsername, string reportedMsg, string reportType, string userNote) : Request
{
    [JsonProperty("reported_id")] public string reportedId { get; set; } = reportedId;
    [JsonProperty("reported_username")] public string reportedUsername { get; set; } = reportedUsername;
    [JsonProperty("reported_msg")] public string reportedMsg { get; set; } = reportedMsg;
    [JsonProperty("report_type")] public string reportType { get; set; } = reportType;
    public string userNote { get; set; } = userNote;
}

public class SendChatReportResponse : Response
{
    [JsonProperty("report_id")] public string reportId { get; set; } = "";
}

/// <summary>Asks whether a prize is still the player's.</summary>
/// <param name="week">0 for any.</param>
public class ClaimRewardRequest(int week) : Request
{
    public int week { get; set; } = week;
}
