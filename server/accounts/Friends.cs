using System.Collections.Concurrent;
using Quarv.Wire;

namespace Quarv.Server;

/// <summary>Friendships, requests for them, and invitations into rooms.</summary>
sealed class Friends
{
    const int MostFriends = 100, MostRequests = 100, MostFound = 30, ShortestPart = 2, LongestText = 64;

    const int SecondsBetween = 10, SecondsToAnswer = 300;

    readonly ConcurrentDictionary<(string From, string To), long> invitations = [];

    /// <summary>Requests that made room for others. Whoever has seen one may still say yes to it.</summary>
    readonly ConcurrentDictionary<(string From, string To), long> replaced = [];
    readonly AccountServer server;
    Store Store => server.Store;
    SocketServer Socket => server.Socket;

    public Friends(AccountServer server)
    {
        this.server = server;
        Socket.On(FriendEvents.Request, Request);
        Socket.On(FriendEvents.Reply, Reply);
        Socket.On(FriendEvents.Remove, Remove);
        Socket.On(FriendEvents.GetFriends, (player, _) => new GetFriendResponse { friendInfos = Store.Read(db => db.List($"""
            SELECT card.* FROM friend JOIN card ON idnumber = b WHERE a = {player.Account}
            """, Profiles.Card)) });
        Socket.On(FriendEvents.GetRequests,
            (player, _) => new GetFriendRequestsResponse { senderInfos = Store.Read(db => Requests(db, player.Account)) });
        Socket.On(FriendEvents.SearchPlayer, Search);
        Socket.On(FriendEvents.WhoIsThis, (_, request) => Store.Read(db => Profiles.Whole(db, request.idnumber)));
        Socket.On(FriendEvents.FreeRoom, (player, request) => Invite(player, request.data, (friend, card) =>
            Socket.Push(friend, Pushes.FreeRoom, new() { data = card }), friendsOnly: true));
        Socket.On(FriendEvents.QuizDuel, (player, request) => Invite(player, request, (friend, card) =>
            Socket.Push(friend, Pushes.QuizDuel, new() { data = card }), friendsOnly: true));
        Socket.On(FriendEvents.FreeRoomReply, (player, request) =>
        {
            var (friend, name) = Store.Read(db => (Profiles.Find(db, request.idnumber, request.sender), Profiles.NameOf(db, player.Account)));
            // Only who asked is told.
            if (invitations.TryRemove((friend, player.Account), out _)) Socket.Push(friend, Pushes.FreeRoomReply, new() { data = new(name, request.reply) });
        });
        Socket.On(FriendEvents.ReplyDuelRoom, (_, _) => { });
        Socket.On(QueueEvents.Invite, (player, request) =>
        {
            var (friend, card) = Store.Read(db => (Profiles.Find(db, request.friendId, null), Profiles.CardOf<FriendReqInfo>(db, player.Account)));
            if (!AreFriends(player.Account, friend) || !MayInvite(player.Account, friend)) return;
            server.Queue.Invited(player.Account, friend);
            Socket.Push(friend, Pushes.ObrInvitation, new() { sender = card, region = "eu" });
        });
    }

    public static List<string> Of(Db db, string id) => db.List($"SELECT b FROM friend WHERE a = {id}", row => row.GetString(0));

    public static List<QVFriendPlayerData> Requests(Db db, string id) => db.List($"""
        SELECT card.* FROM friend_request JOIN card ON idnumber = sender WHERE receiver = {id} ORDER BY time
        """, Profiles.Card);

    public bool AreFriends(string a, string b) => Store.Read(db => db.Any($"SELECT 1 FROM friend WHERE a = {a} AND b = {b}"));

    async Task Request(SocketSession player, FriendReqInfo request)
    {
        string sender = player.Account;
        bool isAnswer = false;
        var (receiver, card) = await Store.Write(db =>
        {
            string receiver = Profiles.Find(db, request.idnumber, request.username);
            if (receiver == sender || db.Any($"SELECT 1 FROM friend WHERE a = {sender} AND b = {receiver}")) throw new Refusal("no need");
            isAnswer = db.Any($"SELECT 1 FROM friend_request WHERE receiver = {sender} AND sender = {receiver}");
            if (isAnswer) return (receiver, Profiles.CardOf<FriendReqInfo>(db, receiver));
            bool isNew = db.Run($"INSERT OR IGNORE INTO friend_request (receiver, sender, time) VALUES ({receiver}, {sender}, {server.Seconds})") > 0;
            // Strangers who ask must neither keep a friend out nor drive out one who waits: a new request takes the place of the newest one.
            if (isNew)
                foreach (string other in db.List($"""
                    DELETE FROM friend_request WHERE receiver = {receiver} AND sender <> {sender} AND sender NOT IN
                    (SELECT sender FROM friend_request WHERE receiver = {receiver} AND sender <> {sender} ORDER BY time, sender LIMIT {MostRequests - 1})
                    RETURNING sender
                    """, row => row.GetString(0)))
                    replaced[(other, receiver)] = server.Seconds;
            return (isNew ? receiver : "", Profiles.CardOf<FriendReqInfo>(db, sender));
        });
        if (isAnswer)
        {
            // Two who ask each other both want it. Who asks last hears it, too: his game takes this for a question.
            if (await Answer(sender, receiver, true)) Socket.Push(sender, Pushes.FriendReply, new() { username = card.username, idnumber = receiver, reply = true });
        }
        else if (receiver != "") Socket.Push(receiver, Pushes.FriendRequest, new() { data = card });
    }

    /// <summary>Only a request that was made can be answered.</summary>
    async Task Reply(SocketSession player, ReplyFriendRequest request) =>
        await Answer(player.Account, Store.Read(db => Profiles.Find(db, request.senderer, request.username)), request.reply);

    /// <summary>Whether they are friends now.</summary>
    async Task<bool> Answer(string id, string sender, bool yes)
    {
        var (name, sendersName, full) = await Store.Write(db =>
        {
            Forget(replaced);
            bool wasReplaced = replaced.TryRemove((sender, id), out _);
            if (db.Run($"DELETE FROM friend_request WHERE receiver = {id} AND sender = {sender}") == 0 && !wasReplaced) throw new Refusal("no such request");
            string full = !yes ? "" : IsFull(db, id) ? id : IsFull(db, sender) ? sender : "";
            if (yes && full == "")
            {
                db.Run($"INSERT OR IGNORE INTO friend (a, b) VALUES ({id}, {sender}), ({sender}, {id})");
                // Friends have nothing left to ask, whoever asked first.
                db.Run($"DELETE FROM friend_request WHERE receiver = {sender} AND sender = {id}");
                replaced.TryRemove((id, sender), out _);
            }
            return (Profiles.NameOf(db, id), Profiles.NameOf(db, sender), full);
        });
        Socket.Push(sender, Pushes.FriendReply, new() { username = name, idnumber = id, reply = yes && full == "", friend_list_full_id = full });
        // Who said yes would wait for a friend who never comes.
        if (full != "") Socket.Push(id, Pushes.FriendReply, new() { username = sendersName, idnumber = sender, friend_list_full_id = full });
        return yes && full == "";
    }

    static bool IsFull(Db db, string id) => db.Number($"SELECT count(*) FROM friend WHERE a = {id}") >= MostFriends;

    /// <summary>Both sides hear it: each takes the other off its list.</summary>
    async Task Remove(SocketSession player, RemoveFriendRequest request)
    {
        string id = player.Account;
        var (friend, friendsName, name) = await Store.Write(db =>
        {
            string friend = Profiles.Find(db, request.idnumber, request.username);
            if (db.Run($"DELETE FROM friend WHERE (a = {id} AND b = {friend}) OR (a = {friend} AND b = {id})") == 0) throw new Refusal("no friend");
            return (friend, Profiles.NameOf(db, friend), Profiles.NameOf(db, id));
        });
        Socket.Push(friend, Pushes.FriendRemoved, new() { username = name, Idnumber = id });
        Socket.Push(id, Pushes.FriendRemoved, new() { username = friendsName, Idnumber = friend });
    }

    SearchPlayerResponse Search(SocketSession player, SearchPlayerRequest request)
    {
        string text = Words.Clean(request.name, LongestText).TrimStart('#');
        if (text == "") return new();
        // Names of one letter are common in some languages, but a letter is a part of most.
        string pattern = text.Length < ShortestPart ? "" : Words.Like(text);
        return new() { searchDt = Store.Read(db => db.List($"""
            SELECT * FROM card
            WHERE (username LIKE {pattern} ESCAPE '\' OR username = {text} OR idnumber = {text}) AND idnumber <> {player.Account}
            ORDER BY length(username), username LIMIT {MostFound}
            """, Profiles.Card)) };
    }

    void Invite(SocketSession player, GameRequestInfo? request, Action<string, GameRequestInfo> push, bool friendsOnly = false)
    {
        if (request == null) throw new Refusal("missing_information");
        var (friend, card) = Store.Read(db =>
            (Profiles.Find(db, request.idnumber, request.username), Profiles.CardOf<GameRequestInfo>(db, player.Account)));
        (card.room, card.region) = (Words.Clean(request.room, LongestText), Words.Clean(request.region, LongestText));
        if (friendsOnly && !AreFriends(player.Account, friend)) throw new Refusal("no friend");
        if (MayInvite(player.Account, friend)) push(friend, card);
    }

    void Forget(ConcurrentDictionary<(string, string), long> asked)
    {
        foreach (var (pair, time) in asked)
            if (server.Seconds - time > SecondsToAnswer) asked.TryRemove(pair, out _);
    }

    /// <summary>One invitation at a time for each pair. Whoever sends more has said the same before.</summary>
    bool MayInvite(string from, string to)
    {
        long now = server.Seconds;
        Forget(invitations);
        if (invitations.TryGetValue((from, to), out long last) && now - last < SecondsBetween) return false;
        invitations[(from, to)] = now;
        return true;
    }
}
