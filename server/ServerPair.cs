using System.Net;
using Quarv.Wire;

namespace Quarv.Server;

/// <summary>All services of one installation, started and ended together.</summary>
public sealed class ServerPair : IAsyncDisposable
{
    const int Many = 200;

    readonly AccountServer accounts;
    readonly UdpRoomServer rooms;
    int mostPlayers;

    public ServerPair(string folder, string key)
    {
        accounts = new(folder, key);
        rooms = new(new(RoomProtocol.Rules(), accounts.RoomTickets.Read)
        {
            RaceBegan = accounts.BeginRace, RaceLeft = accounts.LeaveRace, Came = accounts.Came, ShutOut = accounts.ShutOut, Went = accounts.Went,
            MayEnter = accounts.MayEnter, AreTogether = accounts.AreTogether, Owned = accounts.RideOwners.Keep, Interrupted = accounts.RideOwners.Interrupted,
        });
        (accounts.Ended, accounts.Barred) = (rooms.Check, rooms.Expel);
    }

    /// <summary>Hears what went wrong.</summary>
    public Action<string> Failed
    {
        set
        {
            accounts.Failed = value;
            rooms.Failed = error => value($"The room service: {error}");
        }
    }

    public Action<string> Log { set => accounts.Log = value; }

    /// <summary>Ports of 0 take any free one. Throws an <see cref="IOException"/> when a port is taken.</summary>
    public async Task<ServerAddresses> Start(IPAddress address, int port = 0, int roomPort = 0)
    {
        if (!rooms.Start(address, roomPort)) throw new IOException($"Port {roomPort} is taken.");
        accounts.RoomTickets.Port = () => rooms.Port;
        await accounts.Start(address, port);
        return new(accounts.Port);
    }

    /// <summary>
    /// Gives back the memory of players who have left: an idle process would keep it. To be called now and then, and not in a game, where it would
    /// halt a frame.
    /// </summary>
    public void Tidy()
    {
        int now = accounts.Players;
        if (mostPlayers < Many || now > mostPlayers / 4)
        {
            mostPlayers = Math.Max(mostPlayers, now);
            return;
        }
        mostPlayers = now;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    public async ValueTask DisposeAsync()
    {
        rooms.Dispose();
        await accounts.DisposeAsync();
    }
}
