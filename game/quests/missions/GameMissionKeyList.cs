/*
 * Names the keys of the long missions and offers two lookups, from a series of levels and from a
 * kind of car, to the matching key. The keys are numbers written as text, "0" to "59", each used
 * once. Code may rename a constant freely, but changing its text makes it a different mission.
 */
namespace Quarv;

/// <summary>What the long missions are called where something counts for them.</summary>
public static class GameMissionKeyList
{
    public const string SignInGame = "0", OfflineLevel1Finished = "1", OfflineParkLevelFinished = "2", OfflineTimeAttackLevelFinished = "3";
    /// <summary>
    /// The lookup below crosses these two: "cn" leads to "5" and "cd" to "6".
    /// </summary>
    public const string OfflineCityDrivingFinishedLevel = "4", OfflineNightLevelFinished = "5", OfflineDayLevelFinished = "6";
    /// <summary>
    /// These and the next one have no entry in OfflineLevelKey, so they can only be reached by
    /// their constants.
    /// </summary>
    public const string OfflineSpeedUnderLevelFinished = "7", OfflineCrashLevelFinished = "8", OfflineDayAllLevelFinished = "9";
    public const string OfflineNightAllLevelFinished = "10";
    /// <summary>
    /// CarCategory leads "SPORT" to Buy5SportCar, "15"; Buy5SporCar, "14", is a separate key
    /// outside that lookup, as are the three plain counts before it.
    /// </summary>
    public const string Buy1Car = "11", Buy10Car = "12", Buy20Car = "13", Buy5SporCar = "14", Buy5SportCar = "15", Buy5HatchbackCar = "16";
    /// <summary>
    /// Reached through CarCategory by upper-case names. The lookup is case-sensitive, so "suv"
    /// isn't found, and indexing with an unknown kind throws; TryGetValue avoids that.
    /// </summary>
    public const string Buy5SedanCar = "17", Buy5ClassicCar = "18", Buy5LuxuryCar = "19", Buy5SuperSportCar = "20", Buy5SuvCar = "21";
    public const string Paint1Car = "22", PaintDifferent5Car = "23";
    public const string LoginToOnlineMode = "24", Race5Player = "25", Win30Player = "26";
    public const string Play1ParkRace = "27", Win1ParkRace = "28", Win30ParkRace = "29";
    public const string Play1OTDRace = "30", Win1OTDRace = "31";
    public const string Play1Quiz = "32", Win1Quiz = "33", Win30Quiz = "34", Correct30Quiz = "35", WinRematchQuiz = "36";
    public const string FillTheFuel = "37", Reach1kGold = "38", Reach1mCash = "39", PlayerLevel10 = "40", PlayerLevel50 = "41", Open5FreeChest = "42";
    public const string VoteGame = "43", Buy1Profile = "44", Add1Friend = "45", Invite3Friend = "46", Invite5Friend = "47", Invite10Friend = "48";
    public const string Watch20Ads = "49", Play1DriftMode = "50", Win1DriftMode = "51", Win30DriftMode = "52", Reach10MDriftMode = "53";
    /// <summary>
    /// The numbering ends at "59", so "60" is the next key that doesn't collide.
    /// </summary>
    public const string ChangeCarByVale = "54", BuyAHouse = "55", EarnMoneyByShop = "56", BuyAMarket = "57", BuyACafe = "58", BuyABurger = "59";

    /// <summary>One mission for each series of levels.</summary>
    public static readonly IReadOnlyDictionary<string, string> OfflineLevelKey = new Dictionary<string, string>
    {
        ["pa"] = OfflineParkLevelFinished, ["ta"] = OfflineTimeAttackLevelFinished, ["cid"] = OfflineCityDrivingFinishedLevel,
        ["cd"] = OfflineDayLevelFinished, ["cn"] = OfflineNightLevelFinished,
    };

    /// <summary>One mission for each kind of car.</summary>
    public static readonly IReadOnlyDictionary<string, string> CarCategory = new Dictionary<string, string>
    {
        ["SPORT"] = Buy5SportCar, ["HATCHBACK"] = Buy5HatchbackCar, ["SEDAN"] = Buy5SedanCar, ["CLASSIC"] = Buy5ClassicCar,
        ["LUXURY"] = Buy5LuxuryCar, ["SUPERSPORT"] = Buy5SuperSportCar, ["SUV"] = Buy5SuvCar,
    };
}
