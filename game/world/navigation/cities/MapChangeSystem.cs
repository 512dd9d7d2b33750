using Quarv.Engine;

namespace Quarv;

/// <summary>Asks whoever drives slowly over a city's border whether to go on to the next one, and takes him to others there.</summary>
public sealed class MapChangeSystem : Lobby
{
    const float Fast = 50, RefusalHolds = 5, SecondsToConnect = 15;
    const int MostBefore = 4, MostTries = 4;

    bool _isComingFromMapChanger;
    int tries;
    Weather _newWeather;

    public static MapChangeSystem? Instance { get => field.Live(); private set; }

    /// <summary>He is being asked.</summary>
    public bool questionDialog { get; private set; }

    /// <summary>He is on the way, under a cover.</summary>
    public bool transition { get; private set; }

    /// <summary>False for a while after a refusal.</summary>
    public bool _ready { get; private set; } = true;

    static bool InOceanCity => Scenes.Active.Name is Constants.MultiplayerSceneDay or Constants.MultiplayerSceneNight;

    /// <summary>The city behind the border.</summary>
    public static Weather Next => InOceanCity ? Weather.Urban_City_Day : Weather.Night;

    public string informationText => InOceanCity
        ? "You will exit the borders of Zadu City and enter the borders of Zevevada City. Do you accept that?"
        : "You will exit the borders of Zevevada City and enter the borders of Zadu City. Do you accept that?";

    public override void SetPlayerProperties() => Client.SetMe(VxPlayerData.Card());

    protected override void OnCreated() => Instance = this;

    public void TriggerCollider()
    {
        if (ThisPlayer.Car is { speed: < Fast } && ThisPlayer.IsFree && _ready && !transition) questionDialog = true;
    }

    /// <summary>Whoever drives back into his city has answered; the next crossing asks again.</summary>
    public void LeaveCollider() => questionDialog = false;

    protected override void OnFrame()
    {
        if (ThisPlayer.IsOut || !ThisPlayer.IsFree) questionDialog = false;
    }

    public void RefuseToChangeMap()
    {
        (questionDialog, _ready) = (false, false);
        Cancel(AskAgain);
        After(RefusalHolds, AskAgain);
    }

    void AskAgain() => _ready = true;

    public void ChangeMap()
    {
        if (transition || !Rooms.Inside) return;
        LoadingScreenUIManager.RefreshLoadingBg(Constants.weatherStringCouple[Next]);
        (questionDialog, transition, _newWeather) = (false, true, Next);
        Client.Leave();
        Run(InitiateStuff(_newWeather));
    }

    async Routine InitiateStuff(Weather wt)
    {
        (_newWeather, _isComingFromMapChanger) = (wt, true);
        await Wait.RealSeconds(1);
        double late = Clock.RealTime + SecondsToConnect;
        await Wait.Until(() => Client.State == RoomState.Lobby || Clock.RealTime > late);
        // The list of rooms comes a moment later.
        await Wait.RealSeconds(1);
        if (Client.State != RoomState.Lobby)
        {
            GiveUp();
            return;
        }
        API.CameFromMapChangerBoolean = true;
        SetPlayerProperties();
        if (GetSuitableRoom(wt) is { } room)
        {
            Log.Info("Found a valid room, joining it; " + room.Name);
            Client.Join(room.Name);
            return;
        }
        string name = tries == 0 ? RealtimeLobbyView.GiveRoomName() : RealtimeLobbyView.GiveNextRoomName();
        var (options, properties) = GetRoomOptions(PlayMode.Realtime, RealtimeLobby.maxPlayerCount, "", wt, GameStatus.Ingame, SceneType.CITY, name);
        Client.Create(name, options, properties);
    }

    /// <summary>A free ride under way there that anybody may join and that has room.</summary>
    static RoomListing? GetSuitableRoom(Weather wt) => Client.Rooms.Values.FirstOrDefault(room => room.Open && room.Players <= MostBefore && room.Players < room.Size
        && room.Properties.GetValueOrDefault(RoomKeys.Map) is int map && map == (int)wt && room.Properties.Get<int>(RoomKeys.Mode) == (int)PlayMode.Realtime
        && room.Properties.Get<string>(RoomKeys.Password) is null or "" && room.Properties.GetValueOrDefault(RoomKeys.Status) is int and not (int)GameStatus.Lobby);

    protected override void OnJoinedRoom(bool created)
    {
        if (!_isComingFromMapChanger)
        {
            Log.Info("It's not coming from mapchanger... So goodbye!");
            return;
        }
        RealtimeLobbyView.SetMinimapColor();
        RStartGame.StartGame();
    }

    protected override void OnCreateRoomFailed(string why) => TryAgain("CreateRoomFailed, trying to initiate again.");
    protected override void OnJoinRoomFailed(string why) => TryAgain("OnRoomnetJoinRoomFailed, trying to initiate again.");

    void TryAgain(string what)
    {
        if (!_isComingFromMapChanger) return;
        Log.Info(what);
        if (++tries < MostTries) Run(InitiateStuff(_newWeather));
        else GiveUp();
    }

    /// <summary>His old room may be full by now, so he reads it in the menu.</summary>
    void GiveUp()
    {
        (_isComingFromMapChanger, API.CameFromMapChangerBoolean) = (false, false);
        Rooms.Leave();
        RoomNews.Tell("The road is closed", "No way led into the next city, so you are back in your garage. Nothing of yours is lost.");
        ApplicationKit.LoadScene(Constants.Menu);
    }
}

/// <summary>Lies across the road where a city ends.</summary>
public sealed class MapChangeSystemCollider : Component
{
    protected override void OnTriggerEntered(Collider other)
    {
        if (ThisPlayer.Owns(other)) Object.GetAbove<MapChangeSystem>()?.TriggerCollider();
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (ThisPlayer.Owns(other)) Object.GetAbove<MapChangeSystem>()?.LeaveCollider();
    }
}
