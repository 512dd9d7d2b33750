using System.Diagnostics;
using System.Net;
using System.Text;
using LiteNetLib;
using Quarv.Wire;

namespace Quarv.Engine;

/// <summary>The game's way to the service over UDP. Its own threads answer pings, so a long scene load does not end it.</summary>
public sealed class UdpLink : IServiceLink
{
    readonly Func<IPEndPoint?> address;
    readonly NetManager manager;
    readonly Timer watch;
    NetPeer? peer;
    long lastPoll = Stopwatch.GetTimestamp();
    string? failed;

    public UdpLink(Func<IPEndPoint?> address)
    {
        this.address = address;
        var events = new EventBasedNetListener();
        events.PeerConnectedEvent += _ => Opened?.Invoke();
        events.NetworkReceiveEvent += (from, reader, _, _) =>
        {
            if (from == peer) Arrived?.Invoke(reader.GetRemainingBytesSpan());
        };
        events.PeerDisconnectedEvent += (lost, info) =>
        {
            if (lost != peer) return;
            peer = null;
            // The service says why it ends a connection; a lost one has only the library's reason.
            bool told = info.AdditionalData is { AvailableBytes: > 0 };
            Closed?.Invoke(told ? Encoding.UTF8.GetString(info.AdditionalData.GetRemainingBytesSpan()) : info.Reason.ToString());
        };
        manager = new(events, new Quiet())
        {
            AutoRecycle = true, UpdateTime = 5, ReconnectDelay = 200, MaxConnectAttempts = 10, DisconnectTimeout = RoomEnd.LongestSilence,
        };
        watch = new(_ => Watch(), null, 1000, 1000);
    }

    public event Action? Opened;
    public event Arrival? Arrived;
    public event Action<string>? Closed;

    /// <summary>After this time without a frame the player is gone for the others, though the process lives.</summary>
    public double LongestAbsence { get; set; } = 45;

    public void Open(ReadOnlySpan<byte> hello)
    {
        // Each connection has a port of its own, so that late packets of the last one cannot disturb it.
        if (manager.IsRunning) manager.Stop();
        if (address() is not { } service) failed = "service not found";
        else if (!Start(service.Address)) failed = "no free port";
        else peer = manager.Connect(service, hello);
    }

    // Playing on one machine needs no port that others can reach, nor the system's question about it.
    bool Start(IPAddress service) => IPAddress.IsLoopback(service)
        ? manager.Start(IPAddress.Loopback, IPAddress.IPv6Loopback, 0)
        : manager.Start(IPAddress.Any, IPAddress.IPv6Any, 0);

    public void Send(ReadOnlySpan<byte> message, bool reliable)
    {
        if (peer is not { } open) return;
        // What does not fit into one packet cannot go unreliably.
        bool whole = !reliable && message.Length <= open.GetMaxSinglePacketSize(DeliveryMethod.Unreliable);
        open.Send(message, 0, whole ? DeliveryMethod.Unreliable : DeliveryMethod.ReliableOrdered);
    }

    public void Flush() => manager.TriggerUpdate();

    public void Poll()
    {
        Volatile.Write(ref lastPoll, Stopwatch.GetTimestamp());
        manager.PollEvents();
        if (failed is not { } why) return;
        failed = null;
        Closed?.Invoke(why);
    }

    public void Close() => peer?.Disconnect();

    void Watch()
    {
        if (Stopwatch.GetElapsedTime(Volatile.Read(ref lastPoll)).TotalSeconds > LongestAbsence) Close();
    }

    public void Dispose()
    {
        watch.Dispose();
        manager.Stop();
    }
}
