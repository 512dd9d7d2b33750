using Newtonsoft.Json;

namespace Quarv;

/// <summary>A player's card in lists of friends, requests and searches.</summary>
public class QVFriendPlayerData
{
    public string username { get; set; } = "";
    public string idnumber { get; set; } = "";
    public string icon { get; set; } = "";
    public int Xp { get; set; }
    public bool issub { get; set; }
}

/// <summary>On its way to the server name and number say who is asked; when it arrives, all of it says who asks.</summary>
public class FriendReqInfo : QVFriendPlayerData;

/// <summary>Asks a player into a room.</summary>
public class GameRequestInfo : FriendReqInfo
{
    public string room { get; set; } = "";
    public string region { get; set; } = "";

    public GameRequestInfo() { }

    public GameRequestInfo(string room, string username, string idnumber, string icon, int xp, bool issub)
    {
        (this.room, this.username, this.idnumber) = (room, username, idnumber);
        (this.icon, Xp, this.issub) = (icon, xp, issub);
    }
}

public sealed record ReplyInfo(string username, bool reply);

/// <summary>A battle-royale invitation, as the pop-up shows it.</summary>
public class ObrRequestInfo : QVFriendPlayerData
{
    public FriendReqInfo sender { get; set; } = new();
    public string region { get; set; } = "";
}

public class SearchPlayerRequest(string name) : Request
{
    public string name { get; set; } = name;
}

/// <param name="idnumber">Whose list is wanted.</param>
public class GetFriendsRequest(string idnumber = "") : Request
{
    [JsonProperty("idnumber")] public string idnumber { get; set; } = idnumber;

    public GetFriendsRequest Set(string idnumber)
    {
        this.idnumber = idnumber;
        return this;
    }
}

public class WhoIsThisPersonRequest(string idnumber) : Request
{
    [JsonProperty("idnumber")] public string idnumber { get; set; } = idnumber;
}

public class SendInvIdRequest(string numberid) : Request
{
    [JsonProperty("invite_code")] public string numberid { get; set; } = numberid;
}

public sealed record ReplyFriendRequest(bool reply, string senderer, string username);

public sealed record RemoveFriendRequest(string idnumber, string username);

public sealed record FreeRoomRequest(GameRequestInfo data);

public sealed record FreeRoomReplyRequest(string idnumber, bool reply, string sender);

public sealed record ReplyDuelRoomRequest(bool reply, string sender);

public class SearchPlayerResponse : Response
{
    public List<QVFriendPlayerData> searchDt { get; set; } = [];
}

public class GetFriendResponse : Response
{
    public List<QVFriendPlayerData> friendInfos { get; set; } = [];
}

public class GetFriendRequestsResponse : Response
{
    public List<QVFriendPlayerData> senderInfos { get; set; } = [];
}

public class CheckInvIdResponse : Response
{
    public string inviteCode { get; set; } = "";
}

public class InviteStatsResponse : Response
{
    public int inviteCompleteFriendCount { get; set; }
}

public class GetSocialRewardsResponse : Response
{
    [JsonProperty("social_rewards")] public List<string> socailRewards { get; set; } = [];
}

/// <summary>Another player's profile.</summary>
public class WhoIsThisPersonResponse : Response
{
    [JsonProperty("car_count")] public int carCount { get; set; }
    [JsonProperty("current_icon")] public string currentIcon { get; set; } = "";
    [JsonProperty("total_xp")] public int totalXP { get; set; }
    [JsonProperty("most_used_car")] public Dictionary<string, int> mostUsedCar { get; set; } = [];
    public string username { get; set; } = "";
    [JsonProperty("ranked_points")] public int rankScore { get; set; }
    [JsonProperty("total_game_count")] public int totalMatches { get; set; }
    [JsonProperty("reputation_point")] public int reputationPoint { get; set; }
    [JsonProperty("multiplayer_stats")] public Dictionary<string, int> multiplayerStats { get; set; } = [];
    [JsonProperty("drag_race_win_count")] public int dragRaceWinCount { get; set; }
    [JsonProperty("has_clan")] public bool hasClan { get; set; }
    [JsonProperty("is_sub")] public bool isSub { get; set; }
    [JsonProperty("clan_id")] public string clanId { get; set; } = "";
    [JsonProperty("clan_name")] public string clanName { get; set; } = "";
    [JsonProperty("clan_icon")] public string clanIcon { get; set; } = "";
    [JsonProperty("clan_color")] public List<float> clanColor { get; set; } = [];
    public Dictionary<string, int> badges { get; set; } = [];
}

public class FriendshipScktResponse : Response
{
    public FriendReqInfo data { get; set; } = new();
}

public class ReplyFreScktResponse : Response
{
    public string username { get; set; } = "";
    public bool reply { get; set; }
    public string friend_list_full_id { get; set; } = "";
    public string idnumber { get; set; } = "";
}

public class RmoveFreScktResponse : Response
{
    public string username { get; set; } = "";
    [JsonProperty("idnumber")] public string Idnumber { get; set; } = "";
}

public class QuizDuelScktResponse : Response
{
    public GameRequestInfo data { get; set; } = new();
}

public class FreeRoomScktResponse : Response
{
    public GameRequestInfo data { get; set; } = new();
}

public class FreeRoomReplyScktResponse : Response
{
    public ReplyInfo data { get; set; } = new("", false);
}
