using Newtonsoft.Json;

namespace Quarv;

public enum PlayerState
{
    MainMenu, OnlineGameplay, OnlineTrafficDriving, Quiz, ParkingRace, OnlineGameplayLobby, CareerMode, RankedRacing, OnlineBattleRoyale,
}

/// <summary>What friends see of a player who is online.</summary>
public record PlayerStatus
{
    public PlayerState? state { get; set; }
    [JsonProperty("room_info")] public RoomInfoForFriends? roomInfo { get; set; }
    public string levelName { get; set; } = "";
    public string username { get; set; } = "";
}

public record RoomInfoForFriends
{
    /// <summary>The service's name, by which one joins.</summary>
    [JsonProperty("room_name")] public string roomName { get; set; } = "";

    /// <summary>What all lists call it.</summary>
    [JsonProperty("room_title")] public string title { get; set; } = "";
    public string region { get; set; } = "";
    [JsonProperty("num_of_people")] public int numberOfPeople { get; set; }
    [JsonProperty("num_of_max_people")] public int numberOfMaxPeople { get; set; }
    public Weather map { get; set; }
    [JsonProperty("game_version")] public string gameVersion { get; set; } = "";
}

/// <param name="time">Seconds for which the player counts as online.</param>
public class RedisExpireRequest(int time, PlayerStatus? playerStatus) : Request
{
    public int time { get; set; } = time;
    [JsonProperty("player_status")] public PlayerStatus? playerStatus { get; set; } = playerStatus;
}

public class OnlineFriendsSocketResponse : Response
{
    public Dictionary<string, PlayerStatus> onlineFriends { get; set; } = [];
}
