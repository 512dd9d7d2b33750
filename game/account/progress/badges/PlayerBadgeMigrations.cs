namespace _Scripts.Systems.PlayerBadgeSystem.Managers;

using Quarv;
using Quarv.Engine;

/// <summary>Finds badges that the player has earned by what is in his save.</summary>
public interface IPlayerBadgeMigration
{
    string TargetMigrationVersion { get; }
    void Migrate(PlayerBadgeManager manager);
}

public sealed class CharacterHousePlayerDataMigration : IPlayerBadgeMigration
{
    public string TargetMigrationVersion => "0.0.0.1";

    public void Migrate(PlayerBadgeManager manager)
    {
        int houses = Database.Instance.CharacterHouseInfo.Count;
        if (houses == 0 || manager.GetPlayerBadgeData(PlayerBadgeManager.CharacterHouse) is null) return;
        manager.SaveBadge(PlayerBadgeManager.CharacterHouse);
        Log.Info($"CharacterHousePlayerBadge migration uygulandı! {houses}");
    }
}

public sealed class CharacterOnlineShopPlayerDataMigration : IPlayerBadgeMigration
{
    public string TargetMigrationVersion => "0.0.0.1";

    public void Migrate(PlayerBadgeManager manager)
    {
        foreach (string shop in Database.Instance.EarningMoneyInfo.Keys)
        {
            if (!PlayerBadgeManager.CharacterOnlineShopIDs.TryGetValue(shop, out string? badge) || manager.GetPlayerBadgeData(badge) is null)
                continue;
            int count = manager.Repository.PlayerBadges.GetValueOrDefault(badge, 1);
            manager.SaveBadge(badge);
            Log.Info($"{badge} migration uygulandı! {count}");
        }
    }
}
