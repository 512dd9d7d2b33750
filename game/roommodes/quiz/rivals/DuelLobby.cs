using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>A quiz against one friend: a room that holds his place until he comes, or has had enough.</summary>
public sealed class DuelLobby : Lobby
{
    const int Players = 2;

    /// <summary>Name of the friend, as the list of friends has it.</summary>
    public StringReference expectedFriend { get; } = new() { LocalValue = "" };

    /// <summary>The friend has not answered yet.</summary>
    public bool requestPanel { get; private set; }

    /// <summary>Both are here.</summary>
    public Signal startQuizDuel = new();
    public Signal friendLeft = new();

    /// <summary>The room is gone before the friend could enter it.</summary>
    public Signal Over = new();

    /// <summary>Who asks back says yes.</summary>
    public void OnRequestDuel(string friend, string idNumber)
    {
        if (DuelRequestsManager.Instance is { } calls && DuelRequestsManager.From(friend) is { } asked)
        {
            calls.Accept(asked);
            return;
        }
        (expectedFriend.Value, FriendsPanelGrid.idNumberForInvite) = (friend, idNumber);
        OnRequestDuel();
    }

    public async void OnRequestDuel()
    {
        if (!await IsReady()) return;
        Prepare();
        var (options, properties) = GetRoomOptionsQuiz(PlayMode.QuizFR, Players, Weather.Quiz);
        Client.Create(RealtimeLobbyView.GiveRoomName(), options, properties, expectedFriend.Value!);
    }

    /// <summary>Two who ask each other at the same moment would both wait alone: one of them comes to the other.</summary>
    public async void Meet(GameRequestInfo friend)
    {
        if (!requestPanel || friend.username != expectedFriend.Value || string.CompareOrdinal(friend.idnumber, Database.Instance.IdNumber) > 0) return;
        requestPanel = false;
        if (await QuizLobby.IsFree()) Join(friend.room);
        else Return();
    }

    /// <summary>Into the room of the friend who has asked.</summary>
    public void Join(string room)
    {
        Prepare();
        Client.Join(room);
    }

    void Prepare()
    {
        QVLobbyHandler.Instance?.SetCurrentLobby(QVLobbyType.QuizDuel);
        ModeSwitcher.Instance?.SwitchMode(PlayMode.QuizFR);
        SetPlayerProperties();
    }

    public void CloseDuel()
    {
        requestPanel = false;
        if (Rooms.Inside) Rooms.Leave();
        Return();
    }

    /// <summary>PLAY leads to others again: nobody starts a duel with it.</summary>
    public static void Return()
    {
        if (ModeSwitcher.Instance is { CurrentPlayMode: PlayMode.QuizFR } modes) modes.SwitchMode(PlayMode.Quiz);
    }

    protected override void OnJoinedRoom(bool created)
    {
        if (!created) return;
        requestPanel = true;
        var save = Database.Instance;
        API.Emit(FriendEvents.QuizDuel, new GameRequestInfo(Client.RoomName, expectedFriend.Value!, FriendsPanelGrid.idNumberForInvite, save.CurrentIcon, save.Xp,
            save.Subscription)
            { region = Prefstore.GetString(RoomnetRegionSelector.BestRegion) });
        if (DuelRequestsManager.From(expectedFriend.Value!) is { } friend) Meet(friend);
    }

    protected override void OnJoinRoomFailed(string why)
    {
        base.OnJoinRoomFailed(why);
        Return();
        Over.Raise();
    }

    protected override void OnCreateRoomFailed(string why)
    {
        base.OnCreateRoomFailed(why);
        Return();
    }

    void OnPlayerEntered(RoomPlayer friend)
    {
        if (!Client.IsMaster || !requestPanel) return;
        requestPanel = false;
        Client.SetOptions(open: false, visible: false, Players);
        StartDuelProcess();
    }

    void OnPlayerLeft(RoomPlayer friend) => friendLeft.Raise();

    public static void StartDuelProcess() => Client.Raise(QuizEvents.DuelStart);

    void OnDuelStart(RoomPlayer master, object?[] content) => startQuizDuel.Raise();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Client.PlayerEntered += OnPlayerEntered;
        Client.PlayerLeft += OnPlayerLeft;
        Client.On(QuizEvents.DuelStart, OnDuelStart);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        requestPanel = false;
        if (RoomSession.Current is not { } client) return;
        client.PlayerEntered -= OnPlayerEntered;
        client.PlayerLeft -= OnPlayerLeft;
        client.Off(QuizEvents.DuelStart, OnDuelStart);
    }
}
