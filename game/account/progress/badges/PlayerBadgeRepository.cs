using _Scripts.Systems.PlayerBadgeSystem.PlayerBadgeData;
using Quarv;
using Quarv.Engine;

namespace _Scripts.Systems.PlayerBadgeSystem.Repository;

/// The badges that the player has, between the times that they are stored.
public sealed class PlayerBadgeRepository : Component
{
    public PlayerBadgeSaveData PlayerBadges { get; private set; } = [];

    public void LoadAllPlayerBadges()
    {
        PlayerBadges = Database.Instance.PlayerBadgeData;
        Log.Info($"PlayerBadgeRepository.LoadAllPlayerBadgesFromDatabase {PlayerBadges.Count}");
    }

    public void SaveAllPlayerBadges()
    {
        Database.Instance.PlayerBadgeData = PlayerBadges;
        Database.Instance.Save(true);
    }

    public void RemoveData()
    {
        Database.Instance.PlayerBadgeData = [];
        Database.Instance.Save(true);
    }

    /// Whoever earns one again still has one.
    public void SaveBadge(string id) => PlayerBadges.TryAdd(id, 1);

    public void AwardPlayerBadge(string id)
    {
        Log.Info($"AwardPlayerBadge {id}");
        SaveBadge(id);
    }
}
