using System.Buffers.Binary;
using System.Net.Sockets;
using Quarv.Engine;

namespace Quarv;

/// <summary>Asks a public time server, beside the game.</summary>
public static class NtpClock
{
    const int Port = 123, Length = 48, AskInVersion3 = 0x1B, Sent = 40;
    static readonly TimeSpan patience = TimeSpan.FromSeconds(3);

    /// <summary>Name or address, with a port after a colon if it is not the usual one.</summary>
    public static string Server { get; set; } = "pool.ntp.org";

    /// <summary>Milliseconds since 1900, or none when nobody answers in time.</summary>
    public static async Task<double?> Ask()
    {
        try
        {
            return await Task.Run(() => Ask(Server)).WaitAsync(patience * 2);
        }
        catch (Exception error) when (error is SocketException or OperationCanceledException or TimeoutException or InvalidDataException)
        {
            Log.Warning($"Could not get NTP time {error.Message}");
            return null;
        }
    }

    static async Task<double?> Ask(string server)
    {
        var (host, port) = server.Split(':') is [var name, var number] ? (name, int.Parse(number)) : (server, Port);
        using var limit = new CancellationTokenSource(patience);
        var address = (await System.Net.Dns.GetHostAddressesAsync(host, AddressFamily.InterNetwork, limit.Token))[0];
        using var socket = new UdpClient();
        socket.Connect(address, port);
        byte[] request = new byte[Length];
        request[0] = AskInVersion3;
        await socket.SendAsync(request, limit.Token);
        byte[] answer = (await socket.ReceiveAsync(limit.Token)).Buffer;
        return answer.Length >= Length ? Milliseconds(answer.AsSpan(Sent)) : throw new InvalidDataException("The answer is too short.");
    }

    static double Milliseconds(ReadOnlySpan<byte> stamp) =>
        BinaryPrimitives.ReadUInt32BigEndian(stamp) * 1000.0 + (ulong)BinaryPrimitives.ReadUInt32BigEndian(stamp[4..]) * 1000 / 0x100000000UL;
}
