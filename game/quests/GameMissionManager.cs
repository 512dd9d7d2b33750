using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>The long missions, and how far the player is with each.</summary>
public sealed class GameMissionManager : PersistentSingleton<GameMissionManager>
{
    public GameMissionOnlineTracker? gameMissionOnlineTracker { get => field.Live(); set; }

    /// <summary>Adds to what the player has done for a mission, or sets it.</summary>
    public void ChangeMissionCurrentValue(string missionKey, int value, bool valueChanged)
    {
        var missions = Database.Instance.GameMissionInfos;
        if (!missions.TryGetValue(missionKey, out var mission)) missions[missionKey] = mission = new() { missionKey = missionKey };
        if (mission.missionIsCompleted) return;
        mission.missionCurrentValue = valueChanged ? value : mission.missionCurrentValue + value;
        Database.Instance.GameMissionInfos = missions;
    }

    public void SaveMission(bool fromMenuObject)
    {
        Database.Instance.Save(true);
        if (!fromMenuObject) PlayerManager.SaveUserData();
    }

    /// <summary>Missions that the server knows as completed are so here, too.</summary>
    public void SyncMissionsWithServer(List<string>? missionKeys)
    {
        if (missionKeys is not { Count: > 0 }) return;
        var missions = Database.Instance.GameMissionInfos;
        foreach (string key in missionKeys)
        {
            if (!missions.TryGetValue(key, out var mission)) missions[key] = mission = new() { missionKey = key };
            mission.missionIsCompleted = true;
        }
        Database.Instance.GameMissionInfos = missions;
    }
}

/// <summary>Watches an online mode for what counts as progress of a mission.</summary>
public sealed class GameMissionOnlineTracker : Component
{
    public void GameMissionTrackerControl() { }
}

public static class GameMissionKeyList
{
    public const string VoteGame = "43", Add1Friend = "45", Invite3Friend = "46", Invite5Friend = "47", Invite10Friend = "48";
    public const string Paint1Car = "22", PaintDifferent5Car = "23";
    public const string Buy1Car = "11", Buy10Car = "12", Buy20Car = "13", ChangeCarByVale = "54", BuyAHouse = "55";
    public const string Play1DriftMode = "50", Win1DriftMode = "51", Win30DriftMode = "52", Reach10MDriftMode = "53";

    /// <summary>One mission for each kind of car.</summary>
    public static readonly IReadOnlyDictionary<string, string> CarCategory = new Dictionary<string, string>
    {
        ["SPORT"] = "15", ["HATCHBACK"] = "16", ["SEDAN"] = "17", ["CLASSIC"] = "18", ["LUXURY"] = "19", ["SUPERSPORT"] = "20", ["SUV"] = "21",
    };
}
