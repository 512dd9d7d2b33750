using Quarv.Engine;

namespace Quarv;

/// Signs the player in to his account on this machine. That needs no network.
public sealed class ServisKontrol : Component
{
    public Signal SignIn = new(), SignInFailed = new();

    public static ServisKontrol? Instance { get => field.Live() ?? (field = Scenes.Find<ServisKontrol>()); private set; }

    /// Another account than the saved one has just signed in.
    public static bool newAccountLogin { get; set; }

    /// A stored id counts before the sign-in of this run has finished.
    public static bool SignedInAnyNetwork => Database.Instance.GooglePlayId != "" || Database.Instance.GameCenterId != "";

    public void Login() => GirisYap();

    public void GirisYap()
    {
        var save = Database.Instance;
        NetworkConnectionStatus.IsAuthencticated = true;
        var before = save.GooglePlayId;
        save.GooglePlayId = PlatformAccount.Id;
        newAccountLogin = before != save.GooglePlayId;
        if (newAccountLogin)
        {
            save.Reset();
            save.Save(true);
        }
        save.Save(true);
        SignIn.Raise();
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
    }

    /// Before the first connection: the game server asks at once whose game it is.
    protected override void OnStarted() => Login();
}
