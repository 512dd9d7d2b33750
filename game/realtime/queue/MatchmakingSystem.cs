using Quarv.Engine;
using Told = Quarv.GenericRoomResponse.Room;

namespace Quarv;

/// <summary>
/// Looks for others to play a mode with, in the menu and beside a shared ride. The game server knows who waits, and says when a match is
/// complete; whoever is silent for some seconds has left.
/// </summary>
public sealed partial class MatchmakingSystem : Lobby
{
    public const string Parking = ModeManager.Parking, Traffic = ModeManager.Traffic, Arena = OBRManager.Mode, TeamArena = "OBR_2V2";

    const float Pulse = 2.5f;
    const int Unknown = 1;

    /// <summary>What a search looks for.</summary>
    /// <param name="Match">The one that he comes from, in which a team finds itself again.</param>
    /// <param name="IsAgain">Asked for with a result. What one does beside a ride ends with it.</param>
    sealed record Search(string Type, bool TwoAreEnough = false, int Match = 0, bool IsAgain = false);

    /// <summary>Goes on in the next scene: another city, or the one from which he came to a match.</summary>
    static Search? carriedOn;

    /// <summary>Has led to the last match.</summary>
    static Search? answered;

    readonly OBRMenuLobbyUI elapsed = new();
    float _heartbeatTimer = 3;

    /// <summary>Counts each way into the queue and out of it; the last one that the server has not answered yet.</summary>
    int entries, asked;

    public static MatchmakingSystem? Instance { get => field.Live(); private set; }

    /// <summary>None in a shared ride.</summary>
    public MenuMatchmakingHelper? menuMatchmakingHelper { get => field.Live(); set; }

    /// <summary>In the queue: the server is told every few seconds.</summary>
    public bool startedRoomSearch { get; private set; }

    public string roomType { get; private set; } = Arena;
    public int roomCapacity => roomType == Parking ? 2 : 4;

    /// <summary>Who waits with him, as last told.</summary>
    public Told? currentRoom { get; private set; }
    public int roomName => currentRoom?.name ?? -1;

    /// <summary>With a friend, in a room that is closed until one of them looks for rivals.</summary>
    public bool IsParty => startedRoomSearch && currentRoom is { } room && !room.players.Exists(player => player.isMaster);

    public bool matchFound => roomTransition || startedRoomSearch && currentRoom?.players.Count >= roomCapacity;
    public string timeText => $"{elapsed.minute}:{elapsed.second}";

    /// <summary>Two are enough.</summary>
    public bool enterBattleRoyaleSingleToggle
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (startedRoomSearch && !IsParty) Enter();
        }
    }

    /// <summary>The choice of modes over the road.</summary>
    public bool modsPanel { get; private set; }

    /// <summary>A friend does not come, and why.</summary>
    public Signal<string, Phrase> Declined = new();

    /// <summary>A match is complete.</summary>
    public Signal Found = new();

    public void ModsPanel()
    {
        if (RacingSystem.Instance is not { raceInProgress: true, racer: true }) OpenCloseModsPanel();
    }

    void OpenCloseModsPanel() => modsPanel = !modsPanel;

    /// <summary>Whether the server has the mode open.</summary>
    public static bool Check(string modName) => ExternalDatabase.Instance.infosFromServer.GetValueOrDefault(modName) != "0";

    public void SetModeType(string modType) => roomType = modType;

    /// <summary>Whoever looks already begins anew.</summary>
    public void SearchRoom()
    {
        Begin(null);
        Enter();
    }

    void Begin(Told? room)
    {
        PlayerManagerInGame.isMods = !IsInMenu;
        entries++;
        (_alreadyRanInit, startedRoomSearch, currentRoom) = (false, true, room);
        elapsed.StartSearchingUI();
    }

    static bool IsInMenu => Scenes.Active.Name == Constants.Menu;

    async void Enter()
    {
        int mine = asked = ++entries;
        var reply = await API.EmitFindRoom(new(roomType, -1, enterBattleRoyaleSingleToggle)).OrNone();
        if (mine == asked) asked = 0;
        if (mine != entries || _alreadyRanInit || reply is null) return;
        if (reply is { Success: true, room: { } room }) currentRoom = room;
        else
        {
            LeaveMatchmakingQueue();
            RoomNews.Tell("That did not work", "The game server does not let you look for others now. Try it again later.");
        }
    }

    protected override void OnFrame()
    {
        if (!startedRoomSearch || _alreadyRanInit || (_heartbeatTimer -= Clock.RealDelta) > 0) return;
        _heartbeatTimer = Pulse;
        if (currentRoom is not null) Heartbeat();
        // Whoever asks again before the answer waits from the beginning.
        else if (asked == 0) Enter();
    }

    /// <summary>A server that has begun anew knows nobody, so he enters again; a friend would have to be asked again.</summary>
    async void Heartbeat()
    {
        int mine = entries;
        var reply = await API.EmitHeartbeat(new(roomType, roomName, enterBattleRoyaleSingleToggle)).OrNone();
        if (mine != entries || _alreadyRanInit) return;
        if (reply is { Success: true, room: { } room }) currentRoom = room;
        else if (reply is not { Status: Response.Refused, code: Unknown }) return;
        else if (IsParty) LeaveMatchmakingQueue();
        else Enter();
    }

    public void LeaveMatchmakingQueue()
    {
        bool waited = startedRoomSearch;
        entries++;
        PlayerManagerInGame.isMods = false;
        (startedRoomSearch, currentRoom) = (false, null);
        elapsed.StopSearchingUI();
        if (waited) _ = API.EmitLeaveRoom(new(roomType, -1, false)).OrNone();
    }

    /// <summary>The player has said yes to a friend.</summary>
    public async void GetObrReady(ObrRequestInfo info)
    {
        if (menuMatchmakingHelper is not { } menu || !await menu.PrepareForSearch())
        {
            RJoinRequestManager.Refuse(info, RJoinRequestManager.NotInMenu);
            return;
        }
        var reply = await API.ReplyOnlineBattleRoyaleInvite(new(true, info.sender.idnumber, "")).OrNone();
        if (reply is { Success: true, room: { } room }) ObrStuff(room);
        else Declined.Raise(info.sender.username, "is no longer waiting");
    }

    /// <summary>Whoever has gone on meanwhile doesn't come back for it.</summary>
    async void OnOnlineBattleRoyaleInviteReply(OnlineBattleRoyaleInviteReplyResponse answer)
    {
        if (!answer.reply || answer.room is null)
        {
            DisplayRoomRefuse(answer.friendUsername, answer.reason);
            return;
        }
        if (_alreadyRanInit || menuMatchmakingHelper is not { onQueue: true, mode: TeamArena }) return;
        if (await API.JoinToFriendsRoom(new(TeamArena, answer.room.name, false)).OrNone() is { Success: true, room: { } room }) ObrStuff(room);
    }

    void ObrStuff(Told room)
    {
        SetModeType(TeamArena);
        Begin(room);
    }

    /// <summary>Looks for rivals, with the friend or without one.</summary>
    public async void TakeToTheNextStep()
    {
        if (!IsParty)
        {
            SetModeType(TeamArena);
            SearchRoom();
            return;
        }
        int mine = entries;
        elapsed.StartSearchingUI();
        if (await API.UnlockRoom(new(TeamArena, roomName, false)).OrNone() is { Success: true, room: { } room } && mine == entries) currentRoom = room;
    }

    void DisplayRoomRefuse(string friendName, string reason)
    {
        Scenes.Find<FriendsPanelGrid>()?.fps.FirstOrDefault(friend => friend.PlayerData.username == friendName)?.OnInviteAnswerCameBack();
        Declined.Raise(friendName, reason == "" ? "has refused your invite." : "is not in valid state to join.");
    }

    protected override void OnCreated()
    {
        Instance = this;
        API.CbInitGame += InitGame;
        API.OnOnlineBattleRoyaleInviteReply += OnOnlineBattleRoyaleInviteReply;
    }

    /// <summary>The menu is only the way to the next match.</summary>
    public static bool IsForAgain => carriedOn is { IsAgain: true };

    /// <summary>Whoever has just played wants to play again: as before, and with the same friend.</summary>
    public static void Again(string type) => carriedOn = (answered?.Type == type ? answered : new(type)) with { IsAgain = true };

    /// <summary>He drives in a city until there is a match.</summary>
    public void TakeAlong()
    {
        carriedOn = new(roomType, enterBattleRoyaleSingleToggle);
        LeaveMatchmakingQueue();
    }

    protected override void OnStarted()
    {
        if (carriedOn is not { } search) return;
        carriedOn = null;
        if (!IsInMenu)
        {
            SetModeType(search.Type);
            enterBattleRoyaleSingleToggle = search.TwoAreEnough;
            SearchRoom();
        }
        else if (search.IsAgain && menuMatchmakingHelper is { } menu) menu.Run(() => menu.Return(search.Type, search.TwoAreEnough, search.Match));
    }

    /// <summary>After a match with a friend: he finds him again, or waits for him.</summary>
    public async void Rejoin(int match)
    {
        if (await API.JoinToFriendsRoom(new(TeamArena, match, false)).OrNone() is { Success: true, room: { } room }) ObrStuff(room);
    }

    /// <summary>Whoever leaves the menu or the ride has left the queue, too.</summary>
    protected override void OnDestroyed()
    {
        API.CbInitGame -= InitGame;
        API.OnOnlineBattleRoyaleInviteReply -= OnOnlineBattleRoyaleInviteReply;
        PlayerManagerInGame.isMods = false;
        if (_alreadyRanInit || !startedRoomSearch) return;
        if (Rooms.Inside) TakeAlong();
        else LeaveMatchmakingQueue();
    }
}

/// <summary>How long a search has run.</summary>
public sealed class OBRMenuLobbyUI
{
    double startTime;

    public bool isSearching { get; private set; }
    public string minute => $"{(int)Timing.TotalMinutes:00}";
    public string second => $"{Timing.Seconds:00}";

    TimeSpan Timing => isSearching ? TimeSpan.FromSeconds(Clock.RealTime - startTime) : default;

    public void StartSearchingUI() => (isSearching, startTime) = (true, Clock.RealTime);
    public void StopSearchingUI() => isSearching = false;
}
