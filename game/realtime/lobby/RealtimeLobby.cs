using Quarv.Engine;

namespace Quarv;

/// <summary>Free ride in a room that the player chose, or in his own.</summary>
public sealed class RealtimeLobby : Lobby
{
    public const int maxPlayerCount = 6;
    const int MostNames = 4;

    int refused;
    Weather map;

    /// <summary>Drives off as soon as the room is there; others come when they like.</summary>
    public async void BeginRide(Weather city)
    {
        if (!await IsReady()) return;
        Prepare();
        (map, refused) = (city, 0);
        Create(RealtimeLobbyView.GiveRoomName());
    }

    public async void Join(string room)
    {
        if (!await IsReady()) return;
        Prepare();
        Client.Join(room);
    }

    void Prepare()
    {
        QVLobbyHandler.Instance?.SetCurrentLobby(QVLobbyType.Realtime);
        SetPlayerProperties();
        AuthenticationRoomnet.Wait(true);
    }

    void Create(string name)
    {
        var (options, properties) = GetRoomOptions(PlayMode.Realtime, maxPlayerCount, "", map, GameStatus.Ingame, SceneType.CITY, name);
        Client.Create(name, options, properties);
    }

    protected override void OnJoinedRoom(bool created)
    {
        RealtimeLobbyView.SetMinimapColor();
        RStartGame.StartGame();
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
        Fail(why);
    }

    static void Fail(string why)
    {
        AuthenticationRoomnet.Wait(false);
        RoomNews.TellRefusal(why);
    }
}
