using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Quarv.Tests;

/// <summary>Stands between games and a service and delays or drops their UDP packets, whatever library sends them.</summary>
public sealed class BadNetwork : IDisposable
{
    readonly record struct Packet(Socket Via, EndPoint To, byte[] Data);

    readonly EndPoint service;
    readonly Losses losses;
    readonly Socket front = Bind();
    readonly Dictionary<EndPoint, Socket> backs = [];
    readonly Dictionary<Socket, EndPoint> games = [];
    readonly PriorityQueue<Packet, double> flying = new();
    readonly byte[] buffer = new byte[65536];
    readonly Thread thread;
    volatile bool ending;

    public BadNetwork(IPEndPoint service, Losses losses)
    {
        (this.service, this.losses) = (service, losses);
        thread = new(Run) { IsBackground = true, Name = "Losses" };
        thread.Start();
    }

    public IPEndPoint Address => (IPEndPoint)front.LocalEndPoint!;

    static Socket Bind()
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        return socket;
    }

    void Run()
    {
        while (!ending)
        {
            List<Socket> readable = [front, .. backs.Values];
            Socket.Select(readable, null, null, 1000);
            foreach (var socket in readable) Read(socket);
            while (flying.TryPeek(out var packet, out double due) && due <= Now)
            {
                flying.Dequeue();
                packet.Via.SendTo(packet.Data, packet.To);
            }
        }
        foreach (var socket in backs.Values) socket.Dispose();
        front.Dispose();
    }

    static double Now => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;

    void Read(Socket socket)
    {
        EndPoint from = new IPEndPoint(IPAddress.Any, 0);
        int length;
        try { length = socket.ReceiveFrom(buffer, ref from); }
        catch (SocketException) { return; /* The far end has closed its port. */ }
        if (losses.Loses()) return;
        Packet packet = socket == front ? new(BackOf(from), service, buffer[..length]) : new(front, games[socket], buffer[..length]);
        flying.Enqueue(packet, Now + losses.Delay());
    }

    Socket BackOf(EndPoint game)
    {
        if (backs.TryGetValue(game, out var back)) return back;
        backs[game] = back = Bind();
        games[back] = game;
        return back;
    }

    public void Dispose()
    {
        ending = true;
        thread.Join();
    }
}
