using _Scripts.Systems.PlayerBadgeSystem.PlayerBadgeData;
using Quarv;
using Quarv.Engine;

namespace _Scripts.Systems.PlayerBadgeSystem.Repository;

/// <summary>The badges that the player has, between the times that they are stored.</summary>
public sealed class PlayerBadgeRepository : Component
{
    public PlayerBadgeSaveData PlayerBadges { get; private set; } = [];

    public void LoadAllPlayerBadges()
    {
        PlayerBadges = Database.Instance.PlayerBadgeData;
        Log.Info($"PlayerBadgeRepository.LoadAllPlayerBadgesFromDatabase {PlayerBadges.Count}");
    }

    /// <summary>Others see them as soon as the game server has the save.</summary>
    public void SaveAllPlayerBadges()
    {
        Database.Instance.PlayerBadgeData = PlayerBadges;
        LateSave.Write();
        LateSave.Upload();
    }

    public void RemoveData()
    {
        Database.Instance.PlayerBadgeData = [];
        Database.Instance.Save(true);
    }

    /// <summary>Whoever earns one again still has one.</summary>
    public void SaveBadge(string id) => PlayerBadges.TryAdd(id, 1);

    public void AwardPlayerBadge(string id)
    {
        Log.Info($"AwardPlayerBadge {id}");
        SaveBadge(id);
    }
}
