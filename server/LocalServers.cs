using System.Net;

namespace Quarv.Server;

/// <summary>
/// One game on this machine runs the services for all. A locked file decides which: the system frees it however the game ends,
/// and the next one takes over, with the same data. So the folder is the same for all games of a user.
/// </summary>
public sealed class LocalServers : IAsyncDisposable
{
    static readonly TimeSpan pause = TimeSpan.FromSeconds(0.2), pauseAfterFailure = TimeSpan.FromSeconds(3);

    readonly string lockFile, addressFile;
    readonly Func<ServerPair> make;
    readonly CancellationTokenSource life = new();
    readonly Task loop;
    volatile ServerAddresses? addresses;
    ServerAddresses? lastKnown;
    FileStream? seat;
    ServerPair? running;

    public LocalServers(string folder, Func<ServerPair> make)
    {
        OwnFolder.Make(folder);
        (lockFile, addressFile, this.make) = (Path.Combine(folder, "servers.lock"), Path.Combine(folder, "servers.address"), make);
        loop = Task.Run(Run);
    }

    /// <summary>Where the services are now; none while nobody runs them. Ask anew for each connection.</summary>
    public ServerAddresses? Addresses => addresses;

    public bool RunsHere => running != null;

    /// <summary>
    /// The services are at another place now, told on a pool thread. A connection to a game that was killed would notice only
    /// after its time-out.
    /// </summary>
    public event Action? Moved;

    public Action<string> Failed { get; set; } = Console.Error.WriteLine;

    async Task Run()
    {
        while (!life.IsCancellationRequested)
        {
            var wait = pause;
            try
            {
                if (seat == null && TakeSeat()) await Start();
                Publish(ServerAddresses.Read(addressFile));
            }
            catch (Exception error)
            {
                Failed($"The services did not start: {error.Message}");
                await Stop();
                wait = pauseAfterFailure;
            }
            await Task.Delay(wait, life.Token).ContinueWith(_ => { });
        }
        await Stop();
    }

    bool TakeSeat()
    {
        try
        {
            seat = new(lockFile, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }

    async Task Start()
    {
        File.Delete(addressFile);
        running = make();
        (await running.Start(IPAddress.Loopback)).Write(addressFile);
    }

    async Task Stop()
    {
        if (seat == null) return;
        File.Delete(addressFile);
        if (running != null) await running.DisposeAsync();
        running = null;
        seat.Dispose();
        seat = null;
    }

    void Publish(ServerAddresses? found)
    {
        addresses = found;
        if (found == null || found == lastKnown) return;
        bool moved = lastKnown != null;
        lastKnown = found;
        if (moved) Moved?.Invoke();
    }

    public async ValueTask DisposeAsync()
    {
        life.Cancel();
        await loop;
    }
}
