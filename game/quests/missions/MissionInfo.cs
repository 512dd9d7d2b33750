using Quarv.Engine;

namespace Quarv;

/// <summary>A long goal that pays gold. How far the player is stands in his save alone.</summary>
/// <param name="badgeKey">Shared by the missions that make up a badge.</param>
public sealed record MissionInfo(string key, Phrase missionText, int maxValue, int rewardCount, string iconName, string badgeKey = "")
{
    public const string Pictures = "Sprites/MissionSprites/";

    public Artwork? Picture => Assets.Load<Artwork>(Pictures + iconName);

    GameMissionSave? Saved => Database.Instance.MissionSaveOf(key);

    /// <summary>The reward was paid, here or on another device.</summary>
    public bool IsCompleted => Saved is { missionIsCompleted: true };

    public int currentValue => Saved is not { } saved ? 0 : saved.missionIsCompleted ? maxValue : Math.Min(saved.missionCurrentValue, maxValue);

    public bool IsReached => currentValue >= maxValue;
}

/// <summary>A badge to wear above the car, for missions that belong together.</summary>
public sealed record BadgeInfo(string badgeId, string badgeKey, string badgeText, string iconName)
{
    public Artwork? Picture => Assets.Load<Artwork>("Sprites/BadgeSprites/" + iconName);

    public IEnumerable<MissionInfo> Missions => GameMissionManager.Instance.Missions.Where(mission => mission.badgeKey == badgeKey);
    public bool IsReached => Missions.All(mission => mission.IsReached);
    public bool IsWorn => Database.Instance.CurrentBadge == badgeId;
}

/// <summary>All missions and badges, in the order in which they are shown.</summary>
public sealed class MissionInfoLists : DataAsset
{
    public const string Asset = "Data/Missions";

    public IReadOnlyList<MissionInfo> Missions { get; init; } = [];
    public IReadOnlyList<BadgeInfo> Badges { get; init; } = [];
}
