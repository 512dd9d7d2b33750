using Quarv.Engine;
using Quarv.Server;

namespace Quarv.Tests;

/// <summary>Joins a game to a service in the same process, on one thread and by any clock: tests run as fast as they compute.</summary>
public sealed class MemoryLink(RoomService service, Func<double> seconds, Losses? losses = null) : IServiceLink
{
    readonly Func<double> seconds = seconds;
    readonly Way toService = new(), toGame = new();
    Member? member;
    string? closed;

    public event Action? Opened;
    public event Arrival? Arrived;
    public event Action<string>? Closed;

    public void Open(ReadOnlySpan<byte> hello)
    {
        closed = null;
        member = service.Enter(new Back(this), hello);
        if (member == null) closed = "refused";
        else Opened?.Invoke();
    }

    public void Send(ReadOnlySpan<byte> message, bool reliable) => toService.Add(message, reliable, seconds(), Losses);

    public Losses Losses { get; set; } = losses ?? new();

    /// <summary>Nothing comes through until it is whole again, and then all at once.</summary>
    public bool IsBroken { get; set; }

    public void Flush() { }

    public void Poll()
    {
        if (IsBroken) return;
        while (toService.TryTake(seconds(), out byte[]? message))
            if (member != null) service.Receive(member, message);
        while (toGame.TryTake(seconds(), out byte[]? message)) Arrived?.Invoke(message);
        if (closed is not { } why) return;
        (closed, member) = (null, null);
        Closed?.Invoke(why);
    }

    public void Close()
    {
        if (member != null) service.Lose(member);
        closed = "closed";
    }

    public void Dispose() => Close();

    sealed class Back(MemoryLink link) : ILink
    {
        public void Send(ReadOnlySpan<byte> message, bool reliable) => link.toGame.Add(message, reliable, link.seconds(), link.Losses);
        public void Close(string why) => link.closed = why;
    }

    sealed class Way
    {
        readonly PriorityQueue<byte[], (double Due, long Order)> flying = new();
        double lastReliable;
        long order;

        public void Add(ReadOnlySpan<byte> message, bool reliable, double now, Losses losses)
        {
            double due = now + losses.Delay();
            if (reliable)
            {
                // A lost one is sent again, and those behind it wait.
                while (losses.Loses()) due += 2 * losses.Delay() + 0.02;
                due = lastReliable = Math.Max(due, lastReliable);
            }
            else if (losses.Loses()) return;
            flying.Enqueue(message.ToArray(), (due, order++));
        }

        public bool TryTake(double now, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out byte[]? message)
        {
            message = null;
            return flying.TryPeek(out _, out (double Due, long) next) && next.Due <= now && flying.TryDequeue(out message, out _);
        }
    }
}
