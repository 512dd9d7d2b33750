using Quarv.Engine;
using Quarv.Managers;

namespace Quarv.Tests;

/// <summary>
/// The game's own side of the account, on a real server. There is one game at a time; another installation begins with an empty store.
/// </summary>
public abstract class GameTest : WorldTest
{
    private protected readonly ServerRoom Room = new();
    protected static Database Save => Database.Instance;

    /// <summary>In place of the real one.</summary>
    protected Uri? OtherServer { get; set; }

    protected GameTest() => JWTEncoder.secretKey = ServerRoom.Key;

    public override void Dispose()
    {
        base.Dispose();
        GameServer.Address = () => null;
        Room.DisposeAsync().AsTask().Wait();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// A fresh installation, signed in to the account of this letter. It has what <paramref name="played"/> left, and its account is loaded.
    /// </summary>
    protected PlayerManager Install(char account, Action? played = null, bool waits = true)
    {
        World.Begin();
        Prefstore.Store = new();
        PlatformAccount.Take(new(account, 32));
        Save.GooglePlayId = PlatformAccount.Id;
        played?.Invoke();
        return Start(waits);
    }

    /// <summary>The game starts again with the save that it has.</summary>
    protected PlayerManager Start(bool waits = true)
    {
        World.Begin();
        GameServer.Address = () => OtherServer ?? new($"ws://127.0.0.1:{Room.Server.Port}");
        var usable = new GameEvent();
        var home = new SceneObject("Services");
        home.Add(new ServisKontrol());
        home.Add(new CoralSocketIOComponent { Enabled = false, address = () => GameServer.Address() });
        home.Add(new QVSocketManager { onConnectedToSocketServer = usable });
        home.Add(new EmitQueueManager());
        home.Add(new PlayerLevel { expList = [1000] });
        var account = home.Add(new PlayerManager {
            banlandinPaneli = Panel("banned"), betaTestPopup = Panel("reset"), DataRestoreObject = Panel("restore") });
        account.DataRestoreObject!.Add(new DataRestore());
        home.Add(new GameEventListener { Event = usable }).Response += account.LoadUserData;
        if (waits) Until(() => QVSocketManager.alreadyConnected && Database.ServerDataParsed);
        return account;
    }

    static SceneObject Panel(string name) => new(name) { Active = false };

    protected static void Until(Func<bool> reached)
    {
        for (var end = DateTime.UtcNow.AddMinutes(5); !reached(); Thread.Sleep(1))
        {
            Assert.True(DateTime.UtcNow < end, "It took too long.");
            World.Frame();
        }
    }

    /// <summary>Work of the server's side, while the game runs on.</summary>
    protected static void Beside(Func<Task> work)
    {
        var task = Task.Run(work);
        Until(() => task.IsCompleted);
        task.GetAwaiter().GetResult();
    }

    protected static T Wait<T>(Task<T> promise)
    {
        Until(() => promise.IsCompleted);
        return promise.GetAwaiter().GetResult();
    }

    /// <summary>What the server has of the account.</summary>
    private protected GetDataResponse Record(char account)
    {
        using var player = Task.Run(() => Room.Enter(account)).Result;
        return Task.Run(() => player.GetUser()).Result;
    }
}
