using Quarv.Engine;

namespace Quarv;

/// <summary>Finds somebody for a quiz, or waits in a room of its own until somebody comes.</summary>
public sealed class QuizLobby(QuizMatchPanelHandler handler) : Lobby
{
    const int Players = 2;

    /// <summary>Rises with each search: an answer to an older one comes too late.</summary>
    int search;

    /// <summary>Neither a room nor a connection: somebody else has to take the seat.</summary>
    public Signal OnQuizMatchSearchFailed = new();
    public Signal startSearchingWaitingPlayer = new();

    public void OpenQuiz()
    {
        QVLobbyHandler.Instance?.SetCurrentLobby(QVLobbyType.Quiz);
        startSearchingWaitingPlayer.Raise();
        JoinRandomRoom();
    }

    public void StartSearchMatching() => handler.SearchMatching();

    public async void JoinRandomRoom()
    {
        int mine = ++search;
        if (!await IsFree())
        {
            if (mine == search) OnQuizMatchSearchFailed.Raise();
            return;
        }
        if (mine != search) return;
        SetPlayerProperties();
        JoinOrOpen(PlayMode.Quiz, Players);
    }

    /// <summary>Out of any room, and among those who can enter one.</summary>
    internal static async Task<bool> IsFree()
    {
        if (Rooms.Inside) Rooms.Leave();
        return (Client.State != RoomState.Offline || AuthenticationRoomnet.NetworkOn) && await RoomSession.Instance.Connect() == Access.Open
            && Client.State == RoomState.Lobby;
    }

    /// <summary>An answer that is still on its way finds nobody.</summary>
    public void Stop() => search++;

    protected override void OnJoinRandomFailed(string why) => OnQuizMatchSearchFailed.Raise();

    protected override void OnJoinedRoom(bool created)
    {
        if (!handler.IsSearching) Rooms.Leave();
        else if (Client.Players.Find(player => player != Client.Me) is { } other) handler.OnPlayerFound(other);
        else handler.ActivateCounter();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Client.PlayerEntered += OnPlayerEntered;
        Client.PlayerLeft += OnPlayerLeft;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        RoomSession.Current?.PlayerEntered -= OnPlayerEntered;
        RoomSession.Current?.PlayerLeft -= OnPlayerLeft;
    }

    void OnPlayerEntered(RoomPlayer other)
    {
        if (!handler.IsSearching) return;
        Client.SetOptions(open: false, visible: false, Players);
        handler.OnPlayerFound(other);
    }

    void OnPlayerLeft(RoomPlayer other) => handler.OnPlayerLeft();
}
