using Quarv.Engine;

namespace Quarv;

/// <summary>Holds the chosen way to play, and lets its lobby take over.</summary>
public sealed class ModeSwitcher : SingletonBehaviour<ModeSwitcher>
{
    public PlayMode CurrentPlayMode { get; private set; } = PlayMode.Offline;

    /// <summary>What a banned player sees instead of an online mode.</summary>
    public SceneObject? BannedWindow { get => field.Live(); set; }

    /// <summary>Says that a mode is open for a short time.</summary>
    public SceneObject? modeNotification { get => field.Live(); set; }

    /// <summary>Unless the player has put it away during this event.</summary>
    public void OpenModeNotification()
    {
        if (ExternalDatabase.Instance.infosFromServer.GetValueOrDefault("event_status") == "1"
            && Prefstore.GetString("eventModeActive", "false") != "true") modeNotification?.Active = true;
    }

    public void CloseModeNotification() => modeNotification?.Active = false;

    public void SwitchMode(PlayMode type)
    {
        if (type == PlayMode.Realtime) Prefstore.SetInt("IsOTD", 0);
        bool needsOthers = type is not (PlayMode.Offline or PlayMode.RankedRacing or PlayMode.OnlineBattleRoyale);
        if (needsOthers && Database.Instance.Banned)
        {
            BannedWindow?.Active = true;
            return;
        }
        var lobbies = QVLobbyHandler.Instance;
        if (LobbyOf(type) is { } lobby) lobbies?.SetCurrentLobby(lobby);
        if (type is not (PlayMode.RankedRacing or PlayMode.OnlineBattleRoyale)) CurrentPlayMode = type;
        lobbies?.GetCurrent()?.OnModeSwitched();
    }

    /// <summary>The other modes have none of their own and leave the present one.</summary>
    static QVLobbyType? LobbyOf(PlayMode mode) => mode switch
    {
        PlayMode.Realtime => QVLobbyType.Realtime,
        PlayMode.Quiz => QVLobbyType.Quiz,
        PlayMode.ParkingRaceMode => QVLobbyType.ParkingRace,
        PlayMode.Offline => QVLobbyType.Singleplayer,
        PlayMode.OnlineTrafficDriving => QVLobbyType.OnlineTrafficDriving,
        _ => null,
    };
}
