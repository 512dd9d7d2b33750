using Quarv.Wire;

namespace Quarv.Server;

/// <summary>How players come into a clan, rise in it and leave it.</summary>
sealed class ClanMembers
{
    const int MostRequests = 200, AlreadyInClan = 1, Full = 2;

    readonly AccountServer server;
    Store Store => server.Store;
    SocketServer Socket => server.Socket;

    public ClanMembers(AccountServer server)
    {
        this.server = server;
        Socket.On(ClanEvents.MyInvites, (player, _) =>
            new GetMyClanInvitesResponse { clans = Store.Read(db => Clans.Invitations(db, player.Account)) });
        Socket.On(ClanEvents.GetApplications, (player, _) => Store.Read(db => new GetClanRequestsResponse
        {
            players = db.List($"""
                SELECT card.*, 0 FROM clan_request JOIN card USING (idnumber) WHERE clan =
                    {Clans.Led(db, player.Account, Clans.CoLeader)} AND NOT is_invite
                """, Clans.Player),
        }));
        Socket.On(ClanEvents.Apply, (player, request) => Store.Write(db =>
        {
            if (!db.Any($"SELECT 1 FROM clan WHERE id = {request.clanId}")) throw new Refusal("unknown clan");
            return Ask(db, request.clanId, player.Account, isInvite: false);
        }));
        Socket.On(ClanEvents.Invite, (player, request) => Store.Write(db =>
            Ask(db, Clans.Led(db, player.Account, Clans.Member).ToString(), Profiles.Find(db, request.userId, null), isInvite: true)));
        Socket.On(ClanEvents.ReplyInvite, ReplyInvite);
        Socket.On(ClanEvents.ReplyApplication, ReplyApplication);
        Socket.On(ClanEvents.Leave, Leave);
        Socket.On(ClanEvents.Kick, Kick);
        Socket.On(ClanEvents.ChangeRank, ChangeRank);
    }

    static Response Ask(Db db, string clan, string id, bool isInvite)
    {
        if (db.Any($"SELECT 1 FROM member WHERE idnumber = {id}")) throw new Refusal("already in a clan", AlreadyInClan);
        if (db.Number($"SELECT count(*) FROM clan_request WHERE clan = {clan}") >= MostRequests) throw new Refusal("too many requests");
        db.Run($"INSERT OR IGNORE INTO clan_request (clan, idnumber, is_invite) VALUES ({clan}, {id}, {isInvite})");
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
            long clan = TakeRequest(db, request.clanId, player.Account, isInvite: true);
            return request.reply ? Enter(db, player.Account, clan) : [];
        }));
        return new();
    }

    /// <summary>Code 1 and 2 in a reply that succeeds mean: in another clan, and: no room. The game shows them so.</summary>
    async Task<Response> ReplyApplication(SocketSession player, ReplyClanRequest request)
    {
        string id = request.idnumber;
        long clan = 0;
        try
        {
            Tell(await Store.Write(db =>
            {
                clan = TakeRequest(db, Clans.Led(db, player.Account, Clans.CoLeader).ToString(), id, isInvite: false);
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

    static long TakeRequest(Db db, string clan, string id, bool isInvite) =>
        db.First($"DELETE FROM clan_request WHERE clan = {clan} AND idnumber = {id} AND is_invite = {isInvite} RETURNING clan",
            row => (long?)row.GetInt64(0))
        ?? throw new Refusal("no such request");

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
            if (request.rank == Clans.Leader) db.Run($"UPDATE member SET rank = {Clans.CoLeader} WHERE idnumber = {leader}");
        });
        Socket.Push(id, Pushes.ClanRank, new() { rank = request.rank });
        if (request.rank == Clans.Leader) Socket.Push(leader, Pushes.ClanRank, new() { rank = Clans.CoLeader });
        return new();
    }
}
