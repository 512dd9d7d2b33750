using System.Net;
using System.Runtime.CompilerServices;
using LiteNetLib;
using LiteNetLib.Layers;

namespace Quarv.Server;

/// <summary>Sends what links have gathered for their players since its last round.</summary>
sealed class RoomSocket(EventBasedNetListener events) : NetManager(events, new Quiet())
{
    readonly Lock gate = new();
    List<PeerLink> waiting = [], leaving = [];
    bool sending;

    public void Await(PeerLink link)
    {
        lock (gate) waiting.Add(link);
    }

    /// <summary>A machine that falls asleep interrupts the library's reading thread, which then ends for good.</summary>
    public void ReadOn()
    {
        ref var reader = ref Reader(this);
        if (!IsRunning || reader is not { IsAlive: false }) return;
        reader = new(() => Read(this)) { IsBackground = true, Name = "Room socket" };
        reader.Start();
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "_receiveThread")]
    static extern ref Thread? Reader(LiteNetManager manager);

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "NativeReceiveLogic")]
    static extern void Read(LiteNetManager manager);

    // The library calls this at the end of each round. The next one follows at once and sends; what comes meanwhile waits for the one after it.
    protected override void ProcessNtpRequests(float elapsedMilliseconds)
    {
        sending = !sending && waiting.Count > 0;
        if (!sending) return;
        lock (gate) (waiting, leaving) = (leaving, waiting);
        foreach (var link in leaving) link.SendGathered();
        leaving.Clear();
        TriggerUpdate();
    }
}

/// <summary>
/// Who hears that a peer is unknown answers the same in two bytes, also to strangers: two services, or one and its own forged address, would never stop.
/// </summary>
sealed class Quiet() : PacketLayerBase(0)
{
    const byte Unknown = 15, Kinds = 31;

    public override void ProcessInboundPacket(ref IPEndPoint from, ref byte[] data, ref int length)
    {
        if (length > 1 && (data[0] & Kinds) == Unknown) length = 0;
    }

    public override void ProcessOutBoundPacket(ref IPEndPoint to, ref byte[] data, ref int offset, ref int length) { }
}
