using _Scripts.Systems.PlayerBadgeSystem.Managers;
using Quarv.Engine;

namespace Quarv;

/// <summary>The player's shops: while he is in a city that has them, money runs into their tills. The tills stand in the save alone.</summary>
public sealed class EarningMoneySystem : PersistentSingleton<EarningMoneySystem>
{
    /// <summary>All tills together hold so much.</summary>
    public const int maxEarningMoney = 99_000;

    /// <summary>Seconds of driving until the next money comes.</summary>
    public const int period = 60;

    /// <summary>What is worth that this save counts as newer.</summary>
    const int WorthASave = 5000;

    const string SwitchedOff = "earning_money_system";

    public static readonly IReadOnlyDictionary<string, EarningMoneyInfo> EarningMoneyInfoDictionary = new EarningMoneyInfo[]
    {
        new("EarningMoneyShop1", 15_000_000, 750), new("EarningMoneyShop2", 10_000_000, 500), new("EarningMoneyShop3", 30_000_000, 750),
        new("EarningMoneyShop4", 25_000_000, 500), new("EarningMoneyShop5", 25_000_000, 500), new("EarningMoneyShop6", 25_000_000, 500),
        new("EarningMoneyShop7", 25_000_000, 500), new("EarningMoneyShop8", 25_000_000, 500), new("EarningMoneyShop9", 25_000_000, 500),
        new("EarningMoneyShop10", 25_000_000, 500),
    }.ToDictionary(shop => shop.shopID);

    static string told = "";
    static Dictionary<string, string[]> closed = [];

    /// <summary>The player is where he has shops, or could have some.</summary>
    public bool isOpen { get; private set; }

    static Database Save => Database.Instance;

    /// <summary>When each of his shops gets its next money, in game time.</summary>
    public Dictionary<string, double> earningMoneyTimers { get; } = [];

    /// <summary>What waits in all tills.</summary>
    public static int Waiting => (int)Math.Clamp(Save.EarningMoneyInfo.Values.Sum(till => (long)till), 0, maxEarningMoney);

    /// <summary>Scenes, with the shops that the server has closed there. A text that can't be read changes nothing.</summary>
    static Dictionary<string, string[]> earningMoneyErrorInfo
    {
        get
        {
            if (ExternalDatabase.Instance.infosFromServer.GetValueOrDefault(SwitchedOff) is { } now && now != told)
                (told, closed) = (now, Utils.FromJson<Dictionary<string, string[]>>(now) ?? closed);
            return closed;
        }
    }

    /// <summary>The server has closed it, in this scene or in any.</summary>
    public static bool IsErrorStore(string sceneName, string storeID) =>
        earningMoneyErrorInfo.GetValueOrDefault(sceneName)?.Contains(storeID) == true;
    public static bool IsErrorSpecStore(string storeID) => earningMoneyErrorInfo.Values.Any(shops => shops.Contains(storeID));

    /// <summary>Follows a save that came from elsewhere: new shops begin to earn, and those that he no longer has stop.</summary>
    public void LoadEarningMoney()
    {
        var tills = Save.EarningMoneyInfo;
        foreach (string gone in earningMoneyTimers.Keys.Except(tills.Keys).ToArray()) earningMoneyTimers.Remove(gone);
        foreach (string shop in tills.Keys.Where(shop => isOpen && EarningMoneyInfoDictionary.ContainsKey(shop)))
            earningMoneyTimers.TryAdd(shop, Clock.Time + period);
    }

    protected override void OnFrame()
    {
        bool opens = WorldMap.Instance is { } map && map.Features.HasFlag(MapFeatures.Businesses);
        if (opens != isOpen)
        {
            isOpen = opens;
            earningMoneyTimers.Clear();
            if (opens) LoadEarningMoney();
        }
        foreach (double next in earningMoneyTimers.Values)
            if (Clock.Time >= next)
            {
                Earn();
                break;
            }
    }

    /// <summary>All that are due, in one write: on the disk at once, but a few coins are no reason for this save to win over another one.</summary>
    void Earn()
    {
        var tills = Save.EarningMoneyInfo;
        int before = Waiting, room = maxEarningMoney - before;
        foreach (var (shop, next) in earningMoneyTimers)
        {
            if (Clock.Time < next) continue;
            earningMoneyTimers[shop] = next + period;
            if (IsErrorSpecStore(shop) || !tills.ContainsKey(shop)) continue;
            int earned = Math.Min(room, EarningMoneyInfoDictionary[shop].earningMoneyPrice);
            tills[shop] += earned;
            room -= earned;
        }
        Save.EarningMoneyInfo = tills;
        Save.Save(Waiting / WorthASave > before / WorthASave);
    }

    /// <summary>Shop and price are one save.</summary>
    public bool BuyShop(string shopID)
    {
        var tills = Save.EarningMoneyInfo;
        if (!EarningMoneyInfoDictionary.TryGetValue(shopID, out var shop) || tills.ContainsKey(shopID) || IsErrorSpecStore(shopID)
            || !CarPurchasePanelInfo.CanPay(shop.shopPurchasePrice, shop.shopPriceIsGold)) return false;
        tills[shopID] = 0;
        Save.EarningMoneyInfo = tills;
        Save.Cash -= shop.shopPurchasePrice;
        DQManager.DailyQuestSubEventInvoke(DQSub.BuyShop, 1);
        var missions = GameMissionManager.Instance;
        if (GameMissionManager.CharacterOnlineShopIDs.TryGetValue(shopID, out string? mission)) missions.ChangeMissionCurrentValue(mission, 1, false);
        PlayerBadgeEventManager.TriggerEvent(PlayerBadgeManager.CharacterOnlineShopIDs[shopID]);
        Save.Save(true);
        missions.SaveMission(false);
        LoadEarningMoney();
        PlatformSocialExtension.AchievementProgress(PlatformIds.BusinessOwner, 100, false);
        return true;
    }

    /// <summary>Empties all tills, whichever shop he stands before.</summary>
    /// <returns>What was in them.</returns>
    public int TakeAllEarningMoney()
    {
        int total = Waiting;
        if (total == 0) return 0;
        Save.EarningMoneyInfo = Save.EarningMoneyInfo.ToDictionary(till => till.Key, _ => 0);
        Save.TotalEarningMoneyByShop += total;
        var missions = GameMissionManager.Instance;
        missions.ChangeMissionCurrentValue(GameMissionKeyList.EarnMoneyByShop, Save.TotalEarningMoneyByShop, true);
        DQManager.DailyQuestSubEventInvoke(DQSub.EmptyTills, 1);
        new Earnings(total).Give();
        missions.SaveMission(false);
        LateSave.Upload();
        foreach (string shop in earningMoneyTimers.Keys) earningMoneyTimers[shop] = Clock.Time + period;
        return total;
    }
}
