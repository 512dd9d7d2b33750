using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>From a meeting straight into the city of a free ride that is under way.</summary>
public sealed class FreerideLobby : Lobby
{
    static readonly string[] modesOfTheirOwn = ["OnlineTrafficDriving", "OnlineBattleRoyale"];

    public void SetRealtimeLobby() => QVLobbyHandler.Instance?.SetCurrentLobby(QVLobbyType.Realtime);

    public override void SetPlayerProperties() => Client.SetMe(VxPlayerData.Card());

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (!Scenes.Loaded.Any(scene => modesOfTheirOwn.Contains(scene.Name))) Prefstore.SetString("currentMode", "onlineGameplay");
        Client.On(RoomScreenEvents.RoomLeft, OnBrokenUp);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        RoomSession.Current?.Off(RoomScreenEvents.RoomLeft, OnBrokenUp);
    }

    static void OnBrokenUp(RoomPlayer master, object?[] content) => Client.Leave();

    protected override void OnJoinedRoom(bool created)
    {
        RealtimeLobbyView.SetMinimapColor();
        RStartGame.StartGame();
    }

    /// <summary>Nobody drives: the menu offers other ways.</summary>
    protected override void OnJoinRandomFailed(string why)
    {
        Rooms.Leave();
        RoomNews.TellRefusal(why);
        ApplicationKit.LoadScene(Constants.Menu);
    }
}
