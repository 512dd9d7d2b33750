using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>Free ride in a room that the player chose, or in his own.</summary>
public sealed class RealtimeLobby : FreerideLobby
{
    public const int maxPlayerCount = 6;
    const int MostNames = 4;

    /// <summary>The named room wants another password than the player has said.</summary>
    public static Signal<string, string> AsksPassword = new();

    int refused;
    bool isOpen;
    (Weather Map, GameStatus Status) made;
    (string Room, string Password) wanted;

    /// <summary>In a room whose ride has not begun: its screen opens. True for whoever made it.</summary>
    public Signal<bool> Opened = new();

    /// <summary>Out of the room again, wanted or not.</summary>
    public Signal Closed = new();

    /// <summary>A room that waits for its master's start.</summary>
    public void CreateRoom() => Create(Weather.EldergateDay, GameStatus.Lobby);

    public void OnClick_CreateRoom() => CreateRoom();

    /// <summary>Drives off as soon as the room is there; others come when they like.</summary>
    public void BeginRide(Weather city) => Create(city, GameStatus.Ingame);

    async void Create(Weather map, GameStatus status)
    {
        if (!await IsReady()) return;
        Prepare();
        (made, refused) = ((map, status), 0);
        Create(RealtimeLobbyView.GiveRoomName());
    }

    public async void Join(string room, string password = "")
    {
        if (!await IsReady()) return;
        Prepare();
        wanted = (room, password);
        Client.Join(room, password);
    }

    void Prepare()
    {
        QVLobbyHandler.Instance?.SetCurrentLobby(QVLobbyType.Realtime);
        SetPlayerProperties();
        AuthenticationRoomnet.Wait(true);
        AdnexoManager.instance?.adInterstitialManager?.ShowAdToJoinRoom();
    }

    void Create(string name)
    {
        var (options, properties) = GetRoomOptions(PlayMode.Realtime, maxPlayerCount, "", made.Map, made.Status, SceneType.CITY, name);
        Client.Create(name, options, properties);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Client.Left += OnLeftRoom;
        Client.Disconnected += OnLost;
        Client.MasterChanged += OnMasterSwitched;
        Client.On(RoomScreenEvents.RoomLeft, OnBrokenUp);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (RoomSession.Current is not { } client) return;
        client.Left -= OnLeftRoom;
        client.Disconnected -= OnLost;
        client.MasterChanged -= OnMasterSwitched;
        client.Off(RoomScreenEvents.RoomLeft, OnBrokenUp);
    }

    protected override void OnJoinedRoom(bool created)
    {
        if (!Rooms.IsFreeRide)
        {
            // Whoever asked him in waits for rivals there.
            AuthenticationRoomnet.Wait(false);
            Rooms.Leave();
            RoomNews.Tell("The room is closed", "The ride goes on somewhere else by now");
            return;
        }
        RealtimeLobbyView.SetMinimapColor();
        if (Rooms.IsUnderWay)
        {
            RStartGame.StartGame();
            return;
        }
        AuthenticationRoomnet.Wait(false);
        isOpen = true;
        Opened.Raise(created);
    }

    void OnLost(string why)
    {
        if (!isOpen) return;
        Close();
        if (RoomSession.Instance.RideAfter(why) is not { } ride)
        {
            RoomNews.TellLost(why);
            return;
        }
        // After all others have heard of it, who end what belonged to the room.
        MainThread.Post(Prepare);
        RoomSession.Instance.Return(ride, refused =>
        {
            AuthenticationRoomnet.Wait(false);
            if (refused == "") RoomNews.TellLost();
            else RoomNews.TellRefusal(refused);
        });
    }

    void Close()
    {
        isOpen = false;
        Closed.Raise();
    }

    void OnLeftRoom(bool wanted)
    {
        Close();
        if (!wanted) RoomNews.Tell("You were sent away", "Whoever leads this room has closed it to you. Other rooms are open.");
    }

    /// <summary>Nobody could start the ride any more.</summary>
    void OnMasterSwitched(RoomPlayer master)
    {
        if (master == Client.Me && !Rooms.IsUnderWay) LeaveClosed();
    }

    void OnBrokenUp(RoomPlayer master, object?[] content)
    {
        if (master != Client.Me) LeaveClosed();
    }

    /// <summary>The master says so and goes: it is told once.</summary>
    void LeaveClosed()
    {
        if (!isOpen) return;
        isOpen = false;
        Rooms.Leave();
        RoomNews.Tell("The room has closed", "Whoever made it has left. Choose another room, or make your own.");
    }

    /// <summary>Another room has the name, perhaps one that is not listed.</summary>
    protected override void OnCreateRoomFailed(string why)
    {
        base.OnCreateRoomFailed(why);
        if (RoomSession.Current?.State == RoomState.Lobby && ++refused < MostNames) Create(RealtimeLobbyView.GiveNextRoomName());
        else Fail(why);
    }

    protected override void OnJoinRoomFailed(string why)
    {
        base.OnJoinRoomFailed(why);
        if (why != "wrong password")
        {
            Fail(why);
            return;
        }
        AuthenticationRoomnet.Wait(false);
        AsksPassword.Raise(wanted.Room, wanted.Password);
    }

    static void Fail(string why)
    {
        AuthenticationRoomnet.Wait(false);
        RoomNews.TellRefusal(why);
    }
}
