using Quarv.Wire;

namespace Quarv.Server;

/// <summary>How players come into a clan, rise in it and leave it.</summary>
sealed class ClanMembers
{
    const int MostRequests = 200, AlreadyInClan = 1, Full = 2;

    /// <summary>How long an invitation counts, and how many a plain member brings in a day.</summary>
    const int SecondsInvited = 14 * 86400, MostGuests = 3;

    /// <summary>
    /// Each lets the player's game look up the clan. Whoever founds one after another, or gives a member one rank after another, would keep it busy, and him
    /// from all else.
    /// </summary>
    readonly Allowances<string> calls = new(1 / 10.0, 5);

    readonly AccountServer server;
    Store Store => server.Store;
    SocketServer Socket => server.Socket;

    public ClanMembers(AccountServer server)
    {
        this.server = server;
        Socket.On(ClanEvents.MyInvites, (player, _) =>
            new GetMyClanInvitesResponse { clans = Store.Read(db => Clans.Invitations(db, player.Account, server.Seconds - SecondsInvited)) });
        Socket.On(ClanEvents.GetApplications, (player, _) => Store.Read(db => new GetClanRequestsResponse
        {
            players = db.List($"""
                SELECT card.*, 0 FROM clan_request JOIN card USING (idnumber) WHERE clan =
                    {Clans.Led(db, player.Account, Clans.CoLeader)} AND inviter = ''
                """, Clans.Player),
        }));
        Socket.On(ClanEvents.Apply, (player, request) => Store.Write(db =>
        {
            if (!db.Any($"SELECT 1 FROM clan WHERE id = {request.clanId}")) throw new Refusal("unknown clan");
            return Ask(db, request.clanId, player.Account, "");
        }));
        Socket.On(ClanEvents.Invite, async (player, request) =>
        {
            var (guest, isNew, reply) = await Store.Write(db =>
            {
                string guest = Profiles.Find(db, request.userId, null), clan = Clans.Led(db, player.Account, Clans.Member).ToString();
                bool isNew = !db.Any($"SELECT 1 FROM clan_request WHERE clan = {clan} AND idnumber = {guest} AND inviter <> ''");
                return (guest, isNew, Ask(db, clan, guest, player.Account));
            });
            // His game answers it with a question: one for each clan.
            if (isNew && calls.Take(guest)) Socket.Push(guest, Pushes.ClanInvitation, null);
            return reply;
        });
        Socket.On(ClanEvents.ReplyInvite, ReplyInvite);
        Socket.On(ClanEvents.ReplyApplication, ReplyApplication);
        Socket.On(ClanEvents.Leave, Leave);
        Socket.On(ClanEvents.Kick, Kick);
        Socket.On(ClanEvents.ChangeRank, ChangeRank);
    }

    /// <summary>Without an inviter the player asks himself. Each has room of his own, so nobody keeps others from asking.</summary>
    Response Ask(Db db, string clan, string id, string inviter)
    {
        if (db.Any($"SELECT 1 FROM member WHERE idnumber = {id}")) throw new Refusal("already in a clan", AlreadyInClan);
        db.Run($"DELETE FROM clan_request WHERE inviter <> '' AND time <= {server.Seconds - SecondsInvited}");
        bool isFull = db.Number($"SELECT count(*) FROM clan_request WHERE clan = {clan} AND inviter = {inviter}") >= MostRequests;
        if (isFull && inviter != "") throw new Refusal("too many requests");
        // Strangers without a ride to their name must not keep players out: of those who ask, the newest of those who have earned least gives way.
        if (db.Run($"INSERT OR IGNORE INTO clan_request (clan, idnumber, inviter, time) VALUES ({clan}, {id}, {inviter}, {server.Seconds})") > 0 && isFull) db.Run($"""
            DELETE FROM clan_request WHERE clan = {clan} AND inviter = '' AND idnumber = (
                SELECT idnumber FROM clan_request WHERE clan = {clan} AND inviter = '' AND idnumber <> {id}
                ORDER BY (SELECT sum(points) FROM weekly WHERE weekly.idnumber = clan_request.idnumber), time DESC, idnumber DESC LIMIT 1)
            """);
        return new();
    }

    public static void Join(Db db, string id, long clan, int rank = Clans.Member)
    {
        if (db.Any($"SELECT 1 FROM member WHERE idnumber = {id}")) throw new Refusal("already in a clan", AlreadyInClan);
        if (db.Any($"SELECT 1 FROM clan_card WHERE id = {clan} AND members >= max")) throw new Refusal("the clan is full", Full);
        db.Run($"INSERT INTO member (idnumber, clan, rank) VALUES ({id}, {clan}, {rank})");
        db.Run($"DELETE FROM clan_request WHERE idnumber = {id}");
    }

    async Task<Response> ReplyInvite(SocketSession player, ReplyClanInviteRequest request)
    {
        Tell(await Store.Write(db =>
        {
            string id = player.Account;
            var (clan, host, guests) = Host(db, request.clanId, id);
            db.Run($"DELETE FROM clan_request WHERE clan = {clan} AND idnumber = {id} AND inviter <> ''");
            if (!request.reply) return [];
            if (host != "" && guests >= MostGuests) throw new Refusal("the clan takes in no more guests today");
            var members = Enter(db, id, clan);
            if (host != "") db.Run($"UPDATE member SET guest_of = {host}, since = {server.Seconds} WHERE idnumber = {id}");
            return members;
        }));
        return new();
    }

    /// <summary>
    /// The clan, the plain member who answers for the guest, and whom else he has brought today; nobody has to when a leader has invited him.
    /// Guests of a guest are his host's, or a few accounts would soon fill a clan.
    /// </summary>
    (long Clan, string Host, int Guests) Host(Db db, string clan, string id) => db.First($"""
        SELECT host.clan, iif(host.rank >= {Clans.CoLeader}, '', coalesce(host.guest_of, inviter)),
            (SELECT count(*) FROM member WHERE guest_of = coalesce(host.guest_of, inviter) AND since > {server.Seconds - 86400}) AS guests
        FROM clan_request JOIN member AS host ON host.idnumber = inviter AND host.clan = clan_request.clan
        WHERE clan_request.clan = {clan} AND clan_request.idnumber = {id} AND time > {server.Seconds - SecondsInvited}
        ORDER BY host.rank >= {Clans.CoLeader} DESC, guests LIMIT 1
        """, row => ((long, string, int)?)(row.GetInt64(0), row.GetString(1), row.GetInt32(2))) ?? throw new Refusal("no such request");

    /// <summary>Code 1 and 2 in a reply that succeeds mean: in another clan, and: no room. The game shows them so.</summary>
    async Task<Response> ReplyApplication(SocketSession player, ReplyClanRequest request)
    {
        string id = request.idnumber;
        long clan = 0;
        try
        {
            Tell(await Store.Write(db =>
            {
                clan = Clans.Led(db, player.Account, Clans.CoLeader);
                if (db.Run($"DELETE FROM clan_request WHERE clan = {clan} AND idnumber = {id} AND inviter = ''") == 0) throw new Refusal("no such request");
                return request.reply ? Enter(db, id, clan) : [];
            }));
        }
        catch (Refusal refusal) when (refusal.Code is AlreadyInClan or Full)
        {
            return new() { code = refusal.Code };
        }
        if (request.reply) Socket.Push(id, Pushes.ClanApplicationReply, new() { clanId = clan.ToString() });
        return new();
    }

    /// <summary>Returns those who were there before.</summary>
    static List<string> Enter(Db db, string id, long clan)
    {
        var members = Clans.Members(db, clan);
        Join(db, id, clan);
        return members;
    }

    void Tell(List<string> members)
    {
        foreach (string member in members) Socket.Push(member, Pushes.NewMemberInClan, null);
    }

    Task<Response> Leave(SocketSession player, Request request) => Remove(player.Account, db =>
    {
        var (clan, rank) = Place(db, player.Account);
        if (rank == Clans.Leader && Clans.Members(db, clan).Count > 1) throw new Refusal("Make another member the leader before you leave.");
        return clan;
    });

    Task<Response> Kick(SocketSession player, KickOutMemberRequest request) => Remove(request.userId, db =>
    {
        var (clan, rank) = Place(db, player.Account);
        return Place(db, request.userId) is var (theirs, theirRank) && theirs == clan && theirRank < rank ? clan
            : throw new Refusal("the rank is too low");
    });

    static (long Clan, int Rank) Place(Db db, string id) =>
        db.First($"SELECT clan, rank FROM member WHERE idnumber = {id}", row => ((long, int)?)(row.GetInt64(0), row.GetInt32(1)))
            ?? throw new Refusal("no member");

    /// <summary>All members hear it, also the one who is gone. A clan without members ends.</summary>
    async Task<Response> Remove(string id, Func<Db, long> find)
    {
        var (clan, members) = await Store.Write(db =>
        {
            long clan = find(db);
            var members = Clans.Members(db, clan);
            db.Run($"DELETE FROM member WHERE idnumber = {id}");
            db.Run($"DELETE FROM clan_request WHERE clan = {clan} AND inviter = {id}");
            if (members.Count == 1) db.Run($"DELETE FROM clan WHERE id = {clan}");
            return (clan, members);
        });
        foreach (string member in members) Socket.Push(member, Pushes.MemberLeftClan, new() { clanId = clan.ToString(), memberId = id });
        return new();
    }

    /// <summary>A clan has one leader: who names another becomes co-leader.</summary>
    async Task<Response> ChangeRank(SocketSession player, ChangeMemberRankRequest request)
    {
        string id = request.userId, leader = player.Account;
        if (request.rank is < Clans.Member or > Clans.Leader || id == leader) throw new Refusal("unknown rank");
        await Store.Write(db =>
        {
            if (db.Run($"UPDATE member SET rank = {request.rank} WHERE idnumber = {id} AND clan = {Clans.Led(db, leader, Clans.Leader)}") == 0)
                throw new Refusal("no member");
            if (!calls.Take(id)) throw new Refusal("the rank has just changed");
            if (request.rank == Clans.Leader) db.Run($"UPDATE member SET rank = {Clans.CoLeader} WHERE idnumber = {leader}");
        });
        Socket.Push(id, Pushes.ClanRank, new() { rank = request.rank });
        if (request.rank == Clans.Leader) Socket.Push(leader, Pushes.ClanRank, new() { rank = Clans.CoLeader });
        return new();
    }
}
