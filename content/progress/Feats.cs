using Quarv.Engine;
using Quarv.Objects;

namespace Quarv.Content;

/// <summary>All achievements. A new one is a row here; who brings it about reports its name or its id.</summary>
static class Feats
{
    static readonly (string Name, string Id, Phrase Title, Phrase What, Icon Sign, Metal Metal, int Steps)[] all =
    [
        ("FirstLoad", PlatformIds.FirstLoad, "New keys in town", "Play for the first time", Icons.Key, Metal.Bronze, 1),
        ("ColdStart", PlatformIds.ColdStart, "Cold start", "Start the engine by hand", Icons.Engine, Metal.Bronze, 1),
        ("SeatBeltEveryTime", PlatformIds.SeatBeltEveryTime, "Click", "Fasten your belt where rules count", Icons.Belt, Metal.Bronze, 1),
        ("FirstCar", PlatformIds.FirstCar, "Love at first drive", "Buy a car", Icons.CarFront, Metal.Bronze, 1),
        ("PoliceLights", PlatformIds.PoliceLights, "Blue light", "Fit police lights to a car", Icons.Siren, Metal.Bronze, 1),
        ("NewIdentity", PlatformIds.NewIdentity, "Somebody new", "Get another character", Icons.Shirt, Metal.Bronze, 1),
        ("WatchAllVideos", "achievement_videos", "Front row", "See the four films of the free gifts", Icons.Video, Metal.Bronze, 1),
        ("Answer30Questions", PlatformIds.Answer30Questions, "Knows the signs", "Take the test of 30 questions", Icons.Question, Metal.Silver, 1),
        ("LevelTen", PlatformIds.LevelTen, "A name on the road", "Reach level 10", Icons.Star, Metal.Silver, 1),
        ("HomeOwner", PlatformIds.HomeOwner, "Own front door", "Buy a house", Icons.Home, Metal.Silver, 1),
        ("BusinessOwner", PlatformIds.BusinessOwner, "Open for business", "Buy a shop", Icons.Market, Metal.Silver, 1),
        ("Own5Car", "achievement_own_5", "One for each weekday", "Win or buy five cars", Icons.Garage, Metal.Silver, 1),
        ("CarsBought", PlatformIds.CarsBought, "A heavy key ring", "Buy ten cars", Icons.Car, Metal.Silver, 10),
        ("Own20Car", "achievement_own_20", "The hall is too small", "Win or buy twenty cars", Icons.Building, Metal.Gold, 1),
        ("Cash200k", "achievement_cash_200k", "Full pockets", $"Have {200_000:N0} cash at once", Icons.Cash, Metal.Silver, 1),
        ("Cash1m", "achievement_cash_1m", "Seven figures", "Have a million cash at once", Icons.Crown, Metal.Gold, 1),
        ("Gold200", "achievement_gold_200", "It glitters", "Have 200 gold at once", Icons.Gold, Metal.Silver, 1),
        ("Gold1000", "achievement_gold_1000", "Under the mattress", $"Have {1_000:N0} gold at once", Icons.Chest, Metal.Gold, 1),
        ("SlowHand", "achievement_slow_hand", "All the time in the world", "Park in 20 levels, never above 30 km/h", Icons.Gauge, Metal.Silver, 1),
        ("NoScratch", "achievement_no_scratch", "Not a scratch", "Park in 20 levels without a touch", Icons.Parking, Metal.Gold, 1),
        ("CompleteNormalMaps", "achievement_normal_maps", "Old school", "Classic: open 19 levels of Starter", Icons.Cone, Metal.Bronze, 1),
        ("CompleteTimeMaps", "achievement_time_maps", "Ahead of the clock", "Classic: open 15 levels of Time", Icons.Stopwatch, Metal.Silver, 1),
        ("CompleteHardMaps", "achievement_hard_maps", "Thick skin", "Classic: open 15 levels of Hard", Icons.Warning, Metal.Silver, 1),
        ("CompleteHardCores", "achievement_hardcore_maps", "Eyes on the road", "Classic: open 15 levels of Hardcore", Icons.Eye, Metal.Gold, 1),
        ("CompleteAllMaps", "achievement_all_maps", "Every last one", "Classic: open all 144 levels", Icons.Trophy, Metal.Gold, 1),
    ];

    public static List<Achievement> All() => [.. all.Select(feat => new Achievement(feat.Name, feat.Id, feat.Title, feat.What)
    {
        Steps = feat.Steps, Image = Medal.Of(feat.Sign, feat.Metal), Unreached = Medal.Of(feat.Sign, Metal.None),
    })];
}
