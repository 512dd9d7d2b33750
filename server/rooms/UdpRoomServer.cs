using System.Net;
using LiteNetLib;
using Quarv.Wire;

namespace Quarv.Server;

/// <summary>
/// Offers a room service over UDP. Messages are passed on by the threads of the sockets, never by a frame; with thousands of players
/// one thread could not send it all, so they are spread over several sockets.
/// </summary>
public sealed class UdpRoomServer : IDisposable
{
    internal const int PlayersEach = 500;
    const int Certain = 4000, Silent = 3000;
    const int Sockets = 4, PiecesOfMessage = 700, PacketsAtOnce = 8000;

    // Else every odd packet of a stranger would write a line.
    static UdpRoomServer() => NetDebug.Logger = new Silence();

    readonly RoomService service;
    readonly EventBasedNetListener events = new();
    readonly List<RoomSocket> managers = [];
    readonly ManualResetEvent ended = new(false);
    IPAddress address = IPAddress.Loopback;
    int firstPort;

    public UdpRoomServer(RoomService service)
    {
        this.service = service;
        events.ConnectionRequestEvent += request => Guard(() => Accept(request));
        events.NetworkReceiveEvent += (peer, reader, _, _) =>
        {
            if (peer.Tag is not Member member) return;
            try { service.Receive(member, reader.GetRemainingBytesSpan()); }
            catch (Exception error)
            {
                Failed(error);
                peer.Disconnect();
            }
        };
        events.PeerDisconnectedEvent += (peer, _) =>
        {
            if (peer.Tag is Member member) Guard(() => service.Lose(member));
        };
        // A timer would wake threads of the pool, which then look for more work for longer than this takes.
        new Thread(() =>
        {
            while (!ended.WaitOne(250))
            {
                Guard(service.Tick);
                Guard(ReadOn);
            }
        }) { IsBackground = true, Name = "Rooms" }.Start();
    }

    public Action<Exception> Failed { get; set; } = Console.Error.WriteLine;

    /// <summary>
    /// For the next player who asks where to go. Few players share a socket, since messages that leave together cost less. A socket costs something
    /// even if nobody uses it, so the next one opens when the others are full.
    /// </summary>
    public int Port
    {
        get
        {
            lock (managers)
            {
                if (managers.Find(manager => manager.ConnectedPeersCount < PlayersEach) is { } free) return free.LocalPort;
                return managers.Count < Sockets && Open() ? managers[^1].LocalPort : managers.MinBy(manager => manager.ConnectedPeersCount)!.LocalPort;
            }
        }
    }

    /// <summary>Takes this port, later those after it, or any free ones for 0. False when it is taken.</summary>
    public bool Start(IPAddress address, int port)
    {
        (this.address, firstPort) = (address, port);
        return Open();
    }

    bool Open()
    {
        var manager = NewSocket(events);
        if (!manager.Start(address, IPAddress.IPv6None, firstPort == 0 ? 0 : firstPort + managers.Count)) return false;
        managers.Add(manager);
        return true;
    }

    /// <summary>
    /// This player's game seems to have ended. If it is silent here, too, the others need not wait for it as for one that only stands still.
    /// </summary>
    public async void Check(string number)
    {
        await Task.Delay(Certain);
        Guard(() =>
        {
            List<NetPeer> connected = [];
            lock (managers)
                foreach (var manager in managers)
                {
                    List<NetPeer> some = [];
                    manager.GetConnectedPeers(some);
                    connected.AddRange(some);
                }
            foreach (var peer in connected)
                if (peer.Tag is Member member && member.Number == number && peer.TimeSinceLastPacket > Silent) peer.Disconnect();
        });
    }

    /// <summary>The game server has refused this player, who is banned.</summary>
    public void Expel(string number) => Guard(() => service.Expel(number));

    void ReadOn()
    {
        lock (managers) managers.ForEach(manager => manager.ReadOn());
    }

    internal static RoomSocket NewSocket(EventBasedNetListener events) => new(events)
    {
        AutoRecycle = true, UnsyncedEvents = true, UpdateTime = 5, IPv6Enabled = false, MaxFragmentsCount = PiecesOfMessage,
        PacketPoolSize = PacketsAtOnce, UseNativeSockets = true, DisconnectTimeout = RoomEnd.LongestSilence,
    };

    // These are the library's threads: an error that left them would end the game.
    void Guard(Action work)
    {
        try { work(); }
        catch (Exception error) { Failed(error); }
    }

    void Accept(ConnectionRequest request)
    {
        var link = new PeerLink();
        if (service.Enter(link, request.Data.GetRemainingBytesSpan()) is not { } member)
        {
            // Once: the address may be forged, and would get each repetition.
            request.RejectForce(service.IsFull ? "full"u8 : "refused"u8);
            return;
        }
        // The peer exists only once it is accepted, and is told apart by its tag from then on.
        link.Peer = request.Accept();
        if (link.Peer == null) service.Lose(member);
        else link.Peer.Tag = member;
    }

    public void Dispose()
    {
        ended.Set();
        foreach (var manager in managers) manager.Stop();
    }

    sealed class Silence : INetLogger
    {
        public void WriteNet(NetLogLevel level, string text, params object[] values) { }
    }
}
