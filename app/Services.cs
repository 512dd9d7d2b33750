using Quarv.Engine;
using Quarv.Server;

namespace Quarv.App;

/// <summary>The game server that this copy plays on: its own, that of another copy on this machine, or one that the player names.</summary>
sealed class Services : IDisposable
{
    const string KeySetting = "QUARV_KEY";
    const int UsualPort = 1111;

    /// <summary>Bytes that accounts and their journal take at first.</summary>
    const int Room = 1 << 20;

    /// <summary>The second lies in memory.</summary>
    static readonly string[] passingPlaces = [Path.GetTempPath(), "/dev/shm"];

    /// <summary>Where it is; stages may bring their own.</summary>
    public static Func<Uri?> Address { get; private set; } = () => null;

    readonly LocalServers? local;
    readonly string? passing;

    /// <summary>Throws with a sentence for the player when a setting is missing.</summary>
    public Services(string? host)
    {
        string folder = OwnFolder.OfGames;
        // Where nothing can be kept there is a game for one evening.
        if (!HasRoom(folder)) folder = passing = Path.Combine(Array.Find(passingPlaces, HasRoom) ?? Path.GetTempPath(), $"quarv-{Guid.NewGuid():N}");
        if (host is null)
        {
            JWTEncoder.secretKey = Setting(KeySetting) ?? SharedKey.Of(folder);
            local = new(folder, () => new(folder, JWTEncoder.secretKey) { Failed = Log.Warning, Log = Log.Info }) { Failed = Log.Warning };
            // A connection to a copy that was killed would notice only after a while.
            local.Moved += () => MainThread.Post(() =>
            {
                API.Socket?.Manager?.Reconnect();
                RoomSession.Current?.Disconnect();
            });
            GameServer.Address = Address = () => local.Addresses?.Accounts;
            return;
        }
        var server = new UriBuilder("ws://" + host);
        if (server.Port is 80 or -1) server.Port = UsualPort;
        JWTEncoder.secretKey = Setting(KeySetting)
            ?? (server.Uri.IsLoopback ? SharedKey.Of(folder)
            : throw new ArgumentException($"A server on another machine wants its key: set {KeySetting} to the 16 digits that it has."));
        GameServer.Address = Address = () => server.Uri;
    }

    /// <summary>A folder with accounts stays in use: they are worth more than new ones.</summary>
    static bool HasRoom(string folder) => PlayerFolder.CanWrite(folder, File.Exists(Path.Combine(folder, "accounts.db")) ? 0 : Room);

    static string? Setting(string name) => Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : null;

    /// <summary>The next copy takes over at once.</summary>
    public void Dispose()
    {
        // Away from the main thread: what ends here may want to come back to it.
        if (local is not null) Task.Run(async () => await local.DisposeAsync()).Wait();
        if (passing is not null) Directory.Delete(passing, recursive: true);
    }
}
