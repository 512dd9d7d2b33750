using System.Net;
using System.Net.Sockets;

namespace Quarv.Tests;

/// <summary>A way to a server on which nothing moves for a while, though nobody hangs up.</summary>
sealed class StallingLine : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly CancellationTokenSource life = new();
    readonly int port;
    volatile TaskCompletionSource moves = new();

    public StallingLine(int port)
    {
        this.port = port;
        moves.SetResult();
        listener.Start();
        _ = Task.Run(Accept);
    }

    public Uri Address => new($"ws://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}");

    /// <summary>Only what comes back, or both ways.</summary>
    public bool StallsAnswersOnly { get; set; }

    public void Stall() => moves = new(TaskCreationOptions.RunContinuationsAsynchronously);
    public void GoOn() => moves.TrySetResult();

    async Task Accept()
    {
        while (!life.IsCancellationRequested)
        {
            var game = await listener.AcceptTcpClientAsync(life.Token);
            TcpClient server = new();
            await server.ConnectAsync(IPAddress.Loopback, port, life.Token);
            _ = Carry(game, server, isAnswer: false);
            _ = Carry(server, game, isAnswer: true);
        }
    }

    async Task Carry(TcpClient from, TcpClient to, bool isAnswer)
    {
        byte[] piece = new byte[8192];
        try
        {
            while (await from.GetStream().ReadAsync(piece, life.Token) is > 0 and int length)
            {
                if (isAnswer || !StallsAnswersOnly) await moves.Task.WaitAsync(life.Token);
                await to.GetStream().WriteAsync(piece.AsMemory(0, length), life.Token);
            }
        }
        catch (Exception) { /* One side has gone. */ }
        from.Dispose();
        to.Dispose();
    }

    public void Dispose()
    {
        life.Cancel();
        listener.Dispose();
    }
}
