using System.Net;

namespace Quarv.Server;

/// All services of one installation, started and ended together.
public sealed class ServerPair(string folder, string key) : IAsyncDisposable
{
    readonly AccountServer accounts = new(folder, key);

    /// Hears what went wrong.
    public Action<string> Failed { set => accounts.Failed = value; }

    public Action<string> Log { set => accounts.Log = value; }

    /// A port of 0 takes any free one. Throws an <see cref="IOException"/> when the port is taken.
    public async Task<ServerAddresses> Start(IPAddress address, int port = 0)
    {
        await accounts.Start(address, port);
        return new(accounts.Port);
    }

    public ValueTask DisposeAsync() => accounts.DisposeAsync();
}
