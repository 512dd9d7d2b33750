using Quarv.Engine;

namespace Quarv;

/// <summary>Starts the chosen mode.</summary>
public sealed class PlayButton : Component
{
    /// <summary>Lead to the levels, to the rides of others, to the league, and to those who wait for a match of the arena.</summary>
    public Signal Level = new(), Lobby = new(), Ranked = new(), Arena = new();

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
        else if (mode == PlayMode.RankedRacing) Ranked.Raise();
        else if (mode == PlayMode.OnlineBattleRoyale) Arena.Raise();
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
