namespace Quarv.Server;

/// <summary>What one account may ask of the server, and how many connections there may be.</summary>
public sealed record SocketLimits
{
    public int Connections { get; init; } = 5000;
    public int LargestMessage { get; init; } = 4 << 20;

    /// <summary>Of one account: a few machines, and lines that broke but are not known to be dead yet.</summary>
    public int OfAccount { get; init; } = 8;

    /// <summary>Of those who have not greeted yet, for each address.</summary>
    public int Silent { get; init; } = 20;

    /// <summary>Whoever asks more often has to wait for it, with all his games together.</summary>
    public double EventsPerSecond { get; init; } = 20;
    public double EventBurst { get; init; } = 60;

    /// <summary>A large message or answer counts as one event for each such part.</summary>
    public int BytesOfEvent { get; init; } = 64 << 10;

    /// <summary>New ones, for each address: they take room on the disk for ever. Who comes too early is let in a little later.</summary>
    public double AccountsPerSecond { get; init; } = 0.1;
    public double AccountBurst { get; init; } = 30;

    /// <summary>
    /// Points that all newcomers of one address bring into the list of the week together: accounts made in a row would fill it. Their own experience has no
    /// such bound.
    /// </summary>
    public double NewcomersPointsPerSecond { get; init; } = 1;
    public double NewcomersPoints { get; init; } = 50_000;

    /// <summary>How long a game may take for its greeting, and how long the greeting holds. While it builds its first world on a busy machine it answers late.</summary>
    public TimeSpan GreetingTime { get; init; } = TimeSpan.FromSeconds(20);
    public TimeSpan VerifiedTime { get; init; } = TimeSpan.FromHours(12);

    public TimeSpan PingInterval { get; init; } = TimeSpan.FromSeconds(5);
    public TimeSpan PingTimeout { get; init; } = TimeSpan.FromSeconds(5);
}
