using Newtonsoft.Json;

namespace Quarv;

/// <summary>Asks of the queue for players. Where the player is and how he looks is filled in when it is sent.</summary>
/// <param name="roomType">"ParkingRace", "OTD", "OBR" or "OBR_2V2".</param>
/// <param name="roomName">Number of the room, -1 while none is known.</param>
public class GenericRoomRequest(string roomType, int roomName, bool willStartSingle) : Request
{
    [JsonProperty("room_name")] public int roomName { get; set; } = roomName;
    public string region { get; set; } = "";
    [JsonProperty("room_type")] public string roomType { get; set; } = roomType;
    [JsonProperty("roomnet_id")] public string roomnetID { get; set; } = "";
    [JsonProperty("roomnet_version")] public string roomnetVersion { get; set; } = "";
    [JsonProperty("current_icon")] public string icon { get; set; } = "";
    [JsonProperty("will_start_single")] public bool willStartSingle { get; set; } = willStartSingle;
}

/// <param name="reason">Why it was declined, such as "notInMenu".</param>
public class ReplyOnlineBattleRoyaleInviteRequest(bool reply, string friendId, string reason) : GenericRoomRequest("OBR_2V2", -1, false)
{
    public bool reply { get; set; } = reply;
    [JsonProperty("friend_id")] public string friendId { get; set; } = friendId;
    public string reason { get; set; } = reason;
}

public class GenericRoomResponse : Response
{
    public Room? room { get; set; }

    public class Room
    {
        public int name { get; set; }
        public string region { get; set; } = "";
        public string type { get; set; } = "";
        public List<PlayerInfoInRoom> players { get; set; } = [];

        public class PlayerInfoInRoom
        {
            public string roomnetId { get; set; } = "";
            public string idnumber { get; set; } = "";
            public string username { get; set; } = "";

            /// <summary>This player makes the room on the room service.</summary>
            public bool isMaster { get; set; }
            public string icon { get; set; } = "";
            public int team { get; set; }
        }
    }
}

public class InviteToObrRequest(string friendId) : Request
{
    [JsonProperty("friend_id")] public string friendId { get; set; } = friendId;
}

public class SendRoomMsgRequest(int roomName, string message, string messageId) : Request
{
    [JsonProperty("room_name")] public int roomName { get; set; } = roomName;
    public string message { get; set; } = message;
    [JsonProperty("message_id")] public string messageId { get; set; } = messageId;
}

public class ModeNotificationRequest(string moodeType, string region) : Request
{
    [JsonProperty("mood_type")] public string moodeType { get; set; } = moodeType;
    public string region { get; set; } = region;
}

public class OnlineBattleRoyaleInviteResponse : Response
{
    public FriendReqInfo sender { get; set; } = new();
    public string region { get; set; } = "";
}

public class OnlineBattleRoyaleInviteReplyResponse : Response
{
    public bool reply { get; set; }
    [JsonProperty("friend_username")] public string friendUsername { get; set; } = "";
    [JsonProperty("friend_idnumber")] public string friendId { get; set; } = "";
    public string reason { get; set; } = "";
    public GenericRoomResponse.Room? room { get; set; }
}

public class OnRoomMsg : Response
{
    [JsonProperty("sender_id")] public string senderId { get; set; } = "";
    [JsonProperty("sender_username")] public string senderUsername { get; set; } = "";
    public string message { get; set; } = "";
    [JsonProperty("message_id")] public string messageId { get; set; } = "";
}

public class OnModeNotification : Response
{
    public string username { get; set; } = "";
    [JsonProperty("mood_type")] public string modeType { get; set; } = "";
    public string region { get; set; } = "";
    public string icon { get; set; } = "";
}
