using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>Keeps the session with the game server usable, in every scene.</summary>
public sealed partial class QVSocketManager : Component
{
    static readonly TimeSpan menuPing = TimeSpan.FromSeconds(5), ping = TimeSpan.FromSeconds(10), report = TimeSpan.FromSeconds(4),
        saving = TimeSpan.FromMinutes(5);
    const int MenuPresence = 10, Presence = 30;

    /// <summary>The account's record was loaded over this connection.</summary>
    public static bool alreadyConnected;

    /// <summary>The server accepted the answer to its token.</summary>
    public static bool verified;

    /// <summary>Raised when a session is usable and the account still has to be loaded.</summary>
    public GameEvent? onConnectedToSocketServer { get => field.Live(); set; }

    DateTime expireTimer = DateTime.UtcNow, setUserExpireTimer = DateTime.UtcNow;

    public static QVSocketManager? Instance { get => field.Live(); private set; }

    public bool Connected => API.Socket is not null;

    /// <summary>For a developer's button.</summary>
    public static void Test() => API.Emit(Wire.SessionEvents.Test, null);

    static bool InMenu => Scenes.Active.Name == Constants.Menu;

    protected override void OnCreated()
    {
        if (Instance is not null)
        {
            Object.Destroy();
            return;
        }
        Instance = this;
        (alreadyConnected, verified, renewal, proofs) = (false, false, null, 0);
        Object.KeepAcrossScenes();
    }

    /// <summary>Whoever plays here is another one from now on: nothing more goes out or comes in for him.</summary>
    public void End()
    {
        Object.Get<CoralSocketIOComponent>()?.Enabled = false;
        Object.Get<CoralSocketIOComponent>()?.OnCloseButton();
        (alreadyConnected, verified) = (false, false);
    }

    protected override void OnStarted()
    {
        ListenToPushes();
        Connect();
    }

    public void Connect()
    {
        Object.Get<CoralSocketIOComponent>()!.Enabled = true;
        API.GETManager();
        API.ListenEvents();
        expireTimer = setUserExpireTimer = DateTime.UtcNow;
    }

    protected override void OnFrame()
    {
        var now = DateTime.UtcNow;
        if (!alreadyConnected || !verified)
        {
            if (now - expireTimer > report) Wait(now);
            return;
        }
        if (InMenu && now - expireTimer > menuPing) SayHereFromMenu(now);
        else if (now - expireTimer > ping)
        {
            expireTimer = now;
            _ = API.EmitRedisExpire(new(Presence, PlayerStateSystem.PlayerStatus())).OrNone();
        }
        if (now - setUserExpireTimer < saving) return;
        setUserExpireTimer = now;
        PlayerManager.SaveUserData();
    }

    async void SayHereFromMenu(DateTime now)
    {
        expireTimer = now;
        if (await API.EmitRedisExpire(new(MenuPresence, PlayerStateSystem.PlayerStatus())).OrNone() is not { Success: true } reply) return;
        if (reply.code == 1)
        {
            PlayerManager.SaveUserData();
            onConnectedToSocketServer?.Raise();
        }
        SafeDateTime.Trust(reply.time);
    }

    /// <summary>Whoever was not let in, or heard no answer, asks again. A player in a room goes on without his account being loaded anew.</summary>
    async void Wait(DateTime now)
    {
        expireTimer = now;
        Log.Info($"alreadyConnected: {alreadyConnected}verified: {verified}");
        if (!verified && proofs == 0 && renewal is null) API.Emit(Wire.SessionEvents.NewToken, null);
        if (Rooms.Inside && !InMenu && await API.EmitGetUserData(probe: true).OrNone() is { Success: true }) alreadyConnected = true;
    }
}
