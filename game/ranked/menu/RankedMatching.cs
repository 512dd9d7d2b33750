using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>
/// Looks for somebody of the player's strength: within a hundred points, then within more. Who is found stays found; when nobody comes, the game
/// sends somebody.
/// </summary>
public sealed class RankedMatching : SingletonBehaviour<RankedMatching>
{
    /// <summary>What rooms tell: the rating of who made them, by which they are found, and how far he looks.</summary>
    const string EloProperty = "C0", FilterProperty = "C1";

    /// <summary>Seconds in a room of one's own before looking farther, and between two rooms.</summary>
    const float Stays = 5, Between = 2;

    /// <summary>Seconds for which the names of both are seen.</summary>
    const float Seen = 0.4f;

    static readonly int[] windows = [100, 300, 500];

    RunningRoutine? search;
    string? _levelName;
    bool isLeaving;

    /// <summary>The room that lets him in is one of this search.</summary>
    bool isAsking;

    public bool IsSearching { get; private set; }

    /// <summary>When it began, in real time.</summary>
    public double Since { get; private set; }

    /// <summary>None before somebody is there.</summary>
    public RoomPlayer? Found { get; private set; }

    /// <summary>The map that is needed soon.</summary>
    public Signal<string> Opening = new();

    /// <summary>Somebody is there: his name.</summary>
    public Signal<string> Met = new();

    static RoomClient Client => RoomSession.Instance.Client;

    static bool IsHere => Rooms.Inside && Client.Options.Lobby == RoomProtocol.RatedLobby;

    protected override void OnCreated()
    {
        base.OnCreated();
        Prefstore.SetInt(OnlineRankedRaceBotModeController.Mode, 0);
        Client.Joined += Listen;
    }

    /// <summary>Only the master says where it goes.</summary>
    void Listen(bool created)
    {
        // What lets him in from now on may be the ride of a friend whom he follows.
        isAsking = false;
        if (IsHere) Client.SceneView(ViewIds.Ranked).On(SceneCalls.Level, (_, content) =>
        {
            if (content is [string level] && IsMap(level)) _levelName = level;
        });
    }

    static bool IsMap(string level) => level is Constants.FestivalNight or Constants.CountryCity;

    /// <summary>Seconds until the game sends somebody: the better one is, the fewer there are.</summary>
    public static int WaitOf(int rating, Random dice) => rating > 3000 ? dice.Next(35, 45) : rating > 2500 ? dice.Next(30, 40) : dice.Next(20, 30);

    public static string MapOf(int draw) => draw <= 50 ? Constants.FestivalNight : Constants.CountryCity;

    public void StartMatchmaking()
    {
        if (IsSearching) return;
        // Others would take the room for one of theirs.
        QVLobbyHandler.Instance?.SetCurrentLobby(QVLobbyType.Singleplayer);
        (IsSearching, isAsking, Since, Found) = (true, false, Clock.RealTime, null);
        search = Run(Search());
    }

    /// <summary>He doesn't want to any more. The connection stays.</summary>
    public void Disconnect()
    {
        if (!IsSearching || isLeaving) return;
        search?.Stop();
        (IsSearching, Found) = (false, null);
        if (IsWaiting) Rooms.Leave();
    }

    /// <summary>In a room in which a rival finds him, or on the way into it.</summary>
    bool IsWaiting => IsHere || isAsking && Client.State == RoomState.Entering;

    /// <summary>Whoever begins to look for something else doesn't race.</summary>
    protected override void OnFrame()
    {
        if (IsSearching && QVLobbyHandler.Instance is { CurrentLobby: not QVLobbyType.Singleplayer }) Disconnect();
    }

    async Routine Search()
    {
        int rating = Database.Instance.RankPoint;
        double end = Since + WaitOf(rating, Random.Shared);
        string map = MapOf(Random.Shared.Next(100));
        Opening.Raise(map);
        _ = RoomSession.Instance.Connect();
        for (int stage = 0; Clock.RealTime < end; stage = Math.Min(stage + 1, windows.Length - 1))
        {
            await Wait.Until(() => Client.State is RoomState.Lobby or RoomState.InRoom || Clock.RealTime > end);
            if (Client.State == RoomState.InRoom && !IsHere) Rooms.Leave();
            if (Client.State != RoomState.Lobby) continue;
            isAsking = true;
            Look(rating, stage);
            double until = stage == windows.Length - 1 ? end : Clock.RealTime + Stays;
            await Wait.Until(() => IsHere && Client.Players.Count == 2 || Clock.RealTime > until || Client.State == RoomState.Offline);
            if (IsHere && Client.Players.Count == 2) await Meet(map);
            if (isLeaving) return;
            Rooms.Leave();
            isAsking = false;
            await Wait.RealSeconds(Between);
        }
        if (Rooms.Inside) Rooms.Leave();
        Prefstore.SetInt(OnlineRankedRaceBotModeController.Mode, 1);
        Load(map);
    }

    /// <summary>An own room comes in the same step, so two who press at the same moment meet.</summary>
    void Look(int rating, int stage)
    {
        _levelName = null;
        Client.SetMe(PlayerProperties());
        Client.JoinRandomOrCreate(RoomProtocol.RatedLobby, 2,
            [new(EloProperty, Compare.More, rating - windows[stage]), new(EloProperty, Compare.Less, rating + windows[stage])],
            $"{Guid.NewGuid()}", new(2, Listed: [EloProperty, FilterProperty], Lobby: RoomProtocol.RatedLobby),
            new() { [EloProperty] = rating, [FilterProperty] = stage, [RoomKeys.Mode] = (int)PlayMode.RankedRacing });
    }

    static Dictionary<string, object?> PlayerProperties()
    {
        var save = Database.Instance;
        return new(VxPlayerData.Card())
        {
            ["VXMember"] = save.Subscription, ["Icon"] = save.CurrentIcon, ["RankPoint"] = save.RankPoint, ["League"] = RankSystemUI.Rating is { } rating ? $"{RankLeaugeInfos.GetLeauge(rating)}" : "",
            ["Idnumber"] = save.IdNumber,
        };
    }

    /// <summary>Both read whom they race against, and drive off. If the other one goes before, the search goes on.</summary>
    async Routine Meet(string map)
    {
        Found = Client.Players.Find(player => player != Client.Me);
        Met.Raise(Found!.Name);
        Client.SetMe(new() { ["Masterclient"] = Client.IsMaster });
        if (Client.IsMaster)
        {
            Client.SetOptions(open: false, visible: false, 2);
            Client.SceneView(ViewIds.Ranked).Call(SceneCalls.Level, map);
            _levelName = map;
        }
        Client.Flush();
        double seen = Clock.RealTime + Seen;
        await Wait.Until(() => !IsHere || Client.Players.Count < 2 || _levelName is not null && Clock.RealTime > seen);
        if (!IsHere || Client.Players.Count < 2 || _levelName is null)
        {
            Found = null;
            return;
        }
        Prefstore.SetInt(OnlineRankedRaceBotModeController.Mode, 0);
        // The other one may be there first.
        Rooms.Paused = true;
        Load(_levelName);
    }

    void Load(string map)
    {
        isLeaving = true;
        // While he looked for a rival he could choose another car, or paint it.
        CarCustomizationMarketManager.Instance?.LeaveUnpaid();
        if (Rooms.Inside) Client.SetMe(PlayerProperties());
        LevelLaunch.FreeDrive();
        ModeManager.Played = ModeManager.Ranked;
        ApplicationKit.LoadScene(map);
    }

    protected override void OnDestroyed()
    {
        Client.Joined -= Listen;
        // Whoever has driven off in another way would be found there, and not come.
        if (IsSearching && !isLeaving && IsWaiting) Client.Leave();
        base.OnDestroyed();
    }
}
