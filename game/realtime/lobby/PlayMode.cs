namespace Quarv;

/// <summary>What is played. The numbers stand in the room property "Mode" and in the preference "CurrentMode".</summary>
public enum PlayMode
{
    Realtime, Quiz, QuizFR, ParkingRaceMode, Offline, OnlineTrafficDriving, RankedRacing, OnlineBattleRoyale,
}

public enum QVLobbyType { Realtime, Quiz, QuizDuel, RealtimeRandom, ParkingRace, Singleplayer, OnlineTrafficDriving }

/// <summary>Whether a room still waits for its master's start, or drives.</summary>
public enum GameStatus { Lobby, Ingame }

public enum SceneType { CITY }
