using System.Net;
using System.Net.Sockets;

namespace Quarv.Server;

/// <summary>Who shares an address.</summary>
static class Household
{
    const int BytesOfNetwork = 6;

    /// <summary>One address of version 4, but a whole network of version 6: its owner has as many as he likes.</summary>
    public static IPAddress Of(IPAddress address)
    {
        if (address.IsIPv4MappedToIPv6) return address.MapToIPv4();
        if (address.AddressFamily != AddressFamily.InterNetworkV6) return address;
        byte[] network = address.GetAddressBytes();
        network.AsSpan(BytesOfNetwork).Clear();
        return new(network);
    }
}
