using System.Collections.Concurrent;
using System.Security.Cryptography;
using Quarv.Wire;
using Told = Quarv.GenericRoomResponse.Room;

namespace Quarv.Server;

/// <summary>
/// Players who look for others, in rooms that fill up until a match begins. All of it lives in memory: a game that hears that it is unknown
/// enters again.
/// </summary>
sealed partial class PlayerQueue : IDisposable
{
    const int Silence = 8, Patience = 30, ToAnswer = 60, LongestMessage = 200, Unknown = 1, Pause = 500;

    /// <summary>Seconds in which nobody meets a player who has let his last match wait for him, or left it at once.</summary>
    const int Rest = 60;

    /// <summary>Seconds in which no match is driven to its end, and nobody has waited for the others in vain.</summary>
    const int Shortest = 20;

    /// <summary>Seconds within which those go who have ended a match together, and for which it stays theirs and a team finds itself again.</summary>
    const int Together = 10, Remembered = 900;

    /// <summary>A match that a player was called to.</summary>
    /// <param name="Mate">The friend with whom he came.</param>
    /// <param name="MayGo">The others have let him down, or have gone when he went.</param>
    /// <param name="Left">When he went.</param>
    sealed record Call(int Match, long Time, string? Mate, bool HasCome = false, bool MayGo = false, long? Left = null);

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

    /// <summary>Whoever leaves a room first, or sends somebody away from it, lets the others go. Where all had come and all go, nobody has missed anything.</summary>
    public void Went(string player, string room)
    {
        if (CallTo(room, player) is not { } left) return;
        long now = server.Seconds;
        calls.TryUpdate(player, left with { Left = now }, left);
        var others = calls.Where(call => call.Key != player && call.Value.Match == left.Match).ToList();
        bool haveCome = others.TrueForAll(call => call.Value.HasCome);
        foreach (var (other, call) in others)
            if (!left.MayGo || haveCome && now - call.Left <= Together) calls.TryUpdate(other, call with { MayGo = true }, call);
    }

    Call? CallTo(string room, string player) => calls.GetValueOrDefault(player) is { } call && room == $"{call.Match}" ? call : null;

    /// <summary>Into a match come only those who were called to it: another could open its room first, or drive between them.</summary>
    public bool MayEnter(string player, string room) =>
        CallTo(room, player) is not null || !int.TryParse(room, out int match) || !calls.Values.Any(call => call.Match == match);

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
        return new(card) { HeardAt = server.Seconds, Since = server.Seconds, SatAt = server.Seconds };
    }

    /// <summary>Whether he has missed his last match a moment ago. To look for the next one at once is to leave it, too.</summary>
    bool Rests(Seat seat) => calls.GetValueOrDefault(seat.Id) is { MayGo: false } last && server.Seconds - last.Time < Rest && (!last.HasCome || seat.SatAt - last.Time < Shortest);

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

    bool IsOpen(WaitingRoom room) => !room.IsLocked && !room.Seats.Any(Rests);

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
        var friends = room.Parties.Where(party => party.Count > 1).SelectMany(party => party.Select(seat => (seat.Id, Mate: party.First(other => other != seat).Id))).ToDictionary();
        foreach (var (seat, _) in match) Leave(seat.Id);
        // It names the room where they meet, which nobody else may open before them.
        var told = Tell(RandomNumberGenerator.GetInt32(1, int.MaxValue), room.Key, match);
        told.players[0].isMaster = true;
        foreach (var player in told.players) calls[player.idnumber] = new(told.name, server.Seconds, friends.GetValueOrDefault(player.idnumber));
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

    void Talk(SocketSession player, SendRoomMsgRequest request)
    {
        string id = player.Account, text = Words.Clean(request.message, LongestMessage, isSaid: true);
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
                if (now - call.Time >= Remembered) calls.TryRemove(new(player, call));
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
