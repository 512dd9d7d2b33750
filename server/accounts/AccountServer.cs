using System.Net;

namespace Quarv.Server;

/// <summary>The game server: accounts with their saves, friends, clans and boards. Each feature registers the events that it answers.</summary>
public sealed class AccountServer : IAsyncDisposable
{
    readonly Presence presence;
    readonly Matches matches;
    readonly Friends friends;

    public AccountServer(string folder, string key, SocketLimits? limits = null, TimeProvider? clock = null)
    {
        Clock = clock ?? TimeProvider.System;
        Store = new(folder);
        Infos = new(this);
        Weeks = new(this);
        Socket = new(key, limits);
        _ = new Accounts(this);
        _ = new Saves(this);
        presence = new(this);
        friends = new(this);
        _ = new Invites(this);
        _ = new Clans(this);
        _ = new ClanMembers(this);
        _ = new ClanChat(this);
        _ = new Boards(this);
        Queue = new(this);
        Pass = new(this, new Rewards(this, key));
        matches = new(this);
        RoomTickets = new(this);
        RideOwners = new(Store);
        _ = new PromotionCodes(this);
    }

    internal TimeProvider Clock { get; }
    internal Store Store { get; }
    internal Infos Infos { get; }
    internal Weeks Weeks { get; }
    internal SocketServer Socket { get; }
    internal PlayerQueue Queue { get; }
    internal SeasonPass Pass { get; }

    public RoomTickets RoomTickets { get; }
    public RideOwners RideOwners { get; }

    /// <summary>Hears whose last game has closed its connection, or was killed.</summary>
    public Action<string> Ended
    {
        set => Socket.Left = session =>
        {
            if (!session.WasSilent && Socket.Of(session.Account).Count == 0) value(session.Account);
        };
    }

    /// <summary>Hears of a banned player who goes on playing.</summary>
    public Action<string> Barred { set => Socket.Barred = value; }

    /// <summary>A ranked race of two begins in a room.</summary>
    public void BeginRace(string a, string b) => matches.Begin(a, b);

    /// <summary>The first one leaves the room of such a race.</summary>
    public void LeaveRace(string player, string rival) => matches.Leave(player, rival);

    public bool MayEnter(string player, string room) => Queue.MayEnter(player, room);

    /// <summary>The room service has seen a player come to a room.</summary>
    public void Came(string player, string room) => Queue.Came(player, room);
    public void ShutOut(string player, string room) => Queue.ShutOut(player, room);
    public void Went(string player, string room) => Queue.Went(player, room);

    /// <summary>Friends, or players of one match: they may keep places for each other.</summary>
    public bool AreTogether(string a, string b) => Queue.AreMatched(a, b) || friends.AreFriends(a, b);

    public int Players => Socket.Accounts.Count();
    public int Port => Socket.Port;

    /// <summary>Hears what went wrong; never what players sent.</summary>
    public Action<string> Failed { set => Socket.Failed = value; }

    /// <summary>Hears of what is worth counting: events and amounts, nothing that a player wrote.</summary>
    public Action<string> Log { get; set; } = _ => { };

    internal DateTime Now => Clock.GetUtcNow().UtcDateTime;
    internal long Seconds => Clock.GetUtcNow().ToUnixTimeSeconds();
    internal long Day => Seconds / 86400;

    internal long SecondsToMidnight => (Day + 1) * 86400 - Seconds;

    /// <summary>Weeks begin on Monday; the first day of 1970 was a Thursday.</summary>
    internal long Week => (Day + 3) / 7;

    public async Task Start(IPAddress address, int port)
    {
        await Weeks.EndPast();
        await Socket.Start(address, port);
    }

    public async ValueTask DisposeAsync()
    {
        presence.Dispose();
        Queue.Dispose();
        await Socket.DisposeAsync();
        await Store.DisposeAsync();
    }
}
