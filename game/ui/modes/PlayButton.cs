using Quarv.Engine;

namespace Quarv;

/// <summary>Starts the chosen mode.</summary>
public sealed class PlayButton : Component
{
    /// <summary>Lead to the levels, and to the rides of others.</summary>
    public Signal Level = new(), Lobby = new();

    /// <summary>Begin to look for somebody to play with.</summary>
    public Signal QuizStart = new(), parkingRaceStart = new(), OnlineTrafficStart = new();

    public void Play()
    {
        var mode = ModeSwitcher.Instance?.CurrentPlayMode ?? PlayMode.Offline;
        if (mode == PlayMode.Quiz) Meet(QVLobbyType.Quiz, QuizStart);
        else if (mode == PlayMode.ParkingRaceMode) Meet(QVLobbyType.ParkingRace, parkingRaceStart);
        else if (mode == PlayMode.OnlineTrafficDriving) Meet(QVLobbyType.OnlineTrafficDriving, OnlineTrafficStart);
        else if (Rooms.Inside) RStartGame.Instance?.StartCountdownForEveryone();
        else if (mode == PlayMode.Realtime) NetworkConnectionStatus.Instance?.GoOnline(Lobby.Raise);
        else if (mode == PlayMode.Offline) Level.Raise();
    }

    static void Meet(QVLobbyType lobby, Signal start)
    {
        QVLobbyHandler.Instance?.SetCurrentLobby(lobby);
        start.Raise();
        Tell("closeMenuMusic");
        if (lobby != QVLobbyType.Quiz) Tell("basitButtonSesi");
    }

    static void Tell(string name) => Assets.Load<GameEvent>("Events/" + name)?.Raise();
}
