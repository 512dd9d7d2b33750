using Newtonsoft.Json;
using Quarv.Wire;

namespace Quarv.Engine;

/// <summary>A socket.io 2 connection that comes back by itself. What it tells is handed over to the main thread, and every ask ends.</summary>
public sealed partial class SocketClient(Func<Uri?> address, Action<Action>? handOver = null) : IDisposable
{
    readonly record struct Waiting(Action<Incoming> Answered, Action<string> Lost);

    readonly Action<Action> handOver = handOver ?? MainThread.Post;
    readonly Lock gate = new();
    readonly Dictionary<string, Action<Incoming>> pushes = [];
    Dictionary<int, Waiting> asks = [];
    MessagePipe? open;
    int lastNumber;

    public Signal Opened = new();
    public Signal<string> Closed = new();

    /// <summary>What was received and cannot be read, or why there is no connection.</summary>
    public Signal<string> Failed = new();

    public bool IsOpen
    {
        get { lock (gate) return open != null; }
    }

    /// <summary>Ends this connection; the next one begins at once.</summary>
    public void Reconnect()
    {
        lock (gate) open?.Cut("connecting anew");
    }

    /// <summary>Lost without a word when there is no connection.</summary>
    public void Emit(string name, string json)
    {
        lock (gate) open?.Send(Frame.Event(name, json));
    }

    /// <summary>The answer and its size. Throws <see cref="AnswerLost"/> when none comes or it cannot be read.</summary>
    public Task<(T Reply, int Size)> Ask<T>(string name, string json, float seconds = 15) where T : new()
    {
        var promise = new TaskCompletionSource<(T, int)>();
        void Lose(string why) => handOver(() => promise.TrySetException(new AnswerLost($"{name}: {why}")));
        void Answer(Incoming incoming)
        {
            var reply = incoming.Read<T>() ?? new();
            int size = incoming.Data.Length;
            handOver(() => promise.TrySetResult((reply, size)));
        }

        int number = Interlocked.Increment(ref lastNumber);
        lock (gate)
        {
            if (open == null)
            {
                Lose("not connected");
                return promise.Task;
            }
            asks[number] = new(Answer, Lose);
            open.Send(Frame.Event(name, json, number));
        }
        _ = Task.Delay(TimeSpan.FromSeconds(seconds), life.Token).ContinueWith(_ => Take(number)?.Lost("no answer in time"));
        return promise.Task;
    }

    /// <summary>One handler for each push.</summary>
    /// <param name="whileOpen">It means nothing any more once the connection that has brought it has ended.</param>
    public void On<T>(Push<T> push, Action<T> handler, bool whileOpen = false)
    {
        lock (gate) pushes[push.Name] = incoming =>
        {
            var message = incoming.Read<T>();
            var by = open;
            handOver(() =>
            {
                if (!whileOpen || open == by) handler(message!);
            });
        };
    }

    Waiting? Take(int number)
    {
        lock (gate) return asks.Remove(number, out var waiting) ? waiting : null;
    }

    void Deliver(Incoming incoming)
    {
        Action<Incoming>? handle;
        Waiting? waiting = null;
        if (incoming.Name != "") lock (gate) pushes.TryGetValue(incoming.Name, out handle);
        else handle = (waiting = Take(incoming.Number ?? 0))?.Answered;
        try
        {
            handle?.Invoke(incoming);
        }
        catch (Exception error) when (error is JsonException or FormatException or ArgumentException)
        {
            // The error's own text may quote what was received.
            waiting?.Lost("unreadable answer");
            string what = incoming.Name == "" ? "answer" : incoming.Name;
            handOver(() => Failed.Raise($"unreadable {what}, {error.GetType().Name}"));
        }
    }
}

/// <summary>An ask that got no answer, or none that can be read.</summary>
public sealed class AnswerLost(string why) : Exception(why);
