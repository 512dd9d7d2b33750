using Quarv.Engine;
using Quarv.Managers;

namespace Quarv.Content;

/// <summary>Everything that speaks with the game server. It comes with the first scene and outlives all others.</summary>
static class AccountServices
{
    public static void AddTo(Scene scene)
    {
        if (QVSocketManager.Instance is not null) return;
        var home = scene.Add("Services");
        var usable = Assets.Load<GameEvent>("Events/SocketServerConnected");
        home.Add(new AppStartCrashDetection()).Crashed += () => WorldPicture.Quality = 0;
        home.Add(new ServisKontrol());
        home.Add(new SettingsController());
        AddFeats(home);
        home.Add(new CoralSocketIOComponent { Enabled = false, address = () => GameServer.Address() });
        home.Add(new QVSocketManager { onConnectedToSocketServer = usable });
        home.Add(new EmitQueueManager());
        home.Add(new ClanSystemController());
        home.Add(new HediyeVerici());
        Reel.AddTo(home);
        home.Add(new GameMissionManager());
        home.Add(new DQManager());
        home.Add(new DQSubEventManager());
        home.Add(new EarningMoneySystem());
        home.Add(new TwoMachines());

        var notices = new AccountNotices();
        home.Put(new Canvas(Depth.Notice, notices));
        var restore = home.AddChild("DataRestore");
        restore.Active = false;
        restore.Add(new DataRestore());
        var account = home.Add(new PlayerManager
        {
            banlandinPaneli = notices.Banned.Object,
            betaTestPopup = notices.StartedOver.Object,
            bannedPanel = home.Add(new BannedPanel { notice = notices.BannedForNow.Object, timeText = notices.Until }),
            DataRestoreObject = restore,
            LeaderboardReward = Prize(new LeaderboardRewardPopup()),
            ClanLeaderboardReward = Prize(new ClanLeaderboardRewardPopup()),
        });
        home.Add(new GameEventListener { Event = usable }).Response += account.LoadUserData;

        T Prize<T>(T popup) where T : LeaderboardRewardPopup
        {
            var place = home.AddChild("Prize");
            place.Active = false;
            return place.Add(popup);
        }
    }

    public static void AddFeats(SceneObject home)
    {
        home.Add(new AchievementManager { Achievements = Feats.All() }).PageWanted += () => Scenes.Find<MainMenu>()?.Open("Achievements");
        home.Add(new AchievementNews());
    }
}
