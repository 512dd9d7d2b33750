namespace Quarv.Content;

using _Scripts.Systems.PlayerBadgeSystem.PlayerBadgeData;
using Quarv.Engine;

/// <summary>Trophies for what the player owns in the open world.</summary>
static class Badges
{
    public static void Fill()
    {
        Add("CharacterHousePlayerBadge", "Home owner", "Own a house", Icons.Home, 0xFF5B9BFF, 0xFF1B2F8A);
        Add("CharacterOnlineBarPlayerBadge", "Landlord", "Own a bar", Icons.Glass, 0xFFE267C8, 0xFF5B1B6E);
        Add("CharacterOnlineCafePlayerBadge", "Barista", "Own a café", Icons.Cup, 0xFFD79A63, 0xFF6B3417);
        Add("CharacterOnlineBurgerPlayerBadge", "Grill master", "Own a burger shop", Icons.Burger, 0xFFFFB347, 0xFFA3322A);
        Add("CharacterOnlineMarketPlayerBadge", "Shopkeeper", "Own a market", Icons.Market, 0xFF4FC3B0, 0xFF12525E);
        Add("CharacterOnlineFarmlandPlayerBadge", "Farmer", "Own farmland", Icons.Wheat, 0xFF9BCB4F, 0xFF2C5E1E);
    }

    static void Add(string id, string name, string reason, Icon drawing, uint above, uint below) =>
        Assets.Add(PlayerBadgeData.Folder + id, () => new PlayerBadgeData
    {
        PlayerBadgeID = id, PlayerBadgeName = name, PlayerBadgeReason = reason, PlayerBadgeImage = Emblem.Of(drawing, above, below),
    });
}
