using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>Asks the game server one thing at a time. The console tells how it answered, never what: saves, codes and names stay out of it.</summary>
public static class Socket_API_TESTER
{
    /// <summary>The queue's room of the last search.</summary>
    public static int roomName { get; private set; } = -1;

    static Database db => Database.Instance;

    static string Own(string idnumber) => idnumber is "0" or "" ? db.IdNumber : idnumber;

    static async Task<T?> Show<T>(string name, Task<T> asked) where T : Response
    {
        double sent = Clock.RealTime;
        var reply = await asked.OrNone();
        string took = $"{(Clock.RealTime - sent) * 1000:0} ms";
        if (reply is null) CConsole.Log($"{name}: no answer after {took}", CConsole.ErrorColor);
        else CConsole.Log($"{name}: status {reply.Status}, code {reply.code}{(reply.Desc is { Length: > 0 } words ? $", \"{words}\"" : "")}, {took}",
            reply.Success ? CConsole.Green : CConsole.WarningColor);
        return reply;
    }

    public static void REDISEXPIRE() => API.Emit("REDIS_EXPIRE", new { test = 5 });
    public static void DeleteSession() => API.Emit(SessionEvents.DeleteSession, null);
    public static void TestEmitHealthPong() => API.Emit(SessionEvents.HealthPong, new Request());
    public static void TestEmitGetUserData() => _ = Show("GET_USER", API.EmitGetUserData(probe: true));

    /// <summary>Before the account has come it would overwrite what the server keeps.</summary>
    public static void TestEmitSetUserData()
    {
        if (Database.ServerDataParsed) _ = Show("SET_USER", API.EmitSetUserData(new(db.ToJson())));
        else CConsole.Log("SET_USER: the account is not loaded yet", CConsole.WarningColor);
    }

    public static void TestEmitGetLederboard() => _ = Show("LEADERBOARD", API.EmitGetLederboard());
    public static void TestEmitGetMyPosition() => _ = Show("GET_MY_POS", API.EmitGetMyPosition());
    public static void TestEmitQuizResult(int xp, int pearl) => _ = Show("QUIZ_RESULT", API.EmitQuizResult(new(xp, pearl, db.Username)));

    public static async void TestEmitGetInfos()
    {
        if (await Show("GET_INFOS", API.EmitGetInfos()) is not { infos: { } infos }) return;
        foreach (var (key, value) in infos) CConsole.Log($"Key: {key} Value: {value}");
    }

    public static void TestEmitClaimReward() => _ = Show("CLAIM_REWARD", API.EmitClaimReward());

    public static void TestEmitSearchPlayer(string name)
    {
        if (name.Trim() != "") _ = Show("SEARCH_PLAYER", API.EmitSearchPlayer(new(name)));
    }

    public static async void TestEmitFindRoom()
    {
        if (await Show("FIND_ROOM", API.EmitFindRoom(new("QUIZ", -1, false))) is not { room: { } room }) return;
        roomName = room.name;
        TestEmitHeartBeat();
    }

    public static void TestEmitHeartBeat() => _ = Show("HEARTBEAT", API.EmitHeartbeat(new("QUIZ", roomName, false)));
    public static void TestEmitGetFriends(string idnumber) => _ = Show("GET_FRIENDS", API.EmitGetFriends(new(Own(idnumber))));
    public static void TestEmitGetFriendRequests(string idnumber) => _ = Show("GET_FRIEND_REQUESTS", API.EmitGetFriendRequests(new(Own(idnumber))));
    public static void TestEmitOnlineFriends() => _ = Show("ONLINE_FRIENDS", API.EmitOnlineFriends());
    public static void TestEmitGetInviteStats() => _ = Show("INVITE_STAT", API.EmitGetInviteStats());
    public static void TestEmitGetServerTime() => _ = Show("GET_SERVER_TIME", API.EmitGetServerTime());
    public static void TestEmitWhoIsThisPerson(string idnumber) => _ = Show("WHO_IS_THIS", API.EmitWhoIsThisPerson(new(Own(idnumber))));
    public static void TestEmitGetSocialRewards() => _ = Show("EMIT_GET_SOCIAL_REWARDS", API.EmitGetSocialRewards());
    public static void TestEmitCheckConnectivity() => _ = Show("CHECK_CONNECTION", API.EmitCheckConnectivity());
    public static void TestEmitDatabaseReset() => _ = Show("RESET_DATABASE", API.EmitDatabaseReset(new(db.ToJson(), nameof(TestEmitDatabaseReset))));
    public static void TestEmitCreateClan(string clanName) => _ = Show("CREATE_CLAN", API.EmitCreateClan(new(clanName)));

    public static async void TestEmitRandomClans()
    {
        if (await Show("GET_RANDOM_CLANS", API.EmitGetRandomCLans()) is { clans: [var first, ..] }) CConsole.Log("[TEST] " + first.clanName);
    }

    public static void MyClanInvites() => _ = Show("MY_CLAN_INVITES", API.EmitGetMyClanInvites());
    public static void ClansLeaderboard() => _ = Show("GET_CLAN_LEADERBOARD", API.EmitGetClanLeaderboard());

    public static void MatchResult(string oppID, bool iWon, string? matchID) =>
        _ = Show("MATCH_RESULT", API.EmitMatchResult(new(matchID ?? $"{Guid.NewGuid()}", oppID, iWon ? db.IdNumber : oppID)));

    public static void GetLeaugePlayers() => _ = Show("GET_CLOSE_PLAYERS", API.EmitGetLeaugePlayer());
    public static void GetLastMatches() => _ = Show("GET_MY_LAST_10_MATCHES", API.EmitGetLastMatches());
    public static void EmitCarSalePoint(string carname) => _ = Show("CAR_SALES_POINT", API.EmitCarSalePoint(new(carname)));
    public static void EmitLimitedCarSaleInfo() => _ = Show("LIMITED_CAR_SALE", API.EmitGetCarSaleData());
    public static void EmitLimitedCarSaleIncrement() => _ = Show("INC_LIMITED_CAR_SALE", API.EmitIncrementCarSaleData());
    public static void UpdateVariables() => _ = Show("UPDATE_VARIABLES", API.EmitUpdateVariables());
}
