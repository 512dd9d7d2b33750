using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>Signs the player in to his account on this machine. That needs no network.</summary>
public sealed class ServisKontrol : Component
{
    public Signal SignIn = new(), SignInFailed = new(), SignOut = new();

    public static ServisKontrol? Instance { get => field.Live() ?? (field = Scenes.Find<ServisKontrol>()); private set; }

    /// <summary>When the player has changed his account: the menu begins anew.</summary>
    public Action BeginAnew { get; set; } = () => ApplicationKit.LoadScene(Constants.Menu);

    /// <summary>Signs in by itself.</summary>
    public bool AutoLogin { get; init; } = true;

    /// <summary>The player has signed in during this run.</summary>
    public static bool IsAuthenticated { get; private set; }

    /// <summary>Another account than the saved one has signed in, and its own save was not loaded yet. That may take until a later start.</summary>
    public static bool newAccountLogin
    {
        get => Prefstore.GetInt("newAccountLogin") == 1;
        set => Prefstore.SetInt("newAccountLogin", value ? 1 : 0);
    }

    /// <summary>A stored id counts before the sign-in of this run has finished.</summary>
    public static bool SignedInAnyNetwork => Database.Instance.GooglePlayId != "" || Database.Instance.GameCenterId != "";

    public void Login()
    {
        if (AutoLogin) GirisYap();
        else SignInFailed.Raise();
    }

    public void GirisYap()
    {
        var save = Database.Instance;
        string before = save.GooglePlayId, now = PlatformAccount.Id;
        if (!PlatformAccount.IsId(now))
        {
            SignInFailed.Raise();
            return;
        }
        IsAuthenticated = NetworkConnectionStatus.IsAuthencticated = true;
        if (before != now) Change(before, now);
        // Nothing was played yet: with a higher number an old save would replace what another machine has played since.
        save.Save(false);
        SignIn.Raise();
    }

    /// <summary>Each account has its own save here, which comes back with it. Whether the server has a newer one follows from their numbers.</summary>
    static void Change(string before, string now)
    {
        var save = Database.Instance;
        if (before != "") SavesAside.Put(before);
        if (SavesAside.BringBack(now)) return;
        save.GooglePlayId = now;
        newAccountLogin = true;
        save.Reset();
        newAccountLogin = true;
        save.Save(true);
    }

    public void CikisYap()
    {
        IsAuthenticated = false;
        SignOut.Raise();
    }

    /// <summary>Plays on with another account, from the menu on.</summary>
    public void UseAccount(string id) => Run(Use(id));

    static async Routine Use(string id)
    {
        if (Rooms.Inside) Rooms.Leave();
        RoomSession.Current?.Disconnect();
        PlayerManager.SaveUserData();
        QVSocketManager.Instance?.End();
        // Answers that have arrived already are for the old account.
        await Wait.Frame;
        await Wait.Frame;
        PlayerManager.Forget();
        PassBaseInfos.Forget();
        // His friends, whom he has asked, and who has asked him: all of it was the other account's. The server may be long in telling of this one.
        QVClientCallbacks.Forget();
        SearchAddPlayer.sendeds.Clear();
        FriendRequestsManager.senderInfos = [];
        ClanSystemController.Invitations = [];
        RJoinRequestManager.Forget();
        DuelRequestsManager.Forget();
        LeaderboardRewardPopup.Forget();
        PlatformAccount.Take(id);
        Instance?.GirisYap();
        QVSocketManager.Instance?.Connect();
        Instance?.BeginAnew();
    }

    protected override void OnCreated()
    {
        if (Instance is { } other && other != this)
        {
            Object.Destroy();
            return;
        }
        Instance = this;
        Object.KeepAcrossScenes();
        SignInFailed += () => UIInfoHandler.Instance?.CouldntLogin?.Active = true;
    }

    /// <summary>Before the first connection: the game server asks at once whose game it is.</summary>
    protected override void OnStarted() => Login();
}
