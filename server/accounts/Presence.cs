using System.Collections.Concurrent;
using Quarv.Wire;

namespace Quarv.Server;

/// <summary>Who is online, and where. Games say it every few seconds; friends hear of changes.</summary>
sealed class Presence : IDisposable
{
    const int ShortestTime = 5, LongestTime = 60, LongestText = 64, LastChance = 5, Pause = 1000;

    sealed record Entry(PlayerStatus Status, DateTime Until, bool Asked = false);

    readonly AccountServer server;
    readonly ConcurrentDictionary<string, Entry> online = [];
    readonly ConcurrentDictionary<string, bool> waiting = [];
    readonly Timer sweep;
    volatile bool ended;

    public Presence(AccountServer server)
    {
        this.server = server;
        server.Socket.On(AccountEvents.RedisExpire, Keep);
        server.Socket.On(FriendEvents.Online, Pushes.OnlineFriends, player => OnlineFriends(player.Account));
        server.Socket.On(FriendEvents.Refresh, (player, _) => player.Push(Pushes.OnlineFriends, OnlineFriends(player.Account)));
        server.Socket.On(SessionEvents.HealthPong, (player, _) => Extend(player.Account));
        sweep = new(_ => SweepOn(), null, Timeout.Infinite, Timeout.Infinite);
        sweep.Change(Pause, Timeout.Infinite);
    }

    GetServerTimeResponse Keep(SocketSession player, RedisExpireRequest request)
    {
        string id = player.Account;
        var (name, hasSave) = server.Store.Read(db =>
            db.First($"SELECT username, EXISTS (SELECT 1 FROM save WHERE idnumber = {id}) FROM account WHERE idnumber = {id}",
                row => (row.GetString(0), row.GetBoolean(1))));
        var status = Clean(request.playerStatus ?? new(), name);
        var until = server.Now.AddSeconds(Math.Clamp(request.time, ShortestTime, LongestTime));
        bool changed = !online.TryGetValue(id, out var before) || before.Status != status;
        online[id] = new(status, until);
        if (changed) TellFriends(id);
        return new() { time = server.Now, code = hasSave ? 0 : 1 };
    }

    static PlayerStatus Clean(PlayerStatus said, string name) => new()
    {
        state = said.state is { } state && Enum.IsDefined(state) ? state : null,
        levelName = Words.Clean(said.levelName, LongestText),
        username = name,
        roomInfo = said.roomInfo is { } room
            ? new()
            {
                roomName = Words.Clean(room.roomName, LongestText),
                title = Words.Clean(room.title, LongestText),
                region = Words.Clean(room.region, LongestText),
                gameVersion = Words.Clean(room.gameVersion, LongestText),
                map = Enum.IsDefined(room.map) ? room.map : default,
                numberOfPeople = Math.Clamp(room.numberOfPeople, 0, 100),
                numberOfMaxPeople = Math.Clamp(room.numberOfMaxPeople, 0, 100),
            }
            : null,
    };

    OnlineFriendsSocketResponse OnlineFriends(string id)
    {
        var friends = server.Store.Read(db => Friends.Of(db, id));
        Dictionary<string, PlayerStatus> found = [];
        foreach (string friend in friends)
            if (online.TryGetValue(friend, out var entry)) found[friend] = entry.Status;
        return new() { onlineFriends = found };
    }

    /// <summary>With the next sweep: whoever has many friends that come at once hears it once.</summary>
    void TellFriends(string id)
    {
        foreach (string friend in server.Store.Read(db => Friends.Of(db, id)))
            if (server.Socket.Of(friend).Count > 0)
                waiting[friend] = true;
    }

    /// <summary>The next one begins after the last. An error that left the timer would end the game.</summary>
    void SweepOn()
    {
        try
        {
            Sweep();
            foreach (string friend in waiting.Keys)
                if (waiting.TryRemove(friend, out _))
                    server.Socket.Push(friend, Pushes.OnlineFriends, OnlineFriends(friend));
        }
        catch (Exception error) { server.Socket.Failed($"presence: {error.GetType().Name}\n{error.StackTrace}"); }
        finally
        {
            if (!ended) sweep.Change(Pause, Timeout.Infinite);
        }
    }

    /// <summary>A game that loads a scene may be late, so one that is still connected is asked before it counts as gone.</summary>
    void Sweep()
    {
        foreach (var (id, entry) in online)
        {
            if (entry.Until > server.Now) continue;
            if (!entry.Asked && server.Socket.Of(id).Count > 0)
            {
                online.TryUpdate(id, entry with { Until = server.Now.AddSeconds(LastChance), Asked = true }, entry);
                server.Socket.Push(id, Pushes.HealthPing, null);
            }
            else if (online.TryRemove(new(id, entry))) TellFriends(id);
        }
    }

    void Extend(string id)
    {
        if (online.TryGetValue(id, out var entry) && entry.Asked)
            online.TryUpdate(id, new(entry.Status, server.Now.AddSeconds(LongestTime)), entry);
    }

    public void Dispose()
    {
        ended = true;
        using var swept = new ManualResetEvent(false);
        if (sweep.Dispose(swept)) swept.WaitOne();
    }
}
