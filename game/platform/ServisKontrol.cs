using Quarv.Engine;

namespace Quarv;

/// <summary>Signs the player in to his account on this machine. That needs no network.</summary>
public sealed class ServisKontrol : Component
{
    public Signal SignIn = new(), SignInFailed = new();

    public static ServisKontrol? Instance { get => field.Live() ?? (field = Scenes.Find<ServisKontrol>()); private set; }

    /// <summary>Another account than the saved one has signed in, and its own save was not loaded yet. That may take until a later start.</summary>
    public static bool newAccountLogin
    {
        get => Prefstore.GetInt("newAccountLogin") == 1;
        set => Prefstore.SetInt("newAccountLogin", value ? 1 : 0);
    }

    /// <summary>A stored id counts before the sign-in of this run has finished.</summary>
    public static bool SignedInAnyNetwork => Database.Instance.GooglePlayId != "" || Database.Instance.GameCenterId != "";

    public void Login() => GirisYap();

    public void GirisYap()
    {
        var save = Database.Instance;
        NetworkConnectionStatus.IsAuthencticated = true;
        string before = save.GooglePlayId;
        save.GooglePlayId = PlatformAccount.Id;
        if (before != save.GooglePlayId)
        {
            newAccountLogin = true;
            save.Reset();
            newAccountLogin = true;
            save.Save(true);
        }
        // Nothing was played yet: with a higher number an old save would replace what another machine has played since.
        save.Save(false);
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

    /// <summary>Before the first connection: the game server asks at once whose game it is.</summary>
    protected override void OnStarted() => Login();
}
