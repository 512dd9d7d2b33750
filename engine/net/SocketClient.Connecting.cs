using System.Net.WebSockets;
using System.Text.Json;
using Quarv.Wire;

namespace Quarv.Engine;

/// <summary>The background side: one loop that connects, reads and starts over.</summary>
public sealed partial class SocketClient
{
    const int LargestMessage = 8 << 20;
    static readonly TimeSpan shortestWait = TimeSpan.FromSeconds(0.1), longestWait = TimeSpan.FromSeconds(0.5);
    static readonly TimeSpan connecting = TimeSpan.FromSeconds(20), silenceAtFirst = TimeSpan.FromSeconds(10), lastWords = TimeSpan.FromSeconds(0.5);

    readonly CancellationTokenSource life = new();

    public void Start() => _ = Task.Run(Run);

    /// <summary>What was said last still goes out.</summary>
    public void Dispose()
    {
        MessagePipe? last;
        lock (gate) last = open;
        last?.Finish(lastWords);
        life.Cancel();
        End("closed by the game");
    }

    async Task Run()
    {
        string lastFailure = "";
        for (var wait = shortestWait; !life.IsCancellationRequested; wait = wait * 2 < longestWait ? wait * 2 : longestWait)
        {
            string why = "server not found";
            try
            {
                if (address() is { } server) why = await Connect(server);
            }
            catch (Exception error)
            {
                // Of whatever kind it is: this loop must go on for as long as the game does.
                why = error.Message;
            }
            if (End(why)) (wait, lastFailure) = (shortestWait, "");
            else if (why != lastFailure && !life.IsCancellationRequested) handOver(() => Failed.Raise(why));
            lastFailure = why;
            // Spread out, so that not all players of a restarted server come back in the same moment.
            await Task.Delay(wait * (0.5 + Random.Shared.NextDouble()), life.Token).ContinueWith(_ => { });
        }
    }

    /// <summary>Stays until the connection ends, and says why it did.</summary>
    async Task<string> Connect(Uri server)
    {
        using var socket = new ClientWebSocket();
        socket.Options.KeepAliveInterval = TimeSpan.Zero;
        if (server.IsLoopback) socket.Options.Proxy = null;
        using (var limit = CancellationTokenSource.CreateLinkedTokenSource(life.Token))
        {
            limit.CancelAfter(connecting);
            await socket.ConnectAsync(new(server, "/socket.io/?EIO=3&transport=websocket"), limit.Token);
        }
        using var pipe = new MessagePipe(socket, life.Token) { LargestMessage = LargestMessage };
        _ = pipe.Write();
        var silence = silenceAtFirst;
        Timer? pings = null;
        try
        {
            while (await pipe.Receive(silence) is { IsEmpty: false } message)
            {
                if (Frame.Is(message, "0"))
                {
                    var opening = JsonSerializer.Deserialize<JsonElement>(message.Span[1..]);
                    var interval = Milliseconds(opening, "pingInterval");
                    silence = interval + Milliseconds(opening, "pingTimeout");
                    pings?.Dispose();
                    pings = new(_ => pipe.Send(Frame.Ping), null, interval, interval);
                }
                else if (Frame.Is(message, "40")) Open(pipe);
                else if (Frame.Is(message, "41")) pipe.Cut("closed by the server");
                else if (Frame.Is(message, "42") || Frame.Is(message, "43"))
                {
                    if (!Frame.TryRead(message, out var incoming)) return "malformed message";
                    Deliver(incoming);
                }
            }
            return pipe.Ending;
        }
        finally
        {
            pings?.Dispose();
            await pipe.Close();
        }
    }

    static TimeSpan Milliseconds(JsonElement opening, string name) =>
        TimeSpan.FromMilliseconds(Math.Clamp(opening.GetProperty(name).GetInt32(), 100, 60_000));

    void Open(MessagePipe pipe)
    {
        lock (gate) open = pipe;
        handOver(Opened.Raise);
    }

    /// <summary>Ends what waits for an answer; true when the connection had been open.</summary>
    bool End(string why)
    {
        Dictionary<int, Waiting> waiting;
        bool wasOpen;
        lock (gate)
        {
            (waiting, asks) = (asks, []);
            (wasOpen, open) = (open != null, null);
        }
        foreach (var ask in waiting.Values) ask.Lost(why);
        if (wasOpen) handOver(() => Closed.Raise(why));
        return wasOpen;
    }
}
