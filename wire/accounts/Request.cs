using Newtonsoft.Json;

namespace Quarv;

/// <summary>What every request says of its sender. The server believes none of it: who asks is proven when the connection begins.</summary>
public class Request
{
    [JsonProperty("user_id")] public string UserId { get; set; } = "";
    [JsonProperty("idnumber")] public string IdNumber { get; set; } = "";
    [JsonProperty("cihaz_id")] public string DeviceId { get; set; } = "";
    [JsonProperty("google_play_id")] public string GooglePlayId { get; set; } = "";
    [JsonProperty("apple_game_center_id")] public string GameCenterId { get; set; } = "";
    [JsonProperty("apple_game_center_id_new")] public string GameCenterIdNew { get; set; } = "";
    public string huawei_id { get; set; } = "";
    [JsonProperty("save_number")] public int LocalKayitVersiyon { get; set; }
    [JsonProperty("game_version")] public string Version { get; set; } = "";
    [JsonProperty("username")] public string Username { get; set; } = "";
}
