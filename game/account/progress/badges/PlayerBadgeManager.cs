namespace _Scripts.Systems.PlayerBadgeSystem.Managers;

using PlayerBadgeData;
using Quarv;
using Quarv.Engine;
using Repository;
using Line = Quarv.Engine.Log;

/// <summary>Tells that the player has earned a badge.</summary>
public static class PlayerBadgeEventManager
{
    public static Signal<string> OnPlayerBadgeEarned = new();

    public static void TriggerEvent(string playerBadgeID) => OnPlayerBadgeEarned.Raise(playerBadgeID);
}

/// <summary>Gives badges to the player as he earns them, and finds out at each start what he owes to things that he owns.</summary>
public sealed class PlayerBadgeManager : Component
{
    public const string CharacterHouse = "CharacterHousePlayerBadge";
    const string MigrationVersion = "0.0.0.1";

    const string Bar = "CharacterOnlineBarPlayerBadge", Cafe = "CharacterOnlineCafePlayerBadge", Burger = "CharacterOnlineBurgerPlayerBadge";
    const string Market = "CharacterOnlineMarketPlayerBadge", Farmland = "CharacterOnlineFarmlandPlayerBadge";

    /// <summary>The badge that each business brings.</summary>
    public static readonly IReadOnlyDictionary<string, string> CharacterOnlineShopIDs = new[] {
        Bar, Cafe, Burger, Market, Farmland, Cafe, Cafe, Cafe, Burger, Bar }
        .Select((badge, i) => (Shop: $"EarningMoneyShop{i + 1}", badge)).ToDictionary(pair => pair.Shop, pair => pair.badge);

    public required List<PlayerBadgeData> AllPlayerBadgeData { get; init; }
    public required PlayerBadgeRepository Repository { get; init; }
    public List<IPlayerBadgeMigration> PlayerBadgeMigrations { get; } = [];

    protected override void OnCreated() => PlayerBadgeEventManager.OnPlayerBadgeEarned += OnEarned;

    void OnEarned(string id)
    {
        Line.Info($"Player Badge Earned {id}");
        AwardPlayerBadge(id);
    }

    public void AwardPlayerBadge(string id)
    {
        // Another account may play here by now, with badges of its own.
        Repository.LoadAllPlayerBadges();
        int before = Repository.PlayerBadges.Count;
        Repository.AwardPlayerBadge(id);
        if (Repository.PlayerBadges.Count > before) Repository.SaveAllPlayerBadges();
        Line.Info($"PlayerBadge {id} ödüllendirildi. Toplam {Repository.PlayerBadges.Count}");
    }

    public PlayerBadgeData? GetPlayerBadgeData(string id) => AllPlayerBadgeData.Find(badge => badge.PlayerBadgeID == id);

    public void SaveBadge(string id) => Repository.SaveBadge(id);

    /// <summary>
    /// All of them run at every start, whatever version the save has seen. Only what they find is saved: each save counts, and one
    /// more than there was progress would win over the newer save of another device.
    /// </summary>
    public void RunMigration(string currentMigrationVersion)
    {
        int before = Repository.PlayerBadges.Count;
        foreach (var migration in PlayerBadgeMigrations) migration.Migrate(this);
        if (Repository.PlayerBadges.Count > before) Repository.SaveAllPlayerBadges();
        Database.Instance.PlayerBadgeMigrationVersion = MigrationVersion;
    }

    public void Log()
    {
        foreach (var (id, count) in Repository.PlayerBadges) Line.Info($"{id}: {count}");
        foreach (var (id, count) in Database.Instance.PlayerBadgeData) Line.Info($"Database {id}: {count}");
    }
}
