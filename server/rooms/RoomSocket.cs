using LiteNetLib;

namespace Quarv.Server;

/// <summary>Sends what links have gathered for their players since its last round.</summary>
sealed class RoomSocket(EventBasedNetListener events) : NetManager(events)
{
    readonly Lock gate = new();
    List<PeerLink> waiting = [], leaving = [];
    bool sending;

    public void Await(PeerLink link)
    {
        lock (gate) waiting.Add(link);
    }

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
