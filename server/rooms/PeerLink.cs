using System.Diagnostics;
using System.Text;
using LiteNetLib;
using Quarv.Wire;

namespace Quarv.Server;

/// <summary>The way to one game over UDP. Unreliable messages of one round leave in one packet, which costs far less than one for each.</summary>
sealed class PeerLink : ILink
{
    /// <summary>Packets that may wait for a game that reads slowly, and how long it may read nothing at all.</summary>
    const int MostWaiting = 20_000;
    static readonly TimeSpan patience = TimeSpan.FromMilliseconds(RoomEnd.LongestSilence);

    /// <summary>Bytes that gathering adds to a single message: a code, a tag and the length.</summary>
    const int Frame = 4;

    readonly WireWriter gathered = new();
    int waiting;
    long lastRead;

    public NetPeer? Peer { get; set; }

    public void Send(ReadOnlySpan<byte> message, bool reliable)
    {
        if (Peer is not { ConnectionState: ConnectionState.Connected } peer) return;
        int room = peer.GetMaxSinglePacketSize(DeliveryMethod.Unreliable) - Frame;
        if (!reliable && message.Length < room) Gather(peer, message, room);
        else if (Reads(peer))
        {
            peer.Send(message, 0, DeliveryMethod.ReliableOrdered);
            waiting = peer.GetPacketsCountInReliableQueue(0, true);
        }
        else Task.Run(peer.Disconnect); // Not here: it would leave the room while the room is being told.
    }

    void Gather(NetPeer peer, ReadOnlySpan<byte> message, int room)
    {
        lock (gathered)
        {
            if (gathered.Written.Length + message.Length > room) SendGathered();
            if (gathered.Written.IsEmpty)
            {
                gathered.Raw((byte)RoomCode.Together);
                ((RoomSocket)peer.NetManager).Await(this);
            }
            gathered.Put(message);
        }
    }

    public void SendGathered()
    {
        lock (gathered)
        {
            if (!gathered.Written.IsEmpty) Peer?.Send(gathered.Written, 0, DeliveryMethod.Unreliable);
            gathered.Clear();
        }
    }

    bool Reads(NetPeer peer)
    {
        int left = peer.GetPacketsCountInReliableQueue(0, true);
        if (left == 0 || left < waiting) lastRead = Stopwatch.GetTimestamp();
        return left < MostWaiting && Stopwatch.GetElapsedTime(lastRead) < patience;
    }

    public void Close(string why) => Peer?.Disconnect(Encoding.UTF8.GetBytes(why));
}
