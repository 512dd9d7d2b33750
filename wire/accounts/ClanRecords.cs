using Newtonsoft.Json;

namespace Quarv;

public class Clan
{
    [JsonProperty("clan_id")] public string clanId { get; set; } = "";
    [JsonProperty("clan_name")] public string clanName { get; set; } = "";
    public int icon { get; set; }
    public float[] color { get; set; } = [];
    [JsonProperty("player_count")] public int playerCount { get; set; }
    [JsonProperty("maxplayer_count")] public int maxplayerCount { get; set; }
    [JsonProperty("weekly_xp")] public int weeklyXp { get; set; }
    [JsonProperty("clan_status")] public int clanStatus { get; set; }
    [JsonProperty("clan_description")] public string clanDescription { get; set; } = "";
    [JsonProperty("clan_location")] public string clanLocation { get; set; } = "International";
    [JsonProperty("clan_visibility")] public bool clanVisibility { get; set; }

    /// <summary>The right to close it to the eyes of strangers is paid.</summary>
    [JsonProperty("clan_hasprivate")] public bool clanHasPrivate { get; set; }
    [JsonProperty("players_cache")] public List<PlayerOfClan> players { get; set; } = [];
}

public class PlayerOfClan
{
    public string idnumber { get; set; } = "";
    public string username { get; set; } = "";
    public string icon { get; set; } = "";
    [JsonProperty("Xp")] public int xp { get; set; }

    /// <summary>0 member, 1 co-leader, 2 leader.</summary>
    public int rank { get; set; }
}

public class ClanMessage
{
    [JsonProperty("idnumber")] public string playerId { get; set; } = "";
    [JsonProperty("username")] public string playerName { get; set; } = "";
    public string message { get; set; } = "";

    /// <summary>32 hexadecimal digits, made by the sender.</summary>
    [JsonProperty("message_id")] public string messageId { get; set; } = "";
    public int rank { get; set; }
}

public class CreateClanRequest(string clanName) : Request
{
    [JsonProperty("clan_name")] public string clanName { get; set; } = clanName;
}

public class GetFindClanRequest(string clanName) : Request
{
    [JsonProperty("clan_name")] public string clanName { get; set; } = clanName;
}

public class ApplyToJoinClan(string clanId) : Request
{
    [JsonProperty("clan_id")] public string clanId { get; set; } = clanId;
}

public class ReplyClanInviteRequest(string clanId, bool reply) : Request
{
    [JsonProperty("clan_id")] public string clanId { get; set; } = clanId;
    public bool reply { get; set; } = reply;
}

public class GetClanInfoRequest(string clanId) : Request
{
    [JsonProperty("clan_id")] public string clanId { get; set; } = clanId;
}

public class SendClanMessageRequest(string message, string messageId) : Request
{
    public string message { get; set; } = message;
    [JsonProperty("message_id")] public string messageId { get; set; } = messageId;
}

public class PinMessageRequest(ClanMessage message) : Request
{
    [JsonProperty("pinned_message")] public ClanMessage message { get; set; } = message;
}

public class ReplyClanRequest(string applicant, string clanId, bool reply) : Request
{
    [JsonProperty("applicant_id")] public string idnumber { get; set; } = applicant;
    [JsonProperty("clan_id")] public string clanId { get; set; } = clanId;
    public bool reply { get; set; } = reply;
}

public class ChangeClanProfileIcon(string clanId, int clanIcon, float[] color) : Request
{
    [JsonProperty("clan_id")] public string clanId { get; set; } = clanId;
    [JsonProperty("icon")] public int clanIcon { get; set; } = clanIcon;
    public float[] color { get; set; } = color;
}

public class ChangeClanName(string clanId, string clanName) : Request
{
    [JsonProperty("clan_id")] public string clanId { get; set; } = clanId;
    [JsonProperty("clan_name")] public string clanName { get; set; } = clanName;
}

public class KickOutMemberRequest(string clanId, string member) : Request
{
    [JsonProperty("clan_id")] public string clanId { get; set; } = clanId;
    [JsonProperty("kick_idnumber")] public string userId { get; set; } = member;
}

public class ChangeMemberRankRequest(string clanId, string member, int rank) : Request
{
    [JsonProperty("clan_id")] public string clanId { get; set; } = clanId;
    [JsonProperty("member_id")] public string userId { get; set; } = member;
    [JsonProperty("new_rank")] public int rank { get; set; } = rank;
}

public class InviteClanRequest(string clanId, string invited) : Request
{
    [JsonProperty("clan_id")] public string clanId { get; set; } = clanId;
    [JsonProperty("invited_id")] public string userId { get; set; } = invited;
}

public class ChangeClanProperty(string clanId, string clanDescription, string clanLocation, bool clanVisibility, bool clanHasprivate) : Request
{
    [JsonProperty("clan_id")] public string clanId { get; set; } = clanId;
    [JsonProperty("clan_description")] public string clanDescription { get; set; } = clanDescription;
    [JsonProperty("clan_location")] public string clanLocation { get; set; } = clanLocation;
    [JsonProperty("clan_visibility")] public bool clanVisibility { get; set; } = clanVisibility;
    [JsonProperty("clan_hasprivate")] public bool clanHasprivate { get; set; } = clanHasprivate;
}

public class BoostClanRequest(int level) : Request
{
    [JsonProperty("boost_level")] public int level { get; set; } = level;
}

public class CreateClanResponse : Response
{
    public Clan? clan { get; set; }
}

public class GetRandomClansResponse : Response
{
    public List<Clan> clans { get; set; } = [];
}

public class GetFindClansResponse : Response
{
    [JsonProperty("search_result")] public List<Clan> clans { get; set; } = [];
}

public class GetMyClanInvitesResponse : Response
{
    [JsonProperty("invites")] public List<Clan> clans { get; set; } = [];
}

public class GetClanInfoResponse : Response
{
    public Clan? clan { get; set; }
    [JsonProperty("user_rank")] public int myClanRank { get; set; }
    [JsonProperty("applicant_count")] public int applicantCount { get; set; }
}

public class GetClanMessagesResponse : Response
{
    [JsonProperty("clan_messages")] public List<ClanMessage> clanMessages { get; set; } = [];
    [JsonProperty("pinned_message")] public ClanMessage? pinMessage { get; set; }
}

public class GetClanRequestsResponse : Response
{
    [JsonProperty("applicants")] public List<PlayerOfClan> players { get; set; } = [];
}

public class GetClanLeaderboardResponse : Response
{
    public List<Clan> clans { get; set; } = [];
}

public class NewClanMessageResponse : Response
{
    [JsonProperty("idnumber")] public string playerId { get; set; } = "";
    [JsonProperty("username")] public string playerName { get; set; } = "";
    public string message { get; set; } = "";
    [JsonProperty("message_id")] public string messageId { get; set; } = "";
    public int rank { get; set; }
}

/// <remarks>Also for members who left by themselves.</remarks>
public class OnKickOutClanResponse : Response
{
    [JsonProperty("clan_id")] public string clanId { get; set; } = "";
    [JsonProperty("member_id")] public string memberId { get; set; } = "";
}

public class OnClanIconModifiedResponse : Response
{
    [JsonProperty("new_icon")] public int icon { get; set; }
    [JsonProperty("new_color")] public float[] color { get; set; } = [];
}

public class OnClanNameModifiedResponse : Response
{
    [JsonProperty("clan_name")] public string clanName { get; set; } = "";
}

public class OnClanSettingsChanged : Response
{
    [JsonProperty("clan_description")] public string clanDescription { get; set; } = "";
    [JsonProperty("clan_location")] public string clanLocation { get; set; } = "";
}

public class OnChangeMyClanRankRespnse : Response
{
    [JsonProperty("new_rank")] public int rank { get; set; }
}

public class OnReplyClanApplicationResponse : Response
{
    [JsonProperty("clan_id")] public string clanId { get; set; } = "";
}
