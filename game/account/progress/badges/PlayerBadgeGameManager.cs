namespace _Scripts.Systems.PlayerBadgeSystem.Managers;

using Quarv;
using Quarv.Engine;

/// <summary>Holds the player's badges for the whole run.</summary>
public sealed class PlayerBadgeGameManager : Component
{
    public static PlayerBadgeGameManager? Instance { get => field.Live(); private set; }

    public required PlayerBadgeManager playerBadgeManager { get; init; }

    protected override void OnCreated()
    {
        if (Instance is not null)
        {
            Object.Destroy();
            return;
        }
        Instance = this;
        Object.KeepAcrossScenes();
    }

    /// <summary>Takes the badges from the save, which must be loaded.</summary>
    public void StartPlayerBadgeSystem()
    {
        Log.Info("StartPlayerBadgeSystem");
        playerBadgeManager.Repository.LoadAllPlayerBadges();
        if (playerBadgeManager.PlayerBadgeMigrations.Count == 0)
            playerBadgeManager.PlayerBadgeMigrations.AddRange([new CharacterHousePlayerDataMigration(),
                new CharacterOnlineShopPlayerDataMigration()]);
        playerBadgeManager.RunMigration(Database.Instance.PlayerBadgeMigrationVersion);
    }

    public void AddCharacterHousePlayerBadge()
    {
        Database.Instance.CharacterHouseInfo = ["CharacterHouse_1", "CharacterHouse_2", "CharacterHouse_3", "CharacterHouse_4"];
        Database.Instance.Save(true);
    }

    public void RemoveData() => playerBadgeManager.Repository.RemoveData();
}
