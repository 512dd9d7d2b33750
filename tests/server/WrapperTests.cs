using Newtonsoft.Json.Linq;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>Every event that the game can send, on its way through the game's own code.</summary>
public class WrapperTests : GameTest
{
    const string Done = "";

    /// <summary>The wrapper, and what the server of a player without friends, clan or prizes answers.</summary>
    static readonly (Func<Task> Call, string Answer)[] asks =
    [
        (() => API.EmitGetUserData(), Done), (() => API.EmitSetUserData(new(Save.ToJson())), Done), (() => API.EmitDatabaseReset(new("{}", "")), Done),
        (() => API.EmitDataBackup(new("{}")), Done), (() => API.EmitDataRestore(1), "nothing to restore"), (() => API.EmitDailyRewardsReset(new([1], 5)), Done),
        (() => API.UpdateRedeemedGameVersions(new(["1.0"])), Done), (() => API.EmitUpdateVariables(), Done), (() => API.EmitGetInfos(), Done),
        (() => API.EmitRedeemCode(new("CODE")), Done), (() => API.EmitChangeUsername(new("New name")), Done), (() => API.EmitGetServerTime(), Done),
        (() => API.EmitCheckConnectivity(), Done), (() => API.EmitCheckSession(), Done), (() => API.EmitRedisExpire(new(10, PlayerStateSystem.PlayerStatus())), Done),
        (() => API.EmitCarCustomizationInfo(new WorkshopSaveStacktraceRequest()), Done), (() => API.EmitRoomTicket(), "there is no room service"),

        (() => API.EmitSearchPlayer(new("nobody")), Done), (() => API.EmitGetFriends(new()), Done), (() => API.EmitGetFriendRequests(new()), Done),
        (() => API.EmitOnlineFriends(), Done), (() => API.EmitWhoIsThisPerson(new(Save.IdNumber)), Done), (() => API.EmitCheckInvite(), Done),
        (() => API.EmitSendInvite(new("CODE")), "unknown code"), (() => API.EmitGetInviteStats(), Done), (() => API.EmitGetSocialRewards(), Done),

        (() => API.EmitGetClanInfo(new("")), "unknown clan"), (() => API.EmitCreateClan(new("Us")), Done), (() => API.EmitGetRandomCLans(), Done),
        (() => API.EmitFindCLans(new("Us")), Done), (() => API.EmitShowOtherClans(), Done), (() => API.EmitApplyJoinClan(new("1")), "already in a clan"),
        (() => API.EmitGetMyClanInvites(), Done), (() => API.EmitReplyClanInvite(new("1", true)), "no such request"), (() => API.EmitGetClanMessages(), Done),
        (() => API.EmitSendMessage(new("Hello", new('a', 32))), Done), (() => API.EmitPinMessage(new(new() { messageId = new('a', 32) })), Done),
        (() => API.EmitGetClanRequests(new("")), Done), (() => API.EmitReplyClanRequest(new("5", "", true)), "no such request"), (() => API.EmitChangeClanIcon(new("", 3, [1, 0, 0])), Done),
        (() => API.EmitChangeClanName(new("", "We")), Done), (() => API.EmitSaveClanSettings(new("", "All of us", "Peru", true, false)), Done),
        (() => API.EmitKickMemberfromClan(new("", "5")), "no member"), (() => API.EmitChangeMemberRank(new("", "5", 1)), "no member"), (() => API.EmitInviteClanRequest(new("", "5")), "unknown player"),
        (() => API.EmitGetClanLeaderboard(), Done), (() => API.EmitBoostClan(new(1)), Done), (() => API.EmitClanClaimReward(), "no prize"), (() => API.EmitLeaveClan(), Done),

        (() => API.EmitHeartbeat(new("OBR", -1, true)), "not in the queue"), (() => API.EmitFindRoom(new("OBR", -1, true)), Done), (() => API.UnlockRoom(new("OBR", 1, true)), Done),
        (() => API.EmitLeaveRoom(new("OBR", -1, true)), Done), (() => API.JoinToFriendsRoom(new("OBR", 1, true)), "no such room"),
        (() => API.ReplyOnlineBattleRoyaleInvite(new(true, "5", "")), "no such invitation"), (() => API.EmitSendModeNotification(new("OBR1v1", "eu")), Done),

        (() => API.EmitQuizResult(new(5, 1)), Done), (() => API.EmitTrafficResult(new(RuleSystem.HashTheDictionary(new() { [RuleType.StopRule] = 1 }), [], 5, "cn1")), Done),
        (() => API.EmitOTDResult(new([], [], 5, 1)), Done),
        (() => API.EmitTimeAttackResult(new(1)), Done), (() => API.EmitRaceResult(new(1)), Done), (() => API.EmitMatchResult(new(new('g', 36), ResultEvents.SentRival, "5")), Done),
        (() => API.EmitGetLeaugePlayer(), Done), (() => API.EmitGetLastMatches(), Done),

        (() => API.EmitGetLederboard(), Done), (() => API.EmitGetMyPosition(), Done), (() => API.EmitClaimReward(), "no prize"),
        (() => API.EmitSendChatReport(new("5", "Bad", "Words", "cheating", "")), "unknown player"), (() => API.EmitGetCarSaleData(), Done),
        (() => API.EmitIncrementCarSaleData(), "not bought"), (() => API.EmitCarSalePoint(new("golf")), Done),
        (() => API.EmitActivateGoldPass(), "not enough gold"), (() => API.EmitRedeemPassGift(new("g", false)), "no such gift"), (() => API.EmitPassCompleteMission(new(10)), Done), (() => API.EmitGetDQRefreshTime(), Done),
    ];

    [Fact]
    public void Every_request_is_answered()
    {
        Install('a');
        foreach (var (call, answer) in asks)
        {
            var promise = call();
            Until(() => promise.IsCompleted);
            var reply = (Response)promise.GetType().GetProperty("Result")!.GetValue(promise)!;
            if (answer == Done) Assert.True(reply.Success, $"{promise.GetType().GenericTypeArguments[0].Name}: {reply.Desc}");
            else Assert.StartsWith(answer, reply.Desc);
        }
        // The handshake is the one that the game makes by itself.
        Assert.Equal(typeof(API).GetMethods().Count(method => method.ReturnType.Name == "Task`1" && !method.IsGenericMethod), asks.Length + 1);
    }

    /// <summary>What needs no answer, and the members that its receiver reads.</summary>
    [Fact]
    public void Every_other_event_arrives_as_it_was_meant()
    {
        Install('a');
        var (heard, game) = (new Dictionary<string, JToken?>(), new GameRequestInfo("room", "Bert", "5", "1", 7, false));
        Prefstore.SetString("bestRegion", "eu");
        using var server = new RecordingServer(heard);
        OtherServer = server.Address;
        Start(waits: false);
        Until(() => API.Socket?.Manager?.IsOpen == true);

        API.Emit(SessionEvents.NewToken, null);
        API.Emit(SessionEvents.DeleteSession, null);
        API.Emit(SessionEvents.HealthPong, new());
        API.Emit(SessionEvents.Test, null);
        API.Emit(AccountEvents.UpdateMissions, new(["1"]));
        API.Emit(AccountEvents.ResetMissions, new(["1"]));
        API.Emit(FriendEvents.Request, new() { username = "Bert" });
        API.Emit(FriendEvents.Reply, new(true, "5", "Bert"));
        API.Emit(FriendEvents.Remove, new("5", "Bert"));
        API.Emit(FriendEvents.Refresh, null);
        API.Emit(FriendEvents.FreeRoom, new(game));
        API.Emit(FriendEvents.FreeRoomReply, new("5", true, "Bert"));
        API.Emit(FriendEvents.QuizDuel, game);
        API.Emit(FriendEvents.ReplyDuelRoom, new(true, "Bert"));
        API.Emit(QueueEvents.Invite, new("5"));
        API.Emit(QueueEvents.SendMessage, new(1, "Hello", "id"));
        Until(() => heard.Count == 16);

        Assert.Equal("""{"reply":true,"senderer":"5","username":"Bert"}""", heard["REPLY_FRE"]!.ToString(Newtonsoft.Json.Formatting.None));
        Assert.Equal(("eu", false), ((string?)heard["FREEROAM"]!["data"]!["region"], (bool)heard["FREEROAM"]!["data"]!["issub"]!));
        Assert.Equal(Save.IdNumber, (string?)heard["HEALTH_PONG"]!["idnumber"]);
        // It opens the account, and anybody in the same network can read what is sent.
        Assert.DoesNotContain(heard.Values, message => message!.ToString().Contains(PlatformAccount.Id));
        Assert.Equal(JTokenType.Null, heard["REFRESH_FRE"]!.Type);
    }
}
