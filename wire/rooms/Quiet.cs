using System.Net;
using LiteNetLib.Layers;

namespace Quarv.Wire;

/// <summary>
/// Who hears that a peer is unknown answers the same in two bytes, also to strangers: two services, or one and its own forged address, would never stop.
/// </summary>
public sealed class Quiet() : PacketLayerBase(0)
{
    const byte Unknown = 15, Kinds = 31;

    public override void ProcessInboundPacket(ref IPEndPoint from, ref byte[] data, ref int length)
    {
        if (length > 1 && (data[0] & Kinds) == Unknown) length = 0;
    }

    public override void ProcessOutBoundPacket(ref IPEndPoint to, ref byte[] data, ref int offset, ref int length) { }
}
