using System.Collections.Concurrent;
using System.Security.Cryptography;
using Quarv.Wire;
using Told = Quarv.GenericRoomResponse.Room;

namespace Quarv.Server;

/// <summary>
/// Players who look for others, in rooms that fill up until a match begins. All of it lives in memory: a game that hears that it is unknown
/// enters again.
/// </summary>
sealed class PlayerQueue : IDisposable
{
    const int Silence = 8, Patience = 30, ToAnswer = 60, LongestMessage = 200, Unknown = 1, Pause = 500;

    /// <summary>Seconds in which nobody meets a player who has let his last match wait for him, or left it at once.</summary>
    const int Rest = 60;

    /// <summary>Seconds in which no match is driven to its end, and nobody has waited for the others in vain.</summary>
    const int Shortest = 20;

    /// <summary>A match that a player was called to.</summary>
    /// <param name="MayGo">The others have let him down.</param>
    sealed record Call(int Match, long Time, bool HasCome = false, bool MayGo = false);

    readonly AccountServer server;
    readonly object door = new();
    readonly Dictionary<string, Seat> seats = [];
    readonly Dictionary<(string Type, string Region, string Version), List<WaitingRoom>> rooms = [];
    readonly ConcurrentDictionary<(string From, string To), long> invitations = [];
    readonly ConcurrentDictionary<string, Allowance> talking = [];
    readonly ConcurrentDictionary<string, Call> calls = [];
    readonly Timer sweep;

    int lastNumber;
    volatile bool ended;

    public PlayerQueue(AccountServer server)
    {
        this.server = server;
        var socket = server.Socket;
        socket.On(QueueEvents.FindRoom, Find);
        socket.On(QueueEvents.Heartbeat, (player, _) =>
        {
            lock (door)
            {
                if (!seats.TryGetValue(player.Account, out var seat)) throw new Refusal("not in the queue", Unknown);
                seat.HeardAt = server.Seconds;
                return Answer(seat.Room);
            }
        });
        socket.On(QueueEvents.LeaveRoom, (player, _) =>
        {
            lock (door) Leave(player.Account);
            return new GenericRoomResponse();
        });
        socket.On(QueueEvents.ReplyInvite, Reply);
        socket.On(QueueEvents.JoinFriendsRoom, Follow);
        socket.On(QueueEvents.UnlockRoom, Unlock);
        socket.On(QueueEvents.SendMessage, Talk);
        sweep = new(_ => SweepOn(), null, Pause, Timeout.Infinite);
    }

    /// <summary>A friend was asked into a team, and may answer for a while.</summary>
    public void Invited(string from, string to) => invitations[(from, to)] = server.Seconds;

    /// <summary>The room service has seen a player come to a room.</summary>
    public void Came(string player, string room)
    {
        if (CallTo(room, player) is { } call) calls.TryUpdate(player, call with { HasCome = true }, call);
    }

    /// <summary>He has found a room shut, and has never been in it.</summary>
    public void ShutOut(string player, string room)
    {
        if (CallTo(room, player) is { HasCome: false } call) calls.TryUpdate(player, call with { MayGo = true }, call);
    }

    /// <summary>Whoever leaves a room first, or sends somebody away from it, lets the others go.</summary>
    public void Went(string player, string room)
    {
        if (CallTo(room, player) is not { MayGo: false } left) return;
        foreach (var (other, call) in calls)
            if (other != player && call.Match == left.Match) calls.TryUpdate(other, call with { MayGo = true }, call);
    }

    Call? CallTo(string room, string player) => calls.GetValueOrDefault(player) is { } call && room == $"{call.Match}" ? call : null;

    /// <summary>On the way to one match.</summary>
    public bool AreMatched(string a, string b) =>
        calls.TryGetValue(a, out var one) && calls.TryGetValue(b, out var other) && one.Match == other.Match && server.Seconds - one.Time < Rest;

    Seat Sit(SocketSession player)
    {
        var card = server.Store.Read(db =>
        {
            Saves.RefuseBanned(db, player.Account);
            return Profiles.CardOf<QVFriendPlayerData>(db, player.Account);
        });
        return new(card) { HeardAt = server.Seconds, Since = server.Seconds, RestsUntil = calls.GetValueOrDefault(player.Account) is { } last && HasMissed(last) ? last.Time + Rest : 0 };
    }

    /// <summary>To look for the next one at once is to leave it, too.</summary>
    bool HasMissed(Call match) => !match.MayGo && (!match.HasCome || server.Seconds - match.Time < Shortest);

    GenericRoomResponse Find(SocketSession player, GenericRoomRequest request)
    {
        if (WaitingRoom.SizeOf(request.roomType) == 0) throw new Refusal("unknown mode");
        var seat = Sit(player);
        seat.NeedsTwo = request.willStartSingle;
        lock (door)
        {
            Leave(player.Account);
            var room = Open(KeyOf(request));
            room.Parties.Add([seat]);
            Enter(seat, room);
            return Gathered(player, room);
        }
    }

    static (string, string, string) KeyOf(GenericRoomRequest request) =>
        (request.roomType, Words.Clean(request.region, 32), Words.Clean(request.roomnetVersion, 32));

    WaitingRoom Open((string, string, string) key)
    {
        var room = new WaitingRoom(++lastNumber, key);
        if (!rooms.TryGetValue(key, out var open)) rooms[key] = open = [];
        open.Add(room);
        return room;
    }

    void Enter(Seat seat, WaitingRoom room) => (seats[seat.Id], seat.Room) = (seat, room);

    void Close(WaitingRoom room)
    {
        if (!rooms.TryGetValue(room.Key, out var open)) return;
        open.Remove(room);
        if (open.Count == 0) rooms.Remove(room.Key);
    }

    void Leave(string id)
    {
        if (!seats.Remove(id, out var seat)) return;
        seat.Room.Remove(seat);
        if (seat.Room.Parties.Count == 0) Close(seat.Room);
    }

    /// <summary>The room in which he is then, or the match that has begun with him.</summary>
    GenericRoomResponse Gathered(SocketSession player, WaitingRoom room)
    {
        var match = Gather(room);
        return seats.TryGetValue(player.Account, out var seat) ? Answer(seat.Room) : new() { room = match };
    }

    /// <summary>Whoever can wait in an older room does; a match that begins then is told.</summary>
    Told? Gather(WaitingRoom room)
    {
        if (!IsOpen(room) || !rooms.TryGetValue(room.Key, out var open)) return null;
        if (open.Find(other => other != room && IsOpen(other) && other.Count + room.Count <= room.Size) is { } host)
        {
            var (first, second) = host.Number < room.Number ? (host, room) : (room, host);
            foreach (var party in second.Parties)
            {
                first.Parties.Add(party);
                foreach (var seat in party) seat.Room = first;
            }
            second.Parties.Clear();
            Close(second);
            room = first;
        }
        return Begin(room);
    }

    bool IsOpen(WaitingRoom room) => !room.IsLocked && room.Seats.All(seat => seat.RestsUntil <= server.Seconds);

    /// <summary>A match for all who are there, or for as many as can play with each other after a while.</summary>
    Told? Begin(WaitingRoom room)
    {
        if (room.Match(server.Seconds - Patience) is not { } match) return null;
        // Those whose connection is gone would be waited for in vain.
        var gone = match.Select(player => player.Seat).Where(seat => server.Socket.Of(seat.Id).Count == 0).ToList();
        if (gone.Count > 0)
        {
            foreach (var seat in gone) Leave(seat.Id);
            return null;
        }
        foreach (var (seat, _) in match) Leave(seat.Id);
        // It names the room where they meet, which nobody else may open before them.
        var told = Tell(RandomNumberGenerator.GetInt32(1, int.MaxValue), room.Key, match);
        told.players[0].isMaster = true;
        foreach (var player in told.players) calls[player.idnumber] = new(told.name, server.Seconds);
        foreach (var player in told.players) server.Socket.Push(player.idnumber, Pushes.InitiateGame, new() { Status = Response.Done, room = told });
        return told;
    }

    static Told Tell(int number, (string Type, string Region, string Version) key, IEnumerable<(Seat Seat, int Team)> players) => new()
    {
        name = number, type = key.Type, region = key.Region,
        players = [.. players.Select(player => new Told.PlayerInfoInRoom
        {
            idnumber = player.Seat.Id, username = player.Seat.Name, roomnetId = player.Seat.Name, icon = player.Seat.Icon, team = player.Team,
        })],
    };

    /// <summary>Nobody leads a room that is still closed: its two see by that whether they look for rivals.</summary>
    static GenericRoomResponse Answer(WaitingRoom room)
    {
        var told = Tell(room.Number, room.Key, room.InTeams());
        told.players[0].isMaster = !room.IsLocked;
        return new() { room = told };
    }

    /// <summary>Only who was asked can answer. Yes opens a room for the two, which is closed to others until one of them looks for rivals.</summary>
    GenericRoomResponse Reply(SocketSession player, ReplyOnlineBattleRoyaleInviteRequest request)
    {
        if (!invitations.TryRemove((request.friendId, player.Account), out long asked) || server.Seconds - asked > ToAnswer) throw new Refusal("no such invitation");
        var seat = Sit(player);
        GenericRoomResponse reply = new();
        if (request.reply)
            lock (door)
            {
                Leave(player.Account);
                var room = Open((WaitingRoom.Teams, KeyOf(request).Item2, KeyOf(request).Item3));
                room.Parties.Add([seat]);
                room.Expected = request.friendId;
                Enter(seat, room);
                reply = Answer(room);
            }
        server.Socket.Push(request.friendId, Pushes.ObrInvitationReply, new()
        {
            Status = Response.Done, reply = request.reply, friendUsername = seat.Name, friendId = seat.Id, reason = request.reason == "notInMenu" ? request.reason : "", room = reply.room,
        });
        return reply;
    }

    /// <summary>Who asked comes into the room of who said yes.</summary>
    GenericRoomResponse Follow(SocketSession player, GenericRoomRequest request)
    {
        var seat = Sit(player);
        lock (door)
        {
            var room = rooms.Values.SelectMany(open => open).FirstOrDefault(room => room.Number == request.roomName && room.Expected == player.Account)
                ?? throw new Refusal("no such room");
            Leave(player.Account);
            room.Expected = "-";
            room.Parties[0].Add(seat);
            Enter(seat, room);
            return Answer(room);
        }
    }

    GenericRoomResponse Unlock(SocketSession player, GenericRoomRequest request)
    {
        lock (door)
        {
            if (!seats.TryGetValue(player.Account, out var seat)) throw new Refusal("not in the queue", Unknown);
            if (!seat.Room.IsLocked) return Answer(seat.Room);
            seat.Room.Expected = null;
            foreach (var mate in seat.Room.Seats) mate.Since = server.Seconds;
            return Gathered(player, seat.Room);
        }
    }

    void Talk(SocketSession player, SendRoomMsgRequest request)
    {
        string id = player.Account, text = Words.Clean(request.message, LongestMessage);
        if (text == "" || !Words.IsKey(request.messageId, 32) || !talking.GetOrAdd(id, _ => new(1, 3)).Take()) return;
        if (server.Store.Read(db => Profiles.IsMuted(db, id, server.Seconds))) return;
        lock (door)
        {
            if (!seats.TryGetValue(id, out var speaker)) return;
            foreach (var seat in speaker.Room.Seats)
                server.Socket.Push(seat.Id, Pushes.RoomMessage, new() { senderId = id, senderUsername = speaker.Name, message = text, messageId = request.messageId });
        }
    }

    /// <summary>The next one begins after the last. An error that left the timer would end the game.</summary>
    void SweepOn()
    {
        try
        {
            long now = server.Seconds;
            foreach (var (pair, asked) in invitations)
                if (now - asked > ToAnswer) invitations.TryRemove(pair, out _);
            foreach (var (player, call) in calls)
                if (now - call.Time >= Rest) calls.TryRemove(new(player, call));
            lock (door)
            {
                foreach (var silent in seats.Values.Where(seat => now - seat.HeardAt > Silence).ToList()) Leave(silent.Id);
                foreach (var room in rooms.Values.SelectMany(open => open).Where(room => !room.IsLocked).ToList())
                    if (room.Parties.Count > 0) Gather(room);
            }
        }
        catch (Exception error) { server.Socket.Failed($"queue: {error.GetType().Name}\n{error.StackTrace}"); }
        finally
        {
            if (!ended) sweep.Change(Pause, Timeout.Infinite);
        }
    }

    public void Dispose()
    {
        ended = true;
        using var swept = new ManualResetEvent(false);
        if (sweep.Dispose(swept)) swept.WaitOne();
    }
}
