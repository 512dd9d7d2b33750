using System.Globalization;
using _Scripts.Systems.PlayerBadgeSystem.Managers;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What the panels of developers hold. A new button is one line.</summary>
static class Tools
{
    static int Number(string text) => int.Parse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);

    public static readonly Tool[] Cheats =
    [
        new("Load the account anew", CheatSystem.LoadUserData),
        new("Sign in again", CheatSystem.LoginGooglePlayStore),
        new("Daily quests", CheatSystem.DailyQuestLog),
        new("Tills of the shops", CheatSystem.EarningMoneyLog),
        new("Any quality", CheatSystem.ChangeQualityRandom),
        new("Account's id", CheatSystem.GetGooglePlayIDFromDatabase),
        new("Voice threshold", told => CheatSystem.SetVoiceDetectorThreshold(float.Parse(told[0], CultureInfo.InvariantCulture)), "0.1"),
    ];

    /// <summary>What gives and takes.</summary>
    public static readonly Tool[] Gifts =
    [
        new("Car", told => CConsole.Log(CheatSystem.AddCar(told[0]) ? "It stands in the garage" : "No car, or his already"), "Its id"),
        new("Cash", told => CheatSystem.Give(save => save.Cash += Number(told[0])), "100000"),
        new("Gold", told => CheatSystem.Give(save => save.Gold += Number(told[0])), "1000"),
        new("Experience", told => PlayerLevel.Instance?.GiveXP(Number(told[0])), "500"),
        new("Rating", told => GarageManager.Instance?.SetRankPoint(Number(told[0])), "1650"),
        new("Reputation", () => VXReputationSystem.Instance?.GainPoint()),
        new("No reputation", () => VXReputationSystem.Instance?.ResetPoint()),
        new("Badge of a house", () => PlayerBadgeGameManager.Instance?.AddCharacterHousePlayerBadge()),
        new("Upgrade part", CheatSystem.AddParticle),
        new("Days in a row", told => CheatSystem.SetDailyRewardCounterToDatabase(Number(told[0])), "3"),
        new("Another day back", () => Scenes.Find<DailyReward>()?.AddMeAnotherDayOnTheBack()),
        new("Points of the referee", told => TrafficRuleSystemGameManager.Instance?.PlayerScore = Number(told[0]), "50"),
        new("Change the car", told => NetworkManager.Instance?.Exchange(told[0]), "Its id"),
        new("Forget all characters", CheatSystem.ForgetCharacters),
        new("Begin anew with nothing", CheatSystem.RemoveDatabase),
    ];

    public static readonly Tool[] Requests =
    [
        new("GET_USER", Socket_API_TESTER.TestEmitGetUserData), new("SET_USER", Socket_API_TESTER.TestEmitSetUserData),
        new("GET_INFOS", Socket_API_TESTER.TestEmitGetInfos), new("GET_SERVER_TIME", Socket_API_TESTER.TestEmitGetServerTime),
        new("CHECK_CONNECTION", Socket_API_TESTER.TestEmitCheckConnectivity), new("HEALTH_PONG", Socket_API_TESTER.TestEmitHealthPong),
        new("LEADERBOARD", Socket_API_TESTER.TestEmitGetLederboard), new("GET_MY_POS", Socket_API_TESTER.TestEmitGetMyPosition),
        new("CLAIM_REWARD", Socket_API_TESTER.TestEmitClaimReward),
        new("QUIZ_RESULT", told => Socket_API_TESTER.TestEmitQuizResult(Number(told[0]), Number(told[1])), "Experience", "Gold"),
        new("SEARCH_PLAYER", told => Socket_API_TESTER.TestEmitSearchPlayer(told[0]), "Name"),
        new("FIND_ROOM", Socket_API_TESTER.TestEmitFindRoom), new("HEARTBEAT", Socket_API_TESTER.TestEmitHeartBeat),
        new("GET_FRIENDS", told => Socket_API_TESTER.TestEmitGetFriends(told[0]), "Number, 0 for mine"),
        new("GET_FRIEND_REQUESTS", told => Socket_API_TESTER.TestEmitGetFriendRequests(told[0]), "Number, 0 for mine"),
        new("ONLINE_FRIENDS", Socket_API_TESTER.TestEmitOnlineFriends), new("INVITE_STAT", Socket_API_TESTER.TestEmitGetInviteStats),
        new("WHO_IS_THIS", told => Socket_API_TESTER.TestEmitWhoIsThisPerson(told[0]), "Number, 0 for mine"),
        new("EMIT_GET_SOCIAL_REWARDS", Socket_API_TESTER.TestEmitGetSocialRewards),
        new("CREATE_CLAN", told => Socket_API_TESTER.TestEmitCreateClan(told[0]), "Name"),
        new("GET_RANDOM_CLANS", Socket_API_TESTER.TestEmitRandomClans), new("MY_CLAN_INVITES", Socket_API_TESTER.MyClanInvites),
        new("GET_CLAN_LEADERBOARD", Socket_API_TESTER.ClansLeaderboard),
        new("MATCH_RESULT", told => Socket_API_TESTER.MatchResult(told[0], told[1] == "1", null), "Rival", "1 if won"),
        new("GET_CLOSE_PLAYERS", Socket_API_TESTER.GetLeaugePlayers), new("GET_MY_LAST_10_MATCHES", Socket_API_TESTER.GetLastMatches),
        new("CAR_SALES_POINT", told => Socket_API_TESTER.EmitCarSalePoint(told[0]), "Car"),
        new("LIMITED_CAR_SALE", Socket_API_TESTER.EmitLimitedCarSaleInfo), new("INC_LIMITED_CAR_SALE", Socket_API_TESTER.EmitLimitedCarSaleIncrement),
        new("UPDATE_VARIABLES", Socket_API_TESTER.UpdateVariables), new("REDIS_EXPIRE", Socket_API_TESTER.REDISEXPIRE),
        new("DELETE_SESSION", Socket_API_TESTER.DeleteSession), new("RESET_DATABASE", Socket_API_TESTER.TestEmitDatabaseReset),
    ];

    public static readonly Tool[] Looks =
    [
        new("What there is most of", SceneTools.Find), new("Pictures", SceneTools.FindImages),
        new("Layer", told => SceneTools.FindLayer(Number(told[0])), "Its number"), new("Buildings without one", SceneTools.FindLayers),
        new("Collect garbage", SceneTools.GCResources), new("Picture settings", GraphicsDebug.LogTheCurrentGrahpicOptions),
        new("Take my car away", SceneTools.DeleteCar), new("Take the errands away", SceneTools.DeleteMission),
        new("Take the people away", SceneTools.DeletePublic), new("Take the animals away", SceneTools.DeleteAnimals),
        new("One more car of mine", MaxPlayerTester.AddCar), new("One less", MaxPlayerTester.RemoveCar),
        new("Own cars", () => CConsole.Log($"Car Length {Database.Instance.Cars.Length}\n{string.Join("\n", Database.Instance.Cars)}")),
        new("Frame rate", () => CConsole.Log($"FrameRate {Database.Instance.FrameRate}, {1 / Clock.RealDelta:0} now")),
        new("To the menu at once", () => Scenes.Load(Constants.Menu)),
        new("Trailer behind my car", () =>
        {
            if (ThisPlayer.Car?.Object is { } car) Scenes.Find<VHC_TruckTrailer>()?.Object.WorldPose = car.WorldPose with { Position = car.Position - car.Forward * 10 };
        }),
        new("Wait time", told => Prefstore.SetFloat("waitTime", float.Parse(told[0], CultureInfo.InvariantCulture)), "Seconds"),
        new("Test line", told => CConsole.Log("LOGTESTER : " + told[0]), "Anything"),
    ];
}
