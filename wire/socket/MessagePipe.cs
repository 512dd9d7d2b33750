using System.Net.WebSockets;
using System.Threading.Channels;

namespace Quarv.Wire;

/// <summary>Whole text messages over one web socket, sent in order by one writer.</summary>
public sealed class MessagePipe(WebSocket socket, CancellationToken stop) : IDisposable
{
    const int UsualMessage = 64 << 10;

    /// <summary>What may wait for a far end that reads slowly, in bytes.</summary>
    public const int MostWaiting = 8 << 20;

    readonly CancellationTokenSource cut = CancellationTokenSource.CreateLinkedTokenSource(stop);
    readonly Channel<byte[]> outgoing = Channel.CreateUnbounded<byte[]>(new() { SingleReader = true });
    long waiting;
    byte[] buffer = new byte[1024];
    Task writing = Task.CompletedTask;

    public int LargestMessage { get; set; } = UsualMessage;

    /// <summary>Bytes that the far end has not taken yet.</summary>
    public long Waiting => Interlocked.Read(ref waiting);

    /// <summary>Why the last <see cref="Receive"/> returned nothing.</summary>
    public string Ending { get; set; } = "closed";

    /// <summary>Queues a message; a far end that reads too slowly is cut off.</summary>
    public void Send(byte[] message)
    {
        // One message of any size may always wait.
        long before = Interlocked.Add(ref waiting, message.Length) - message.Length;
        if (before > 0 && before + message.Length > MostWaiting) Cut("reads too slowly");
        else outgoing.Writer.TryWrite(message);
    }

    public void Cut(string why)
    {
        Ending = why;
        try { _ = cut.CancelAsync(); }
        catch (ObjectDisposedException) { /* It ended by itself at the same moment. */ }
    }

    /// <summary>Reads nothing for so long. False when the connection has ended meanwhile.</summary>
    public async ValueTask<bool> Rest(TimeSpan time)
    {
        try { await Task.Delay(time, cut.Token); }
        catch (OperationCanceledException) { return false; }
        return true;
    }

    /// <summary>The next message, valid until the next call; empty when the connection has ended.</summary>
    public async ValueTask<ReadOnlyMemory<byte>> Receive(TimeSpan longestSilence)
    {
        int length = 0;
        // A rare large message does not keep its memory for as long as the connection lives.
        if (buffer.Length > UsualMessage) buffer = new byte[1024];
        try
        {
            while (true)
            {
                if (length == buffer.Length) Array.Resize(ref buffer, length * 2);
                cut.CancelAfter(longestSilence);
                var part = await socket.ReceiveAsync(buffer.AsMemory(length), cut.Token);
                length += part.Count;
                if (part.MessageType == WebSocketMessageType.Close)
                    return End(socket.CloseStatusDescription is { Length: > 0 } why ? why : "closed");
                if (part.MessageType == WebSocketMessageType.Binary) return End("binary message");
                if (length > LargestMessage) return End("message too large");
                if (part.EndOfMessage) return length > 0 ? buffer.AsMemory(0, length) : End("empty message");
            }
        }
        catch (OperationCanceledException)
        {
            return End(stop.IsCancellationRequested ? "closing" : Ending == "closed" ? "silent" : Ending);
        }
        catch (Exception)
        {
            return End("connection broke");
        }
    }

    ReadOnlyMemory<byte> End(string why)
    {
        Ending = why;
        return default;
    }

    public Task Write() => writing = WriteAll();

    async Task WriteAll()
    {
        try
        {
            await foreach (byte[] message in outgoing.Reader.ReadAllAsync(cut.Token))
            {
                await socket.SendAsync(message, WebSocketMessageType.Text, true, cut.Token);
                Interlocked.Add(ref waiting, -message.Length);
            }
        }
        catch (Exception) { /* Whatever broke it, the reader notices too. */ }
    }

    /// <summary>Takes no more messages and waits, but not for long, until those that are queued are sent.</summary>
    public void Finish(TimeSpan patience)
    {
        outgoing.Writer.TryComplete();
        writing.Wait(patience);
    }

    /// <summary>Sends what is queued, says why, and ends.</summary>
    public async Task Close()
    {
        outgoing.Writer.TryComplete();
        using var limit = new CancellationTokenSource(1000);
        try
        {
            await writing.WaitAsync(limit.Token);
            if (socket.State is WebSocketState.Open or WebSocketState.CloseReceived)
                await socket.CloseOutputAsync(WebSocketCloseStatus.PolicyViolation, Ending, limit.Token);
        }
        catch (Exception) { /* Nobody listens any more. */ }
    }

    public void Dispose()
    {
        cut.Dispose();
        socket.Dispose();
    }
}
