using Microsoft.Data.Sqlite;
using Newtonsoft.Json;
using Quarv.Wire;

namespace Quarv.Server;

/// <summary>Clans and who leads them. Which clan is meant comes from the player's membership, never from the request.</summary>
sealed class Clans
{
    public const int Member = 0, CoLeader = 1, Leader = 2;
    const int LongestName = 20, LongestText = 200, LongestPlace = 60, MostShown = 30, MostRanked = 100, MostIcon = 1000,
        MaximumOf1 = 40, MaximumOf2 = 50;

    readonly AccountServer server;
    Store Store => server.Store;

    public Clans(AccountServer server)
    {
        this.server = server;
        var socket = server.Socket;
        socket.On(ClanEvents.Create, Create);
        socket.On(ClanEvents.GetThis, (player, request) => Store.Read(db => Describe(db, player.Account, request.clanId)));
        socket.On(ClanEvents.GetRandom, (_, _) =>
            new GetRandomClansResponse { clans = List($"SELECT * FROM clan_card WHERE members < max ORDER BY random() LIMIT {MostShown}") });
        socket.On(ClanEvents.GetLeaderboard, async (_, _) =>
        {
            await server.Weeks.EndPast();
            return new GetClanLeaderboardResponse { clans = List($"SELECT * FROM clan_card ORDER BY weekly_xp DESC, id LIMIT {MostRanked}") };
        });
        socket.On(ClanEvents.Search, (_, request) => new GetFindClansResponse
        {
            clans = List($"SELECT * FROM clan_card WHERE name LIKE {Words.Like(Words.Clean(request.clanName, LongestName))} ESCAPE '\\' ORDER BY length(name) LIMIT {MostShown}"),
        });
        socket.On(ClanEvents.ShowOthers, (player, _) => new GetFindClansResponse
        {
            clans = List($"SELECT * FROM clan_card WHERE id NOT IN (SELECT clan FROM member WHERE idnumber = {player.Account}) ORDER BY weekly_xp DESC LIMIT {MostShown}"),
        });
        socket.On(ClanEvents.ModifyIcon, ModifyIcon);
        socket.On(ClanEvents.ChangeName, ChangeName);
        socket.On(ClanEvents.ChangeProperty, ChangeProperty);
        socket.On(ClanEvents.Boost, (player, request) => Store.Write(db =>
        {
            int most = request.level == 1 ? MaximumOf1 : request.level == 2 ? MaximumOf2 : throw new Refusal("unknown level");
            if (db.Run($"UPDATE clan SET max = {most} WHERE id = {Led(db, player.Account, Leader)} AND max < {most}") == 0)
                throw new Refusal("the clan has that already");
            return new Response();
        }));
    }

    List<Clan> List(Sql sql) => Store.Read(db => db.List(sql, Read));

    static Clan Read(SqliteDataReader row) => new()
    {
        clanId = row.GetString(0),
        clanName = row.GetString(1),
        icon = row.GetInt32(2),
        color = JsonConvert.DeserializeObject<float[]>(row.GetString(3))!,
        clanDescription = row.GetString(4),
        clanLocation = row.GetString(5),
        clanVisibility = row.GetBoolean(6),
        clanHasPrivate = row.GetBoolean(7),
        maxplayerCount = row.GetInt32(8),
        weeklyXp = row.GetInt32(9),
        playerCount = row.GetInt32(11),
    };

    public static Clan? Of(Db db, string id) =>
        db.First($"SELECT * FROM clan_card WHERE id = (SELECT clan FROM member WHERE idnumber = {id})", Read);

    public static List<Clan> Invitations(Db db, string id, long since) =>
        db.List($"SELECT * FROM clan_card WHERE id IN (SELECT clan FROM clan_request WHERE idnumber = {id} AND inviter <> '' AND time > {since})", Read);

    /// <summary>The player's clan, if the rank there is high enough.</summary>
    public static long Led(Db db, string id, int rank) =>
        db.First($"SELECT clan FROM member WHERE idnumber = {id} AND rank >= {rank}", row => (long?)row.GetInt64(0))
            ?? throw new Refusal("the rank is too low");

    public static List<string> Members(Db db, long clan) => db.List($"SELECT idnumber FROM member WHERE clan = {clan}", row => row.GetString(0));

    /// <summary>Without a number it is the player's own clan. A hidden one shows others only its card.</summary>
    static GetClanInfoResponse Describe(Db db, string id, string? clanId)
    {
        var clan = (string.IsNullOrEmpty(clanId) ? Of(db, id) : db.First($"SELECT * FROM clan_card WHERE id = {clanId}", Read))
            ?? throw new Refusal("unknown clan");
        int rank = db.First($"SELECT rank FROM member WHERE idnumber = {id} AND clan = {clan.clanId}", row => (int?)row.GetInt32(0)) ?? -1;
        if (rank >= Member || clan.clanVisibility)
            clan.players = db.List($"SELECT card.*, rank FROM member JOIN card USING (idnumber) WHERE clan = {clan.clanId} ORDER BY rank DESC, xp DESC", Player);
        return new()
        {
            clan = clan,
            myClanRank = rank,
            applicantCount = rank >= CoLeader ? db.Number($"SELECT count(*) FROM clan_request WHERE clan = {clan.clanId} AND inviter = ''") : 0,
        };
    }

    /// <summary>From a row of "card" with the rank behind it.</summary>
    public static PlayerOfClan Player(SqliteDataReader row) =>
        new() { idnumber = row.GetString(0), username = row.GetString(1), icon = row.GetString(2), xp = row.GetInt32(3), rank = row.GetInt32(6) };

    /// <summary>Code 2 in a reply that succeeds means: taken. The game shows it so.</summary>
    Task<CreateClanResponse> Create(SocketSession player, CreateClanRequest request) => Store.Write(db =>
    {
        if (CleanName(request.clanName) is not { } name) throw new Refusal("the name is too long", 1);
        MustMayWrite(db, player);
        if (name == "" || Of(db, player.Account) != null) throw new Refusal("no second clan", 2);
        if (IsTaken(db, name, 0)) return new() { code = 2 };
        db.Run($"INSERT INTO clan (name, likeness) VALUES ({name}, {Words.Likeness(name)})");
        ClanMembers.Join(db, player.Account, db.First($"SELECT last_insert_rowid()", row => row.GetInt64(0)), Leader);
        return new CreateClanResponse { clan = Of(db, player.Account) };
    });

    /// <summary>All others read the texts of a clan, too.</summary>
    void MustMayWrite(Db db, SocketSession player)
    {
        if (Profiles.IsMuted(db, player.Account, server.Seconds)) throw new Refusal("You cannot write while you are banned.");
    }

    /// <summary>None when it is too long.</summary>
    static string? CleanName(string? name) => Words.Clean(name, LongestName + 1) is { Length: <= LongestName } clean ? clean : null;

    /// <summary>By another clan, also when its name only looks like it: the own name may get other capitals.</summary>
    static bool IsTaken(Db db, string name, long own) =>
        db.Any($"SELECT 1 FROM clan WHERE (name = {name} OR likeness = {Words.Likeness(name)}) AND id != {own}");

    async Task<Response> ChangeName(SocketSession player, ChangeClanName request)
    {
        string name = CleanName(request.clanName) ?? throw new Refusal("The name is too long.", 1);
        await Change(player, Pushes.ClanName, new() { clanName = name }, (db, clan) =>
        {
            MustMayWrite(db, player);
            if (name == "" || IsTaken(db, name, clan)) throw new Refusal("The name you specified is already being used.", 2);
            db.Run($"UPDATE clan SET name = {name}, likeness = {Words.Likeness(name)} WHERE id = {clan}");
        });
        return new();
    }

    async Task<Response> ModifyIcon(SocketSession player, ChangeClanProfileIcon request)
    {
        int icon = Math.Clamp(request.clanIcon, 0, MostIcon);
        float[] color = [.. (request.color ?? []).Take(3).Select(part => float.IsFinite(part) ? Math.Clamp(part, 0, 1) : 1)];
        if (color.Length < 3) throw new Refusal("a colour has three parts");
        await Change(player, Pushes.ClanIcon, new() { icon = icon, color = color }, (db, clan) =>
            db.Run($"UPDATE clan SET icon = {icon}, color = {JsonConvert.SerializeObject(color)} WHERE id = {clan}"));
        return new();
    }

    async Task<Response> ChangeProperty(SocketSession player, ChangeClanProperty request)
    {
        string description = Words.Clean(request.clanDescription, LongestText), place = Words.Clean(request.clanLocation, LongestPlace);
        await Change(player, Pushes.ClanProperty, new() { clanDescription = description, clanLocation = place }, (db, clan) =>
        {
            if (!db.Any($"SELECT 1 FROM clan WHERE id = {clan} AND description = {description}")) MustMayWrite(db, player);
            db.Run($"""
                UPDATE clan SET description = {description}, location = {place}, hasprivate = max(hasprivate, {request.clanHasprivate}),
                    visibility = max({request.clanVisibility}, 1 - max(hasprivate, {request.clanHasprivate}))
                WHERE id = {clan}
                """);
        });
        return new();
    }

    /// <summary>Something only the leader may do, and all members hear of.</summary>
    async Task Change<T>(SocketSession player, Push<T> push, T message, Action<Db, long> change)
    {
        foreach (string member in await Store.Write(db =>
        {
            long clan = Led(db, player.Account, Leader);
            change(db, clan);
            return Members(db, clan);
        })) server.Socket.Push(member, push, message);
    }
}
