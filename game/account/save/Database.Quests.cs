namespace Quarv;

public sealed partial class Database
{
    static readonly StoredValue<Dictionary<string, DailyQuestDBInfo>> dailyQuestDBInfos = new("DailyQuestDBInfos", () => []);
    public Dictionary<string, DailyQuestDBInfo> DailyQuestDBInfos { get => dailyQuestDBInfos.Get(); set => dailyQuestDBInfos.Set(value); }

    /// <summary>The day that they are of, by the server's clock.</summary>
    public int DailyQuestDay { get => Int("DailyQuestDay"); set => Set("DailyQuestDay", value); }

    static readonly StoredValue<Dictionary<string, Dictionary<int, string>>> dailyQuestErrorInfo = new("DailyQuestErrorInfo", () => []);
    public Dictionary<string, Dictionary<int, string>> DailyQuestErrorInfo {
        get => dailyQuestErrorInfo.Get(); set => dailyQuestErrorInfo.Set(value); }

    static readonly StoredValue<Dictionary<string, string>> dailyQuestLog = new("DailyQuestLog", () => []);
    public Dictionary<string, string> DailyQuestLog { get => dailyQuestLog.Get(); set => dailyQuestLog.Set(value); }

    static readonly StoredValue<Dictionary<string, GameMissionSave>> gameMissionInfos = new("GameMissionInfos", () => []);
    public Dictionary<string, GameMissionSave> GameMissionInfos { get => gameMissionInfos.Get(); set => gameMissionInfos.Set(value); }

    /// <summary>One of them as it is stored, for lists that ask in every frame. Nobody may change it.</summary>
    internal GameMissionSave? MissionSaveOf(string key) => gameMissionInfos.Look()?.GetValueOrDefault(key);

    static readonly StoredValue<List<int>> dailyRewardCounter = new("DailyRewardCounter", () => []);
    public List<int> DailyRewardCounter { get => dailyRewardCounter.Get(); set => dailyRewardCounter.Set(value); }

    static readonly StoredValue<List<DateTime>> reklamSandigiVerilmeGunleri = new("ReklamSandigiVerilmeGunleri", () => [default, default]);
    public List<DateTime> ReklamSandigiVerilmeGunleri { get => reklamSandigiVerilmeGunleri.Get(); set => reklamSandigiVerilmeGunleri.Set(value); }

    static readonly StoredValue<List<int>> redeemedGifts = new("RedeemedGifts", () => []);
    public List<int> RedeemedGifts { get => redeemedGifts.Get(); set => redeemedGifts.Set(value); }

    static readonly StoredValue<List<string>> redeemedUpdateRewardVersions = new("RedeemedUpdateRewardVersions", () => []);
    public List<string> RedeemedUpdateRewardVersions { get => redeemedUpdateRewardVersions.Get(); set => redeemedUpdateRewardVersions.Set(value); }

    static readonly StoredValue<Dictionary<string, int>> lotteryStorePurchased = new("LotteryStorePurchased", () => []);
    public Dictionary<string, int> LotteryStorePurchased { get => lotteryStorePurchased.Get(); set => lotteryStorePurchased.Set(value); }

    static readonly StoredValue<LotteryModel> lotteryData = new("LotteryData", () => new());
    public LotteryModel LotteryData { get => lotteryData.Get(); set => lotteryData.Set(value); }

    static readonly StoredValue<Inventory> lotteryEarnedData = new("LotteryEarnedData", () => new());
    public Inventory LotteryEarnedData { get => lotteryEarnedData.Get(); set => lotteryEarnedData.Set(value); }

    static readonly LotteryModel nothingDrawn = new();

    /// <summary>As it is stored, for pages that ask in every frame. Nobody may change it.</summary>
    internal LotteryModel LotteryNow => lotteryData.Look() ?? nothingDrawn;

    internal int CountWon(string key) => lotteryEarnedData.Look()?.GetOwnedCount(key) ?? 0;
    internal int CountBought(string key) => lotteryStorePurchased.Look()?.GetValueOrDefault(key) ?? 0;

    /// <summary>Drawn in the lottery or bought with its tokens. It makes no copy, for lists that ask in every frame.</summary>
    internal bool HasWon(string key) => lotteryEarnedData.Look()?.ownedRewards.Exists(reward => reward.rewardName == key) == true
        || lotteryStorePurchased.Look()?.ContainsKey(key) == true;

    /// <summary>They are kept beside the save, so that nothing takes one away.</summary>
    public Dictionary<string, float> Achievements { get => AchievementManager.Parts; set => AchievementManager.Parts = value; }

    /// <summary>Numbers of the last gifts that the server has sent, which it may offer again.</summary>
    static readonly StoredValue<List<long>> restoredGifts = new("RestoredGifts", () => []);
    public List<long> RestoredGifts { get => restoredGifts.Get(); set => restoredGifts.Set(value); }

    static readonly StoredValue<List<string>> vxPassExclusiveSeasons = new("VXPassExclusiveSeasons", () => []);
    public List<string> VxPassExclusiveSeasons { get => vxPassExclusiveSeasons.Get(); set => vxPassExclusiveSeasons.Set(value); }

    static readonly StoredValue<Dictionary<string, List<string>>> vxRedeemedNormalGifts = new("VXRedeemedNormalGifts", () => []);
    public Dictionary<string, List<string>> VxRedeemedNormalGifts { get => vxRedeemedNormalGifts.Get(); set => vxRedeemedNormalGifts.Set(value); }

    static readonly StoredValue<Dictionary<string, List<string>>> vxRedeemedGoldGifts = new("VXRedeemedGoldGifts", () => []);
    public Dictionary<string, List<string>> VxRedeemedGoldGifts { get => vxRedeemedGoldGifts.Get(); set => vxRedeemedGoldGifts.Set(value); }

    internal bool HasClaimed(string season, bool isGold, string giftId) =>
        (isGold ? vxRedeemedGoldGifts : vxRedeemedNormalGifts).Look()?.GetValueOrDefault(season)?.Contains(giftId) == true;

    static readonly StoredValue<List<int>> findCarReward = new("FindCarReward", () => []);
    public List<int> FindCarReward { get => findCarReward.Get(); set => findCarReward.Set(value); }

    static readonly StoredValue<List<int>> findCarReward2 = new("FindCarReward2", () => []);
    public List<int> FindCarReward2 { get => findCarReward2.Get(); set => findCarReward2.Set(value); }

    public DateTime HediyeSandigiSonVerilmeTarihi { get => Date("HediyeSandigiSonVerilmeTarihi"); set => Set("HediyeSandigiSonVerilmeTarihi", value); }
    public DateTime LastDay { get => Date("LastDay"); set => Set("LastDay", value); }
    public string[] SocialRewards { get => Texts("socialRewards"); set => Set("socialRewards", value); }
}
