using Newtonsoft.Json;

namespace Quarv;

public class VXPassInfos
{
    [JsonProperty("end_date")] public DateTime expireDate { get; set; }
    [JsonProperty("curr_season_name")] public string currSeasonName { get; set; } = "";
    [JsonProperty("gold_gifts")] public List<PassGiftBaseInfo> goldGifts { get; set; } = [];
    [JsonProperty("normal_gifts")] public List<PassGiftBaseInfo> normalGifts { get; set; } = [];
    [JsonProperty("pass_level_points")] public List<int> passLevelPoints { get; set; } = [];
    [JsonProperty("pass_skip_level_prices")] public List<int> passSkipLevelPrices { get; set; } = [];
    [JsonProperty("player_pass_infos")] public PlayerVXPassInfos playerPassInfos { get; set; } = new();
}

public class PlayerVXPassInfos
{
    [JsonProperty("redeemed_normal_gifts")] public List<string> redeemedNormalGifts { get; set; } = [];
    [JsonProperty("redeemed_gold_gifts")] public List<string> redeemedGoldGifts { get; set; } = [];
    [JsonProperty("current_points")] public int currentPoints { get; set; }

    /// <summary>The gold track is open.</summary>
    [JsonProperty("pass_exclusive")] public bool isExclusive { get; set; }
}

public enum PassGiftType
{
    car, sticker, badge, wheelUI, profIcon, spoiler, horn, jant, gold, cash, particle, roof, garagewallpaper, characteremote, carwrap, charactertshirt,
    carbodykit, ring, characteranditem, allcharactersemote,
}

public class PassGiftBaseInfo
{
    public int no { get; set; }
    public string giftId { get; set; } = "";
    public string title { get; set; } = "";
    public string imageSprite { get; set; } = "";
    public string giftName { get; set; } = "";
    public int goldcashCount { get; set; }

    /// <summary>Number of the resource type in which the picture lies.</summary>
    public int assetType { get; set; }
    public PassGiftType GiftType { get; set; }
}

public class RedeemPassGiftRequest(string giftKey, bool isGold) : Request
{
    [JsonProperty("gift_key")] public string giftKey { get; set; } = giftKey;
    [JsonProperty("is_gold")] public bool isGold { get; set; } = isGold;
}

public class PassCompleteMissionRequest(int missionTypeKey) : Request
{
    [JsonProperty("mission_passpoint")] public int missionTypeKey { get; set; } = missionTypeKey;

    /// <summary>A reward that is sent again counts once.</summary>
    [JsonProperty("reward_key")] public string? rewardKey { get; set; }
}

/// <summary>The way to the next level, for gold.</summary>
public class PassSkipRequest(int missionTypeKey, int price) : PassCompleteMissionRequest(missionTypeKey)
{
    public int price { get; set; } = price;
}

/// <summary>What a player has in the season of today.</summary>
public class PassPointsResponse : Response
{
    public int points { get; set; }
}

public class GetDQRefreshResponse : Response
{
    [JsonProperty("daily_mission_finish")] public float dailyQuestCounter { get; set; }
}
