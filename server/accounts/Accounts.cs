using System.Net;
using System.Security.Cryptography;
using System.Text;
using Quarv.Wire;

namespace Quarv.Server;

/// <summary>Who a player is: the account behind a greeting, its record, its name.</summary>
sealed class Accounts
{
    const int IdLength = 32, LongestName = 15;

    readonly AccountServer server;
    readonly Allowances<IPAddress> newcomers;
    Store Store => server.Store;

    public Accounts(AccountServer server)
    {
        this.server = server;
        newcomers = new(server.Socket.Limits.AccountsPerSecond, server.Socket.Limits.AccountBurst);
        server.Socket.Admit = Admit;
        server.Socket.IsFree = id => Store.Read(db => !Saves.IsBanned(db, id));
        server.Socket.On(AccountEvents.GetUser, GetUser);
        server.Socket.On(AccountEvents.ChangeUsername, ChangeUsername);
        server.Socket.On(AccountEvents.GetInfos, (_, _) => new Response { infos = server.Infos.All });
        server.Socket.On(AccountEvents.GetServerTime, (_, _) => new GetServerTimeResponse { time = server.Now });
        server.Socket.On(AccountEvents.CheckConnection, (_, _) => new Response());
        server.Socket.On(AccountEvents.SessionCheck, (_, _) => new Response());
        server.Socket.On(AccountEvents.UpdateVariables, (_, _) => new Response());
    }

    /// <summary>The id of the platform account opens the account, so only its hash is kept.</summary>
    async ValueTask<string?> Admit(VerificationRequest request, IPAddress address)
    {
        if (request.GooglePlayId is not { Length: IdLength } id || !id.All(char.IsAsciiHexDigit)) return null;
        string hash = Convert.ToHexStringLower(SHA256.HashData(Encoding.ASCII.GetBytes(id.ToLowerInvariant())));
        if (Find(hash) is { } known) return known;
        if (!newcomers.Take(address)) return null;
        return await Store.Write(db => FindIn(db, hash) ?? Create(db, hash, request.Username));
    }

    string? Find(string hash) => Store.Read(db => FindIn(db, hash));

    static string? FindIn(Db db, string hash) => db.Text($"SELECT idnumber FROM account WHERE platform_id = {hash}");

    string Create(Db db, string hash, string? wanted)
    {
        string id;
        do id = RandomNumberGenerator.GetInt32(100_000_000, 1_000_000_000).ToString();
        while (db.Any($"SELECT 1 FROM account WHERE idnumber = {id}"));
        string name = Words.Clean(wanted, LongestName);
        if (!Words.IsName(name) || IsTaken(db, name, id)) name = "Player" + id;
        db.Run($"""
            INSERT INTO account (idnumber, user_id, platform_id, username, likeness, created)
            VALUES ({id}, {Guid.NewGuid().ToString("N")}, {hash}, {name}, {Words.Likeness(name)}, {server.Seconds})
            """);
        db.Run($"INSERT INTO profile (idnumber) VALUES ({id})");
        return id;
    }

    /// <summary>Also when another name only looks like it.</summary>
    static bool IsTaken(Db db, string name, string butFor) =>
        db.Any($"SELECT 1 FROM account WHERE (username = {name} OR likeness = {Words.Likeness(name)}) AND idnumber <> {butFor}");

    async Task<GetDataResponse> GetUser(SocketSession player, UserRequest request)
    {
        await server.Weeks.EndPast();
        var reply = Store.Read(db => Describe(db, player.Account, request.probe));
        // Of two games that ask at once, one renews the quests.
        if (reply.isDailyMissionRefreshed)
            reply.isDailyMissionRefreshed = await Store.Write(db =>
                db.Run($"UPDATE account SET quest_day = {server.Day} WHERE idnumber = {player.Account} AND quest_day < {server.Day}")) > 0;
        return reply;
    }

    GetDataResponse Describe(Db db, string id, bool probe)
    {
        var reply = db.First($"""
            SELECT user_id, username, save_number, data, ban_type, ban_end, banned, must_reset, quest_day
            FROM account LEFT JOIN save USING (idnumber) WHERE idnumber = {id}
            """, row => new GetDataResponse
        {
            IdNumber = id,
            UserId = row.GetString(0),
            username = row.GetString(1),
            LastSaveNo = row.GetInt32(2),
            Data = row.IsDBNull(3) ? null : row.GetString(3),
            banType = row.GetInt32(4),
            banEndDate = row.IsDBNull(5) ? null : DateTimeOffset.FromUnixTimeSeconds(row.GetInt64(5)).UtcDateTime,
            Status = Response.Refused,
            code = row.GetInt32(6) != 0 ? 2 : row.GetInt32(7) != 0 ? 9 : 0,
            isDailyMissionRefreshed = row.GetInt64(8) < server.Day && !probe,
        })!;
        reply.Desc = reply.code == 2 ? "banned" : reply.code == 9 ? "RESET USER" : reply.Data == null ? "no_user" : null;
        if (reply.Desc != null)
        {
            (reply.Data, reply.isDailyMissionRefreshed) = (null, false);
            // Whoever is banned hears nothing else, and may want to write to support.
            if (reply.code == 2) reply.infos = server.Infos.All;
            return reply;
        }
        if (reply.banEndDate < server.Now) reply.banType = -1;
        reply.Status = Response.Done;
        // A probe only wants to know whether the account can be reached.
        if (probe) reply.Data = null;
        else Fill(reply, db, id);
        return reply;
    }

    void Fill(GetDataResponse reply, Db db, string id)
    {
        reply.time = server.Now;
        reply.xp = Rewards.Total(db, id);
        reply.infos = server.Infos.All;
        reply.this_weeks_car = server.Infos.WeeksCar;
        reply.dailyQuestCounter = server.SecondsToMidnight;
        reply.friendInfos = Friends.Requests(db, id);
        reply.inviteCompleteFriendCount = Invites.Came(db, id);
        reply.inviteRedeemed = db.Any($"SELECT 1 FROM invited WHERE idnumber = {id}");
        reply.clanId = db.Text($"SELECT clan FROM member WHERE idnumber = {id}") ?? "";
        (reply.rankedPoints, reply.rankWinCount, reply.rankLoseCount) = Profiles.Rating(db, id);
        reply.completedMissionKeys = Claims(db, id, "mission");
        reply.social_rewards = Claims(db, id, "social");
        reply.updateRewardRedeemedVersions = Claims(db, id, "version");
        reply.gift = Prize(db, id, clan: false);
        reply.clanGift = Prize(db, id, clan: true);
        reply.vxPassInfos = server.Pass.Describe(db, id);
        reply.dataToRestore = Saves.Grant(db, id);
    }

    public static List<string> Claims(Db db, string id, string kind) =>
        db.List($"SELECT key FROM claim WHERE idnumber = {id} AND kind = {kind}", row => row.GetString(0));

    static Gift? Prize(Db db, string id, bool clan) => db.First(
        $"SELECT type, value, ranking, week FROM prize WHERE idnumber = {id} AND is_clan = {clan} AND NOT claimed ORDER BY week LIMIT 1",
        row => new Gift(row.GetString(0), row.GetString(1), row.GetInt32(2)) { week = row.GetInt32(3) });

    /// <summary>Code 2 in a reply that succeeds means: taken. The game shows it so.</summary>
    Task<ChangeUsernameResponse> ChangeUsername(SocketSession player, ChangeUsernameRequest request) => Store.Write(db =>
    {
        string name = Words.Clean(request.new_username, int.MaxValue);
        if (name.Length > LongestName) throw new Refusal("the name is too long", 1);
        if (!Words.IsName(name) || Profiles.IsMuted(db, player.Account, server.Seconds)) throw new Refusal("the name is not allowed", 2);
        if (IsTaken(db, name, player.Account)) return new() { code = 2, new_username = name };
        db.Run($"UPDATE account SET username = {name}, likeness = {Words.Likeness(name)} WHERE idnumber = {player.Account}");
        return new ChangeUsernameResponse { new_username = name };
    });
}
