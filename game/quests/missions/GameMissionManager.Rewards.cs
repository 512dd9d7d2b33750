using Quarv.Wire;

namespace Quarv;

/// <summary>What reached missions bring.</summary>
public sealed partial class GameMissionManager
{
    static Database Save => Database.Instance;

    public int Completed => Missions.Count(mission => mission.IsCompleted);

    /// <summary>How much waits for the player: gold and badges.</summary>
    public int News => Missions.Count(mission => mission.IsReached && !mission.IsCompleted)
        + Badges.Count(badge => badge.IsReached && !Save.CheckBadge(badge.badgeId));

    /// <summary>Pays for a mission once.</summary>
    public void CompleteMission(MissionInfo mission)
    {
        var missions = gameMissionInfo;
        if (!mission.IsReached || !missions.TryGetValue(mission.key, out var saved) || saved.missionIsCompleted) return;
        saved.missionIsCompleted = true;
        Store(missions);
        new Earnings(Gold: mission.rewardCount).Give();
        SaveMission(false);
    }

    /// <summary>From now on the player wears it beside his name.</summary>
    public void TakeBadge(BadgeInfo badge)
    {
        if (!badge.IsReached) return;
        Save.AddBadge(badge.badgeId);
        Save.CurrentBadge = badge.badgeId;
        Save.Save(true);
        ActionClaim();
    }

    public void TellServer()
    {
        string[] completed = [.. gameMissionInfo.Values.Where(mission => mission.missionIsCompleted).Select(mission => mission.missionKey)];
        if (completed.Length > 0) API.Emit(AccountEvents.UpdateMissions, new([.. completed]));
    }
}
