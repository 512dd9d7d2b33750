using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Managers;

/// <summary>Keeps the save here and the one on the game server alike.</summary>
public sealed partial class PlayerManager : Component
{
    const int LeastPause = 10;
    const float UntilAskedAgain = 15;

    bool asksAgain;

    public static Signal UserDataReceived = new(), UserDataReceiveFailed = new();

    /// <summary>After a load; true when the cloud copy was taken.</summary>
    public static Signal<bool> OnUserServerDataReceived = new();

    /// <summary>What another machine of his has played is here now.</summary>
    public static Signal SaveArrived = new();

    /// <summary>Settings of the server, from the last account record.</summary>
    public static Dictionary<string, string>? infos { get; private set; }

    /// <summary>The account record has been applied.</summary>
    public static bool isCloud { get; private set; }

    /// <summary>The server's record was seen in this run, so the copy there may be replaced.</summary>
    public static bool savedInThisSession { get; private set; }

    public static long LastUserSavedTime { get; private set; }

    public SceneObject? banlandinPaneli { get => field.Live(); set; }
    public SceneObject? betaTestPopup { get => field.Live(); set; }
    public BannedPanel? bannedPanel { get => field.Live(); set; }
    public SceneObject? DataRestoreObject { get => field.Live(); set; }

    public LeaderboardRewardPopup? LeaderboardReward { get => field.Live(); set; }
    public ClanLeaderboardRewardPopup? ClanLeaderboardReward { get => field.Live(); set; }

    public GameEvent? onConnectedToWebServer { get => field.Live(); set; }
    public GameEvent? reLoginIfAlreadyConnected { get => field.Live(); set; }
    public GameEvent? onUserDataReceived { get => field.Live(); set; }

    static Database Save => Database.Instance;

    /// <summary>The account has not been loaded yet.</summary>
    public static void Forget()
    {
        (infos, isCloud, savedInThisSession) = (null, false, false);
        (Database.ServerDataParsed, Database.Conflict, DailyReward.now) = (false, false, default);
        OtherSave.Waiting = null;
    }

    protected override void OnCreated()
    {
        Forget();
        if (ServisKontrol.Instance is { } account)
        {
            account.SignIn += () => onConnectedToWebServer?.Raise();
            account.SignIn += ReLoginIfAlreadyConnected;
        }
        OnUserServerDataReceived += OnUserServerData;
        World.Paused += OnPaused;
        World.Quitting += OnQuitting;
    }

    protected override void OnDestroyed() => OnUserServerDataReceived -= OnUserServerData;

    public async void LoadUserData()
    {
        Save.DailyQuestLog = new() { ["LoadUserData"] = "false" };
        if (!ServisKontrol.SignedInAnyNetwork)
        {
            Log.Warning("LoadUserData() SignedInAnyNetwork false");
            return;
        }
        try { Apply(await API.EmitGetUserData()); }
        catch (APIException)
        {
            savedInThisSession = false;
            Run(AskAgain);
        }
        catch (Exception error)
        {
            savedInThisSession = false;
            Log.Error("Applying the account's record", error);
        }
    }

    /// <summary>Until the record is here, after each lost connection anew, nothing is uploaded and nobody sees him online.</summary>
    async Routine AskAgain()
    {
        if (asksAgain) return;
        asksAgain = true;
        await Wait.RealSeconds(UntilAskedAgain);
        asksAgain = false;
        if (!savedInThisSession || !QVSocketManager.alreadyConnected) LoadUserData();
    }

    public void ReLoginIfAlreadyConnected()
    {
        if (!QVSocketManager.alreadyConnected) return;
        LoadUserData();
        reLoginIfAlreadyConnected?.Raise();
    }

    static bool rehearsed;

    /// <summary>The first writing of a save takes long; a loading picture hides it, a street does not.</summary>
    public static void Rehearse()
    {
        if (rehearsed) return;
        rehearsed = true;
        WireJson.WriteRequest(new SetDataRequest(Save.ToJson()));
    }

    /// <summary>Sends the whole save. It may decline; whoever calls next tries again.</summary>
    public static async void SaveUserData()
    {
        if (!ServisKontrol.SignedInAnyNetwork) Log.Warning("SaveUserData() SignedInAnyNetwork false");
        else if (!Database.ServerDataParsed) Log.Warning("SaveUserData() ServerDataParsed false");
        else if (!savedInThisSession) Log.Info("[REQUIRED] Get Data Required");
        // The account's own copy waits on the server for the end of the ban.
        else if (Save.Banned) Log.Info("SaveUserData() Banned");
        else if (OtherSave.Waiting is not null) Log.Info("SaveUserData() The player has yet to choose his save");
        else if (await API.EmitSetUserData(new(Save.ToJson())).OrNone() is { } reply) Saved(reply);
    }

    static void Saved(Response reply)
    {
        if (!reply.Success)
        {
            Save.Save(false);
            Log.Warning("--- User Couldnt Saved To the Server ---\n" + reply.Desc);
            return;
        }
        if (reply.Desc == "found" && reply.Data is { } data)
        {
            if (CloudCopy.Read(data) is not { } copy)
            {
                ReportUnreadable();
                return;
            }
            switch (OrderTo(reply))
            {
                case SaveOrder.Parted: OtherSave.Waiting = copy; return;
                case SaveOrder.Later:
                    // The other one has only been saved more often, unless it came with an answer before this one.
                    if (Save.Trail.To(copy.Trail) == SaveOrder.Parted) OtherSave.Pass(copy, reply.LastSaveNo);
                    return;
            }
            BackUp();
            copy.Apply(reply.LastSaveNo);
            Log.Warning("--- Server Data Choosed (User Selected) --- ");
            Save.Save(false);
            ShowSave();
            SaveArrived.Raise();
        }
        LastUserSavedTime = DateTime.UtcNow.Ticks;
        Log.Info("--- User Saved To Server --- ");
        if (reply.Desc != "new_user") return;
        Log.Info("New User Created ");
        UserDataReceived.Raise();
        // From now on there is a record to load, with the settings of the server and the gifts of the day.
        QVSocketManager.Instance?.onConnectedToSocketServer?.Raise();
    }

    /// <summary>For developers' buttons.</summary>
    public static void FakeLogin() => ServisKontrol.Instance?.GirisYap();
    public static void ResetDatabase() => Save.Reset();

    static void OnUserServerData(bool withConflict) => Log.Info($"<color=green>User Server Received conflict: {withConflict} </color>");

    void OnPaused(bool now)
    {
        if (!ServisKontrol.SignedInAnyNetwork) Log.Warning("OnApplicationPause SaveUserData False: NotLoggedIn ");
        else if (!GameManager.AppStarted || !now) return;
        else if (new TimeSpan(DateTime.UtcNow.Ticks - LastUserSavedTime).TotalSeconds > LeastPause) SaveUserData();
        else Log.Info("10 saniye geçmediğinden kayıt yapılmadı");
    }

    static void OnQuitting()
    {
        if (ServisKontrol.SignedInAnyNetwork) SaveUserData();
        else Log.Warning("OnApplicationQuit SaveUserData False: NotLoggedIn ");
    }
}
