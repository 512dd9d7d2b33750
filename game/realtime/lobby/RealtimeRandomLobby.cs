using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>Free ride at once: into the city of an open ride that is under way.</summary>
public sealed class RealtimeRandomLobby : FreerideLobby
{
    Weather? city;

    /// <summary>No open ride is under way: the player may begin one.</summary>
    public Signal NobodyDrives = new();

    public void JoinRandomRoom() => Join(null);

    /// <summary>Wherever somebody drives by now; else the player begins in this city. Of two who do so at once the second finds the first.</summary>
    public void JoinOrBegin(Weather map) => Join(map, anywhere: true);

    /// <summary>In this city. When nobody drives there, the player is the first.</summary>
    public void JoinRandomRoom(Weather map) => Join(map);

    async void Join(Weather? map, bool anywhere = false)
    {
        if (!await IsReady()) return;
        city = map;
        QVLobbyHandler.Instance?.SetCurrentLobby(QVLobbyType.RealtimeRandom);
        SetPlayerProperties();
        AuthenticationRoomnet.Wait(true);
        var wanted = GetRoomOptions(PlayMode.Realtime, "", GameStatus.Ingame);
        if (map is not { } chosen)
        {
            Client.JoinRandom("", RealtimeLobby.maxPlayerCount, wanted);
            return;
        }
        Condition there = new(RoomKeys.Map, Compare.Equal, (int)chosen),
            hour = new(RoomKeys.DayNight, Compare.Equal, DayAndNightController.ValueOf(chosen, DayAndNightController.WantsNight));
        string name = RealtimeLobbyView.GiveRoomName();
        var (options, properties) = GetRoomOptions(PlayMode.Realtime, RealtimeLobby.maxPlayerCount, "", chosen, GameStatus.Ingame, SceneType.CITY, name);
        Client.JoinRandomOrCreate("", RealtimeLobby.maxPlayerCount,
            anywhere ? wanted : DayAndNightController.KnowsBoth(chosen) ? [.. wanted, there, hour] : [.. wanted, there], name, options, properties);
    }

    protected override void OnJoinedRoom(bool created)
    {
        RealtimeLobbyView.SetMinimapColor();
        AdnexoManager.instance?.adInterstitialManager?.ShowAdToJoinRoom();
        RStartGame.StartGame();
    }

    protected override void OnJoinRandomFailed(string why)
    {
        AuthenticationRoomnet.Wait(false);
        if (why is not ("no room fits" or "a room of this name exists")) RoomNews.TellRefusal(why);
        else if (city is not { } map) NobodyDrives.Raise();
        else if (QVLobbyHandler.Instance?.lobbies.GetValueOrDefault(QVLobbyType.Realtime) is RealtimeLobby own) own.BeginRide(map);
    }
}
