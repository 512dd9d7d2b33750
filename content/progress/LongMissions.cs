using Quarv.Engine;
using static Quarv.GameMissionKeyList;

namespace Quarv.Content;

/// <summary>
/// The long goals of the game, and the badges that some of them make up. A mode brings its rows here: what counts for a row is reported under
/// its key. A badge needs exactly five.
/// </summary>
static class LongMissions
{
    const string Wheel = "SafeHands", Flag = "Fearless", Crown = "CityRoyalty";

    /// <summary>One pair of colours for goals of one kind.</summary>
    static readonly (uint Above, uint Below) road = (0xFF5B9BFF, 0xFF1B2F8A), cars = (0xFF4FC3B0, 0xFF12525E), looks = (0xFFE267C8, 0xFF5B1B6E),
        others = (0xFF9BCB4F, 0xFF2C5E1E), drift = (0xFFB45CFF, 0xFF4A1690), riches = (0xFFFFC545, 0xFFB5421C);

    sealed record Goal(string Key, Phrase Text, int Value, int Gold, Icon Icon, (uint Above, uint Below) Look, string Badge = "");

    static readonly Goal[] goals =
    [
        new(SignInGame, "Turn the key: sign in to your garage", 1, 5, Icons.Key, road),
        new(OfflineLevel1Finished, "Win your first level", 1, 5, Icons.Flag, road),
        new(LoginToOnlineMode, "Set out on a free ride in a shared city", 1, 5, Icons.Globe, others),
        new(Paint1Car, "Give a car a colour of your own", 1, 5, Icons.Paint, looks),
        new(ChangeCarByVale, "Have another of your cars brought to the road", 1, 5, Icons.Car, cars),
        new(Play1DriftMode, "Take on a drift bet", 1, 5, Icons.Slide, drift),
        new(Win1DriftMode, "Win a drift bet", 1, 10, Icons.Smoke, drift),
        new(Play1Quiz, "Sit down for a quiz", 1, 5, Icons.Question, others),
        new(Win1Quiz, "Know more than somebody else: win a quiz", 1, 10, Icons.Eye, others),
        new(WinRematchQuiz, "Lose a quiz, ask for another, and win", 1, 20, Icons.Restart, others),
        new(Correct30Quiz, "Give 30 right answers in quizzes", 30, 30, Icons.Check, others),
        new(Win30Quiz, "Win 30 quizzes", 30, 100, Icons.Chat, others),
        new(Add1Friend, "Ask somebody to be your friend, and hear a yes", 1, 10, Icons.Smile, others),
        new(Buy1Car, "Put car number 25 into your garage", 25, 20, Icons.Garage, cars),
        new(PlayerLevel10, "Reach level 10", 1, 20, Icons.Medal, riches),
        new(PaintDifferent5Car, "Paint five different cars", 5, 30, Icons.Drop, looks),
        new(OfflineCityDrivingFinishedLevel, "Reach race 10 of your career", 10, 50, Icons.Helmet, road, Flag),
        new(OfflineSpeedUnderLevelFinished, "Win 20 levels and never go faster than 80", 20, 50, Icons.Gauge, road, Wheel),
        new(OfflineCrashLevelFinished, "Win 20 levels without a crash", 20, 50, Icons.Clan, road, Wheel),
        new(OfflineParkLevelFinished, "Reach parking level 30", 30, 100, Icons.Parking, road, Wheel),
        new(OfflineDayLevelFinished, "Reach level 25 of the errands by day", 25, 100, Icons.Sun, road, Wheel),
        new(OfflineNightLevelFinished, "Reach level 30 of the errands by night", 30, 100, Icons.Moon, road, Wheel),
        new(OfflineTimeAttackLevelFinished, "Reach time attack level 50", 50, 200, Icons.Stopwatch, road, Flag),
        new(Watch20Ads, "Double 20 wins with a film", 20, 50, Icons.Video, riches),
        new(OfflineDayAllLevelFinished, "Open every level under the sun", 115, 200, Icons.Road, road),
        new(OfflineNightAllLevelFinished, "Open every level under the stars", 30, 50, Icons.HighBeam, road),
        new(Win30DriftMode, "Win 30 drift bets", 30, 100, Icons.Burnout, drift, Flag),
        new(Reach10MDriftMode, $"Slide for {15_000:N0} drift points", 15_000, 200, Icons.Target, drift, Flag),
        new(Buy5SportCar, "Own 14 sports cars", 14, 100, Icons.Turbo, cars, Flag),
        new(Buy5HatchbackCar, "Own 6 hatchbacks", 6, 50, Icons.CarFront, cars),
        new(Buy5SedanCar, "Own 6 saloons", 6, 50, Icons.Belt, cars),
        new(Buy5ClassicCar, "Own 6 classics", 6, 50, Icons.Radio, cars),
        new(Buy5SuvCar, "Own 7 cars for rough roads", 7, 50, Icons.Suspension, cars),
        new(Buy5LuxuryCar, "Own 7 luxury cars", 7, 100, Icons.Glass, cars),
        new(Buy5SuperSportCar, "Own 9 supersports", 9, 200, Icons.Spoiler, cars),
        new(Buy10Car, "Own 34 cars", 34, 100, Icons.Engine, cars),
        new(Buy20Car, "Own 44 cars", 44, 300, Icons.Trophy, cars, Crown),
        new(BuyACafe, "Own a café", 1, 300, Icons.Cup, riches),
        new(BuyAMarket, "Own a market", 1, 300, Icons.Market, riches),
        new(BuyABurger, "Own a burger shop", 1, 300, Icons.Burger, riches),
        new(EarnMoneyByShop, $"Take {100_000:N0} cash out of your tills", 100_000, 100, Icons.Store, riches),
        new(Open5FreeChest, "Open five free chests", 5, 20, Icons.Chest, riches),
        new(VoteGame, "Tell us how you like the game", 1, 5, Icons.Pencil, others),
        new(Buy1Profile, "Show a new face: buy a profile picture", 1, 10, Icons.Person, others),
        new(Play1ParkRace, "Race somebody for a parking bay", 1, 5, Icons.Trailer, others),
        new(Win1ParkRace, "Win a parking race", 1, 10, Icons.Handbrake, others),
        new(Win30ParkRace, "Win 30 parking races", 30, 100, Icons.Cone, others),
        new(Play1OTDRace, "Race others through the traffic", 1, 5, Icons.Lights, others),
        new(Win1OTDRace, "Win a race through the traffic", 1, 10, Icons.Medal, others),
        new(BuyAHouse, "Come home: buy a house", 1, 50, Icons.Home, riches, Crown),
        new(Reach1kGold, $"Earn {1_000:N0} gold in all", 1, 50, Icons.Gold, riches, Crown),
        new(Reach1mCash, "Earn your first million", 1, 100, Icons.Cash, riches, Crown),
        new(PlayerLevel50, "Reach level 50", 1, 300, Icons.Crown, riches, Crown),
        new(Invite3Friend, "Bring 3 friends into the game", 3, 50, Icons.Friends, others),
        new(Invite5Friend, "Bring 5 friends into the game", 5, 50, Icons.Share, others),
        new(Invite10Friend, "Bring 10 friends into the game", 10, 100, Icons.Star, others),
    ];

    public static void Fill()
    {
        Assets.Add(MissionInfoLists.Asset, () => new MissionInfoLists
        {
            Missions = [.. goals.Select(goal => new MissionInfo(goal.Key, goal.Text, goal.Value, goal.Gold, goal.Key, goal.Badge))],
            Badges = [new("1", Wheel, "Safe hands", "1"), new("2", Flag, "Fearless", "2"), new("3", Crown, "City royalty", "3")],
        });
        foreach (var goal in goals) Assets.Add(MissionInfo.Pictures + goal.Key, () => Emblem.Of(goal.Icon, goal.Look.Above, goal.Look.Below));
    }
}
