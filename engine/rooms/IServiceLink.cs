namespace Quarv.Engine;

public delegate void Arrival(ReadOnlySpan<byte> message);

/// <summary>The way to the service, as the game sees it. Everything that arrives is told during <see cref="Poll"/>.</summary>
public interface IServiceLink : IDisposable
{
    event Action? Opened;
    event Arrival? Arrived;
    event Action<string>? Closed;

    void Open(ReadOnlySpan<byte> hello);
    void Send(ReadOnlySpan<byte> message, bool reliable);
    void Flush();
    void Poll();
    void Close();
}
