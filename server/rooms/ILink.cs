namespace Quarv.Server;

/// <summary>The way to one connected game, as the service sees it. Unreliable messages may be lost or overtaken.</summary>
public interface ILink
{
    void Send(ReadOnlySpan<byte> message, bool reliable);
    void Close(string why);
}
