using Newtonsoft.Json;

namespace Quarv;

public class Response
{
    public const int Done = 1, Refused = 2, SessionOver = 3;

    [JsonProperty("status")] public int Status { get; set; }
    [JsonProperty("description")] public string? Desc { get; set; }
    public int code { get; set; }
    [JsonProperty("save_number")] public int LastSaveNo { get; set; }

    /// <summary>The cloud copy of the save, as JSON.</summary>
    [JsonProperty("game_data")] public string? Data { get; set; }

    [JsonProperty("user_id")] public string? UserId { get; set; }
    [JsonProperty("idnumber")] public string? IdNumber { get; set; }
    public string? this_weeks_car { get; set; }
    public Gift? gift { get; set; }
    [JsonProperty("clan_gift")] public Gift? clanGift { get; set; }
    [JsonProperty("data_to_restore")] public DataToRestore? dataToRestore { get; set; }
    [JsonProperty("update_reward_redeemed_versions")] public List<string>? updateRewardRedeemedVersions { get; set; }

    /// <summary>Settings and switches of the server.</summary>
    public Dictionary<string, string>? infos { get; set; }

    [JsonIgnore] public bool Success => Status == Done;
}

/// <summary>Prize of a finished week.</summary>
/// <param name="type">"Money", "Gold" or "Car".</param>
/// <param name="value">The amount, or the car's id.</param>
public sealed record Gift(string type, string value, int ranking)
{
    /// <summary>Mondays since 1970.</summary>
    public int week { get; init; }
}

/// <summary>What support gives back to a player.</summary>
public sealed record DataToRestore(string[] cars, int gold, int cash, int xp)
{
    /// <summary>Tells it from all others, so that none is given twice.</summary>
    public long id { get; init; }
}
