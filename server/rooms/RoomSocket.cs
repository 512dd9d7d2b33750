using System.Runtime.CompilerServices;
using LiteNetLib;
using Quarv.Wire;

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
