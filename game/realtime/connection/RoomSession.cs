using System.Net;
using System.Net.Sockets;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>How an attempt to come among the others ends.</summary>
public enum Access { Open, Unreachable, Full, Banned }

/// <summary>Keeps the connection to the room service, from the first shared ride to the end of the program.</summary>
public sealed partial class RoomSession : PersistentSingleton<RoomSession>
{
    const string FullService = "full";
    const int MostPlayers = 2023, BannedCode = 2;

    IPEndPoint? service;
    Task<Access>? entering;

    /// <summary>Another way to the service than the network.</summary>
    public static Func<IServiceLink>? Link { get; set; }

    /// <summary>In place of the real time, as the link's.</summary>
    public static Func<double>? Seconds { get; set; }

    public RoomClient Client { get; }

    /// <summary>Is told early what the others drive: whoever is on his way here brings his car only when his city stands.</summary>
    public static Action<string>? Expects { get; set; }

    /// <summary>None before the player first goes online.</summary>
    public static RoomClient? Current { get; private set; }

    public RoomSession()
    {
        Client = Current = new RoomClient(Link?.Invoke() ?? new UdpLink(() => service), Seconds) { Failed = error => Log.Error("A room message", error) };
        Client.Disconnected += why => Log.Info($"Left the room service: {why}");
        Client.Joined += _ => Client.Players.ForEach(Meet);
        Client.PlayerEntered += Meet;
        Client.PlayerChanged += (player, _) => Expect(player);
    }

    void Meet(RoomPlayer player)
    {
        if (player != Client.Me) Database.Instance.HasMetOthers = true;
        Expect(player);
    }

    void Expect(RoomPlayer player)
    {
        if (player != Client.Me && player.Get<string>("carName") is { } car) Expects?.Invoke(car);
    }

    public bool IsConnecting => entering is { IsCompleted: false };

    /// <summary>Comes to where rooms can be entered, or stays in the present one. Who asks meanwhile gets the same answer.</summary>
    public Task<Access> Connect() => IsConnecting ? entering! : entering = Enter();

    /// <summary>The name comes with the ticket: the next one to a room connects anew. In a room the old name stays.</summary>
    public bool HasOldName { get; private set; }

    public void Rename() => HasOldName = Client.State != RoomState.Offline;

    async Task<Access> Enter()
    {
        if (HasOldName && Client.State == RoomState.Lobby) await Disconnect();
        if (Client.State is RoomState.Lobby or RoomState.InRoom) return Access.Open;
        HasOldName = false;
        string ticket = "";
        if (Client.State == RoomState.Offline)
        {
            if (await API.EmitRoomTicket().OrNone() is not { } reply || GameServer.Address() is not { } server) return Access.Unreachable;
            if (!reply.Success) return reply.code == BannedCode ? Access.Banned : Access.Unreachable;
            if (await AddressOf(server.Host) is not { } machine) return Access.Unreachable;
            (service, ticket) = (new(machine, reply.Port), reply.Ticket);
        }
        var arrived = new TaskCompletionSource<Access>(TaskCreationOptions.RunContinuationsAsynchronously);
        void Reached() => arrived.TrySetResult(Access.Open);
        void Joined(bool created) => arrived.TrySetResult(Access.Open);
        void Refused(RoomCode way, string why) => arrived.TrySetResult(Access.Open);
        void Lost(string why) => arrived.TrySetResult(why == FullService ? Access.Full : Access.Unreachable);
        Client.Reached += Reached;
        Client.Joined += Joined;
        Client.Refused += Refused;
        Client.Disconnected += Lost;
        Client.Connect(AuthenticationRoomnet.VERSION, RoomnetRegionSelector.Region, ticket);
        var access = await arrived.Task;
        Client.Reached -= Reached;
        Client.Joined -= Joined;
        Client.Refused -= Refused;
        Client.Disconnected -= Lost;
        if (access != Access.Open) return access;
        if (Client.State == RoomState.Lobby && Client.PlayersOnline >= MostPlayers)
        {
            Client.Disconnect();
            return Access.Full;
        }
        Prefstore.SetString(RoomnetRegionSelector.BestRegion, RoomnetRegionSelector.Region);
        return Access.Open;
    }

    async Task Disconnect()
    {
        var gone = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        void Lost(string why) => gone.TrySetResult();
        Client.Disconnected += Lost;
        Client.Disconnect();
        if (Client.State != RoomState.Offline) await gone.Task;
        Client.Disconnected -= Lost;
    }

    static async Task<IPAddress?> AddressOf(string host)
    {
        if (IPAddress.TryParse(host, out var known)) return known;
        try { return (await Dns.GetHostAddressesAsync(host, AddressFamily.InterNetwork)).FirstOrDefault(); }
        catch (SocketException) { return null; }
    }

    protected override void OnFrame() => Client.Poll();

    protected override void OnDestroyed()
    {
        Client.Dispose();
        Current = null;
        base.OnDestroyed();
    }
}
