using System.Diagnostics;
using System.Net;
using LiteNetLib;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>The bare library without threads of its own: it works only when it is polled.</summary>
sealed class QuietManager
{
    long last = Stopwatch.GetTimestamp();

    public NetManager Net { get; }

    public QuietManager(EventBasedNetListener events)
    {
        Net = new(events) { AutoRecycle = true, IPv6Enabled = false };
        Net.StartInManualMode(IPAddress.Loopback, IPAddress.IPv6None, 0);
    }

    public void Work()
    {
        Net.PollEvents();
        long now = Stopwatch.GetTimestamp();
        Net.ManualUpdate((float)Stopwatch.GetElapsedTime(last, now).TotalMilliseconds);
        last = now;
    }
}

/// <summary>The way of one of very many players on this machine.</summary>
sealed class QuietLink : IServiceLink
{
    readonly int port;
    readonly QuietManager manager;

    public event Action? Opened;
    public event Arrival? Arrived;
    public event Action<string>? Closed;

    public QuietLink(int port)
    {
        this.port = port;
        var events = new EventBasedNetListener();
        events.PeerConnectedEvent += _ => Opened?.Invoke();
        events.NetworkReceiveEvent += (_, reader, _, _) => Arrived?.Invoke(reader.GetRemainingBytesSpan());
        events.PeerDisconnectedEvent += (_, info) => Closed?.Invoke(info.Reason.ToString());
        manager = new(events);
    }

    public void Open(ReadOnlySpan<byte> hello) => manager.Net.Connect(new IPEndPoint(IPAddress.Loopback, port), hello);
    public void Send(ReadOnlySpan<byte> message, bool reliable) =>
        manager.Net.FirstPeer?.Send(message, 0, reliable ? DeliveryMethod.ReliableOrdered : DeliveryMethod.Unreliable);
    public void Flush() { }
    public void Poll() => manager.Work();
    public void Close() => manager.Net.DisconnectAll();
    public void Dispose() => manager.Net.Stop();
}
