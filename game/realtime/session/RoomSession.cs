using System.Net;
using System.Net.Sockets;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>Keeps the connection to the room service, from the first shared ride to the end of the program.</summary>
public sealed class RoomSession : PersistentSingleton<RoomSession>
{
    const string Region = "eu";

    IPEndPoint? service;

    /// <summary>Another way to the service than the network.</summary>
    public static Func<IServiceLink>? Link { get; set; }

    public RoomClient Client { get; }

    /// <summary>None before the player first goes online.</summary>
    public static RoomClient? Current { get; private set; }

    public RoomSession()
    {
        Client = Current = new RoomClient(Link?.Invoke() ?? new UdpLink(() => service)) { Failed = error => Log.Error("A room message", error) };
        Client.Disconnected += why => Log.Info($"Left the room service: {why}");
    }

    /// <summary>True when the player is among the others and can enter rooms.</summary>
    public async Task<bool> Connect()
    {
        if (Client.State is RoomState.Lobby or RoomState.InRoom) return true;
        if (await API.EmitRoomTicket().OrNone() is not { Success: true } ticket || GameServer.Address() is not { } server) return false;
        service = new(await AddressOf(server.Host), ticket.Port);
        var arrived = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        void Reached() => arrived.TrySetResult(true);
        void Lost(string why) => arrived.TrySetResult(false);
        Client.Reached += Reached;
        Client.Disconnected += Lost;
        Client.Connect(AuthenticationRoomnet.VERSION, Region, ticket.Ticket);
        bool reached = await arrived.Task;
        Client.Reached -= Reached;
        Client.Disconnected -= Lost;
        Prefstore.SetString("bestRegion", Region);
        Prefstore.SetString("RMNCloudBestRegion", Region);
        return reached;
    }

    static async Task<IPAddress> AddressOf(string host) =>
        IPAddress.TryParse(host, out var known) ? known : (await Dns.GetHostAddressesAsync(host, AddressFamily.InterNetwork))[0];

    protected override void OnFrame() => Client.Poll();

    protected override void OnDestroyed()
    {
        Client.Dispose();
        Current = null;
        base.OnDestroyed();
    }
}
