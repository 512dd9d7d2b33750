using Quarv.Engine;

namespace Quarv;

/// <summary>The long missions: whoever sees the player do something reports it here.</summary>
public sealed partial class GameMissionManager : PersistentSingleton<GameMissionManager>
{
    const int GoalOfUnlisted = 100;

    readonly MissionInfoLists lists = Assets.Load<MissionInfoLists>(MissionInfoLists.Asset) ?? new();

    bool hasChanged;

    public IReadOnlyList<MissionInfo> Missions => lists.Missions;
    public IReadOnlyList<BadgeInfo> Badges => lists.Badges;

    /// <summary>How far the player is, as a copy of his own for each caller.</summary>
    public Dictionary<string, GameMissionSave> gameMissionInfo => Database.Instance.GameMissionInfos;

    /// <summary>Something of them was saved, or taken.</summary>
    public Signal missionClaim = new();

    /// <summary>Something that the player has just done has brought him to the goal.</summary>
    public static Signal<MissionInfo> Reached = new();

    public GameMissionOnlineTracker? gameMissionOnlineTracker { get => field.Live(); set; }
    public GameMissionParkingRaceTracker? gameMissionParkingRaceTracker { get => field.Live(); set; }
    public GameMissionOTDTracker? gameMissionOTDTracker { get => field.Live(); set; }
    public GameMissionQuizTracker? gameMissionQuizTracker { get => field.Live(); set; }

    /// <summary>The missions that a business counts for.</summary>
    public static readonly IReadOnlyDictionary<string, string> CharacterOnlineShopIDs = new Dictionary<string, string>
    {
        ["EarningMoneyShop2"] = GameMissionKeyList.BuyACafe, ["EarningMoneyShop3"] = GameMissionKeyList.BuyABurger,
        ["EarningMoneyShop4"] = GameMissionKeyList.BuyAMarket, ["EarningMoneyShop6"] = GameMissionKeyList.BuyACafe,
        ["EarningMoneyShop7"] = GameMissionKeyList.BuyACafe, ["EarningMoneyShop8"] = GameMissionKeyList.BuyACafe,
        ["EarningMoneyShop9"] = GameMissionKeyList.BuyABurger,
    };

    MissionInfo? Find(string key) => Missions.FirstOrDefault(mission => mission.key == key);

    public bool GetMissionDetailInfo(string key) => Find(key) is not null;
    public int GetMissionDetailCurrentValue(string key) => Find(key)?.currentValue ?? 0;
    public int GetMissionDetailMaxValue(string key) => Find(key)?.maxValue ?? GoalOfUnlisted;
    public Phrase GetMissionDetailText(string key) => Find(key)?.missionText ?? "not found";
    public bool GetMissionIsCompleted(string key) => Database.Instance.MissionSaveOf(key) is { missionIsCompleted: true };
    public string GetMissionBadgeIdByBadgeKey(string badgeKey) => Badges.FirstOrDefault(badge => badge.badgeKey == badgeKey)?.badgeId ?? "-1";

    /// <summary>Adds to what the player has done for a mission, or sets it. The save has it at once, the disk when the frame ends.</summary>
    public void ChangeMissionCurrentValue(string missionKey, int value, bool valueChanged)
    {
        if (Database.IsRewriting) return;
        var missions = gameMissionInfo;
        if (!missions.TryGetValue(missionKey, out var mission)) missions[missionKey] = mission = new() { missionKey = missionKey };
        int before = mission.missionCurrentValue, goal = GetMissionDetailMaxValue(missionKey);
        int now = (int)Math.Clamp(valueChanged ? value : (long)before + value, 0, goal);
        // Its gold waits, also when the car that it was for has gone.
        if (mission.missionIsCompleted || before >= goal || now == before) return;
        mission.missionCurrentValue = now;
        Store(missions);
        if (now == goal && !isChecking && Find(missionKey) is { } reached) Reached.Raise(reached);
    }

    void Store(Dictionary<string, GameMissionSave> missions)
    {
        Save.GameMissionInfos = missions;
        if (isChecking) return;
        LateSave.Write();
        hasChanged = true;
    }

    /// <param name="fromMenuObject">The server hears of it with a later save.</param>
    public void SaveMission(bool fromMenuObject)
    {
        if (hasChanged && !fromMenuObject)
        {
            LateSave.Upload();
            hasChanged = false;
        }
        ActionClaim();
    }

    public void ActionClaim() => missionClaim.Raise();
}
